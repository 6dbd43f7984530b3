/*
 * Receives the server's battle notices and passes them on to the managers, popups and menu
 * buttons. Castle notices go through castleBattle, which keeps the schedule and the clan's castle;
 * a schedule is stored there before its event is published, so listeners read the new one.
 * Entering a field or the start of a battle renews the countdown panel through SetPanelTimer.
 */
namespace Orvane;

// The server's notices about raids, castle battles and zodiac battles.
public sealed partial class MyPlayer
{
    const float CastleNoticeSeconds = 2;

    /// <summary>Cut scenes are skipped without asking.</summary>
    internal bool SkipsCutScenes => gs_loginResult.options?.cut_scene_skip == true;

    /// <summary>
    /// The state is kept in a static field, and the menu button is then set from it, so the two
    /// agree.
    /// </summary>
    public void CheckZodiacBattleState() => zodiacBattle.GetZodiacBattleState(static result =>
    {
        PlayerZodiacBattleManager.battleState = (PlayerZodiacBattleManager.BattleState)result.state;
        Panel_Menu_Buttons.Get()?.SetBtnZodiacBattleInfo(
            PlayerZodiacBattleManager.IsBattle(PlayerZodiacBattleManager.battleState));
    });

    /// <summary>In an instant room the scene asks whether to leave it, and nothing opens.</summary>
    public void ShowRaidPopup(bool isClanRaid, long initMapID, bool initDiff, Action? callback)
    {
        if (Scene_Game.Get()?.CheckCurrentInstantRoom(true) == true)
            return;
        Shell.HideAllPopupByType<Popup_Raid>();
        Popup_Raid.Show(isClanRaid, initMapID, initDiff, callback);
    }

    public void UpdateCutSceneAutoSkip()
    {
        // Options are created if the login brought none. The switch takes effect here at once, and
        // the new value is sent without waiting for a reply.
        var options = gs_loginResult.options ??= new();
        options.cut_scene_skip = !options.cut_scene_skip;
        Send(new ToggleOption { key = "cutSceneSkip", value = options.cut_scene_skip });
    }

    [OnPacket]
    void HandlePacket_WaitIntoRaid(WaitIntoRaid vote)
    {
        // The party that comes with the vote replaces the held one before the popup opens, so that
        // anything reading gs_tparty from then on sees the party that votes.
        gs_tparty = vote.party;
        StopNavigation();
        Popup_PartyVoteRaid.Show(vote.mode, vote.mapID, vote.waitSecond);
    }

    [OnPacket]
    void HandlePacket_CastleBattleNotify(CastleBattleNotify notice)
    {
        var state = (CastleBattleState)notice.total_state;
        if (state == CastleBattleState.BEGIN)
            Popup_CastleBattle_Notice.Show(Popup_CastleBattle_Notice.NoticeType.BEGIN, CastleNoticeSeconds, notice.until_at);
        // Asked for in every phase, since each can change the castle's state. Because it isn't
        // forced, a player without a clan sends nothing.
        castleBattle.RequestCastleOfClan(false);
        if (state == CastleBattleState.BATTLE)
        {
            castleBattle.SetPanelTimer();
            TellBystander(Popup_CastleBattle_Notice.NoticeType.BATTLE);
        }
        else if (state != CastleBattleState.BEGIN)
        {
            // Any state other than BEGIN and BATTLE counts as the end: the button is switched off
            // and the popup for moving there is closed.
            Panel_Menu_Buttons.Get()?.SetBtnCastleBattle(false);
            Shell.GetPopup<Popup_CastleBattle_Move>()?.Hide();
            TellBystander(Popup_CastleBattle_Notice.NoticeType.END);
        }

        static void TellBystander(Popup_CastleBattle_Notice.NoticeType type)
        {
            // Players already in the castle battle's room get no such notice; everyone else does,
            // also when there is no room.
            if (Shell.Room?.mode != Room.Mode.CASTLE_BATTLE)
                Popup_CastleBattle_Notice.Show(type, CastleNoticeSeconds, 0);
        }
    }

    [OnEvent(GameEventType.MY_CLAN_UPDATED)]
    void FollowCastleOfClan() => castleBattle.FollowClan();

    [OnPacket]
    static void HandlePacket_CastleUpdated(CastleUpdated update) => Publish(GameEventType.CASTLE_BATTLE_UPDATED, update.castle);

    [OnPacket]
    void HandlePacket_SendCastleBattleSchedule(SendCastleBattleSchedule schedule)
    {
        castleBattle.SetCastleBattleState(schedule.states);
        Publish(GameEventType.CASTLE_BATTLE_SCHEDULE_UPDATED);
    }

    /// <summary>The server grants the entry to a siege before it leads there.</summary>
    [OnEvent(GameEventType.FIELD_JOINED)]
    void ShowSiegeTimer() => castleBattle.SetPanelTimer();

    /// <summary>
    /// Records that the player is to enter after the change of server, and by which way. The
    /// manager uses this up once a forced request has brought the castle.
    /// </summary>
    [OnEvent(GameEventType.CASTLE_BATTLE_SERVER_CHANGE)]
    void Handle_CASTLE_BATTLE_SERVER_CHANGE(int index) => castleBattle.SetChangeServer(true, index);
}
