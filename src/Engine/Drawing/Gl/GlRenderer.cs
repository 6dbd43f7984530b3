/*
 * Paints views into the device's one painter, then has the device draw the resulting list into a
 * texture or the window. Paint fills the list and device.Draw uses it, so the two go in pairs, one
 * target after another. DrawFrame does this for each camera with a live target and then for the
 * screen, so that the screen can show what those cameras have just drawn. Capture sends the same
 * frame into a temporary texture and reads it back.
 */
namespace Orvane.Engine;

/// <summary>Has a stage's views paint, and hands what they painted to OpenGL. A subclass says where the screen is.</summary>
public abstract class GlRenderer : IRenderer
{
    readonly GlDevice device;

    private protected GlRenderer(GlDevice device) => this.device = device;

    /// <summary>How many calls the last picture took.</summary>
    public int DrawCalls { get; private set; }

    public abstract void Draw(Stage stage);

    public void Draw(Camera camera, RenderTexture target)
    {
        using var turn = device.TakeTurn();
        Paint([camera], onlyScreen: false, target.Size);
        device.Draw(target, target.Size, Color.Clear);
    }

    public Texture Read(RenderTexture texture)
    {
        using var turn = device.TakeTurn();
        return device.Read(texture);
    }

    public Texture Capture(Stage stage)
    {
        var screen = new RenderTexture((int)stage.Window.Size.X, (int)stage.Window.Size.Y);
        DrawFrame(stage, screen);
        var picture = Read(screen);
        screen.Destroy();
        return picture;
    }

    /// <param name="screen">Null for the window.</param>
    private protected void DrawFrame(Stage stage, RenderTexture? screen)
    {
        // Held for the whole frame. Draw takes another turn inside this one, so turns have to
        // nest.
        using var turn = device.TakeTurn();
        var views = Stage.Local<RenderScene>().ViewsInOrder();
        foreach (var view in views)
        {
            if (view is Camera { Target: { IsDestroyed: false } target } camera)
                Draw(camera, target);
        }

        Paint(views, onlyScreen: true, stage.Window.Size);
        device.Draw(screen, stage.Window.Size, Color.Black);
        device.FreeUnused();
    }

    void Paint(ReadOnlySpan<View> views, bool onlyScreen, Vector2 size)
    {
        device.Painter.Begin();
        foreach (var view in views)
        {
            try
            {
                if (!onlyScreen || view is not Camera { Target: not null })
                    view.PaintView(device.Painter, size);
            }
            catch (Exception error)
            {
                Log.Once(LogLevel.Error, $"{view.GetType().Name} failed to paint: {error}");
            }
        }

        // Overwritten by each Paint: after a frame it counts the screen's batches alone.
        DrawCalls = device.Painter.List.Batches.Length;
    }
}
