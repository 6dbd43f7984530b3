/*
 * Checks what is shown above a unit's head: names, health and capture gauges, pick marks and stat
 * texts. A test adds a unit through the base class, changes it or plays time, then reads the
 * display back through the helpers at the end, which look at active labels and gauges alone.
 * Displays belong to the unit UI panel, which lends them to units and takes them back, so several
 * tests return one and look at what the next use finds.
 */
namespace Orvane.Tests;

public class OverheadTests : UnitTest
{
    /// <summary>
    /// A player keeps the name even when dead. An NPC with an empty name falls back to "Boar" and
    /// loses its name on death. Enemies and objects show none, though their record carries one.
    /// </summary>
    [Theory]
    [InlineData(UnitType.PLAYER, "Ann", false, "Ann")]
    [InlineData(UnitType.PLAYER, "Ann", true, "Ann")]
    [InlineData(UnitType.NPC, "", false, "Boar")]
    [InlineData(UnitType.NPC, "Ann", true, "")]
    [InlineData(UnitType.ENEMY, "Ann", false, "")]
    [InlineData(UnitType.OBJECT, "Ann", false, "")]
    public void WhoShowsAName(int type, string name, bool dead, string shown) =>
        Assert.Equal(shown, Words(Add(type, record => (record.name, record.dead) = (name, dead))));

    [Fact]
    public void TitleClanAndNameShowAsWrittenAndGiveWayToSpeech()
    {
        var unit = Add(change: record =>
            (record.name, record.titleID, record.clanName, record.clanNameColor) =
                ("<b>Ann", Title, "<size=99>Owls", uint.MaxValue));
        // Tags typed into a name or clan name must come out as plain characters, so the unclosed
        // <b> and <size=99> are expected in the text itself.
        Assert.Equal("the Bold <size=99>Owls <b>Ann", Words(unit));

        unit.SetDoingSay(true, ExpressionType.SAY_TYPING);
        unit.RefreshAllNames();
        Assert.Equal("", Words(unit));
    }

    [Fact]
    public void AHitShowsTheHealthForAWhile()
    {
        var unit = Add(UnitType.ENEMY, record => record.hp = 40);
        Assert.Null(Fill(unit));

        unit.HandleAttackedFromServer(0, 0, 60, Constants.DamageType.NORMAL);
        // The miss falls 2 s after the hit. The gauge must still be there 2 s later, at 4 s in
        // all, and be gone by 4.5 s.
        Stage.Play(2);
        unit.HandleAttackedFromServer(0, 0, 0, Constants.DamageType.MISS);
        Stage.Play(2);
        Assert.Equal(0.4f, Fill(unit));

        Stage.Play(0.5f);
        Assert.Null(Fill(unit));
    }

    /// <summary>
    /// The viewer is in party 5 and on team BLUE. In the field the party decides both colours; in
    /// the ranked arena the team colours even a party member; in the castle battle a party member
    /// keeps the party's name colour but gets the team's gauge. A null health means that no gauge
    /// may show.
    /// </summary>
    [Theory]
    [InlineData(Room.Mode.FIELD, Constants.TeamTag.PLAYER, 5, "party", "peril")]
    [InlineData(Room.Mode.FIELD, Constants.TeamTag.PLAYER, 6, "light", null)]
    [InlineData(Room.Mode.ARENA_RANK_3VS3, Constants.TeamTag.BLUE, 5, "#3B9AFF", "#00B0F0")]
    [InlineData(Room.Mode.CASTLE_BATTLE, Constants.TeamTag.BLUE, 5, "party", "#00B0F0")]
    [InlineData(Room.Mode.CASTLE_BATTLE, Constants.TeamTag.RED, 6, "#FF3700", null)]
    public void PartyAndTeamColourNameAndHealth(int mode, int team, long party, string name, string? health)
    {
        EnterRoom(mode);
        SamplePlayer.LogInEmpty().gs_tparty = new TParty { id = 5 };
        AddMe(record => (record.partyID, record.teamTag) = (5, Constants.TeamTag.BLUE));

        var unit = Add(change: record => (record.partyID, record.teamTag, record.hp) = (party, team, 20));

        Assert.Equal(InkOf(name), Assert.Single(Shown<Label>(unit)).Ink);
        Assert.Equal(health == null ? (Ink?)null : InkOf(health), Shown<Gauge>(unit).SingleOrDefault()?.Get<Panel>()!.Ink);

        // A leading '#' marks a hex colour; other text converts to an Ink as a named one.
        static Ink InkOf(string text) => text[0] == '#' ? Utility.ColorHex(Convert.ToInt32(text[1..], 16)) : (Ink)text;
    }

    /// <summary>
    /// The capture began 6 s ago with 15 s already kept, out of 60. Stopped, it stands at (60 - 15)
    /// / 60 = 0.75; running on, at (60 - 15 - 6) / 60 = 0.65; in reverse, at (60 - 15 + 6) / 60 =
    /// 0.85. A total of 0 must give a full gauge instead of a division by zero.
    /// </summary>
    [Theory]
    [InlineData(PlayerCastleBattleManager.CaptureState.STOP, 60, 0.75f)]
    [InlineData(PlayerCastleBattleManager.CaptureState.DIRECTION, 60, 0.65f)]
    [InlineData(PlayerCastleBattleManager.CaptureState.REVERSE, 60, 0.85f)]
    [InlineData(PlayerCastleBattleManager.CaptureState.DIRECTION, 0, 1)]
    public void ACaptureRunsOnItsGauge(int state, int seconds, float fill)
    {
        EnterRoom(Room.Mode.CASTLE_BATTLE);
        var unit = Add();
        unit.castleBattleCapture =
            new() { state = state, unit_id = 1, time = seconds, keep_time = 15, started_at = (long)Now - 6 };
        Stage.Step();

        // The tolerance absorbs the fraction of a second lost when Now is cut to whole seconds and
        // the stage steps.
        Assert.Equal(fill, Fill(unit)!.Value, 0.01f);
    }

    [Fact]
    public void WhoComesToACaptureLateSeesWhoseItIs()
    {
        EnterRoom(Room.Mode.CASTLE_BATTLE);
        var unit = Add();
        // The display goes back first, so the colours are set while the unit has none. InitUnitUI
        // then has to apply them from what the unit remembers.
        Panel_UnitUI.Get()!.ReturnUnitUI(unit.gs_s.unitUI);
        unit.SetCaptureColor(Color.Red, Color.Blue);
        unit.castleBattleCapture = new() { unit_id = 1 };

        unit.InitUnitUI();
        Stage.Step();

        Assert.Equal(Color.Blue, Assert.Single(Shown<Gauge>(unit)).Get<Panel>()!.Color);
    }

    [Fact]
    public void AQuestsMonsterIsNamedAndThePartyIsKnownBeforeTheOwnRecordTellsOfIt()
    {
        var player = SamplePlayer.LogInEmpty();
        // An enemy has no name by default, as WhoShowsAName checks; being listed among the quest's
        // enemies is what brings it out.
        player.quest.questEnemies.Add(Plain);
        player.gs_tparty = new TParty { id = 5 };
        // The viewer's own record is added without a party id, so the party colour below can come
        // only from gs_tparty.
        AddMe();

        Assert.Equal("Boar", Words(Add(UnitType.ENEMY)));
        Assert.Equal("party", Assert.Single(Shown<Label>(Add(change: record => record.partyID = 5))).Ink);
    }

    [Fact]
    public void APickStaysWhileAnySelectorWantsIt()
    {
        var unit = Add(UnitType.ENEMY);
        // The first argument tells the selectors apart. Hiding for selector 1 must leave the mark
        // of selector 2, and the text goes when that last one is withdrawn.
        unit.ShowPick(1, 7, true, Color.Red);
        unit.ShowPick(2, 7, true, Color.Red);

        unit.HidePick(1);
        Assert.Equal("7", Words(unit));
        unit.RemovePickFlag(2);
        Assert.Equal("", Words(unit));
    }

    [Fact]
    public void ADisplayIsReusedCleanAndFollowsItsNewUnit()
    {
        var first = Add(change: record => (record.name, record.titleID) = ("Ann", Title));
        var display = first.gs_s.unitUI!;
        // Leaves a gauge showing on the display before it is returned, so that a reuse which
        // forgets to clear it fails the Fill check below.
        first.ShowFrameGauge(1);
        Panel_UnitUI.Get()!.AllReturnUnitUI();

        var second = Add(UnitType.NPC);
        // Moves the second unit after it got the display, so the position check proves that the
        // display follows and was not just placed once.
        second.JumpUnit(1, 60, 0, 1, 0);
        Stage.Play(0.5f);

        Assert.Equal((null, display), (first.gs_s.unitUI, second.gs_s.unitUI));
        Assert.Equal(("Boar", null, second.gs_position), (Words(second), Fill(second), display.Object.Position2D));
    }

    [Fact]
    public void AClanMastersDisplayIsMadeForOneUse()
    {
        EnterRoom(Room.Mode.CASTLE_BATTLE);
        var master = Add(change: record => (record.isClanMaster, record.clanName) = (true, "Owls"));
        var display = Assert.IsType<UnitUIClanMaster>(master.gs_s.unitUI);

        // A second InitUnitUI replaces the clan master's display. The old one must be destroyed,
        // not kept for reuse, while the new one shows the same words.
        master.InitUnitUI();
        Stage.Step();

        Assert.True(display.IsDestroyed);
        Assert.Equal("Owls Boar", Words(master));
    }

    [Fact]
    public void StatTextsTakeTurnsEvenWhenOneIsDestroyed()
    {
        var unit = Add();
        unit.isLocalPlayer = true;
        unit.gs_s.ShowBuffStat("first", Color.Green);
        unit.gs_s.ShowBuffStat("second", Color.Red);
        // The second text has to wait its turn: a single label exists although two were asked for.
        var first = Assert.Single(unit.Object.GetAllInChildren<Label>());
        Assert.Equal("first", first.Text);

        // Destroying the first text from outside must not block the queue; the second still
        // appears within 0.7 s.
        first.Object.Parent!.DestroyNow();
        Stage.Play(0.7f);

        Assert.Equal("second", Assert.Single(unit.Object.GetAllInChildren<Label>()).Text);
    }

    /// <summary>
    /// Needs a unit that holds a display; after the display was returned, unitUI is null and this
    /// throws.
    /// </summary>
    static IEnumerable<T> Shown<T>(MovableUnit unit) where T : Component =>
        unit.gs_s.unitUI!.Object.GetAllInChildren<T>().Where(part => part.IsActive);

    /// <summary>
    /// The word joiners (U+2060) go after the stripping. Taken out first, a tag that one of them
    /// keeps apart would close up again and be stripped as markup.
    /// </summary>
    static string Words(MovableUnit unit) =>
        string.Join(' ', Shown<Label>(unit).Select(label => RichText.Strip(label.Text).Replace("\u2060", ""))).Trim();

    /// <summary>
    /// Null means that no gauge is active. Two active gauges throw, so each use also checks that
    /// there is at most one.
    /// </summary>
    static float? Fill(MovableUnit unit) => Shown<Gauge>(unit).SingleOrDefault()?.Value;
}
