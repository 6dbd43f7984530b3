namespace Orvane.Tests;

/// <summary>
/// The player's hands and eyes. Every act goes in as the window's events and is followed by frames; what is read is what the
/// screen shows. A text matches when it is equal, or else when it is contained; "[close]" is the symbol of that name.
/// </summary>
public abstract class PlayedTest : StageTest
{
    const int DragFrames = 6;
    const float SpotSize = 40;
    const double SecondsToLook = 1;

    Vector2 lastClick;

    /// <summary>All that can be read now, the topmost last.</summary>
    protected IReadOnlyList<string> Texts => [.. ScreenReader.Read(Stage).Select(seen => seen.Text)];

    /// <summary>One frame, and whatever has to follow it.</summary>
    protected virtual void Frame() => Stage.Step();

    protected void Frames(int count)
    {
        for (int i = 0; i < count; i++)
            Frame();
    }

    /// <summary>Lets so many seconds of the game pass, which takes no real ones.</summary>
    protected void Pass(double seconds) => Frames((int)Math.Round(seconds * Stage.MaxFramesPerSecond));

    protected bool Sees(string text) => Find(text) != null;

    /// <summary>Plays until the text is on the screen, and fails with a picture if it does not come.</summary>
    protected Seen WaitFor(string text, double seconds = 5)
    {
        // What the test has just opened has no place before its first frame.
        Frame();
        WaitUntil(() => Sees(text), seconds, $"\"{text}\" did not appear");
        return Find(text)!;
    }

    /// <summary>Also gives the player the moment that it takes to see what has opened by itself.</summary>
    protected Seen Notice(string text, double seconds = 5)
    {
        WaitFor(text, seconds);
        WaitUntil(() => !Stage.FindAll<Unsolicited>().Any(static window => window is { IsActive: true, IsTooNew: true }));
        return Find(text)!;
    }

    protected void WaitUntilGone(string text, double seconds = 5) =>
        WaitUntil(() => !Sees(text), seconds, $"\"{text}\" did not go");

    protected void WaitUntil(Func<bool> isDone, double seconds = 5, string complaint = "It did not happen")
    {
        for (double deadline = Time.Unscaled + seconds; !isDone(); Frame())
        {
            if (Time.Unscaled >= deadline)
                Assert.Fail(
                    $"{complaint} within {seconds} s. On the screen: {string.Join(" | ", Texts)}\n{SavePicture("failed")}");
        }
    }

    /// <summary>
    /// Waits for the text and clicks on it. Whatever lies on top there gets the click, as it would from a player. They look first at
    /// what has come up where they clicked before.
    /// </summary>
    protected void Click(string text)
    {
        if (Vector2.Distance(Notice(text).At, lastClick) < SpotSize)
            Pass(SecondsToLook);
        Click(WaitFor(text).At);
    }

    protected void Click(Vector2 pixel)
    {
        lastClick = pixel;
        Act(InputEvent.Move(pixel), InputEvent.Down(pixel), InputEvent.Up(pixel));
    }

    /// <summary>A click in the middle of which something happens.</summary>
    protected void Click(Vector2 pixel, Action meanwhile)
    {
        lastClick = pixel;
        Act(InputEvent.Move(pixel), InputEvent.Down(pixel));
        meanwhile();
        Pass(0.5);
        Act(InputEvent.Up(pixel));
    }

    protected void Hover(string text) => Act(InputEvent.Move(WaitFor(text).At));

    protected void Drag(Vector2 from, Vector2 to) => Act(
    [
        InputEvent.Move(from), InputEvent.Down(from),
        .. Enumerable.Range(1, DragFrames).Select(step => InputEvent.Move(Vector2.Lerp(from, to, (float)step / DragFrames))),
        InputEvent.Up(to),
    ]);

    /// <param name="notches">Up is positive.</param>
    protected void Wheel(Vector2 pixel, float notches) =>
        Act(InputEvent.Move(pixel), InputEvent.Wheel(pixel, new Vector2(0, notches)));

    /// <summary>One key after the other.</summary>
    protected void Press(params Key[] keys) =>
        Act([.. keys.SelectMany(key => new[] { InputEvent.KeyDown(key), InputEvent.KeyUp(key) })]);

    protected void Hold(Key key, double seconds)
    {
        Stage.Input.Post(InputEvent.KeyDown(key));
        Pass(seconds);
        Act(InputEvent.KeyUp(key));
    }

    protected void Type(string text) => Act(InputEvent.Typed(text));

    /// <summary>From landscape to portrait, or back.</summary>
    protected void TurnWindow()
    {
        Window.Size = new Vector2(Window.Size.Y, Window.Size.X);
        Frames(3);
    }

    /// <summary>Draws the current frame into artifacts/pictures.</summary>
    /// <returns>The file.</returns>
    protected string SavePicture(string name)
    {
        string folder = Directory.CreateDirectory(Path.Combine(AppContext.BaseDirectory, "../../../pictures")).FullName;
        string file = Path.Combine(folder, $"{TestContext.Current.TestMethod?.MethodName}-{name}.png");
        using var renderer = new OffscreenRenderer();
        renderer.Capture(Stage).SavePng(file);
        return file;
    }

    Seen? Find(string text)
    {
        var seen = ScreenReader.Read(Stage);
        return seen.FindLast(thing => thing.Text == text) ?? seen.FindLast(thing => thing.Text.Contains(text));
    }

    // One event in each frame, after one in which a new screen takes the keyboard.
    protected void Act(params InputEvent[] events)
    {
        Frame();
        foreach (var happened in events)
        {
            Stage.Input.Post(happened);
            Frame();
        }
    }
}
