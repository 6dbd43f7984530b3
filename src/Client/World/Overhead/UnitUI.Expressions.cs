namespace Orvane;

// Not built yet: damage numbers.
public partial class UnitUI
{
    public void ShowDamage(int damage, int damageType, long attackerID) { }

    public void ClearDamage() { }
}
