/*
 * Lists Shell.blocked_players, one row each, and redraws the whole table after a block is lifted.
 */
namespace Orvane;

/// <summary>The players whom one does not hear, each with a button that lifts the block.</summary>
public sealed class Popup_ChatBlockList : UIPopup
{
    readonly UITableView table = null!;

    public override void Refresh() => RequestUpdate();

    /// <summary>
    /// The table gets a copy, so later changes to the shared list show only after another call.
    /// </summary>
    public void RequestUpdate() => table.Show([.. Shell.blocked_players], Fill);

    void Fill(TPlayer player, SceneObject cell)
    {
        // A player without public data gets an empty record, so the row can still be drawn and its
        // block lifted.
        var known = player.@public ?? new TPlayerPublic();
        string clan = known.clanID > 0 ? $"[{known.clanName}] " : "";
        string status = player.friend?.status_text ?? "";
        cell.Get<Image>("SenderIcon")!.Sprite = GlobalData.Get().GetJobIcon(known.job, known.jobLevel);
        cell.Get<Label>("Name")!.Text = $"{clan}Lv.{ValueGrammar.Print(known.level)} {known.name}";
        cell.Get<Label>("Status")!.Text = status;
        cell.Get<Label>("Introduction")!.ShowUnlessEmpty(known.introduction);
        cell.Get<Button>("Delete")!.Click = () => ChatBlocking.Unblock(this, [player.id], RequestUpdate);
    }
}
