/*
 * Supplies the result screens and their parts with made-up data. RunSample logs the sample player
 * in and offers one won run; the classes built on it override Fill to pass that run, an empty
 * result or values of their own to the component they show.
 */
namespace Orvane;

/// <summary>A screen or a part that reads the sample player, and has a won run to show.</summary>
abstract class RunSample<T> : Sample<T> where T : Component
{
    protected const int Vault = 532, Floor = 8004;

    /// <summary>
    /// Built anew at each read, so a screen that changes its result does not affect another sample.
    /// </summary>
    protected static DungeonResult Won => new()
    {
        is_success = true,
        clear_time = 83_450,
        players = { new TPlayerRaidInfo { rewards = { Item(1, 1500), Item(3, 2300), Item(400501, 2), Item(30002, 3) } } },
    };

    /// <summary>
    /// The free tickets go into the cabinet bag, the one in which EntryTicket counts what the
    /// player holds.
    /// </summary>
    public override void Prepare() =>
        SamplePlayer.LogIn(static login => login.player!.cabinetBag!.items.Add(Item(ItemIDs.FREE_ABYSSTOWER_TICKET, 2)));

    protected static TItem Item(int id, int count) => new() { data_id = id, count = count };
}

sealed class RunRewardsSample : RunSample<RunRewards>
{
    protected override void Fill(RunRewards rewards) => rewards.Show(Won.players[0].rewards);
}

sealed class RunVerdictSample : RunSample<RunVerdict>
{
    protected override void Fill(RunVerdict verdict) => verdict.Show(isWon: true, ResourceMap.Get(Vault));
}

sealed class Popup_DailyDungeonResultSample : RunSample<Popup_DailyDungeonResult>
{
    protected override void Fill(Popup_DailyDungeonResult screen) => screen.Initialize(Vault, Won);
}

sealed class Popup_DailyDungeonResultLostSample : RunSample<Popup_DailyDungeonResult>
{
    /// <summary>
    /// A result with nothing set has is_success false, so it stands for a lost run.
    /// </summary>
    protected override void Fill(Popup_DailyDungeonResult screen) => screen.Initialize(Vault, new());
}

sealed class Popup_AbyssTowerResultSample : RunSample<Popup_AbyssTowerResult>
{
    protected override void Fill(Popup_AbyssTowerResult screen) => screen.Initialize(Floor, Won);
}

sealed class Popup_OfflineBattleResultSample : RunSample<Popup_OfflineBattleResult>
{
    protected override void Fill(Popup_OfflineBattleResult screen) =>
        screen.Init(new() { duration = 12_600, killCount = 210, gotCoin = 8_400, gotExp = 18_480, gotItem = { Item(40008, 3) } });
}

sealed class Popup_BossResultSample : RunSample<Popup_BossResult>
{
    protected override void Fill(Popup_BossResult screen) =>
        screen.Initialize(new() { bossResult = new() { mineBossMaterialCount = 14, rewardID = 40008, rewardCount = 3 } });
}

sealed class Popup_GameResultSample : RunSample<Popup_GameResult>
{
    protected override void Fill(Popup_GameResult screen)
    {
        var room = new TRoom { winTeam = 3 };
        room.players.AddRange(SamplePeople.Some(6));
        // Places 0 to 2 join team 3 and places 3 to 5 join team 4, while scores fall from 7 to 2
        // and deaths rise from 1 to 6.
        foreach (var (place, player) in room.players.Index())
            player.game = new() { team_tag = 3 + place / 3, score = 7 - place, dead = 1 + place };
        // Gives the second player the sample player's ID, so that the board finds an own row. That
        // player is on team 3, the winner, so the verdict is a win.
        room.players[1].id = SamplePlayer.ID;
        screen.Initialize(room);
    }
}
