namespace Orvane.Engine;

/// <summary>Something that a canvas draws in its object's rectangle.</summary>
public abstract class Graphic : Widget
{
    /// <summary>A role of the theme, as in <c>label.Ink = "bad"</c>; templates call it "color".</summary>
    public Ink Ink { get; set; }

    /// <summary>The ink as it comes out here. Setting it puts a fixed colour in the place of the role.</summary>
    public Color Color
    {
        get
        {
            var ambience = Ambience.At(Object);
            return Ink.In(ambience.Tone, PlainColor(ambience));
        }
        set => Ink = value;
    }

    /// <summary>Thins this graphic alone and keeps its role.</summary>
    public float Alpha { get; set; } = 1;

    public Material? Material { get; set; }

    public bool Grey { get => Material == Material.Grey; set => Material = value ? Material.Grey : null; }

    /// <summary>Stops the pointer even where nothing handles it. An object with a pointer handler always does.</summary>
    public bool Solid { get; set; }

    /// <summary>Draws in the object's own units.</summary>
    protected internal abstract void Draw(Painter painter, in Ambience ambience);

    /// <summary>The colour while no ink is set.</summary>
    protected virtual Color PlainColor(in Ambience ambience) => ambience.Ink;

    protected Color ColorIn(in Ambience ambience) => Ink.In(ambience.Tone, PlainColor(ambience));
}
