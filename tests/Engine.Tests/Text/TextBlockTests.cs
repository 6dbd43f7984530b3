/*
 * Checks how a TextBlock breaks, measures, cuts, shrinks and marks up text, and how it finds
 * carets and clicks, without a stage or a window. Most expected widths come from WidthOf, which
 * measures a plain block with default settings, so both sides of a comparison use the same fonts.
 * Tall is a height or distance so large that it does not limit anything.
 */
using System.Text;

namespace Orvane.Tests;

public sealed class TextBlockTests
{
    const float Tall = 1000;

    /// <summary>
    /// The box is as wide as the second text, and a bar marks each break. The space at a break is
    /// swallowed, but only one: of three spaces, two stay on the first line. A hyphen stays before
    /// its break. With no width at all, each line still takes one whole character, even one made of
    /// two chars.
    /// </summary>
    [Theory]
    [InlineData("one two three", "one two", "one two|three")]
    [InlineData("one   two", "one", "one  |two")]
    [InlineData("a\n\nb\n", "wide enough", "a||b|")]
    [InlineData("nnnnnnn", "nnn", "nnn|nnn|n")]
    [InlineData("a well-known", "a well-kno", "a well-|known")]
    [InlineData("안녕 하세요", "안녕 하세", "안녕|하세요")]
    [InlineData("𝒳𝒳", "", "𝒳|𝒳")]
    public void LinesBreakBetweenWordsAndInsideOneOnlyWhenItIsTooLong(string text, string asWideAs, string expected)
    {
        var block = new TextBlock { Text = text, Wrap = true, Box = new Vector2(WidthOf(asWideAs), Tall) };
        var lines = Enumerable.Range(0, block.LineCount).Select(block.LineRange).Select(range => text[range.Start..range.End]);
        Assert.Equal(expected, string.Join('|', lines));
    }

    [Fact]
    public void ABoxOfTheMeasuredSizeHoldsTheTextAndASmallerOneDoesNot()
    {
        var block = new TextBlock { Text = "The ferry leaves at dawn, and not a minute later.", Wrap = true };
        // At infinite width the text stays on one line.
        foreach (float width in (float[])[70, 133.3f, float.PositiveInfinity])
        {
            block.Box = block.Measure(width);
            Assert.False(block.IsCut);
            Assert.Equal(block.Box, block.Extent);
            // Taking one letter size off the height must already be too much.
            block.Box -= new Vector2(0, block.Size);
            Assert.True(block.IsCut);
        }
    }

    [Fact]
    public void ALineFitsABoxAsLowAsItsLettersAndStaysInItsMiddle()
    {
        var block = new TextBlock { Text = "Gold", Size = 20, Box = new Vector2(100, 20) };
        Assert.False(block.IsCut);
        // The box is 20 high, so the middle of the caret is at 10.
        Assert.Equal(10, block.CaretAt(0).Center.Y, 0.01f);
    }

    /// <summary>
    /// The counts leave out the tags: "Sword of kings" has 14 characters. For the dots, the k and
    /// the space before it give way, which leaves 8. MinSize equals the default size of 15, so
    /// Shrink has no room to shrink and ends like Ellipsis.
    /// </summary>
    [Theory]
    [InlineData(TextOverflow.Visible, 14, "Sword of kings")]
    [InlineData(TextOverflow.Cut, 10, "Sword of k")]
    [InlineData(TextOverflow.Ellipsis, 8, "Sword of…")]
    [InlineData(TextOverflow.Shrink, 8, "Sword of…")]
    public void WhatDoesNotFitIsReportedAndLeftOutAsAsked(TextOverflow overflow, int fitting, string shown)
    {
        var block = new TextBlock { Text = "<color=red>Sword</color> of kings", Rich = true, Overflow = overflow, MinSize = 15 };
        block.Box = new Vector2(WidthOf("Sword of k") + 1, Tall);
        Assert.Equal((true, fitting), (block.IsCut, block.FittingCharacters));
        Assert.Equal(WidthOf(shown), block.Extent.X, 0.01f);
    }

    [Fact]
    public void LinesBeyondTheMostEndInDots()
    {
        var block = new TextBlock { Text = "a\nb\nc", MaxLines = 2, Overflow = TextOverflow.Ellipsis };
        Assert.Equal((true, 2), (block.IsCut, block.LineCount));
        // The dots follow b although the line is not too wide, because the third line is missing.
        Assert.Equal(WidthOf("b…"), block.Extent.X, 0.01f);
    }

    [Fact]
    public void TheLastLineIsFilledBeforeItEndsInDots()
    {
        // Wrapping alone would leave only "A" on the first line. As that is also the last line
        // allowed, it takes as much of the long word as fits before the dots: "A Longsw", 8
        // characters.
        var block = new TextBlock { Text = "A Longswordsmith\nb", Wrap = true, MaxLines = 1, Overflow = TextOverflow.Ellipsis };
        block.Box = new Vector2(WidthOf("A Longsw…") + 1, Tall);
        Assert.Equal(WidthOf("A Longsw…"), block.Extent.X, 0.01f);
        Assert.Equal((true, 8), (block.IsCut, block.FittingCharacters));
    }

    [Fact]
    public void ShrinkingGoesNoFurtherThanNeeded()
    {
        var block = new TextBlock { Text = "Experience", Overflow = TextOverflow.Shrink };
        block.Box = new Vector2(block.Measure().X * 0.8f, Tall);
        Assert.False(block.IsCut);
        // The lower bound catches text shrunk too far, and the upper one leaves room for rounding.
        Assert.InRange(block.Extent.X / block.Box.X, 0.95f, 1.001f);
    }

    /// <summary>
    /// Capitals and quoted values are accepted. What does not have the form of a known tag, such as
    /// &lt;b=1&gt; or &lt;size&gt; without a value, stays as text and is no problem. A known tag
    /// with a bad value, or without its partner, is a problem and still vanishes.
    /// </summary>
    [Theory]
    [InlineData("<b>a</b><I>b</I><color=#0F0>c</color><size=\"12\">d</size>", "abcd", false)]
    [InlineData("1 < 2 > 0 <shout> <b=1> <size> <>", "1 < 2 > 0 <shout> <b=1> <size> <>", false)]
    [InlineData("<color=#12>a</color>", "a", true)]
    [InlineData("<size=99999>a</size>", "a", true)]
    [InlineData("a</b>", "a", true)]
    [InlineData("<i>a<", "a<", true)]
    public void TagsVanishOtherBracketsStayAndBrokenTagsAreNamed(string text, string plain, bool broken)
    {
        var block = new TextBlock { Text = text, Rich = true };
        Assert.Equal((plain, plain.Length, broken), (RichText.Strip(text), block.CharacterCount, block.Problem != null));
        // One line has the height of the block's own size, even with a size tag inside.
        Assert.Equal(block.Size * block.LineHeight, block.Measure().Y, 0.01f);
    }

    [Fact]
    public void SizesNestAndWhatAPlayerWroteIsNeverATag()
    {
        const string Nested = "<size=30>n<size=60>n</size>n</size>n";
        // At the default size of 15, an n of size 30 counts as 2 and one of size 60 as 4, so the
        // sum is 2 + 4 + 2 + 1 = 9. After an inner tag closes, the outer size holds again.
        Assert.Equal(WidthOf("n") * 9, new TextBlock { Text = Nested, Rich = true }.Measure().X, 0.01f);
        Assert.Equal(Nested.Length, new TextBlock { Text = Nested }.CharacterCount);
        Assert.Equal(WidthOf(Nested), new TextBlock { Text = RichText.Escape(Nested), Rich = true }.Measure().X, 0.01f);
    }

    [Fact]
    public void AClickOnACaretFindsItAgainAndNeverSplitsACharacter()
    {
        var block = new TextBlock { Text = "a😀 한\n\nlast line ", Anchor = TextAnchor.MiddleRight, Box = new Vector2(200, 100) };
        // Index 2 lies between the two chars of the emoji, where no caret can stand.
        foreach (int index in Enumerable.Range(0, block.Text.Length + 1).Where(index => index != 2))
            Assert.Equal(index, block.IndexAt(block.CaretAt(index).Center + new Vector2(1, 0)));

        Assert.Equal(200, block.CaretAt(block.Text.Length).X, 0.01f);
        // Y grows upwards: far up and left is the start of the text, far down and right its end.
        Assert.Equal((0, block.Text.Length), (block.IndexAt(new Vector2(-Tall, Tall)), block.IndexAt(new Vector2(Tall, -Tall))));
    }

    [Fact]
    public void ASelectionHasOneRectangleOnEachOfItsLines()
    {
        var block = new TextBlock { Text = "one\ntwo\nthree" };
        var rects = new List<Rect>();
        // The ends are given backwards, from after "th" to after "o". The line breaks at 3 and 7
        // add no width.
        block.SelectionRects(10, 1, rects);
        Assert.Equal([WidthOf("ne"), WidthOf("two"), WidthOf("th")], rects.Select(rect => rect.Width), Close);
        Assert.Equal(block.CaretAt(1).Min, rects[0].Min);
    }

    [Fact]
    public void AnEmptyTextHasALineForTheCaretAndIsNeverCut()
    {
        var block = new TextBlock { Box = Vector2.Zero, Overflow = TextOverflow.Ellipsis };
        // Even a box without any size does not count as cutting an empty text.
        Assert.Equal((false, 0), (block.IsCut, block.IndexAt(Vector2.One)));
        Assert.Equal(block.Size * block.LineHeight, block.CaretAt(0).Height);
    }

    [Theory]
    [InlineData('ß', true)]
    [InlineData('한', true)]
    [InlineData(0x10FFFD, false)]
    public void TheFontsSayWhatTheyCanDraw(int character, bool can) =>
        Assert.Equal(can, Fonts.CanDraw(new Rune(character)));

    static bool Close(float one, float other) => Math.Abs(one - other) < 0.01f;

    /// <summary>
    /// Rich is off, so tags are measured as they are written.
    /// </summary>
    static float WidthOf(string text) => new TextBlock { Text = text }.Measure().X;
}
