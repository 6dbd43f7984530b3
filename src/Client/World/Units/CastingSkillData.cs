namespace Orvane;

/// <summary>A skill that is being cast; empty while none is.</summary>
// Not built yet: the player's skills, of which only the table's record stands here.
public struct CastingSkillData
{
    public ResourceSkill? skill;
    public MovableUnit? targetUnit;
    public Vector2 shootPos, shootDir;
    public int param1;
    public bool verbose;

    /// <summary>Server time.</summary>
    public double startedAt, untilAt;

    /// <summary>How many seconds the cast takes.</summary>
    public float time;
}
