/*
 * Builds one foldable group of tab buttons from a list and marks the selected one. Initialize in
 * each subclass passes its entries to Rebuild, which empties the group and lets AddCell add a
 * button for each entry that qualifies. The buttons are kept by entry id, which is how SetSelected
 * finds its tab, so it has to run again after every Rebuild.
 */
namespace Orvane;

/// <summary>A group of the events window's tabs, which its header folds away.</summary>
public abstract class Popup_Events_Tab : Component
{
    const float QuarterTurn = 90;

    protected readonly SceneObject transArrow = null!, objHasNew = null!;
    protected readonly ObjectPoolManager objectPool = null!;

    readonly Dictionary<long, Button> cells = [];

    public Button? Selected { get; private set; }

    public void ShowList(bool active)
    {
        objectPool.SetActive(active);
        // In landscape the arrow stands at 0 folded and 180 open; otherwise at 90 and 270.
        transArrow.LocalRotation = (active ? 2 * QuarterTurn : 0) + (SuperLayoutElement.landscape ? 0 : QuarterTurn);
    }

    /// <param name="id">Of the entry; null marks none.</param>
    public void SetSelected(long? id)
    {
        // An id without a cell marks none, like null.
        Selected = id is { } chosen ? cells.GetValueOrDefault(chosen) : null;
        foreach (var cell in cells.Values)
            cell.Chosen = cell == Selected;
    }

    protected void Rebuild<T>(List<T> entries, Action<T> add)
    {
        SetActive(entries.Count > 0);
        // Switched off before the entries are added, because AddCell switches it on for any red
        // dot.
        objHasNew.SetActive(false);
        StopAllRoutines();
        objectPool.Clear();
        cells.Clear();
        entries.ForEach(add);
        objectPool.ClearEnd();
    }

    protected void AddCell(long id, string name, bool showRedDot, LazyLoad<Sprite>? picture, Action onClick)
    {
        var cell = objectPool.CloneCell();
        var parts = cell.GetOrAdd<MultiPurposeCell>();
        parts.Get<Label>("Text")!.Text = name;
        EventPictures.Show(this, parts.Get<Image>("Picture")!, picture);
        parts.Get<SceneObject>("reddot")!.SetActive(showRedDot);
        cells[id] = cell.Get<Button>()!;
        cells[id].Click = onClick;
        if (showRedDot)
            objHasNew.SetActive(true);
    }
}

public sealed class Popup_Events_Tab_Event : Popup_Events_Tab
{
    public void Initialize(Popup_Events parent, List<TEvent> tEvents) => Rebuild(tEvents, e =>
    {
        // IsListed lets an advert without items through unchecked, so it can still be dropped
        // here.
        if (e.type == (int)PlayEventType.ADVERTISE_ITEM && !parent.CheckEnableAdvertise(e))
            return;
        AddCell(e.id, e.name, EventRule.CheckShowBadgeEvent(e), ResourceEvent.Get(e.param_1)?.tabSprite.Get(), () =>
        {
            parent.PlayClick();
            // A link opens at once and leaves the selection and page alone.
            if (e.type == (int)PlayEventType.LINK_WEB)
                parent.ConnectedWeb(e);
            else
                parent.SelectEvent(e, needRefresh: false);
        });
    });
}

public sealed class Popup_Events_Tab_Package : Popup_Events_Tab
{
    public void Initialize(Popup_Events parent, List<TPackage> tPackages) => Rebuild(tPackages, package =>
    {
        // The name and picture come from the record, so a package without one gets no tab.
        if (ResourcePackage.Get(package.packageID) is not { } data)
            return;
        AddCell(package.id, data.name, PackageRule.CanGetReward(package), data.tabSprite.Get(), () =>
        {
            parent.PlayClick();
            parent.SelectPackage(package);
        });
    });
}
