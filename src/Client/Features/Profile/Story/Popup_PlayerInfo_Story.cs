/*
 * Shows a player's history as dated lines, loaded page by page. Initialize starts over for a
 * player; RequestUpdate fetches from the pager's cursor, PageOf turns the reply into a page, and
 * Refresh redraws the rows.
 */
namespace Orvane;

/// <summary>A player's life story, which grows by a page whenever its end is reached.</summary>
public sealed class Popup_PlayerInfo_Story : Component
{
    public const int COUNT = 20;

    readonly UITableView scrollRect = null!;
    readonly Pager<THistoryLine> story = new(COUNT);
    long _ownerPlayerID;

    public static string DateOf(THistoryLine line)
    {
        // Times before 0 count as 0.
        long at = Math.Max(line.gameTimeAt, 0);
        string season = Constants.GetTimeSeasonText(OrvaneCalendarRule.getGameMonth(at));
        return $"{"TimeYear_F".L(OrvaneCalendarRule.getGameYear(at))} {season}";
    }

    public void Initialize(long id)
    {
        _ownerPlayerID = id;
        // Reset precedes the request, which reads the cursor.
        story.Reset();
        Refresh();
        scrollRect.ScrollsToTop();
        RequestUpdate();
    }

    /// <summary>One line more than a page is asked for, which only tells whether more follow.</summary>
    public void RequestUpdate()
    {
        var request = new GetPlayerHistory { target_playerID = _ownerPlayerID, paging_id = story.Cursor, count = COUNT + 1 };
        story.LoadByCursor(this, request, PageOf, Refresh, options: AskOptions.AnyStatus);
    }

    public void Refresh() => scrollRect.Show(story.Rows, static (line, row) =>
    {
        row.Get<Label>("Date")!.Text = DateOf(line);
        row.Get<Label>("Desc")!.Text = ResourceHistory.GetDesc(line.history_id, line.param1);
    });

    static Pager<THistoryLine>.Page PageOf(GetPlayerHistory.Result reply)
    {
        // The last-page status counts as an empty page, which ends the paging.
        var lines = reply.status == StatusCode.SUCCESS_LAST_HISTORY_PAGE ? [] : reply.lines;
        List<THistoryLine> page = [.. lines.Take(COUNT)];
        return new(page, page.LastOrDefault()?.id ?? 0, HasMore: lines.Count > COUNT);
    }

    void OnPulled()
    {
        // Ignores a pull before the first page has come.
        if (story.Rows.Count > 0)
            RequestUpdate();
    }
}
