/*
 * Offers actions on one player, whose id, name and clan are stored when the menu is initialised
 * and read by the handlers later. Initialize sets up the general menu and InitializeParty the one
 * for a party member; either follows Show and ends by placing the menu. Most handlers go through
 * LeadTo, which closes the menu and then acts. The duel, the kick and following instead keep the
 * menu open until their callback hides it.
 */
namespace Orvane;

/// <summary>What one can do with another player, in a menu that hangs from the pointer.</summary>
public sealed class Popup_PlayerMenu : PointerMenu
{
    readonly Label txtName = null!;
    readonly Button btAddFriend = null!, btBlockChats = null!, btReportName = null!, btReportChat = null!, btClanInfo = null!;
    readonly Button btInviteParty = null!, btKickParty = null!, btHandOver = null!, btRequestPVP = null!, btFollow = null!;
    string _playerName = "";
    long _playerID, _clanID;

    static MyPlayer Me => MyPlayer.Get()!;

    /// <summary>Opens a menu in place of any that is open; the caller initialises it.</summary>
    public static Popup_PlayerMenu Show() => Shell.Reopen<Popup_PlayerMenu>();

    public static void ShowForChat(long playerID, string name, long clanID) =>
        Show().Initialize(playerID, name, clanID, Input.Current.MousePosition, showReportChat: true);

    public void Initialize(
        TPlayer? tplayer, Vector2? mousePt, Vector2? canvasPt = null, bool disablePartyUI = false, bool showRequestPVP = false,
        bool showFollow = false)
    {
        // A player without a public part has no name or clan to show, so the menu closes instead
        // of opening half filled.
        if (tplayer?.@public is { } known)
            Initialize(tplayer.id, known.name, known.clanID, mousePt, canvasPt, disablePartyUI, showRequestPVP, showFollow);
        else
            Hide();
    }

    public void Initialize(
        long playerID, string playerName, long clanID, Vector2? mousePt, Vector2? canvasPt = null, bool disablePartyUI = false,
        bool showRequestPVP = false, bool showFollow = false, bool showReportChat = false)
    {
        Address(playerID, playerName);
        _clanID = clanID;
        bool isOther = playerID != Me.gs_id;
        // Somebody without a party may invite, since inviting founds one. In a party only the
        // leader may, and only a player who is not yet a member.
        bool mayInvite = !Me.HasParty() || (Me.IsPartyMaster() && Me.GetPartyPlayer(playerID) == null);
        btClanInfo.SetActive(clanID > 0);
        btInviteParty.SetActive(isOther && !disablePartyUI && mayInvite);
        Array.ForEach([btAddFriend, btBlockChats, btReportName], button => button.SetActive(isOther));
        // One's own menu hides this button; for others it stays visible but greyed if no request
        // is possible.
        btAddFriend.Interactable = Me.friend.CanRequestFriend(playerID);
        btReportChat.SetActive(showReportChat && isOther);
        btRequestPVP.SetActive(showRequestPVP);
        btFollow.SetActive(showFollow);
        Relayout(mousePt, canvasPt);
    }

    /// <summary>The leader's menu for a member: besides the profile, only kicking and handing over.</summary>
    public void InitializeParty(TPlayer tplayer, Vector2? mousePt, Vector2? canvasPt = null)
    {
        Address(tplayer.id, tplayer.@public?.name ?? "");
        // Requires leading the party, a target other than oneself, and that the target is a member
        // at this moment.
        bool isLedByMe = tplayer.id != Me.gs_id && Me.IsPartyMaster() && Me.GetPartyPlayer(tplayer.id) != null;
        btKickParty.SetActive(isLedByMe);
        btHandOver.SetActive(isLedByMe);
        Relayout(mousePt, canvasPt);
    }

    /// <summary>
    /// Without a valid id the click is heard but the menu stays open.
    /// </summary>
    public void OnPlayerInfo() => LeadTo(() => Popup_PlayerInfo.Show(_playerID), when: _playerID > 0);

    public void OnClanInfo() => LeadTo(() => Popup_ClanInfo.Show(_clanID), when: _clanID > 0);

    public void OnReportName() => LeadTo(() => Shell.ShowPopup<Popup_ReportName>().Initialize(_playerID, _playerName));

    public void OnReportChat() => LeadTo(() => Shell.ShowPopup<Popup_ReportChat>().Initialize(_playerID, _playerName));

    public void OnHandOverMaster() => LeadTo(() => PartyRule.HandOverPlayer(Me.gs_tparty!, _playerID), when: Me.HasParty());

    /// <summary>
    /// The menu knows only id and name, so the request gets a player made of just these two.
    /// </summary>
    public void OnAddFriend() => LeadTo(() => Me.friend.SendRequestFriend(
        new() { id = _playerID, @public = new() { name = _playerName } },
        static () => Shell.ShowCenterLabel("Friends_RequestSent".L()), AskOptions.NoOverlay));

    public void OnBlockChats()
    {
        // Read once, before blocking. Asked again afterwards, it could take the block just made
        // for an old one and raise the alert.
        bool isBlocked = ChatBlocking.IsBlocked(_playerID);
        LeadTo(() => ChatBlocking.Block(this, _playerID, options: AskOptions.NoOverlay), when: !isBlocked);
        if (isBlocked)
            Shell.ShowAlert(Popup_Alert.Type.OK, "ChatRoom_AddBlockUserError_SameUser".L());
    }

    public void OnInviteParty()
    {
        // The menu is not told the target's job, so this stands in for it.
        const int UnknownJob = -1;
        // CheckMayInvite tells the player the reason itself when it refuses. As an argument it
        // runs before LeadTo, and so before the click sound.
        LeadTo(() => Me.PartyInvite(_playerID, UnknownJob), when: PlayerActions.CheckMayInvite());
    }

    public void OnRequestPVP()
    {
        PlayClick();
        // Hide runs only once the challenge has succeeded; after a failure the menu is still
        // there.
        PlayerActions.Challenge(_playerID, _playerName, Hide);
    }

    public void OnKickParty()
    {
        PlayClick();
        if (Me.gs_tparty is { } party)
            PartyRule.KickPlayer(party, _playerID, _playerName, _ => Hide());
    }

    public void OnFollow() => Ask(new FollowPlayer { targetID = _playerID }, _ => Hide(), AskOptions.NoOverlay);

    void Address(long playerID, string playerName)
    {
        _playerID = playerID;
        _playerName = playerName;
        txtName.Text = playerName;
    }

    /// <summary>
    /// The condition is already evaluated when this is called, while the action waits until the
    /// menu closes. If the condition is false, only the click sounds and the menu stays.
    /// </summary>
    void LeadTo(Action action, bool when = true)
    {
        PlayClick();
        if (when)
            CloseAfter(action);
    }
}
