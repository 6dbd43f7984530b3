/*
 * Passes game events on to the panels of the side column, which it finds by type through the game
 * scene. On creation it collects its child panels and turns them off, and on first activation it
 * lets the two news banners search for something to tell. From then on the event methods drive it,
 * behind the gate in HandleEvent: where the room bars the side menu, only the party events get
 * through. A panel that is not found is passed over.
 */
using static Orvane.GameEventType;

namespace Orvane;

/// <summary>The column of panels that come and go. It switches those that follow the room, the party and a death.</summary>
public sealed partial class Panel_SideMenu : EventBehaviour
{
    /// <summary>Where timers that are made at run time go.</summary>
    public readonly Panel_TimerController timerStage = null!;

    /// <summary>What <see cref="OnAchievements"/> opens.</summary>
    public TAchievement? achievement;

    /// <summary>
    /// Filled once in OnCreated, so AllSideMenuClose reaches only the panels that were children by
    /// then.
    /// </summary>
    readonly List<SideBase> stagePanels = [];

    /// <summary>
    /// Without a room the answer is null, which counts as allowed.
    /// </summary>
    static bool IsAllowedInRoom => Room.Get()?.CanOpenSideMenu() != false;

    /// <summary>
    /// In an instance the dead panel is not hidden on this ground, whatever tags the map has.
    /// Without a room the map's tags decide.
    /// </summary>
    static bool MapHidesDeadPanel => Room.Get()?.IsInstantMode != true && MapTrips.Here is { } map
        && (map.ContainsTag(ResourceTag.DEAD_TEMPLE) || map.ContainsTag(ResourceTag.HIDE_DEAD_PANEL));

    public static Panel_SideMenu? Get() => Scene_Game.FindPanel<Panel_SideMenu>();

    /// <summary>Null outside the game scene.</summary>
    public static T? GetStagePanel<T>() where T : SideBase => Scene_Game.FindPanel<T>();

    public static void SetActive<T>(bool isActive) where T : SideBase => GetStagePanel<T>()?.SetActive(isActive);

    /// <summary>
    /// False also when the panel cannot be found.
    /// </summary>
    public static new bool IsActive<T>() where T : SideBase => GetStagePanel<T>()?.Object.ActiveSelf == true;

    public void AllSideMenuClose() => stagePanels.ForEach(static panel => panel.SetActive(false));

    public override void HandleEvent(GameEvent e)
    {
        // The party events pass in any room, because RefreshMatching must be able to close a
        // search panel even where the menu is barred.
        if (IsAllowedInRoom || e.type is MY_PARTY_UPDATED or PARTY_MATCHING_UPDATED)
            base.HandleEvent(e);
    }

    public override void Refresh()
    {
        // Until both the player and the room are known, the panels keep their state.
        if (MyPlayer.Get() == null || Room.Get() is not { } room)
            return;
        RefreshSkipCutsceneButton();
        RefreshSkipTutorialButton();
        SetActive<Panel_InfiniteArenaBoard>(room.IsArenaMode);
        SetActive<Panel_DungeonTime>(room is { state: Room.State.PLAYING, IsTimerMode: true, troom.stateTimer: > 0 });
    }

    [OnEvent(MY_PARTY_UPDATED, PARTY_MATCHING_UPDATED)]
    public void RefreshMatching()
    {
        if (MyPlayer.Get() is not { } player || GetStagePanel<Panel_PartyMatching>() is not { } panel)
            return;
        if (!player.IsWaitMatching())
        {
            panel.OnCancel(null);
            return;
        }
        // A hidden panel is not opened for a party that already prepares to enter, while one that
        // is showing is still brought up to date. Arena searches are left out in both cases.
        bool isEntering = !panel.Object.ActiveSelf && player.gs_tparty?.party_state == PartyState.PREPARE_ENTER_FIELD;
        if (!isEntering && !Room.Mode.IsArena(player.GetMatchingMode()))
            panel.Initialize(GameTime.Get().NowSeconds, player.GetMatchingMode(), player.GetMatchingMapID());
    }

    /// <summary>No search outlasts the connection in which it began, unless the new login says so.</summary>
    [OnEvent(MY_PLAYER_LOGGED_IN)]
    void EndLostSearches()
    {
        RefreshMatching();
        MyPlayer.Get()?.HideArenaMatchingUI();
    }

    public void RefreshSkipCutsceneButton() => Scene_Game.FindPanel<CutSceneSkip>()?.Refresh();

    public void OnAchievements() => Panel_CompleteAchievement.OpenAchievements(achievement);

    protected override void OnCreated()
    {
        base.OnCreated();
        // Switches the objects directly, without the layout pass that SideBase.SetActive makes for
        // each change.
        Object.GetAllInChildren(stagePanels).ForEach(static panel => panel.Object.SetActive(false));
    }

    // The banners look for news once the scene, and so the room, can be asked.
    protected override void OnFirstActivate()
    {
        base.OnFirstActivate();
        // This is no event, so HandleEvent does not guard it and the room has to be asked here
        // again.
        if (!IsAllowedInRoom)
            return;
        GetStagePanel<Panel_CompleteAchievement>()?.RefreshShow(null);
        GetStagePanel<Panel_CompletedEvent>()?.RefreshShow(null);
    }

    [OnEvent(GAME_SCENE_REFRESHED, MY_PLAYER_UPDATED, MY_MAILBOX_UPDATED, MY_QUESTS_UPDATED, PANEL_DEADSPAWN_OPEN,
        PANEL_DEADSPAWN_CLOSED)]
    void FollowChange() => Refresh();

    [OnEvent(MY_EVENT_UPDATED)]
    static void AnnounceEvent(List<TEvent> changed) => GetStagePanel<Panel_CompletedEvent>()?.RefreshShow(changed);

    [OnEvent(MY_ACHIEVEMENT_COMPLETED)]
    static void AnnounceAchievement(TAchievement completed) =>
        GetStagePanel<Panel_CompleteAchievement>()?.RefreshShow(completed);

    [OnEvent(MY_ACHIEVEMENT_UPDATED)]
    static void FollowAchievements() => GetStagePanel<Panel_CompleteAchievement>()?.Refresh();

    [OnEvent(GAME_SCENE_PANEL_SIDE_DEAD_ACTIVATE)]
    static void SwitchDeadPanel(bool isShown) => SetActive<Panel_DeadSpawn>(isShown);

    [OnEvent(FIELD_JOINED)]
    static void HideDeadPanelInTemples()
    {
        if (MapHidesDeadPanel)
            GetStagePanel<Panel_DeadSpawn>()?.Hide();
    }

    [OnEvent(TUNIT_UPDATED)]
    static void HideDeadPanelOnceAlive(TUnit? record)
    {
        // Updates of other units arrive here too, so the record serves to tell whose update it is.
        // Whether the player is dead is read from the own unit.
        if (MyPlayerUnitManager.GetTUnit() is { } own && record?.id == own.id
            && (!own.dead || MapHidesDeadPanel))
            GetStagePanel<Panel_DeadSpawn>()?.Hide();
    }

    [OnEvent(CLOSE_POPUP_DEAD)]
    static void TakeOverFromDeathScreen(ShowUnitDead death, float secondsLeft)
    {
        // The player may be alive again by the time the death screen closes; then there is nothing
        // to take over.
        if (MyPlayerUnitManager.GetTUnit()?.dead != true || GetStagePanel<Panel_DeadSpawn>() is not { } panel)
            return;
        if (death.type == Constants.DeadType.DAILY_DUNGEON_DEAD)
            panel.Show_InstantDungeon(death, secondsLeft);
        else
            panel.Show();
        // Showing the panel need not leave it active, and the windows are closed only for a panel
        // that is really there.
        if (!panel.Object.ActiveSelf)
            return;
        // These would lie over it. Nobody is stopped typing.
        Scene_Game.Get()!.CloseHudWindows();
        if (Popup_Chats.Get() is { HoldsTypedLine: false } chat)
            chat.Hide();
    }
}
