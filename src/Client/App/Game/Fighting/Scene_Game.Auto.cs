namespace Orvane;

// Automatic play, and following the party's leader.
public sealed partial class Scene_Game
{
    // Not built yet: automatic play and following, so the player always steers by hand.
    public static int AutoEnabled => 0;

    /// <summary>Where the unit stood when automatic play was switched on.</summary>
    public Vector2? PosAutoStarted { get; set; }

    public static int GetFollow() => 0;

    public static void SetAuto(int value, bool verbose, bool oneself) { }

    public static void SetFollow(int value, bool verbose, bool forced) { }
}
