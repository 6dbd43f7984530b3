namespace Orvane.Tests;

public class OverlayJourneys : FieldJourney
{
    [Fact]
    public void TheTestersWindowsDescribeTheMapAndFollowTheTarget()
    {
        EnterWorld(mapID: Meadow);
        var shell = MyGameManager.Get();
        shell.ShowPopup<Popup_CHEAT_MapInfo>();
        shell.ShowPopup<Popup_CHEAT_MonsterInfo>();
        var (kind, most) = ResourceMap.Get(Meadow)!.spawnMobCount.First();
        var map = WaitFor($"{ResourceUnit.GetName(kind)} (0/{most})").Text;
        Assert.Contains(ResourceMap.GetName(Town), map.Split("포탈 목록")[1]);

        var monster = Stranger(900, unit => (unit.dataID, unit.skin_id, unit.hp, unit.maxHP) = ((int)kind, (int)kind, 50, 60));
        Push(new UnitJoined { unit = monster });
        WaitFor($"(1/{most})");
        shell.DispatchEvent(GameEventType.MY_UNIT_TARGET_SELECTED, Scene.GetUnitByID(900));
        WaitFor("50 / 60");
        monster.hp = 7;
        Push(new UnitUpdated { unit = monster });
        WaitFor("7 / 60");
        SavePicture("windows");

        Press(Key.Escape, Key.Escape);
        Assert.False(Sees("7 / 60") || Sees("NPC 목록"));
    }

    [Fact]
    public void AShowCoversOrdinaryScreensAndNotThoseOverEffects()
    {
        EnterWorld();
        var shell = MyGameManager.Get();
        shell.ShowPopup<Popup_PayBackInfo>();
        shell.ShowPopup<Popup_SleepResult>(order: UIPopup.ORDER.UI_OVER_EFFECT);
        UIEffectManager.Get().PlayBlocker(default, 0, 0.7f, 0.1f);
        Click("OK");
        Assert.False(Sees("Well rested"));
        UIEffectManager.Get().PlayEffect("UI_Effect_Sparkle");
        Click("OK");
        SavePicture("show");
        Assert.True(Sees("Payback"));
    }
}
