namespace Orvane;

/// <summary>
/// Asks for more when the scroll view beside it is held beyond its end for a moment. A wheel and keys cannot pull, so for them
/// it is enough to rest at the end.
/// </summary>
public sealed class EndPull : Component
{
    const float Distance = 50, Seconds = 0.3f, Slack = 1;

    public Action? pulled;

    float held;

    ScrollView View => field ??= Get<ScrollView>()!;

    protected override void OnFrame()
    {
        float beyond = View.Position.Y - View.Range.Y;
        bool isHeld = View.IsDragging ? beyond > Distance : View.Range.Y > 0 && beyond > -Slack;
        held = isHeld ? held + Time.Delta : 0;
        if (held < Seconds)
            return;
        held = 0;
        pulled?.Invoke();
    }
}
