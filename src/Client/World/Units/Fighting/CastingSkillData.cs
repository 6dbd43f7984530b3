namespace Orvane;

/// <summary>A skill that is being cast; empty while none is.</summary>
// Not built yet: casting by the player, with which the skill becomes a PlayerSkillData.
public struct CastingSkillData
{
    public ResourceSkill? skill;
    public MovableUnit? targetUnit;

    /// <summary>None unless the player has aimed.</summary>
    public Vector2? shootPos, shootDir;

    public int param1;
    public bool verbose;

    /// <summary>Server time.</summary>
    public double startedAt, untilAt;

    /// <summary>How many seconds the cast takes.</summary>
    public float time;
}
