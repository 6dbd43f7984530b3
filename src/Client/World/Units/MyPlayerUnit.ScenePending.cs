namespace Orvane;

// What the game scene and the room ask of the unit.
public sealed partial class MyPlayerUnit
{
    public static MyPlayerUnit? Get() => Stage.Local<Current>().Unit.OrNull();

    public static void Set(MyPlayerUnit unit) => Stage.Local<Current>().Unit = unit;

    // Not built yet: walking, targets and skills.
    public void RestartAutoMove() { }

    public void DoCutSceneMove(float posX, float posY, int speed, bool getDropItem) { }

    public void StopCutSceneMove() { }

    public MovableUnit? GetTouchedUnit() => null;

    public MovableUnit? GetManualTargetUnit() => null;

    public void SetManualTargetUnit(MovableUnit? unit) { }

    public void ClearSkillCool() { }

    public void ClearWaitStartCoolingSkills() { }

    protected override void OnCreated()
    {
        Init();
        isLocalPlayer = true;
    }

    sealed class Current
    {
        public MyPlayerUnit? Unit { get; set; }
    }
}
