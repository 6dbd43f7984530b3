/*
 * Keeps a server's open proposals and carries each one from question to outcome. Propose checks
 * the request, records it, starts a timer and asks the beloved. After that an answer, a
 * withdrawal, a logout or the timer ends it, and leaving the open list is what closes it to the
 * others. A yes goes through Engage, where the rings must change hands before the two are engaged.
 */
using static Orvane.Wire.StatusCode;

namespace Orvane.Practice;

/// <summary>The proposals that wait for an answer. Each ends with a word to both sides, however it ends.</summary>
sealed class Proposals
{
    const float Reach = 8 * Land.Tile;
    const double SecondsBeforeAskingAgain = 60;

    /// <summary>A client refuses by itself when the time is up; this is for one that does not.</summary>
    const double LongestWait = FriendRule.ProposalSeconds + 3;

    readonly List<Proposal> open = [];
    /// <summary>
    /// The key has a direction, so a player who was asked may still ask back at once. Only
    /// proposals that passed Check are entered, so a refused attempt starts no waiting time.
    /// </summary>
    readonly Dictionary<(long From, long To), double> askedAt = [];

    [Handles]
    static SendPropose.Result Propose(Player player, SendPropose request)
    {
        var all = player.Server.Transient<Proposals>();
        if (player.Server.Characters.Find(request.name.Trim()) is not { } beloved)
            return new() { status = SocialStatus.NoSuchPlayer };
        if (all.Check(player, beloved, request.couple_ring_tid) is var refusal and not SUCCESS)
            return new() { status = refusal };

        // Check has returned IsOffline for a beloved without a player, so Player is not null here.
        var proposal = new Proposal(player, beloved.Player!, request.couple_ring_tid);
        all.open.Add(proposal);
        all.askedAt[(player.Character.ID, beloved.ID)] = player.Server.Now;
        // The timer keeps running after an answer. CallOff then finds the proposal gone from the
        // list and does nothing.
        player.Server.Timers.After(LongestWait, () => all.CallOff(proposal));
        beloved.Send(new RequestPropose { proposer_id = player.Character.ID, proposer_name = player.Character.Name });
        return new();
    }

    [Handles]
    static ReplyPropose.Result Answer(Player player, ReplyPropose request)
    {
        var all = player.Server.Transient<Proposals>();
        // isSelf says which side is speaking: the proposer withdrawing, or the one who was asked.
        // A claim that does not fit the player's side counts as no proposal, so proposers cannot
        // accept their own.
        if (all.Of(player) is not { } proposal || (request.isSelf ? proposal.From : proposal.To) != player)
            return new() { status = SocialStatus.NoProposal };
        if (request.isSelf)
        {
            // The caller learns the outcome from the returned result, so only the other side is
            // sent a message.
            all.CallOff(proposal, except: player);
            return new();
        }

        // A refusal never reaches Engage. When a yes fails there, the proposal ends all the same:
        // the suitor is told that it was cancelled, and the one who agreed gets the actual reason.
        if (request.isAgree && Engage(proposal) is var failure and not SUCCESS)
        {
            all.CallOff(proposal, except: player);
            return new() { status = failure };
        }
        all.open.Remove(proposal);
        var outcome = new ReplyPropose.Result
        {
            propose_result = request.isAgree,
            proposer_name = proposal.From.Character.Name,
            target_name = player.Character.Name,
        };
        proposal.From.Send(outcome);
        return outcome;
    }

    [OnLogout]
    static void Leave(Player player)
    {
        var all = player.Server.Transient<Proposals>();
        if (all.Of(player) is { } proposal)
            all.CallOff(proposal, except: player);
    }

    /// <summary>The ring may have been sold meanwhile.</summary>
    static int Engage(Proposal proposal)
    {
        // The ring is looked up again by its id, because Check saw it only when the question was
        // asked. If it is gone, neither rings nor bond change.
        int status = Couples.SpareRing(proposal.From, proposal.RingID) is { } ring
            ? Couples.ExchangeRings(proposal.From, proposal.To, ring)
            : CANCEL_PROPOSE_REQUEST_PROPOSE_PLAYER;
        if (status == SUCCESS)
            Couples.Engage(proposal.From, proposal.To);
        return status;
    }

    /// <summary>
    /// Check refuses when either side already appears here, so a player has at most one open
    /// proposal, in whichever role.
    /// </summary>
    Proposal? Of(Player player) => open.Find(proposal => proposal.From == player || proposal.To == player);

    /// <summary>
    /// The first failing test decides the answer, and the later ones rely on the online player
    /// found on the way. A distance of exactly Reach passes. After asking at 1000, the same person
    /// can be asked again from 1060 on.
    /// </summary>
    int Check(Player player, Character beloved, long ringID) =>
        beloved == player.Character ? CANNOT_PROPOSE_SELF
        : player.Character.Partner != null ? EXISTS_MARRIAGE_PARTNER
        : Couples.SpareRing(player, ringID) == null ? NOT_FOUND_ITEM
        : !player.Field.Land.Has(ResourceTag.SAFETY_AREA) ? CANNOT_START_MUST_IN_PLAZA
        : beloved.Partner != null ? ALREADY_TARGET_MARRIED
        : beloved.Player is not { } other ? SocialStatus.IsOffline
        : other.Field != player.Field || Vector2.Distance(other.Position, player.Position) > Reach ? PROPOSE_PARTNER_TOO_FAR
        : beloved.HasBlocked(player.Character) ? SocialStatus.TakesNoRequests
        : Of(player) != null || Of(other) != null ? SocialStatus.ProposalIsOpen
        : player.Server.Now < askedAt.GetValueOrDefault((player.Character.ID, beloved.ID)) + SecondsBeforeAskingAgain
            ? CANNOT_PROPOSE_TO_SAME_PLAYER_IN_ONE_MINUTE
        : SUCCESS;

    void CallOff(Proposal proposal, Player? except = null)
    {
        // This makes the call harmless to repeat: only the one that really removes the proposal
        // sends messages.
        if (!open.Remove(proposal))
            return;
        foreach (var player in new[] { proposal.From, proposal.To }.Where(player => player != except))
            player.Send(new ReplyPropose.Result { status = CANCEL_PROPOSE_REQUEST_PROPOSE_PLAYER });
    }

    /// <summary>A class, so that an earlier proposal's timer does not take a later one of the same two for its own.</summary>
    sealed class Proposal(Player from, Player to, long ringID)
    {
        public Player From => from;

        public Player To => to;

        public long RingID => ringID;
    }
}
