/*
 * Ties the topics of the player's unit to its life cycle. OnCreated makes it the local player and
 * an event listener, OnFrame and OnFixedStep call the update methods in a fixed order, and
 * OnDestroyed takes the listener away again. HandleTUnit takes in new unit records, and HandleDead
 * stops whatever the unit was doing. Events arrive through HandleEvent, which passes them to the
 * methods marked with OnEvent.
 */
using System.Runtime.CompilerServices;
using static Orvane.GameEventType;

namespace Orvane;

/// <summary>
/// The unit that the player steers: the only one that the client moves by itself. One file per topic; this one has its life, and
/// says what a frame and a fixed step consist of.
/// </summary>
public sealed partial class MyPlayerUnit : MovableUnit, EventListener
{
    /// <summary>Null until the game scene has made it, and once it is destroyed.</summary>
    public static MyPlayerUnit? Get() => Stage.Local<StrongBox<MyPlayerUnit>>().Value.OrNull();

    /// <summary>
    /// Kept per stage, so Get finds the unit of the current stage only.
    /// </summary>
    public static void Set(MyPlayerUnit unit) => Stage.Local<StrongBox<MyPlayerUnit>>().Value = unit;

    public void HandleEvent(GameEvent e) => EventRoutes.Deliver(this, e);

    public override void HandleTUnit(TUnit value, bool fixPosition)
    {
        base.HandleTUnit(value, fixPosition);
        // The base call comes first because what follows reads the unit's record and its new
        // place.
        if (gs_tunit is not { } record)
            return;

        isPlaced = true;
        gs_s.FitFeet();
        ChatMacroSettings.Get().CheckEvent(value);
        // A forced position makes the old walking target and blocking point meaningless. Both are
        // dropped before the new place is reported with an empty command.
        if (fixPosition)
        {
            // A walk finds its way on from there.
            _targetTile = null;
            _blockPos = null;
            SendUnitMove(Command.NONE, null, fixPosition: true);
        }
        Panel_Buffs.Get()?.HandleTBuffs(record.id, record.buff, null);
        if (value.clothes != null)
            Panel_Dpad_Buttons.Get()?.Refresh();
        RefreshOwnEffects(record);
    }

    /// <summary>
    /// Everything that could still steer the unit is ended here: casting, navigation, automatic
    /// play and walking. Add any new activity that runs by itself to this list, or it would go on
    /// after death.
    /// </summary>
    public override void HandleDead()
    {
        base.HandleDead();
        _scene?.SetSkillTargeting(Scene_Game.SkillTargeting.NONE, 0);
        ResetSleep();
        CancelCasting();
        var navigation = NavigationManager.Get();
        // StopAll runs only if a navigation is under way, but the quest navigation is ended in
        // either case.
        if (navigation.IsNavigating())
            navigation.StopAll(verbose: false);
        navigation.EndQuestNavigation(checkAct: false, verbose: true, forcedKeepAuto: false);
        Scene_Game.StopAuto();
        StopMoveTo();
        MyPlayer.Get()?.CancelArenaMatching(StatusCode.CANNOT_ARENA_MATCHING_PLAYER_DEAD);
        Shell.DispatchEvent(MY_UNIT_DEAD);
        ClearTargets();
    }

    public override void HandleRespawn()
    {
        base.HandleRespawn();
        Shell.DispatchEvent(MY_UNIT_RESPAWN);
    }

    protected override void OnCreated()
    {
        Init();
        isLocalPlayer = true;
        SetBodyType(isKinematic: false);
        StartIdling();
        Panel_MiniMap.Get()?.Follow(this);
        // Paired with RemoveListener in OnDestroyed; without that, events would still be delivered
        // to a destroyed unit.
        Shell.AddListener(this);
        AudioController.Current.Listener = Object;
    }

    protected override void OnFrame()
    {
        // Hits are counted only while the unit stands, so running starts the count over.
        if (HasState(UnitState.RUNNING))
            _attackedCountInStanding = 0;
        UpdateSleep();
        UpdateExpiry();
        UpdateAutoUseItem();
        UpdateAutoTarget();
        UpdateAutoUseSkill();
        // The delegate is made once and kept, which avoids a new one in every frame.
        UpdateSkillCasting(completeCast ??= CompleteCast);
        UpdateFootStep();
        UpdateLightScale(forced: false);
        base.OnFrame();
    }

    /// <summary>
    /// Sending comes last, so that it follows the move, the stuck check and the riding check of the
    /// same step.
    /// </summary>
    protected override void OnFixedStep()
    {
        FixedStepUnitMove();
        FixedStepStuck();
        FixedStepAutoRiding();
        FixedStepSendUnitMove();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Shell.RemoveListener(this);
    }

    [OnEvent(MY_ROOM_JOINED)]
    void EnterRoom() => ClearSayTyping();

    [OnEvent(MY_UNIT_JOINED)]
    static void CallPets() => MyPlayer.Get()?.SpawnPetOnLogin();

    /// <summary>
    /// Clears what belonged to the field before: targets, marks, warp state and touched objects. A
    /// new field that refers to things on the map should be reset here too.
    /// </summary>
    [OnEvent(FIELD_JOINED)]
    void EnterField()
    {
        UpdateLightScale(forced: true);
        _isWarping = false;
        _moveDisabledTimer = 0;
        _onMapObjectTrigger = null;
        _targetTile = null;
        ClearTargets();
        _allShotTargets.Clear();
        _resurrectTarget = null;
        ClearMarkedUnits();
        killPlaces.Clear();
        // If automatic play has a starting point, it moves to where the unit stands now; without
        // one it stays null.
        if (_scene?.PosAutoStarted != null)
            _scene.PosAutoStarted = gs_position;
    }
}
