/*
 * Sends clicks, drags, wheel turns and key presses to widgets and checks which callback answers or
 * which view moves. Most tests write each answer to the shared Calls list, so a missing, doubled
 * or misplaced one shows. Where a press has to stay down while something else happens, the events
 * are posted one by one to Stage.Input instead of through Click or Drag.
 */
namespace Orvane.Tests;

public sealed class PointingTests : WidgetTest
{
    /// <summary>
    /// The icon's own click is told only if its cell has a panel, while down and up need no cell at
    /// all. A cell that is not clickable silences the row as well, but a disabled icon lets the
    /// click through to it.
    /// </summary>
    [Theory]
    [InlineData("none", "down up row")]
    [InlineData("loose", "down up row")]
    [InlineData("in a panel", "down up click row")]
    [InlineData("not clickable", "")]
    [InlineData("disabled", "row")]
    public void AnIconTellsOfThePointerAndHandsItOnToItsRow(string cell, string told)
    {
        var icon = Open<DragObject>("<Button><Label with='DragObject' text='Icon' /></Button>");
        icon.Object.Parent!.Get<Button>()!.Click = () => Calls.Add("row");
        icon.onPressed = () => Calls.Add("down");
        icon.onReleased = () => Calls.Add("up");
        icon.onClick = () => Calls.Add("click");
        icon.Interactable = cell != "disabled";
        if (cell != "none")
            icon.cell_2 = new() { Clickable = cell != "not clickable", panelItems = cell == "loose" ? null : new Panel_Items() };
        Click("Icon");

        Assert.Equal(told, string.Join(' ', Calls));
    }

    [Fact]
    public void ADragOfAMapGoesOnFromWhereTheWheelZooms()
    {
        var map = Open<ZoomableMap>("<ZoomableMap size='400' covers='true' />");
        map.SetMap(new Vector2(1000, 1000), maxZoom: 8, zoom: 2);
        Pass(0.2);
        // The wheel turns 50 away from the press, since (30, 40) is 50 long. The next move is a
        // single pixel, so a map that still measured from the press would jump much further than
        // the 2 allowed.
        var held = map.Rect.World.Center + new Vector2(30, 40);
        Stage.Input.Post(InputEvent.Down(map.Rect.World.Center));
        Wheel(held, 3);
        Frames(2);
        var zoomed = map.Position;
        Stage.Input.Post(InputEvent.Move(held + Vector2.UnitX));
        Frames(2);

        Assert.InRange(Vector2.Distance(zoomed, map.Position), 0.1f, 2);
    }

    /// <summary>
    /// While carried, the copy shows the source's sprite and the source is dimmed to 0.6. Destroy
    /// restores it to 1, and a frame later the copy is gone.
    /// </summary>
    [Fact]
    public void ACarriedItemDimsItsIconUntilItIsLetGo()
    {
        var source = Open<DragObject>("<DragObject size='56'><Image name='imgIcon' sprite='item_10001.png' /></DragObject>");
        var carried = new DragObject.DraggingItem(3, "no item", source, null);
        Assert.Equal(
            (0.6f, source.imgIcon!.Sprite, null), (source.imgIcon.Alpha, carried.go!.Get<Image>()!.Sprite, carried.titem));

        carried.Destroy();
        Frames(1);
        Assert.Equal((1, false), (source.imgIcon.Alpha, carried.go.Exists()));
    }

    /// <summary>
    /// With a range of 30, 40 upwards is told as up, but 20 falls short and is told as down.
    /// Sideways, 50 outweighs 10. The second answer comes from the keyboard: the word told is also
    /// the name of the key, and with swipes off Enter stands for the click.
    /// </summary>
    [Theory]
    [InlineData(true, 0, 40, "up")]
    [InlineData(true, 0, 20, "down")]
    [InlineData(true, -50, 10, "left")]
    [InlineData(true, 50, 10, "right")]
    [InlineData(false, 50, 10, "click")]
    public void ASwipeButtonTellsOneThingByPointerOrKey(bool swipes, float x, float y, string told)
    {
        var button = Open<DragButton>("<DragButton size='200' range='30' />");
        button.dragging = swipes;
        button.onClick = () => Calls.Add("click");
        button.onDragUp = () => Calls.Add("up");
        button.onDragDown = () => Calls.Add("down");
        button.onDragLeft = () => Calls.Add("left");
        button.onDragRight = () => Calls.Add("right");
        Drag(button.Rect.World.Center, button.Rect.World.Center + new Vector2(x, y));
        Press(Key.Tab, swipes ? Enum.Parse<Key>(told, ignoreCase: true) : Key.Enter);

        Assert.Equal([told, told], Calls);
    }

    /// <summary>
    /// The limit for a tap lies between 0.9 and 1.1 seconds. With SetExceptThis even a quick tap on
    /// the element itself leaves it open.
    /// </summary>
    [Theory]
    [InlineData(0.9, false, false)]
    [InlineData(1.1, false, true)]
    [InlineData(0.1, true, true)]
    public void OnlyAQuickTapCloses(double held, bool exceptScreens, bool stays)
    {
        var closer = Open<ClickCloser>("<Label with='ClickCloser' text='Tip' />").SetExceptThis(exceptScreens);
        var at = closer.Rect.World.Center;
        Stage.Input.Post(InputEvent.Down(at));
        Pass(held);
        Stage.Input.Post(InputEvent.Up(at));
        Pass(0.2);

        Assert.Equal(stays, Sees("Tip"));
    }

    [Fact]
    public void ACellThatPassesItsDragsOnScrollsItsList()
    {
        var list = Build<ScrollView>(
            "<ScrollView size='200' at='center'><Panel look='card' height='900' with='EventPasser' /></ScrollView>");

        Drag(Window.Size / 2, Window.Size / 2 + new Vector2(0, 60));

        // The top of a list is 1, so a smaller value means that the drag reached it through the
        // panel.
        Assert.True(list.NormalizedPosition.Y < 1);
    }

    [Fact]
    public void AnElementThatTakesDragsStillScrollsItsView()
    {
        var view = Open<ScrollView>("<ScrollView size='200'><Box height='600' with='PassDragToParentScrollRect' /></ScrollView>");
        Pull(view, new Vector2(0, 80));

        Assert.Equal(80, view.Position.Y, 1.0);
    }
}
