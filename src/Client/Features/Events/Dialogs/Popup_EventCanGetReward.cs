namespace Orvane;

/// <summary>Reminds a player who leaves the events window of what waits there. Leaving this leaves the window too.</summary>
public sealed class Popup_EventCanGetReward : EventListDialog
{
    public void Initialize(List<TEvent> tevents, List<TPackage> tPackages) => ShowRows(tevents, tPackages);

    public override void OnCancel()
    {
        base.OnCancel();
        Shell.GetPopup<Popup_Events>()?.Hide();
    }
}
