/*
 * Shows the local time, the kind of network and the battery. Refresh reads them all and sets when
 * it is next due; OnFrame calls it again after 30 seconds, or at once when the battery's status
 * changes. A change of the percentage alone waits for the next round.
 */
namespace Orvane;

/// <summary>What the screen saver shows: the time, the network, and the battery if the machine has one.</summary>
public sealed class Panel_ScreenSaver : Component
{
    const float SecondsBetweenRefreshes = 30;

    readonly Label txtTime = null!;
    readonly Label txtBattery = null!;
    readonly Gauge imgBattery_Ratio = null!;
    readonly SceneObject battery = null!;
    readonly SceneObject imgBattery_Charging = null!;
    readonly SceneObject imgWifi = null!;
    readonly SceneObject imgData = null!;
    BatteryStatus shownStatus;
    double refreshAt;

    public void Refresh()
    {
        var (status, percent) = Object.Stage.Window.Battery;
        shownStatus = status;
        refreshAt = Time.Unscaled + SecondsBetweenRefreshes;
        txtTime.Text = $"{GameTime.Get().NowLocal:hh : mm}";
        battery.SetActive(status != BatteryStatus.NotReported);
        txtBattery.Text = $"{percent}%";
        // The gauge takes a share, so 45 percent becomes 0.45.
        imgBattery_Ratio.Value = percent / 100f;
        imgBattery_Charging.SetActive(status is BatteryStatus.Charging or BatteryStatus.Full);
        imgWifi.SetActive(Device.IsOnLocalNetwork);
        // Takes the opposite of the sign above, so one of the two shows at a time.
        imgData.SetActive(!imgWifi.ActiveSelf);
    }

    protected override void OnActivate() => Refresh();

    protected override void OnFrame()
    {
        if (Time.Unscaled >= refreshAt || Object.Stage.Window.Battery.Status != shownStatus)
            Refresh();
    }
}
