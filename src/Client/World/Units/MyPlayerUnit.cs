namespace Orvane;

/// <summary>The unit that the player steers.</summary>
public sealed partial class MyPlayerUnit : MovableUnit
{
    // Not built yet: the player's unit and all that it does.
    public bool IsAutoMoving => false;

    public void AddShotTarget(MovableUnit target) { }

    public void StopMoveTo() { }

    public void ShowBuffStat(int optionID, int amount) { }
}
