/*
 * Checks the controls that let the player choose from several entries: row lists, grids, sort
 * buttons, category lists and button tips. Each test opens one, works it by mouse or keys, and
 * compares the collected answers, where callbacks add an index, an id or a marker number. An
 * unexpected or repeated callback therefore shows up as a surplus entry. InDialog places a control
 * inside an alert to test it with something open behind it.
 */
namespace Orvane.Tests;

public class ChoiceTests : ScreenTest
{
    readonly List<int> answers = [];

    [Fact]
    public void AListAnswersWithItsRowAndScrollsToTheKeyboard()
    {
        Ask();
        Click("Row 2");
        Ask();
        Press(Key.Escape);
        Ask();
        // The wait stands first, so Row 9 is looked for only once the list is shown; it must still
        // be out of view until the keys scroll to it.
        Assert.False(WaitFor("Row 0") != null && Sees("Row 9"));
        Press([.. Enumerable.Repeat(Key.Down, 10)]);
        WaitFor("Row 9");
        Press(Key.Enter);

        Assert.Equal([2, Popup_Select.Cancelled, 9], answers);
        Assert.Empty(Texts);

        void Ask() => Shell.ShowPopup<Popup_Select>()
            .Initialize("Pick", "", [.. Enumerable.Range(0, 10).Select(i => $"Row {i}")], answers.Add);
    }

    [Fact]
    public void AGridAndTheDaysAnswerOnlyWhenChosen()
    {
        var grid = Shell.ShowPopup<Popup_Select_Grid>();
        grid.Initialize("Pick", null, [new(1, "Old"), new(2, "Older")], answers.Add);
        // Initializing again replaces the earlier options. The answer is the id 40, not the
        // position 0, and the name is a text key that appears as "Buy".
        grid.Initialize("Pick", null, [new(40, "UI_Buy")], answers.Add);
        Assert.False(WaitFor("Buy") != null && Sees("Old"));
        Click("Buy");
        Shell.ShowPopup<Popup_SelectDays>().Initialize("Rent", "Week", "Month", 2, answers.Add);
        Press(Key.Escape);
        Shell.ShowPopup<Popup_SelectDays>().Initialize("Rent", "Week", "Month", 2, answers.Add);
        Click("Month");

        Assert.Equal([40, 1], answers);
        Assert.Empty(Texts);
    }

    [Fact]
    public void ASortListIsWorkedByKeysAndEscapeFoldsItAlone()
    {
        var sort = InDialog<SortButton>();
        sort.Initialize([new("By grade", () => answers.Add(0)), new("By name", () => answers.Add(1))]);
        Press(Key.Tab, Key.Tab, Key.Tab, Key.Enter);
        WaitFor("By name");
        // Escape must fold the list and leave the dialog "Bag" open. The focus has to be back on
        // the sort button, since the next Enter unfolds it again.
        Press(Key.Escape);
        Assert.True(Sees("Bag") && !Sees("By name") && !sort.IsUnfolded);

        Press(Key.Enter);
        Pass(0.2);
        Press(Key.Down, Key.Enter);
        Assert.True(Sees("By name") && !Sees("By grade"));
        // With two options, index 2 is out of range and must call nothing, so the single answer
        // remains the 1 chosen by key.
        sort.SetSelected(2, doCallback: true);
        Assert.Equal([1], answers);
    }

    /// <summary>
    /// The wanted direction holds only if there is room: at the top UP turns into below, at the
    /// bottom DOWN turns into above, and in the centre both are honoured. Y grows upwards, so a
    /// list above begins at or over the button's top.
    /// </summary>
    [Theory]
    [InlineData("top", SortButton.SortDirection.UP, false)]
    [InlineData("center", SortButton.SortDirection.UP, true)]
    [InlineData("center", SortButton.SortDirection.DOWN, false)]
    [InlineData("bottom-right", SortButton.SortDirection.DOWN, true)]
    public void AListUnfoldsWhereThereIsRoomAndGoesWithItsButton(string at, SortButton.SortDirection wanted, bool isAbove)
    {
        var sort = Template.Of($"""<SortButton at="{at}" />""").Create<SortButton>(Shell.scene!.Object);
        // The long second name makes the list wide, which tests at the bottom right that it is
        // held inside the window.
        sort.Initialize([new("One", null), new("Another way, with a longer name", null)], dir: wanted);
        Click("One");
        Pass(0.2);
        var list = Shell.GetPopup<Popup_DropDown>()!.Rect.World;
        Assert.True(isAbove ? list.Y >= sort.Rect.World.Top : list.Top <= sort.Rect.World.Y);
        Assert.True(list.Right <= Window.Size.X);

        sort.SetActive(false);
        Frames(2);
        Assert.Empty(Texts);
    }

    [Fact]
    public void ACategoryShowsItsPresentOptionsAndLeavesTheCallersListAlone()
    {
        var category = InDialog<Panel_CategorySelectList>();
        List<string> many = ["Hat", "Shirt", "Shoes"];
        category.Initialize(many);
        // Clearing must not empty the caller's list, hence the check that many still has 3
        // entries. The handler is attached after the options are set, so only the player's choice
        // can reach answers.
        category.ClearOptions();
        category.Initialize(["Sword", "UI_Buy"]);
        category.onSelectChanged += () => answers.Add(category.SelectedIndex);
        Click("[down]");
        Assert.False(WaitFor("Sword") != null && Sees("Shoes"));
        Click("Buy");

        Assert.Equal([1], answers);
        Assert.True(Sees("Buy") && !category.IsOpened && many.Count == 3);
    }

    [Fact]
    public void AButtonListStaysAfterAPressAndCancelsOnce()
    {
        // This tip is left open on purpose: the next Show must drop its "Stale" button.
        Popup_ButtonListToolTip.Show(160, 44, 4).SetButton(0, "Stale", true, "", true, null).SetPos(Window.Size / 2);
        var tip = Popup_ButtonListToolTip.Show(160, 44, 4).SetButton(3, "Ore", true, "1/2", true, () => answers.Add(1))
            .SetOnCancel(() => answers.Add(-1)).SetPos(new Vector2(Window.Size.X - 3, 100));
        Click("Ore");
        Assert.Equal(["Ore", "1/2"], Texts);
        // Asked for 3 from the edge, the tip is moved in until its right side keeps a distance of
        // 5.
        Assert.Equal(Window.Size.X - 5, tip.Rect.World.Right, 0.5f);
        Press(Key.Escape);
        // The tip was already cancelled by Escape, so this second call must add no further -1.
        tip.OnCancel();

        Assert.Equal([1, -1], answers);
    }

    T InDialog<T>() where T : Component
    {
        var alert = Shell.ShowAlert(Popup_Alert.Type.OK, "Bag");
        return Template.Of<T>().Create<T>(alert.Object);
    }
}
