/*
 * Follows one clan battle from the bots' invitation through getting ready, fighting and winning to
 * the return home. Server commands set up the clan, the call to battle, the wound and the victory;
 * the rest is clicked on screen. Room.Get() is read with a null check wherever the map changes, as
 * there may be no room in between.
 */
namespace Orvane.Tests;

/// <summary>Ann fights for her clan beside bots that have asked her to.</summary>
public sealed class ClanBattleJourneys() : FieldJourney(isSaved: true, hasBots: true)
{
    const int ProvingGround = 2092;

    [Fact]
    public void SheAcceptsACallToBattleGetsReadyWinsAndReturnsToTown()
    {
        EnterWorld(edit: ann =>
        {
            ann.@public!.level = 20;
            ann.@public.job = Formats.Job.WARRIOR;
        });
        Command("//clan 3");
        Command("//clanbattle");
        WaitFor("Petra invites you");
        Pass(0.5);
        Click("Accept");
        WaitFor("The battle begins when everybody is ready.");
        // One "Not ready" left means that the bots are done and just Ann is missing.
        WaitUntil(() => Texts.Count(text => text == "Not ready") == 1, 5, "The bots do not get ready");
        Click("Ready");
        WaitUntil(() => Room.Get()?.troom.mapID == ProvingGround, 20, "No battle begins");
        WaitForField();
        WaitFor("First to 10 wins", 10);
        WaitUntil(() => Texts.Any(text => text.StartsWith("Dawnfire ", StringComparison.Ordinal)), 40, "Nobody falls");

        Press(Key.F);
        WaitUntil(() => Scene_Game.AutoEnabled != AutoMode.MANUAL, 5, "She does not fight alone");
        Command("//hurt");
        WaitFor("Wait to revive");
        // In this battle the fallen can only wait, so the choice of another place must be missing.
        Assert.False(Sees("Wake elsewhere"));
        Command("//win");
        WaitFor("Victory");
        Assert.Equal(AutoMode.MANUAL, Scene_Game.AutoEnabled);
        Click("Leave");
        WaitUntil(() => Room.Get()?.troom.mapID == Town, 20, "She does not come home");
        WaitForWorld();
        Assert.False(Sees("Victory"));
        Press(Key.X);
        Click("Party");
        // The party outlives the battle and stands ready for the next one.
        WaitFor("The battle begins when everybody is ready.");
    }
}
