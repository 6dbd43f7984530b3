/*
 * Powers of two that combine with |, as PLAYER | ENEMY gives 6; TO_ALL, being -1, has every bit
 * set.
 */
namespace Orvane.Wire;

/// <summary>The bits of <see cref="TUnit.collisionTag"/>.</summary>
public abstract class CollisionBits
{
    public const int NONE = 0;
    public const int INDIVIDUAL = 1;
    public const int PLAYER = 2;
    public const int ENEMY = 4;
    public const int RED = 8;
    public const int BLUE = 16;
    public const int TO_ALL = -1;
}
