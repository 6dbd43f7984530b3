/*
 * Lists a clan's applicants, lets the player tick several of them, and answers the ticked ones in
 * a single request. RequestUpdate loads the list, empties the selection and redraws; both answers
 * end in another RequestUpdate, so the rows come from the server's reply and are not edited here.
 * _selected holds player ids, which Toggle changes, Fill reads for the check marks and the two
 * answers send.
 */
namespace Orvane;

/// <summary>Those who want to join. Any number of them can be admitted or turned down at once.</summary>
public sealed class Popup_Clan_JoinRequests : ClanPopup
{
    readonly UITableView table = null!;
    readonly Button btAllow = null!, btDeny = null!;
    readonly List<long> _selected = [];
    List<TPlayer> _players = [];

    protected override int NeededRole => ClanRole.SUB_MASTER;

    public void Initialize()
    {
        if (Role < NeededRole)
            Hide();
        else
            RequestUpdate();
    }

    public void RequestUpdate() => Ask(new GetClan(), reply =>
    {
        MyPlayer.Get()?.gs_tClan = reply.clan;
        _players = reply.joinRequests;
        // The ticked ids belong to the old list; keeping them could send an answer for somebody no
        // longer shown.
        _selected.Clear();
        Popup_Clan.SetJoinRequestsBadge(_players.Count > 0);
        // A reply may come after the window has closed. The cached clan and the badge are still
        // renewed then, and just the drawing is left out.
        if (IsOpen)
            Refresh();
    }, AskOptions.AnyStatus);

    public override void Refresh()
    {
        btAllow.Interactable = _selected.Count > 0;
        btDeny.Interactable = _selected.Count > 0;
        table.Show(_players, Fill, Toggle);
    }

    public void OnAllow()
    {
        var request = new AllowJoinClan();
        request.playerID.AddRange(_selected);
        Ask(request, reply =>
        {
            // The status is dealt with here, and the list is reloaded whatever it says.
            Shell.HandleCommonStatus(reply.status);
            RequestUpdate();
        }, AskOptions.AnyStatus);
    }

    public void OnDeny()
    {
        var request = new DisallowJoinClan();
        request.playerID.AddRange(_selected);
        Ask(request, _ => RequestUpdate(), AskOptions.ShowSuccess);
    }

    void Fill(TPlayer applicant, SceneObject cell)
    {
        // An applicant without public data is drawn with default values.
        var known = applicant.@public ?? new();
        cell.Get<Thumb>("Thumb")!.ShowJobAndLevel(applicant);
        cell.Find("imgCheck")!.SetActive(_selected.Contains(applicant.id));
        cell.Get<Label>("txtName")!.Text = $"Lv.{known.level} {known.name}";
        cell.Get<Label>("txtAtkPower")!.Text = known.totalAttackPower.ToMoneyNum();
        cell.Get<Button>("btPlayerInfo")!.Click = () => Popup_PlayerInfo.Show(applicant.id);
    }

    void Toggle(TPlayer applicant)
    {
        // Remove returns false when the id was not ticked, and then it is added: from [7, 9],
        // pressing 7 leaves [9], and pressing it again gives [9, 7].
        if (!_selected.Remove(applicant.id))
            _selected.Add(applicant.id);
        Refresh();
    }
}
