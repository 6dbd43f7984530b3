/*
 * Turns events and packages into one list of rows for the dialogs that derive from it. ShowRows
 * maps both kinds to Row, events first, and each Row carries its own way to select its page. A
 * click closes the dialog, then opens the events window and runs that selection.
 */
namespace Orvane;

/// <summary>A list of events and packages; a row leads to its page in the events window.</summary>
public abstract class EventListDialog : UIPopup
{
    protected readonly UITableView loopVert = null!;

    public override void Refresh() => loopVert.ReloadData();

    protected void ShowRows(List<TEvent> tevents, List<TPackage> tPackages)
    {
        List<Row> rows = [.. tevents.Select(RowOf), .. tPackages.Select(RowOf)];
        loopVert.Show(rows, (row, cell) =>
        {
            cell.Get<Image>("imgEvent")!.Sprite = row.Picture;
            cell.Get<Label>("txtEventName")!.Text = row.Name;
            cell.Get<Button>("btShowEvent")!.Click = () => CloseAfter(PlayClick, () => row.Select(Popup_Events.Show()));
        });
    }

    static Row RowOf(TEvent e) =>
        new(e.name, ResourceEvent.Get(e.param_1)?.tabSprite.Get(), window => window.SelectEvent(e, needRefresh: true));

    static Row RowOf(TPackage package)
    {
        var data = ResourcePackage.Get(package.packageID);
        // A package without resource data still gets a row, with an empty name and no picture.
        return new(data?.name ?? "", data?.tabSprite.Get(), window => window.SelectPackage(package));
    }

    sealed record Row(string Name, Sprite? Picture, Action<Popup_Events> Select);
}
