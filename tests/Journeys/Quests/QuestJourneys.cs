/*
 * Follows story and daily quests through conversation, from the offer to the reward, including
 * refusals, interruptions and a restart. HearOffer brings the first quest to its point of choice
 * by way of Address, which places Ann beside a person and clicks on them. What was said is checked
 * by text on the screen, and what was really taken by the client's quest state.
 */
namespace Orvane.Tests;

public sealed class QuestJourneys() : FieldJourney(isSaved: true)
{
    const int Elder = 204, Innkeeper = 201, Roof = 1, MorningRound = 104;

    [Fact]
    public void AQuestIsDeclinedTakenCarriedOverARestartAndRewardedOnce()
    {
        EnterWorld();
        HearOffer();
        Click("Not now");
        WaitFor("The offer stands");
        Click("Go on");
        Pass(1);
        // Declining must leave no record at all, so that the same offer can be heard again.
        Assert.Null(Me.GetTQuestByDataID(Roof));

        HearOffer();
        SavePicture("offer");
        Press(Key.Enter);
        WaitFor("Follow the smell of bread");
        Click("Go on");
        WaitUntil(() => Me.quest.IsDoingQuest(Roof));

        Restart();
        Server.Teleport("Ann", Inn);
        WaitUntil(() => Me.GetUnitQuestsState(Innkeeper) == QuestState.COMPLETED);
        long gold = Gold;
        Address(Innkeeper, Inn);
        WaitFor("Another of his strays");
        // Leaves before the reward and comes back. Gold was noted earlier, so a reward paid on
        // both visits would show as more than 30.
        Click("[close]");
        Address(Innkeeper, Inn);
        WaitFor("Another of his strays");
        Click("Go on");
        WaitFor("Quest complete");
        Pass(0.5);
        SavePicture("rewards");
        Press(Key.Enter);
        Assert.Equal(gold + 30, Gold);
        Assert.Equal(QuestState.NOT_AVAILABLE, Me.GetUnitQuestsState(Elder));

        Address(Innkeeper, Inn);
        WaitFor("What is the news?");
        SavePicture("menu");
        Assert.True(Sees("Mushroom Stew"));
        Assert.False(Sees("A Roof for the Night"));
    }

    /// <summary>
    /// Closing or going back after the yes still takes the quest, whereas a fall or a move to
    /// another room before the last words are over does not.
    /// </summary>
    [Theory]
    [InlineData("[close]", true)]
    [InlineData("[back]", true)]
    [InlineData("a fall", false)]
    [InlineData("a dungeon", false)]
    public void WhoeverClosesTheLastWordsAfterAYesHasTakenTheQuest(string end, bool isTaken)
    {
        EnterWorld();
        HearOffer();
        Click("I will do it");
        WaitFor("Follow the smell of bread");
        if (end == "a fall")
            Command("//hurt");
        else if (end == "a dungeon")
            Push(new JoinRoom { room = new TRoom { mapID = Meadow, mode = Room.Mode.QUEST_FIELD } });
        else
            Click(end);
        WaitUntilGone("Follow the smell of bread");
        Pass(1);

        Assert.Equal(isTaken, Me.quest.IsDoingQuest(Roof));
    }

    [Fact]
    public void ADailyQuestIsTakenAndEndedOnTheSpotAndComesBackTheNextDay()
    {
        EnterWorld();
        Command("//level 3");
        Pass(4);

        Me.quest.OnQuest(MorningRound);
        WaitFor("Six will let the carts through");
        Pass(2);
        SavePicture("box");
        TurnWindow();
        Assert.True(Sees("Six will let the carts through"));
        SavePicture("box-turned");
        WaitUntil(() => !Scene.IsActivePanelNPCSayQuest(), 10);

        // The quest is already held here, so the command completes its objective and the next
        // OnQuest ends it without a walk to anybody.
        Command($"//quest {MorningRound}");
        Me.quest.OnQuest(MorningRound);
        WaitFor("Quest complete");
        Press(Key.Space);
        WaitFor("Same time tomorrow");
        // Taken once, it stays closed for the rest of the day and opens again when the clock moves
        // on.
        Assert.False(Me.quest.CanQuestStart(MorningRound));

        Command("//clock day");
        WaitUntil(() => Me.quest.CanQuestStart(MorningRound));
    }

    [Fact]
    public void AnEffectOfTheQuestBoxSilencesTheKeysUntilTheBoxCloses()
    {
        EnterWorld();
        var box = Scene_Game.FindPanel<Panel_NPCSayQuest>()!;
        // The effect is set to last 60, far longer than the pauses below, so the bag can open
        // again only because the box is cancelled.
        box.InitializeChat([new() { type = QuestPatternType.UI_FX_TO_TARGET, param1 = "UI_Effect_Sparkle", time = 60 }]);
        Pass(0.5);
        Press(Key.B);
        Pass(0.5);
        Assert.False(Scene.panelItemsBag.isOpen);
        box.OnCancel();
        Press(Key.B);
        WaitUntil(() => Scene.panelItemsBag.isOpen);
        Press(Key.B);

        Address(Elder, Town);
        WaitFor("What is the news?");
    }

    /// <summary>
    /// Stops where the choice is shown and leaves the answer to the caller, so the same path serves
    /// a yes and a no.
    /// </summary>
    void HearOffer()
    {
        Address(Elder, Town);
        WaitFor("What is the news?");
        Click("A Roof for the Night");
        WaitFor("Dust on your boots");
        Click("Go on");
        WaitFor("I will do it");
    }

    void Address(int personID, int mapID)
    {
        Pass(2);
        // The person's place is read before the teleport, so the client must already know the
        // unit. It is looked up again for the click, as the journey may have replaced it.
        Server.Teleport("Ann", mapID, Person().gs_position - new Vector2(0, 64));
        Pass(2);
        Click(Scene.WorldCamera.WorldToScreen(Person().gs_bounds.Center));

        MovableUnit Person() => Scene.unitList.Single(unit => unit.gs_resUnit?.id == personID);
    }
}
