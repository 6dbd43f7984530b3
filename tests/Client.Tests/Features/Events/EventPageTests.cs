/*
 * Covers the event window: scores fetched from a web service, claims of rewards, packages and
 * scrolling. Each test starts with sample achievements, a linked account 7 and a local WebStub in
 * place of the score service, and Dispose puts the shared address back. Most tests set mission
 * states first, then call Open, which serves one running event and selects it. After that they
 * click and examine the requests that FakeServer or the stub received.
 */
using System.Text;

namespace Orvane.Tests;

public sealed class EventPageTests : ScreenTest
{
    const int PlayTime = 2, FirstMinute = 60_000, Steps = 12, Trial = 910011, Gate = 910014;

    /// <summary>
    /// Config is shared by the whole process, so the address is kept here before the constructor
    /// replaces it and is restored in Dispose.
    /// </summary>
    readonly string usualAddress = Config.eventScoresURL;
    readonly WebStub service = new(static _ => []);

    public EventPageTests()
    {
        SampleAchievements.LogIn();
        Shell.SetSNSInfo(42, "token", "code", 7);
        Config.eventScoresURL = service.Address + Config.EventScoresPath;
    }

    public override void Dispose()
    {
        Config.eventScoresURL = usualAddress;
        service.Dispose();
        base.Dispose();
    }

    /// <summary>
    /// Mission 910361 is already rewarded and 910362 is still open, so only a score of at least 1
    /// for farshore-2 asks the server to settle. A score for another rule, or an answer that cannot
    /// be read, asks nothing.
    /// </summary>
    [Theory]
    [InlineData("""{"scores":[{"score":0,"ruleId":"farshore-2"},{"score":1,"ruleId":"other"}]}""", false)]
    [InlineData("""{"scores":[{"score":1,"ruleId":"farshore-2"}]}""", true)]
    [InlineData("""{"scores":7}""", false)]
    [InlineData("nothing", false)]
    public void TheServerIsAskedToSettleOnlyWhatTheServiceHasScored(string answer, bool isAsked)
    {
        service.Answer = _ => Encoding.UTF8.GetBytes(answer);
        SetState(910361, AchievementState.GOT_REWARD);
        SetState(910362, AchievementState.DOING);
        Open(Gate);
        // Both conditions are needed: before the request starts, the number under way is 0 as
        // well.
        WebStub.StepUntil(() => !service.Requests.IsEmpty && HttpExchange.CountUnderWay(service.Address) == 0);
        Pass(0.1);

        // The 7 is the account number given to SetSNSInfo in the constructor.
        Assert.Equal("""{"varkelsn":"7","eventID":"farshore"}""", Assert.Single(service.Requests).Body);
        Assert.Equal(isAsked, FakeServer.Received<GetRequestCrossPromotionEvents>().Count == 1);
    }

    /// <summary>
    /// A null address keeps the stub's. The rows change one thing each: the address, the account,
    /// or the state of all four missions.
    /// </summary>
    [Theory]
    [InlineData("http://events.invalid/", 7, AchievementState.DOING)]
    [InlineData(null, 0, AchievementState.DOING)]
    [InlineData(null, 7, AchievementState.COMPLETED)]
    public void NobodyIsAskedOverAnOpenLineWithoutAnAccountOrWhenAllIsDone(string? address, int account, int state)
    {
        Config.eventScoresURL = address ?? Config.eventScoresURL;
        Shell.SetSNSInfo(42, "token", "code", account);
        for (int mission = 910361; mission <= 910364; mission++)
            SetState(mission, state);
        Open(Gate);

        // The stub cannot see requests to another host, so exchanges under way are counted for the
        // very address that would have been asked.
        Assert.Equal(0, HttpExchange.CountUnderWay(address ?? service.Address));
        Assert.Empty(service.Requests);
    }

    [Fact]
    public void AGuestIsAskedToLinkTheAccountAndCanClaimNothing()
    {
        ((LocalAccountService)Kivo.Instance).LoginAsGuest(null);
        Pass(0.5);
        // The guest login may leave windows open that would cover the event page.
        Shell.HideAllPopups(forced: true);
        // A completed mission would offer Claim to a linked account, so its absence below is due
        // to the guest.
        SetState(910361, AchievementState.COMPLETED);
        Open(Gate);
        Click("In Farshore");
        Pass(0.5);
        SavePicture("guest");

        Assert.Contains("Link account", Texts);
        Assert.DoesNotContain("Claim", Texts);
        Assert.Empty(service.Requests);
    }

    [Fact]
    public void AClaimIsSentOnceForTheStepThatWasShown()
    {
        SetState(910402, AchievementState.COMPLETED);
        Open(Steps, static e => e.play_counter = 1);
        // The position is kept because the second click must land on the same spot even if the
        // button has changed by then.
        var claim = WaitFor("Claim").At;
        Click(claim);
        Click(claim);

        Assert.Equal(1, Assert.Single(FakeServer.Received<GetEventReward>()).key);
    }

    [Fact]
    public void TheStepThatTheServerNamesCanBeClaimedAlsoASecondTime()
    {
        // The key is already among the rewarded ones, but the server names it again as badge_key,
        // and that has to win.
        var window = Open(PlayTime, static e =>
        {
            e.rewarded_keys.Add(FirstMinute);
            e.badge_key = FirstMinute;
        });
        Click(window.Object.GetAllInChildren<Popup_Events_Page_Linear_Dynamic_Cell>().First(static cell => cell.IsActive)
            .Object.Find("btClaim")!.Rect.World.Center);

        Assert.Equal(FirstMinute, Assert.Single(FakeServer.Received<GetEventReward>()).key);
    }

    [Fact]
    public void AMissionThatIsDoneMeanwhileCanBeClaimedWithAllOthers()
    {
        var missions = ((ResourceEvent)ResourceEvent.Get(Trial)!).achievementIDs;
        missions.ToList().ForEach(static id => SetState(id, AchievementState.DOING));
        Open(Trial);
        Click("Claim all");
        // With all missions still open, Claim all sends nothing.
        Assert.Empty(FakeServer.Received<GetAchievementRewardAll>());

        Receive(new AchievementUpdated { achievements = { new() { id = (int)missions[0], state = AchievementState.COMPLETED } } });
        Click("Claim all");

        // Only the mission that was completed goes into the request; the others are still being
        // done.
        Assert.Equal([missions[0]], Assert.Single(FakeServer.Received<GetAchievementRewardAll>()).achievement_ids);
    }

    [Fact]
    public void AllOfAPackagesRewardsAreAskedForOnce()
    {
        var package = Popup_EventsPackageSample.Bought;
        package.missions!.missions[0].state = ResourcePackage.State.COMPLETED;
        MyPlayer.Get()!.gs_loginResult.packages.Add(package);
        Open(Steps).SelectPackage(package);
        var all = WaitFor("Claim all").At;
        Click(all);
        Click(all);
        // There is one request for each of the package's two rewards, and the second click adds
        // none while they are unanswered.
        Assert.Equal([1, 2], FakeServer.Received<GetPackageReward>().Select(request => request.key));

        Reply(new GetPackageReward.Result { status = StatusCode.ALREADY_GOT_REWARD });
        WaitFor("You have claimed that reward already");
    }

    [Fact]
    public void AnotherPackageIsShownFromItsTop()
    {
        // The second package needs its own ids, or the window could take it for the one already
        // shown.
        var (read, next) = (Popup_EventsPackageSample.Bought, Popup_EventsPackageSample.Bought);
        (next.id, next.packageID) = (2, 910202);
        MyPlayer.Get()!.gs_loginResult.packages.AddRange([read, next]);
        var window = Open(Steps);
        window.SelectPackage(read);
        Pass(0.1);
        var missions = window.Object.GetAllInChildren<UITableView>().Single(static list => list.IsActive);
        missions.ScrollsToBottom();
        // This makes sure the list really was scrolled, without which a position of 0 below would
        // prove nothing.
        Assert.NotEqual(0, missions.Position.Y);

        window.SelectPackage(next);
        Pass(0.1);

        Assert.Equal(0, missions.Position.Y);
    }

    [Fact]
    public void AnAdvertisedPackageWithoutABonusStillLeadsToTheShop()
    {
        bool hasGone = false;
        // The bonus is null, so its heading must not be drawn, but the shortcut must still work.
        Build<EventBonusPanel>("<EventBonusPanel at='center' />").Show(
            "For all missions", null, ResourcePackage.State.DOING, static () => { }, shortcut: () => hasGone = true);
        Click("To the shop");

        Assert.True(hasGone);
        Assert.DoesNotContain("For all missions", Texts);
    }

    [Fact]
    public void AnEventIsReadFromTheTopWheneverItIsChosen()
    {
        Open(Trial);
        // Scrolling down takes the top of the page out of sight, so its return after choosing
        // another event and coming back shows that the position was reset.
        Wheel(WaitFor("Hammer and Patience").At, -20);
        WaitUntilGone("combat power of 400");
        Click("Around the Well");
        WaitUntilGone("Hammer and Patience");
        Click("Trial at the Forge");
        WaitFor("combat power of 400");
    }

    /// <summary>
    /// This changes the client's own copy of the mission without any request, and the mission must
    /// exist in the sample.
    /// </summary>
    static void SetState(long mission, int state) => MyPlayer.Get()!.GetAchievement(mission)!.state = state;

    /// <summary>
    /// Registers the GetEvents answer before showing the window, since the window asks on opening.
    /// The edit is applied to the running event, and half a second lets the reply arrive and the
    /// page be built.
    /// </summary>
    Popup_Events Open(int eventID, Action<TEvent>? edit = null)
    {
        FakeServer.Answer((GetEvents _) =>
        {
            var reply = new GetEvents.Result();
            reply.events.AddRange(SampleEvents.All(SampleEvents.Running(eventID, edit)));
            return reply;
        });
        var window = Shell.ShowPopup<Popup_Events>();
        window.SetOutsideOpenedEventID(eventID);
        Pass(0.5);
        return window;
    }
}
