/*
 * Fills the merchants' windows with made-up data so that they can be shown without a real server
 * reply. Preparing a sample logs in a sample player and registers canned answers for the requests
 * that the windows send; filling it then opens the window on the wanted state. The login has to
 * come first, because the answers are built from that player's bag.
 */
namespace Orvane;

/// <summary>The smith's counter, with the sample player's gear in need of repair and three things sold.</summary>
abstract class CounterSample<T> : Sample<T> where T : Component
{
    protected const int Smith = 202;

    protected static IReadOnlyList<TItem> Bag => MyPlayer.Get()!.GetBagItems(ItemIDs.GAME_BAG);

    public override void Prepare()
    {
        SamplePlayer.LogIn();
        var repairs = new GetRepairItems.Result();
        // The entries are the bag's own items, so their wear shows in the bag as well. Multiplying
        // before dividing keeps whole numbers useful: a maximum of 7000 gives 1000, 2000 and so on
        // up to 5000, with prices falling from 64 to 20.
        foreach (var (index, item) in Bag.Where(static item => item.durability_max > 0).Skip(5).Take(5).Index())
        {
            item.durability = item.durability_max * (index + 1) / 7;
            repairs.items.Add(new() { item = item, repair_price = 64 - 11 * index });
        }
        Answer((GetRepairItems _) => repairs);
        Answer((GetLostItems _) => new GetLostItems.Result { items = { Sold(10021, 1), Sold(40001, 12), Sold(21001, 1) } });
    }

    public static TNPCCommand Shop()
    {
        var smith = ResourceUnit.Get(Smith)!;
        var command = new TNPCCommand { npcDataID = Smith, name = smith.name, text = smith.sayKeys[0].L(), shopSellable = true };
        command.items.AddRange(smith.shopAllItems.Select(static id => new TItem { data_id = (int)id, count = 1 }));
        // Named in the order of the tab constants, so the tabs keep their usual places.
        command.openCategory.AddRange("BUY", "SELL", "REPAIR", "REBUY");
        return command;
    }

    /// <summary>
    /// A larger count also lasts longer: 1 can be bought back for 6000 seconds, 12 for 72000, which
    /// is 20 hours.
    /// </summary>
    static TRefundItem Sold(int dataID, int count) => new()
    {
        id = dataID,
        titem = SamplePlayer.NewItem(dataID, count),
        until_at = (long)GameTime.Get().NowSeconds + count * 6000,
    };
}

abstract class ShopTabSample(int tab) : CounterSample<Popup_NPCShop>
{
    protected override void Fill(Popup_NPCShop screen)
    {
        screen.Initialize(Shop());
        // Has to follow Initialize, which ends by selecting the first category.
        screen.Object.Get<UITabManager>("tab")!.SetCurrentIndex(tab);
    }
}

sealed class Popup_NPCShopSample() : ShopTabSample(Popup_NPCShop.TAB_BUY);

sealed class Popup_NPCShopSellSample() : ShopTabSample(Popup_NPCShop.TAB_SELL)
{
    protected override void Fill(Popup_NPCShop screen)
    {
        base.Fill(screen);
        // Puts whole stacks in the basket directly, without the question about how many.
        foreach (var item in Bag.Where(static item => ItemRule.IsSellable(MyPlayer.State, item)).Take(7))
            screen.ItemSellRegistration(item, item.count);
    }
}

sealed class Popup_NPCShopRepairSample() : ShopTabSample(Popup_NPCShop.TAB_REPAIR);

sealed class Popup_NPCShopRebuySample() : ShopTabSample(Popup_NPCShop.TAB_REBUY);

sealed class Popup_NPC_SellShopSample : CounterSample<Popup_NPC_SellShop>
{
    const int Tusk = 40001;

    protected override void Fill(Popup_NPC_SellShop screen)
    {
        screen.Initialize(ResourceUnit.GetName(Smith), [Tusk, 40002, 40003]);
        // First throws if the sample bag holds no such item.
        screen.Choose(Bag.First(static item => item.data_id == Tusk));
    }
}

sealed class Popup_NPC_RepairShopSample : CounterSample<Popup_NPC_RepairShop>;

sealed class Popup_NPC_LostItemSample : CounterSample<Popup_NPC_LostItem>
{
    protected override void Fill(Popup_NPC_LostItem screen) => screen.Initialize(Smith);
}

sealed class Popup_EventTokenExchangeSample : Sample<Popup_EventTokenExchange>
{
    public override void Prepare() =>
        SamplePlayer.LogIn(static login => SamplePlayer.Give(login.player!, ItemIDs.EVENT_TOKEN, 60));
}
