/*
 * Shows the mailbox and a single row of it with made-up mails. The mailbox sample logs the sample
 * player in and answers the GetMailbox request with a fixed set, while the row sample hands one
 * mail straight to the cell. Both build their mails with the same Mail helper.
 */
namespace Orvane;

sealed class Popup_MailboxSample : Sample<Popup_Mailbox>
{
    public static TMail Mail(MailType type, string text, int hoursAgo, TItem? item = null, string? writer = null)
    {
        // Sent at 700 hours ago, a mail is 29 days and 4 hours old, and its 30 days leave it 20
        // hours; from 720 on none would be left.
        long sentAt = (long)GameTime.Get().NowSeconds - hoursAgo * TimeSpan.SecondsPerHour;
        // The age serves as the id, so mails of one box need different ages.
        var mail = new TMail
        {
            id = hoursAgo,
            mail_type = (int)type,
            text = text,
            createdAt = sentAt,
            untilAt = sentAt + 30 * TimeSpan.SecondsPerDay,
            sender = writer == null ? null : new TPlayer { @public = new() { name = writer, level = 24 } },
        };
        mail.items.AddRange(item == null ? [] : [item]);
        return mail;
    }

    public override void Prepare()
    {
        SamplePlayer.LogIn();
        Answer((GetMailbox _) => new GetMailbox.Result
        {
            player_mails =
            {
                Mail(MailType.NORMAL, "Mail_Welcome".L("Tobin"), 2, SamplePlayer.NewItem(32011, 3), "Yara"),
                Mail(MailType.NORMAL, "Mail_BotAnswer".L("Tobin"), 20, writer: "Isolde"),
                Mail(MailType.QUEST_REWARD, "Mail_BagFull", 50, SamplePlayer.NewItem(25000)),
                Mail(MailType.EVENT_REWARD, "Mail_Festival", 700, SamplePlayer.NewItem(ItemIDs.GOLD, 1500)),
                Mail(MailType.BUY_BM_SHOP_ITEM, "Mail_Purchase", 5, SamplePlayer.NewItem(40015, 10)),
            },
            master_mails = { Mail(MailType.KIVO_REPLY_TO_INQUIRY, "Mail_Inquiry", 8) },
        });
    }
}

sealed class Popup_MailBox_CellSample : Sample<Popup_MailBox_Cell>
{
    protected override void Fill(Popup_MailBox_Cell cell) => cell.Init(
        Popup_MailboxSample.Mail(MailType.BUY_BM_SHOP_ITEM, "Mail_Purchase", 5, SamplePlayer.NewItem(40015, 10)),
        MailBoxType.STORE, static () => { }, isExpanded: true, static () => { });
}
