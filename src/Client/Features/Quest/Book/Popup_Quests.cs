/*
 * Shows the player's quests in tabs, with a separate page for the season pass. OnCreated picks the
 * quests once and groups them by tab; after that, events only sort that tab's quests anew or
 * redraw the rows. OnChange puts the current tab on screen and either hands over to the season
 * pass page or fills the list through ResetQuestList. The event handlers check ShowsSeasonPass, so
 * that each kind of news reaches only the page it concerns.
 */
using static Orvane.Formats.ResourceTag;
using static Orvane.GameEventType;

namespace Orvane;

/// <summary>The quest book: the story, side quests, those that come round again, and the season pass.</summary>
public sealed class Popup_Quests : UIPopup
{
    /// <summary>
    /// The numbers are tab positions, keys of the quests lookup and the end of a text key: an empty
    /// TAB_ETC shows Popup_Quests_Empty_1.
    /// </summary>
    public const int TAB_MAIN = 0, TAB_ETC = 1, TAB_REPEAT = 2, TAB_SEASONPASS = 3;

    public readonly UITabManager tab = null!;

    readonly SceneObject questPage = null!, seasonPassPage = null!;
    readonly UITableView scrollQuestList = null!;
    readonly Button btSeasonPassTab = null!;
    readonly Popup_Quests_Page_SeasonPass pageSeasonPass = null!;
    readonly Label txtEmptyQuest = null!;

    /// <summary>By tab. They are fixed when the book opens, so that no row leaves under the pointer.</summary>
    ILookup<int, ResourceQuest>? quests;

    public override PopupKind Kind => PopupKind.KeptByTutorial;

    /// <summary>
    /// Searched anew at each use, so it turns null as soon as the player's events no longer hold a
    /// pass.
    /// </summary>
    static TEvent? SeasonPass =>
        MyPlayer.Get()?.gs_loginResult.events.Find(static held => held.type == (int)PlayEventType.SEASONPASS_EVENT_0);

    bool ShowsSeasonPass => tab.CurrentIndex == TAB_SEASONPASS;

    /// <summary>Opens the book, unless it is open.</summary>
    public static void Show(int tabIndex = TAB_MAIN)
    {
        // An open book stays on its tab, and tabIndex is then ignored.
        if (Shell.GetPopup<Popup_Quests>() == null)
            Shell.ShowPopup<Popup_Quests>().Initialize(tabIndex);
    }

    /// <summary>Whether a tab has a reward waiting, or a quest to take.</summary>
    public static bool HasNewQuest(int tab) => MyPlayer.Get() is { } player && ResourceManager.Get().allQuests.Any(data =>
        !data.IsTutorialQuest()
        && (player.GetTQuestByDataID(data.id)?.state == QuestState.COMPLETED
            ? (int)data.type == tab
            : data.type == (tab == TAB_MAIN ? QuestType.MAIN : QuestType.ETC) && data.ContainsTag(DAILY) == (tab == TAB_REPEAT)
                && player.quest.IsOpenlyOffered(data)));

    public Popup_Quests Initialize(int tabIndex)
    {
        // The season pass button is added only while a pass runs. With three buttons, index 3 is
        // out of range and the story tab opens instead.
        tab.SetCurrentIndex(tabIndex >= 0 && tabIndex < tab.ButtonCount ? tabIndex : TAB_MAIN);
        return this;
    }

    public void OnChange()
    {
        OnScroll();
        questPage.SetActive(!ShowsSeasonPass);
        seasonPassPage.SetActive(ShowsSeasonPass);
        if (ShowsSeasonPass)
        {
            // The pass page is filled only when it comes into view, because its handlers ignore
            // events while another tab is shown.
            FollowSeasonPass();
            return;
        }
        ResetQuestList();
        scrollQuestList.ScrollsToTop();
        Shell.DispatchEvent(TOUCH_QUEST_TAB, tab.CurrentIndex);
    }

    // The book outlasts a lost connection, and the return brings new records.
    [OnEvent(MY_QUEST_GOT_REWARD, MY_QUEST_STARTED, MY_QUEST_CANCELED, MY_QUEST_NEW_NOT_STARTED, MY_QUEST_COMPLETED,
        MY_PLAYER_LOGGED_IN)]
    public void ResetQuestList()
    {
        // quests is null if there was no player when the book was created.
        if (ShowsSeasonPass || quests == null || MyPlayer.Get() is not { } player)
            return;

        // Only the order is worked out again: by the state's sort value, then by id so that equal
        // states keep a steady order. A quest whose reward was taken may move but stays listed. A
        // tab without quests gives an empty sequence from the lookup, not an error.
        List<ResourceQuest> sorted =
        [
            .. quests[tab.CurrentIndex].OrderBy(data => QuestRule.GetSortValueByState(player.quest.GetState(data)))
                .ThenBy(static data => data.id),
        ];
        txtEmptyQuest.Text = $"Popup_Quests_Empty_{tab.CurrentIndex}".L();
        txtEmptyQuest.SetActive(sorted.Count == 0);
        scrollQuestList.Show(sorted, static (data, cell) => cell.Get<Popup_Quests_Cell>()!.SetData(data));
    }

    /// <summary>
    /// Redraws without sorting, unlike ResetQuestList, so rows keep their places when only progress
    /// has changed.
    /// </summary>
    [OnEvent(MY_QUESTS_UPDATED)]
    public override void Refresh()
    {
        if (ShowsSeasonPass)
            pageSeasonPass.RefreshPage();
        else
            scrollQuestList.ReloadData();
        Shell.DispatchEvent(SHOW_QUEST_POPUP_TAB, tab.CurrentIndex);
    }

    public Popup_Quests_Cell? GetCellByIndex(int index) => scrollQuestList.GetObject(index)?.Get<Popup_Quests_Cell>();

    public void OnScroll() => Panel_ToolTip.Get()?.HideAll();

    public void OnPlatformAchievements() => PlatformManager.Get().ShowAchievements();

    public override void Hide()
    {
        base.Hide();
        OnScroll();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        options |= OPTION.UNLOAD_UNUSEDASSET;
        if (MyPlayer.Get() is not { } player)
            return;

        // Quests of other types land under the key -1, which no tab reads.
        quests = ResourceManager.Get().allQuests.Where(data => IsInBook(player, data)).ToLookup(TabOf);
        // Checked only here, so the set of tabs stays the same while the book is open.
        if (SeasonPass != null)
        {
            btSeasonPassTab.SetActive(true);
            tab.AddButton(btSeasonPassTab);
        }
        scrollQuestList.Changed += _ => OnScroll();
        Shell.DispatchEvent(SHOW_QUEST_POPUP);
    }

    /// <summary>Some quests are announced before the player is ready for them.</summary>
    static bool IsInBook(MyPlayer player, ResourceQuest data)
    {
        var held = player.GetTQuestByDataID(data.id);
        // Tutorial quests never enter. Others need one of three grounds: a held record that counts
        // as listed, an open offer, or the tag SHOW_AVAILABLE_QUEST without HIDDEN_QUEST and with
        // the vital conditions met.
        return !data.IsTutorialQuest() && ((held != null && player.quest.IsListed(held)) || player.quest.IsOpenlyOffered(data)
            || (data.ContainsTag(SHOW_AVAILABLE_QUEST) && !data.ContainsTag(HIDDEN_QUEST)
                && player.quest.CheckVitalQuestCondition(data.id)));
    }

    /// <summary>
    /// Only side quests are split by tag: daily or weekly ones go to tab 2, the rest to tab 1.
    /// </summary>
    static int TabOf(ResourceQuest data) => data.type switch
    {
        QuestType.MAIN => TAB_MAIN,
        QuestType.ETC => data.ContainsTag(DAILY) || data.ContainsTag(WEEKLY) ? TAB_REPEAT : TAB_ETC,
        _ => -1,
    };

    [OnEvent(MY_PLAYER_BAG_ITEM_UPDATED)]
    void FollowTickets(int bagID, long itemID, int dataID)
    {
        // The rows' teleport buttons show the number of tickets; other items do not affect them.
        if (dataID == ItemIDs.TELEPORT_TICKET)
            scrollQuestList.RefreshCells();
    }

    [OnEvent(MY_EVENT_UPDATED)]
    void FollowSeasonPass()
    {
        if (!ShowsSeasonPass)
            return;
        // The pass may be null here if it has just ended; RefreshPage then returns early and the
        // page keeps its last content.
        pageSeasonPass.SetEventData(SeasonPass);
        pageSeasonPass.RefreshPage();
    }

    [OnEvent(MY_EVENT_ACHIEVEMENT_UPDATED)]
    void FollowMission()
    {
        if (!ShowsSeasonPass)
            return;
        pageSeasonPass.RefreshMissionData();
        // The level and its experience are left alone; only the missions are sorted and drawn
        // again.
        pageSeasonPass.RefreshTable();
    }

    [OnEvent(MY_ACHIEVEMENT_COMPLETED)]
    void FollowCompletedMission(TAchievement completed)
    {
        // Achievements outside events have no row on this page.
        if (!ShowsSeasonPass || completed.GetData()?.type != AchievementType.EVENT)
            return;
        pageSeasonPass.RefreshMissionData();
        pageSeasonPass.RefreshPage();
    }
}
