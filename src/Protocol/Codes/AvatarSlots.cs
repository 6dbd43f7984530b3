namespace Orvane.Wire;

/// <summary>Numbers the slots of <see cref="TAvatarSlots"/>.</summary>
public enum AvatarSlots
{
    NONE = -1,
    HAT = 0,
    WEAPON = 1,
    SHIELD = 2,
    SHIRT = 3,
    FACE_DECORATION = 4,
    CAPE = 5,
    COUNT = 6,
}
