namespace Orvane;

/// <summary>Which pets are combined with each other, and into what.</summary>
public static class PetComposeRule
{
    public static bool Takes(int composeType, ItemPetType petType) => composeType switch
    {
        PetComposeType.NORMAL => petType is ItemPetType.PET or ItemPetType.RIDE,
        PetComposeType.TRANSFORM => petType is ItemPetType.TRANSFORM,
        _ => false,
    };

    /// <summary>The box that the result is drawn from, or -1.</summary>
    public static long GetBoxID(int composeType, int grade) => composeType == PetComposeType.NORMAL
        ? GameData.PET!.Get_NORMAL_COMPOSE_GACHA_IDS(grade)
        : GameData.PET!.Get_TRANSFORM_COMPOSE_GACHA_IDS(grade);
}
