/*
 * Checks the starter world as raw XML and as loaded records side by side. The constructor loads
 * the store from the packaged content and keeps the same tables as XML, which ValuesAt searches by
 * short paths. With these the tests look for IDs without a record, absent pictures, sounds and
 * translations, maps whose placed people differ from the listed ones, and names that the game does
 * not know. The last group of lookups asks the item guide where a thing can be had.
 */
using System.Xml.Linq;

namespace Orvane.Tests;

/// <summary>Everything that one of the starter world's tables names has to exist.</summary>
public sealed class StarterReferenceTests : StoreTest
{
    /// <summary>For each table, the places that hold ids of its records: "Parent/Child" or "Parent/Child@Attribute".</summary>
    static readonly Dictionary<string, string> References = new()
    {
        ["Items"] = """
            AddItem@ID DropItem@ID ShopItem Material@ID Catalyst@ID GoodItem@ID FailItem@ID Craft@ResultID
            ItemSet/Item@ID ItemCaches/Item@ID Pack/Item@ID Payment@ItemID Reward@ItemID Quest/Reward@ID Objective@ItemID
            Collection/Object@ID Event/TicketID
            """,
        ["Units"] = "Spawn@UnitID Npc@UnitID ShopNPC@UnitID Object@UnitID UnitID Quest/NPC CompleteNPC",
        ["Maps"] = """
            CastleID EntryMapID NearMap MapID Place ShopNPC SpawnedMap SpawnedMap@MapID Npc@MapID AutoMoveMap@MapID To@MapID
            Objective@MapID QuestObject@MapID
            """,
        ["Skills"] = "Unit/Skill",
        ["Buffs"] = "BuffIDList DebuffID AddBuff@ID",
        ["Crafts"] = "Item/Craft",
        ["Decompose"] = "Item/Decompose@ID",
        ["GroupCoolTimes"] = "GroupCoolTimeID",
        ["Options"] = "EnchantStat@Type",
    };

    /// <summary>
    /// An item's grade is added to its ID in steps of PerGrade, so Rimeblade four grades up is
    /// 400,010,041.
    /// </summary>
    const int PerGrade = 100_000_000, Rimeblade = 10041, ScrollOfPromotion = 400701, ReedWhistle = 911101;

    readonly Dictionary<string, XElement> tables;

    public StarterReferenceTests()
    {
        GameContent.Load(ContentFolders.OpenPackaged);
        using var commons = ContentFolders.OpenPackaged(Pack.Commons);
        // The keys are file names without their ending, such as "Items", and have to match the
        // keys of References. Strings.xml is left out, as its texts are no records.
        tables = commons.FileNames.Where(file => file.EndsWith(".xml") && file != "Strings.xml")
            .ToDictionary(file => file[..^".xml".Length], file => XElement.Load(new MemoryStream(commons.Read(file)!)));
    }

    /// <summary>
    /// Descendants leaves out the root of each table, so every element here has a parent, which the
    /// tests rely on when they read Parent without a check.
    /// </summary>
    IEnumerable<XElement> Elements => tables.Values.SelectMany(table => table.Descendants());

    [Fact]
    public void EveryIdHasItsRecord()
    {
        // IDs are compared as text, comma lists are split, and "0" stands for none. A place that
        // yields no value at all gives "nothing at all", which no table knows, so an outdated path
        // in References fails instead of passing unnoticed.
        var missing =
            from reference in References
            let known = tables[reference.Key].Elements().Select(record => (string?)record.Attribute("ID")).ToHashSet()
            from place in reference.Value.Split([' ', '\n'], StringSplitOptions.RemoveEmptyEntries)
            from id in ValuesAt(place).SelectMany(text => text.Split(',')).DefaultIfEmpty("nothing at all")
            where id != "0" && !known.Contains(id)
            select $"{place} names {id}, which {reference.Key} lacks";

        Assert.Empty(missing);
    }

    [Fact]
    public void EveryPictureAndEffectIsThere()
    {
        // The value of an element with children would be the joined text of all of them, so only
        // leaves give their own value.
        var written = Elements.SelectMany(e => e.Attributes().Select(a => a.Value).Append(e.HasElements ? "" : e.Value))
            .Where(text => Path.GetExtension(text) is ".png" or ".txt" or ".wav" || text.StartsWith("FXs/"));
        // These paths are not read from the XML but taken from the loaded records. Sprites are
        // required only of items that are visible or can be dropped.
        LazyLoad<Sprite>?[] implied =
        [
            .. Store.allItems.Where(item => item.visible).Select(item => item.sprite),
            .. Store.allItems.Where(item => item.canDrop).Select(item => item.spriteDrop),
            .. Store.GetClanFlags().SelectMany(flag => new[] { flag.sprite, flag.sprite_Frame }),
            .. Store.GetClanEmblems().Select(emblem => emblem.sprite),
        ];
        // Each map needs three files that share its name: the data and two pictures.
        var maps = Store.allMaps.SelectMany(map => new[] { ".bytes", ".png", "_m.png" }, (map, end) => map.fileName + end);

        var paths = written.Concat(maps).Concat(implied.Select(picture => picture?.GetName()).OfType<string>());
        // Comparing joined text with an empty string makes the failure message list the missing
        // paths.
        Assert.Equal("", string.Join(' ', paths.Distinct().Where(path => !Assets.Contains(path))));
    }

    [Fact]
    public void EverySoundPlays()
    {
        // These names appear here because the search through the tables would not find them.
        string[] byDefault = ["swing", "punch", "critical", "critical_mon", "punch_mon", "noSound", "fx_footstep", "bgm_login"];
        // The records directly under Sounds define the sounds, so they are not counted as uses.
        var named = Elements.Where(e => e.Parent!.Name != "Sounds" && NamesSound(e.Name.LocalName));

        // That word is no sound: it asks for the one of whatever the attacker holds.
        var own = named.Where(e => (e.Name.LocalName, e.Value) is not ("SkillHitSound", "weaponSound"));
        Assert.DoesNotContain(
            own.Select(e => e.Value).Concat(byDefault), name => AudioController.Current.GetAudioItem(name) == null);

        static bool NamesSound(string key) => key.EndsWith("Sound") || key is "Music" or "SoundFileName";
    }

    [Fact]
    public void EveryTextIsThereInBothLanguages()
    {
        // The pattern "Name" or "Desc" binds before the &&, so the exception for Sound holds for
        // both. A translation is a sibling element, for example Name_Korean next to Name.
        var untranslated = Elements.Where(e => e.Name.LocalName is "Name" or "Desc" && e.Parent!.Name != "Sound")
            .Where(e => e.Parent!.Element(e.Name + "_Korean") == null);
        // A Say element holds the key of a text, and the Korean text has its own key with the same
        // suffix.
        var keys = ValuesAt("Unit/Say").SelectMany(key => new[] { key, key + "_Korean" });

        Assert.Empty(untranslated.Select(e => e.Value));
        Assert.DoesNotContain(keys, key => key.LRaw() == null);
    }

    [Fact]
    public void EveryMapHasAPlaceForItsPeopleAndMonsters()
    {
        // Without any maps the loop below would pass without checking anything.
        Assert.NotEmpty(Store.allMaps);
        foreach (var map in Store.allMaps)
        {
            var file = MapFile.Read(Assets.Load<byte[]>(map.fileName + ".bytes")!, map.fileName!);
            // A region also lists the people who stand on its other maps.
            var people = Store.allMaps.SelectMany(any => any.npcList).Where(npc => npc.mapID == map.id);
            // The same person can be listed by several maps, hence the Distinct.
            var listed = people.Select(npc => $"NPC_{npc.unitID}").Distinct()
                .Concat(map.spawnMobList.Select(unit => $"SPAWN_{unit}"));
            // Who comes only for a quest is no resident, and so not listed.
            var placed = file.mObjects!.Select(place => place.name).Where(name => name.Split('_')[0] is "NPC" or "SPAWN")
                .Except(Store.showQuestNpcs.Keys.Select(unitID => $"NPC_{unitID}"));

            Assert.Equal((map.tileWidth, map.tileHieght), (file.mWidth, file.mHeight));
            // Both sides are sorted and compared whole, so a person who is listed but not placed
            // fails just like one who is placed but not listed.
            Assert.Equal(listed.Order(), placed.Order());
        }
    }

    /// <summary>
    /// The second row asks for a higher grade of the same sword and expects the same map, so the
    /// guide must answer for graded IDs as well.
    /// </summary>
    [Theory]
    [InlineData(Rimeblade, "SpawnedMap 1104")]
    [InlineData(Rimeblade + 4 * PerGrade, "SpawnedMap 1104")]
    [InlineData(ScrollOfPromotion, "DailyMap 581")]
    [InlineData(ReedWhistle, "ShopNPC 203 1205")]
    public void TheGuideKnowsWhereAThingIsHad(int itemID, string place)
    {
        var found = Store.GetItemCacheByID(itemID)!;
        string[] places =
        [
            .. found.spawnedMap.Keys.Select(map => $"SpawnedMap {map}"), .. found.dailyMap.Select(map => $"DailyMap {map}"),
            .. found.shopNPC.Select(shop => $"ShopNPC {shop.Key} {shop.Value}"),
        ];

        Assert.Contains(place, places);
    }

    [Fact]
    public void TheGuideGivesNoHiddenPlaceAway() => Assert.DoesNotContain(
        ValuesAt("SpawnedMap@MapID"), map => ResourceMap.Get(long.Parse(map))!.ContainsTag(ResourceTag.FILTERED_MAP_IN_MINIMAP));

    [Fact]
    public void NoNameIsMisspelt()
    {
        var tabs = Store.allShopItems.Concat(Store.allClanItems).SelectMany(product => product.categories.Values);

        // Tags are checked in the raw tables. The other names are judged by what the loaded
        // records hold, where UNKNOWN, NONE, a stat of 0 or a negative tab counts as a
        // misspelling.
        Assert.DoesNotContain(ValuesAt("Tag"), tag => !Enum.TryParse<ResourceTag>(tag, out _));
        Assert.DoesNotContain(Store.allItems, item => item.type == ResourceItemType.UNKNOWN);
        Assert.DoesNotContain(Store.allItems.SelectMany(item => item.OptionDataMap[default].options), stat => stat.Get() == 0);
        Assert.DoesNotContain(Store.allSkills, skill => skill.skillType == ResourceSkill.SkillType.NONE);
        Assert.DoesNotContain(tabs, tab => tab.main < 0 || tab.sub < 0);
    }

    /// <summary>
    /// "ItemSet/Item@ID" gives the ID attribute of every Item directly under an ItemSet, and "Tag"
    /// the text of every Tag wherever it stands. Elements without the attribute are passed over.
    /// </summary>
    IEnumerable<string> ValuesAt(string place)
    {
        string[] path = place.Split('@')[0].Split('/');
        string? attribute = place.Split('@').ElementAtOrDefault(1);
        return Elements.Where(e => e.Name == path[^1] && (path.Length == 1 || e.Parent!.Name == path[0]))
            .Select(e => attribute == null ? e.Value : (string?)e.Attribute(attribute))
            .OfType<string>();
    }
}
