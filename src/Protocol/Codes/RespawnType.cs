/*
 * Choices from 0 to 4 that exclude one another; NONE matches an int left unset.
 */
namespace Orvane.Wire;

/// <summary>The values of <see cref="Respawn.type"/>.</summary>
public static class RespawnType
{
    public const int NONE = 0;
    public const int FIELD_RESPAWN = 1;
    public const int INSTANT_OUTING = 2;
    public const int INSTANT_RESPAWN = 3;
    public const int ONLY_GHOST = 4;
}
