/*
 * Drives the platform manager against a scripted service, without screens. A test sets the codes
 * the service will answer with, calls the manager, steps the stage so that the answers arrive, and
 * then compares two records: `received`, the events published on the shell, and `service.Asked`,
 * the calls that reached the service. The service must be in place before the manager is used.
 */
using static Orvane.GameEventType;
using static Orvane.VPErrorCode;

namespace Orvane.Tests;

public class PlatformTests : StageTest, EventListener
{
    /// <summary>
    /// These two login codes are no plain failures: each leads to a further call, whose own code
    /// then decides how the login ends.
    /// </summary>
    const int Resolve = CODE_USING_VPSN_USER_NEED_RESOLVE, Recover = CODE_WITHDRAWAL_PROCESSING_BY_THE_USER;

    readonly ScriptedPlatform service;
    readonly List<GameEventType> received = [];

    public PlatformTests()
    {
        Kivo.Use(service = new());
        Shell.AddListener(this);
    }

    static PlatformManager Platform => PlatformManager.Get();

    void EventListener.HandleEvent(GameEvent e) => received.Add(e.type);

    [Theory]
    [InlineData(0, 0, 0, 0, KIVO_GET_USER_INFO_SUCCESS)]
    [InlineData(77, 0, 0, 0, KIVO_LOGIN_CANCEL)]
    [InlineData(Resolve, 0, 0, 0, KIVO_GET_USER_INFO_SUCCESS)]
    [InlineData(Resolve, 0, 77, 0, KIVO_LOGIN_CANCEL)]
    [InlineData(Recover, 0, 0, 0, KIVO_ACCOUNT_RECOVER_FAILED)]
    [InlineData(Recover, Resolve, 0, 0, KIVO_GET_USER_INFO_SUCCESS)]
    [InlineData(Recover, 77, 0, 0, KIVO_LOGIN_CANCEL)]
    [InlineData(0, 0, 0, NotLoggedIn, KIVO_LOGIN_FAILED_AUTH_CRASH_ERROR)]
    [InlineData(0, 0, 0, 77, KIVO_LOGIN_FAILED_UNSTABLE_NETWORK)]
    public void EveryLoginEndsInOneEvent(int login, int recover, int resolve, int user, GameEventType end)
    {
        // In the row with `Recover` and `Resolve` the login answers the first, recovering answers
        // the second, and resolving and the user query answer 0, so three answers are passed
        // before the one success event.
        service.LoginCode = login;
        service.RecoverCode = recover;
        service.ResolveCode = resolve;
        service.UserCode = user;

        Platform.LoginKivo(funnel: true);
        Stage.Step();

        Assert.Equal([end], received);
        // The SNS id is set with a success alone, so no other ending may leave one behind.
        Assert.Equal(end == KIVO_GET_USER_INFO_SUCCESS, Shell.GetSNSID() != "");
    }

    [Fact]
    public void ALoginWaitsUntilThePlatformIsEnteredAndOnlyThePlayersOwnCounts()
    {
        service.EnterCode = 77;
        // This login stays pending while entering fails, and not even its funnel step is sent.
        // After the reset it is carried out, which makes the first of the two success events.
        Platform.LoginKivo(funnel: true);
        Stage.Step(3);
        Assert.Empty(service.Asked);

        service.EnterCode = Success;
        Platform.ResetKivo();
        Stage.Step();
        Platform.LoginKivo(funnel: false);
        Stage.Step();

        Assert.Equal([KIVO_GET_USER_INFO_SUCCESS, KIVO_GET_USER_INFO_SUCCESS], received);
        // The steps appear once although two logins succeeded, because the second was made with
        // `funnel: false`.
        Assert.Equal(["FTUE_06_Login", "FTUE_07_Login_Complete"], service.Asked);
        Assert.Equal(("VARKEL_COM", "KO_KR"), (Platform.GetKivoLoginTypeString(), Platform.GetLocale()));
    }

    [Fact]
    public void LeavingTheGameForgetsTheAccountButOnlyWhenThereIsOne()
    {
        // Nobody is logged in yet, so this call must publish nothing; the single unregister event
        // below belongs to the second call.
        Platform.LeaveGameKivo();
        Platform.LoginKivo(funnel: false);
        Stage.Step();
        Platform.LeaveGameKivo();
        Stage.Step();

        Assert.Equal([KIVO_GET_USER_INFO_SUCCESS, KIVO_ACCOUNT_UNREGISTER], received);
        Assert.Equal(("", null, false), (Shell.GetSNSID(), Shell.GetVPToken(), Platform.IsLoginKivo()));
    }

    [Theory]
    [InlineData(null, VKPLoginResultType.Link, "")]
    [InlineData(77, VKPLoginResultType.Link, "closed")]
    [InlineData(0, VKPLoginResultType.Link, "KIVO_ACCOUNT_LINKED linked")]
    [InlineData(0, VKPLoginResultType.Change, "KIVO_ACCOUNT_CHANGED changed")]
    [InlineData(0, VKPLoginResultType.Login, "")]
    public void OnlyAGuestCanLinkAnAccount(int? code, VKPLoginResultType choice, string outcome)
    {
        // With a choice set, the service calls itself a guest. A null code leaves it a non-guest,
        // and then linking does nothing.
        service.GuestsChoice = code == null ? null : new(code.Value, choice);
        string told = "";

        // The callback would write `changed` when both flags are false, so the empty outcome for
        // `Login` shows that it was not called at all.
        Platform.LinkAccountKivo((closed, linked) => told = closed ? "closed" : linked ? "linked" : "changed");
        Stage.Step();

        Assert.Equal(outcome, $"{string.Join(' ', received)} {told}".Trim());
    }

    [Theory]
    [InlineData("a,b", "_v", "a_h b_h end")]
    [InlineData("a", "", "a end")]
    [InlineData("a,,b", null, "a")]
    public void PlacementsRunInTurnAndAnEmptyNameStopsThem(string names, string? portrait, string asked)
    {
        // In this landscape window `_h` is added to the names, but only if a portrait suffix is
        // given: an empty one leaves `a` bare. An empty name ends the run without the closing
        // callback, so neither `b` nor `end` follows.
        Platform.ShowPlacementArray(names.Split(','), "_h", portrait, () => service.Asked.Add("end"));
        Stage.Step();

        Assert.Equal(asked, string.Join(' ', service.Asked));
    }

    [Theory]
    [InlineData(1280, 0, "banners 7")]
    [InlineData(400, 1, "banners 8")]
    public void ABannerOfTheWindowsFormEndsOnceWhetherThereIsNoneOrItFails(int width, int banners, string asked)
    {
        Window.Size = new(width, 720);
        // The step lets the new size take effect before the banner group is picked: 1280 by 720
        // asks for group 7, 400 by 720 for group 8.
        Stage.Step();
        service.Banners.AddRange(Enumerable.Repeat(new VKPKivoBanner(1, "", ""), banners));

        Platform.ShowBanner(7, 8, null, () => service.Asked.Add("end"));
        Stage.Step();

        Assert.Equal([asked, "end"], service.Asked);
    }

    [Fact]
    public void TheOfferwallHearsAFunnelStepOnceAndThePlatformAlways()
    {
        Stage.Local<Offerwall>(() => new RecordingOfferwall(service.Asked));

        Platform.SendFunnel("step");
        Platform.SendFunnel("step");

        // The platform comes first in each call, and the repeated step reaches it alone.
        Assert.Equal(["step", "Funnel step", "step"], service.Asked);
    }

    [Theory]
    [InlineData(9, 10, "LV10 LevelUp_10")]
    [InlineData(98, 100, "LV99E LevelUp_100")]
    [InlineData(100, 101, "LevelUp_101")]
    [InlineData(5, 5, "")]
    public void ALevelUpIsReported(int from, int to, string asked)
    {
        Shell.MyPlayer = new(
            new LoginResult { player = new() { @public = new() { level = from }, gameBag = new() { capacity = 1 } } });
        // Setting the player up may already have asked for something, so only what the update
        // causes is counted.
        service.Asked.Clear();

        WorldClient.Get().AddDeserializeHandlePacket(
            Packet.Of(new PlayerUpdated { player = new() { @public = new() { level = to } } }));
        WorldClient.Get().Pump();

        // A jump from 98 to 100 passes 99 and so still reports `LV99E`, while `LevelUp_` carries
        // the level that was reached. An unchanged level reports nothing.
        Assert.Equal(asked, string.Join(' ', service.Asked));
    }

    sealed class RecordingOfferwall(List<string> diary) : Offerwall
    {
        public override void TrackEvent(string category, string name, long value) => diary.Add($"{category} {name}");
    }
}
