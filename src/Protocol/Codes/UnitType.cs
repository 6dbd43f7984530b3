/*
 * Consecutive numbers from 0 to 9 with no value for "none": an int left at its default reads as
 * PLAYER.
 */
namespace Orvane.Wire;

/// <summary>The values of <see cref="TUnit.type"/>.</summary>
public static class UnitType
{
    public const int PLAYER = 0;
    public const int ITEM = 1;
    public const int NPC = 2;
    public const int DEAD = 3;
    public const int PET = 4;
    public const int ENEMY = 5;
    public const int OBJECT = 6;
    public const int TOTEM = 7;
    public const int FAKE_PLAYER = 8;
    public const int QUEST_NPC = 9;
}
