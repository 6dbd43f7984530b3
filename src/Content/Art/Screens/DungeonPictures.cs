/*
 * Builds the seven vault pictures and the pieces of the tower. Every vault comes from one Poster
 * layout in Vault, varied by sky, ground, hills and two kinds of prop, while both storeys come
 * from Storey with other stone and window light.
 */
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Poster;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>The gate of each day's vault, from Sunday on, and the storeys that the tower's screen stacks.</summary>
static class DungeonPictures
{
    static readonly Ramp Scree = new(Ink[0], Ink[1], Ink[2], Ink[3], Ink[4]),
        Shallows = new(Water[0], Water[1], Water[4], Water[2], Water[3]);

    /// <summary>
    /// The position in the array becomes the number in the file name, from vault_0 to vault_6, so
    /// inserting or reordering entries gives the days after them other gates.
    /// </summary>
    [InCatalog]
    static Dictionary<string, Func<Canvas>> Vaults => new Func<Canvas>[]
    {
        () => Vault(Day, Earth, Gold[2], "oak_autumn", "hoard"),
        () => Vault(Night, Drifts, Sky[1], "snowy_fir", "crystals"),
        () => Vault(Evening, Scree, Fire[1], "dead_tree", "brazier"),
        () => Vault(Day, Shallows, Water[2], "willow", "reeds"),
        () => Vault(Day, Meadow, Leaf[2], "oak", "great_toadstool"),
        () => Vault(Day, Scree, Ink[3], "fir", "anvil"),
        () => Vault(Evening, DarkMeadow, Berry[1], "standing_stone", "cold_brazier"),
    }.Index().ToDictionary(day => $"Image/vault_{day.Index}.png", day => day.Item);

    [InCatalog]
    static Dictionary<string, Func<Canvas>> Tower => new()
    {
        ["Image/tower_storey.png"] = () => Storey(Berry, Water[4]),
        ["Image/tower_storey_dark.png"] = () => Storey(Slate, Ink[0]),
        ["Image/tower_base.png"] = () => Canvas.Centred(112, 6, c => c.Slab(Rect(-55, -2, 110, 6), Stone, 3)),
    };

    static Canvas Storey(Ramp stone, uint light) => Canvas.Centred(96, 28, c =>
    {
        // The added 48 and 14 turn the centred coordinates into positive ones for the masonry. The
        // wall fills the full height of 28, so stacked storeys meet without a gap; right of x 30
        // it is one shade darker.
        c.Paint(Rect(-44, -14, 88, 28), (x, y) => Textures.Masonry(x + 48, y + 14, stone, x > 30 ? 1 : 2, 12, 6));
        c.Slab(Rect(-47, -13, 94, 3), stone, 3);
        var windows = Arch(28, 9, 8, 15).Pair;
        c.Fill(windows.Border, Line);
        c.Fill(windows, light);
    });

    /// <summary>
    /// The calls go from far to near: three distant props, then the gate, then two props in front.
    /// </summary>
    static Canvas Vault(Ramp sky, Ramp ground, uint hills, string far, string near) =>
        new Poster(320, 112, 44, sky, ground, hills)
            .Prop(far, -138, 30).Prop(far, 20, 38).Prop(far, 146, 26).Prop("barrow_gate", -62, 22)
            .Prop(near, -116, 10).Prop(near, -6, 12).Picture;
}
