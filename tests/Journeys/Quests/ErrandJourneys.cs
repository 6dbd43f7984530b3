/*
 * Plays side quests from the tracker, the quest book and the map, covering baskets, places, timed
 * posts, hidden starts, deliveries and hunts. Tests set up their quest with EnterAt or a command,
 * start the walk with Track, and use WalkOn, StepOn or HandIn to reach the next point where
 * something must happen. Progress is read from the client's quest record, while places come from
 * the server's map. Other tests check the tracker's order, scrolling and following, some of them
 * in both window shapes. Waits are bounded where a walk or a fight may take long.
 */
using static Orvane.QuestState;

namespace Orvane.Tests;

/// <summary>The side quests, each for its kind of objective, and the book.</summary>
public sealed class ErrandJourneys() : TrackerJourney(hasMonsters: false)
{
    const int AfterStory = 14, Stew = 101, Letter = 102, Handle = 103, Sock = 108, Lamps = 111, Bitter = 112, Pages = 113;
    const int Bottle = 114, Vigil = 115, Larder = 116, Wanted = 117, Board = 119, Autumn = 126, Brewing = 107, Market = 109, Forge = 129;
    const int Apprentice = 213;
    const int Tusk = 40001, Apple = 31002, Bitterleaf = 901001, Page = 901002, Placard = 901003;

    static bool IsStanding => !Ann.IsAutoMoving;

    /// <summary>
    /// Reads the counter of a quest the client holds; asking for one it does not hold fails on the
    /// null.
    /// </summary>
    static long ProgressOf(int questID) => Me.GetTQuestByDataID(questID)!.param1;

    [Fact]
    public void TheWalkStopsAtEachBasketUntilItIsClicked()
    {
        EnterAt(7, Sock);
        Track(Sock);
        for (int found = 1; found <= 3; found++)
        {
            WalkOn();
            // Arriving must not count by itself: at the first basket progress is still 0, at the
            // second 1, and the click raises it.
            Assert.Equal(found - 1, ProgressOf(Sock));
            SavePicture("basket");
            ClickIn<QuestObjectTrigger>("[search]");
            WaitUntil(() => ProgressOf(Sock) == found);
        }
        WaitFor("Put anything into storage");
    }

    [Fact]
    public void AQuestHandsOutWhatIsToBeUsedAndOffersItAtEachPlace()
    {
        EnterAt(9, Bitter);
        Assert.Equal(3, CountOf(Bitterleaf));
        Track(Bitter);
        for (int laid = 1; laid <= 3; laid++)
        {
            WalkOn();
            SavePicture("place");
            // The first use goes through the quick slot and the other two through the button, so
            // both ways are covered by one quest.
            if (laid == 1)
                UseFromFirstQuickSlot(Bitterleaf);
            else
                ClickIn<Button>("Tooltip_Use".L());
            // Waits for the button to go as well as for the count, since the next round could
            // otherwise click the one left from this place.
            WaitUntil(() => ProgressOf(Bitter) == laid && Within<Panel_ToolTip>("Tooltip_Use".L()) == null);
        }
        Pass(2);
        SavePicture("scarecrow");
        Assert.Equal((COMPLETED, 0), (StateOf(Bitter), CountOf(Bitterleaf)));
        // Looks for exactly one scarecrow near the left edge of the map, with the id -1 that sets
        // it apart from other objects of that name.
        Assert.Single(Scene.terrain._mapObjects, thing => thing.Get<MapObjectRecord>()?.mo.id == -1
            && thing.Get<MapObjectRecord>()!.mo.name == "prop_straw_man.txt" && thing.Position2D.X < 20 * Tile);
    }

    [Fact]
    public void PagesLieAboutOnlyForTheQuestAndAreTakenBackWithItsReward()
    {
        EnterAt(AfterStory, Pages);
        Track(Pages);
        WaitForField();
        for (int found = 1; found <= 4; found++)
        {
            WaitUntil(() => Within<DropItem>("[hand]") != null, 30);
            SavePicture("page");
            ClickIn<DropItem>("[hand]");
            WaitUntil(() => ProgressOf(Pages) == found);
        }
        // Once the fourth page is taken, those still lying in the field must vanish within the
        // time given. Handing in then removes the ones in the bag.
        WaitUntil(() => Scene.GetFieldDropItemByID(Page).Count == 0, 7);

        HandIn(Pages);
        Assert.Equal(0, CountOf(Page));
    }

    [Fact]
    public void PostsCountOnlyInTheirOrderAndALateRoundIsTriedAgain()
    {
        EnterAt(AfterStory, Lamps);
        Track(Lamps);
        WaitFor("do yourself");
        // The second post comes first here and must leave progress at 0; the first post then
        // raises it to 1.
        StepOn("ROUND_2");
        SavePicture("posts");
        Assert.Equal(0, ProgressOf(Lamps));
        StepOn("ROUND_1");
        Assert.Equal(1, ProgressOf(Lamps));

        // Lets the time for the round run out, so that the tracker offers another try.
        Pass(90);
        ClickIn<Panel_Quests>("Click to try again");
        // Stops short of the last digit, so that a clock which has already ticked, such as
        // 00:01:28, still matches.
        WaitFor("00:01:2");
        Array.ForEach(["ROUND_1", "ROUND_2", "ROUND_3", "ROUND_4"], StepOn);
        Assert.Equal(COMPLETED, StateOf(Lamps));
    }

    [Fact]
    public void AHiddenQuestIsFoundAtItsStartPoint()
    {
        EnterAt(4, mapID: Meadow);
        Assert.False(Sees(NameOf(Bottle)));
        StepOn("BOTTLE");
        SavePicture("bottle");
        Click("I will do it");
        WaitFor("Talk to Captain Maren");
        WaitUntil(() => !Scene.IsActivePanelNPCSayQuest(), 15);

        HandIn(Bottle);
    }

    [Fact]
    public void AStartPointStaysBehindWhenAQuestBeginsOnTheWayToAnotherMap()
    {
        EnterAt(4, mapID: Meadow);
        Assert.Single(Stage.FindAll<QuestStartPointTrigger>());

        // No wait stands between the journey and the command, so the quest begins while the map is
        // still changing. Waiting for the field first would test something else.
        Server.Teleport("Ann", Town);
        Command($"//quest {Stew}");
        WaitForField();

        Assert.Empty(Stage.FindAll<QuestStartPointTrigger>());
    }

    [Fact]
    public void SomebodyWhomAQuestLooksForIsThereOnlyWhileItLasts()
    {
        EnterAt(7, mapID: Meadow);
        // The spot is read from the map Ann is on, which EnterAt has already made Meadow, so she
        // lands beside the apprentice.
        Server.Teleport("Ann", Meadow, Server.With("Ann", player => player.Field.Land.SpotAt("NPC_213")!.Value));
        Pass(2);
        var pip = Scene.unitList.Single(unit => unit.gs_tunit!.dataID == Apprentice);
        // The unit is in the list even while the quest is not held; what changes is its
        // visibility, so the same object can be watched throughout.
        Assert.False(pip.gs_visible);
        SavePicture("before");

        Command($"//quest {Forge}");
        WaitUntil(() => pip.gs_visible);
        SavePicture("found");
        HandIn(Forge);
        WaitUntil(() => !pip.gs_visible);
    }

    [Theory]
    [InlineData(Handle, Tusk, 3)]
    [InlineData(Larder, Apple, 5)]
    public void ItemsAreHandedOverByKindOrByTagAndNoMoreThanAreWanted(int questID, int itemID, int wanted)
    {
        EnterAt(AfterStory, questID);
        // Seven are given so that some must be left over: three wanted leaves 4, five wanted
        // leaves 2.
        Command($"//item {itemID} 7");
        Track(questID);
        WaitUntil(() => Shell.GetPopup<Popup_NPC_GiveQuestBagItem>() != null, 90);
        Pass(0.5);

        // The popup holds more than one grid of this kind or may do so; the last is the one to
        // choose from.
        var grid = Shell.GetPopup<Popup_NPC_GiveQuestBagItem>()!.Object.GetAllInChildren<Panel_Items_Bag_Simple>()[^1];
        Click(grid.GetCellByDataID(itemID)!.Rect.World.Center);
        ClickIn<Panel_ToolTip>("Hand in");
        // The stepper must already stand at the wanted number and not at the seven in the bag.
        WaitUntil(() => Shell.GetPopup<Popup_ItemCount>()?.Object.GetInChildren<CountStepper>()?.Count == wanted);
        ClickIn<Popup_ItemCount>("All");
        ClickIn<Popup_ItemCount>("Hand over");
        WaitFor($"{wanted}/{wanted}");
        SavePicture($"chosen-{questID}");
        Click("Give");

        WaitFor($"You have handed over {wanted}");
        Assert.Equal((COMPLETED, 7 - wanted), (StateOf(questID), CountOf(itemID)));
    }

    [Fact]
    public void ANoticeIsReadAndTheBoardIsVisited()
    {
        EnterAt(AfterStory, Board);
        Command($"//item {Placard} 1");
        Ann.UseItem(Me.GetBagItemByDataID(ItemIDs.GAME_BAG, Placard, false), true, false, true);
        WaitFor("Wanted: a stump");
        // Using the notice is enough to begin the quest it tells of, without talking to anybody.
        Assert.Equal(DOING, StateOf(Wanted));

        StepOn("@TRAVEL");
        Assert.Equal(COMPLETED, StateOf(Board));
    }

    [Fact]
    public void TheTimeToSurviveCountsDownInTheTracker()
    {
        EnterAt(AfterStory, Vigil);
        WaitFor("00:01:50", 10);
        SavePicture("vigil");
    }

    [Fact]
    public void TheBookHidesGivesUpWalksAndTeleports()
    {
        EnterAt(3, Stew);
        OpenErrands();
        // The tracker can show the same count, so only text inside the book is accepted, and just
        // one quest may show it.
        Assert.Single(ScreenReader.Read(Stage), static seen => seen.Text.Contains("0/4")
            && seen.Object.GetInParents<Popup_Quests>() != null);
        ClickIn<Popup_Quests>("Hide");
        Assert.Null(Within<Panel_Quests>(NameOf(Stew)));
        // Hiding has to outlast a restart, not just the current session.
        Restart();
        Assert.Null(Within<Panel_Quests>(NameOf(Stew)));

        Command($"//item {ItemIDs.TELEPORT_TICKET} 1");
        OpenErrands();
        ClickIn<Popup_Quests>("Show");
        ClickIn<Popup_Quests>("Teleport");
        Click("Use");
        WaitForField();
        // Arriving in Meadow and spending the single ticket are checked together, so a free
        // journey fails as well.
        Assert.Equal((Meadow, 0), (Server.MapOf("Ann"), CountOf(ItemIDs.TELEPORT_TICKET)));

        Track(Stew);
        Assert.True(IsFollowingQuest);
        OpenErrands();
        ClickIn<Popup_Quests>("Give up");
        // The first click presses the button in the book and this one answers the question that
        // follows.
        Click("Give up");
        WaitUntil(() => Within<Popup_Quests>("New") != null);
        Assert.False(IsFollowingQuest);
        // The quest is new again, so the walk leads to where it can be taken, and talking there
        // puts it back to DOING.
        ClickIn<Popup_Quests>("Walk");
        WaitUntil(() => IsTalking, 60);
        TalkAbout(Stew);
        Assert.Equal(DOING, StateOf(Stew));
    }

    [Fact]
    public void TheTrackerPutsTheStoryFirstThenWhatChangedLastAndKeepsThatOrder()
    {
        EnterAt(13, Letter, level: 10);
        Command($"//quest {Sock}");
        // The story quest leads. Sock was given after Letter and therefore changed last, which
        // puts it ahead.
        int[] order = [13, Sock, Letter];
        Assert.Equal(order, FirstPage());
        Assert.True(Panel_Quests.Get()!.totalCount > 9);

        Restart();
        Assert.Equal(order, FirstPage());

        static int[] FirstPage() =>
            [.. Panel_Quests.Get()!.Object.GetAllInChildren<Panel_Quests_Cell>().Take(3).Select(row => (int)row.resQuest!.id)];
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ADoubleClickFollowsTheQuestThatWasMeantAndItStaysInSight(bool isUpright)
    {
        EnterAt(6, Handle);
        Command($"//quest {Sock}");
        Pass(2);
        // The upright window is scrolled down two steps first, so that the row is also tried away
        // from the top of the list.
        if (isUpright)
        {
            TurnWindow();
            WheelDown();
            WheelDown();
        }
        // Both clicks go to the place read here. If the first one reorders the rows, another quest
        // may lie under the second, yet Handle must be the one followed.
        var row = Within<Panel_Quests>(NameOf(Handle))!.Value;
        Click(row);
        Click(row);
        AssertFollowed();
        TurnWindow();
        AssertFollowed();
        TurnWindow();
        AssertFollowed();

        // Called again after each turn of the window, since a new layout may lose the target or
        // push its row out of sight.
        void AssertFollowed()
        {
            Pass(0.5);
            Assert.Equal(Handle, NavigationManager.Get().GetTargetQuest()?.data_id);
            Assert.NotNull(Within<Panel_Quests>(NameOf(Handle)));
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheWheelBringsEachRowOfTheTrackerWhollyIntoView(bool isUpright)
    {
        EnterAt(AfterStory, Board);
        if (isUpright)
            TurnWindow();
        var rows = Panel_Quests.Get()!.Object.GetAllInChildren<Panel_Quests_Cell>();
        HashSet<Panel_Quests_Cell> read = [];
        // Reads before each turn of the wheel and once more after the last needed one, so three
        // rows give four readings. The set gathers whatever was whole in any of them.
        for (int turn = 0; turn <= rows.Count; turn++, WheelDown())
            read.UnionWith(rows.Where(IsWhole));
        // A set promises no order, so the rows read are sorted by their place in the tracker. A
        // row that was never whole is then missing and fails the comparison.
        Assert.Equal(rows, read.OrderBy(rows.IndexOf));

        // A row counts when both its corners lie within its page, with a margin of one for edges
        // that touch. The page's own centre must be inside the tracker, which rules out pages
        // lying outside it.
        static bool IsWhole(Panel_Quests_Cell row)
        {
            var page = row.Object.GetInParents<ScrollView>()!.Rect.World.Grow(Vector2.One);
            return page.Contains(row.Rect.World.Min) && page.Contains(row.Rect.World.Max)
                && Panel_Quests.Get()!.Rect.World.Contains(page.Center);
        }
    }

    [Fact]
    public void AHuntGoesOnWithItsNextPreyByItself()
    {
        EnterAt(AfterStory, Autumn, level: 60, mapID: Amberwood);
        Command("//spawn 311 8");
        Track(Autumn);
        WaitUntil(() => ProgressOf(Autumn) == 8, 90);
        // The second prey appears after the first count is full, and Track is not called again, so
        // the hunt has to turn to it by itself. It must also switch itself off at the end.
        Command("//spawn 312 5");
        WaitUntil(() => StateOf(Autumn) == COMPLETED, 90);
        Assert.Equal(AutoMode.MANUAL, Scene_Game.AutoEnabled);
    }

    [Theory]
    [InlineData(Brewing, nameof(Popup_Craft))]
    [InlineData(Market, nameof(Panel_Items_Bag_2))]
    public void WhatNoWalkLeadsToOpensItsScreen(int questID, string screen)
    {
        EnterAt(AfterStory, questID, level: 10);
        Track(questID);
        // The bag is a panel and is asked for directly. The comparison with its name keeps an open
        // bag from satisfying the row that expects the craft screen.
        WaitUntil(() => Shell.GetOpenPopupByType(screen) != null
            || (Panel_Items_Bag_2.Get() is { isOpen: true } && screen == nameof(Panel_Items_Bag_2)));
        Assert.False(IsFollowingQuest);
    }

    void WheelDown()
    {
        Wheel(Panel_Quests.Get()!.Rect.World.Center, -1);
        Pass(1);
    }

    void OpenErrands()
    {
        Pass(4);
        Press(Key.J);
        ClickIn<Popup_Quests>("Errands");
    }

    /// <summary>
    /// Quick slots hold the id of an item in the bag, not its data ID, so it is looked up first.
    /// Slot 0 answers to the key 1.
    /// </summary>
    void UseFromFirstQuickSlot(int itemID)
    {
        long id = Me.GetBagItemByDataID(ItemIDs.GAME_BAG, itemID, false)!.id;
        Me.SetQuickSlot(0, new() { item_id = id });
        Press(Key.Digit1);
    }

    /// <summary>
    /// The first pause gives the walk time to begin; without it she might still count as standing
    /// from the last stop. The second lets what waits at the place appear.
    /// </summary>
    void WalkOn()
    {
        Pass(0.5);
        WaitUntil(() => IsStanding, 30);
        Pass(1);
    }

    /// <summary>
    /// Puts Ann on a named spot of the map she is on, without a walk, then gives the arrival time
    /// to count.
    /// </summary>
    void StepOn(string place)
    {
        Server.Teleport("Ann", Server.MapOf("Ann"), Server.With("Ann", player => player.Field.Land.SpotAt(place)));
        Pass(1.5);
    }

    /// <summary>
    /// Expects a quest whose objective is done: tracking it must lead to a conversation in which it
    /// can be ended.
    /// </summary>
    void HandIn(int questID)
    {
        Track(questID);
        WaitUntil(() => IsTalking, 60);
        TalkAbout(questID);
        WaitFor("Quest complete");
    }
}
