/*
 * Lets Ann strike, cast and heal, and compares what reaches the server with what the client shows.
 * Every test begins with Face, which readies her and calls Line; Line clears the field, puts her
 * back and returns fresh, stunned monsters as the client knows them. Their server side is kept in
 * victims, so a hit can be checked at both ends. Where damage or attacker must be fixed, packets
 * are pushed to the client alone.
 */
using Orvane.Practice;

namespace Orvane.Tests;

/// <summary>Skills from the key to the number, against the real server.</summary>
public sealed class BlowJourneys : FieldJourney
{
    const int Coil = 303;

    /// <summary>The server's side of those that stand in line.</summary>
    readonly List<Monster> victims = [];

    /// <summary>
    /// Inactive numbers are passed over, since they are no longer on the screen.
    /// </summary>
    static IEnumerable<string> Numbers => Stage.Current.FindAll<UIDamageObject>()
        .Where(number => number.IsActive).Select(number => number.Object.GetInChildren<Label>()!.Text);

    [Fact]
    public void APlainAttackHurtsWhatStandsAheadAndShowsHowMuch()
    {
        var monster = Face(null)[0];
        var record = monster.gs_tunit!;

        Press(Key.Space);
        WaitUntil(() => record.hp < record.maxHP, 0.25, "The blow did not land");

        // Exactly one number may show, and it must be the health lost: 100 down to 88 gives 12.
        Assert.Equal([$"{record.maxHP - record.hp}"], Numbers);
        Assert.True(monster.ShowHPForced);
        Assert.Equal(0, Assert.Single(Received.OfType<UnitAttacked>()).fire_id);
    }

    [Theory]
    [InlineData("warrior"), InlineData("thief"), InlineData("magician"), InlineData("shaman")]
    public void EveryAttackOfAJobLandsOnAsManyAsItMayAndLeavesNothingBehind(string job)
    {
        Face(job, count: 0);
        var home = Ann.gs_position;
        // Takes the attacks she has learnt. Those with random tiles are left out, because how many
        // they hit cannot be foretold.
        var attacks = ResourceManager.Get().GetSkillsByMatching(skill =>
            skill is { job: > 0, skillType: ResourceSkill.SkillType.ATTACK, tileType: not ResourceSkill.TileType.RANDOM }
            && Me.GetTSkillByDataID(skill.id) != null);
        Assert.True(attacks.Count >= 4);

        foreach (var skill in attacks)
        {
            // Fresh monsters and the old place for each skill, so that neither earlier wounds nor
            // a dash falsify the next count.
            var monsters = Line(home, count: 2);
            Received.Clear();
            Ann.SetManualTargetUnit(monsters[0]);
            bool isAtPlace = skill.aimType == ResourceSkill.AimType.POSITION;
            // A skill aimed at a place needs a point as well as a target.
            Ann.UseSkill(skill.id, monsters[0], isAtPlace ? monsters[0].gs_bounds.Center : null);
            Pass(skill.castTime.Get(1) + 1.3);
            int hurt = victims.Count(victim => victim.HP < victim.MaxHP);
            // Wounds are counted soon after the cast, but reports only after this longer wait, so
            // that a late surplus hit is noticed too.
            Pass(4);

            // Two monsters stand in reach: a skill for one target must hit 1, a skill for five
            // must hit 2. The name is compared along only to show which skill failed.
            int expected = Math.Min(2, skill.applyCount);
            Assert.Equal((skill.name, expected, expected), (skill.name, Received.OfType<UnitAttacked>().Count(), hurt));
            Assert.DoesNotContain(Stage.FindAll<SkillBase>(), cast => cast.IsActive);
        }

        Assert.Equal(0, Server.RefusedMoves);
    }

    [Theory]
    [InlineData("thief", 2007, 96)]
    [InlineData("thief", 2006, 56)]
    [InlineData("warrior", 1006, 100)]
    public void TheServerFollowsADashOrAJump(string job, int skillID, int leastWay)
    {
        // Only skill 2006 is given a monster; for the others the list is empty and the target
        // null.
        var monster = Face(job, count: skillID == 2006 ? 1 : 0).FirstOrDefault();
        var home = Ann.gs_position;

        Ann.SetManualTargetUnit(monster);
        Ann.UseSkill(skillID, monster, skillID == 1006 ? home + new Vector2(100, 0) : null);
        Pass(1);

        // The monster stands 40 ahead, so the 56 asked of skill 2006 lead past it. At most 88 is
        // allowed there.
        Assert.InRange(Ann.gs_position.X - home.X, leastWay - 0.01f, leastWay + 32);
        Assert.Equal(Ann.gs_position.X, Server.UnitOf("Ann").posX, tolerance: 1f);
    }

    [Fact]
    public void ASecondCastBuildsNothingNew()
    {
        Face(null);
        int CountAfterCast()
        {
            Line(Ann.gs_position, count: 1);
            Ann.UseSkill(5001);
            Pass(4);
            return Scene.trans_SkillObjects.GetAllInChildren<Component>().Count;
        }

        // The first call may build the objects of the cast, the second must get by with them. A
        // greater second count means that something was left over or built anew.
        Assert.Equal(CountAfterCast(), CountAfterCast());
        Assert.Equal(2, Received.OfType<UnitAttacked>().Count());
    }

    [Theory]
    [InlineData("warrior", 1008, 1002, null)]
    [InlineData("shaman", 4008, 4001, "Lumen oris!")]
    public void TheFirstHitOfAnExtraSkillSendsItsChainOnce(string job, int skillID, int chainedID, string? cry)
    {
        Face(job, count: 2);
        Server.With("Ann", ann =>
        {
            // The level is set on the server and sent to the client before the skill is chosen as
            // the extra one.
            ann.FindSkill(skillID)!.extra_level = 3;
            ann.SendRecord(RecordParts.Skills);
        });
        WorldClient.Get().SendPacket(new SetExtraSkill { skill_data_id = skillID });
        Pass(0.2);

        Ann.UseSkill(skillID);
        // The list may be replaced only once it has come, and before the first hit lands, since
        // that hit sends the chain. A fixed pause could miss that span.
        WaitUntil(() => Ann.sendChainSkillList != null);
        Assert.True(cry == null || Sees(cry));

        // Whatever the dice said.
        Ann.sendChainSkillList = [chainedID];
        Pass(1);
        var chained = Assert.Single(Received.OfType<UseSkill>(), use => use.skill_id == chainedID);
        // The chained skill must go to the unit that was hit first.
        Assert.Equal(Received.OfType<UnitAttacked>().First().targetID, chained.selected_unit_id);
    }

    [Fact]
    public void AHealingSkillShowsWhatItGaveAndReportsNoHit()
    {
        Face(null, count: 0);
        // She must lack health, or there would be nothing to give back.
        Command("//hurt 100");
        Ann.UseSkill(5003);

        WaitUntil(() => Stage.FindAll<HealingNumber>().Any(number => number.IsActive), 0.2, "No number rose");
        Pass(2.1);
        Assert.DoesNotContain(Stage.FindAll<HealingNumber>(), number => number.IsActive);
        Assert.Empty(Received.OfType<UnitAttacked>());
    }

    [Fact]
    public void HitsAddUpOverTheVictimUntilTheyPause()
    {
        var monster = Face(null)[0];
        void Hit(long attacker, int damage, int type = Constants.DamageType.NORMAL) =>
            Push(new UnitAttacked { senderID = attacker, targetID = monster.gs_id, damage = damage, damageType = type });

        Hit(Ann.gs_id, 1111);
        Pass(2);
        Hit(Ann.gs_id, 2222, Constants.DamageType.CRITICAL);
        Hit(attacker: 987, 5555);
        Hit(Ann.gs_id, 0, Constants.DamageType.MISS);
        // 1111 and 2222 add up to 3333 despite the pause of 2 seconds. The stranger's 5555 neither
        // shows nor counts, and the miss adds nothing.
        Assert.True(Sees("3333") && Sees("2222") && Sees("Miss"));
        Assert.False(Sees("5555"));

        Pass(2.7);
        Hit(Ann.gs_id, 4444);
        Pass(0.1);
        // After 2.7 seconds the sum starts afresh, so 4444 stands there twice, as the hit and as
        // the total. Had it run on, the total would be 7777.
        Assert.Equal(2, Texts.Count(text => text == "4444"));
    }

    [Fact]
    public void GoodMannersLeaveAMonsterThatAnotherHasHurt()
    {
        var monster = Face(null)[0];
        GameSettingsWithPlayer.Get().useMannerMode = SettingMannerMode.ON_ALL;
        // The monster loses health without a hit by Ann, so it counts as another's.
        Push(new UnitMpHpUpdated { unit_id = monster.gs_id, hp = 1 });
        Scene.RefreshAttackTargets();
        Assert.Empty(Scene.GetAttackTargets(doRefresh: false));

        // With a hit of her own she has a share in it, and it may be attacked again.
        Push(new UnitAttacked { senderID = Ann.gs_id, targetID = monster.gs_id, damage = 1 });
        // The list is read without a refresh below, so it must be renewed here first.
        Scene.RefreshAttackTargets();
        Assert.Equal([monster], Scene.GetAttackTargets(doRefresh: false));
    }

    /// <summary>Ann stands on open ground and faces east, with all her job's skills.</summary>
    List<MovableUnit> Face(string? job, int count = 1)
    {
        Server.Switches.AreMonstersPeaceful = true;
        EnterWorld("Ann", mapID: Meadow);
        if (job != null)
        {
            Command("//level 30");
            Command($"//job {job}");
            Command("//skills");
        }

        // A short step turns her east, the side on which Line puts the monsters.
        Hold(Key.Right, 0.1);
        Pass(4);
        return Line(Ann.gs_position, count);
    }

    /// <summary>Puts Ann back, rested, with fresh monsters a step ahead that stay where they are.</summary>
    List<MovableUnit> Line(Vector2 home, int count)
    {
        const int Stunned = 103;
        Server.With("Ann", ann =>
        {
            // The copy is needed because removing a monster changes the collection being walked
            // through.
            ann.Field.Monsters.ToList().ForEach(ann.Field.Remove);
            ann.Place(home);
            victims.Clear();
            for (int i = 0; i < count; i++)
                victims.Add(ann.Field.Spawn(ResourceUnit.Get(Coil)!, home + new Vector2(40, 0)));
            // The stun outlasts the waits of the tests, so the monsters stay in reach.
            victims.ForEach(victim => victim.AddBuff(Stunned, seconds: 60));
        });
        Command("//heal");
        // Gives the client time to learn of the removed and the new monsters before its list is
        // read.
        Pass(1.5);
        Ann.gs_direction = Vector2.UnitX;
        // The field was emptied first, so the enemies the client knows are the ones just placed.
        return Scene.unitList.FindAll(unit => unit.gs_tunit!.type == UnitType.ENEMY);
    }
}
