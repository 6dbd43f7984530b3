/*
 * Takes a craft through its life in a workbench slot. Start checks the request, takes the cost and
 * fills the slot with recipe, count, added chance and end time; Take works from those stored
 * values, rolls the results, hands them out and empties the slot. Payments and items go through an
 * Exchange, and the slot changes only after its Commit has succeeded. Workbench supplies the
 * slots, and is called to announce and watch them.
 */
using static Orvane.ResourceCraft;
using static Orvane.Wire.StatusCode;

namespace Orvane.Practice;

/// <summary>Starts crafts and hands out what they made.</summary>
static class CraftHandlers
{
    /// <summary>The client counts down by its own copy of the clock, which may be a little ahead.</summary>
    const double GraceSeconds = 0.5;

    [OnTalk]
    static void Offer(Talk talk, Player player)
    {
        // Both the map and the person must carry the smithy tag for the offer to appear.
        if (player.Field.Land.Record.ContainsTag(ResourceTag.SMITHY) && talk.Person.Kind.ContainsTag(ResourceTag.SMITHY))
            talk.Offer(new(player.Translate("Talk_Craft"), () => talk.Open(new() { type = Constants.NPCCommand.OPEN_CRAFT })));
    }

    /// <summary>What was finished while the player was away ends just after this reply, and so is announced.</summary>
    [Handles]
    static ReqCraftLoad.Result Load(Player player, ReqCraftLoad _)
    {
        var reply = new ReqCraftLoad.Result();
        reply.craftSlots.AddRange(Workbench.SlotsOf(player));
        foreach (var slot in reply.craftSlots.Where(slot => slot.state == CraftSlotState.STARTED))
            Workbench.Watch(player, slot);
        return reply;
    }

    [Handles]
    static GetCrafts.Result List(Player player, GetCrafts _)
    {
        var reply = new GetCrafts.Result();
        reply.slots.AddRange(Workbench.SlotsOf(player));
        return reply;
    }

    [Handles]
    static StartCraft.Result Start(Player player, StartCraft request)
    {
        if (!ContentRule.IsOpenAt(ContentIDs.Craft, player.Character.Public.level))
            return new() { status = LOW_LEVEL };
        if (ResourceManager.Get().GetCraftByID(request.craft_id) is not { } recipe)
            return new() { status = NOT_FOUND_GAME_DATA };
        // This must come before IsPicked and CostOf, which look up each chosen material and rely
        // on its being there.
        if (!IsWellFormed(request, recipe))
            return new() { status = BAD_REQUEST };
        if (!request.materials.TrueForAll(chosen => IsPicked(player, recipe, chosen, request.count)))
            return new() { status = NOT_ENOUGH_MATERIAL };
        // A slot is found before the cost is committed, so a full workbench costs the player
        // nothing.
        if (Workbench.FreeSlotOf(player) is not { } slot)
            return new() { status = CANNOT_USE_CRAFTTABLE };
        if (CostOf(player, request, recipe).Commit() is var refusal and not SUCCESS)
            return new() { status = refusal };

        // The buffs count as they are now: the end time is fixed here, and one gained later does
        // not shorten it.
        int seconds = CraftRule.GetTime(recipe, request.count, request.catalyst_id, player.Buffs.Select(buff => buff.Kind));
        slot.craft_id = recipe.id;
        slot.count = request.count;
        slot.add_percent = CraftRule.GetAddedPercent(request.catalyst_id);
        slot.state = CraftSlotState.STARTED;
        slot.until_at = player.Server.NowMilliseconds + seconds * TimeSpan.MillisecondsPerSecond;
        Workbench.Announce(player, slot);
        Workbench.Watch(player, slot);
        return new();
    }

    [Handles]
    static GetCraftReward.Result Take(Player player, GetCraftReward request)
    {
        var slot = Workbench.SlotsOf(player).Find(slot => slot.slot_id == request.slot_id);
        // READY marks an empty slot, not a finished craft, so it is refused together with an
        // unknown slot id.
        if (slot is not { state: not CraftSlotState.READY }
            || ResourceManager.Get().GetCraftByID(slot.craft_id) is not { } recipe)
            return new() { status = BAD_REQUEST };
        // Seconds still to go, negative once the time has passed. With 0.4 left the craft counts
        // as done, while with 0.6 it needs a direct finish, paid in rubies.
        double left = slot.until_at / (double)TimeSpan.MillisecondsPerSecond - player.Server.Now;
        bool isDone = left <= GraceSeconds;
        if (!isDone && !request.direct)
            return new() { status = NOT_ENOUGH_REWARD_CONDITION };

        // Before the outcome is drawn: a full bag takes only failures, and the craft could be collected until it has failed.
        if (recipe.allResultItems.Any(entry => entry.Data != null && entry.Suits(player.Character.Public)
            && new Exchange(player).Give(Made(player, entry, slot.count)).Check() == BAG_FULL))
            return new() { status = BAG_FULL };

        var reply = new GetCraftReward.Result();
        // Each craft rolls for itself, so a count of 3 may mix failures and successes. The rolls
        // are stored at once, which makes the items given, sent and reported the same ones.
        reply.results.AddRange(Enumerable.Range(0, slot.count).Select(_ => Roll(player, recipe, slot.add_percent)));
        // The check above tried each possible item alone, at the full count. A mix of them may
        // need more room, hence MailOverflow.
        var exchange = new Exchange(player).MailOverflow()
            .Pay(ItemIDs.RUBY, isDone ? 0 : CraftRule.GetNowCost(left, player.HasBuff(ResourceTag.TUTORIAL_BUFF_CRAFT)));
        foreach (var item in reply.results.Select(result => result.item).OfType<TItem>())
            exchange.Give(item);
        if (exchange.Commit() is var refusal and not SUCCESS)
            return new() { status = refusal };

        Empty(slot);
        Workbench.Announce(player, slot);
        foreach (var result in reply.results)
        {
            // A failure can yield an item too, but it does not count as crafted.
            if (result is { type: not (int)ResultType.FAIL, item: { } made })
                player.Report(new Crafted(made.data_id, made.count));
        }
        return reply;
    }

    /// <summary>
    /// One exchange is passed along the catalysts and collects five of each before the single
    /// commit.
    /// </summary>
    [Veteran]
    static void Supply(Player player) =>
        CraftRule.Catalysts.Aggregate(new Exchange(player), (exchange, id) => exchange.Give(id, 5)).MailOverflow().Commit();

    /// <summary>A count that the window allows, a real catalyst or none, and one of its alternatives for every slot.</summary>
    static bool IsWellFormed(StartCraft request, ResourceCraft recipe)
    {
        bool isEquipment = ResourceItem.Get(recipe.resultID) is { } result && ItemRule.IsEquipment(result);
        // Comparing the sorted indexes refuses both gaps and repeats: for slots 1 and 2, a request
        // of 2, 1 passes, but 1, 1 or 1 alone does not.
        return request.count >= 1 && request.count <= (isEquipment ? 1 : CraftRule.Settings.CRAFT_ITEM_COUNT_MAX)
            && (request.catalyst_id == 0 || CraftRule.Catalysts.Any(id => id == request.catalyst_id))
            && request.materials.Select(chosen => chosen.index).Order().SequenceEqual(recipe.materials.Keys.Order())
            && request.materials.TrueForAll(chosen => recipe.GetMaterial(chosen.index, chosen.item_data_id)?.Data != null);
    }

    /// <summary>Equipment is never taken by its kind alone: the player names the one piece that may go.</summary>
    static bool IsPicked(Player player, ResourceCraft recipe, TCraftMaterial chosen, int count)
    {
        var material = recipe.GetMaterial(chosen.index, chosen.item_data_id)!;
        // Other materials pass here, since the payment checks their amount. Equipment needs a
        // total of exactly one, because a single item id can name only one piece.
        return !ItemRule.IsEquipment(material.Data!)
            || (material.count * count == 1 && player.Character.ItemOf(chosen.item_id)?.data_id == material.itemID);
    }

    /// <summary>
    /// Only builds the exchange; Start commits it. It expects a request that has passed
    /// IsWellFormed and IsPicked.
    /// </summary>
    static Exchange CostOf(Player player, StartCraft request, ResourceCraft recipe)
    {
        var exchange = new Exchange(player);
        foreach (var chosen in request.materials)
        {
            var material = recipe.GetMaterial(chosen.index, chosen.item_data_id)!;
            if (ItemRule.IsEquipment(material.Data!))
                exchange.Take(chosen.item_id, 1);
            else
                exchange.Pay(material.itemID, (long)material.count * request.count, NOT_ENOUGH_MATERIAL);
        }
        // An id of 0 means none and is skipped. Five crafts with a recipe item and a catalyst use
        // up five of each.
        foreach (long oneEach in new[] { recipe.recipeID, request.catalyst_id }.Where(id => id > 0))
            exchange.Pay(oneEach, request.count, NOT_ENOUGH_MATERIAL);
        return exchange.Pay(recipe.payment.ItemID ?? 0, CraftRule.GetPrice(recipe, request.count, request.catalyst_id));
    }

    static TCraftResult Roll(Player player, ResourceCraft recipe, int addedPercent)
    {
        var luck = player.Server.Luck;
        // The roll lies from 0 to just under 100, so 70 percent with 10 added succeeds below 80,
        // and a sum of 100 cannot fail. Success then draws between GOOD and GREAT by ratio. A
        // recipe without a FAIL entry leaves the outcome null, which is reported as a failure
        // without an item.
        var outcome = luck.NextDouble() * 100 < recipe.percent + addedPercent
            ? Boxes.Draw([.. recipe.results.Values.Where(IsSuccess)], result => result.ratio, luck)
            : recipe.results.GetValueOrDefault(ResultType.FAIL);
        // Unsuitable items go before the draw, so the ratios are weighed only among those that
        // this character can get.
        var suitable = outcome?.items.FindAll(entry => entry.Data != null && entry.Suits(player.Character.Public)) ?? [];
        return new()
        {
            type = (int)(outcome?.type ?? ResultType.FAIL),
            item = Boxes.Draw(suitable, entry => entry.ratio, luck) is { } drawn
                ? Made(player, drawn, crafts: 1)
                : null,
        };

        static bool IsSuccess(ResourceCraft.Result result) => result.type is ResultType.GOOD or ResultType.GREAT;
    }

    /// <summary>
    /// The room check passes the slot's whole count as crafts, while Roll passes 1 because it runs
    /// once per craft.
    /// </summary>
    static TItem Made(Player player, ResourceAddItem entry, int crafts) =>
        ItemMaker.Make(player.Server, entry.id, entry.count * crafts, Boxes.LifetimeOf(entry));

    static void Empty(TCraftSlot slot)
    {
        slot.state = CraftSlotState.READY;
        slot.craft_id = 0;
        slot.count = 0;
        slot.add_percent = 0;
        slot.until_at = 0;
    }
}
