namespace Orvane.Tests;

/// <summary>
/// An hour of the game's time, in rounds that end alike, so that whatever there is more of after every round is a leak. It takes
/// some minutes and runs only by hand: <c>scripts/soak</c>.
/// </summary>
public sealed class SoakJourney() : ScreenJourney(hasMonsters: true, hasEvents: true)
{
    const double HalfAnHour = 1800, Megabyte = 1 << 20;
    const int CrowdSize = 25, LinesSaid = 4;

    /// <summary>Software drawing of every frame would take the real hour.</summary>
    const int DrawnOneIn = 20;

    static readonly int[] Houses = [Inn, 1202, 1203, 1204, 1205];
    static readonly int[] Tour = [.. Houses.SelectMany(house => new[] { house, Town }), Meadow, Barrow, Meadow, OtherTown, Meadow, Town];

    static readonly string[] Reported = [nameof(Texture), "AtlasPage", nameof(SceneObject), nameof(Routine)];

    /// <summary>The atlases fill with each new face and word, and have limits of their own, which the count of pages shows.</summary>
    static readonly string[] Bounded = ["SpriteAtlas.packed", "Atlas.slots", "AtlasPage.shelves", "Shelf"];

    readonly OffscreenRenderer drawing = new(), skipping = new() { SkipsFrames = true };
    int frames, rounds;

    [Fact(Explicit = true)]
    public void AnHourLeavesNothingBehind()
    {
        using var trimming = ProcessMemory.KeepNativeHeapSmall();
        Server.Switches.AreMonstersPeaceful = true;
        EnterWorld();
        BecomeVeteran();

        // Logging out sweeps much away, so the first half is one sitting.
        string[] grown = [.. GrownInHalfAnHour(logsOut: false), .. GrownInHalfAnHour(logsOut: true)];

        Assert.True(grown.Length == 0, $"There is more and more of:\n{string.Join('\n', grown)}");
        Assert.Empty(Warnings);
    }

    protected override void Frame()
    {
        Stage.Renderer = frames++ % DrawnOneIn == 0 ? drawing : skipping;
        base.Frame();
    }

    List<string> GrownInHalfAnHour(bool logsOut)
    {
        List<Dictionary<string, long>> counts = [];
        for (double end = Time.Unscaled + HalfAnHour; Time.Unscaled < end; counts.Add(TakeStock()))
            PlayRound(logsOut);
        return Census.Growing(counts).FindAll(line => !Bounded.Contains(line.Split(':')[0]));
    }

    void PlayRound(bool logsOut)
    {
        rounds++;
        if (logsOut)
            LogOutAndIn();
        using (Gather(Town))
        using (Gather(Meadow))
        {
            foreach (int mapID in Tour)
            {
                DayNightCycle.Get()?.SetSeconds(Stage.Random.Next(24 * 3600));
                WalkThrough(mapID);
                if (mapID == Meadow)
                    FightAndTalk();
            }
            OpenEverything();
        }
        Pass(2);
        LoseConnection();
        Pass(10);
    }

    /// <summary>Strangers every time, so that whatever is kept for each player shows.</summary>
    Crowd Gather(int mapID) =>
        new(Server, CrowdSize, mapID, record => record.clothes = Outfit.Mixed((int)record.id).Clothes(), family: $"Tour{rounds:00}n");

    /// <summary>Opens them all in both forms of the window, and the notices that come by themselves.</summary>
    void OpenEverything()
    {
        Assert.Empty(OpenScreens());
        TurnWindow();
        Assert.Empty(OpenScreens());
        TurnWindow();
        Shell.ShowToast($"Frame {frames}");
        Shell.ShowCenterLabel($"Frame {frames}");
        Pass(1);
    }

    void FightAndTalk()
    {
        Press(Key.F);
        for (int line = 0; line < LinesSaid; line++)
        {
            Press(Key.Enter);
            Type($"Round {rounds}, line {line}");
            Press(Key.Enter);
            Pass(5);
        }
        Press(Key.F);
    }

    void LoseConnection()
    {
        Server.Stop();
        WaitFor("Reconnecting");
        Pass(rounds % 3);
        Server.Start();
        WaitForField();
        WaitUntilGone("Reconnecting");
    }

    void LogOutAndIn()
    {
        Press(Key.Escape);
        Click("OK");
        OpenCharacterList();
        PlayAs("Ann");
        WaitForWorld();
        Pass(1);
    }

    Dictionary<string, long> TakeStock()
    {
        Received.Clear();
        long process = Environment.WorkingSet, heap = GC.GetTotalMemory(forceFullCollection: true);
        var counts = Census.Take(Stage, drawing);
        Console.WriteLine(FormattableString.Invariant(
            $"{Time.Unscaled / 60,3:0} min: heap {heap / Megabyte:0.0} MB, process {process / Megabyte:0} MB, ")
            + string.Join(", ", Reported.Select(what => $"{what} {counts.GetValueOrDefault(what)}")));
        return counts;
    }
}
