namespace Orvane.Engine;

/// <summary>
/// Something that paints a layer of the screen while it is active: a <see cref="Camera"/> or an <see cref="Overlay"/>.
/// </summary>
/// <remarks>Who overrides <see cref="OnActivate"/> or <see cref="OnDeactivate"/> calls the base.</remarks>
public abstract class View : Component
{
    private protected View() { }

    /// <summary>Higher ones are painted later, on top. Cameras start at 0, overlays at 100.</summary>
    public int Order { get; set; }

    internal RenderScene RenderScene => field ??= Stage.Local<RenderScene>();

    /// <summary>Paints into a target of this size.</summary>
    internal abstract void PaintView(Painter painter, Vector2 size);

    protected override void OnActivate() => RenderScene.Views.Add(this);

    protected override void OnDeactivate() => RenderScene.Views.Remove(this);
}
