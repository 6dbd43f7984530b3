/*
 * Logs in a sample player who has skill 1008 at extra level 1, partly practised and in use, so
 * that Popup_ExtraSkill has something to show.
 */
namespace Orvane;

sealed class Popup_ExtraSkillSample : Sample<Popup_ExtraSkill>
{
    const int GreatCleave = 1008;

    public override void Prepare() => SamplePlayer.LogIn(static login =>
    {
        var skills = login.player!.skills!.skills;
        skills.RemoveAll(static skill => skill.data_id == GreatCleave);
        skills.Add(new() { data_id = GreatCleave, level = 5, extra_level = 1, extra_exp = 26 });
        login.player.@private!.extra_skill_id = GreatCleave;
    });
}
