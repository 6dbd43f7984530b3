/*
 * Gives each currency an explicit number; the numbers have gaps, so a member's position does not
 * reveal its value.
 */
namespace Orvane.Formats;

/// <summary>What prices are paid in.</summary>
public enum Currency
{
    NONE = 0,
    GOLD = 1,
    RUBY = 2,
    FRIENDSHIP = 4,
    ABYSS = 5,
    RAID = 6,
    TELEPORT = 7,
    CLANSTAMP = 9,
    CLANGOLD = 10,
    CLANCAPITAL = 11,
    CLANRANK = 12,
    CLANRAID = 13,
    SAPPHIRE = 15,
    DAILY_DUNGEON = 25,
    EXP_TOKEN = 28,
    SILVER = 31,
    EVENT_TOKEN = 32,
}
