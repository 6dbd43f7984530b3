namespace Orvane;

/// <summary>Reports what came of a promotion, without an animation.</summary>
[Unused]
public sealed class Popup_PromoteResult : UIPopup
{
    readonly AdvanceOutcome outcome = null!;

    public void Initialize(TItem before, TItem after, int status) => outcome.ShowPromotion(before, after, status);
}
