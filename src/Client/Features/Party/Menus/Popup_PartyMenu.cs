/*
 * Offers actions on one party member and shows only those that fit the player's role. Show opens
 * it afresh for a member, Initialize stores that member, and the handlers send requests with the
 * stored id.
 */
namespace Orvane;

/// <summary>What one can do with a member of the party.</summary>
public sealed class Popup_PartyMenu : PointerMenu
{
    readonly Label txtName = null!;
    readonly Button btInvite = null!, btFollow = null!, btHandOverMaster = null!, btKick = null!;
    /// <summary>
    /// An empty player until Initialize, so that handlers never meet null.
    /// </summary>
    TPlayer _tplayer = new();

    public static void Show(TPlayer? member)
    {
        if (member != null)
            Shell.Reopen<Popup_PartyMenu>().Initialize(member);
    }

    public void Initialize(TPlayer tplayer, bool showPartyUI = true)
    {
        _tplayer = tplayer;
        txtName.Text = tplayer.@public?.name ?? "";
        var me = MyPlayer.Get()!;
        // A master who picks himself gets neither hand-over, kick, invite nor follow. For another
        // member he gets the first three, or only invite when showPartyUI is false.
        bool isLedByMe = me.IsPartyMaster() && tplayer.id != me.gs_id;
        btHandOverMaster.SetActive(isLedByMe && showPartyUI);
        btKick.SetActive(isLedByMe && showPartyUI);
        btInvite.SetActive(isLedByMe);
        btFollow.SetActive(!me.IsPartyMaster());
        Relayout(Input.Current.MousePosition);
    }

    public void OnPlayerInfo()
    {
        if (_tplayer.id > 0)
            CloseAfter(() => Popup_PlayerInfo.Show(_tplayer.id));
    }

    /// <summary>
    /// Hides from the reply callback, whereas OnKick hides at once.
    /// </summary>
    public void OnHandOverMaster() =>
        Ask(new HandOverPartyMaster { targetID = _tplayer.id }, _ => Hide(), AskOptions.NoOverlay | AskOptions.ShowSuccess);

    public void OnKick()
    {
        // PartyRule may refuse the kick, for instance during a vote; the menu hides all the same.
        if (MyPlayer.Get()?.gs_tparty is { } party)
            PartyRule.KickPlayer(party, _tplayer);
        Hide();
    }

    public void OnInvite() => CloseAfter(() => Shell.Ask(new InviteFriend { playerID = _tplayer.id }));

    public void OnFollow() => CloseAfter(() => Shell.Ask(new FollowFriend { playerID = _tplayer.id }));
}
