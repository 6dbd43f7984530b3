namespace Orvane;

/// <summary>A pet that the player owns.</summary>
public sealed partial class MyPet(TPet pet, ResourceItem kind)
{
    public TPet TPet { get; private set; } = pet;

    /// <summary>The pet's kind in the game data.</summary>
    public ResourceItem ResPet => kind;

    public bool IsSpawned => TPet.is_spawned;

    /// <summary>The rest after a dash or a transformation.</summary>
    public CoolTimeData CoolTime { get; } = CoolTimeData.GetInstance(pet.cooling_until_at);

    // Not built yet: the time of use that the record brings, and the grades of its options.
    public void UpdateTPet(TPet record)
    {
        TPet = record;
        CoolTime.Reset(record.cooling_until_at);
    }

    /// <summary>A resting pet regains energy step by step; a summoned one's changes only by the server's word.</summary>
    public int GetSummonEnergy()
    {
        var rested = (float)(GameTime.Get().NowSeconds - TPet.summon_energy_updated_at);
        var steps = IsSpawned || kind.petRecoveryInterval <= 0 ? 0 : MathF.Truncate(rested / kind.petRecoveryInterval);
        return steps > 0
            ? (int)Math.Min(kind.petSummonEnergy, steps * kind.petRecoveryValue + TPet.summon_energy)
            : TPet.summon_energy;
    }

    // Not built yet: the dash of a mount.
    public void SendStartRideDash() { }

    public float GetSummonEnergyRatio() => kind.petSummonEnergy > 0 ? (float)GetSummonEnergy() / kind.petSummonEnergy : 0;

    public bool IsLowSummonEnergy() => GetSummonEnergy() < kind.petConsumeValue;
}
