/*
 * Gives the housing handlers negative codes for a reply's status, which tell the client why a
 * request about a house was refused.
 */
namespace Orvane.Practice;

/// <summary>Refusals about houses that only this server gives.</summary>
static class HousingStatus
{
    public const int NoHouse = -91501;
    public const int Closed = -91502;
    public const int NotAtHome = -91503;
    public const int BadLayout = -91504;
    public const int EmptySlot = -91505;
    public const int OwnHouse = -91506;
    public const int LikedToday = -91507;
    public const int NotVisiting = -91508;
}
