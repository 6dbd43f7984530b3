namespace Orvane;

// Not built yet: what the game scene and the room ask of the unit.
public sealed partial class MyPlayerUnit
{
    public void ClearSkillCool() { }
}
