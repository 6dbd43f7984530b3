/*
 * Supplies the friendly side of TargetSelector: which skills qualify, who the candidates are and
 * how an id becomes a unit. Candidates are ids of players, gathered from the target types the
 * skill allows and then filtered by whether their unit is alive. The static methods look up, open
 * or hide the selector for one skill id.
 */
namespace Orvane;

/// <summary>Lets the player pick a friend for a skill: themselves, then the party, then the rest of their team.</summary>
public sealed class Popup_AllySelector : TargetSelector
{
    protected override string NoCandidateKey => "Popup_AllySelector_Cannot_Found_Target";

    protected override int FirstNumber => 0;

    public static bool GetOpened(long skillDataID) => Find<Popup_AllySelector>(skillDataID) != null;

    public static Popup_AllySelector? GetInstance(long skillDataID) => Open<Popup_AllySelector>(skillDataID,
        static skill => skill.IsTargetable(ResourceTargetType.PARTY) || skill.IsTargetable(ResourceTargetType.FRIENDLY));

    public static void ClosePopup(long skillDataID) => Find<Popup_AllySelector>(skillDataID)?.Hide();

    protected override long EffectOf(ResourceSkill skill, int level) => skill.buffID.GetValues(level).GetSafe(0);

    protected override MovableUnit? StartingTarget(MyPlayerUnit me) => me.GetSelectTarget();

    /// <summary>Ids of players.</summary>
    protected override IEnumerable<long> FindCandidates(ResourceSkill skill, Scene_Game scene, MyPlayerUnit me)
    {
        var player = MyPlayer.Get()!;
        var found = new List<long>();
        if (skill.IsTargetable(ResourceTargetType.SELF))
            found.Add(player.gs_id);
        if (skill.IsTargetable(ResourceTargetType.PARTY) && player.gs_tparty is { } party)
            found.AddRange(party.players.Select(member => member.id));
        if (skill.IsTargetable(ResourceTargetType.FRIENDLY) && Room.Get() is { } room)
            found.AddRange(room.troom.players.Select(other => other.id).Where(IsOfOwnTeam));

        // A resurrecting skill lists only the dead, and other skills only the living.
        bool wantsTheDead = skill.skillType == ResourceSkill.SkillType.RESURRECT;
        // A player without a unit in the scene yields null, which equals neither true nor false,
        // so they are left out in both cases.
        return found.Where(id => UnitOf(id)?.gs_tunit?.dead == wantsTheDead);

        bool IsOfOwnTeam(long playerID) => UnitOf(playerID)?.gs_tunit?.teamTag == me.gs_tunit?.teamTag;
    }

    /// <summary>
    /// Ids of 0 or below give no unit, without a lookup in the scene.
    /// </summary>
    protected override MovableUnit? UnitOf(long candidate) =>
        candidate > 0 ? Scene_Game.Get()?.GetUnitByPlayerID(candidate) : null;

    protected override void OnUsed()
    {
        if (IsOpenType)
            base.OnUsed();
        else
            Hide();
    }
}
