/*
 * Paints the wedding arches and the temple's board in code. Props offers the arches as scenery and
 * Pictures offers the same drawings as image files, each by wrapping Bower in a delegate for one
 * grade, so a change to Bower reaches both. Bower and Board each start their own canvas and lay
 * shapes from back to front. Both call Bunch, which returns nothing and paints its flower straight
 * onto the canvas it is handed.
 */
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>The arches of the three grades of wedding, for the gardens and the screens, and the temple's board.</summary>
[IconDrawings]
static class Weddings
{
    /// <summary>
    /// Bower looks up its frame and petals in arrays of this same length, so raising the number
    /// alone would make it index past their ends.
    /// </summary>
    const int Grades = 3;

    [InCatalog]
    static Prop[] Props =>
    [
        .. Enumerable.Range(0, Grades).Select(grade => new Prop($"wedding_arch_{grade}", () => Bower(grade), 4)),
        new("wedding_board", Board, 2),
    ];

    [InCatalog]
    static Dictionary<string, Func<Canvas>> Pictures => Enumerable.Range(0, Grades)
        .ToDictionary(grade => $"Image/wedding_{grade}.png", Func<Canvas> (grade) => () => Bower(grade));

    public static void LinkedRings(Canvas c)
    {
        c.Part(Ring(-5, 5, 8.5f, 8.5f, 3.2f), Gold, 2, 0.3f, 0.66f);
        c.Part(Ring(5, 5, 8.5f, 8.5f, 3.2f), Gold, 3, 0.3f, 0.66f);
        c.Part(Heart(0, -8, 6), Fire, 2, 0.3f, 0.7f);
    }

    /// <summary>Of wood, silver or gold; each grade has more flowers, and the higher ones drapes.</summary>
    static Canvas Bower(int grade)
    {
        var c = Canvas.Standing(128, 88, 4);
        var frame = new[] { Earth, Marble, Gold }[grade];
        var petals = new[] { Blossom, Sky, Fire }[grade];
        c.Shadow(-36, -1, 13, 3);
        c.Shadow(42, -1, 13, 3);
        if (grade > 0)
        {
            c.Part(Poly(2, -66, 24, -61, 37, -44, 38, -8, 27, -6, 33, -30, 22, -50).Pair, Cream, 4, 0.3f, 0.75f);
            c.Slab(Rect(30, -32, 8, 4).Pair, petals, 3);
        }
        c.Part(Ring(0, -36, 43, 36, 6).Above(-36) | Rect(37, -36, 6, 34).Pair, frame, 3);
        c.Slab(Rect(33, -7, 14, 7).Pair, frame, 2);

        // Grades 0, 1 and 2 get 5, 7 and 9 bunches. The count stays odd, so both ends of the arch
        // have an even index and carry the coloured petals rather than cream.
        int bunches = 5 + 2 * grade;
        foreach (int index in Enumerable.Range(0, bunches))
        {
            // Dividing by one less than the count puts the last bunch exactly at half a turn. With
            // 5 bunches the step is 45 degrees, and index 2 lands at the crown, at x 0 and y -69.
            float angle = MathF.PI * index / (bunches - 1);
            Bunch(c, 40 * MathF.Cos(angle), -36 - 33 * MathF.Sin(angle), index % 2 == 0 ? petals : Cream);
        }
        foreach (int side in new[] { -1, 1 })
        {
            Bunch(c, side * 52, -7, petals);
            if (grade > 0)
                Bunch(c, side * 41, -19, Cream);
        }
        if (grade == Grades - 1)
            c.Part(Heart(0, -73, 8), Fire, 2, 0.3f, 0.7f);
        return c;
    }

    static void Bunch(Canvas c, float x, float y, Ramp petals)
    {
        c.Part(Oval(x - 3, y + 2, 6, 4) | Oval(x + 4, y - 1, 5, 4), Leaf, 3);
        c.Part(Star(x, y, 5, 5.4f, 3.6f), petals, 3);
        c.Fill(Disc(x, y, 1.3f), Gold[4]);
    }

    static Canvas Board()
    {
        var c = Canvas.Standing(72, 68);
        c.Shadow(2, -1, 24, 3);
        c.Slab(Rect(17, -20, 4, 20).Pair, Earth, 2);
        c.Slab(Rect(-25, -48, 50, 32), Earth, 3);
        foreach (int left in new[] { -21, 2 })
        {
            c.Slab(Rect(left, -44, 19, 24), Cream, 4);
            c.Fill(Heart(left + 9.5f, -37, 4), Fire[2]);
            c.Fill(Many(2, line => Rect(left + 4, line * 3 - 29, 11, 1)), Earth[3]);
        }
        Bunch(c, -22, -49, Blossom);
        Bunch(c, 22, -49, Blossom);
        return c;
    }
}
