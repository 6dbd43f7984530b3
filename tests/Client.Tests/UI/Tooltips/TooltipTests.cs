/*
 * Checks where text popups stand on the screen, how they break or scroll long text, and that a
 * click closes a tip and reports the cancel once.
 */
namespace Orvane.Tests;

public sealed class TooltipTests : ScreenTest
{
    [Fact]
    public void ATipKeepsClearOfTheRightAndUpperEdgeAndClosesAtAClick()
    {
        int cancels = 0;
        var tip = Popup_TextToolTip.Show()
            .SetLine("0123456789 12345678901234 6789", 16, insertNewLine: true)
            .SetOnCancel(() => cancels++)
            .SetPos(Window.Size);
        Frame();

        Assert.Equal(Window.Size - new Vector2(5, 20), tip.Rect.World.Max);
        // The space at index 10 comes before 16 characters and stays; the next one, at index 25,
        // becomes the line break.
        Assert.Equal(["0123456789 12345678901234\n6789"], Texts);
        Click(Vector2.One);
        Assert.Equal((1, 0), (cancels, Shell.popups.Count));
    }

    [Fact]
    public void ALongDescriptionScrollsAndAnInfoStandsOnTheMiddleLine()
    {
        var tip = Shell.ShowPopup<Popup_MiniToolTip>();
        tip.Initialize("", string.Join('\n', Enumerable.Range(0, 60)), new Vector2(100));
        var info = Shell.ShowPopup<Popup_TextInfo>().Initialize("head", "body").SetPos(new Vector2(300, 40));
        Frame();

        Assert.Equal(320, tip.Object.GetInChildren<ScrollView>()!.Rect.Height);
        // The info popup keeps its X of 300, but its Y of 40 gives way to 360.
        Assert.Equal((new Vector2(100, 110), new Vector2(300, 360)), (tip.Rect.World.Min, info.Rect.World.Min));
    }
}
