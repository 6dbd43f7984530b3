using System.Runtime.CompilerServices;
using Orvane.Practice;

namespace Orvane.Tests;

/// <summary>A journey into what the list of dungeons offers, and back to the meadow.</summary>
public abstract class DungeonJourney(bool hasBots = false) : FightJourney(isSaved: true, hasBots: hasBots)
{
    protected void Open(string entry)
    {
        Press(Key.X);
        Click("Dungeons");
        Click(entry);
        Pass(0.4);
    }

    /// <summary>Presses what leads into another run, and waits for that to begin.</summary>
    protected void EnterBy(string button)
    {
        long before = Room.id;
        Click(button);
        WaitUntil(() => Room.id != before && Room.state == Room.State.PLAYING, 15, "The run did not begin");
    }

    protected void AssertPlaysOn()
    {
        WaitUntil(() => Room.Get()?.troom.mapID == Meadow, 30, "She did not come back");
        Pass(4);
        var start = Ann.gs_position;
        Hold(Key.D, 0.3);
        Assert.NotEqual(start, Ann.gs_position);
        Assert.Empty(Server.With("Ann", player => player.Server.World.Instances<DungeonRun>().ToList()));
    }

    /// <summary>Loses the run under way and 99 more. Afterwards no room, no result and no crowd of monsters may be left.</summary>
    protected void LoseAHundredRuns<TResult>(string defeat, string leave) where TResult : UIPopup
    {
        List<WeakReference> used = [];
        for (int run = 0; run < 100; run++)
        {
            WaitUntil(() => Scene.unitList.Count > 3);
            NoteMonsters(used);
            Command("//lose");
            WaitFor(defeat);
            NoteRoomAndResult<TResult>(used);
            Received.Clear();
            if (run < 99)
                EnterBy("Try again");
        }
        Click(leave);
        AssertPlaysOn();

        GC.Collect();
        var kept = used.Select(thing => thing.Target).OfType<object>().Distinct().ToList();
        Assert.DoesNotContain(kept, thing => thing is not MovableUnit);
        Assert.InRange(kept.Count(unit => unit != Ann), 0, UnitObjectPooling.PRELOAD_UNITCOUNT);
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    static void NoteMonsters(List<WeakReference> used) => used.AddRange(Scene.unitList.Select(unit => new WeakReference(unit)));

    [MethodImpl(MethodImplOptions.NoInlining)]
    static void NoteRoomAndResult<TResult>(List<WeakReference> used) where TResult : UIPopup =>
        used.AddRange([new(Room), new(Shell.GetPopup<TResult>())]);
}
