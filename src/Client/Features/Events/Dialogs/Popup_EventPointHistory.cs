/*
 * Asks the server for the history of one event's points and lists it. Initialize sends the
 * request, and on success hands the entries to Refresh, which draws one row for each.
 */
namespace Orvane;

/// <summary>Where the player's points of one event came from, and where they went.</summary>
public sealed class Popup_EventPointHistory : UIPopup
{
    readonly UITableView rows = null!;

    /// <summary>A refusal closes it; after silence it stays, empty.</summary>
    public void Initialize(int eventPointID) => Ask(new GetPlayerEventPointHistories { event_point_id = eventPointID }, reply =>
    {
        if (Shell.HandleCommonStatus(reply.status))
            Refresh(reply.histories);
        else
            Hide();
    }, AskOptions.NoOverlay | AskOptions.AnyStatus);

    public void Refresh(List<TPlayerEventPointHistory> histories) => rows.Show(histories, static (entry, cell) =>
    {
        // Anything other than GET counts as spending. The type also picks the table that explains
        // the source, so an amount of 50 reads "+50" or "-50", followed by the cause if there is
        // one.
        bool isGain = entry.type == EventPointHistoryType.GET;
        string amount = $"{(isGain ? '+' : '-')}{entry.amount}";
        string cause = isGain
            ? EventPointHistorySource.Get.GetString(entry.source, entry.param1)
            : EventPointHistorySource.Use.GetString(entry.source, entry.param1);
        cell.Get<Label>("txtDate")!.Text = NotationRule.DateTimeNotation(GameTime.FromSeconds(entry.created_at));
        cell.Get<Label>("txtType")!.Text = EventPointHistoryType.GetString(entry.type);
        cell.Get<Label>("txtType")!.Ink = isGain ? "good" : "bad";
        cell.Get<Label>("txtDetail")!.Text = cause == "" ? amount : $"{amount} : {cause}";
    });
}
