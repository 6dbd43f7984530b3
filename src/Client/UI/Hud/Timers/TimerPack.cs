namespace Orvane;

/// <summary>Describes a mission timer before the HUD shows it: how long it runs, when it turns urgent and what ends it.</summary>
public sealed class TimerPack
{
    public enum EndCondition { NONE = -1, TIME_OVER, EXIT_ROOM, GET_ITEM, KILL_ENEMY, BOSS_RAID, CASTLE_BATTLE }

    public float time { get; private set; } = -1;

    /// <summary>A countdown is drawn as urgent while fewer whole seconds than this remain.</summary>
    public float emergencyTime { get; private set; } = -1;

    /// <summary>Counts down instead of up.</summary>
    public bool isReverse { get; private set; }

    public long id => -1;

    /// <summary>How many enemies are to be killed.</summary>
    public int count { get; private set; } = -1;

    /// <summary>The unit that the mission is about.</summary>
    public MovableUnit? unit { get; private set; }

    public EndCondition endCondition { get; private set; } = EndCondition.NONE;

    public void Set_TimeOver(float time, float emergencyTime, bool isReverse)
    {
        endCondition = EndCondition.TIME_OVER;
        this.time = time;
        this.emergencyTime = emergencyTime;
        this.isReverse = isReverse;
    }

    public void Set_KillEnemy(MovableUnit? unit, int count, float time, float emergencyTime, bool isReverse)
    {
        this.unit = unit;
        this.count = count;
        SetTimed(EndCondition.KILL_ENEMY, time, emergencyTime, isReverse);
    }

    public void Set_ExitRoom() => endCondition = EndCondition.EXIT_ROOM;

    public void Set_GetItem() => endCondition = EndCondition.GET_ITEM;

    public void Set_BossRaid(MovableUnit? unit, float time, float emergencyTime, bool isReverse)
    {
        this.unit = unit;
        SetTimed(EndCondition.BOSS_RAID, time, emergencyTime, isReverse);
    }

    public void Set_CastleBattle(float time, float emergencyTime, bool isReverse) =>
        SetTimed(EndCondition.CASTLE_BATTLE, time, emergencyTime, isReverse);

    void SetTimed(EndCondition condition, float seconds, float emergency, bool countsDown)
    {
        endCondition = condition;
        time = seconds;
        emergencyTime = Math.Min(seconds, emergency);
        isReverse = countsDown && seconds > 0;
    }
}
