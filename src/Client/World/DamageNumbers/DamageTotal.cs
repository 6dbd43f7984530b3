/*
 * Sums hits into one number and poses it from two clocks. Add restarts sinceLast with each hit,
 * which replays the punch and puts off the fade, while sinceFirst runs on, so the rise and
 * appearance play once per total.
 */
namespace Orvane;

/// <summary>All that the player has dealt a unit, for as long as the hits keep coming.</summary>
public sealed class DamageTotal : Component
{
    const float HoldSeconds = 2, FadeSeconds = 0.65f, AppearSeconds = 0.05f, RiseSeconds = 0.2f, Rise = 20;
    const float CriticalPunch = 2, CriticalPunchSeconds = 0.1f, Punch = 1.1f, PunchSeconds = 0.016f, BurstSeconds = 0.3f;

    static readonly Ink Plain = "light", Critical = "critical";

    readonly Label textDamage = null!;
    readonly Image imgCriticalEffect = null!;

    long totalDamage;
    float sinceFirst, sinceLast;
    bool isCritical;

    public void Add(int damage, bool isCritical)
    {
        // Being hidden marks the end of a total: the next hit starts again from 0.
        if (!Object.ActiveSelf)
        {
            totalDamage = 0;
            sinceFirst = 0;
        }

        totalDamage += damage;
        sinceLast = 0;
        this.isCritical = isCritical;
        textDamage.SetNumber(totalDamage);
        textDamage.Ink = isCritical ? Critical : Plain;
        SetActive(true);
        Pose();
    }

    protected override void OnFrame()
    {
        sinceFirst += Time.Delta;
        sinceLast += Time.Delta;
        Pose();
        // Hides at 2.65 seconds after the last hit, just as the fade ends.
        SetActive(sinceLast < HoldSeconds + FadeSeconds);
    }

    void Pose()
    {
        float settled = Timeline.Share(sinceLast, 0, isCritical ? CriticalPunchSeconds : PunchSeconds);
        float risen = Timeline.Share(sinceFirst, 0, RiseSeconds, Ease.OutCubic);
        textDamage.Object.LocalScale = new Vector2(float.Lerp(isCritical ? CriticalPunch : Punch, 1, settled));
        textDamage.Rect.AnchoredPosition = new Vector2(0, -Rise * (1 - risen));
        // The first share brings the text in over 0.05 seconds; the second takes it away from 2
        // seconds after the last hit.
        textDamage.Alpha = Timeline.Share(sinceFirst, 0, AppearSeconds) - Timeline.Share(sinceLast, HoldSeconds, FadeSeconds);

        // A plain hit counts as a finished burst, so the image's alpha is 0.
        float burst = isCritical ? Timeline.Share(sinceLast, 0, BurstSeconds, Ease.OutCubic) : 1;
        imgCriticalEffect.Alpha = 1 - burst;
        imgCriticalEffect.Object.LocalScale = new Vector2(1 + burst);
    }
}
