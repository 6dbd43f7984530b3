/*
 * Shows the clan's events for the chosen tab, in the chosen direction. Changing either one empties
 * `histories` and requests from the start, while reaching the table's end requests the next page
 * from the stored cursor. Each loaded page is drawn through Refresh.
 */
using static Orvane.Constants.ClanHistoryType;

namespace Orvane;

/// <summary>What has happened in the player's clan, page by page, newest or oldest first.</summary>
public sealed class Popup_ClanHistory : ClanPopup
{
    const int PageSize = 20;

    readonly UITabManager tabManager = null!;
    readonly UITableView table = null!;
    readonly SortButton btSort = null!;
    readonly Label txtEmpty = null!;
    readonly Pager<TClanHistory> histories = new(PageSize);
    bool _getRecent = true;

    /// <summary>
    /// An unknown type gives an empty text, so its row shows only the date. CreateSaturating clamps
    /// a param1 beyond the range of int instead of wrapping it into another role.
    /// </summary>
    public static string Describe(TClanHistory entry) => entry.type switch
    {
        CLAN_CREATED => "History_Info_1_F".L(),
        CLAN_ARCHIEVE_LEVEL => "History_Info_2_F".L(entry.param1),
        MEMBER_JOINED => "History_Info_4_F".L(entry.playerName),
        MEMBER_LEAVED => "History_Info_5_F".L(entry.playerName),
        MEMBER_ROLE_CHANGED => "History_Info_6_F".L(entry.playerName, ClanTexts.Role(int.CreateSaturating(entry.param1))),
        MEMBER_CHECK_ATTENDANCE => "History_Info_7_F".L(entry.playerName),
        _ => "",
    };

    public void OnChangedTab()
    {
        histories.Reset();
        // Draws the emptied list at once, so the former tab's rows don't stand there while the
        // request is under way.
        Refresh();
        table.ScrollsToTop();
        RequestUpdate();
    }

    public void RequestUpdate()
    {
        if (Clan is not { } clan)
            return;
        var request = new GetClanHistories
        {
            clanID = clan.id,
            type = tabManager.CurrentIndex,
            startIndex = histories.Cursor,
            count = PageSize,
            sortASC = !_getRecent,
        };
        // A nextIndex of 0 or less ends the list.
        histories.LoadByCursor(this, request, reply => new(reply.histories, reply.nextIndex, reply.nextIndex > 0), Refresh);
    }

    public override void Refresh()
    {
        // HasEnded is needed too, since there are also no rows while the first page is awaited.
        txtEmpty.SetActive(histories is { Rows.Count: 0, HasEnded: true });
        table.Show(histories.Rows, Fill, onEnd: RequestUpdate);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        btSort.Initialize([new("UI_Sort_CreateAt_T".L(), () => Sort(true)), new("UI_Sort_CreateAt_B".L(), () => Sort(false))]);
        // Index 0 is the newest-first option and must agree with the initial value of _getRecent.
        btSort.SetSelected(0);
    }

    static void Fill(TClanHistory entry, SceneObject cell)
    {
        cell.Get<Label>("txtDate")!.Text = NotationRule.DateTimeNotation(GameTime.FromSeconds(entry.createdAt));
        cell.Get<Label>("txtInfo")!.Text = Describe(entry);
    }

    void Sort(bool isNewestFirst)
    {
        _getRecent = isNewestFirst;
        OnChangedTab();
    }
}
