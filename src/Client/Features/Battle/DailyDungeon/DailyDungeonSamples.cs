/*
 * Sets up samples of the daily dungeon's widgets and popups with a signed-in player, a fixed map
 * or a fixed achievement.
 */
namespace Orvane;

sealed class Popup_DailyDungeonSample : Sample<Popup_DailyDungeon>
{
    public override void Prepare()
    {
        SamplePlayer.LogIn();
        // Popup_DailyDungeon requests the achievement list as it is created, and this supplies an
        // empty result.
        Answer((GetAchievements _) => new GetAchievements.Result());
    }
}

sealed class DailyBackGroundSample : RunSample<DailyBackGround>
{
    protected override void Fill(DailyBackGround ground) => ground.SetImage(ResourceMap.Get(Vault)!);
}

sealed class Popup_DailyDungeonAchSample : RunSample<Popup_DailyDungeonAch>
{
    /// <summary>
    /// Shared by the popup's sample and the gauge's, which both need this id to exist in the
    /// resources.
    /// </summary>
    internal static ResourceAchievement Prize => ResourceManager.Get().GetAchievementByID(912001)!;

    protected override void Fill(Popup_DailyDungeonAch screen) => screen.Initialize(Prize);
}

sealed class AchievementGaugeSample : RunSample<AchievementGauge>
{
    protected override void Fill(AchievementGauge gauge) => gauge.Show(Popup_DailyDungeonAchSample.Prize);
}
