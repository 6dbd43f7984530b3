/*
 * Switches between two panels, one with count and limit and one with a bare count. Each refresh
 * method first picks its panel through ShowLimit and then fills that panel's labels, so the two
 * can be called in any order.
 */
namespace Orvane;

/// <summary>How full a bag is: the count beside its limit, with a button to raise that, or a bare count.</summary>
public sealed class BagItemCount : Component
{
    const float InsetWithButton = 34, InsetAlone = 10;

    readonly SceneObject panel_Limit = null!;
    readonly SceneObject panel_UnLimit = null!;
    readonly Label limit_nowCount = null!;
    readonly Label limit_maxCount = null!;
    readonly Label unlimit_count = null!;
    readonly Button btnPlus = null!;

    public void RefreshLimit(int nowCount, int maxCount, bool showButton = false, Action? buttonCallback = null)
    {
        ShowLimit(true);
        limit_nowCount.Text = nowCount.ToMoneyNum();
        limit_maxCount.Text = maxCount.ToMoneyNum();
        btnPlus.Click = buttonCallback;
        // The button needs both the flag and a callback; its visibility then decides the right
        // padding, 34 with it and 10 without.
        bool hasButton = btnPlus.SetActiveReturn(showButton && buttonCallback != null);
        panel_Limit.Box.Padding = panel_Limit.Box.Padding with { Right = hasButton ? InsetWithButton : InsetAlone };
    }

    public void RefreshUnLimit(int count)
    {
        ShowLimit(false);
        unlimit_count.Text = count.ToMoneyNum();
    }

    void ShowLimit(bool hasLimit)
    {
        panel_Limit.SetActive(hasLimit);
        panel_UnLimit.SetActive(!hasLimit);
    }
}
