namespace Orvane.Engine;

/// <summary>
/// Turns the mouse and the fingers into hovers, presses, clicks, drags and drops on the canvases, and hands keys to the focus.
/// </summary>
public sealed class Pointers
{
    /// <summary>In points: a press that strays no further is still a click.</summary>
    const float DragThreshold = 6;

    /// <summary>In points: taps on one spot stray as far as this.</summary>
    const float SpotSize = 24;

    const double DoubleClickSeconds = 0.4;

    readonly Stage stage = Stage.Current;
    readonly Dictionary<int, PointerEvent> pointers = [];
    readonly List<SceneObject> picked = [];

    public Pointers() => stage.Each(FramePhase.Input, Run);

    float Threshold => DragThreshold * Canvas.ScaleFor(stage.Window.Size);

    /// <summary>Whether something on a canvas, or a veil, would stop a pointer at this place of the window.</summary>
    public static bool IsOverUI(Vector2 pixel) => Stage.Local<Pointers>().Pick(pixel) is not (null, null);

    /// <summary>Whether the pointer's last press began on a canvas. It stays so through the frame of the release.</summary>
    public static bool IsTakenByUI(int pointer) =>
        Stage.Local<Pointers>().pointers.GetValueOrDefault(pointer)?.IsHeldByUI == true;

    /// <summary>Whether a press that may yet become a click has begun inside an object, which should not change under it.</summary>
    public static bool IsClicking(SceneObject root)
    {
        foreach (var pointer in Stage.Local<Pointers>().pointers.Values)
        {
            if (pointer.IsDown && pointer.Clicked.Exists() && pointer.Clicked.IsWithin(root))
                return true;
        }
        return false;
    }

    /// <summary>A show has ended. Whoever merely presses on, at that place or that key, has not read what it led to.</summary>
    /// <param name="secondsInSight">That could be read for so long before anything could be pressed.</param>
    public static void DistrustHaste(double secondsInSight)
    {
        var all = Stage.Local<Pointers>();
        foreach (var pointer in all.pointers.Values)
        {
            all.LookUnder(pointer);
            pointer.Haste.SomethingCameUp(secondsInSight);
        }
        Focus.Current.Haste.SomethingCameUp(secondsInSight);
    }

    /// <summary>All that would stop a pointer at this place, the topmost first.</summary>
    public static List<SceneObject> AllAt(Vector2 pixel)
    {
        List<SceneObject> found = [];
        Picker.Pick(pixel, found, int.MaxValue);
        return found;
    }

    (SceneObject? Target, Backdrop? Beside) Pick(Vector2 pixel)
    {
        picked.Clear();
        var veil = Picker.Pick(pixel, picked, most: 1);
        return (picked.Count > 0 ? picked[0] : null, veil);
    }

    void Run()
    {
        var focus = Focus.Current;
        focus.Check();
        foreach (var happened in stage.Input.Events)
        {
            if (happened.Kind is InputKind.KeyDown or InputKind.KeyUp or InputKind.Text or InputKind.Composition)
                focus.Handle(happened);
            else
                Handle(happened);
        }

        // Things move under a pointer that rests.
        foreach (var finger in pointers.Values)
        {
            if (finger is { IsDown: false, Id: not InputEvent.Mouse })
                LookUnder(finger);
        }
        if (pointers.TryGetValue(InputEvent.Mouse, out var mouse))
        {
            Hover(mouse, LookUnder(mouse).Target);
            var control = (mouse.IsDragging ? mouse.Dragged : mouse.Over)?.GetInParents<Control>();
            stage.Window.Cursor = control is { IsUsable: true } ? control.Cursor : CursorShape.Arrow;
        }
    }

    /// <summary>Also notes when something else has come up where the pointer pressed before.</summary>
    (SceneObject? Target, Backdrop? Beside) LookUnder(PointerEvent pointer, float moved = 0)
    {
        var (target, beside) = Pick(pointer.Position);
        if (pointer.AimAt(target, beside) && moved < Threshold && IsWhereItPressed(pointer))
            pointer.Haste.SomethingCameUp();
        return (target, beside);
    }

    bool IsWhereItPressed(PointerEvent pointer) =>
        Vector2.Distance(pointer.Position, pointer.PressPosition) < SpotSize * Canvas.ScaleFor(stage.Window.Size);

    void Handle(InputEvent happened)
    {
        if (!pointers.TryGetValue(happened.Pointer, out var pointer))
            pointers[happened.Pointer] = pointer = new PointerEvent { Id = happened.Pointer, Position = happened.Position };
        pointer.Delta = happened.Position - pointer.Position;
        pointer.Position = happened.Position;
        pointer.Scroll = happened.Scroll;
        var (target, beside) = LookUnder(pointer, pointer.Delta.Length());
        Hover(pointer, target);
        switch (happened.Kind)
        {
            case InputKind.PointerDown when !pointer.IsDown:
                Press(pointer, beside);
                break;
            case InputKind.PointerMove when pointer.IsDown:
                Drag(pointer);
                break;
            case InputKind.PointerUp when pointer.IsDown:
                Release(pointer, beside);
                break;
            case InputKind.Wheel:
                Turn(pointer);
                break;
        }
    }

    static void Hover(PointerEvent pointer, SceneObject? target)
    {
        pointer.Over = target;
        var hovered = pointer.Hovered;
        for (int i = hovered.Count - 1; i >= 0; i--)
        {
            if (target?.IsWithin(hovered[i]) == true)
                continue;
            pointer.Send<IHoverHandler>(hovered[i], static (handler, _) => handler.OnHoverChanged(false));
            hovered.RemoveAt(i);
        }

        for (; target != null && !hovered.Contains(target); target = target.Parent)
        {
            hovered.Add(target);
            pointer.Send<IHoverHandler>(target, static (handler, _) => handler.OnHoverChanged(true));
        }
    }

    void Press(PointerEvent pointer, Backdrop? beside)
    {
        var target = pointer.Over;
        bool isAgain = Time.Unscaled - pointer.PressedAt < DoubleClickSeconds
            && Vector2.Distance(pointer.Position, pointer.PressPosition) < Threshold;
        pointer.ClickCount = isAgain ? pointer.ClickCount + 1 : 1;
        pointer.FollowPress(IsWhereItPressed(pointer) && pointer.PressedAt > Focus.Current.PressedAt);
        if (!pointer.IsHasty)
            Focus.Current.EndRun();
        pointer.PressedAt = Time.Unscaled;
        pointer.PressPosition = pointer.Position;
        pointer.IsDown = true;
        pointer.IsHeldByUI = target != null || beside != null;
        if (!Unsolicited.TakesPressAt(target ?? beside?.Object))
        {
            pointer.PressedBeside = null;
            pointer.Pressed = pointer.Clicked = pointer.Dragged = null;
            return;
        }
        pointer.PressedBeside = beside;
        pointer.Pressed = PointerEvent.Nearest<IPointerUpHandler>(target);
        pointer.Clicked = PointerEvent.Nearest<IPointerClickHandler>(target);
        pointer.Dragged = PointerEvent.Nearest<IDragHandler>(target);

        // An answer in passing leaves the line to whoever types.
        var control = target?.GetInParents<Control>() is { Focusable: true, IsUsable: true } pressed ? pressed : null;
        if (control is InputField || !Unsolicited.InterruptsTyping(target))
            Focus.Current.Give(control);
        pointer.SendToNearest<IPointerDownHandler>(static (handler, e) => handler.OnPointerDown(e));
        pointer.Send<IPotentialDragHandler>(pointer.Dragged, static (handler, e) => handler.OnPotentialDrag(e));
    }

    void Drag(PointerEvent pointer)
    {
        if (!pointer.Dragged.Exists())
            return;
        if (!pointer.IsDragging)
        {
            bool mayBeClick = pointer.Dragged.Get<IDragHandler>() is not { FollowsAtOnce: true };
            if (mayBeClick && Vector2.Distance(pointer.Position, pointer.PressPosition) < Threshold)
                return;
            pointer.IsDragging = true;
            pointer.Clicked = null;
            pointer.Delta = pointer.Position - pointer.PressPosition;
            pointer.Send<IDragHandler>(pointer.Dragged, static (handler, e) => handler.OnBeginDrag(e));
            if (pointer.Pressed != pointer.Dragged)
                ReleasePointer(pointer);
        }

        pointer.Send<IDragHandler>(pointer.Dragged, static (handler, e) => handler.OnDrag(e));
    }

    void Release(PointerEvent pointer, Backdrop? beside)
    {
        // When the window loses the focus the press is ended for the player, who meant no click by it.
        bool isMeant = stage.Window.HasFocus;
        pointer.IsDown = false;
        ReleasePointer(pointer);
        if (isMeant && pointer.Clicked != null && pointer.Clicked == PointerEvent.Nearest<IPointerClickHandler>(pointer.Over))
            pointer.Send<IPointerClickHandler>(pointer.Clicked, static (handler, e) => handler.OnPointerClick(e));
        if (pointer.IsDragging && isMeant)
            pointer.SendToNearest<IDropHandler>(static (handler, e) => handler.OnDrop(e));
        if (pointer.IsDragging)
            pointer.Send<IDragHandler>(pointer.Dragged, static (handler, e) => handler.OnEndDrag(e));

        pointer.IsDragging = false;
        pointer.Dragged = null;
        pointer.Clicked = null;
        if (pointer.Id != InputEvent.Mouse)
            Hover(pointer, null);
        if (isMeant && !pointer.IsUnseen && beside != null && beside == pointer.PressedBeside)
            beside.ClickOutside?.Invoke();
    }

    static void ReleasePointer(PointerEvent pointer)
    {
        pointer.Send<IPointerUpHandler>(pointer.Pressed, static (handler, e) => handler.OnPointerUp(e));
        pointer.Pressed = null;
    }

    static void Turn(PointerEvent pointer)
    {
        var target = PointerEvent.Nearest<IWheelHandler>(pointer.Over);
        while (target != null && !target.Get<IWheelHandler>()!.OnWheel(pointer))
            target = PointerEvent.Nearest<IWheelHandler>(target.Parent);
    }
}
