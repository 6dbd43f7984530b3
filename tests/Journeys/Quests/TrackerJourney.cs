using static Orvane.QuestState;

namespace Orvane.Tests;

/// <summary>A journey on which Ann does what the quest tracker says.</summary>
public abstract class TrackerJourney(bool hasMonsters, bool hasTutorials = false)
    : WalkJourney(hasMonsters, isSaved: true, hasTutorials: hasTutorials)
{
    protected const int Trade = 8, Jessop = 222, WoodenShield = 22000;

    protected static bool IsTalking => Shell.GetPopup<Popup_NPCSay>() != null;

    protected static bool IsGuideSpeaking => Panel_Tutorials.Instance!.Object.Find("objLabel")!.ActiveInTree;

    protected static bool IsFollowingQuest => NavigationManager.Get().GetTargetQuest() != null;

    protected static string NameOf(int questID) => QuestRule.GetName(questID);

    protected static int StateOf(int questID) => Me.GetTQuestByDataID(questID)?.state ?? QuestState.NOT_STARTED;

    protected long CountOf(long itemID) => Server.With("Ann", player => player.CountOf(itemID));

    /// <summary>Enters the world with the story played up to a quest, and with another quest under way.</summary>
    protected void EnterAt(int storyQuestID, int questID = 0, int level = 1, int mapID = Town)
    {
        Server.Switches.StartingLevel = level;
        EnterWorld(mapID: mapID);
        Command($"//story {storyQuestID}");
        if (questID > 0)
            Command($"//quest {questID}");
        Pass(4);
    }

    /// <summary>Where a text stands in that screen or panel; the tracker and a talk often show the same.</summary>
    protected Vector2? Within<T>(string text) where T : Component => ScreenReader.Read(Stage)
        .FindLast(seen => seen.Text.Contains(text) && seen.Object.GetInParents<T>() != null)?.At;

    protected void ClickIn<T>(string text) where T : Component
    {
        Frame();
        WaitUntil(() => Within<T>(text) != null, complaint: $"\"{text}\" did not appear in {typeof(T).Name}");
        Click(Within<T>(text)!.Value);
    }

    protected void Track(int questID) => ClickIn<Panel_Quests>(NameOf(questID));

    protected void ClickOnMap(Vector2 point) => Click(Scene.WorldCamera.WorldToScreen(point));

    /// <summary>Chooses the quest in the talk that is open, agrees, and hears the person out.</summary>
    protected void TalkAbout(int questID)
    {
        for (double deadline = Time.Unscaled + 60; IsTalking; Pass(0.3))
        {
            Assert.True(Time.Unscaled < deadline, $"The talk does not end: {string.Join(" | ", Texts)}");
            string[] answers = [NameOf(questID), "I will do it", "Go on"];
            if (answers.Select(Within<Popup_NPCSay>).FirstOrDefault(place => place != null) is { } answer)
                Click(answer);
        }
    }

    /// <summary>Answers what the screen asks, and otherwise clicks the quest. Nobody dies, and nothing takes long.</summary>
    protected void PlayUntil(int questID, Func<bool> isDone)
    {
        for (double deadline = Time.Unscaled + 240; !isDone(); Pass(0.5))
        {
            if (Time.Unscaled > deadline || MyPlayerUnitManager.GetTUnit()?.dead == true)
                Assert.Fail($"Stuck in quest {questID}: {string.Join(" | ", Texts)}\n{SavePicture("stuck")}");

            if (Shell.isLoading || Room.troom.runningCutScene || Scene.IsActivePanelNPCSayQuest())
                continue;
            if (Shell.GetPopup<Popup_QuestCompleted>() != null)
                ClickIn<Popup_QuestCompleted>("OK");
            else if (Shell.GetPopup<Popup_Tutorial>() != null)
                ClickIn<Popup_Tutorial>("OK");
            else if (FollowsGuide())
                Pass(1);
            else if (IsTalking && questID == Trade && StateOf(Trade) == DOING)
                BecomeThief();
            else if (IsTalking)
                TalkAbout(questID);
            else if (Shell.GetPopup<Popup_AutoEquipItem>() != null)
                ClickIn<Popup_AutoEquipItem>("Popup_AutoEquipItem_Wear".L());
            else if (!IsFollowingQuest)
                Track(questID);
        }
    }

    /// <summary>Hears the tutorial's guide out, and does what it asks for.</summary>
    /// <returns>False if it asks for nothing but the quest.</returns>
    bool FollowsGuide()
    {
        switch (Panel_Tutorials.Instance!.currentPattern?.type)
        {
            case QuestPatternType.LABEL:
                Press(Key.Enter);
                return true;
            case QuestPatternType.WAIT_MOVE_UNIT:
                Hold(Key.Right, 1);
                return true;
            case QuestPatternType.WAIT_PUSH_DPAD_ATTACK:
                Press(Key.Space);
                return true;
            case QuestPatternType.WAIT_GET_DROP_ITEM_CLICKED:
                Press(Key.LeftShift);
                return true;
            case QuestPatternType.WAIT_ITEM_PANEL:
                Press(Key.B);
                return true;
            case QuestPatternType.WAIT_SHOW_BAG_ITEM_TOOLTIP_POPUP:
                Click(Panel_Items_Bag_2.Get()!.GetCellByDataID(WoodenShield)!.Rect.World.Center);
                return true;
            default:
                return false;
        }
    }

    /// <summary>The tracker leads to the first trainer of the row.</summary>
    void BecomeThief()
    {
        Press(Key.Escape);
        Pass(1);
        ClickOnMap(Scene.GetNPCByDataID(Jessop)!.gs_bounds.Center);
        Click("Go on");
        Click("Yes, for good");
        WaitFor("You have a job now");
        Click("Go on");
    }

    /// <summary>No screen, no cover, the HUD in view, and the camera on Ann as she walks.</summary>
    protected void AssertFreeToPlay()
    {
        WaitUntil(() => Room.Get()?.troom.runningCutScene == false && Scene.terrain.Loaded && !Shell.isLoading
            && !Shell.IsBlockControl, 20, "The controls did not come back");
        Pass(1);
        var before = Ann.gs_position;
        Hold(Key.Down, 0.3);
        Pass(1.5);
        Assert.NotEqual(before, Ann.gs_position);
        Assert.True(Panel_Quests.Get()!.IsActive);
        var onScreen = Scene.WorldCamera.WorldToScreen(Ann.gs_position);
        Assert.True(onScreen.X > 0 && onScreen.X < Window.Size.X && onScreen.Y > 0 && onScreen.Y < Window.Size.Y);
    }
}
