namespace Orvane.Tests;

/// <summary>A journey on which Ann does what the quest tracker says.</summary>
public abstract class TrackerJourney(bool hasMonsters) : WalkJourney(hasMonsters, isSaved: true)
{
    protected const int Barrow = 1301;

    protected static MyGameManager Shell => MyGameManager.Get();

    protected static bool IsTalking => Shell.GetPopup<Popup_NPCSay>() != null;

    protected static bool IsFollowingQuest => NavigationManager.Get().GetTargetQuest() != null;

    protected static string NameOf(int questID) => QuestRule.GetName(questID);

    protected static int StateOf(int questID) => MyPlayer.Get()!.GetTQuestByDataID(questID)?.state ?? QuestState.NOT_STARTED;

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
