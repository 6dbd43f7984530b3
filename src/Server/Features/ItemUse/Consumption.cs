/*
 * Carries out one use of an item in a fixed order. Commit lets Check look for a reason to refuse,
 * then takes the item, and for a box gives its contents, in a single exchange. Only when that has
 * succeeded do the cooling time, the report and TakeEffect follow, so a refusal at either stage
 * costs the player nothing.
 */
using static Orvane.Formats.ResourceItemType;
using static Orvane.Wire.StatusCode;

namespace Orvane.Practice;

/// <summary>One use of an item. What it does follows from its record, whichever message asked for it.</summary>
sealed class Consumption(Player player, TItem item, ResourceItem kind, int count)
{
    /// <summary>What came out of a box.</summary>
    public IReadOnlyList<TItem> Gains { get; private set; } = [];

    bool IsBox => kind.type is SET_BAG_ITEM or GACHA_BAG_ITEM;

    bool IsTravel => kind.type is TELEPORT_SCROLL || kind.ContainsTag(ResourceTag.PORTAL);

    /// <summary>An item that would do nothing is not thrown away.</summary>
    bool HasEffect => IsBox || IsTravel || ItemRule.IsEatable(kind) || kind.type is PERMANENT_STAT_ITEM or REMOTE_STORAGE_TICKET
        || kind.GetAddBuffs().Count > 0 || kind.ContainsTag(ResourceTag.USE_ONLY_QUEST);

    /// <summary>The map whose id is the record's first parameter.</summary>
    Land? Destination => player.Server.Data.LandOf((int)kind.param1.Get());

    /// <returns><c>SUCCESS</c>, or the refusal; then nothing has changed.</returns>
    public int Commit()
    {
        if (Check() is var refusal and not SUCCESS)
            return refusal;
        // Taking the box and giving its contents belong to one exchange, so that a failure cannot
        // leave the player with only half of it.
        var exchange = new Exchange(player).Take(item.id, count, despite: Protection.Locked);
        if (IsBox)
            exchange.GiveContents(kind, count);
        if (exchange.Commit() is var status and not SUCCESS)
            return status;

        Gains = exchange.Received;
        player.State<ItemCooling>().Start(kind, item.level, player.Server.Now);
        player.Report(new Used(item.data_id, count));
        TakeEffect();
        return SUCCESS;
    }

    /// <summary>
    /// The order decides which refusal the player sees if several apply. Boxes are let off three
    /// rules: they may be used several at once, by the dead and in an arena. Three scrolls in one
    /// request give BAD_REQUEST.
    /// </summary>
    int Check() =>
        !ItemRule.IsConsumable(kind) || !HasEffect || (count != 1 && !IsBox) ? BAD_REQUEST
        : player.IsDead && !IsBox ? UNIT_DEAD
        : item.@sealed ? CANNOT_USE_ITEM_BY_SEALED
        : UseRule.CheckLevel(kind, player.Level) is var level and not SUCCESS ? level
        : player.State<ItemCooling>().IsCooling(kind, player.Server.Now) ? SKILL_IS_COOLING
        : !IsBox && player.Field.Mode.IsArena ? CANNOT_USE_HERE
        : kind.ContainsTag(ResourceTag.USE_ONLY_QUEST) && !QuestTasks.HasUseFor(player, kind.id) ? CANNOT_USE_HERE
        : IsTravel ? CheckTravel()
        : ItemRule.IsEatable(kind) ? CheckEating()
        : SUCCESS;

    /// <summary>
    /// An unknown map is refused here, which is why TakeEffect can rely on Destination not being
    /// null.
    /// </summary>
    int CheckTravel() => Destination is { } land ? player.Server.World.CheckTravel(player, land) : NOT_EXIST_ROOM;

    int CheckEating() => player.Field.Land.Record.allowItem
        ? UseRule.CheckNeed(kind, (player.HP, player.MaxHP), (player.MP, player.MaxMP))
        : CANNOT_USE_HERE;

    void TakeEffect()
    {
        // Buffs come on top of the effect below, of which at most one branch runs.
        foreach (var buff in kind.GetAddBuffs())
            player.AddBuff(buff.id, buff.level, source: player);
        if (ItemRule.IsEatable(kind))
            Restore();
        else if (kind.type is PERMANENT_STAT_ITEM)
            RaiseForGood();
        else if (kind.type is REMOTE_STORAGE_TICKET)
            player.Send(new GotNPCCommand { commands = { StorageKeeper.Open(player) } });
        else if (IsTravel)
            Travel(Destination!);
    }

    void Restore()
    {
        long before = player.HP;
        player.Heal(
            Raise(UseRule.GetRestoredHP(kind, player.MaxHP), Stat.ITEM_RECOVER_INCREASE_HP),
            Raise(UseRule.GetRestoredMP(kind, player.MaxMP), Stat.ITEM_RECOVER_INCREASE_MP));
        // Shows the HP really gained, not the amount asked for; if only MP rose, nothing is shown.
        if (player.HP > before)
            player.Field.Play(UnitEffect.HealedHP, player, player.HP - before);
    }

    /// <summary>By as many percent as the profile names for the stat.</summary>
    int Raise(int restored, Stat stat)
    {
        // A stat of 15 turns 200 into 200 * 1.15 = 230. Math.Round takes an exact half to the even
        // number.
        var record = player.Character.Record;
        return (int)Math.Round(restored * (1 + StatRule.CalculateTooltipStat(record, record.stats!.stats, (int)stat) * 0.01));
    }

    void RaiseForGood()
    {
        // Added once, since Check allows only a count of 1 for anything but a box.
        player.Character.Public.added_hp += kind.addPermanentHP;
        player.Character.Public.added_mp += kind.addPermanentMP;
        player.RefreshStats(RecordParts.Public);
    }

    void Travel(Land land)
    {
        // An instance of the same land is another field, so leaving it needs real travel and not
        // just a new position.
        if (land == player.Field.Land && !player.Field.IsInstance)
            player.Place(land.Home);
        else
            player.Server.World.Travel(player, land, land.Home);
    }
}
