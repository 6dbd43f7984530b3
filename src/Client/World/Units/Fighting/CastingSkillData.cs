namespace Orvane;

/// <summary>A skill that is being cast; empty while none is.</summary>
public struct CastingSkillData
{
    /// <summary>None for the casts of other units.</summary>
    public PlayerSkillData? skill;
    public MovableUnit? targetUnit;

    /// <summary>None unless the player has aimed.</summary>
    public Vector2? shootPos, shootDir;

    public int param1;
    public bool verbose;

    /// <summary>Server time.</summary>
    public double startedAt, untilAt;

    /// <summary>How many seconds the cast takes.</summary>
    public float time;

    public readonly Vector2 GetTargetPos(Vector2 currentPos, float offsetHeight) =>
        shootPos ?? currentPos + new Vector2(0, offsetHeight);

    public readonly Vector2 GetTargetDir(Vector2 direction) => shootDir ?? direction;

    public readonly UseSkill GetPacket(Vector2 currentPos, float offsetHeight, Vector2 direction)
    {
        var point = GetTargetPos(currentPos, offsetHeight);
        var facing = GetTargetDir(direction);
        return new UseSkill
        {
            selected_unit_id = targetUnit.OrNull()?.gs_id ?? 0,
            skill_id = (int)(skill?.ID ?? 0),
            pos_x = point.X,
            pos_y = point.Y,
            dir_x = facing.X,
            dir_y = facing.Y,
            param1 = param1,
        };
    }
}
