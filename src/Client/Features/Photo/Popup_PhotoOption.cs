namespace Orvane;

/// <summary>Lets the player choose what a photograph shows.</summary>
public sealed partial class Popup_PhotoOption : UIPopup
{
    public enum MODE { UI, MY_CHARACTER, PET, OTHER_CHARACTER, NPC, NAME, MAX }

    public override PopupKind Kind => PopupKind.LeavesControl;

    // Not built yet: the screen, so everything is shown.
    public static bool GetModeValue(MODE mode) => true;

    public static void Open() => NotYet.Say();
}
