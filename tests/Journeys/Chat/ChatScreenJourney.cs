namespace Orvane.Tests;

/// <summary>A journey that begins in the world with the chat logged in and the bots about.</summary>
public abstract class ChatScreenJourney() : FieldJourney(isSaved: true, hasBots: true)
{
    protected static Popup_Chats ChatWindow => Popup_Chats.Get()!;

    protected IEnumerable<string?> Said => Received.OfType<Say>().Select(say => say.text);

    protected void EnterChat()
    {
        EnterWorld();
        WaitUntil(() => ChatClient.Get().IsLogined, complaint: "Chat does not log in");
        Pass(4);
    }

    protected void OpenWindow()
    {
        EnterChat();
        ClickPart(Scene.panelChat, "btOpenPopup");
    }

    protected void ChooseTab(Popup_Chats.TAB_STATE tab)
    {
        Click(ChatWindow.tabTargets.buttons[(int)tab].Rect.World.Center);
        Frames(3);
    }

    /// <summary>Clicks a button that wears a picture instead of words.</summary>
    protected void ClickPart(Component screen, string name)
    {
        Click(screen.Object.Find(name)!.Rect.World.Center);
        Pass(0.4);
    }

    protected void Submit(string line)
    {
        Type(line);
        Press(Key.Enter);
        Pass(0.6);
    }
}
