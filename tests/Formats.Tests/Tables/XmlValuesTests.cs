/*
 * Checks how record files and their values are read: texts, numbers, enums, colours, localised
 * names, level lists and whole tables. Record parses one Item with ID 7 under the name Items.xml,
 * which the expected error messages then quote; ReadTable sends a whole document through XmlTable
 * as a UTF-8 stream. The tests change process-wide settings (the fault reporter, the text source
 * and the culture), so the constructor and Dispose bracket each test.
 */
using System.Globalization;
using System.Text;

namespace Orvane.Tests;

public sealed class XmlValuesTests : IDisposable
{
    /// <summary>
    /// Collects the faults that are reported instead of thrown; the constructor hooks it up.
    /// </summary>
    readonly List<string> reports = [];
    /// <summary>
    /// Taken before the test body runs, so that Dispose can put back what a test replaced.
    /// </summary>
    readonly IDataTexts texts = IDataTexts.Current;
    readonly CultureInfo culture = CultureInfo.CurrentCulture;

    public XmlValuesTests() => DataException.Reporter = reports.Add;

    public void Dispose()
    {
        DataException.Reporter = null;
        IDataTexts.Current = texts;
        CultureInfo.CurrentCulture = culture;
    }

    [Fact]
    public void TheFirstChildCountsAndOnlyChildTextsBreakLines()
    {
        // These are verbatim strings, so the input holds a backslash and an n, not a line break.
        // GetChildText turns the pair into a line break; the raw text of a child and an attribute
        // keep it.
        var node = Record(@"<Name>a\nb</Name><Empty /><Name>Axe</Name><Mixed>x<B />y</Mixed>", @"Note='a\nb'");

        Assert.Equal("a\nb", node.GetChildText("Name"));
        Assert.Equal([@"a\nb", "Axe"], node.GetChildren("Name").Select(child => child.text));
        Assert.Equal(@"a\nb", node.GetAttributeText("Note"));
        // An empty child is present and gives "", not the fallback. Names are case-sensitive, so
        // "name" finds nothing.
        Assert.Equal(("", "fallback"), (node.GetChildText("Empty", "fallback"), node.GetChildText("name", "fallback")));
        // Of the text around a nested element the last piece stays: x, then B, then y reads as
        // "y".
        Assert.Equal(("y", "B"), (node.GetChild("Mixed")!.text, node.GetChild("Mixed")!.children.Single().name));
        Assert.Empty(reports);
    }

    [Theory]
    [InlineData("1.5")]
    [InlineData("1,000")]
    [InlineData("0x10")]
    [InlineData("2147483648")]
    public void AMalformedNumberIsLoggedOnARecordAndFailsBelowIt(string text)
    {
        var node = Record($"\n<Level>{text}</Level>\n<Inner><Level>{text}</Level></Inner>", $"Count='{text}'");

        // On the record itself the bad child costs one report and gives the fallback. The same
        // text inside Inner, or in an attribute, throws.
        Assert.Equal(9, node.GetChildInt("Level", 9));
        Assert.StartsWith("Items.xml(2), ID 7, Level:", Assert.Single(reports));
        Assert.StartsWith("Items.xml(3), ID 7, Level:",
            Assert.Throws<DataException>(() => node.GetChild("Inner")!.GetChildInt("Level")).Message);
        Assert.StartsWith(
            "Items.xml(1), ID 7, Count:", Assert.Throws<DataException>(() => node.GetAttributeInt("Count")).Message);
    }

    [Theory]
    [InlineData("de-DE")]
    [InlineData("tr-TR")]
    [InlineData("ko-KR")]
    public void ValuesReadTheSameOnEverySystem(string system)
    {
        // German swaps the decimal point and the comma, and Turkish changes the case of i
        // differently, which would spoil "int", "invisible" and "thief" if the system's rules were
        // used.
        CultureInfo.CurrentCulture = new CultureInfo(system);
        var node = Record("<A> -1,000.5e1 </A><B> TRUE </B><C>1</C><D>int</D><E>NaN</E>"
            + "<Tag>invisible</Tag><Tag>nope</Tag><Tag Enable='false'>PVP</Tag>");

        // Commas group digits here, so -1,000.5e1 is -10005. A boolean "1" reads as false, and NaN
        // gives way to the fallback 3.
        Assert.Equal((-10005f, true, false, 3f),
            (node.GetChildFloat("A"), node.GetChildBoolean("B"), node.GetChildBoolean("C"), node.GetChildFloat("E", 3)));
        Assert.Equal((Stat.INT, Stat.HP), (node.GetChildEnum("D", Stat.HP), node.GetChildEnum("B", Stat.HP)));
        // An unknown tag stays in the list as UNKNOWN, while one with Enable='false' is left out.
        Assert.Equal([ResourceTag.INVISIBLE, ResourceTag.UNKNOWN], node.GetTags());
        Assert.Equal((Job.THIEF, "2.5"), (Job.FromString("thief"), ValueGrammar.Print(2.5f)));
    }

    [Fact]
    public void ColoursAreDecimalOrHexadecimal()
    {
        var node =
            Record("<A>300, 0,255,51,9</A><B>#80FF0000</B><C>0x00FF00</C><D>F00</D><E /><Few>1,2,3</Few><Bad>GG0000</Bad>");

        // Decimal parts wrap at 256, so 300 becomes 44, and a fifth part is ignored. Fewer than
        // four parts throw.
        Assert.Equal(new Vector4(44, 0, 255, 51) / 255, node.GetChildRgba("A"));
        // Eight digits carry alpha first: 80 is 128 and ends up in W. With six digits alpha is 1.
        Assert.Equal(new Vector4(255, 0, 0, 128) / 255, node.GetChildHexRgba("B"));
        Assert.Equal(new Vector4(0, 1, 0, 1), node.GetChildHexRgba("C"));
        // Three digits are not widened to red; they give opaque black.
        Assert.Equal(new Vector4(0, 0, 0, 1), node.GetChildHexRgba("D"));
        Assert.Null(node.GetChildRgba("E"));
        Assert.Throws<DataException>(() => node.GetChildRgba("Few"));
        Assert.Throws<DataException>(() => node.GetChildHexRgba("Bad"));
    }

    /// <summary>
    /// The string table is asked for category, name and ID joined by underscores, here Item_Name_7.
    /// An empty language child counts as missing, and so does an empty plain child, which leads to
    /// the fallback.
    /// </summary>
    [Theory]
    [InlineData("<Name>plain</Name><Name_Korean>own</Name_Korean>", "Item", "own")]
    [InlineData("<Name>plain</Name><Name_Korean />", "Item", "table")]
    [InlineData("<Name>plain</Name><Name_English>other</Name_English>", "", "plain")]
    [InlineData("<Name />", "Skill", "fallback")]
    public void ALocalisedTextComesFromTheLanguageChildThenTheStringTableThenThePlainChild(
        string children, string category, string expected)
    {
        IDataTexts.Current = new KoreanTexts();
        Assert.Equal(expected, Record(children).GetChildLocalizedText("Name", "fallback", category, 7));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(17)]
    [InlineData(255)]
    [InlineData(256)]
    [InlineData(9000)]
    public void AValueOfAnyLengthIsReadWhole(int letters)
    {
        // The emoji takes two chars. With 255 letters before it they fall on indexes 255 and 256,
        // so a reader working in blocks of 256 would cut the pair in half.
        string value = new string('a', letters) + "😀<b";
        string written = value.Replace("<", "&lt;");

        var node = SmartXmlNode.Parse($"<R A='{written}' B=''><T>{written}</T><C><![CDATA[{value}]]></C></R>");

        Assert.Equal((value, ""), (node.GetAttributeText("A"), node.GetAttributeText("B")));
        Assert.Equal((value, value), (node.GetChildText("T"), node.GetChildText("C")));
    }

    [Fact]
    public void RecordsAreTheChildrenOfTheNamedRoot()
    {
        const string Xml = "<?xml version='1.0'?><!-- c --><Items><A ID='1' /><B ID='2'><A ID='9' /></B>text<C /></Items>";

        // The A with ID 9 lies inside B and is no record of its own. Loose text is skipped, and a
        // record without an ID has a null id.
        Assert.Equal(["1", "2", null], ReadTable(Xml).Select(node => node.id));
        Assert.Empty(ReadTable("<Other><A ID='1' /></Other>"));
    }

    [Fact]
    public void BrokenAndHostileFilesAreRefusedByName()
    {
        // A hundred thousand open elements would overflow the stack of a recursive reader, and
        // .NET cannot catch that; the reader must throw a DataException instead.
        string deep = $"<Items>{string.Concat(Enumerable.Repeat("<A>", 100_000))}";
        string[] files = ["<Items><A></Items>", "<!DOCTYPE Items [<!ENTITY e 'x'>]><Items><A>&e;</A></Items>", deep];
        foreach (string xml in files)
            Assert.StartsWith("Items.xml", Assert.Throws<DataException>(() => ReadTable(xml)).Message);
    }

    [Fact]
    public void ALevelListNeverFallsBackToALowerLevel()
    {
        var node = Record("<B Level='1'>5</B><B Level='3'>6</B><B>4</B><B Level='3'>7</B>");
        var list = new LevelList<int>(node, "B", -1, (child, values) => values.Add(child.As<int>()));

        // A child without Level counts as level 0, values of one level keep document order, and
        // the missing level 2 gives the default -1 rather than the 5 of level 1.
        Assert.Equal([[4], [5], [-1], [6, 7]], Enumerable.Range(0, 4).Select(list.GetValues));
        // When no value passes the test, GetValue returns 0, not the list's own default of -1.
        Assert.Equal((7, 0), (list.GetValue(3, value => value > 6), list.GetValue(3, value => value > 7)));
    }

    static SmartXmlNode Record(string children, string attributes = "") =>
        SmartXmlNode.Parse($"<Item ID='7' {attributes}>{children}</Item>", "Items.xml");

    static List<SmartXmlNode> ReadTable(string xml) =>
        XmlTable.ReadRecords(new MemoryStream(Encoding.UTF8.GetBytes(xml)), "Items.xml", "Items");

    sealed class KoreanTexts : IDataTexts
    {
        public string GetLanguage() => "Korean";

        public string? Find(ReadOnlySpan<char> key) => key is "Item_Name_7" ? "table" : null;
    }
}
