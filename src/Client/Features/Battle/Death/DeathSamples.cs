/*
 * Supplies made-up deaths and uses them to fill the death windows and the panel for samples.
 * SampleDeaths builds a new ShowUnitDead at each read, so a screen that changes its copy doesn't
 * affect another sample.
 */
using static Orvane.Constants;

namespace Orvane;

static class SampleDeaths
{
    public static ShowUnitDead InField =>
        new() { type = DeadType.COMMON_DEAD, reviveCashPrice = 10, text = "Death_GetUpHere".L() };

    /// <summary>
    /// With showReviveNow and canNaturalRevive both set, the panel offers the respawn button and
    /// takes its title for waiting.
    /// </summary>
    public static ShowUnitDead InDungeon => new()
    {
        type = DeadType.DAILY_DUNGEON_DEAD,
        reviveCashPrice = 20,
        timer = 30,
        showReviveNow = true,
        canNaturalRevive = true,
        text = "Death_GetUpHere".L(),
        descRespawn = "Death_RevivalsLeft_F".L(2),
        descRubyRespawn = "Death_RubyRevivalsLeft_F".L(3),
    };

    public static ShowUnitDead InSiege =>
        new() { type = DeadType.CASTLE_BATTLE_DEAD, reviveCashPrice = 30, timer = 20, desc = "Isolde" };
}

sealed class Popup_DeadSample : Sample<Popup_Dead>
{
    public override float Seconds => 2.1f;

    public override void Prepare() => SamplePlayer.LogInEmpty();

    protected override void Fill(Popup_Dead screen) => screen.Initialize(SampleDeaths.InField);
}

sealed class Popup_DeadInDungeonSample : Sample<Popup_Dead>
{
    public override float Seconds => 2.1f;

    /// <summary>
    /// The player holds three respawn scrolls here, while the field sample above logs in with an
    /// empty player.
    /// </summary>
    public override void Prepare() => SamplePlayer.LogIn(login => SamplePlayer.Give(login.player!, ItemIDs.RESPAWN_SCROLL, 3));

    protected override void Fill(Popup_Dead screen) => screen.Initialize(SampleDeaths.InDungeon);
}

sealed class Popup_Dead_CastleBattleSample : Sample<Popup_Dead_CastleBattle>
{
    public override float Seconds => 1;

    protected override void Fill(Popup_Dead_CastleBattle screen) => screen.ShowDead(SampleDeaths.InSiege);
}

sealed class Popup_Dead_CastleBattleWaitingSample : Sample<Popup_Dead_CastleBattle>
{
    protected override void Fill(Popup_Dead_CastleBattle screen)
    {
        // The death is shown first, then the same handler is called as for choosing to wait.
        screen.ShowDead(SampleDeaths.InSiege);
        screen.OnWaitRevive();
    }
}

sealed class Panel_DeadSpawnSample : SceneSample<Panel_DeadSpawn>
{
    /// <summary>
    /// Show opens the panel only in a room with a map that is not in instant, battle or arena mode
    /// and has none of the hiding tags.
    /// </summary>
    protected override void Fill(Panel_DeadSpawn panel) => panel.Show();
}

sealed class Panel_DeadSpawnInDungeonSample : SceneSample<Panel_DeadSpawn>
{
    /// <summary>
    /// The panel counts down from the 24 passed here, not from the timer of 30 in the death itself.
    /// </summary>
    protected override void Fill(Panel_DeadSpawn panel) => panel.Show_InstantDungeon(SampleDeaths.InDungeon, 24);
}
