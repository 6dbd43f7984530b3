/*
 * Fills samples of four screen parts with fixed values. The touch feedback is given no values but
 * a posted press, and the header's sample logs in during Prepare, apart from its Fill.
 */
namespace Orvane;

sealed class BagItemCountSample : Sample<BagItemCount>
{
    protected override void Fill(BagItemCount screen) => screen.RefreshLimit(37, 120, showButton: true, () => { });
}

sealed class ClanFlagSample : Sample<ClanFlag>
{
    protected override void Fill(ClanFlag screen) =>
        screen.SetFlag(new TClan { flag_id = 1, emblem_id = 2, flag_color = 0xFF7F2333, emblem_color = 0xFFF3C34F });
}

sealed class UITouchFeedbackSample : Sample<UITouchFeedback>
{
    public override float Seconds => 0.05f;

    /// <summary>
    /// Half the layout size puts the press in the middle. No release is posted here.
    /// </summary>
    protected override void Fill(UITouchFeedback screen) => Input.Current.Post(InputEvent.Down(SuperLayoutElement.size / 2));
}

sealed class UIHeaderComponentSample : Sample<UIHeaderComponent>
{
    public override void Prepare() => SamplePlayer.LogIn();

    protected override void Fill(UIHeaderComponent screen) => screen
        .SetHeaderText("Borin's Smithy").SetCurrency(Currency.RUBY).SetCurrency(Currency.GOLD)
        .SetButtonCallback(UIHeaderComponent.TargetButton.BtPrev, null)
        .SetButtonCallback(UIHeaderComponent.TargetButton.BtHelp, null);
}
