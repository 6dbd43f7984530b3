namespace Orvane;

// Chat and speech on the field.
public sealed partial class Scene_Game
{
    // Not built yet: chat, balloons and conversations.
    public void SaySystemMessage(string text, Color color) { }

    public void StartNPCSayQuest(int state, long questID) { }

    public bool IsActivePanelNPCSayQuest() => false;

    void ReturnAllBalloons() { }

    void OpenChatOnEnter() { }

    bool CheckWhisperInputFieldTouch() => false;
}
