/*
 * Exercises the chat model without its window: filtering and dating lines, counting unread ones,
 * limiting rooms and conversations, and handling refusals. The tests share the ChatClient reached
 * through Chat, with a sample player logged in beforehand. Lines go in through the same methods or
 * packets the client uses, and the lists or counts that come out are compared with short strings
 * or numbers. Times are small invented numbers except where days matter.
 */
using static Orvane.Wire.ChatMessageType;

namespace Orvane.Tests;

public sealed class ChatModelTests : ScreenTest
{
    const long Day = 24 * 3600 * 1000;

    public ChatModelTests() => SamplePlayer.LogIn();

    static ChatClient Chat => ChatClient.Get();

    /// <summary>
    /// Under ALL the number is a bit mask: 2 + 16 sets bits 1 and 4 and lets types 1 and 4 through.
    /// Under a single channel lines still pass with a mask of 0.
    /// </summary>
    [Theory]
    [InlineData(ALL, 65535, "0 1 2 4 5 7")]
    [InlineData(ALL, 2 + 16, "1 4")]
    [InlineData(ALL, 1 + 64, "0 7")]
    [InlineData(MEGAPHONE, 0, "0 7")]
    [InlineData(PARTY, 0, "7")]
    public void AFilterKeepsItsChannelsInTheOrderOfTime(int filter, int channels, string expected)
    {
        Preferences.Current.Set(ChatPreferences.ViewFilter, channels);
        // Each line's time equals its type number, so the expected types also spell out the order
        // of time, although they are added in another order.
        foreach (int type in new[] { MEGAPHONE, LOCAL, PARTY, SYSTEM, NON_CHAT_MESSAGE, PARTY_ADVERTISE })
            Chat.AddChatMessage(new ChatMessage { type = type, createdAt = type });
        Chat.CreateWhisperChatRoom(9, "Yara").AddMessage(Line(9, at: WHISPER));

        var lines = ChatTableListener.GetFilteredChats(Chat.NormalChats, filter, includeEmoticons: false);
        Assert.Equal(expected, string.Join(' ', lines.Select(line => line.type)));
    }

    [Fact]
    public void EachDayIsHeadedByItsDateAndTodayComesLast()
    {
        long now = GameTime.Get().NowMilliseconds;
        // Lines three, one, and one day old give two headed groups, the second with two lines, and
        // then a last divider for today with nothing below it.
        var lines = new List<int> { 3, 1, 1 }.ConvertAll(ago => new ChatMessage { createdAt = now - ago * Day });
        var rows = ChatTableListener.GetDateDivide(lines);
        Assert.Equal("-x-xx-", string.Concat(rows.Select(row => row.type == DATE_DIVIDE ? '-' : 'x')));
    }

    [Fact]
    public void ARoomIsBoundedAndCountsWhatOthersWroteAfterTheReadMark()
    {
        var room = Chat.GetOrUpdateChat(Chat.joinedChatRooms, new() { chat_room_id = 5, type = 4, last_written_time = 500 });
        room.LoadLocalData();
        // The room is known to have been written in at 500 but holds no messages yet, so the count
        // is this marker instead of a real number.
        Assert.Equal(ChatClient.UncountedNews, Chat.GetCountUnreadMessageInChatRooms());

        // Of the times 1 to 250 the newest hundred are kept, 151 to 250, and all of them are
        // unread.
        room.UpdateMessages([.. Enumerable.Range(1, 250).Select(at => Line(9, at))]);
        Assert.Equal((100, 151), (Chat.GetCountUnreadMessageInChatRooms(), room.messages[0].createdAt));
        // The player's own line at 608 moves the read mark, so only 609, 610 and 611 count as
        // unread.
        foreach (int at in Enumerable.Range(600, 12))
            room.AddMessage(Line(at == 608 ? SamplePlayer.ID : 9, at));
        Assert.Equal((102, 3), (room.messages.Count, Chat.GetCountUnreadMessageInChatRooms()));

        room.SetReadLastMessageAt();
        room.SaveReadLastMessageAt();
        // A second room built on the same data has only the saved mark to go by, which shows that
        // the mark was really stored.
        var again = new ChatRoom(room.data);
        again.LoadLocalData();
        Assert.False(again.IsNewUnReadMessage());
    }

    [Fact]
    public void WhispersOfTheBlockedAreDroppedAndTheIdlestConversationMakesRoom()
    {
        Shell.blocked_players.Add(new TPlayer { id = 99 });
        // Senders 100 to 149 fill fifty conversations. Then 100 writes again and becomes recent,
        // 99 is blocked and dropped, and 150 needs a place, which costs 101, by now the one silent
        // for longest.
        foreach (var (at, sender) in Enumerable.Range(100, 50).Append(100).Append(99).Append(150).Index())
            Chat.AddDeserializeHandlePacket(Packet.Of(new ChatWhispered { message = Line(sender, at + 1) }));
        Chat.Pump();
        Assert.Equal([100, .. Enumerable.Range(102, 49)], Chat.whisperChatRooms.Select(room => (int)room.id));
    }

    [Fact]
    public void WhoIsBannedIsToldWhyARoomCannotBeChangedButNotAtEachLine()
    {
        string refusal = StatusCode.L(StatusCode.CHAT_BANNED);
        FakeServer.Answer((ChatRoomWrite _) => new ChatRoomWrite.Result { status = StatusCode.CHAT_BANNED });
        FakeServer.Answer((ChatRoomKick _) => new ChatRoomKick.Result { status = StatusCode.CHAT_BANNED });

        Chat.SendPacketChatRoomWrite(new());
        // The pause gives a message time to appear, so that its absence means something.
        Pass(0.5);
        Assert.False(Sees(refusal));
        Chat.ChatRoomKick(new(), null);
        WaitFor(refusal);
    }

    [Theory]
    [InlineData(9, "Yara", 128)]
    [InlineData(0, "Elder Osric", 200)]
    [InlineData(-1, "", 200)]
    public void OnlyAPlayersLineIsCut(long senderID, string name, int length) => Assert.Equal(
        length, new ChatMessage(LOCAL, senderID, name, -1, -1, new string('x', 200), Color.White).text.Length);

    /// <summary>
    /// Commands of a later stage are allowed in the earlier ones too: dev also takes STAGE, and the
    /// editor takes all three even when the service is live.
    /// </summary>
    [Theory]
    [InlineData(true, "live", "EDITOR DEV STAGE")]
    [InlineData(false, "dev", "DEV STAGE")]
    [InlineData(false, "stage2", "STAGE")]
    [InlineData(false, "live", "")]
    public void ABuildAllowsItsOwnCommands(bool isEditor, string service, string allowed) => Assert.Equal(allowed,
        string.Join(' ', Enum.GetValues<CheatRule.Target>().Where(target => CheatRule.CheckTarget(target, isEditor, service))));

    static TChatRoomMessage Line(long sender, long at) => new() { sender_id = sender, sender_name = "Yara", created_at = at };
}
