/*
 * Lists the titles on the player's own profile, with progress, bonuses and buttons to wear, take
 * off or claim each. RefreshTitle runs on the title event and from RefreshInfo; it updates the
 * tab's badge and, while that tab is open, has ShowTitles rebuild the lists through ShowTitle. The
 * buttons lead to FoldTitle, SendSetTitle or GoClaim. Progress comes from the logged-in player,
 * the worn title from the loaded profile, so IsMe must hold before any of it is drawn.
 */
namespace Orvane;

// The titles that there are, how far the player is with each, and what the owned ones add.
public sealed partial class Popup_PlayerInfo
{
    readonly Label titleCount = null!, txtNoTitle = null!;
    readonly UITableView vBox2 = null!, statTable = null!;
    readonly SceneObject panelRewards = null!;
    readonly Image btnRewardsArrow = null!;

    /// <summary>The ids of the rows that are unfolded.</summary>
    readonly HashSet<long> _titleOpenedList = [];

    /// <summary>
    /// Both are only switched on here, so a visit and a badge count for as long as the window
    /// lives; AcknowledgeTitles needs the two together.
    /// </summary>
    bool _openedTitleTab, _hasNewTitle;

    public static bool HasNewTitle() => MyPlayer.Get()?.Achievements.Values
        .Any(static progress => ProfileRule.IsNew(progress) && ProfileRule.IsTitle(progress.GetData())) == true;

    [OnEvent(GameEventType.MY_TITLE_UPDATED)]
    public void RefreshTitle()
    {
        // IsMe also proves that _tplayer is loaded, which ShowTitles and ShowTitle rely on.
        if (!IsMe)
            return;
        // Keeps the badge lit even when a later update no longer reports a new title.
        _hasNewTitle |= HasNewTitle();
        tab.BadgeActive(Tab.TITLES, _hasNewTitle);
        if (tab.CurrentIndex == Tab.TITLES)
            ShowTitles();
    }

    public void OnShowTitleReward() => ShowTitleRewards(!panelRewards.ActiveSelf);

    static TAchievement? ProgressOf(ResourceAchievement title) => Me.GetAchievement(title.id);

    static List<AchievementOption> BonusesOf(ResourceAchievement title) => title.options.Get() ?? [];

    /// <summary>First what waits to be taken, then what is owned, then the rest.</summary>
    static int GroupOf(ResourceAchievement title) => ProgressOf(title)?.state switch
    {
        AchievementState.COMPLETED => 0,
        > AchievementState.COMPLETED => 1,
        _ => 2,
    };

    /// <summary>
    /// Adds up the four parameters on each side and caps the result: 30 of 50 gives 0.6, 70 of 50
    /// gives 1. No progress, or a target of 0, gives 0 and so avoids dividing by zero.
    /// </summary>
    static float ShareDone(ResourceAchievement title, TAchievement? progress)
    {
        long target = title.completeParam1 + title.completeParam2 + title.completeParam3 + title.completeParam4;
        long done = progress == null ? 0 : progress.param1 + progress.param2 + progress.param3 + progress.param4;
        return target > 0 ? (float)Math.Clamp(done, 0, target) / target : 0;
    }

    static void GoClaim(int titleID)
    {
        // Comes first, as it would otherwise hide the achievements window opened next.
        Shell.HideAllPopups();
        Shell.Reopen<Popup_Achievements>().Initialize(Popup_Achievements.TAB_CHALLENGE, 0).MoveTabTitleByID(titleID);
    }

    void ShowTitles()
    {
        var titles = ResourceManager.Get().allAchievements.Where(ProfileRule.IsTitle)
            .OrderBy(GroupOf).ThenBy(static title => title.order).ThenBy(static title => title.id).ToList();
        var owned = titles.FindAll(static title => ProfileRule.IsOwned(ProgressOf(title)));
        // Bonuses count for every owned title, worn or not.
        var statMap = StatSums.Of(owned.SelectMany(BonusesOf).Select(static bonus => (bonus.statType, bonus.value)));

        titleCount.Text = $"{NotationRule.NumberNotation(owned.Count)}/{NotationRule.NumberNotation(titles.Count)}";
        txtNoTitle.SetActive(statMap.Count == 0);
        statTable.SetActive(statMap.Count > 0);
        statTable.Show(statMap.Select(static bonus => bonus.Key), (stat, row) => row.Get<Label>("txtName")!.Text =
            $"{ResourceOption.GetName(stat, _tplayer!.@public!.job)} +{NotationRule.NumberNotation(statMap[stat])}");
        vBox2.Show(titles, ShowTitle);
    }

    void ShowTitleRewards(bool isShown)
    {
        panelRewards.SetActive(isShown);
        btnRewardsArrow.Object.LocalScale = new Vector2(1, isShown ? -1 : 1);
    }

    void ShowTitle(ResourceAchievement title, SceneObject row)
    {
        var progress = ProgressOf(title);
        bool isOwned = ProfileRule.IsOwned(progress);
        // Exactly COMPLETED means earned but not yet taken; only then is the claim button offered.
        bool isEarned = progress?.state == AchievementState.COMPLETED;
        bool isWorn = _tplayer!.@public!.titleID == title.id;
        bool isOpen = _titleOpenedList.Contains(title.id);
        float share = ShareDone(title, progress);

        row.Get<Label>("Name")!.Text = title.titleName!;
        row.Get<Label>("Desc")!.Text = title.desc;
        row.Get<Label>("Reward")!.Text = string.Join('\n', BonusesOf(title)
            .Where(static bonus => ResourceOption.Get(bonus.statType) != null)
            .Select(static bonus => "Popup_Player_Title_Reward_F".L(
                ResourceOption.GetName(bonus.statType), NotationRule.NumberNotation(bonus.value))));
        row.Get<Label>("txtFill")!.Text = $"{share * 100:0}%";
        row.Get<Gauge>("Gauge")!.Value = share;
        row.Find("New")!.SetActive(ProfileRule.IsNew(progress));
        row.Find("HiddenInfo")!.SetActive(isOpen);
        row.Find("arrowUp")!.SetActive(isOpen);
        row.Find("arrowDown")!.SetActive(!isOpen);
        row.Find("BtNotCompleted")!.SetActive(!isOwned && !isEarned);
        Offer("BtFold", isShown: true, () => FoldTitle(title.id));
        // The worn title's button sends id 0 in place of a title's id.
        Offer("BtEquipped", isOwned && isWorn, () => SendSetTitle(0));
        Offer("BtEquip", isOwned && !isWorn, () => SendSetTitle((int)title.id));
        Offer("BtAquire", isEarned, () => GoClaim(title.id));

        void Offer(string name, bool isShown, Action click)
        {
            var button = row.Get<Button>(name)!;
            button.SetActive(isShown);
            // Assigned, not added, so a row bound again drops the handler of the title it showed
            // before.
            button.Click = click;
        }
    }

    void FoldTitle(long id)
    {
        // Add returns false for an id already in the set, so a second click folds the row again.
        if (!_titleOpenedList.Add(id))
            _titleOpenedList.Remove(id);
        vBox2.ReloadData();
    }

    void SendSetTitle(int titleID)
    {
        PlayClick();
        // The name changes only once the reply has come. The rows compare with _tplayer.titleID,
        // which is left alone here.
        Ask(new SetTitle { titleID = titleID }, _ => playerTitle.Text = TitleNameOf(titleID));
    }

    void AcknowledgeTitles()
    {
        if (_openedTitleTab && _hasNewTitle)
            WorldClient.Get().SendPacket(new CheckNewTitle());
    }
}
