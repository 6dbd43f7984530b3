namespace Orvane;

/// <summary>How far the login has come.</summary>
public static partial class LoginState
{
    // Not built yet: the login road, so no character is chosen and no step is remembered.
    public static int LoginSlot => -1;

    public static void OnLogin() { }

    public static void OnLogout() { }

    public static void SetChannelID(Room? room) { }
}
