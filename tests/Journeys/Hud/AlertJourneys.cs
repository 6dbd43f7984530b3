/*
 * Raises alerts from the server, answers them by button, by key or not at all, and checks both
 * what the screen shows and which packets reached the server. The constructor runs before each
 * test case, so all of them start in the world after four seconds of play. An alert comes either
 * from a `//alert` command or from the Alert helper, which pushes a hand-built packet whose kind
 * and arguments the test chooses. Received then tells what the client sent back.
 */
using static Orvane.Tests.StarterMaps;
using static Orvane.Wire.AlertType;

namespace Orvane.Tests;

public class AlertJourneys : FieldJourney
{
    public AlertJourneys()
    {
        EnterWorld();
        Pass(4);
    }

    [Fact]
    public void TheServersQuestionsAreAnswered()
    {
        Command("//alert question");
        Click("OK");
        WaitFor("You answered: yes");

        Command("//alert passing");
        Click("Decline");
        WaitFor("You answered: no");

        Command("//alert input");
        WaitFor("What is the password?");
        Type("lantern");
        Press(Key.Enter);
        WaitFor("You answered: lantern");
    }

    [Fact]
    public void AnAnswerCountsOnceAndOnlyForAQuestionThatWasAsked()
    {
        Command("//alert question");
        Click("OK");
        WaitFor("You answered");
        // The first reply has to leave the screen, or the last check would find it and not a new
        // one.
        WaitUntilGone("You answered");

        // Single also proves that the click sent exactly one result.
        long id = Received.OfType<AlertResult>().Single().id;
        // Two forged answers follow: one repeats the id already answered, the other uses the next
        // id. Neither may bring up the reply again.
        WorldClient.Get().SendPacket(new AlertResult { id = id, result = true });
        WorldClient.Get().SendPacket(new AlertResult { id = id + 1, result = true });
        Pass(0.5);
        Assert.False(Sees("You answered"));
    }

    [Fact]
    public void TheSameNoticeTwiceTakesItBack()
    {
        Alert(NORMAL, "The gates close soon.");
        WaitFor("The gates close soon.");
        Alert(NORMAL, "The gates close soon.");
        WaitUntilGone("The gates close soon.");
    }

    /// <summary>
    /// The arguments add a second line to the text: "3 5" shows the 5 as hours, "-1 0" reads as
    /// permanent, and "soon", which is no number, leaves the text alone.
    /// </summary>
    [Theory]
    [InlineData("-1 0", "Banned.\npermanently banned")]
    [InlineData("3 5", "Banned.\n5 hours left")]
    [InlineData("soon", "Banned.")]
    public void ABanSaysHowLongItLasts(string args, string shown)
    {
        Alert(BANNED, "Banned.", args);
        Assert.Equal(shown, WaitFor("Banned.").Text);
    }

    [Fact]
    public void MalformedAndIgnoredAlertsOpenNothing()
    {
        (int Kind, string Args)[] alerts =
        [
            (INVITE_CLAN, "x"), (INVITE_ROOM, "5"), (INPUT, ""), (INPUT, "Title many"), (BUY_ITEM, ""), (INVITE_PARTY, "0"),
            (VOTE_KICK_PARTY, "-1"), (VOTE_PARTY_ENTER_GAME, "13"), (JOIN_QUEST_FIELD, "1 2"), (JOIN_TO_PARTY_MASTER, "1 999999"),
            (REQUEST_JOIN_PARTY, "1"), (INVITE_HOUSING_FIELD, "1"), (REQUEST, "1"), (FOUND_ITEM, ""),
        ];
        foreach (var (kind, args) in alerts)
        {
            // No popup is closed between turns, so the count has to stay at zero throughout; the
            // message names the pair that broke it.
            Alert(kind, "Odd.", args);
            Assert.True(Shell.popups.Count == 0, $"Alert {kind} with \"{args}\" opened a screen.");
        }
    }

    [Fact]
    public void AnInvitationToARoomIsTakenWithItsSecret()
    {
        Alert(INVITE_ROOM, "Come in.", "987654 sesame");
        Click("Accept");
        WaitUntil(() => Received.OfType<RequestJoinRoom>().Any(request => request is { id: 987654, secret: "sesame" }));
        WaitUntil(() => !Shell.isLoading);
    }

    [Fact]
    public void TheMastersCallIsDeniedWhenNobodyAnswers()
    {
        Server.Switches.Ignore<Deny_CallPartyPlayerToMaster>();
        Alert(JOIN_TO_PARTY_MASTER, "Come!", $"1 {Meadow}");
        WaitFor("Place: The Greenreach");
        // Nobody clicks, so the denial must go out by itself within eleven seconds.
        WaitUntil(() => Received.OfType<Deny_CallPartyPlayerToMaster>().Any(), 11);
        WaitUntilGone("Come!");
    }

    [Fact]
    public void DecliningAllClosesEveryRequestToJoin()
    {
        Alert(REQUEST_JOIN_PARTY, "Oda asks.", "1 2");
        Alert(REQUEST_JOIN_PARTY, "Bram asks.", "1 3");
        Click("Decline all requests");
        // Accept, clicked after "Decline all requests", must lead to "Decline all" and not to an
        // acceptance: both popups close and no AcceptJoinParty is sent.
        Click("Accept");
        Click("Decline all");
        Frames(2);
        Assert.Empty(Shell.popups);
        Assert.Empty(Received.OfType<AcceptJoinParty>());
    }

    void Alert(int kind, string text, string args = "")
    {
        // Arguments are cut at spaces and empty pieces dropped, so "" gives no arguments, "1 2"
        // gives two, and a single argument cannot hold a space.
        var alert = new Alert { type = kind, text = text };
        alert.args.AddRange(args.Split(' ', StringSplitOptions.RemoveEmptyEntries));
        Push(alert);
    }
}
