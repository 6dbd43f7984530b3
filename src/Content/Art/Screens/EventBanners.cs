/*
 * Composes the event banners as chains of calls on a Poster. Each entry in Pictures starts from
 * one of six landscapes, such as Spring or Dark, which Land builds from a sky, a ground, a hill
 * colour and a kind of tree. The entry then adds props, wares, people and beasts, and the finished
 * poster's Picture becomes the image. Positions run from -196 to 198 across a width of 414, so the
 * story keeps to positive x and the words have only landscape behind them.
 */
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Poster;

namespace Orvane.Content.Art;

/// <summary>The events' banners. Words cover their left half, so each tells its story on the right.</summary>
static class EventBanners
{
    /// <summary>
    /// These numbers tell Poster.Beast which creature to draw, so they have to match the creatures
    /// it knows.
    /// </summary>
    const int Boar = 301, Moth = 302, Snake = 303, Wolf = 317;

    /// <summary>
    /// Looks handed to Poster.Person as text. Banners share them, so a changed word shows in
    /// several pictures: Smith, for instance, stands in both power and package.
    /// </summary>
    const string Farmer = "male merry skin>tan tousle tunic water>flame straw_hat",
        Maid = "female merry bun earth>red dress fire>leaf",
        Trader = "female freckled braids coat berry>water feather_cap leaf>berry",
        Smith = "male stern skin>tan bald beard earth>black smock hammer",
        Bard = "male merry bob earth>blond coat feather_cap lute",
        Hunter = "female freckled tail earth>red hunter bow",
        Mage = "female calm long earth>black robe pointed_hat staff",
        Elder = "male old crop earth>white robe";

    /// <summary>
    /// People are turned towards what the banner is about. In home the supper table stands at x
    /// 134, so Elder at 82 looks right and Maid at 186 looks left.
    /// </summary>
    static readonly Pose Left = new(Act.Stand, 0, Facing.Left), Right = new(Act.Stand, 0, Facing.Right);

    /// <summary>
    /// The inner dictionary holds delegates that return a Poster, which lets every entry be a plain
    /// chain. ToDictionary then turns the key hours into Image/event_hours.png and wraps the
    /// delegate so that the poster is built, and its Picture taken, only when that banner is asked
    /// for. Reading the property makes new delegates but paints nothing. The initialiser assigns by
    /// key, so a repeated key would silently replace the earlier banner instead of throwing.
    /// </summary>
    [InCatalog]
    static Dictionary<string, Func<Canvas>> Pictures => new Dictionary<string, Func<Poster>>
    {
        ["mornings"] = () => Fields().Rays(160, 46, 70).Ware("sun", 160, 48, 1.2f).Prop("sunflowers", 40, 10)
            .Prop("sunflowers", 190, 4).Person(Maid, 108, 6, Right).Prop("basket", 136, 6),
        ["hours"] = () => Dusk().Prop("bench", 40, 10).Rays(156, 36, 60).Ware("hourglass", 156, 36, 1.5f)
            .Person(Bard, 100, 6, Right).Prop("cat", 192, 6),
        ["calendar"] = () => Dark().Moon(60, 56, 9).Prop("tent", 168, 10).Prop("campfire", 118, 6).Person(Hunter, 86, 6, Right),
        ["newcomer"] = () => Spring().Prop("signpost", 168, 8).Prop("flower_bed", 40, 8).Person(Farmer, 120, 6, Right)
            .Ware("greeting", 90, 46, 0.8f).Prop("bush", 198, 4),
        ["home"] = () => Dusk().Prop("supper_table", 134, 4).Person(Elder, 82, 6, Right).Person(Maid, 186, 6, Left)
            .Ware("love", 134, 56, 0.6f).Prop("barrel", 36, 8),
        ["return"] = () => Snow().Prop("cart", 166, 6).Person(Trader, 104, 6, Left).Ware("gift", 72, 20).Prop("lamp", 30, 8),
        ["board"] = () => Dusk().Rays(140, 36, 70).Prop("chest", 140, 6).Ware("ticket", 110, 50, 0.8f)
            .Ware("finger_ring", 144, 52, 0.8f).Ware("gem", 176, 46, 0.8f).Person(Trader, 70, 6, Right),
        ["menagerie"] = () => Spring().Prop("trough", 30, 8).Rays(136, 34, 50).Ware("egg", 136, 30, 1.3f)
            .Beast(Boar, 86, 4, Facing.Right).Beast(Snake, 184, 4).Beast(Moth, 52, 26),
        ["rubies"] = () => Dark().Rays(140, 38, 70).Ware("gem", 140, 38, 1.6f).Prop("crystals", 188, 4).Prop("crystals", 40, 8)
            .Person(Mage, 88, 6, Right),
        ["purse"] = () => Town().Rays(146, 30, 60).Prop("hoard", 146, 4).Ware("purse", 146, 48).Person(Elder, 88, 6, Right)
            .Prop("chest", 40, 8),
        ["market"] = () => Town().Prop("food_stall", 146, 2).Person(Maid, 84, 6, Right).Prop("crate", 44, 8)
            .Prop("grain_sack", 16, 6),
        ["spending"] = () => Snow().Prop("curio_display", 150, 4).Person(Bard, 96, 6, Right).Ware("gem", 64, 46, 0.6f)
            .Ware("coins", 190, 18, 0.8f),
        ["crier"] = () => Town().Prop("map_board", 160, 4).Person(Bard, 104, 6).Ware("war_horn", 70, 44, 0.9f),
        ["lanterns"] = () => Dark().Prop("lamp", 60, 6).Prop("lamp", 186, 6).Beast(Moth, 150, 24).Person(Maid, 106, 6, Right),
        ["stall"] = () => Fields().Prop("goods_stall", 150, 2).Person(Farmer, 88, 6).Prop("pumpkins", 46, 6),
        ["steps"] = () => Spring().Prop("rock", 110, 4).Prop("boulder", 146, 4).Prop("standing_stone", 186, 6)
            .Person(Hunter, 72, 6, Right).Ware("gold_star", 150, 56, 0.6f),
        ["pass"] = () => Fields().Rays(140, 38, 70).Ware("ticket", 140, 40, 1.5f).Prop("haystack", 40, 8).Prop("wheat", 190, 4)
            .Person(Farmer, 88, 6, Right),
        ["bonus"] = () => Dusk().Person(Hunter, 80, 6, new(Act.Strike, 1, Facing.Right)).Beast(Boar, 140, 4, Facing.Left)
            .Prop("chest", 188, 6),
        ["power"] = () => Town().Prop("weapon_rack", 176, 6).Prop("anvil", 130, 6).Person(Smith, 96, 6, Right)
            .Prop("straw_man", 40, 8),
        ["simple"] = () => Spring().Prop("well", 160, 4).Person(Maid, 106, 6, Right).Prop("woodpile", 50, 8),
        ["repeat"] = () => Snow().Person(Hunter, 84, 6, Right).Beast(Wolf, 150, 4, Facing.Left).Prop("snowy_rock", 194, 4),
        ["crossing"] = () => Dark().Prop("portal", 156, 2).Person(Mage, 96, 6, Right).Prop("old_pillar", 44, 6),
        ["package"] = () => Fields().Rays(144, 34, 60).Ware("gift", 144, 32, 1.5f).Prop("crate", 190, 6)
            .Person(Smith, 90, 6, Right),
        ["provisions"] = () => Spring().Prop("supper_table", 146, 4).Ware("roast", 146, 56, 0.8f).Person(Bard, 90, 6, Right)
            .Prop("barrel", 44, 8).Prop("grain_sack", 194, 6),
        ["advert"] = () => Dusk().Prop("cart", 60, 8).Person(Trader, 116, 6, Right).Rays(164, 36, 50)
            .Ware("chest", 164, 32, 1.3f),
    }.ToDictionary(banner => $"Image/event_{banner.Key}.png", banner => (Func<Canvas>)(() => banner.Value().Picture));

    /// <summary>
    /// Each call makes a new Poster, so what one banner adds to its chain can't show up in another.
    /// Both trees stand at negative x, on the side that the words cover.
    /// </summary>
    static Poster Land(Ramp sky, Ramp ground, uint hills, string tree) =>
        new Poster(414, 72, 24, sky, ground, hills).Prop(tree, -196, 12).Prop(tree, -16, 16);

    static Poster Spring() => Land(Day, Meadow, Leaf[2], "birch").Cloud(50, 60, 18).Cloud(186, 62, 14);

    /// <summary>
    /// The exclamation mark only quiets the compiler about a null result; it checks nothing at run
    /// time, so the name has to be one that Find knows.
    /// </summary>
    static Poster Fields() => Land(Day, Find("amber")!, Gold[1], "birch_autumn").Cloud(60, 60, 20);

    static Poster Town() => Land(Day, Yard, Leaf[2], "oak").Cloud(70, 62, 16);

    /// <summary>
    /// Shares its ground with Town, so a change to Yard alters both landscapes, while sky, hills
    /// and trees set them apart.
    /// </summary>
    static Poster Dusk() => Land(Evening, Yard, Berry[1], "oak_autumn");

    /// <summary>
    /// Has no moon of its own; the calendar banner adds one after calling it.
    /// </summary>
    static Poster Dark() => Land(Night, DarkMeadow, Sky[0], "fir");

    static Poster Snow() => Land(Evening, Drifts, Sky[2], "snowy_fir");
}
