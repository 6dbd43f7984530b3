namespace Orvane;

/// <summary>What several pets are merged into.</summary>
public static class PetComposeType
{
    public const int NORMAL = 1;
    public const int TRANSFORM = 2;
}
