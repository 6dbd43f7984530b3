namespace Orvane;

/// <summary>Keeps its object the right way round when a parent is mirrored, as words on a unit that turns must stay.</summary>
[Unused]
public sealed class AlwaysScaleOne : Component
{
    protected override void OnLateFrame()
    {
        if (Object.Scale.X < 0)
            Object.LocalScale *= new Vector2(-1, 1);
    }
}
