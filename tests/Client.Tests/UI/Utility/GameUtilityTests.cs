/*
 * Checks the helpers that shorten a text to a width and that cut a minimap out of its texture.
 */
namespace Orvane.Tests;

public sealed class GameUtilityTests : ScreenTest
{
    [Fact]
    public void TextsAreShortenedByWholeLetters()
    {
        var label = Build<Label>("<Label />");

        label.SetFittedText("A very long name indeed", 80);
        Assert.True(label.Text.EndsWith("...") && label.PreferredSize.X is > 70 and <= 80);
        // An emoji is two chars, so cutting by char could split it. Even at width 1 the first one
        // stays whole.
        label.SetFittedText("😀😀", 1);
        Assert.Equal("😀...", label.Text);
        Assert.Equal(["...", "fits"], new[] { 1, 200 }.Select(width => GameUtility.GetTruncateText2("fits", label, width)));
    }

    [Fact]
    public void AMinimapShowsTheTopOfItsTexture()
    {
        var image = Build<RawImage>("<RawImage />");
        image.Texture = new Texture(512, 512);

        GameUtility.SetUVMinimapTexture(40, 30, image);

        // 40 columns take 320 of 512 pixels (0.625) and 30 rows 240 (0.46875), so the cut starts
        // at 1 - 0.46875 = 0.53125.
        Assert.Equal(new Rect(0, 0.53125f, 0.625f, 0.46875f), image.Uv);
    }
}
