namespace Orvane.Engine;

/// <summary>
/// The mouse or one finger, as handlers see it. Places are window pixels. Pooled; do not keep a reference.
/// </summary>
public sealed class PointerEvent
{
    public int Id { get; init; }

    public Vector2 Position { get; set; }

    /// <summary>Since the last event.</summary>
    public Vector2 Delta { get; set; }

    public Vector2 PressPosition { get; set; }

    /// <summary>Notches of the wheel; up and right are positive.</summary>
    public Vector2 Scroll { get; set; }

    /// <summary>2 for the second press of a double click, and so on.</summary>
    public int ClickCount { get; internal set; }

    /// <summary>The press was meant for what had been at this place before.</summary>
    public bool IsHasty { get; private set; }

    /// <summary>Something else came up at this place only a moment before the press.</summary>
    internal bool IsUnseen { get; private set; }

    /// <summary>The topmost object under the pointer.</summary>
    public SceneObject? Over { get; internal set; }

    /// <summary>The object that is being dragged, or would be if the pointer moved on.</summary>
    public SceneObject? Dragged { get; internal set; }

    public bool IsDragging { get; internal set; }

    internal bool IsDown { get; set; }

    /// <summary>The press began on something of a canvas.</summary>
    internal bool IsHeldByUI { get; set; }

    internal SceneObject? Pressed { get; set; }

    internal SceneObject? Clicked { get; set; }

    internal Backdrop? PressedBeside { get; set; }

    internal double PressedAt { get; set; } = double.NegativeInfinity;

    internal Haste Haste { get; } = new();

    SceneObject? Aim { get; set; }

    internal List<SceneObject> Hovered { get; } = [];

    /// <summary>The pointer's place in an object's own units.</summary>
    public Vector2 In(SceneObject target) => target.ToLocal(Position);

    /// <summary>This press will not end in a click.</summary>
    public void CancelClick() => Clicked = null;

    /// <param name="isAgain">It pressed at this place before.</param>
    internal void FollowPress(bool isAgain)
    {
        Haste.Press(isAgain);
        IsUnseen = isAgain && Haste.IsUnseen;
        IsHasty = IsUnseen || (isAgain && Haste.IsBlind);
        if (!IsHasty)
            Haste.TakeAsSeen();
    }

    /// <returns>Whether a click would now reach something else. A veil that will pass changes nothing.</returns>
    internal bool AimAt(SceneObject? target, Backdrop? beside)
    {
        var former = Aim;
        if ((beside ?? target?.GetInParents<Backdrop>()) is not { Passing: true })
            Aim = Nearest<IPointerClickHandler>(target) ?? beside?.Object;
        return Aim != former;
    }

    /// <summary>Hands the event to every handler of a kind above an object, the nearest first.</summary>
    public void PassUp<T>(SceneObject from, Action<T, PointerEvent> call) where T : class
    {
        for (var above = from.Parent; above != null; above = above.Parent)
            Send(above, call);
    }

    /// <summary>At the press: leaves a drag to the next one above. Without one, a press that strays is still a click.</summary>
    public void DeclineDrag(SceneObject from)
    {
        Dragged = Nearest<IDragHandler>(from.Parent);
        Send<IPotentialDragHandler>(Dragged, static (handler, pointer) => handler.OnPotentialDrag(pointer));
    }

    /// <summary>Gives a drag that is just beginning, with all that follows, to the next one above that can be dragged.</summary>
    /// <returns>False if there is none.</returns>
    public bool HandDragUp(SceneObject from)
    {
        if (Nearest<IDragHandler>(from.Parent) == null)
            return false;
        DeclineDrag(from);
        Send<IDragHandler>(Dragged, static (handler, pointer) => handler.OnBeginDrag(pointer));
        return true;
    }

    internal static SceneObject? Nearest<T>(SceneObject? from) where T : class
    {
        for (; from != null; from = from.Parent)
        {
            foreach (var component in from.Components)
            {
                if (component is T && component.IsActive)
                    return from;
            }
        }

        return null;
    }

    internal void SendToNearest<T>(Action<T, PointerEvent> call) where T : class => Send(Nearest<T>(Over), call);

    /// <summary>A handler that throws is logged; the press must still be ended properly.</summary>
    internal void Send<T>(SceneObject? target, Action<T, PointerEvent> call) where T : class
    {
        if (!target.Exists())
            return;
        using var components = new Snapshot<Component>(target.Components);
        foreach (var component in components)
        {
            try
            {
                if (component is T handler && component.IsActive)
                    call(handler, this);
            }
            catch (Exception error)
            {
                Log.Error($"{component} failed at a pointer event", error);
            }
        }
    }
}
