/*
 * Tests the client's model of the player: login, updates, locks, destruction, quick slots, crafts
 * and skill recovery. The server's switches refuse or ignore chosen requests, and Server.Push
 * delivers changes that the client did not ask for. What the client sends is gathered in sent
 * through the constructor's subscription, so a test can check the requests as well as the state.
 * Server switches that concern the login have to be set before EnterWorld, as its requests go out
 * then.
 */
namespace Orvane.Tests;

/// <summary>The player model against the server. Where the bag's screens would call it, the test does.</summary>
public class PlayerModelJourneys : Journey
{
    /// <summary>
    /// Filled from the constructor on, so it holds the login's records too; the tests therefore
    /// pick theirs out by type.
    /// </summary>
    readonly List<ProtoBuf.IExtensible> sent = [];

    public PlayerModelJourneys() : base(hasMonsters: false) => Server.Received += sent.Add;

    /// <summary>
    /// Looked up anew at each use, because the instance goes away with the character: back at the
    /// login screen Get returns null.
    /// </summary>
    static MyPlayer Me => MyPlayer.Get()!;

    static List<TItem> Bag => Me.GetBagItems(ItemIDs.GAME_BAG);

    [Fact]
    public void ALoginBringsTheCharacterAndNothingTimesOut()
    {
        Start();
        EnterWorld();
        // Waits a second longer than a reply may take, so that a request left unanswered would
        // have put up its popup by now.
        Pass(Client.ReplySeconds + 1);

        Assert.Equal(("Ann", 1006), (Me.gs_name, Me.gs_avatarOptionIDs[5]));
        Assert.Contains(Me.potion_1, Me.GetPotionItems_HP().Select(potion => potion.id));
        Assert.NotNull(Me.tArenaInfoTotal);
        Assert.Empty(Shell.popups);
    }

    [Fact]
    public void ALoginThatStaysIncompleteSaysSoOnceAndLeadsBackByItself()
    {
        // Two requests stay unanswered, so two time-outs could each open a popup; only one may
        // appear.
        Server.Switches.Ignore<GetAvatarOptionIDs>();
        Server.Switches.Ignore<ReqCraftLoad>();
        Start();
        EnterWorld();

        WaitFor("Could not connect", Client.ReplySeconds + 1);
        Assert.Single(Shell.popups);
        WaitUntil(() => Stage.Scenes.Name == Scene_Base.LoginScene, seconds: 12);
        Assert.Null(MyPlayer.Get());
    }

    [Fact]
    public void ALoginCutShortByADropIsLeftToTheReconnection()
    {
        Server.Switches.Ignore<ReqCraftLoad>();
        EnterWorld();
        // Stops three seconds short of the time-out. The switches are then cleared and the
        // connection closed, and the five seconds that follow reach past the old deadline, where
        // the abandoned login must stay silent.
        Pass(Client.ReplySeconds - 3);
        Server.Switches.Refusals.Clear();

        WorldClient.Get().Close(forceClose: false, isDispatchEvent: true);

        Pass(5);
        Assert.Empty(Shell.popups);
        Assert.Equal(["Ann"], Server.PlayersOnline);
    }

    [Fact]
    public void WhatACharacterLeavesBehindDoesNotHauntTheLoginScreen()
    {
        Server.Switches.Ignore<ReqCraftLoad>();
        Start();
        EnterWorld();
        // A game bag without a capacity counts as full, which brings up the notice that must not
        // follow her to the login screen.
        Server.Push("Ann", new PlayerUpdated { player = new() { gameBag = new() } });
        WaitFor("Your bag is full.");

        MyGameManager.GotoLoginScene();
        Pass(1);
        // Looks once a second for twenty seconds, since a leftover timer could raise its message
        // long after the change of scene.
        for (int second = 0; second < 20; second++, Pass(1))
            Assert.False(Sees("Could not connect") || Sees("Your bag is full."));
    }

    [Fact]
    public void TheUpdatesOfAFrameGoOutAsOneEvent()
    {
        Start();
        EnterWorld();
        var updates = new Updates();
        Shell.AddListener(updates);

        Server.Push("Ann", new PlayerUpdated { player = new() { gameBag = new() { capacity = 9 } } });
        Server.Push("Ann", new PlayerUpdated { player = new() { currency = new(), @public = new() { level = 2 } } });
        Frames(5);

        // Both records arrive before the frames run, so their three kinds of change must come
        // joined in a single event. Updates sorts the names, so the order of arrival plays no
        // part.
        Assert.Equal("MY_PLAYER_CURRENCY_UPDATED MY_PLAYER_GAME_BAG_UPDATED MY_PLAYER_LEVEL_UP", Assert.Single(updates));
    }

    /// <summary>
    /// The first case sends SUCCESS through the same switch, so the two differ only in the status
    /// that comes back.
    /// </summary>
    [Theory]
    [InlineData(StatusCode.SUCCESS, true, "is locked.")]
    [InlineData(StatusCode.FAILED, false, "That did not work")]
    public void ALockHoldsOnlyIfTheServerAgrees(int status, bool holds, string word)
    {
        Server.Switches.Refuse<LockItem>(status);
        Start();
        EnterWorld();

        Me.LockItemSend(ItemIDs.GAME_BAG, Bag[0], true);

        WaitFor(word);
        Assert.Equal(holds, Bag[0].locked);
    }

    [Fact]
    public void AnItemIsDestroyedOrDeletedOnlyAfterAQuestion()
    {
        // Both requests are refused, so the item stays in the bag and can serve for the second
        // half as well.
        Server.Switches.Refuse<DestroyBagItem>();
        Server.Switches.Refuse<DeleteOutdatedBagItem>();
        Start();
        EnterWorld();
        var item = Bag.First(item => item is { count: 1 } && item.GetData()!.canDestroy);

        Assert.True(Me.OpenPopupDestroyBagItem(item));
        WaitFor("It cannot be brought back");
        Assert.Empty(sent.OfType<DestroyBagItem>());
        Click("Destroy");
        WaitFor("That did not work");
        Assert.Equivalent(
            new { titem_id = item.id, count = 1, bag_id = ItemIDs.GAME_BAG }, sent.OfType<DestroyBagItem>().Single());

        Assert.False(Me.CheckItemIsOutdated(item, null));
        // Changes only the end time in the client's item: the same check returned false just
        // before and must now return true and ask about deletion.
        item.until_at = 1;
        Assert.True(Me.CheckItemIsOutdated(item, null));
        Pass(0.5);
        Click("Delete");
        Assert.Equal(item.id, sent.OfType<DeleteOutdatedBagItem>().Single().item_id);
    }

    [Fact]
    public void QuickSlotsWhoseThingsAreGoneAreEmptiedOnTheServerToo()
    {
        Start();
        EnterWorld(edit: record =>
        {
            // Slot 0 points to an item she has, while 1, 2 and 13 name an item, a pet and a skill
            // that do not exist for her. Exactly those three must be cleared on the server.
            var slots = record.quick_slot!.quick!.slots;
            slots[0].item_id = record.gameBag!.items[0].id;
            slots[1].item_id = 9999;
            slots[2].pet_id = 9999;
            slots[13].skill_data_id = 999_999;
        });

        Me.CheckAllQuickSlots();
        Frames(2);

        Assert.Equal([1, 2, 13], sent.OfType<SetQuickSlot>().Select(slot => slot.index));
        Assert.Equal((true, false), (Me.IsItemInQuickSlot(Bag[0].id), Me.IsPetInQuickSlot(9999)));
    }

    [Fact]
    public void ACraftIsAnnouncedWhenItEndsBeforeThePlayersEyes()
    {
        Start();
        EnterWorld();
        int craft = (int)ResourceManager.Get().AllCrafts[0].id;

        const int Ended = CraftSlotState.ENDED;
        // Slot 99 ends without having been seen to start, and slot 1 reports its end twice. Only
        // the first end of slot 1, which was seen running, may be announced.
        foreach (var (slot, state) in new[] { (1, CraftSlotState.STARTED), (99, Ended), (1, Ended), (1, Ended) })
            Server.Push("Ann", new CraftsUpdated { crafts = { new() { slot_id = slot, craft_id = craft, state = state } } });
        Pass(1);

        Assert.Single(Texts, text => text.EndsWith("is ready."));
    }

    [Fact]
    public void AUsedSkillComesBackWhenItsRecoveryIsOver()
    {
        Start();
        EnterWorld();
        WaitUntil(() => MyPlayerUnit.Get() != null);
        // A skill in a quick slot would be refreshed by its cell.
        var skill = Me.GetSkillByDataID(ResourceManager.Get().allSkills
            .First(data => data.coolTime.Get(1) is > 1 and < 10 && !Me.IsSkillInQuickSlot(data.id)).id)!;
        skill.UpdateTSkill(new() { level = 1 });
        Assert.Equal(skill.MaxCount, skill.GetCacheCount());

        var shown = MyPlayerUnit.Get()!.GetSkillCoolTime(skill.ID).Reset(skill.AddLastAndGetFirstTCoolTime());
        Pass(shown.TotalSec);
        // At the end of the shown time the charge is still missing; half a second later Refresh
        // brings it back. Tuples are evaluated from left to right, so here the count is read
        // before Refresh and below after it.
        Assert.Equal((skill.MaxCount - 1, false), (skill.GetCacheCount(), skill.Refresh()));

        Pass(0.5);
        Assert.Equal((true, skill.MaxCount, 0), (skill.Refresh(), skill.GetCacheCount(), shown.TotalSec));
    }

    /// <summary>
    /// Holds one entry for each player update event, so the number of entries is the number of
    /// events; other event types are passed over.
    /// </summary>
    sealed class Updates : List<string>, EventListener
    {
        public void HandleEvent(GameEvent e)
        {
            if (e.type == GameEventType.MY_PLAYER_UPDATED)
                Add(string.Join(' ', e.subTypes.Select(type => $"{type}").Order()));
        }
    }
}
