namespace Orvane.Practice;

/// <summary>A party of clan members against one of another clan. Each fall of an enemy counts, and the first to ten wins.</summary>
/// <param name="red">What the score calls that side: its clan.</param>
/// <param name="blue">The same for the other.</param>
sealed class ClanBattle(string red, string blue) : Match
{
    public const int WireMode = 22, MapID = 2092;

    const int KillsToWin = 10;
    const int Prize = 400601, Contribution = 20, VictorsContribution = 20, Medals = 2;

    readonly Dictionary<Character, TRoomClanBattleResult> rewards = [];

    public override int Number => WireMode;

    public override bool IsArena => false;

    protected override double TimeLimit => 240;

    protected override double ReadyTime => 4;

    protected override double? ResultTime => 60;

    public override void Describe(TRoom room, Player viewer)
    {
        base.Describe(room, viewer);
        room.clanBattleResult = rewards.GetValueOrDefault(viewer.Character);
    }

    protected override void OnBegun() => Announce("ClanBattle_Goal_F", KillsToWin, TimeLimit / TimeSpan.SecondsPerMinute);

    protected override void OnFallen(Fighter fallen, Fighter? victor)
    {
        Announce("ClanBattle_Score_F", red, KillsOf(TeamCode.RED), blue, KillsOf(TeamCode.BLUE));
        if (victor != null && KillsOf(victor.Team) >= KillsToWin)
            End(victor.Team);
    }

    /// <summary>The client reads it from the room, as that ends.</summary>
    protected override IExtensible? Settle(Fighter fighter)
    {
        bool hasWon = fighter.Team == Winner;
        var result = new TRoomClanBattleResult
        {
            clanID = fighter.Character.Public.clanID,
            clanContribution = Contribution,
            itemDataID = hasWon ? Prize : 0,
            itemCount = hasWon ? 1 : 0,
            clanGoldenMedal = hasWon ? Medals : 0,
            bonusContribution = hasWon ? VictorsContribution : 0,
        };
        var exchange = new Exchange(fighter.Character.Player!).MailOverflow(MailType.CLAN)
            .Give(ItemIDs.CLAN_CONTRIBUTION, result.clanContribution + result.bonusContribution);
        if (hasWon)
            exchange.Give(ItemIDs.CLAN_GOLDEN_MEDAL, result.clanGoldenMedal).Give(Prize, result.itemCount);
        if (exchange.Commit() is var status and not StatusCode.SUCCESS)
            Server.ReportFault("A clan battle's reward", new DataException($"It was refused with {status}."));
        else
            rewards[fighter.Character] = result;
        return null;
    }
}
