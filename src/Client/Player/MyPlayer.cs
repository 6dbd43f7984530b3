namespace Orvane;

/// <summary>The client's copy of everything that the server has told it about the character that is logged in.</summary>
public sealed partial class MyPlayer
{
    public TPlayer? gs_tplayer { get; set; }

    // Not built yet: the login that makes the player, so there is none.
    public static MyPlayer? Get() => null;

    public int GetPlayerLevel() => gs_tplayer?.@public?.level ?? 0;
}
