/*
 * Checks what Ada may do with her bag, her storage and what she wears. Refusals are kept in one
 * table that pairs a status with a function preparing the situation and building the request, and
 * a single theory goes through it by name. The helpers that prepare return the test itself, so a
 * table entry can chain them before it asks for an item's id. The remaining tests follow requests
 * that succeed and look at the items afterwards.
 */
using static Orvane.ItemIDs;
using static Orvane.Wire.StatusCode;

namespace Orvane.Tests;

/// <summary>
/// Starting in the Inn puts Ada near a storage keeper. From the Meadow the same storing request is
/// refused with CANNOT_USE_HERE.
/// </summary>
public sealed class BagTests() : ItemHolderTest(Inn)
{
    const int Inn = 1201, BagSlots = 10201, StorageSlots = 10202;
    const int Sword = 10000, Staff = 10003, Spear = 10021, StrawHat = 20010, FeatherCap = 20015, Buckler = 22000;
    const int Potion = 30001, Hide = 40001, Letter = 40009, Costume = 51001, Paper = 400301, Unreadable = 400610;

    /// <summary>
    /// The table is static and shared, so an entry must work on the test passed to it. Each entry
    /// breaks one condition and meets those that would be checked before it. The id 987654 stands
    /// for an item Ada does not hold. In the case of the other job's staff the hat alone would be
    /// allowed, which shows that one bad item stops the whole request and nothing is put on.
    /// </summary>
    static readonly Dictionary<string, (int, Func<BagTests, IExtensible>)> refusals = new()
    {
        ["wearing another's item"] = (NOT_FOUND_ITEM, _ => Wear(987654)),
        ["wearing a potion"] = (BAD_REQUEST, test => Wear(test.IdOf(Potion))),
        ["wearing one item twice"] = (BAD_REQUEST, test => Wear(test.IdOf(Sword), test.IdOf(Sword))),
        ["wearing another job's, after a hat"] = (NOT_ITEM_MATCH_JOB, test => Wear(test.Give(StrawHat), test.Give(Staff))),
        ["wearing above one's level"] = (NOT_ENOUGH_LEVEL, test => Wear(test.Give(FeatherCap))),
        ["wearing what is sealed"] = (CANNOT_USE_ITEM_BY_SEALED, test => Wear(test.Give(StrawHat, item => item.@sealed = true))),
        ["wearing what has expired"] = (PASSED_ITEM_UNTIL_AT, test => Wear(test.Give(StrawHat, item => item.until_at = 1))),
        ["a shield beside a spear"] = (NOT_EQUIPPED_WITH_SHIELD, test => Wear(test.AtLevel(9).Give(Spear), test.Give(Buckler))),
        ["locking another's item"] = (NOT_FOUND_ITEM, _ => new LockItem { bag_id = GAME_BAG, itemID = 987654, locked = true }),
        ["destroying what is worn"] = (ITEM_EQUIPPED, test => Destroy(test.IdOf(Sword), 1)),
        ["destroying what is locked"] = (ITEM_LOCKED, test => Destroy(test.Give(StrawHat, item => item.locked = true), 1)),
        ["destroying -1"] = (BAD_REQUEST, test => Destroy(test.IdOf(Potion), -1)),
        ["dropping more than is held"] = (NOT_ENOUGH_ITEM, test => Drop(test.IdOf(Potion), 11)),
        ["dropping a quest's item"] = (BAD_REQUEST, test => Drop(test.Give(Letter), 1)),
        ["deleting what is still good"] = (REMAIN_ITEM_UNTIL_AT,
            test => new DeleteOutdatedBagItem { bag_id = GAME_BAG, item_id = test.IdOf(Potion) }),
        ["storing what is worn"] = (ITEM_EQUIPPED, test => Put(test.IdOf(Sword), 1)),
        ["storing a quest's item"] = (CANNOT_PUT_STORAGE, test => Put(test.Give(Letter), 1)),
        ["storing far from a keeper"] = (CANNOT_USE_HERE, test => Put(test.GoTo(Meadow).IdOf(Potion), 1)),
        ["storing into a full storage"] = (STORAGE_FULL, test => Put(test.Fill(STORAGE).IdOf(Potion), 1)),
        ["taking into a full bag"] = (BAG_FULL, test => Take(test.Fill(STORAGE).Fill(GAME_BAG).Items(STORAGE)[0].id, 1)),
        ["sealing another's item"] = (NOT_FOUND_ITEM, _ => Seal(987654)),
        ["sealing without paper"] = (NOT_ENOUGH_ITEM, test => Seal(test.Give(StrawHat))),
        ["sealing a potion"] = (BAD_REQUEST, test => Seal(test.With(Paper).IdOf(Potion))),
        ["sealing what is worn"] = (ITEM_EQUIPPED, test => Seal(test.With(Paper).IdOf(Sword))),
        ["sealing what is locked"] = (ITEM_LOCKED, test => Seal(test.With(Paper).Give(StrawHat, item => item.locked = true))),
        ["sealing twice"] = (ITEM_SEALED, test => Seal(test.With(Paper).Give(StrawHat, item => item.@sealed = true))),
        ["sealing once too often"] = (BAD_REQUEST,
            test => Seal(test.With(Paper).Give(StrawHat, item => item.seal_available_count = 0))),
        ["unsealing what is not sealed"] = (ITEM_NOT_SEALED, test => Seal(test.Give(StrawHat), isSeal: false)),
        ["decoding a potion"] = (BAD_REQUEST, test => new DecodeUnknownScroll { titem_id = test.IdOf(Potion) }),
        ["decoding into a full bag"] = (BAG_FULL, test => new DecodeUnknownScroll
        {
            titem_id = test.With(Unreadable, count: 2).Fill(GAME_BAG).IdOf(Unreadable),
        }),
        ["no slots"] = (BAD_REQUEST, _ => Buy(BagSlots, -1)),
        ["slots past the last level"] = (ALREADY_MAX_LEVEL, _ => Buy(StorageSlots, int.MaxValue)),
        ["slots too poor"] = (NOT_ENOUGH_CASH_MONEY, _ => Buy(BagSlots, 2)),
    };

    /// <summary>
    /// The theory receives only the names, which show up in the test report and lead back to the
    /// functions in the table.
    /// </summary>
    public static TheoryData<string> Refusals => [.. refusals.Keys];

    TUnitClothes Clothes => Server.UnitOf("Ada").clothes!;

    [Theory, MemberData(nameof(Refusals))]
    public void ARefusalChangesNothing(string name)
    {
        var (status, prepare) = refusals[name];
        // The argument is evaluated first, so items given, levels raised and journeys made by
        // prepare are over before AssertRefused starts.
        AssertRefused(status, prepare(this));
    }

    [Fact]
    public void ASpearTakesTheShieldOffAndWhatIsWornComesOffAtTheNextRequest()
    {
        // Level 9 comes first, since the spear cannot be worn at the level Ada starts with.
        long spear = AtLevel(9).Give(Spear);
        StatusOf(Wear(Give(Buckler)));
        Assert.NotNull(Clothes.equip_slot!.shield);

        StatusOf(Wear(spear));
        Assert.Equal((spear, null), (Clothes.equip_slot!.weapon?.id, Clothes.equip_slot.shield));

        // The same request a second time takes the spear off again: wearing works as a switch.
        StatusOf(Wear(spear));
        Assert.Null(Clothes.equip_slot!.weapon);
    }

    [Fact]
    public void ACostumeIsWornOverTheEquipmentAndASealedPieceBlocksNoOthers()
    {
        // Alone, a sealed piece is refused with CANNOT_USE_ITEM_BY_SEALED. Beside a wearable one
        // it is passed over: the hat goes on and the shield slot stays empty.
        StatusOf(Wear(Give(Buckler, item => item.@sealed = true), Give(StrawHat)));
        StatusOf(new EquipGameItem { bag_id = AVATAR_BAG, item_ids = { Give(Costume) } });

        Assert.Equal((StrawHat, Costume), (Clothes.equip_slot!.hat!.data_id, Clothes.avatar_slot!.hat!.data_id));
        Assert.Null(Clothes.equip_slot.shield);
    }

    [Fact]
    public void PartOfAStackIsDroppedDestroyedOrStoredAndTheRestStays()
    {
        // Of ten hides one is dropped, two are destroyed and four stored, which leaves three.
        // Taking one back makes four in the bag and three in storage.
        long hides = Give(Hide, item => item.count = 10);

        Assert.All([Drop(hides, 1), Destroy(hides, 2), Put(hides, 4)], request => Assert.Equal(SUCCESS, StatusOf(request)));
        StatusOf(Take(Items(STORAGE).Single().id, 1));

        Assert.Equal(1, ada.Inbox.OfType<DropItemAdded>().Single().dropItem!.item!.count);
        Assert.Equal((4, 3), (Items(GAME_BAG).Single(item => item.data_id == Hide).count, Items(STORAGE).Single().count));
    }

    static EquipGameItem Wear(params long[] ids)
    {
        var request = new EquipGameItem { bag_id = GAME_BAG };
        request.item_ids.AddRange(ids);
        return request;
    }

    static IExtensible Destroy(long id, int count) => new DestroyBagItem { bag_id = GAME_BAG, titem_id = id, count = count };

    static IExtensible Drop(long id, int count) => new DropBagItem { bag_id = GAME_BAG, titem_id = id, count = count };

    static IExtensible Seal(long id, bool isSeal = true) => new SetSealItem { bag_id = GAME_BAG, itemID = id, isSeal = isSeal };

    /// <summary>
    /// The bag_id names the storage in both directions, not the bag the item comes from.
    /// </summary>
    static IExtensible Put(long id, int count) => new PutStorageItem { bag_id = STORAGE, titem_id = id, count = count };

    static IExtensible Take(long id, int count) => new TakeStorageItem { bag_id = STORAGE, titem_id = id, count = count };

    static IExtensible Buy(int product, int levels) => new BuyShopProduct { product_id = product, buy_count = levels };

    /// <summary>
    /// Cases about sealing add Paper through this, because without it they would end in
    /// NOT_ENOUGH_ITEM. Decoding into a full bag gives two scrolls: using one of a single scroll
    /// would free its slot.
    /// </summary>
    BagTests With(int dataID, int count = 1)
    {
        Give(dataID, item => item.count = count);
        return this;
    }

    /// <summary>
    /// Ends only because each hat takes a slot of its own; an item that stacks would leave the
    /// count unchanged and loop for ever. The capacity is read from the server, so it holds for bag
    /// and storage alike.
    /// </summary>
    BagTests Fill(int bagID)
    {
        while (Items(bagID).Count < Server.With("Ada", player => player.Character.Bag(bagID)!.capacity))
            Give(StrawHat, bagID: bagID);
        return this;
    }

    BagTests AtLevel(int level)
    {
        Server.Command("Ada", $"//level {level}");
        return this;
    }

    BagTests GoTo(int mapID)
    {
        Server.Teleport("Ada", mapID);
        return this;
    }
}
