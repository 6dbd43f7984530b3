/*
 * Cuts off cutscenes and conversations in different ways and checks that the player can go on
 * playing afterwards. Each test brings Ann into the scene, lets End carry out one Ending, and then
 * relies on AssertFreeToPlay together with checks of its own.
 */
namespace Orvane.Tests;

public sealed class CutSceneJourneys() : TrackerJourney(hasMonsters: false)
{
    const int Crystals = 11;

    public enum Ending { Watched, Skipped, Died, Disconnected, Restarted }

    [Theory]
    [InlineData(Ending.Watched)]
    [InlineData(Ending.Skipped)]
    [InlineData(Ending.Died)]
    [InlineData(Ending.Disconnected)]
    [InlineData(Ending.Restarted)]
    public void HoweverTheVisionEndsAnnIsBackAmongTheCrystals(Ending ending)
    {
        EnterAt(Crystals, Crystals, mapID: Barrow);
        Track(Crystals);
        WaitFor("QuestObjectCapture_Doing".L(), 40);
        WaitUntil(() => StateOf(Crystals) == QuestState.COMPLETED);
        // Noted once the quest is complete and before the vision speaks, so that the distance
        // check can tell whether she was put back within two tiles of it.
        var place = Ann.gs_position;
        WaitFor("colder than I ordered", 15);
        Assert.False(Panel_Quests.Get()!.IsActive);

        End(ending);

        AssertFreeToPlay();
        Assert.InRange(Vector2.Distance(place, Ann.gs_position), 0, 2 * Tile);
        Track(Crystals);
        WaitFor("Quest complete");
    }

    [Theory]
    [InlineData(Ending.Died)]
    [InlineData(Ending.Disconnected)]
    public void ATalkThatIsCutOffLeavesNothingBehind(Ending ending)
    {
        EnterAt(1);
        Track(1);
        WaitUntil(() => IsTalking, 10);
        ClickIn<Popup_NPCSay>(NameOf(1));
        TurnWindow();

        End(ending);
        // Death is the one ending here that needs a revival before play can go on; after a lost
        // connection the check follows directly.
        if (ending == Ending.Died)
        {
            Pass(3);
            Server.With("Ann", player => player.Revive());
        }

        AssertFreeToPlay();
        Assert.False(IsTalking);
    }

    /// <summary>
    /// Returns as soon as the ending is set off, except for Watched, which follows the scene until
    /// the room reports it over. Restarted falls to the default case.
    /// </summary>
    void End(Ending ending)
    {
        switch (ending)
        {
            case Ending.Watched:
                Pass(3);
                SavePicture("king");
                Click(Window.Size / 2);
                WaitFor("let nobody in", 4);
                TurnWindow();
                WaitFor("IT IS MORNING", 40);
                SavePicture("warden");
                WaitUntil(() => !Room.troom.runningCutScene, 30);
                break;
            case Ending.Skipped:
                Click("CutScene_Skip".L());
                break;
            case Ending.Died:
                Command("//hurt");
                break;
            case Ending.Disconnected:
                LoseConnection();
                break;
            default:
                Restart();
                break;
        }
    }
}
