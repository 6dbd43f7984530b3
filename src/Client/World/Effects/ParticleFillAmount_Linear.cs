namespace Orvane;

/// <summary>A fill that grows upwards or to the right, with its emitters on its edge.</summary>
[Unused]
public sealed class ParticleFillAmount_Linear : ParticleFillAmount
{
    public bool isVertical;

    public override void SetFillAmount(float fillAmount)
    {
        Cut(new Filling(isVertical ? FillMethod.Vertical : FillMethod.Horizontal, fillAmount));
        var size = spriteRenderer.Bounds.Size;
        var edge = isVertical ? new Vector2(0, size.Y * (fillAmount - 0.5f)) : new Vector2(size.X * fillAmount, -size.Y / 2);
        foreach (var emitter in particles)
            emitter.Object.LocalPosition = edge.WithZ();
    }
}
