/*
 * Supplies sample data and scenes for the quick slot row, the editor, its cell, the popup and the
 * drop area. QuickSlotSampleShare writes skills and slots into the login result; the editor, cell
 * and popup samples log in during Prepare. Fill methods then read slots 0 and 1 by index, so they
 * count on the share having filled them.
 */
namespace Orvane;

/// <summary>The sample player has learned most skills of the job. They are in the first slots, and food is in the last.</summary>
sealed class QuickSlotSampleShare : SamplePlayerShare
{
    const int Learned = 3, SkillPoints = 4, LevelOfSkills = 2;

    public override void AddToLogin(LoginResult login)
    {
        var character = login.player!;
        var slots = character.quick_slot!.quick!.slots;
        var skills = ResourceManager.Get().GetSkillsByMatching(
            skill => skill is { visible: true, parentSkillID: 0 } && skill.job == character.@public!.job);
        character.@private!.skill_point = SkillPoints;
        // The default skill joins the learned ones, but this step puts it into no slot.
        character.skills!.skills.Add(new() { data_id = (int)MyPlayerUnitManager.GetDefaultSkillID(), level = 1, priority = 1 });
        // The index sets both slot and priority: the third skill, index 2, goes into slot 2 with
        // priority 3. If fewer skills match, the remaining slots are left as they were.
        foreach (var (index, skill) in skills.Take(Learned).Index())
        {
            character.skills.skills.Add(new() { data_id = (int)skill.id, level = LevelOfSkills, priority = index + 1 });
            slots[index].skill_data_id = (int)skill.id;
        }
        // The last slot of the first page; it is left alone if the bag holds no food.
        if (character.gameBag!.items.Find(static item => item.GetData()?.type == ResourceItemType.FOOD) is { } food)
            slots[QuickSlot.PerPage - 1].item_id = food.id;
    }
}

sealed class Panel_Items_QuickSlotsSample : SceneSample<Panel_Items_QuickSlots>, IHudSample
{
    /// <summary>
    /// Index 1 is the second slot, filled by the share if the job has at least two matching skills.
    /// The row is so seen with one skill cooling down.
    /// </summary>
    protected override void Fill(Panel_Items_QuickSlots row) =>
        MyPlayerUnit.Get()!.StartSkillCooling(Panel_Items_QuickSlots.GetByIndex(1)!.skill_data_id, 8f);
}

sealed class Panel_Edit_QuickSlotsSample : Sample<Panel_Edit_QuickSlots>
{
    public override void Prepare() => SamplePlayer.LogIn();

    protected override void Fill(Panel_Edit_QuickSlots editor) => editor.Object.Box.MinWidth = 300;
}

sealed class QuickSlotEditorCellSample : Sample<QuickSlotEditorCell>
{
    public override void Prepare() => SamplePlayer.LogIn();

    protected override void Fill(QuickSlotEditorCell cell)
    {
        cell.Object.Box.Width = 56;
        cell.ShowViewing(Panel_Items_QuickSlots.GetByIndex(0)!, isSelected: true);
    }
}

sealed class Popup_QuickSlotSample : Sample<Popup_QuickSlot>
{
    public override void Prepare() => SamplePlayer.LogIn();

    protected override void Fill(Popup_QuickSlot screen) => screen.SetSkill(Panel_Items_QuickSlots.GetByIndex(0)!.skill_data_id);
}

sealed class Panel_DropAreaSample : Sample<Panel_DropArea>
{
    protected override void Fill(Panel_DropArea area)
    {
        area.ShowBreakable();
        Stage.Current.Play(2);
    }
}
