namespace Orvane;

/// <summary>The kinds of login that <see cref="Popup_Login"/> offers, as they are stored.</summary>
[Unused]
public static class LoginType
{
    public const int GOOGLE_PLAY = 0;
    public const int FACEBOOK = 1;
    public const int GAME_CENTER = 2;
    public const int GUEST = 3;
}
