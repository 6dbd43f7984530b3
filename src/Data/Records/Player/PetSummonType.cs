namespace Orvane;

/// <summary>The quality of a summoning.</summary>
public static class PetSummonType
{
    public const int NONE = -1;
    public const int NORMAL = 0;
    public const int RARE = 1;
    public const int EPIC = 2;
}
