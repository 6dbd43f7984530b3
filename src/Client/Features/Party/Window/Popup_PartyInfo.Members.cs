/*
 * Draws the member slots and runs the inner menu in which the master picks someone to kick or to
 * lead. Opening the menu changes what a click on a slot does: it marks a member instead of opening
 * the player menu or an invitation. Each step ends in RefreshInfo, which calls RefreshMembers to
 * bring buttons, marks and slots in line with the party.
 */
namespace Orvane;

// The members' slots, and choosing one of them to lead or to go.
public sealed partial class Popup_PartyInfo
{
    readonly Popup_PartyInfo_PlayerCell[] playerCells = [];
    readonly SceneObject panelActions = null!;
    readonly MemberChoice panelInnerMenu = null!;
    readonly Button btKickPlayer = null!, btHandOver = null!;

    /// <summary>The id of the member who is marked while the inner menu is open; 0 for none.</summary>
    long selectedID;

    TPlayer? SelectedPlayer => _tparty?.players.Find(member => member.id == selectedID);

    public void OnShowHandOver()
    {
        panelInnerMenu.AskWhoIsToLead();
        RefreshInfo();
    }

    public void OnShowKick()
    {
        if (!PartyRule.CheckNotMatching("Center_DoingMatching_CanNotKickPlayer"))
            return;
        panelInnerMenu.AskWhomToKick();
        RefreshInfo();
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
        // The mark may be gone or the member may lead by now; the menu then stays open.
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
        if (panelInnerMenu.IsOpen)
        {
            // Clicking an empty slot, oneself or the marked member again clears the mark.
            selectedID = member == null || member.id == Me.gs_id || member.id == selectedID ? 0 : member.id;
            RefreshInfo();
        }
        else if (member == null)
        {
            OnShowPartyInvite();
        }
        else
        {
            // Following is offered only for the leader, and not to the leader.
            bool mayFollow = member.id == _tparty!.master_player_id && !Me.IsPartyMaster();
            Popup_PlayerMenu.Show().Initialize(member, Input.Current.MousePosition, disablePartyUI: true, showFollow: mayFollow);
        }
    }

    void RefreshMembers(TParty party)
    {
        bool hasOthers = party.players.Count > 1;
        // Comes first, because the lines below read IsOpen. The menu closes when the player no
        // longer leads or is alone.
        panelInnerMenu.SetActive(panelInnerMenu.IsOpen && Me.IsPartyMaster() && hasOthers);
        panelActions.SetActive(!panelInnerMenu.IsOpen);
        // Also drops the mark of a member who has left the party.
        if (!panelInnerMenu.IsOpen || SelectedPlayer == null)
            selectedID = 0;
        btKickPlayer.Interactable = hasOthers;
        btHandOver.Interactable = hasOthers;
        panelInnerMenu.HasChoice = selectedID != 0;

        foreach (var (index, cell) in playerCells.Index())
        {
            var member = party.players.GetSafe(index);
            cell.Show(member, party);
            // An empty slot compares null with the id, which is false even when selectedID is 0.
            cell.Chosen = member?.id == selectedID;
            cell.Click = () => OnChangedSelectedPlayer(member);
        }
    }
}
