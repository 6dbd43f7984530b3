namespace Orvane.Engine;

/// <summary>A window that is on no display: pictures and tests set its state and read what was asked of it.</summary>
public sealed class HeadlessWindow : IWindow
{
    public Vector2 Size { get; set; } = new(1280, 720);

    public float Dpi { get; set; } = 96;

    public (BatteryStatus Status, int Percent) Battery { get; set; }

    public Vector2 DisplaySize { get; set; } = new(1920, 1080);

    public bool HasFocus { get; set; } = true;

    public bool IsMinimized { get; set; }

    /// <summary>What a notch would cover.</summary>
    public Edges Insets { get; set; }

    public Rect SafeArea => Insets.Inside(new Rect(Vector2.Zero, Size));

    public string Clipboard { get; set; } = "";

    public CursorShape Cursor { get; set; }

    public bool TakesText { get; private set; }

    public List<Uri> Browsed { get; } = [];

    public void Poll(Input input) { }

    public void Turn() => Size = new(Size.Y, Size.X);

    public void Resize(Vector2 pixels) => Size = pixels;

    public void StartTextInput(Rect caret) => TakesText = true;

    public void StopTextInput() => TakesText = false;

    public void Browse(Uri address) => Browsed.Add(address);
}
