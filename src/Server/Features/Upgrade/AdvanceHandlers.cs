/*
 * Handles four client requests that each change one item from the game bag. Each checks the level
 * gate, finds the item, works out an offer or a rule's verdict, and commits one Exchange before
 * the luck is rolled, so a failed roll still costs the payment. Upgrade, Enchant and Promote
 * reckon with the terms from SmithsHour.TermsOf, which are those the client was told, and end in
 * Finish. Repair uses no such terms, and sends and reports the item by itself only when it
 * succeeds.
 */
using static Orvane.Wire.StatusCode;

namespace Orvane.Practice;

/// <summary>
/// Upgrading, restoring, enchanting and promoting equipment. Except after restoring, the changed item goes only into the reply:
/// an update of the bag would give the outcome away before its show.
/// </summary>
static class AdvanceHandlers
{
    [Handles]
    static UpgradeItem.Result Upgrade(Player player, UpgradeItem request)
    {
        if (!IsOpenTo(player))
            return new() { status = LOW_LEVEL };
        if (Find(player, request.item_id) is not { } item)
            return new() { status = NOT_FOUND_ITEM };
        if (ItemRule.IsTimeLimitedItem(item) || UpgradeOffer.For(item, SmithsHour.TermsOf(player)) is not { } offer)
            return new() { status = ITEM_NOT_UPGRADABLE };
        var extra = ResourceItem.Get(request.use_add_percent_id);
        // An aid that was not asked for is paid with a count of 0, so one chain of payments serves
        // every combination.
        int accelerators = request.use_accelerator ? offer.Accelerator.Count : 0;
        int stabilizers = request.use_stabilizer ? offer.Stabilizer.Count : 0;
        // The order matters: Commit is reached only when the offer stands and the extra scroll is
        // a proper one, so neither refusal charges anything.
        int status = offer.Refusal != SUCCESS ? offer.Refusal
            : request.use_add_percent_id != 0 && !UpgradeOffer.IsExtraScroll(extra) ? BAD_REQUEST
            : new Exchange(player)
                .Pay(ItemIDs.GOLD, offer.Price ?? 0)
                .Pay(offer.Scroll.DataID, offer.Scroll.Count, NOT_ENOUGH_UPGRADE_SCROLL)
                .Pay(request.use_add_percent_id, extra == null ? 0 : offer.ExtraScrollCount)
                .Pay(offer.Accelerator.DataID, accelerators, NOT_ENOUGH_UPGRADE_ACCELERATOR)
                .Pay(offer.Stabilizer.DataID, stabilizers, NOT_ENOUGH_UPGRADE_STABILIZER)
                .Commit();
        if (status != SUCCESS)
            return new() { status = status };

        var luck = player.Server.Luck;
        // Next(100) gives 0 to 99. With 30 percent and an extra scroll of 5, the rolls 0 to 34
        // succeed, which is 35 in 100; a sum of 100 or more cannot fail.
        bool isSuccess = luck.Next(100) < offer.Percent + (extra?.upgradeAddPercent ?? 0);
        // A failure does harm only if the offer is not guaranteed and no stabilizer was used.
        if (isSuccess)
            Raise(item, offer, request.use_accelerator, luck);
        else if (!offer.IsGuaranteed && !request.use_stabilizer)
            Damage(item, offer, luck);
        // Only an upgrade that reaches the offer's top level is announced, not each step on the
        // way.
        if (isSuccess && item.level == offer.TopLevel)
            ChatNews.Announce(player, item.data_id, ItemRule.GetGrade(item), item.level);

        Finish(player, item, new ItemUpgraded(item, isSuccess));
        return new() { status = isSuccess ? SUCCESS_UPGRADED : SUCCESS_UPGRADE_FAILED, item = item };
    }

    /// <summary>By one level, or with an accelerator perhaps by more.</summary>
    static void Raise(TItem item, UpgradeOffer offer, bool isAccelerated, Random luck)
    {
        // Without an accelerator, or when the draw yields nothing, leap is null and the item rises
        // by 1. The top level caps the rest: from level 7 with a leap of 3 and a top of 9, the
        // result is 9, not 10.
        var leap = isAccelerated ? Boxes.Draw(offer.Rule.GetAddLevels(), entry => entry.ratio, luck) : null;
        item.level = Math.Min(item.level + Math.Max(1, leap?.level ?? 1), offer.TopLevel);
    }

    /// <summary>What a failure may cost an item that nothing protects: a level, and one of the failures that it can bear.</summary>
    static void Damage(TItem item, UpgradeOffer offer, Random luck)
    {
        // No entry for this level means that a failure costs nothing. The entry is read before the
        // level drops, so both rolls below use the risk of the level at which the attempt was
        // made.
        if (offer.Rule.GetDownChance(item.level) is not { } risk)
            return;
        // The two losses are rolled separately, so one failure can cost both, either or neither.
        // The level stops at 0.
        if (luck.Next(100) < risk.levelPercent)
            item.level = Math.Max(0, item.level - 1);
        if (luck.Next(100) < risk.durabilityPercent)
            item.up_durability--;
    }

    [Handles]
    static RepairUpDurability.Result Repair(Player player, RepairUpDurability request)
    {
        if (!IsOpenTo(player))
            return new() { status = LOW_LEVEL };
        var ids = request.repairMatIDs;
        // Repeated ids are refused, since the same item would otherwise stand in the list of
        // materials twice.
        if (ids.Count is < 1 or > RepairRule.MaxMaterials || ids.Distinct().Count() < ids.Count)
            return new() { status = BAD_REQUEST };
        // OfType drops the nulls of ids that were not found, so a shorter list means that
        // something is missing: three ids with two items found give NOT_FOUND_ITEM.
        var materials = ids.Select(id => Find(player, id)).OfType<TItem>().ToList();
        if (Find(player, request.repairItemID) is not { } item || materials.Count < ids.Count)
            return new() { status = NOT_FOUND_ITEM };
        if (RepairRule.GetRefusal(item) is not SUCCESS and var refusal)
            return new() { status = refusal };
        if (IsBarred(item, ResourceTag.NO_REPAIR_UP_DURABILITY) || materials.Exists(material =>
            IsBarred(material, ResourceTag.NO_REPAIR_UP_DURABILITY_MATERIAL) || !RepairRule.Helps(item, material)))
            return new() { status = BAD_REQUEST };

        // Gold and materials go into one exchange, committed before the roll, so they are spent
        // even if the repair fails.
        var exchange = new Exchange(player).Pay(ItemIDs.GOLD, RepairRule.GetPrice(item, materials));
        ids.ForEach(id => exchange.Take(id, 1));
        if (exchange.Commit() is not SUCCESS and var status)
            return new() { status = status };
        // NextSingle is at least 0 and below 1, so a chance of 0.25 fails from 0.25 upwards, a
        // chance of 1 cannot fail and a chance of 0 cannot succeed.
        if (player.Server.Luck.NextSingle() >= RepairRule.GetChance(item, materials))
            return new() { status = SUCCESS_REPAIR_UP_DURABILITY_FAILED, resultItem = item };

        // Success restores all the lost attempts at once, however many there were.
        item.up_durability = item.up_durability_max;
        player.SendItem(item);
        player.Report(new AttemptsRestored(item));
        return new() { status = SUCCESS_REPAIR_UP_DURABILITY, resultItem = item };

        // Comparing with false bars an item without data too, because the null from GetData
        // differs from false.
        static bool IsBarred(TItem item, ResourceTag tag) =>
            item.GetData()?.ContainsTag(tag) != false || ItemRule.IsTimeLimitedItem(item);
    }

    [Handles]
    static EnchantItem.Result Enchant(Player player, EnchantItem request)
    {
        if (!IsOpenTo(player))
            return new() { status = LOW_LEVEL };
        if (Find(player, request.titem_id) is not { } item)
            return new() { status = NOT_FOUND_ITEM };
        var scroll = ResourceItem.Get(request.scroll_data_id);
        var type = ItemRule.GetEnchantType(scroll);
        // Each set bit of the flag names a row to keep, and their number goes into the offer. A
        // flag of 5, binary 101, keeps rows 0 and 2 and counts as 2.
        int kept = int.PopCount(request.fix_flag);
        var offer = EnchantOffer.For(item, player.Character.Public.job, type, kept, SmithsHour.TermsOf(player));
        if (offer == null || ItemRule.IsTimeLimitedItem(item))
            return new() { status = ITEM_NOT_ENCHANTABLE };

        var rows = EnchantOffer.RowsOf(item);
        // Builds a mask of the rows that may be kept: those that hold an option, if this type of
        // scroll allows keeping at all. With rows 0 and 2 filled it is 1 + 4 = 5, so a flag of 2
        // asks for an empty row and is refused below. If keeping is not allowed the mask is 0, and
        // any set bit is refused.
        int keepable = Enumerable.Range(0, EnchantOffer.AllowsKeeping(type) ? EnchantOffer.BaseOptions : 0)
            .Sum(row => rows[row] == null ? 0 : 1 << row);
        int status = offer.Refusal != SUCCESS ? offer.Refusal
            : type == EnchantType.UNKNOWN || (request.fix_flag & ~keepable) != 0 ? BAD_REQUEST
            : type == EnchantType.ZODIAC && !ItemRule.CanZodiacEnchant(item, scroll) ? ITEM_NOT_ENCHANTABLE
            : new Exchange(player)
                .Pay(ItemIDs.GOLD, offer.Price)
                .Pay(request.scroll_data_id, offer.Scrolls, NOT_ENOUGH_ENCHANT_SCROLL)
                .Pay(EnchantOffer.FixScrollID, offer.FixScrolls)
                .Commit();
        if (status != SUCCESS)
            return new() { status = status };

        // A row is rolled anew only if the scroll changes it and its bit is not set; otherwise it
        // keeps what it had, even if that is nothing. The shift binds before the "&", so row 2
        // tests bit 4.
        TItemOption? Next(int row) => EnchantOffer.Changes(scroll, row) && (request.fix_flag & 1 << row) == 0
            ? RollOption(offer.Rule, type, player.Server.Luck)
            : rows[row];
        item.option1 = Next(0);
        item.option2 = Next(1);
        item.option3 = Next(2);
        item.option4 = Next(3);
        // The special option sits in the row after the base ones. The mask above never covers that
        // row, so a request cannot keep it.
        item.special_option = Next(EnchantOffer.BaseOptions);
        Finish(player, item, new ItemEnchanted(item));
        return new() { item = item };
    }

    [Handles]
    static PromoteItem.Result Promote(Player player, PromoteItem request)
    {
        if (!IsOpenTo(player))
            return new() { status = LOW_LEVEL };
        if (Find(player, request.itemID) is not { } item)
            return new() { status = NOT_FOUND_ITEM };
        if (ItemRule.IsTimeLimitedItem(item) || PromoteOffer.For(item, SmithsHour.TermsOf(player)) is not { } offer)
            return new() { status = ITEM_NOT_PROMOTEABLE };
        // Looked up before the payment, so that an item with no known successor is refused without
        // being charged.
        var promoted = ResourceItem.Get(item.GetData()!.promotedID);
        int status = offer.Refusal != SUCCESS ? offer.Refusal
            : promoted == null ? ITEM_NOT_PROMOTEABLE
            : new Exchange(player)
                .Pay(ItemIDs.GOLD, offer.Price)
                .Pay(offer.Scroll.DataID, offer.Scroll.Count, NOT_ENOUGH_PROMOTE_SCROLL)
                .Commit();
        if (status != SUCCESS)
            return new() { status = status };

        bool isSuccess = player.Server.Luck.NextSingle() < offer.Chance;
        // Only the data id changes, so the level, options and remaining attempts carry over to the
        // promoted item.
        if (isSuccess)
            item.data_id = promoted!.id;
        Finish(player, item, new ItemPromoted(item, isSuccess));
        return new() { status = isSuccess ? SUCCESS_PROMOTED : SUCCESS_PROMOTE_FAILED, item = item };
    }

    static bool IsOpenTo(Player player) => ContentRule.IsOpenAt(ContentIDs.Advance, player.Character.Public.level);

    /// <summary>
    /// Upgraded items and repair materials alike must come from the game bag; null means that the
    /// id was not found there.
    /// </summary>
    static TItem? Find(Player player, long itemID) => player.Character.ItemOf(itemID, ItemIDs.GAME_BAG);

    /// <summary>The plain scroll draws by the first weights, all others by the second, which favour the better grades.</summary>
    static TItemOption? RollOption(ResourceEnchant rule, EnchantType type, Random luck)
    {
        // Two draws follow: first a group, which sets the grade, then a stat within it. If either
        // yields nothing the result is null, and the row ends up empty.
        bool isPlain = type == EnchantType.NORMAL;
        if (Boxes.Draw([.. rule.GetGroups()], entry => isPlain ? entry.ratio1 : entry.ratio2, luck) is not { } group
            || Boxes.Draw(group.stats, entry => isPlain ? entry.ratio1 : entry.ratio2, luck) is not { } stat)
            return null;
        // The upper bound of Next is exclusive, hence the + 1: a range of 5 to 8 can give 8. Where
        // max is below min, the larger of the two is used, so 5 and 3 give 5 instead of an
        // exception.
        return new()
        {
            data_id = stat.type,
            grade = group.grade,
            value = luck.Next(stat.min, Math.Max(stat.min, stat.max) + 1),
            is_zodiac_enchant = type == EnchantType.ZODIAC,
        };
    }

    /// <summary>
    /// Runs after failed attempts as well, since the deed carries the outcome. Equipment is
    /// refreshed only for a worn item, and before the deed is reported.
    /// </summary>
    static void Finish(Player player, TItem item, ProgressEvent deed)
    {
        if (player.Character.Wears(item))
            player.RefreshEquipment();
        player.Report(deed);
    }
}
