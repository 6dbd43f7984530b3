/*
 * For codes 0 to 4, 1 << code equals the CollisionBits constant of the same name: RED, 3, gives 8.
 */
namespace Orvane.Wire;

/// <summary>The values of <see cref="TUnit.teamTag"/>.</summary>
public abstract class TeamCode
{
    public const int NEUTRAL = -1;
    public const int INDIVIDUAL = 0;
    public const int PLAYER = 1;
    public const int ENEMY = 2;
    public const int RED = 3;
    public const int BLUE = 4;
}
