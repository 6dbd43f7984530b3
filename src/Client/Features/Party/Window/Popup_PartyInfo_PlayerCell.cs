/*
 * Draws one place in the party window, either a member or an empty place. Show is called again for
 * each slot on every refresh, so it sets each panel on or off instead of relying on the state
 * before.
 */
namespace Orvane;

/// <summary>One of a party's four places: a member's figure and whereabouts, or room for one more.</summary>
public sealed class Popup_PartyInfo_PlayerCell : Button
{
    readonly SceneObject playerInfo = null!, nullPanel = null!, nullPanel_Invite = null!, imgLeader = null!;
    readonly PlayerBust preview = null!;
    readonly Label txtName = null!, txtLevel = null!, txtCh = null!, txtLocation = null!;
    readonly Image imgJobIcon = null!, location = null!;

    /// <param name="member">Null for an empty place.</param>
    public void Show(TPlayer? member, TParty party)
    {
        long ownID = MyPlayer.Get()?.gs_id ?? 0;
        // Only the leader can invite, so an empty place is a button for them and a plain panel for
        // the others.
        bool isLeading = party.master_player_id == ownID;
        playerInfo.SetActive(member != null);
        nullPanel.SetActive(member == null && !isLeading);
        nullPanel_Invite.SetActive(member == null && isLeading);
        // False for an empty place, as null equals no id.
        imgLeader.SetActive(member?.id == party.master_player_id);
        Interactable = member != null || isLeading;
        preview.Show(member);
        if (member?.@public is not { } known)
            return;

        txtName.Text = known.name;
        txtName.Ink = member.id == ownID ? "speaker" : "text";
        txtLevel.Text = "PlayerLevel_F".L(known.level);
        imgJobIcon.Sprite = GlobalData.Get().GetJobIcon(known.job, known.jobLevel);
        // Null when the party state is missing or says offline; channel, map, colour and greying
        // below all follow from it.
        var online = member.party is { isOnline: true } state ? state : null;
        txtCh.Text = online == null ? "UI_Offline".L() : "Party_Channel_F".L(online.server_channel_id, online.room_channel_id);
        txtLocation.Text = ResourceMap.Get(online?.map_id ?? 0)?.name ?? "";
        location.Ink = online == null ? "faint" : "good";
        preview.Grey = online == null;
    }
}
