namespace Orvane.Tests;

/// <summary>Gives each test a stage of its own, and fails it if it logs an error that it did not expect.</summary>
public abstract class StageTest : IDisposable
{
    readonly LogCapture log = new();
    readonly List<string> expectedErrors = [];
    int errorsSeen;

    protected StageTest() => Stage = new Stage(Window) { SoundDevice = Speakers };

    protected HeadlessWindow Window { get; } = new();

    protected Stage Stage { get; private set; }

    protected IReadOnlyList<string> Warnings => log.Warnings;

    /// <summary>For a test that listens. It is read before the derived class's constructor runs.</summary>
    protected virtual ISoundDevice? Speakers => null;

    public virtual void Dispose()
    {
        Stage.Dispose();
        log.Dispose();
        string[] errors = TakeErrors();
        string[] complaints =
        [
            .. errors.Where(error => !expectedErrors.Exists(error.Contains)).Select(error => $"Logged: {error}"),
            .. expectedErrors.Where(words => !errors.Any(error => error.Contains(words))).Select(words => $"Not logged: {words}"),
        ];
        if (complaints.Length > 0)
            Assert.Fail(string.Join('\n', complaints));
    }

    /// <summary>Ends the program and begins another in the same window. The clock goes on.</summary>
    protected void ReplaceStage()
    {
        Stage.Dispose();
        Stage = new Stage(Window, Stage.Clock) { SoundDevice = Speakers };
    }

    /// <summary>Errors that hold these words do not fail the test. It fails instead if none is logged.</summary>
    protected void ExpectError(string words) => expectedErrors.Add(words);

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
