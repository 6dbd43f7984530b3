/*
 * Checks what the HUD shows during play, such as health, buffs, the party, a boss, the battle log,
 * timers and banners, largely by pushing hand-made packets and reading the screen. The constructor
 * enters the world and lets four seconds pass before each test case. Join moves the client to a
 * room of another mode, on which several panels depend, and SetBuffs sends Ann's unit with the
 * buffs given. Where the client has to answer, Received holds what it sent.
 */
using static Orvane.Room.Mode;
using static Orvane.Tests.StarterMaps;

namespace Orvane.Tests;

public class FrameJourneys : FieldJourney
{
    const int Might = 1, Poison = 101, Warden = 305;
    const long BossID = 9_000;

    public FrameJourneys()
    {
        EnterWorld();
        Pass(4);
    }

    static double Now => GameTime.Get().NowSeconds;

    [Fact]
    public void TheFrameFollowsHealthAndTheGaugeExperience()
    {
        Push(new UnitMpHpUpdated { unit_id = Ann.gs_id, hp = 1_234_567, mp = -50 });
        WaitFor("1,234,567");
        // A negative value is shown as 0, here for the -50 just pushed.
        Assert.Equal("0", Stage.Find("txtMP")!.Get<Label>()!.Text);

        Push(new EXPUpdated { exp = 1_500, max_exp = 100_000 });
        // 1,500 of 100,000 is 1.5%: the gauge cuts it to a whole percent, while the log keeps two
        // decimals.
        WaitFor("1%");
        OpenBattleLog();
        WaitFor("Gained 1,500 EXP (1.50%).");
    }

    [Fact]
    public void BuffsAreLoggedOnceAndListedWithTheirTime()
    {
        OpenBattleLog();
        SetBuffs(Might, Poison);
        // The same buffs arrive a second time and must not be logged again.
        SetBuffs(Might, Poison);
        Click(Panel_Buffs.Get()!.Rect.World.Center);
        WaitFor("Strength is raised.");
        // SetBuffs gives thirty seconds, so 25 are left after about five, inside the limit of six.
        WaitFor("25s left", 6);

        SetBuffs(Poison);
        WaitUntilGone("Strength is raised.");
        Press(Key.Escape);
        // Poison was in all three updates, so it is logged once and never as worn off.
        Assert.Equal("Might takes effect.\nPoisoned takes effect.\nMight has worn off.", WaitFor("takes effect").Text);
    }

    [Fact]
    public void AMemberWhoIsTooFarStillShowsTheirBuffs()
    {
        const long Friend = 77;
        var unit = Stranger(Friend, friend => friend.posX += 11 * Land.Tile);
        unit.buff.AddRange([new() { id = Might }, new() { id = Poison }]);
        Push(new UnitJoined { unit = unit });
        Me.gs_tparty = new()
        {
            players = { new() { id = Friend, @public = new() { name = "Bob" }, party = new() { isOnline = true } } },
        };
        // The party was written straight into Me, with no packet to tell the panel, so it is
        // refreshed by hand.
        Panel_Party.Get()!.Refresh();
        Frames(3);
        Assert.True(Sees("Too far"));
        // Cells that are not active are left out of the count.
        Assert.Equal(2, Panel_Party.Get()!.Object.GetAllInChildren<Panel_Buffs_Cell>().Count(static icon => icon.IsActive));
    }

    [Fact]
    public void TheLogKeepsTenLinesAndFightsForceItOpen()
    {
        foreach (int line in Enumerable.Range(1, 11))
            Panel_BattleInfo.Get()!.AddBattleInfo(Panel_BattleInfo.InfoType.NORMAL, $"Line {line}");
        Join(PARTY_RAID);
        Assert.Equal(Enumerable.Range(2, 10).Select(line => $"Line {line}"), WaitFor("Line 11").Text.Split('\n'));
        // In the raid a click on the quest tab must not take the log away.
        Click("[quest]");
        Assert.True(Sees("Line 11"));

        Join(ZODIAC_BATTLE);
        WaitUntilGone("Line 11");
        // Back in the field the tracker returns open and on its quests.
        Join(FIELD);
        WaitFor("Quests (");
        Assert.True(Panel_SideSummaryInfo.Get()!.IsOpened);
    }

    [Theory]
    [InlineData(FIELD, false)]
    [InlineData(PARTY_RAID, true)]
    public void ABossHasItsFrameInInstancesUntilItLeaves(int mode, bool isShown)
    {
        Join(mode);
        // The health lies beyond the range of a 32-bit integer and must still be shown in full.
        var boss = new TUnit { id = BossID, type = UnitType.ENEMY, skin_id = Warden, hp = 5_000_000_000, maxHP = 6_000_000_000 };
        Push(new UnitJoined { unit = boss });
        Frames(5);
        Assert.Equal(isShown, Sees("5,000,000,000"));

        Push(new UnitMpHpUpdated { unit_id = BossID, hp = 4_200 });
        Assert.Equal(isShown, Sees("4,200"));
        Push(new UnitLeft { unitID = BossID });
        // Holds in both modes: in the field the frame never came, in the raid it has to go with
        // the unit.
        Assert.False(Panel_SideMenu.IsActive<Panel_TargetStatus>());
    }

    [Fact]
    public void ATimedInstanceCountsDown()
    {
        Join(QUEST_FIELD, seconds: 90);
        // Ninety seconds start at 01:30, so 01:28 proves that the clock is running.
        WaitFor("01:28");
        Join(FIELD);
        Assert.False(Sees("Time left"));
    }

    [Fact]
    public void ATimerRunsThroughACutSceneAndFreesItsKey()
    {
        var results = new List<bool>();
        var pack = new TimerPack();
        pack.Set_TimeOver(6, emergencyTime: 3, isReverse: true);
        var stage = Panel_SideMenu.Get()!.timerStage.Object;
        Panel_Timer.Initialize(Template.Of<Panel_Timer>(), stage, "Gate", pack, results.Add, "Until the gate opens");
        // The key "Gate" is in use by the first timer, so this second one must not appear.
        Panel_Timer.Initialize(Template.Of<Panel_Timer>(), stage, "Gate", pack, results.Add, "A second one");
        WaitFor("00:05");
        Assert.False(Sees("A second one"));

        // The cut scene fills two of the seconds between 00:05 and 00:02.
        Push(new RoomUpdated { room = new TRoom { mapID = Town, runningCutScene = true } });
        Pass(2);
        Push(new RoomUpdated { room = new TRoom { mapID = Town } });
        WaitFor("00:02");
        WaitUntilGone("Until the gate opens");
        // Both timers were given the same callback, so a single true also shows that the second
        // never reported.
        Assert.Equal([true], results);
        // The list is static; an entry left behind would keep the key taken.
        Assert.Empty(Panel_Timer.activeTimers);
    }

    [Fact]
    public void TheSkipButtonShowsWhileTheHudIsAwayAndComesBackAfterARefusal()
    {
        Server.Switches.Refuse<SkipGame>();
        Join(PARTY_RAID);
        var room = new TRoom { mapID = Town, mode = PARTY_RAID, runningCutScene = true, can_skip_cut_scene = true };
        Push(new RoomUpdated { room = room });
        Click("Skip");
        // The refusal has to clear the waiting flag, after which the button offers the skip again.
        WaitUntil(() => Received.OfType<SkipGame>().Any() && !Scene_Game.skipCutScene);
        Assert.True(Sees("Skip") && !Sees("Waiting to skip"));

        // Escape does the same as the button and sends a second request.
        Press(Key.Escape);
        WaitUntil(() => Received.OfType<SkipGame>().Count() == 2);
    }

    [Fact]
    public void ASecondAchievementRestartsTheBannersTime()
    {
        Complete(101);
        WaitFor("A Day's Hunt");
        Pass(4);
        Complete(102);
        // Thirteen seconds after the first banner but only nine after the second, so it is still
        // up only if its time began anew. It must then go within 1.5 more.
        Pass(9);
        Assert.True(Sees("Stay a While"));
        WaitUntilGone("Stay a While", 1.5);

        Join(PARTY_RAID);
        // In a raid the same event brings no banner.
        Complete(101);
        Frames(2);
        Assert.False(Sees("A Day's Hunt"));

        static void Complete(int id) =>
            Shell.DispatchEvent(GameEventType.MY_ACHIEVEMENT_COMPLETED, new TAchievement { id = id });
    }

    [Fact]
    public void OfAFloodOfItemLinesTheNewestTwentyShowFourAtATime()
    {
        foreach (int line in Enumerable.Range(1, 25))
            Panel_EventText.Get()!.Add(ItemIDs.GOLD, $"Find {line}");
        Pass(1);
        // Of 25 lines the newest twenty are 6 to 25, and the first four of them show. Sorting as
        // text is sound here because the numbers have one digit.
        Assert.Equal(["Find 6", "Find 7", "Find 8", "Find 9"], Texts.Where(text => text.StartsWith("Find")).Order());
        WaitFor("Find 25", 10);
    }

    void OpenBattleLog() => Click(Panel_SideSummaryInfo.Get()!.tabs.buttons[1].Rect.World.Center);

    void Join(int mode, int seconds = 0)
    {
        // The room is always in Town and playing; only mode and timer vary. The refresh and the
        // single frame let callers check the screen right after.
        Push(new JoinRoom { room = new TRoom { mapID = Town, mode = mode, state = RoomState.PLAYING, stateTimer = seconds } });
        Scene.Refresh();
        Frame();
    }

    void SetBuffs(params int[] ids)
    {
        var unit = Server.UnitOf("Ann");
        // The end is the game clock cut to whole seconds, plus thirty. A buff not among the ids is
        // missing from the unit sent, which is how SetBuffs(Poison) ends Might.
        unit.buff.AddRange(ids.Select(id => new TBuff { id = id, level = 1, time = 30, untilAt = (long)Now + 30 }));
        Push(new UnitUpdated { unit = unit });
        Frames(2);
    }
}
