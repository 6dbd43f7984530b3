/*
 * Drains SDL's event queue into the engine's Input and keeps the window's own state up to date.
 * Poll passes an event to FollowWindow first and then to Translate, so a size change is already in
 * effect when later pointer positions are converted. Translate returns null for whatever is not
 * input, and nothing is posted then.
 */
using SDL;
using static SDL.SDL3;
using static SDL.SDL_EventType;

namespace Orvane.Engine;

// From the system's events, in points from the upper left, to ours, in pixels from the lower left.
public sealed unsafe partial class DesktopWindow
{
    /// <summary>
    /// Pointer numbers of the fingers now down; an entry lasts from finger down until up or cancel,
    /// across polls.
    /// </summary>
    readonly Dictionary<SDL_FingerID, int> fingers = [];

    /// <summary>
    /// A density of 0 means SDL could not tell; 1 then keeps positions from collapsing onto one
    /// corner.
    /// </summary>
    float PixelsPerPoint => SDL_GetWindowPixelDensity(Handle) is > 0 and var density ? density : 1;

    public void Poll(Input input)
    {
        SDL_Event happened;
        while (SDL_PollEvent(&happened))
        {
            FollowWindow(happened.Type);
            if (Translate(happened) is { } ours)
                input.Post(ours);
        }
    }

    void FollowWindow(SDL_EventType type)
    {
        switch (type)
        {
            case SDL_EVENT_QUIT or SDL_EVENT_WINDOW_CLOSE_REQUESTED:
                isClosed = true;
                break;
            case SDL_EVENT_WINDOW_FOCUS_GAINED or SDL_EVENT_WINDOW_FOCUS_LOST:
                HasFocus = type == SDL_EVENT_WINDOW_FOCUS_GAINED;
                break;
            case SDL_EVENT_WINDOW_MINIMIZED or SDL_EVENT_WINDOW_RESTORED or SDL_EVENT_WINDOW_MAXIMIZED:
                IsMinimized = type == SDL_EVENT_WINDOW_MINIMIZED;
                break;
            case SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED:
                ReadSize();
                break;
        }
    }

    /// <summary>
    /// A key without a counterpart fails its guard and ends at null. Fingers count only on direct
    /// devices, whose coordinates refer to the window, unlike a trackpad's.
    /// </summary>
    InputEvent? Translate(in SDL_Event happened) => happened.Type switch
    {
        SDL_EVENT_KEY_DOWN or SDL_EVENT_KEY_UP when SdlKeys.Translate(happened.key.key) is not Key.None and var key =>
            happened.key.down ? InputEvent.KeyDown(key, happened.key.repeat) : InputEvent.KeyUp(key),
        SDL_EVENT_TEXT_INPUT => InputEvent.Typed(happened.text.GetText() ?? ""),
        SDL_EVENT_TEXT_EDITING => InputEvent.Composing(happened.edit.GetText() ?? ""),
        SDL_EVENT_MOUSE_MOTION => InputEvent.Move(ToPixels(happened.motion.x, happened.motion.y)),
        SDL_EVENT_MOUSE_BUTTON_DOWN when happened.button.Button == SDLButton.SDL_BUTTON_LEFT =>
            InputEvent.Down(ToPixels(happened.button.x, happened.button.y)),
        SDL_EVENT_MOUSE_BUTTON_UP when happened.button.Button == SDLButton.SDL_BUTTON_LEFT =>
            InputEvent.Up(ToPixels(happened.button.x, happened.button.y)),
        SDL_EVENT_MOUSE_WHEEL =>
            InputEvent.Wheel(ToPixels(happened.wheel.mouse_x, happened.wheel.mouse_y), new Vector2(happened.wheel.x, happened.wheel.y)),
        SDL_EVENT_FINGER_DOWN or SDL_EVENT_FINGER_MOTION or SDL_EVENT_FINGER_UP or SDL_EVENT_FINGER_CANCELED
            when SDL_GetTouchDeviceType(happened.tfinger.touchID) == SDL_TouchDeviceType.SDL_TOUCH_DEVICE_DIRECT =>
            TranslateFinger(happened.tfinger),
        _ => null,
    };

    InputEvent? TranslateFinger(in SDL_TouchFingerEvent finger)
    {
        // SDL gives fingers as shares of the window, not points, so density plays no part: (0.25,
        // 0.25) in 800 by 600 becomes (200, 450).
        var at = new Vector2(finger.x, 1 - finger.y) * Size;
        if (finger.type == SDL_EVENT_FINGER_DOWN)
        {
            // Takes the lowest unused number above the mouse's: with Mouse + 1 and Mouse + 3 down,
            // the next finger gets Mouse + 2.
            int free = InputEvent.Mouse + 1;
            while (fingers.ContainsValue(free))
                free++;
            return InputEvent.Down(at, fingers[finger.fingerID] = free);
        }

        if (finger.type == SDL_EVENT_FINGER_MOTION)
            return fingers.TryGetValue(finger.fingerID, out int moved) ? InputEvent.Move(at, moved) : null;
        // Up and cancel both end here, so a cancelled touch does not stay held.
        return fingers.Remove(finger.fingerID, out int lifted) ? InputEvent.Up(at, lifted) : null;
    }

    Vector2 ToPixels(float x, float y) => new(x * PixelsPerPoint, Size.Y - y * PixelsPerPoint);

    void ReadSize()
    {
        int width, height;
        // An empty or failed reading keeps the last size, since IWindow promises one that is never
        // empty.
        if (SDL_GetWindowSizeInPixels(Handle, &width, &height) && width > 0 && height > 0)
            Size = new Vector2(width, height);
    }
}
