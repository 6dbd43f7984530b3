/*
 * Keeps one list of pets per ResourceManager in a weak table, which does not hold the store in
 * memory. CachePetItemsAll fills the list, the add and remove calls adjust it when ownership
 * changes, and GetAllPetItems filters and sorts it afresh on each call. Fill it first:
 * GetAllPetItems does not do so.
 */
using System.Runtime.CompilerServices;

namespace Orvane;

/// <summary>The pets of the pet book. A hidden pet is in it only while the local player owns one.</summary>
public static class PetBook
{
    const int RankPerGrade = 10;
    /// <summary>
    /// Added on top of grade and kind: an owned pet of grade 3 and kind 2 ranks 3 * 10 + 2 + 100 =
    /// 132, an unowned one 32.
    /// </summary>
    const int RankOfOwned = 100;

    static readonly ConditionalWeakTable<ResourceManager, Listing> listings = [];

    extension(ResourceManager store)
    {
        public void CachePetItemsAll(bool force = false)
        {
            var listing = listings.GetOrCreateValue(store);
            if (listing.IsFilled && !force)
                return;

            var pets = store.GetItemsByType(ResourceItemType.PET).Distinct();
            listing.Pets = [.. pets.Where(pet => !pet.ContainsTag(ResourceTag.HIDE_PET) || IsOwned(pet))];
            listing.IsFilled = true;
        }

        public void AddCachePetItem(TPet tpet)
        {
            if (store.GetItemByID(tpet.pet_data_id) is { } pet && !PetsOf(store).Contains(pet))
                PetsOf(store).Add(pet);
        }

        // Only a hidden pet leaves the list; the others stay in the book unowned.
        public void RemoveCachePetItem(TPet tpet)
        {
            if (store.GetItemByID(tpet.pet_data_id) is { } pet && pet.ContainsTag(ResourceTag.HIDE_PET))
                PetsOf(store).Remove(pet);
        }

        /// <summary>Owned pets first, then by grade and by kind, the highest first.</summary>
        public List<ResourceItem> GetAllPetItems(bool hasMyPetOnly) =>
        [
            .. PetsOf(store)
                .Where(pet => IsOwned(pet) || !(hasMyPetOnly || pet.ContainsTag(ResourceTag.HIDE_PET)))
                .OrderByDescending(pet => pet.minGrade * RankPerGrade + (int)pet.petType + (IsOwned(pet) ? RankOfOwned : 0)),
        ];
    }

    extension(ResourceItem pet)
    {
        public TPet GetFakeTPet() => ToNetwork.GetFakeTPet(pet.id);

        public MyPet? GetMyPet() => MyPlayer.Get()?.GetMyPet(pet.id);

        public float GetPetFriendlyRatio() => pet.GetPetFriendlyRatio(pet.GetMyPet()?.TPet);

        public int GetPetFriendlyStep() => pet.GetPetFriendlyStep(pet.GetMyPet()?.TPet);
    }

    static List<ResourceItem> PetsOf(ResourceManager store) => listings.GetOrCreateValue(store).Pets;

    /// <summary>
    /// Without a local player no pet counts as owned.
    /// </summary>
    static bool IsOwned(ResourceItem pet) => pet.GetMyPet() != null;

    sealed class Listing
    {
        public List<ResourceItem> Pets { get; set; } = [];

        public bool IsFilled { get; set; }
    }
}
