/*
 * Fills the message boxes and the timed title with example contents, one class for each case. A
 * Fill receives its screen and sets it up through the screen's own setters, as a real caller
 * would. Actions are mostly left null, so an answer has little to run.
 */
namespace Orvane;

sealed class Popup_AlertSample : Sample<Popup_Alert>
{
    /// <summary>
    /// The countdown needs a button that Captioned knows, BtOK or BtCancel; for BtClose,
    /// SetButtonCounter would return without starting one.
    /// </summary>
    protected override void Fill(Popup_Alert screen) =>
        screen.SetDesc("AlertLoginFailed".L()).SetButtonCounter(Popup_Alert.TargetButton.BtOK, 10);
}

sealed class Popup_AlertPurchaseSample : Sample<Popup_Alert>
{
    /// <summary>
    /// SetPrice multiplies, so the box shows 400 * 3 = 1200 rubies. BUY_CANCEL hides btOK and shows
    /// btBuy in its place. No address is given, so the button for the odds is visible but opens no
    /// page.
    /// </summary>
    protected override void Fill(Popup_Alert screen) => screen
        .SetButtonType(Popup_Alert.Type.BUY_CANCEL).SetBMHeader().SetDesc("Buy three Lucky Pouches?")
        .SetPrice(Currency.RUBY, 400, count: 3, showRatioInfo: true).SetCheckBox("Open them at once", null, isOn: true);
}

sealed class Popup_Alert_ThumbSample : Sample<Popup_Alert_Thumb>
{
    protected override void Fill(Popup_Alert_Thumb screen) => screen.InitItem(
        new TItem { data_id = 10011, level = 3, up_durability = 1 }, Popup_Alert.Type.OK_CANCEL,
        "Sell this sword? Its upgrades are lost with it.", null);
}

sealed class Popup_Alert_TimerSample : Sample<Popup_Alert_Timer>
{
    public override float Seconds => 3.5f;

    protected override void Fill(Popup_Alert_Timer screen) => screen
        .SetDesc("Maren calls the party to her side.").SetBottomDesc("Place: The Greenreach")
        .SetToggle("Decline all invitations", false, null).SetTimer(10);
}

sealed class Popup_RequestAlertSample : Sample<Popup_RequestAlert>
{
    protected override void Fill(Popup_RequestAlert screen) =>
        screen.Initialize(new Alert { text = "Someone would like to look at your sword.", args = { "201" } });
}

sealed class TimedTitleSample : Sample<TimedTitle>
{
    protected override void Fill(TimedTitle title)
    {
        title.Text = "UI_Title_Alert".L();
        title.Start(10, "UI_Timer_F", title.Reset);
    }
}
