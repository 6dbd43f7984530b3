using System.Collections;

namespace Orvane.Engine;

/// <summary>An iterator that runs a step at a time, and the handle to stop it or to wait for it.</summary>
public sealed class Routine
{
    /// <summary>Sums of frame times are not exact, and a wait of one second should not take 61 frames.</summary>
    const double Slack = 1e-4;

    readonly Stage stage;
    readonly Stack<IEnumerator> nested = new(1);
    object? awaited;
    double due;
    long pausedInFrame;
    bool isStepping;

    internal Routine(Stage stage, IEnumerator steps, Component? owner)
    {
        this.stage = stage;
        Owner = owner;
        owner?.RunningRoutines += 1;
        nested.Push(steps);
    }

    /// <summary>It ran to its end, failed or was stopped.</summary>
    public bool IsDone { get; private set; }

    internal Component? Owner { get; }

    internal bool WaitsForEndOfFrame => awaited == Wait.EndOfFrame;

    /// <summary>The steps of doing one thing later.</summary>
    public static IEnumerator Delayed(float seconds, Action action)
    {
        yield return Wait.Seconds(seconds);
        action();
    }

    /// <summary>Ends the routine and runs its finally blocks. One that stops itself goes on to its next yield.</summary>
    public void Stop()
    {
        if (!IsDone)
            Owner?.RunningRoutines -= 1;
        IsDone = true;
        while (!isStepping && nested.TryPop(out var steps))
        {
            try
            {
                (steps as IDisposable)?.Dispose();
            }
            catch (Exception error)
            {
                Log.Error("A routine failed while it was stopped", error);
            }
        }
    }

    /// <summary>Runs steps until the routine has to wait.</summary>
    internal void Resume()
    {
        isStepping = true;
        bool failed = false;
        try
        {
            while (!IsDone && nested.Count > 0 && IsReady())
                Step();
        }
        catch (Exception error)
        {
            Log.Error($"A routine of {Owner?.GetType().Name ?? "the stage"} failed", error);
            failed = true;
        }

        isStepping = false;
        if (failed || IsDone || nested.Count == 0)
            Stop();
    }

    internal void ResumeAtEndOfFrame()
    {
        awaited = null;
        Resume();
    }

    bool IsReady() => awaited switch
    {
        null => true,
        Wait { Condition: { } condition } => condition(),
        Wait wait => wait != Wait.EndOfFrame && stage.FrameCount > pausedInFrame && NowFor(wait) + Slack >= due,
        Routine other => other.IsDone,
        Task task => task.IsCompleted,
        _ => throw new InvalidOperationException($"A routine cannot wait for a {awaited.GetType().Name}."),
    };

    void Step()
    {
        awaited = null;
        var steps = nested.Peek();
        if (!steps.MoveNext())
        {
            nested.Pop();
        }
        else if (steps.Current is IEnumerator inner)
        {
            nested.Push(inner);
        }
        else
        {
            awaited = steps.Current ?? Wait.Frame;
            pausedInFrame = stage.FrameCount;
            if (awaited is Wait wait)
                due = NowFor(wait) + wait.Duration;
        }
    }

    double NowFor(Wait wait) => wait.IsReal ? stage.Unscaled : stage.Now;
}
