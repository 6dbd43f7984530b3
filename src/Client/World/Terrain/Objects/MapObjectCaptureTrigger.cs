using System.Collections;

namespace Orvane;

/// <summary>A point that the player takes by standing in it for a while. Stepping out keeps the time that was stood.</summary>
public sealed class MapObjectCaptureTrigger : Component
{
    const float StepSeconds = 0.1f, FadeInSeconds = 0.6f, FadeOutSeconds = 2, EndEffectSeconds = 3;

    static readonly AnimatorKey Mark = "Mark";

    readonly SceneObject objIdleEffect = null!, objDoingEffect = null!;
    readonly CanvasGroup progress = null!;
    readonly UIGauge gaugeProgress = null!;
    readonly Label txtProgress = null!;
    readonly BoxCollider collider2DCapture = null!;

    TMapObject? _tMapObject;
    Routine? _coProgress;
    float _currentTime, _totalTime;
    SceneObject? shown;
    Animator? aniTemplate;

    /// <param name="strTemplate">What stands in the point.</param>
    /// <param name="totalTime">In seconds. With none, the point cannot be taken.</param>
    public void Initialize(TMapObject tMapObject, string? strTemplate, float totalTime)
    {
        _tMapObject = tMapObject;
        _currentTime = 0;
        _totalTime = float.IsFinite(totalTime) ? totalTime : 0;
        if (_totalTime <= 0)
            Log.Warning($"Capture point {tMapObject.id} came without its time.");

        _coProgress?.Stop();
        Tween.StopAll(progress);
        gaugeProgress.fillAmount = 0;
        progress.Opacity = 0;
        ShowEffects(isIdle: true, isDoing: false);
        InitializeTemplate(strTemplate);
    }

    public void HandlePlayerEnter(Collider collider)
    {
        if (collider == collider2DCapture && _totalTime > 0)
            StartCpature();
    }

    public void HandlePlayerExit(Collider collider)
    {
        if (collider == collider2DCapture && _coProgress is { IsDone: false })
            EndCapture(isComplete: false);
    }

    void InitializeTemplate(string? strTemplate)
    {
        TemplatePool.Shared.Return(shown);
        shown = SentTemplates.Find(strTemplate) is { } template ? TemplatePool.Shared.Take(template, Object) : null;
        shown?.LocalPosition = default;
        aniTemplate = shown?.GetInChildren<Animator>();
        aniTemplate?.Set(Mark, false);
        if (shown?.GetInChildren<SpriteRenderer>() is { } picture)
        {
            picture.SortingLayer = SortingLayer.Default;
            picture.SortingOrder = Terrain2D.SortingOrderAt(_tMapObject!.y - _tMapObject.height * 0.5f);
        }
    }

    void StartCpature()
    {
        ShowEffects(isIdle: false, isDoing: true);
        Tell("QuestObjectCapture_Doing", opacity: 1, FadeInSeconds);
        _coProgress?.Stop();
        _coProgress = StartRoutine(Progress());
    }

    IEnumerator Progress()
    {
        while (gaugeProgress.fillAmount < 1)
        {
            _currentTime += StepSeconds;
            gaugeProgress.fillAmount = _currentTime / _totalTime;
            yield return Wait.Seconds(StepSeconds);
        }
        EndCapture(isComplete: true);
    }

    void EndCapture(bool isComplete)
    {
        _coProgress?.Stop();
        ShowEffects(isIdle: !isComplete, isDoing: false);
        Tell(isComplete ? "QuestObjectCapture_Complete" : "QuestObjectCapture_Cancel", opacity: 0, FadeOutSeconds);
        if (isComplete)
            CompleteCapture();
    }

    void CompleteCapture()
    {
        WorldClient.Get().SendPacket(new MapObjectCaptured { object_id = _tMapObject!.id });
        aniTemplate?.Set(Mark, true);
        if (GlobalData.Get().fxQuestObjCapture_End is not { } template)
            return;

        var effect = TemplatePool.Shared.Take(template, Object.Parent);
        effect.Position = Object.Position;
        TemplatePool.Shared.ReturnAfter(effect, EndEffectSeconds);
    }

    void ShowEffects(bool isIdle, bool isDoing)
    {
        objIdleEffect.SetActive(isIdle);
        objDoingEffect.SetActive(isDoing);
    }

    void Tell(string key, float opacity, float seconds)
    {
        txtProgress.Text = key.L();
        progress.FadeTo(opacity, seconds).Eased(Ease.OutSine);
    }
}
