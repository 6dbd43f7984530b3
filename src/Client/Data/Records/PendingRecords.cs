/*
 * Declares record types of the game's data, most of which only hand their XML node to ResourceBase
 * and read nothing more themselves. The few with a body add what other code already needs, such as
 * a map's castle and level. At the end stand a housing range, the key of a shop category and a
 * rule about item types.
 */
namespace Orvane;

// Not built yet: each line goes when its record is written.
public class ResourceArenaSeason(SmartXmlNode e) : ResourceBase(e)
{
    /// <summary>
    /// Each value left out is -1, so zero remains usable as a real rank or tier.
    /// </summary>
    public sealed record RewardRankItem(int fromRank = -1, int toRank = -1, long itemPackID = -1, int rankIconTier = -1);
}
public class ResourceAvatarOption(SmartXmlNode e) : ResourceBase(e);
public class ResourceBossSpawn(SmartXmlNode e) : ResourceBase(e);
public class ResourceBuff(SmartXmlNode e) : ResourceBase(e);
public class ResourceCastle(SmartXmlNode e) : ResourceBase(e);
public class ResourceClanBenefit(SmartXmlNode e) : ResourceBase(e);
public class ResourceClanEmblem(SmartXmlNode e) : ResourceBase(e);
public class ResourceClanEmblemColor(SmartXmlNode e) : ResourceBase(e);
public class ResourceClanFlag(SmartXmlNode e) : ResourceBase(e);
public class ResourceClanFlagColor(SmartXmlNode e) : ResourceBase(e);
public class ResourceContentsGuide(SmartXmlNode e) : ResourceBase(e);
public class ResourceCraft(SmartXmlNode e) : ResourceBase(e);
public class ResourceDecompose(SmartXmlNode e) : ResourceBase(e);
public class ResourceDefaultStat(SmartXmlNode e) : ResourceBase(e);
public class ResourceEnchant(SmartXmlNode e) : ResourceBase(e);
public class ResourceGroupCoolTime(SmartXmlNode e) : ResourceBase(e);
public class ResourceHistory(SmartXmlNode e) : ResourceBase(e);
public class ResourceItem(SmartXmlNode e) : ResourceBase(e);
public class ResourceItemCache(SmartXmlNode e) : ResourceBase(e);
public class ResourceItemSet(SmartXmlNode e) : ResourceBase(e);
public class ResourceItemUpgradeDurability(SmartXmlNode e) : ResourceBase(e);
public class ResourceMap(SmartXmlNode e) : ResourceBase(e)
{
    /// <summary>
    /// Read while the record is constructed, before the base constructor runs. The node is used
    /// only then, so this class does not hold on to it.
    /// </summary>
    public readonly long castleID = e.GetChildLong("CastleID");
    /// <summary>
    /// The second argument makes 1 the level of a map that names none.
    /// </summary>
    public readonly int properLevel = e.GetChildInt("ProperLevel", 1);

    /// <summary>
    /// Can give null, so callers must handle a number without a map.
    /// </summary>
    public static ResourceMap? Get(long id) => ResourceManager.Get().GetMapByID(id);
}
public class ResourceOption(SmartXmlNode e) : ResourceBase(e);
public class ResourcePackage(SmartXmlNode e) : ResourceBase(e);
public class ResourceShopProduct(SmartXmlNode e) : ResourceBase(e)
{
    /// <summary>
    /// Only the first value is written out; the rest count on from it, so ITEMS is 0 and PRODUCT is
    /// 3. Inserting one shifts those after it.
    /// </summary>
    public enum TabType { NOT_IN_SHOP = -1, ITEMS, AVATAR, BEAUTY, PRODUCT }
}
public class ResourceSkill(SmartXmlNode e) : ResourceBase(e);
public class ResourceSkillEffect(SmartXmlNode e) : ResourceBase(e);
public class ResourceSound(SmartXmlNode e) : ResourceBase(e);
public class ResourceTile(SmartXmlNode e) : ResourceBase(e);
public class ResourceUnit(SmartXmlNode e) : ResourceBase(e);
public class ResourceUnitCache(SmartXmlNode e) : ResourceBase(e);
public class ResourceUpgrade(SmartXmlNode e) : ResourceBase(e);
public class ResourceZodiacBattle(SmartXmlNode e) : ResourceBase(e);
/// <summary>
/// All four are ints in the order minimum, maximum for x and then y, so swapped arguments still
/// compile.
/// </summary>
public sealed record HousingAvailableMinMax(int minX, int maxX, int minY, int maxY);
public static class ShopItemCategory
{
    /// <summary>
    /// Category 3 with 25 gives 30025. The second number must stay from 0 to 9999, since 1 with
    /// 10000 gives 20000, the same key as 2 with 0.
    /// </summary>
    public static int GetKey(int main, int sub) => main * 10000 + sub;
}
public static partial class ItemRule
{
    // Not built yet: the item kinds.
    public static bool IsEquipment(ResourceItemType type) => throw new NotImplementedException();
}
