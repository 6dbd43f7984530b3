namespace Orvane;

/// <summary>Plays one action of a sprite sheet on a sprite renderer or an image.</summary>
public partial class AnimatedSprite : Component
{
    public ResourceSprite? resSprite { get; set; }

    // Not built yet: playing.
    public bool Play(string name, int loops) => false;
}
