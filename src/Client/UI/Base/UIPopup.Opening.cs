namespace Orvane;

// How a screen takes its place among the others.
public abstract partial class UIPopup
{
    const float EnterSeconds = 0.18f;
    const float EnterRise = 8;

    static readonly Skin[] WindowSkins = [Skin.Parse("window"), Skin.Parse("modal"), Skin.Parse("sheet")];

    (bool BlockRaycasts, bool Cancelable, bool IgnoreEscape)? asBuilt;
    PopupKind? kind;

    internal PopupKind Kind => kind ??= PopupKinds.Of(GetType());

    /// <summary>Lists the screen as open, puts it into its layer and shows it. The shell calls it.</summary>
    public void SetOrder(ORDER order)
    {
        if (isClosed || asBuilt == null)
            StartClean();
        Shell.ListPopup(this, isNewest: order != ORDER.UI_BOTTOM);
        if (Shell.scene is { } scene && LayerOf(scene, order) is { } layer)
            Object.SetParent(layer);
        if (order is ORDER.UI_BOTTOM or ORDER.UI_EVENT_HANDLER)
            Object.MoveToFirst();
        else
            Object.MoveToLast();
        SetActive(true);
    }

    // Nothing that the last opener set may reach the next one.
    void StartClean()
    {
        if (isClosed)
            ApplyInitialStates();
        (blockRaycasts, cancelable, ignoreEscape) = asBuilt ??= (blockRaycasts, cancelable, ignoreEscape);
        (isClosed, _onClose) = (false, null);
        OnOpening();
    }

    // Every window arrives the same way: it fades in and rises a little. It takes input from its first frame.
    void Enter()
    {
        if (!WindowSkins.Contains(Get<Panel>()?.Skin) || Tween.IsRunning(canvasGroup))
            return;
        canvasGroup.FadeIn(EnterSeconds).Eased(Ease.OutCubic);
        // Step by step instead of to a place, so that whoever else moves the screen meanwhile has their way.
        var sunk = 0f;
        Tween.StopAll(this, complete: true);
        Tween.To(EnterRise, 0, EnterSeconds, depth =>
        {
            Rect.AnchoredPosition += new Vector2(0, sunk - depth);
            sunk = depth;
        }).Eased(Ease.OutCubic).On(this);
    }

    SceneObject? LayerOf(Scene_Base scene, ORDER order) => order switch
    {
        ORDER.UI_BOTTOM or ORDER.UI_NORMAL or ORDER.UI_TOP => Panel_Tutorials.Instance?.IsTutorialPopup(this) == false
            ? scene.GetPopupParentTutorialUnder()
            : scene.GetPopupParent(),
        ORDER.UI_OVER_EFFECT => scene.GetPopupParentOverEffects(),
        ORDER.UI_OVER_RESULT => scene.GetPopupParentOverResult(),
        ORDER.UI_EVENT_HANDLER => scene.GetPopupParentEventHandler(),
        _ => null,
    };
}
