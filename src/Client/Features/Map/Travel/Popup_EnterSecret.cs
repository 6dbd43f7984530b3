namespace Orvane;

/// <summary>Asks for the password of a room, and then to join it.</summary>
[Unused]
public sealed class Popup_EnterSecret : UIPopup
{
    readonly InputField inputSecret = null!;
    long _roomID;

    public void Initialize(long roomID)
    {
        _roomID = roomID;
        inputSecret.TakeFocus();
    }

    public override void OnOK()
    {
        PlayClick();
        if (inputSecret.Text.Length == 0)
            return;
        var request = new RequestJoinRoom { id = _roomID, secret = inputSecret.Text };
        Hide();
        MyPlayerUnit.Get()?.StopMoveTo();
        Shell.Ask(request);
    }
}
