namespace Orvane.Content.Art;

/// <summary>What the ground of a cell is. Out of doors, later kinds are painted over earlier ones.</summary>
enum Ground { Grass, Meadow, Undergrowth, Sand, Soil, Path, Paving, Water, Highland, Floor, Wall }

/// <summary>What a sign of a map's grid stands for.</summary>
/// <param name="Props">One of these stands on the cell, picked by its place; an empty name leaves it bare.</param>
sealed record Legend(Ground Ground, bool Solid = false, params string[] Props)
{
    public const char Fence = '+';

    public static readonly Dictionary<char, Legend> Signs = new()
    {
        ['.'] = new(Ground.Grass),
        [','] = new(Ground.Meadow),
        [':'] = new(Ground.Sand),
        ['='] = new(Ground.Path),
        ['o'] = new(Ground.Paving),
        ['~'] = new(Ground.Water, true),
        ['^'] = new(Ground.Highland, true),
        ['_'] = new(Ground.Floor),
        ['#'] = new(Ground.Wall, true),
        ['%'] = new(Ground.Undergrowth, true),
        [Fence] = new(Ground.Grass, true),
        ['*'] = new(Ground.Grass, false, "daisies", "buttercups", "clover"),
        ['m'] = new(Ground.Meadow, false, "toadstools"),
        ['c'] = new(Ground.Soil, false, "cabbage"),
        ['w'] = new(Ground.Soil, true, "wheat"),
        ['l'] = new(Ground.Water, true, "lily"),
        ['i'] = new(Ground.Sand, false, "reeds"),
        ['b'] = new(Ground.Grass, true, "bush", "bush", "berry_bush"),
        ['r'] = new(Ground.Grass, true, "rock"),
        ['R'] = new(Ground.Sand, true, "rock"),
        ['s'] = new(Ground.Grass, true, "stump"),
        ['T'] = new(Ground.Grass, true, "oak"),
        ['B'] = new(Ground.Grass, true, "birch"),
        ['F'] = new(Ground.Grass, true, "fir"),
        ['P'] = new(Ground.Grass, true, "oak_blossom"),
        ['A'] = new(Ground.Grass, true, "oak_autumn", "birch_autumn"),
        ['W'] = new(Ground.Undergrowth, true, "oak", "oak", "fir", "fir", "birch"),
        ['Y'] = new(Ground.Undergrowth, true, "oak_autumn", "birch_autumn", "fir"),
        ['H'] = new(Ground.Highland, true, "fir"),
        ['|'] = new(Ground.Grass, true, "town_wall"),
    };

    /// <summary>What grows wild does not stand in the very middle of its cell.</summary>
    public bool IsScattered => Props is not (["town_wall"] or ["cabbage"] or ["wheat"]);
}
