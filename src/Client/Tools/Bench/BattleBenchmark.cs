/*
 * Measures a long fight in a crowd through a CrowdedWorld. Measure logs in, gathers the players,
 * spawns the monsters and sets the runner going, and only then starts the loop of frames. In each
 * frame StageFight pushes made-up server messages through Push, and world.Run lets the client take
 * them in and draws the frame. StageFight chooses casters and monsters anew every second and keeps
 * them in fields, which Measure also reads to count the casters in view.
 */
using Orvane.Practice;

namespace Orvane;

/// <summary>Five minutes in a crowd of which many cast, with effects, numbers, drops and a busy chat.</summary>
/// <remarks>The fight is staged: its messages are pushed to the measured client, so nobody dies or runs dry.</remarks>
public class BattleBenchmark : IBenchmark
{
    const int Players = 150, Casters = 40, Monsters = 20, Duskcap = 304, Gold = 1;
    const int Second = Stage.MaxFramesPerSecond, WarmUp = 20 * Second, Measured = 300 * Second;
    /// <summary>
    /// At 60 frames a second this gives an exchange of hits every 6 frames and a drop every 15.
    /// Four drops a second with 40 lying means that each lies for ten seconds.
    /// </summary>
    const int FramesPerNumber = Second / 10, FramesPerDrop = Second / 4, DropsLying = 40;
    const long FirstDropID = 1_000_000;

    /// <summary>
    /// The fixed seed repeats the same sequence of draws in each run, which keeps runs comparable.
    /// </summary>
    readonly Random random = new(1);
    PracticeServer server = null!;
    List<ResourceSkill> skills = [];
    List<MovableUnit> casters = [], monsters = [];

    public virtual string Name => "battle";

    protected virtual int ChatLinesPerSecond => 20;

    public IEnumerable<Figure> Measure()
    {
        using var renderer = new OffscreenRenderer();
        using var world = new CrowdedWorld(new Stage { Renderer = renderer });
        server = world.Server;
        world.LogIn();
        world.Gather(Players);
        world.EnterLargeMap();
        world.WaitForOthers(Players);
        server.Command(CrowdedWorld.Runner, $"//spawn {Duskcap} {Monsters}");
        skills = ResourceManager.Get()
            .GetSkillsByMatching(skill => skill is { job: > 0, skillType: ResourceSkill.SkillType.ATTACK });
        world.StartRunning();

        double[] times = new double[Measured];
        long garbage = 0, castersInView = 0, heap = 0;
        int collections = 0;
        for (int frame = 0; frame < WarmUp + Measured; frame++)
        {
            // The baseline is taken after the warm-up, so that what loads or fills up in the first
            // twenty seconds does not count as growth. The collection count is read after the
            // forced collection, which therefore stays out of it.
            if (frame == WarmUp)
            {
                heap = GC.GetTotalMemory(forceFullCollection: true);
                collections = GC.CollectionCount(GC.MaxGeneration);
            }

            StageFight(frame);
            // Clearing the cost after the fight is staged keeps the making of the messages out of
            // the frame's time and garbage.
            world.Spent = default;
            world.Run();
            if (frame < WarmUp)
                continue;
            times[frame - WarmUp] = world.Spent.Milliseconds;
            garbage += world.Spent.Garbage;
            castersInView += casters.Count(unit => !unit.isOutOfScreen);
        }

        // The count is read before the next line forces a collection of its own.
        collections = GC.CollectionCount(GC.MaxGeneration) - collections;
        double growth = (GC.GetTotalMemory(forceFullCollection: true) - heap) / 1e6;
        // The percentiles are read by index from the sorted times: of 18,000 frames, the median is
        // at 9,000 and the 99 in 100 mark at 17,820.
        Array.Sort(times);
        return
        [
            new Figure(
                $"median frame with {Players} players, {Casters} casting ({castersInView / Measured} of them in view)",
                times[Measured / 2], "ms", 3),
            new Figure("the slowest of the best 99 in 100 such frames", times[Measured * 99 / 100], "ms", 8),
            new Figure($"full collections in five minutes, at {garbage / Measured} bytes a frame", collections, "times", 0),
            new Figure($"growth of the heap meanwhile, at {ChatLinesPerSecond} chat lines a second", growth, "MB", 2),
        ];
    }

    /// <summary>The players nearest to the runner each cast once a second, one after another.</summary>
    void StageFight(int frame)
    {
        var me = MyPlayerUnit.Get()!;
        // The runner moves on, so the nearest units are looked up again every second. Frame 0 does
        // so too, which fills both lists before the lines below index them.
        if (frame % Second == 0)
        {
            var nearest = CrowdedWorld.Scene.unitList.Order(Comparer<MovableUnit>.Create(me.CompareUnitsByDistanceFromMe));
            casters = [.. nearest.Where(unit => unit != me && unit.gs_tunit!.type == UnitType.PLAYER).Take(Casters)];
            monsters = [.. nearest.Where(unit => unit.gs_tunit!.type == UnitType.ENEMY).Take(Monsters)];
        }

        // This needs at least one monster in the list, as the index into an empty one would fail.
        var victim = monsters[random.Next(monsters.Count)];
        // One caster acts per frame: at 60 frames a second, the 40 casters take frames 0 to 39 of
        // each second and the other 20 frames have no cast.
        if (frame % Second < casters.Count)
            Cast(casters[frame % Second], skills[random.Next(skills.Count)], victim);
        if (frame % FramesPerNumber == 0)
        {
            Hit(me, victim, skills[0]);
            Hit(victim, me, skills[0]);
        }

        // The index is drawn from the full 40, so the list must hold that many. A caster without a
        // record says nothing.
        if (IsChatDue(frame) && casters[random.Next(Casters)].gs_tunit is { } talker)
            Talk(talker, $"Hit {frame}");
        if (frame % FramesPerDrop == 0)
            Drop(FirstDropID + frame / FramesPerDrop, victim.gs_position);
    }

    /// <summary>
    /// A line is due when the running total of whole lines goes up in this frame. With 20 lines at
    /// 60 frames, frame 2 is the first, as 3 * 20 / 60 is 1 and 2 * 20 / 60 is 0. One line a frame
    /// is the most it can give.
    /// </summary>
    bool IsChatDue(int frame) => (frame + 1) * ChatLinesPerSecond / Second > frame * ChatLinesPerSecond / Second;

    void Talk(TUnit talker, string text) => Push(new Say
    {
        chat_message_type = ChatMessageType.LOCAL,
        player_id = talker.playerID,
        unit_id = talker.id,
        player_name = talker.name,
        text = text,
    });

    void Cast(MovableUnit caster, ResourceSkill skill, MovableUnit victim)
    {
        // A skill without an aim is placed at the caster himself, any other at the victim.
        var point = skill.aimType == ResourceSkill.AimType.NONE ? caster.MidHeightPoint : victim.MidHeightPoint;
        var cast = new UseSkill.Result
        {
            unit_id = caster.gs_id,
            skill_id = skill.id,
            pos_x = point.X,
            pos_y = point.Y,
            dir_x = caster.gs_direction.X,
            dir_y = caster.gs_direction.Y,
        };
        cast.random_tiles.AddRange(Enumerable.Range(0, skill.RandomCount));
        if (skill.aimType == ResourceSkill.AimType.UNIT)
            cast.targets.Add(victim.gs_id);
        Push(cast);
        Hit(caster, victim, skill);
    }

    void Hit(MovableUnit attacker, MovableUnit victim, ResourceSkill skill)
    {
        var record = victim.gs_tunit!;
        Push(new UnitAttacked
        {
            senderID = attacker.gs_id,
            targetID = record.id,
            skillDataID = skill.id,
            damage = random.Next(1, 500),
            damageType = random.Next(10) == 0 ? Constants.DamageType.CRITICAL : Constants.DamageType.NORMAL,
        });
        // The new health does not follow from the damage: it is drawn from the upper half, so 50
        // to 99 for a maximum of 100.
        Push(new UnitMpHpUpdated { unit_id = record.id, hp = random.NextInt64(record.maxHP / 2, record.maxHP), mp = record.mp });
    }

    void Drop(long id, Vector2 place)
    {
        var item = new TItem { data_id = Gold, count = 5 };
        var drop = new TDropItem { id = id, type = DropType.ITEM, item = item, pos_x = place.X, pos_y = place.Y };
        Push(new DropItemAdded { dropItem = drop, erupt = true });
        // Each drop takes away the one 40 before it, which keeps the number on the ground level.
        // The first 40 removals name drops that were never added.
        Push(new DropItemRemoved { drop_item_id = id - DropsLying });
    }

    void Push(ProtoBuf.IExtensible record) => server.Push(CrowdedWorld.Runner, record);
}
