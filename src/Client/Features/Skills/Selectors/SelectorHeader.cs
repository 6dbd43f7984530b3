/*
 * Fills the top of a target selector. Show writes what depends on the skill and its learned level,
 * once per search, while ShowCoolDown is called on each frame of an open selector and so rewrites
 * its labels only when their numbers change. ShowWaiting follows whether the selector has rows,
 * and a cancel is handed up to the selector that holds this header.
 */
namespace Orvane;

/// <summary>The top of a target selector: its skill, with cool-down and charges.</summary>
public sealed class SelectorHeader : Component
{
    readonly Image imgSkill = null!, imgCool = null!;
    readonly Label txtCool = null!, txtCount = null!, txtName = null!, txtLevel = null!, txtDesc = null!, txtWaiting = null!;

    (int Seconds, int Charges, int Most) shown = (-1, -1, -1);

    public void Show(ResourceSkill skill, TSkill learned)
    {
        var sign = MyPlayer.Get()?.gs_zodiacType ?? Zodiac.Type.NONE;
        imgSkill.Sprite = skill.GetSkillIcon(sign)?.Get();
        txtName.Text = skill.GetName(sign) ?? "";
        txtLevel.Text = "Selector_Level_F".L(learned.level);
        txtDesc.ShowUnlessEmpty(skill.GetSimpleDesc(sign));
    }

    /// <summary>Every listed unit has left, and the next search has not run yet.</summary>
    public void ShowWaiting(bool isWaiting) => txtWaiting.SetActive(isWaiting);

    public void ShowCoolDown(CoolTimeData coolTime, int charges, int most)
    {
        imgCool.FillAmount = coolTime.TotalSec > 1 ? coolTime.CurrentRatio : 0;
        txtCool.SetActive(coolTime.IsCooling);

        // Seconds are cut to whole ones, so 4.9 and 4.2 both give 4 and the labels stay untouched
        // between them. The fill above still moves. The starting -1 can't equal a clamped second,
        // so the first call writes the labels.
        var now = (Seconds: Math.Max(0, (int)coolTime.CurrentSec), charges, most);
        if (now == shown)
            return;
        shown = now;
        txtCool.Text = NotationRule.NumberNotation(now.Seconds);
        txtCount.Text = $"{charges}/{most}";
    }

    void OnCancel() => Object.GetInParents<TargetSelector>()?.OnCancel();
}
