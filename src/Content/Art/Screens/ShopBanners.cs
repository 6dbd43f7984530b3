/*
 * Composes each banner as a chain of calls on a Poster, under a short name that later becomes its
 * path. The chains run from back to front: sky and hills come with the constructor, then clouds or
 * moon, trees, people and the goods before them. Large, Wide and Salon give the sizes that several
 * banners share, while the workshop, the wardrobe and the stages set their own. As a narrow cell
 * cuts off the sides, what a banner is about has to stay near x 0, with trees and the like toward
 * the edges.
 */
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Poster;

namespace Orvane.Content.Art;

/// <summary>The premium shop's banners, and the stages of its figure. A narrow cell shows only their middle.</summary>
static class ShopBanners
{
    /// <summary>
    /// Wolf is a unit's number and goes to Beast; the other three are pets' numbers and go to Pet.
    /// The two are looked up in different places, so they can't be exchanged.
    /// </summary>
    const int Wolf = 317, Kitten = 911002, Whelp = 911004, Stag = 911013;

    /// <summary>
    /// A look is a row of words parted by blanks, which Figure.Parse reads. The blank at the end of
    /// the first half keeps "berry&gt;blossom" and "staff" from running together.
    /// </summary>
    const string Stargazer = "female calm long earth>black robe sky>blossom cape fire>blossom pointed_hat berry>blossom "
        + "staff water>blossom";

    /// <summary>
    /// The hat is followed by two changes of colour, fire to leaf and straw to autumn.
    /// </summary>
    const string Harvester = "male merry skin>tan tousle tunic water>flame cape fire>gold straw_hat fire>leaf straw>autumn";

    /// <summary>
    /// ToDictionary turns "smith" into "Image/shop_smith.png" and wraps its chain so that the
    /// poster is built only when the entry is called, and anew each time. A second entry with the
    /// same short name would replace the first without an error. In the pets' banner the rays come
    /// before the egg, or their light would lie over it, and the whelp at 62 is above the horizon
    /// at 46, so it hangs in the air. Salon's horizon of -30 puts hills and ground below the foot
    /// of the picture, leaving only sky behind the two customers, whose feet at -12 are cut off
    /// too.
    /// </summary>
    [InCatalog]
    static Dictionary<string, Func<Canvas>> Pictures => new Dictionary<string, Func<Poster>>
    {
        ["stargazer"] = () => Large(Night, DarkMeadow, Sky[0]).Moon(38, 108, 13).Prop("fir", -78, 42).Prop("fir", 82, 38)
            .Prop("telescope", 30, 24).Person(Stargazer, -14, 20).Ware("two_sparkles", -40, 82, 0.6f),
        ["smith"] = () => Large(Evening, Yard, Berry[1]).Prop("forge", -38, 34).Prop("weapon_rack", 62, 36).Prop("anvil", 2, 12)
            .Person("male stern skin>tan bald beard earth>black smock hammer", 32, 14, new(Act.Stand, 0, Facing.Left))
            .Prop("ingots", -44, 8).Ware("sparkle", 4, 44, 0.5f, (Leaf, Autumn)),
        ["merchant"] = () => Large(Day, Meadow, Leaf[2]).Cloud(-48, 112, 22).Cloud(52, 120, 16).Prop("birch", 78, 42)
            .Prop("goods_stall", -18, 32).Person("female freckled braids coat berry>water feather_cap leaf>berry", 38, 14)
            .Prop("barrel", -62, 12).Prop("spice_sack", 64, 10),
        ["crier"] = () => Large(Day, Yard, Leaf[2]).Cloud(-44, 112, 20).Cloud(56, 104, 16).Prop("oak_blossom", -74, 44)
            .Prop("lamp", 74, 30).Prop("map_board", -34, 22).Person("male merry skin>tan bob earth>blond coat feather_cap", 22, 14)
            .Ware("war_horn", 46, 62, 1.1f),
        ["pets"] = () => Large(Day, Meadow, Leaf[2]).Cloud(-58, 116, 20).Cloud(60, 108, 18).Rays(0, 66, 80)
            .Ware("egg", 0, 62, 2).Pet(Whelp, -46, 62).Pet(Stag, -44, 10, Facing.Right).Pet(Kitten, 42, 14)
            .Ware("two_sparkles", 40, 92, 0.7f),
        ["friends"] = () => Large(Evening, DarkMeadow, Berry[1]).Prop("oak", -80, 44).Prop("tent", 62, 42)
            .Rays(0, 88, 44).Ware("gift", 0, 88, 1.1f).Ware("love", -32, 100, 0.5f).Ware("love", 30, 108, 0.4f)
            .Person("female merry bun earth>red dress fire>leaf", -36, 24, new(Act.Stand, 0, Facing.Right))
            .Person("male merry bob earth>blond coat feather_cap lute", 36, 24, new(Act.Stand, 0, Facing.Left))
            .Prop("campfire", 0, 20),
        ["workshop"] = () => new Poster(132, 150, 62, Day, Yard, Leaf[2]).Cloud(-30, 130, 20).Prop("oak_autumn", 44, 60)
            .Prop("woodpile", -44, 56).Person("female merry skin>dark curls earth>black smock hammer", -4, 56)
            .Prop("work_table", 0, 34).Prop("crate", -46, 20).Prop("coal", 46, 22),
        ["wardrobe"] = () => new Poster(58, 130, 30, Evening, Yard, Berry[1]).Rays(0, 70, 70).Ware("wardrobe", -2, 34, 1.2f)
            .Ware("pointed_hat", -1, 108, 0.9f, (Berry, Frost)).Ware("cape", 2, 78, 0.8f, (Fire, Leaf))
            .Ware("sparkle", -12, 92, 0.3f),
        ["harvest"] = () => Wide(Evening, Find("amber")!, Gold[1]).Prop("haystack", -52, 16).Prop("wheat", 70, 16)
            .Prop("wheat", 48, 20).Person(Harvester, -4, 8).Prop("pumpkins", 30, 6),
        ["potions"] = () => Wide(Day, Meadow, Leaf[2]).Cloud(-56, 66, 18).Rays(0, 36, 70).Ware("flask", 0, 34, 1.5f)
            .Ware("vial", -36, 26).Ware("flask", 38, 26, 1, (Fire, Sky)).Prop("berry_bush", -72, 8).Prop("bush", 74, 10),
        ["night_hunt"] = () => Wide(Night, DarkMeadow, Sky[0]).Moon(2, 64, 9).Prop("fir", -76, 14).Prop("dead_tree", 76, 16)
            .Person("female freckled tail earth>red hunter bow", -28, 8, new(Act.Strike, 1, Facing.Right))
            .Beast(Wolf, 30, 8, Facing.Left),
        ["hair"] = () => Salon("scissors", "female merry long earth>blossom dress", "male calm tousle earth>frost coat"),
        ["faces"] = () => Salon("two_sparkles", "male old crop earth>white robe", "female freckled skin>tan braids tunic"),
        ["dyes"] = () => Salon("dye", "female calm bob earth>leaf coat", "male merry curls earth>flame tunic"),
        ["stage_meadow"] = () => new Poster(288, 144, 58, Day, Meadow, Leaf[2]).Cloud(-28, 122, 20).Cloud(34, 104, 14)
            .Prop("oak_blossom", -72, 56).Prop("birch", 70, 54).Prop("bush", 110, 40),
        ["stage_snow"] = () => new Poster(288, 144, 58, Night, Drifts, Sky[2]).Moon(26, 118, 8)
            .Prop("snowy_fir", -62, 54).Prop("snowy_fir", 66, 56).Prop("snowy_boulder", -112, 36),
    }.ToDictionary(banner => $"Image/shop_{banner.Key}.png", banner => (Func<Canvas>)(() => banner.Value().Picture));

    /// <summary>
    /// The middle is at 89, so x runs from -89 to 88, and 88 rows of sky are left over the horizon.
    /// </summary>
    static Poster Large(Ramp sky, Ramp ground, uint hills) => new(178, 134, 46, sky, ground, hills);

    /// <summary>
    /// With 56 rows of sky, things set for Large don't fit here without lower heights: its moon at
    /// 108 would be above the top edge.
    /// </summary>
    static Poster Wide(Ramp sky, Ramp ground, uint hills) => new(174, 80, 24, sky, ground, hills);

    /// <summary>Two customers from the chest up, and between them the tool of the trade.</summary>
    static Poster Salon(string tool, string left, string right) =>
        new Poster(140, 40, -30, Evening, Yard, Berry[1]).Rays(0, 20, 80).Ware(tool, 0, 20, 0.9f)
            .Person(left, -40, -12).Person(right, 40, -12);
}
