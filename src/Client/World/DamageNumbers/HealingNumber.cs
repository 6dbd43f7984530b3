/*
 * Show sets the start, age and text, then OnFrame ages the number until it hides after 2 seconds.
 * Showing it again restarts it.
 */
namespace Orvane;

/// <summary>The health or mana that a unit has regained. It rises, fades and hides itself.</summary>
public sealed class HealingNumber : Component
{
    const float Seconds = 2, FadeSeconds = 0.5f, Rise = 22;

    readonly Label Text = null!;
    Vector2 start;
    float age;

    public void Show(Vector2 position, int amount)
    {
        start = position;
        age = 0;
        Text.SetNumber(amount);
        Object.LocalScale = new Vector2(UnitUI.ReadableScale);
        SetActive(true);
        Pose();
    }

    protected override void OnFrame()
    {
        age += Time.Delta;
        Pose();
        SetActive(age < Seconds);
    }

    void Pose()
    {
        // Reckoned from the start each time, so the steps never add up.
        Object.Position2D = start + new Vector2(0, Rise * Timeline.Share(age, 0, Seconds, Ease.OutCubic));
        // Opaque until 1.5 seconds, then gone by 2.
        Text.Alpha = 1 - Timeline.Share(age, Seconds - FadeSeconds, FadeSeconds);
    }
}
