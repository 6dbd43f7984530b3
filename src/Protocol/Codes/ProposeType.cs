namespace Orvane.Wire;

/// <summary>Which side of the proposal the player was on.</summary>
public static class ProposeType
{
    public const int UNKNOWN = 0;
    public const int PROPOSE = 1;
    public const int BE_PROPOSED = 2;
}
