namespace Orvane;

/// <summary>Keeps one renderer a fainter copy of another, just below it.</summary>
[Unused]
public sealed class FollowSprite : Component
{
    public SpriteRenderer? source, dest;
    public float alpha = 0.3f;

    protected override void OnLateFrame()
    {
        if (!source.Exists() || !dest.Exists())
            return;
        dest.Enabled = source.Enabled;
        dest.Sprite = source.Sprite;
        dest.SortingOrder = source.SortingOrder - 1;
        dest.Color = source.Color with { A = source.Alpha * alpha };
    }
}
