/*
 * Plays the platform through its screens: a test clicks captions, lets time pass and then compares
 * serials, callbacks and what is visible. The constructor logs in a first account, so a test
 * begins with a player. `LogIn` only asks and waits; when a choice opens, it stays open until
 * `Choose` clicks one of its captions, and `LogOutAndChoose` joins the two.
 */
namespace Orvane.Tests;

/// <summary>The local service as a player meets it.</summary>
public class LocalPlatformTests : ScreenTest
{
    public LocalPlatformTests() => LogIn();

    static PlatformManager Platform => PlatformManager.Get();

    [Fact]
    public void AGuestWhoLinksKeepsItsSerialAndTheFirstAccountIsStillThere()
    {
        long first = Shell.GetVPSN();
        // The login choice names an account by its serial in upper-case hexadecimal, so 255 would
        // read `Account FF`.
        string firstCode = $"Account {first:X}";
        LogOutAndChoose("Guest");
        long guest = Shell.GetVPSN();
        // A guest has a serial but a Varkel serial of 0; linking fills the latter with the same
        // number and leaves the first as it was.
        Assert.Equal((true, 0), (Platform.IsGuestLoginKivo(), Shell.GetVarkelSn()));
        Assert.NotEqual(first, guest);

        Platform.LinkAccountKivo(null);
        Choose("Link this guest account");
        Assert.Equal((false, guest, guest), (Platform.IsGuestLoginKivo(), Shell.GetVPSN(), Shell.GetVarkelSn()));

        LogOutAndChoose(firstCode);
        Assert.Equal(first, Shell.GetVPSN());
    }

    [Fact]
    public void AGuestCanChangeToAnotherAccountAndIsFoundAgain()
    {
        long first = Shell.GetVPSN();
        LogOutAndChoose("Guest");
        long guest = Shell.GetVPSN();

        VKPKivoLoginResult? menu = null;
        Kivo.Instance.ShowAccountMenu(result => menu = result);
        Choose($"Change to account {first:X}");
        // The menu only reports the change; the login that follows is what the new serial is
        // checked after.
        LogIn();
        Assert.Equal((VKPLoginResultType.Change, first), (menu?.loginResultType, Shell.GetVPSN()));

        LogOutAndChoose("Guest");
        Assert.Equal(guest, Shell.GetVPSN());
    }

    [Theory]
    [InlineData("Keep the account", true)]
    [InlineData("Delete it now", false)]
    [InlineData(null, false)]
    public void AnAccountThatLeftCanBeRecoveredForAWeek(string? answer, bool isKept)
    {
        long first = Shell.GetVPSN();
        Kivo.Instance.UnregisterService(null);
        // Without an answer the clock moves on 8 days, or 691200 seconds, which is past the week,
        // so the next login asks nothing and brings another account.
        if (answer == null)
            ((ManualClock)Stage.Clock).Advance(TimeSpan.FromDays(8).TotalSeconds);
        LogIn();
        // Either answer is followed by a second login. The player ends up logged in both ways, and
        // only the serial tells whether the old account was kept.
        if (answer != null)
        {
            Choose(answer);
            LogIn();
        }

        Assert.Equal((true, isKept), (Platform.IsLoginKivo(), Shell.GetVPSN() == first));
    }

    [Fact]
    public void PushPoliciesStartOffAndAreRemembered()
    {
        var policies = ReadPolicies(Kivo.Instance);
        Assert.False(policies.GetAdPolicy()!.Enable);
        policies.SetEnableAdPolicy(true);
        policies.SetGamePolicyEnable("notice", true);
        VPAccount.Instance.SetPushPolicy(policies, Platform);

        // A second service over the same preferences has to find the settings there, as it shares
        // no object with `policies`. The night policy was not touched and must still read as off.
        var later = ReadPolicies(new LocalAccountService(Preferences.Current));
        Assert.Equal((true, false), (later.GetAdPolicy()!.Enable, later.GetNightPolicy()!.Enable));
        Assert.True(later.gamePolicies["notice"].Enable);
    }

    [Fact]
    public void ALocalPushArrivesInTimeUnlessItIsCancelledOrReplaced()
    {
        var received = new List<string>();
        Kivo.Instance.PushInit(node => received.Add((string)node["message"]!), "");
        // The two pushes with id 1 share a slot, so the later one replaces the earlier and its
        // delay. At 1.5 seconds the replaced and the cancelled push would both have been due; at
        // 2.5 only `due` has come.
        Platform.SendLocalPush(1, "replaced", 1);
        Platform.SendLocalPush(1, "due", 2);
        Platform.SendLocalPush(2, "cancelled", 1);
        Platform.CancelLocalPush(2);

        Pass(1.5);
        Assert.Empty(received);
        Pass(1);
        Assert.Equal(["due"], received);
    }

    [Fact]
    public void ADialogIsCancelledOnceByItsSuccessorAndNeverAfterItsAnswer()
    {
        var answers = new List<string>();
        Platform.ShowDialogPopUp("Title", "First", "Aye", "Nay", answers.Add, answers.Add);
        // Opening the second dialog cancels the first, which hears `NULL`. The second is answered
        // with `Aye`, so closing all dialogs afterwards must not add `closed`.
        Platform.ShowDialogPopUp("Title", "Second", "Aye", "Nay", answers.Add, answers.Add);
        Choose("Aye");
        Platform.CloseAllDialog("closed");

        Assert.Equal(["NULL", "Aye"], answers);
        Assert.False(Sees("First"));
    }

    [Fact]
    public void TheShowQueueTakesOneAtATimeAndSkipsBannersWithoutTheOfferwall()
    {
        var ended = new List<string>();
        Platform.showItemQueue.Enqueue(
            new ShowItemPlacement(ShowItem.ShowItemType.PLACEMENT_KIVO, "a", null, null, () => ended.Add("placement")));
        Platform.showItemQueue.Enqueue(new ShowItemBanner(1, 2, null, () => ended.Add("banner")));

        Platform.CheckShowItemQueue();
        // A second check while the placement is still current starts nothing. The placement needs
        // a frame to end, whereas the banner ends within the check that takes it, since there is
        // no offerwall to show it.
        Platform.CheckShowItemQueue();
        Frame();
        Assert.Equal(["placement"], ended);

        Platform.CheckShowItemQueue();
        Assert.Equal(["placement", "banner"], ended);
        Assert.Null(Platform.currentShowItem);
    }

    [Theory]
    [InlineData("Log in", "APPLE_")]
    [InlineData("Cancel", "")]
    public void TheGameServiceSignsInOrLeadsBackToTheChoice(string answer, string idStart)
    {
        Shell.ShowPopup<Popup_Login>().Login(LoginType.GAME_CENTER);
        Choose(answer);

        string id = Preferences.Current.GetText(Constants.Key.SNS_ID);
        // The device identifier is cut out of the stored id, which leaves just the prefix after a
        // login. After a cancel the id is empty and the choice with its guest button is back.
        Assert.Equal((idStart, idStart == ""), (id.Replace(Device.UniqueIdentifier, ""), Sees("As a guest")));
    }

    [Theory]
    [InlineData(Key.Enter, true)]
    [InlineData(Key.Escape, false)]
    public void TheKeyboardCollectsWhatIsTypedUntilItEnds(Key last, bool isDone)
    {
        // The text starts as `a`, grows to `abc` and loses its last letter, which gives `ab`.
        // Escape keeps that text too and differs only in the flags.
        var keyboard = TouchKeyboard.Open("a", hideInput: false);
        Type("bc");
        Press(Key.Backspace);
        Press(last);

        Assert.Equal(("ab", isDone, !isDone, false), (keyboard.text, keyboard.done, keyboard.wasCanceled, TouchKeyboard.visible));
    }

    [Fact]
    public void InLandscapeOnlyTheSidesOfTheSafeAreaCount()
    {
        // The second and fourth numbers are the right and left edges. On a width of 1280 the left
        // takes 128 / 1280 = 0.1 and the right 64 / 1280 = 0.05, which leaves 0.85; the 30 of the
        // bottom edge is ignored.
        Window.Insets = Edges.Parse("0 64 30 128");
        var camera = new SceneObject("Camera").Add<Camera>();
        camera.Object.Add<CameraPropertyOverrider>();
        Frame();

        Assert.Equal(new Rect(0.1f, 0, 0.85f, 1), camera.Viewport);
    }

    void LogIn()
    {
        Platform.LoginKivo(funnel: false);
        Pass(1.5);
    }

    void LogOutAndChoose(string account)
    {
        Platform.LogoutKivo(null);
        LogIn();
        Choose(account);
    }

    void Choose(string caption)
    {
        // The wait before the click gives the button time to appear, and the longer one after it
        // lets the answer take effect before the caller looks.
        Pass(0.5);
        Click(caption);
        Pass(1.5);
    }

    VKPPushPolicies ReadPolicies(Kivo service)
    {
        VKPPushPolicies? policies = null;
        service.GetPushPolicy(answer => policies = answer.policies);
        // The answer comes with the frame; until then `policies` is null.
        Frame();
        return policies!;
    }
}
