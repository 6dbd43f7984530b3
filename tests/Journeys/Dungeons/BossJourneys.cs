/*
 * Calls a boss and its servant into the daily dungeon and watches for what the fight must show:
 * clock, sign, cry, marked blow and fury. From the cry on, the waits go through Survives, which
 * heals Ann, so that her death does not end the run before the awaited thing is seen.
 */
using Orvane.Formats;
using Orvane.Practice;

namespace Orvane.Tests;

/// <summary>What only a fight against a boss shows.</summary>
public sealed class BossJourneys : DungeonJourney
{
    const int Ashmaw = 62011, Clinker = 62021;

    [Fact]
    public void ABossHasAClockAndASignCriesOutStrikesHeavilyAndInItsFuryHitsItsOwn()
    {
        EnterAs(Job.WARRIOR, level: 30);
        Open("Daily dungeon");
        EnterBy("Free entry");
        var servant = Call(Clinker).gs_tunit!;
        var boss = Call(Ashmaw);
        Ann.SetManualTargetUnit(boss);

        WaitUntil(() => Stage.FindAll<Panel_Timer>().Any(timer => timer.IsActive), 5, "There is no clock");
        var sign = boss.gs_resUnit!.minimapIcon!.icon.Get();
        Assert.Contains(Stage.FindAll<Image>(), mark => mark.Enabled && mark.Sprite == sign);
        SavePicture("clock");

        WaitUntil(Survives(() => Sees("Karum vesh!")), 20, "It did not cry out");
        SavePicture("cry");
        WaitUntil(Survives(() => Stage.FindAll<UIDamageObject>().Any(IsMarked)), 20, "No blow was marked");
        Pass(0.3);
        SavePicture("heavy");

        // Three quarters of its full health are taken at once, so at most a quarter is left; in
        // that state its blows must reach the servant too.
        Server.With("Ann", ann => ann.Field.UnitOf(boss.gs_id)!.Hurt(ann, new((int)(boss.gs_tunit!.maxHP * 0.75)), 0));
        WaitUntil(Survives(() => servant.hp < servant.maxHP), 30, "It spares its servant");
        SavePicture("fury");
    }

    static bool IsMarked(UIDamageObject number) => number.IsActive && number.Object.Find("imgHazard")!.ActiveSelf;

    /// <summary>The dungeon has monsters of its own, which may come at any time.</summary>
    MovableUnit Call(int kind)
    {
        Command($"//spawn {kind}");
        WaitUntil(() => Scene.unitList.Exists(unit => unit.gs_resUnit?.id == kind));
        return Scene.unitList.Find(unit => unit.gs_resUnit?.id == kind)!;
    }

    /// <summary>She is healed all the while.</summary>
    Func<bool> Survives(Func<bool> condition) => () =>
    {
        // Runs at each poll, before the condition is looked at, so healing goes on for as long as
        // the wait does.
        Server.With("Ann", ann => ann.Heal(ann.MaxHP));
        return condition();
    };
}
