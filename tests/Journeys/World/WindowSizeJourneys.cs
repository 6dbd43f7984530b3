/*
 * Enters the world in windows from wide to narrow and measures Ann's name and the field's label in
 * screen pixels. The size is set before entering, so the interface is built for it.
 */
namespace Orvane.Tests;

public sealed class WindowSizeJourneys : FieldJourney
{
    [Theory]
    [InlineData(1280, 720)]
    [InlineData(700, 500)]
    [InlineData(690, 900)]
    [InlineData(360, 640)]
    public void TheOwnNameCanBeReadAndTheFieldsLabelKeepsClearOfIt(int width, int height)
    {
        const float MinLinePixels = 18, MinGap = 12;
        Window.Size = new Vector2(width, height);
        EnterWorld(mapID: Meadow);
        Pass(0.5);

        var line = Ann.gs_s.unitUI!.Object.Find("txtName")!.Rect.World;
        var foot = Scene.WorldCamera.WorldToScreen(line.Min);
        var top = Scene.WorldCamera.WorldToScreen(line.Max);
        Assert.InRange(top.Y - foot.Y, MinLinePixels, 2 * MinLinePixels);
        var label = Shell.GetPopup<Popup_CenterLabel>()!.Object.Find("contentsRT")!.Rect.World;
        // Y grows upwards: with the name's top at 320, the label has to begin above 332.
        Assert.True(label.Y > top.Y + MinGap);
    }
}
