namespace Orvane;

/// <summary>How far a player is on the way to marriage.</summary>
public static class MaritalState
{
    public const int UNKNOWN = 0;
    public const int COURTSHIP = 1;
    public const int ENGAGEMENT = 2;
    public const int MARRIED = 3;

    public static bool IsSingle(int state) => state is not (ENGAGEMENT or MARRIED);
}
