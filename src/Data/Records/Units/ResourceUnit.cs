/*
 * Holds one unit record, read from its XML node in the constructor: body and collision boxes,
 * fighting values, looks, sounds, talk and shop goods. Some defaults are derived from fields
 * assigned earlier, so the order within the constructor matters. AddGoods gathers the shop shelves
 * into two collections that must agree with each other. After construction, GetProgressAction and
 * GetGetRewardAction choose an animation from the state lists, and the static SliceSprites cuts
 * sprite sheets without using any unit.
 */
namespace Orvane;

/// <summary>One kind of body that walks the maps: a player, a monster or a person to talk to.</summary>
public sealed class ResourceUnit : ResourceBase
{
    /// <summary>
    /// Serves as the default size of the collider and as the lower limit for the default size of
    /// the block box.
    /// </summary>
    const int UsualBox = 24;
    const float ShortestTime = 0.01f;

    // Its body
    public readonly int width, height, moveSpeed, shotOffsetY;
    public readonly int colliderWidth, colliderHeight, colliderOffsetHeight;
    public readonly int blockWidth, blockHeight, blockOffsetHeight;

    // In a fight
    public readonly int level, exp, attackPower, hazardDamageRatio;
    public readonly long hp;
    public readonly float defense;
    public readonly bool invincible;
    public readonly IReadOnlyList<UnitDropItem> dropItems, zodiacDropItems;

    // How the practice server leads it
    public readonly int sight;
    public readonly string moves;
    public readonly IReadOnlyList<long> skillIDs;
    public readonly IReadOnlyList<string> sayKeys;
    public readonly IReadOnlyList<Tune> tunes;

    // Its looks and sounds
    public readonly LazyResourceSprite resSprite, resGetRewardSprite;
    public readonly LazyLoad<Template> prefab;
    public readonly LazyLoad<Sprite> sprite;
    /// <summary>
    /// Null both when the unit has no MinimapIcon element and when that element is not enabled.
    /// </summary>
    public readonly MinimapIcon? minimapIcon;
    public readonly IReadOnlyList<State> states;
    public readonly IReadOnlyList<GetRewardState> getRewardStates;
    public readonly bool doNotStopAnimation, loopNonIdleAnimation;
    public readonly float time, stencilScale, offsetY;
    public readonly string? killSound, dialogSound;
    public readonly string attackSound;

    // Talking and trading
    public readonly string anotherName;
    public readonly string? startScript, placementID;
    public readonly bool canClick;
    public readonly int birthdayMonth, birthdayDay, collectionTab;
    public readonly Dictionary<int, List<long>> shopItemsByCategory = [];
    /// <summary>
    /// Every ID in shopItemsByCategory is also in here, whatever its category. AddGoods keeps the
    /// two in step, so add goods through it.
    /// </summary>
    public readonly HashSet<long> shopAllItems = [];

    /// <summary>What the unit buys from players.</summary>
    public readonly HashSet<long> sellShopAllItems;

    /// <summary>What the unit's face says with a line, by the line's key.</summary>
    public readonly IReadOnlyDictionary<string, Mood> moods;

    /// <summary>
    /// Width, height, colliderHeight and blockHeight must be set before the lines that derive
    /// defaults from them. A readonly field read too early is still 0, and the compiler does not
    /// object.
    /// </summary>
    public ResourceUnit(SmartXmlNode node) : base(node, "Unit")
    {
        width = node.GetChildInt("Width", MapFile.TileSize);
        height = node.GetChildInt("Height", MapFile.TileSize);
        moveSpeed = node.GetChildInt("MoveSpeed");
        shotOffsetY = node.GetChildInt("ShotOffsetY");
        colliderWidth = node.GetChildInt("ColliderWidth", UsualBox);
        colliderHeight = node.GetChildInt("ColliderHeight", UsualBox);
        colliderOffsetHeight = node.GetChildInt("ColliderOffsetHeight", colliderHeight / 2);
        // By default the block box is half the body but at least 24: a width of 100 gives 50,
        // while a width of 40 gives 24 instead of 20. The limit does not apply to a BlockWidth
        // that the table states.
        blockWidth = node.GetChildInt("BlockWidth", Math.Max(UsualBox, width / 2));
        blockHeight = node.GetChildInt("BlockHeight", Math.Max(UsualBox, height / 2));
        blockOffsetHeight = node.GetChildInt("BlockOffsetHeight", blockHeight / 2);

        level = node.GetChildInt("Level");
        exp = node.GetChildInt("EXP");
        attackPower = node.GetChildInt("AttackPower");
        hazardDamageRatio = node.GetChildInt("HazardDamageRatio");
        hp = node.GetChildLong("HP");
        defense = node.GetChildInt("Defense");
        invincible = ContainsTag(ResourceTag.INVINCIBLE);
        dropItems = node.GetChildren("DropItem", e => new UnitDropItem(e));
        zodiacDropItems = node.GetChildren("ZodiacDropItem", e => new UnitDropItem(e));

        sight = node.GetChildInt("Sight");
        moves = node.GetChildText("Moves", "Stomp");
        skillIDs = node.GetEach<long>("Skill");
        sayKeys = node.GetChildren("Say", e => e.text);
        // Each element names one mood and lists the keys of the lines that show it, and this turns
        // the list round: the text "a,b" becomes one entry for a and one for b. ToDictionary
        // throws on a repeated key, so a line's key may stand under one mood only.
        moods = node.GetChildren("Mood", e => (Keys: CommaList.Split(e.text), Mood: e.Parse<Mood>("Name",
            e.GetAttributeText("Name"))))
            .SelectMany(entry => entry.Keys, (entry, key) => (key, entry.Mood)).ToDictionary();
        tunes = node.GetChildren("Tune", e => new Tune(e));

        // A ResSprite that is missing or empty makes the sprite come from the unit's own node
        // instead of a named sheet.
        resSprite = node.GetChildText("ResSprite") is { Length: > 0 } sheet ? new(sheet) : new(node);
        resGetRewardSprite = new(node.GetChildText("GetRewardSprite"));
        prefab = node.GetTemplate("Prefab");
        sprite = node.GetSprite("Sprite");
        minimapIcon = node.GetChild("MinimapIcon") is { } icon && icon.IsEnabled ? new(icon) : null;
        states = node.GetChildren("State", e => new State(e));
        getRewardStates = node.GetChildren("GetRewardState", e => new GetRewardState(e));
        doNotStopAnimation = node.GetChildBoolean("DoNotStopAnimation");
        loopNonIdleAnimation = node.GetChildBoolean("LoopNonIdleAnimation");
        // A Time that is missing, zero or negative is raised to 0.01, so time is always positive.
        time = Math.Max(ShortestTime, node.GetChildFloat("Time"));
        stencilScale = node.GetChildFloat("StencilScale", 1);
        offsetY = node.GetChildFloat("OffsetY");
        killSound = node.GetChildText("KillSound");
        dialogSound = node.GetChildText("DialogSound");
        attackSound = node.GetChildText("MonAttackSound", "punch_mon");

        // Falls back to the ordinary name, which the base constructor has already set by now.
        anotherName = node.GetChildText(node.InLanguage("AnotherName"), name);
        startScript = node.GetChildText("StartScript");
        placementID = node.GetChildText("PlacementID");
        canClick = node.GetChildBoolean("CanClick", true);
        birthdayMonth = node.GetChildInt("BirthdayMonth");
        birthdayDay = node.GetChildInt("BirthdayDay");
        collectionTab = node.GetChildInt("CollectionTab", -1);
        // Several ShopItem elements may share a category; their goods are merged, not replaced.
        foreach (var shelf in node.GetChildren("ShopItem"))
            AddGoods(shelf.GetAttributeInt("Category"), shelf.AsList<long>());
        sellShopAllItems = [.. node.GetChildren("SellShopItem").SelectMany(e => CommaList.Readable<long>(e.text))];
    }

    public static ResourceUnit? Get(long id) => ResourceManager.Get().GetUnitByID(id);

    /// <summary>
    /// Gives an empty text for an unknown id, so the result can be shown without a null check.
    /// </summary>
    public static string GetName(long id) => Get(id)?.name ?? "";

    /// <summary>Cuts a texture into equal cells, row by row from the top.</summary>
    public static Sprite[]? SliceSprites(Texture? texture, int w, int h)
    {
        // Null stands for a missing texture, while a cell size of zero or less gives an empty
        // array.
        if (texture == null)
            return null;
        if (w <= 0 || h <= 0)
            return [];
        // Whole cells only: a texture of 100 by 70 cut into 32 by 32 gives 3 columns and 2 rows,
        // leaving 4 pixels at the right and 6 at the bottom unused. If a cell is wider than the
        // texture, columns is 0, the array is empty and the loop never reaches the division.
        int columns = texture.Width / w;
        var cells = new Sprite[columns * (texture.Height / h)];
        for (int i = 0; i < cells.Length; i++)
        {
            var (row, column) = Math.DivRem(i, columns);
            // The y of the rectangle counts from the bottom, while rows count from the top. With a
            // height of 64 and h of 32, row 0 starts at y 32 and row 1 at y 0.
            cells[i] = new(texture, new Rect(column * w, texture.Height - h * (row + 1), w, h), new Vector2(0.5f), 1);
        }
        return cells;
    }

    /// <summary>The animation for a progress from 0 to 1 or for a level; the first one when none fits.</summary>
    public string? GetProgressAction(float timeProgress, int level)
    {
        float progress = Math.Clamp(timeProgress, 0, 1);
        // The first match in list order wins, so progress states must be listed in rising order.
        // With limits 0.5 and 1, a progress of 0.3 takes the first and 0.7 the second; in reverse
        // order, the limit of 1 would catch both.
        for (int i = 0; i < states.Count; i++)
        {
            var state = states[i];
            // Zero means "not set" for either value, so a state with neither can only be returned
            // as the fallback. As the two tests are joined by "or", an earlier progress match
            // beats a later state for the exact level.
            if ((state.progress > 0 && progress <= state.progress) || (state.level > 0 && state.level == level))
                return state.actionName;
        }
        return states.Count > 0 ? states[0].actionName : "";
    }

    /// <summary>
    /// Picks by exact level; a level of zero or less matches nothing and gives the first state.
    /// </summary>
    public string? GetGetRewardAction(int level) => getRewardStates.Count == 0
        ? ""
        : (getRewardStates.FirstOrDefault(state => state.level > 0 && state.level == level) ?? getRewardStates[0]).actionName;

    /// <summary>
    /// Union drops duplicates and keeps the order of first appearance: a shelf of 1, 2 followed by
    /// one of 2, 3 in the same category gives 1, 2, 3.
    /// </summary>
    void AddGoods(int category, long[] goods)
    {
        shopItemsByCategory[category] = [.. (shopItemsByCategory.GetValueOrDefault(category) ?? []).Union(goods)];
        shopAllItems.UnionWith(goods);
    }

    public sealed class State(TXMLElement element)
    {
        public readonly float progress = element.GetAttributeFloat("Progress");
        public readonly int level = element.GetAttributeInt("Level");
        public readonly string? actionName = element.GetAttributeText("Action");
    }

    public sealed class GetRewardState(TXMLElement element)
    {
        public readonly int level = element.GetAttributeInt("Level");
        public readonly string? actionName = element.GetAttributeText("Action");
    }

    public sealed class UnitDropItem(TXMLElement element)
    {
        public readonly long itemID = element.GetAttributeLong("ID");
        public readonly int minLevel = element.GetAttributeInt("MinLevel");
        public readonly int maxLevel = element.GetAttributeInt("MaxLevel");
        public readonly int minCount = element.GetAttributeInt("MinCount");
        public readonly int maxCount = element.GetAttributeInt("MaxCount");

        /// <summary>The percentage of kills that leave it.</summary>
        public readonly float chance = element.GetAttributeFloat("Chance", 100);
    }

    public sealed class Tune(TXMLElement element)
    {
        public readonly string text = element.text;
        public readonly int seconds = element.GetAttributeInt("Seconds");
    }

    /// <summary>
    /// Its attributes are spelled in lower case, unlike those of the other elements read here.
    /// </summary>
    public sealed class MinimapIcon(TXMLElement element)
    {
        public readonly LazyLoad<Sprite> icon = new(element.GetAttributeText("icon"));
        public readonly int size = element.GetAttributeInt("size", 100);
    }
}
