/*
 * Lets the master start and raise buffs for the clan's capital. The list in the clan's private
 * record says what runs and until when, and Share brings a player's own buffs in line with it.
 * Start and Raise change that list through Change, which then shares with the members online.
 * Share also runs at login, on joining or leaving, and at intervals.
 */
using static Orvane.Wire.StatusCode;

namespace Orvane.Practice;

/// <summary>Buffs that the master starts for all members. They last through death and logouts, and go with the membership.</summary>
static class ClanBuffs
{
    [Handles]
    static ClanBuyBuff.Result Start(Player player, ClanBuyBuff request) => new()
    {
        status = Change(player, request.clan_product_id, (clan, buff) =>
        {
            int level = buff.GetLevel(clan.Record), price = buff.GetStartPrice(level);
            double now = player.Server.Now;
            // The held entry's time is the end of the cooldown. A buff never started has no entry,
            // and comparing null gives false, so it passes.
            if (ClanRule.GetHeld(clan.Record, buff.Product)?.until_at > now || FindRunning(clan, buff.Buff.id) != null)
                return ALREADY_DONE;
            if (clan.Record.game_money < price)
                return NOT_ENOUGH_CLAN_CAPITAL;

            // The cooldown runs from the start, not from the buff's end: 3600 seconds of it with a
            // buff of 600 leave 3000 without. This line must come first, since Hold makes the
            // private block that the next one relies on.
            clan.Hold(buff.Product, level).until_at = (long)(now + buff.GetCoolTime(level));
            var running = clan.Record.@private!.buffs;
            // Drops the expired entry of the same buff, so that the list holds one per ID and
            // FindRunning can stop at the first.
            running.RemoveAll(old => old.id == buff.Buff.id);
            running.Add(new() { id = buff.Buff.id, level = level, time = buff.Buff.time, untilAt = (long)(now + buff.Buff.time) });
            clan.AddCapital(-price);
            return SUCCESS;
        }),
    };

    /// <summary>A buff that is running gets stronger at once, and ends when it was to end.</summary>
    [Handles]
    static ClanUpgradeBuff.Result Raise(Player player, ClanUpgradeBuff request) => new()
    {
        status = Change(player, request.clan_product_id, (clan, buff) =>
        {
            int level = buff.GetLevel(clan.Record);
            long price = buff.GetUpgradePrice(level);
            if (level >= buff.MaxLevel)
                return ALREADY_MAX_LEVEL;
            if (clan.Record.game_money < price)
                return NOT_ENOUGH_CLAN_CAPITAL;

            // Hold uses its level only for a new entry, so the level is set here for either case.
            // A buff can thus be raised before it was ever started, and the cooldown stays as it
            // was.
            clan.Hold(buff.Product, level).level = level + 1;
            FindRunning(clan, buff.Buff.id)?.level = level + 1;
            clan.AddCapital(-price);
            return SUCCESS;
        }),
    };

    /// <summary>Puts on the player what the clan has running, and takes off what it has not.</summary>
    [OnLogin]
    static void Share(Player player)
    {
        // Without a clan nothing is found running, so this takes off all clan buffs of a player
        // who has left.
        player.RemoveBuffs(buff => IsOfClans(buff) && FindRunning(player.Clan, buff.Kind.id) == null);
        foreach (var running in player.Clan?.Record.@private?.buffs ?? [])
        {
            // The level counts too, so a raised buff is seen as missing and is put on again for
            // the time that remains: one that ends at 10000 gives 600 seconds at 9400. Expired
            // entries stay in the list until the next start, hence the check of the time.
            bool has = player.Buffs.Any(buff => buff.Kind.id == running.id && buff.Level == running.level);
            if (!has && running.untilAt > player.Server.Now)
                player.AddBuff(running.id, running.level, seconds: running.untilAt - player.Server.Now);
        }
    }

    /// <summary>Those who were dead, or somewhere that forbids it, get theirs when they can.</summary>
    [Every(5)]
    static void CatchUp(Player player)
    {
        if (player.Clan?.Record.@private?.buffs.Count > 0)
            Share(player);
    }

    /// <summary>
    /// Members who are offline are skipped here, and get theirs from Share at login.
    /// </summary>
    [OnClanJoined]
    [OnClanLeft]
    static void ShareIfOnline(Character member)
    {
        if (member.Player is { } player)
            Share(player);
    }

    /// <summary>
    /// For the master alone. The change reports its own status, and the members online are updated
    /// only when it succeeded.
    /// </summary>
    static int Change(Player player, int productID, Func<Clan, ClanBuff, int> change) => player.InClanAs(ClanRole.MASTER, clan =>
    {
        if (ClanRule.ListBuffs().FirstOrDefault(buff => buff.Product.id == productID) is not { } buff)
            return NOT_FOUND_GAME_DATA;
        int status = change(clan, buff);
        if (status == SUCCESS)
            clan.Players.ToList().ForEach(Share);
        return status;
    });

    /// <summary>
    /// Null without a clan, without a private block, or when the buff's time is over, so callers
    /// need no checks of their own.
    /// </summary>
    static TBuff? FindRunning(Clan? clan, long buffID) => clan?.Record.@private?.buffs
        .Find(buff => buff.id == buffID && buff.untilAt > clan.Server.Now);

    static bool IsOfClans(Buff buff) => buff.Kind.ContainsTag(ResourceTag.CLAN_BUFF);
}
