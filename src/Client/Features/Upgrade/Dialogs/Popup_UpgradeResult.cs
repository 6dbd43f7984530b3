namespace Orvane;

/// <summary>Reports what came of an upgrade, without an animation.</summary>
[Unused]
public sealed class Popup_UpgradeResult : UIPopup
{
    readonly AdvanceOutcome outcome = null!;

    public void Initialize(TItem before, TItem after, int status) => outcome.ShowUpgrade(before, after, status);
}
