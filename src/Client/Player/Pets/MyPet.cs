namespace Orvane;

/// <summary>A pet that the player owns. It lives as long as the pet does, and takes each new record in place.</summary>
public sealed partial class MyPet
{
    /// <summary>The copies that are set aside as material in the compose tab.</summary>
    int _composeUseCount;

    public MyPet(TPet record, ResourceItem kind)
    {
        TPet = record;
        ResPet = kind;
        UpdateTPet(record);
    }

    public TPet TPet { get; private set; }

    /// <summary>The pet's kind in the game data.</summary>
    public ResourceItem ResPet { get; private set; }

    /// <summary>The end of a dash or a transformation.</summary>
    public CoolTimeData UsingTime { get; } = CoolTimeData.GetInstance();

    /// <summary>The rest after a dash or a transformation.</summary>
    public CoolTimeData CoolTime { get; } = CoolTimeData.GetInstance();

    public long PetID => TPet.pet_data_id;

    public bool IsSpawned => TPet.is_spawned;

    public bool IsPet => ResPet.petType == ItemPetType.PET;

    public bool IsRide => ResPet.petType == ItemPetType.RIDE;

    public bool IsTransform => ResPet.petType == ItemPetType.TRANSFORM;

    public bool IsExpired => PetRule.IsExpired(TPet, GameTime.Get().NowSeconds);

    /// <summary>A shape cannot be taken again while it cools down.</summary>
    public bool IsSpawnable => IsPet || IsRide || (IsTransform && (UsingTime.CurrentSec > 0 || CoolTime.CurrentSec <= 0));

    public static MyPet GetInstance(TPet record) =>
        new(record, record.GetData() ?? throw new ArgumentException($"There is no pet {record.pet_data_id}.", nameof(record)));

    public void UpdateTPet(TPet record)
    {
        TPet = record;
        ResPet = record.GetData() ?? ResPet;
        UsingTime.Reset(record.using_until_at);
        CoolTime.Reset(record.cooling_until_at);
        foreach (var option in record.options)
        {
            option.grade = ResPet.AddOptions
                .FirstOrDefault(range => range.id == option.data_id && range.min <= option.value && option.value <= range.max)
                ?.grade ?? 0;
        }
    }

    public int GetSummonEnergy() => PetRule.GetEnergy(TPet, ResPet, GameTime.Get().NowSeconds);

    public void SetSummonEnergy(int energy)
    {
        TPet.summon_energy = energy;
        TPet.summon_energy_updated_at = (long)GameTime.Get().NowSeconds;
    }

    public float GetSummonEnergyRatio() => ResPet.petSummonEnergy > 0 ? (float)GetSummonEnergy() / ResPet.petSummonEnergy : 0;

    public bool IsLowSummonEnergy() => GetSummonEnergy() < ResPet.petConsumeValue;

    public void AddComposeUseCount(int amount) => _composeUseCount += amount;

    public void ClearComposeUseCount() => _composeUseCount = 0;

    /// <summary>The copies that are still free for composing. One is always kept.</summary>
    public int GetComposeRemainCount() => Math.Max(0, TPet.count - _composeUseCount - 1);
}
