namespace Orvane;

/// <summary>Shows in the image of its object what is played on the object's sprite renderer, which it hides.</summary>
[Unused]
public sealed class FollowSpriteRenderer : Component
{
    SpriteRenderer? renderer;
    Image? target;

    protected override void OnCreated()
    {
        renderer = Get<SpriteRenderer>();
        target = Get<Image>();
        renderer?.Enabled = false;
    }

    protected override void OnLateFrame() => target?.Sprite = renderer?.Sprite;
}
