/*
 * Poses the number with a single critical hit of 128.
 */
namespace Orvane;

sealed class DamageTotalSample : Sample<DamageTotal>
{
    public override float Seconds => 0.2f;

    protected override void Fill(DamageTotal screen) => screen.Add(128, isCritical: true);
}
