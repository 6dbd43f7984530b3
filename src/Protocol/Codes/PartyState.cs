namespace Orvane.Wire;

/// <summary>The values of <see cref="TParty.party_state"/>.</summary>
public static class PartyState
{
    public const int NORMAL = 0;
    public const int MATCHING = 1;
    public const int PREPARE_ENTER_FIELD = 2;
}
