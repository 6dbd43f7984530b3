/*
 * Sets up samples of the skill windows, rows and panels. Those built on SkillSample log the sample
 * player in through Prepare and then pass Skill, read from the first quick slot, to the screen in
 * Fill. The novice sample has a login of its own, and the preview needs no player setup here. The
 * last two use SceneSample, as they belong to the game scene.
 */
namespace Orvane;

/// <summary>A sample about the skill in the sample player's first quick slot.</summary>
abstract class SkillSample<TScreen> : Sample<TScreen> where TScreen : Component
{
    /// <summary>
    /// Looked up again at each read, so the login in Prepare has to come first. Nothing is checked
    /// for null: the first quick slot must hold a skill that the player has.
    /// </summary>
    protected static PlayerSkillData Skill =>
        MyPlayer.Get()!.GetSkillByDataID(Panel_Items_QuickSlots.GetByIndex(0)!.skill_data_id)!;

    public override void Prepare() => SamplePlayer.LogIn();
}

sealed class Popup_SkillsSample : SkillSample<Popup_Skills>;

sealed class Popup_SkillsExpandedSample : SkillSample<Popup_Skills>
{
    protected override void Fill(Popup_Skills book)
    {
        // The skill is chosen before the details are toggled, so that they open on it.
        book.ShowSkill((int)Skill.ID);
        book.ToggleDetailInfo();
    }
}

sealed class Popup_SkillsNoviceSample : Sample<Popup_Skills>
{
    /// <summary>
    /// Changes the job inside the login data. SkillSample is not the base here, because its Prepare
    /// would log in without that change.
    /// </summary>
    public override void Prepare() => SamplePlayer.LogIn(static login => login.player!.@public!.job = Job.NOVICE);
}

sealed class SkillChainRowSample : SkillSample<SkillChainRow>
{
    /// <summary>
    /// The whole chain is collected into a list first, with Skill's own id passed beside it. The
    /// empty callback makes a choice in the row do nothing.
    /// </summary>
    protected override void Fill(SkillChainRow row) =>
        row.Show([.. MyPlayer.ChainFrom(Skill.Data!)], MyPlayer.Get()!, Skill.ID, static _ => { });
}

sealed class SkillRankCellSample : SkillSample<SkillRankCell>
{
    protected override void Fill(SkillRankCell cell) => cell.Show(Skill.Data!, MyPlayer.Get()!, isLast: false, static () => { });
}

sealed class Popup_UpgradeSkillSample : SkillSample<Popup_UpgradeSkill>
{
    protected override void Fill(Popup_UpgradeSkill screen) => screen.Initialize(null, (int)Skill.ID);
}

sealed class Popup_SkillToolTipSample : SkillSample<Popup_SkillToolTip>
{
    protected override void Fill(Popup_SkillToolTip tip) => tip.Initialize(Skill);
}

sealed class Panel_Skill_InfoSample : SkillSample<Panel_Skill_Info>
{
    protected override void Fill(Panel_Skill_Info info) =>
        info.Refresh(Skill.Data, null, Skill.ZodiacType, level: 0, showLevel: true, isNext: false);
}

sealed class Popup_Skills_PreviewSample : Sample<Popup_Skills_Preview>
{
    protected override void Fill(Popup_Skills_Preview screen) => screen.Initialize("Boost_Ready");
}

sealed class Panel_SkillsSample : SceneSample<Panel_Skills>
{
    protected override void Fill(Panel_Skills strip)
    {
        // The cool-down begins before Refresh, so the strip is redrawn with skill 5002 already
        // cooling for three seconds.
        MyPlayerUnit.Get()!.StartSkillCooling(5002, 3f);
        strip.Refresh();
    }
}

sealed class Panel_AreaSelectorSample : SceneSample<Panel_AreaSelector>;
