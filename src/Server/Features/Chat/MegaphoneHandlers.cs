namespace Orvane.Practice;

/// <summary>
/// A line for the whole world. It is paid for on the game connection, and the client carries the receipt to the chat connection,
/// where it is good once.
/// </summary>
static class MegaphoneHandlers
{
    const uint ColorBits = 0xFFFFFF;

    [Handles]
    static void Buy(Player player, MessageWorldInChannel request)
    {
        string text = ChatText.OneLine(request.message);
        if (text.Length is 0 or > ChatText.MegaphoneLimit || ChatBan.Silences(player))
            return;

        int currency = GameData.Get().GetScalar("Chat_WorldMessage_CurrencyID", 1);
        int price = GameData.Get().GetScalar("Chat_WorldMessage_CurrencyAmt", 100);
        int status = player.Chat == null ? StatusCode.NOT_FOUND_CHAT : new Exchange(player).Pay(currency, price).Commit();
        if (status != StatusCode.SUCCESS)
        {
            player.ShowToast(ValueGrammar.Print(status));
            return;
        }

        var receipt = new MessageWorldInChat
        {
            message = text,
            color = request.color,
            crc32 = player.Server.NextID(),
            check_time = (long)player.Server.Now,
        };
        player.Transient<Receipts>().Add(receipt);
        player.Send(receipt);
    }

    /// <summary>What was paid for is said, whatever else the client has written on the receipt.</summary>
    [Handles]
    static void Redeem(Player player, MessageWorldInChat shown)
    {
        var receipts = player.Transient<Receipts>();
        if (receipts.Find(receipt => receipt.crc32 == shown.crc32 && receipt.check_time == shown.check_time) is not { } paid)
            return;
        receipts.Remove(paid);
        var line = ChatChannelHandlers.LineOf(player, ChatMessageType.MEGAPHONE, paid.message!);
        line.color = (int)(paid.color & ColorBits);
        ChatChannelHandlers.Deliver(player, line, player.Server.World.Players, listener => listener.Chat);
    }

    sealed class Receipts : List<MessageWorldInChat>;
}
