/*
 * Logs the sample player in, then fills a header with a title, rubies, gold and two buttons whose
 * callbacks are null.
 */
namespace Orvane;

sealed class UIHeaderComponentSample : Sample<UIHeaderComponent>
{
    public override void Prepare() => SamplePlayer.LogIn();

    protected override void Fill(UIHeaderComponent screen) => screen
        .SetHeaderText("Borin's Smithy").SetCurrency(Currency.RUBY).SetCurrency(Currency.GOLD)
        .SetButtonCallback(UIHeaderComponent.TargetButton.BtPrev, null)
        .SetButtonCallback(UIHeaderComponent.TargetButton.BtHelp, null);
}
