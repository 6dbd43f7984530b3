namespace Orvane;

/// <summary>Tells when the next zodiac battle is.</summary>
public sealed class Popup_Alert_ZodiacBattle : UIPopup
{
    // Not built yet: the screen.
    public static void Show(GetZodiacBattleState.Result state) => NotYet.Say();
}
