/*
 * Checks the life of a MovableUnit: its state and the reports about it, casting and chained
 * skills, targets, death, and its way through the pool. Watched builds a unit of a derived class
 * that writes down its state reports, deaths and revivals, and the tests compare those lists and
 * counts with what they did. The tests about pooling, targets and chains use units from Add and
 * AddMe instead, as these go through the shared sample units.
 */
using static Orvane.Wire.UnitState;

namespace Orvane.Tests;

public class MovableUnitTests : UnitTest
{
    [Fact]
    public void OnlyRealChangesOfStateAreReported()
    {
        var unit = Watched();

        unit.AddState(SIT);
        unit.AddState(SIT);
        // RUNNING is not set, and a mask that is set only in part removes nothing: SIT is still
        // there at the end and no report is made.
        unit.RemoveState(SIT | RUNNING);
        // The two uses together give two reports, one for the new state and one that carries the
        // command, so the repeat does not double them.
        unit.UseItem(Potion);
        unit.UseItem(Potion);

        Assert.Equal([(SIT, Command.NONE), (SIT | CASTING, Command.NONE), (SIT | CASTING, Command.CASTING)],
            unit.Changes.Select(change => (change.newState, change.command)));
        Assert.Equal(SIT | CASTING, unit.gs_tunit!.state);
    }

    [Theory]
    [InlineData(false, SIT | RUNNING)]
    [InlineData(true, SIT)]
    public void TheServerDoesNotDecideWhetherThePlayerRuns(bool isLocal, int state)
    {
        var unit = Add();
        unit.isLocalPlayer = isLocal;

        // RUNNING is taken from the server for others but not for the local player, who steers
        // himself. HIT and PVP do not reach gs_state in either case.
        unit._UpdateStateAll(SIT | RUNNING | HIT | PVP);

        Assert.Equal(state, unit.gs_state);
    }

    [Fact]
    public void AWalkIsSentWhenItTurnsOrEndsAndASkillCanForbidIt()
    {
        var unit = Watched();

        unit.Move(Vector2.UnitX);
        unit.Move(new(0.7f, 0.7f));
        // SlowSkill has a MoveDisableTime of 1, so the walk ends here and the next Move turns the
        // unit up without making it run. The three reports are the start, which is not sent, the
        // turn and the end.
        unit.HandleUseSkill(0, SlowSkill, null, default, default, null, null, 0);
        unit.Move(Vector2.UnitY);

        Assert.Equal([false, true, true], unit.Changes.Select(change => change.sendMove));
        Assert.Equal((Vector2.UnitY, 0), (unit.gs_direction, unit.gs_state));
    }

    [Fact]
    public void AFoeWhoVanishesIsNoTargetAnyMoreAndNoBalloonBetraysThem()
    {
        SamplePlayer.LogInEmpty();
        EnterRoom(Room.Mode.ARENA_RANK_1VS1);
        var me = AddMe(record => record.teamTag = Constants.TeamTag.RED);
        var foe = Add(change: record => (record.teamTag, record.posX) = (Constants.TeamTag.BLUE, 40));
        var balloons = new SceneObject("Balloons").Add<Panel_ChatBalloons>();
        Stage.Step();
        me.SetManualTargetUnit(foe);
        Assert.Same(foe, me.GetAttackTarget());

        // The record is changed in place and handed back through HandleTUnit, which is how the
        // unit learns of its new buffs. Stealth carries the TRANSPARENT tag.
        foe.gs_tunit!.buff.Add(new TBuff { id = Stealth });
        foe.HandleTUnit(foe.gs_tunit, fixPosition: false);
        Assert.Null(me.GetPureSelectTarget());
        Assert.False(IsHeard());

        foe.gs_tunit.buff.Clear();
        foe.HandleTUnit(foe.gs_tunit, fixPosition: false);
        Assert.True(IsHeard());

        // Asks for a balloon anew on each call and gives the panel two frames to show or hide it,
        // so that the answer fits the buffs of the moment.
        bool IsHeard()
        {
            balloons.SetBalloonText(foe, "Foe", "Here I am", Color.White, false, 3, UnitChatBalloon.BalloonType.COMMON);
            Stage.Step(2);
            return balloons.Object.GetAllInChildren<UnitChatBalloon>().Exists(static balloon => balloon.IsActive);
        }
    }

    /// <summary>
    /// Combo names four skills for level 1: Aimed at 100 percent, Combo itself at 0, SlowSkill with
    /// neither a percentage nor an aim, and 99, which is not in the table. Aimed alone is left. In
    /// the second case the skill used is not the player's extra skill, so no list is made at all.
    /// </summary>
    [Theory]
    [InlineData(Combo, new[] { Aimed })]
    [InlineData(Aimed, null)]
    public void OnlyTheExtraSkillChainsAndOnlyWhatCanBeAimed(int extraSkill, int[]? chain)
    {
        var player = SamplePlayer.LogInEmpty().gs_tplayer!;
        player.@private = new() { extra_skill_id = extraSkill };
        player.skills = new();
        player.skills.skills.Add(new() { data_id = Combo, extra_level = 1 });
        var me = AddMe();

        me.HandleUseSkill(0, Combo, null, default, default, null, null, 0);

        Assert.Equal(chain, me.sendChainSkillList?.ToArray());
    }

    [Fact]
    public void DeathAndRevivalAreHandledOnceEach()
    {
        var unit = Watched();

        // Each value comes twice, and the second record of a pair brings no change, so four
        // records give one death and one revival.
        foreach (bool dead in new[] { true, true, false, false })
            unit.HandleTUnit(new TUnit { id = unit.gs_id, skin_id = Plain, dead = dead }, fixPosition: false);

        Assert.Equal((1, 1), (unit.Deaths, unit.Revivals));
    }

    [Fact]
    public void ACastFillsItsGaugeAndEndsOnce()
    {
        var unit = Watched();
        int ends = 0;
        unit.isLocalPlayer = true;
        unit.castingSkillData = new() { startedAt = Now, time = 1, untilAt = Now + 1 };

        // The cast lasts one second, or 60 frames, and the loop runs 90. The 30 frames left over
        // would count further ends if the cast did not clear itself.
        for (int frame = 0; frame < 90; frame++, Stage.Step())
            unit.UpdateSkillCasting(_ => ends++);

        Assert.Equal((1, false), (ends, unit.IsSkillCasting()));
    }

    /// <summary>
    /// Loads a unit with a duel, a cast, a walk, a push and reversed steering, then takes it out of
    /// the pool again. What was left of any of these would show in the second unit.
    /// </summary>
    [Fact]
    public void AReusedUnitKnowsNothingOfTheOneBefore()
    {
        var first = Add(change: record => record.buff.Add(new() { id = Dizzy }));
        first.gs_s.RefreshBuffs(first.gs_tunit!.buff);
        first.SetFieldPVPTarget(9);
        first.castingSkillData.untilAt = Now + 60;
        first.HandleUnitGoAroundMove(new() { targetX = 600, moveSpeed = 60 });
        first.PushUnit(50, 50, 5);
        // Proves that the buff had taken hold, as the check at the end would otherwise pass
        // without a reset.
        Assert.True(first._moveReverse);

        first.DestroyUnit(fadeOut: false);
        // Giving a unit back twice must put it into the pool once. Otherwise the second and the
        // third unit would be the same object.
        first.DestroyUnit(fadeOut: false);
        var second = Add();
        var third = Add();
        // A walk or push that had survived would move the unit off zero during this second.
        Stage.Play(1);

        Assert.Same(first, second);
        Assert.NotSame(first, third);
        Assert.Equal((false, false, false, 0),
            (second.IsFieldPVP(), second.IsSkillCasting(), second._moveReverse, second.gs_state));
        Assert.Equal(Vector2.Zero, second.gs_position);
    }

    [Fact]
    public void ADeadUnitFadesBeforeItGoesBack()
    {
        var unit = Add(UnitType.ENEMY);

        unit.DestroyUnit(fadeOut: true);
        // The fade takes about a second: the object is still active after 0.9 s and gone by 1.1 s.
        Stage.Play(0.9f);
        Assert.True(unit.Object.ActiveSelf);
        Stage.Play(0.2f);
        Assert.False(unit.Object.ActiveSelf);
    }

    [Fact]
    public void ThePoolShrinksToTwoHundredUnitsAndTheCommonBodies()
    {
        // ToList takes all 203 before the first goes back, so they are 203 different units. With
        // 200 kept, three are destroyed.
        var units = Enumerable.Range(0, 203).Select(_ => sampleUnits.Pool.GetUnitObject()).ToList();
        units.ForEach(sampleUnits.Pool.ReturnMovableUnitObject);
        var common = ResourceUnit.Get(Plain)!;
        var rare = ResourceUnit.Get(Ghost)!;
        sampleUnits.Pool.ReturnUnitSkinObject(common, new SceneObject());
        sampleUnits.Pool.ReturnUnitSkinObject(rare, new SceneObject());

        sampleUnits.Pool.ClearMonsterObject();
        Stage.Step();

        Assert.Equal(3, units.Count(unit => unit.IsDestroyed));
        Assert.NotNull(sampleUnits.Pool.GetUnitSkinObject(common));
        Assert.Null(sampleUnits.Pool.GetUnitSkinObject(rare));
    }

    /// <summary>
    /// The endings are no number, a missing number and one beyond the range of an int, whose
    /// greatest value is 2147483647. The test passes if nothing is thrown.
    /// </summary>
    [Theory]
    [InlineData("action_x")]
    [InlineData("act")]
    [InlineData("action_99999999999")]
    public void AMalformedGestureIsIgnored(string id) => Add().PlayActionAnimation(id, useSound: true);

    /// <summary>
    /// Goes the way of an ordinary unit, from template through Init to a first record, and then
    /// empties the list, so that reports caused by that record are not counted.
    /// </summary>
    WatchedUnit Watched()
    {
        var unit = Template.Of<UnitStarter>().Create().Add<WatchedUnit>();
        unit.Init();
        unit.HandleTUnit(sampleUnits.Record(UnitType.PLAYER, Plain, default), fixPosition: true);
        unit.Changes.Clear();
        return unit;
    }

    sealed class WatchedUnit : MovableUnit
    {
        public List<StateChanged> Changes { get; } = [];

        public int Deaths { get; private set; }

        public int Revivals { get; private set; }

        /// <summary>
        /// Hands the change back as it came and does not call the base method, so a test sees the
        /// bare report.
        /// </summary>
        public override StateChanged HandleStateChanged(StateChanged changed)
        {
            Changes.Add(changed);
            return changed;
        }

        public override void HandleDead()
        {
            base.HandleDead();
            Deaths++;
        }

        public override void HandleRespawn()
        {
            base.HandleRespawn();
            Revivals++;
        }
    }
}
