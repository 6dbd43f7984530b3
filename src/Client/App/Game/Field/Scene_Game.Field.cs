using static Orvane.Constants.MapIDs;
using static Orvane.GameEventType;

namespace Orvane;

// From the server's welcome to a field that can be played: leave the old one, load the map under the cover, put all on it.
public sealed partial class Scene_Game
{
    const float FirstHudSeconds = 0.3f;

    /// <summary>May be called in any phase of an earlier join, which then ends.</summary>
    /// <param name="myTUnit">Null keeps the player's record.</param>
    public void JoinField(TField? tfield, TUnit? myTUnit, List<TUnit> tunits, List<TDropItem> tdropItems)
    {
        // What waits for an earlier field does not belong on this one.
        if (_joinedTUnit != null)
            _waitingForTerrainLoaded.Clear();
        _joinedTUnit = ToNetwork.GetMergedTUnit(_joinedTUnit, myTUnit);
        if (tfield == null || _joinedTUnit == null)
        {
            Log.Warning("A welcome came without its field or the player's unit.");
            DisconnectSilently();
            HideLoading();
            Shell.ShowLastWord("Alert_Map_Unreadable".L(), MyGameManager.ResetToLogin);
            return;
        }

        var before = terrain.resMap;
        LeaveField(_joinedTUnit.id);
        ExpectDropItems(tdropItems);
        foreach (var record in tunits)
        {
            _tUnitDict[record.id] = record;
            _joinUnits.Add(new JoinUnitInfo(record, fixPosition: true));
        }
        ShowLoading(MyGameManager.TipLoading);
        // The cover takes a moment to close, and until the first map stands the HUD is empty and lies on black.
        if (before == null)
            groupGameUI.Opacity = 0;
        gs_isEditing = false;
        terrain.FadeOutAndLoad(tfield, () => OpenField(tfield, before), ShowWhatWasHeldBack);
        // A point of the map that is left means nothing on the next.
        if (before != null && before.id != tfield.map_data_id)
        {
            PinCamera(null, quick: true);
            MyUnit?.StopMoveTo();
            isWeatherOfLastMap = true;
        }
    }

    /// <summary>What the player is told on entering a map.</summary>
    public void JoinFieldEvent(ResourceMap? before, ResourceMap? after)
    {
        if (after is { name.Length: > 0 } && after.id != before?.id)
            Shell.ShowCenterLabelMapInfo(after);
        if (Room.Get()?.mode == Room.Mode.ZODIAC_BATTLE
            && ResourceManager.Get().GetContentsGuideByKey("ZODIAC_BATTLE") is { } guide)
            Popup_ContentsGuide.Show(guide).Mark(PopupKind.Unsolicited);
    }

    // A map that forbids automatic play may name a raid that lifts the ban.
    static bool AllowsAuto(ResourceMap map) => !map.ContainsTag(ResourceTag.TOWN)
        && (!map.ContainsTag(ResourceTag.NOT_ALLOW_AUTO_ATTACK) || HasClearedRaidOf(map));

    static bool HasClearedRaidOf(ResourceMap map) => map.clearRaidMapIDForBossAuto > 0
        && MyPlayer.Get()?.GetByteData(Constants.PlayerByteKeys.CLEARED_RAIDS)?.Contains(map.clearRaidMapIDForBossAuto) == true;

    static void ShowWhatWasHeldBack()
    {
        ReplayWaitingGameEvents();
        ChatClient.Get().showChatRoomInviteMessage();
    }

    [OnPacket]
    void Welcome(WelcomeField welcome) => JoinField(welcome.field, welcome.me, welcome.units, welcome.dropItems);

    void LeaveField(long ownID)
    {
        creation?.Stop();
        watchdog?.Stop();
        _joinUnits.Clear();
        _unitDict.Clear();
        unitList.Clear();
        RemoveAllTUnit();
        ClearWaitingPacket(0);
        ClearWaitingPacket(ownID);
        ClearAttackedTargets();
        RemoveAllStatues();
        RemoveAllQuestObjects();
        RemoveAllQuestStartPoint();
        ReturnAllBalloons();
        panel_UnitUI.AllReturnUnitUI();
        if (MyUnit is not { } me)
            return;
        Register(me, ownID);
        me.Enabled = false;
        me.CancelCasting();
        me.SetVelocity(Vector2.Zero);
        me.Stop();
        me.StopCutSceneMove();
        me.SetDoingSay(false, ExpressionType.ALL);
    }

    void OpenField(TField field, ResourceMap? before)
    {
        var frozen = MyUnit;
        Shell.RunServerChangeCallback();
        HandleTerrainLoaded(field);
        frozen?.Enabled = true;
        frozen?.ClearWaitStartCoolingSkills();
        ApplyWaitingChanges();
        HideLoading();
        groupGameUI.FadeTo(1, FirstHudSeconds);
        if (terrain.resMap is { } map && !AllowsAuto(map))
            SetAuto(AutoMode.MANUAL, verbose: false, oneself: false);
        JoinFieldEvent(before, terrain.resMap);
        Shell.DispatchEvent(FIELD_JOINED, field);
        dpadController.Cancel();
        RefreshAllQuestObjects();
        RefreshWeatherAndDayNight();
        Panel_SideMenu.GetStagePanel<Panel_DeadSpawn>()?.Refresh();
        InitializeArenaStatues();
        watchdog = StartRoutine(WatchForWalls());
        WorldClient.Get().SendPacket(new RequestUnitsPositionUpdate());
        WorldClient.Get().SendPacket(new FieldJoined());
        Refresh();
        PreloadSkillResources(field.map_data_id);
    }

    void HandleTerrainLoaded(TField tfield)
    {
        SkillBaseManager.Get().EndAllCasts();
        // The old units stay in the picture until the cover has closed over them.
        unitObjectPooling.ReturnAllUnits();
        // Nobody fights in these, so they are the place to give memory back.
        if (tfield.map_data_id is MAP_STONEHOLDCASTLE or MAP_BRACKMOORCASTLE or MAP_BRACKMOORCASTLE_GATE or TEMPLE_ZODIAC)
        {
            UnloadSkillResources();
            unitObjectPooling.ClearMonsterObject();
        }
        DestroyOldDropItems();
        PlaceOwnUnit(_joinedTUnit!);

        // All but the players stand there when the cover lifts.
        var scenery = _joinUnits.FindAll(IsScenery);
        _joinUnits.RemoveAll(IsScenery);
        scenery.ForEach(JoinQueued);
        StartCreation();
        SetFieldArenas(tfield.field_arena);
        ChatClient.Get().showChatRoomInviteMessage();

        static bool IsScenery(JoinUnitInfo entry) => entry.tUnit.type != UnitType.PLAYER;
    }

    void PlaceOwnUnit(TUnit record)
    {
        if (MyUnit is { } me)
        {
            me.SetManualTargetUnit(null);
            Place(me, record);
            Register(me, record.id);
            // Its name plate went back with all the others.
            me.InitUnitUI();
        }
        else
        {
            CreateMyUnit(record);
        }
        UpdateTUnit(record, fixPostion: true, IsHandleEvent: false, UseDelay: false);
        Shell.PlaySE(DoorSound);
        Shell.DispatchEvent(MY_UNIT_JOINED);
    }
}
