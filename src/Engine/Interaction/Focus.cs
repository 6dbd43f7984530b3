namespace Orvane.Engine;

/// <summary>
/// Which control has the keyboard. A key that the screens use is taken, so that the game no longer sees it pressed.
/// </summary>
public sealed class Focus
{
    /// <summary>To the arrows, a step to the side counts this many times as far as one ahead.</summary>
    const float SidewaysCost = 3;

    Key lastKey;

    /// <summary>What the last key press was for, while it stays in sight.</summary>
    Pressable? pressed;

    bool leftShift, rightShift, control;

    /// <summary>The key that repeats was pressed in the game, and is held for that.</summary>
    bool isGameKey;

    /// <summary>A veil that will pass lies over the holder, which keeps the keyboard until then.</summary>
    bool isHeldUp;

    string? echo;

    /// <summary>The line over which a window has opened.</summary>
    InputField? interrupted;

    public static Focus Current => Stage.Local<Focus>();

    /// <summary>Letters go into a field: whoever asks for held keys should not act on them.</summary>
    public static bool IsTyping => Current.Holder is InputField;

    public Control? Holder { get; private set; }

    /// <summary>The focus came by the keyboard, and so shows its ring and answers to Enter, Space and the arrows.</summary>
    public bool IsVisible { get; private set; }

    internal Haste Haste { get; } = new();

    /// <summary>When a key last set a control off. Whoever then uses the pointer does not just press on with it.</summary>
    internal double PressedAt { get; private set; } = double.NegativeInfinity;

    /// <summary>The veil of the topmost modal window.</summary>
    public static Backdrop? Modal =>
        Picker.Topmost(0, static (component, _) => component is Backdrop { Opening: null }) as Backdrop;

    /// <summary>The window that the keyboard moves in: the holder's, or else the topmost.</summary>
    SceneObject? Scope => ScopeAround(Holder) ?? Picker.Topmost(0, static (component, _) => IsScope(component))?.Object;

    public void Give(Control? next, bool visibly = false)
    {
        IsVisible = visibly && next != null;
        if (next == Holder || next is { IsUsable: false })
            return;
        var former = Holder;
        Holder = next;
        former?.OnFocusMoved(false);
        if (next == null || Holder != next)
            return;

        next.OnFocusMoved(true);
        for (var above = next.Object.Parent; visibly && above != null; above = above.Parent)
            above.Get<ScrollView>()?.Reveal(next.Rect);
    }

    /// <summary>
    /// Takes the keyboard from a control that was disabled or now lies under a veil, but no line from whoever types. Once the veil
    /// has gone, the line has it back.
    /// </summary>
    internal void Check()
    {
        isHeldUp = false;
        if (pressed is { IsActive: false })
            pressed = null;
        if (interrupted is { } line && (!line.IsUsable || TopOver(line) == line))
        {
            interrupted = null;
            if (Holder == null && line.IsUsable)
                line.TakeFocus();
        }

        if (Holder == null)
            return;
        var top = TopOver(Holder);
        isHeldUp = top is Backdrop { Passing: true } && (IsVisible || IsTyping);
        if (Holder.IsUsable && (top == Holder || isHeldUp))
            return;
        interrupted = Holder as InputField;
        Give(null);
    }

    /// <summary>A field has taken a half-made syllable as typed. Some input methods send it once more, a moment later.</summary>
    internal void ExpectEcho(string syllable) => echo = syllable;

    internal void Handle(InputEvent happened)
    {
        bool isEcho = happened.Kind == InputKind.Text && happened.Text == echo;
        if (happened.Text != "" || happened.Kind == InputKind.KeyDown)
            echo = null;
        if (happened.Kind is InputKind.KeyDown or InputKind.KeyUp)
            isGameKey = happened.IsRepeat && Input.Current.IsHeld(happened.Key);
        if (isEcho || (isGameKey && happened.Kind is InputKind.KeyDown or InputKind.Text))
            return;

        bool isDown = happened.Kind == InputKind.KeyDown;
        if (isDown && !happened.IsRepeat)
        {
            Haste.Press(isAgain: happened.Key == lastKey);
            lastKey = happened.Key;
        }
        if (happened.Kind is InputKind.Text or InputKind.Composition)
            (Holder as InputField)?.OnText(happened);
        else if (happened.Key == Key.LeftShift)
            leftShift = isDown;
        else if (happened.Key == Key.RightShift)
            rightShift = isDown;
        else if (happened.Key == Key.Control)
            control = isDown;
        else if (isDown && (IsBlocked(happened.Key) || Uses(new KeyStroke(happened.Key, leftShift || rightShift, control, happened.IsRepeat))))
            Input.Current.TakePress(happened.Key);
    }

    /// <param name="field">Where Enter ended a line, if it did: then it is that window which is meant.</param>
    /// <returns>Whether the window has a default button. One that came by itself has none.</returns>
    internal bool PressDefault(InputField? field = null)
    {
        var window = ScopeAround(field);
        if (window == null)
        {
            var top = Picker.Topmost(
                0, static (component, _) => IsScope(component) && component is not FocusScope { PassesEnter: true });
            window = top == null || Unsolicited.IsOn(top.Object) ? null : top.Object;
        }
        var button = WithinReach(window?.GetAllInChildren<Button>() ?? [])
            .FindLast(static candidate => candidate is { Default: true, IsUsable: true });
        if (button != null)
            Press(button);
        return button != null;
    }

    /// <summary>The pointer was used since, so the next key press does not go on with the last ones.</summary>
    internal void EndRun() => lastKey = Key.None;

    /// <summary>Does what the key that has gone down does to a control, which may be <see cref="Pressable.Deliberate"/>.</summary>
    /// <param name="isDeliberate">It is so to this key, whatever it is to others.</param>
    public void Press(Pressable control, bool isDeliberate = false)
    {
        if (control != pressed)
            Haste.SomethingCameUp();
        pressed = control;
        if ((isDeliberate || control.Deliberate) && Haste.IsBlind)
            return;
        Haste.TakeAsSeen();
        PressedAt = Time.Unscaled;
        control.Press();
        // An answer that is gone has made room for others, which are still to be read.
        if (control is { Deliberate: true, IsActive: true })
            Haste.EndRhythm();
    }

    /// <summary>The control itself, or the veil that lies over it.</summary>
    static Component? TopOver(Control control) => Picker.Topmost(control, static (component, covered) =>
        component == covered || (component is Backdrop veil && veil.Covers(covered.Rect.World.Center)
            && !(covered is InputField && Unsolicited.IsOn(veil.Object))));

    static SceneObject? ScopeAround(Control? control)
    {
        var around = control?.Object;
        while (around != null && !around.Components.ToArray().Any(IsScopeOrUnsolicited))
            around = around.Parent;
        return around;
    }

    static bool IsScope(Component component) => component is Backdrop { Opening: null } or FocusScope { Keys: true };

    static bool IsScopeOrUnsolicited(Component component) => IsScope(component) || component is Unsolicited { IsActive: true };

    static List<Control> StopsOf(SceneObject? scope) => WithinReach(
        scope?.GetAllInChildren<Control>().FindAll(static stop => stop is { Focusable: true, IsUsable: true }) ?? []);

    /// <summary>A veil with an opening leaves only what lies in that, until a window opens over it.</summary>
    static List<T> WithinReach<T>(List<T> controls) where T : Control
    {
        if (Picker.Topmost(0, static (component, _) => component is Backdrop) is Backdrop { Opening: not null } veil)
            controls.RemoveAll(control => veil.Covers(control.Rect.World.Center));
        return controls;
    }

    bool Uses(KeyStroke stroke) => Holder?.OnKey(stroke) == true || stroke.Key switch
    {
        Key.Tab => Step(stroke.Shift ? -1 : 1, stroke.Control),
        Key.Left => Steer(-Vector2.UnitX),
        Key.Right => Steer(Vector2.UnitX),
        Key.Up => Steer(Vector2.UnitY),
        Key.Down => Steer(-Vector2.UnitY),
        Key.PageUp or Key.PageDown or Key.Home or Key.End => Page(stroke.Key),
        Key.Enter => !stroke.IsRepeat && PressDefault(),
        _ => false,
    };

    /// <summary>Meanwhile a text can be typed on, but no key sets anything off or leads away.</summary>
    bool IsBlocked(Key key) => isHeldUp
        && key is Key.Enter or Key.Space or Key.Escape or Key.Tab or Key.Left or Key.Right or Key.Up or Key.Down;

    /// <param name="isMeant">Also leads into a window that came by itself. Without it, the keys of a fight would answer there.</param>
    bool Step(int direction, bool isMeant = false)
    {
        var scope = Holder == null && isMeant
            ? Picker.Topmost(0, static (component, _) => IsScopeOrUnsolicited(component))?.Object
            : Scope;
        var stops = StopsOf(scope);
        if (stops.Count == 0 || Unsolicited.IsTooNewAt(scope) || (Holder == null && !isMeant && Unsolicited.IsOn(scope!)))
            return false;

        // Tab leaves a list at once, however long it is: its rows are for the arrows.
        if (Holder?.Object.Parent?.GetInParents<IRepeater>() is Component list)
            stops.RemoveAll(stop => stop != Holder && stop.Object.IsWithin(list.Object));
        int place = Holder == null ? -1 : stops.IndexOf(Holder);
        int next = place < 0 ? Math.Min(direction, 0) : place + direction;
        Give(stops[(next + stops.Count) % stops.Count], visibly: true);
        return true;
    }

    /// <summary>Turns the view that the keyboard is in, or else the last one of the window that has more to show.</summary>
    bool Page(Key key)
    {
        var views = Scope?.GetAllInChildren<ScrollView>().FindAll(view => view.IsActive && view.Range != default) ?? [];
        var turned = views.FindLast(view => Holder?.Object.IsWithin(view.Object) == true) ?? views.LastOrDefault();
        turned?.OnPageKey(key);
        return turned != null;
    }

    /// <summary>Beside a window that is not modal the arrows still walk, until Tab has brought the ring up.</summary>
    bool Steer(Vector2 direction) => (IsVisible || Modal != null) && MoveRing(direction);

    bool MoveRing(Vector2 direction)
    {
        if (Holder == null)
            return Step(1);

        var from = Holder.Rect.World;

        // A view's next row may be scrolled out of sight, behind the button that stands below the view.
        var view = Holder.Object.GetInParents<ScrollView>();
        bool runsThatWay = direction.X != 0 ? view?.Horizontal == true : view?.Vertical == true;
        Give(Nearest(runsThatWay ? view!.Object : null) ?? Nearest(Scope) ?? Holder, visibly: true);
        return true;

        Control? Nearest(SceneObject? within) => StopsOf(within).Where(stop => float.IsFinite(Cost(stop))).MinBy(Cost);

        float Cost(Control stop)
        {
            var to = stop.Rect.World;
            var way = to.Center - from.Center;
            var along = Vector2.Abs(direction);
            var across = Vector2.One - Vector2.Abs(direction);
            var apart = Vector2.Abs(way) - (to.Size + from.Size) / 2;
            bool liesAhead = Vector2.Dot(way, direction) > 0 && Vector2.Dot(apart, along) > -1;
            return liesAhead
                ? way.Length() / SidewaysCost + Vector2.Dot(Vector2.Max(apart, Vector2.Zero), along + across * SidewaysCost)
                : float.PositiveInfinity;
        }
    }
}
