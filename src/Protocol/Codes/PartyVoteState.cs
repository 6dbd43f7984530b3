namespace Orvane.Wire;

/// <summary>The values of <see cref="TPlayerParty.vote"/>.</summary>
public static class PartyVoteState
{
    public const int VOTE_WAIT = 0;
    public const int VOTE_DISAGREE = 1;
    public const int VOTE_AGREE = 2;
}
