/*
 * Lists the extra skills of the player's job and shows the selected one in detail. The selection
 * lives in _resSkill; Pick, SetSelect and a finished upgrade change it, and Refresh then redraws
 * the cells and the details from it. Each cell is a Popup_ExtraSkill_Cell that calls back into
 * Pick and SendSetExtraSkill. Upgrades are checked by SkillRule before a request is sent, and
 * Refresh also runs on the skill and level events.
 */
using static Orvane.GameEventType;

namespace Orvane;

/// <summary>The job's skills that go on past their last level: what the next extra level brings and costs.</summary>
public sealed class Popup_ExtraSkill : UIPopup
{
    readonly UITableView skillList = null!;
    readonly SceneObject details = null!, txtNone = null!, imgArrow = null!, requirement = null!;
    readonly Thumb skillThumb = null!;
    readonly Label topName = null!, skillLevelLimit = null!, skillDesc = null!, currentLevel = null!, nextLevel = null!;
    readonly ObjectPoolManager statPooler = null!, matPooler = null!;
    readonly CostButton btnUpgrade = null!;

    IReadOnlyList<ResourceSkill> _extraResSkills = [];
    ResourceSkill? _resSkill;

    /// <summary>
    /// 0 while nothing is selected or the skill is not learned. It also serves as the index of the
    /// next step: limits, price and materials stored at 1 are those for going from 1 to 2.
    /// </summary>
    int ExtraLevel => MyPlayer.Get()?.GetTSkillByDataID(GetSelectSkillID())?.extra_level ?? 0;

    /// <summary>The player's, for the next extra level.</summary>
    int NeededLevel => _resSkill?.extraLevelLimit.Get(ExtraLevel) ?? 0;

    public static Popup_ExtraSkill Show() => Shell.Reopen<Popup_ExtraSkill>();

    public long GetSelectSkillID() => _resSkill?.id ?? 0;

    public void SetSelect(int skillDataID) => _resSkill = ResourceSkill.Get(skillDataID);

    [OnEvent(MY_PLAYER_SKILL_UPDATED, MY_SKILL_UPDATED, EXTRA_SKILL_EXP_UPDATED, MY_PLAYER_LEVEL_UP)]
    public override void Refresh()
    {
        // Comes before the early return, so the cells are redrawn even when no skill is selected.
        skillList.RefreshCells();
        txtNone.SetActive(_resSkill == null);
        details.SetActive(_resSkill != null);
        if (MyPlayer.Get() is not { } player || _resSkill is not { } skill)
            return;

        int level = ExtraLevel;
        bool hasNext = level < skill.extraMaxLevel;
        Popup_ExtraSkill_Cell.ShowSkill(skillThumb, topName, skill, level);
        skillLevelLimit.Text = ValueGrammar.Print(NeededLevel);
        skillLevelLimit.Ink = player.GetPlayerLevel() < NeededLevel ? "bad" : "good";
        requirement.SetActive(hasNext);
        skillDesc.Text = skill.GetExtraDesc(player.gs_zodiacType, level)?.Replace("\\n", "\n") ?? "";
        currentLevel.Text = ValueGrammar.Print(level);
        nextLevel.Text = ValueGrammar.Print(level + 1);
        imgArrow.SetActive(hasNext);
        nextLevel.SetActive(hasNext);
        // At level 0 there are no current stats, so the rows come from level 1 alone and show "0"
        // as the current value. At the highest level next is null, which hides the arrow and the
        // next column.
        ListStats(level > 0 ? StatsAt(skill, level) : [], hasNext ? StatsAt(skill, level + 1) : null);
        ListMaterials();
        btnUpgrade.SetName((!hasNext ? "Skill_Btn_MaxLevel" : level == 0 ? "Skill_Btn_Learn" : "Skill_Btn_LevelUp").L())
            .SetPrice(Currency.GOLD, skill.extraPrice.Get(level)).SetShowCost(hasNext).SetInteractable(hasNext);
    }

    public void OnLevelUpExtraSkill()
    {
        PlayClick();
        // LOW_LEVEL can come back although the player's own level suffices. Comparing with
        // NeededLevel tells that case apart, and the player then reads that the skill is not
        // mastered instead of the common message.
        int status = SkillRule.GetLearnableExtraSkill(_resSkill);
        if (StatusCode.IsSuccess(status))
            SendLevelUpExtraSkill(_resSkill!.id);
        else if (status == StatusCode.LOW_LEVEL && MyPlayer.Get()!.GetPlayerLevel() >= NeededLevel)
            Shell.HandleCommonStatus(status, "Popup_ExtraSkill_NotMastered".L());
        else
            Shell.HandleCommonStatus(status);
    }

    public void SendLevelUpExtraSkill(int skillDataID) => Ask(new UpgradeExtraSkill { skill_data_id = skillDataID }, _ =>
    {
        // The player may have picked another skill while the request was under way, so the
        // upgraded one is selected again before the redraw.
        Shell.PlaySE("sfx_ui_skillUp");
        SetSelect(skillDataID);
        Refresh();
    });

    public void SendSetExtraSkill(TSkill? tskill)
    {
        // The pattern fails both for null and for extra level 0; the two get different status
        // codes, and no request is sent for either.
        if (tskill is not { extra_level: > 0 })
        {
            Shell.HandleCommonStatus(tskill == null ? StatusCode.BAD_REQUEST : StatusCode.SKILL_NOT_FOUND);
            return;
        }
        Ask(
            new SetExtraSkill { skill_data_id = tskill.data_id }, _ => skillList.RefreshCells(),
            apply: _ => MyPlayer.Get()?.SetExtraSkillID(tskill.data_id));
    }

    public void OnExtraSkillBack()
    {
        OnCancel();
        Shell.Reopen<Popup_Skills>();
    }

    internal void Pick(ResourceSkill skill)
    {
        PlayClick();
        SetSelect(skill.id);
        Refresh();
    }

    protected override void OnFirstActivate()
    {
        _extraResSkills = ResourceManager.Get().GetSkillsByExtraSkill(MyPlayer.Get()?.GetJob() ?? Job.NOVICE);
        // Keeps a skill that SetSelect chose before the popup was first activated. With an empty
        // list the selection stays null and Refresh shows txtNone.
        _resSkill ??= _extraResSkills.GetSafe(0);
        skillList.Show(_extraResSkills, (skill, cell) => cell.Get<Popup_ExtraSkill_Cell>()!.Refresh(this, skill));
        base.OnFirstActivate();
    }

    static List<ResourceSkill.ExtraStat> StatsAt(ResourceSkill skill, int level) =>
        [.. skill.extraStat.GetValues(level).OfType<ResourceSkill.ExtraStat>()];

    /// <param name="next">Null at the highest level.</param>
    void ListStats(List<ResourceSkill.ExtraStat> now, List<ResourceSkill.ExtraStat>? next)
    {
        statPooler.Clear();
        // Runs to the longer of the two lists, since a level may add a stat. With one stat now and
        // two next, the second row takes its title from next and shows "0" as current. When now
        // has run out, next cannot be null, because only its count can have carried the loop this
        // far.
        for (int i = 0; i < Math.Max(now.Count, next?.Count ?? 0); i++)
        {
            var row = statPooler.CloneCell();

            // The game data has either the title itself or the key of its text.
            string title = (now.GetSafe(i) ?? next![i]).key ?? "";
            row.Get<Label>("TextTitle")!.Text = title.LRaw() ?? title;
            row.Get<Label>("Current")!.Text = now.GetSafe(i)?.value ?? "0";
            row.Get<Label>("Next")!.Text = next?.GetSafe(i)?.value ?? "0";
            row.Find("Arrow")!.SetActive(next != null);
            row.Find("Next")!.SetActive(next != null);
        }
    }

    [OnEvent(MY_PLAYER_BAG_ITEM_UPDATED)]
    void ListMaterials()
    {
        matPooler.Clear();
        // Without a selection, or without an entry for this extra level, the list is empty and the
        // pool stays cleared. Bag events call this method alone, so a changed item count does not
        // redraw the rest of the popup.
        foreach (var (dataID, need) in _resSkill?.extraMaterials.GetValueOrDefault(ExtraLevel)?.items ?? [])
        {
            if (ResourceItem.Get(dataID) is { } kind)
                matPooler.CloneCell().Get<Popup_Craft_Part>()!.ShowMaterial(kind, MyPlayer.Get().CountHeld(dataID), need, null);
        }
    }
}
