namespace Orvane;

/// <summary>Plays and stops a group of particle systems, and hides its object once the last particle is gone.</summary>
public sealed class EasyParticle : Component
{
    /// <summary>Those that the template names, or else all below it.</summary>
    readonly List<ParticleSystem> particles = [];

    public bool playing { get; set; }

    public void Play()
    {
        SetActive(true);
        playing = true;
        particles.ForEach(static system => system.Play());
    }

    public void Stop()
    {
        playing = false;
        particles.ForEach(static system => system.Stop());
    }

    protected override void OnCreated()
    {
        if (particles.Count == 0)
            Object.GetAllInChildren(particles);
    }

    protected override void OnLateFrame()
    {
        if (!playing && !particles.Exists(static system => system.Count > 0))
            SetActive(false);
    }
}
