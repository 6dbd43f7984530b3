namespace Orvane;

// How a screen takes its place among the others.
public abstract partial class UIPopup
{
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
