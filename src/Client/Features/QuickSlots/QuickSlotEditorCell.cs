/*
 * Draws one slot of the editor in one of two modes and reports presses through the callbacks given
 * to Initialize. ShowPlacing offers the slot as a target, ShowViewing offers only its removal.
 * Both draw the content first and then set the same five objects, so nothing of the other mode
 * stays visible.
 */
namespace Orvane;

/// <summary>One slot of a <see cref="Panel_Edit_QuickSlots"/>.</summary>
public sealed class QuickSlotEditorCell : Component
{
    readonly Thumb thumb = null!;
    readonly Panel glow = null!;
    readonly SceneObject disable = null!, select = null!;
    readonly Button button = null!, cancel = null!;
    readonly Label txtKey = null!;

    public float GlowAlpha { set => glow.Alpha = value; }

    public void Initialize(int position, Action place, Action empty)
    {
        // Positions count from 0 and keys from 1, wrapping at the page size: the last slot of a
        // page is labelled 0.
        txtKey.Text = ValueGrammar.Print((position + 1) % QuickSlot.PerPage);
        button.Click = place;
        cancel.Click = empty;
    }

    public void ShowPlacing(TQuickSlot slot, bool accepts)
    {
        ShowContent(slot);
        button.SetActive(true);
        cancel.SetActive(false);
        glow.SetActive(accepts);
        disable.SetActive(!accepts);
        select.SetActive(false);
    }

    public void ShowViewing(TQuickSlot slot, bool isSelected)
    {
        ShowContent(slot);
        button.SetActive(false);
        // The skill book of a novice lists nothing, and so could not bring the skill back.
        bool isOnlyHere = slot.skill_data_id > 0 && MyPlayer.Get()?.GetJob() == Job.NOVICE;
        cancel.SetActive(!slot.IsEmpty() && !isOnlyHere);
        glow.SetActive(false);
        disable.SetActive(false);
        select.SetActive(isSelected);
    }

    void ShowContent(TQuickSlot slot)
    {
        var player = MyPlayer.Get();
        thumb.InitClear();
        // The first id that fits wins: item, pet, then skill. An item id takes its branch even if
        // the bag lookup finds nothing, while a pet that the player does not have falls through to
        // the skill lookup and, without a skill, to the empty picture.
        if (slot.item_id > 0)
            thumb.RefreshItem(player?.GetBagItem(ItemIDs.GAME_BAG, slot.item_id));
        else if (slot.pet_id > 0 && player?.GetMyPet(slot.pet_id) is { } pet)
            thumb.RefreshItem(pet.ResPet).SetUpdate_Gauge(pet.GetSummonEnergyRatio);
        else if (player != null && ResourceSkill.Get(slot.skill_data_id) is { } skill)
            thumb.RefreshSkill(skill, player.gs_zodiacType, player.GetTSkillByDataID(skill.id)?.priority ?? 0);
        else
            thumb.RefreshEmpty();
    }
}
