namespace Orvane;

/// <summary>A round pool of light around its object. It adds to the light of the sky, and comes up as that fades.</summary>
public sealed class Halo : Drawable
{
    /// <summary>What lies on it is not drawn in the world, but lights it.</summary>
    public static readonly Layer LightLayer = Layer.Named("Light");

    const int Pixels = 64;

    /// <summary>Where the light has run out, in the object's units.</summary>
    public float radius = 16;

    /// <summary>As much as a lantern adds to the night.</summary>
    public Halo()
    {
        Color = new Color(0.36f, 0.28f, 0.1f);
        Material = Material.Additive;
    }

    public override Rect Bounds => Engine.Rect.Around(default, new Vector2(2 * radius));

    public override void Paint(Painter painter) => painter.Draw(
        Stage.Local<Falloff>().Picture, Bounds, Color with { A = Color.A * (DayNightCycle.Get()?.Darkness ?? 1) });

    protected override void OnActivate()
    {
        Object.Layer = LightLayer;
        base.OnActivate();
    }

    sealed class Falloff
    {
        public Sprite Picture { get; } =
            new(new Texture(Pixels, Pixels, [.. Enumerable.Range(0, Pixels * Pixels).Select(PixelAt)]) { Smooth = true });

        static uint PixelAt(int index)
        {
            var offset = new Vector2(index % Pixels + 0.5f, index / Pixels + 0.5f) / (Pixels / 2) - Vector2.One;
            float left = Math.Max(1 - offset.LengthSquared(), 0);
            return (Color.White with { A = left * left }).Packed;
        }
    }
}
