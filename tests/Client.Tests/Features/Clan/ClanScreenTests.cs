/*
 * Covers the clan windows, from rules without a screen (level gauge, member order, rank rows) to
 * joining, leaving, the emblem, the storage and the choice of a clan battle's member. The window
 * tests log in with a sample clan or without one, register answers in FakeServer before the window
 * asks, and then click by text or position. Pass lets frames run so that replies and layout
 * arrive. Where the order of news and replies matters, a test sends them itself with Receive and
 * Reply.
 */
using ProtoBuf;
using static Orvane.MemberOrder.Key;

namespace Orvane.Tests;

public sealed class ClanScreenTests : ScreenTest
{
    /// <summary>
    /// The table holds the totals at which levels end. Level 2 runs from 100 to 300, so 150 is 50
    /// of 200, a quarter. A most of 0 gives an empty gauge instead of a division by zero, and a
    /// level beyond the table still gets a full one.
    /// </summary>
    [Theory]
    [InlineData(1, 50, 100, 0.5f)]
    [InlineData(2, 150, 300, 0.25f)]
    [InlineData(2, 150, 0, 0)]
    [InlineData(60, 999, 999, 1)]
    public void TheGaugeRunsFromOneLevelToTheNext(int level, int exp, int most, float fill) =>
        Assert.Equal(fill, Scene_Clan_Tab_Main.GetProgress(new() { level = level, exp = exp, max_exp = most }, [100, 300]));

    /// <summary>
    /// With no key pressed the order is by connection, where -1 comes ahead of 2000 and 1000.
    /// Pressing the current key turns it round, but ties keep their direction: B stays before A in
    /// both connection orders, and A before D in both level orders.
    /// </summary>
    [Theory]
    [InlineData("BACD")]
    [InlineData("ADBC", Level)]
    [InlineData("CBAD", Level, Level)]
    [InlineData("DCBA", Connection)]
    public void MembersAreSortedByTheChosenKeyAndThenByTheOthers(string expected, params MemberOrder.Key[] presses)
    {
        TPlayer[] members = [Member("A", 10, -1), Member("B", 20, -1), Member("C", 30, 2000), Member("D", 10, 1000)];
        var order = new MemberOrder();
        Array.ForEach(presses, order.Choose);

        Assert.Equal(expected, string.Concat(members.Order(order).Select(member => member.@public!.name)));

        static TPlayer Member(string name, int level, long seen) =>
            new() { @public = new() { name = name, level = level }, clan = new() { last_connected_at = seen } };
    }

    [Fact]
    public void RanksWithTheSameRewardsShareARow()
    {
        // Ranks 2 and 3 share a row although one item has days set, so that value does not tell
        // rewards apart. Rank 4 equals rank 1 but is not next to it, so it gets its own row.
        PackItem[] much = [new(8, count: 50)], little = [new(8, count: 5)];

        var rows = RankRange.Group([much, little, [new(8, count: 5, days: 3)], much]);

        Assert.Equal([(1, 1), (2, 3), (4, 4)], rows.Select(row => (row.First, row.Last)));
    }

    [Theory]
    [InlineData(ClanRole.MASTER, "btClanSetting btChangeClanNotice btChangeLogo btKick")]
    [InlineData(ClanRole.SUB_MASTER, "btClanSetting btLeave")]
    [InlineData(ClanRole.FIRST_GRADE, "btLeave")]
    public void EachRoleSeesOnlyItsOwnButtons(int role, string expected)
    {
        // The role is given through the clan's two ids; for FIRST_GRADE neither of them names the
        // player.
        SampleClans.LogIn(clan =>
        {
            clan.master_id = role == ClanRole.MASTER ? SamplePlayer.ID : 99;
            clan.sub_master_id = role == ClanRole.SUB_MASTER ? SamplePlayer.ID : 0;
        });
        FakeServer.Answer((GetClanTotalMembers _) => SampleClans.Members());
        var window = Popup_Clan.Show();
        Pass(0.3);
        Click(window.tabManager.buttons[1].Rect.World.Center);
        Pass(0.3);

        var shown = window.Object.GetAllInChildren<Button>().Where(button => button.IsActive)
            .Select(button => button.Object.Name);
        string[] guarded = ["btClanSetting", "btChangeClanNotice", "btChangeLogo", "btKick", "btLeave"];
        // Intersect keeps the order of guarded and drops repeats, so the kick buttons of several
        // members count once and the expected names must follow that order.
        Assert.Equal(expected.Split(), guarded.Intersect(shown));
    }

    [Fact]
    public void AMemberAskedForFriendshipInTheProfileIsNotOfferedItAgainInTheList()
    {
        SampleClans.LogIn();
        FakeServer.Answer((GetClanTotalMembers _) => SampleClans.Members());
        FakeServer.Answer((GetPlayerInfo _) => new GetPlayerInfoResult { player = SamplePeople.One(4) });
        FakeServer.Answer((RequestFriend _) => new RequestFriend.Result());
        var window = Popup_Clan.Show();
        Pass(0.3);
        Click(window.tabManager.buttons[1].Rect.World.Center);
        Click("Petra");
        Click("Add friend");
        WaitFor("Your friend request is on its way.");
        Shell.GetPopup<Popup_PlayerInfo>()!.Hide();
        Pass(0.3);

        var offers = window.Object.GetAllInChildren<Button>()
            .Where(button => button is { IsActive: true, Object.Name: "btAddFriend" });
        // Exactly one of the visible buttons must be disabled, that of the member just asked; the
        // others may still offer friendship.
        Assert.Single(offers, button => !button.Interactable);
    }

    [Fact]
    public void WhoLeavesIsToldSoAlsoIfTheNewsComesBeforeTheReply()
    {
        SampleClans.LogIn(clan => (clan.master_id, clan.sub_master_id) = (99, 0));
        Popup_Clan.Show();
        Pass(0.3);
        Click("Leave");
        Pass(0.3);
        // The first click asked to leave and opened a question; this one confirms it.
        Click("Leave");

        // The news carries no clan and is handled before the reply, so by the time the reply comes
        // the client may no longer rely on having the clan.
        Receive(new ClanUpdated());
        Pass(0.1);
        Reply(new LeaveClanResult());

        WaitFor("Center_Clan_Leave".L());
    }

    [Fact]
    public void AClanThatTakesThePlayerInAtOnceIsFetchedIfTheReplyLacksIt()
    {
        SamplePlayer.LogIn();
        var joined = new GetClanResult { status = StatusCode.NOT_JOINED_CLAN };
        // The lambda reads the variable at each request, so assigning joined later changes what
        // the next GetClan returns.
        FakeServer.Answer((GetClan _) => joined);
        FakeServer.Answer((GetMyClanShopInfo _) => new GetMyClanShopInfo.Result());
        FakeServer.Answer((SearchClans _) => new SearchClans.Result
        {
            clans = { new TClanStub { id = 5, name = "Oaks", joinType = ClanJoinType.IMMEDIATE, players = 2, maxPlayers = 9 } },
        });
        Shell.ShowPopup<Popup_Clan_NotJoined>().OnOpenSearchClan();
        Pass(0.5);
        Click("Join");

        // This must be set before the reply below, which brings no clan and so makes the client
        // fetch it.
        joined = new() { clan = SampleClans.Own() };
        Reply(new JoinClan.Result());

        WaitUntil(() => Shell.GetPopup<Popup_Clan>() != null);
    }

    [Fact]
    public void ALockedEmblemCanBeTriedButNotTaken()
    {
        var clan = SampleClans.LogIn(clan => clan.level = 2);
        bool wasTold = false;
        var editor = Shell.ShowPopup<Popup_ClanEmblem>().Initialize(clan);
        editor.SetCallback((_, _, _, _) => wasTold = true);
        Pass(0.3);
        // A colour is picked in the editor first, which is allowed at level 2; the level is
        // checked only on Change.
        Click(editor.Object.Get<ItemList>("colorTable")!.GetObject(0)!.Rect.World.Center);
        Click("Change");

        WaitFor("Your clan's level is too low");
        // The editor has to stay open and the callback uncalled, or the caller would take over an
        // emblem the clan may not have.
        Assert.True(editor.IsOpen && !wasTold);
    }

    [Fact]
    public void AListOfTheStorageIsCalledEmptyOnlyOnceItHasArrived()
    {
        SampleClans.LogIn();
        var window = Shell.ShowPopup<Popup_Clan_Storage>();
        window.Initialize();
        Check(new ClanBagHistorieList.Result());

        Click("Handed out");
        Check(new ClanBagHistorieList.Result());
        Click("Waiting");
        Check(new ClanBagExcessBaggageList.Result());

        // The label must be hidden while the request is under way and shown once the empty reply
        // is in. TReply has to fit the request the chosen list has just sent.
        void Check<TReply>(TReply nothing) where TReply : class, IExtensible
        {
            Pass(0.1);
            Assert.False(window.Object.Get<Label>("txtEmpty")!.IsActive);
            Reply(nothing);
            Assert.True(window.Object.Get<Label>("txtEmpty")!.IsActive);
        }
    }

    [Fact]
    public void TheGuidePointsAtTheButtonOfItsOwnClan()
    {
        new Popup_Clan_NotJoined_SearchSample().Prepare();
        SampleScene.Enter();
        var finder = Shell.ShowPopup<Popup_Clan_NotJoined>();
        finder.OnOpenSearchClan();
        Pass(0.5);
        Panel_Tutorials.Instance!.StartTutorial(903);
        // Searching again while the guide runs refills the list, so the target has to be found
        // among the new rows.
        finder.OnSearchClans();
        Pass(0.5);

        var button = TutorialTargets.Find(new("Popup_Clan_Search_BtJoin", 0, default));
        Assert.True(Panel_Tutorials.IsRunning);
        Assert.Equal("Apply", button?.Get<Button>()?.Text);
        // Pressing the button under the guide must not leave a real JoinClan request under way.
        button!.Get<Button>()!.Press();
        Assert.False(finder.IsAsking<JoinClan>());
    }

    /// <summary>
    /// Minutes are rounded up, so 9:30 reads as 10m. That also hides the moment that passes between
    /// computing the time and showing it.
    /// </summary>
    [Theory]
    [InlineData("0:09:30", "again in 10m.")]
    [InlineData("1:20:00", "again in 1h 20m.")]
    public void AWaitNamesHoursOnlyWhereThereAreAny(string left, string expected)
    {
        var untilAt = GameTime.Get().NowMilliseconds + (long)TimeSpan.Parse(left).TotalMilliseconds;
        Shell.ShowPopup<Popup_Clan_NotJoined>().OnShowDeniedUntilAt(untilAt);
        Assert.EndsWith(expected, WaitFor("This clan turned you down").Text);
    }

    [Fact]
    public void AClickThatEndsTheTypingJoinsTheClanItWasMadeOn()
    {
        new Popup_Clan_NotJoined_SearchSample().Prepare();
        var listed = new TClanStub { id = 1, name = "Lanterns", joinType = ClanJoinType.IMMEDIATE };
        var searched = new TClanStub { id = 2, name = "Moths", joinType = ClanJoinType.IMMEDIATE };
        // The empty keyword of the first search finds Lanterns; the typed one finds Moths.
        FakeServer.Answer((SearchClans request) => new SearchClans.Result { clans = { request.keyword == "" ? listed : searched } });
        var finder = Shell.ShowPopup<Popup_Clan_NotJoined>();
        finder.OnOpenSearchClan();
        WaitFor("Lanterns");
        Click(finder.Object.Find("inputClanNameToSearch")!.Rect.World.Center);
        Type("Moths");

        var join = finder.tableClanList.GetObject(0)!.Find("Join")!.Rect.World.Center;
        // Pressing down takes the focus from the text field and starts the search, so the list may
        // change under the pointer before it is released. The join must still go to clan 1, on
        // which the press began.
        Stage.Input.Post(InputEvent.Down(join));
        Pass(0.1);
        Stage.Input.Post(InputEvent.Up(join));
        Pass(0.1);

        Assert.Equal(1, FakeServer.Received<JoinClan>().Single().id);
    }

    [Fact]
    public void OnlyABagThatHasComeOffersItsNextRow()
    {
        SampleClans.LogIn();
        // This switches later answers between success and refusal, so that a bag can fail to come
        // after another has arrived.
        bool comes = false;
        FakeServer.Answer((ClanBagItemList _) =>
            new ClanBagItemList.Result { status = comes ? StatusCode.SUCCESS : StatusCode.BAD_REQUEST, unlockedRowCount = 1 });
        var window = Shell.ShowPopup<Popup_Clan_Storage>();
        window.Initialize();
        Pass(0.3);
        Assert.Empty(Offers());

        comes = true;
        Click("Other");
        Pass(0.3);
        comes = false;
        Click("Armour");
        Pass(0.3);
        window.Refresh();
        Pass(0.1);
        // Other has arrived and Armour was refused, so the one offer left must belong to Other,
        // also after Refresh. Single fails if the refused bag offers a row too.
        Offers().Single().Press();
        Shell.GetPopup<Popup_ClanStorage_Unlock>()!.OnOK();
        Pass(0.1);
        Assert.Equal((int)Popup_Clan_Storage.ItemType.ETC, FakeServer.Received<ClanUnlockStorage>().Single().bag_id);

        // The query is run anew on each call, since the buttons change between the checks.
        IEnumerable<Button> Offers() => window.Object.GetAllInChildren<Button>()
            .Where(button => button is { IsActive: true, Interactable: true, Object.Name: "btUnlock" });
    }

    [Fact]
    public void ClosingTheChoiceOfAClanBattlesMemberForgetsIt()
    {
        SampleParties.Join().party_mode = Room.Mode.CLAN_BATTLE;
        int kicks = 0;
        // Each request raises the counter, so kicks shows how many were sent.
        FakeServer.Answer((RequestKickParty _) => new RequestKickParty.Result { status = ++kicks });
        PartyScreens.ShowOwn();
        Pass(0.5);
        var window = Shell.GetPopup<Popup_ClanBattle_Waiting>()!;
        window.OnShowKick();
        window.Object.GetAllInChildren<ClanBattleMemberCell>()[1].Press();
        // Closing the menu must drop the chosen member; otherwise the next OnKickPlayer, with
        // nobody chosen, would kick the earlier one.
        window.OnCancelInnerMenu();

        window.OnShowKick();
        window.OnKickPlayer();
        Pass(0.2);
        Assert.Equal(0, kicks);

        window.Object.GetAllInChildren<ClanBattleMemberCell>()[1].Press();
        window.OnKickPlayer();
        Pass(0.2);
        Assert.Equal(1, kicks);
    }
}
