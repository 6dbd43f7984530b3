using System.Runtime.InteropServices;

namespace Orvane.Engine;

public enum BlendMode
{
    Normal,

    /// <summary>Adds light to what lies below.</summary>
    Additive,

    /// <summary>Darkens what lies below: white leaves it as it is.</summary>
    Multiply,
}

/// <summary>
/// How a picture is changed on its way to the screen. Many may share one; <see cref="Copy"/> makes one to change alone.
/// </summary>
public sealed class Material
{
    public const int MaxSwaps = 16;

    readonly List<Vector4> swapsFrom = [], swapsTo = [];

    /// <summary>Shared by all: copy it before changing it.</summary>
    public static Material Grey { get; } = new() { Greyscale = 1 };

    /// <inheritdoc cref="Grey"/>
    public static Material Additive { get; } = new() { Blend = BlendMode.Additive };

    /// <inheritdoc cref="Grey"/>
    public static Material Multiply { get; } = new() { Blend = BlendMode.Multiply };

    public BlendMode Blend { get; set; }

    public Color Tint { get; set; } = Color.White;

    /// <summary>
    /// Shown in place of a sprite's own texture, at the same texture coordinates: another sheet of the same layout.
    /// </summary>
    public Texture? Texture { get; set; }

    /// <summary>From 0, all colour, to 1, none.</summary>
    public float Greyscale { get; set; }

    /// <summary>Light that is added to the picture, as when a figure is hit. Black adds nothing.</summary>
    public Color Flash { get; set; } = Color.Black;

    /// <summary>The reach of a glow around a sprite's outline, in pixels of its texture; 0 for none.</summary>
    public float GlowWidth { get; set; }

    public Color GlowColor { get; set; } = Color.White;

    /// <summary>The part of a sprite that shows; null for all of it.</summary>
    public Filling? CutOut { get; set; }

    internal ReadOnlySpan<Vector4> SwapsFrom => CollectionsMarshal.AsSpan(swapsFrom);

    internal ReadOnlySpan<Vector4> SwapsTo => CollectionsMarshal.AsSpan(swapsTo);

    /// <summary>The same for materials that swap the same colours; 0 for none.</summary>
    internal long SwapsKey { get; private set; }

    /// <summary>Tint, texture, cut-out and blending cost nothing; the rest takes a draw call of its own.</summary>
    internal bool NeedsEffect => ChangesTone || GlowWidth > 0 || swapsFrom.Count > 0;

    internal bool ChangesTone => Greyscale > 0 || Flash.R + Flash.G + Flash.B > 0;

    /// <summary>A copy of one of the shared materials, as a template names it.</summary>
    public static Material Named(string name) => name.ToLowerInvariant() switch
    {
        "plain" => new Material(),
        "grey" => Grey.Copy(),
        "additive" => Additive.Copy(),
        "multiply" => Multiply.Copy(),
        _ => throw new FormatException($"\"{name}\" is none of plain, grey, additive, multiply."),
    };

    /// <summary>Replaces each colour of one palette by the colour at the same place in another, as far as both go.</summary>
    public void SwapPalette(ReadOnlySpan<Color> from, ReadOnlySpan<Color> to)
    {
        swapsFrom.Clear();
        swapsTo.Clear();
        SwapsKey = 0;
        for (int i = 0; i < Math.Min(MaxSwaps, Math.Min(from.Length, to.Length)); i++)
        {
            swapsFrom.Add(from[i].ToVector());
            swapsTo.Add(to[i].ToVector());
            SwapsKey = SwapsKey * 1_000_003 + HashCode.Combine(from[i], to[i]);
        }
    }

    public Material Copy()
    {
        var copy = new Material
        {
            Blend = Blend,
            Tint = Tint,
            Texture = Texture,
            Greyscale = Greyscale,
            Flash = Flash,
            GlowWidth = GlowWidth,
            GlowColor = GlowColor,
            CutOut = CutOut,
            SwapsKey = SwapsKey,
        };
        copy.swapsFrom.AddRange(swapsFrom);
        copy.swapsTo.AddRange(swapsTo);
        return copy;
    }
}
