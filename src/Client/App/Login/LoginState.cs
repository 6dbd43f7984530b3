namespace Orvane;

/// <summary>How far the login has come. It outlives the scenes, so that a return from the game skips what is settled.</summary>
public sealed class LoginState
{
    public enum State { LOGOUT, SELECT_SERVER, SELECT_CHARACTER, LOGIN }

    State state;
    ServerGroupInfo? group;
    long playerID;
    bool owesAnnouncement;
    int slot = -1;
    (int Server, int Room) channel;

    public static State NowState => Now.state;

    public static ServerGroupInfo? ServerGroup => Now.group;

    /// <summary>The character chosen last.</summary>
    public static long PlayerID => Now.playerID;

    public static int LoginSlot => Now.slot;

    public static int ServerChannelID => Now.channel.Server;

    public static int RoomChannelID => Now.channel.Room;

    /// <summary>The player came back from the game to pick another server or character.</summary>
    public static bool IsChoosingAgain => NowState is State.SELECT_SERVER or State.SELECT_CHARACTER;

    static LoginState Now => Stage.Local<LoginState>();

    public static LoginState? Get() => Stage.IsRunning ? Now : null;

    public static void OnLogout()
    {
        Now.state = State.LOGOUT;
        Now.group = null;
    }

    public static void OnSelectServer()
    {
        Now.state = State.SELECT_SERVER;
        Now.group = null;
        Now.playerID = 0;
    }

    public static void OnSelectCharecter()
    {
        Now.state = State.SELECT_CHARACTER;
        Now.playerID = 0;
    }

    public static void OnSelectServerAtStart(ServerGroupInfo group)
    {
        Now.state = State.LOGOUT;
        Now.group = group;
    }

    /// <summary>Another character than the last announces itself once it has joined a field, at whichever try.</summary>
    public static void OnLogin(int loginSlot, long playerID)
    {
        Now.owesAnnouncement |= playerID > 0 && playerID != PlayerID;

        // After a refused login the announcement is still waiting, unless the player was sent back to the start.
        if (Now.owesAnnouncement && Shell.ServerChangeCallback?.GetInvocationList().Contains(AnnounceFirstLogin) != true)
            Shell.AddServerChangeCallback(AnnounceFirstLogin);
        Now.state = State.LOGIN;
        Now.slot = loginSlot;
        Now.playerID = playerID;
    }

    public static void OnLogin() => Now.state = State.LOGIN;

    public static void SetChannelID(Room? room) =>
        Now.channel = (room?.troom?.serverChannelID ?? 0, room?.troom?.roomChannelID ?? 0);

    static void AnnounceFirstLogin()
    {
        Now.owesAnnouncement = false;
        WorldClient.Get().SendPacket(new FirstLogin());
    }
}
