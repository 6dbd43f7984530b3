/*
 * Supplies the hostile side of TargetSelector. Candidates are the units of the scene that the
 * player can attack, ordered by distance and passed on as unit ids, where the ally selector uses
 * player ids. The static methods look up, open or hide the selector for one skill id.
 */
namespace Orvane;

/// <summary>Lets the player pick one of the nearest enemies for a skill. It stays open for the next use.</summary>
public sealed class Popup_EnemySelector : TargetSelector
{
    protected override string NoCandidateKey => "Popup_EnemySelector_CenterLabel_NotExistTarget";

    protected override int FirstNumber => 1;

    public static bool GetOpened(long skillDataID) => Find<Popup_EnemySelector>(skillDataID) != null;

    public static Popup_EnemySelector? GetInstance(long skillDataID) =>
        Open<Popup_EnemySelector>(skillDataID, static skill => skill.IsTargetable(ResourceTargetType.ENEMY, paramTypeOnly: true));

    public static void ClosePopup(long skillDataID) => Find<Popup_EnemySelector>(skillDataID)?.Hide();

    protected override long EffectOf(ResourceSkill skill, int level) => skill.debuffID.Get(level);

    protected override MovableUnit? StartingTarget(MyPlayerUnit me) => me.GetAttackTarget();

    /// <summary>Ids of units.</summary>
    protected override IEnumerable<long> FindCandidates(ResourceSkill skill, Scene_Game scene, MyPlayerUnit me) =>
        scene.unitList.Where(me.CanAttackTo)
            .OrderBy(unit => Vector2.DistanceSquared(unit.gs_position, me.gs_position))
            .Select(unit => unit.gs_id);

    protected override MovableUnit? UnitOf(long candidate) => Scene_Game.Get()?.GetUnitByID(candidate);

    /// <summary>
    /// A unit without its data fails the pattern as well, so it cannot be picked any more than a
    /// dead one.
    /// </summary>
    protected override bool CanBePicked(MovableUnit unit) => unit.gs_tunit is { dead: false };
}
