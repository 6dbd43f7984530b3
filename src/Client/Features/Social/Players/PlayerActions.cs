namespace Orvane;

/// <summary>What several lists and menus offer to do with another player.</summary>
public static class PlayerActions
{
    /// <summary>Whether a party invitation may go out here and now. If not, the player is told why.</summary>
    public static bool CheckMayInvite() => Room.Get()?.CanInvitePartyRoomMode() == true
        && PartyRule.CheckNotMatching("Center_DoingMatching_CanNotInvitePlayer");

    /// <summary>Invites to the party, which is founded for that if there is none. A full one is named as the reason not to.</summary>
    public static void Invite(long playerID, int job)
    {
        var me = MyPlayer.Get()!;
        if (me.gs_tparty?.players.Count >= Constants.MAX_PARTY_PLAYER_COUNT)
            Shell.ShowAlert(Popup_Alert.Type.OK, "Alert_Party_MaxPlayer".L());
        else
            me.PartyInvite(playerID, job);
    }

    /// <summary>Challenges to a duel on the spot.</summary>
    public static void Challenge(long playerID, string name, Action onSent)
    {
        MyPlayer.Get()!.arena.RequestArena(
            ArenaType.FIELD_ARENA, ArenaSubType.ONE_VS_ONE, playerID, name, isRetry: false, onCallback: Finish);

        void Finish(int status)
        {
            if (StatusCode.IsSuccess(status))
                onSent();
        }
    }

    public static void Whisper(TPlayer player) =>
        Panel_Chat.Get()?.StartWhisperChat(player.@public?.name ?? "", player.id, isToPopupChat: true);
}
