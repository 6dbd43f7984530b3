namespace Orvane;

// The members' slots, and choosing one of them to lead or to go.
public sealed partial class Popup_PartyInfo
{
    readonly Popup_PartyInfo_PlayerCell[] playerCells = [];
    readonly SceneObject panelActions = null!, panelInnerMenu = null!;
    readonly Label txtInnerMenu = null!;
    readonly Button buttonsKick = null!, buttonsHandOver = null!, btKickPlayer = null!, btHandOver = null!;

    /// <summary>The id of the member who is marked while the inner menu is open; 0 for none.</summary>
    long selectedID;

    TPlayer? SelectedPlayer => _tparty?.players.Find(member => member.id == selectedID);

    public void OnShowHandOver() => OpenInnerMenu(buttonsHandOver, "Popup_PartyInfo_ChooseMaster");

    public void OnShowKick()
    {
        if (PartyRule.CheckNotMatching("Center_DoingMatching_CanNotKickPlayer"))
            OpenInnerMenu(buttonsKick, "Popup_PartyInfo_ChooseKick");
    }

    public void OnHandOver()
    {
        PlayClick();
        PartyRule.HandOverPlayer(_tparty!, SelectedPlayer);
        OnCancelInnerMenu();
    }

    public void OnKickPlayer()
    {
        PlayClick();
        if (SelectedPlayer is not { } member || member.id == _tparty!.master_player_id)
            return;
        PartyRule.KickPlayer(_tparty, member);
        OnCancelInnerMenu();
    }

    public void OnCancelInnerMenu()
    {
        panelInnerMenu.SetActive(false);
        RefreshInfo();
    }

    /// <param name="member">Null for an empty slot, which invites.</param>
    public void OnChangedSelectedPlayer(TPlayer? member)
    {
        if (panelInnerMenu.ActiveSelf)
        {
            selectedID = member == null || member.id == Me.gs_id || member.id == selectedID ? 0 : member.id;
            RefreshInfo();
        }
        else if (member == null)
        {
            OnShowPartyInvite();
        }
        else
        {
            bool mayFollow = member.id == _tparty!.master_player_id && !Me.IsPartyMaster();
            Popup_PlayerMenu.Show().Initialize(member, Input.Current.MousePosition, disablePartyUI: true, showFollow: mayFollow);
        }
    }

    void OpenInnerMenu(Button action, string request)
    {
        PlayClick();
        txtInnerMenu.Text = request.L();
        buttonsKick.SetActive(action == buttonsKick);
        buttonsHandOver.SetActive(action == buttonsHandOver);
        panelInnerMenu.SetActive(true);
        RefreshInfo();
    }

    void RefreshMembers(TParty party)
    {
        bool hasOthers = party.players.Count > 1;
        panelInnerMenu.SetActive(panelInnerMenu.ActiveSelf && Me.IsPartyMaster() && hasOthers);
        panelActions.SetActive(!panelInnerMenu.ActiveSelf);
        if (!panelInnerMenu.ActiveSelf || SelectedPlayer == null)
            selectedID = 0;
        btKickPlayer.Interactable = hasOthers;
        btHandOver.Interactable = hasOthers;
        buttonsKick.Interactable = selectedID != 0;
        buttonsHandOver.Interactable = selectedID != 0;

        foreach (var (index, cell) in playerCells.Index())
        {
            var member = party.players.GetSafe(index);
            cell.Show(member, party);
            cell.Chosen = member?.id == selectedID;
            cell.Click = () => OnChangedSelectedPlayer(member);
        }
    }
}
