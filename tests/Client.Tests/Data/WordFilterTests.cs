/*
 * Checks the word lists and the name check directly, without any screen. The masking theory builds
 * a WordList from raw text, while the other tests call Init first, because the static filters
 * answer from what it has loaded. Open supplies the list files and so has to run before that Init.
 */
namespace Orvane.Tests;

public sealed class WordFilterTests : StoreTest
{
    /// <summary>
    /// Entries are trimmed, split at commas and line breaks, and matched in any case. Overlapping
    /// hits of different words merge: abc covers ABC and bcd covers BCD, so ABCD gives four stars.
    /// A second "aa" overlapping the first in "aaa" is not counted.
    /// </summary>
    [Theory]
    [InlineData("foo, Bad ,,\nbaz", "So BAD, bad!", "So ***, ***!")]
    [InlineData("abc,bcd", "xABCDx", "x****x")]
    [InlineData("aa", "aaa", "**a")]
    [InlineData("bad", "İİ bad", "İİ ***")]
    public void MasksKeepEverythingElse(string list, string text, string expected) =>
        Assert.Equal(expected, new WordList(list).Mask(text));

    [Fact]
    public void EachKindOfCheckAsksItsOwnList()
    {
        Open(Pack.Commons, ("BannedKeywords.txt", "\uFEFFadmin,"), ("BannedKeywordsChat.txt", "darn"));
        BadWordFilter.Init();

        // The values stand in enum order. The third is true for both words, so that kind asks both
        // lists, while the first two ask one each. The byte order mark before "admin" must not
        // become part of the word.
        Assert.Equal([true, false, true],
            Enum.GetValues<BadWordFilter.Type>().Select(type => BadWordFilter.ContainsBadWord(type, "xADMINx")));
        Assert.Equal([false, true, true],
            Enum.GetValues<BadWordFilter.Type>().Select(type => BadWordFilter.ContainsBadWord(type, "darn")));
    }

    [Theory]
    [InlineData("Hong길동7", false, false)]
    [InlineData("가힝", false, false)]
    [InlineData("Hong 길동", false, true)]
    [InlineData("Hong 길동", true, false)]
    [InlineData("a\tb", true, true)]
    [InlineData("\uAC02", true, true)]
    [InlineData("ㄱ", true, true)]
    [InlineData("é", true, true)]
    [InlineData("\U0001AC00", true, true)]
    public void NamesHoldOnlyPlainLettersDigitsAndCommonSyllables(string name, bool spaces, bool isInvalid)
    {
        ValidNameFilter.Init();
        Assert.Equal(isInvalid, ValidNameFilter.ContainsInvalidWord(name, spaces));
    }

    [Fact]
    public void AnExemptWordIsNotMasked()
    {
        const string Text = "Shitake, not shite";
        CustomExceptionManager.Init();

        Assert.Equal("Shitake, not *****", ProfanityFilter.Mask(Text, ProfanityFilter.GetOffending(Text)));
    }
}
