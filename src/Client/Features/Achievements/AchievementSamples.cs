/*
 * Prepares a logged-in player with achievement records in several states and shows the achievement
 * screens and their parts with it. AchievementSample logs that player in through Prepare, and a
 * sample's Fill then picks a tab, a title or a step. The records derive from the game's own
 * achievement data, in which chain 1 must have at least two steps.
 */
using static Orvane.AchievementState;

namespace Orvane;

/// <summary>A player who has achievements in every state.</summary>
static class SampleAchievements
{
    public static void LogIn()
    {
        // The records go both into the login and into the fake server's answer, because
        // Popup_Achievements asks for the list when it first opens and replaces the model's
        // records with that reply.
        SamplePlayer.LogIn(static login =>
        {
            login.achievements.Clear();
            login.achievements.AddRange(Records());
        });
        var reply = new GetAchievements.Result();
        reply.achievements.AddRange(Records());
        FakeServer.Get().Answer((GetAchievements _) => reply);
    }

    static IEnumerable<TAchievement> Records() => ResourceManager.Get().allAchievements.Select(static data =>
    {
        // The furthest place of the achievement in any event's list, or -1 if no event has it. Max
        // needs at least one event to work on.
        int place = ResourceManager.Get().allEvents.Select(e => e.achievementIDs.ToList().IndexOf(data.id)).Max();
        // Place 0 in an event is claimed, 1 is ready to claim and later ones are in progress.
        // Outside events, step 1 is claimed and steps above 2 are in progress; the others go by
        // id, so 10 is completed, 11 claimed and 12 in progress.
        int state = data.step switch
        {
            _ when place >= 0 => place == 0 ? GOT_REWARD : place == 1 ? COMPLETED : DOING,
            1 => GOT_REWARD,
            > 2 => DOING,
            _ => data.id % 5 == 0 ? COMPLETED : data.id % 5 == 1 ? GOT_REWARD : DOING,
        };
        // Unfinished records get between 1/9 and 7/9 of their target: for id 17 and a target of
        // 90, 17 % 7 is 3 and 90 * 4 / 9 gives 40.
        return new TAchievement
        {
            id = data.id,
            state = state,
            param1 = state == DOING ? data.completeParam1 * (data.id % 7 + 1) / 9 : data.completeParam1,
            favorited = data.id == 501,
            updated_at = (long)GameTime.Get().NowSeconds - data.id,
        };
    });
}

abstract class AchievementSample<T> : Sample<T> where T : Component
{
    protected static List<ResourceAchievement> Chain => AchievementRule.GroupByChain(ResourceManager.Get().allAchievements)[1];

    public override void Prepare() => SampleAchievements.LogIn();
}

sealed class Popup_AchievementsSample : AchievementSample<Popup_Achievements>;

sealed class Popup_AchievementsWeeklySample : AchievementSample<Popup_Achievements>
{
    protected override void Fill(Popup_Achievements screen) => screen.Initialize(Popup_Achievements.TAB_WEEKLY, 0);
}

sealed class Popup_AchievementsOverviewSample : AchievementSample<Popup_Achievements>
{
    protected override void Fill(Popup_Achievements screen) => screen.Initialize(Popup_Achievements.TAB_CHALLENGE, 0);
}

sealed class Popup_AchievementsTitlesSample : AchievementSample<Popup_Achievements>
{
    protected override void Fill(Popup_Achievements screen) => screen.MoveTabTitleByID(Chain[1].id);
}

sealed class Popup_Achievements_TitleSample : AchievementSample<Popup_Achievements_Title>
{
    protected override void Fill(Popup_Achievements_Title titles)
    {
        titles.Initialize(null);
        titles.Refresh(0);
    }
}

sealed class Popup_Achievements_CellSample : AchievementSample<Popup_Achievements_Cell>
{
    protected override void Fill(Popup_Achievements_Cell cell) =>
        cell.RefreshAchievementCell(0, Chain[1], Chain, null, isFolded: true);
}

sealed class Popup_Achievements_Cell_StepSample : AchievementSample<Popup_Achievements_Cell_Step>
{
    protected override void Fill(Popup_Achievements_Cell_Step marker) => marker.Show(Chain[0]);
}

sealed class AchievementListSample : AchievementSample<AchievementList>
{
    protected override void Fill(AchievementList list)
    {
        list.Chains = AchievementRule.GroupByChain(Chain);
        list.Reload();
    }
}

sealed class DailyRewardCellSample : AchievementSample<DailyRewardCell>
{
    protected override void Fill(DailyRewardCell cell) => cell.Show(110, static _ => { });
}

sealed class TitleTeaserSample : AchievementSample<TitleTeaser>
{
    protected override void Fill(TitleTeaser teaser) =>
        teaser.Show(new() { id = 501, param1 = 12 }, static _ => { }, showsProgress: true);
}
