using static Orvane.Wire.StatusCode;

namespace Orvane.Practice;

/// <summary>
/// The party that gathers for a clan battle. A bot of the player's clan forms it, others fill it, and when all are ready they meet a
/// party of another clan's bots.
/// </summary>
static class ClanBattleParty
{
    const int PartySize = 4, Companions = 2;

    /// <summary>Seconds that a captain leaves a member who has just come to the clan's base, or left a party there.</summary>
    const double Courtesy = 20;

    /// <summary>Seconds after which a party that its guest has not joined goes home.</summary>
    const double Patience = 20;

    /// <summary>Has a bot of the player's clan form a party and invite them. False when none has time.</summary>
    public static bool Gather(Player player)
    {
        var server = player.Server;
        if (player.Clan is not { } clan || player.Party != null || PartyHandlers.CheckNewcomer(player) != SUCCESS
            || server.FreeBots.FirstOrDefault(bot => bot.Player.Clan == clan && bot.Player.Party == null) is not { } captain)
            return false;

        var party = server.Parties.Form(captain.Player, new TParty
        {
            name = player.Translate("ClanBattle_Party_F", clan.Name), party_mode = ClanBattle.WireMode, clan_id = clan.ID,
        });
        foreach (var bot in server.FreeBots.Where(bot => bot != captain).OrderBy(bot => bot.Player.Clan != clan).Take(Companions).ToList())
            party.Add(bot.Player);
        captain.Player.After(Patience, () => Dissolve(party, captain.Character));
        return captain.Ask(new InviteParty { playerID = player.Character.ID }).status == SUCCESS;
    }

    [Handles]
    static ClanPartyPlayerReady.Result SetReady(Player player, ClanPartyPlayerReady request)
    {
        if (player.Party is not { Settings.party_mode: ClanBattle.WireMode } party)
            return new() { status = PartyStatus.NotInParty };
        if (party.Players.Any(member => member.Field.Mode is ClanBattle) || (request.isReady && IsBusy(player)))
            return new() { status = CANNOT_USE_HERE };

        if (request.isReady)
            party.Ready.Add(player.Character.ID);
        else
            party.Ready.Remove(player.Character.ID);
        party.Publish();
        if (party.HasPeople && party.Members.All(member => party.Ready.Contains(member.ID)))
            player.After(0, () => Begin(party));
        return new() { party = party.Describe() };
    }

    [TesterCommand("clanbattle", "Has a bot of your clan invite you to a clan battle.")]
    static string Invite(Player player) => Gather(player) ? "You are invited."
        : player.Clan == null ? "You are in no clan. //clan 3 founds one."
        : "No bot of your clan has time, or you may not join a party now.";

    [OnProgress]
    static void CallVisitor(Player player, Entered _) => CallToArms(player);

    [OnPartyLeft]
    static void CallFormerMember(Party _, Character member)
    {
        if (member.Player is { } player)
            CallToArms(player);
    }

    /// <summary>Once a day, to those who are at their clan's base and in no party.</summary>
    static void CallToArms(Player player)
    {
        var field = player.Field;
        if (field.Mode is not ClanBase || player.Party != null || player.Character.IsBot)
            return;
        player.After(Courtesy, () =>
        {
            var calls = player.State<CallsToArms>();
            if (player.Field == field && !calls.WasCalledToday)
                calls.WasCalledToday = Gather(player);
        });
    }

    [OnNew(Period.Day)]
    static void ForgetCall(Player player) => player.State<CallsToArms>().WasCalledToday = false;

    /// <summary>Bots get ready once a person is with them.</summary>
    [Every(2)]
    static void GetReady(Bot bot)
    {
        if (bot.Player.Party is { HasPeople: true, Settings.party_mode: ClanBattle.WireMode } party
            && !party.Ready.Contains(bot.Character.ID) && !bot.Player.Field.IsInstance)
            bot.Ask(new ClanPartyPlayerReady { isReady = true });
    }

    /// <summary>Bots do not wait for a battle by themselves.</summary>
    [OnPartyLeft]
    static void Dissolve(Party party, Character _)
    {
        if (party is { Count: > 0, HasPeople: false, Settings.party_mode: ClanBattle.WireMode })
            party.Disband();
    }

    static void Begin(Party party)
    {
        foreach (var busy in party.Players.Where(IsBusy))
            party.Ready.Remove(busy.Character.ID);
        if (party.Count == 0 || party.Members.Any(member => !party.Ready.Contains(member.ID)))
        {
            party.Publish();
            return;
        }

        party.Ready.Clear();
        var server = party.Server;
        int level = party.Players.Where(member => member.Bot == null).Max(member => member.Level);
        var clan = server.Clans.Find(party.Settings.clan_id);

        // On either side a clan's captain leads whoever has time.
        var rival = server.FreeBots.Select(bot => bot.Player).Where(bot => bot.Clan != null && bot.Clan != clan)
            .MinBy(bot => Math.Abs(bot.Level - level));
        var battle = new ClanBattle(clan?.Name ?? party.Name, rival?.Clan!.Name ?? "");
        server.World.OpenInstance(server.Data.LandOf(ClanBattle.MapID)!, battle);
        foreach (var member in party.Players.ToList())
            battle.Bring(member, TeamCode.RED);
        if (rival != null)
            battle.Bring(rival, TeamCode.BLUE);
        battle.BringBots(TeamCode.BLUE, Math.Min(PartySize, party.Count), level);
        party.Publish();
    }

    /// <summary>A battle takes nobody out of a dungeon or an arena, but the clan's own base lies open.</summary>
    static bool IsBusy(Player player) => !player.Field.Mode.AllowsParties;

    sealed class CallsToArms() : CharacterState("calls-to-arms")
    {
        public bool WasCalledToday { get; set; }
    }
}
