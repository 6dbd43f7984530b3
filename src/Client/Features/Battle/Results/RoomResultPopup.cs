namespace Orvane;

/// <summary>How a fight in a room of its own has ended. Closing it leaves the room.</summary>
public abstract class RoomResultPopup : UIPopup
{
    public override PopupKind Kind => PopupKind.ClosesElsewhere | PopupKind.Unsolicited;

    /// <summary>A retry has been paid for and waits for its reply; leaving now would leave the new run.</summary>
    protected static bool IsRetrying => MyPlayer.Get()?.IsAsking<RequestJoinRoom>() == true;

    public override void OnCancel()
    {
        if (IsRetrying)
            return;
        MyPlayer.Get()?.LeaveInstance();
        base.OnCancel();
    }
}
