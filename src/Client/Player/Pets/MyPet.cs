namespace Orvane;

/// <summary>A pet that the player owns.</summary>
public sealed partial class MyPet(TPet pet, ResourceItem kind)
{
    public TPet TPet { get; private set; } = pet;

    /// <summary>The pet's kind in the game data.</summary>
    public ResourceItem ResPet => kind;

    // Not built yet: the times of summoning and resting that the record brings.
    public void UpdateTPet(TPet record) => TPet = record;

    // Not built yet: what was used up or regained since the record was sent.
    public float GetSummonEnergyRatio() => kind.petSummonEnergy > 0 ? (float)TPet.summon_energy / kind.petSummonEnergy : 0;
}
