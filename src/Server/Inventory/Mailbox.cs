namespace Orvane.Practice;

/// <summary>A character's mail, oldest first, and the one way to send some. A mail without a sender is the game's own.</summary>
sealed class Mailbox() : CharacterState("mail")
{
    /// <summary>But for purchases, which wait until they are taken.</summary>
    public static readonly TimeSpan KeptFor = TimeSpan.FromDays(30);

    public List<TMail> Mails { get; init; } = [];

    /// <summary>Sends items to a character, online or not: a mail for each, because the client shows one attachment.</summary>
    /// <param name="text">Words; without a sender also a key of the string tables.</param>
    public static void Send(
        Character receiver, MailType type, string text, IEnumerable<TItem> items, Character? sender = null, string title = "")
    {
        var server = receiver.Server;
        long now = (long)server.Now;
        foreach (var item in items.DefaultIfEmpty())
        {
            var mail = new TMail
            {
                id = server.NextID(),
                mail_type = (int)type,
                title = title,
                text = text,
                createdAt = now,
                sender = sender == null ? null
                    : new TPlayer { id = sender.ID, @public = new() { name = sender.Name, level = sender.Public.level } },
            };
            mail.untilAt = MailRule.IsPurchase(mail) ? 0 : now + (long)KeptFor.TotalSeconds;
            if (item != null)
                Attach(mail, item, now);
            receiver.State<Mailbox>().Mails.Add(mail);
        }
        receiver.Send(new GotMail());
    }

    public static void Send(Character receiver, MailType type, string text, IEnumerable<PackItem> rewards) =>
        Send(receiver, type, text, rewards.Select(reward => ItemMaker.Make(receiver.Server, reward)));

    /// <summary>The attachments as they go into the bag: an item's time starts to run now.</summary>
    public static IEnumerable<TItem> Unpack(TMail mail, double now) => mail.items.Select(attached =>
    {
        var item = ItemMaker.Copy(attached, attached.count);
        item.until_at = mail.seconds > 0 ? (long)now + mail.seconds : item.until_at;
        return item;
    });

    static void Attach(TMail mail, TItem item, long now)
    {
        var attached = ItemMaker.Copy(item, item.count);
        if (item.until_at > now)
        {
            mail.seconds = int.CreateSaturating(item.until_at - now);
            attached.until_at = 0;
        }
        mail.items.Add(attached);
    }
}
