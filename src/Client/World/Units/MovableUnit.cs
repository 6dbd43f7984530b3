namespace Orvane;

/// <summary>A unit on the map: a player, a monster, a pet or a person to talk to.</summary>
public partial class MovableUnit : Component
{
    // Not built yet: the lists of what blinks when the unit is hit.
    public void AddPrefabRenderer(UnitSkinSlot type, SpriteRenderer sr) { }

    public void AddPrefabRendererFromSkinSlot(UnitSkinSlot type, SkinSlot slot) { }

    public void RemovePrefabRenderers(UnitSkinSlot type) { }
}
