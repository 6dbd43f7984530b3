/*
 * Shows one siege skill and lets the master use it. Initialized looks up the skill and the
 * player's own data for it, and from then on OnLateFrame keeps the button and the cool-down on the
 * thumb current. Using a skill that needs a target closes the parent popup.
 */
namespace Orvane;

/// <summary>One skill of a siege, with its cool-down.</summary>
public sealed class Popup_CastleBattleSkill_Cell : Component
{
    readonly Thumb thumb = null!;
    readonly Label txtName = null!, txtDesc = null!, txtCoolTime = null!;
    readonly Button btUse = null!;
    Popup_CastleBattleSkill parent = null!;
    PlayerSkillData? skillData;

    public void Initialized(Popup_CastleBattleSkill parent, long skillID)
    {
        // An unknown id leaves the cell as it is, with no click assigned.
        if (ResourceSkill.Get(skillID) is not { } skill)
            return;
        this.parent = parent;
        txtName.Text = ResourceSkill.GetName(skillID, Zodiac.Type.NONE) ?? "";
        txtDesc.Text = ResourceSkill.GetDesc(skillID, Zodiac.Type.NONE, 0) ?? "";
        txtCoolTime.Text = "Popup_CastleBattleSkill_CoolTime_F".L(TimeSpan.FromSeconds(skill.coolTime.Get(0, 0)).ToString13());
        skillData = MyPlayer.Get()?.GetSkillByDataID(skillID);
        thumb.InitClear().SetFlag(Thumb.FlagType.QUICK_SLOT).RefreshSkill(skill, Zodiac.Type.NONE);
        btUse.Click = Use;
        ShowCooling();
    }

    protected override void OnLateFrame() => ShowCooling();

    /// <summary>A skill that has to be aimed needs the world.</summary>
    void Use()
    {
        Shell.PlayClick();
        // The skill is used before its kind is looked at, so the popup hides only if the use
        // succeeded. Other skills leave it open for the next one.
        if (skillData?.Data is { } skill && MyPlayerUnit.Get()?.UseSkill((int)skillData.ID) == true
            && (skill.IsTargetable(ResourceTargetType.ENEMY) || skill.skillType == ResourceSkill.SkillType.PULL_POSITION))
            parent.Hide();
    }

    void ShowCooling()
    {
        // Whatever is not a running cool-down becomes null, so one test serves both the button and
        // the thumb.
        var cooling = skillData?.CoolTime(refresh: false) is { IsCooling: true } running ? running : null;
        btUse.Interactable = cooling == null;
        if (cooling != null)
            thumb.UpdateCoolWaiting(cooling.TotalSec, cooling.CurrentSec);
        else
            thumb.HideCoolWaiting();
    }
}
