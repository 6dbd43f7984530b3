namespace Orvane;

/// <summary>Chooses the bonus of a costume slot.</summary>
public sealed partial class Popup_AvatarSlotOption : UIPopup
{
    // Not built yet: the screen.
    public static void Show(AvatarSlotOption parent, int slot) { }
}
