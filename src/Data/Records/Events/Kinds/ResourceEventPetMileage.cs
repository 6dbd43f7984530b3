namespace Orvane;

/// <summary>Rewards by the mileage that summoning pets earns.</summary>
public sealed class ResourceEventPetMileage(SmartXmlNode e) : ResourceEvent(e)
{
    public readonly SortedDictionary<int, List<ConditionalRewards>> petMileageRewards = Ladder(e, "PetMileage", "Mileage");

    /// <summary>The points that each item is worth in the event's exchange.</summary>
    public readonly Dictionary<long, int> exchangePoint =
        e.GetMap("ExchangePoint", entry => entry.GetAttributeLong("ID"), entry => entry.GetAttributeInt("Point"));
}
