/*
 * Sets up the zodiac screens with fixed data so that each can be shown without a server.
 * ZodiacSample.Prepare puts the shared battle state and the clock in place, and each sample's Fill
 * then feeds its screen through the same Initialize or Show the game uses. The notify and result
 * samples have small base classes that take the varying value as a constructor parameter.
 */
using static Orvane.PlayerZodiacBattleManager;
using static Orvane.Wire.RoomState;

namespace Orvane;

/// <summary>A screen of the second round of the Blue Dragon's battle, fifteen minutes before its end.</summary>
abstract class ZodiacSample<TScreen> : SceneSample<TScreen> where TScreen : Component
{
    protected const int BlueDragon = 3, Battlefield = 1007;

    /// <summary>
    /// Builds new objects at each access. The rooms cover play, waiting and both finished states,
    /// with a win for each of nations 1 and 2; the fifth leaves win_team at 0, which the cell shows
    /// as a draw.
    /// </summary>
    protected static List<TZodiacBattleInfo> Rooms =>
    [
        new() { room_id = 1, map_id = Battlefield, index = 1, state = PLAYING, ardenvale_number = 4, brackmoor_number = 3, server_id = 1 },
        new() { room_id = 2, map_id = Battlefield, index = 2, state = WILL_ENDED, win_team = 1, server_id = 1 },
        new() { room_id = 3, map_id = Battlefield, index = 3, state = ENDED, win_team = 2, server_id = 1 },
        new() { room_id = 4, map_id = Battlefield, index = 4, state = WAITING, ardenvale_number = 1, server_id = 1 },
        new() { room_id = 5, map_id = Battlefield, index = 5, state = ENDED, server_id = 1 },
    ];

    public override void Prepare()
    {
        base.Prepare();
        zodiacID = BlueDragon;
        zodiacBattleRound = 2;
        battleState = BattleState.PLAYING;
        var clock = GameTime.Get();
        var (_, end) = GetBattleTime();
        // Moves the server clock by the distance from now to fifteen minutes before the end. If
        // the battle ended at 21:30 and it were 20:00, the goal would be 21:15 and 4500 seconds
        // would be added.
        clock.SetServerTime(
            Time.Unscaled, clock.NowSeconds + (clock.FromHmsAsGZT(end).AddMinutes(-15) - clock.NowGZT).TotalSeconds);
    }
}

sealed class Popup_ZodiacBattleSample : ZodiacSample<Popup_ZodiacBattle>
{
    protected override void Fill(Popup_ZodiacBattle screen)
    {
        screen.Initialize(Rooms);
        // The stage steps before the first row is fetched, as a missing row would throw on the
        // next line. The press then goes to the room with index 1.
        Stage.Current.Step(2);
        screen.Object.Get<UITableView>("InfoTable")!.GetObject(0)!.Get<Button>()!.Press();
    }
}

sealed class Popup_ZodiacBattleEmptySample : ZodiacSample<Popup_ZodiacBattle>
{
    /// <summary>
    /// With no rooms both win counts are 0 and nothing can be selected, so the move button stays
    /// disabled.
    /// </summary>
    protected override void Fill(Popup_ZodiacBattle screen) => screen.Initialize([]);
}

sealed class Popup_ZodiacBattle_CellSample : ZodiacSample<Popup_ZodiacBattle_Cell>
{
    protected override void Fill(Popup_ZodiacBattle_Cell cell) => cell.Show(Rooms[0]);
}

sealed class Popup_Alert_ZodiacBattleSample : ZodiacSample<Popup_Alert_ZodiacBattle>
{
    protected override void Fill(Popup_Alert_ZodiacBattle screen) => screen.Initialize(new() { zodiac = BlueDragon, round = 1 });
}

sealed class Panel_WaitZodiacBattleSample : ZodiacSample<Panel_WaitZodiacBattle>
{
    /// <summary>
    /// The second argument lies 42 seconds before the sample's server time.
    /// </summary>
    protected override void Fill(Panel_WaitZodiacBattle panel) => panel.Show(3, GameTime.Get().NowSeconds - 42);
}

sealed class Panel_ZodiacBattleBoardSample : ZodiacSample<Panel_ZodiacBattleBoard>
{
    public override void Prepare()
    {
        base.Prepare();
        // The scene is entered first, because the room and the terrain used below come with it and
        // are read without a null check.
        var scene = SampleScene.Enter(Battlefield);
        scene.Object.Find("panelGameUI")!.SetActive(false);
        var players = Room.Get()!.troom.players;
        players.AddRange(SamplePeople.Some(7));
        // Players with even ids go to RED and those with odd ids to BLUE, including those who were
        // in the room before the seven were added.
        players.ForEach(static player => player.game = new() { team_tag = player.id % 2 == 0 ? TeamCode.RED : TeamCode.BLUE });
        var goal = scene.terrain.GetObjectPosition("GOAL_RED")!.Value;
        // Placed 400 to the left of the red goal on the same Y, as an OBJECT and not a player.
        scene.JoinUnit(new TUnit
        {
            id = 900, dataID = 100713, skin_id = 100713, type = UnitType.OBJECT, posX = goal.X - 400, posY = goal.Y, visible = true, hp = 1,
            maxHP = 1,
        }, fixPosition: true);
    }

    protected override void Fill(Panel_ZodiacBattleBoard board) => board.Show();
}

abstract class ZodiacNotifySample(ZodiacBattleNotify notice) : ZodiacSample<Popup_ZodiacBattleNotify>
{
    protected override void Fill(Popup_ZodiacBattleNotify screen) => screen.Initialize(notice);
}

/// <summary>
/// CLOSING is neither PLAYING nor STAND_BY, so with a hometown other than 0 the win text is chosen.
/// The buff id must exist in the resources, or the popup hides itself.
/// </summary>
sealed class Popup_ZodiacBattleNotifySample() : ZodiacNotifySample(
    new() { state = (int)BattleState.CLOSING, hometown_id = 1, buff_id = 100703 });

/// <summary>
/// STAND_BY puts start_remain_time, here 5, into the text.
/// </summary>
sealed class Popup_ZodiacBattleNotifySoonSample() : ZodiacNotifySample(
    new() { state = (int)BattleState.STAND_BY, start_remain_time = 5 });

sealed class Popup_ZodiacBattleRoomNotifySample : ZodiacSample<Popup_ZodiacBattleRoomNotify>
{
    /// <summary>
    /// Type 1 is UNSEAL_ZODIAC, which fills both icons and passes two words, the nation and the
    /// zodiac.
    /// </summary>
    protected override void Fill(Popup_ZodiacBattleRoomNotify screen) =>
        screen.Initialize(new() { type = 1, nation = 2, zodiac = BlueDragon, key = "ZodiacBattle_Notify_Unseal" });
}

sealed class Popup_ZodiacBattleRoomNotifyKillSample : ZodiacSample<Popup_ZodiacBattleRoomNotify>
{
    /// <summary>
    /// Type 5 is KILL_WARLORD, so the unit icon and the monster's name both use the index 5 - 3 =
    /// 2.
    /// </summary>
    protected override void Fill(Popup_ZodiacBattleRoomNotify screen) =>
        screen.Initialize(new() { type = 5, nation = 1, key = "ZodiacBattle_Notify_Kill" });
}

abstract class ZodiacResultSample(int winner) : ZodiacSample<Popup_ZodiacBattleRoomResult>
{
    /// <summary>
    /// Longer than the popup's 4 seconds of waiting and 1 of fading, so the details are fully
    /// visible by then.
    /// </summary>
    public override float Seconds => 5.5f;

    protected override void Fill(Popup_ZodiacBattleRoomResult screen) => screen.Initialize(winner);
}

/// <summary>
/// The argument is the winning nation, not the result: 1 shows a win if the sample player's
/// hometown is 1.
/// </summary>
sealed class Popup_ZodiacBattleRoomResultSample() : ZodiacResultSample(1);

sealed class Popup_ZodiacBattleRoomResultLostSample() : ZodiacResultSample(2);

/// <summary>
/// 0 gives DRAW, so the block for winners is left out.
/// </summary>
sealed class Popup_ZodiacBattleRoomResultDrawSample() : ZodiacResultSample(0);
