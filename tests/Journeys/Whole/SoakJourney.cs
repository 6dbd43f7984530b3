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

    static readonly int[] Houses = [Inn, 1202, 1203, Smithy, 1205];
    static readonly int[] Tour = [.. Houses.SelectMany(house => new[] { house, Town }), Meadow, Barrow, Meadow, Village, Meadow, Town];

    static readonly string[] Reported = [nameof(Texture), "AtlasPage", nameof(SceneObject), nameof(Routine)];

    /// <summary>What fills as more of the game is seen, and the most that one of its holders can have.</summary>
    static readonly (string Part, string Whole, int Most)[] Bounded =
    [
        ("SpriteAtlas.packed", "AtlasPage", 4096),
        ("Atlas.slots", "AtlasPage", 4096),
        ("Skyline.ledges", "AtlasPage", 512),
        // One for each of its states, once a widget has been in that.
        ("SkinFace", nameof(Skin), 2 * (int)SkinState.Wrong),
        ("UnitSkin.childSlots", nameof(SkinSlot), 1),
        ("MyPlayer._completeAchievementDic", nameof(ResourceAchievement), 1),
        // A table of the game data is read when it is first asked, and once; most have an entry or two.
        ("Table.parsed", "Table", 4),
        ("Table.parsed (bytes)", "Table", 160),
        // Room for a few buffs, which a pooled unit keeps.
        ("UnitStarter._buffs (bytes)", nameof(UnitStarter), 64),
        // An average text is short, and those of pooled labels stay until the next.
        ("TextBlock.letters", nameof(TextBlock), 10),
        ("TextBlock.bodies", nameof(TextBlock), 10),
        ("TextBlock.outlines", nameof(TextBlock), 10),
        ("TextBlock.lines", nameof(TextBlock), 2),
        ("TextBlock.chars (bytes)", nameof(TextBlock), 64),
    ];

    readonly OffscreenRenderer drawing = new(), skipping = new() { SkipsFrames = true };
    int frames, rounds;

    /// <summary>What grows by one a round shows only after several rounds.</summary>
    protected override double Pace => 0.4;

    static Outfit Dress(int number) => Outfit.Mixed(number % CrowdSize) with { Hat = 20011, Shield = 22001, Cape = 23000 };

    /// <summary>Logging out sweeps much away, so here nobody does.</summary>
    [Fact(Explicit = true)]
    public void ALongSittingLeavesNothingBehind() => Play(logsOut: false);

    [Fact(Explicit = true)]
    public void LoginsLeaveNothingBehind() => Play(logsOut: true);

    protected override void Frame()
    {
        Stage.Renderer = frames++ % DrawnOneIn == 0 ? drawing : skipping;
        base.Frame();
    }

    void Play(bool logsOut)
    {
        using var trimming = ProcessMemory.KeepNativeHeapSmall();
        Server.Switches.AreMonstersPeaceful = true;
        EnterWorld();
        BecomeVeteran();
        FillChat();
        List<Dictionary<string, long>> counts = [];
        for (double end = Time.Unscaled + HalfAnHour; Time.Unscaled < end; counts.Add(TakeStock()))
            PlayRound(logsOut);

        var grown = Census.Growing(counts).FindAll(line => !IsWithinBounds(line.Split(':')[0], counts[^1]));
        Assert.True(grown.Count == 0, $"There is more and more of:\n{string.Join('\n', grown)}");
        Assert.Empty(Warnings);
    }

    /// <summary>The lines outlive a login. Once the log is full, it forgets one for each new one.</summary>
    static void FillChat()
    {
        for (int line = 0; line <= GameData.PLAYER.CHAT_MESSAGE_MAXCOUNT; line++)
            ChatClient.Get().AddChatMessage(new(ChatMessageType.LOCAL, line, "Tobin", 0, 0, $"Line {line}", Color.White));
    }

    /// <summary>The whole is counted too, so it is named if that grows.</summary>
    static bool IsWithinBounds(string what, Dictionary<string, long> counts) =>
        Array.Exists(Bounded, bound => bound.Part == what && counts[what] <= bound.Most * counts[bound.Whole]);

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
        LoseServer();
        Pass(10);
    }

    /// <summary>
    /// Strangers every time, so that whatever is kept for each player shows. They come in the same clothes and lack no piece:
    /// the pictures of clothes are kept, and there are more of them than an hour shows.
    /// </summary>
    Crowd Gather(int mapID) =>
        new(Server, CrowdSize, mapID, record => record.clothes = Dress((int)record.id).Clothes(), family: $"Tour{rounds:00}n");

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

    void LoseServer()
    {
        Server.Stop();
        WaitFor("Reconnecting");
        Pass(rounds % 3);
        Server.Start();
        WaitForField();
        WaitUntilGone("Reconnecting");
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
