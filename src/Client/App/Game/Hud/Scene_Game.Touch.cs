namespace Orvane;

// The two pads, and taps on the map.
public sealed partial class Scene_Game
{
    /// <summary>The pad that moves the player.</summary>
    public readonly DpadController dpadController = null!;

    public readonly Panel_Dpad_Buttons panelDpadButtons = null!;

    const float ActionRepeatSeconds = 0.2f;

    float _attackDelay = 0.3f;

    /// <summary>The pad that acts: attacks, talks, picks up.</summary>
    public DpadController dpadR => panelDpadButtons.dpadR;

    /// <summary>Where the player steers to.</summary>
    public Vector2 gs_controllerDir => gs_isEditing ? Vector2.Zero : dpadController.GetDirection();

    static bool IsBesidePerson => MyUnit?.GetTouchedUnit()?.gs_tunit?.type is UnitType.NPC or UnitType.QUEST_NPC;

    /// <summary>What the action pad and its key do.</summary>
    public static void PressAction()
    {
        if (Shell.IsBlockControl)
            return;
        if (Panel_AreaSelector.Get() is { IsActive: true } aim)
            aim.CastAtTarget();
        else
            Panel_Dpad_Buttons.Get()?.OnDpadR();
    }

    /// <summary>The key acts at once, and while it is held, again and again like the pad.</summary>
    public void PressActionKey()
    {
        _attackDelay = ActionRepeatSeconds;
        PressAction();
    }

    void SetUpPads()
    {
        UITouchFeedback.Get().SetDpad(dpadController);
        dpadController.SetIsController(true);
        dpadR.SetIsController(false);
        dpadR.ignorePopups = true;
    }

    // Held, the pad acts again and again; but a talk begins, and goes on, only as it is let go. A key has begun it already.
    void HandleDpadR()
    {
        if (gs_isEditing || Room.Get() is not { troom.runningCutScene: var isCutScene })
            return;
        CheckTouch(isCutScene);
        if (isCutScene)
            return;

        _attackDelay -= Time.Delta;
        if ((dpadR.touched || dpadR.isKeyHeld) && _attackDelay <= 0 && !Shell.IsBlockControl)
        {
            _attackDelay = ActionRepeatSeconds;

            // Aiming at a place ends with a press of its own, not with the blow that is still held.
            if (!IsBesidePerson && TargetingType != SkillTargeting.AREA)
                PressAction();
        }
        else if (!dpadR.touched && dpadR.oldTouched)
        {
            if (Shell.GetPopup<Popup_NPCSay>() is { } talk)
                talk.OnTouch();
            else
                PressAction();
        }
    }

    // A finger on a pad or on any other part of the HUD never gets here.
    void CheckTouch(bool checkCutSceneSkip)
    {
        if (TouchManager.GetTouchDown() is not (>= 0 and var finger) || Shell.IsBlockControl)
            return;
        var point = WorldCamera.ScreenToWorld(TouchManager.GetTouchPosition(finger));
        if (CheckQuestObjectTouch(point) || CheckWhisperInputFieldTouch() || TargetingType == SkillTargeting.AREA)
            return;

        if (checkCutSceneSkip)
            SkipCutScene();
        else if (!TouchQuestDrop(point) && !TouchUnit(point))
            TouchStatue(point);
    }

    /// <summary>A second click on another player opens their menu, unless it is a fight with them.</summary>
    bool TouchUnit(Vector2 point)
    {
        var touched = unitList.Find(unit => unit.Exists() && unit.gs_resUnit != null && unit.gs_bounds.Contains(point));
        if (touched is { gs_tunit.type: UnitType.PLAYER } && touched != MyUnit
            && touched == MyPlayerUnitManager.GetSelectTarget() && MyPlayerUnitManager.IsFriendlyWith(touched, includeNPC: false))
            OnShowPlayerInfo();
        else
            touched?.HandleClicked();
        return touched != null;
    }
}
