namespace Orvane.Engine;

/// <summary>Something in the world that cameras paint while it is active.</summary>
/// <remarks>Who overrides <see cref="OnActivate"/> or <see cref="OnDeactivate"/> calls the base.</remarks>
public abstract class Drawable : Sortable
{
    RenderScene? scenery;

    public Color Color { get; set; } = Color.White;

    public float Alpha
    {
        get => Color.A;
        set => Color = Color with { A = value };
    }

    public Material? Material { get; set; }

    /// <summary>Shows this only where the other is opaque. Disable the other to have its form without its picture.</summary>
    public Drawable? Mask { get; set; }

    /// <summary>The box, in the object's own units, outside which nothing is painted. While it is empty, nothing is.</summary>
    public abstract Rect Bounds { get; }

    public Rect WorldBounds => Bounds.Transform(Object.LocalToWorld);

    /// <summary>Whether an active camera has it in view. It needs no renderer.</summary>
    public bool IsVisible
    {
        get
        {
            if (!IsActive || scenery == null)
                return false;
            foreach (var view in scenery.Views)
            {
                if (view is Camera camera && camera.ViewVolumeOf(camera.TargetSize).Takes(this))
                    return true;
            }

            return false;
        }
    }

    /// <summary>Where it stands in the scenery's list.</summary>
    internal int Place { get; set; }

    /// <summary>Paints in the object's own units. The caller has set the painter's transform and material.</summary>
    public abstract void Paint(Painter painter);

    internal sealed override void PaintInWorld(Painter painter)
    {
        if (Mask.Exists())
            PaintMasked(painter, Mask);
        else
            PaintInPlace(painter);
    }

    protected override void OnActivate() => (scenery ??= Stage.Local<RenderScene>()).Add(this);

    protected override void OnDeactivate() => scenery?.Remove(this);

    void PaintMasked(Painter painter, Drawable mask)
    {
        // The clip keeps the work of laying and lifting the mask to the few pixels around it.
        painter.Transform = mask.Object.LocalToWorld;
        painter.PushClip(mask.Bounds);
        painter.BeginMask();
        mask.PaintInPlace(painter);
        painter.EndMask();
        PaintInPlace(painter);
        painter.PopMask();
        painter.PopClip();
    }

    void PaintInPlace(Painter painter)
    {
        painter.Transform = Object.LocalToWorld;
        painter.Material = Material;
        painter.Opacity = 1;
        try
        {
            Paint(painter);
        }
        catch (Exception error)
        {
            Log.Once(LogLevel.Error, $"{GetType().Name}.{nameof(Paint)} failed: {error}");
        }
    }
}
