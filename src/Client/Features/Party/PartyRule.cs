namespace Orvane;

/// <summary>What every screen does with a party in the same way. Each check that refuses also tells the player why.</summary>
public static class PartyRule
{
    public static void KickPlayer(TParty party, TPlayer? player, Action<RequestKickParty.Result>? callback = null)
    {
        if (player != null)
            KickPlayer(party, player.id, player.@public?.name ?? "", callback);
    }

    /// <summary>In a party of more than two this begins a vote. Only a raid can remove its master.</summary>
    /// <param name="callback">Gets a refusal too, which has been shown by then.</param>
    public static void KickPlayer(
        TParty party, long playerID, string playerName, Action<RequestKickParty.Result>? callback = null)
    {
        if (playerID == party.master_player_id && !Room.Mode.IsRaid(party.party_mode))
            return;
        if (party.is_voting)
        {
            Shell.ShowRefusal("Alert_Party_IsVoting".L());
            return;
        }
        Shell.Ask(new RequestKickParty { playerID = playerID }, reply =>
        {
            if (Shell.HandleCommonStatus(reply.status) && party.players.Count > 2)
                Shell.ShowCenterLabel("Popup_Party_KickPlayer_F".L(playerName));
            callback?.Invoke(reply);
        }, AskOptions.NoOverlay | AskOptions.AnyStatus | AskOptions.Once);
    }

    public static void HandOverPlayer(TParty party, TPlayer? player)
    {
        if (player != null)
            HandOverPlayer(party, player.id);
    }

    public static void HandOverPlayer(TParty party, long playerID)
    {
        if (playerID != party.master_player_id)
            Shell.Ask(new HandOverPartyMaster { targetID = playerID }, options: AskOptions.NoOverlay | AskOptions.ShowSuccess);
    }

    /// <param name="callback">Runs when all have a ticket, or the player wants to go on although some have none.</param>
    public static void CheckTicketPartyMembers(long mapID, long freeTicketID, long ticketID, Action? callback) =>
        Shell.Ask(new CheckTicketMembers { mapID = mapID, freeTicketID = freeTicketID, ticketID = ticketID }, reply =>
        {
            if (StatusCode.IsSuccess(reply.status))
            {
                callback?.Invoke();
            }
            else if (reply.status == StatusCode.NOT_ENOUGH_TICKET_MEMBERS)
            {
                string names = StatusCode.L(reply.status, string.Join(',', reply.names));
                Shell.ShowAlert(Popup_Alert.Type.OK_CANCEL, names + "Alert_EntryDungeon_Member_NotEnough_Ticket".L(), callback)
                    .SetDeed("UI_Entry");
            }
            else
            {
                Shell.HandleCommonStatus(reply.status);
            }
        }, AskOptions.AnyStatus);

    /// <summary>Whether the player has a job, without which there is no party.</summary>
    public static bool CheckJob() => CheckJob(MyPlayer.Get()?.GetJob() ?? Job.NOVICE);

    public static bool CheckJob(int job) => job != 0 || Shell.HandleCommonStatus(StatusCode.NOT_JOIN_GROUP_NOVICE);

    /// <summary>False while the player waits for matching.</summary>
    /// <param name="refusal">The key of the text that says so.</param>
    public static bool CheckNotMatching(string refusal = "Doing_Matching")
    {
        if (MyPlayer.Get()?.IsWaitMatching() != true)
            return true;
        Shell.ShowRefusal(refusal.L());
        return false;
    }
}
