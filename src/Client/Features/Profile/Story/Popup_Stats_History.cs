namespace Orvane;

/// <summary>A player's history in the server's words, in pages that fit its area and are turned with two buttons.</summary>
public sealed class Popup_Stats_History : Component
{
    /// <summary>The date's column and the gap beside it.</summary>
    const float DateWidth = 120;

    const int RowPadding = 6;

    readonly Label txtMeasure = null!;
    readonly UIRect rtContainer = null!;
    readonly ObjectPoolManager cellManager = null!;
    readonly Button btPrev = null!, btNext = null!;
    readonly List<HistoryNode> _nodes = [];
    List<THistoryLine> lines = [];

    int _page;

    /// <summary>Names no page, and so gets all lines as whole sentences.</summary>
    public void Load(long playerID) => this.Ask(new GetPlayerHistory { target_playerID = playerID }, reply =>
    {
        lines = reply.lines;
        LayOut();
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
        return (int)txtMeasure.MeasureHeight(rtContainer.Size.X - DateWidth).Wanted + RowPadding;
    }

    /// <summary>In a turned window the lines are as high as its width makes them.</summary>
    protected override void OnSizeChanged()
    {
        if (lines.Count > 0)
            this.WaitForFrame(LayOut);
    }

    void LayOut()
    {
        _nodes.Clear();
        _page = 0;
        Object.LayOutNow();
        _nodes.AddRange(lines.Select(line =>
            new HistoryNode(Popup_PlayerInfo_Story.DateOf(line), line.param1, GetHeightForRow(line))));
        Refresh();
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
