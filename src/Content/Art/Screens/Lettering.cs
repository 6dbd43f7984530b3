using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>The characters of the logos, as strokes of a broad pen in a box of 4 by 6.</summary>
static class Lettering
{
    const float Wide = 4, Tall = 6, Gap = 2.1f;

    static readonly Dictionary<char, float[][]> Letters = new()
    {
        ['+'] = [[0, 3, 3.6f, 3], [1.8f, 1.2f, 1.8f, 4.8f]],
        ['1'] = [[1.2f, 1.3f, 3, 0, 3, 6]],
        ['2'] = [[0, 1.2f, 0.9f, 0.1f, 2.8f, 0.1f, 3.7f, 1.2f, 3.5f, 2.6f, 0, 6, 3.8f, 6]],
        ['A'] = [[-0.2f, 6, 2, 0, 4.2f, 6], [0.8f, 4.1f, 3.2f, 4.1f]],
        ['C'] = [[4, 0.7f, 2.8f, 0, 1.2f, 0.2f, 0, 1.8f, 0, 4.2f, 1.2f, 5.8f, 2.8f, 6, 4, 5.3f]],
        ['D'] = [[0, 0, 2.4f, 0.1f, 4, 1.7f, 4, 4.3f, 2.4f, 5.9f, 0, 6, 0, 0]],
        ['E'] = [[3.8f, 0, 0, 0, 0, 6, 3.8f, 6], [0, 3, 2.8f, 3]],
        ['I'] = [[0, 0, 0, 6]],
        ['K'] = [[0, 0, 0, 6], [3.8f, 0, 0.4f, 3, 4, 6]],
        ['L'] = [[0, 0, 0, 6, 3.6f, 6]],
        ['N'] = [[0, 6, 0, 0, 4, 6, 4, 0]],
        ['O'] = [[2, 0, 3.3f, 0.5f, 4.1f, 2, 4.1f, 4, 3.3f, 5.5f, 2, 6, 0.7f, 5.5f, -0.1f, 4, -0.1f, 2, 0.7f, 0.5f, 2, 0]],
        ['R'] = [[0, 6, 0, 0, 2.6f, 0, 3.7f, 0.9f, 3.7f, 2.2f, 2.6f, 3.2f, 0, 3.2f], [2, 3.2f, 4, 6]],
        ['T'] = [[0, 0, 4, 0], [2, 0, 2, 6]],
        ['V'] = [[-0.2f, 0, 2, 6, 4.2f, 0]],
        ['W'] = [[-0.4f, 0, 0.8f, 6, 2, 1.6f, 3.2f, 6, 4.4f, 0]],
    };

    /// <summary>A word round the origin.</summary>
    /// <param name="unit">Pixels to a unit of the letters' box.</param>
    /// <param name="broad">How much wider than high the pen is, in pixels.</param>
    public static Shape Word(string word, float unit, float pen, float broad = 0)
    {
        var shape = Nothing;
        float x = 0;
        foreach (char letter in word)
        {
            var strokes = Many(Letters[letter].Length, i => Stroke(pen, [.. Letters[letter][i].Select(value => value * unit)]));
            shape |= strokes.Moved(x - broad / 2, 0) | strokes.Moved(x + broad / 2, 0);
            x += MathF.Round((letter == 'I' ? Gap : Wide + Gap) * unit);
        }
        return shape.Moved(MathF.Round((Gap * unit - x) / 2), -Tall * unit / 2);
    }
}
