using static Orvane.MailType;

namespace Orvane.Practice;

/// <summary>The mail of somebody who plays alone: a bot's welcome, bots' answers, and for a tester some of every kind.</summary>
static class StarterMail
{
    const int Elixir = 32001, Tonic = 32002, HomewardScroll = 32011, TownScroll = 32012;
    const int Purse = 32021, Hamper = 32022, Egg = 40015;

    /// <summary>Before the login counts the mail. Not when the character is made, because its language is unknown then.</summary>
    [OnLogin(Order = -1)]
    static void Welcome(Player player)
    {
        if (player.Character.IsBot || player.Server.Bots.FirstOrDefault() is not { } host || player.State<Welcomed>().IsDone)
            return;
        player.State<Welcomed>().IsDone = true;
        WriteTo(player.Character, host, "Mail_Welcome", [ItemMaker.Make(player.Server, HomewardScroll, 3)]);
    }

    [BotReceives]
    static void Answer(Bot bot, GotMail _) => bot.Soon(() =>
    {
        var mails = bot.Character.State<Mailbox>().Mails;
        var writers = mails.Select(mail => bot.Character.Server.Characters.Find(mail.sender?.id ?? 0)).Distinct().ToList();
        mails.Clear();
        foreach (var writer in writers.Where(writer => writer is { IsBot: false }))
            WriteTo(writer!, bot, "Mail_BotAnswer", []);
    });

    [Veteran]
    static void Fill(Player player)
    {
        Send(EVENT_REWARD, "Mail_Festival", new(ItemIDs.GOLD, count: 1500), new(Hamper, count: 1), new(Purse, count: 3));
        Send(BULK_PROVIDE_FROM_OPERATOR, "Mail_Gift", new(Tonic, count: 5, days: 7), new(TownScroll, count: 2));
        Send(KIVO_REPLY_TO_INQUIRY, "Mail_Inquiry");
        Send(BUY_BM_SHOP_ITEM_BY_STORE_RECEIPT, "Mail_Purchase", new PackItem(Elixir, count: 2));
        Send(SHOP_MAIL_FROM_OPERATOR, "Mail_Purchase", new PackItem(Egg, count: 10));

        void Send(MailType type, string text, params PackItem[] rewards) => Mailbox.Send(player.Character, type, text, rewards);
    }

    [TesterCommand("mail", "Sends you mail of every kind.")]
    static string Deliver(Player player)
    {
        Fill(player);
        return "Look into your mailbox.";
    }

    /// <summary>A letter with a sender is shown as it stands, so it is translated here.</summary>
    static void WriteTo(Character receiver, Bot writer, string key, TItem[] items)
    {
        string text = receiver.Server.Data.Translate(key, receiver.Player?.Language ?? "");
        Mailbox.Send(receiver, NORMAL, string.Format(text, receiver.Name), items, writer.Character);
    }

    sealed class Welcomed() : CharacterState("welcomeLetter")
    {
        public bool IsDone { get; set; }
    }
}
