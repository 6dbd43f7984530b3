/*
 * Feeds hand-made SDL events to a translator and checks the input events that come out. The
 * translator keeps state between calls, since the number a finger gets depends on those that came
 * and went before, so the order of calls within a test matters. Input that has no counterpart
 * comes out as null.
 */
using SDL;
using static SDL.SDL_EventType;

namespace Orvane.Tests;

public sealed class SdlEventsTests
{
    readonly SdlEvents events = new() { WindowSize = new Vector2(800, 600), PixelsPerPoint = 2 };

    [Fact]
    public void TheLeftButtonIsAPointerInPixelsFromTheLowerLeft()
    {
        var button = new SDL_MouseButtonEvent { type = SDL_EVENT_MOUSE_BUTTON_DOWN, button = 1, down = true, x = 10, y = 50 };
        var press = new SDL_Event { button = button };
        // SDL counts points from the top: 10 and 50 become 20 and 100 at two pixels per point, and
        // 600 - 100 = 500 counts from the bottom.
        Assert.Equal(InputEvent.Down(new Vector2(20, 500)), events.Translate(press));
        press.button.button = 3;
        Assert.Equal(InputEvent.KeyDown(Key.RightMouse), events.Translate(press));
        press.button.button = 2;
        Assert.Null(events.Translate(press));
    }

    [Theory]
    [InlineData(SDL_Keycode.SDLK_Z, Key.Z)]
    [InlineData(SDL_Keycode.SDLK_9, Key.Digit9)]
    [InlineData(SDL_Keycode.SDLK_F12, Key.F12)]
    [InlineData(SDL_Keycode.SDLK_KP_ENTER, Key.Enter)]
    [InlineData(SDL_Keycode.SDLK_CAPSLOCK, null)]
    public void KeysAreNamedOrDropped(SDL_Keycode code, Key? expected) =>
        Assert.Equal(expected, events.Translate(new SDL_Event { key = new() { type = SDL_EVENT_KEY_UP, key = code } })?.Key);

    [Fact]
    public void AFingerKeepsItsNumberUntilItLiftsAndNeverHasTheMouses()
    {
        int?[] pointers =
        [
            Finger(SDL_EVENT_FINGER_DOWN, 70),
            Finger(SDL_EVENT_FINGER_DOWN, 71),
            Finger(SDL_EVENT_FINGER_CANCELED, 70),
            Finger(SDL_EVENT_FINGER_MOTION, 70),
            Finger(SDL_EVENT_FINGER_MOTION, 71),
            Finger(SDL_EVENT_FINGER_DOWN, 72),
        ];
        // Cancelling finger 70 frees number 1, so its later motion gives null and 72 takes 1 over,
        // while 71 keeps 2.
        Assert.Equal([1, 2, 1, null, 2, 1], pointers);
    }

    /// <summary>Only so is it known that somebody taps on at one place.</summary>
    [Fact]
    public void TheThumbThatTapsKeepsItsNumberWhenTheOtherOneLifts()
    {
        int?[] pointers =
        [
            Finger(SDL_EVENT_FINGER_DOWN, 1, x: 0.2f),
            Finger(SDL_EVENT_FINGER_DOWN, 2, x: 0.8f),
            Finger(SDL_EVENT_FINGER_UP, 2, x: 0.8f),
            Finger(SDL_EVENT_FINGER_UP, 1, x: 0.3f),
            Finger(SDL_EVENT_FINGER_DOWN, 3, x: 0.8f),
            Finger(SDL_EVENT_FINGER_DOWN, 4, x: 0.2f),
            Finger(SDL_EVENT_FINGER_DOWN, 5, x: 0.2f),
        ];
        // Finger 3 finds 1 and 2 free and gets 2, not the lowest, because 2 was last lifted at
        // 0.8, where it lands. Finger 4 gets 1, last lifted at 0.3, and finger 5 finds both taken
        // and gets 3.
        Assert.Equal([1, 2, 2, 1, 2, 1, 3], pointers);
    }

    int? Finger(SDL_EventType type, ulong id, float x = 0) =>
        events.Translate(new SDL_Event { tfinger = new() { type = type, fingerID = (SDL_FingerID)id, x = x } })?.Pointer;
}
