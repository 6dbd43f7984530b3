using static Orvane.CastleBattleState;

namespace Orvane;

/// <summary>The schedule of the castle battles, the castle of the player's clan, and the way into its battle.</summary>
public sealed partial class PlayerCastleBattleManager(MyPlayer myPlayer) : PlayerManager(myPlayer)
{
    const string TimerKey = "CastleBattleTimer";
    const float UrgentSeconds = 600;

    List<TCastleBattleState> _castleBattleState = [];
    (long ClanID, long CastleID) holding;

    public static class CaptureState
    {
        public const int NONE = 0, STOP = 1, DIRECTION = 2, REVERSE = 3, END = 4;
    }

    /// <summary>The castle that the clan holds or is to fight for.</summary>
    public TCastle? gs_tCastle { get; private set; }

    /// <summary>The player is to enter the battle as soon as the server on which it takes place has let it in.</summary>
    public bool gs_isChangeServer { get; private set; }

    /// <summary>The way in that was chosen for that entry; -1 for none.</summary>
    public int moveSelectedIndex { get; private set; } = -1;

    public CastleBattleState gs_TotalState => (CastleBattleState)(GetNowCastleBattleState()?.state ?? 0);

    public long gs_UntilAt => GetNowCastleBattleState()?.until_at ?? 0;

    public long gs_StartedAt => GetNowCastleBattleState()?.started_at ?? 0;

    static bool IsInBattle => Room.Get()?.mode == Room.Mode.CASTLE_BATTLE;

    public static bool CanBid(CastleBattleState state) => CastleRule.CanBid(state);

    public static bool IsBattle(CastleBattleState state) => CastleRule.IsBattle(state);

    /// <summary>Of periods that overlap the later one counts. None includes the second in which it starts.</summary>
    public TCastleBattleState? GetNowCastleBattleState()
    {
        double now = GameTime.Get().NowSeconds;
        return _castleBattleState.FindLast(period => period.started_at < now && now <= period.until_at);
    }

    public void SetCastleBattleState(List<TCastleBattleState> states) =>
        _castleBattleState = [.. states.OrderBy(period => period.started_at)];

    public IReadOnlyList<TCastleBattleState> GetCastleBattleStates() => _castleBattleState;

    public void SetChangeServer(bool isChangeServer, int selectedIndex)
    {
        gs_isChangeServer = isChangeServer;
        moveSelectedIndex = selectedIndex;
    }

    /// <summary>The schedule arrives as a message of its own.</summary>
    public void RequestCastleBattleSchedule()
    {
        if (Shell.IsOpen(RestrictionType.CASTLE_BATTLE))
            WorldClient.Get().SendPacket(new RequestCastleBattleSchedule());
    }

    /// <param name="isForced">Also without a clan, and then to enter the battle if that was the plan.</param>
    public void RequestCastleOfClan(bool isForced)
    {
        if (Shell.IsRestriction(RestrictionType.CASTLE_BATTLE) || (Owner.gs_tClan == null && !isForced))
            return;
        Ask(new RequestCastleOfClan(), reply =>
        {
            if (StatusCode.IsSuccess(reply.status))
                SetCastle(reply.castle, isForced);
            else
                Panel_Menu_Buttons.Get()?.SetBtnCastleBattle(false);
        }, AskOptions.Background | AskOptions.AnyStatus);
    }

    /// <summary>A castle can change hands without a battle, and a player the clan.</summary>
    public void FollowClan()
    {
        var current = Owner.gs_tClan is { } clan ? (clan.id, clan.castle_id) : default;
        if (current == holding)
            return;
        holding = current;
        SetCastle(null, isForced: false);
        RequestCastleOfClan(false);
    }

    /// <summary>Says why the player may not enter the battle now.</summary>
    public bool IsCastleBattleEntry()
    {
        if (Panel_Tutorials.IsRunning)
        {
            Shell.ShowAlert(Popup_Alert.Type.OK, "CanNotEntry_DoingTutorial".L());
            return false;
        }

        int status = Owner.IsWaitMatching() ? StatusCode.CANNOT_START_CASTLE_BATTLE_MATCHING
            : Owner.GetPlayerLevel() < GameData.CASTLEBATTLE.LEVEL_LIMIT ? StatusCode.CANNOT_START_LEVEL
            : Owner.IsWaitZodiacBattle() ? StatusCode.CANNOT_JOIN_WAIT_ZODIAC_BATTLE
            : !Constants.IsSafetyArea(Room.Get()?.troom.mapID ?? 0) ? StatusCode.CANNOT_START_CASTLE_BATTLE_MUST_IN_PLAZA
            : StatusCode.SUCCESS;
        if (status != StatusCode.SUCCESS)
            Shell.ShowCenterLabel(status);
        return status == StatusCode.SUCCESS;
    }

    /// <summary>Entering costs money, so a second click sends nothing.</summary>
    /// <param name="selectedIndex">Which of the prices to pay.</param>
    public void SendJoinCastle(int selectedIndex)
    {
        if (!IsCastleBattleEntry() || selectedIndex < 0 || gs_tCastle == null)
            return;
        Ask(new JoinCastleBattle { castle_id = gs_tCastle.castle_id, use_index = selectedIndex }, _ =>
        {
            Shell.HideAllPopups();
            Panel_SideMenu.Get()?.AllSideMenuClose();
            Panel_SideMenu.GetStagePanel<Panel_CastleBattleButtons>()?.Show();
            Panel_Menu_Buttons.Get()?.SetBtnCastleBattle(false);
        }, AskOptions.NoOverlay | AskOptions.OneAtATime);
    }

    /// <summary>Counts down to the start or the end of the battle that the player is in.</summary>
    public void SetPanelTimer()
    {
        EndPanelTimer();
        if (!IsInBattle || !IsBattle(gs_TotalState) || Panel_SideMenu.Get()?.timerStage is not { } stage)
            return;
        bool isStarted = gs_TotalState == BATTLE;
        var pack = new TimerPack();
        pack.Set_CastleBattle((float)(gs_UntilAt - GameTime.Get().NowSeconds), isStarted ? UrgentSeconds : 0, isReverse: true);
        // The next phase has a clock of its own, whichever side's time was a little ahead when it began.
        Panel_Timer.Initialize(stage.castleBattleTimer, stage.Object, TimerKey, pack, _ => SetPanelTimer(),
            desc: (isStarted ? "CastleBattleUntilTheEnd" : "CastleBattleUntilTheStart").L());
    }

    public static void EndPanelTimer()
    {
        if (Panel_Timer.activeTimers.GetValueOrDefault(TimerKey) is not { } timer)
            return;
        timer.SetActive(false);
        timer.Object.Destroy();
        Panel_SideMenu.Get()?.timerStage.SetActive(false);
    }

    void SetCastle(TCastle? castle, bool isForced)
    {
        gs_tCastle = castle;
        Panel_Menu_Buttons.Get()?.SetBtnCastleBattle(
            castle != null && IsBattle((CastleBattleState)castle.state) && !IsInBattle);
        if (castle == null || !gs_isChangeServer || !isForced)
            return;
        SendJoinCastle(moveSelectedIndex);
        SetChangeServer(false, -1);
    }
}
