namespace Orvane;

// The mailbox as the server last sent it, and the replies to inquiries.
public sealed partial class MyPlayer
{
    readonly List<TMail> _player_mails = [], _master_mails = [], _store_PlayerMails = [], _store_MasterMails = [];
    bool _mailNewBadge;

    /// <summary>What was written last and not sent. A battle that begins closes the mailbox, and the player goes on later.</summary>
    public SendMail? UnsentLetter { get; set; }

    /// <summary>Those whose whole text has been shown since the login.</summary>
    public HashSet<(MailBoxType Side, long ID)> OpenedMails { get; } = [];

    public bool HasNewMail() => _mailNewBadge || _player_mails.Exists(static mail => mail.items.Count > 0);

    public void SetBadge(bool badgeNew) => _mailNewBadge = badgeNew;

    public void ClearMailData() =>
        Array.ForEach([_player_mails, _master_mails, _store_PlayerMails, _store_MasterMails], static mails => mails.Clear());

    /// <summary>
    /// The server's box that a purchase came in, which is needed to take it. Ids may repeat between the boxes, so they only decide
    /// for a record that has been fetched again since.
    /// </summary>
    public MailBoxType GetStoreBoxType(TMail tmail)
    {
        return BoxOf(mail => mail == tmail) ?? BoxOf(mail => mail.id == tmail.id) ?? MailBoxType.NONE;

        MailBoxType? BoxOf(Predicate<TMail> isMeant) =>
            _store_PlayerMails.Exists(isMeant) ? MailBoxType.PLAYER
            : _store_MasterMails.Exists(isMeant) ? MailBoxType.MASTER
            : null;
    }

    public IReadOnlyList<TMail> GetMailsWithBoxType(MailBoxType mailType) => mailType switch
    {
        MailBoxType.PLAYER => _player_mails,
        MailBoxType.MASTER => _master_mails,
        MailBoxType.STORE => [.. _store_PlayerMails, .. _store_MasterMails],
        _ => [],
    };

    /// <summary>A refusal leaves the lists as they are.</summary>
    public void RequestMailBoxUpdate(Action? mailUpdatedCallback = null, AskOptions options = AskOptions.None) => Ask(new GetMailbox(), box =>
    {
        ClearMailData();
        SortMail(box.player_mails, _player_mails, _store_PlayerMails);
        SortMail(box.master_mails, _master_mails, _store_MasterMails);
        mailUpdatedCallback?.Invoke();
        Publish(GameEventType.MY_MAILBOX_UPDATED);
    }, options);

    /// <summary>The help centre shows the replies themselves, so their notices are done with once it opens.</summary>
    public void ReadAllKivoReplyToInquiry()
    {
        var request = new ReadMail();
        request.read_mail.AddRange(_master_mails.Where(MailRule.IsInquiryReply)
            .Select(static mail => new TReadMail { id = mail.id, type = (int)MailBoxType.MASTER }));
        if (gs_tplayer != null && request.read_mail.Count > 0)
            Ask(request, static _ => Shell.GetPopup<Popup_Mailbox>()?.MailUpdate(), AskOptions.Background);
    }

    static void SortMail(List<TMail> info_mails, List<TMail> tab_mails, List<TMail> store_mails) =>
        info_mails.ForEach(mail => (MailRule.IsPurchase(mail) ? store_mails : tab_mails).Add(mail));

    [OnPacket(Packet.Type.GotMail)]
    void HandlePacket_GotMail()
    {
        _mailNewBadge = true;
        Publish(GameEventType.MY_MAILBOX_UPDATED);
    }
}
