namespace Orvane;

/// <summary>Lists what came out of a box, the mail or a reward: alike things in one row, the best first.</summary>
public sealed class Popup_UseBundleItemResult : UIPopup
{
    public const long NoItem = -1;

    /// <summary>Half a row shows that the list can be scrolled.</summary>
    const float MaxRowsInView = 5.5f;

    readonly UIHeaderComponent header = null!;
    readonly SceneObject bundleItemGO = null!, infoGO = null!;
    readonly Thumb bundleItemThumb = null!;
    readonly Label bundleItemText = null!, infoText = null!, descText = null!;
    readonly UITableView itemListView = null!;

    /// <param name="bundleTItemID">The data id of what was opened, or <see cref="NoItem"/> to show the info text.</param>
    /// <param name="callback">Runs when the screen has closed.</param>
    public void Initialize(
        string titleStr, string descStr, long bundleTItemID, string infoText, int bundleItemUseCount,
        IEnumerable<TItem> titemList, Callback? callback = null)
    {
        header.SetHeaderText(titleStr);
        descText.Text = descStr;
        SetOnClose(() => callback?.Invoke());
        infoGO.SetActive(bundleTItemID < 1);
        this.infoText.Text = infoText;
        if (bundleItemGO.SetActiveReturn(bundleTItemID > 0))
        {
            bundleItemThumb.SetFlag(Thumb.FlagType.BASIC).RefreshItem(bundleTItemID).SetItemCount(bundleItemUseCount);
            bundleItemText.Text = NotationRule.ItemNotation(bundleTItemID, bundleItemUseCount);
        }

        var rows = Merge(titemList);
        itemListView.Object.Box.Height = Math.Clamp(rows.Count, 1, MaxRowsInView) * itemListView.rowHeight;
        itemListView.Show(rows, static (row, cell) =>
        {
            cell.Get<Thumb>("Thumb")!.RefreshRewardItem(row.DataID, int.CreateSaturating(row.Count));
            cell.Get<Label>("ItemNameText")!.Text = NotationRule.ItemNotation(row.DataID, row.Count);
        });
    }

    static List<(int DataID, long Count)> Merge(IEnumerable<TItem> items) =>
    [
        .. items.GroupBy(static item => (Grade: ItemRule.GetGrade(item), DataID: item.data_id))
            .OrderByDescending(static alike => alike.Key.Grade).ThenBy(static alike => alike.Key.DataID)
            .Select(static alike => (alike.Key.DataID, alike.Sum(static item => (long)item.count))),
    ];
}
