/*
 * Drives the game with random input until the set number of game minutes is over. Play repeats
 * Act, which does one random deed through Note, and about once a minute calls ComeToRest, which
 * fails unless the player can get back to the world and walk. In one of the two tests the server's
 * answers are also replaced at random while Act runs. A failure lists the seed, the open popups
 * and the latest deeds, so that a run can be followed and tried again.
 */
using ProtoBuf;
using Orvane.Wire;
using Switches = Orvane.Practice.Switches;

namespace Orvane.Tests;

/// <summary>
/// Presses, clicks, types, turns the window and pulls the plug at random, for an hour of the game's time. Now and then a few
/// Escapes have to lead back to a player who can walk. It runs only by hand: <c>scripts/monkey</c>.
/// </summary>
public sealed class MonkeyJourney() : FieldJourney(hasMonsters: true, hasBots: true, hasEvents: true)
{
    const double SecondsBetweenChecks = 60;
    const int MaxEscapes = 15, Remembered = 40;

    static readonly Key[] keys =
    [
        Key.B, Key.M, Key.C, Key.J, Key.N, Key.P, Key.X, Key.Space, Key.Tab, Key.LeftShift, Key.Enter, Key.Escape, Key.F, Key.Q, Key.E,
        Key.R, Key.G, Key.H, Key.V, Key.Y, Key.Digit1, Key.Digit2, Key.Digit3, Key.Up, Key.Down, Key.Left, Key.Right,
    ];

    static readonly Vector2[] sizes = [new(1280, 720), new(720, 1280), new(960, 720), new(1600, 900), new(540, 960)];

    /// <summary>
    /// Seed and length come from the environment, with 1 and 60 as defaults; text that is not a
    /// number throws before the test begins.
    /// </summary>
    readonly int seed = int.Parse(Environment.GetEnvironmentVariable("MONKEY_SEED") ?? "1");
    readonly double minutes = double.Parse(Environment.GetEnvironmentVariable("MONKEY_MINUTES") ?? "60");
    /// <summary>
    /// The latest deeds, oldest first, printed when the run fails.
    /// </summary>
    readonly Queue<string> deeds = [];
    /// <summary>
    /// Names of the popup types that were open after some deed, reported at the end to show how far
    /// the run got.
    /// </summary>
    readonly HashSet<string> seen = [];
    readonly OffscreenRenderer skipping = new() { SkipsFrames = true };
    Random random = null!;

    /// <summary>
    /// Both are needed: the terrain has to be loaded and the player's own unit has to exist.
    /// </summary>
    static bool IsInWorld => Scene_Game.Get() is { terrain.Loaded: true } && MyPlayerUnit.Get() != null;

    [Fact(Explicit = true)]
    public void NothingBreaksUnderRandomHands() => Play(isServerMad: false);

    /// <summary>The server may be complained of then, but the player gets back to the world once it answers sensibly.</summary>
    [Fact(Explicit = true)]
    public void RandomAnswersLeaveAWayBack() => Play(isServerMad: true);

    void Play(bool isServerMad)
    {
        random = new Random(seed);
        EnterWorld();
        Command("//veteran");
        Command("//clan 5");
        Pass(5);
        // The records have a generator of their own, so the number of values that go into one does
        // not shift the choice of deeds.
        var records = new RandomRecords(new Random(seed), [Ann.gs_id, Scene.unitList[0].gs_id, 1]);
        // The end is in game seconds, not real ones. As next starts at 0, the first check follows
        // the first deed.
        for (double end = Time.Unscaled + minutes * 60, next = 0; Time.Unscaled < end;)
        {
            // Answers are distorted only during a deed that starts in the world. It is switched
            // off again right after, so ComeToRest deals with a server that answers sensibly.
            Server.Switches.Distort = isServerMad && IsInWorld ? answer => Distort(answer, records) : null;
            Act();
            Server.Switches.Distort = null;
            seen.UnionWith(Shell.popups.Select(static open => open.GetType().Name));
            // The errors are taken in both modes, but fail the run only if the server was sane.
            if (TakeErrors() is [var error, ..] && !isServerMad)
                Fail($"Logged: {error}");
            if (Time.Unscaled < next)
                continue;
            ComeToRest(moved: isServerMad);
            next = Time.Unscaled + SecondsBetweenChecks;
        }
        TestContext.Current.SendDiagnosticMessage($"Seed {seed} opened {seen.Count} screens: {string.Join(", ", seen.Order())}");
    }

    protected override void Frame()
    {
        // Set before each frame, so another renderer put on the stage lasts only until the next
        // one.
        Stage.Renderer = skipping;
        base.Frame();
    }

    /// <summary>
    /// About half of the answers are swapped for a random record of the same type, which is the
    /// type the asker waits for. Login and logout are spared.
    /// </summary>
    IExtensible Distort(IExtensible answer, RandomRecords records) =>
        answer is LoginResult or Logout.Result || random.Next(2) == 0 ? answer : records.Make(answer.GetType());

    void Act()
    {
        if (!IsInWorld)
        {
            ReturnToWorld();
            return;
        }
        // Of 100 draws, 62 click a control, 10 click anywhere, 16 press a key, 3 each drag, turn
        // the wheel or type, 2 resize and 1 unplugs. When no control can be clicked, the first 62
        // become clicks anywhere.
        int choice = random.Next(100);
        if (choice < 62 && Controls() is { Count: > 0 } controls)
            ClickOn(controls[random.Next(controls.Count)]);
        else if (choice < 72)
            Note("click", Click, Somewhere());
        else if (choice < 88)
            Note("press", key => Press(key), keys[random.Next(keys.Length)]);
        else if (choice < 91)
            Note("drag", to => Drag(Somewhere(), to), Somewhere());
        else if (choice < 94)
            Note("wheel", notches => Wheel(Somewhere(), notches), random.Next(-3, 4));
        else if (choice < 97)
            Note("type", Type, random.Next(2) == 0 ? "Ann" : "-1");
        else if (choice < 99)
            Note("resize", size => Window.Size = size, sizes[random.Next(sizes.Length)]);
        else
            Note("unplug", seconds => PullThePlug(seconds), random.Next(1, 5));
        Pass(random.NextDouble() * 0.8);
    }

    void Note<T>(string deed, Action<T> act, T with)
    {
        // Noted before it is done, so the deed that breaks something is the last in the list.
        deeds.Enqueue($"{Time.Unscaled:0} {deed} {with}");
        if (deeds.Count > Remembered)
            deeds.Dequeue();
        act(with);
    }

    void ClickOn(Control control) =>
        Note($"click {control.Object}", Click, control.Rect.World.Center);

    /// <summary>Hands off the settings of the account: she would be somebody else, or gone.</summary>
    List<Control> Controls() =>
    [
        .. Stage.FindAll<Control>().Where(
            control => control is { IsUsable: true } && IsInView(control) && !$"{control.Object}".Contains("pageAccount")),
    ];

    /// <summary>
    /// The centre is what ClickOn clicks, so a control that is only partly visible counts if its
    /// centre is in the window.
    /// </summary>
    bool IsInView(Control control) => new Rect(Vector2.Zero, Window.Size).Contains(control.Rect.World.Center);

    Vector2 Somewhere() => new Vector2(random.NextSingle(), random.NextSingle()) * Window.Size;

    void PullThePlug(double seconds)
    {
        Server.Stop();
        Pass(seconds);
        Server.Start();
    }

    /// <summary>Wherever the hands have led, a player gets back to the world, and walks.</summary>
    /// <param name="moved">Another field clears up what a mad server has said of her.</param>
    void ComeToRest(bool moved)
    {
        deeds.Enqueue("come to rest");
        Focus.Current.Give(null);
        // Each turn waits two seconds and then makes one move: back to the world, OK on an alert,
        // or Escape. The loop ends early once she is in the world with nothing blocking or
        // loading.
        for (int presses = 0; presses < MaxEscapes && !(IsInWorld && !Shell.IsBlockControl && !Shell.isLoading); presses++)
        {
            Pass(2);
            if (!IsInWorld)
                ReturnToWorld();
            else if (Shell.GetPopup<Popup_Alert>() != null && Sees("OK"))
                Click("OK");
            else
                Press(Key.Escape);
        }
        // The loop may also have ended because its turns ran out, so the state is tested again.
        if (!IsInWorld || Shell.IsBlockControl || Shell.isLoading)
            Fail("No way back to the world");

        if (moved)
        {
            // Town leads to Meadow and any other map to Town, so the field really changes.
            Server.Teleport("Ann", Server.MapOf("Ann") == Town ? Meadow : Town);
            WaitForField();
        }
        Command("//heal");
        Scene.gs_isEditing = false;
        var start = Ann.gs_position;
        // One direction that moves her at all is enough, so an obstacle on one side is no failure.
        foreach (var key in (Key[])[Key.Left, Key.Up, Key.Right, Key.Down, Key.Left])
        {
            // Somebody may have invited her in the meantime.
            if (Shell.IsBlockControl)
                Press(Key.Escape);
            Hold(key, 0.7);
            if (Ann.gs_position != start)
                return;
        }
        Fail("She cannot walk");
    }

    void ReturnToWorld()
    {
        // The first label in this order that can be seen wins: with both OK and Start in view, OK
        // is clicked, as a message has to go before what lies behind it.
        string? way = new[] { "OK", "Play", PracticeServer.GroupName, "Start" }.FirstOrDefault(Sees);
        if (way != null)
            Click(way);
        else
            Press(Key.Escape);
        Pass(3);
    }

    /// <summary>
    /// The picture is taken while the message is put together, so it shows the screen at the moment
    /// of failure.
    /// </summary>
    void Fail(string complaint) => Assert.Fail(
        $"{complaint} (seed {seed}, {string.Join(", ", Shell.popups)})\n{string.Join('\n', deeds)}\n{SavePicture($"seed{seed}")}");
}
