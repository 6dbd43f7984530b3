namespace Orvane;

/// <summary>The grey light under rain or snow, which comes and goes with the particles of its parent.</summary>
public sealed class Overcast : Component
{
    const float GatherSeconds = 0.8f;

    public float strength = 1;

    SpriteRenderer shade = null!;
    ParticleSystem fall = null!;
    float cover;

    protected override void OnCreated()
    {
        shade = Get<SpriteRenderer>()!;
        fall = Object.GetInParents<ParticleSystem>()!;
    }

    protected override void OnDeactivate() => cover = 0;

    protected override void OnFrame()
    {
        cover = Math.Clamp(cover + Time.Delta / (fall.IsEmitting ? GatherSeconds : -fall.Lifetime), 0, 1);
        shade.Color = Color.White with { A = cover * strength };
    }
}
