namespace Orvane;

/// <summary>Carries a part of an effect straight ahead, which is upwards before the cast turns it.</summary>
public sealed class Projectile : Component
{
    Vector3 start;
    float flown;

    /// <summary>World units a second.</summary>
    public float Speed { get; set; } = 400;

    public float Range { get; set; } = 200;

    /// <summary>It has hit, and is seen no more until its next flight.</summary>
    public void Burst() => ShowParts(false);

    protected override void OnCreated() => start = Object.LocalPosition;

    protected override void OnActivate()
    {
        ShowParts(true);
        FlyTo(0);
    }

    protected override void OnFrame() => FlyTo(Math.Min(Range, flown + Speed * Time.Delta));

    void ShowParts(bool isShown)
    {
        foreach (var part in Object.Children)
            part.SetActive(isShown);
    }

    void FlyTo(float distance)
    {
        flown = distance;
        Object.LocalPosition = start + new Vector3(0, distance, 0);
    }
}
