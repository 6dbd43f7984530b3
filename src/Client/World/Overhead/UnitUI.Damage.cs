namespace Orvane;

// The numbers of the hits that the player deals and takes. Other people's fights show none.
public partial class UnitUI
{
    const float MinDrift = 20, MaxDrift = 45, MaxRaise = 30, TakenHeight = 31.8f;

    /// <summary>Dealt numbers start so far below the top of the head that even the highest leaves the gauge free.</summary>
    const float AnchorDepth = MaxRaise + 8;

    readonly DamageTotal damageTotal = null!;

    public void ShowDamage(int damage, int damageType, long attackerID)
    {
        if (unit == null || MyPlayerUnit.Get() is not { } me || (unit != me && attackerID != me.gs_id)
            || Scene_Game.Get() is not { } scene)
        {
            return;
        }

        var random = Object.Stage.Random;
        var attacker = scene.GetUnitByID(attackerID);
        bool goesLeft = attacker == null ? random.Next(2) == 0 : attacker.gs_position.X > unit.gs_position.X;
        float drift = float.Lerp(MinDrift, MaxDrift, random.NextSingle()) * (goesLeft ? -1 : 1);
        if (unit == me)
        {
            bool isHazard = attacker?.gs_resUnit?.hazardDamageRatio is > 0 and var thousandths
                && (double)thousandths * me.gs_tunit?.maxHP <= damage * 1000.0;
            scene.panelTextObjects.GetUIDamageLocalObject()
                .ShowTaken(damage, damageType, unit.gs_position + new Vector2(0, TakenHeight), drift, isHazard);
            return;
        }

        float height = Math.Max(0, unit.Height - AnchorDepth) + MaxRaise * random.NextSingle();
        scene.panelTextObjects.GetUIDamageObject()
            .ShowDealt(damage, damageType, unit.gs_position + new Vector2(0, height), drift);
        damageTotal.Add(damage, damageType == Constants.DamageType.CRITICAL);
    }

    public void ClearDamage() => damageTotal.SetActive(false);
}
