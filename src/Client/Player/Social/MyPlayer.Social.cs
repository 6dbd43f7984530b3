namespace Orvane;

// The clan, friends, marriage and the right to chat.
public sealed partial class MyPlayer
{
    TClan? _tclan;

    /// <summary>Setting it is announced.</summary>
    public TClan? gs_tClan
    {
        get => _tclan;
        set
        {
            _tclan = value;
            Publish(GameEventType.MY_CLAN_UPDATED);
        }
    }

    /// <summary>A <see cref="ClanRole"/>. The two highest count only on the clan's own word.</summary>
    public int gs_clanRole =>
        _tclan == null ? ClanRole.NORMAL
        : _tclan.master_id == gs_id ? ClanRole.MASTER
        : _tclan.sub_master_id == gs_id ? ClanRole.SUB_MASTER
        : Math.Min(ClanRole.FIRST_GRADE, gs_tplayer?.clan?.role ?? ClanRole.NORMAL);

    public bool hasClanSubMasterRole => gs_clanRole >= ClanRole.SUB_MASTER;

    public TMarriage? gs_tMarriage { get; set; }

    /// <summary>Fetches the clan again. A refusal means that the player has none.</summary>
    public void RequestClan(Action? then = null, AskOptions options = AskOptions.None) => Ask(new GetClan(), reply =>
    {
        gs_tClan = reply.clan;
        then?.Invoke();
    }, options | AskOptions.AnyStatus | AskOptions.EveryReply);

    public bool HasNewFriend() => friend.GetRequestsToMe().Count > 0 || gs_loginResult.badgeFriends;

    /// <summary>A player who may not chat is told so in the chat.</summary>
    public void CheckBanChat() => Ask(new ReqBanChatLoad(), static reply =>
    {
        if (!StatusCode.IsSuccess(reply.status) && reply.alert_text != "")
            ChatClient.Get().AddChatMessage(ChatMessage.System(reply.alert_text, Color.Red));
    }, AskOptions.AnyStatus | AskOptions.Background);

    [OnPacket]
    void HandlePacket_ClanUpdated(ClanUpdated update) => gs_tClan = update.clan_id < 1 ? null : update.clan;

    [OnPacket(Packet.Type.GotRequestJoinClan)]
    static void HandlePacket_GotRequestJoinClan() => Popup_Clan.SetJoinRequestsBadge(true);

    [OnPacket(Packet.Type.NotifyAddedFriend)]
    void HandlePacket_NotifyAddedFriend()
    {
        // Somebody has asked, accepted or withdrawn: whether they can be asked has changed, wherever they are met.
        gs_loginResult.badgeFriends = true;
        friend.SendGetFriends(null, options: AskOptions.Background);
        friend.SendGetRequestFriends(null, AskOptions.Background);
        Publish(GameEventType.MY_BADGE_UPDATED);
    }

    [OnPacket]
    void HandlePacket_UpdatedMarriage(UpdatedMarriage update)
    {
        gs_tMarriage = update.marriage;
        Publish(GameEventType.MY_MARRIAGE_UPDATED);
    }

    [OnPacket]
    static void HandlePacket_RequestPropose(RequestPropose proposal) => Popup_Propose.ShowRequest(proposal.proposer_name);

    [OnPacket]
    static void HandlePacket_ReplyProposeResult(ReplyPropose.Result answer, DeserializedPacket packet)
    {
        // The reply to the player's own request belongs to the screen that sent it.
        if (packet.id > 0)
            return;
        if (answer is { status: StatusCode.CANCEL_PROPOSE_REQUEST_PROPOSE_PLAYER, propose_result: false })
            Shell.ShowCenterLabel(answer.status);
        else if (!AcceptOrShowRefusal(answer))
            return;

        Shell.GetPopup<Popup_Propose>()?.Hide();
        if (answer.propose_result)
            Popup_Engagement.Show(answer.proposer_name, answer.target_name);
        else if (StatusCode.IsSuccess(answer.status))
            Popup_Propose.ShowRefusal();
    }
}
