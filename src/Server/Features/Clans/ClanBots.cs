namespace Orvane.Practice;

/// <summary>Bots decide applications, sign in, accept invitations, and want into players' clans. They donate, and spend as masters.</summary>
static class ClanBots
{
    const int PickyLevel = 20, Suitors = 2;
    const string PickyMaster = "Hamish";

    public static IEnumerable<Bot> WithoutClan(PracticeServer server) => server.Bots.Where(bot => bot.Player.Clan == null);

    [BotReceives]
    static void Notice(Bot bot, GotRequestJoinClan _) => bot.Soon(() => Decide(bot));

    /// <summary>Only as master: in a player's clan, who joins is the player's to decide.</summary>
    [OnBotStart]
    static void Decide(Bot bot)
    {
        if (bot.Player.Clan is not { } clan || clan.Master != bot.Character)
            return;
        foreach (var applicant in clan.Applicants.ToList())
        {
            if (bot.Name == PickyMaster && applicant.Public.level < PickyLevel)
                bot.Ask(new DisallowJoinClan { playerID = { applicant.ID } });
            else
                bot.Ask(new AllowJoinClan { playerID = { applicant.ID } });
        }
    }

    [BotReceives]
    static void Accept(Bot bot, Alert alert)
    {
        if (alert is { type: AlertType.INVITE_CLAN, args: [var clan] })
            bot.Soon(() => bot.Ask(new JoinClan { id = ValueGrammar.ParseOr(clan, 0L) }));
    }

    /// <summary>One bot stays without a clan, for the player to invite.</summary>
    [OnProgress]
    static void Follow(Player player, JoinedClan joined)
    {
        if (player.Character.IsBot || joined.Clan.Master != player.Character)
            return;
        foreach (var bot in WithoutClan(player.Server).Take(Suitors))
            bot.Soon(() => bot.Ask(new JoinClan { id = joined.Clan.ID }));
    }

    [OnProgress]
    static void Train(Player player, JoinedClan joined) => KeepUp(joined.Clan);

    [OnProgress]
    static void Train(Player player, Levelled _)
    {
        if (!player.Character.IsBot)
            KeepUp(player.Clan);
    }

    [OnBotStart]
    static void Train(Bot bot) => KeepUp(bot.Player.Clan);

    /// <summary>In a player's clan they are at least as far as its master, or its raids would be closed to them.</summary>
    static void KeepUp(Clan? clan)
    {
        if (clan?.Master is not { IsBot: false } master)
            return;
        foreach (var bot in clan.Players.Where(member => member.Character.IsBot && member.Level < master.Public.level).ToList())
        {
            bot.SetLevel(master.Public.level);
            SkillLearning.TeachAll(bot);
        }
    }

    [Every(60)]
    static void Attend(Bot bot)
    {
        if (bot.Player.Clan != null && !Attendance.HasAttendedToday(bot.Character))
            bot.Ask(new ClanAttendance());
    }

    /// <summary>Once a day. It finds the money.</summary>
    [Every(60)]
    static void Donate(Bot bot)
    {
        if (bot.Player.Clan == null || bot.Player.State<Donations>().GoldCount > 0)
            return;
        int grade = 1 + bot.Number % GameData.CLAN!.MAX_CLAN_DONATION_GRADE;
        new Exchange(bot.Player).Give(ItemIDs.GOLD, GameData.CLAN.GetClanDonationGold(grade)).Commit();
        bot.Ask(new ClanDonate { type = Donations.Gold, count = grade });
    }

    /// <summary>A master keeps the shop supplied and starts a buff whenever the capital allows it.</summary>
    [OnBotStart(Order = 1)]
    [Every(60)]
    static void Spend(Bot bot)
    {
        if (bot.Player.Clan is not { } clan || clan.Master != bot.Character)
            return;
        double now = bot.Server.Now;
        if (ClanRule.ListSupplies().FirstOrDefault(supply => IsWanted(supply) && supply.minClanLevel <= clan.Level) is { } supply)
            bot.Ask(new ClanActivateShopItem { shop_data_id = (int)supply.id });
        if (ClanRule.ListBuffs().FirstOrDefault(buff => IsWanted(buff.Product)) is { } buff)
            bot.Ask(new ClanBuyBuff { clan_product_id = (int)buff.Product.id });

        bool IsWanted(ResourceShopProduct product) => ClanRule.GetHeld(clan.Record, product) is not { } held || held.until_at <= now;
    }
}
