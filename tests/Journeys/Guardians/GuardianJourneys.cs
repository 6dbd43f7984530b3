/*
 * Leads one guardian from sleep to its first level, through a restart to its skill, and on to the
 * end of the quest. The order matters: the quest is only completed by the later levels that a
 * command grants, and the skill is cast after the restart to show that the guardian was kept.
 * Pictures are saved at the stages on the way.
 */
namespace Orvane.Tests;

/// <summary>The guardians of the sky, from the first star to the last line of the quest about them.</summary>
public sealed class GuardianJourneys() : TrackerJourney(hasMonsters: false)
{
    const int AfterStory = 14, FourWhoWatch = 124, MoonTemple = 1203, Stargazer = 2061, WingsOfFire = 5101;

    [Fact]
    public void AGuardianIsWokenAndRaisedAndItsSkillIsCast()
    {
        EnterAt(AfterStory, FourWhoWatch, level: 99, mapID: MoonTemple);
        Command("//guardian");
        OpenGuardians();
        WaitFor("Four watch over you");
        SavePicture("asleep");

        Click("Red Bird");
        WaitFor("burns whatever stands against you");
        Pass(0.3);
        SavePicture("question");
        Click("Wake it");
        WaitFor("At guardian level 1");
        Pass(0.3);
        var upgrade = Within<CostButton>("Upgrade")!.Value;
        // Holding the button for 1.3 seconds buys four upgrades, and the single click after it
        // brings the first level.
        Press(upgrade, seconds: 1.3);
        Assert.Equal(4, Me.GetZodiac(Zodiac.Type.RED_BIRD)!.mp_upgraded_count);
        Click(upgrade);
        WaitFor("A guardian has grown");
        Pass(0.3);
        SavePicture("level-up");
        WaitUntilGone("A guardian has grown");
        WaitFor("Wings of Fire");
        SavePicture("awake");

        Restart();
        Assert.Equal(1, Me.GetZodiacLevel(Zodiac.Type.RED_BIRD));
        // What was sent before is forgotten, so that Single finds just this cast.
        Received.Clear();
        Assert.True(Ann.UseSkill(WingsOfFire));
        Pass(0.35);
        SavePicture("wings");
        Assert.Equal(WingsOfFire, Received.OfType<UseSkill>().Single().skill_id);

        Command("//guardian bird 3");
        WaitUntil(() => StateOf(FourWhoWatch) == QuestState.COMPLETED);
        Track(FourWhoWatch);
        WaitUntil(() => IsTalking, 60);
        TalkAbout(FourWhoWatch);
        WaitFor("Quest complete");
    }

    /// <summary>
    /// The button repeats its purchase while it is held, so the time between down and up decides
    /// how many upgrades are bought.
    /// </summary>
    void Press(Vector2 at, double seconds)
    {
        Post(InputEvent.Move(at));
        Post(InputEvent.Down(at));
        Pass(seconds);
        Post(InputEvent.Up(at));
    }

    void OpenGuardians()
    {
        var keeper = Scene.unitList.Single(unit => unit.gs_resUnit?.id == Stargazer);
        Server.Teleport("Ann", MoonTemple, keeper.gs_position - new Vector2(0, 48));
        Pass(2);
        // The keeper is looked up again after the teleport, since the click needs the unit as it
        // stands in the scene and the camera's view now.
        keeper = Scene.unitList.Single(unit => unit.gs_resUnit?.id == Stargazer);
        Click(Scene.WorldCamera.WorldToScreen(keeper.gs_bounds.Center));
        WaitFor("Look up.");
        SavePicture("stargazer");
        Click("Show me the guardians");
    }
}
