namespace Orvane;

/// <summary>The full chat window.</summary>
public sealed partial class Popup_Chats : UIPopup
{
    public override PopupKind Kind => PopupKind.LeavesControl;

    public static Popup_Chats? Get() => Shell.GetPopup<Popup_Chats>();

    // Not built yet: the window. Its list is a ChatWindowLines.
    public ChatRoom? selectedChat => null;

    /// <summary>Opens it, unless it is open.</summary>
    public static void Open() => NotYet.Say();

    public void ReloadData(bool isForceBottom) { }

    public void SetUpdateRefresh() { }

    /// <summary>Selects the conversation and the tab of the whispers, and loads its lines.</summary>
    public void ShowWhisper(ChatRoom conversation) { }

    public void SetWhisperTarget(long playerID, string name) { }

    /// <summary>Goes from the clan's tab, if it is on it, to that of all channels.</summary>
    public void LeaveClanTab() { }
}
