/*
 * Checks where tips, popups and layout elements stand in the window, and how they react when its
 * size or orientation changes. Positions are compared exactly in a window of 1280 × 720 whose Y
 * grows upwards. The tests for movable screens share OpenMovable, which asks for the stored place
 * each time, so opening again shows what was remembered.
 */
namespace Orvane.Tests;

public class PlacementTests : ScreenTest
{
    [Fact]
    public void ATipKeepsClearOfTheRightAndUpperEdgeAndClosesAtAClick()
    {
        var cancels = 0;
        var tip = Popup_TextToolTip.Show()
            .SetLine("0123456789 12345678901234 6789", 16, insertNewLine: true)
            .SetOnCancel(() => cancels++)
            .SetPos(Window.Size);
        Frame();

        Assert.Equal(Window.Size - new Vector2(5, 20), tip.Rect.World.Max);
        // The limit of 16 falls inside the second word, so the break waits for the space after
        // that word.
        Assert.Equal(["0123456789 12345678901234\n6789"], Texts);
        Click(Vector2.One);
        Assert.Equal((1, 0), (cancels, Shell.popups.Count));
    }

    /// <summary>
    /// Sixty lines would be taller than the view, which stops at 320. The tip stands 10 above the
    /// point it was given. The info keeps its X, but its lower edge goes to 720 / 2 = 360 whatever
    /// Y was asked for.
    /// </summary>
    [Fact]
    public void ALongDescriptionScrollsAndAnInfoStandsOnTheMiddleLine()
    {
        var tip = Shell.ShowPopup<Popup_MiniToolTip>();
        tip.Initialize("", string.Join('\n', Enumerable.Range(0, 60)), new Vector2(100));
        var info = Shell.ShowPopup<Popup_TextInfo>().Initialize("head", "body").SetPos(new Vector2(300, 40));
        Frame();

        Assert.Equal(320, tip.Object.GetInChildren<ScrollView>()!.Rect.Height);
        Assert.Equal((new Vector2(100, 110), new Vector2(300, 360)), (tip.Rect.World.Min, info.Rect.World.Min));
    }

    [Fact]
    public void AMovableScreenStaysInsideAndRemembersItsPlaceForEachOrientation()
    {
        var screen = OpenMovable();
        Drag(Window.Size / 2, new Vector2(1279, 500));
        // The screen is 200 wide and placed by its centre, so X stops at 1280 - 100 = 1180. Y is
        // free at 500.
        Assert.Equal(new Vector2(1180, 500), screen.Object.Position2D);
        screen.SavePrevPositionByKey("key");
        TurnWindow();
        Assert.Equal(720, screen.Rect.World.Right, 0.01);

        // The place was saved in landscape, so portrait has none yet and the screen opens in the
        // middle.
        Assert.Equal(Window.Size / 2, OpenMovable().Object.Position2D);
        TurnWindow();
        Assert.Equal(new Vector2(1180, 500), OpenMovable().Object.Position2D);
        // A stored place that holds NaN is dropped in favour of the middle. The preference name is
        // made of "Movable", the key and the orientation, and changing any of these loses what was
        // saved.
        Stage.Preferences.Set("Movable_key_Landscape", "(NaN, 1, 2)");
        Assert.Equal(Window.Size / 2, OpenMovable().Object.Position2D);
    }

    [Fact]
    public void ElementsAndFittersFollowTheOrientation()
    {
        var scene = Shell.scene!.Object;
        var wide = new SceneObject("Wide", scene).Add(new SuperLayoutElement { showInPortrait = false });
        var off = new SceneObject("Off", scene, active: false).Add(new SuperLayoutElement { isActiveRefresh = false });
        var moved = new SceneObject("Moved", scene).Add(new SuperLayoutElement { portraitData = new() { active = true, sizeDelta = new(9) } });
        var fitter = new SceneObject("Fitter", scene).Add<SuperLayoutRatioFitter>();

        // A square window counts as portrait: the element with showInPortrait off is hidden, and
        // portraitData sets the size to 9 × 9.
        Window.Size = new Vector2(1080);
        Frames(3);
        Assert.Equal((false, new Vector2(9)), (wide.Object.ActiveSelf, moved.Rect.Size));
        Assert.Equal(648, fitter.Rect.World.Width, 0.1);

        Window.Size = new Vector2(1280, 720);
        Frames(3);
        // The element with isActiveRefresh off stays inactive, while the hidden one comes back.
        Assert.Equal((true, false, 1280), (wide.Object.ActiveSelf, off.Object.ActiveSelf, fitter.Rect.World.Width));
    }

    Movable OpenMovable()
    {
        var built = Template.Of("<Panel look='card' at='center' size='200 100' />").Create(active: false);
        built.Name = "Movable";
        var screen = built.Add<Movable>();
        Shell.ShowPopup(built);
        screen.SetPrevPositionByKey("key");
        Frame();
        return screen;
    }

    sealed class Movable : UIPopupMovable;
}
