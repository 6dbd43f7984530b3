namespace Orvane;

/// <summary>An effect that is one sheet. It plays each time it is shown, and then draws nothing.</summary>
public sealed class SheetEffect : AnimatedSprite
{
    public bool Looping { get; set; }

    /// <summary>Its last frame stays.</summary>
    public bool Holds { get; set; }

    protected override void OnCreated()
    {
        base.OnCreated();
        Play("Action", 1);
    }

    protected override void OnActivate()
    {
        Play("Action", Looping ? Endless : 1);
        Reset();
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (!playing && !Holds)
            renderer?.Sprite = null;
    }
}
