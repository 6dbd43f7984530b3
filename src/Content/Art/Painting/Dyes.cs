namespace Orvane.Content.Art;

/// <summary>Colour swaps as sources write them: "fire>leaf" paints in leaf what was painted in fire.</summary>
sealed class Dyes(params (Ramp From, Ramp To)[] swaps)
{
    /// <summary>Reads the swaps that stand from a word on, and steps past them.</summary>
    public static Dyes Read(SourceLine line, ref int index)
    {
        Ramp Named(string name) => Palette.Find(name) ?? throw line.Error($"the palette has no ramp \"{name}\"");

        List<(Ramp, Ramp)> swaps = [];
        for (; index < line.Words.Length && line[index].Split('>') is [var from, var to]; index++)
            swaps.Add((Named(from), Named(to)));
        return new([.. swaps]);
    }

    /// <returns>The ramp that takes the place of this one.</returns>
    public Ramp Of(Ramp ramp) => swaps.Aggregate(ramp, static (dyed, swap) => dyed == swap.From ? swap.To : dyed);

    public Canvas Apply(Canvas picture) => swaps.Aggregate(picture, (dyed, swap) => dyed.Dyed(swap.From, swap.To));
}
