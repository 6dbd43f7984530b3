namespace Orvane.Practice;

/// <summary>A bot in a party: it answers prompts, and keeps to its master's side or leads the way to the objective.</summary>
sealed class BotMember
{
    const double Interval = 0.5;

    /// <summary>Seconds for which it lets its master be on another map before it goes after them.</summary>
    const double TravelTime = 2;

    /// <summary>Seconds that a leading bot gives newcomers before it sets out.</summary>
    const double GatheringTime = 8;

    /// <summary>It walks up from further than the first, and gives up a fight further away than the second.</summary>
    const float Near = 2.5f * Land.Tile, Leash = 12 * Land.Tile;

    /// <summary>Null while it plays with nobody.</summary>
    double? accompaniesSince;

    double togetherAt;
    bool hasSetOut;

    /// <summary>It leaves a party without people for that.</summary>
    /// <returns>The status.</returns>
    public static int Join(Bot bot, PartyJoin request)
    {
        if (bot.Player.Party is { HasPeople: false })
            bot.Ask(new PartyLeave());
        return bot.Ask(request).status;
    }

    [BotReceives]
    static void Answer(Bot bot, Alert alert)
    {
        long first = ValueGrammar.ParseOr(alert.args.ElementAtOrDefault(0) ?? "", 0L);
        long second = ValueGrammar.ParseOr(alert.args.ElementAtOrDefault(1) ?? "", 0L);
        Action? answer = alert.type switch
        {
            AlertType.INVITE_PARTY => () => Join(bot, new PartyJoin { partyID = first, invited = true }),
            AlertType.REQUEST_JOIN_PARTY => () => bot.Ask(new AcceptJoinParty { party_id = first, player_id = second }),
            AlertType.VOTE_KICK_PARTY => () => bot.Ask(new ReplyKickParty { playerID = first, accept = true }),
            AlertType.JOIN_TO_PARTY_MASTER => () => bot.Ask(new RequestJoinRoom { id = first }),
            AlertType.JOIN_QUEST_FIELD => () => bot.Ask(new RequestJoinRoom { id = second }),
            _ => null,
        };
        if (answer != null)
            bot.Soon(answer);
    }

    /// <summary>A bot has its say when a person comes into its party, or it into a person's.</summary>
    [OnProgress]
    static void Greet(Player player, JoinedParty joined)
    {
        var party = joined.Party;
        bool isWelcome = party.Master.IsBot;
        if (party.Settings.party_mode != 0 || player.Character.IsBot == isWelcome || party.Master.Player is not { } master)
            return;

        var bot = (isWelcome ? master : player).Bot!;
        string text = (isWelcome ? player : master).Translate(isWelcome ? "Bot_PartyWelcome" : "Bot_PartyGreeting");
        bot.Soon(() => bot.Send(new MessageParty { partyID = party.ID, message = text }));
    }

    [Every(Interval)]
    static void Think(Bot bot) => bot.Player.Transient<BotMember>().Act(bot, bot.Player);

    /// <summary>It knows no roads between maps, so it appears at its master's side wherever it may be.</summary>
    static void CatchUp(Player self, Player master)
    {
        if (Visits.Check(self, master) == StatusCode.SUCCESS)
            self.Teleport(master.Field, PlaceBeside(self, master));
    }

    static Vector2 PlaceBeside(Player self, Player master) =>
        Party.SpotBeside(master.Field.Land, master.Position, self.Party!.PlaceOf(self));

    void Act(Bot bot, Player self)
    {
        // What happens in an instance is its mode's to say.
        var fighter = self.Transient<BotFighter>();
        if (self.IsDead || fighter.IsHolding || self.Field.Mode is Siege
            || (self.Field.IsInstance && self.Party?.Master.Player?.Field != self.Field))
            return;

        if (self.Party is not { HasPeople: true } party)
        {
            if (accompaniesSince != null && !self.Field.IsInstance)
                Retire(bot, fighter);
            return;
        }

        accompaniesSince ??= bot.Server.Now;
        if (party.IsLedBy(self))
            Lead(bot, party, fighter);
        else if (party.Master.Player is { } master)
            Follow(bot, master, fighter);
    }

    void Retire(Bot bot, BotFighter fighter)
    {
        accompaniesSince = null;
        hasSetOut = false;
        fighter.IsHunting = false;
        fighter.Enemy = null;
        bot.GoHome();
    }

    void Follow(Bot bot, Player master, BotFighter fighter)
    {
        var self = bot.Player;
        if (hasSetOut)
            fighter.IsHunting = false;
        hasSetOut = false;
        if (master.Field != self.Field)
        {
            if (bot.Server.Now > togetherAt + TravelTime && master.HasLoaded)
                CatchUp(self, master);
            return;
        }

        togetherAt = bot.Server.Now;
        float distance = Vector2.Distance(self.Position, master.Position);
        if (distance > Leash && !self.Field.IsInstance)
            fighter.Enemy = null;
        if (fighter.Enemy != null || distance <= Near)
            return;
        if (!bot.WalkTo(PlaceBeside(self, master)) && distance > Leash)
            CatchUp(self, master);
    }

    /// <summary>Goes to the objective, calls whoever is elsewhere, and hunts. Without one it stays where it is.</summary>
    void Lead(Bot bot, Party party, BotFighter fighter)
    {
        var self = bot.Player;
        if (self.Field.IsInstance || party.Settings.party_mode != 0 || bot.Server.Now < accompaniesSince + GatheringTime
            || GroundOf(party) is not { } land)
            return;

        if (self.Field.Land != land)
        {
            if (bot.Server.World.Travel(self, land, land.Home) == StatusCode.SUCCESS
                && party.Players.Any(member => !member.Character.IsBot && member.Field != self.Field))
                bot.Soon(() => bot.Ask(new CallPartyPlayersToMaster()));
            return;
        }

        // It would not leave a person behind.
        hasSetOut = true;
        fighter.IsHunting = party.Players.Any(member => !member.Character.IsBot && member.Field == self.Field
            && Vector2.Distance(member.Position, self.Position) <= Leash);
    }

    /// <summary>The objective's map, or a hunting ground for its levels.</summary>
    static Land? GroundOf(Party party)
    {
        var settings = party.Settings;
        var map = ResourceMap.Get(settings.objective_map_id) ?? ResourceManager.Get().allMaps.FirstOrDefault(map =>
            map.ContainsTag(ResourceTag.FIELD) && map.properLevel > 0
            && settings.objective_min_level <= map.properLevel && map.properLevel <= settings.objective_max_level);
        return map == null || !map.ContainsTag(ResourceTag.SHOW_IN_WORLD_MAP) || map.ContainsTag(ResourceTag.PARTY_RAID)
            ? null
            : party.Server.Data.LandOf(map.id);
    }
}
