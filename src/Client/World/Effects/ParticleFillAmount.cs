namespace Orvane;

/// <summary>Fills a sprite like a gauge, and moves particle emitters along the edge of the fill.</summary>
[Unused]
public abstract class ParticleFillAmount : Component
{
    /// <summary>From 0 to 1.</summary>
    public float fillAmount;

    protected readonly SpriteRenderer spriteRenderer = null!;
    protected readonly List<ParticleSystem> particles = [];

    Material? plain;

    public abstract void SetFillAmount(float fillAmount);

    protected void Cut(Filling filling) => spriteRenderer.Material?.CutOut = filling;

    // A material may be shared, so the cut goes into a copy.
    protected override void OnActivate()
    {
        plain = spriteRenderer.Material;
        spriteRenderer.Material = plain?.Copy() ?? new Material();
        SetFillAmount(fillAmount);
    }

    protected override void OnDeactivate() => spriteRenderer.Material = plain;

    protected override void OnFrame() => SetFillAmount(fillAmount);
}
