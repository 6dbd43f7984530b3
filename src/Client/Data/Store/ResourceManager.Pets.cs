namespace Orvane;

// The pets of the pet book. A hidden pet is in it only while the player owns one.
public sealed partial class ResourceManager
{
    const int RankPerGrade = 10;
    const int RankOfOwned = 100;

    readonly List<ResourceItem> cachedPets = [];
    bool everCachedPets;

    public void CachePetItemsAll(bool force = false)
    {
        if (everCachedPets && !force)
            return;

        everCachedPets = true;
        cachedPets.Clear();
        var pets = items.FindAll(itemsByType.FindOrEmpty(ResourceItemType.PET), []).Distinct();
        cachedPets.AddRange(pets.Where(pet => !pet.ContainsTag(ResourceTag.HIDE_PET) || IsOwned(pet)));
    }

    public void AddCachePetItem(TPet tpet)
    {
        if (GetItemByID(tpet.pet_data_id) is { } pet && !cachedPets.Contains(pet))
            cachedPets.Add(pet);
    }

    public void RemoveCachePetItem(TPet tpet)
    {
        if (GetItemByID(tpet.pet_data_id) is { } pet && pet.ContainsTag(ResourceTag.HIDE_PET))
            cachedPets.Remove(pet);
    }

    /// <summary>Owned pets first, then by grade and by kind, the highest first.</summary>
    public List<ResourceItem> GetAllPetItems(bool hasMyPetOnly) =>
    [
        .. cachedPets
            .Where(pet => !hasMyPetOnly || IsOwned(pet))
            .OrderByDescending(pet => pet.minGrade * RankPerGrade + (int)pet.petType + (IsOwned(pet) ? RankOfOwned : 0)),
    ];

    static bool IsOwned(ResourceItem pet) => pet.GetMyPet() != null;
}
