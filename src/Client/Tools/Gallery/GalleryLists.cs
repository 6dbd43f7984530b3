/*
 * Fills each kind of recycling list with enough rows to scroll, and one with none. The cells are
 * reused, so each callback must set all that depends on the index; short sample arrays are
 * repeated by taking the index modulo their length.
 */
namespace Orvane;

/// <summary>The gallery's page of lists that recycle their cells.</summary>
sealed class GalleryLists : Component
{
    const int Many = 10_000;

    static readonly string[] Friends = ["Oda", "Tobin", "Tilda", "Wren", "Marlo", "Pim"];

    static readonly string[] Letters =
        ["The kettle is on.", "The goats got into the barley again, and I could use some help before dusk.", "Come soon!"];

    readonly UITableView table = null!, chips = null!, letters = null!, mail = null!;
    readonly UIScrollList grid = null!;
    readonly UIMultiSectionTableView sections = null!;

    protected override void OnCreated()
    {
        var symbols = Theme.Current.Symbols.ToArray();
        table.Initialize(Many, (index, cell) =>
        {
            var (name, mark) = symbols[index % symbols.Length];
            cell.Get<Label>("title")!.Text = name;
            cell.Get<Image>("icon")!.Icon = mark;
            cell.Get<Label>("number")!.Text = $"{index + 1}";
        }, index => table.Chosen = index);
        // Marks the second row from the start, so that the chosen look shows without a click.
        table.Chosen = 1;

        chips.Show(symbols, (symbol, cell) => cell.Get<Button>()!.Text = symbol.Key);
        // Shows the list in its empty state; with no rows there is no cell to fill, hence no
        // callback.
        mail.Initialize(0, null);
        letters.Initialize(Many, (index, cell) => cell.Get<Label>()!.Text = Letters[index % Letters.Length]);

        grid.SetCallback(
            (index, cell) => cell.GetInChildren<Image>()!.Icon = symbols[index % symbols.Length].Value,
            (index, _) => grid.Chosen = index);
        grid.RefreshByDataCount(Many);

        // Even sections have one row, odd ones half the friends. Section 1 starts at 0 * 6 / 2 = 0
        // and section 3 at 1 * 6 / 2 = 3, so together they show all six. A cell without a Button
        // is skipped.
        sections.Initialize(
            section => section % 2 == 0 ? 1 : Friends.Length / 2,
            (section, row, cell) => cell.Get<Button>()?.Text = Friends[section / 2 * Friends.Length / 2 + row]);
    }
}
