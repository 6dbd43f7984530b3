/*
 * Reads the summoning, energy, riding and transforming values of an item, and measures how
 * friendly a pet has become. Friendliness is held by the TPet, while this record holds the goal,
 * petFriendlyValue. Ratio and step both go through Friendliness, which keeps the amount between 0
 * and that goal. What each step takes and gives is gathered in PetFriendlyStepData during
 * construction, with an entry for each step even if the data names none.
 */
namespace Orvane;

// What only pets, mounts and transformations have.
public sealed partial class ResourceItem
{
    /// <summary>
    /// Steps run from 0 up to and including this one, which makes four entries.
    /// </summary>
    const int FullFriendlyStep = 3;

    /// <summary>
    /// Shared by the items that have neither friendliness element. Its steps can be changed, so
    /// adding to one would show up in all of those items.
    /// </summary>
    static readonly Dictionary<int, PetFriendlyStep> NoFriendlySteps = EmptyFriendlySteps();

    /// <summary>
    /// Items of another type get UNKNOWN whatever the node says; a pet that leaves PetType out is a
    /// PET.
    /// </summary>
    public readonly ItemPetType petType = TypeOf(node) == ResourceItemType.PET
        ? node.GetChildEnum("PetType", ItemPetType.PET)
        : ItemPetType.UNKNOWN;

    public readonly string petStepSound = node.GetChildText("PetStepSound", "fx_footstep");
    public readonly string petRushSound = node.GetChildText("PetRushSound", "sfx_pet_rush_1");
    public readonly string petSpawnSound = node.GetChildText("PetCallSound", "sfx_summon_call_common");
    public readonly string petDespawnSound = node.GetChildText("PetRecallSound", "sfx_summon_off_common");

    public readonly int petSummonEnergy = node.GetChildInt("Summon_Energy");
    public readonly PetConsumeType petConsumeType =
        node.GetExactMember("Summon_Energy_Consume", "Type", PetConsumeType.NONE);
    public readonly float petConsumeInterval = node.GetChild("Summon_Energy_Consume")?.GetAttributeFloat("Interval") ?? 0;
    public readonly int petConsumeValue = node.GetChild("Summon_Energy_Consume")?.GetAttributeInt("Value") ?? 0;
    public readonly float petRecoveryInterval = node.GetChild("Summon_Energy_Recovery")?.GetAttributeFloat("Interval") ?? 0;
    public readonly int petRecoveryValue = node.GetChild("Summon_Energy_Recovery")?.GetAttributeInt("Value") ?? 0;

    /// <summary>The friendliness at which the pet is fully friendly.</summary>
    public readonly int petFriendlyValue = node.GetChildInt("Friendly");

    public readonly int rideSpeed = node.GetChildInt("Ride_Speed");
    public readonly int rideDashSpeed = node.GetChildInt("Ride_Dash_Speed");
    public readonly int rideDashTime = node.GetChildInt("Ride_Dash_Time");
    public readonly int rideDashCoolTime = node.GetChildInt("Ride_Dash_CoolTime");
    public readonly int transform_Time = node.GetChildInt("Transform_Time");
    public readonly int transform_CoolTime = node.GetChildInt("Transform_CoolTime");

    public enum PetConsumeType
    {
        NONE,
        MOVE,
        EXP,
        TIME,
        SUMMON,
    }

    /// <summary>
    /// One element may list several ids, and the lists of all the elements are joined in order.
    /// </summary>
    public IReadOnlyList<int> PetRecoveryItemIDs { get; } =
        [.. node.GetChildren("Summon_Energy_Material").SelectMany(e => e.AsList<int>())];

    public IReadOnlyDictionary<int, PetFriendlyStep> PetFriendlyStepData { get; } =
        node.HasChild("Friendly_Material") || node.HasChild("Friendly_Reward") ? ReadFriendlySteps(node) : NoFriendlySteps;

    /// <summary>
    /// The cast to float keeps the division from dropping the fraction. A goal of 0 or less gives 0
    /// instead of dividing.
    /// </summary>
    public float GetPetFriendlyRatio(TPet? pet) => petFriendlyValue > 0 ? Friendliness(pet) / (float)petFriendlyValue : 0;

    /// <summary>How many thirds of the way to full friendliness the pet has come.</summary>
    public int GetPetFriendlyStep(TPet? pet) =>
        petFriendlyValue > 0 ? (int)(Friendliness(pet) * FullFriendlyStep / petFriendlyValue) : 0;

    /// <summary>
    /// A missing pet counts as 0. Math.Clamp throws if the goal is negative, so both callers test
    /// the goal first. The long result keeps the multiplication by the step count from overflowing.
    /// With a goal of 100, 50 gives ratio 0.5 and step 50 * 3 / 100 = 1; 150 is cut to 100 and
    /// gives step 3.
    /// </summary>
    long Friendliness(TPet? pet) => Math.Clamp(pet?.friendly ?? 0, 0, petFriendlyValue);

    static Dictionary<int, PetFriendlyStep> EmptyFriendlySteps() =>
        Enumerable.Range(0, FullFriendlyStep + 1).ToDictionary(step => step, step => new PetFriendlyStep(step));

    static Dictionary<int, PetFriendlyStep> ReadFriendlySteps(SmartXmlNode node)
    {
        // A fresh set, since the loops below write into it and NoFriendlySteps is shared.
        var steps = EmptyFriendlySteps();
        foreach (var material in node.GetChildren("Friendly_Material", ReadPack))
            StepOf(material)?.materials.Add(material);
        // Materials of one step add up, but a second reward for the same step replaces the first.
        foreach (var reward in node.GetChildren("Friendly_Reward", ReadPack))
            StepOf(reward)?.SetReward(reward);
        return steps;

        // An entry without a Step gets -1, which matches no step, so StepOf reports it and it is
        // left out.
        static PackItem ReadPack(TXMLElement e) =>
            new(e.GetAttributeLong("ID", -1), count: e.GetAttributeInt("Count"), step: e.GetAttributeInt("Step", -1));

        // Returns null after reporting an unknown step; the callers' ?. then skips the entry and
        // reading goes on.
        PetFriendlyStep? StepOf(PackItem pack)
        {
            if (!steps.TryGetValue(pack.step, out var step))
                node.Report("Step", $"friendliness has no step {pack.step}; the entry for item {pack.id} is left out");
            return step;
        }
    }

    /// <summary>What a pet is fed with at one step of its friendliness, and what reaching the step gives.</summary>
    public sealed class PetFriendlyStep(int step)
    {
        public readonly int step = step;
        public readonly List<PackItem> materials = [];

        public PackItem? Reward { get; set; }

        public void SetReward(PackItem? pack) => Reward = pack;
    }
}
