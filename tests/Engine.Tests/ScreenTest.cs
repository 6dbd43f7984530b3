namespace Orvane.Tests;

/// <summary>A canvas to build markup on, and a player who acts only through the window's events.</summary>
public abstract class ScreenTest : StageTest
{
    protected ScreenTest() => Canvas = Canvas.Create();

    protected Canvas Canvas { get; }

    protected SceneObject Build(string markup)
    {
        var built = Template.Of(markup).Create(Canvas.Object);
        Stage.Step();
        return built;
    }

    protected SceneObject Part(string name) => Stage.Find(name) ?? throw new KeyNotFoundException(name);

    protected T Part<T>(string name) where T : class => Part(name).Get<T>()!;

    protected Vector2 Middle(string name) => Part(name).Rect.World.Center;

    /// <summary>Left, top, width and height in whole pixels, counted from the window's upper left.</summary>
    protected string PlaceOf(string name)
    {
        var area = Part(name).Rect.World;
        return string.Join(
            ' ', new[] { area.X, Window.Size.Y - area.Top, area.Width, area.Height }.Select(part => (int)MathF.Round(part)));
    }

    /// <summary>All in one frame.</summary>
    protected void Do(params InputEvent[] events)
    {
        Array.ForEach(events, Stage.Input.Post);
        Stage.Step();
    }

    protected void Click(string name) => Click(Middle(name));

    protected void Click(Vector2 at)
    {
        Do(InputEvent.Down(at));
        Do(InputEvent.Up(at));
    }

    /// <summary>Presses and moves in ten frames, and keeps holding.</summary>
    protected void Pull(Vector2 start, Vector2 way)
    {
        const int Steps = 10;
        Do(InputEvent.Down(start));
        for (int step = 1; step <= Steps; step++)
            Do(InputEvent.Move(start + way * step / Steps));
    }

    protected void ReleasePointer() => Do(InputEvent.Up(Stage.Input.MousePosition));

    /// <summary>Presses the keys together.</summary>
    protected void Press(params Key[] keys) =>
        Do([.. keys.Select(key => InputEvent.KeyDown(key)), .. keys.Reverse().Select(InputEvent.KeyUp)]);
}
