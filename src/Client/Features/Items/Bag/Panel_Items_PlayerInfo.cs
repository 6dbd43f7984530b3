namespace Orvane;

/// <summary>What the player wears.</summary>
// Not built yet: the view itself.
public sealed partial class Panel_Items_PlayerInfo : Panel_Items
{
    public enum Slot
    {
        HAT, WEAPON, SHIELD, SHIRT, SHOES, NECKLACE, FACE_DECORATION, CAPE, RING_1, RING_2, COUPLERING, SUB_1, SUB_2, CLAN_SUB_1,
        ZODIAC_SUB,
    }
}
