using static Orvane.Content.Art.Palette;

namespace Orvane.Content.Art;

/// <summary>Something that maps place. Its picture stands with its origin on the middle of its lowest row of tiles.</summary>
public sealed class Prop
{
    /// <summary>Of everything that moves.</summary>
    public const int Frames = 4;

    const int FrameDelay = 140;

    public static readonly Dictionary<string, Prop> All = new Prop[]
    {
        new("oak", Plants.Oak),
        new("oak_blossom", () => Plants.Oak().Dyed(Leaf, Blossom)),
        new("oak_autumn", () => Plants.Oak().Dyed(Leaf, Autumn)),
        new("birch", Plants.Birch),
        new("birch_autumn", () => Plants.Birch().Dyed(Leaf, Autumn)),
        new("fir", Plants.Fir),
        new("bush", () => Plants.Bush(berries: false)),
        new("berry_bush", () => Plants.Bush(berries: true)),
        new("rock", () => Plants.Rock(11)),
        new("boulder", () => Plants.Rock(24), 2),
        new("stump", Plants.Stump),
        new("potted_plant", Plants.PottedPlant),
        new("wheat", Plants.Wheat),
        new("reeds", Plants.Reeds) { Blocks = false },
        Flat("cabbage", Plants.Cabbage),
        Flat("lily", Plants.Lily),
        Flat("toadstools", Plants.Toadstools),
        Flat("daisies", () => Plants.Flowers(Marble, 0)),
        Flat("buttercups", () => Plants.Flowers(Gold, 1)),
        Flat("clover", () => Plants.Flowers(Berry, 2)),

        Building("inn", new(8, Fire) { TwoStoreys = true, Trade = "mug", Gable = 0, Chimney = 72 }),
        Building("smithy", new(6, Slate) { OfStone = true, Trade = "anvil", Chimney = -40 }),
        Building("shop", new(6, Sky) { Trade = "flask", Gable = -28, Chimney = 46 }),
        Building("cottage", new(4, Straw) { Chimney = 20 }),
        Building("house", new(5, Fire) { Chimney = -28 }),
        Building("tall_house", new(5, Water) { TwoStoreys = true, Gable = 0 }),
        Building("lodge", new(7, Straw) { OfStone = true, Gable = 0, Chimney = -58 }),
        new("sun_temple", Monuments.SunTemple, 6, 4) { Inset = 0 },
        new("moon_temple", Shrines.MoonTemple, 6, 4) { Inset = 0 },
        new("tower", () => Monuments.Tower(Sky), 2, 2) { Inset = 0 },
        new("town_wall", Monuments.TownWall) { Inset = 4 },
        new("barrow_gate", Monuments.BarrowGate, 4) { Inset = 0 },
        new("portal", Monuments.Portal, 2) { Inset = 0 },
        new("fountain", Monuments.Fountain, 3, 2),

        new("fence", () => Street.Fence(right: false, up: false)),
        new("fence_right", () => Street.Fence(right: true, up: false)),
        new("fence_up", () => Street.Fence(right: false, up: true)),
        new("fence_right_up", () => Street.Fence(right: true, up: true)),
        new("bridge", () => Street.Bridge(6), 6, 2) { IsFlat = true, Blocks = false, Carries = true, Inset = 0 },
        new("lamp", Street.Lamp),
        new("signpost", Street.Signpost),
        new("map_board", Street.MapBoard, 2),
        new("banner_blue", frame => Street.Banner(Sky, frame)),
        new("banner_red", frame => Street.Banner(Fire, frame)),
        new("well", Street.Well, 2),
        new("food_stall", () => Street.Stall(Fire, "apple", "bread", "fish", "roast"), 3, 2),
        new("goods_stall", () => Street.Stall(Water, "purse", "boots", "book", "flask"), 3, 2),
        new("barrel", Street.Barrel),
        new("crate", Street.Crate),
        new("bench", Street.Bench, 2),
        new("flower_bed", Street.FlowerBed, 2),
        new("cart", Street.Cart, 2),
        new("haystack", Street.Haystack, 2),
        new("tent", Street.Tent, 3, 2),
        new("anvil", Street.Anvil),
        new("campfire", Hearths.Campfire),

        new("brazier", Hearths.Brazier) { Glow = Gold[2] },
        new("fireplace", Hearths.Fireplace, 3) { Glow = Gold[2] },
        new("forge", Smithy.Forge, 3) { Glow = Fire[3] },
        new("trough", Smithy.Trough, 2),
        new("grindstone", Smithy.Grindstone),
        new("coal", Smithy.CoalHeap),
        new("ingots", Smithy.Ingots),
        new("casks", Taproom.Casks, 2) { Inset = 12 },
        new("long_table", () => Taproom.LongTable("mug", "roast", "bread", "fish", "mug"), 4, 2),
        new("armchair", Taproom.Armchair),
        new("cat", Taproom.Cat) { Blocks = false, Inset = 12 },
        new("woodpile", Taproom.Woodpile),
        new("flour_sack", () => Taproom.Sack(Marble, 4)),
        new("grain_sack", () => Taproom.Sack(Gold, 3)),
        new("spice_sack", () => Taproom.Sack(Fire, 3)),
        new("nightstand", Taproom.Nightstand) { Inset = 14, Glow = Gold[3] },
        new("cauldron", Taproom.Cauldron) { Glow = Leaf[5] },
        new("potion_display", () => Taproom.Display(Water, "vial", "flask", "vial", "herb", "mushroom", "egg"), 2),
        new("curio_display", () => Taproom.Display(Berry, "hourglass", "scroll", "book", "finger_ring", "gem", "key"), 2),
        new("arms_display", () => Taproom.Display(Fire, "helmet", "shield", "buckler", "dagger", "axe", "sword"), 2),
        new("bar", () => Furniture.Counter(6, "mug", "bread", "mug", "apple"), 6),
        new("counter", () => Furniture.Counter(4, "book", "coins"), 4),
        new("supper_table", () => Furniture.Table("roast", "mug"), 2),
        new("bread_table", () => Furniture.Table("mug", "bread"), 2),
        new("work_table", () => Furniture.Table("ingot", "dagger"), 2),
        new("pew", Shrines.Pew, 3),
        new("stool", Furniture.Stool) { Blocks = false, Inset = 12 },
        new("bed_blue", () => Furniture.Bed(Sky), 1, 2),
        new("bed_green", () => Furniture.Bed(Leaf), 1, 2),
        new("bookshelf", () => Furniture.Shelf(), 2) { Inset = 14 },
        new("pantry", () => Furniture.Shelf("mug", "mug", "vial", "bread", "apple", "fish"), 2) { Inset = 14 },
        new("potion_shelf", () => Furniture.Shelf("flask", "vial", "flask", "scroll", "herb", "gem"), 2) { Inset = 14 },
        new("weapon_rack", Furniture.WeaponRack, 2) { Inset = 14 },
        new("armour_stand", Furniture.ArmourStand),
        new("chest", () => Furniture.Stood("chest")),
        new("basket", () => Furniture.Stood("basket", 0.85f)),
        new("wardrobe", () => Furniture.Stood("wardrobe", 1.7f), 2) { Inset = 16 },
        new("cabinet", () => Furniture.Stood("cabinet", 1.1f)) { Inset = 16 },
        Flat("green_mat", () => Taproom.BraidedRug(Leaf), 3, 2),
        Flat("blue_mat", () => Taproom.BraidedRug(Sky), 3, 2),
        Flat("rug", () => Furniture.Rug(4, 3, Fire), 4, 3),
        Flat("runner_red", () => Furniture.Rug(2, 7, Fire), 2, 7),
        Flat("runner_blue", () => Furniture.Rug(2, 4, Sky), 2, 4),
        Flat("threshold", Furniture.Threshold, 2),
        Flat("window", Hangings.Window),
        Flat("landscape", Hangings.Landscape, 2),
        Flat("herbs", Hangings.Herbs, 2),
        Flat("tools", () => Hangings.Rail("hammer", "tongs", "horseshoe"), 2),
        Flat("shields", () => Hangings.Rail("buckler", "shield", "round_shield"), 2),
        new("sconce", Hangings.Sconce) { IsFlat = true, Blocks = false, Inset = 0, Glow = Gold[3] },
        Flat("sun_glass", () => Hangings.StainedGlass(Gold)),
        Flat("moon_glass", () => Hangings.StainedGlass(Sky)),
        Flat("sun_tapestry", () => Hangings.Tapestry(Fire, Gold, Monuments.Sun(9))),
        Flat("moon_tapestry", () => Hangings.Tapestry(Berry, Silver, Shapes.Crescent(0, 0, 8))),
        Flat("moon_phases", Hangings.MoonPhases, 3),
        Flat("daylight", Shrines.Daylight, 1, 2),
        Flat("sun_mosaic", Shrines.SunMosaic, 4, 4),
        Flat("cushion", Shrines.Cushion),
        new("candelabra", frame => Shrines.Candelabra(Gold, frame)) { Glow = Gold[3] },
        new("iron_candelabra", frame => Shrines.Candelabra(Slate, frame)) { Glow = Gold[3] },
        new("sunflowers", Shrines.Sunflowers),
        new("lectern", Shrines.Lectern),
        new("cot", () => Furniture.Bed(Gold), 1, 2),
        new("telescope", Shrines.Telescope, 2),
        new("moon_pool", Shrines.MoonPool, 4, 2) { Inset = 0, Glow = Water[4] },
        new("cold_brazier", frame => Hearths.Brazier(frame).Dyed(Flame, Frost).Dyed(Gold, Silver)) { Glow = Sky[4] },
        new("sun_altar", () => Monuments.Altar(Fire, Gold, Monuments.Sun(16)), 4),
        new("moon_altar", () => Monuments.Altar(Sky, Silver, Shapes.Crescent(0, 0, 14)), 4) { Glow = Sky[4] },
        new("pillar", () => Monuments.Pillar(Marble, 4, 76)),
        new("old_pillar", () => Monuments.Pillar(Stone, 3, 56)),
        new("tomb", Monuments.Tomb, 2),
        new("urn", Monuments.Urn),
        new("hoard", Monuments.Hoard, 2) { Glow = Gold[3] },
        Flat("cobweb", Hangings.Cobweb),
        new("crystals", Monuments.Crystals) { Glow = Water[3] },
        new("portcullis", Monuments.Portcullis, 2) { Blocks = false },
        Flat("bones", Monuments.Bones),
    }.ToDictionary(prop => prop.Name);

    readonly Lazy<Clip> clip;

    Prop(string name, Func<Canvas> paint, int width = 1, int depth = 1) : this(name, () => [paint()], width, depth)
    {
    }

    Prop(string name, Func<int, Canvas> paintFrame, int width = 1, int depth = 1)
        : this(name, () => [.. Enumerable.Range(0, Frames).Select(paintFrame)], width, depth)
    {
    }

    Prop(string name, Func<Canvas[]> paint, int width, int depth)
    {
        (Name, Width, Depth) = (name, width, depth);
        clip = new(() => SpriteSheet.Trim(new Clip("idle", FrameDelay, paint()))[0]);
    }

    public string Name { get; }

    /// <summary>The tiles it stands on, across.</summary>
    public int Width { get; }

    /// <summary>The tiles it stands on, up from its lowest row.</summary>
    public int Depth { get; }

    /// <summary>How far its foot is above the lower edge of its tiles, in pixels.</summary>
    public int Inset { get; private init; } = 6;

    public bool Blocks { get; private init; } = true;

    /// <summary>Makes its tiles walkable whatever lies below.</summary>
    public bool Carries { get; private init; }

    /// <summary>Nobody can stand behind it, so it is painted into the ground and is no object of the map.</summary>
    public bool IsFlat { get; private init; }

    /// <summary>The colour of the light that it throws in a room; clear for none.</summary>
    public uint Glow { get; private init; }

    /// <summary>What it was painted from, if it is one.</summary>
    public House? House { get; private init; }

    public Clip Clip => clip.Value;

    public Canvas Picture => Clip.Frames[0];

    /// <summary>The name of its descriptor, and so of its objects in a map.</summary>
    public string FileName => $"prop_{Name}.txt";

    static Prop Flat(string name, Func<Canvas> paint, int width = 1, int depth = 1) =>
        new(name, paint, width, depth) { IsFlat = true, Blocks = false, Inset = 0 };

    static Prop Building(string name, House house) => new(name, house.Paint, house.Tiles, 3) { Inset = 0, House = house };
}
