namespace Orvane.Tests;

/// <summary>Gives each test a stage of its own, and fails it if it logs an error that it did not expect.</summary>
public abstract class StageTest : IDisposable
{
    readonly LogCapture log = new();
    int errorsSeen;

    protected StageTest() => Stage = new Stage(Window);

    protected HeadlessWindow Window { get; } = new();

    protected Stage Stage { get; private set; }

    protected IReadOnlyList<string> Warnings => log.Warnings;

    public virtual void Dispose()
    {
        Stage.Dispose();
        log.Dispose();
        Assert.Empty(TakeErrors());
    }

    /// <summary>Ends the program and begins another in the same window. The clock goes on.</summary>
    protected void ReplaceStage()
    {
        Stage.Dispose();
        Stage = new Stage(Window, Stage.Clock);
    }

    /// <summary>The errors logged since the last call; they now count as expected.</summary>
    protected string[] TakeErrors()
    {
        string[] errors = [.. log.Errors.Skip(errorsSeen)];
        errorsSeen += errors.Length;
        return errors;
    }

    /// <summary>The bytes that so many frames allocate, after as many to warm up.</summary>
    protected long GarbageOf(int frames)
    {
        Stage.Step(frames);
        long before = GC.GetAllocatedBytesForCurrentThread();
        Stage.Step(frames);
        return GC.GetAllocatedBytesForCurrentThread() - before;
    }
}
