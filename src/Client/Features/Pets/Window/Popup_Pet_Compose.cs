namespace Orvane;

/// <summary>Merges spare copies of pets into a new one.</summary>
// Not built yet: all of it.
public sealed class Popup_Pet_Compose : PetPage
{
    /// <summary>That of the chosen materials; -1 while there are none.</summary>
    public int ComposeGrade { get; private set; } = -1;

    public int ComposeType { get; private set; } = PetComposeType.NORMAL;

    public bool CheckMatchingPet(ItemPetType petType) => ComposeType == PetComposeType.TRANSFORM
        ? petType is ItemPetType.TRANSFORM
        : petType is ItemPetType.PET or ItemPetType.RIDE;

    public void CacheData(List<ResourceItem>? allPets) { }

    /// <returns>Whether a copy was taken as material.</returns>
    public bool SelectComposePet(long petID) => false;

    /// <summary>The window also calls it when the tab or the window is left.</summary>
    public void UnselectComposePetAll() { }

    public void Reset() { }

    public override void Refresh() { }
}
