/*
 * Plays a castle siege as the master of a clan that has bid for it. Enter places the bid and sets
 * the stage of the siege, then Travel pays the fare and checks the map; each journey builds on
 * that. Commands, or packets pushed to the client, bring on what would otherwise take long or
 * depend on the fight. The way home is over when Room.mode is 0 and the terrain is loaded.
 */
using Orvane.Formats;
using Orvane.Practice;

namespace Orvane.Tests;

public sealed class SiegeJourneys : ClanJourney
{
    const int Castle = 2101, Rallied = 9401, Trebuchet = 9402, Crownstone = 21013;

    /// <summary>
    /// Looked up anew at each use, so no button of an earlier menu is held on to.
    /// </summary>
    static Button SiegeButton =>
        Panel_Menu_Buttons.Get()!.Object.GetAllInChildren<Button>().First(button => button.Object.Name == "btnCastleBattle");

    [Fact]
    public void AMasterTakesTheCastleFromBotsAndSeesItInTheClansWindow()
    {
        Enter("//siege begin", "The siege begins in 5 min");
        // Read after the fare is paid. Both uses of the portal come later, so gold - 200 also
        // proves that the refused one took nothing.
        long gold = Gold;
        UsePortal();
        WaitFor("The portals open when the siege begins");
        CloseAll();

        Command("//siege battle");
        WaitFor("The siege ends in");
        Pass(6);
        UsePortal();
        WaitUntil(() => Gold == gold - 200);
        WaitUntilGone("How will you pay?");
        Click("Command");
        Pass(0.3);
        ClickPart<Popup_CastleBattleSkill>("btUse");
        WaitUntil(() => Ann.gs_tunit!.buff.Exists(buff => buff.id == Rallied));
        CloseAll();
        // Sorted, as the order of the targets does not matter here. Both gates are prey now; once
        // the North Gate has fallen, the South Gate must be none.
        Assert.Equal([SiegeGate.North, SiegeGate.South], ListPrey().Order());
        var sign = ResourceUnit.Get(SiegeGate.North)!.minimapIcon!.icon.Get();
        Assert.Contains(Stage.FindAll<Image>(), mark => mark.Enabled && mark.Sprite == sign);
        BombardTheGate();
        Hold(Key.W, 1.5);
        for (int second = 0; second < 60 && !Sees("The North Gate has fallen!"); second++)
            Hold(Key.Space, 1);
        Assert.DoesNotContain(SiegeGate.South, ListPrey());
        float bridge = Ann.gs_position.Y;
        Hold(Key.W, 2);
        // W leads through the gate: more than three tiles in 2 s shows that the fallen gate no
        // longer bars the way.
        Assert.True(Ann.gs_position.Y > bridge + 3 * Land.Tile);

        Press(Key.F);
        WaitFor("The attackers hold the crownstone", 90);
        WaitFor("Greywatch belongs to your clan!", 90);
        Click("Go home now");
        WaitUntil(() => Room.mode == 0 && Scene.terrain.Loaded, 10, "Nobody was taken home");
        OpenClan();
        WaitFor("Greywatch");

        Restart();
        OpenClan();
        WaitFor("Greywatch");
    }

    [Fact]
    public void TheClockGoesOnWhenTheSiegeIsAnnouncedOnTheDot()
    {
        Enter("//siege begin", "The siege begins in 5 min");
        // The start lies one to two seconds ahead, on a whole second: at 100.3 it is 102, and the
        // packets go out from 101.9 on. The battle is thus announced while GameTime may still be
        // just short of its start.
        long begun = Me.castleBattle.gs_StartedAt, start = (long)Math.Ceiling(GameTime.Get().NowSeconds) + 1, end = start + 1200;
        WaitUntil(() => GameTime.Get().NowSeconds >= start - 0.1);

        Push(
            new SendCastleBattleSchedule
            {
                states =
                {
                    new() { state = (int)CastleBattleState.BEGIN, started_at = begun, until_at = start },
                    new() { state = (int)CastleBattleState.BATTLE, started_at = start, until_at = end },
                },
            },
            new CastleBattleNotify { total_state = (int)CastleBattleState.BATTLE, until_at = end });

        WaitFor("The siege ends in");
    }

    [Fact]
    public void WhoFallsGetsUpAndWhoLeavesMayComeBackOrPlaysOn()
    {
        Enter("//siege battle", "The siege has begun!");
        Pass(4);
        Command("//hurt");
        Click("Wait to revive");
        WaitUntil(() => !Ann.gs_tunit!.dead, 12);

        Press(Key.M);
        Click("Leave");
        WaitUntil(() => Room.mode == 0 && Scene.terrain.Loaded);
        // Coming back costs the fare once more, which Travel checks.
        Travel();
        Click("Command");
        WaitFor("Command the siege");
        Command("//lose");
        WaitFor("Greywatch has withstood the attack.");
        WaitUntil(() => Room.mode == 0 && Scene.terrain.Loaded, 10, "Nobody was taken home");
        float x = Ann.gs_position.X;
        Hold(Key.D, 0.5);
        Assert.True(Ann.gs_position.X > x);
    }

    [Fact]
    public void ALostConnectionLeavesNothingOfTheSiegeNotEvenADeath()
    {
        Enter("//siege battle", "The siege has begun!");
        Pass(4);
        // The hold on the crownstone, the portal's window and a death are brought about one upon
        // the other, so that the drop has something of each to clear away.
        Push(new CastleBattleCapture
        {
            unit_id = Scene.unitList.Find(unit => unit.gs_tunit!.dataID == Crownstone)!.gs_id,
            state = PlayerCastleBattleManager.CaptureState.END,
            started_at = (long)GameTime.Get().NowSeconds,
            captureTeamTag = Constants.TeamTag.RED,
        });
        WaitFor("The attackers hold the crownstone");
        Click("Portal");
        WaitFor("How will you pay?");
        Command("//hurt");
        WaitFor("Wait to revive");

        Server.DropConnections();

        WaitUntil(() => Room.mode == 0 && Scene.terrain.Loaded, 20);
        Assert.False(Ann.gs_tunit!.dead);
        Assert.DoesNotContain(Shell.popups, popup => popup.GetType().Name.Contains("CastleBattle", StringComparison.Ordinal));
    }

    /// <summary>As the master of a clan that has bid for the castle.</summary>
    void Enter(string command, string notice)
    {
        EnterWorld();
        Command("//veteran");
        Pass(6);
        // The bid must reach the server before the command sets the siege going, hence the pause.
        WorldClient.Get().SendPacket(new BidForCastle { castle_id = Castle, bid_money = 5000 });
        Pass(0.5);
        Command(command);
        WaitFor(notice);
        Travel();
    }

    void Travel()
    {
        long gold = Gold;
        WaitUntil(() => SiegeButton.IsActive);
        Click(SiegeButton.Rect.World.Center);
        Choose("500");
        ClickPart<Popup_CastleBattle_Move>("btn_Right");
        WaitFor("Command", 10);
        // The fare must be exactly 500 and the map the castle's; the word on the screen alone
        // would show neither.
        Assert.Equal((gold - 500, Castle), (Gold, Room.troom.mapID));
    }

    /// <summary>What automatic play would attack.</summary>
    IEnumerable<long> ListPrey()
    {
        Scene.RefreshAttackTargets();
        return Scene.GetAttackTargets(doRefresh: false).Select(unit => unit.gs_tunit!.dataID);
    }

    /// <summary>The window makes way for the aim.</summary>
    void BombardTheGate()
    {
        Click("Command");
        Pass(0.3);
        // The cell is sought upwards from its label, so the button clicked is the trebuchet's and
        // not a neighbour's.
        var trebuchet = WaitFor("Trebuchet").Object.GetInParents<Popup_CastleBattleSkill_Cell>()!.Object;
        Click(trebuchet.GetInChildren<Button>()!.Rect.World.Center);
        WaitUntilGone("Command the siege");
        var gate = Scene.unitList.Find(unit => unit.gs_tunit!.dataID == SiegeGate.North)!;
        Click(Scene.WorldCamera.WorldToScreen(gate.gs_bounds.Center));
        // Target and skill are both compared, so that no other blow is taken for the bombardment.
        WaitUntil(() => Received.OfType<UnitAttacked>().Any(hit => hit.targetID == gate.gs_id && hit.skillDataID == Trebuchet));
    }

    void UsePortal()
    {
        // Leaves the outcome to the caller, as the portal refuses before the siege has begun.
        Click("Portal");
        Choose("200");
        ClickPart<Popup_CastleBattle_Move>("btn_Left");
    }
}
