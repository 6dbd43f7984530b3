/*
 * Chooses which completed achievement the banner names and where a click on it leads. RefreshShow
 * takes the caller's achievement or searches for one, Refresh only takes the banner down when that
 * search comes back empty, and Hide drops the choice, so a later click does nothing. The reward
 * test belongs to the search; an achievement that is handed in has to pass IsAnnounced alone.
 */
namespace Orvane;

/// <summary>Names an achievement whose reward waits. A click opens its page.</summary>
public sealed class Panel_CompleteAchievement : NewsBanner
{
    readonly Label achievementNameText = null!;
    TAchievement? _currentAchievement;

    /// <summary>Where the achievements screen lists it.</summary>
    public static (int Tab, int SubTab) PageOf(ResourceAchievement? data) => data switch
    {
        { type: AchievementType.TITLE } => (Popup_Achievements.TAB_CHALLENGE, (int)Popup_Achievements_Title.TabOf(data)),
        not null when !data.ContainsTag(ResourceTag.DAILY) => (Popup_Achievements.TAB_WEEKLY, 0),
        _ => (Popup_Achievements.TAB_DAILY, 0),
    };

    public static void OpenAchievements(TAchievement? achievement)
    {
        // Null data matches neither of the first two cases in PageOf and so leads to the daily
        // tab.
        var (tab, subTab) = PageOf(achievement.GetData());
        Panel_MainMenu.Get()?.OnAchievements(tab, subTab);
    }

    /// <param name="currentAchievement">Null for the first completed one that has a reward.</param>
    public void RefreshShow(TAchievement? currentAchievement)
    {
        if ((currentAchievement ?? GetNewAchievement()) is not { } achievement)
        {
            Hide();
            return;
        }
        // Leaves the banner as it is, so an achievement announced earlier keeps its place and its
        // click.
        if (!IsAnnounced(achievement.GetData()))
            return;
        _currentAchievement = achievement;
        achievementNameText.Text = achievement.GetName();
        Announce(restartsTime: true);
    }

    /// <summary>Hides the banner when no reward is left to take.</summary>
    public void Refresh()
    {
        if (GetNewAchievement() == null)
            Hide();
    }

    public override void Hide()
    {
        base.Hide();
        _currentAchievement = null;
    }

    public void OnAchievements()
    {
        if (_currentAchievement != null)
            OpenAchievements(_currentAchievement);
    }

    static TAchievement? GetNewAchievement() => MyPlayer.Get() is { gs_tplayer.@public: { } character } player
        ? player.CompleteAchievements.Values.FirstOrDefault(achievement => HasReward(achievement.GetData(), character))
        : null;

    // The others have their own screens and marks.
    static bool IsAnnounced(ResourceAchievement? data) =>
        data is { type: not (AchievementType.EVENT or AchievementType.PACKAGE) }
        && !data.ContainsTag(ResourceTag.CLAN_MISSION);

    /// <summary>
    /// IsAnnounced turns null data away first, which is what makes the later data! hold. A title is
    /// reward enough; otherwise there must be an item for this character's gender, hometown, job
    /// and level.
    /// </summary>
    static bool HasReward(ResourceAchievement? data, TPlayerPublic character) => IsAnnounced(data) && data!.visible
        && (!string.IsNullOrEmpty(data.titleName)
            || data.GetConditionalRewardItems(character.gender, character.hometownID, character.job, character.level).Count > 0);
}
