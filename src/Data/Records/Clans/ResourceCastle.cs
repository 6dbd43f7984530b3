/*
 * Describes a castle and answers what its owner gets in a given week of ownership. Products and
 * buffs are indexed once when the record is built, and the two treat a week without an entry
 * differently: production holds on to its last listed week, while buffs go back to those of week
 * 0.
 */
namespace Orvane;

/// <summary>A castle that clans bid and fight for, and what it gives its owner week by week.</summary>
public sealed class ResourceCastle(SmartXmlNode node) : ResourceBase(node, "Castle")
{
    public readonly Type type = node.GetChildEnum("Type", Type.NONE);
    public readonly LazyLoad<Sprite> sprite = node.GetSprite("Sprite");
    public readonly int mapX = node.GetChildInt("MapX");
    public readonly int mapY = node.GetChildInt("MapY");
    public readonly long battleMapID = node.GetChildLong("BattleMapID");
    public readonly int minBidMoney = node.GetChildInt("MinBidMoney");

    readonly Dictionary<long, Product> products = node.GetDistinct("Product", e => new Product(e), product => product.id);
    /// <summary>
    /// A lookup, because a week can have several buffs. It yields an empty sequence for a week it
    /// lacks, so GetAddBuff returns an empty list if week 0 has none either.
    /// </summary>
    readonly ILookup<int, AddBuff> addBuffs = node.GetChildren("AddBuff", e => new AddBuff(e)).ToLookup(buff => buff.week);

    public enum Type
    {
        NONE,
        VILLAGE,
        TOWN,
        CITY,
    }

    public IReadOnlyCollection<Product> GetProducts() => products.Values;

    public Product? GetProductbyID(long id) => products.GetValueOrDefault(id);

    /// <summary>The buffs of that week of ownership; a week without its own has those of week 0.</summary>
    public IReadOnlyList<AddBuff> GetAddBuff(int week) => [.. addBuffs[addBuffs.Contains(week) ? week : 0]];

    public sealed class Product(TXMLElement element)
    {
        public readonly long id = element.GetAttributeLong("ID");

        readonly Dictionary<int, Productivity> byWeek =
            element.GetDistinct("Productivity", e => new Productivity(e), p => p.week);

        /// <summary>
        /// The appended 0 keeps Max from throwing when the product lists no weeks.
        /// </summary>
        public int maxWeek => byWeek.Keys.Append(0).Max();

        /// <summary>
        /// Weeks past the last one listed keep its output: with weeks 1, 2 and 4, week 9 gives that
        /// of week 4. A gap is not filled, so week 3 gives null.
        /// </summary>
        public Productivity? GetProductivity(int week) => byWeek.GetValueOrDefault(Math.Min(week, maxWeek));

        /// <summary>So many items every so many seconds.</summary>
        public sealed class Productivity(TXMLElement element)
        {
            public readonly int week = element.GetAttributeInt("Week");
            /// <summary>
            /// At least 1, so that the interval can serve as a divisor.
            /// </summary>
            public readonly int seconds = Math.Max(1, element.GetAttributeInt("Second"));
            public readonly int count = element.GetAttributeInt("Count");
        }
    }

    public sealed class AddBuff(TXMLElement element)
    {
        public readonly long id = element.GetAttributeLong("ID");
        public readonly int level = element.GetAttributeInt("Level", 1);
        /// <summary>
        /// A buff without a Week belongs to week 1; to be the fallback for other weeks it has to
        /// say 0.
        /// </summary>
        public readonly int week = element.GetAttributeInt("Week", 1);
    }
}
