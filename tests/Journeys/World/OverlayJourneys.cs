/*
 * Tests windows that lie over the game: the testers' windows on map and monster, the request with
 * two buttons, and the order of screens and effects. The windows are opened through Shell, fed
 * with pushed records or a prepared alert, and judged by the text on the screen or the answer the
 * server receives.
 */
namespace Orvane.Tests;

public class OverlayJourneys : FieldJourney
{
    [Fact]
    public void TheTestersWindowsDescribeTheMapAndFollowTheTarget()
    {
        EnterWorld(mapID: Meadow);
        Shell.ShowPopup<Popup_CHEAT_MapInfo>();
        Shell.ShowPopup<Popup_CHEAT_MonsterInfo>();
        var (kind, most) = ResourceMap.Get(Meadow)!.spawnMobCount.First();
        string map = WaitFor($"{ResourceUnit.GetName(kind)} (0/{most})").Text;
        Assert.Contains(ResourceMap.GetName(Town), map.Split("Portals")[1]);

        var monster = Stranger(900, unit => (unit.dataID, unit.skin_id, unit.hp, unit.maxHP) = ((int)kind, (int)kind, 50, 60));
        Push(new UnitJoined { unit = monster });
        WaitFor($"(1/{most})");
        Shell.DispatchEvent(GameEventType.MY_UNIT_TARGET_SELECTED, Scene.GetUnitByID(900));
        WaitFor("50 / 60");
        // The same record is changed and sent again without a new selection, so the window has to
        // follow its target by itself.
        monster.hp = 7;
        Push(new UnitUpdated { unit = monster });
        WaitFor("7 / 60");
        SavePicture("windows");

        Press(Key.Escape, Key.Escape);
        Assert.False(Sees("7 / 60") || Sees("People"));
    }

    /// <summary>
    /// The first argument is dropped and the rest go back in order: "201 a b" returns "a b". One
    /// argument or none returns an empty list.
    /// </summary>
    [Theory]
    [InlineData("Accept", true, "201 a b", "a b")]
    [InlineData("Decline", false, "nobody", "")]
    [InlineData("Accept", true, "", "")]
    public void ARequestIsAnsweredWithoutItsFirstArgument(string button, bool result, string args, string expected)
    {
        EnterWorld();
        var alert = new Alert { id = 7, type = 12, text = "May I?" };
        alert.args.AddRange(args.Split(' ', StringSplitOptions.RemoveEmptyEntries));
        Shell.ShowPopup<Popup_RequestAlert>().Initialize(alert);
        Click(button);
        WaitUntil(() => Received.OfType<AlertResult>().Any());

        var answer = Received.OfType<AlertResult>().Single();
        Assert.Equal((7, 12, result, expected), (answer.id, answer.type, answer.result, string.Join(' ', answer.args)));
        Assert.False(Sees("May I?"));
    }

    [Fact]
    public void AShowCoversOrdinaryScreensAndNotThoseOverEffects()
    {
        EnterWorld();
        Shell.ShowPopup<Popup_PayBackInfo>();
        Shell.ShowPopup<Popup_SleepResult>(order: UIPopup.ORDER.UI_OVER_EFFECT);
        UIEffectManager.Get().PlayBlocker(default, 0, 0.7f, 0.1f);
        // The screen opened over effects still takes the click under the blocker and closes. The
        // second OK meets the effect, so the payback window below stays open.
        Click("OK");
        Assert.False(Sees("Well rested"));
        UIEffectManager.Get().PlayEffect("UI_Effect_Sparkle");
        Click("OK");
        SavePicture("show");
        Assert.True(Sees("Payback"));
    }
}
