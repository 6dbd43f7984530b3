namespace Orvane;

/// <summary>Picks many items to take apart at once, by kind and grade. Its opener closes it.</summary>
public sealed class Popup_EasySelector : UIPopup
{
    readonly List<Toggle> categories = [], grades = [];

    Callback<Popup_EasySelector, List<TItem>>? onSelectedCallback;

    public void Initialize(Callback<Popup_EasySelector, List<TItem>>? callback) => onSelectedCallback = callback;

    public void OnSelectFiltered()
    {
        PlayClick();
        if (MyPlayer.Get() is not { } player)
            return;
        uint kinds = Popup_SellItemSelector.MaskOf(categories);
        uint ranks = Popup_SellItemSelector.MaskOf(grades);
        var items = player.SelectItemFromBag(kinds, ranks, ItemRule.ITEMFILTER.NO_DECOMPOSE, bTradable: true);
        onSelectedCallback?.Invoke(this, items);
    }
}
