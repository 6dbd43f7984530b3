/*
 * Checks how GameData.xml is read into a table of typed entries, and how the GameData sections and
 * a few helpers use that table. Some tests call Read and look at the table directly, while others
 * go through LoadTables and the static GameData sections. Two kinds of failure are kept apart: a
 * malformed entry stops the load and leaves the earlier sections standing, whereas a bad value
 * found while building a section is logged and costs that section alone.
 */
using System.Globalization;
using static Orvane.Tests.SettingsXml;

namespace Orvane.Tests;

public sealed class GameDataTests : DataTest
{
    /// <summary>
    /// German writes decimals with a comma and Turkish has its own rules for the letter i, so
    /// parsing or changing case by the current culture would give other results there.
    /// </summary>
    [Theory]
    [InlineData("de-DE")]
    [InlineData("tr-TR")]
    [InlineData("ko-KR")]
    public void EveryKindIsReadTheSameOnEverySystem(string culture)
    {
        Texts("Languages=English,Korean");
        var usual = CultureInfo.CurrentCulture;
        // The culture covers just the reading and is put back before the asserts, so a failed one
        // cannot leave it switched.
        CultureInfo.CurrentCulture = new(culture);
        var table = Read(
            Entry("IntArray", "a", "<Int>1</Int><Hex> ff </Hex><Value>9</Value><Int>-2</Int><Hex>FFFFFFFF</Hex>"),
            Entry("FloatArray", "a", "<X>0.05</X><Y>1e2</Y>"),
            List("Long", "a", "5000000000"),
            Entry("StringArray", "a", "<S> x\n</S><S/>"),
            Entry("Dict", "a",
                "<Item Key='z' Value='1'/><Item LocalizedKey='Languages'/><Item Key='z' LocalizedKey='y' Value='2'/>"),
            Entry("IntArrayDict", "a", "<ItemArray Key='k'><Hex>a</Hex><Int>3</Int></ItemArray>"),
            Entry("RangeFloatArray", "a", "<RangeFloat End='1.5' Value='2'/>"),
            "<Pack><Item ID='7' Days='2'/></Pack>");
        CultureInfo.CurrentCulture = usual;

        // Int elements come before Hex ones whatever their order in the file, and Value is
        // ignored. FFFFFFFF fills 32 bits and reads as -1.
        Assert.Equal([1, -2, 255, -1], table.GetIntArray("a"));
        Assert.Equal([0.05f, 100], table.GetFloatArray("a"));
        Assert.Equal([5000000000], table.GetLongArray("a"));
        Assert.Equal(["x", ""], table.GetStringArray("a"));
        // The repeated key z keeps its first place but takes the later value. Key wins over
        // LocalizedKey where both are given, and an item without a Value has null.
        Assert.Equal([("z", "2"), ("English,Korean", null)], table.GetDict("a").Select(item => (item.Key, item.Value)));
        Assert.Equal([3, 10], table.GetIntArrayDict("a")["k"]);
        Assert.Equal([(0, 1.5f, 2)], table.GetRangeFloatArray("a").Select(range => (range.start, range.end, range.value)));
        Assert.Equivalent(new { id = 7L, count = 0, days = 2, price = 0, hours = -1 }, table.GetPackItems(0).Single());
        // Keys are case-sensitive, and an unknown one gives an empty array, not null.
        Assert.Empty(table.GetIntArray("A"));
    }

    [Fact]
    public void AScalarAnswersOnlyToItsOwnKindAndTheLaterOneHolds()
    {
        // Within one kind the later entry holds, so n is 2. Across kinds, document order does not
        // decide: both stays a Long although the Int follows it, and asking for an int returns the
        // default. The keyless Int is skipped without being parsed.
        var table = Read(
            Entry("Long", "both", "9"), Entry("Int", "both", "1"), Entry("Int", "n", "1"), Entry("Int", "n", " 2 "),
            Entry("String", "s", "\n x "), "<Int>no key</Int>");

        Assert.Equal((9L, -1), (table.GetScalar("both", -1L), table.GetScalar("both", -1)));
        Assert.Equal((2, -1f, "-"), (table.GetScalar("n", -1), table.GetScalar("n", -1f), table.GetScalar("n", "-")));
        Assert.Equal("x", table.GetScalar("s", "-"));
    }

    /// <summary>
    /// The rows spoil number formats, leave out a value, exceed 32 bits, omit an array's key or
    /// leave a tag open. A keyless array is an error, although a keyless scalar is skipped.
    /// </summary>
    [Theory]
    [InlineData("<Int Key='Lives'>1.5</Int>", "Lives")]
    [InlineData("<Float Key='Speed'/>", "Speed")]
    [InlineData("<IntArray Key='Tints'><Hex>1FFFFFFFF</Hex></IntArray>", "Tints")]
    [InlineData("<IntArray><Int>1</Int></IntArray>", "Key")]
    [InlineData("<Pack ID='1'><Item Count='many'/></Pack>", "Count")]
    [InlineData("<Int Key='Open'>", "Int")]
    public void AMalformedEntryStopsTheLoadByFileAndKeyAndTheSectionsStay(string entry, string named)
    {
        // This good load leaves a value of 3, which must survive the failed load that follows.
        LoadTables(File(Entry("Int", "Min_ConsumeHP", "3")));

        var error = Assert.Throws<DataException>(() => LoadTables(File(entry)));

        Assert.StartsWith("GameData.xml(", error.Message);
        Assert.Contains(named, error.Message);
        Assert.Equal(3, GameData.SKILL.MIN_CONSUME_HP);
    }

    [Fact]
    public void ASpoiltSectionIsLoggedAndTheOthersAreBuilt()
    {
        // Just the first entry breaks its section. "perhaps" does not stop the player section, and
        // the option set to 2 counts as not usable.
        LoadTables(File(
            Dict("DropExpChangeByParty", "2=lots"), Entry("String", "Collection_Arctic", "perhaps"),
            Entry("Int", "Photo_Option", "2")));

        Assert.Null(GameData.PARTY);
        Assert.Equal(15, GameData.PLAYER.WARNING_EFFECT_HP);
        Assert.False(GameData.CONTENTS.IsUsable("PhotoOption"));
        Assert.Contains(TakeErrors(),
            line => line.Contains("GameDataParty") && line.Contains("DropExpChangeByParty.2") && line.Contains("lots"));
    }

    /// <summary>
    /// Names match in either case, and a tag with Enable='false' does not count. An unknown name
    /// matches an empty Tag, as if both were read as the same value. With nothing to exclude, the
    /// record's tags aren't read, so the malformed Enable does no harm.
    /// </summary>
    [Theory]
    [InlineData("daily", "<Tag>NEW</Tag><Tag>DAILY</Tag>", true)]
    [InlineData("DAILY", "<Tag Enable='false'>DAILY</Tag>", false)]
    [InlineData("nonsense", "<Tag/>", true)]
    [InlineData("", "<Tag Enable='not even read'>DAILY</Tag>", false)]
    public void RecordsAreExcludedByTag(string excluded, string tags, bool isExcluded) => Assert.Equal(
        isExcluded,
        new GameDataExclude(Read(List("String", "EXCLUDE_DATA_TAG", excluded))).IsExclude(SmartXmlNode.Parse($"<R>{tags}</R>")));

    [Fact]
    public void PartyDungeonsAreThoseOfOnesOwnCastleByLevel()
    {
        // For nation 1 the own castle is 1001, so map 1 drops out, while map 4, without a castle,
        // stays. PVP map 3 is listed despite its castle 1002. Map 5 has no record and is passed
        // over. The normal maps are ordered by ProperLevel: 2, then 9.
        LoadTables(File(List("Long", "PartyDungeonMaps", "1 2 3 4 5")), Table("Maps", """
            <M ID='1'><CastleID>1002</CastleID></M> <M ID='2'><CastleID>1001</CastleID><ProperLevel>9</ProperLevel></M>
            <M ID='3'><CastleID>1002</CastleID><Tag>PVP</Tag></M> <M ID='4'><ProperLevel>2</ProperLevel></M>
            """));

        GameData.PLAYER.GetSortedPartyDungenMap(nation: 1, out var normal, out var pvp);

        Assert.Equal([4, 2], normal.Select(map => map.id));
        Assert.Equal([3], pvp.Select(map => map.id));
    }

    [Fact]
    public void AHousingCellIsSetOnceAndFoundInTheFirstLayerOfItsID()
    {
        // Both layers share ID 1 on purpose. GetCell searches the first one alone, so the cell set
        // at 4,4 in the second is not found. Setting 2,3 again overwrites tile 10 and adds no
        // second cell.
        TFieldData field = new() { layers = { new() { id = 1 }, new() { id = 1 } } };
        field.layers[0].SetCell(2, 3, 10);
        field.layers[0].SetCell(2, 3, 11);
        field.layers[1].SetCell(4, 4, 12);

        Assert.Equal(11, field.layers[0].cells.Single().tile_id);
        Assert.Same(field.layers[0].cells[0], field.GetCell(1, 2, 3));
        Assert.Null(field.GetCell(1, 4, 4));
        Assert.False(TFieldExtended.SetCell(null, 0, 0, 1));
    }
}
