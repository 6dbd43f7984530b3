/*
 * Watches monsters frame by frame under a delayed or uneven network and checks that their seen
 * positions change smoothly. Both tests compare positions before and after each Frame call and
 * judge the longest single step.
 */
namespace Orvane.Tests;

public class MonsterJourneys : Journey
{
    [Fact]
    public void MonstersRoamWithoutJumpsOverABadNetwork()
    {
        EnterWorld("Ann", mapID: Meadow);
        Server.Switches.Jitter = 0.1;
        Server.Switches.Hiccup = 0.15;
        Pass(2);
        var monsters = Scene_Game.Get()!.unitList.FindAll(unit => unit.gs_tunit!.type == UnitType.ENEMY);
        var steps = new List<float>();

        for (int frame = 0; frame < 1800; frame++)
        {
            var places = monsters.ConvertAll(monster => monster.gs_position);
            Frame();
            steps.AddRange(monsters.Zip(places, (monster, place) => Vector2.Distance(monster.gs_position, place)));
        }

        // The upper limit rules out jumps; the lower one proves that something moved, since
        // monsters standing still would pass otherwise.
        Assert.InRange(steps.Max(), 0.5f, 5);
    }

    [Fact]
    public void AMonsterRunsUpSmoothlyAndStrikesFromWhereItIsSeen()
    {
        const int Bristler = 301;
        EnterWorld("Ann", mapID: Meadow);
        Server.Switches.Delay = 0.1;
        var boar = Scene_Game.Get()!.unitList.Find(unit => unit.gs_tunit!.dataID == Bristler)!;
        var ann = MyPlayerUnit.Get()!;
        Server.Teleport("Ann", Meadow, boar.gs_position);
        float longestStep = 0;

        // Stops at the first lost health, or after 1800 frames.
        for (int frame = 0; frame < 1800 && ann.gs_tunit!.hp == ann.gs_tunit.maxHP; frame++)
        {
            var place = boar.gs_position;
            Frame();
            longestStep = Math.Max(longestStep, Vector2.Distance(boar.gs_position, place));
        }

        // Any Bristler may have struck her, so the nearest one counts, not necessarily the one
        // being tracked.
        float nearest = Scene_Game.Get()!.unitList.Where(unit => unit.gs_tunit!.dataID == Bristler)
            .Min(unit => Vector2.Distance(unit.gs_position, ann.gs_position));
        Assert.InRange(longestStep, 0, 5);
        Assert.InRange(nearest, 0, 45);
        // Full health fails too, which catches a loop that ran out without a strike.
        Assert.InRange(ann.gs_tunit!.hp, 1, ann.gs_tunit.maxHP - 1);
        WaitFor($"{ann.gs_tunit.hp}");
    }
}
