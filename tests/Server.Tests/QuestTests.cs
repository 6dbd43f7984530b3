/*
 * Runs single quests, written as XML in each test, through their whole life: start, progress,
 * failure, reward and giving up. Load must come first, because it replaces the server with one
 * whose only quest is the given text and lets Ada enter it; Begin does the same and also starts
 * the quest from the Elder. Do then plays console commands and lets time pass, Talk touches a
 * person, and Held reads the quest's current state afresh from the server.
 */
using System.Text;
using static Orvane.QuestState;
using static Orvane.Wire.StatusCode;

namespace Orvane.Tests;

public sealed class QuestTests : ServerTest
{
    const int Elder = 204, Tusk = 40001, Mushroom = 40004, Boar = 301, Scroll = 9001, Torch = 9002, Seed = 9003;
    /// <summary>
    /// The reward is paid in gold: tests that claim it expect 30 more.
    /// </summary>
    const string Prize = "<Reward ID='1' Count='30' />", FromElder = "<NPC>204</NPC>";
    const string Errand = "<Objective Type='TALK_NPC' ID='151' />";

    /// <summary>
    /// The ids repeat the constants Scroll, Seed and Torch as literals, so both must be changed
    /// together. The scroll's Param1 is 1, the id of the only quest.
    /// </summary>
    const string Items = """
        <Item ID="9001"><Type>QUEST_SCROLL</Type><Param1>1</Param1><MaxCount>9</MaxCount><Tag>BAG_ITEM</Tag></Item>
        <Item ID="9003"><Type>ITEM</Type><MaxCount>9</MaxCount><Tag>BAG_ITEM</Tag><Tag>QUEST_ITEM_ETC</Tag></Item>
        <Item ID="9002"><Type>ITEM</Type><Tag>CONSUMABLE</Tag><Tag>BAG_ITEM</Tag><Tag>USE_ONLY_QUEST</Tag></Item>
        """;

    /// <summary>
    /// Null until Load has run; every helper that talks to the server as this client relies on it.
    /// </summary>
    ScriptedClient ada = null!;

    /// <summary>
    /// Asks the server at each use, so two readings around a request can differ. It is null while
    /// the player has no record of the quest.
    /// </summary>
    TQuest? Held => Server.With("Ada", player => player.QuestOf(1));

    long Gold => CountOf(ItemIDs.GOLD);

    /// <summary>
    /// The first commands fall short or miss the aim, the second complete it: 2 + 1 mushrooms make
    /// the 3 wanted, and five items of another id count for nothing. Where two maps are listed,
    /// reaching one of them is enough.
    /// </summary>
    [Theory]
    [InlineData("Type='HUNTING' ID='301' Count='2'", "//spawn 301; //kill", "//spawn 301; //kill")]
    [InlineData("Type='COLLECT_ITEM' ID='40004' Count='3'", "//item 40004 2", "//item 40004 1")]
    [InlineData("Type='OWN_ITEM' ID='40004' Count='2'", "//item 40001 5", "//item 40004 2")]
    [InlineData("Type='LEVEL_UP' Level='5'", "//level 4", "//level 5")]
    [InlineData("Type='UPGRADE_JOB'", "//level 5", "//job warrior")]
    [InlineData("Type='MOVE_TO_MAP' ID='1002'", "//go 1101", "//go 1002")]
    [InlineData("Type='START_MAP_ID' MapID='1301,1002'", "//go 1101", "//go 1301")]
    public void AnObjectiveIsMetByItsOwnDeedsOnly(string objective, string notEnough, string enough)
    {
        Begin($"<Objective {objective} />");
        Do(notEnough);
        Assert.Equal(DOING, Held!.state);
        Do(enough);
        // Reads the last update in the client's inbox and not the server's record, so it also
        // proves that the player was told.
        Assert.Equal(COMPLETED, ada.Inbox.OfType<QuestUpdated>().Last().quest!.state);
    }

    [Fact]
    public void APromotedHatIsStillTheHatThatAQuestAsksFor()
    {
        // The promoted id is 100000000 + 20010, and both objectives name only the plain hat.
        const int StrawHat = 20010, Promoted = 100020010;
        Begin($"<Objective Type='OWN_ITEM' ID='{StrawHat}' /><Objective Type='EQUIP_ITEM' ID='{StrawHat}' />");
        Do($"//item {Promoted}");
        long hatID = Server.With("Ada", player => player.Record.gameBag!.items.Single(item => item.data_id == Promoted).id);
        // Owning the hat is met by now, but it is not worn yet, so the quest must still be open.
        Assert.Equal(DOING, Held!.state);

        Assert.Equal(SUCCESS, StatusOf(new EquipGameItem { bag_id = ItemIDs.GAME_BAG, item_ids = { hatID } }));
        Pass(1);
        Assert.Equal(COMPLETED, Held!.state);
    }

    [Theory]
    [InlineData("<NPC>201</NPC>", CANNOT_USE_HERE)]
    [InlineData("<NPC>201</NPC><Tag>CAN_DIRECT_ACCEPT</Tag>", SUCCESS)]
    [InlineData("<StartPoint MapID='1001' X='1' Y='1' />", CANNOT_USE_HERE)]
    [InlineData("<Condition><SubCondition><Param Type='LEVEL' Level='2' /></SubCondition></Condition>",
        NOT_ENOUGH_REWARD_CONDITION)]
    [InlineData("<Condition><SubCondition><Param Type='USE_ITEM' /></SubCondition></Condition>", NOT_ENOUGH_REWARD_CONDITION)]
    [InlineData("<Condition><SubCondition><Param Type='OPEN_POPUP' Name='X' /></SubCondition></Condition>", SUCCESS)]
    public void AStartIsChecked(string quest, int status)
    {
        Load(quest + Errand);
        Assert.Equal(status, StatusOf(new SetQuestStart { data_id = 1 }));
        // A refused start must leave no record behind.
        Assert.Equal(status == SUCCESS, Held != null);
    }

    [Fact]
    public void WhatIsCollectedMustStillBeThereAndIsTakenForOneReward()
    {
        Begin($"<Objective Type='COLLECT_ITEM' ID='{Mushroom}' Count='2' />{Prize}");
        long gold = Gold;
        // The client itself claims the state COMPLETED and a count of 2. The server must not go by
        // that, as the first refusal shows once one mushroom has been paid away.
        var claim = new GetQuestRewards { quest = new() { data_id = 1, state = COMPLETED, param1 = 2 } };
        Do($"//item {Mushroom} 2");
        Server.With("Ada", player => new Exchange(player).Pay(Mushroom, 1).Commit());
        Assert.Equal(NOT_ENOUGH_REWARD_CONDITION, StatusOf(claim));

        // One mushroom was left, so two more make three; the reward takes 2 and leaves the 1
        // checked at the end. In the Meadow the Elder is out of reach.
        Do($"//item {Mushroom} 2; //go {Meadow}");
        Assert.Equal(CANNOT_USE_HERE, StatusOf(claim));
        Do($"//go {Town}");
        Assert.Equal([SUCCESS, ALREADY_GOT_REWARD], [StatusOf(claim), StatusOf(claim)]);
        Assert.Equal(ALREADY_DONE, StatusOf(new SetQuestStart { data_id = 1 }));
        Assert.Equal(BAD_REQUEST, StatusOf(new SetQuestCancel { quest = claim.quest }));
        Assert.Equal((gold + 30, 1, GOT_REWARD), (Gold, CountOf(Mushroom), Held!.state));
    }

    [Fact]
    public void StartingAgainKeepsTheProgressAndGivingUpDoesNot()
    {
        Begin($"<Objective Type='HUNTING' ID='{Boar}' Count='2' />");
        Do($"//spawn {Boar}; //kill");
        StatusOf(new SetQuestStart { data_id = 1 });
        // One boar of two is down, and a repeated start must not reset that to 0.
        Assert.Equal(1, Held!.param1);

        StatusOf(new SetQuestCancel { quest = Held });
        StatusOf(new SetQuestStart { data_id = 1 });
        Assert.Equal((DOING, 0), (Held!.state, Held.param1));
    }

    [Fact]
    public void AQuestFailsWhenItsTimeIsUpAndCanBeTriedAgainAnywhere()
    {
        Begin($"<Time>5</Time>{Errand}");
        Pass(4);
        Assert.Equal(DOING, Held!.state);
        // 4 + 2.1 exceeds the limit of 5, so the talk that follows comes too late to save the
        // quest.
        Pass(2.1);
        Talk(151);
        Assert.Equal(QuestState.FAILED, Held!.state);

        Assert.Equal(NOT_STARTED, Talk(Elder).quests.Single().state);
        // Away from the Elder a first start would be refused, but a failed quest may be taken up
        // again.
        Do("//go 1101");
        Assert.Equal(SUCCESS, StatusOf(new SetQuestStart { data_id = 1 }));
        // Do lets 1.1 pass for its command, which still leaves time for the talk within the new
        // limit of 5. The longer wait afterwards must not fail a quest that is already completed.
        Do("//go 1001");
        Talk(151);
        Pass(7);
        Assert.Equal(COMPLETED, Held!.state);
    }

    [Theory]
    [InlineData(false, COMPLETED)]
    [InlineData(true, QuestState.FAILED)]
    public void SurvivingTakesItsTime(bool dies, int state)
    {
        Begin("<Objective Type='ALIVE_TIME' Time='5' />");
        Pass(3);
        Assert.Equal(DOING, Held!.state);
        if (dies)
            Do("//hurt");
        // 3 + 3 is more than the 5 to be survived, so without a death the quest is completed by
        // now.
        Pass(3);
        Assert.Equal(state, Held!.state);
    }

    [Theory]
    [InlineData("DAILY", "day", true)]
    [InlineData("WEEKLY", "week", true)]
    [InlineData("SUB_LIFE", "week", false)]
    public void AQuestComesRoundWithItsPeriod(string tag, string period, bool returns)
    {
        Begin($"<Tag>{tag}</Tag>{Errand}");
        Talk(151);
        // The quest must be rewarded before the clock moves; what is tested is whether a finished
        // one can be started again.
        StatusOf(new GetQuestRewards { quest = Held });
        Do($"//clock {period}");
        Assert.Equal(returns ? SUCCESS : ALREADY_DONE, StatusOf(new SetQuestStart { data_id = 1 }));
    }

    [Fact]
    public void PlacesAreMarkedFromNearbyInTheirOrderAndOnce()
    {
        Begin("<Objective Type='QUESTOBJECT_AREA_POINT_SEQUENCE' Count='2' />" + Place(1) + Place(2));
        // Ada is still where she entered, far from the Meadow, so no order is checked yet, only
        // the distance.
        Assert.Equal(SKILL_TARGET_TOO_FAR, StatusOf(new QuestObject_Touched { quest_id = 1, object_id = 1 }));
        // The second place is refused until the first is marked, and marking the first again
        // changes nothing.
        Assert.Equal([CANNOT_MARK_QUEST_OBJECT_SEQUENCE, SUCCESS, ALREADY_DONE, SUCCESS], [Mark(2), Mark(1), Mark(1), Mark(2)]);
        Assert.Equal(COMPLETED, Held!.state);

        static string Place(int id) =>
            $"<QuestObject ID='{id}' Type='AREA_POINT_SEQUENCE' SequenceIdx='{id}' MapID='{Meadow}' At='QUEST_{id}' />";

        // Teleports to the named spot first, so that distance is ruled out and the order alone
        // decides.
        int Mark(int id)
        {
            Server.Teleport("Ada", Meadow, LandOf(Meadow).SpotAt($"QUEST_{id}"));
            return StatusOf(new QuestObject_Touched { quest_id = 1, object_id = id });
        }
    }

    [Theory]
    [InlineData(Tusk, 5, 1, SUCCESS, 2)]
    [InlineData(Tusk, 2, 1, SUCCESS, 3)]
    [InlineData(Tusk, 1, 2, BAD_REQUEST, 5)]
    [InlineData(Tusk, -1, 1, BAD_REQUEST, 5)]
    [InlineData(Tusk, 6, 1, BAD_REQUEST, 5)]
    [InlineData(Mushroom, 1, 1, BAD_REQUEST, 5)]
    public void AHandInTakesWhatIsWantedAndNoMore(int itemID, int count, int times, int status, int left)
    {
        Begin($"<Objective Type='GIVE_ITEM_TO_NPC' ItemID='{Tusk}' Count='3' Grade='0' />");
        Do($"//item {itemID} 5");
        long stackID = Server.With("Ada", player => player.Record.gameBag!.items.Single(item => item.data_id == itemID).id);
        var request = new GiveQuestBagItemToNPC { quest_id = 1 };
        // The request always says Tusk, even when the stack holds mushrooms, and Repeat puts the
        // same stack in twice for the case of two times. Both must be refused.
        request.items.AddRange(Enumerable.Repeat(new TItem { id = stackID, data_id = Tusk, count = count }, times));

        // The request is sent first, since tuple elements are evaluated from left to right. With 5
        // offered and 3 wanted, 2 stay and the progress is 3; in every case the progress equals
        // what left the bag.
        Assert.Equal((status, left, 5 - left), (StatusOf(request), CountOf(itemID), Held!.param1));
    }

    [Fact]
    public void ATutorialIsRewardedOnce()
    {
        Begin($"<Tag>TUTORIAL_QUEST</Tag><Objective Type='TUTORIAL' />{Prize}");
        long gold = Gold;
        ada.Send(new CompleteTutorialQuest { questID = 1 });
        ada.Send(new CompleteTutorialQuest { questID = 1 });
        Assert.Equal(SUCCESS, StatusOf(new SkipTutorialQuest { quest_id = 1 }));
        Assert.Equal((gold + 30, GOT_REWARD), (Gold, Held!.state));
        // Two completions and a skip all arrive, but one reward result is sent, matching the
        // single gain of 30.
        Assert.Single(ada.Inbox.OfType<GetQuestRewards.Result>());
    }

    [Fact]
    public void AScrollStartsItsQuestAnywhereAndIsKeptWhileThatRuns()
    {
        // Load and not Begin, because the scroll has to start the quest, and person 201 is not
        // near enough to do so.
        Load($"<NPC>201</NPC>{Errand}");
        Do($"//item {Scroll} 2");
        var read = new UseQuestScrollItem { data_id = Scroll };
        Assert.Equal([SUCCESS, ALREADY_STARTED], [StatusOf(read), StatusOf(read)]);
        // Of two scrolls one is left: the reading that was refused did not use one up.
        Assert.Equal((DOING, 1), (Held!.state, CountOf(Scroll)));
    }

    [Fact]
    public void APlaceThatWantsAnItemIsMarkedOnlyAfterItsUseThere()
    {
        Begin($"<Objective Type='QUESTOBJECT_AREA_USE_ITEM' ItemID='{Torch}' />"
            + $"<QuestObject ID='1' Type='AREA_USEITEM' ItemID='{Torch}' MapID='{Meadow}' At='QUEST_1' />");
        Do($"//item {Torch} 1");
        var mark = new QuestObject_Touched { quest_id = 1, object_id = 1, param = Torch };
        Assert.Equal(CANNOT_USE_HERE, Light());

        Server.Teleport("Ada", Meadow, LandOf(Meadow).SpotAt("QUEST_1"));
        // At the right spot marking still fails until the torch has been lit there.
        Assert.Equal([BAD_REQUEST, SUCCESS, SUCCESS], [StatusOf(mark), Light(), StatusOf(mark)]);
        Assert.Equal((COMPLETED, 0), (Held!.state, CountOf(Torch)));

        // Single needs exactly one stack of torches, so this works only while the torch is
        // unspent; the refused attempt in town must therefore leave it in the bag.
        int Light() => Server.With("Ada", player =>
            new Consumption(player, player.SpendableStacks(ResourceItem.Get(Torch)!).Single(), ResourceItem.Get(Torch)!, 1)
                .Commit());
    }

    [Fact]
    public void AQuestOfAGroupIsDealtAndStaysDealtWhenGivenUp()
    {
        Begin($"<AcceptGroupID>7</AcceptGroupID>{Errand}");
        StatusOf(new SetQuestCancel { quest = Held });
        // The record stays and goes back to NOT_STARTED instead of vanishing.
        Assert.Equal(NOT_STARTED, Held!.state);
    }

    [Fact]
    public void WhatAQuestHandsOutIsReplacedWhenLostAndTakenBackWhenGivenUp()
    {
        Begin($"<Objective Type='QUESTOBJECT_AREA_USE_ITEM' ItemID='{Seed}' Count='2' />");
        // Takes away both seeds that the start handed out, as if they had been lost.
        Server.With("Ada", player => new Exchange(player).Pay(Seed, 2).Commit());
        Pass(2.1);
        Assert.Equal(2, CountOf(Seed));

        StatusOf(new SetQuestCancel { quest = Held });
        Assert.Equal(0, CountOf(Seed));
    }

    [Theory]
    [InlineData(Seed, 1)]
    [InlineData(Tusk, 0)]
    public void AQuestsItemOnTheGroundIsOnlyForThoseWhoSeekIt(int soughtID, int gained)
    {
        Begin($"<Objective Type='GET_FIELD_DROP_ITEM' ID='{soughtID}' />");
        // The drop lies at the player's own position, so distance cannot be why it is not picked
        // up. Its id is the Seed in both cases; only what the quest seeks differs.
        Server.With("Ada", player =>
        {
            var drop = player.Field.Drops.Add(ItemMaker.Make(Server, Seed, 1), player.Position, type: DropType.FIELD_ITEM);
            player.Field.Drops.PickUp(player, drop.id);
        });
        Assert.Equal((gained, gained), (CountOf(Seed), Held!.param1));
    }

    [Theory]
    [InlineData("DOING", COMPLETED)]
    [InlineData("COMPLETED", DOING)]
    public void SomebodyWhoIsNotThereForAPlayerDoesNotTalkToThem(string shownFrom, int state)
    {
        Begin($"<ShowQuestNPC Start='{shownFrom}'>201</ShowQuestNPC><Objective Type='TALK_NPC' ID='201' />");
        Do("//go 1201");
        // The client still knows the unit, so it can touch somebody who should not be there yet.
        // Talk is not used, since it expects a reply.
        ada.Send(new UnitTouched { targetID = ada.Units.Values.Single(unit => unit.dataID == 201).id });
        Pass(0.2);
        Assert.Equal(state, Held!.state);
    }

    /// <summary>A world whose only quest has the id 1.</summary>
    void Load(string quest)
    {
        // The server is replaced before Ada enters, so she always meets the new data.
        Replace(Options with { Data = new(Read), HasTutorials = true });
        ada = Enter("Ada");

        // Replaces the quests entirely and adds the test's items before the closing tag of the
        // packaged ones; other files pass through unchanged.
        byte[]? Read(string pack, string file) => file switch
        {
            "Quests.xml" => Encoding.UTF8.GetBytes($"<Quests><Quest ID='1'>{quest}</Quest></Quests>"),
            "Items.xml" => Encoding.UTF8.GetBytes(
                Encoding.UTF8.GetString(WorldData.ReadPackaged(pack, file)!).Replace("</Items>", $"{Items}</Items>")),
            _ => WorldData.ReadPackaged(pack, file),
        };
    }

    void Begin(string quest)
    {
        Load(FromElder + quest);
        Assert.Equal(SUCCESS, StatusOf(new SetQuestStart { data_id = 1 }));
    }

    /// <summary>
    /// Plays commands separated by a semicolon and one space. Loading is finished after each, so
    /// that a change of map is complete before the next. Every command also costs 1.1 of time,
    /// which counts in quests with a limit. The client is updated once at the end, and Talk depends
    /// on the units it then knows.
    /// </summary>
    void Do(string commands)
    {
        foreach (string command in commands.Split("; "))
        {
            Server.Command("Ada", command);
            Server.With("Ada", player => player.FinishLoading());
            Pass(1.1);
        }
        ada.Update();
    }

    /// <summary>
    /// Throws unless exactly one unit with this data id is in sight, so the player must be on that
    /// person's map. Returns the first command of the reply.
    /// </summary>
    TNPCCommand Talk(int personID)
    {
        ada.Send(new UnitTouched { targetID = ada.Units.Values.Single(unit => unit.dataID == personID).id });
        return ada.Take<GotNPCCommand>().commands[0];
    }

    long CountOf(int itemID) => Server.With("Ada", player => player.CountOf(itemID));

    int StatusOf(IExtensible request) => StatusOf(ada, request);
}
