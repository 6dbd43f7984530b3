namespace Orvane.Practice;

/// <summary>A character's crafting slots. The work in them goes on by the clock, whether anybody is logged in or not.</summary>
sealed class Workbench() : CharacterState("crafts")
{
    const int RentedDays = 7;

    public List<TCraftSlot> Slots { get; } = [];

    /// <summary>All of them, also those that are not rented: the client offers the first of these for sale.</summary>
    public static List<TCraftSlot> SlotsOf(Player player)
    {
        var slots = player.State<Workbench>().Slots;
        var rules = CraftRule.Settings;
        int[] ids =
        [
            .. Enumerable.Range(0, rules.CRAFT_SLOT_DEFAULT), .. Enumerable.Range(rules.CRAFT_SLOT_ID_BUY, rules.CRAFT_SLOT_BUY),
            .. Enumerable.Range(rules.CRAFT_SLOT_ID_PREMIUM, rules.CRAFT_SLOT_PREMIUM),
        ];
        slots.AddRange([.. ids.Except(slots.Select(slot => slot.slot_id)).Select(id => new TCraftSlot { slot_id = id })]);
        foreach (var slot in slots.Where(slot => CraftRule.KindOf(slot) == CraftRule.SlotKind.Premium))
            slot.slot_until_at = player.ServiceEnd(GameData.PREMIUM.CRAFT_SLOT_SERVICE_ID) * TimeSpan.MillisecondsPerSecond;
        return slots;
    }

    public static TCraftSlot? FreeSlotOf(Player player) => SlotsOf(player).Find(slot => slot.state == CraftSlotState.READY
        && (CraftRule.KindOf(slot) == CraftRule.SlotKind.Default || slot.slot_until_at > player.Server.NowMilliseconds));

    public static void Announce(Player player, params IEnumerable<TCraftSlot> slots)
    {
        var update = new CraftsUpdated();
        update.crafts.AddRange(slots);
        player.Send(update);
    }

    /// <summary>The service that rents the premium slots has begun, or lasts longer.</summary>
    public static void AnnouncePremium(Player player) =>
        Announce(player, SlotsOf(player).Where(slot => CraftRule.KindOf(slot) == CraftRule.SlotKind.Premium));

    /// <summary>Tells the player when the slot's present work is done.</summary>
    public static void Watch(Player player, TCraftSlot slot)
    {
        long due = slot.until_at;
        player.After(Math.Max(0, due - player.Server.NowMilliseconds) / (double)TimeSpan.MillisecondsPerSecond, () =>
        {
            if (slot.state != CraftSlotState.STARTED || slot.until_at != due)
                return;
            slot.state = CraftSlotState.ENDED;
            Announce(player, slot);
        });
    }

    /// <summary>A deed rents the bought slot that would run out first, or adds its days to it.</summary>
    [Grants(ResourceItemType.CRAFT_SLOT)]
    static void Rent(Player player, TItem deed)
    {
        var bought = SlotsOf(player).Where(slot => CraftRule.KindOf(slot) == CraftRule.SlotKind.Bought);
        if (bought.MinBy(slot => slot.slot_until_at) is not { } rented)
            return;
        long now = player.Server.NowMilliseconds;
        long each = deed.until_at > 0
            ? deed.until_at * TimeSpan.MillisecondsPerSecond - now
            : RentedDays * TimeSpan.MillisecondsPerDay;
        rented.slot_until_at = Math.Max(rented.slot_until_at, now) + Math.Max(0, each) * deed.count;
        Announce(player, rented);
    }
}
