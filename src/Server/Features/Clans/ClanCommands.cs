/*
 * Puts a tester into clan situations without the play that leads there. Raise founds a clan if
 * needed, then adds experience and capital, and Settle takes the same path for a veteran. Act has
 * a bot send the ordinary clan requests, so the tester sees the status they give.
 */
namespace Orvane.Practice;

/// <summary>Sets the scene for what needs a clan.</summary>
static class ClanCommands
{
    const int VeteransLevel = 3, Capital = 10_000;

    public enum Deed { Invite, Promote, Expel }

    /// <summary>Founds one first if the player has none: with a bot, two members who are offline, and applications.</summary>
    [TesterCommand("clan", "Raises your clan to a level and gives it funds. Without a clan, makes you the master of one.")]
    public static string Raise(Player player, int level)
    {
        var clan = player.Clan ?? Found(player);
        // A level at or below the present one adds no experience, but the capital is added on
        // every call.
        clan.RaiseTo(level);
        clan.AddCapital(Capital);
        return $"{clan.Name} has level {clan.Level}.";
    }

    [TesterCommand("clanbot", "Has a bot who is master of a clan invite, promote or expel you.")]
    static string Act(Player player, Deed deed)
    {
        // A player without a clan is matched with the clan named by BotClans.Strongest, which
        // gives Invite a clan to invite into.
        var clan = player.Clan ?? player.Server.Clans.Find(BotClans.Strongest);
        if (clan?.Master?.Player?.Bot is not { } bot)
            return "No bot is master of your clan.";
        long id = player.Character.ID;
        int status = deed switch
        {
            Deed.Invite => bot.Ask(new InviteClan { name = player.Character.Name }).status,
            Deed.Promote => bot.Ask(new SetClanRole { playerID = id, role = ClanRole.SUB_MASTER }).status,
            _ => bot.Ask(new BanClanMember { playerID = id }).status,
        };
        return status == StatusCode.SUCCESS ? $"{bot.Name} did so." : player.Translate(status);
    }

    [TesterCommand("store", "Puts items into your clan's storage.")]
    static string Store(Player player, int itemID, int count = 1)
    {
        if (player.Clan is not { } clan)
            return player.Translate(StatusCode.NOT_JOINED_CLAN);
        if (ResourceItem.Get(itemID) == null || count < 1)
            return player.Translate(StatusCode.NOT_FOUND_ITEM);
        clan.Store(player.Character, ItemMaker.Make(player.Server, itemID, count));
        return "Stored.";
    }

    [Veteran]
    static void Settle(Player player)
    {
        // Bots are left out, as are players who have a clan; in a world without bots nothing is
        // founded.
        if (!player.Character.IsBot && player.Server.Bots.Count > 0 && player.Clan == null)
            Raise(player, VeteransLevel);
    }

    static Clan Found(Player player)
    {
        var server = player.Server;
        string name = "Dawnfire";
        // Names must be unique, so this tries Dawnfire, Dawn2, Dawn3 and so on until one is free.
        for (int number = 2; server.Clans.Find(name) != null; number++)
            name = $"Dawn{number}";

        var record = new TClan { name = name, desc = player.Translate("Clan_VeteransWords"), join_type = ClanJoinType.REQUEST };
        var clan = server.Clans.Found(player.Character, ClanMark.ByIDs(2, 2, 1, 1).PutOn(record));
        // The list is fixed before anybody joins. WithoutClan is evaluated lazily, so once the
        // first bot had a clan the query would no longer yield it, and Skip(1) below would pass
        // over a bot that should apply.
        var bots = ClanBots.WithoutClan(server).Select(bot => bot.Character).ToList();
        Character[] absent = [BotClans.MakeTownsperson(server, "Wystan"), BotClans.MakeTownsperson(server, "Edda")];
        Character[] members = [player.Character, .. bots.Take(1), .. absent];
        Array.ForEach(members, member => BotClans.AddOldHand(clan, member));
        foreach (var bot in bots.Skip(1))
            ClanMembershipHandlers.Apply(bot, clan);
        return clan;
    }
}
