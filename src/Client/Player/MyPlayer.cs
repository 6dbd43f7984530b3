namespace Orvane;

/// <summary>The client's copy of everything that the server has told it about the character that is logged in.</summary>
public sealed partial class MyPlayer(LoginResult loginResult)
{
    public LoginResult gs_loginResult { get; set; } = loginResult;

    public TPlayer? gs_tplayer { get; set; } = loginResult.player;

    public TClan? gs_tClan { get; set; }

    public static MyPlayer? Get() => Stage.IsRunning ? MyGameManager.Get().MyPlayer : null;

    public int GetPlayerLevel() => gs_tplayer?.@public?.level ?? 0;
}
