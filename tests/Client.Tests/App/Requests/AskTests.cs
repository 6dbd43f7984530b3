/*
 * Pins down how a request behaves from the moment its owner asks until its outcome is reported.
 * Ask sends a ChangeName through an owner and notes in outcomes either the name asked for or
 * "failed", so the list tells which handlers ran and in what order. The tests then answer by hand
 * with Reply, let FakeServer answer by itself, or let time pass until the request gives up. The
 * second class repeats the failure case over a real loopback connection that is lost.
 */
namespace Orvane.Tests;

public sealed class AskTests : ScreenTest
{
    const string BagFull = "Your bag is full.", Silence = "The server does not answer.";

    readonly List<string> outcomes = [];
    readonly FakeServer server;

    public AskTests() => server = FakeServer;

    /// <summary>
    /// The options choose only the form of the notice, except AnyStatus: it hands even a refusal to
    /// the answer handler, hence "Ann" instead of "failed".
    /// </summary>
    [Theory]
    [InlineData(AskOptions.None, "failed", typeof(Popup_CenterLabel))]
    [InlineData(AskOptions.Alert, "failed", typeof(Popup_Alert))]
    [InlineData(AskOptions.Silent, "failed", null)]
    [InlineData(AskOptions.AnyStatus, "Ann", null)]
    public void ARefusalIsShownInTheWayAskedFor(AskOptions options, string outcome, Type? notice)
    {
        Ask(Shell, "Ann", options);
        Assert.True(Shell.isLoading);

        Reply(new ChangeName.Result { status = StatusCode.BAG_FULL });
        Pass(0.3);

        Assert.False(Shell.isLoading);
        Assert.Equal([outcome], outcomes);
        Assert.Equal(notice, Shell.topPopup?.GetType());
        Assert.Equal(notice != null, Sees(BagFull));
    }

    [Theory]
    [InlineData(AskOptions.None, true)]
    [InlineData(AskOptions.Background, false)]
    public void ATimeOutFailsAndLetsTheOwnerAskAgain(AskOptions options, bool isNoticed)
    {
        // OneAtATime makes the second Ask below meaningful: it would be dropped if the timed-out
        // request still counted as waiting, and the server would have received one request, not
        // two.
        Ask(Shell, "Ann", options | AskOptions.OneAtATime);
        Assert.Equal(isNoticed, Shell.isLoading);
        Assert.True(Shell.IsAsking<ChangeName>());

        Pass(Client.ReplySeconds + 0.3);

        Assert.Equal(["failed"], outcomes);
        Assert.Equal((false, isNoticed), (Shell.isLoading, Sees(Silence)));
        Ask(Shell, "Ann", AskOptions.OneAtATime);
        Assert.Equal(2, server.Received<ChangeName>().Count);
    }

    /// <summary>
    /// With a screen as owner, a different request replaces the waiting one: both are sent, but
    /// only "Bo" is answered. An equal one is not sent again unless EveryReply is set, and
    /// OneAtATime drops even a different one. With the Shell as owner both are answered, and Once
    /// holds back only an equal request.
    /// </summary>
    [Theory]
    [InlineData(true, AskOptions.None, "Ann", 1, "Ann")]
    [InlineData(true, AskOptions.None, "Bo", 2, "Bo")]
    [InlineData(true, AskOptions.OneAtATime, "Bo", 1, "Ann")]
    [InlineData(true, AskOptions.EveryReply, "Ann", 2, "Ann Ann")]
    [InlineData(false, AskOptions.None, "Bo", 2, "Ann Bo")]
    [InlineData(false, AskOptions.Once, "Bo", 2, "Ann Bo")]
    [InlineData(false, AskOptions.Once, "Ann", 1, "Ann")]
    public void AskingAgainWhileWaiting(bool isScreen, AskOptions options, string second, int sent, string answered)
    {
        IDestroyable owner = isScreen ? OpenScreen() : Shell;
        server.Answer((ChangeName _) => new ChangeName.Result());

        Ask(owner, "Ann", options);
        Ask(owner, second, options);
        Frames(2);

        Assert.Equal(sent, server.Received<ChangeName>().Count);
        Assert.Equal(answered, string.Join(' ', outcomes));
    }

    [Fact]
    public void AScreenBackFromItsPoolGetsNothingOfItsLastUse_ButARefusalIsStillShown()
    {
        var screen = OpenScreen();
        Ask(screen, "Ann");
        // A child of the screen asks too, because closing the screen has to silence the requests
        // of its parts as well.
        Ask(screen.Object.GetInChildren<Label>()!, "Bo");
        screen.Hide();
        Assert.Same(screen, OpenScreen());
        Ask(screen, "Ann");

        // The first two replies belong to the closed use of the screen, so their handlers stay
        // silent although the same object is open again. Only the third reply belongs to the new
        // use.
        Reply(new ChangeName.Result { status = StatusCode.BAG_FULL });
        Reply(new ChangeName.Result());
        Assert.Empty(outcomes);
        WaitFor(BagFull);

        Reply(new ChangeName.Result());
        Assert.Equal(["Ann"], outcomes);
    }

    /// <summary>
    /// The apply handler runs before the answer handler and does not depend on the screen. A late
    /// success therefore gives "failed applied": the time-out reports the failure, and the reply
    /// still changes the model. A late refusal adds no second "failed".
    /// </summary>
    [Theory]
    [InlineData(false, false, StatusCode.SUCCESS, "applied answered")]
    [InlineData(true, false, StatusCode.SUCCESS, "applied")]
    [InlineData(false, true, StatusCode.SUCCESS, "failed applied")]
    [InlineData(true, true, StatusCode.SUCCESS, "applied")]
    [InlineData(false, false, StatusCode.BAG_FULL, "failed")]
    [InlineData(false, true, StatusCode.BAG_FULL, "failed")]
    public void WhatAReplyChangesInTheModelCountsOnceWhateverHasBecomeOfTheScreen(bool isClosed, bool isLate, int status, string all)
    {
        SamplePlayer.LogInEmpty();
        var screen = OpenScreen();
        screen.Ask(
            new ChangeName(), _ => outcomes.Add("answered"), onFailed: () => outcomes.Add("failed"),
            apply: _ => outcomes.Add("applied"));
        if (isClosed)
            screen.Hide();
        if (isLate)
            Pass(Client.ReplySeconds + 1);

        Reply(new ChangeName.Result { status = status });
        Assert.Equal(all, string.Join(' ', outcomes));
    }

    [Fact]
    public void NoOtherCharacterGetsWhatAReplyChanges()
    {
        SamplePlayer.LogInEmpty();
        Shell.Ask(new ChangeName(), apply: _ => outcomes.Add("applied"));
        // The second login replaces the character that was playing when the request went out, so
        // the reply must no longer be applied.
        SamplePlayer.LogInEmpty();

        Reply(new ChangeName.Result());
        Assert.Empty(outcomes);
    }

    [Fact]
    public void AChatRequestGoesOnItsOwnConnection_AndOneThatIsDownFailsAfterTheCall()
    {
        // Without the diversion the world connection is down, while the chat request still reaches
        // the server. The failure comes a frame later and not inside Ask, so a caller is never
        // called back before its own call returns.
        WorldClient.Get().Diversion = null;

        Shell.Ask(new ChatRooms());
        Ask(Shell, "Ann");
        Assert.Empty(outcomes);
        Frames(1);

        Assert.IsType<ChatRooms>(Assert.Single(server.Unanswered));
        Assert.Equal(["failed"], outcomes);
    }

    static Popup_Alert OpenScreen() => Shell.ShowAlert(Popup_Alert.Type.OK, "A screen");

    void Ask(IDestroyable owner, string name, AskOptions options = AskOptions.None) =>
        owner.Ask(new ChangeName { name = name }, _ => outcomes.Add(name), options, () => outcomes.Add("failed"));
}

public sealed class AskConnectionTests : ConnectionTest
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ALostConnectionFailsARequestAtOnce(bool reconnects)
    {
        Connect();
        int failures = 0;
        // Only failures are counted here, so a second report at the time limit would show up as 2.
        Shell.Ask(new GetMailbox(), onFailed: () => failures++);

        // Connecting anew drops the old connection just as closing does, and a request waiting on
        // it has to fail in both cases.
        if (reconnects)
            World.Connect(LoopbackServer.Host, Server.Port);
        else
            World.CloseSilently();
        World.Pump();

        Assert.Equal(1, failures);
        Assert.Equal(["show 0", "hide"], Received.Take(2));
        Assert.Empty(Shell.popups);
        Pass(Client.ReplySeconds + 1);
        Assert.Equal(1, failures);
    }
}
