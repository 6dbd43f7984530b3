namespace Orvane;

/// <summary>What a unit says, near its head, with the tail towards it.</summary>
public abstract class SpeechBubble : Component
{
    /// <summary>From the unit's head to the bubble, which leaves room for the tail and the gauge.</summary>
    const float Lift = 14;

    /// <summary>The tail keeps clear of the round corners.</summary>
    const float TailInset = 14;

    /// <summary>How quickly it moves to another place beside the unit, per second.</summary>
    const float GlideRate = 12;

    protected readonly WorldCanvas canvas = null!;
    readonly SceneObject bubble = null!, tailBelow = null!, tailAbove = null!;

    /// <summary>From the unit's feet to the bubble's middle; null until it has a place.</summary>
    Vector2? aside;

    /// <summary>Over the head, or under the feet, or as near to that as there is room.</summary>
    public void Place(Vector2 feet, float unitHeight)
    {
        float scale = UnitUI.ReadableScale;
        Object.LocalScale = new Vector2(scale);
        bubble.LayOutNow();
        var size = bubble.Rect.Size * scale;
        var above = new Rect(feet + new Vector2(-size.X / 2, unitHeight + Lift), size);
        var below = new Rect(feet - new Vector2(size.X / 2, Lift + size.Y), size);
        var now = aside is { } way ? Engine.Rect.Around(feet + way, size) : (Rect?)null;
        var place = SpeechRoom.Get().Find(this, above, below, now, scale);
        SpeechRoom.Get().Take(this, place);

        var wanted = place.Center - feet;
        bool isBelow = wanted.Y < 0;
        aside = aside is { } before && before.Y < 0 == isBelow
            ? Vector2.Lerp(wanted, before, MathF.Exp(-GlideRate * Time.UnscaledDelta)) : wanted;
        Object.Position2D = feet + aside.Value;
        canvas.SortingOrder = UnitUI.SpeechOrderAt(feet.Y);

        tailAbove.SetActive(isBelow);
        tailBelow.SetActive(!isBelow);
        var tail = (isBelow ? tailAbove : tailBelow).Box;
        float reach = Math.Max(bubble.Rect.Width / 2 - TailInset, 0);
        tail.Offset = tail.Offset with { X = Math.Clamp(-aside.Value.X / scale, -reach, reach) };
    }

    protected override void OnActivate() => aside = null;
}
