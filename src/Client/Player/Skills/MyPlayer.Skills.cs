namespace Orvane;

// The learned skills, and whether another could be learned.
public sealed partial class MyPlayer
{
    /// <summary>Automatic combat walks a little closer than a skill reaches.</summary>
    const float RangeMargin = 0.8f;

    readonly Dictionary<long, PlayerSkillData> _skillData = [];

    public bool gs_HasNewSkill { get; set; }

    public bool gs_HasNewExtraSkill { get; set; }

    /// <summary>The shortest squared range among the attack skills in the quick slots; -1 without any.</summary>
    public float minSkillRangeSqrt { get; private set; } = -1;

    /// <summary>The lowest cost among those skills; -1 without any.</summary>
    public int minConsumeMP { get; private set; } = -1;

    /// <summary>The least number of seconds between two skills that are used automatically.</summary>
    public int autoSkillPenalty { get; set; }

    public int GetSkillPoint() => gs_tplayer?.@private?.skill_point ?? 0;

    public long GetExtraSkillID() => gs_tplayer?.@private?.extra_skill_id ?? 0;

    public void SetExtraSkillID(int skillDataID) => gs_tplayer?.@private?.extra_skill_id = skillDataID;

    /// <summary>Null while the skill is not learned.</summary>
    public TSkill? GetTSkillByDataID(long id) => gs_tplayer?.skills?.skills.FindBy(id, static skill => skill.data_id);

    /// <summary>The client's state of a skill, learned or not.</summary>
    public PlayerSkillData? GetSkillByDataID(long id) =>
        id < 1 ? null : _skillData.GetValueOrDefault(id) ?? (_skillData[id] = PlayerSkillData.GetInstance(id, gs_zodiacType));

    public List<TSkill> GetExtraSkills() => gs_tplayer?.skills?.skills.FindAll(skill => skill.GetData()?.extraMaxLevel > 0) ?? [];

    public bool CheckHasNewSkill() => gs_HasNewSkill = HasNewSkill();

    public bool CheckHasNewExtraSkill() => gs_HasNewExtraSkill = HasNewExtraSkill();

    public bool HasNewSkill() => ResourceManager.Get().allSkills.Where(IsOwnRoot).SelectMany(ChainFrom).Any(IsWithinReach);

    /// <summary>It can be learned, or could be with more gold; an advanced one also with its materials missing.</summary>
    public static bool IsWithinReach(ResourceSkill skill) => (SkillRule.GetLearnable(skill), skill.category)
        is (StatusCode.SUCCESS or StatusCode.NOT_ENOUGH_GAME_MONEY, _)
        or (StatusCode.NOT_ENOUGH_MATERIAL, SkillCategory.ADVANCED);

    /// <summary>The skill, then the ranks that replace it.</summary>
    public static IEnumerable<ResourceSkill> ChainFrom(ResourceSkill root)
    {
        for (var skill = root; skill != null; skill = skill.GetChildrenSkills().GetSafe(0))
            yield return skill;
    }

    public bool HasNewExtraSkill() =>
        ResourceManager.Get().GetSkillsByExtraSkill(GetJob())
            .Any(skill => SkillRule.GetLearnableExtraSkill(skill) == StatusCode.SUCCESS);

    public bool HasLearnableSkillsInCategory(int skillCategory) => GetJob() != Job.NOVICE && ResourceManager.Get().allSkills
        .Where(skill => skill.visible && skill.job == GetJob() && skill.category == skillCategory)
        .Any(skill => skill.skillPoints <= GetSkillPoint()
            && skill.levelLimit.Get(LearnedLevel(skill)) <= GetPlayerLevel()
            && (GetTSkillByDataID(skill.id) is not { } learned || learned.level < skill.maxLevel)
            && skill.jobLevelLimit.Get(0) <= GetJobLevel());

    /// <summary>Works out the two limits of automatic combat from the skills in the quick slots that it may use.</summary>
    public void UpdateSkillSetting()
    {
        var attacks = Enumerable.Range(0, SlotsPerPage * (GameData.PLAYER.AUTO_USE_ALL_SLOTS ? Pages : 1))
            .Select(position => QuickSlots.GetSafe(GetQuickSlotIndex(position))?.skill_data_id ?? 0)
            .Where(id => id != 0 && GetTSkillByDataID(id) is not { priority: 0 })
            .Select(id => ResourceSkill.Get(id))
            .OfType<ResourceSkill>()
            .Where(skill => skill is { skillType: ResourceSkill.SkillType.ATTACK, aimType: not ResourceSkill.AimType.NONE })
            .ToList();
        minSkillRangeSqrt = attacks is [] ? -1 : attacks.Min(skill => skill.targetRange * skill.targetRange * RangeMargin);
        minConsumeMP = attacks is [] ? -1 : attacks.Min(skill => skill.consumeMP.Get(LearnedLevel(skill)));
    }

    int LearnedLevel(ResourceSkill skill) => GetTSkillByDataID(skill.id)?.level ?? 0;

    bool IsOwnRoot(ResourceSkill skill) =>
        skill is { userType: ResourceSkill.UserType.PLAYER, visible: true, parentSkillID: 0 }
        && skill.category is > 0 and not SkillCategory.ZODIAC
        && skill.job == GetJob() && skill.IsMatchedZodiac(gs_zodiacType);

    [OnPacket]
    void HandlePacket_SkillUpdated(SkillUpdated update)
    {
        if (gs_tplayer == null || update.skill is not { } skill)
            return;
        (gs_tplayer.skills ??= new()).skills.ReplaceOrAdd(skill, static learned => learned.data_id);
        var state = GetSkillByDataID(skill.data_id);
        state?.UpdateTSkill(skill);
        CheckHasNewExtraSkill();
        Publish(GameEventType.MY_SKILL_UPDATED, state);
    }

    [OnPacket]
    void HandlePacket_UpdateExtraSkillExp(UpdateExtraSkillExp update)
    {
        if (GetTSkillByDataID(update.skill_data_id) is not { } skill)
            return;
        skill.extra_exp = update.extra_exp;
        CheckHasNewExtraSkill();
        Publish(GameEventType.EXTRA_SKILL_EXP_UPDATED, update.skill_data_id);
    }
}
