/*
 * Shows one hit as a number, or as a miss or avoid picture, poses it by its age in each frame and
 * hands it back to the panel at the end. Init comes first, then ShowDealt or ShowTaken. These set
 * isTaken before the common Show, because ink, movement and fade depend on it. OnFrame also picks
 * the pool by it, so ShowDealt belongs to a number from GetUIDamageObject and ShowTaken to one
 * from GetUIDamageLocalObject.
 */
using static Orvane.Constants;

namespace Orvane;

/// <summary>The number of one hit, which floats away from the attacker and then goes back to its pool.</summary>
public sealed class UIDamageObject : Component
{
    const float DealtSeconds = 2, DriftSeconds = 1, DealtFadeAt = 0.55f;
    const float TakenFadeAt = 1.5f, FadeSeconds = 0.3f;
    const float JumpHeight = 50, JumpSeconds = 3, GrowSeconds = 0.3f;
    const float PopSeconds = 0.12f, PopScale = 1.5f, CriticalScale = 1.4f;

    static readonly Ink Dealt = "light", DealtCritical = "warn", Taken = "peril", TakenCritical = "danger";

    readonly WorldCanvas canvas = null!;
    readonly Label txtDamage = null!;
    readonly SceneObject imgMiss = null!, imgAvoid = null!, imgHazard = null!;

    Vector2 start;
    float drift, age, scale;
    bool isTaken, isCritical;

    /// <summary>
    /// Clears what the last use left behind. The hazard picture is hidden here because ShowDealt
    /// does not touch it.
    /// </summary>
    public void Init()
    {
        age = 0;
        scale = UnitUI.ReadableScale;
        imgHazard.SetActive(false);
        SetActive(true);
    }

    public void Disable() => SetActive(false);

    /// <summary>A hit by the player.</summary>
    /// <param name="drift">How far it goes to the right.</param>
    public void ShowDealt(int damage, int damageType, Vector2 position, float drift)
    {
        isTaken = false;
        Show(damage, damageType, position, drift);
    }

    /// <summary>A hit on the player.</summary>
    public void ShowTaken(int damage, int damageType, Vector2 position, float drift, bool isHazard)
    {
        isTaken = true;
        imgHazard.SetActive(isHazard);
        Show(damage, damageType, position, drift);
    }

    protected override void OnFrame()
    {
        age += Time.Delta;
        Pose();
        // A taken number ends at 1.5 + 0.3 = 1.8 seconds, so only a dealt one gets to the second
        // branch. That one has been invisible since 0.55 + 0.3 = 0.85 seconds.
        if (isTaken && age >= TakenFadeAt + FadeSeconds)
            Object.GetInParents<Panel_TextObjects>()!.ReturnUIDamageLocalObject(this);
        else if (age >= DealtSeconds)
            Object.GetInParents<Panel_TextObjects>()!.ReturnUIDamageObject(this);
    }

    void Show(int damage, int damageType, Vector2 position, float drift)
    {
        start = position;
        this.drift = drift;
        isCritical = damageType == DamageType.CRITICAL;
        imgMiss.SetActive(damageType == DamageType.MISS);
        imgAvoid.SetActive(damageType == DamageType.AVOID);
        txtDamage.SetActive(damageType is not (DamageType.MISS or DamageType.AVOID));
        txtDamage.SetNumber(damage);
        txtDamage.Ink = (isTaken, isCritical) switch
        {
            (true, true) => TakenCritical,
            (true, false) => Taken,
            (false, true) => DealtCritical,
            (false, false) => Dealt,
        };
        // Posed at once, so that it does not wait for the next OnFrame at the place and size of
        // its last use.
        Pose();
    }

    void Pose()
    {
        var offset = Vector2.Zero;
        float size = isCritical ? CriticalScale : 1;
        if (!isTaken)
        {
            offset.X = drift * Timeline.Share(age, 0, DriftSeconds, Ease.OutCubic);
            // Shrinks to its normal size within 0.12 seconds; a critical hit goes from 1.4 * 1.5 =
            // 2.1 down to 1.4.
            size *= float.Lerp(PopScale, 1, Timeline.Share(age, 0, PopSeconds));
        }
        else if (isCritical)
        {
            // Grows from nothing while it rises by 50, then hangs there. The drift is not used.
            float grown = Timeline.Share(age, 0, GrowSeconds, Ease.OutCubic);
            offset.Y = JumpHeight * grown;
            size *= grown;
        }
        else
        {
            float way = Timeline.Share(age, 0, JumpSeconds, Ease.OutCubic);
            // A parabola over the way, with its top of 4 * 50 * 0.5 * 0.5 = 50 at the halfway
            // point. The jump is timed for 3 seconds but the number leaves after 1.8, so it is
            // gone before it lands.
            offset = new Vector2(drift * way, 4 * JumpHeight * way * (1 - way));
        }

        Object.Position2D = start + offset;
        Object.LocalScale = new Vector2(scale * size);
        canvas.Alpha = 1 - Timeline.Share(age, isTaken ? TakenFadeAt : DealtFadeAt, FadeSeconds);
    }
}
