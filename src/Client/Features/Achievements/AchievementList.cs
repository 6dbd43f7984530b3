namespace Orvane;

/// <summary>Achievements as rows, one for each chain, each of which unfolds to its steps.</summary>
public sealed class AchievementList : Widget
{
    public Action<long>? claim;
    public Action<Vector2>? scrolled;

    /// <summary>Adds to a row that has been filled.</summary>
    public Action<Popup_Achievements_Cell, ResourceAchievement>? decorate;

    readonly UITableView table = null!;
    IReadOnlyList<ResourceAchievement> rows = [];

    /// <summary>The steps of each chain; under a number below 1, achievements that stand alone.</summary>
    public IReadOnlyDictionary<int, List<ResourceAchievement>> Chains { get; set; } =
        new Dictionary<int, List<ResourceAchievement>>();

    /// <summary>The positions of the rows that show their steps.</summary>
    public HashSet<int> Unfolded { get; set; } = [];

    public void Reload() => Show(AchievementRule.ArrangeAchieveData(Chains));

    /// <summary>Draws the rows of these achievements again, or all rows if their order has changed.</summary>
    public void Follow(int[] ids)
    {
        var arranged = AchievementRule.ArrangeAchieveData(Chains);
        if (ids.Length == 0 || !arranged.SequenceEqual(rows))
            Show(arranged);
        else
            table.RefreshCells(row => StepsOf(rows[CellOf(row.Object).index]).Exists(step => ids.Contains(step.id)));
    }

    /// <summary>Unfolds the achievement's row and scrolls to it; the first row stands in for one that is not listed.</summary>
    public void MoveTo(ResourceAchievement target)
    {
        if (rows.Count == 0)
            return;
        int row = Math.Max(rows.ToList().FindIndex(shown => StepsOf(shown).Contains(target)), 0);
        Unfolded.Add(row);
        table.ReloadData();
        table.ScrollToRow(row);
    }

    public void ScrollToTop() => table.ScrollsToTop();

    protected override void OnCreated() => table.Changed += position => scrolled?.Invoke(position);

    static Popup_Achievements_Cell CellOf(SceneObject row) => row.Get<Popup_Achievements_Cell>()!;

    List<ResourceAchievement> StepsOf(ResourceAchievement row) => row.group < 1 ? [row] : Chains[row.group];

    void Show(IReadOnlyList<ResourceAchievement> arranged)
    {
        rows = arranged;
        table.Initialize(rows.Count, Fill);
    }

    void Fill(int index, SceneObject row)
    {
        var cell = CellOf(row);
        var data = rows[index];
        var steps = StepsOf(data);
        cell.RefreshAchievementCell(index, data, steps, () => claim?.Invoke(data.id), Unfolded.Contains(index));
        cell.UpdateExtIcons(steps, () => Fold(index));
        decorate?.Invoke(cell, data);
    }

    void Fold(int index)
    {
        Shell.PlayClick();
        if (!Unfolded.Add(index))
            Unfolded.Remove(index);
        table.ReloadData();
    }
}
