namespace Orvane;

/// <summary>What the character has hunted while the player was away.</summary>
public sealed partial class Popup_OfflineBattleResult : UIPopup
{
    // Not built yet: the screen.
    public static void Show(ShowResultOfflineBattle result) { }
}
