using static Orvane.Formats.ResourceItemType;

namespace Orvane.Practice;

/// <summary>The trail and the effect that a character shows. Using such an item shows or hides it, and keeps the item.</summary>
sealed class Adornments() : CharacterState("adornments")
{
    public long TrailID { get; set; }

    public long EffectID { get; set; }

    public static bool Includes(ResourceItem kind) => kind.type is AVATAR_TRAIL or AVATAR_EFFECT;

    public static int Toggle(Player player, ResourceItem kind)
    {
        var shown = player.State<Adornments>();
        if (kind.type is AVATAR_TRAIL)
            shown.TrailID = shown.TrailID == kind.id ? 0 : kind.id;
        else
            shown.EffectID = shown.EffectID == kind.id ? 0 : kind.id;
        player.Announce();
        return StatusCode.SUCCESS;
    }

    /// <summary>What the player no longer holds is left out.</summary>
    public void Describe(Player player, TUnit unit)
    {
        unit.unitTrailID = IfHeld(TrailID);
        unit.unitEffectID = IfHeld(EffectID);

        long IfHeld(long dataID) => dataID != 0 && player.CountOf(dataID) > 0 ? dataID : 0;
    }
}
