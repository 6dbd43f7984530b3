/*
 * Answers requests about houses and, for their owner, changes them. A handler returns a refusal
 * before it changes anything; what costs something goes through Pay first, and the new house,
 * level or tile is written only after SUCCESS. Save with a layout runs through Store, which checks
 * it and keeps it in a slot; Store and Load both end in Apply, which puts the slot's layout on the
 * house and refurnishes the room. Editing, saving and loading need the owner to stand in their own
 * house.
 */
using static Orvane.Wire.StatusCode;

namespace Orvane.Practice;

/// <summary>What an owner does: building, enlarging, buying tiles, and keeping layouts.</summary>
static class HouseHandlers
{
    static GameDataHousing Settings => GameData.HOUSING!;

    [Handles]
    static GetHousingInfo.Result Describe(Player player, GetHousingInfo request) =>
        player.Server.Characters.Find(request.player_id) is { } owner && House.Of(owner) != null
            ? new() { info = House.Describe(owner) }
            : new() { status = HousingStatus.NoHouse };

    [Handles]
    static CreateHousingField.Result Create(Player player, CreateHousingField _)
    {
        var price = Settings.CREATE_HOUSING_PRICE;
        // An existing house is refused before Pay runs, so nobody pays twice. The request names no
        // currency: a price with gold in it is taken in gold, any other in rubies.
        int status = House.Of(player.Character) != null ? ALREADY_DONE
            : Pay(player, price, price.gold > 0 ? HousingRule.PayInGold : HousingRule.PayInRubies);
        if (status != SUCCESS)
            return new() { status = status };
        player.State<House>().Build();
        return new() { my_info = House.Describe(player.Character) };
    }

    [Handles]
    static SetHousingOpened.Result Open(Player player, SetHousingOpened request)
    {
        if (House.Of(player.Character) is not { } house)
            return new() { status = HousingStatus.NoHouse };
        // HouseVisits.Join looks at this flag when somebody comes, so closing the house sends out
        // nobody who is already inside.
        house.IsOpened = request.is_opened;
        return new() { info = Publish(player) };
    }

    [Handles]
    static UpgradeHousingField.Result Enlarge(Player player, UpgradeHousingField request)
    {
        if (House.Of(player.Character) is not { } house)
            return new() { status = HousingStatus.NoHouse };
        // The price is that of the level to come: a house at level 2 pays the price of level 3. If
        // there is none, Pay answers ALREADY_MAX_LEVEL.
        if (Pay(player, Settings.GetFieldUpgradePrice(house.FieldLevel + 1), request.price_type) is var refusal and not SUCCESS)
            return new() { status = refusal };
        house.FieldLevel++;
        // The locks on the land are worked out from FieldLevel, so an open room is furnished again
        // after the level has risen; otherwise the new land would stay locked for those inside.
        HouseRoom.Of(player.Character)?.Refurnish();
        return new() { info = Publish(player) };
    }

    [Handles]
    static UpgradeHousingMaxPlayerCount.Result AddSeats(Player player, UpgradeHousingMaxPlayerCount request)
    {
        if (House.Of(player.Character) is not { } house)
            return new() { status = HousingStatus.NoHouse };
        var price = Settings.GetMaxPlayerUpgradePrice(house.GuestLevel + 1);
        if (Pay(player, price, request.price_type) is var refusal and not SUCCESS)
            return new() { status = refusal };
        // HouseRoom.Capacity reads GuestLevel at each call, so an open room takes in more guests
        // without being furnished again.
        house.GuestLevel++;
        return new() { info = Publish(player) };
    }

    [Handles]
    static StartEditHousingField.Result Edit(Player player, StartEditHousingField _) =>
        HouseRoom.HomeOf(player) is { } room
            ? new() { field = room.DescribeField() }
            : new() { status = HousingStatus.NotAtHome };

    [Handles]
    static GetHousingTileBag.Result ListTiles(Player player, GetHousingTileBag _)
    {
        if (House.Of(player.Character) is not { } house)
            return new() { status = HousingStatus.NoHouse };
        var reply = new GetHousingTileBag.Result();
        reply.tiles.AddRange(house.ListTiles());
        return reply;
    }

    [Handles]
    static BuyHousingTile.Result BuyTile(Player player, BuyHousingTile request)
    {
        if (House.Of(player.Character) is not { } house)
            return new() { status = HousingStatus.NoHouse };
        if (ResourceTile.Get(request.tile_data_id) is not { visible: true } tile)
            return new() { status = NOT_FOUND_ITEM };
        var reply = new BuyHousingTile.Result
        {
            status = house.Owns(tile) ? ALREADY_HAVING_ITEM : Pay(player, tile.buyPrice, request.price_type),
        };
        if (reply.status == SUCCESS)
            house.BoughtTiles.Add(tile.id);
        reply.tiles.AddRange(house.ListTiles());
        return reply;
    }

    [Handles]
    static GetHousingSlots.Result ListSlots(Player player, GetHousingSlots _)
    {
        if (House.Of(player.Character) is not { } house)
            return new() { status = HousingStatus.NoHouse };
        var reply = new GetHousingSlots.Result();
        reply.slots.AddRange(house.Slots.Select(slot => slot.Record));
        return reply;
    }

    /// <summary>
    /// The conditions are tried from top to bottom. A request with a layout fills the slot, and its
    /// slot_name is ignored; one without a layout only renames, which needs a slot saved before.
    /// </summary>
    [Handles]
    static SaveHousingSlot.Result Save(Player player, SaveHousingSlot request) => new()
    {
        status = HouseRoom.HomeOf(player) is not { } room ? HousingStatus.NotAtHome
            : request.slot_id is < 1 or > HousingRule.Slots ? BAD_REQUEST
            : request.housing_data is { } layout ? Store(player, room, request.slot_id, layout)
            : Rename(SlotOf(player, request.slot_id), request.slot_name.Trim()),
    };

    [Handles]
    static LoadHousingSlot.Result Load(Player player, LoadHousingSlot request)
    {
        if (HouseRoom.HomeOf(player) is not { } room)
            return new() { status = HousingStatus.NotAtHome };
        if (SlotOf(player, request.slot_id) is not { } slot)
            return new() { status = HousingStatus.EmptySlot };
        Apply(player, room, slot);
        return new();
    }

    static int Store(Player player, HouseRoom room, int slotID, TFieldData sent)
    {
        var house = player.State<House>();
        // Checked before a slot is made, so a bad layout leaves no empty slot behind. Check builds
        // a new layout from the four layers it knows, so a layer of locks that the client sends
        // back is not stored.
        if (HouseLayouts.Check(house, sent) is not { } layout)
            return HousingStatus.BadLayout;
        if (SlotOf(player, slotID) is not { } slot)
        {
            slot = new() { Record = new() { slot_id = slotID, name = player.Translate("Housing_Slot_F", slotID) } };
            house.Slots.Add(slot);
        }
        slot.Layout = layout;
        slot.Record.updated_at = (long)player.Server.Now;
        Apply(player, room, slot);
        return SUCCESS;
    }

    static int Rename(House.Slot? slot, string name)
    {
        if (slot == null)
            return HousingStatus.EmptySlot;
        if (name.Length is 0 or > HousingRule.LongestSlotName || BadWordFilter.ContainsBadWord(BadWordFilter.Type.WORD, name))
            return NAME_CONTAINS_BAD_CHARACTER;
        slot.Record.name = name;
        return SUCCESS;
    }

    /// <summary>The reply goes first: it ends the owner's editing.</summary>
    static void Apply(Player player, HouseRoom room, House.Slot slot)
    {
        player.State<House>().Layout = slot.Layout;
        player.ReplyFirst();
        room.Refurnish();
    }

    static House.Slot? SlotOf(Player player, int id) => player.State<House>().Slots.Find(slot => slot.Record.slot_id == id);

    /// <summary>
    /// The arms are tried in order, so a null price is refused whatever the currency. A price of 0
    /// does not mean free: with gold 0 and ruby 50, paying in gold gives NOT_FOUND_PAY_CURRENCY,
    /// and paying in rubies takes 50. Callers hand over what was bought only on SUCCESS.
    /// </summary>
    static int Pay(Player player, GameDataHousingPrice? price, int priceType) => (priceType, price) switch
    {
        (_, null) => ALREADY_MAX_LEVEL,
        (HousingRule.PayInGold, { gold: > 0 }) => new Exchange(player).Pay(ItemIDs.GOLD, price.gold).Commit(),
        (HousingRule.PayInRubies, { ruby: > 0 }) => new Exchange(player).Pay(ItemIDs.RUBY, price.ruby).Commit(),
        _ => NOT_FOUND_PAY_CURRENCY,
    };

    static THousingInfo Publish(Player owner)
    {
        HouseRoom.Of(owner.Character)?.Field.SendRoom();
        return House.Describe(owner.Character);
    }
}
