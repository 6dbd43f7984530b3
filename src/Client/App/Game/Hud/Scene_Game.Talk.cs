namespace Orvane;

// Chat and speech on the field.
public sealed partial class Scene_Game
{
    /// <summary>The Enter that answers a screen is not meant for the chat.</summary>
    bool wasControlFree;

    // Not built yet: chat, balloons and conversations.
    public void SaySystemMessage(string text, Color color) { }

    public void StartNPCSayQuest(int state, long questID) { }

    public bool IsActivePanelNPCSayQuest() => false;

    void ReturnAllBalloons() { }

    void OpenChatOnEnter()
    {
        if (wasControlFree && !Shell.IsBlockControl && Input.Current.WasPressed(Key.Enter))
            NotYet.Say(NotYet.Feature.Chat);
        wasControlFree = !Shell.IsBlockControl;
    }

    bool CheckWhisperInputFieldTouch() => false;
}
