/*
 * Fills side panels with made-up contents for display. The side menu's sample borrows ShowBoss
 * from the target frame's sample, so both show the same boss.
 */
namespace Orvane;

sealed class Panel_SideMenuSample : SceneSample<Panel_SideMenu>
{
    protected override void Fill(Panel_SideMenu menu)
    {
        Panel_TargetStatusSample.ShowBoss(menu.Object.GetInChildren<Panel_TargetStatus>()!);
        // The menu turns its panels off when it is created, so what should be seen is switched on
        // here.
        menu.Object.GetInChildren<Panel_DungeonTime>()!.SetActive(true);
        menu.Object.Find("btSkipMainTutorial")!.SetActive(true);
    }
}

sealed class Panel_TargetStatusSample : Sample<Panel_TargetStatus>, IHudSample
{
    const int Boss = 305;

    public static void ShowBoss(Panel_TargetStatus frame)
    {
        // The gauge stands at about 67 percent, 48,250 of 72,000.
        var record = new TUnit { id = Boss, hp = 48_250, maxHP = 72_000 };
        record.buff.AddRange(Panel_BuffsSample.Buffs().TakeLast(2));
        frame.Show(ResourceUnit.GetName(Boss), record);
    }

    protected override void Fill(Panel_TargetStatus frame) => ShowBoss(frame);
}

sealed class Panel_CompleteAchievementSample : SceneSample<Panel_CompleteAchievement>
{
    /// <summary>
    /// The id must belong to an achievement that is announced; otherwise RefreshShow returns
    /// without showing anything.
    /// </summary>
    protected override void Fill(Panel_CompleteAchievement banner) => banner.RefreshShow(new TAchievement { id = 101 });
}

sealed class CutSceneSkipSample : Sample<CutSceneSkip>
{
    protected override void Fill(CutSceneSkip corner) => corner.Show(canSkip: true, isWaiting: false);
}

sealed class CutSceneSkipWaitingSample : Sample<CutSceneSkip>
{
    protected override void Fill(CutSceneSkip corner) => corner.Show(canSkip: false, isWaiting: true);
}
