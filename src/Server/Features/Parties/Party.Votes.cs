namespace Orvane.Practice;

// Deciding something together.
sealed partial class Party
{
    /// <summary>Null unless a vote is running.</summary>
    public Ballot? Vote { get; private set; }

    /// <summary>Opens a vote, in which whoever proposes it agrees. Asking the voters is for the caller.</summary>
    /// <param name="type">A <see cref="Constants.PartyVoteType"/>.</param>
    /// <param name="subjectID">The member or the map that it is about.</param>
    /// <param name="needed">How many must agree.</param>
    /// <param name="onEnded">Learns whether it passed. No answer in time counts as no.</param>
    /// <param name="secondsShown">How long the outcome stays before that, for clients whose windows show it.</param>
    public void StartVote(
        int type, long subjectID, Player proposer, IEnumerable<Player> voters, int needed, double seconds, Action<bool> onEnded,
        double secondsShown = 0)
    {
        Vote = new Ballot(this, type, subjectID, voters, needed, seconds, onEnded, secondsShown);
        Vote.Cast(proposer, agrees: true);
    }

    /// <summary>One vote of the party. Every answer goes out to the members.</summary>
    public sealed class Ballot
    {
        readonly Party party;
        readonly Dictionary<long, int> states;
        readonly int needed;
        readonly double secondsShown;
        readonly Action<bool> onEnded;
        ServerTimer timer;
        bool isDecided;

        public Ballot(
            Party party, int type, long subjectID, IEnumerable<Player> voters, int needed, double seconds, Action<bool> onEnded,
            double secondsShown)
        {
            this.party = party;
            this.needed = needed;
            this.onEnded = onEnded;
            this.secondsShown = secondsShown;
            Type = type;
            SubjectID = subjectID;
            states = voters.ToDictionary(voter => voter.Character.ID, _ => PartyVoteState.VOTE_WAIT);
            timer = party.Server.Timers.After(seconds, () => Decide(hasPassed: false));
        }

        public int Type { get; }

        public long SubjectID { get; }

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
            if (agreed >= needed || agreed + open < needed)
                Decide(agreed >= needed);
        }

        /// <summary>Whoever has not answered by now has declined.</summary>
        void Decide(bool hasPassed)
        {
            if (isDecided)
                return;
            isDecided = true;
            timer.Cancel();
            if (secondsShown == 0)
            {
                End(hasPassed);
                return;
            }
            foreach (long voter in states.Keys.Where(voter => states[voter] == PartyVoteState.VOTE_WAIT).ToList())
                states[voter] = PartyVoteState.VOTE_DISAGREE;
            party.Publish();
            timer = party.Server.Timers.After(secondsShown, () => End(hasPassed));
        }

        void End(bool hasPassed)
        {
            party.Vote = null;
            party.Publish();
            onEnded(hasPassed);
        }
    }
}
