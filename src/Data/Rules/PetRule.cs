namespace Orvane;

/// <summary>What client and server must agree on about an owned pet. Times are seconds of server time.</summary>
public static class PetRule
{
    /// <summary>The slots for registered pets: one for each <see cref="ItemPetType"/>.</summary>
    public const int Kinds = 3;

    /// <summary>The steps of friendship from 1 to this have a reward.</summary>
    public const int LastFriendlyStep = 3;

    /// <summary>A pet that lasts has no end, or a negative one.</summary>
    public static bool IsExpired(TPet pet, double now) => pet.until_at > 0 && pet.until_at <= now;

    /// <summary>A resting pet regains energy step by step; a summoned one has what its record says.</summary>
    public static int GetEnergy(TPet pet, ResourceItem kind, double now)
    {
        float rested = (float)(now - pet.summon_energy_updated_at);
        float steps = pet.is_spawned || kind.petRecoveryInterval <= 0 ? 0 : MathF.Truncate(rested / kind.petRecoveryInterval);
        return steps > 0
            ? (int)Math.Min(kind.petSummonEnergy, steps * kind.petRecoveryValue + pet.summon_energy)
            : pet.summon_energy;
    }

    public static bool IsAllowedOn(ResourceMap? map, ItemPetType type) => (type, map) is not
        ((ItemPetType.PET, { allowPet: false }) or (ItemPetType.RIDE, { allowRide: false })
        or (ItemPetType.TRANSFORM, { allowTransform: false }));

    /// <summary>What the pet eats now. One that is fully friendly still shows the food of the step before.</summary>
    public static List<PackItem> GetFriendlyMaterials(TPet? pet, ResourceItem kind) =>
        kind.PetFriendlyStepData[Math.Min(kind.GetPetFriendlyStep(pet), LastFriendlyStep - 1)].materials;

    public static bool HasTakenReward(TPet? pet, int step) =>
        (step, pet) is (1, { reward1: true }) or (2, { reward2: true }) or (3, { reward3: true });

    public static void MarkRewardTaken(TPet pet, int step)
    {
        pet.reward1 |= step == 1;
        pet.reward2 |= step == 2;
        pet.reward3 |= step == 3;
    }
}
