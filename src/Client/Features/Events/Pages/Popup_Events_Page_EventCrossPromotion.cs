/*
 * Lists the missions of a cross promotion in two tabs, split by whether a mission has the
 * CROSS_PROMOTION_REWARD tag. RefreshPage sets the buttons, the caution and the badge, then has
 * RefreshTable build the list for the current tab. Fill draws a row from the mission's present
 * state and decides whether it can be claimed here.
 */
using static Orvane.AchievementState;

namespace Orvane;

/// <summary>Missions that the publisher's games share: those that count here, and those of its other games.</summary>
[EventPage(Popup_Events.EventType.CROSS_PROMOTION)]
public sealed class Popup_Events_Page_EventCrossPromotion : Popup_Events_Page
{
    /// <summary>
    /// The settlement bounds are times of day written as hhmmss, which At turns into local times:
    /// 235500 is 23:55:00.
    /// </summary>
    const int TabHere = 0, TabElsewhere = 1, SettlementStart = 235500, SettlementEnd = 235959;

    readonly UITabManager tab = null!;
    readonly UITableView loopScroll = null!;
    readonly Button btLinkAccount = null!, btHelp = null!;
    readonly Label txtCaution = null!;

    static bool IsGuest => PlatformManager.Get().IsGuestLoginKivo();

    /// <summary>
    /// The start belongs to the settlement and the end does not, so this turns false at 23:59:59
    /// itself.
    /// </summary>
    static bool IsSettling => GameTime.Get().NowLocal >= At(SettlementStart) && GameTime.Get().NowLocal < At(SettlementEnd);

    public override bool RefreshPage()
    {
        if (MyPlayer.Get() == null || DataAs<ResourceEvent>() is not { } data)
            return false;
        btLinkAccount.SetActive(IsGuest);
        btHelp.SetActive(data.connectedWeb != "");
        txtCaution.Text = (IsGuest ? "Popup_Events_CrossPromotion_Guest" : "Popup_Events_CrossPromotion_Caution").L();
        // Missions without the reward tag land on this tab, and they are the ones that Fill gives
        // a claim button, so a completed one here is a reward that waits.
        tab.BadgeActive(TabElsewhere, GetResAchievementsByTab(data, TabElsewhere).Exists(static mission =>
            EventTexts.StateOf(mission.id) == COMPLETED));
        RefreshTable(isInit: true);
        return true;
    }

    /// <summary>
    /// Only reloads the rows that are there. A mission whose state changes keeps its place until
    /// the list is next built and sorted.
    /// </summary>
    public override void RefreshByUpdatedAchievement() => RefreshTable(isInit: false);

    /// <summary>
    /// The missions that have a reward here come first when it waits; the others, whose rewards come by themselves, when they
    /// are under way. What is done is last.
    /// </summary>
    public static List<ResourceAchievement> GetResAchievementsByTab(ResourceEvent resEvent, int tabIdx) =>
    [
        .. resEvent.achievementIDs.Select(ResourceManager.Get().GetAchievementByID).OfType<ResourceAchievement>()
            .Where(mission => mission.ContainsTag(ResourceTag.CROSS_PROMOTION)
                && mission.ContainsTag(ResourceTag.CROSS_PROMOTION_REWARD) == (tabIdx == TabHere))
            .OrderBy(mission => MyPlayer.Get()?.GetAchievement(mission.id)?.state switch
            {
                > COMPLETED => 3,
                null => 2,
                COMPLETED => tabIdx == TabHere ? 1 : 0,
                _ => tabIdx == TabHere ? 0 : 1,
            })
            .ThenBy(static mission => mission.id),
    ];

    public void RefreshTable(bool isInit)
    {
        if (!isInit)
            loopScroll.ReloadData();
        else if (DataAs<ResourceEvent>() is { } data)
            loopScroll.Show(GetResAchievementsByTab(data, tab.CurrentIndex),
                (mission, cell) => Fill(mission, cell.Get<Popup_Events_Page_EventAchievements_Cell>()!));
    }

    public void OnTabChanged()
    {
        // The list was built for the tab that was current then, so a reload alone would keep
        // showing the other tab's missions.
        RefreshTable(isInit: true);
        loopScroll.ScrollsToTop();
    }

    public void OnLinkAccount() => PlatformManager.Get().LinkAccountKivo(null);

    public void OnHelp()
    {
        if (DataAs<ResourceEvent>() is { } data)
            PlatformManager.Get().ShowWeb("", data.connectedWeb);
    }

    static DateTime At(int hms) => GameTime.Get().FromHmsAsLocal(hms);

    void Fill(ResourceAchievement mission, Popup_Events_Page_EventAchievements_Cell cell)
    {
        int state = EventTexts.StateOf(mission.id);
        bool isRewardedElsewhere = mission.ContainsTag(ResourceTag.CROSS_PROMOTION_REWARD);
        cell.SetInfo(mission.name, EventTexts.WithProgress(mission.desc, mission)).SetThumbs(mission.GetConditionalRewardItems());
        // A guest's row is given GOT_REWARD in place of its real state, so it does not present a
        // reward as waiting. During the settlement the pending text is passed along as well.
        if (isRewardedElsewhere)
            cell.HideGetRewardButton();
        else
            cell.SetGetRewardButton(IsGuest ? GOT_REWARD : state, () => ClaimMission(mission.id),
                pending: IsSettling ? "Popup_Events_CrossPromotion_Settlement" : null);
        // Completed is the end for a mission rewarded elsewhere, so its row dims at once; one
        // rewarded here stays bright until it is claimed. Guests see all rows dimmed, without the
        // stamp that would mark them as done.
        cell.SetDimmed(IsGuest || state > COMPLETED || (isRewardedElsewhere && state == COMPLETED), showStamp: !IsGuest);
    }
}
