namespace Orvane;

/// <summary>Says that a castle battle is near, has begun or is over.</summary>
public sealed partial class Popup_CastleBattle_Notice : UIPopup
{
    public enum NoticeType { BEGIN = 1, BATTLE, END }

    // Not built yet: the screen.
    public static void Show(NoticeType type, float seconds, long time) { }
}
