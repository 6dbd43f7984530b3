/*
 * Extends the clan samples with wealth: donations made today, active buffs, shop limits, a filled
 * storage, its log and goods waiting for room. Prepare first lets the base log in, then changes
 * the private data of the sample clan and registers the storage and shop answers. Bag, Log and
 * Waiting build those replies from two short lists of item ids, with positions in the lists giving
 * the uids, counts and times. The samples below each open one screen on this data.
 */
namespace Orvane;

/// <summary>A screen of the clan's wealth, with goods in the storage, supplies in the shop and a buff at work.</summary>
abstract class ClanWealthSample<TScreen> : ClanSample<TScreen> where TScreen : Component
{
    /// <summary>
    /// The order matters: Bag and Log derive ids, counts and times from an entry's position, so
    /// inserting an id shifts the values of those after it.
    /// </summary>
    static readonly int[] Stored = [30002, 30012, 30001, 30011, 32001, 31002, 31004, 32002], Logged = [30002, 400501, 25001, 22001, 30012];

    /// <summary>
    /// Whole seconds, read anew at each use. Multiply by 1000 where a field wants milliseconds, as
    /// Log does.
    /// </summary>
    protected static long Now => (long)GameTime.Get().NowSeconds;

    public override void Prepare()
    {
        base.Prepare();
        // Must follow base.Prepare, which makes the player and clan that are read here without a
        // null check.
        var today = MyPlayer.Get()!.gs_tClan!.@private!;
        today.donatedCoinCount = 2;
        today.donatedClanSealCount = 1;
        // The end times are in seconds and lie days or hours ahead, so that the remaining time
        // shows in different units. The last entry has a level but no end time.
        today.items.Add(new() { data_id = 911, until_at = Now + 5 * TimeSpan.SecondsPerDay });
        today.items.Add(new() { data_id = 913, until_at = Now + 4 * TimeSpan.SecondsPerHour });
        today.items.Add(new() { data_id = 921, level = 2, until_at = Now + 2 * TimeSpan.SecondsPerHour });
        today.items.Add(new() { data_id = 922, level = 5 });
        // Two of five are bought, which leaves three, and the limit ends 9999 seconds after the
        // request.
        Answer((GetMyClanShopInfo _) => new GetMyClanShopInfo.Result
        {
            limit_products = { new TClanShopLimitProduct { product_id = 901, buy_count = 2, buylimit_count = 5, limited_at = Now + 9999 } },
        });
        Answer((ClanBagItemList _) => Bag());
        // Any request past the start gets an empty log, so a list that loads page by page comes to
        // an end.
        Answer((ClanBagHistorieList request) => request.start > 0 ? new() : Log());
        Answer((ClanBagExcessBaggageList _) => Waiting());
    }

    static ClanBagItemList.Result Bag()
    {
        var reply = new ClanBagItemList.Result { unlockedRowCount = 2, lastUpdatedID = 5 };
        // Uids count up from 1 while the stacks shrink from 12: the first entry gets uid 1 and
        // count 12, the eighth uid 8 and count 5. A thirteenth entry would get count 0.
        reply.items.AddRange(Stored.Select((dataID, index) => new TClanBagItem { uid = index + 1, item = Item(dataID, 12 - index) }));
        return reply;
    }

    static ClanBagHistorieList.Result Log()
    {
        var reply = new ClanBagHistorieList.Result();
        // Ids fall and times go back 7 hours per entry, so the newest is first: index 1 has id 99,
        // count 2 and a time 7 hours ago. createdAt is in milliseconds, unlike the until_at of the
        // buffs.
        reply.histories.AddRange(Logged.Select((dataID, index) => new TClanStorageHistory
        {
            id = 100 - index,
            playerName = SamplePeople.One(index).@public!.name,
            item = Item(dataID, 1 + index),
            createdAt = (Now - index * 7 * TimeSpan.SecondsPerHour) * TimeSpan.MillisecondsPerSecond,
        }));
        return reply;
    }

    static ClanBagExcessBaggageList.Result Waiting()
    {
        var reply = new ClanBagExcessBaggageList.Result();
        // Takes the two newest log entries, uids 100 and 99, so that items, names and times agree
        // with the log. The times stay in milliseconds.
        reply.baggages.AddRange(Log().histories.Take(2).Select(entry => new TClanBagExcessBaggage
        {
            uid = entry.id,
            item = entry.item,
            player_name = entry.playerName,
            created_at = entry.createdAt,
        }));
        return reply;
    }

    /// <summary>
    /// The id repeats data_id, so two stacks of the same goods would share an id; Bag tells its
    /// stacks apart by uid.
    /// </summary>
    protected static TItem Item(int dataID, int count) => new() { id = dataID, data_id = dataID, count = count, created_at = 1 };
}

sealed class Popup_ClanDonateSample : ClanWealthSample<Popup_ClanDonate>;

sealed class Popup_Alert_DonateSample : ClanWealthSample<Popup_Alert_Donate>
{
    /// <summary>
    /// A price of 5 rubies for 3 more donations; with a null callback, OK has nothing to run.
    /// </summary>
    protected override void Fill(Popup_Alert_Donate screen) => screen.Initialize(5, 3, null);
}

sealed class Popup_DonateCompleteSample : Sample<Popup_DonateComplete>
{
    /// <summary>
    /// Coins and capital are both above 0, so that their panels show.
    /// </summary>
    protected override void Fill(Popup_DonateComplete screen) => screen.Initialize(1000, 20, 10, 100,
        [new() { data_id = ItemIDs.CLAN_EXP, count = 10 }, new() { data_id = ItemIDs.CLAN_GOLDEN_MEDAL, count = 1 }], isSeal: false);
}

sealed class Popup_Clan_StorageSample : ClanWealthSample<Popup_Clan_Storage>
{
    protected override void Fill(Popup_Clan_Storage screen)
    {
        // Initialize comes before the choice of tab, which would otherwise act on a storage not
        // yet set up.
        screen.Initialize();
        screen.Object.GetInChildren<UITabManager>()!.SetCurrentIndex((int)Popup_Clan_Storage.ItemType.POTION);
    }
}

sealed class Popup_Clan_Storage_RowSample : ClanWealthSample<Popup_Clan_Storage_Row>
{
    protected override void Fill(Popup_Clan_Storage_Row row)
    {
        row.Object.Box.Width = SuperLayoutElement.landscape ? 424 : 328;
        // The row gets no owner, so this sample is for looking at and not for clicking.
        row.Initialize(null!, 0, [new() { uid = 1, item = Item(30002, 5) }], isUnlocked: true, canUnlock: false, 1);
    }
}

sealed class Popup_ClanStorage_UnlockSample : ClanWealthSample<Popup_ClanStorage_Unlock>
{
    protected override void Fill(Popup_ClanStorage_Unlock screen) => screen.Initialize(SampleClans.Own(), 2, null);
}

sealed class Popup_ClanDistributeSample : ClanWealthSample<Popup_ClanDistribute>
{
    protected override void Fill(Popup_ClanDistribute screen) => screen.Initialize(SampleClans.Own(), Item(30002, 12));
}

sealed class Popup_Clan_ShopSample : ClanWealthSample<Popup_Clan>
{
    protected override void Fill(Popup_Clan screen) => screen.tabManager.SetCurrentIndex(3);
}

/// <summary>As a member sees it who is not the master.</summary>
sealed class Scene_Clan_Tab_ShopSample : ClanWealthSample<Scene_Clan_Tab_Shop>
{
    public override void Prepare()
    {
        // The base makes the clan, so the master can be taken away only after it.
        base.Prepare();
        MyPlayer.Get()!.gs_tClan!.master_id = 0;
    }
}

sealed class Scene_Clan_Tab_Shop_CellSample : ClanWealthSample<Scene_Clan_Tab_Shop_Cell>
{
    protected override void Fill(Scene_Clan_Tab_Shop_Cell cell)
    {
        cell.Object.Box.Width = 160;
        cell.Object.Box.Height = 236;
        // First throws if the tables list no supplies.
        cell.Initialize(MyPlayer.Get()!.gs_tClan!, ClanRule.ListSupplies().First());
    }
}

sealed class Popup_ClanActivateShopItemSample : ClanWealthSample<Popup_ClanActivateShopItem>
{
    protected override void Fill(Popup_ClanActivateShopItem screen) => screen.Initialize(ClanRule.ListSupplies().First(), null);
}

sealed class Popup_ClanBuyShopItemSample : ClanWealthSample<Popup_ClanBuyShopItem>
{
    protected override void Fill(Popup_ClanBuyShopItem screen) =>
        screen.Initialize(ResourceManager.Get().GetClanItemByID(903)!, null);
}

sealed class Popup_ClanBuffSample : ClanWealthSample<Popup_ClanBuff>
{
    protected override void Fill(Popup_ClanBuff screen)
    {
        screen.Initialize();
        // The layout is forced before the cells are searched, since First throws if there is none
        // yet.
        screen.Object.LayOutNow();
        screen.OnChangeSelectedBuff(screen.Object.GetAllInChildren<Popup_ClanBuff_Cell>().First());
    }
}

sealed class Popup_ClanBuff_CellSample : ClanWealthSample<Popup_ClanBuff_Cell>
{
    protected override void Fill(Popup_ClanBuff_Cell cell)
    {
        cell.Object.Box.Width = SuperLayoutElement.landscape ? 640 : 328;
        // The cell wants a popup as its owner and gets a bare one that is not shown.
        cell.Initialize(ClanRule.ListBuffs().First(), isBuyable: false, new Popup_ClanBuff());
    }
}

sealed class Popup_ClanBenefitsSample : ClanWealthSample<Popup_ClanBenefits>
{
    protected override void Fill(Popup_ClanBenefits screen) => screen.Initialize(3);
}

sealed class Popup_Clan_BenefitsSample : ClanWealthSample<Popup_Clan>
{
    /// <summary>Until the strip of tabs has moved.</summary>
    public override float Seconds => 1;

    protected override void Fill(Popup_Clan screen)
    {
        // Lays the window out at its first tab, so that the strip has a position to move from.
        screen.Object.LayOutNow();
        screen.tabManager.SetCurrentIndex(5);
    }
}

sealed class Scene_Clan_Tab_BenefitsSample : ClanWealthSample<Scene_Clan_Tab_Benefits>;
