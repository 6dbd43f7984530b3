namespace Orvane;

/// <summary>The item that finishing a number of collections of one area or slot earns.</summary>
public sealed class ResourceCollectionReward(SmartXmlNode e) : ResourceBase(e, "CollectionReward")
{
    public readonly CollectionType.DetailCategory category = e.GetChildEnum("Category", CollectionType.DetailCategory.None);

    /// <summary>How many collections of the category must be complete.</summary>
    public readonly int condition = e.GetChildInt("Condition");

    public readonly int rewardID = e.RequireChild("Reward").GetAttributeInt("ID");
    public readonly int rewardCount = e.RequireChild("Reward").GetAttributeInt("Count");

    public static ResourceCollectionReward? Get(long id) => ResourceManager.Get().GetCollectionRewardByID(id);
}
