namespace Orvane;

/// <summary>A player with some money, for samples whose screens read the player.</summary>
public static class SamplePlayer
{
    public static MyPlayer LogIn() =>
        MyGameManager.Get().MyPlayer =
            new MyPlayer(new LoginResult { player = new TPlayer { currency = new() { gold = 12_480, ruby = 350 } } });
}
