namespace Orvane;

// Between two fights, and after the last of a quest's hunt, automatic play picks up what its own kills have dropped. It
// reaches for each thing once.
public sealed partial class MyPlayerUnit
{
    const int RememberedKills = 8;
    const float LootScatter = 2.5f * Tile, FarthestLoot = 10 * Tile, LootReach = 40, LongestLooting = 6, LongestGathering = 12;

    /// <summary>Where the latest of the player's victims fell. A drop does not say whose it is.</summary>
    readonly Queue<Vector2> killPlaces = new(RememberedKills);

    /// <summary>The id of the drop that the unit is after; 0 for none.</summary>
    long lootID;

    double givesUpLootAt;

    /// <summary>Until when the unit picks up without fighting on.</summary>
    double gathersUntil;

    public void RememberKill(MovableUnit victim)
    {
        if (killPlaces.Count == RememberedKills)
            killPlaces.Dequeue();
        killPlaces.Enqueue(victim.gs_position);
    }

    /// <summary>A hunt is over, and automatic play with it; what has fallen is still the player's.</summary>
    public void GatherSpoils() => gathersUntil = Time.Now + LongestGathering;

    /// <summary>The nearest; none while an enemy is upon the unit.</summary>
    DropItem? ChooseLoot(MovableUnit? prey)
    {
        if (prey != null && (prey.gs_tunit?.targetID == gs_id || prey == _manualTarget || _scene!.ContainsAttackedTarget(prey)))
            return null;

        DropItem? nearest = null;
        float shortest = FarthestLoot;
        foreach (var drop in _scene!.DropItems)
        {
            float distance = Vector2.Distance(drop.restingPlace, GetColliderCenter());
            if (distance >= FarthestLoot || !IsOwnLoot(drop))
                continue;
            if (drop.tdropItem!.id == lootID)
                return drop;
            if (distance < shortest)
            {
                nearest = drop;
                shortest = distance;
            }
        }
        return nearest;
    }

    bool IsOwnLoot(DropItem drop)
    {
        if (!drop.IsActive || drop.tdropItem == null || drop.Type is DropItemType.FIELD_ITEM or DropItemType.HOUSING
            || double.IsFinite(drop.lastGotAt))
            return false;
        foreach (var place in killPlaces)
        {
            if (Vector2.Distance(place, drop.restingPlace) < LootScatter)
                return true;
        }
        return false;
    }

    /// <summary>None once it is in reach.</summary>
    Goal? GoalToLoot(DropItem drop)
    {
        if (lootID != drop.tdropItem!.id)
        {
            lootID = drop.tdropItem.id;
            givesUpLootAt = Time.Now + LongestLooting;
        }

        var place = drop.restingPlace;
        if (Time.Now > givesUpLootAt)
            drop.lastGotAt = Time.Now;
        else if (Vector2.Distance(place, GetColliderCenter()) > LootReach)
            return _finalMovePos is { } end ? new Goal(end, MayRide: false) : Pursue(place, entersTile: true);
        else if (drop.CanBePickedUp && ReachDown())
            Take(drop);
        return null;
    }
}
