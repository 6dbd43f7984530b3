namespace Orvane;

// Talking to the people of the world.
public sealed partial class Scene_Game
{
    // Not built yet: conversations.
    public void StartNPCSayQuest(int state, long questID) { }
}
