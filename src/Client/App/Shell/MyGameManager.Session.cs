/*
 * Carries a session through its stages on the shared MyPlayer, Room and Server. HandleLoginResult
 * creates or resumes the player, then HandleJoinedRoom swaps in each new room and announces it by
 * events. DestroyMyPlayer undoes both. The two static exits meet in LeaveForLoginScene:
 * GotoLoginScene asks the server for a logout first if there is a player, while ResetToLogin goes
 * there directly.
 */
namespace Orvane;

// From the login result to the logout: the player model, the room, and the ways back to the login scene.
public sealed partial class MyGameManager
{
    static readonly string[] LobbyPlacements = ["EnterLobby1", "EnterLobby2", "EnterLobby3"];

    readonly RoomEventListener roomListener = new();
    readonly CachedClothItemStat cachedClothItemStat = new();

    /// <summary>Exists from a successful login until the logout.</summary>
    public MyPlayer? MyPlayer { get; set; }

    public Room? Room { get; set; }

    public TServer? Server { get; set; }

    /// <summary>Drops the session without asking the server and reloads the login scene.</summary>
    public static void ResetToLogin()
    {
        PlatformManager.Get().ResetKivo();
        // Drops the pending ServerChangeCallback and the changesServer flag, which DestroyMyPlayer
        // leaves alone.
        Get().AbandonServerChange();
        Get().LeaveForLoginScene();
    }

    /// <summary>Logs out first; a server that does not answer keeps nobody from leaving.</summary>
    public static void GotoLoginScene()
    {
        var shell = Get();
        NavigationManager.Get().StopAll(verbose: true);
        Scene_Game.StopAuto();
        if (shell.MyPlayer == null)
        {
            shell.LeaveForLoginScene();
            return;
        }
        shell.LogoutThen(shell.LeaveForLoginScene);
    }

    public void HandleLoginResult(LoginResult lr)
    {
        Server = lr.server;
        // Has to be read before MyPlayer is assigned below, or the lobby placements would never
        // show.
        bool isFirst = MyPlayer == null;
        // The same id keeps the existing model, so a reconnect or a change of server resumes it;
        // another id disposes it and builds a new one.
        if (MyPlayer is { } known && known.gs_id == lr.player?.id)
        {
            known.TakeUpAgain(lr, wasCutOff: !changesServer);
        }
        else
        {
            MyPlayer?.Dispose();
            MyPlayer = new MyPlayer(lr);
        }
        // Cleared only after TakeUpAgain has read it. Left set, a later return after a lost
        // connection would pass wasCutOff as false.
        changesServer = false;
        MyPlayer.RequestTPlayerArenaInfoTotal(onRecieve: null, withLoading: false);
        PlaySE("fx_login");
        PlatformManager.Get().SetVarkelAnalyticsUserInfo();
        if (isFirst)
            ShowLobbyPlacements();
        if (HostAddress.TryParse(lr.chatServerHost, out var chat))
            ChatClient.Get().AutoConnect(chat.Host, chat.Port, clearChat: ChatClient.Get().IsOfAnother);
        RequestRestrictionList();
        DispatchEvent(GameEventType.MY_PLAYER_LOGGED_IN);
    }

    /// <summary>Every way out of a session ends here.</summary>
    public void DestroyMyPlayer()
    {
        // Also runs with no player or room, since LeaveForLoginScene calls it in either case.
        NavigationManager.Get().StopAll(verbose: false);
        DestroyRoom();
        MyPlayer?.Dispose();
        MyPlayer.RemoveEventListener();
        MyPlayer = null;
        Requests.ForgetLost();
        ChatClient.Get().Close(forceClose: true, isDispatchEvent: true);
        cachedClothItemStat.Clear();
        // Ends the loop without sending CancelReserveUpdateCastle, unlike StopReserveUpdateCastle.
        castleReserving = CoroutineManager.Stop(castleReserving);
        Scene_Base.WAITING_PACKETS.Clear();
    }

    /// <summary>
    /// Works on the client alone and sends no Logout request; for that, see LogoutThen. It forgets
    /// LOGIN_TYPE but leaves SNS_ID stored.
    /// </summary>
    public void Logout()
    {
        DestroyMyPlayer();
        Preferences.Current.Delete(Constants.Key.LOGIN_TYPE);
        Preferences.Current.Save();
    }

    public void LogoutSNS()
    {
        Logout();
        PlatformManager.Get().LogoutKivo(null);
    }

    public void HandleJoinedRoom(JoinRoom ll)
    {
        if (ll.room == null)
        {
            Log.Once(LogLevel.Warning, "Ignored a joined room without its record.");
            return;
        }
        if (!roomListener.Initialized)
            roomListener.Init();
        // Kept past its Destroy, because CompareRooms still reads its mode and map.
        var previous = Room;
        previous?.Destroy();
        var joined = new Room(ll);
        Room = joined;
        if (previous != null)
            CompareRooms(previous, joined);
        scene?.GoScene(Scene_Base.GameScene);
        LoginState.SetChannelID(joined);
        // A channel of 0 or less leaves the earlier preference standing.
        if (joined.troom.roomChannelID > 0)
            Room.preferredRoomChannelID = joined.troom.roomChannelID;
        MyPlayer?.StartSendVKLog();
        // Room is already the new one here, so listeners such as CloseScreensOfLastRoom run
        // against the joined room.
        DispatchEvent(GameEventType.MY_ROOM_JOINED, joined);
        DispatchEvent(GameEventType.MY_ROOM_UPDATED);
    }

    public void DestroyRoom()
    {
        Room?.Destroy();
        Room = null;
        DispatchEvent(GameEventType.MY_ROOM_UPDATED);
    }

    public List<float> GetStatCalculatorCalcStat(TItem item) => cachedClothItemStat.GetClothItemStat(item);

    /// <summary>Logs out under the loading overlay, and goes on whatever the server says, or if it says nothing.</summary>
    internal void LogoutThen(Action next) => Ask(new Logout(), _ => next(), AskOptions.Silent, onFailed: next);

    static void CompareRooms(Room previous, Room joined)
    {
        // Auto play survives a move between rooms of the same mode, and any move into ABYSS_TOWER;
        // another change of mode stops it.
        if (joined.mode != Room.Mode.ABYSS_TOWER && joined.mode != previous.mode && Scene_Game.IsAutoOn)
        {
            MyPlayerUnit.Get()?.StopMoveTo();
            Scene_Game.StopAuto();
        }
        // Only the step from a safety area to a map outside one refreshes the potion buttons.
        if (IsSafe(previous) && !IsSafe(joined) && Panel_Dpad_Buttons.Get() is { } buttons)
        {
            buttons.RefreshHPPotion(true);
            buttons.RefreshMPPotion(true);
        }

        static bool IsSafe(Room room) => Constants.IsSafetyArea(room.troom.mapID);
    }

    /// <summary>
    /// Each placement starts in the callback of the one before: enterlobby, the three lobby names,
    /// the same names with _v1 and _v2, and last the greeting, which only a guest login gets.
    /// </summary>
    static void ShowLobbyPlacements()
    {
        var platform = PlatformManager.Get();
        platform.ShowPlacement("enterlobby", "_1", "_2", () =>
            platform.ShowPlacementArray(LobbyPlacements, null, null, () =>
                platform.ShowPlacementArray(LobbyPlacements, "_v1", "_v2", GreetGuest)));

        void GreetGuest()
        {
            if (platform.IsGuestLoginKivo())
                platform.ShowPlacement("GuestEnterLobby");
        }
    }

    /// <summary>The connections go too, or the character would stay in the world with nobody to play it.</summary>
    void LeaveForLoginScene()
    {
        Scene_Base.DisconnectSilently();
        DestroyMyPlayer();
        scene?.GoScene(Scene_Base.LoginScene, forced: true);
    }
}
