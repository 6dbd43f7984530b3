namespace Orvane;

// How a screen takes its place among the others.
public abstract partial class UIPopup
{
    const float EnterSeconds = 0.18f;
    const float EnterRise = 8;

    static readonly Skin QuestionSkin = Skin.Parse("modal");
    static readonly Skin[] WindowSkins = [Skin.Parse("window"), QuestionSkin, Skin.Parse("sheet")];

    (bool BlockRaycasts, bool Cancelable, bool IgnoreEscape)? asBuilt;
    int openings;

    /// <summary>How the shell treats screens of this class.</summary>
    public virtual PopupKind Kind => PopupKind.Ordinary;

    /// <summary>Tells the uses of a pooled screen apart. Its creation belongs to the first; a closed one is in none.</summary>
    internal int Opening => isClosed ? 0 : Math.Max(openings, 1);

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

    /// <summary>
    /// Runs what the opener wanted done on an answer, and closes the screen whether that fails or not. If the actions have closed
    /// it and had it back from its pool for their next question, that one stays.
    /// </summary>
    protected void CloseAfter(params ReadOnlySpan<Action?> actions)
    {
        int answered = openings;
        foreach (var action in actions)
            Guarded.Run(action, $"What follows an answer to {GetType().Name} failed");
        if (openings == answered)
            Hide();
    }

    // Nothing that the last opener set may reach the next one.
    void StartClean()
    {
        if (isClosed)
            ApplyInitialStates();
        asBuilt ??= (blockRaycasts, cancelable, ignoreEscape);
        (blockRaycasts, cancelable, ignoreEscape) = asBuilt.Value;
        isClosed = false;
        _onClose = null;
        openings++;
        OnOpening();
    }

    // In a window the first Escape only leaves the field. A question's field is all there is to leave.
    void LetEscapeThroughFields()
    {
        if (Get<Panel>()?.Skin == QuestionSkin)
            Object.GetAllInChildren<InputField>().ForEach(static field => field.PassesEscape = true);
    }

    // Every window arrives the same way: it fades in and rises a little. It takes input from its first frame.
    void Enter()
    {
        if (!WindowSkins.Contains(Get<Panel>()?.Skin) || Tween.IsRunning(canvasGroup))
            return;
        canvasGroup.FadeIn(EnterSeconds).Eased(Ease.OutCubic);
        // Step by step instead of to a place, so that whoever else moves the screen meanwhile has their way.
        float sunk = 0f;
        Tween.StopAll(this, complete: true);
        Tween.To(EnterRise, 0, EnterSeconds, depth =>
        {
            Rect.AnchoredPosition += new Vector2(0, sunk - depth);
            sunk = depth;
        }).Eased(Ease.OutCubic).On(this);
    }

    SceneObject? LayerOf(Scene_Base scene, ORDER order) => order switch
    {
        ORDER.UI_BOTTOM or ORDER.UI_NORMAL or ORDER.UI_TOP => OrdinaryLayer(scene),
        ORDER.UI_OVER_EFFECT => scene.GetPopupParentOverEffects(),
        ORDER.UI_OVER_RESULT => scene.GetPopupParentOverResult(),
        ORDER.UI_EVENT_HANDLER => scene.GetPopupParentEventHandler(),
        _ => null,
    };

    // A guide lifts the screen that it is about, and what opens over its dialogs lies higher still. They stay there when it is
    // over, and so must what they open in turn.
    SceneObject OrdinaryLayer(Scene_Base scene)
    {
        var over = scene.GetPopupParentTutorialOver();
        var usual = scene.GetPopupParent();
        return Shell.popups.Any(static open => open.Kind.HasFlag(PopupKind.Guide)) || HasScreen(over) ? over
            : Panel_Tutorials.Instance?.HasScope == false && !HasScreen(usual) ? scene.GetPopupParentTutorialUnder()
            : usual;
    }

    bool HasScreen(SceneObject layer) => Shell.popups.Any(open =>
        open != this && (open.Kind & (PopupKind.Notice | PopupKind.Hud)) == 0 && open.Object.Parent == layer);
}
