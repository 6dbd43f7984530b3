namespace Orvane;

/// <summary>A player's history in pages that fit its area, turned with two buttons.</summary>
[Unused]
public sealed class Popup_Stats_History : Component
{
    const float TextWidth = 245;
    const int RowPadding = 15;

    /// <summary>Defaults to the profile that contains this element.</summary>
    public Popup_PlayerInfo? parent;

    readonly Label txtMeasure = null!;
    readonly UIRect rtContainer = null!;
    readonly ObjectPoolManager cellManager = null!;
    readonly Button btPrev = null!, btNext = null!;
    readonly List<HistoryNode> _nodes = [];

    int _page;

    public void Load(long playerID) => this.Ask(new GetPlayerHistory { target_playerID = playerID }, reply =>
    {
        _nodes.AddRange(reply.lines.Select(line => new HistoryNode(DateOf(line), line.param1, GetHeightForRow(line))));
        Refresh();
    }, AskOptions.AnyStatus);

    public void Refresh()
    {
        Object.LayOutNow();
        cellManager.Clear();
        int room = (int)rtContainer.Size.Y;
        int page = 0;
        int filled = 0;
        foreach (var node in _nodes)
        {
            if (filled + node.height > room)
            {
                page++;
                filled = 0;
            }
            filled += node.height;
            if (page == _page)
                RefreshCellForRow(cellManager.CloneCell(), node);
        }
        btPrev.Interactable = _page > 0;
        btNext.Interactable = _page < page;
    }

    public void OnAddPage(int amount)
    {
        _page += amount;
        Refresh();
    }

    public int GetHeightForRow(THistoryLine data)
    {
        txtMeasure.Text = data.param1;
        return (int)txtMeasure.MeasureHeight(TextWidth).Wanted + RowPadding;
    }

    protected override void OnFirstActivate()
    {
        parent ??= Object.GetInParents<Popup_PlayerInfo>();
        if (parent is { gs_playerID: not 0 })
            Load(parent.gs_playerID);
    }

    static string DateOf(THistoryLine line)
    {
        long lastSecond = DateTime.MaxValue.Ticks / TimeSpan.TicksPerSecond;
        var date = DateTime.MinValue.AddSeconds(Math.Clamp(line.gameTimeAt, 0, lastSecond));
        return Popup_PlayerInfo_Story.DateText(date.Year, date.Month);
    }

    static void RefreshCellForRow(SceneObject row, HistoryNode node)
    {
        row.Get<Label>("Year")!.Text = node.year;
        row.Get<Label>("Text")!.Text = node.text;
        row.Box.Height = node.height;
    }

    void OnPrevious() => OnAddPage(-1);

    void OnNext() => OnAddPage(1);

    sealed record HistoryNode(string year, string text, int height);
}
