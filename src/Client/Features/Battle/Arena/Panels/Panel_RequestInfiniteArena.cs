/*
 * Holds both players' ids for the withdrawal that the base class sends, and shows the challenged
 * player's name during the countdown. The ids are set before Start shows the panel, since from
 * then on a party update may withdraw the challenge.
 */
namespace Orvane;

/// <summary>The player has challenged somebody, and waits for the answer.</summary>
public sealed class Panel_RequestInfiniteArena : ArenaChallengePanel
{
    readonly Label txtInviteUserName = null!;
    long _requestedPlayerID, _targetPlayerID;

    protected override bool IsChallenger => true;

    protected override (long Challenger, long Challenged) Players => (_requestedPlayerID, _targetPlayerID);

    /// <param name="time">Seconds for the answer.</param>
    public void Initialize(
        long requestPlayerID, long targetPlayerID, string targetPlayerName, ArenaType arenaType, ArenaSubType subType, float time)
    {
        _requestedPlayerID = requestPlayerID;
        _targetPlayerID = targetPlayerID;
        txtInviteUserName.Text = targetPlayerName;
        Start(arenaType, subType, time);
    }
}
