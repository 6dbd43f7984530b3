/*
 * Lists a player's mail in two boxes, hands out attachments and sends letters to other characters.
 * Count and List go through MailOf, which tidies the stored list before returning it, while Take
 * reads the Mailbox directly. BoxOf decides the box both for listing and for matching a request,
 * so the two must keep using the same rule.
 */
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

    /// <summary>Of several, those that fit. One that has expired since it was listed goes without its attachment.</summary>
    [Handles]
    static ReadMail.Result Take(Player player, ReadMail request)
    {
        // MailOf would remove mail that has expired since it was listed, and the whole request
        // would then fail as not found.
        var mails = player.State<Mailbox>().Mails;
        var named = request.read_mail.Select(entry => (entry.id, (MailBoxType)entry.type)).ToHashSet();
        var wanted = mails.FindAll(mail => named.Contains((mail.id, BoxOf(mail))));
        // Every entry has to match. A mail named twice counts once in the set, so two entries find
        // one mail and the request is refused.
        if (wanted.Count == 0 || wanted.Count != request.read_mail.Count)
            return new() { status = NOT_FOUND_ITEM };

        var reply = new ReadMail.Result();
        bool isAnyTaken = false;
        foreach (var mail in wanted)
        {
            // Each mail has its own Exchange, so one that does not fit does not hold back the
            // others.
            var exchange = new Exchange(player).For(PointCause.Mail);
            if (!MailRule.IsExpired(mail, player.Server.Now))
                exchange.Give(mail);
            int status = exchange.Commit();
            if (status == SUCCESS)
            {
                isAnyTaken = true;
                // The loop runs over the separate list that FindAll made, so removing from the
                // stored one is allowed here.
                mails.Remove(mail);
                reply.received_items.AddRange(exchange.Received);
            }
            else
            {
                reply.status = status;
            }
        }

        // If the second of three mails fails, the reply still says success, carries the items of
        // the other two, and a toast tells of the rest. Only when none was taken does the last
        // failure stand.
        if (reply.status != SUCCESS && isAnyTaken)
        {
            reply.status = SUCCESS;
            player.ShowToast("Mail_RestStays");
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
        // Only mail without items counts towards the limit, so attachments waiting to be taken do
        // not keep letters out.
        if (receiver.State<Mailbox>().Mails.Count(static mail => mail.items.Count == 0) >= MailRule.MostLetters)
            return new() { status = STORAGE_FULL };

        // Postage is charged after all checks and before sending, so a refused letter costs
        // nothing and an unpaid one is not delivered.
        int status = new Exchange(player).Pay(ItemIDs.GOLD, MailRule.Postage).Commit();
        if (status == SUCCESS)
            Mailbox.Send(receiver, NORMAL, letter.content, items: [], player.Character, ChatText.OneLine(letter.title));
        return new() { status = status };
    }

    /// <summary>
    /// Returns the stored list itself and not a copy, so changes that a caller makes to it last.
    /// </summary>
    static List<TMail> MailOf(Player player)
    {
        var mails = player.State<Mailbox>().Mails;
        // In worlds that earlier builds saved, purchases have an end too.
        mails.FindAll(MailRule.IsPurchase).ForEach(static mail => mail.untilAt = 0);
        // This must follow the reset above, or purchases whose old end has passed would be
        // deleted.
        mails.RemoveAll(mail => MailRule.IsExpired(mail, player.Server.Now));
        return mails;
    }

    static MailBoxType BoxOf(TMail mail) =>
        (MailType)mail.mail_type is KIVO_REPLY_TO_INQUIRY or BULK_PROVIDE_FROM_OPERATOR or SHOP_MAIL_FROM_OPERATOR or COUPON
            ? MailBoxType.MASTER
            : MailBoxType.PLAYER;
}
