namespace Orvane.Engine;

public enum InputKind { KeyDown, KeyUp, Text, Composition, PointerDown, PointerMove, PointerUp, Wheel }

/// <summary>One thing that the player did. Positions are pixels from the window's lower left corner.</summary>
public readonly record struct InputEvent(InputKind Kind)
{
    /// <summary>The pointer that the mouse is; fingers have higher numbers.</summary>
    public const int Mouse = 0;

    public Key Key { get; init; }

    /// <summary>The key is being held and the system repeats it.</summary>
    public bool IsRepeat { get; init; }

    /// <summary>What was typed, or the syllable that is still being composed (empty when composing ends).</summary>
    public string Text { get; init; } = "";

    public int Pointer { get; init; }

    public Vector2 Position { get; init; }

    /// <summary>Notches of the wheel; up and right are positive.</summary>
    public Vector2 Scroll { get; init; }

    public static InputEvent KeyDown(Key key, bool isRepeat = false) => new(InputKind.KeyDown) { Key = key, IsRepeat = isRepeat };

    public static InputEvent KeyUp(Key key) => new(InputKind.KeyUp) { Key = key };

    public static InputEvent Typed(string text) => new(InputKind.Text) { Text = text };

    public static InputEvent Composing(string text) => new(InputKind.Composition) { Text = text };

    public static InputEvent Down(Vector2 at, int pointer = Mouse) =>
        new(InputKind.PointerDown) { Position = at, Pointer = pointer };

    public static InputEvent Move(Vector2 to, int pointer = Mouse) =>
        new(InputKind.PointerMove) { Position = to, Pointer = pointer };

    public static InputEvent Up(Vector2 at, int pointer = Mouse) => new(InputKind.PointerUp) { Position = at, Pointer = pointer };

    public static InputEvent Wheel(Vector2 at, Vector2 notches) => new(InputKind.Wheel) { Position = at, Scroll = notches };
}
