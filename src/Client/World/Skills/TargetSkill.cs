/*
 * Runs a cast as one coroutine, which checks sender and target, shows effect and sound, then
 * strikes its units before the first wait. Each unit passes through SkillHandler for dashes and
 * jumps, then HandleTouched, which lands the hit only if CanHit allows. GatherTargets fills the
 * shared list, and the same run empties it.
 */
using System.Collections;

namespace Orvane;

/// <summary>A cast at one unit, which hits at once, and may spread to the enemies around it.</summary>
public sealed class TargetSkill : SkillBase
{
    readonly List<MovableUnit> targets = [];

    public override bool HandleTouched(MovableUnit? target)
    {
        if (!CanHit(target))
            return false;
        Land(target);
        return true;
    }

    protected override IEnumerator CoInitialize(MovableUnit? target)
    {
        if (_sender.OrNull()?.gs_resUnit == null || target.OrNull()?.gs_resUnit == null)
        {
            EndSkillObject();
            yield break;
        }

        Place(target, target!.MidHeightPoint);
        PlayCastEffect();
        if (ChooseEffect() is { } effect)
            CreateObject(effect, Vector2.Zero);
        float soundLength = PlayCastSound();
        GatherTargets(target);
        // The list runs from near to far, so the limit drops the farthest. A unit that CanHit
        // refuses still uses up its turn.
        for (int i = 0, most = Math.Min(_applyCount, targets.Count); i < most; i++)
        {
            SkillHandler.HandleBeginSkill(this, targets[i], i);
            HandleTouched(targets[i]);
        }

        targets.Clear();
        // The longer of the two decides: a sound of 0.4 and an animation of 0.7 seconds end the
        // cast after 0.7.
        yield return Wait.Seconds(Math.Max(soundLength, AnimationLength));
        EndSkillObject();
    }

    /// <summary>The target first, then the nearest to it.</summary>
    void GatherTargets(MovableUnit target)
    {
        targets.Add(target);
        if (_applyCount <= 1 || !resSkill.ContainsTag(ResourceTag.AROUND_TARGET) || Scene_Game.Get() is not { } scene)
            return;

        foreach (var unit in scene.unitList)
        {
            if (unit is not { IsDestroyed: false, isLocalPlayer: false, gs_tunit.dead: false } || unit == target
                || DistanceOf(unit) >= resSkill.hitRange || unit.IsFriendlyWith(_sender, includeNPC: true))
            {
                continue;
            }

            // Stopping at 1 keeps the target first. Units found at 30, 10 and 20 end as target,
            // 10, 20, 30, and equal distances keep the scene's order.
            int place = targets.Count;
            while (place > 1 && DistanceOf(targets[place - 1]) > DistanceOf(unit))
                place--;
            targets.Insert(place, unit);
        }

        float DistanceOf(MovableUnit unit) => Vector2.Distance(unit.gs_position, target.gs_position);
    }
}
