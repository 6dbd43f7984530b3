namespace Orvane;

/// <summary>
/// Gives the keyboard a hold on a view that goes in steps: two arrows step it, and so does each notch of the wheel.
/// </summary>
public sealed class Dial : Control
{
    float notches;

    public Key Back { get; set; }

    public Key On { get; set; }

    /// <summary>Is told how many steps to go, and says whether it went any.</summary>
    public Func<int, bool>? Step { get; set; }

    protected override CursorShape Cursor => CursorShape.Arrow;

    /// <summary>A touch pad sends small parts of a notch, which add up.</summary>
    public bool Turn(Vector2 scroll)
    {
        notches += scroll.X - scroll.Y;
        int steps = (int)notches;
        notches -= steps;
        return steps == 0 || Step?.Invoke(steps) == true;
    }

    protected override bool OnKey(KeyStroke stroke)
    {
        if (stroke.Key != Back && stroke.Key != On)
            return false;
        Step?.Invoke(stroke.Key == On ? 1 : -1);
        return true;
    }

    /// <summary>The steps that a page key stands for.</summary>
    public static int StepsOf(Key key, int page, int count) => key switch
    {
        Key.Home => -count,
        Key.End => count,
        Key.PageUp => -page,
        _ => page,
    };
}
