using static Orvane.Constants.ClanHistoryType;

namespace Orvane.Practice;

/// <summary>
/// A clan. Its methods change it and tell its members; they check nothing. Other features add what they keep for a clan as
/// public members of this class, from their own files.
/// </summary>
sealed partial class Clan
{
    /// <summary>Name, mark, level, capital and castle. Call <see cref="Publish"/> after changing it.</summary>
    public TClan Record { get; init; } = new();

    /// <summary>In the order of joining. Role and scores are in each character's own record.</summary>
    public List<long> MemberIDs { get; } = [];

    public List<ClanApplication> Applications { get; } = [];

    public ClanHistory History { get; } = new();

    /// <summary>Unix seconds before which its end cannot be scheduled again.</summary>
    public double MayEndAt { get; set; }

    public long ID => Record.id;

    public string Name => Record.name;

    public int Level => Record.level;

    public int FreePlaces => Limit - MemberIDs.Count;

    public IEnumerable<Character> Members => MemberIDs.Select(Server.Characters.Find).OfType<Character>();

    /// <summary>The members who are online.</summary>
    public IEnumerable<Player> Players => Members.Select(member => member.Player).OfType<Player>();

    public Character? Master => Server.Characters.Find(Record.master_id);

    internal PracticeServer Server { get; set; } = null!;

    static long[] Thresholds => GameData.Get().GetLongArray("CLAN_EXP");

    int Limit => GameData.CLAN!.GetClanMaxPlayerCount(Level);

    /// <summary>What anybody may know; a member is told the rest too.</summary>
    public TClan Describe(Character? viewer = null)
    {
        var copy = (TClan)WireCodec.Clone(Record);
        copy.rank = Server.Clans.RankOf(this);
        copy.max_exp = Math.Max(int.CreateSaturating(Thresholds.GetClamp(Level - 1, 0)), Record.exp);
        copy.max_players = Limit;
        copy.player_count = MemberIDs.Count;
        copy.master_name = Master?.Name ?? "";
        copy.today_attendance = Members.Count(Attendance.HasAttendedToday);
        if (viewer?.Clan != this)
        {
            copy.@private = null;
            copy.notice = "";
            copy.chat_room_id = 0;
            return copy;
        }

        copy.@private ??= new();
        copy.@private.attendanceRewarded = Attendance.HasAttendedToday(viewer);
        copy.@private.attendable = !copy.@private.attendanceRewarded;
        Server.RunHooks<DescribesClanAttribute>(this, viewer, copy.@private);
        return copy;
    }

    /// <summary>Sends the record to the members who are online.</summary>
    public void Publish()
    {
        foreach (var player in Players)
            player.Send(new ClanUpdated { clan_id = ID, clan = Describe(player.Character) });
    }

    /// <param name="type">A <see cref="Constants.ClanHistoryType"/>.</param>
    public void Note(int type, Character? member = null, long value = 0) =>
        History.Add(new() { type = type, playerName = member?.Name ?? "", param1 = value, createdAt = (long)Server.Now });

    /// <summary>The amount may be negative; the caller has made sure that the capital covers it.</summary>
    public void AddCapital(long amount)
    {
        Record.game_money = long.CreateSaturating((Int128)Record.game_money + amount);
        Publish();
    }

    public void AddExperience(long amount)
    {
        Record.exp = int.CreateSaturating(Record.exp + amount);
        Record.week_exp = int.CreateSaturating(Record.week_exp + amount);
        while (Level < Thresholds.Length && Record.exp >= Thresholds[Level - 1])
            LevelUp();
        Publish();
    }

    /// <summary>Gives the experience that is missing for that level.</summary>
    public void RaiseTo(int level) =>
        AddExperience(level > Level ? Math.Max(0, Thresholds.GetClamp(level - 2, 0) - Record.exp) : 0);

    public void AddContribution(Character member, long amount)
    {
        var standing = member.Record.clan!;
        standing.score = int.CreateSaturating(standing.score + amount);
        standing.week_score = int.CreateSaturating(standing.week_score + amount);
        Record.week_score = int.CreateSaturating(Record.week_score + amount);
        member.Player?.SendRecord(RecordParts.Clan);
        Publish();
    }

    void LevelUp()
    {
        Record.level++;
        Note(CLAN_ARCHIEVE_LEVEL, value: Level);
        if (ResourceManager.Get().GetClanBenefit(Level) is { } benefit)
        {
            Record.game_money += benefit.addClanCapital;
            foreach (var member in Members.Where(member => benefit.rewardOnce.Count > 0 && !member.IsBot))
                Mailbox.Send(member, MailType.CLAN_BENEFIT_LEVEL_UP, "Mail_Clan_LevelUp", benefit.rewardOnce);
        }
        Server.RunHooks<OnClanLevelAttribute>(this);
    }
}

/// <summary>Somebody's wish to join. A refused one stays for a while, and keeps them from asking again.</summary>
sealed class ClanApplication
{
    public long CharacterID { get; init; }

    /// <summary>Unix seconds; 0 while it is open.</summary>
    public double RefusedUntil { get; set; }

    public bool IsOpen => RefusedUntil == 0;
}
