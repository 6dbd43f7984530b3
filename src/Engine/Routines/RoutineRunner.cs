using System.Collections;

namespace Orvane.Engine;

/// <summary>Steps the routines of a stage, in the order in which they were started.</summary>
public sealed class RoutineRunner(Stage stage)
{
    readonly List<Routine> running = [];

    /// <summary>Runs the first step now. With an owner, the routine ends when that is hidden or destroyed.</summary>
    public Routine Start(IEnumerator steps, Component? owner = null)
    {
        var routine = new Routine(stage, steps, owner);
        running.Add(routine);
        routine.Resume();
        return routine;
    }

    /// <summary>Stops the routines of one owner, or all there are.</summary>
    internal void StopAll(Component? owner = null)
    {
        for (int i = 0, count = running.Count; i < count; i++)
        {
            if (owner == null || running[i].Owner == owner)
                running[i].Stop();
        }
    }

    internal void RunFrame()
    {
        running.RemoveAll(static routine => routine.IsDone);
        for (int i = 0, count = running.Count; i < count; i++)
            running[i].Resume();
    }

    internal void RunEndOfFrame()
    {
        for (int i = 0, count = running.Count; i < count; i++)
        {
            if (running[i].WaitsForEndOfFrame)
                running[i].ResumeAtEndOfFrame();
        }
    }
}
