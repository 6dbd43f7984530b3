namespace Orvane.Engine;

/// <summary>A line from its object back along the way that the object has just come.</summary>
public sealed class TrailRenderer : LineRenderer
{
    readonly List<(Vector2 Place, double Time)> passed = [];

    /// <summary>Seconds until a place is forgotten.</summary>
    public float Lifetime { get; set; } = 0.3f;

    /// <summary>How far the object moves before the next place is noted.</summary>
    public float Spacing { get; set; } = 4;

    /// <summary>Forgets the way, as after a leap that should leave no streak.</summary>
    public void Clear()
    {
        passed.Clear();
        Points.Clear();
    }

    protected override void OnDeactivate()
    {
        base.OnDeactivate();
        Clear();
    }

    protected override void OnLateFrame()
    {
        while (passed.Count > 0 && Time.Now - passed[0].Time > Lifetime)
            passed.RemoveAt(0);

        var here = Object.Position2D;
        if (passed.Count == 0 || Vector2.Distance(passed[^1].Place, here) >= Spacing)
            passed.Add((here, Time.Now));

        Points.Clear();
        if (passed[^1].Place != here)
            Points.Add(Vector2.Zero);
        for (int i = passed.Count - 1; i >= 0; i--)
            Points.Add(Object.ToLocal(passed[i].Place));
    }
}
