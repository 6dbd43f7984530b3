/*
 * Reads a package from its XML node through field initializers, so all its content is in place
 * once it is constructed. Each Mission reads its own element in the same way, and Get finds a
 * package by id through ResourceManager. No player's progress is kept here; State only supplies
 * the numbers for it.
 */
namespace Orvane;

/// <summary>A bought package that pays out mission by mission.</summary>
public sealed class ResourcePackage(SmartXmlNode node) : ResourceBase(node)
{
    public readonly ConditionValue<LazyLoad<Sprite>> tabSprite = node.GetLeveledSprite("TabSprite");
    public readonly ConditionValue<LazyLoad<Sprite>> backGroundSprite = node.GetLeveledSprite("BackGroundSprite");
    /// <summary>
    /// Sorted by mission id, so a walk through the map goes from the lowest id up, whatever the
    /// order in the table. A mission without an ID has the key -1.
    /// </summary>
    public readonly SortedDictionary<int, Mission> missionMap = new(node.GetDistinct("Mission", e => new Mission(e), m => m.id));
    public readonly PackItem? bonusReward = node.GetChild("BonusReward", e => new PackItem(e));

    public static ResourcePackage? Get(long id) => ResourceManager.Get().GetPackageByID(id);

    public static class State
    {
        public const int DOING = 0;
        public const int COMPLETED = 100;
        public const int GOT_REWARD = 101;
    }

    public sealed class Mission(TXMLElement element)
    {
        public readonly int id = element.GetAttributeInt("ID", -1);
        public readonly string goalType = element.GetAttributeText("GoalType", "");
        public readonly int complete = element.GetAttributeInt("Complete", -1);
        public readonly int mapID = element.GetAttributeInt("MapID", -1);
        public readonly IReadOnlyList<long> achievementIDs = element.GetAttributeList<long>("AchievementID");
        public readonly IReadOnlyList<PackItem> rewards = element.GetChildren("Reward", e => new PackItem(e));
        public readonly string name = element.GetChildText("Name", "");
    }
}
