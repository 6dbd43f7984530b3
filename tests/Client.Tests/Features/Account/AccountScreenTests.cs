/*
 * Feeds chosen figures to the server, channel, character and login windows and reads back what
 * they show or store. The tests on marks pass data straight to a window's Show and compare through
 * MarksShown. The character tests register answers on FakeServer before opening the window, since
 * opening it asks for the list. The login tests work on LoginState, Shell and the preferences, and
 * check what is left there.
 */
using System.Text.Json;

namespace Orvane.Tests;

/// <summary>What the lists make of figures that the practice server never sends.</summary>
public class AccountScreenTests : ScreenTest
{
    /// <summary>
    /// MarksShown drops every text that is not in this array, so a mark missing here would go
    /// unnoticed in the results.
    /// </summary>
    static readonly string[] Marks = ["Plenty of room", "Busy", "Full", "New", "Recommended", "No new characters"];

    /// <summary>
    /// A popularity of 0.9 is still Busy and 0.91 is Full, even when sent as a string. Tags are
    /// neither trimmed nor matched in lower case: "NEW,RECOMMEND" shows Recommended, but the space
    /// in "NEW, RECOMMEND" leaves New. Without a limit, 500 created players close nothing; 3 of 3
    /// does.
    /// </summary>
    [Theory]
    [InlineData("""{ "popularity": 0.3, "tags": "new", "created_players": 500 }""", "Plenty of room")]
    [InlineData("""{ "popularity": 0.9, "tags": "NEW,RECOMMEND" }""", "Recommended, Busy")]
    [InlineData("""{ "popularity": "0.91", "tags": "NEW, RECOMMEND" }""", "New, Full")]
    [InlineData("""{ "limit_creation_players": 3, "created_players": 3 }""", "Plenty of room, No new characters")]
    public void AServerGroupIsMarkedByItsFigures(string entry, string marks)
    {
        var list = Shell.ShowPopup<Popup_Servers>();
        ServerGroupInfo[] groups = [new(new LobbyReply(JsonElement.Parse(entry)))];

        list.Show(groups);
        // The second call must replace the rows of the first; if it added to them, each mark would
        // be read twice.
        list.Show(groups);

        Assert.Equal(marks, MarksShown());
    }

    /// <summary>
    /// The load is players divided by the maximum: 18/20 = 0.9 is already Full here, 12/20 = 0.6 is
    /// Busy and 11/20 = 0.55 is neither. A maximum of zero must not break the division: nobody is
    /// room, one player is Full.
    /// </summary>
    [Theory]
    [InlineData(18, 20, "Full")]
    [InlineData(12, 20, "Busy")]
    [InlineData(11, 20, "Plenty of room")]
    [InlineData(0, 0, "Plenty of room")]
    [InlineData(1, 0, "Full")]
    public void AChannelIsMarkedByItsLoad(int players, int most, string mark)
    {
        Shell.ShowPopup<Popup_Channels>().Show(new() { channels = { new TRoomStub { players = players, maxPlayers = most } } });

        Assert.Equal(mark, MarksShown());
    }

    [Fact]
    public void AFriendCountsOnlyWhereBothNumbersOfTheChannelMatch()
    {
        var own = new TRoomStub { serverChannelID = 1, roomChannelID = 2 };
        var list = new GetChannels.Result { myChannel = own, channels = { own } };
        // Two of the four places equal (1, 2). Comparing just the server number, or just the room
        // number, would count three.
        list.onlineFriends.AddRange(new[] { (1, 2), (1, 2), (2, 2), (1, 1) }
            .Select(place => new TPlayer { friend = new() { server_channel_id = place.Item1, room_channel_id = place.Item2 } }));

        Shell.ShowPopup<Popup_Channels>().Show(list);

        Pass(0.5);
        Assert.Equal(["2", "2"], Texts.Where(text => int.TryParse(text, out _)));
    }

    [Fact]
    public void ACharacterBehindAnEmptySlotJoinsAsItself()
    {
        var maren = Popup_AccountsSample.Character("Maren", 98, isMale: false);
        // The empty player keeps its place in the list, so Maren sits at index 1, and that index
        // is what LoginSlot must hold after Play.
        FakeServer.Answer((GetAccounts _) => new GetAccounts.Result { players = { new TPlayer(), maren } });
        Shell.ShowPopup<Popup_Accounts>();
        WaitFor("Maren");
        Assert.False(Sees("Zodiac"));

        Click("Play");

        Assert.Equal((1, maren.id), (LoginState.LoginSlot, LoginState.PlayerID));
    }

    [Fact]
    public void ACharacterCanBeMadeAfterTheLastOneHasGoneWhileItWasManaged()
    {
        var tobin = Popup_AccountsSample.Character("Tobin", 42, isMale: true, deleteAt: (long)GameTime.Get().NowSeconds + 5);
        bool isGone = false;
        // The answer reads isGone when a request arrives, so setting it between the clicks changes
        // the next list without registering a new answer. From then on the slot comes back empty.
        FakeServer.Answer((GetAccounts _) => new GetAccounts.Result { players = { isGone ? new TPlayer() : tobin } });
        FakeServer.Answer((CancelDeleteAccount _) => new CancelDeleteAccount.Result { status = StatusCode.BAD_REQUEST });
        Shell.ShowPopup<Popup_Accounts>();
        WaitFor("Tobin");
        Click("Manage");
        isGone = true;
        Click("Keep");
        Click("Keep");

        Click("New character");

        WaitFor("Check name");
    }

    [Fact]
    public void OnlyAnotherCharacterAnnouncesItselfAndOnlyOnce()
    {
        LoginState.OnLogin(0, playerID: 7);
        LoginState.OnLogin(1, playerID: 8);
        // Going from player 7 to player 8 leaves one callback. Running it empties the list, and a
        // further login as 8 must not fill it again.
        Assert.Single(Shell.ServerChangeCallback!.GetInvocationList());
        Shell.RunServerChangeCallback();

        LoginState.OnLogin(1, playerID: 8);

        Assert.Null(Shell.ServerChangeCallback);
    }

    [Fact]
    public void AKindOfLoginThatDoesNotAnswerCanBeLeftForAnother()
    {
        // A leftover id must be overwritten by the guest login, or GetSNSID would still return
        // "stale" at the end.
        Stage.Preferences.Set(Constants.Key.SNS_ID, "stale");
        Shell.ShowPopup<Popup_Login>();
        Click("With a store account");
        // The store login gets no answer, so the wait of 11 has to outlast the window's own
        // patience before "Try again" appears.
        Click(WaitFor("Try again", 11).At);

        Click("As a guest");
        WaitFor("A guest's characters");
        Shell.GetPopup<Popup_Alert>()!.OnOK();

        Assert.Equal(("GUEST", LoginType.GUEST), (Shell.GetSNSID(), Stage.Preferences.GetInt(Constants.Key.LOGIN_TYPE)));
        Assert.IsType<Popup_Servers>(Assert.Single(Shell.popups));
    }

    string MarksShown()
    {
        Pass(0.5);
        return string.Join(", ", Texts.Where(Marks.Contains));
    }
}
