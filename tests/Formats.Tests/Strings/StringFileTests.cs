/*
 * Checks the way of texts from their written source through the shipped XML and back.
 */
namespace Orvane.Tests;

public sealed class StringFileTests
{
    [Fact]
    public void SourcesSurviveTheShippedForm()
    {
        var entries =
            StringSource.Parse("# note\r\n\r\nA | <b>x</b> \\| y\\nz & w | 가\r\nB |\n", "a.txt").Select(one => one.Entry);

        // An escaped bar stays in the text, and the third column becomes an entry of its own; B
        // has none and so gives just one.
        Assert.Equal([new("A", "<b>x</b> | y\nz & w"), new("A_Korean", "가"), new("B", "")], Read(StringFile.Write(entries)));
    }

    /// <summary>
    /// C lies too deep to count. In the second case the XML declaration is itself the first node,
    /// so no entries are found.
    /// </summary>
    [Theory]
    [InlineData("<R><A Key='a'> x\\n<i>y</i>\n </A><B><C Key='deep'>no</C></B></R>", "x\ny")]
    [InlineData("<?xml version='1.0'?><R><A Key='a'>x</A></R>")]
    public void EntriesAreTheKeyedChildrenOfTheFirstNode(string xml, params string[] texts) =>
        Assert.Equal(texts, Read(xml).Select(entry => entry.Text));

    static List<StringEntry> Read(string xml)
    {
        List<StringEntry> entries = [];
        StringFile.Read(xml, "Strings.xml", entries.Add);
        return entries;
    }
}
