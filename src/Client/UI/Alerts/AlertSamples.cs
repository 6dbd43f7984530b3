namespace Orvane;

sealed class Popup_AlertSample : Sample<Popup_Alert>
{
    protected override void Fill(Popup_Alert screen) =>
        screen.SetDesc("AlertLoginFailed".L()).SetButtonCounter(Popup_Alert.TargetButton.BtOK, 10);
}
