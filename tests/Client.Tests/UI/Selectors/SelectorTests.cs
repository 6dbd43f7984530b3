/*
 * Steps through select boxes, image boxes and toggles by click and key, and checks how they behave
 * at their ends. Pictures lie on pages, so tests of the image box compare the chosen index and the
 * page together. ClickPart presses a named part of a widget repeatedly, and ImageBox opens a box
 * with seven pictures that writes its choices to Calls.
 */
namespace Orvane.Tests;

public sealed class SelectorTests : WidgetTest
{
    [Fact]
    public void ASelectBoxStopsAtItsEndsAndKeepsTheKeyboard()
    {
        var box = Open<UISelectBox>("<UISelectBox />");
        box.Initialize(3, index => $"#{index}.");
        Press(Key.Tab, Key.Enter, Key.Enter);
        WaitFor("#2.");
        // At the last entry there is nothing further, so the focus has gone to the button for
        // stepping back, and the same key now leads to entry 1.
        Press(Key.Enter);
        WaitFor("#1.");

        ClickPart(box, "btPrev", times: 3);
        Assert.Equal(0, box.value);
        box.value = 9;
        Assert.Equal(2, box.value);
    }

    /// <summary>
    /// Seven pictures in threes end at index 6 on page 2. With isLastToStart one step back from 0
    /// leads to 6, and seven forward lead round to 0. isPaging turns the page and leaves the choice
    /// alone. With no slots the page equals the index.
    /// </summary>
    [Theory]
    [InlineData("", "btNext", 9, 6, 2)]
    [InlineData("isLastToStart='true'", "btPrev", 1, 6, 2)]
    [InlineData("isLastToStart='true'", "btNext", 7, 0, 0)]
    [InlineData("isPaging='true'", "btNext", 1, 0, 1)]
    [InlineData("slots='0'", "btNext", 2, 2, 2)]
    public void AnImageBoxStepsByPictureOrPage(string settings, string button, int times, int selected, int page)
    {
        var box = ImageBox(settings);
        ClickPart(box, button, times);

        Assert.Equal((selected, page), (box.selectedIndex, box.page));
    }

    /// <summary>
    /// Page 1 holds pictures 3 to 5, so its middle place is 4, and Right with Enter gives 5. Page 2
    /// holds just picture 6, so its middle place is empty and a click there reports nothing.
    /// </summary>
    [Fact]
    public void APictureIsChosenByClickOrKeyAndAnEmptyPlaceIsNot()
    {
        var box = ImageBox("");
        box.page = 1;
        Click(box.btPreviews[1].Rect.World.Center);
        Press(Key.Right, Key.Enter);
        box.page = 2;
        Click(box.btPreviews[1].Rect.World.Center);

        Assert.Equal([4, 5], Calls);
        Assert.Equal([true, false, false], box.imgPreviews.Select(image => image.IsActive));
    }

    /// <summary>
    /// Two texts give two states, 0 and 1. Without texts the toggle stays at 0 but still tells of
    /// both presses.
    /// </summary>
    [Theory]
    [InlineData("texts='OK, Cancel'", 1)]
    [InlineData("", 0)]
    public void AMultiToggleGoesRound(string settings, int between)
    {
        var toggle = Open<UIMultiToggle>($"<UIMultiToggle {settings} />");
        toggle.onChanged = () => Calls.Add(toggle.selected);
        Click(toggle.Rect.World.Center);
        Press(Key.Tab, Key.Space);

        Assert.Equal([between, 0], Calls);
    }

    void ClickPart(Component widget, string name, int times)
    {
        for (int i = 0; i < times; i++)
            Click(widget.Object.Find(name)!.Rect.World.Center);
    }

    UISelectImageBox ImageBox(string settings)
    {
        var box = Open<UISelectImageBox>($"<UISelectImageBox {settings} />");
        box.sprites = [.. Enumerable.Repeat(Assets.Load<Sprite>("item_10001.png"), 7)];
        box.Initialize(index => Calls.Add(index));
        Frames(1);
        return box;
    }
}
