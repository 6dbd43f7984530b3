using System.Drawing;

namespace Orvane.Content.Art;

/// <summary>Paints what houses are furnished with. The lower edge of each picture is the lower edge of its cell.</summary>
sealed class HouseTilesStep : IContentStep
{
    const string Folder = "Maps/Tiles/Housing/";
    const int FirstFurniture = 401;

    /// <summary>Props, in the order of their tiles' ids.</summary>
    static readonly string[] Furniture =
    [
        "stool", "supper_table", "bed_blue", "potted_plant", "barrel", "crate", "armchair", "nightstand", "bookshelf", "wardrobe",
        "chest", "bed_green", "armour_stand", "pantry", "candelabra", "cat", "lectern", "campfire", "sunflowers", "berry_bush",
        "lamp", "oak_blossom", "well", "urn", "pumpkins", "cauldron", "telescope", "crystals", "banner_blue", "hoard",
    ];

    public string Name => "house tiles";

    public IEnumerable<string> Inputs => [];

    public void Build(StepContext step)
    {
        step.Add(Folder + "cursor.png", HouseTiles.Cursor());
        step.Add("Image/housing_home.png", Poster());
        foreach (var (id, paint) in HouseTiles.All)
            step.Add($"{Folder}tile_{id}.png", paint());
        foreach (var (index, name) in Furniture.Index())
            AddFurniture(step, $"{Folder}tile_{FirstFurniture + index}", Prop.All[name]);
    }

    /// <summary>What moves also gets a sheet, and a template that plays it; what shines, a template with its lights.</summary>
    static void AddFurniture(StepContext step, string path, Prop prop)
    {
        var picture = prop.Picture;
        int half = Math.Max(-picture.Left, picture.Right), inset = Math.Min(prop.Inset, 8);
        int foot = inset - MapFile.TileSize / 2;
        step.Add(path + ".png", picture.Cropped(new Rectangle(-half, picture.Top, 2 * half, inset - picture.Top)));
        if (NightLook.Of(prop) is { } night)
            step.Add(path + "_night.xml", night.RaisedBy(foot).Markup());
        if (prop.Clip.Frames.Length == 1)
            return;
        step.AddSheet(path + "_moving", prop.Clip with { Name = "Action" });
        step.Add(path + ".prefab", $"<Object><SpriteRenderer position='0 {foot}' "
            + $"SheetEffect.resSprite='{path}_moving.txt' SheetEffect.looping='true' /></Object>");
    }

    /// <summary>A corner of a room, for the offer to build a house.</summary>
    static Canvas Poster()
    {
        const int Tile = MapFile.TileSize;
        var c = new Canvas(7 * Tile, 4 * Tile, 0, 0);
        for (int x = 0; x < 7; x++)
        {
            for (int y = 0; y < 4; y++)
                c.Paste(HouseTiles.All[y > 1 && x is > 1 and < 5 ? 107 : 101](), x * Tile, y * Tile);
            c.Paste(HouseTiles.All[x % 3 == 0 ? 201 : 206](), x * Tile, -20);
        }
        (string Name, int X, int Y)[] things =
            [("nightstand", 62, 58), ("bed_blue", 26, 100), ("armchair", 160, 70), ("potted_plant", 204, 60), ("cat", 112, 104)];
        foreach (var (name, x, y) in things)
            c.Draw(Prop.All[name].Picture, x, y);
        return c;
    }
}
