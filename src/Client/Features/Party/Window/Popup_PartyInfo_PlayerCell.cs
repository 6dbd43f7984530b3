using System.Collections;

namespace Orvane;

/// <summary>One of a party's four places: a member's figure and whereabouts, or room for one more.</summary>
public sealed class Popup_PartyInfo_PlayerCell : Button
{
    const float FadeSeconds = 0.3f;

    readonly SceneObject playerInfo = null!, nullPanel = null!, nullPanel_Invite = null!, imgLeader = null!;
    readonly RawImage preview = null!;
    readonly Label txtName = null!, txtLevel = null!, txtCh = null!, txtLocation = null!;
    readonly Image imgJobIcon = null!, location = null!;

    /// <summary>What the figure was photographed from, in its wire form.</summary>
    byte[] pictured = [];

    Routine? photographing;

    /// <param name="member">Null for an empty place.</param>
    public void Show(TPlayer? member, TParty party)
    {
        long ownID = MyPlayer.Get()?.gs_id ?? 0;
        bool isLeading = party.master_player_id == ownID;
        playerInfo.SetActive(member != null);
        nullPanel.SetActive(member == null && !isLeading);
        nullPanel_Invite.SetActive(member == null && isLeading);
        imgLeader.SetActive(member?.id == party.master_player_id);
        Interactable = member != null || isLeading;
        Photograph(member);
        if (member?.@public is not { } known)
            return;

        txtName.Text = known.name;
        txtName.Ink = member.id == ownID ? "speaker" : "text";
        txtLevel.Text = "PlayerLevel_F".L(known.level);
        imgJobIcon.Sprite = GlobalData.Get().GetJobIcon(known.job, known.jobLevel);
        var online = member.party is { isOnline: true } state ? state : null;
        txtCh.Text = online == null ? "UI_Offline".L() : "Party_Channel_F".L(online.server_channel_id, online.room_channel_id);
        txtLocation.Text = ResourceMap.Get(online?.map_id ?? 0)?.name ?? "";
        location.Ink = online == null ? "faint" : "good";
        preview.Grey = online == null;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        preview.Texture?.Destroy();
    }

    void Photograph(TPlayer? member)
    {
        byte[] looks = member == null ? [] : WireCodec.Encode(
            new TPlayer { id = member.id, clothes = member.clothes, @private = member.@private });
        if (looks.SequenceEqual(pictured))
            return;

        pictured = looks;
        photographing?.Stop();
        SetPicture(null);
        if (member != null)
            photographing = StartRoutine(PhotographInTurn(member));
    }

    // Dressing a figure may load its clothes, so each place has a frame to itself.
    IEnumerator PhotographInTurn(TPlayer member)
    {
        for (int turn = 0; turn <= Object.SiblingIndex; turn++)
            yield return null;
        yield return GameUtility.PopPreviewCell(
            GlobalData.Get().prefabPreviewCell!, member, member.clothes, SetPicture, hideHat: member.@private?.hide_hat ?? false);
    }

    void SetPicture(Texture? picture)
    {
        preview.Texture?.Destroy();
        preview.Texture = picture;
        preview.Enabled = picture != null;
        if (picture != null)
            preview.Object.GetOrAdd<CanvasGroup>().FadeIn(FadeSeconds);
    }
}
