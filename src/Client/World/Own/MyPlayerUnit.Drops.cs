namespace Orvane;

// Picking up what lies on the ground.
public sealed partial class MyPlayerUnit
{
    // Not built yet: drops.
    public void GetDropItem() { }

    void EnterDropItem(Collider c) { }

    void LeaveDropItem(Collider c) { }
}
