namespace Orvane.Practice;

/// <summary>Refusals that only this server gives. A client needs no more than their texts.</summary>
static class RaidStatus
{
    public const int MemberCannotEnter = -91401;
    public const int ClansDiffer = -91402;
    public const int ClanLevelTooLow = -91403;
    public const int Barred = -91404;
}
