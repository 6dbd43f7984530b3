namespace Orvane;

/// <summary>Where a skill takes its caster.</summary>
public static class SkillJumps
{
    /// <summary>A jumper further to the side of its target than this lands beside it rather than above or below.</summary>
    const float SidewaysFrom = 16;

    extension(ResourceSkill skill)
    {
        /// <summary>Where the sender lands when it jumps to the target; null when it cannot, or the skill is no jump.</summary>
        public Vector2? GetJumpToTargetPosition(MovableUnit? senderUnit, MovableUnit? targetUnit, LayerMask layerMask) =>
            senderUnit.Exists() && targetUnit.Exists()
                ? skill.GetJumpToTargetPosition(
                    senderUnit.gs_position,
                    senderUnit.GetColliderBoundsByTransform(),
                    targetUnit.GetColliderBoundsByTransform(),
                    layerMask)
                : null;

        /// <summary>
        /// Where a caster who stands at <paramref name="position"/> lands when it jumps to its target, given both hit boxes:
        /// beside the target if the way is free, else on it, else nowhere.
        /// </summary>
        public Vector2? GetJumpToTargetPosition(Vector2 position, Rect sender, Rect target, LayerMask obstacles)
        {
            if (!skill.ContainsTag(ResourceTag.JUMP_TO_TARGET))
                return null;
            var from = sender.Center;
            var to = target.Center;
            var gap = (sender.Size + target.Size) / 2;
            var beside = to with { X = from.X < to.X ? to.X - gap.X : to.X + gap.X };
            var aboveOrBelow = to with { Y = from.Y < to.Y ? to.Y - gap.Y : to.Y + gap.Y };
            bool sideways = Math.Abs(from.X - to.X) > SidewaysFrom;
            ReadOnlySpan<Vector2> spots = sideways ? [beside, aboveOrBelow, to] : [aboveOrBelow, beside, to];
            foreach (var spot in spots)
            {
                var way = spot - from;
                if (way == Vector2.Zero
                    || Physics.BoxCast(from, sender.Size / 2, way.Normalized, way.Length(), obstacles) == null)
                    return position + way;
            }
            return null;
        }
    }
}
