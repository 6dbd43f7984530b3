namespace Orvane.Engine;

public enum CursorShape { Arrow, Text, Hand }

/// <summary>The window that a stage plays in, and what else it needs of the desktop.</summary>
public interface IWindow
{
    /// <summary>In pixels. It cannot be made smaller.</summary>
    const int MinWidth = 360, MinHeight = 480;

    /// <summary>In pixels, and never empty, even while minimised.</summary>
    Vector2 Size { get; }

    /// <summary>The pixels that nothing of the device covers: all of them, on a desktop.</summary>
    Rect SafeArea => new(Vector2.Zero, Size);

    float Dpi { get; }

    (BatteryStatus Status, int Percent) Battery { get; }

    /// <summary>The pixels of the display that the window is on.</summary>
    Vector2 DisplaySize { get; }

    bool HasFocus { get; }

    bool IsMinimized { get; }

    string Clipboard { get; set; }

    CursorShape Cursor { get; set; }

    /// <summary>Posts what the player did since the last frame.</summary>
    void Poll(Input input);

    /// <summary>Swaps width and height, as far as the display has room.</summary>
    void Turn();

    /// <summary>Makes it an ordinary window of so many pixels.</summary>
    void Resize(Vector2 pixels);

    /// <summary>Asks for text and composition events; the caret's place, in pixels, is where candidates appear.</summary>
    void StartTextInput(Rect caret);

    void StopTextInput();

    /// <summary>Shows the page in the player's browser. <see cref="Stage.OpenWebPage"/> has checked the address.</summary>
    void Browse(Uri address);
}
