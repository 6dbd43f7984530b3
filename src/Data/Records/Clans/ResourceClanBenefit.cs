namespace Orvane;

/// <summary>What a clan gains at one level.</summary>
public sealed class ResourceClanBenefit(SmartXmlNode node) : ResourceBase(node, "ClanBenefit")
{
    public readonly long level = node.GetAttributeLong("Level");
    public readonly float additionalExpRatio = node.GetChildFloat("AdditionalExpRatio");
    public readonly int addClanCapital = node.GetChildInt("AddClanCapital");
    public readonly IReadOnlyList<PackItem> daily = node.GetChild("DailyReward")?.GetChildren("AddItem", ReadPack) ?? [];
    public readonly IReadOnlyList<PackItem> rewardOnce = node.GetChildren("AddItem", ReadPack);

    public readonly IReadOnlyList<ClanContent> contents =
        node.GetChildren("AddContent", e => new ClanContent(e.GetAttributeText("Type", ""), e.GetAttributeInt("ID", -1)));

    static PackItem ReadPack(TXMLElement e) => new(
        e.GetAttributeLong("ID", -1),
        e.GetAttributeInt("Grade"),
        e.GetAttributeInt("Count"),
        e.GetAttributeInt("Step", -1),
        days: e.GetAttributeInt("Days", -1));

    /// <summary>Something that the level opens: a map, the shop, a shop item, a flag or a logo.</summary>
    public sealed record ClanContent(string type, int id);
}
