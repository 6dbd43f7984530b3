using static Orvane.Formats.ResourceTag;
using static Orvane.Wire.StatusCode;

namespace Orvane;

/// <summary>The cost of enchanting an item with one kind of scroll: what the window shows and the server charges.</summary>
/// <param name="Refusal">What the item and the choices have against it, whatever the player holds.</param>
public sealed record EnchantOffer(ResourceEnchant Rule, long Price, int Scrolls, int FixScrolls, int Refusal)
{
    public const int BaseOptions = Constants.MAX_ENCHANT_OPTION_COUNT;
    public const long DefaultScrollID = 400601, SecondScrollID = 400602, FixScrollID = 400604;

    /// <param name="kept">How many of the base options are to stay.</param>
    /// <returns>Null for what is no equipment, or has no rule for the job.</returns>
    public static EnchantOffer? For(TItem? item, int job, EnchantType type, int kept, AdvanceTerms terms)
    {
        if (item.GetData() is not { } kind || ResourceEnchant.Get(item, job) is not { } rule)
            return null;
        bool isSpecial = type == EnchantType.YELLOWDRAGON;
        int scrolls = isSpecial ? 1 : GameData.Get().GetIntArray("Item_Enchant_Scroll_Count").GetSafe(kind.minGrade, -1);
        var settings = GameData.ITEM;
        float gold = settings.Get_ITEM_ENCHANT_FIX_GOLD_RATIOS(kept)
            * (settings.ITEM_ENCHANT_ITEM_POWER_RATIO * Math.Max(kind.itemPower, 1) + 1)
            * settings.Get_ITEM_ENCHANT_GOLD_COUNTS(kind.minGrade);
        int refusal = item!.locked ? ITEM_LOCKED
            : item.@sealed ? CANNOT_USE_ITEM_BY_SEALED
            : kind.ContainsTag(NO_ENCHANT) ? ITEM_NOT_ENCHANTABLE
            : kept >= BaseOptions ? MAX_FIXED_ENCHANT_OPTIONS
            : scrolls < 0 ? NOT_FOUND_GAME_DATA
            : SUCCESS;
        bool isFree = isSpecial || terms.HasBuff(TUTORIAL_BUFF_ENCHANT);
        return new(rule, isFree ? 0 : (long)MathF.Ceiling(gold), Math.Max(scrolls, 0), kept, refusal);
    }

    public static bool AllowsKeeping(EnchantType type) => type is EnchantType.NORMAL or EnchantType.PREMIUM;

    /// <summary>Whether the scroll rolls that option again. Rows 0 to 3 are the base options, row 4 is the special one.</summary>
    public static bool Changes(ResourceItem? scroll, int row) => ItemRule.GetEnchantType(scroll) switch
    {
        EnchantType.NORMAL or EnchantType.PREMIUM => row < BaseOptions,
        EnchantType.YELLOWDRAGON => row == BaseOptions,
        EnchantType.ZODIAC => row < BaseOptions && scroll!.ContainsTag(ItemRule.Guardians[row]),
        _ => false,
    };

    public static TItemOption?[] RowsOf(TItem item) =>
        [item.option1, item.option2, item.option3, item.option4, item.special_option];
}
