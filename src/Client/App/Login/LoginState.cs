namespace Orvane;

/// <summary>How far the login has come. It outlives the scenes, so that a return from the game skips what is settled.</summary>
public sealed class LoginState
{
    public enum State { LOGOUT, SELECT_SERVER, SELECT_CHARACTER, LOGIN }

    State state;
    ServerGroupInfo? group;
    long playerID;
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

    public static void OnLogout() => (Now.state, Now.group) = (State.LOGOUT, null);

    public static void OnSelectServer() => (Now.state, Now.group, Now.playerID) = (State.SELECT_SERVER, null, 0);

    public static void OnSelectCharecter() => (Now.state, Now.playerID) = (State.SELECT_CHARACTER, 0);

    public static void OnSelectServerAtStart(ServerGroupInfo group) => (Now.state, Now.group) = (State.LOGOUT, group);

    /// <summary>Another character than the last announces itself once it has joined a field.</summary>
    public static void OnLogin(int loginSlot, long playerID)
    {
        // After a refused login the announcement for the earlier choice is still waiting.
        var shell = MyGameManager.Get();
        var isDue = shell.ServerChangeCallback?.GetInvocationList().Contains(AnnounceFirstLogin) == true;
        if (playerID > 0 && playerID != PlayerID && !isDue)
            shell.AddServerChangeCallback(AnnounceFirstLogin);
        (Now.state, Now.slot, Now.playerID) = (State.LOGIN, loginSlot, playerID);
    }

    public static void OnLogin() => Now.state = State.LOGIN;

    public static void SetChannelID(Room? room) =>
        Now.channel = (room?.troom?.serverChannelID ?? 0, room?.troom?.roomChannelID ?? 0);

    static void AnnounceFirstLogin() => WorldClient.Get().SendPacket(new FirstLogin());
}
