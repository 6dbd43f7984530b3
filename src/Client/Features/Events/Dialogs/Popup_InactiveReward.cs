/*
 * Shows a greeting and an amount of gold, and plays flying coins on OK.
 */
namespace Orvane;

/// <summary>Greets a player who has returned, with the gold that waited.</summary>
[Unused]
public sealed class Popup_InactiveReward : UIPopup
{
    const int FlyingCoins = 5;
    const float SecondsPerCoin = 0.08f;

    readonly Label txtText = null!, txtGetGold = null!;

    public void Initialize(string text, List<string> args)
    {
        txtText.Text = text;
        // The amount is the first argument; if it is missing or not a number, 0 is shown.
        txtGetGold.Text = ValueGrammar.ParseOr(args.FirstOrDefault(), 0L).ToMoneyNum();
    }

    public override void OnOK()
    {
        base.OnOK();
        Scene_Game.Get()?.PlayFXCoin(Input.Current.MousePosition, null, FlyingCoins, SecondsPerCoin);
    }
}
