/*
 * Turns the player's entering and leaving of an area into a capture, and reports a finished one to
 * the server by the object's id. Initialize must come first, as it sets the time, empties the
 * gauge and puts the template in place. Entering starts the gauge; then either leaving or the
 * gauge's own callback leads to EndCapture, which picks the effects to show and, on success, sends
 * the packet and sets the template's Mark.
 */
namespace Orvane;

/// <summary>A point that the player takes by standing in it for a while. Stepping out keeps the time that was stood.</summary>
public sealed class MapObjectCaptureTrigger : Component
{
    const float EndEffectSeconds = 3;

    static readonly AnimatorKey Mark = "Mark";

    readonly SceneObject objIdleEffect = null!, objDoingEffect = null!;
    readonly CaptureGauge capture = null!;

    TMapObject? _tMapObject;
    float _totalTime;
    SceneObject? shown;
    Animator? aniTemplate;

    /// <param name="strTemplate">What stands in the point.</param>
    /// <param name="totalTime">In seconds. With none, the point cannot be taken.</param>
    public void Initialize(TMapObject tMapObject, string? strTemplate, float totalTime)
    {
        _tMapObject = tMapObject;
        // NaN or infinity becomes 0, which HandlePlayerEnter takes as a point that cannot be
        // started.
        _totalTime = float.IsFinite(totalTime) ? totalTime : 0;
        if (_totalTime <= 0)
            Log.Warning($"Capture point {tMapObject.id} came without its time.");

        capture.Reset();
        ShowEffects(isIdle: true, isDoing: false);
        InitializeTemplate(strTemplate);
    }

    public void HandlePlayerEnter(Collider collider)
    {
        if (collider == capture.area && _totalTime > 0)
            StartCpature();
    }

    public void HandlePlayerExit(Collider collider)
    {
        // After a completed capture the gauge no longer runs, so walking out does not cancel it.
        if (collider == capture.area && capture.IsRunning)
            EndCapture(isComplete: false);
    }

    void InitializeTemplate(string? strTemplate)
    {
        // A repeated Initialize hands the former template back before it takes another.
        TemplatePool.Shared.Return(shown);
        shown = SentTemplates.Find(strTemplate) is { } template ? TemplatePool.Shared.Take(template, Object) : null;
        shown?.LocalPosition = default;
        aniTemplate = shown?.GetInChildren<Animator>();
        // A pooled template may still carry the Mark of an earlier capture.
        aniTemplate?.Set(Mark, false);
        if (shown?.GetInChildren<SpriteRenderer>() is { } picture)
        {
            picture.SortingLayer = SortingLayer.Default;
            // Sorted by the point half its height below y: with y 100 and height 40, that is 80.
            picture.SortingOrder = Terrain2D.SortingOrderAt(_tMapObject!.y - _tMapObject.height * 0.5f);
        }
    }

    void StartCpature()
    {
        ShowEffects(isIdle: false, isDoing: true);
        capture.Start(_totalTime, () => EndCapture(isComplete: true));
    }

    void EndCapture(bool isComplete)
    {
        capture.End(isComplete);
        // A cancelled point goes back to its idle effect, while a taken one shows neither.
        ShowEffects(isIdle: !isComplete, isDoing: false);
        if (isComplete)
            CompleteCapture();
    }

    void CompleteCapture()
    {
        WorldClient.Get().SendPacket(new MapObjectCaptured { object_id = _tMapObject!.id });
        aniTemplate?.Set(Mark, true);
        if (GlobalData.Get().fxQuestObjCapture_End is not { } template)
            return;

        // The effect hangs beside this object, not under it, so it needs the position copied.
        var effect = TemplatePool.Shared.Take(template, Object.Parent);
        effect.Position = Object.Position;
        TemplatePool.Shared.ReturnAfter(effect, EndEffectSeconds);
    }

    void ShowEffects(bool isIdle, bool isDoing)
    {
        objIdleEffect.SetActive(isIdle);
        objDoingEffect.SetActive(isDoing);
    }
}
