/*
 * Follows the party windows through what the player does and what the server answers: editing,
 * removing, voting, finding, inviting and matching. OpenWindow joins a sample party and shows its
 * window, and TypeLevel edits the level there. Requests are checked in FakeServer, whose answers
 * are either registered beforehand with Answer or given at a chosen moment with Reply. The second
 * way lets a test look at the state while a request is still open.
 */
namespace Orvane.Tests;

public sealed class PartyScreenTests : ScreenTest
{
    readonly MyPlayer me;

    public PartyScreenTests() => me = SamplePlayer.LogIn();

    [Fact]
    public void ATypedLevelIsLoweredToTheLowestMemberAndARefusalLeavesTheWindowAsItWas()
    {
        // Every edit is refused, so the level and password on screen must stay at 20 and 4821
        // whatever was asked for.
        FakeServer.Answer((PartyEdit _) => new PartyEdit.Result { status = StatusCode.FAILED });
        var party = OpenWindow();

        TypeLevel("30");
        var edit = Assert.Single(FakeServer.Received<PartyEdit>());
        // An edit carries all settings and not only the changed one, so the password and the map
        // go along with the lowered level.
        Assert.Equal((party.players.Min(member => member.@public!.level), "4821", 1104),
            (edit.min_level, edit.secret, edit.objective_map_id));

        Click("Public");
        Pass(0.5);
        Assert.True(Sees("20") && Sees("Password: 4821"));
    }

    /// <summary>
    /// An empty field is dropped silently, while 0 and a level above the player's own bring a
    /// complaint. None of them may reach the server.
    /// </summary>
    [Theory]
    [InlineData("", null)]
    [InlineData("0", "1 or more")]
    [InlineData("33", "above your own")]
    public void AnUnfitLevelIsNotSent(string typed, string? complaint)
    {
        Assert.Empty(FakeServer.Received<PartyEdit>());
        OpenWindow();
        TypeLevel(typed);
        if (complaint != null)
            WaitFor(complaint);
        Assert.Empty(FakeServer.Received<PartyEdit>());
    }

    [Fact]
    public void AnEditKeepsWhatTheOneBeforeItHasAskedFor()
    {
        Assert.Empty(FakeServer.Received<PartyEdit>());
        OpenWindow();

        // The click ends the typing, and the server has said nothing to the level yet.
        TypeLevel("12", ending: null);
        Click("Public");
        Pass(0.2);
        // The second edit still carries level 12. Built from the party as last confirmed, it would
        // have sent the old level 20 along with the empty password.
        Assert.Equal([(12, "4821"), (12, "")], FakeServer.Received<PartyEdit>().Select(edit => (edit.min_level, edit.secret)));
    }

    [Fact]
    public void AMarkDoesNotOutlastItsMember()
    {
        // The clone lets a member be taken out of the message without touching the party that the
        // window is using.
        var party = WireCodec.Clone(OpenWindow());
        Click("Remove");
        Click(party.players[1].@public!.name);
        party.players.RemoveAt(1);
        Receive(new PartyUpdated { party = party });

        // The first click on this button started the marking. The second would send the marked
        // members, but the only one marked has left, so there is nothing to send.
        Click("Remove");

        Assert.Empty(FakeServer.Received<RequestKickParty>());
    }

    [Fact]
    public void AnUnansweredVoteSaysNoOnceAfterElevenSeconds()
    {
        Assert.Empty(FakeServer.Received<ReplyKickParty>());
        // The vote lasts eleven seconds. At 10.5 the rest of half a second reads "0s" although the
        // vote is still open, and at 13.5 it has been over for a while, which would reveal a
        // second answer. The party event in between must not answer it either.
        Popup_KickParty.Show("Remove Yara?", 7);
        Shell.DispatchEvent(GameEventType.MY_PARTY_UPDATED);
        Pass(10.5);
        Assert.True(Sees("0s"));
        Pass(3);
        var answer = Assert.Single(FakeServer.Received<ReplyKickParty>());
        Assert.Equal((7, false), (answer.playerID, answer.accept));
    }

    [Fact]
    public void TheFinderListsWhatCanBeJoinedFirstAndReportsARequestThatBroughtNothing()
    {
        var listed = SampleParties.Listed();
        // One party gets a password and the first member of another goes offline, which affects
        // what can be joined at once. The request has to hold exactly the three ids expected
        // below, in that order.
        listed.party[3].secret = "1234";
        listed.party[4].players[0].party!.isOnline = false;
        FakeServer.Answer((PartySearch _) => listed);
        FakeServer.Answer((RequestJoinParties _) => new RequestJoinParties.Result());
        Shell.ShowPopup<Popup_JoinParty>();
        WaitFor("Muddy Boots");

        Click("Ask all");
        WaitUntilGone("Ask to join");
        // The parties have been asked already, so a second press must not send another request.
        Click("Ask all");

        var asked = Assert.Single(FakeServer.Received<RequestJoinParties>()).ids;
        Assert.Equal(["Muddy Boots", "Early Larks", "Silver Herons"],
            asked.Select(id => listed.party.Find(one => one.id == id)!.name));
        WaitFor("None of the parties has let you in", seconds: 11);
        Assert.False(Sees("Asked"));
    }

    [Fact]
    public void AFullPartySaysSoAndIsNotAsked()
    {
        Assert.Empty(FakeServer.Received<PartyJoin>());
        FakeServer.Answer((PartySearch _) => SampleParties.Listed());
        Shell.ShowPopup<Popup_JoinParty>();
        WaitFor("Full");

        Click("Hungry Badgers");
        WaitFor("The party is full");
        Click("Send");

        Assert.Empty(FakeServer.Received<PartyJoin>());
    }

    [Fact]
    public void AnInvitationWithoutAPartyMakesOneFirst()
    {
        Assert.Empty(FakeServer.Received<PartyCreate>());
        // The player has no party yet. The invitation is held back until the reply to PartyCreate
        // arrives, so InviteParty is looked for both before and after it.
        me.PartyInvite("Yara");
        Pass(0.2);
        Assert.Empty(FakeServer.Received<InviteParty>());

        Reply(new PartyCreate.Result());
        Pass(0.2);

        Assert.Equal("Yara", Assert.Single(FakeServer.Received<InviteParty>()).playerName);
    }

    [Fact]
    public void MatchingForARaidSearchesStopsAndClosesWhenTheServerRefuses()
    {
        const long Map = 1301;
        // The answer below reads this variable when it is called, so setting it to FAILED later
        // changes the reply to the next search.
        int status = StatusCode.SUCCESS;
        FakeServer.Answer((GetPartyMatchingInfo _) => new GetPartyMatchingInfo.Result());
        FakeServer.Answer((CancelPartyMatching _) => new CancelPartyMatching.Result());
        FakeServer.Answer((StartPartyMatching _) =>
            new StartPartyMatching.Result { status = status, startedAt = (long)GameTime.Get().NowSeconds - 65 });
        Popup_PartyMatching.Show(Room.Mode.PARTY_RAID, Map);

        Click("Start searching");
        // The search is said to have begun 65 seconds ago, which is 01:05. Waiting for 01:06 also
        // shows that the clock goes on.
        WaitFor("01:06", seconds: 3);
        var asked = Assert.Single(FakeServer.Received<StartPartyMatching>());
        Assert.Equal((PartyMatchingType.INSTANCE_MAP, Room.Mode.PARTY_RAID, Map), (asked.type, asked.mode, asked.mapID));
        Click("Stop");
        WaitUntilGone("Searching…");

        status = StatusCode.FAILED;
        Click("Start searching");
        WaitUntilGone("Find a party");
    }

    /// <summary>
    /// Returns the party that was joined, so that tests can compare with its members or send a
    /// changed clone of it.
    /// </summary>
    TParty OpenWindow()
    {
        var party = SampleParties.Join();
        PartyScreens.ShowOwn();
        Pass(0.5);
        return party;
    }

    /// <summary>
    /// Clicks the level by its text and deletes two characters from the end, so it works only while
    /// the level shown is 20. With a null ending the field is left in the middle of typing.
    /// </summary>
    void TypeLevel(string text, Key? ending = Key.Enter)
    {
        Click("20");
        Press(Key.End, Key.Backspace, Key.Backspace);
        Type(text);
        if (ending is { } key)
            Press(key);
        Pass(0.2);
    }
}
