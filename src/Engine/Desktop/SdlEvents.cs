/*
 * Translates input events and remembers which pointer number belongs to which finger. The owner
 * must keep WindowSize and PixelsPerPoint current, as positions are computed from them;
 * DesktopWindow does so in ReadSize. A null result means the event is no input of ours, and
 * DesktopWindow.Poll then looks at it as a window event.
 */
using SDL;
using static SDL.SDL_EventType;

namespace Orvane.Engine;

/// <summary>Turns the system's input events, in points from the upper left, into ours, in pixels from the lower left.</summary>
sealed class SdlEvents
{
    /// <summary>
    /// Numbers of fingers that are down. A number handed out is either here or in the lifted ones,
    /// which lets a new one be found by counting.
    /// </summary>
    readonly Dictionary<SDL_FingerID, int> fingers = [];

    /// <summary>Where the free numbers were last. A thumb that taps on keeps its own, whatever the other one does.</summary>
    readonly Dictionary<int, Vector2> lifted = [];

    /// <summary>In pixels.</summary>
    public Vector2 WindowSize { get; set; }

    public float PixelsPerPoint { get; set; } = 1;

    public InputEvent? Translate(in SDL_Event happened) => happened.Type switch
    {
        SDL_EVENT_KEY_DOWN or SDL_EVENT_KEY_UP => Translate(happened.key),
        SDL_EVENT_TEXT_INPUT => InputEvent.Typed(happened.text.GetText() ?? ""),
        SDL_EVENT_TEXT_EDITING => InputEvent.Composing(happened.edit.GetText() ?? ""),
        SDL_EVENT_MOUSE_MOTION => InputEvent.Move(ToPixels(happened.motion.x, happened.motion.y)),
        SDL_EVENT_MOUSE_BUTTON_DOWN or SDL_EVENT_MOUSE_BUTTON_UP => Translate(happened.button),
        SDL_EVENT_MOUSE_WHEEL => Translate(happened.wheel),
        SDL_EVENT_FINGER_DOWN or SDL_EVENT_FINGER_MOTION or SDL_EVENT_FINGER_UP or SDL_EVENT_FINGER_CANCELED =>
            Translate(happened.tfinger),
        _ => null,
    };

    static InputEvent? Translate(in SDL_KeyboardEvent happened) => SdlKeys.Translate(happened.key) switch
    {
        Key.None => null,
        var key => happened.down ? InputEvent.KeyDown(key, happened.repeat) : InputEvent.KeyUp(key),
    };

    /// <summary>
    /// The right button becomes a key, so it starts no touch and carries no position.
    /// </summary>
    InputEvent? Translate(in SDL_MouseButtonEvent button) => (button.Button, (bool)button.down) switch
    {
        (SDLButton.SDL_BUTTON_LEFT, true) => InputEvent.Down(ToPixels(button.x, button.y)),
        (SDLButton.SDL_BUTTON_LEFT, false) => InputEvent.Up(ToPixels(button.x, button.y)),
        (SDLButton.SDL_BUTTON_RIGHT, true) => InputEvent.KeyDown(Key.RightMouse),
        (SDLButton.SDL_BUTTON_RIGHT, false) => InputEvent.KeyUp(Key.RightMouse),
        _ => null,
    };

    InputEvent Translate(in SDL_MouseWheelEvent wheel) =>
        InputEvent.Wheel(ToPixels(wheel.mouse_x, wheel.mouse_y), new Vector2(wheel.x, wheel.y));

    InputEvent? Translate(in SDL_TouchFingerEvent finger)
    {
        // Finger coordinates are shares of the window from 0 to 1, so they scale by its size and
        // not by the density.
        var at = new Vector2(finger.x, 1 - finger.y) * WindowSize;
        if (finger.type == SDL_EVENT_FINGER_MOTION)
            return fingers.TryGetValue(finger.fingerID, out int moved) ? InputEvent.Move(at, moved) : null;
        if (finger.type != SDL_EVENT_FINGER_DOWN)
        {
            // A finger whose press was never seen has no number to release.
            if (!fingers.Remove(finger.fingerID, out int freed))
                return null;
            lifted[freed] = at;
            return InputEvent.Up(at, freed);
        }

        // With none free, the numbers in use run from Mouse + 1 without gaps, so the count gives
        // the next. Otherwise the nearest lifted one is reused: with Mouse + 1 last at (100, 100)
        // and Mouse + 2 at (900, 100), a press at (850, 120) gets Mouse + 2.
        int free = lifted.Count == 0
            ? InputEvent.Mouse + fingers.Count + 1
            : lifted.MinBy(number => Vector2.Distance(number.Value, at)).Key;
        lifted.Remove(free);
        fingers[finger.fingerID] = free;
        return InputEvent.Down(at, free);
    }

    /// <summary>
    /// At density 2 in a window 1200 pixels high, the point (50, 100) becomes (100, 1000).
    /// </summary>
    Vector2 ToPixels(float x, float y) => new(x * PixelsPerPoint, WindowSize.Y - y * PixelsPerPoint);
}
