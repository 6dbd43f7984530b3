namespace Orvane;

// How a screen takes its place among the others.
public abstract partial class UIPopup
{
    const float EnterSeconds = 0.18f;
    const float EnterRise = 8;

    /// <summary>
    /// How far from the edge what stands aside begins: over the quick slots and a window's buttons, in portrait over what a fight
    /// needs, or under the target.
    /// </summary>
    internal const float OverSlots = 134, OverPotions = 216, UnderTarget = 114;

    /// <summary>How far the largest comes from the middle to each side, and from its edge.</summary>
    const float WidthAside = 220, DepthAside = 280;

    const float StepForEach = 8;

    static readonly Skin QuestionSkin = Skin.Parse("modal");
    static readonly Skin[] DeedSkins = [Skin.Parse("main"), Skin.Parse("danger")];
    static readonly Skin[] WindowSkins = [Skin.Parse("window"), QuestionSkin, Skin.Parse("sheet")];

    (bool BlockRaycasts, bool Cancelable, bool IgnoreEscape)? asBuilt;
    int openings;
    PopupKind marks;

    /// <summary>Each that stands aside has a step of its own, so that the others look out.</summary>
    int? step;

    /// <summary>How the shell treats screens of this class.</summary>
    public virtual PopupKind Kind => PopupKind.Ordinary;

    /// <summary>Keeps the player from moving and touching the world.</summary>
    internal bool BlocksControl => blockRaycasts && !Is(PopupKind.LeavesControl);

    /// <summary>It asks one thing, which its main button does.</summary>
    internal bool IsQuestion => Get<Panel>()?.Skin == QuestionSkin;

    /// <summary>It opened by itself a moment ago, and the player cannot have meant it.</summary>
    internal bool IsTooNew => Get<Unsolicited>() is { IsActive: true, IsTooNew: true };

    /// <summary>The edge to which it keeps, since play goes on beside it. Null for all others.</summary>
    internal Spot? Aside { get; private set; }

    bool InterruptsGuide => Panel_Tutorials.IsRunning && Is(PopupKind.Unsolicited) && !Is(PopupKind.LeavesControl);

    /// <summary>Where it is drawn: its layer, and its place there. What lies in front has more.</summary>
    internal (int Layer, int Place) Depth => (Object.Parent?.SiblingIndex ?? 0, Object.SiblingIndex);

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
        if (order == ORDER.UI_BOTTOM)
            Object.MoveToFirst();
        else
            Object.MoveToLast();
        FollowKind();
        SetActive(true);
    }

    /// <summary>Any of these holds for the class, or for this opening.</summary>
    public bool Is(PopupKind kind) => ((Kind | marks) & kind) != 0;

    /// <summary>
    /// For an opener that knows more than the class: what opens by itself now is opened by the player another time. A screen from a
    /// pool cannot stand aside.
    /// </summary>
    public void Mark(PopupKind kind)
    {
        marks = kind;
        FollowKind();
        // It took its place before this was known, and so under a guide's words.
        if (InterruptsGuide && Shell.scene is { } scene)
            Object.SetParent(scene.GetPopupParentTutorialOver());
    }

    /// <summary>The player could not get at the other, or not at all of it.</summary>
    internal bool Covers(UIPopup other) => !LetsPointerThrough && Depth.CompareTo(other.Depth) > 0
        && (Get<Backdrop>() is { Enabled: true } || Rect.World.Overlaps(other.Rect.World));

    /// <summary>For what is said in passing: whatever stands aside in sight stays in front.</summary>
    internal void LeaveQuestionsInFront() => Object.SiblingIndex = Shell.popups
        .Where(open => open.Aside != null && open.Object.Parent == Object.Parent
            && !Shell.popups.Any(other => other != this && other.Aside == null && other.Covers(open)))
        .Select(static question => question.Object.SiblingIndex)
        .Append(Object.SiblingIndex)
        .Min();

    /// <summary>For a screen that has come to light or says something else: until that can have been seen, no press counts.</summary>
    internal void BecomeNew() => Get<Unsolicited>()?.StartAgain();

    /// <summary>It may come in the middle of a line, which then goes on.</summary>
    internal void LeaveTyping()
    {
        if (Focus.IsTyping && !HoldsTypedLine)
            Mark(PopupKind.Unsolicited);
    }

    /// <summary>Whoever changes <see cref="Kind"/> while the screen is open calls it again.</summary>
    protected void FollowKind()
    {
        bool isUnsolicited = Is(PopupKind.Unsolicited);
        if (isUnsolicited)
            Object.GetOrAdd<Unsolicited>().BeforePress = ComeToLight;
        Get<Unsolicited>()?.Enabled = isUnsolicited;
        if (isUnsolicited && Is(PopupKind.LeavesControl) && Get<Backdrop>() is { } veil)
        {
            veil.Enabled = false;
            StandAside();
        }
    }

    void StandAside()
    {
        Aside ??= FreeEdge();
        step ??= Enumerable.Range(0, Shell.popups.Count + 1).First(static free => !Shell.popups.Any(open => open.step == free));
        float further = step.Value * StepForEach;
        var box = Object.Box;
        (box.At, box.Margin) = Aside == Spot.Bottom
            ? (Spot.Bottom, new Edges(12, 12, (SuperLayoutElement.landscape ? OverSlots : OverPotions) + further, 12))
            : (Spot.Top, new Edges(UnderTarget + further, 12, 12, 12));
        (box.Padding, box.Gap) = SuperLayoutElement.landscape
            ? (new Edges(12, 16, 14, 16), 8)
            : (new Edges(8, 12, 10, 12), 6);
    }

    /// <summary>The usual one, unless what the player watches lies there.</summary>
    static Spot FreeEdge()
    {
        var window = Stage.Current.Window.Size;
        float scale = Canvas.ScaleFor(window);
        var watched = FindWatched();
        bool isLow = SuperLayoutElement.landscape;
        float distance = isLow ? watched.Center.Y : window.Y - watched.Center.Y;
        bool isBeside = Math.Abs(watched.Center.X - window.X / 2) > watched.Width / 2 + WidthAside * scale;
        return isLow == (isBeside || distance > DepthAside * scale) ? Spot.Bottom : Spot.Top;
    }

    /// <summary>The line that is typed, or else the player's figure, which comes near the edges at a map's end.</summary>
    static Rect FindWatched()
    {
        if (Focus.Current.Holder is not InputField field)
            return Scene_Game.Get()?.PlayerInWindow ?? Engine.Rect.Around(Stage.Current.Window.Size / 2, default);
        var line = field.CaretInWindow;
        return field.Rect.World with { Y = line.Y, Height = line.Height };
    }

    /// <summary>
    /// Of what others cover in part, only that part can have been read. So the first press brings it to the front, and is no answer.
    /// </summary>
    void ComeToLight()
    {
        if (!Is(PopupKind.LeavesControl) || !Shell.popups.Any(open => open.Covers(this)))
            return;
        Object.SetParent(Shell.ScreenInTheWay!.Object.Parent);
        Object.MoveToLast();
        BecomeNew();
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
        marks = PopupKind.Ordinary;
        (Aside, step) = (null, null);
        openings++;
        OnOpening();
    }

    // In a window the first Escape only leaves the field. A question's field is all there is to leave.
    void LetEscapeThroughFields()
    {
        if (IsQuestion)
            Object.GetAllInChildren<InputField>().ForEach(static field => field.PassesEscape = true);
    }

    // A window's main button beside another is a decision. A notice has only the one, and may go unread.
    void GuardAnswers()
    {
        foreach (var button in Object.GetAllInChildren<Pressable>())
        {
            // A question comes up over the button that opened it, and a double click's second half is no answer.
            button.SeenOnly |= IsQuestion;
            if (DeedSkins.Contains(button.Get<Panel>()?.Skin))
                button.Deliberate |= button.Object.Parent!.Children.ToArray().Count(static beside => beside.Get<Button>() != null) > 1;
        }
    }

    /// <summary>Every window arrives the same way: it fades in and rises a little. It takes input from its first frame.</summary>
    protected virtual void Arrive()
    {
        if (!WindowSkins.Contains(Get<Panel>()?.Skin) || Tween.IsRunning(canvasGroup))
            return;
        canvasGroup.FadeIn(EnterSeconds).Eased(Ease.OutCubic);
        // Step by step instead of to a place, so that whoever else moves the screen meanwhile has their way.
        float sunk = 0f;
        Tween.To(EnterRise, 0, EnterSeconds, depth =>
        {
            Rect.AnchoredPosition += new Vector2(0, sunk - depth);
            sunk = depth;
        }).Eased(Ease.OutCubic).On(this);
    }

    SceneObject? LayerOf(Scene_Base scene, ORDER order) => order switch
    {
        ORDER.UI_BOTTOM or ORDER.UI_NORMAL or ORDER.UI_TOP or ORDER.UI_EVENT_HANDLER => OrdinaryLayer(scene),
        ORDER.UI_OVER_EFFECT => scene.GetPopupParentOverEffects(),
        ORDER.UI_OVER_RESULT => scene.GetPopupParentOverResult(),
        _ => null,
    };

    // A guide lifts the screen that it is about, and what opens over its dialogs lies higher still, as does what interrupts it.
    // They stay there when it is over, and so must what they open in turn.
    SceneObject OrdinaryLayer(Scene_Base scene)
    {
        var over = scene.GetPopupParentTutorialOver();
        var usual = scene.GetPopupParent();
        return InterruptsGuide || Shell.popups.Any(static open => open.Is(PopupKind.Guide)) || HasScreen(over) ? over
            : Panel_Tutorials.Instance?.HasScope == false && !HasScreen(usual) ? scene.GetPopupParentTutorialUnder()
            : usual;
    }

    bool HasScreen(SceneObject layer) => Shell.popups.Any(open =>
        open != this && !open.Is(PopupKind.Notice | PopupKind.Hud) && open.Object.Parent == layer);
}
