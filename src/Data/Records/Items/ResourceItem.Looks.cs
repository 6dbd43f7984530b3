/*
 * Works out which sprites stand for an item, mostly as lazy handles made while the record is
 * built. Bag and ground sprites follow either a path in the record or a name made from the item
 * id. Worn sprites come in four layers, and the four GetEquipSprite methods all go through Layer,
 * which chooses by body when there is no dye and by colour when there is one. Dyed handles are
 * made on first request and kept in dyedLayers for the life of the record.
 */
namespace Orvane;

// How an item looks: in the bag, on the ground and on its wearer.
public sealed partial class ResourceItem
{
    const int EquipLayers = 4;

    /// <summary>
    /// A path in the record wins. Without one the name is made from the id, so item 507 uses
    /// Items/item_507.png.
    /// </summary>
    public readonly LazyLoad<Sprite> sprite =
        new(OwnSpritePath(node) ?? $"Items/item_{node.GetAttributeInt("ID")}.png", ReadPivot(node));

    /// <summary>
    /// Null whenever the record names its own sprite, because the _D name exists only beside the
    /// id-based one. Check for null before use.
    /// </summary>
    public readonly LazyLoad<Sprite>? spriteDrop =
        OwnSpritePath(node) == null ? new($"Items/item_{node.GetAttributeInt("ID")}_D.png", ReadPivot(node)) : null;

    public readonly float pivotX = node.GetChildFloat("PivotX", 0.5f);
    public readonly float pivotY = node.GetChildFloat("PivotY", 0.5f);
    public readonly int sizeX = node.GetChildInt("SizeX", -1);
    public readonly int sizeY = node.GetChildInt("SizeY", -1);
    public readonly LazyLoad<Sprite> lazyShopIcon = node.GetSprite("ShopIcon");
    public readonly string linkImage = node.GetChildText("LinkImage", "");
    public readonly Color hexColor = node.GetChildHexColor("HexColor");

    /// <summary>
    /// The bare paths are kept beside the sprites below because a dyed file name is built from the
    /// path text, which Layer needs.
    /// </summary>
    public readonly string? equipSpritePath = node.GetChildText("EquipSprite");
    public readonly string? equipSpritePath2 = node.GetChildText("EquipSprite2");
    public readonly string? equipSpritePath3 = node.GetChildText("EquipSprite3");
    public readonly string? equipSpritePath4 = node.GetChildText("EquipSprite4");
    public readonly ConditionValue<LazyLoad<Sprite>> equipSprite = node.GetLeveledSprite("EquipSprite");
    public readonly ConditionValue<LazyLoad<Sprite>> equipSprite2 = node.GetLeveledSprite("EquipSprite2");
    public readonly ConditionValue<LazyLoad<Sprite>> equipSprite3 = node.GetLeveledSprite("EquipSprite3");
    public readonly ConditionValue<LazyLoad<Sprite>> equipSprite4 = node.GetLeveledSprite("EquipSprite4");
    public readonly ConditionValue<LazyLoad<Sprite>> equipMaskSprite = node.GetLeveledSprite("EquipMaskSprite");
    public readonly LazyLoad<Template> prefab = node.GetTemplate("Prefab");
    public readonly float unitOffsetY = node.GetChildFloat("UnitOffsetY");

    public readonly LazyLoad<Sprite>? nameTagSprite = RecordReading.SpriteOrNull(node.GetChildText("NameTagSprite"));
    public readonly LazyLoad<Sprite>? nameTagSprite2 = RecordReading.SpriteOrNull(node.GetChildText("NameTagSprite2"));
    public readonly Vector4 nameTagInset = node.GetChildVector("NameTagInset");
    public readonly int trailID = node.GetChildInt("TrailID", -1);
    public readonly ItemTrail? trail = node.GetChild("Trail", e => new ItemTrail(e));
    public readonly ItemEffect? effect = node.GetChild("Effect", e => new ItemEffect(e));
    public readonly ItemChatBalloon? chatBalloon =
        TypeOf(node) == ResourceItemType.CHAT_BALLOON ? new(node) : null;

    /// <summary>
    /// Null until the first dyed request. The layer is part of the key because one colour may be
    /// asked for on all four layers.
    /// </summary>
    Dictionary<(int layer, string color), LazyLoad<Sprite>>? dyedLayers;

    /// <summary>The item's own id, then the further skins that it names.</summary>
    public IReadOnlyList<long> SkinIDs { get; } =
        [node.GetAttributeInt("ID"), .. CommaList.Split(node.GetChildText("SkinID")).Select(id => ValueGrammar.ParseOr(id, 0L))];

    public IReadOnlyList<Color> SkinColors { get; } = node.GetChild("SkinColors", ReadColors) ?? [];

    public Sprite? ShopIcon => lazyShopIcon.Get();

    /// <summary>
    /// With a colour given, unitID plays no part: the dyed sprite is the same for all bodies.
    /// </summary>
    public LazyLoad<Sprite> GetEquipSprite(long unitID, string? colorID) =>
        Layer(1, equipSprite, equipSpritePath, unitID, colorID);

    public LazyLoad<Sprite> GetEquipSprite2(long unitID, string? colorID) =>
        Layer(2, equipSprite2, equipSpritePath2, unitID, colorID);

    public LazyLoad<Sprite> GetEquipSprite3(long unitID, string? colorID) =>
        Layer(3, equipSprite3, equipSpritePath3, unitID, colorID);

    public LazyLoad<Sprite> GetEquipSprite4(long unitID, string? colorID) =>
        Layer(4, equipSprite4, equipSpritePath4, unitID, colorID);

    static Color[] ReadColors(TXMLElement list) => Array.ConvertAll(
        CommaList.Split(list.text), hex => Color.FromVector(list.Parse(list.name, hex, ValueGrammar.ParseHexColor)));

    /// <summary>
    /// An empty Sprite element counts as none, so it too leads to the id-based names.
    /// </summary>
    static string? OwnSpritePath(SmartXmlNode node) => node.GetChildText("Sprite") is { Length: > 0 } path ? path : null;

    /// <summary>
    /// PivotX alone decides whether a pivot is passed on: without it the result is null, even if
    /// PivotY is written. With only PivotX at 0.2, the pivot is (0.2, 0.5).
    /// </summary>
    static Vector2? ReadPivot(SmartXmlNode node) =>
        node.GetChild("PivotX") == null ? null : new(node.GetChildFloat("PivotX", 0.5f), node.GetChildFloat("PivotY", 0.5f));

    /// <summary>Equips/hat.png in red is Equips/red/hat_red.png.</summary>
    static string DyedPath(string path, string color)
    {
        // Backslashes are turned first, since the folder is found by the last forward slash. A
        // path without any slash gives index -1, hence an empty folder: hat.png in red becomes
        // red/hat_red.png.
        path = path.Replace('\\', '/');
        string folder = path[..(path.LastIndexOf('/') + 1)];
        return $"{folder}{color}/{Path.GetFileNameWithoutExtension(path)}_{color}{Path.GetExtension(path)}";
    }

    LazyLoad<Sprite> Layer(int layer, ConditionValue<LazyLoad<Sprite>> byBody, string? path, long unitID, string? colorID)
    {
        if (string.IsNullOrEmpty(colorID))
        {
            // The level of an entry is the body that it was drawn for; level 0 fits all others.
            bool hasOwn = unitID is > 0 and <= int.MaxValue && byBody.ContainsKey((int)unitID, 0);
            // The range test above comes before the cast, so an id beyond int cannot wrap round to
            // another body's number. A body without an entry gets level 0.
            return byBody.Get(hasOwn ? (int)unitID : 0, 0);
        }
        // A dyed layer without a path yields an empty handle; it does not fall back to the undyed
        // sprite.
        if (string.IsNullOrEmpty(path))
            return new(null);
        // Room for one colour on each layer; this is a starting size, not a limit.
        dyedLayers ??= new(EquipLayers);
        // Later calls with the same layer and colour get the same handle back. The colour is
        // compared exactly, so a different letter case makes another entry.
        if (!dyedLayers.TryGetValue((layer, colorID), out var dyed))
            dyedLayers[(layer, colorID)] = dyed = new(DyedPath(path, colorID));
        return dyed;
    }
}
