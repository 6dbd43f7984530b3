/*
 * Keeps the open challenges of a server in one list and takes each from request to end. Send
 * checks both sides, and Open lists the challenge, starts its clock and invites the opponent. An
 * answer, a withdrawal, a logout or the clock may end it, and all of them go through Close, where
 * the first to remove it wins and the rest do nothing. An accepted challenge is checked again
 * before the duel or match begins. Statuses are worded for their reader, and ArenaTeam.ForTheOther
 * turns one round for the opposite side.
 */
using static Orvane.Wire.StatusCode;

namespace Orvane.Practice;

/// <summary>The challenges that wait for an answer: to a friendly match in the arena, or to a duel on the spot.</summary>
sealed class ArenaChallenges
{
    /// <summary>A client's countdown may end a little after the server's.</summary>
    const double Patience = 2;

    /// <summary>
    /// Open adds and Close removes. CheckTarget refuses a new challenge while either player still
    /// has one in here.
    /// </summary>
    readonly List<Challenge> open = [];

    static int AnswerTime => GameData.ARENA!.FRIENDLY_MATCHING_WAITING_TIME;

    public static RequestArena.Result Send(Player player, ArenaType type, ArenaSubType size, long targetID)
    {
        var target = player.Server.Characters.Find(targetID);
        int status = CheckRequest(player, target, type, size);
        var reply = new RequestArena.Result { status = status, arena_type = (int)type, arena_sub_type = (int)size };
        // CanWait decides, not SUCCESS alone: the challenge may open with another status, which
        // the reply then carries along with the names. A character without a Player is offline and
        // cannot be asked.
        if (target?.Player is { } opponent && ArenaTeam.CanWait(status))
        {
            Open(new(player, opponent, type, size));
            reply.request_player_id = player.Character.ID;
            reply.request_player_name = player.Character.Name;
            reply.target_player_id = target.ID;
            reply.target_player_name = target.Name;
            reply.wait_time = AnswerTime;
        }
        return reply;
    }

    /// <summary>What keeps a player from any duel here and now.</summary>
    public static int CheckDuel(Player player) =>
        player.IsDead ? CANNOT_START_DEAD
        : !player.Field.Land.Has(ResourceTag.FIELD_ARENA) ? FIELD_ARENA_CANNOT_START_THIS_FIELD
        : player.DuelOpponent != null ? CANNOT_START_MATCHING_BY_OTHER_MATCHING
        : SUCCESS;

    /// <summary>Only the one who was challenged can answer, and only once.</summary>
    [Handles]
    static void Answer(Player player, AnswerInviteArena answer)
    {
        var challenge = Of(player).Find(one => one.To == player && one.From.Character.ID == answer.request_player_id);
        // Closing comes first, so the clock or a second answer finds nothing left to act on,
        // whatever the checks below decide.
        if (challenge == null || !Close(challenge))
            return;

        var (challenger, _, type, size) = challenge;
        if (!answer.is_accepted)
        {
            challenger.Send(Withdrawal(challenge, SUCCESS));
            challenger.ShowLabel("Arena_Refused_F", player.Character.Name);
            return;
        }

        // Time has passed since the request, and either may have died, left the field or started a
        // duel. Here nothing but SUCCESS will do, while the request also let through a status that
        // can wait.
        int refusal = CheckBoth(challenger, player, type, size);
        if (refusal != SUCCESS)
        {
            challenger.Send(Withdrawal(challenge, refusal));
            // Checked again with the sides swapped, so that each reads their own view. If the
            // challenger of a duel has died, the challenger gets CANNOT_START_DEAD and the other
            // what ForTheOther makes of it.
            player.Send(Withdrawal(challenge, CheckBoth(player, challenger, type, size)));
        }
        else if (type == ArenaType.FIELD_ARENA)
        {
            FieldDuel.Begin(challenger, player);
        }
        else
        {
            challenger.Send(new CloseInviteArena { arena_type = (int)type });
            ArenaMatch.Begin(type, size, ArenaTeam.Of(challenger, size), ArenaTeam.Of(player, size));
        }
    }

    /// <summary>Either side may withdraw. The other is told why, if it is a reason for that.</summary>
    [Handles]
    static RequestArenaFriendlyCancel.Result Withdraw(Player player, RequestArenaFriendlyCancel request)
    {
        // The status comes from the client, so just these three are passed on. Any other becomes
        // SUCCESS, which EndAll takes as a withdrawal without a reason.
        bool isReason = request.status is CANCEL_ARENA_MATCHING_BY_OUT_OF_PLAZA or CANCEL_ARENA_MATCHING_BY_PARTY_OUT_OF_PLAZA
            or CANNOT_ARENA_MATCHING_PLAYER_DEAD;
        EndAll(player, isReason ? request.status : SUCCESS);
        return new();
    }

    [OnLogout(Order = -1)]
    static void WithdrawWithLogout(Player player) => EndAll(player, CANNOT_START_MATCHING_BY_NOT_ONLINE);

    /// <summary>
    /// FindAll builds a new list, which lets EndAll remove challenges from the open ones while it
    /// walks through these.
    /// </summary>
    static List<Challenge> Of(Player player) => player.Server.Transient<ArenaChallenges>().open
        .FindAll(challenge => challenge.From == player || challenge.To == player);

    /// <param name="status">Why, from the player's side.</param>
    static void EndAll(Player player, int status)
    {
        // The filter does the closing: Close runs as the loop reaches a challenge, and one that
        // has already ended is passed over.
        foreach (var challenge in Of(player).Where(Close))
        {
            var other = challenge.From == player ? challenge.To : challenge.From;
            other.Send(Withdrawal(challenge, ArenaTeam.ForTheOther(status)));
            // With no reason in the status, the label tells the other what happened.
            if (status == SUCCESS)
                other.ShowLabel("Arena_Withdrawn_F", player.Character.Name);
        }
    }

    static void Open(Challenge challenge)
    {
        var (challenger, opponent, type, size) = challenge;
        var server = challenger.Server;
        server.Transient<ArenaChallenges>().open.Add(challenge);
        // A duel leaves no mark on the challenger; IsMarked follows the same rule when the
        // challenge closes.
        if (type == ArenaType.FRIENDLY)
            PartyMatching.Mark(challenger, new() { state = PartyState.MATCHING, mode = ArenaMatch.ModeOf(type, size) });
        // The clock is not stopped when a challenge ends early. It still fires, gets false from
        // Close and stays silent.
        server.Timers.After(AnswerTime + Patience, () =>
        {
            if (Close(challenge))
                challenger.ShowLabel("Arena_Unanswered_F", opponent.Character.Name);
        });
        // The client is given the plain answer time, without the two seconds of patience the
        // server adds.
        opponent.Send(new InviteArena
        {
            arena_type = (int)type,
            arena_sub_type = (int)size,
            request_player_id = challenger.Character.ID,
            request_player_name = challenger.Character.Name,
            request_player_party_id = challenger.PartyID,
            target_player_id = opponent.Character.ID,
            wating_seconds = AnswerTime,
        });
    }

    /// <summary>False if it has ended already.</summary>
    static bool Close(Challenge challenge)
    {
        // Remove tells whether this call was the one that ended the challenge. Callers act on true
        // alone, which keeps an answer and the clock from both taking effect.
        bool wasOpen = challenge.From.Server.Transient<ArenaChallenges>().open.Remove(challenge);
        // The mark is lifted only while it is still the one this challenge set, or a newer search
        // by the challenger would lose its own.
        if (wasOpen && challenge.From.IsOnline && IsMarked(challenge))
            PartyMatching.Mark(challenge.From, new());
        return wasOpen;
    }

    /// <summary>A challenger whose team has broken up may be looking for something else by now.</summary>
    static bool IsMarked(Challenge challenge) => challenge.Type == ArenaType.FRIENDLY
        && challenge.From.Record.@private!.matching_mode == ArenaMatch.ModeOf(challenge.Type, challenge.Size);

    static int CheckRequest(Player player, Character? target, ArenaType type, ArenaSubType size)
    {
        // An unknown character, oneself, and a duel in teams are turned down before any state is
        // looked at.
        if (target == null || target == player.Character || (type == ArenaType.FIELD_ARENA && size != ArenaSubType.ONE_VS_ONE))
            return BAD_REQUEST;

        int status = Check(player, type, size);
        if (!ArenaTeam.CanWait(status))
            return status;
        int refusal = CheckTarget(player, target, type, size);
        // With nothing against the target, the player's own status is returned instead of a bare
        // SUCCESS, since it may be one that can wait and Send has to pass it on.
        return refusal == SUCCESS ? status : refusal;
    }

    /// <summary>
    /// Whatever is not FRIENDLY is judged as a duel. Ranked requests go to ArenaQueue and do not
    /// come this way.
    /// </summary>
    static int Check(Player player, ArenaType type, ArenaSubType size) =>
        type == ArenaType.FRIENDLY ? ArenaTeam.Check(player, size, ContentIDs.FriendlyArena) : CheckDuel(player);

    static int CheckTarget(Player player, Character target, ArenaType type, ArenaSubType size)
    {
        if (target.Player is not { } other)
            return CANNOT_START_MATCHING_BY_NOT_ONLINE_TARGET;
        // Being blocked and being busy give the same status, so the challenger does not learn of
        // the block.
        if (target.HasBlocked(player.Character) || Of(other).Count > 0)
            return CANNOT_START_MATCHING_BY_OTHER_MATCHING_TARGET;
        if (Of(player).Count > 0)
            return CANNOT_START_MATCHING_BY_OTHER_MATCHING;
        return CheckOpponent(player, other, type, size);
    }

    /// <summary>What keeps the two apart, as the first of them is told.</summary>
    static int CheckBoth(Player player, Player opponent, ArenaType type, ArenaSubType size) =>
        Check(player, type, size) is var own and not SUCCESS ? own : CheckOpponent(player, opponent, type, size);

    /// <summary>
    /// The field matters for a duel alone, since a friendly match takes both teams to an instance
    /// of its own. The opponent's refusal is reworded for the player who reads it.
    /// </summary>
    static int CheckOpponent(Player player, Player opponent, ArenaType type, ArenaSubType size) =>
        type == ArenaType.FIELD_ARENA && opponent.Field != player.Field
            ? SKILL_TARGET_TOO_FAR
            : ArenaTeam.ForTheOther(Check(opponent, type, size));

    static CancelInviteArena Withdrawal(Challenge challenge, int status) => new()
    {
        status = status,
        arena_type = (int)challenge.Type,
        arena_sub_type = (int)challenge.Size,
        request_player_id = challenge.From.Character.ID,
        request_player_name = challenge.From.Character.Name,
        target_player_id = challenge.To.Character.ID,
        target_player_name = challenge.To.Character.Name,
    };

    sealed record Challenge(Player From, Player To, ArenaType Type, ArenaSubType Size)
    {
        /// <summary>The next one between the same two is another, and the clock of this one leaves it alone.</summary>
        public Guid ID { get; } = Guid.NewGuid();
    }
}
