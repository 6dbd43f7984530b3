namespace Orvane;

// The mailbox, and the replies to inquiries.
public sealed partial class MyPlayer
{
    // Not built yet: mail.
    public void SetBadge(bool hasMail) { }

    public void ReadAllKivoReplyToInquiry() { }
}
