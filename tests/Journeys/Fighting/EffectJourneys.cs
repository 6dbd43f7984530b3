/*
 * Pushes records of casts, buffs and levels to Ann's client and checks what becomes visible or
 * audible. The constructor runs before each test: it enters the meadow, adds a stranger of whom
 * only the client knows, and waits until that stranger has its body data. Neighbour looks the
 * stranger up by id on each use, so it follows whatever unit holds that id. Several tests depend
 * on pooled objects being handed on to the next user, and check that nothing of the previous one
 * clings to them.
 */
namespace Orvane.Tests;

/// <summary>What units show of casts and effects that the server tells of.</summary>
public sealed class EffectJourneys : FieldJourney
{
    const int Other = 901;

    public EffectJourneys()
    {
        EnterWorld("Ann", mapID: Meadow);
        Push(new UnitJoined { unit = Stranger(Other) });
        WaitUntil(() => Scene.GetUnitByID(Other)?.gs_resUnit != null);
    }

    static MovableUnit Neighbour => Scene.GetUnitByID(Other)!;

    [Fact]
    public void AWarningComesBeforeTheTilesThatTheServerDrew()
    {
        const int Hailstorm = 3007;
        var cast = new UseSkill.Result { unit_id = Other, skill_id = Hailstorm, pos_x = 500, pos_y = 500, dir_y = 1 };
        // The tiles are numbered row by row in a grid 5 wide and 32 apart, centred on the cast at
        // 500, 500. Tile 0 is two columns and two rows back, at 436, 436; tile 13 is row 2, column
        // 3, thus one column on, at 532, 500.
        cast.random_tiles.AddRange([0, 13]);
        Push(cast);
        // No tile may be active yet in the frame in which the cast arrives, because the warning
        // comes first.
        Assert.Empty(ActiveNodes());

        WaitUntil(() => ActiveNodes().Count > 0, 1);
        Assert.Equal([new Vector2(436, 436), new Vector2(532, 500)], ActiveNodes().Select(node => node.Bounds.Center));
        Pass(0.25);
        Assert.Empty(ActiveNodes());
        // The cast is a stranger's, so Ann's client must not report any hits for it.
        Assert.Empty(Received.OfType<UnitAttacked>());

        List<SkillNode> ActiveNodes() => [.. Stage.FindAll<SkillNode>().Where(node => node.IsActive)];
    }

    [Fact]
    public void WhoeverIsStunnedStaysDownInAnotherBody()
    {
        const int Stunned = 103;
        var record = Stranger(Other, unit => unit.buff.Add(new() { id = Stunned, level = 1 }));
        Push(new UnitUpdated { unit = record });
        Pass(1);
        Assert.True(IsDazed());

        record = WireCodec.Clone(record);
        // Skin 100 becomes 101 and any other becomes 100, so the body is certain to change while
        // the stun stays in the record.
        record.skin_id = record.skin_id == 100 ? 101 : 100;
        Push(new UnitUpdated { unit = record });
        Pass(1);
        Assert.True(Neighbour.gs_resUnit!.id == record.skin_id && IsDazed());

        // The parameter is looked for first, as not every animator below the unit needs to have
        // it.
        static bool IsDazed() => Neighbour.Object.GetAllInChildren<Animator>()
            .Any(body => body.HasParameter(UnitKeys.Dazed) && body.GetBool(UnitKeys.Dazed));
    }

    [Fact]
    public void EveryNewLevelIsHeard()
    {
        const string Fanfare = "fx_levelup";
        foreach (int level in (int[])[4, 5])
        {
            Command($"//level {level}");
            Assert.True(AudioController.Current.IsPlaying(Fanfare));
            // The sound has to end before the next level, or the second check could be met by the
            // first fanfare still playing.
            WaitUntil(() => !AudioController.Current.IsPlaying(Fanfare), 10, "It does not end");
        }
    }

    [Fact]
    public void AnotherPlayersCastBarEndsWhenTheCastIsBrokenOff()
    {
        const int Meteor = 3006;
        Push(new CastSkill { unit_id = Other, skill_id = Meteor, cast_time = 2, enable = true });
        WaitFor("Astra vel");
        Assert.True(Neighbour.IsSkillCasting());

        // Here enable keeps its default of false, which breaks the cast off. The bar then has 1
        // second to go, half of the cast time.
        Push(new CastSkill { unit_id = Other, skill_id = Meteor, cast_time = 2 });
        Assert.False(Neighbour.IsSkillCasting());
        WaitUntilGone("Astra vel", 1);
    }

    [Fact]
    public void AnotherPlayersCastBarEndsWithTheirLife()
    {
        const int Spark = 3003;
        Push(new CastSkill { unit_id = Other, skill_id = Spark, cast_time = 2, enable = true });
        Assert.True(Neighbour.IsSkillCasting());
        // No end of the cast is sent; the death alone has to stop it.
        Push(new UnitUpdated { unit = Stranger(Other, unit => unit.dead = true) });
        Assert.False(Neighbour.IsSkillCasting());
    }

    [Fact]
    public void WhoTakesTheObjectOfOneWhoLeftDoesNotWearTheirSkill()
    {
        // One stranger more than the pool preloads uses up its spare objects, so that the next to
        // join has to get the one given back by whoever leaves.
        const int Ward = 1004, MoreThanThePoolHolds = UnitObjectPooling.PRELOAD_UNITCOUNT + 1;
        for (int id = 0; id < MoreThanThePoolHolds; id++)
            Push(new UnitJoined { unit = Stranger(1000 + id) });
        Pass(1);
        var caster = Neighbour;
        Push(new UseSkill.Result { unit_id = Other, skill_id = Ward, targets = { Other } });
        Assert.Contains(caster.Object.GetAllInChildren<SkillBase>(), cast => cast.IsActive);

        // Both records arrive in the same frame, so the object changes hands at once with the
        // skill still hanging on it.
        Push(new UnitLeft { unitID = Other }, new UnitJoined { unit = Stranger(902) });
        Assert.Same(caster, Scene.GetUnitByID(902));
        Assert.Empty(caster.Object.GetAllInChildren<SkillBase>());
    }

    [Fact]
    public void TheTimerOfAClearedEffectSparesItsNextUser()
    {
        var effect = Neighbour.PlayEffect("Revive", isLoop: false, endTime: 0)!;
        Neighbour.ClearEffectAll();
        Assert.Same(effect, Ann.PlayEffect("Revive", isLoop: true, endTime: 0));

        // Three seconds give the timer of the cleared effect the time to run out. It must not
        // switch off the same object, which now loops on Ann.
        Pass(3);
        Assert.True(effect.ActiveInTree);
    }

    [Fact]
    public void ATrailFollowsAWalkAndFadesAfterIt()
    {
        const int Stardust = 749001;
        // Sparks are left lying in the world, so only active sprites without a parent are counted,
        // not those that belong to a unit.
        int Sparks() => Stage.FindAll<AnimatedSprite>().Count(one => one.Object is { Parent: null, ActiveInTree: true });
        // The stranger wears the trail but stands still, and therefore leaves no sparks.
        Push(new UnitUpdated { unit = Stranger(Other, unit => unit.unitTrailID = Stardust) });
        Pass(1);
        Assert.Equal(0, Sparks());

        Ann.PlayTrail(Stardust);
        Hold(Key.Right, 1);
        Assert.InRange(Sparks(), 4, 7);

        Pass(1);
        Assert.Equal(0, Sparks());
    }
}
