/*
 * Plays fights with Ann, the player's own unit, and checks what the client accepts, sends and
 * shows against what the server makes of it. A test enters through EnterAs, acts by key and
 * pointer or by calls such as Ann.UseSkill, and then lets game time run with Pass, Frame or
 * WaitUntil before it looks at Used or Received. Server.Switches bends the conditions (delay,
 * jitter, ignored messages), while Server.With reaches past the client to change the server's own
 * units. The two listeners at the end of the class collect skill results and hits, and must be
 * added to WorldClient before the skill in question is used.
 */
using Orvane.Formats;
using Orvane.Practice;

namespace Orvane.Tests;

public sealed class CastingJourneys : FightJourney
{
    /// <summary>
    /// Used is compared with these ids, and they stand in rising order nowhere but in the one
    /// assertion that sorts them.
    /// </summary>
    const int Attack = 1, Spark = 5002, FirstAid = 5003, Sprint = 5004, Cleave = 1001, Fire = 3001, Frost = 3002, Mend = 4002;

    /// <summary>
    /// xUnit builds a new instance for each test, so this holds anew before every EnterAs.
    /// LeftAloneSheStrikesBackIfTheSettingSaysSo takes it back, as it needs a monster that hits
    /// first.
    /// </summary>
    public CastingJourneys() => Server.Switches.AreMonstersPeaceful = true;

    [Fact]
    public void TheSwingStartsInTheFrameOfTheKeyHoweverSlowTheServerIs()
    {
        EnterAs(Job.NOVICE);
        // With the line this slow no answer can arrive within the one frame below, so whatever the
        // test sees is the client's own doing.
        Server.Switches.Delay = 1;
        Post(InputEvent.KeyDown(Key.Space));
        // Checked before any Frame call: the key's handling itself has to start the cool-down. The
        // frame that follows is there for the animators to take up the strike.
        Assert.True(Ann.GetSkillCoolTime(Attack).IsCooling);
        Frame();
        Assert.Contains(Ann.Object.GetAllInChildren<Animator>(), part => part.State?.Name == BodyMoves.Strike);
    }

    [Fact]
    public void AHeldActionKeyStrikesAgainAndAgainUntilAWindowTakesTheControls()
    {
        EnterAs(Job.NOVICE);
        // No key-up is ever posted, so the key counts as held for the whole test.
        Post(InputEvent.KeyDown(Key.Space));
        Pass(2);
        Assert.Equal([Attack, Attack, Attack], Used);

        Scene.SetSkillTargeting(Scene_Game.SkillTargeting.AREA, Fire);
        Pass(1);
        // Aiming an area skill takes the controls, so the held key must add nothing to the three
        // strikes.
        Assert.Equal(3, Used.Count);
        Assert.True(Panel_AreaSelector.Get()!.IsActive);
        Press(Key.Escape);

        Shell.ShowAlert(Popup_Alert.Type.OK, "Wait.");
        Pass(0.5);
        Shell.GetPopup<Popup_Alert>()!.OnOK();
        // The key is still down after the alert has closed, yet the count stays at 3: a hold that
        // was broken off does not resume by itself.
        Pass(2);
        Assert.Equal(3, Used.Count);
    }

    [Fact]
    public void EscapeGivesUpTheAimBeforeItDeclinesAQuestion()
    {
        EnterAs(Job.MAGICIAN);
        Scene.SetSkillTargeting(Scene_Game.SkillTargeting.AREA, Fire);
        Push(new Alert { type = AlertType.REQUEST_JOIN_PARTY, text = "May Bea come?", args = { "77", "78" } });
        Notice("May Bea come?");

        Press(Key.Escape);
        // The first Escape may reach only the aim. If it went on to the question as well, the text
        // would be gone here already.
        Assert.True(Sees("May Bea come?") && !Panel_AreaSelector.Get()!.IsActive);
        Press(Key.Escape);
        Assert.False(Sees("May Bea come?"));
    }

    [Fact]
    public void ALeapOverAnEnemyUnderAWallEndsWhereOneCanStand()
    {
        const int Floor = 8001, Vault = 2006, Stunned = 103;
        EnterAs(Job.THIEF, mapID: Floor);

        // Its middle is two points below the wall, so that whoever lands right behind it has their head in there.
        var place = new Vector2(12, 19) * Tile - new Vector2(0, ResourceUnit.Get(Duskcap)!.colliderHeight / 2 + 2);
        // She starts 50 points to the right of the monster, so the leap carries her to its left
        // side.
        var start = place + new Vector2(50, 0);
        // Both are placed on the server, and the half second below lets the client hear of it. The
        // long stun keeps the monster on its spot under the wall until the test is over.
        Server.With("Ann", ann =>
        {
            ann.Place(start);
            ann.Field.Spawn(ResourceUnit.Get(Duskcap)!, place).AddBuff(Stunned, seconds: 60);
        });
        Pass(0.5);
        Assert.True(Ann.UseSkill(Vault, Scene.unitList.Find(static unit => unit.gs_resUnit?.id == Duskcap)));
        Pass(1);

        // Measured on the server's position, because the client may show a leap that the server
        // then takes back. Being put back would leave her less than a tile from the start.
        Assert.True(Vector2.Distance(start, OnServer) > Tile, "She was put back.");
    }

    [Theory]
    [InlineData(Spark, 0)]
    [InlineData(Spark, 0.08)]
    [InlineData(Fire, 0.08)]
    [InlineData(Attack, 0.08)]
    public void HammeredOverASlowLineASkillIsNeitherLostNorDoubled(int skill, double jitter)
    {
        EnterAs(Job.MAGICIAN, level: 1);
        var monster = Spawn(Bristler);
        Ann.SetManualTargetUnit(monster);
        Server.Switches.Delay = 0.2;
        Server.Switches.Jitter = jitter;
        var blows = new HitCounter(monster.gs_id);
        WorldClient.Get().AddListener(blows);

        int accepted = 0;
        // The condition is itself the attempt: it tries again at each check and counts only what
        // the client accepts. The second acceptance proves that the skill came free again after
        // the first.
        WaitUntil(() =>
        {
            if (TryToUse())
                accepted++;
            return accepted == 2;
        }, 10, "The skill stayed blocked");
        // Leaves the last use time to cross the delayed line and its hit time to come back.
        Pass(2);

        // With two accepted, a lost or refused use would give fewer than 2 blows, and one that was
        // sent twice would give more than 2 in Used.
        Assert.Equal((accepted, accepted), (Used.Count, blows.Count));

        // A plain attack has its own method and needs one of four directions, worked out afresh at
        // each try from where the two stand.
        bool TryToUse() => skill == Attack ? Ann.Attack((monster.gs_position - Ann.gs_position).ToDir4()) : Ann.UseSkill(skill);
    }

    [Fact]
    public void OverASlowLineNoSkillOfSeveralIsSentTooEarly()
    {
        EnterAs(Job.MAGICIAN, level: 5);
        FillQuickSlots(Spark, Fire, FirstAid, Sprint);
        Server.Switches.Delay = 0.2;
        Server.Switches.Jitter = 0.08;
        var results = new ResultList();
        WorldClient.Get().AddListener(results);

        // A minute of pressing everything at once makes the cool-downs end in ever new orders, and
        // the jitter shifts the messages against each other.
        for (double end = Time.Now + 60; Time.Now < end;)
        {
            // The skills need somebody to hit, so a new warden comes whenever the target is gone.
            if (Ann.GetAttackTarget() == null)
                Ann.SetManualTargetUnit(Spawn(Warden));

            // Kept alive: a skill that is on its way when its caster or its target dies is rightly refused.
            Server.With("Ann", ann => ann.Field.Units.ToList().ForEach(unit => unit.Heal(unit.MaxHP)));
            Press(Key.Digit2, Key.Digit1, Key.Space, Key.Digit3, Key.Digit4);
        }
        Pass(2);

        // Shows first that all five really took part, as the comparisons below would also hold for
        // a skill that was never used. Order sorts by id: 1, 3001, 5002, 5003, 5004.
        Assert.Equal([Attack, Fire, Spark, FirstAid, Sprint], Used.Distinct().Order());
        // Compares whole sequences, so each use needs exactly one result, in the order of sending.
        // Plain attacks are left out on both sides.
        Assert.Equal(Used.Where(id => id != Attack), results.Own.Select(result => result.skill_id).Where(id => id != Attack));

        // The warden stuns, and a skill may be on its way by then.
        Assert.Empty(results.Own.Select(result => result.status).Except([StatusCode.SUCCESS, StatusCode.SKILL_UNIT_NOT_ENABLED]));
    }

    [Fact]
    public void ASkillWhoseReplyIsLostCanBeUsedAgainLater()
    {
        EnterAs(Job.NOVICE);
        // The server leaves the message unanswered, so only the client's own time limit can
        // release the skill.
        Server.Switches.Ignore<UseSkill>();
        Assert.True(Ann.UseSkill(Sprint));
        Pass(14);
        // Still blocked after 14 seconds and free after 14 + 1.1 = 15.1, so the limit lies between
        // the two. The refused try in the middle must not start the wait again.
        Assert.False(Ann.UseSkill(Sprint));
        Pass(1.1);
        Assert.True(Ann.UseSkill(Sprint));
    }

    [Fact]
    public void ACastIsSentWhenItsBarIsFullAndAStepCancelsIt()
    {
        EnterAs(Job.MAGICIAN);
        Ann.SetManualTargetUnit(Spawn(Warden));
        Assert.True(Ann.UseSkill(Fire));
        // While one cast is running, no other skill may begin, not even one without a target.
        Assert.False(Ann.UseSkill(Sprint));
        Hold(Key.Right, 0.1);
        // The second half shows that the bar is full in less than 0.7 seconds, so after a whole
        // one an uncancelled cast would have been sent.
        Pass(1);
        Assert.Empty(Used);

        // Accepted at once, which also shows that the cancelled cast left no cool-down behind.
        Assert.True(Ann.UseSkill(Fire));
        // Nothing is sent at 0.3 seconds and one message is there at 0.7, so the bar fills in
        // between. Changing the cast time of this skill means changing both waits.
        Pass(0.3);
        Assert.Empty(Used);
        Pass(0.4);
        Assert.Equal([Fire], Used);
        Assert.True(Ann.GetSkillCoolTime(Fire).IsCooling);
    }

    [Fact]
    public void WhatIsCastOnOneMapDoesNotLandOnTheNext()
    {
        const int Meteor = 3006;
        EnterAs(Job.MAGICIAN);
        // First case: the map changes while the cast is still running, so it must be dropped
        // unsent.
        Ann.UseSkill(Meteor, shootPos: Ann.gs_position);
        Server.Teleport("Ann", Amberwood);
        WaitForField();
        Pass(2.5);
        Assert.Empty(Used);

        Ann.UseSkill(Meteor, shootPos: Ann.gs_position);
        // Second case: the cast is let through until its object is active on the stage, and the
        // change of map has to clear that object away.
        WaitUntil(() => Stage.FindAll<SkillBase>().Any(cast => cast.IsActive));
        Server.Teleport("Ann", Meadow);
        WaitForField();
        Assert.DoesNotContain(Stage.FindAll<SkillBase>(), cast => cast.IsActive);
    }

    [Fact]
    public void ADashOnTheWayIsNotWalkedBack()
    {
        const int Dash = 2007;
        EnterAs(Job.THIEF);
        var start = Ann.gs_position;
        bool hasArrived = false;
        // The target lies 300 points to the right. The callback sets hasArrived, which ends the
        // loop below.
        NavigationManager.Get().StartNavigationToPosition(start + new Vector2(300, 0), true, success => hasArrived = success);
        Pass(0.3);
        Assert.True(Ann.UseSkill(Dash));
        WaitUntil(() => Ann.gs_position.X > start.X + 90, 0.5, "She did not dash");

        while (!hasArrived)
        {
            float before = Ann.gs_position.X;
            Frame();
            // The lower bound is the place of the frame before, so a single step back fails. The
            // upper one allows 20 points beyond the target of 300, which is room for the dash but
            // not for running on.
            Assert.InRange(Ann.gs_position.X, before, start.X + 320);
        }
    }

    [Fact]
    public void TheFallenOfOneMapAreNotLookedForOnTheNext()
    {
        const int Revive = 4004;
        EnterAs(Job.SHAMAN);
        using var bram = ScriptedClient.Enter(Server, "Bram");
        Server.Teleport("Bram", Meadow, Ann.gs_position + new Vector2(400, 0));
        // Without a number the command kills, and so Bram becomes somebody whom automatic play
        // wants to revive.
        Server.Command("Bram", "//hurt");
        FillQuickSlots(Revive);
        Press(Key.F);
        WaitUntil(() => Ann.IsAutoMoving, 5, "She does not go to Bram");

        Server.Teleport("Ann", Amberwood);
        WaitForField();
        Pass(1);
        // Automatic play outlasts the change of map, but its walk to Bram must not: he stayed
        // behind on the meadow.
        Assert.Equal((true, false), (Scene_Game.IsAutoOn, Ann.IsAutoMoving));
    }

    [Fact]
    public void ARefusalSaysWhyAndSendsNothing()
    {
        EnterAs(Job.MAGICIAN);
        // The refusals build on each other, so their order matters: Fire lacks a target only until
        // the monster is selected, and death comes last because it would hide the other reasons.
        Refused(StatusCode.SKILL_NOT_FOUND, () => Ann.UseSkill(Cleave));
        Refused(StatusCode.SKILL_TARGET_NOT_VALID, () => Ann.UseSkill(Fire));
        Refused(StatusCode.SKILL_AIM_TOO_FAR, () => Ann.UseSkill(Frost, shootPos: Ann.gs_position + new Vector2(225, 0)));

        var monster = Spawn();
        Ann.SetManualTargetUnit(monster);
        // Moved on the client alone, to exactly the target range from Ann, which already counts as
        // too far.
        monster.gs_position = Ann.gs_position + new Vector2(ResourceSkill.Get(Fire)!.targetRange, 0);
        Refused(StatusCode.SKILL_TARGET_TOO_FAR, () => Ann.UseSkill(Fire));

        Ann.gs_tunit!.mp = 0;
        Refused(StatusCode.SKILL_NOT_ENOUGH_MP, () => Ann.UseSkill(Fire));
        Command("//hurt");
        Refused(StatusCode.UNIT_DEAD, () => Ann.UseSkill(FirstAid));

        // Expects false from the call, then the text of the status on the screen. Used is looked
        // at after that wait and is never reset, so it also covers the refusals before this one.
        void Refused(int status, Func<bool> use)
        {
            Assert.False(use());
            WaitFor(StatusCode.L(status));
            Assert.Empty(Used);
        }
    }

    /// <summary>With a delay the client cannot know better, and the server refuses.</summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(0.5, 1)]
    public void WhatAutomaticPlayCastsAtOneWhoFallsMeanwhileIsNotSentOrAtLeastNotSpokenOf(double delay, int sent)
    {
        EnterAs(Job.MAGICIAN);
        FillQuickSlots(Fire);
        var results = new ResultList();
        WorldClient.Get().AddListener(results);
        // The id is kept instead of the unit, since the server looks up its own unit by it.
        long monster = Spawn(Warden).gs_id;
        Pass(1);
        Press(Key.F);
        WaitUntil(() => Ann.IsSkillCasting(Fire));
        // Set only once the cast is running, so that it holds back the news of the death and not
        // the start of the cast.
        Server.Switches.Delay = delay;
        // Kills the target in the middle of the cast. Without delay the client hears of it in time
        // and sends nothing; with 0.5 the bar is full first, and one use goes out and is refused.
        Server.With("Ann", ann => ann.Field.UnitOf(monster)!.Hurt(ann, new Blow(int.MaxValue), skillID: Attack));

        string refusal = StatusCode.L(StatusCode.SKILL_TARGET_NOT_VALID)!;
        bool isTold = false;
        // Looks at every frame, because a message may come and go within the 2.5 seconds.
        for (double end = Time.Now + 2.5; Time.Now < end; isTold |= Sees(refusal))
            Frame();

        Assert.Equal(sent, Used.Count(id => id == Fire));
        Assert.Equal(sent, results.Own.Count(result => !StatusCode.IsSuccess(result.status)));
        Assert.False(isTold);
    }

    [Fact]
    public void AutomaticPlayLeapsOnlyWhereTheWayIsFree()
    {
        const int Leap = 1006;
        EnterAs(Job.WARRIOR);
        var across = new Vector2(3 * Land.Tile, 0);
        // Looks on the server's map for the first spot with free ground three tiles to its right
        // but no way to walk there. Leaving out the last 3 columns keeps the far end on the map:
        // with a width of 10, x stops at 6 and the far end at 9. First throws if the map has no
        // such place.
        var beforeWall = Server.With("Ann", ann =>
        {
            var land = ann.Field.Land;
            return (from x in Enumerable.Range(0, land.Width - 3)
                    from y in Enumerable.Range(0, land.Height)
                    let spot = Land.SpotOn(new(x, y))
                    where land.CanStandAt(spot) && land.CanStandAt(spot + across) && !land.CanWalk(spot, spot + across)
                    select spot).First();
        });
        Server.Teleport("Ann", Meadow, beforeWall);
        // The server moves her, so the client's position has to catch up before distances are
        // taken from it.
        WaitUntil(() => Vector2.Distance(Ann.gs_position, beforeWall) < 1);
        var monster = Spawn();
        Ann.SetManualTargetUnit(monster);

        // The monster is moved on the client alone. The refused case goes first, so that the
        // second call does not follow a leap that was already accepted.
        var beside = monster.gs_position;
        monster.gs_position = Ann.gs_position + across;
        Assert.False(Leaps());
        monster.gs_position = beside;
        Assert.True(Leaps());

        bool Leaps() => Ann.UseAutoSkill(Me.GetSkillByDataID(Leap), preUseByChance: false);
    }

    [Fact]
    public void ATargetThatLeavesIsNotMistakenForTheNextUnitFromThePool()
    {
        EnterAs(Job.NOVICE, mapID: Town);
        Push(new UnitJoined { unit = Stranger(901) });
        WaitUntil(() => Scene.GetUnitByID(901) != null);
        var first = Scene.GetUnitByID(901)!;
        Click(Scene.WorldCamera.WorldToScreen(first.gs_bounds.Center));
        Assert.True(Ann.GetSelectTarget() == first && first.GetTileMarkActive());

        // Leaving and joining arrive together, so the newcomer can be given the pooled object that
        // the target has just given up. A reference kept to that object would then point at 902.
        Push(new UnitLeft { unitID = 901 }, new UnitJoined { unit = Stranger(902) });
        Pass(0.2);

        Assert.Null(Ann.GetSelectTarget());
        Assert.DoesNotContain(Scene.unitList, unit => unit.GetTileMarkActive());
        // The server has to hear of the loss too: -1 stands for no target.
        Assert.Equal([901, -1], Received.OfType<SetSelectTarget>().Select(select => select.unit_id));
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(1, true)]
    public void LeftAloneSheStrikesBackIfTheSettingSaysSo(int setting, bool strikesBack)
    {
        Server.Switches.AreMonstersPeaceful = false;
        EnterAs(Job.WARRIOR, level: 10);
        GameSettingsWithPlayer.Get().autoCounterAttackV2 = setting;
        Spawn(Warden);
        // The five seconds count from the first blow she takes, since before it there is nothing
        // to strike back at.
        WaitUntil(() => Ann.gs_tunit!.hp < Ann.gs_tunit.maxHP, 10);
        Pass(5);
        Assert.Equal((strikesBack, strikesBack), (Used.Count > 0, Ann.HasState(UnitState.ATTACKING)));
    }

    [Fact]
    public void AHealIsAimedInItsWindowByPointerOrKeys()
    {
        EnterAs(Job.SHAMAN);
        Command("//hurt 200");
        long wounded = Ann.gs_tunit!.hp;
        Ann.UseSkill(Mend);
        WaitFor(ResourceSkill.Get(Mend)!.name!);
        // The call only opens the window; nothing is sent until somebody is chosen there.
        Assert.Empty(Used);

        Click(Popup_AllySelector.GetInstance(Mend)!.Object.GetInChildren<SelectorCell>()!.Rect.World.Center);
        WaitUntil(() => Used.Count == 1 && Ann.gs_tunit.hp > wounded);
        // Gives the skill time to cool down before the same heal is chosen by keys.
        Pass(5);
        Press(Key.Tab);
        Press(Key.Down);
        Press(Key.Enter);
        WaitUntil(() => Used.Count == 2);

        // The window stays open through both heals, and Escape has to end the targeting together
        // with it.
        Press(Key.Escape);
        Assert.Equal((false, Scene_Game.SkillTargeting.NONE), (Popup_AllySelector.GetOpened(Mend), Scene.TargetingType));
    }

    [Fact]
    public void AnEnemyIsPickedInItsWindowWhichTheSlotClosesAgain()
    {
        const int Befuddle = 3008;
        EnterAs(Job.MAGICIAN);
        GameSettingsWithPlayer.Get().useEnemySelector = true;
        FillQuickSlots(Befuddle);
        Press(Key.Digit1);
        WaitFor("Popup_EnemySelector_CenterLabel_NotExistTarget".L());

        var monster = Spawn();
        // With no enemy about, the first press brought only the label and no window. This one
        // therefore opens the window, whereas the press at the end finds it open and closes it.
        Press(Key.Digit1);
        Pass(0.3);
        Click(Shell.GetPopup<Popup_EnemySelector>()!.Object.GetInChildren<SelectorCell>()!.Rect.World.Center);
        // Waits for the debuff on the client's unit, so the choice has gone to the server and come
        // back.
        WaitUntil(() => monster.GetBuff(ResourceSkill.Get(Befuddle)!.debuffID.Get(1)) != null);
        Assert.True(Popup_EnemySelector.GetOpened(Befuddle));

        Press(Key.Digit1);
        Assert.False(Popup_EnemySelector.GetOpened(Befuddle));
    }

    [Fact]
    public void AListThatFindsNobodyKeepsThePlaceThatItWasGiven()
    {
        const int Befuddle = 3008;
        EnterAs(Job.MAGICIAN);
        var foe = Spawn();
        var list = Popup_EnemySelector.GetInstance(Befuddle)!;
        Pass(0.5);
        list.Object.Position2D += new Vector2(100, 60);
        var place = list.Object.Position2D;
        Popup_EnemySelector.ClosePopup(Befuddle);
        // Takes the enemy from the client alone, so that the next GetInstance finds nobody and
        // returns null.
        Push(new UnitLeft { unitID = foe.gs_id });
        Pass(0.5);
        Assert.Null(Popup_EnemySelector.GetInstance(Befuddle));

        Spawn();
        list = Popup_EnemySelector.GetInstance(Befuddle)!;
        Pass(0.5);
        // The attempt in between that showed no list must not have overwritten the place to which
        // the window was moved.
        Assert.Equal(place, list.Object.Position2D);
    }

    [Fact]
    public void AMagicianWhoseSkillsAreSwitchedOffWalksUpAndStrikes()
    {
        EnterAs(Job.MAGICIAN);
        Spawn(Warden);
        // Some steps away from where she faces, so that she later has to walk up before she can
        // strike.
        Hold(KeyTowards(-Ann.gs_direction), 0.8);
        Scene_Game.OnToggleAuto();
        WaitUntil(() => Used.Count > 0);
        // The starting point: as long as her skills are on, automatic play does not fall back on
        // plain attacks.
        Assert.DoesNotContain(Attack, Used);

        var book = Shell.ShowPopup<Popup_Skills>();
        foreach (var skill in Me.gs_tplayer!.skills!.skills)
        {
            book.ShowSkill((int)skill.data_id);
            // Priority 0 switches a skill off for automatic play.
            book.SetSkillPriority(0);
        }
        book.Hide();
        WaitUntil(() => Used.Contains(Attack));
    }

    [Fact]
    public void AutomaticPlayIsRefusedInTownAndEndsWithDeath()
    {
        EnterAs(Job.NOVICE, mapID: Town);
        Scene_Game.OnToggleAuto();
        WaitFor("not allowed here");

        Server.Teleport("Ann", Meadow);
        WaitForField();
        Scene_Game.OnToggleAuto();
        // The second toggle does not end automatic play but limits it to plain attacks, so it is
        // still on when the command below kills her.
        Scene_Game.OnToggleAuto();
        WaitFor("plain attacks only");
        Command("//hurt");
        Scene_Game.OnToggleAuto();
        WaitFor("Get up again");
        // Four toggles and one death make three messages: the two toggles on the meadow send true
        // and death sends false, while the refused ones in town and after death send nothing.
        Assert.Equal([true, true, false], Received.OfType<SetPlayerAutoEnabled>().Select(message => message.enabled));
    }

    [Fact]
    public void LookingForTargetsAndSkillsMakesNoGarbage()
    {
        const int LongBuff = 6;
        EnterAs(Job.MAGICIAN);
        FillQuickSlots(Fire, Frost, FirstAid);
        Command($"//buff {LongBuff}");
        Scene_Game.OnToggleAuto();

        // Between two of the connection's signs of life, which make some.
        Pass(11);

        long before = GC.GetAllocatedBytesForCurrentThread();
        // Steps the stage alone, so that the server's work is not counted with it. The sum over
        // all 120 frames has to be zero, and a single small object in one of them fails the test.
        for (int frame = 0; frame < 120; frame++)
            Stage.Step();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    /// <summary>
    /// Keeps the results of the player's own skills in the order of arrival. Deliver hands each
    /// event to the method marked OnPacket whose parameter fits, so Note is called from nowhere
    /// else.
    /// </summary>
    sealed class ResultList : EventListener
    {
        public List<UseSkill.Result> Own { get; } = [];

        public void HandleEvent(GameEvent e) => EventRoutes.Deliver(this, e);

        [OnPacket]
        void Note(UseSkill.Result result)
        {
            // Results of other units come in as well and would upset the comparison with Used.
            if (MyPlayerUnitManager.IsMe(result.unit_id))
                Own.Add(result);
        }
    }

    /// <summary>
    /// Counts the hits on one unit, whoever deals them, so a test that uses it must keep others
    /// away from the victim.
    /// </summary>
    sealed class HitCounter(long victimID) : EventListener
    {
        public int Count { get; private set; }

        public void HandleEvent(GameEvent e) => EventRoutes.Deliver(this, e);

        /// <summary>
        /// Damage from a debuff is left out, as it would add hits that no use of a skill accounts
        /// for.
        /// </summary>
        [OnPacket]
        void Note(UnitAttacked hit) => Count += hit.targetID == victimID && hit.damageType != Constants.DamageType.DEBUFF ? 1 : 0;
    }
}
