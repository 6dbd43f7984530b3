/*
 * Turns the game tables round, from what each place gives to where each item is found. Four
 * queries each yield pairs of an item ID and an element naming one source, and ToTable joins the
 * pairs and groups them by item. Units and reward packs are indexed by ID at the start, because
 * maps refer to them by ID. A table that is absent counts as empty.
 */
using System.Xml.Linq;

namespace Orvane.Content;

/// <summary>
/// Works out where each item can be had, which the game's guide tells: what is hunted on the grounds that the world map shows,
/// what people sell, what raids and daily dungeons give, and what recipes make. Other grounds are for the player to find.
/// </summary>
sealed class ItemSources(IReadOnlyDictionary<string, XElement> tables)
{
    /// <summary>
    /// A lookup gives an empty sequence for an ID it does not hold, so a spawn or shop of an
    /// unknown unit adds nothing instead of throwing.
    /// </summary>
    readonly ILookup<string?, XElement> units = Records(tables, "Units").ToLookup(unit => IDOf(unit));
    readonly ILookup<string?, XElement> packs = Records(tables, "GameData").ToLookup(entry => IDOf(entry));

    IEnumerable<XElement> Maps => Records(tables, "Maps");

    /// <summary>
    /// Entries are compared as XML text, since XElement itself compares by reference: a map with
    /// two spawns of one unit is listed once for its drop. A source without an item ID makes
    /// XAttribute throw.
    /// </summary>
    public XElement ToTable() => new("ItemCaches",
        from source in Hunts().Concat(Shops()).Concat(Prizes()).Concat(Recipes())
        group source.Entry by source.ItemID into item
        select new XElement("Item", new XAttribute("ID", item.Key!), item.DistinctBy(entry => entry.ToString())));

    static IEnumerable<XElement> Records(IReadOnlyDictionary<string, XElement> tables, string name) =>
        tables.GetValueOrDefault(name)?.Elements() ?? [];

    static string? IDOf(XElement record, string attribute = "ID") => (string?)record.Attribute(attribute);

    static bool HasTag(XElement record, string tag) => record.Elements("Tag").Any(element => element.Value == tag);

    IEnumerable<(string? ItemID, XElement Entry)> Hunts() =>
        from map in Maps
        where HasTag(map, "SHOW_IN_WORLD_MAP")
        from spawn in map.Elements("Spawn")
        from drop in units[IDOf(spawn, "UnitID")].Elements("DropItem")
        select (IDOf(drop), new XElement("SpawnedMap", new XAttribute("MapID", IDOf(map)!), (string?)map.Element("CastleID")));

    /// <summary>
    /// One ShopItem element holds several IDs, so "11,12" gives two entries. Split does not trim,
    /// so the IDs must be parted by the comma alone.
    /// </summary>
    IEnumerable<(string? ItemID, XElement Entry)> Shops() =>
        from person in Maps.Elements("Npc")
        from shelf in units[IDOf(person, "UnitID")].Elements("ShopItem")
        from itemID in shelf.Value.Split(',')
        select (itemID, new XElement("ShopNPC", person.Attribute("UnitID"), IDOf(person, "MapID")));

    /// <summary>
    /// A map that is both a daily dungeon and a raid counts as DailyMap, because that tag is tested
    /// first.
    /// </summary>
    IEnumerable<(string? ItemID, XElement Entry)> Prizes() =>
        from map in Maps
        let kind = HasTag(map, "DAILY_DUNGEON") ? "DailyMap"
            : HasTag(map, "PARTY_RAID") || HasTag(map, "CLAN_RAID") ? "RaidMap" : null
        where kind != null
        from reward in map.Elements().Where(element => element.Name.LocalName.EndsWith("RewardPackID"))
        from prize in packs[reward.Value].Elements("Item")
        select (IDOf(prize), new XElement(kind, IDOf(map)));

    /// <summary>
    /// A recipe without TutorialGuide reads as null, which is not true, so it is kept.
    /// </summary>
    IEnumerable<(string? ItemID, XElement Entry)> Recipes() =>
        from recipe in Records(tables, "Crafts")
        where (bool?)recipe.Element("TutorialGuide") != true
        from result in recipe.Elements("GoodItem").Concat(recipe.Elements("GreatItem"))
        select (IDOf(result), new XElement("Craft", IDOf(recipe)));
}
