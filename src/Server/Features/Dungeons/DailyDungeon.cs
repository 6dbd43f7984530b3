namespace Orvane.Practice;

/// <summary>A run for one, on a map that is open today.</summary>
sealed partial class DailyDungeon : DungeonRun
{
    const int WireMode = 14;

    /// <summary>The client leaves by itself when its countdown ends; this much later it is made to.</summary>
    const double Patience = 20;

    /// <summary>Judged at the entry, as the screen showed it, even if midnight passes inside.</summary>
    public required bool HasBonus { get; init; }

    public override int Number => WireMode;

    protected override double TimeLimit => 300;

    protected override double? ResultTime => GameData.MAP.DAILY_DUNGEON_RESULT_REMAIN_TIME + Patience;

    protected override MailType RewardMail => MailType.DAILY_DUNGEON_REWARD;

    protected override int FreeRevivals => 1;

    protected override int PaidRevivals => 2;

    protected override IEnumerable<long> Award(Player winner, double seconds) =>
        HasBonus ? [.. Map.rewardPackIDs, Map.rewardPackID_Day] : Map.rewardPackIDs;

    [Enters(WireMode)]
    static int Enter(Player player, Land land, RequestJoinRoom _)
    {
        var today = player.Server.Calendar.ClientDay;
        if (land.Has(ResourceTag.DAILY_DUNGEON) && !MapRule.IncludesDay(land.Record.limitDay, today))
            return StatusCode.CANNOT_USE_HERE;

        bool hasBonus = MapRule.IncludesDay(land.Record.rewardDay, today);
        var run = new DailyDungeon { OwnerID = player.Character.ID, HasBonus = hasBonus };
        return run.AdmitAlone(player, land, ResourceTag.DAILY_DUNGEON);
    }

    [Goal]
    static long ClearedDailyDungeon(Cleared cleared) => cleared.Field.Mode is DailyDungeon ? 1 : 0;
}
