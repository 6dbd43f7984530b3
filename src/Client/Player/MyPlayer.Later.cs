namespace Orvane;

// What the shell and the model already call of topics that will each get a file of their own.
public sealed partial class MyPlayer
{
    // Not built yet: the mailbox and the replies to inquiries.
    public void SetBadge(bool hasMail) { }

    public void ReadAllKivoReplyToInquiry() { }

    // Not built yet: parties and matching.
    public void ClearPartyRequests() { }

    public void CheckCancelMatching(long mapID) { }

    // Not built yet: analytics.
    public void StartSendVKLog() { }

    public void StopSendVKLog() { }
}
