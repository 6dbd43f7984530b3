namespace Orvane;

/// <summary>The kinds of equipment, and of the materials that improve it.</summary>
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
