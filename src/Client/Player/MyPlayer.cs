namespace Orvane;

/// <summary>The client's copy of everything that the server has told it about the character that is logged in.</summary>
public sealed partial class MyPlayer
{
    public TPlayer? gs_tplayer { get; set; }

    public TClan? gs_tClan { get; set; }

    public static MyPlayer? Get() => Stage.IsRunning ? Stage.Local<Seat>().Player : null;

    // Not built yet: the login that makes the player and hands it to the game manager.
    internal static void Install(MyPlayer? player) => Stage.Local<Seat>().Player = player;

    public int GetPlayerLevel() => gs_tplayer?.@public?.level ?? 0;

    sealed class Seat
    {
        public MyPlayer? Player;
    }
}
