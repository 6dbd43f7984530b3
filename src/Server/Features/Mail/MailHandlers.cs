using static Orvane.MailType;
using static Orvane.Wire.StatusCode;

namespace Orvane.Practice;

/// <summary>Listing, taking and writing mail. <see cref="Mailbox"/> keeps it.</summary>
static class MailHandlers
{
    [OnLogin]
    static void Count(Player player, LoginResult login) => login.mailCount = MailOf(player).Count;

    [Handles]
    static GetMailbox.Result List(Player player, GetMailbox _)
    {
        var reply = new GetMailbox.Result();
        foreach (var mail in MailOf(player))
            (BoxOf(mail) == MailBoxType.MASTER ? reply.master_mails : reply.player_mails).Add(mail);
        return reply;
    }

    /// <summary>All or nothing. A mail that has expired since it was listed goes without its attachment.</summary>
    [Handles]
    static ReadMail.Result Take(Player player, ReadMail request)
    {
        var mails = player.State<Mailbox>().Mails;
        var named = request.read_mail.Select(entry => (entry.id, (MailBoxType)entry.type)).ToHashSet();
        var taken = mails.FindAll(mail => named.Contains((mail.id, BoxOf(mail))));
        if (taken.Count == 0 || taken.Count != request.read_mail.Count)
            return new() { status = NOT_FOUND_ITEM };

        var exchange = new Exchange(player).For(PointCause.Mail);
        foreach (var mail in taken.Where(mail => !MailRule.IsExpired(mail, player.Server.Now)))
            exchange.Give(mail);
        var reply = new ReadMail.Result { status = exchange.Commit() };
        if (reply.status == SUCCESS)
        {
            mails.RemoveAll(taken.Contains);
            reply.received_items.AddRange(exchange.Received);
        }
        return reply;
    }

    [Handles]
    static SendMail.Result Write(Player player, SendMail letter)
    {
        if (letter.title.Length > MailRule.TitleLimit || letter.content.Length > MailRule.TextLimit)
            return new() { status = BAD_REQUEST };
        if (player.Server.Characters.Find(letter.name.Trim()) is not { } receiver)
            return new() { status = NOT_FOUND_CHAT };
        if (receiver.State<Mailbox>().Mails.Count(static mail => mail.items.Count == 0) >= MailRule.MostLetters)
            return new() { status = STORAGE_FULL };

        int status = new Exchange(player).Pay(ItemIDs.GOLD, MailRule.Postage).Commit();
        if (status == SUCCESS)
            Mailbox.Send(receiver, NORMAL, letter.content, items: [], player.Character, ChatText.OneLine(letter.title));
        return new() { status = status };
    }

    static List<TMail> MailOf(Player player)
    {
        var mails = player.State<Mailbox>().Mails;
        mails.RemoveAll(mail => MailRule.IsExpired(mail, player.Server.Now));
        return mails;
    }

    static MailBoxType BoxOf(TMail mail) =>
        (MailType)mail.mail_type is KIVO_REPLY_TO_INQUIRY or BULK_PROVIDE_FROM_OPERATOR or SHOP_MAIL_FROM_OPERATOR or COUPON
            ? MailBoxType.MASTER
            : MailBoxType.PLAYER;
}
