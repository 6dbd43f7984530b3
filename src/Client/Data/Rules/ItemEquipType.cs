namespace Orvane;

/// <summary>Where an item is worn.</summary>
public enum ItemEquipType
{
    NONE,
    WEAPON,
    ARMOR,
    ACCESSORY,
    MATERIAL_UPGRADE,
    MATERIAL_ENCHANT,
    MATERIAL_PROMOTE,
}
