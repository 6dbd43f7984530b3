namespace Orvane.Engine;

// What a template says about a particle system. Times are seconds and angles degrees against the clock. A variation is the share,
// from 0 to 1, by which a particle may fall short of the value beside it.
public sealed partial class ParticleSystem
{
    /// <summary>Without one, particles are plain squares.</summary>
    public Sprite? Sprite { get; set; }

    public bool PlaysWhenShown { get; set; } = true;

    public float Delay { get; set; }

    /// <summary>How long one round of emitting lasts.</summary>
    public float Duration { get; set; } = 1;

    public bool Looping { get; set; }

    /// <summary>A looping system starts as if it had been running for long.</summary>
    public bool Prewarm { get; set; }

    /// <summary>Particles a second.</summary>
    public float Rate { get; set; }

    /// <summary>Particles at once, at the start of each round.</summary>
    public int Burst { get; set; }

    public int MaxParticles { get; set; } = 1000;

    /// <summary>The size of a box around the object, anywhere in which a particle starts.</summary>
    public Vector2 Area { get; set; }

    /// <summary>As <see cref="Area"/>, for a disc.</summary>
    public float Radius { get; set; }

    /// <summary>Particles stay where they are when the object moves.</summary>
    public bool StaysInWorld { get; set; }

    public float Lifetime { get; set; } = 1;

    public float LifetimeVariation { get; set; }

    /// <summary>0 is to the right, 90 up.</summary>
    public float Direction { get; set; } = 90;

    /// <summary>The width of the fan around the direction; 360 for all ways.</summary>
    public float Spread { get; set; }

    public float Speed { get; set; }

    public float SpeedVariation { get; set; }

    public Vector2 Gravity { get; set; }

    /// <summary>How quickly particles lose their speed; at 1, about two thirds of it in a second.</summary>
    public float Drag { get; set; }

    /// <summary>A particle's width at its birth; none for the sprite's own.</summary>
    public float? Size { get; set; }

    public float SizeVariation { get; set; }

    /// <summary>A particle's size at its death, as a multiple of that at its birth.</summary>
    public float EndScale { get; set; } = 1;

    /// <summary>No particle is drawn wider than this share of the window's height.</summary>
    public float MaxScreenShare { get; set; } = float.PositiveInfinity;

    /// <summary>The most that a particle turns in a second, either way. With a spin, it also starts at any angle.</summary>
    public float Spin { get; set; }

    /// <summary>The top of the picture points where the particle flies.</summary>
    public bool FacesMotion { get; set; }

    /// <summary>What the colour turns into over a particle's life.</summary>
    public Color? EndColor { get; set; }

    /// <summary>The share of its life over which a particle appears.</summary>
    public float FadeIn { get; set; }

    /// <summary>The share of its life over which a particle vanishes.</summary>
    public float FadeOut { get; set; }
}
