/*
 * Forms parties of bots from a fixed list of plans when a person searches, and breaks them up when
 * searches cease. OnSearched tries each plan through Gather and sets a timer for Invite, which
 * joining a party cancels. Separately, ReadAdvertisement has one bot apply to a party led by a
 * person. The last gathering time, kept once per server, holds off DisbandUnwatched, and Seeker
 * holds each person's timer. Provoke sets off such actions by hand for testers.
 */
namespace Orvane.Practice;

/// <summary>
/// The parties that bots make among themselves. They do so only while somebody is looking for one, so that they are free for
/// everything else the rest of the time.
/// </summary>
sealed class BotParties
{
    const double DisbandAfter = 180, InviteAfter = 30;
    const uint AdvertisementColor = 0xFFABC8EE;

    /// <summary>Each kind of objective; one that is full, one for the strong, and a private one.</summary>
    static readonly Plan[] Plans =
    [
        new("Muddy Boots", ["Petra"], MinLevel: 1, MapID: 1102),
        new("Early Larks", ["Hamish"], MinLevel: 5, HuntsFrom: 16, HuntsTo: 20),
        new("Hungry Badgers", ["Isolde", "Tobin", "Linnea", "Fenwick"], MinLevel: 5, MapID: 1301),
        new("Silver Herons", ["Yara"], MinLevel: 45, MapID: 1104),
        new("Quiet Owls", ["Corwin"], MinLevel: 1, MapID: 1101, IsPrivate: true),
    ];

    /// <summary>
    /// Server time of the last call to Gather, even one that formed no party, so each search
    /// prolongs the parties that exist.
    /// </summary>
    double gatheredAt;

    public enum Deed { Invite, Ask, Vote, Call, Field }

    /// <summary>A person has opened the finder. If they are still alone after a while, a bot invites them.</summary>
    public static void OnSearched(Player person)
    {
        foreach (var plan in Plans)
            Gather(plan, person);

        var seeker = person.Transient<Seeker>();
        // Later searches keep the first timer. A cancelled one stays here too, so no second
        // invitation is scheduled.
        seeker.Invitation ??= person.After(InviteAfter, () => Invite(person));
    }

    [OnProgress]
    static void StopInviting(Player player, JoinedParty _) => player.Transient<Seeker>().Invitation?.Cancel();

    /// <summary>One bot answers a person's advertisement.</summary>
    [BotReceives]
    static void ReadAdvertisement(Bot bot, Say line)
    {
        // Each bot that gets the line works out the applicant, and only the one chosen goes on.
        // Parties led by bots are left out, so their own advertisements draw no applications.
        if (line.chat_message_type == ChatMessageType.PARTY_ADVERTISE
            && bot.Server.Parties.Find(line.party_id) is { Master.IsBot: false } party && ApplicantFor(party) == bot)
            bot.Soon(() => Apply(bot, party));
    }

    [Every(10)]
    static void DisbandUnwatched(PracticeServer server)
    {
        // With a search at 0 and an invitation at 30, which gathers again, the limit moves from
        // 180 to 210.
        if (server.Now < server.Transient<BotParties>().gatheredAt + DisbandAfter)
            return;
        foreach (var party in server.Parties.All.Where(IsIdle).ToList())
            party.Disband();

        // A person, an offline member or a bot in an instance keeps the whole party together.
        static bool IsIdle(Party party) => party.Settings.party_mode == 0
            && party.Members.All(member => member is { IsBot: true, Player.Field.IsInstance: false });
    }

    [TesterCommand("party", "Has a bot invite you, ask to join your party, or as your leader start a vote, call you over or enter "
        + "a quest's field.")]
    static string Provoke(Player player, Deed deed)
    {
        var party = player.Party;
        var leader = party?.Master.Player?.Bot;
        var other = party?.Members.LastOrDefault(member => member != party.Master && member != player.Character);
        // Ask needs a party and a suitable bot; Vote, Call and Field need a bot as leader, and
        // Vote also a third member as its subject. Where that is lacking the result is null, which
        // ends in the exception below.
        int? status = deed switch
        {
            Deed.Invite => Invite(player),
            Deed.Ask when party != null && ApplicantFor(party) is { } bot => Apply(bot, party),
            Deed.Vote when other != null => leader?.Ask(new RequestKickParty { playerID = other.ID }).status,
            Deed.Call => leader?.Ask(new CallPartyPlayersToMaster()).status,
            Deed.Field when leader != null => QuestField.Open(leader.Player),
            _ => null,
        };
        return status switch
        {
            null => throw new CommandException("No bot is in a position to do that."),
            StatusCode.SUCCESS => "Done.",
            _ => throw new CommandException($"The bot was told: {player.Translate(status.Value)}"),
        };
    }

    static void Gather(Plan plan, Player seeker)
    {
        var server = seeker.Server;
        server.Transient<BotParties>().gatheredAt = server.Now;
        // Intersect keeps the plan's order, so an available leader comes first. Without Isolde,
        // Hungry Badgers would start with Tobin and no party is formed; a missing follower only
        // makes it smaller. A leader already in a party is filtered out, so repeated searches form
        // no duplicate.
        var bots = plan.Bots.Select(server.Bots.Named).OfType<Bot>().Intersect(server.FreeBots)
            .Where(bot => bot.Player.Party == null).ToList();
        if (bots is not [var master, .. var others] || master.Name != plan.Bots[0])
            return;

        // The upper bound of Next is exclusive, so a private party's password runs from 1000 to
        // 9999, four digits.
        var party = server.Parties.Form(master.Player, new TParty
        {
            name = plan.Name,
            min_level = plan.MinLevel,
            objective_map_id = plan.MapID,
            objective_min_level = plan.HuntsFrom,
            objective_max_level = plan.HuntsTo,
            secret = plan.IsPrivate ? ValueGrammar.Print(master.Random.Next(1000, 10000)) : "",
        });
        others.ForEach(bot => party.Add(bot.Player));
        if (plan.IsPrivate)
            master.Soon(() => Advertise(master, party, seeker));
    }

    static void Advertise(Bot master, Party party, Player seeker)
    {
        // This runs later than Gather, and the bot may no longer lead the party by then.
        if (master.Player.LedParty != party)
            return;
        new Exchange(master.Player).Give(ItemIDs.GOLD, PartyAdvertising.Price).Commit();
        master.Ask(new BuyAdvertiseParty { color = AdvertisementColor });
        string text = seeker.Translate("Bot_PartySecret_F", party.Name, party.Settings.secret);
        master.Ask(new ChatWhisper { target_player_id = seeker.Character.ID, message = new() { text = text } });
    }

    /// <returns>The status; null when no bot has a place for the person.</returns>
    static int? Invite(Player person)
    {
        Gather(Plans[0], person);
        // Of leaders at levels 12 and 25, a person of level 20 hears from the second, 5 levels
        // away against 8.
        return person.Server.FreeBots
            .Where(bot => bot.Player.LedParty is { IsFull: false } party && party.Settings.min_level <= person.Level)
            .MinBy(bot => Math.Abs(bot.Player.Level - person.Level))
            ?.Ask(new InviteParty { playerID = person.Character.ID }).status;
    }

    static Bot? ApplicantFor(Party party) => party.Server.FreeBots
        .Where(bot => bot.Player.Level >= party.Settings.min_level && !party.Applications.IsFresh(bot.Character.ID))
        .MinBy(bot => Math.Abs(bot.Player.Level - party.Master.Public.level));

    /// <summary>
    /// The chosen bot may still be in a party of bots alone; BotMember.Join has it leave that
    /// first.
    /// </summary>
    static int Apply(Bot bot, Party party) => BotMember.Join(bot, new PartyJoin { partyID = party.ID });

    /// <param name="Bots">Their names, the master's first.</param>
    sealed record Plan(
        string Name, string[] Bots, int MinLevel, long MapID = -1, int HuntsFrom = -1, int HuntsTo = -1, bool IsPrivate = false);

    sealed class Seeker
    {
        /// <summary>Set once in a login.</summary>
        public ServerTimer? Invitation { get; set; }
    }
}
