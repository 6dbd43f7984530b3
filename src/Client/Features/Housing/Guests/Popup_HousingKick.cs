/*
 * On opening, the popup asks the manager for the guests, and RefreshPlayers puts them in the
 * table. A click on a row changes the set of chosen ids and redraws; the two kick actions send
 * either those ids or the whole list.
 */
namespace Orvane;

/// <summary>The guests in the own house, to choose those who have to leave.</summary>
public sealed class Popup_HousingKick : HousingPopup
{
    readonly UITableView table = null!;
    readonly List<long> _selected = [];
    List<TPlayerStub> _players = [];

    public void RefreshPlayers(List<TPlayerStub> players)
    {
        _players = players;
        // The reply can arrive after the popup has closed; the list is then kept but not drawn.
        if (IsOpen)
            table.Show(players, Fill, Choose);
    }

    public void OnKick() => CloseAfter(PlayClick, () => Housing.KickPlayer(_selected));

    /// <summary>
    /// The ids are taken from the list when the alert is confirmed, not when it opens.
    /// </summary>
    public void OnKickAll() => CloseAfter(PlayClick, () => Shell.ShowAlert(
        Popup_Alert.Type.OK_CANCEL, "Popup_Alert_HousingKickAll_Title".L(), "Popup_Alert_HousingKickAll_Desc".L(),
        () => Housing.KickPlayer(_players.Select(static player => player.id))).SetDeed("Housing_KickChosen"));

    protected override void OnOpening() => Housing.GetKickablePlayers(RefreshPlayers);

    void Fill(TPlayerStub player, SceneObject cell)
    {
        cell.Get<PlayerRow>("row")!.Show(player);
        cell.Get<Button>("btPlayerInfo")!.Click = () => Popup_PlayerInfo.Show(player.id);
        cell.Find("imgCheck")!.SetActive(_selected.Contains(player.id));
    }

    void Choose(TPlayerStub player)
    {
        // Remove returns false for an id that was not chosen, so one click adds it and the next
        // takes it out.
        if (!_selected.Remove(player.id))
            _selected.Add(player.id);
        // Draws the same list again, so that Fill updates the check marks.
        RefreshPlayers(_players);
    }
}
