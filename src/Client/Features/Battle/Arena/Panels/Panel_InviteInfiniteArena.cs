/*
 * Shows a received challenge and sends the player's answer back. Initialize keeps the invitation,
 * because both the answer and a withdrawal through the base class take their ids from it, and then
 * hands over to Start, which shows the panel and begins the countdown. When the time runs out, the
 * panel closes without sending an answer.
 */
namespace Orvane;

/// <summary>Somebody has challenged the player.</summary>
public sealed class Panel_InviteInfiniteArena : ArenaChallengePanel
{
    /// <summary>However long the server says it waits.</summary>
    const float LongestWait = 3600;

    readonly Label txtPlayerName = null!;
    InviteArena invitation = new();

    /// <summary>Questions and news come to the column's place upright. All that the menu has is behind its last button too.</summary>
    protected override string PortraitPlace => "overMenu";

    protected override bool IsChallenger => false;

    protected override (long Challenger, long Challenged) Players =>
        (invitation.request_player_id, invitation.target_player_id);

    public void Initialize(InviteArena invite)
    {
        invitation = invite;
        var type = (ArenaType)invite.arena_type;
        txtPlayerName.Text = invite.request_player_name ?? "";
        // The first two types wait as long as the game data says. Others use the invitation's own
        // seconds, so 5000 becomes 3600, while zero or less keeps what SecondsLeft still holds.
        Start(type, (ArenaSubType)invite.arena_sub_type, type switch
        {
            ArenaType.FIELD_ARENA => GameData.ARENA!.FIELD_ARENA_MATCHING_WAITING_TIME,
            ArenaType.FRIENDLY => GameData.ARENA!.FRIENDLY_MATCHING_WAITING_TIME,
            _ => invite.wating_seconds > 0 ? Math.Min(invite.wating_seconds, LongestWait) : SecondsLeft,
        });
    }

    public void OnAccept() => Answer(isAccepted: true);

    public void OnRefuse() => Answer(isAccepted: false);

    /// <returns>Whether somebody asks.</returns>
    public bool RefuseOnBack()
    {
        // Back counts as used whenever a challenge is showing, even if it is still too new to be
        // refused by it.
        bool isAsking = IsActive;
        if (isAsking && !Get<Unsolicited>()!.IsTooNew)
            OnRefuse();
        return isAsking;
    }

    /// <summary>
    /// Repeats the invitation's ids and types with the decision, and closes at once without waiting
    /// for a reply.
    /// </summary>
    void Answer(bool isAccepted)
    {
        Shell.PlayClick();
        WorldClient.Get().SendPacket(new AnswerInviteArena
        {
            arena_type = invitation.arena_type,
            arena_sub_type = invitation.arena_sub_type,
            request_player_id = invitation.request_player_id,
            request_player_name = invitation.request_player_name ?? "",
            request_player_party_id = invitation.request_player_party_id,
            target_player_id = invitation.target_player_id,
            is_accepted = isAccepted,
        });
        SetActive(false);
    }
}
