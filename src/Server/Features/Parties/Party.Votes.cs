namespace Orvane.Practice;

// Deciding something together.
sealed partial class Party
{
    /// <summary>Null unless a vote is running.</summary>
    public Ballot? Vote { get; private set; }

    /// <summary>Opens a vote, in which whoever proposes it agrees. Asking the voters is for the caller.</summary>
    public void StartVote(VoteTerms terms, Player proposer, IEnumerable<Player> voters, Action<Ballot> onEnded)
    {
        Vote = new Ballot(this, terms, voters, onEnded);
        Vote.Cast(proposer, agrees: true);
    }

    /// <summary>What a vote is about, and what decides it.</summary>
    /// <param name="Type">A <see cref="Constants.PartyVoteType"/>.</param>
    /// <param name="SubjectID">The member or the map that it is about.</param>
    /// <param name="Needed">How many must agree.</param>
    /// <param name="Seconds">The time to answer. No answer counts as no.</param>
    /// <param name="SecondsShown">How long the outcome stays before the vote ends, for clients whose windows show it.</param>
    public sealed record VoteTerms(int Type, long SubjectID, int Needed, double Seconds, double SecondsShown = 0);

    /// <summary>One vote of the party. Every answer goes out to the members.</summary>
    public sealed class Ballot
    {
        readonly Party party;
        readonly VoteTerms terms;
        readonly Dictionary<long, int> states;
        readonly Action<Ballot> onEnded;
        ServerTimer timer;
        bool isDecided;

        public Ballot(Party party, VoteTerms terms, IEnumerable<Player> voters, Action<Ballot> onEnded)
        {
            this.party = party;
            this.terms = terms;
            this.onEnded = onEnded;
            states = voters.ToDictionary(voter => voter.Character.ID, _ => PartyVoteState.VOTE_WAIT);
            timer = party.Server.Timers.After(terms.Seconds, () => Decide(hasPassed: false));
        }

        public int Type => terms.Type;

        public long SubjectID => terms.SubjectID;

        public bool HasPassed { get; private set; }

        /// <summary>A <see cref="PartyVoteState"/>.</summary>
        public int StateOf(long memberID) => states.GetValueOrDefault(memberID);

        /// <returns>The status: each voter answers once.</returns>
        public int Cast(Player voter, bool agrees)
        {
            if (!states.TryGetValue(voter.Character.ID, out int state))
                return StatusCode.BAD_REQUEST;
            if (state != PartyVoteState.VOTE_WAIT)
                return StatusCode.ALREADY_DONE;

            states[voter.Character.ID] = agrees ? PartyVoteState.VOTE_AGREE : PartyVoteState.VOTE_DISAGREE;
            party.Publish();
            EndIfDecided();
            return StatusCode.SUCCESS;
        }

        /// <summary>A member has left, and takes their answer along. A vote on removing them has no more to decide.</summary>
        public void Withdraw(long memberID)
        {
            states.Remove(memberID);
            if (Type == Constants.PartyVoteType.KICK_PLAYER && memberID == SubjectID)
                Decide(hasPassed: true);
            else
                EndIfDecided();
        }

        void EndIfDecided()
        {
            int agreed = states.Values.Count(state => state == PartyVoteState.VOTE_AGREE);
            int open = states.Values.Count(state => state == PartyVoteState.VOTE_WAIT);
            if (agreed >= terms.Needed || agreed + open < terms.Needed)
                Decide(agreed >= terms.Needed);
        }

        /// <summary>Whoever has not answered by now has declined.</summary>
        void Decide(bool hasPassed)
        {
            if (isDecided)
                return;
            isDecided = true;
            HasPassed = hasPassed;
            timer.Cancel();
            if (terms.SecondsShown == 0)
            {
                End();
                return;
            }
            foreach (long voter in states.Keys.Where(voter => states[voter] == PartyVoteState.VOTE_WAIT).ToList())
                states[voter] = PartyVoteState.VOTE_DISAGREE;
            party.Publish();
            timer = party.Server.Timers.After(terms.SecondsShown, End);
        }

        void End()
        {
            party.Vote = null;
            party.Publish();
            onEnded(this);
        }
    }
}
