/*
 * Polls the server for the towns and shows them in a table. CoUpdate sends the request, and
 * Receive stores the reply, redraws the table and passes the newest record to the open
 * Popup_CastleInfo. That page is matched by the town's mapID in shownTown, not by its row.
 */
using System.Collections;

namespace Orvane;

/// <summary>The towns that clans may occupy, asked for again every few seconds.</summary>
[Unused]
public sealed class Popup_CastleList : UIPopup
{
    const float PollSeconds = 3;

    readonly UITableView table = null!;
    List<TCastleOccupiedInfo> _townOccupiedInfos = [];
    Popup_CastleInfo? _activated_InfoPopup;
    long shownTown;

    public override void Refresh() => table.Show(_townOccupiedInfos, Fill, Open);

    protected override void OnOpening()
    {
        // Clears the rows and the page of an earlier opening; the next reply fills the table
        // again.
        _townOccupiedInfos = [];
        _activated_InfoPopup = null;
    }

    protected override void OnFirstActivate()
    {
        base.OnFirstActivate();
        StartRoutine(CoUpdate(PollSeconds));
    }

    static void Fill(TCastleOccupiedInfo town, SceneObject cell)
    {
        cell.Get<Label>("Name")!.Text = CastleTexts.Title(town);
        cell.Get<Label>("Desc")!.Text = CastleTexts.Bids(town);
        cell.Get<Image>("Icon")!.Sprite = CastleTexts.Picture(town);
    }

    static void Poll() => WorldClient.Get().SendPacket(new GetCastleOccupiedInfo());

    IEnumerator CoUpdate(float period)
    {
        while (true)
        {
            // Polls before it waits, so the first request does not lose three seconds.
            Poll();
            yield return Wait.Seconds(period);
        }
    }

    void Open(TCastleOccupiedInfo town)
    {
        PlayClick();
        // Set when the page opens, because Receive looks up the page's town by this id.
        shownTown = town.town?.mapID ?? 0;
        _activated_InfoPopup = Shell.ShowPopup<Popup_CastleInfo>();
        _activated_InfoPopup.Initialize(town);
    }

    /// <summary>A shorter list must not turn the open page to another town.</summary>
    [OnPacket]
    void Receive(GetCastleOccupiedInfo.Result reply)
    {
        _townOccupiedInfos = reply._castleInfos;
        Refresh();
        // If the town is no longer listed, the page keeps its last record.
        if (_activated_InfoPopup is { IsOpen: true } page && _townOccupiedInfos.Find(IsShown) is { } town)
            page.Initialize(town);
    }

    bool IsShown(TCastleOccupiedInfo town) => town.town?.mapID == shownTown;

    [OnPacket]
    static void FollowBid(SetBidding.Result reply)
    {
        // Asks at once after a successful bid, so that rank and prices need not wait for the next
        // round.
        if (StatusCode.IsSuccess(reply.status))
            Poll();
    }
}
