namespace Orvane.Practice;

/// <summary>Refusals that only this server gives. A client needs no more than their texts.</summary>
static class PartyStatus
{
    public const int NoSuchParty = -90601;
    public const int AlreadyInParty = -90602;
    public const int NotInParty = -90603;
    public const int NobodyOfThatName = -90604;
    public const int TakesNoInvitations = -90605;
    public const int NoLongerOpen = -90606;
    public const int VoteIsRunning = -90607;
    public const int MemberIsOffline = -90608;
    public const int NobodyToInvite = -90609;
    public const int InviteeTooLow = -90610;
}
