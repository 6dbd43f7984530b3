namespace Orvane;

/// <summary>
/// The size of the process while running through a crowd on the large map, by day and by night, with sound, and in the real
/// window where there is a display. The practice server and all the crowd's connections are in it too.
/// </summary>
public sealed class MemoryBenchmark : IBenchmark
{
    const int Others = 150, Frames = 900;
    const double Megabyte = 1 << 20;

    public string Name => "memory";

    public bool NeedsRealDrawing => true;

    public IEnumerable<Figure> Measure()
    {
        using var window = OpenWindow();
        using var offscreen = window == null ? new OffscreenRenderer() : null;
        using var speakers = SdlSoundDevice.Open();
        using var world = new CrowdedWorld(
            new Stage(window) { Renderer = window?.Renderer ?? offscreen, SoundDevice = speakers });
        ScreenWarmUp.Begin();
        world.LogIn();
        world.Gather(Others);
        world.EnterLargeMap();
        world.WaitForOthers(Others);
        world.StartRunning();
        long most = 0;
        for (int frame = 0; frame < Frames; frame++)
        {
            if (frame == Frames / 2)
                DayNightCycle.Get()!.SetSeconds(0);
            world.Run();
            most = Math.Max(most, Environment.WorkingSet);
        }
        return [new($"most memory among {Others} players, {(window == null ? "without a" : "in the")} window", most / Megabyte,
            "MB", 325)];
    }

    static DesktopWindow? OpenWindow()
    {
        try
        {
            return new DesktopWindow("Orvane", PlayCommand.FirstSize);
        }
        catch (DisplayException)
        {
            return null;
        }
    }
}
