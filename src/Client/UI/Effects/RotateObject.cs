namespace Orvane;

/// <summary>Turns its object slowly about the upright axis; seen from the front, it narrows and widens.</summary>
[Unused]
public sealed class RotateObject : Component
{
    const float DegreesPerSecond = 7;

    public bool rotate = true;

    float fullWidth = 1;

    public float Degrees { get; private set; }

    protected override void OnFirstActivate() => fullWidth = Object.LocalScale.X;

    protected override void OnFrame()
    {
        if (!rotate)
            return;
        Degrees = (Degrees + DegreesPerSecond * Time.Delta) % 360;
        Object.LocalScale = Object.LocalScale with { X = fullWidth * MathF.Cos(float.DegreesToRadians(Degrees)) };
    }
}
