using static Orvane.Formats.ResourceItemType;

namespace Orvane.Practice;

/// <summary>
/// The trail, the effect and the ribbon over the name that a character shows. Using such an item shows or hides it, and keeps
/// the item.
/// </summary>
sealed class Adornments() : CharacterState("adornments")
{
    public long TrailID { get; set; }

    public long EffectID { get; set; }

    public long NameTagID { get; set; }

    public static bool Includes(ResourceItem kind) => kind.type is AVATAR_TRAIL or AVATAR_EFFECT or NAMETAG;

    public static int Toggle(Player player, ResourceItem kind)
    {
        var shown = player.State<Adornments>();
        if (kind.type is AVATAR_TRAIL)
            shown.TrailID = Toggled(shown.TrailID);
        else if (kind.type is AVATAR_EFFECT)
            shown.EffectID = Toggled(shown.EffectID);
        else
            shown.NameTagID = Toggled(shown.NameTagID);
        player.Announce();
        return StatusCode.SUCCESS;

        long Toggled(long shownID) => shownID == kind.id ? 0 : kind.id;
    }

    /// <summary>What the player no longer holds is left out.</summary>
    public void Describe(Player player, TUnit unit)
    {
        unit.unitTrailID = IfHeld(TrailID);
        unit.unitEffectID = IfHeld(EffectID);
        unit.nameTagID = IfHeld(NameTagID);

        long IfHeld(long dataID) => dataID != 0 && player.CountOf(dataID) > 0 ? dataID : 0;
    }

    [Veteran]
    static void GiveAll(Player player)
    {
        foreach (var kind in ResourceManager.Get().allItems.Where(kind => Includes(kind) && kind.ContainsTag(ResourceTag.BAG_ITEM)))
            new Exchange(player).Give(kind.id).Commit();
    }
}
