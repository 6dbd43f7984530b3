namespace Orvane;

/// <summary>A seasonal avatar set whose completion grants a stat bonus.</summary>
public sealed class ResourceEventAvatarSet(SmartXmlNode e) : ResourceEvent(e)
{
    public const int COLLECT_KEY = 1;
    public const int COMPLETE_KEY = 2;

    /// <summary>The avatar option that holds the bonus.</summary>
    public readonly int statID = e.GetChildInt("StatID", -1);

    readonly ItemSet anySet = new(e.GetChild("Set"));
    readonly ItemSet maleSet = new(e.GetChild("MaleSet"));
    readonly ItemSet femaleSet = new(e.GetChild("FemaleSet"));

    public ItemSet GetItemSet(bool? gender) => gender switch
    {
        null => anySet,
        true => maleSet,
        false => femaleSet,
    };

    /// <summary>An item set and its two rewards; what is not written is -1.</summary>
    public sealed class ItemSet(TXMLElement? e)
    {
        public readonly int id = Number(e, "ID");
        public readonly int collectRewardID = Number(e?.GetChild("CollectReward"), "ID");
        public readonly int collectRewardCount = Number(e?.GetChild("CollectReward"), "Count");
        public readonly int completeRewardID = Number(e?.GetChild("CompleteReward"), "ID");
        public readonly int completeRewardCount = Number(e?.GetChild("CompleteReward"), "Count");

        static int Number(TXMLElement? element, string attribute) => element?.GetAttributeInt(attribute, -1) ?? -1;
    }
}
