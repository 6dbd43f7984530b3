namespace Orvane;

/// <summary>Tells when the next zodiac battle is, while none is on.</summary>
public sealed class Popup_Alert_ZodiacBattle : UIPopup
{
    readonly Image imgZodiac = null!;
    readonly Label txt_Time = null!;

    public static void Show(GetZodiacBattleState.Result state) => Shell.ShowPopup<Popup_Alert_ZodiacBattle>().Initialize(state);

    public void Initialize(GetZodiacBattleState.Result result)
    {
        txt_Time.Text = PlayerZodiacBattleManager.ToBattleStartTimeString(result.zodiac);
        imgZodiac.Sprite = GlobalData.Get().GetZodiacIcon(result.zodiac - 1);
    }
}
