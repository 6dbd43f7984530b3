using static Orvane.GameEventType;

namespace Orvane;

// What follows from the player's login, and from changes of the character.
public sealed partial class Scene_Game
{
    const int LastRunningEventState = 100;

    bool _changingServer;
    Action? _onCompletedChangeServer;

    /// <param name="onCompleted">Runs once, at the login on the other server.</param>
    public void SetChangeServer(bool change, Action? onCompleted)
    {
        _changingServer = change;
        _onCompletedChangeServer = change ? onCompleted : null;
    }

    /// <summary>
    /// Opens the events once a day for each character, on the attendance sheet if there is one. A fight and a room of one's own are
    /// left alone: the next login makes up for it, and until then the HUD's button has its dot.
    /// </summary>
    public void HandleEventPopup_PlayerLoggedin()
    {
        if (MyPlayer.Get() is not { gs_mainTutorialCompleted: true, gs_loginResult.events: var events } player
            || !events.Exists(Popup_Events.MayList) || IsFighting
            || (Room.Get() is { mode: var mode } && !Room.Mode.IsNormalFieldMode(mode)))
            return;
        string key = Constants.Key.LAST_LOGGED_IN_YMD + ValueGrammar.Print(player.gs_id);
        int today = GameTime.Get().NowLocal.GetYmd();
        if (Preferences.Current.GetInt(key, -1) == today)
            return;

        var sheet = events.Find(IsAutoAttendance) ?? events.FindLast(IsAttendance);
        if (sheet != null && (sheet.state > LastRunningEventState || GameTime.Get().NowSeconds > sheet.until_at))
            return;
        Popup_Events.Show(UIPopup.ORDER.UI_TOP, sheet?.id).Mark(PopupKind.Unsolicited);
        Preferences.Current.Set(key, today);
    }

    static bool IsAttendance(TEvent e) => ResourceEvent.Get(e.param_1) is { } data && EventRule.IsAttendanceEventType(data.type);

    static bool IsAutoAttendance(TEvent e) =>
        IsAttendance(e) && ResourceEvent.Get(e.param_1)!.ContainsTag(ResourceTag.AUTO_ATTENDANCE);

    [OnPacket]
    static void ChangeServer(ClientChangeServer order) => Shell.LogoutAndChangeServer(order.host);

    /// <summary>An attendance sheet that begins during play opens as it would have at the login.</summary>
    [OnEvent(MY_EVENT_UPDATED)]
    void FollowEvents(List<TEvent> updated)
    {
        if (updated is [])
            return;
        Panel_Menu_Buttons.Get()?.Refresh();
        if (MyPlayer.Get() is not { } player || !updated.Exists(one => EventRule.IsAttendanceEventType((PlayEventType)one.type)))
            return;
        bool hadSheet = player.gs_loginResult.events.Exists(IsAttendance);
        if (updated.Exists(hadSheet ? IsAutoAttendance : IsAttendance))
            HandleEventPopup_PlayerLoggedin();
    }

    [OnEvent(MY_PLAYER_LOGGED_IN)]
    void GreetPlayer()
    {
        // After a return to the server in the middle of play, open windows still show what held before.
        MyPlayer.Get()?.AnnounceAll();
        Shell.SendGetFriends(null);
        if (!_changingServer)
        {
            if (MyPlayer.Get()?.IsReturning == false)
                Popup_Advance.MarkPromotableItems();
            return;
        }
        var onCompleted = _onCompletedChangeServer;
        SetChangeServer(false, null);
        onCompleted?.Invoke();
        MyPlayer.Get()?.castleBattle.RequestCastleOfClan(false);
    }

    [OnEvent(MY_PLAYER_UPDATED)]
    void FollowPlayer(GameEvent e)
    {
        var changes = e.subTypes;
        if (changes.Contains(MY_PLAYER_HAS_NEW_SKILLS))
            Shell.ShowCenterLabel("CenterLabel_New_Skill".L());
        Refresh();
        if (changes.Contains(MAIN_TUTORIAL_END))
        {
            ShowEventsAfterTutorial();
        }
        else if (changes.Contains(MY_PLAYER_LEVEL_UP))
        {
            RefreshConditionMapObjectsByType(MapConditionType.LEVEL);
            RefreshAllQuestStartPoints();
        }
        else if (changes.Contains(MY_PLAYER_JOB_UPDATED))
        {
            RefreshConditionMapObjectsByType(MapConditionType.JOB);
        }
        else if (changes.Contains(MY_PLAYER_JOB_LEVEL_UP))
        {
            RefreshConditionMapObjectsByType(MapConditionType.JOB_LEVEL);
        }
        else if (changes.Contains(MY_PLAYER_STAT_UPDATED))
        {
            RefreshConditionMapObjectsByTypes([MapConditionType.PURE_HP, MapConditionType.PURE_MP]);
        }
    }

    [OnEvent(MY_PLAYER_GAME_BAG_UPDATED, MY_PLAYER_BAG_ITEM_UPDATED)]
    void FollowBag(GameEvent e)
    {
        if (e.type != MY_PLAYER_BAG_ITEM_UPDATED || e.args[0] is ItemIDs.GAME_BAG)
            RefreshConditionMapObjectsByType(MapConditionType.HAVE_BAG_ITEM);
    }

    [OnEvent(MY_ZODIAC_UPDATED)]
    void FollowZodiac() =>
        RefreshConditionMapObjectsByTypes([MapConditionType.ZODIAC_LEVEL, MapConditionType.ZODIAC_TOTAL_LEVEL]);
}
