using System.Collections;

namespace Orvane;

// Leaving the map, and being wiped for the next use.
public partial class MovableUnit
{
    const float FadeSeconds = 1;

    Routine? co_Destroy;
    Tween? fade;
    bool isLeaving;

    /// <summary>The pool that made the unit; none for the local player's.</summary>
    internal UnitObjectPooling? Pool { get; set; }

    /// <param name="fadeOut">Lets the death play out and the body fade before the unit goes back to the pool.</param>
    public void DestroyUnit(bool fadeOut)
    {
        if (!this.Exists())
            return;

        MyPlayerUnit.Get()?.Forget(this);
        SetActiveBlockCollider(false);
        VacateTile();
        if (!fadeOut || !Object.ActiveInTree)
        {
            ReturnUnitObjectToPooler();
            return;
        }

        isLeaving = true;
        co_Destroy?.Stop();
        fade?.Stop();
        co_Destroy = StartRoutine(_CoDestroy());
    }

    public void ReturnUnitObjectToPooler() => Pool.OrNull()?.ReturnMovableUnitObject(this);

    /// <summary>Leaves nothing of this use for the next.</summary>
    public void Clear()
    {
        RestoreLayers(dicDefaultLayer);
        StopCoroutineDestroy();
        _instrument?.Remove();
        _instrument = null;
        SetDoingSay(false, ExpressionType.ALL);
        __state = 0;
        ReturnSkinObjectToPooler();
        SetUseChildShadow(false);
        LightBody(0);
        DestroyMiniMapItem();
        VacateTile();
        ClearMovement();
        ClearFieldPVPTarget();
        gs_direction = Vector2.Zero;
        isLocalPlayer = false;
        isPreview = false;
        isLeaving = false;
        _visible = true;
        transparency = 1;
        gs_resUnit = null;
        gs_selectedItem = null;
        gs_old_tunit = null;
        castingSkillData = default;
        sendChainSkillList = null;
        _moveDisabledTimer = 0;
        zodiacUnitMoveEnergy = 0;
        ClearEffectAll();
        // A skill that rides on the unit runs on without it.
        Object.GetAllInChildren<SkillBase>().ForEach(static cast => cast.EndSkillObject());
        ClearUnitStarter();
    }

    public void ClearUnitStarter()
    {
        Panel_UnitUI.Get()?.ReturnUnitUI(gs_s.unitUI);
        gs_s.Init(null);
        isOutOfScreen = false;
        checkedOutOfScreen = false;
    }

    /// <summary>Stops all that runs on the unit.</summary>
    public void StopCoroutineDestroy()
    {
        fade?.Stop();
        displacement?.Stop();
        _coBlink = null;
        _coHide = null;
        co_Destroy = null;
        fade = null;
        displacement = null;
        StopCoroutineRefreshSkin();
        StopAllRoutines();
    }

    protected override void OnDestroyed()
    {
        DestroyMiniMapItem();
        StopCoroutineDestroy();
    }

    IEnumerator _CoDestroy()
    {
        if (_unitSkinAnimator?.animator.OrNull() is { State.Clip: { } clip } animator)
            yield return Wait.Seconds(clip.Length - animator.NormalizedTime);

        Stop();
        _tunit?.dead = true;
        ShowCanvas(false);
        ShowDeadIcon(false);
        SetStatUIActive(false);
        _coBlink?.Stop();
        LightBody(0);
        foreach (var part in _partsAnimator)
            part.animator.OrNull()?.Enabled = false;
        fade = Tween.To(1f, 0f, FadeSeconds, SetColorAlphaValue)
            .Eased(Ease.Linear).Late().On(this).OnComplete(ReturnUnitObjectToPooler);
    }
}
