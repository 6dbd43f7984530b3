namespace Orvane.Practice;

/// <summary>The values of a unit's team tag, and the bits of its collision tag.</summary>
static class Sides
{
    public const int Neutral = -1, Players = 1, Enemies = 2;
    public const int CollidesAsPlayer = 2, CollidesAsEnemy = 4;
}
