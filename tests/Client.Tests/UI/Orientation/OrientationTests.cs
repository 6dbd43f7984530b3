/*
 * Turns the window from square to wide and checks that elements and fitters change with it.
 */
namespace Orvane.Tests;

public sealed class OrientationTests : ScreenTest
{
    [Fact]
    public void ElementsAndFittersFollowTheOrientation()
    {
        var scene = Shell.scene!.Object;
        var wide = new SceneObject("Wide", scene).Add(new SuperLayoutElement { showInPortrait = false });
        var off = new SceneObject("Off", scene, active: false).Add(new SuperLayoutElement { isActiveRefresh = false });
        var moved = new SceneObject("Moved", scene)
            .Add(new SuperLayoutElement { portraitData = new() { active = true, sizeDelta = new(9) } });
        var fitter = new SceneObject("Fitter", scene).Add<SuperLayoutRatioFitter>();

        Window.Size = new Vector2(1080);
        Frames(3);
        Assert.Equal((false, new Vector2(9)), (wide.Object.ActiveSelf, moved.Rect.Size));
        // A square window counts as portrait, where the fitter takes 0.6 * 1080 = 648.
        Assert.Equal(648, fitter.Rect.World.Width, 0.1);

        Window.Size = new Vector2(1280, 720);
        Frames(3);
        // The element with isActiveRefresh off stays inactive, while the one hidden in portrait
        // comes back.
        Assert.Equal((true, false, 1280), (wide.Object.ActiveSelf, off.Object.ActiveSelf, fitter.Rect.World.Width));
    }
}
