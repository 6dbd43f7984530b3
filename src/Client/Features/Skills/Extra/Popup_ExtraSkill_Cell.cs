/*
 * Draws one row of the Popup_ExtraSkill list. Refresh binds the row to a popup and a skill, then
 * RefreshCell reads the player's current progress. Clicks change nothing here: they go to the
 * parent, which selects the skill or sends the request. ShowSkill is static because the parent
 * draws its detail heading with it too.
 */
namespace Orvane;

/// <summary>An extra skill with the practice that it has had, and the button that puts it to use.</summary>
public sealed class Popup_ExtraSkill_Cell : Component
{
    const int IconPriority = 4;

    readonly Thumb icon = null!;
    readonly Button select = null!, btnActive = null!;
    readonly Label skillName = null!, expText = null!;
    readonly Gauge expGauge = null!;

    Popup_ExtraSkill? _parent;
    ResourceSkill? _resSkill;

    TSkill? Learned => MyPlayer.Get()?.GetTSkillByDataID(GetSkillID());

    public static void ShowSkill(Thumb thumb, Label name, ResourceSkill skill, int extraLevel)
    {
        var sign = MyPlayer.Get()?.gs_zodiacType ?? default;
        thumb.InitClear().SetFlag(Thumb.FlagType.BACK_BORDER).RefreshSkill(skill, sign, IconPriority)
            .SetGray(extraLevel < 1 ? 1 : 0);
        name.Text = $"{skill.GetName(sign)} ({"PlayerLevel_F".L($"{extraLevel}/{skill.extraMaxLevel}")})";
    }

    public long GetSkillID() => _resSkill?.id ?? 0;

    public void Refresh(Popup_ExtraSkill parent, ResourceSkill resSkill)
    {
        _parent = parent;
        _resSkill = resSkill;
        RefreshCell();
    }

    public void RefreshCell()
    {
        if (_resSkill is not { } skill || MyPlayer.Get() is not { } player)
            return;
        int level = Learned?.extra_level ?? 0;
        ShowSkill(icon, skillName, skill, level);
        SetSelect(_parent?.GetSelectSkillID() == skill.id);

        int needed = skill.extraExperience.Get(level);
        // Practice beyond the need is cut off, so with 120 earned of 100 the text reads 100 of 100
        // and the gauge stays at 1.
        int earned = Math.Min(Learned?.extra_exp ?? 0, needed);
        bool isMastered = level >= skill.extraMaxLevel;
        // A need below 1 counts as full, which also keeps the division from a zero divisor. The
        // cast matters: 26 of 100 gives 0.26, where whole numbers would give 0.
        expGauge.Value = isMastered || needed < 1 ? 1 : (float)earned / needed;
        expText.Text = isMastered ? "100%" : $"{NotationRule.NumberNotation(earned)}/{NotationRule.NumberNotation(needed)}";

        btnActive.Chosen = player.GetExtraSkillID() == skill.id;
        btnActive.Text = (btnActive.Chosen ? "UI_Active" : "UI_Inactive").L();
        // An extra skill can be put to use only from extra level 1 on.
        btnActive.Interactable = level > 0;
    }

    public void SetSelect(bool isSelected) => select.Chosen = isSelected;

    public void OnActive()
    {
        Shell.PlayClick();
        _parent?.SendSetExtraSkill(Learned);
    }

    void OnSelect() => _parent?.Pick(_resSkill!);
}
