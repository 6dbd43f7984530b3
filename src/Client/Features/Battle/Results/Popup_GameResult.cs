/*
 * Shows who won a team match, whether that was the player's side, and a table of the players.
 * Initialize compares the player's own team with the room's winner, then passes FillRow to the
 * table, which uses it to write the named parts of a row.
 */
namespace Orvane;

/// <summary>The score board of a match between two teams.</summary>
[Unused]
public sealed class Popup_GameResult : UIPopup
{
    readonly RunVerdict verdict = null!;
    readonly UITableView table = null!;

    public void Initialize(TRoom troom)
    {
        // Null when the player is not among the room's players or has no game data; null matches
        // no team, so the verdict then reads as lost.
        int? team = troom.players.Find(static player => player.id == MyPlayer.Get()?.gs_id)?.game?.team_tag;
        string winner = (troom.winTeam == Constants.TeamTag.RED ? "Popup_GameResult_Red_Win" : "Popup_GameResult_Blue_Win").L();
        verdict.Show(team == troom.winTeam, (team == troom.winTeam ? "System_Win" : "System_Lose").L(), winner);
        table.Show([.. troom.players], FillRow);
    }

    /// <summary>Only the close button and the back key close the board.</summary>
    public override void OnOK() => PlayClick();

    static void FillRow(TPlayer player, SceneObject row)
    {
        bool isRed = player.game?.team_tag == Constants.TeamTag.RED;
        row.Get<Image>("Mine")!.Alpha = player.id == MyPlayer.Get()?.gs_id ? 1 : 0;
        Write("Team", (isRed ? "Popup_Popup_GameResult_RedTeam" : "Popup_Popup_GameResult_BlueTeam").L());
        Write("Name", player.@public?.name ?? "");
        row.Get<Label>("Kill")!.Text = $"{player.game?.score ?? 0}";
        row.Get<Label>("Death")!.Text = $"{player.game?.dead ?? 0}";

        void Write(string part, string text)
        {
            var label = row.Get<Label>(part)!;
            label.Text = text;
            label.Ink = isRed ? "bad" : "link";
        }
    }
}
