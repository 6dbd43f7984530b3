using System.Collections;
using static Orvane.GameEventType;

namespace Orvane;

// The frame around what the player is to touch next. It looks for its place again and again, and moves with it.
public sealed partial class Panel_Tutorials
{
    const float LookInterval = 0.1f, SecondsBeforeFade = 0.2f, FadeSeconds = 1;
    const float PulseSeconds = 1.5f, PulseScale = 1.5f, PulseStartAlpha = 0.4f, PulseEndAlpha = 0.04f;
    const float FrameMargin = 4;

    readonly UIRect rtEmphasisTouch = null!;
    readonly CanvasGroup cgEmphasisTouch = null!;
    readonly SceneObject objTouch = null!;
    readonly Panel imgEmphasisEffectBox = null!;

    /// <summary>Leaves only what the frame is around within reach.</summary>
    readonly Backdrop objBlockTouch = null!;

    /// <summary>Holds the player up while the frame is looking for its place for the first time.</summary>
    readonly SceneObject gabBlocker = null!;

    QuestPattern? emphasis;
    SceneObject? target;
    MovableUnit? targetUnit;
    long _emphasisChaseTargetID = CoroutineManager.None;
    bool _doPatternFirst = true;
    Vector2 scale = Vector2.One;

    /// <summary>A window has opened over the place. The lock would keep the player from closing it.</summary>
    bool IsCovered => Focus.Modal?.Object is { } window && !window.IsWithin(Object) && target?.IsWithin(window) != true;

    /// <summary>The fallen have to choose a way back first.</summary>
    bool HasToWait =>
        MyPlayerUnitManager.GetTUnit() is { dead: true } && target?.GetInParents<Panel_DeadSpawn>() == null;

    /// <summary>Where there is fighting, Space is meant for that, unless the words are about a window.</summary>
    bool TakesSpace => objLabel.Object.ActiveSelf && (HasScope || !Panel_Dpad_Buttons.IsInDanger) && !Focus.IsTyping
        && (Focus.Modal is not { Object: var window } || window == objLabel.Object);

    static float RealZoom => GameSettingsWithPlayer.Get()?.realZoom ?? 1;

    /// <summary>
    /// Whether the key of that part of the HUD may act. While the guide speaks or wants one thing touched, all others rest.
    /// </summary>
    public bool AllowsKey(SceneObject part)
    {
        if (forcedBlocker.ActiveSelf || gabBlocker.ActiveSelf)
            return false;
        bool isMeant = target != null && (part.IsWithin(target) || target.IsWithin(part));
        return objLabel.Object.ActiveSelf ? isMeant && asked != null : isMeant || !objBlockTouch.Object.ActiveSelf;
    }

    /// <summary>Words that speak of the key have been read once it is pressed, and go before it acts.</summary>
    public void GiveWayTo(string key)
    {
        if (objLabel.Object.ActiveSelf && currentPattern?.param1?.Split(' ').Contains(key) == true)
            OnLabel();
    }

    public void ClearEmphasis()
    {
        StopEmphasis();
        emphasis = null;
        target = null;
        targetUnit = null;
        HideFrame();
        gabBlocker.SetActive(false);
        objBlockTouch.SetActive(false);
    }

    // During a cut scene the guide neither looks for its place nor notices that the window has turned.
    protected override void OnActivate()
    {
        base.OnActivate();
        LookAgain();
    }

    protected override void OnLateFrame()
    {
        if (target != null || targetUnit != null)
            PlaceFrame();
    }

    // The label's veil has no default button while it has an opening.
    protected override void OnFrame()
    {
        if (isRefreshDue)
            RefreshTutorial();
        if (asked != null && Input.Current.TakePress(Key.Enter))
            OnLabel();
        else if (TakesSpace && Input.Current.TakePress(Key.Space))
            Focus.Current.Press(btLabel, isDeliberate: true);
    }

    void StopEmphasis() => _emphasisChaseTargetID = CoroutineManager.Stop(_emphasisChaseTargetID);

    void StartEmphasis(QuestPattern step)
    {
        ClearEmphasis();
        if (string.IsNullOrEmpty(step.parent))
            return;
        emphasis = step;
        StartLooking();
    }

    [OnEvent(SCREEN_ORIENTATION_CHANGED)]
    void LookAgain()
    {
        target = null;
        if (emphasis != null)
            StartLooking();
    }

    void StartLooking()
    {
        StopEmphasis();
        if (IsActive)
            _emphasisChaseTargetID = CoroutineManager.StartGetID(CoEmphasisChaseTarget());
    }

    IEnumerator CoEmphasisChaseTarget()
    {
        gabBlocker.SetActive(true);
        while (emphasis != null)
        {
            yield return Wait.Seconds(LookInterval);
            Look(emphasis);
            if (target == null && targetUnit == null)
            {
                HideFrame();
            }
            else if (cgEmphasisTouch.Opacity <= 0 && !Tween.IsRunning(cgEmphasisTouch))
            {
                yield return Wait.Seconds(SecondsBeforeFade);
                cgEmphasisTouch.FadeIn(FadeSeconds);
            }
            gabBlocker.SetActive(false);
        }
    }

    void Look(QuestPattern step)
    {
        FindTarget(step);
        bool isFound = target != null || targetUnit != null;
        objBlockTouch.SetActive(step.useTouchLock && isFound);
        if (!isFound)
        {
            SkipWarpOnceUp();
            return;
        }

        var now = target?.Scale / Rect.Object.Scale ?? Vector2.One;
        if (_doPatternFirst || now != scale)
        {
            _doPatternFirst = false;
            scale = now;
            RefreshEmphasisEffect();
        }
        objTouch.SetActive(step.showTouch);
        rtEmphasisTouch.Object.SetActive(true);
        PlaceFrame();
    }

    /// <summary>A unit or an element of a screen; neither while a window covers it or the player is down.</summary>
    void FindTarget(QuestPattern step)
    {
        var aim = new TutorialAim(step.parent!, step.id, step.unitTag);
        targetUnit = TutorialTargets.IsUnit(aim.Key)
            ? FindUnit(aim.ID, ResourceTag.UNKNOWN) ?? FindUnit(0, aim.UnitTag)
            : null;
        bool isStillShown = target is { IsDestroyed: false, ActiveInTree: true };
        if (!isStillShown || !TutorialTargets.IsScrolledTo(aim.Key))
            target = targetUnit == null ? TutorialTargets.Find(aim) : null;
        if (!IsCovered && !HasToWait)
            return;
        target = null;
        targetUnit = null;
    }

    void HideFrame()
    {
        Tween.StopAll(cgEmphasisTouch);
        cgEmphasisTouch.Opacity = 0;
        rtEmphasisTouch.Object.SetActive(false);
        scale = Vector2.One;
    }

    /// <summary>Around the target's rectangle or the unit's body, and off it by what the step says.</summary>
    void PlaceFrame()
    {
        if (emphasis is not { } step || (target ?? targetUnit?.Object) is not { IsDestroyed: false })
            return;
        var place = target?.Rect.World ?? OnScreen(targetUnit!.gs_bounds, step);
        var area = new Rect(Object.ToLocal(place.Min), place.Size / Object.Scale);
        float zoom = targetUnit == null ? 1 : RealZoom;
        area = area.Move(new Vector2(step.posX, step.posY - step.anchor * area.Size.Y / 2 * zoom) / zoom);

        rtEmphasisTouch.Size = area.Size + new Vector2(2 * FrameMargin);
        rtEmphasisTouch.Object.LocalPosition = area.Center.WithZ();
        objBlockTouch.Opening = area;
        KeepWordsOff(area);
        if (asked != null)
            objLabel.Get<Backdrop>()!.Opening = new Rect(objLabel.Object.ToLocal(place.Min), place.Size / objLabel.Object.Scale);
    }

    static Rect OnScreen(Rect body, QuestPattern step)
    {
        var size = new Vector2(step.width > 0 ? step.width : body.Size.X, step.height > 0 ? step.height : body.Size.Y);
        var camera = Scene_Game.Get()!.WorldCamera;
        var corner = camera.WorldToScreen(body.Center - size / 2);
        return new Rect(corner, camera.WorldToScreen(body.Center + size / 2) - corner);
    }

    void RefreshEmphasisEffect()
    {
        var box = imgEmphasisEffectBox;
        Tween.StopAll(box);
        Tween.Over(PulseSeconds, share =>
        {
            box.Object.LocalScale = new Vector2(float.Lerp(PulseScale, 1, share));
            box.Alpha = float.Lerp(PulseStartAlpha, PulseEndAlpha, share);
        }).Eased(Ease.OutSine).Loop().On(box);
    }

    /// <summary>Whoever got up in another way, or lies in a temple, has no way back to choose, so the step is done.</summary>
    void SkipWarpOnceUp()
    {
        if ((asked ?? currentPattern) is { type: QuestPatternType.WAIT_TOUCH_DEADSPAWN_WARP } step
            && (MyPlayerUnitManager.GetTUnit() is { dead: false } || Room.Get()?.ResMap?.ContainsTag(ResourceTag.DEAD_TEMPLE) == true)
            && !Panel_SideMenu.IsActive<Panel_DeadSpawn>())
            Finish(step);
    }
}
