/*
 * Draws the item grid for equipment, pets and amber, with the details of the chosen item in a
 * folding panel. Refresh_ExceptExploration filters and sorts the collections, settles the
 * selection and hands it to OnSelectEquipmentData, which fills the panel and marks the cell.
 * Hidden grades and folded panels are remembered per tab, and SetLayout puts them back when the
 * tab or the orientation changes.
 */
namespace Orvane;

// Equipment, pets and amber: a grid of items, filtered by grade, over a folding panel with the chosen one.
public sealed partial class Popup_Collection
{
    const float FoldSeconds = 0.2f, FoldedOffset = 24;

    readonly UIScrollList scrollRect = null!;
    readonly List<Toggle> gradeToggles = [];
    readonly CanvasGroup SubTabInfo = null!;
    readonly SceneObject SelectInfo = null!, imgSelectComplete = null!;
    readonly Image ToggleImg = null!;
    readonly Thumb SelectCell = null!;
    readonly Label SelectName = null!, SelectReward = null!, txtNoSelection = null!;
    readonly ClaimButton btComplete = null!;
    /// <summary>
    /// Holds what is hidden rather than what is shown, so a tab that has no entries yet shows all
    /// grades. Grade is the toggle's position and is compared with the item's minGrade.
    /// </summary>
    readonly HashSet<(Tab Tab, int Grade)> hiddenGrades = [];
    readonly HashSet<Tab> foldedPanels = [];
    ResourceCollection? _select_data;

    /// <summary>What the panel goes on to show while every grade is hidden.</summary>
    ResourceCollection? lastSelected;

    public bool IsEquipmentSubTabOpened => !foldedPanels.Contains(CurrentTab);

    /// <summary>Portrait has no fold button.</summary>
    bool ShowsInfo => IsEquipmentSubTabOpened || !SuperLayoutElement.landscape;

    /// <summary>Puts the filters and the panel as they were left on this tab.</summary>
    public void SetLayout()
    {
        foreach (var (grade, toggle) in gradeToggles.Index())
            toggle.SetSilently(!hiddenGrades.Contains((CurrentTab, grade)));
        // A slide still running would go on to move the panel after it has been put in place.
        Tween.StopAll(SubTabInfo);
        ToggleImg.Object.LocalRotation = ShowsInfo ? 0 : 180;
        SubTabInfo.SetActive(ShowsInfo);
        SlideInfo(1);
    }

    public void OnSelectEquipmentData(ResourceCollection data)
    {
        _select_data = data;
        lastSelected = data;
        SelectInfo.SetActive(true);
        txtNoSelection.SetActive(false);
        SelectName.Text = data.name;
        SelectReward.Text = LocalCollections.RewardLine(data, "Popup_Collection_Cell_Reward_F");
        // The click claims the collection for which the panel was last filled, and the stamp lands
        // on the panel, not on the grid cell.
        btComplete.Show(LocalCollections.StateOf(data), () => SendCompletePacket(data.id, SelectInfo));
        imgSelectComplete.SetActive(LocalCollections.IsGained(data));
        var item = LocalCollections.ItemOf(data);
        SelectCell.SetActive(item != null);
        if (item != null)
            SelectCell.SetFlag(Thumb.FlagType.COLLECTION).RefreshItem(item)
                .SetOnClick(_ => LocalCollections.ShowItemTooltip(item));
        foreach (var cell in scrollRect.GetCells().Select(static cell => cell.Get<Popup_Collection_Cell_Equipment>()!))
            cell.SetSelect(cell.GetCollectionID() == data.id);
    }

    public void Toggle()
    {
        // A tap during the slide is ignored, so the animation always runs to its end before the
        // next fold.
        if (!Tween.IsRunning(SubTabInfo))
            ForceActive(!IsEquipmentSubTabOpened);
    }

    public void ForceActive(bool active)
    {
        // Remove and Add tell whether the set changed, so asking for the state that is already
        // there animates nothing.
        bool hasChanged = active ? foldedPanels.Remove(CurrentTab) : foldedPanels.Add(CurrentTab);
        // In portrait the choice is only recorded, and shows once the screen is turned.
        if (hasChanged && SuperLayoutElement.landscape)
            ActiveAnimate(active);
    }

    void ActiveAnimate(bool doOpen)
    {
        SetLayout();
        // SetLayout has just hidden a panel that is being folded. It is shown again for the slide,
        // and OnComplete hides it at the end.
        SubTabInfo.SetActive(true);
        SlideInfo(doOpen ? 0 : 1);
        Tween.Over(FoldSeconds, share => SlideInfo(doOpen ? share : 1 - share))
            .OnComplete(() => SubTabInfo.SetActive(doOpen)).On(SubTabInfo);
    }

    void SlideInfo(float shown)
    {
        SubTabInfo.Opacity = shown;
        // The offset runs from -24 when folded to 0 when open; at half way it is 24 * (0.5 - 1) =
        // -12.
        SubTabInfo.Object.Box.Offset = new Vector2(0, FoldedOffset * (shown - 1));
    }

    void ClearSelection()
    {
        _select_data = null;
        lastSelected = null;
        SelectInfo.SetActive(false);
        txtNoSelection.SetActive(true);
    }

    void Refresh_ExceptExploration(List<ResourceCollection> cols)
    {
        var shown = cols
            .Where(data => LocalCollections.ItemOf(data) is { } item && !hiddenGrades.Contains((CurrentTab, item.minGrade)))
            .OrderBy(static data => ResourceCollection.GetSortType(LocalCollections.StateOf(data)))
            .ThenBy(static data => data.order).ThenBy(static data => data.id).ToList();
        // A standing selection is kept, then comes the first item shown, then the last one chosen.
        // On a sub tab where nothing has been chosen all three can be null.
        _select_data ??= shown.FirstOrDefault() ?? lastSelected;
        scrollRect.Show(shown, (data, cell) =>
            cell.Get<Popup_Collection_Cell_Equipment>()!.Initialize(data, this).SetSelect(data == _select_data));
        // Runs on each redraw, not just on a new choice, because the claim button and the
        // completion mark depend on the current record.
        if (_select_data != null)
            OnSelectEquipmentData(_select_data);
    }

    void OnGradeToggled(bool isOn)
    {
        // Only this tab's entries are replaced; the filters of the other tabs stay.
        hiddenGrades.RemoveWhere(filter => filter.Tab == CurrentTab);
        hiddenGrades.UnionWith(gradeToggles.Index().Where(static one => !one.Item.On).Select(one => (CurrentTab, one.Index)));
        // The old choice may be of a grade that is now hidden, so the redraw picks anew.
        _select_data = null;
        RefreshAll();
    }
}
