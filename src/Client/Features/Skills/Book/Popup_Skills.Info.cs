namespace Orvane;

// The selected skill: its description, its next level, learning it, and how automatic play uses it.
public sealed partial class Popup_Skills
{
    const int HighestPriority = 3, UsualPriority = 1;
    const float ExpandSeconds = 0.3f;

    /// <summary>Of the description in portrait, where it takes its room from the list.</summary>
    const float CollapsedHeight = 88, ExpandedHeight = 150;

    /// <summary>From the highest priority down to 0.</summary>
    static readonly string[] PriorityKeys =
        ["Skill_Auto_Primary", "Skill_Auto_Secondary", "Skill_Auto_General", "Skill_Auto_No_Use"];

    public readonly CostButton btLevelUp = null!;

    readonly Panel_Skill_Info nowSkill = null!, nextSkill = null!;
    readonly SceneObject panelInfo = null!, infoLayout = null!, nextLevelInfo = null!, objMaxLevel = null!, objPriority = null!;
    readonly Image infoBlack = null!, img_InfoPanelArrow = null!;
    readonly SortButton btnPriority = null!;

    /// <summary>From 0 while collapsed to 1 while expanded.</summary>
    float expansion;

    /// <summary>The next level is shown too.</summary>
    public bool gs_isExpand { get; set; }

    public void RefreshInfo(int skillDataID)
    {
        var skill = ResourceSkill.Get(skillDataID);
        panelInfo.SetActive(skill != null);
        slotButtons.SetActive(false);
        if (skill == null || MyPlayer.Get() is not { } player)
            return;

        var learned = player.GetTSkillByDataID(skillDataID);
        int level = learned?.level ?? 0;
        bool isReplaced = ResourceManager.Get().allSkills
            .Any(other => other.parentSkillID == skillDataID && player.GetTSkillByDataID(other.id) != null);
        bool isInUse = learned != null && !isReplaced;
        bool isMastered = learned != null && level >= skill.maxLevel;

        objMaxLevel.SetActive(isMastered);
        btLevelUp.SetActive(!skill.IsGuardianSkill && (learned != null || IsParentMastered(skill, player)));
        btLevelUp.SetName((learned == null ? "UI_Learn" : "UI_LevelUP").L())
            .SetPrice(Currency.GOLD, skill.price.Get(level))
            .SetShowCost(!isMastered)
            .SetInteractable(!isReplaced && !isMastered && MeetsLimits(skill, level, player));

        slotButtons.SetActive(isInUse);
        objPriority.SetActive(isInUse);
        btnPriority.SetSelected(HighestPriority - (learned?.priority ?? 0));
        nowSkill.Refresh(skill, learned, player.gs_zodiacType, level, showLevel: !gs_isExpand, isNext: false);
        nextSkill.Refresh(skill, learned, player.gs_zodiacType, level + 1, showLevel: true, isNext: true);
    }

    public void ToggleDetailInfo()
    {
        if (_quickSlotActive || gs_skillDataID < 1)
            return;
        gs_isExpand = !gs_isExpand;
        Tween.StopAll(infoLayout);
        Tween.To(expansion, gs_isExpand ? 1 : 0, ExpandSeconds, ShowExpansion).Eased(Ease.OutSine).On(infoLayout)
            .OnComplete(RevealSkill);
        Refresh();
    }

    public void SetSkillPriority(int grade)
    {
        if (MyPlayer.Get()?.GetTSkillByDataID(gs_skillDataID) is not { } learned)
            return;
        learned.priority = grade;
        WorldClient.Get().SendPacket(new SetSkillPriority { skillDataID = gs_skillDataID, priority = grade });
        Shell.DispatchEvent(GameEventType.MY_QUICKSLOTS_UPDATED);
        Refresh();
    }

    public void OnLevelUp()
    {
        PlayClick();
        Shell.ShowPopup<Popup_UpgradeSkill>().Initialize(this, gs_skillDataID);
    }

    /// <summary>The shell asks, so that the reply does its work even after the book was closed.</summary>
    public void SendUpgradeSkill(int skillDataID) => Shell.Ask(new UpgradeSkill { skillDataID = skillDataID }, _ =>
    {
        SetUpLearnedSkill(skillDataID);
        RefreshIfOpen();
        Shell.DispatchEvent(GameEventType.SKILL_UPGRADED);
    }, onFailed: RefreshIfOpen);

    /// <summary>The next level may have come within reach, or out of it.</summary>
    [OnEvent(GameEventType.MY_PLAYER_CURRENCY_UPDATED, GameEventType.MY_PLAYER_JOB_LEVEL_UP)]
    void FollowLimits()
    {
        if (!_quickSlotActive)
            RefreshInfo(gs_skillDataID);
    }

    static bool IsParentMastered(ResourceSkill skill, MyPlayer player) => skill.parentSkillID == 0
        || player.GetTSkillByDataID(skill.parentSkillID)?.level >= ResourceSkill.Get(skill.parentSkillID)?.maxLevel;

    /// <summary>Materials are left for the confirmation to speak of.</summary>
    static bool MeetsLimits(ResourceSkill skill, int level, MyPlayer player) =>
        (player.GetSkillPoint() > 0 || skill.skillPoints < 1)
        && player.GetPlayerLevel() >= skill.levelLimit.Get(level)
        && player.GetJobLevel() >= skill.jobLevelLimit.Get(level)
        && player.GetCurrency(Currency.GOLD) >= skill.price.Get(level);

    /// <summary>A new rank takes over the priority of the one before, and a skill without a quick slot gets one.</summary>
    static void SetUpLearnedSkill(int skillDataID)
    {
        Shell.PlaySE("sfx_ui_skillUp");
        if (MyPlayer.Get() is not { } player)
            return;

        // The reply may come before the skill's own record.
        if (player.GetTSkillByDataID(skillDataID) is { } learned
            && player.GetTSkillByDataID(learned.GetData()?.parentSkillID ?? 0) is { priority: not UsualPriority } parent)
        {
            learned.priority = parent.priority;
            parent.priority = UsualPriority;
        }
        if (!player.IsSkillInQuickSlot(skillDataID))
            player.AddQuickSlot(new() { skill_data_id = skillDataID });
        player.CheckHasNewSkill();
    }

    void RefreshIfOpen()
    {
        if (IsOpen)
            Refresh();
    }

    void OfferPriorities() => btnPriority.Offer(
        PriorityKeys, index => SetSkillPriority(HighestPriority - index), SortButton.SortDirection.UP);

    /// <summary>In portrait the description takes its room from the list.</summary>
    void RevealSkill()
    {
        if (dicSkillRects.GetValueOrDefault(gs_skillDataID) is { } icon)
            scrollTableSkills.Reveal(icon);
    }

    void ShowExpansion(float share)
    {
        expansion = share;
        infoBlack.SetActive(share > 0 && !SuperLayoutElement.landscape);
        infoBlack.Alpha = share;
        nextLevelInfo.SetActive(gs_isExpand);
        img_InfoPanelArrow.Object.LocalRotation = share * 180;
        if (!SuperLayoutElement.landscape)
            infoLayout.Box.Height = float.Lerp(CollapsedHeight, ExpandedHeight, share);
    }
}
