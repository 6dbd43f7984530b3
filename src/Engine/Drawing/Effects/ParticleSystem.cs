using System.Runtime.InteropServices;

namespace Orvane.Engine;

/// <summary>Sends out small pictures that fly, turn, grow and fade: sparks, rain, smoke.</summary>
public sealed partial class ParticleSystem : Drawable
{
    const float PrewarmStep = 1f / 20;

    readonly List<Particle> particles = [];

    /// <summary>Of its own, so that how many sparks fly changes nothing else that is left to chance.</summary>
    Random? random;
    Rect reach;
    float clock, owed;
    bool isStarting, hasBurst;

    /// <summary>It has played since it last said that it stopped.</summary>
    bool hasPlayed;

    /// <summary>It sends no more, and its last particle has died.</summary>
    public event Action? Stopped;

    public bool IsEmitting { get; private set; }

    /// <summary>It is emitting, or particles still live.</summary>
    public bool IsPlaying => IsEmitting || Count > 0;

    public int Count => particles.Count;

    /// <summary>The seconds from the start until the last particle of one round has died.</summary>
    public float TotalTime => Delay + Duration + Lifetime;

    public override Rect Bounds => Count == 0 ? default : reach.Transform(ToLocal);

    /// <summary>From the space in which the particles move to the object's.</summary>
    Matrix3x2 ToLocal => StaysInWorld && Matrix3x2.Invert(Object.LocalToWorld, out var inverse) ? inverse : Matrix3x2.Identity;

    /// <summary>Starts from the beginning, unless it is emitting already.</summary>
    public void Play()
    {
        isStarting |= !IsEmitting;
        IsEmitting = true;
    }

    /// <summary>Sends no more; the particles that live die in their own time.</summary>
    public void Stop() => IsEmitting = false;

    public void Clear() => particles.Clear();

    /// <summary>Sends out so many at once, playing or not.</summary>
    public void Emit(int count)
    {
        for (int i = Math.Min(count, MaxParticles - Count); i > 0; i--)
            Add(NewParticle());
    }

    public override void Paint(Painter painter)
    {
        var outer = painter.Transform;
        painter.Transform = ToLocal * outer;
        float largest = MaxScreenShare * Object.Stage.Window.Size.Y / painter.PixelScale;
        var shape = Sprite?.Bounds.Transform(Matrix3x2.CreateScale(1 / SpriteWidth)) ?? Engine.Rect.Around(default, Vector2.One);
        foreach (ref readonly var particle in CollectionsMarshal.AsSpan(particles))
        {
            float age = particle.Age / particle.Life;
            float size = Math.Min(particle.Size * float.Lerp(1, EndScale, age), largest);
            var across = size * (FacesMotion && particle.Velocity != default
                ? new Vector2(particle.Velocity.Y, -particle.Velocity.X).Normalized
                : Towards(particle.Rotation));
            var place = new Matrix3x2(across.X, across.Y, -across.Y, across.X, particle.Position.X, particle.Position.Y);
            painter.AddPlaced(Sprite, shape, place, ColorAt(age));
        }

        painter.Transform = outer;
    }

    protected override void OnActivate()
    {
        base.OnActivate();
        if (PlaysWhenShown)
            Play();
    }

    protected override void OnDeactivate()
    {
        base.OnDeactivate();
        Stop();
        Clear();
        hasPlayed = false;
    }

    protected override void OnLateFrame()
    {
        hasPlayed |= IsPlaying;
        if (!hasPlayed)
            return;

        if (isStarting && IsEmitting)
            Begin();
        Advance(Time.Delta);
        if (IsPlaying)
            return;

        hasPlayed = false;
        Stopped?.Invoke();
    }

    /// <summary>Left until late in the frame, by when whoever made the system has set it up and put it in its place.</summary>
    void Begin()
    {
        isStarting = false;
        hasBurst = false;
        clock = -Delay;
        owed = 0;
        for (float time = 0; Prewarm && Looping && time < Delay + Lifetime; time += PrewarmStep)
            Advance(PrewarmStep);
    }

    void Advance(float seconds)
    {
        var all = CollectionsMarshal.AsSpan(particles);
        float slowing = MathF.Exp(-Drag * seconds);
        int alive = 0;
        foreach (ref var particle in all)
        {
            particle.Age += seconds;
            if (particle.Age >= particle.Life)
                continue;

            particle.Velocity = (particle.Velocity + Gravity * seconds) * slowing;
            particle.Position += particle.Velocity * seconds;
            particle.Rotation += particle.Spin * seconds;
            reach = alive == 0 ? ReachOf(particle) : reach.Union(ReachOf(particle));
            all[alive++] = particle;
        }

        CollectionsMarshal.SetCount(particles, alive);
        if (IsEmitting)
            EmitDue(seconds);
    }

    void EmitDue(float seconds)
    {
        float before = Math.Max(clock, 0);
        clock += seconds;
        if (clock < 0)
            return;

        owed += Rate * ((Looping ? clock : Math.Min(clock, Duration)) - before);
        Emit((int)owed + (hasBurst ? 0 : Burst));
        owed %= 1;
        hasBurst = true;
        if (clock < Duration)
            return;

        IsEmitting = Looping;
        hasBurst = false;
        clock = Duration > 0 ? clock % Duration : 0;
    }

    void Add(in Particle particle)
    {
        reach = Count == 0 ? ReachOf(particle) : reach.Union(ReachOf(particle));
        particles.Add(particle);
    }

    Particle NewParticle()
    {
        const float FullTurn = 360;
        var position = Area * new Vector2(Swing(), Swing()) / 2
            + Towards(NextRandom() * FullTurn) * Radius * MathF.Sqrt(NextRandom());
        var velocity = Towards(Direction + Swing() * Spread / 2) * Varied(Speed, SpeedVariation);
        var space = StaysInWorld ? Object.LocalToWorld : Matrix3x2.Identity;
        return new Particle
        {
            Position = Vector2.Transform(position, space),
            Velocity = Vector2.TransformNormal(velocity, space),
            Life = Math.Max(Varied(Lifetime, LifetimeVariation), float.Epsilon),
            Size = Varied(Size ?? SpriteWidth, SizeVariation) * new Vector2(space.M11, space.M12).Length(),
            Rotation = Spin == 0 ? 0 : NextRandom() * FullTurn,
            Spin = Spin * Swing(),
        };
    }

    Rect ReachOf(in Particle particle)
    {
        // However it is turned about its pivot, a picture stays within its diagonal of it.
        float diagonal = (Sprite?.Size ?? Vector2.One).Length() / SpriteWidth;
        return Engine.Rect.Around(particle.Position, new Vector2(2 * diagonal * particle.Size * Math.Max(1, EndScale)));
    }

    Color ColorAt(float age)
    {
        var color = EndColor is { } end ? Color.Lerp(Color, end with { A = end.A * Color.A }, age) : Color;
        float presence = Math.Min(FadeIn > 0 ? age / FadeIn : 1, FadeOut > 0 ? (1 - age) / FadeOut : 1);
        return color with { A = color.A * Math.Min(presence, 1) };
    }

    float SpriteWidth => Sprite?.Size.X ?? 1;

    float NextRandom() => (random ??= new Random(Object.Stage.Random.Next())).NextSingle();

    float Swing() => NextRandom() * 2 - 1;

    float Varied(float most, float variation) => most * (1 - variation * NextRandom());

    static Vector2 Towards(float degrees)
    {
        var (sin, cos) = float.SinCosPi(degrees / 180);
        return new Vector2(cos, sin);
    }

    struct Particle
    {
        public Vector2 Position, Velocity;
        public float Age, Life, Size, Rotation, Spin;
    }
}
