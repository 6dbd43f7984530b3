namespace Orvane;

/// <summary>A fill that goes round with the clock, and turns its emitters along.</summary>
[Unused]
public sealed class ParticleFillAmount_Circular : ParticleFillAmount
{
    /// <summary>Templates may set it, but both settings give the same turn.</summary>
    public bool isClockwise = true;

    public override void SetFillAmount(float fillAmount)
    {
        Cut(new Filling(FillMethod.Radial, fillAmount));
        foreach (var emitter in particles)
            emitter.Object.LocalRotation = -(fillAmount * 360 % 360);
    }
}
