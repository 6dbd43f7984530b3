namespace Orvane;

/// <summary>
/// Turns the page when the scroll view beside it is held beyond either end for a moment, or the wheel is turned on after the
/// view has rested there.
/// </summary>
public sealed class PagePull : Component
{
    const float Distance = 50, Seconds = 0.3f, Slack = 1;

    public Action? previous, next;

    float held, rested;

    ScrollView View => field ??= Get<ScrollView>()!;

    protected override void OnFrame()
    {
        float above = -View.Position.Y;
        float below = View.Position.Y - View.Range.Y;
        held = View.IsDragging && Math.Max(above, below) > Distance ? held + Time.Delta : 0;
        if (held >= Seconds)
            Turn(above > 0 ? previous : next);

        float wheel = Rect.World.Contains(Input.Current.MousePosition) ? Input.Current.Scroll.Y : 0;
        if (wheel != 0 && rested >= Seconds && (wheel > 0 ? above : below) > -Slack)
            Turn(wheel > 0 ? previous : next);
        rested = wheel == 0 && Math.Max(above, below) > -Slack ? rested + Time.Delta : 0;
    }

    void Turn(Action? page)
    {
        held = 0;
        page?.Invoke();
    }
}
