/*
 * Fills the two calculator popups with sample data: the first logs a sample player in before Fill
 * reads it from MyPlayer, while the second needs only a made-up item and no callback.
 */
namespace Orvane;

sealed class Popup_StatCalculatorSample : Sample<Popup_StatCalculator>
{
    public override void Prepare() => SamplePlayer.LogIn();

    protected override void Fill(Popup_StatCalculator screen)
    {
        screen.Initialize(MyPlayer.Get()!.gs_tplayer!);
        screen.FocusItem(10001);
    }
}

sealed class Popup_StatCalculator_ItemSettingsSample : Sample<Popup_StatCalculator_ItemSettings>
{
    protected override void Fill(Popup_StatCalculator_ItemSettings screen) =>
        screen.Initialize(ToNetwork.GetFakeTItem(10011, 3, 0), callback: null);
}
