using static Orvane.Formats.ResourceTag;

namespace Orvane;

/// <summary>What a skill does on this client besides hitting: dashes and jumps. Only the player's own fights count.</summary>
public static class SkillHandler
{
    const int Tile = MapFile.TileSize;
    const int CollideTag = 2;

    public static void HandleBeginSkill(SkillBase skill, MovableUnit? target, int targetIndex)
    {
        var caster = skill.GetSender();
        var record = skill.GetResSkill();
        if (MyPlayerUnit.Get() is not { } me || (caster != me && target != me))
            return;

        // A cast at a unit has no aimed point.
        if (record.ContainsTag(JUMP_TO_SKILL_POSITION) && skill is ShotSkill)
        {
            Jump(me, skill.GetPosition(), me.gs_direction);
        }
        else if (record.ContainsTag(DASH))
        {
            int tiles = TilesOfDash(me.gs_position, caster.gs_direction, record.dashAmount);

            // The way is tried with the feet alone, and along a wall the body may not fit where they do.
            var body = me.GetColliderBoundsByTransform();
            while (tiles != 0 && Scene_Game.Get()!.terrain.IsCollideWith(body.Move(caster.gs_direction * Tile * tiles), 0))
                tiles -= Math.Sign(tiles);
            Jump(me, me.gs_position + caster.gs_direction * Tile * tiles, me.gs_direction);
        }

        if (record.skillType == ResourceSkill.SkillType.HEAL && caster != me)
            ChatMacroSettings.Get().CheckEvent(ChatMacroSettings.TYPE.HPMP_SKILL);
    }

    public static void HandleSkillShot(SkillBase skill, MovableUnit? target)
    {
        var caster = skill.GetSender();
        var record = skill.GetResSkill();
        bool isToTarget = record.ContainsTag(JUMP_TO_TARGET);
        if (target == null || MyPlayerUnit.Get() is not { } me || (caster != me && target != me)
            || !(isToTarget || record.ContainsTag(JUMP_OVER_FORWARD)))
        {
            return;
        }

        me.StopMoveTo();
        if (IsJumpForbidden(caster, target))
            return;

        // The stored point is that of the player's own cast; others who jump are moved by the server's word.
        if (!isToTarget)
            JumpOver(caster, target);
        else if (caster == me && me.gs_jumpToTargetPos?.XY is { } landing)
            Jump(caster, landing, target.gs_position - landing);
    }

    public static void HandleEndSkill(SkillBase skill, MovableUnit? target) { }

    /// <summary>A free dash ends one tile short of its amount, and a blocked one at least half a tile before the wall.</summary>
    static int TilesOfDash(Vector2 from, Vector2 facing, int amount)
    {
        int step = Math.Sign(amount);
        for (int distance = 0; distance != amount * Tile; distance += step)
        {
            if (IsSolid(from + facing * distance))
                return (distance - step * Tile / 2) / Tile;
        }

        return amount - step;
    }

    static void JumpOver(MovableUnit caster, MovableUnit target)
    {
        var facing = caster.gs_direction;
        if (facing == Vector2.Zero)
            return;

        var own = caster.GetColliderBoundsByTransform();
        var other = target.GetColliderBoundsByTransform();
        var ahead = Math.Abs(facing.X) == 1 ? facing with { Y = 0 } : facing.ToDir4();
        var aside = new Vector2(ahead.Y, ahead.X);
        foreach (var side in (ReadOnlySpan<Vector2>)[ahead, aside, -aside])
        {
            var landing = other.Center + side * (own.Size + other.Size) / 2;
            var way = landing - own.Center;

            // A free middle is not enough: with a corner in the wall the unit would be put back.
            var (from, distance) = IsSolid(landing) ? (own.Center, way.Length()) : (landing, 0);
            if (Physics.BoxCast(from, own.Size / 2, way, distance, Scene_Game.layerTerrain) != null)
                continue;
            Jump(caster, caster.gs_position + way, -side);
            return;
        }
    }

    static void Jump(MovableUnit caster, Vector2 position, Vector2 facing)
    {
        caster.Object.Position2D = position;
        caster.gs_direction = facing.ToDir4();
        (caster as MyPlayerUnit)?.ReportLanding();
    }

    /// <summary>In a siege nobody jumps at the defenders' works, or through a gate.</summary>
    static bool IsJumpForbidden(MovableUnit caster, MovableUnit target)
    {
        float distance = Vector2.Distance(caster.gs_position, target.gs_position);
        return Room.Get() is { CanNotJumpMode: true }
            && (target.gs_tunit is { teamTag: Constants.TeamTag.BLUE, type: UnitType.ENEMY }
                || Physics.Raycast(caster.gs_position, caster.gs_direction, distance, Scene_Game.layerTerrainTrigger) != null);
    }

    static bool IsSolid(Vector2 point) => Scene_Game.Get()?.IsCollideWith(point, CollideTag) == true;
}
