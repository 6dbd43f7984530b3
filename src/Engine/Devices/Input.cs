using System.Runtime.InteropServices;

namespace Orvane.Engine;

/// <summary>
/// What the player does: the events of this frame in order, and the state of keys and touches that they add up to.
/// </summary>
public sealed class Input
{
    readonly Queue<InputEvent> posted = new();
    readonly List<InputEvent> events = [];
    readonly List<Touch> touches = [];
    readonly HashSet<Key> held = [], pressed = [];

    public static Input Current => Stage.Current.Input;

    public ReadOnlySpan<InputEvent> Events => CollectionsMarshal.AsSpan(events);

    public ReadOnlySpan<Touch> Touches => CollectionsMarshal.AsSpan(touches);

    /// <summary>Where the mouse is, or where a finger came down or went up since it last moved.</summary>
    public Vector2 MousePosition { get; private set; }

    /// <summary>Notches that the wheel turned in this frame.</summary>
    public Vector2 Scroll { get; private set; }

    public bool Shift => IsHeld(Key.LeftShift) || IsHeld(Key.RightShift);

    /// <summary>Where the arrow keys and W, A, S, D point: -1, 0 or 1 on each axis.</summary>
    public Vector2 Axes => new(Held(Key.Right, Key.D) - Held(Key.Left, Key.A), Held(Key.Up, Key.W) - Held(Key.Down, Key.S));

    public bool IsHeld(Key key) => held.Contains(key);

    public bool WasPressed(Key key) => pressed.Contains(key);

    /// <summary>Takes a key press for oneself: to those who ask later, the key was not pressed and is not held.</summary>
    public bool TakePress(Key key)
    {
        held.Remove(key);
        return pressed.Remove(key);
    }

    /// <summary>Hands in an event; it counts from the next frame on.</summary>
    public void Post(InputEvent happened) => posted.Enqueue(happened);

    internal void BeginFrame()
    {
        events.Clear();
        pressed.Clear();
        Scroll = default;
        touches.RemoveAll(static touch => touch.Phase == TouchPhase.Ended);
        foreach (ref var touch in CollectionsMarshal.AsSpan(touches))
            touch = touch with { Phase = TouchPhase.Stationary, Delta = default };

        while (posted.TryPeek(out var next) && !HasToWait(next))
        {
            Apply(next);
            events.Add(posted.Dequeue());
        }
    }

    /// <summary>A window without focus is told of no release, so its keys would stay held for ever.</summary>
    internal void ReleaseAll()
    {
        foreach (var key in held)
            Post(InputEvent.KeyUp(key));
        foreach (var touch in touches)
            Post(InputEvent.Up(touch.Position, touch.Id));
    }

    /// <summary>A touch shows one phase a frame, so the second half of a very quick tap is kept for the next.</summary>
    bool HasToWait(InputEvent next) => IndexOf(next.Pointer) is >= 0 and var index
        && (next.Kind, touches[index].Phase)
            is (InputKind.PointerUp, TouchPhase.Began) or (InputKind.PointerDown, TouchPhase.Ended);

    void Apply(InputEvent happened)
    {
        switch (happened.Kind)
        {
            case InputKind.KeyDown when !happened.IsRepeat && held.Add(happened.Key):
                pressed.Add(happened.Key);
                break;
            case InputKind.KeyUp:
                held.Remove(happened.Key);
                break;
            case InputKind.Wheel:
                MousePosition = happened.Position;
                Scroll += happened.Scroll;
                break;
            case InputKind.PointerDown or InputKind.PointerMove or InputKind.PointerUp:
                ApplyPointer(happened);
                break;
        }
    }

    void ApplyPointer(InputEvent happened)
    {
        if (happened.Pointer == InputEvent.Mouse || happened.Kind != InputKind.PointerMove)
            MousePosition = happened.Position;

        int index = IndexOf(happened.Pointer);
        if (index < 0)
        {
            if (happened.Kind == InputKind.PointerDown)
                touches.Add(new Touch(happened.Pointer, TouchPhase.Began, happened.Position, default));
        }
        else if (touches[index] is { Phase: not TouchPhase.Ended } touch)
        {
            var phase = happened.Kind == InputKind.PointerUp ? TouchPhase.Ended
                : touch.Phase == TouchPhase.Began ? TouchPhase.Began
                : TouchPhase.Moved;
            touches[index] = new Touch(touch.Id, phase, happened.Position, touch.Delta + happened.Position - touch.Position);
        }
    }

    int IndexOf(int pointer)
    {
        for (int i = 0; i < touches.Count; i++)
        {
            if (touches[i].Id == pointer)
                return i;
        }

        return -1;
    }

    int Held(Key one, Key other) => IsHeld(one) || IsHeld(other) ? 1 : 0;
}
