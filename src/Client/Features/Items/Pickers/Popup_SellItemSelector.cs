namespace Orvane;

/// <summary>Picks many items for sale at once, by kind and grade. Its opener closes it.</summary>
public sealed class Popup_SellItemSelector : UIPopup
{
    public delegate void OnSelectedCallback(Popup_SellItemSelector selector, List<TItem> items);

    readonly List<Toggle> categories = [], grades = [];
    readonly Toggle toggleTrade = null!;
    OnSelectedCallback? onSelectedCallback;

    public void Initialize(OnSelectedCallback? onSelectedCallback) => this.onSelectedCallback = onSelectedCallback;

    public void OnSelectFiltered()
    {
        PlayClick();
        if (MyPlayer.Get() is { } player)
            onSelectedCallback?.Invoke(
                this, player.SelectItemFromBag(MaskOf(categories), MaskOf(grades), ItemRule.ITEMFILTER.NO_SELL, toggleTrade.On));
    }

    /// <summary>Choosing none means all.</summary>
    internal static uint MaskOf(List<Toggle> toggles) =>
        toggles.Select(static (toggle, bit) => toggle.On ? 1 << bit : 0).Sum() is > 0 and var mask ? (uint)mask : uint.MaxValue;
}
