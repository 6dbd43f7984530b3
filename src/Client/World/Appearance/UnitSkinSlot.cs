namespace Orvane;

/// <summary>The layers of a figure, as the places of <see cref="UnitSkin.slots"/>. 4 to 9 are not used.</summary>
public enum UnitSkinSlot
{
    Hat = 0,
    Start = Hat,
    Hair,
    Head,
    Clothes,
    Weapon = 10,
    CapeBack,
    CapeFront,
    Pet,
    WeaponSpear,
    WeaponSpearBack,
    Shield,
    WeaponEffect,
    PetBack,
    Custom,
    HairBack,
    FaceDecoration,
    ClothesMask,
    HatMask,
    WeaponColor,
    HatColor,
    ShieldColor,
    CapeColor,
    Count,
}
