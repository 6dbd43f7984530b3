/*
 * Fills each choice screen with example content through the same methods that real callers use.
 * The callbacks and option actions are null, so choosing something has no effect beyond the screen
 * itself.
 */
namespace Orvane;

sealed class Popup_SelectSample : Sample<Popup_Select>
{
    protected override void Fill(Popup_Select screen) => screen.Initialize(
        "Travel", "Where should the coach take you?", [.. ResourceManager.Get().allMaps.Select(map => map.name)], null);
}

sealed class Popup_Select_GridSample : Sample<Popup_Select_Grid>
{
    /// <summary>
    /// Range takes a count, so the added 1 brings in the grade LAST itself.
    /// </summary>
    protected override void Fill(Popup_Select_Grid screen) => screen.Initialize(
        "Grade", "Show things of which grade?",
        Enumerable.Range(0, ItemGrade.LAST + 1).ToDictionary(grade => grade, grade => $"ItemGrade_{grade}"), null);
}

sealed class Popup_SelectDaysSample : Sample<Popup_SelectDays>
{
    protected override void Fill(Popup_SelectDays screen) =>
        screen.Initialize("Rent a room", "7 days for 700", "30 days for 2,400", Popup_SelectDays.InGold, null);
}

sealed class SortButtonSample : Sample<SortButton>
{
    protected override void Fill(SortButton screen) => screen.Initialize([new("By grade", null), new("By name", null)]);
}

sealed class Popup_DropDownSample : Sample<Popup_DropDown>
{
    // It is nothing without its button, so the sample opens one from there.
    protected override void Fill(Popup_DropDown screen)
    {
        var window = Template.Of("""<Column skin="window" at="center" offset="0 120" padding="16"><SortButton /></Column>""");
        var button = window.Create(screen.Object.Parent).GetInChildren<SortButton>()!;
        button.Initialize([new("By grade", null), new("By name", null), new("Newest first", null)]);
        // The list takes its place and least width from the button's rectangle, so the button must
        // be laid out before it unfolds.
        button.Object.Parent!.LayOutNow();
        // Initialize has put "By grade" on the button, and unfolding finds the chosen row by that
        // text, so row 0 is marked.
        button.OnToggle();
    }
}

sealed class Panel_CategorySelectListSample : Sample<Panel_CategorySelectList>
{
    protected override void Fill(Panel_CategorySelectList screen)
    {
        screen.Get<Label>("txtLabel")!.Text = "Armour";
        screen.Initialize(["Type_HAT", "Type_SHIRT", "Type_SHOES"]);
        // The options must be set by now: index 2 looks up "Type_SHOES" for the caption. It does
        // not mark the button as chosen, which takes the next call.
        screen.OnSelectChanged(2);
        screen.SetSelectedColor();
    }
}

sealed class Popup_MenuSample : Sample<Popup_Menu>
{
    protected override void Fill(Popup_Menu screen) =>
        screen.Initialize(
            "Maren", [new("Whisper", null), new("Invite to party", null), new("Add as friend", null), new("Block", null)]);
}
