namespace Orvane;

/// <summary>Asks in which direction a travel skill is to lead.</summary>
public sealed class Popup_DirectionSelector : UIPopupMovable
{
    public override PopupKind Kind => PopupKind.LeavesControl;

    // Not built yet: the screen, which Show is to open and initialise.
    public static void Show(long skillID, Callback<int> callback) => NotYet.Say();
}
