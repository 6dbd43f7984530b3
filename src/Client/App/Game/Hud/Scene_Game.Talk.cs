namespace Orvane;

// Conversations on the field.
public sealed partial class Scene_Game
{
    // Not built yet: conversations.
    public void StartNPCSayQuest(int state, long questID) { }

    public bool IsActivePanelNPCSayQuest() => false;
}
