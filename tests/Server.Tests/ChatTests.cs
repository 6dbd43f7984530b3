/*
 * Checks who hears a line on each way of talking: nearby, party, whisper and megaphone. Three
 * talkers stand in the town and Farrel in the village, so his name tells whether a line left its
 * field. Each test sends through the world or the chat connection, often with a forged sender, and
 * WhoHeard then sums up both inboxes of all four.
 */
namespace Orvane.Tests;

public sealed class ChatTests : ChatServerTest
{
    readonly Talker ann, bob, cy, far;

    public ChatTests()
    {
        ann = Join("Ann", Town);
        bob = Join("Bob", Town);
        cy = Join("Cyra", Town);
        far = Join("Farrel", Village);
    }

    [Fact]
    public void ANearbyLineIsStampedAndBoundedAndStaysOnItsField()
    {
        cy.World.Request<BlockChat.Result>(new BlockChat { targetID = ann.ID });
        // This is 129 UTF-16 units, the emoji being the last two. What arrives has 127: the emoji
        // is dropped whole instead of being cut in half, and the line break becomes a space.
        string text = "a\nb" + new string('c', 124) + "😀";
        ann.World.Send(new Say { text = text, chat_message_type = 1, player_id = bob.ID, player_name = "Bob", typing = true });
        foreach (int channel in new[] { ChatMessageType.MEGAPHONE, ChatMessageType.SYSTEM, ChatMessageType.PARTY })
            ann.World.Send(new Say { text = "forged", chat_message_type = channel });

        // Cyra has blocked Ann and Farrel is on another field. Ann hears herself.
        Assert.Equal("Ann Bob", WhoHeard());
        var line = Assert.Single(bob.World.Inbox.OfType<Say>());
        Assert.Equal((ann.ID, "Ann", false), (line.player_id, line.player_name, line.typing));
        Assert.Equal("a b" + new string('c', 124), line.text);
    }

    [Fact]
    public void APartyLineReachesTheMembersWhateverItsTargets()
    {
        PlayerOf(ann).PartyID = 7;
        PlayerOf(far).PartyID = 7;
        bob.Chat.Send(new MessageParty { partyID = 7, message = "intruder", targets = { ann.ID } });
        // Zero is also Bob's own PartyID, but it must not join all who have no party into one.
        bob.Chat.Send(new MessageParty { partyID = 0, message = "to all without a party" });
        Assert.Equal("", WhoHeard());

        ann.Chat.Send(new MessageParty { partyID = 7, message = "ours", targets = { bob.ID } });
        Assert.Equal("Ann Farrel", WhoHeard());
    }

    [Fact]
    public void AWhisperReachesItsTargetAloneInTheSendersOwnName()
    {
        Assert.Equal(StatusCode.SUCCESS, Whisper(far.ID));
        // Asked before Take, which removes the message from the inbox.
        Assert.Equal("Farrel", WhoHeard());
        var message = far.Chat.Take<ChatWhispered>().message!;
        Assert.Equal((ann.ID, "Ann"), (message.sender_id, message.sender_name));
    }

    [Theory]
    [InlineData("self", StatusCode.CANNOT_WHISPER_SELF)]
    [InlineData("own off", StatusCode.SENDER_WHISPER_DISABLED)]
    [InlineData("their off", StatusCode.FAILED)]
    [InlineData("blocked", StatusCode.FAILED)]
    [InlineData("away", StatusCode.NOT_FOUND_CHAT)]
    [InlineData("banned", StatusCode.CHAT_BANNED)]
    public void ARefusedWhisperReachesNobody(string reason, int status)
    {
        if (reason.EndsWith("off"))
            (reason == "own off" ? ann : bob).World.Send(new ToggleOption { key = "whisper", value = false });
        if (reason == "blocked")
            bob.World.Send(new BlockChat { targetID = ann.ID });
        if (reason == "away")
            bob.World.Send(new Logout());
        Switches.ChatBanNotice = reason == "banned" ? "Quiet." : null;
        // The preparations go over the world connection and the whisper over the chat one, so
        // without this wait the whisper could overtake them.
        Server.Settle();

        Assert.Equal(status, Whisper(reason == "self" ? ann.ID : bob.ID));
        Assert.Equal("", WhoHeard());
    }

    [Fact]
    public void AMegaphoneIsPaidForAndItsReceiptIsGoodOnceForItsBuyer()
    {
        // Trades whatever gold Ann has for exactly 150, enough for one megaphone at 100 but not
        // for two.
        Server.With("Ann", player => new Exchange(player).Pay(1, player.CountOf(1)).Give(1, 150).Commit());
        ann.World.Send(new MessageWorldInChannel { message = "Hear ye", color = 0xFF112233 });
        ann.World.Send(new MessageWorldInChannel { message = "Too poor now" });
        var receipt = ann.World.Take<MessageWorldInChat>();
        Assert.Equal((50, 0), (Gold(), ann.World.Inbox.OfType<MessageWorldInChat>().Count()));
        // Bob's try is ignored and does not use the receipt up, as Ann's succeeds afterwards.
        bob.Chat.Send(receipt);
        Assert.Equal("", WhoHeard());

        receipt.message = "Something else";
        ann.Chat.Send(receipt);
        ann.Chat.Send(receipt);
        Assert.Equal("Ann Bob Cyra Farrel", WhoHeard());
        // One line from two sends, with the text that was paid for and not the altered one. The
        // colour has lost its top byte.
        var line = Assert.Single(far.Chat.Inbox.OfType<Say>());
        Assert.Equal(("Hear ye", 0x112233), (line.text, line.color));

        long Gold() => Server.With("Ann", player => player.CountOf(1));
    }

    int Whisper(long target) => ann.Chat.Request<ChatWhisper.Result>(new ChatWhisper
    {
        target_player_id = target,
        message = new() { text = "psst", sender_id = cy.ID, sender_name = "Cyra" },
    }).status;

    /// <summary>
    /// Names come in a fixed order, so results compare as plain text. A Say without a positive
    /// player_id does not count, and nothing is cleared, so earlier lines count again.
    /// </summary>
    string WhoHeard()
    {
        Server.Settle();
        return string.Join(' ',
            from talker in new[] { ann, bob, cy, far }
            where talker.World.Inbox.Concat(talker.Chat.Inbox).Any(record => record is Say { player_id: > 0 } or ChatWhispered)
            select talker.Name);
    }

    /// <summary>
    /// Only for a talker who is in the world, as Player is taken to be set.
    /// </summary>
    Player PlayerOf(Talker talker) => Server.Characters.Find(talker.ID)!.Player!;
}
