using SDL;
using static SDL.SDL3;

namespace Orvane.Engine;

/// <summary>
/// Draws as the window does, with no display. As a stage's renderer it draws every frame; for a single picture,
/// <see cref="GlRenderer.Capture"/> alone is enough. All of them share one context, which any thread may use.
/// </summary>
/// <exception cref="DisplayException">There is no OpenGL.</exception>
public sealed class OffscreenRenderer() : GlRenderer(Shared.Value.Device), IDisposable
{
    static readonly Lazy<GlContext> Shared = new(OpenContext);

    RenderTexture? screen;

    /// <summary>Draws only what is asked for, such as a camera's photograph, and not every frame of its stage.</summary>
    public bool SkipsFrames { get; init; }

    public override void Draw(Stage stage)
    {
        if (SkipsFrames)
            return;

        var size = stage.Window.Size;
        if (screen?.Size != size)
        {
            screen?.Destroy();
            screen = new RenderTexture((int)size.X, (int)size.Y);
        }

        DrawFrame(stage, screen);

        // As showing a window's frame does. A software driver would else queue dozens, and keep the memory of each.
        using var turn = Shared.Value.Device.TakeTurn();
        Shared.Value.Device.Finish();
    }

    public void Dispose()
    {
        screen?.Destroy();
        screen = null;
    }

    static GlContext OpenContext()
    {
        // Elsewhere there is always a display, and a hidden window on it serves.
        if (OperatingSystem.IsLinux())
            SDL_SetHintWithPriority(SDL_HINT_VIDEO_DRIVER, "offscreen", SDL_HintPriority.SDL_HINT_OVERRIDE);

        // Nobody polls for events here, so SDL must not turn Ctrl+C into one.
        SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, "1");
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO))
            throw new DisplayException($"Nothing can be drawn here ({SDL_GetError()}).");

        var context = new GlContext("", 1, 1, SDL_WindowFlags.SDL_WINDOW_HIDDEN) { IsShared = true };

        // A first turn lets go of the new context.
        context.Device.TakeTurn().Dispose();
        return context;
    }
}
