/*
 * Names the clan results that handlers return in the same status field as the codes of StatusCode.
 * Refusals are negative and run down from -90901 without a gap, and each needs a number of its own
 * to be told apart.
 */
namespace Orvane.Practice;

/// <summary>Answers about clans that only this server gives. A client needs no more than their texts.</summary>
static class ClanStatus
{
    /// <summary>
    /// The only positive one. It shares its digits with the code below and differs by the sign
    /// alone.
    /// </summary>
    public const int HandedOut = 90901;

    public const int OnlyMaster = -90901;
    public const int OnlyOfficers = -90902;
    public const int NoSuchClan = -90903;
    public const int NotAMember = -90904;
    public const int IsFull = -90905;
    public const int IsClosed = -90906;
    public const int AlreadyApplied = -90907;
    public const int WasRefused = -90908;
    public const int NoApplication = -90909;
    public const int MustWait = -90910;
    public const int MasterCannotLeave = -90911;
    public const int NameLength = -90912;
    public const int BadWords = -90913;
    public const int MarkIsLocked = -90914;
    public const int AlreadyAttended = -90915;
    public const int EndWasJustCancelled = -90916;
    public const int HasGivenEnough = -90917;
    public const int LevelTooLow = -90918;
    public const int JustJoined = -90919;
    public const int NotSupplied = -90920;
    /// <summary>
    /// The inviter's side of MustWait: the guest left a clan too recently. Invite gives no time
    /// with it, while Join does.
    /// </summary>
    public const int GuestMustWait = -90921;
}
