namespace Orvane.Practice;

/// <summary>
/// A run for up to four, from chamber to chamber. A gate closes each wave's until that wave is due; inside, the monsters wait to be
/// found. Who comes without a ticket gets the lesser share of the reward.
/// </summary>
sealed partial class Raid(int mode, Party? party) : DungeonRun
{
    /// <summary>The modes of a raid for any party, and of one for the members of a clan.</summary>
    public const int PartyMode = 13, ClanMode = 16;

    /// <summary>A result that nobody closes ends this much later than its countdown shows.</summary>
    const double Patience = 3;

    const double SecondsToReadWhy = 3;

    /// <summary>How far from a person bots look for a fight, so that they stay at their side.</summary>
    const float BotsReach = 9 * Land.Tile;

    /// <summary>The chance to be given the boss's treasure another time.</summary>
    const double TreasureChance = 0.25;

    /// <summary>The last minutes of each are worth a lower grade.</summary>
    const int Grades = 4;

    public override int Number => mode;

    /// <summary>Those who came together; null for somebody alone.</summary>
    public Party? Party => party;

    /// <summary>From here on, leaving is no desertion.</summary>
    public bool IsBossOut => IsLastWave;

    protected override double TimeLimit => 600;

    protected override double? ResultTime => Patience
        + (mode == ClanMode ? GameData.MAP.CLAN_RAID_RESULT_REMAIN_TIME : GameData.MAP.RAID_RESULT_REMAIN_TIME);

    protected override MailType RewardMail => mode == ClanMode ? MailType.CLAN_RAID_REWARD : MailType.PARTY_RAID_REWARD;

    protected override int FreeRevivals => 2;

    protected override int PaidRevivals => 3;

    protected override bool WavesSeekPlayers => false;

    static bool PayTicket(Player player, int mode, int count) => StatusCode.SUCCESS == (mode == ClanMode
        ? Tickets.Pay(player, ItemIDs.CLANRAID_TICKET, ItemIDs.FREE_CLANRAID_TICKET, count)
        : Tickets.Pay(player, ItemIDs.RAID_TICKET, ItemIDs.FREE_RAID_TICKET, count));

    public static ResourceTag TagOf(int mode) => mode == ClanMode ? ResourceTag.CLAN_RAID : ResourceTag.PARTY_RAID;

    /// <summary>Opens the raid for the leader and whoever of the party is online, and takes a ticket from each who has one.</summary>
    public static void Begin(Player leader, Land land, int mode)
    {
        var party = leader.Party;
        var raid = new Raid(mode, party) { OwnerID = leader.Character.ID };
        var field = leader.Server.World.OpenInstance(new Land(land), raid);
        foreach (var player in party?.Players ?? [leader])
            raid.ScoreOf(player).useTicket = PayTicket(player, mode, land.Record.ticketCount);
        if (party == null)
        {
            leader.MoveTo(field, land.Home);
            return;
        }
        party.MoveTo(field, land.Home);
        party.SetMode(mode, land.ID);
    }

    /// <summary>The party's mode is that of the raid that it is in.</summary>
    public static void RefreshMode(Party party)
    {
        var raid = RaidOf(party);
        if (party.Count > 0)
            party.SetMode(raid?.Number ?? 0, raid?.Field.Land.ID ?? 0);
    }

    /// <summary>There is no other try. The vote has closed everybody's result, so they need not wait for its countdown.</summary>
    public static void LeadOutside(Party party)
    {
        if (RaidOf(party) is { IsOver: true } raid)
            raid.Field.After(SecondsToReadWhy, raid.Field.Dismiss);
    }

    public override bool IsPreyOf(Player bot, Unit enemy) => enemy is Monster { Target: not null }
        || Field.Players.Any(player => !player.Character.IsBot && !player.IsDead
            && Vector2.Distance(player.Position, enemy.Position) < BotsReach);

    /// <summary>The clients' automatic play goes where the next fight is.</summary>
    public override void Describe(TRoom room, Player viewer)
    {
        room.subState = IsBossOut ? RaidPhase.BossFinal : RaidPhase.Normal;
        room.raid_info = new() { map_id = Map.id, object_name = WavePlace ?? "" };
    }

    /// <summary>Bots do not fight on alone.</summary>
    public override void OnLeft(Player player)
    {
        base.OnLeft(player);
        if (!HasPeople)
            Field.After(0, Field.Dismiss);
    }

    public override void OnClosed()
    {
        if (party != null)
            RefreshMode(party);
    }

    protected override void OnOpened()
    {
        base.OnOpened();
        CloseGates();
    }

    protected override void OnWave(string place) => OpenGate(place);

    protected override IEnumerable<long> Award(Player winner, double seconds)
    {
        var log = winner.State<RaidLog>();
        bool isFirst = log.Note(winner, Map.id);
        bool hasPaid = ScoreOf(winner).useTicket;
        if (!hasPaid || mode == ClanMode)
            yield return Map.rewardPackID_Basic;
        if (hasPaid)
            yield return Map.rewardPackIDs[0];
        if (isFirst || Server.Luck.NextDouble() < TreasureChance)
            yield return Map.rewardPackID_First;
    }

    /// <summary>For a victory of the highest grade.</summary>
    protected override IEnumerable<long> AwardExtra(Player winner, double seconds) =>
        GradeOf(seconds) == Grades - 1 ? Map.rewardPackIDs.Skip(1) : [];

    protected override void Describe(DungeonResult result)
    {
        RankPlayers(result);
        if (!result.is_success)
            return;
        result.score_grade = GradeOf(result.clear_time / TimeSpan.MillisecondsPerSecond);
        if (mode == ClanMode)
            result.clan_rewards.AddRange(EnrichClan());
    }

    /// <summary>From 0 for the last quarter of the time to 3 for the first.</summary>
    int GradeOf(double seconds) => Math.Clamp((int)(Grades * (1 - seconds / TimeLimit)), 0, Grades - 1);

    /// <summary>Who has hurt the boss most is first.</summary>
    static void RankPlayers(DungeonResult result)
    {
        foreach (var (place, score) in result.players.OrderByDescending(score => score.boss_damage).Index())
            score.rank = place + 1;
    }

    /// <summary>The clan's share of a victory: money, experience, and goods for its storage.</summary>
    List<TItem> EnrichClan()
    {
        if (Server.Characters.Find(OwnerID) is not { Clan: { } clan } leader)
            return [];

        List<TItem> share = [.. GameData.Get().GetPackItems(Map.id).Select(item => ItemMaker.Make(Server, item))];
        clan.AddCapital(AmountOf(ItemIDs.GOLD));
        clan.AddExperience(AmountOf(ItemIDs.EXP));
        clan.Store(leader, share.Where(item => item.data_id is not (ItemIDs.GOLD or ItemIDs.EXP)));
        return share;

        long AmountOf(int id) => share.Where(item => item.data_id == id).Sum(item => (long)item.count);
    }

    static Raid? RaidOf(Party party) =>
        party.Server.World.Instances<Raid>().FirstOrDefault(raid => raid.Party == party && !raid.Field.IsClosed);

    [Goal]
    static long ClearedPartyRaid(Cleared cleared) => cleared.Field.Mode is Raid { Number: PartyMode } ? 1 : 0;

    [Goal]
    static long ClearedClanRaid(Cleared cleared) => cleared.Field.Mode is Raid { Number: ClanMode } ? 1 : 0;

    /// <summary>The room's sub-states.</summary>
    static class RaidPhase
    {
        public const int Normal = 0, BossFinal = 1;
    }
}
