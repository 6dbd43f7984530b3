/*
 * Keeps the last skill, level and flags it was given and draws itself from them. The long Refresh
 * stores the values and calls the shorter ones, so callers can redraw later, with or without the
 * requirements, and need not pass the skill again. Two levels are in play: _level drives the
 * title, description, costs and cooldown, while LearningLevel is the index for requirements, price
 * and materials. Colours inside a line are chosen for the tone named by ground.
 */
using System.Globalization;

namespace Orvane;

/// <summary>Describes one skill at one level: what it does, what a use costs, and what it takes to learn.</summary>
public sealed class Panel_Skill_Info : Component
{
    const float MaterialRowWidth = 160, MaterialRowHeight = 50, MaterialRowGap = 3;

    /// <summary>The tone that it stands on, for the colours within its lines. A template sets it.</summary>
    readonly string ground = "linen";

    readonly Thumb icon = null!;
    readonly Label title = null!, desc = null!;
    readonly Label stat_LimitLevel = null!, stat_Gold = null!;
    readonly Label stat_CoolTime = null!, stat_ConsumeHP = null!, stat_ConsumeMP = null!;
    readonly SceneObject body = null!, learning = null!, alert_MaxLevel = null!;
    readonly Button bt_Mat = null!;

    ResourceSkill? _resSkill;
    TSkill? _tSkill;
    Zodiac.Type _zodiac;
    int _level;
    bool _showLevel, _isNext;

    /// <summary>The game data lists the requirements of a level with the level before it.</summary>
    int LearningLevel => Math.Max(0, _isNext ? _level - 1 : _level);

    /// <param name="level">0 for a skill that is not learned.</param>
    /// <param name="showLevel">Adds the requirements, materials and price.</param>
    /// <param name="isNext">The requirements are those of reaching this level, instead of the one after it.</param>
    public void Refresh(ResourceSkill? skill, TSkill? tskill, Zodiac.Type zodiac, int level, bool showLevel, bool isNext)
    {
        // A null skill leaves the panel showing what it showed before.
        if (skill == null)
            return;
        _resSkill = skill;
        _tSkill = tskill;
        _zodiac = zodiac;
        _level = level;
        _isNext = isNext;
        Refresh(showLevel);
    }

    public void Refresh(bool showLevel)
    {
        _showLevel = showLevel;
        Refresh();
    }

    public void Refresh()
    {
        if (_resSkill is not { } skill)
            return;
        // The upgrade popup passes the learned level plus one, so a skill at 5 of 5 arrives as 6,
        // and the notice of the highest level replaces the body.
        bool isInRange = body.SetActiveReturn(_level >= 0 && _level <= skill.maxLevel);
        alert_MaxLevel.SetActive(!isInRange);
        if (!isInRange)
            return;

        icon.InitClear().RefreshSkill(skill, _zodiac, _tSkill?.priority ?? 0).SetGray(_level == 0 ? 1 : 0);
        title.Text = TitleOf(skill);
        // An unlearned skill is described as it would be at level 1.
        desc.Text = skill.GetDesc(_zodiac, Math.Max(_level, 1)) ?? "";
        ShowCost(stat_ConsumeHP, "HP", skill.consumeHP, skill.consumeHPPercentCurrent, skill.consumeHPPercentMax);
        ShowCost(stat_ConsumeMP, "MP", skill.consumeMP, skill.consumeMPPercentCurrent, skill.consumeMPPercentMax);
        float coolTime = skill.coolTime.Get(_level, 0);
        stat_CoolTime.ShowUnlessEmpty(coolTime > 0 ? "Panel_SkillInfo_CoolTime_F".L(coolTime) : null);

        // With a highest level of 5 and _level 5, isNext gives index 4 and the section shows what
        // reaching 5 takes. Without isNext the index is 5, no further level exists, and the
        // section is hidden.
        if (learning.SetActiveReturn(_showLevel && LearningLevel < skill.maxLevel) && MyPlayer.Get() is { } player)
        {
            stat_LimitLevel.ShowUnlessEmpty(RequirementOf(skill, player));
            // Guardian skills cost no gold.
            stat_Gold.ShowUnlessEmpty(skill.category == SkillCategory.ZODIAC
                ? null
                : "Panel_SkillInfo_Gold_F".L(skill.price.Get(LearningLevel, 0).ToMoneyNum()));
            bt_Mat.SetActive(skill.GetMaterial(player.gs_zodiacType, LearningLevel) != null);
        }
    }

    /// <summary>
    /// True for a skill with several levels, or one that stands in a chain with a parent or
    /// children. For others the title leaves out the level, as there is nothing to tell apart.
    /// </summary>
    static bool HasRanks(ResourceSkill skill) =>
        skill.maxLevel > 1 || skill.parentSkillID != 0 || skill.GetChildrenSkills().Count > 0;

    string Tinted(string text, Ink ink) => text.FormatColor(ink.In(Tone.Parse(ground)));

    string TintedByNeed(int value, int required) => Tinted($"{value}", value < required ? "bad" : "good");

    string TitleOf(ResourceSkill skill)
    {
        string name = skill.GetName(_zodiac) ?? "";
        if (_level > 0)
            return HasRanks(skill) ? $"{name} {"PlayerLevel_F".L(_level)}" : name;
        // At level 0 a guardian skill shows its bare name, and others get the "not learned" note
        // in a quiet ink.
        return skill.category == SkillCategory.ZODIAC
            ? name
            : $"{name} ({Tinted("Panel_SkillInfo_Not_Learn".L(), "quiet")})";
    }

    /// <param name="gauge">"HP" or "MP", as the keys of the texts have it.</param>
    void ShowCost(
        Label line, string gauge, ConditionValue<int> flat, ConditionValue<float> ofCurrent, ConditionValue<float> ofMax)
    {
        // A cost can have up to three parts: a fixed amount, a share of the current gauge and a
        // share of its maximum. Those above 0 are tinted one by one and joined, so a fixed 30 with
        // a share of the maximum becomes two parts with " + " between them. The line is hidden
        // when no part remains or the skill is at level 0.
        List<string> parts = [];
        if (flat.Get(_level, 0) is > 0 and var points)
            parts.Add(points.ToString(CultureInfo.CurrentCulture));
        if (ofCurrent.Get(_level, 0) is > 0 and var currentShare)
            parts.Add($"Panel_SkillInfo_Now_{gauge}_F".L(currentShare));
        if (ofMax.Get(_level, 0) is > 0 and var maxShare)
            parts.Add($"Panel_SkillInfo_Max_{gauge}_F".L(maxShare));

        string sum = string.Join(" + ", parts.Select(part => Tinted(part, "warn")));
        line.ShowUnlessEmpty(_level > 0 && parts.Count > 0 ? $"Panel_SkillInfo_{gauge}_F".L(sum) : null);
    }

    string? RequirementOf(ResourceSkill skill, MyPlayer player)
    {
        // Guardian skills depend on the level of their own zodiac, not on the player's level or
        // job level.
        if (skill.category == SkillCategory.ZODIAC)
        {
            int needed = skill.zodiacLevelLimit.Get(LearningLevel, 0);
            int reached = player.GetZodiacLevel(skill.GetZodiacType());
            return "Panel_SkillInfo_Zodiac_Level_F".L(needed, TintedByNeed(reached, needed));
        }

        int level = skill.levelLimit.Get(LearningLevel, 0);
        int jobLevel = skill.jobLevelLimit.Get(LearningLevel, 0);
        string ownLevel = TintedByNeed(player.GetPlayerLevel(), level);
        // A job level requirement brings both requirements into one line, even if the player level
        // needed is 0. Without it, the line appears only for a needed level above 0.
        if (jobLevel > 0)
            return "Panel_SkillInfo_Level_Grade_F".L(jobLevel, TintedByNeed(player.GetJobLevel(), jobLevel), level, ownLevel);
        return level > 0 ? "Panel_SkillInfo_Level_F".L(level, ownLevel) : null;
    }

    void OnMaterials()
    {
        // Asks for the material again at the click instead of keeping it from the last redraw, so
        // the zodiac is the player's present one.
        if (MyPlayer.Get() is not { } player || _resSkill?.GetMaterial(player.gs_zodiacType, LearningLevel) is not { } material)
            return;
        var list = Popup_ButtonListToolTip.Show(MaterialRowWidth, MaterialRowHeight, MaterialRowGap);
        foreach (var (dataID, needed) in material.items)
        {
            int held = player.CountHeld(dataID);
            // Names and counts are buttons, and a click opens the item's tooltip. An id without
            // item data is shown as the number itself.
            list.SetButton(
                Popup_ButtonListToolTip.ButtonType.GRAY_CUSTOM,
                ResourceItem.Get(dataID)?.name ?? $"{dataID}", cutText1: true,
                $"{held}/{needed}".InNight(held < needed ? "bad" : "good"), cutText2: false,
                () => Panel_ToolTip.Get()?.Show(ToNetwork.GetFakeTItem(dataID, itemLevel: 0, count: 1)));
        }
        list.SetPos(bt_Mat.Rect.World.Center);
    }
}
