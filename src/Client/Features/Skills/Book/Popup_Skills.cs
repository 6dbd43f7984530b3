/*
 * Lists the skills of the player's job and keeps one of them selected. OnCreated builds the rank
 * chains of each category once, and Refresh then draws everything from them and from the player's
 * current state: tabs, rows, description, quick slots. gs_skillDataID is the state that the parts
 * share: rows mark it, the description explains it and the slot mode places it. A value below 1
 * makes the next Refresh select a skill from the open tab.
 */
using static Orvane.GameEventType;

namespace Orvane;

/// <summary>The skill book: the job's skills by category, each with its later ranks in one row.</summary>
public sealed partial class Popup_Skills : UIPopup
{
    public const int PetTab = 4, ItemTab = 5;

    const int SKILL_CATEGORY_COUNT = 6;

    public readonly UITabManager tab = null!;

    /// <summary>The icons of the skills that are listed, in their order.</summary>
    public readonly OrderedDictionary<long, UIRect> dicSkillRects = [];

    readonly ScrollView scrollTableSkills = null!;
    readonly ObjectPoolManager prefManager = null!;
    readonly Label txtSkillPoints = null!, txtEmpty = null!;
    readonly Button btnExtraSkill = null!;
    readonly SceneObject imgExtraSkillNew = null!;

    /// <summary>
    /// The outer index is the tab's. Each entry holds the chains of one category, and each chain
    /// the ranks of one skill from its root on.
    /// </summary>
    List<List<ResourceSkill>>[] _skillsByCategory = [];

    public override PopupKind Kind => PopupKind.KeptByTutorial;

    /// <summary>The selected skill; below 1 for none.</summary>
    public int gs_skillDataID { get; set; }

    /// <summary>
    /// Categories count from 1 and tabs from 0, so category 5 is tab 4, the PetTab. An unknown
    /// skill gives the first tab.
    /// </summary>
    public static int GetTabIndex(int skillID) => ResourceSkill.Get(skillID) is { } skill ? skill.category - 1 : 0;

    public void SelectSkill(int id)
    {
        // Stored before the events go out, so that a listener that reads the selection finds the
        // new one.
        gs_skillDataID = id;
        Shell.DispatchEvent(SKILLS_POPUP_SKILL_SELECTED);
        if (tab.CurrentIndex is PetTab or ItemTab)
            Shell.DispatchEvent(tab.CurrentIndex == PetTab ? SKILLS_POPUP_PET_SELECTED : SKILLS_POPUP_ITEM_SELECTED);
    }

    public void ShowSkill(int skillID)
    {
        if (skillID < 1)
            return;
        SelectSkill(skillID);
        // Moves the tab without a callback, because OnTabChanged would clear the selection just
        // made.
        tab.SetCurrentIndex(GetTabIndex(skillID), callBack: false);
    }

    [OnEvent(MY_SKILL_UPDATED)]
    public override void Refresh()
    {
        if (MyPlayer.Get() is not { } player)
        {
            Hide();
            return;
        }
        txtSkillPoints.Text = ValueGrammar.Print(player.GetSkillPoint());
        // The order matters: RefreshTabs may move the player off a closed tab, RefreshRows reads
        // the tab and may select a skill, and RefreshInfo describes that skill.
        RefreshTabs(player);
        RefreshRows(player);
        RefreshInfo(gs_skillDataID);
        // Applies the share reached so far again, which also brings the next level's panel in line
        // with gs_isExpand before the tween has moved.
        ShowExpansion(expansion);
        if (_quickSlotActive)
            SetSlotActive(false);
        quickSlots.Refresh();
        SetExtraSkillButton();
        Shell.DispatchEvent(SHOW_SKILLS_POPUP_SKILL_TAB, tab.CurrentIndex);
        if (tab.CurrentIndex is PetTab or ItemTab)
            Shell.DispatchEvent(tab.CurrentIndex == PetTab ? SHOW_SKILLS_POPUP_PET_TAB : SHOW_SKILLS_POPUP_ITEM_TAB);
    }

    public void SetExtraSkillButton()
    {
        if (MyPlayer.Get() is not { } player)
            return;
        string? opensAt = GameData.Get().GetDict("UnlockContents_Level").GetValueOrDefault(ContentIDs.ExtraSkill);
        // A missing or unreadable level fails to parse, and the button stays hidden.
        btnExtraSkill.SetActive(int.TryParse(opensAt, out int level) && player.GetPlayerLevel() >= level
            && !Shell.IsRestriction(RestrictionType.LEVEL_UP_JOB));
        imgExtraSkillNew.SetActive(player.gs_HasNewExtraSkill);
    }

    public void OnExtraSkill()
    {
        PlayClick();
        Hide();
        Popup_ExtraSkill.Show();
    }

    /// <summary>A tutorial may keep the book open, and then nothing is said about what is left to learn.</summary>
    public override void OnCancel()
    {
        base.OnCancel();
        if (!IsOpen && MyPlayer.Get()?.CheckHasNewSkill() == true)
            Shell.ShowCenterLabel("Popup_Skills_CenterLabel_Remain_LearnableSkill".L());
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        OfferPriorities();
        quickSlots.SetOnClick(OnSlotChange);
        // Category 1 lands at index 0, matching the tabs. The chains are those of the job and
        // zodiac the player has at this moment.
        _skillsByCategory = [.. Enumerable.Range(1, SKILL_CATEGORY_COUNT).Select(ChainsOf)];
        Shell.DispatchEvent(SHOW_SKILLS_POPUP);
    }

    protected override void OnFirstActivate()
    {
        base.OnFirstActivate();
        PlatformManager.Get().ShowPlacement("Enter_Skill", "_v1", "_v2");
    }

    static List<List<ResourceSkill>> ChainsOf(int category)
    {
        if (MyPlayer.Get() is not { } player || player.GetJob() == Job.NOVICE)
            return [];
        // Only roots are matched here, and ChainFrom adds their later ranks. Skills of the novice
        // job are listed for the other jobs as well.
        return ResourceManager.Get()
            .GetSkillsByMatching(skill => skill is { userType: ResourceSkill.UserType.PLAYER, visible: true, parentSkillID: 0 }
                && skill.category == category && (skill.job == Job.NOVICE || skill.job == player.GetJob())
                && skill.IsMatchedZodiac(player.gs_zodiacType))
            .ConvertAll(static root => MyPlayer.ChainFrom(root).ToList());
    }

    /// <summary>A new level brings points, and may open a tab.</summary>
    [OnEvent(MY_PLAYER_UPDATED)]
    void FollowPoints()
    {
        // The event may come for other changes too, so the printed points are compared and the
        // book is redrawn only when they differ.
        if (MyPlayer.Get() is { } player && txtSkillPoints.Text != ValueGrammar.Print(player.GetSkillPoint()))
            Refresh();
    }

    void RefreshTabs(MyPlayer player)
    {
        for (int index = 0; index < tab.ButtonCount; index++)
        {
            int category = index + 1;
            int opensAt = GameData.PLAYER.GetSkillCategoryOpenLevel(category);
            // A negative opening level keeps the tab closed at every player level, while 0 puts no
            // level limit on it.
            bool isOpen = opensAt >= 0 && player.GetPlayerLevel() >= opensAt
                && !(category == SkillCategory.ADVANCED && Shell.IsRestriction(RestrictionType.LEVEL_UP_JOB));
            tab.SetButtonActive(index, isOpen);
            tab.BadgeActive(index, player.HasLearnableSkillsInCategory(category));
            // The current tab has closed, so the first one takes its place. No callback is made,
            // since Refresh is already running and draws the rows next.
            if (!isOpen && tab.CurrentIndex == index)
                tab.SetCurrentIndex(0, callBack: false);
        }
    }

    void RefreshRows(MyPlayer player)
    {
        var chains = _skillsByCategory.GetSafe(tab.CurrentIndex) ?? [];
        // With nothing selected, the first chain's rank in use is chosen, so that the description
        // has something to show.
        if (gs_skillDataID < 1 && chains is [var first, ..])
            SelectSkill((int)SkillChainRow.RankInUse(first, player).id);

        dicSkillRects.Clear();
        prefManager.Show(chains, (chain, line) =>
        {
            var row = line.Get<SkillChainRow>()!;
            row.Show(chain, player, gs_skillDataID, Pick);
            // Zip stops at the shorter side, so a rank without a cell gets no entry. RevealSkill
            // later finds the icon to scroll to in here.
            foreach (var (skill, cell) in chain.Zip(row.Cells))
                dicSkillRects.TryAdd(skill.id, cell.thumb.Rect);
        });
        txtEmpty.SetActive(chains is []);
        txtEmpty.Text = (player.GetJob() == Job.NOVICE ? "Popup_Skills_NoJob" : "Popup_Skills_None").L();
    }

    void Pick(ResourceSkill skill)
    {
        PlayClick();
        SelectSkill((int)skill.id);
        // Only the description and the marks are renewed. The rows stay as they are, since picking
        // changes neither the tab nor the chains.
        RefreshInfo(gs_skillDataID);
        infoLayout.Get<ScrollView>()!.ScrollToTop();
        for (int i = 0; i < prefManager.GetUsedCellCount(); i++)
            prefManager.GetUsedCell(i)!.Get<SkillChainRow>()!.Mark(gs_skillDataID);

        // Otherwise the slot would get the skill that was selected before.
        if (_quickSlotActive)
            SetSlotActive(false);
    }

    /// <summary>What is described, and can be learned, is always on the page that the player sees.</summary>
    void OnTabChanged()
    {
        // Clearing the selection lets RefreshRows choose from the new tab. Otherwise the
        // description would keep a skill of the tab just left.
        gs_skillDataID = 0;
        Refresh();
        scrollTableSkills.ScrollToTop();
        Panel_ToolTip.Get()?.HideAll();
    }
}
