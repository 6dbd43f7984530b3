/*
 * Makes bots act as friends, mostly by asking with the same request records that a client sends,
 * so the usual handlers check them and reply. Notices, alerts and progress reports set a reaction
 * off, and bot.Soon puts it off until after the handler that caused it. StartGuestBook and
 * Acquaint instead write straight into guest books and friend lists to furnish them.
 */
namespace Orvane.Practice;

/// <summary>Bots as friends: they accept, return points, come when called, and write and answer in guest books.</summary>
static class FriendlyBots
{
    /// <summary>
    /// Lines is how many Bot_GuestBook_ texts LineOf goes round: bot 9 writes number 1. Bots
    /// numbered below VeteransFriends become friends at once in Acquaint.
    /// </summary>
    const int Lines = 8, VeteransFriends = 5;

    /// <summary>No character has this id.</summary>
    const long GoneWriter = -1;

    [BotSetup]
    static void StartGuestBook(Bot bot)
    {
        var book = bot.Character.State<GuestBook>();
        // The last bot wraps round to the first. A single bot is its own neighbour, which Write
        // allows though Sign would refuse it.
        var neighbour = bot.Server.Bots[(bot.Number + 1) % bot.Server.Bots.Count];
        book.Greeting = bot.Player.Translate("Bot_Greeting");
        book.Write(bot.Server, neighbour.Character.ID, LineOf(neighbour, bot.Player), secondsAgo: TimeSpan.SecondsPerDay);
    }

    /// <summary>
    /// AskedBy is read only when the delayed step runs, so one run accepts all who have asked by
    /// then, and a notice about a withdrawn request finds nothing to do.
    /// </summary>
    [BotReceives]
    static void Accept(Bot bot, NotifyAddedFriend _) => bot.Soon(() => AcceptAll(bot));

    /// <summary>
    /// ToList takes a copy, because accepting removes the id from AskedBy.
    /// </summary>
    [OnBotStart]
    static void AcceptAll(Bot bot) => bot.Character.State<FriendList>().AskedBy.ToList()
        .ForEach(id => bot.Ask(new ReplyRequestFriend { playerID = id, allow = true }));

    [BotReceives]
    static void Come(Bot bot, Alert alert)
    {
        // Matches exactly two args, as InviteFriend sends them: the field's id and the secret.
        if (alert is { type: AlertType.INVITE_ROOM, args: [var room, var secret] })
            bot.Soon(() => bot.Ask(new RequestJoinRoom { id = ValueGrammar.ParseOr(room, 0L), secret = secret }));
    }

    [OnProgress]
    static void SignForNewFriend(Player player, Befriended befriended)
    {
        // Both sides of a friendship are reported, so this goes on only for the bot's side and
        // only if the friend is no bot.
        if (player.Bot is not { } bot || befriended.Friend is not { IsBot: false } friend)
            return;
        string line = LineOf(bot, friend.Player ?? player);
        bot.Soon(() => bot.Ask(new AddGuestBookMessage { target_player_id = friend.ID, message = line }));
    }

    [OnProgress]
    static void SendBack(Player player, SentFriendship sent)
    {
        // A bot's own sends are reported too; leaving them out keeps two bots from answering each
        // other.
        if (!player.Character.IsBot && sent.Friend.Player?.Bot is { } bot)
            bot.Soon(() => bot.Ask(new SendFriendship { targetIDs = { player.Character.ID } }));
    }

    [OnProgress]
    static void ThankVisitor(Player player, SignedGuestBook signed)
    {
        if (signed.Owner.Player?.Bot is not { } bot)
            return;
        long ownerID = signed.Owner.ID;
        // The player is the visitor here, so the thanks are in the language of the one who wrote.
        // The bot owns the book, which liking and commenting require.
        string thanks = player.Translate("Bot_GuestBook_Comment");
        bot.Soon(() =>
        {
            bot.Ask(new MarkLikedGuestBook { target_player_id = ownerID, guest_book_id = signed.EntryID, liked = true });
            bot.Ask(new AddGuestBookComments { target_player_id = ownerID, guest_book_id = signed.EntryID, comments = thanks });
        });
    }

    /// <summary>Some bots are friends, the others ask to be, and all have written: more than a page.</summary>
    [Veteran]
    static void Acquaint(Player player)
    {
        var own = player.Character;
        var bots = player.Server.Bots;
        if (own.IsBot || bots.Count == 0)
            return;

        var book = own.State<GuestBook>();
        // Written first because each write goes to the front of the book. As the writer is not
        // found, the entry is read without a writer's record.
        book.Write(player.Server, GoneWriter, player.Translate("Bot_GuestBook_Gone"), secondsAgo: 30 * TimeSpan.SecondsPerDay);
        foreach (var bot in bots)
        {
            // Ages fall from bot to bot, to match the order of writing. With 10 bots, bot 0 wrote
            // 1000 / 2 = 500 hours ago and bot 9 half an hour ago.
            double age = Math.Pow(bots.Count - bot.Number, 3) * TimeSpan.SecondsPerHour / 2;
            book.Write(player.Server, bot.Character.ID, LineOf(bot, player), age);
            // Join clears an earlier friendship first and can be repeated, but Request adds
            // blindly, so a bot that is a friend or has asked already must be skipped.
            if (bot.Number < VeteransFriends)
                FriendList.Join(own, bot.Character);
            else if (!FriendList.AreFriends(own, bot.Character) && !own.State<FriendList>().AskedBy.Contains(bot.Character.ID))
                FriendList.Request(bot.Character, own);
        }
        player.Send(new NotifyAddedFriend());
    }

    static string LineOf(Bot writer, Player reader) => reader.Translate($"Bot_GuestBook_{writer.Number % Lines}");
}
