namespace Orvane;

/// <summary>Keeps one renderer a fainter copy of another, just below it.</summary>
public sealed class FollowSprite : Component
{
    public SpriteRenderer? source, dest;
    public float alpha = 0.3f;

    protected override void OnLateFrame()
    {
        if (!source.Exists() || !dest.Exists())
            return;
        (dest.Enabled, dest.Sprite, dest.SortingOrder) = (source.Enabled, source.Sprite, source.SortingOrder - 1);
        dest.Color = source.Color with { A = source.Alpha * alpha };
    }
}
