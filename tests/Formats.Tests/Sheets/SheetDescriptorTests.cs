/*
 * Parses sheet descriptors from JSON and checks the defaults, the way back from ToJson and the
 * refusal of malformed text.
 */
namespace Orvane.Tests;

public sealed class SheetDescriptorTests
{
    /// <summary>
    /// Names are trimmed and numbers may come as strings, but a word such as "wide" gives 0. A
    /// missing pivot is 0.5, while the given 0 stays 0.
    /// </summary>
    [Fact]
    public void MissingMembersHaveDefaultsAndWordsAreZero()
    {
        var sheet = SheetDescriptor.Parse(
            """
            {"sourceName": "a.png", "actions": [
              {"name": " up ", "delayTime": "150", "shots": [{"x": "2", "width": "wide", "pivotY": 0}]}]}
            """,
            "a.txt");

        Assert.Equivalent(new SheetAction("up", 150, [new SheetShot(2, 0, 0, 0, 0.5f, 0)]), sheet.Actions.Single());
    }

    [Fact]
    public void WhatIsWrittenReadsBack()
    {
        var sheet = new SheetDescriptor("a.png", [new("걷기", 90, [new(1, 2, 3, 4, 0.25f, 0.125f)], Scale: 2), new("none", 0, [])]);

        Assert.Equivalent(sheet, SheetDescriptor.Parse(sheet.ToJson(), "a.txt"));
    }

    /// <summary>
    /// Refused are a wrong root, a cut text, missing actions and a delay that is not whole. The
    /// message must begin with the name passed in.
    /// </summary>
    [Theory]
    [InlineData("[]")]
    [InlineData("{")]
    [InlineData("""{"sourceName": "a.png"}""")]
    [InlineData("""{"sourceName": "a.png", "actions": [{"delayTime": 1.5}]}""")]
    public void AMalformedDescriptorIsNamed(string json) =>
        Assert.StartsWith("a.txt", Assert.Throws<DataException>(() => SheetDescriptor.Parse(json, "a.txt")).Message);
}
