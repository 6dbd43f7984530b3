namespace Orvane;

/// <summary>Gives way to the methods of these names.</summary>
static class PlayerCallsPending
{
    // Not built yet: all below.
    public static bool CheckCurrentInstantRoom(this Scene_Game scene, bool showUI) => false;
}
