namespace Orvane.Practice;

/// <summary>The way to the pets in a character's record.</summary>
static class OwnedPets
{
    extension(Character character)
    {
        public List<TPet> Pets => character.Record.pets!.pets;

        /// <summary>Null also for a pet that the tables no longer know.</summary>
        public TPet? PetOf(long dataID) =>
            ItemRule.IsPet(ResourceItem.Get(dataID)) ? character.Pets.FindBy(dataID, static pet => pet.pet_data_id) : null;
    }

    extension(TPet pet)
    {
        public ResourceItem Kind => ResourceItem.Get(pet.pet_data_id)!;
    }

    /// <summary>Whether the player owns the pet, and its time has not run out.</summary>
    /// <param name="pet">Good only on success.</param>
    public static int CheckPet(this Player player, long dataID, out TPet pet)
    {
        pet = player.Character.PetOf(dataID)!;
        return pet == null ? StatusCode.NOT_FOUND_ITEM
            : PetRule.IsExpired(pet, player.Server.Now) ? StatusCode.PASSED_ITEM_UNTIL_AT
            : StatusCode.SUCCESS;
    }

    public static int EnergyOf(this Player player, TPet pet) => PetRule.GetEnergy(pet, pet.Kind, player.Server.Now);

    public static void SetEnergy(this Player player, TPet pet, int energy)
    {
        pet.summon_energy = Math.Clamp(energy, 0, pet.Kind.petSummonEnergy);
        pet.summon_energy_updated_at = (long)player.Server.Now;
    }
}
