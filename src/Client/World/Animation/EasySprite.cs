namespace Orvane;

/// <summary>Loops for ever through a fixed list of frames, on the sprite renderer of its object or else on its image.</summary>
[Unused]
public sealed class EasySprite : Component
{
    public Sprite[] _playSprites = [];

    FrameClock clock = new();
    SpriteRenderer? renderer;
    Image? uiImage;

    public float delay { get => clock.Delay; set => clock.Delay = value; }

    protected override void OnCreated()
    {
        renderer = Get<SpriteRenderer>();
        uiImage = Get<Image>();
    }

    protected override void OnFrame()
    {
        if (_playSprites.Length == 0 || !clock.Advance(_playSprites.Length, out _))
            return;
        if (renderer != null)
            renderer.Sprite = _playSprites[clock.Frame];
        else
            uiImage?.Sprite = _playSprites[clock.Frame];
    }
}
