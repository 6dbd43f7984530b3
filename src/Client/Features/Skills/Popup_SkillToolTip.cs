/*
 * Wraps Panel_Skill_Info without its requirements. Show first hides open tooltips of this type, so
 * a new one takes their place.
 */
namespace Orvane;

/// <summary>Describes a skill for as long as its slot is held.</summary>
public sealed class Popup_SkillToolTip : UIPopup
{
    readonly Panel_Skill_Info panelInfo = null!;

    public static void Show(PlayerSkillData skill)
    {
        Shell.HideAllPopupByType<Popup_SkillToolTip>();
        Shell.ShowPopup<Popup_SkillToolTip>().Initialize(skill);
    }

    public void Initialize(PlayerSkillData skill) =>
        panelInfo.Refresh(skill.Data, skill.TData, skill.ZodiacType, skill.Level, showLevel: false, isNext: false);

    /// <summary>
    /// Redraws the skill and level stored by Initialize; before that call the panel has no skill
    /// and does nothing.
    /// </summary>
    public override void Refresh() => panelInfo.Refresh(showLevel: false);

    protected override void OnOrientationChanged() => Hide();
}
