namespace Orvane.Content.Art;

/// <summary>The colours (0xAARRGGBB) of one material, dark to light. Steps beyond either end give that end.</summary>
sealed class Ramp(params uint[] colours)
{
    public uint this[int step] => colours[Math.Clamp(step, 0, colours.Length - 1)];

    public uint Lightest => colours[^1];

    /// <returns>The step that has this colour, or -1.</returns>
    public int StepOf(uint colour) => Array.IndexOf(colours, colour);
}
