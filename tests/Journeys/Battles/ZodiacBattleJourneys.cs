/*
 * Plays the battle between the towns twice: once entered from its notice, won and rewarded, and
 * once reached through the queue of a full battlefield and given up. Arrive sets level, job and
 * home town before Ann enters the world. Enter and OpenList lead through the list of battlefields,
 * and CloseGuide clears the introduction that comes up on arrival. The //zodiac command drives the
 * timetable, so its position among the steps matters.
 */
namespace Orvane.Tests;

/// <summary>Ann of Ardenvale, level 20, in the battles between the towns.</summary>
public sealed class ZodiacBattleJourneys() : FieldJourney(isSaved: true, hasBots: true)
{
    const int Vale = 1007;

    [Fact]
    public void SheEntersABattleFromItsNoticeWinsItWithBotsAndReturnsToTown()
    {
        Arrive();
        // The first call announces the battle a minute ahead. The second, given once Ann is
        // inside, starts it without waiting out that minute.
        Command("//zodiac");
        WaitFor("A zodiac battle begins in 1 min");
        Enter();
        WaitFor("Begins in");
        Command("//zodiac");
        WaitFor("The battle begins!", 10);
        WaitFor("Time left");
        WaitUntil(() => Room.troom.state == RoomState.PLAYING, 10);
        Assert.Equal(6, Room.troom.players.Count);
        // Puts Ann 32 units from the statue, so that a fight starts near her within the time
        // allowed.
        Server.With("Ann", ann => ann.Place(ann.Field.Land.SpotAt("STATUE")!.Value - new Vector2(0, 32)));
        // Any unit below full health proves that the bots really fight.
        WaitUntil(() => Scene.unitList.Any(unit => unit.gs_tunit!.hp < unit.gs_tunit.maxHP), 15, "Nobody fights");

        Command("//win");
        WaitFor("Victory", 10);
        WaitFor("Return to town", 10);
        Pass(1.5);
        Click("Return to town");
        WaitUntil(() => Room.Get()?.troom.mapID == Town, 20, "She does not come home");
        WaitForWorld();
        WaitFor("Ardenvale has won the zodiac battle", 10);
        Assert.False(Sees("Time left"));
        Assert.Contains(Ann.gs_tunit!.buff, buff => buff.id == 100701);

        Restart();
        // The victory's buff must be saved with Ann and not just live in the session.
        Assert.Contains(Ann.gs_tunit!.buff, buff => buff.id == 100701);
        Press(Key.M);
        Click("World");
        Click("Starfall Vale");
        WaitFor("The next zodiac battle");
    }

    [Fact]
    public void SheWaitsInTheQueueOfAFullBattlefieldAndGivesTheBattleUp()
    {
        Arrive();
        Command("//zodiac");
        // Fills the battlefield, so that entering leads to the question about the queue.
        Command("//zodiac full");
        OpenList();
        Click("Starfall Vale 1");
        Click("Enter the battle");
        WaitFor("Wait for a place?");
        Click("Wait");
        WaitFor("Place 1 in the queue");
        // The long limit covers the wait for a place to come free.
        WaitFor("A place on the battlefield is yours", 70);
        Click("Enter");
        WaitUntil(() => Room.troom.mapID == Vale, 10);
        WaitForField();
        CloseGuide();

        Press(Key.M);
        WaitFor("Leave the zodiac battle?");
        Click("Leave");
        WaitUntil(() => Room.Get()?.troom.mapID == Town, 20, "She does not come home");
        WaitForWorld();
        Pass(2);
        Assert.False(Sees("Time left"));
        // The list is copied inside Server.With and examined afterwards. No bot may remain in an
        // instance after Ann has given up.
        Assert.DoesNotContain(Server.With("Ann", ann => ann.Server.Bots.ToList()), bot => bot.Player.Field.IsInstance);
    }

    void Arrive()
    {
        EnterWorld(edit: ann =>
        {
            // Set through the edit callback, so Ann already has level, job and home town when she
            // appears.
            ann.@public!.level = 20;
            ann.@public.job = Formats.Job.WARRIOR;
            ann.@public.hometownID = 1;
        });
        Pass(4);
    }

    void OpenList()
    {
        // The button becomes active only after the battle is announced, so //zodiac must come
        // before this.
        WaitUntil(() => Panel_Menu_Buttons.Get()!.Object.Get<Button>("btnZodiacBattleInfo")!.IsActive);
        Pass(4);
        Click(Panel_Menu_Buttons.Get()!.Object.Get<Button>("btnZodiacBattleInfo")!.Rect.World.Center);
        WaitFor("Starfall Vale 1");
    }

    void Enter()
    {
        OpenList();
        Click("Starfall Vale 1");
        Click("Enter the battle");
        WaitUntil(() => Room.Get()?.troom.mapID == Vale, 30, "She does not get in");
        WaitForField();
        CloseGuide();
    }

    void CloseGuide()
    {
        // The guide has to appear before Escape is pressed, or the key would meet something else
        // and the guide would stay open.
        Notice("A guardian sleeps");
        Press(Key.Escape);
        WaitUntilGone("A guardian sleeps");
    }
}
