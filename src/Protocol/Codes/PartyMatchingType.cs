namespace Orvane.Wire;

/// <summary>The values of <see cref="StartPartyMatching.type"/>.</summary>
public static class PartyMatchingType
{
    public const int INSTANCE_MAP = 1;
    public const int FIELD_HUNT = 2;
}
