/*
 * Checks that a movable screen is kept inside the window and that its place is stored separately
 * for each orientation, by dragging, saving, turning the window and opening the screen anew.
 */
namespace Orvane.Tests;

public sealed class MovableScreenTests : ScreenTest
{
    [Fact]
    public void AMovableScreenStaysInsideAndRemembersItsPlaceForEachOrientation()
    {
        var screen = OpenMovable();
        Drag(Window.Size / 2, new Vector2(1279, 500));
        // The panel is 200 wide, so its centre can go no further than 1280 - 100 = 1180.
        Assert.Equal(new Vector2(1180, 500), screen.Object.Position2D);
        screen.SavePrevPositionByKey("key");
        TurnWindow();
        Assert.Equal(720, screen.Rect.World.Right, 0.01);

        Assert.Equal(Window.Size / 2, OpenMovable().Object.Position2D);
        TurnWindow();
        Assert.Equal(new Vector2(1180, 500), OpenMovable().Object.Position2D);
        // A stored place that is not a number must be passed over in favour of the centre.
        Stage.Preferences.Set("Movable_key_Landscape", "(NaN, 1, 2)");
        Assert.Equal(Window.Size / 2, OpenMovable().Object.Position2D);
    }

    Movable OpenMovable()
    {
        var built = Template.Of("<Panel look='card' at='center' size='200 100' />").Create(active: false);
        // The name is part of the preference key, so it must be set before a place is read or
        // saved.
        built.Name = "Movable";
        var screen = built.Add<Movable>();
        Shell.ShowPopup(built);
        screen.SetPrevPositionByKey("key");
        Frame();
        return screen;
    }

    sealed class Movable : UIPopupMovable;
}
