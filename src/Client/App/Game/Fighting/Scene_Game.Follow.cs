/*
 * Keeps the follow mode in Switches, where it outlives the scene, and carries out what a change of
 * mode entails. A press of the button goes through OnToggleFollow to SetFollow, which weighs
 * party, leader and room; EnterFollowMode then stores the mode and brings the unit's state and the
 * button in line with it. When following begins, JoinLeader moves the player to the leader's
 * server or channel if needed, and FollowOnceLoaded asks for the mode again after the change. The
 * call to the party is separate and has only its own waiting time.
 */
namespace Orvane;

// The switch for following the party's leader, and the leader's call to the party.
public sealed partial class Scene_Game
{
    const long CallPartyMilliseconds = 10_000;

    /// <summary>The server time at which the party may be called again.</summary>
    long _lastCallPartyPlayer = -1;

    /// <summary>A <see cref="FollowMode"/>.</summary>
    public static int GetFollow() => Stage.Local<Switches>().Follow;

    /// <param name="verbose">Tell the player.</param>
    /// <param name="forced">Go through with it even if the mode is that already.</param>
    public static void SetFollow(int value, bool verbose, bool forced)
    {
        // In this mode the switch is turned off whatever value was asked for, even when there is
        // no player or unit yet.
        if (Room.Get()?.mode == Room.Mode.ZODIAC_BATTLE)
        {
            Stage.Local<Switches>().Follow = FollowMode.BUTTON_OFF;
            Panel_Dpad_Buttons.Get()?.RefreshFollowButton(forced: true);
            return;
        }
        if ((!forced && value == GetFollow()) || MyPlayer.Get() is not { } player || MyUnit is not { } me)
            return;

        if (value <= FollowMode.BUTTON_OFF)
        {
            EnterFollowMode(FollowMode.BUTTON_OFF, me, verbose);
        }
        else if (RefusalOfFollowing(player) is { } refusal)
        {
            // The nested call takes the branch for BUTTON_OFF and so cannot recurse further. It
            // stays quiet, leaving the refusal as the only message.
            SetFollow(FollowMode.BUTTON_OFF, verbose: false, forced);
            if (verbose)
                Shell.ShowRefusal(refusal.L());
        }
        else if (player.GetPartyMaster()?.party is not { isOnline: true } master)
        {
            // An offline leader leaves the current mode as it was.
            if (verbose)
                Shell.ShowRefusal("Center_Cannot_Follow_Master_IsOffline".L());
        }
        else if (Room.Get() is { IsInstantMode: true } or { IsArenaMode: true })
        {
            EnterFollowMode(FollowMode.BUTTON_OFF, me, verbose: false);
        }
        else
        {
            EnterFollowMode(value, me, verbose);
            // JoinLeader can itself start a change of server, so it is not called while one is
            // under way.
            if (value == FollowMode.ENABLED && Get() is { _changingServer: false } scene)
                scene.JoinLeader(player, master);
        }
    }

    /// <summary>For a new login, which knows of no party until the server tells of one.</summary>
    public static void ForgetLeader()
    {
        if (MyUnit is { } me)
            EnterFollowMode(FollowMode.BUTTON_OFF, me, verbose: false);
        else
            Stage.Local<Switches>().Follow = FollowMode.BUTTON_OFF;
    }

    public static void OnToggleFollow()
    {
        Shell.PlayClick();
        if (MyPlayer.Get() is not { } player)
            return;

        if (RefusalOfFollowing(player) is { } refusal)
        {
            Shell.ShowRefusal(refusal.L());
        }
        else if (GetFollow() == FollowMode.ENABLED)
        {
            SetFollow(FollowMode.DISABLED, verbose: true, forced: false);
        }
        else if (GetFollow() == FollowMode.DISABLED)
        {
            // Without a leader the id falls back to 0. If no map is found for the id, this check
            // does not stop the player.
            if (ResourceMap.Get(player.GetPartyMaster()?.party?.map_id ?? 0) is { } map && IsClosedToFollowers(map))
            {
                Shell.ShowRefusal("Center_Cannot_Follow_ToMaster_Map".L());
                return;
            }
            // A quest's navigation is stopped before following begins; the flag keeps that stop
            // from touching the follow mode.
            if (NavigationManager.Get().GetTargetQuest() != null)
                NavigationManager.Get().StopAll(verbose: false, forceKeepFollow: true);
            SetFollow(FollowMode.ENABLED, verbose: true, forced: false);
        }
    }

    public void OnCallPartyPlayerButton()
    {
        long now = GameTime.Get().NowMilliseconds;
        if (now < _lastCallPartyPlayer)
        {
            // Whole seconds, rounded down: with 9,500 ms left the label says 9.
            long seconds = (_lastCallPartyPlayer - now) / TimeSpan.MillisecondsPerSecond;
            Shell.ShowRefusal("CenterLabel_WaitSecond".L(seconds));
        }
        else if (Room.Get() is not { IsInstantMode: false, IsArenaMode: false })
        {
            // The negated pattern also matches null, so having no room is refused too.
            Shell.ShowRefusal("Center_CanNotUseContentsHere".L());
        }
        else if (MyPlayer.Get()?.gs_tparty is { players.Count: 1 })
        {
            Shell.ShowRefusal("CenterLabel_CanNotCallPartyPlayer_Empty".L());
        }
        else if (MyPlayer.Get()?.HasParty() == true)
        {
            // Set before the reply, so a call that fails uses up the ten seconds as well.
            _lastCallPartyPlayer = now + CallPartyMilliseconds;
            this.Ask(new CallPartyPlayersToMaster(), static _ => { }, AskOptions.NoOverlay | AskOptions.ShowSuccess);
        }
    }

    static string? RefusalOfFollowing(MyPlayer player) =>
        !player.HasParty() ? "Center_Cannot_Follow_NoParty" : player.IsPartyMaster() ? "Center_Cannot_Follow_Me" : null;

    static bool IsClosedToFollowers(ResourceMap map) =>
        map.ContainsTag(ResourceTag.PARTY_RAID) || map.ContainsTag(ResourceTag.ZODIACBATTLE) || map.questIDs != "";

    static void EnterFollowMode(int mode, MyPlayerUnit me, bool verbose)
    {
        // Read before the switch is overwritten, because the unit is only halted when following
        // really ends; a change from DISABLED to BUTTON_OFF lets it walk on.
        bool followed = GetFollow() == FollowMode.ENABLED;
        Stage.Local<Switches>().Follow = mode;
        if (mode == FollowMode.ENABLED)
            me.AddState(UnitState.FOLLOWING);
        else
            me.RemoveState(UnitState.FOLLOWING);
        if (followed && mode != FollowMode.ENABLED)
            me.StopMoveTo();

        if (verbose)
            Shell.ShowCenterLabel($"Scene_Game_Follow_{mode}".L());
        Panel_Dpad_Buttons.Get()?.RefreshFollowButton(forced: false);
    }

    /// <summary>Changes to the leader's server or channel. To another map the unit walks.</summary>
    void JoinLeader(MyPlayer player, TPlayerParty master)
    {
        // The server list is fetched first because JoinLeadersServer needs the leader's host from
        // it. A login result without a server compares as different.
        if (master.server_id != player.gs_loginResult.server?.id)
            Shell.FetchServers(() => JoinLeadersServer(master.server_id));
        else if (Room.Get()?.troom is { } room && room.mapID == master.map_id && room.roomChannelID != master.room_channel_id)
            player.JoinRoomByRoomID(master.room_id, master.map_id, FollowOnceLoaded);
    }

    void JoinLeadersServer(int serverID)
    {
        Shell.HideLoading();
        // The list arrives later, by which time the scene may be gone, following switched off or
        // the unit missing.
        if (!this.Exists() || GetFollow() != FollowMode.ENABLED || MyUnit is not { } me)
            return;
        if (AssetBundleManager.Get().servers.Find(server => server.id == serverID) is not { } leaders)
        {
            // DISABLED rather than BUTTON_OFF, so that OnToggleFollow can still switch following
            // on again.
            EnterFollowMode(FollowMode.DISABLED, me, verbose: false);
            return;
        }
        SetChangeServer(true, FollowOnceLoaded);
        Shell.LogoutAndChangeServer(leaders.host);
    }

    // The first second is not asked about: the map that is being left still counts as loaded.
    void FollowOnceLoaded() => StartRoutine(CoroutineManager.CoDoIf(
        () => terrain.Loaded, static () => SetFollow(FollowMode.ENABLED, verbose: true, forced: false), waiting: 1, duration: 1));
}
