namespace Orvane;

/// <summary>The fireflies over the shore of the login scene.</summary>
public sealed class Scene_Login_FX : Component
{
    const int Count = 26;

    /// <summary>The part of the picture's height, from below, in which they have their homes.</summary>
    const float Shore = 0.36f;

    static readonly Vector2 Roaming = new(42, 22);

    readonly Image firefly = null!;
    readonly List<(Image Light, Vector2 Home, float Phase)> swarm = [];

    /// <summary>For a layout in which the patch step follows an intro. The fireflies are none, and leave it unset.</summary>
    public Scene_Login? scene { get; set; }

    public void OnReady() => scene.OrNull()?.StartUpdate();

    protected override void OnCreated()
    {
        var random = new Random(Count);
        for (int i = 0; i < Count; i++)
            swarm.Add((firefly.Clone(), new((i + random.NextSingle()) / Count, random.NextSingle() * Shore), i * 2.4f));
    }

    protected override void OnFrame()
    {
        foreach (var (light, home, phase) in swarm)
        {
            double age = Time.Unscaled * (0.8 + 0.2 * Math.Sin(phase * 3)) + phase * 7;
            var way = new Vector2((float)Math.Sin(age * 0.31), (float)Math.Sin(age * 0.47 + phase));
            light.Rect.AnchoredPosition = home * Rect.Size + way * Roaming;
            light.Alpha = Math.Clamp((float)Math.Sin(age * 0.9) * 1.2f, 0, 0.9f);
        }
    }
}
