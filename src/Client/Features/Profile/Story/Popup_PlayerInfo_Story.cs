namespace Orvane;

/// <summary>A player's life story, which grows by a page whenever its end is reached.</summary>
public sealed class Popup_PlayerInfo_Story : Component
{
    public const int COUNT = 20;

    readonly UITableView scrollRect = null!;
    readonly List<THistoryLine> _thistory = [];

    long _ownerPlayerID;
    bool _isLastPage, _doUpdating;

    public static string DateText(int year, int month) => $"{"TimeYear_F".L(year)} {Constants.GetTimeSeasonText(month)}";

    public void Initialize(long id)
    {
        _ownerPlayerID = id;
        _isLastPage = false;
        _thistory.Clear();
        Refresh();
        scrollRect.ScrollsToTop();
        RequestUpdate();
    }

    /// <summary>One line more than a page is asked for, which only tells whether more follow.</summary>
    public void RequestUpdate()
    {
        _doUpdating = true;
        long lastID = _thistory.LastOrDefault()?.id ?? 0;
        var request = new GetPlayerHistory { target_playerID = _ownerPlayerID, paging_id = lastID, count = COUNT + 1 };
        this.Ask(request, AddPage, AskOptions.AnyStatus, onFailed: () => _doUpdating = false);
    }

    public void Refresh() => scrollRect.Show(_thistory, static (line, row) =>
    {
        long at = Math.Max(line.gameTimeAt, 0);
        row.Get<Label>("Date")!.Text = DateText(OrvaneCalendarRule.getGameYear(at), OrvaneCalendarRule.getGameMonth(at));
        row.Get<Label>("Desc")!.Text = ResourceHistory.GetDesc(line.history_id, line.param1);
    });

    void AddPage(GetPlayerHistory.Result reply)
    {
        var lines = reply.status == StatusCode.SUCCESS_LAST_HISTORY_PAGE ? [] : reply.lines;
        _doUpdating = false;
        _isLastPage = lines.Count <= COUNT;
        _thistory.AddRange(lines.Take(COUNT));
        Refresh();
    }

    void OnPulled()
    {
        if (_thistory.Count > 0 && !_doUpdating && !_isLastPage)
            RequestUpdate();
    }
}
