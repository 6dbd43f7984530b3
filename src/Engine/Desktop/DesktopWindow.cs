using System.Diagnostics;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;
using static SDL.SDL_EventType;

namespace Orvane.Engine;

/// <summary>
/// The real window. Open it on the main thread, hand it to a stage, and let it <see cref="Run"/> the stage's frames.
/// </summary>
public sealed unsafe class DesktopWindow : IWindow, IDisposable
{
    const float UsualDpi = 96;

    /// <summary>How much of the desktop a new window may cover, so that its title bar stays in reach.</summary>
    const float LargestShare = 0.95f;

    readonly GlContext context;
    (Vector2 Before, Vector2 After) lastTurn;
    readonly Dictionary<CursorShape, nint> cursors = [];
    readonly SdlEvents events = new();
    volatile bool isClosed;

    /// <param name="size">
    /// In points: on a display of high density the window has more pixels. On one that is higher than wide it opens upright.
    /// </param>
    /// <exception cref="DisplayException">There is no display or no OpenGL.</exception>
    public DesktopWindow(string title, Vector2 size)
    {
        StartVideo();
        size = FitToDisplay(IsDisplayUpright() ? new Vector2(size.Y, size.X) : size);
        var flags = SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY;
        context = new GlContext(title, (int)size.X, (int)size.Y, flags);
        SDL_SetWindowMinimumSize(Handle, IWindow.MinWidth, IWindow.MinHeight);
        SDL_GL_SetSwapInterval(1);
        Renderer = new WindowRenderer(context);
        events.WindowSize = size;
        ReadSize();
    }

    public IRenderer Renderer { get; }

    public Vector2 Size => events.WindowSize;

    public float Dpi => UsualDpi * (SDL_GetWindowDisplayScale(Handle) is > 0 and var scale ? scale : 1);

    public (BatteryStatus Status, int Percent) Battery
    {
        get
        {
            int percent;
            var status = SDL_GetPowerInfo(null, &percent) switch
            {
                SDL_PowerState.SDL_POWERSTATE_CHARGING => BatteryStatus.Charging,
                SDL_PowerState.SDL_POWERSTATE_ON_BATTERY => BatteryStatus.Discharging,
                SDL_PowerState.SDL_POWERSTATE_CHARGED => BatteryStatus.Full,
                _ => BatteryStatus.NotReported,
            };
            return percent < 0 ? default : (status, percent);
        }
    }

    public Vector2 DisplaySize
    {
        get
        {
            SDL_Rect bounds;
            return SDL_GetDisplayBounds(SDL_GetDisplayForWindow(Handle), &bounds)
                ? new Vector2(bounds.w, bounds.h) * SDL_GetWindowPixelDensity(Handle)
                : Size;
        }
    }

    public bool HasFocus { get; private set; } = true;

    public bool IsMinimized { get; private set; }

    public string Clipboard
    {
        get => SDL_GetClipboardText() ?? "";
        set => SDL_SetClipboardText(value);
    }

    public CursorShape Cursor
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            SDL_SetCursor(SystemCursor(value));
        }
    }

    /// <summary>What the desktop shows for the window, beside its title and among the running programs.</summary>
    public Texture? Icon
    {
        set
        {
            if (value == null)
                return;
            fixed (uint* pixels = value.Pixels)
            {
                var surface = SDL_CreateSurfaceFrom(value.Width, value.Height, SDL_PIXELFORMAT_RGBA32, (nint)pixels, value.Width * 4);
                SDL_SetWindowIcon(Handle, surface);
                SDL_DestroySurface(surface);
            }
        }
    }

    SDL_Window* Handle => context.Window;

    /// <summary>
    /// Plays the stage at its frame rate, drawn in this window, until it wants to quit or the window is closed.
    /// </summary>
    public void Run(Stage stage)
    {
        stage.Renderer = Renderer;
        using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, CloseOnSignal);
        using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, CloseOnSignal);
        var pacer = new FramePacer();
        var watch = Stopwatch.StartNew();
        while (!isClosed && !stage.WantsToQuit)
        {
            stage.Frame();
            SDL_DelayNS((ulong)pacer.RestAfterFrame(watch.Elapsed, stage.TargetFrameRate).TotalNanoseconds);
        }
    }

    public void Poll(Input input)
    {
        SDL_Event happened;
        while (SDL_PollEvent(&happened))
        {
            if (events.Translate(happened) is { } ours)
                input.Post(ours);
            else
                FollowWindow(happened.Type);
        }
    }

    public void Turn()
    {
        float contentScale = Math.Max(1, SDL_GetDisplayContentScale(SDL_GetPrimaryDisplay()));
        var before = Size;

        // Turning may have had to shrink the window; turning back gives it the size that it had.
        var wanted = before == lastTurn.After ? lastTurn.Before : new Vector2(before.Y, before.X);
        var turned = FitToDisplay(wanted / (SDL_GetWindowPixelDensity(Handle) * contentScale));
        SetSizeInPoints(turned);
        lastTurn = (before, Size);
    }

    public void Resize(Vector2 pixels)
    {
        SDL_SetWindowFullscreen(Handle, false);
        SetSizeInPoints(pixels / SDL_GetWindowPixelDensity(Handle));
    }

    public void StartTextInput(Rect caret)
    {
        float density = events.PixelsPerPoint;
        var area = new SDL_Rect
        {
            x = (int)(caret.X / density),
            y = (int)((Size.Y - caret.Top) / density),
            w = Math.Max(1, (int)(caret.Width / density)),
            h = (int)(caret.Height / density),
        };
        SDL_SetTextInputArea(Handle, &area, 0);
        if (!SDL_TextInputActive(Handle))
            SDL_StartTextInput(Handle);
    }

    public void StopTextInput() => SDL_StopTextInput(Handle);

    public void Browse(Uri address)
    {
        if (!SDL_OpenURL(address.AbsoluteUri))
            Log.Warning($"No browser opened a page of {address.Host}: {SDL_GetError()}");
    }

    public void Dispose()
    {
        foreach (nint cursor in cursors.Values)
            SDL_DestroyCursor((SDL_Cursor*)cursor);
        context.Dispose();
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
    }

    static void StartVideo()
    {
        // Text fields show the syllable that is being composed; the list of candidates stays the system's.
        SDL_SetHint(SDL_HINT_IME_IMPLEMENTED_UI, "composition");
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
        SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1");

        // Trying Wayland where there is none makes its library complain on the console.
        if (OperatingSystem.IsLinux() && string.IsNullOrEmpty(Environment.GetEnvironmentVariable("WAYLAND_DISPLAY")))
            SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "x11");

        // Left to itself, SDL falls back on a driver that shows nothing, and the game would run unseen.
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO) || SDL_GetCurrentVideoDriver() is "offscreen" or "dummy" or "evdev")
            throw new DisplayException("There is no display to open a window on.");
    }

    static bool IsDisplayUpright()
    {
        SDL_Rect bounds;
        return SDL_GetDisplayBounds(SDL_GetPrimaryDisplay(), &bounds) && bounds.h > bounds.w;
    }

    static Vector2 FitToDisplay(Vector2 size)
    {
        var display = SDL_GetPrimaryDisplay();
        size *= Math.Max(1, SDL_GetDisplayContentScale(display));
        SDL_Rect room;
        if (!SDL_GetDisplayUsableBounds(display, &room) || (size.X <= room.w && size.Y <= room.h))
            return size;
        return size * LargestShare * Math.Min(room.w / size.X, room.h / size.Y);
    }

    void SetSizeInPoints(Vector2 size)
    {
        SDL_RestoreWindow(Handle);
        SDL_SetWindowSize(Handle, (int)size.X, (int)size.Y);
        SDL_SyncWindow(Handle);
        ReadSize();
    }

    /// <summary>
    /// The first signal closes the window as the player would, so that all is saved; a second ends the process.
    /// </summary>
    void CloseOnSignal(PosixSignalContext signal)
    {
        signal.Cancel = !isClosed;
        isClosed = true;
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
            case SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED or SDL_EVENT_WINDOW_DISPLAY_SCALE_CHANGED:
                ReadSize();
                break;
        }
    }

    void ReadSize()
    {
        int width, height;
        if (SDL_GetWindowSizeInPixels(Handle, &width, &height) && width > 0 && height > 0)
            events.WindowSize = new Vector2(width, height);
        if (SDL_GetWindowPixelDensity(Handle) is > 0 and var density)
            events.PixelsPerPoint = density;
    }

    SDL_Cursor* SystemCursor(CursorShape shape)
    {
        if (!cursors.TryGetValue(shape, out nint cursor))
        {
            cursors[shape] = cursor = (nint)SDL_CreateSystemCursor(shape switch
            {
                CursorShape.Text => SDL_SystemCursor.SDL_SYSTEM_CURSOR_TEXT,
                CursorShape.Hand => SDL_SystemCursor.SDL_SYSTEM_CURSOR_POINTER,
                _ => SDL_SystemCursor.SDL_SYSTEM_CURSOR_DEFAULT,
            });
        }

        return (SDL_Cursor*)cursor;
    }

    sealed class WindowRenderer(GlContext context) : GlRenderer(context.Device)
    {
        public override void Draw(Stage stage)
        {
            DrawFrame(stage, screen: null);
            SDL_GL_SwapWindow(context.Window);
        }
    }
}
