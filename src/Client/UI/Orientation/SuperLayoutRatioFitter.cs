namespace Orvane;

/// <summary>
/// Covers its parent; in a portrait window that is too wide it keeps its proportions and shrinks to fit instead.
/// </summary>
public sealed class SuperLayoutRatioFitter : EventBehaviour
{
    static readonly Vector2 Middle = new(0.5f);

    /// <summary>Width divided by height.</summary>
    public float aspectRatio { get; set; } = 0.6f;

    public override void Refresh()
    {
        if (Object.Parent is not { HasRect: true } parent)
            return;
        var window = SuperLayoutElement.size;
        if (SuperLayoutElement.landscape || window.X / window.Y < aspectRatio)
        {
            Rect.Stretch();
            Object.LocalScale = Vector2.One;
            return;
        }
        var room = parent.Rect.Size;
        Rect.Set(Middle, Middle, Vector2.Zero, new Vector2(room.X, room.X / aspectRatio));
        Object.LocalScale = new Vector2(Rect.Height > 0 ? room.Y / Rect.Height : 1);
    }
}
