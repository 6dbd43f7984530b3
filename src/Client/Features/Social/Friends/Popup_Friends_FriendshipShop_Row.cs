/*
 * Draws one shop entry: Initialize takes the player's own bag item for the price button and the
 * count, and the resource for the texts, the help button and the purchase limit.
 */
namespace Orvane;

/// <summary>Something that friendship points buy, with its price and how often it may still be bought.</summary>
[Unused]
public sealed class Popup_Friends_FriendshipShop_Row : Widget
{
    readonly Image icon = null!;
    readonly Label txtName = null!, desc = null!, txtMaxBuy = null!;
    readonly Button btHelp = null!;
    readonly Button_Price btBuyItem = null!;

    public void Initialize(ResourceItem resItem)
    {
        if (MyPlayer.Get() is not { } player)
            return;
        // A player who has none in the cabinet bag gets a made-up item, so the button and the
        // limit text still have one to read.
        var item = player.GetBagItem(ItemIDs.CABINET_BAG, resItem.id) ?? ToNetwork.GetFakeTItem(resItem, resItem.initLevel, 0);
        icon.Sprite = resItem.sprite;
        txtName.Text = resItem.name;
        desc.Text = resItem.desc;
        btBuyItem.Initialize(item, null);
        btHelp.SetActive(!string.IsNullOrEmpty(resItem.helpDesc));
        btHelp.Click = () => Shell.ShowAlert(Popup_Alert.Type.OK, resItem.helpDesc!);

        // The daily tag wins over the weekly one. Without onlyOne, a positive maxCount or either
        // tag, the limit stays hidden.
        string? limit = resItem is not { onlyOne: true, maxCount: > 0 } ? null
            : resItem.ContainsTag(ResourceTag.RESET_DAY) ? "Popup_Friends_DailyLimit_F"
            : resItem.ContainsTag(ResourceTag.RESET_WEEK) ? "Popup_Friends_WeeklyLimit_F"
            : null;
        txtMaxBuy.SetActive(limit != null);
        txtMaxBuy.Text = limit?.L(item.count, resItem.maxCount) ?? "";
    }
}
