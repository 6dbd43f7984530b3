/*
 * Founds the clans listed in plans during bot setup and gives them levels, experience, capital and
 * medals. One bot triggers the work for all, and a clan whose name already exists is left alone.
 * Each listed member is the bot of that name if it has no clan, or else a new character from
 * MakeTownsperson. AddOldHand then gives each a rank, an earlier joining date and some
 * contribution.
 */
using static Orvane.Wire.ClanJoinType;

namespace Orvane.Practice;

/// <summary>
/// The clans that a new world has: more than a page of the rankings, of every join type. Those members who are no bots are
/// townsfolk that never log in.
/// </summary>
static class BotClans
{
    /// <summary>The strongest, with three bots.</summary>
    public const string Strongest = "Lamplit";

    static readonly Plan[] plans =
    [
        new(Strongest, 5, REQUEST, (1, 2, 3, 2), ["Yara", "Tobin", "Isolde", "Aldous", "Briony"]),
        new("Ironoak", 4, REQUEST, (2, 1, 1, 3), ["Hamish", "Gareth", "Ysolt"]),
        new("Wayfarer", 3, IMMEDIATE, (3, 1, 2, 5), ["Corwin", "Marlow", "Senna"]),
        new("Moonwell", 3, IMPOSSIBLE, (6, 4, 3, 6), ["Elspeth", "Rowan"]),
        new("Redwyrm", 2, REQUEST, (4, 2, 1, 1), ["Dagmar", "Ulric"]),
        new("별빛마을", 2, IMMEDIATE, (5, 1, 2, 4), ["새벽별"]),
        new("Saplings", 1, IMMEDIATE, (3, 3, 1, 3), ["Pippin"]),
    ];

    /// <summary>
    /// Indexed by a member's place in the clan, the master at 0.
    /// </summary>
    static readonly int[] roles = [ClanRole.MASTER, ClanRole.SUB_MASTER, ClanRole.FIRST_GRADE, ClanRole.THIRD_GRADE];

    /// <summary>Makes a character who is never online. A taken name gets a number.</summary>
    public static Character MakeTownsperson(PracticeServer server, string name)
    {
        // The count of characters so far varies level, job and last visit without chance. Number
        // 12 gives level 10 + 84 % 35 = 24, job 1, and a last visit 1 + 144 % 90 = 55 hours ago.
        int number = server.Characters.All.Count;
        var signup = CharacterMaker.SampleSignup(server.Data, number);
        signup.name = server.Characters.FreeNameLike(name);

        var character = server.Characters.Create(server.Accounts.Open(Account.BotPrefix + signup.name), signup);
        character.Public.level = 10 + number * 7 % 35;
        character.Public.job = 1 + number % 4;
        character.Public.jobLevel = 1;
        character.Public.lastConnectedAt = (long)server.Now - (1 + number * number % 90) * TimeSpan.SecondsPerHour;
        character.RefreshStats();
        return character;
    }

    /// <summary>Takes the character in as one who has been there for a week, and has done something.</summary>
    public static void AddOldHand(Clan clan, Character member)
    {
        // A character already in a clan, such as the founder, is not added again.
        if (member.Clan == null)
            clan.Add(member);
        // Place 0 is left alone as the master's. Places 1 to 3 get the roles listed, and a fifth
        // member keeps the role that joining gave.
        int place = clan.MemberIDs.IndexOf(member.ID);
        if (place > 0 && place < roles.Length)
            clan.Appoint(member, roles[place]);
        member.Record.clan!.joined_at -= 7 * TimeSpan.SecondsPerDay;
        // Grows with the clan's level, so the clan must be raised first. At level 24 in a clan of
        // level 5 this adds 1200, and the contribution below is 168 % 60 = 48.
        member.Record.clan.score += member.Public.level * 10 * clan.Level;
        clan.AddContribution(member, member.Public.level * 7 % 60);
    }

    [BotSetup]
    static void Found(Bot bot)
    {
        // Setup runs for a bot at a time, so only number 0 goes through the plans.
        if (bot.Number != 0)
            return;
        foreach (var (number, plan) in plans.Index())
            Found(bot.Server, plan, $"Bot_Clan_{number}");
    }

    static void Found(PracticeServer server, Plan plan, string motto)
    {
        if (server.Clans.Find(plan.Name) != null)
            return;
        // The list is built at once because making a townsperson creates a character; running the
        // query again would create more.
        var members = plan.Members
            .Select(name => server.Bots.Named(name)?.Character is { Clan: null } bot ? bot : MakeTownsperson(server, name))
            .ToList();
        var mark = ClanMark.ByIDs(plan.Mark.Emblem, plan.Mark.EmblemColor, plan.Mark.Flag, plan.Mark.FlagColor);
        var record = new TClan { name = plan.Name, desc = Word(motto), join_type = plan.JoinType };
        record.notice = Word("Bot_Clan_Notice");
        var clan = server.Clans.Found(members[0], mark.PutOn(record));
        clan.RaiseTo(plan.Level);
        clan.AddExperience(10 * members.Count);
        members.ForEach(member => AddOldHand(clan, member));
        members[0].State<GoldenMedals>().Count = plan.Level * 2 + members.Count;
        // Derived from the total experience: 300 gives 300 % 130 + 20 = 60.
        record.week_exp = record.exp % 130 + 20;
        clan.AddCapital(plan.Level * 500);

        string Word(string key) => server.Data.Translate(key, server.Options.Language);
    }

    /// <param name="Members">The master first.</param>
    sealed record Plan(
        string Name, int Level, int JoinType, (int Emblem, int EmblemColor, int Flag, int FlagColor) Mark, string[] Members);
}
