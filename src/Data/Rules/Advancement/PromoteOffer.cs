using static Orvane.Wire.StatusCode;

namespace Orvane;

/// <summary>The chance and the cost of a promotion: what the window shows, and the server rolls and charges.</summary>
/// <param name="Bonus">The share of the chance that hot times give.</param>
/// <param name="Chance">From 0 to 1.</param>
/// <param name="Refusal">What the item itself has against it, whatever the player holds.</param>
public sealed record PromoteOffer(long Price, Need Scroll, float Chance, float Bonus, int Refusal)
{
    /// <returns>Null for what is no equipment.</returns>
    public static PromoteOffer? For(TItem? item, AdvanceTerms terms)
    {
        if (item.GetData() is not { } kind || !ItemRule.IsEquipment(kind))
            return null;
        int grade = kind.minGrade;
        long? gold = Amount("Item_Promote_Gold", kind);
        long? scrolls = Amount("Item_Promote_Scroll", kind);
        int percent = GameData.Get().GetIntArray("Item_Promote_Percent").GetSafe(grade, -1);
        int topLevel = kind.upgradeMaxLevels.GetSafe(grade, -1);
        int refusal = kind.ContainsTag(ResourceTag.NO_PROMOTE) ? ITEM_NOT_PROMOTEABLE
            : grade >= kind.maxGrade ? ITEM_MAX_GRADE
            : gold == null || scrolls == null || percent < 0 || topLevel < 0 ? NOT_FOUND_GAME_DATA
            : item!.level < topLevel ? ITEM_NOT_MAX_LEVEL
            : item.@sealed ? ITEM_SEALED
            : item.locked ? ITEM_LOCKED
            : SUCCESS;
        float bonus = refusal == ITEM_MAX_GRADE ? 0 : EventRule.GetHotTimeItemPromoteAddRatio(terms.HotTimes);
        return new(
            terms.HasBuff(ResourceTag.TUTORIAL_BUFF_PROMOTE) ? 0 : gold ?? 0,
            new(ItemRule.GetPromoteScrollID(kind.type, grade), int.CreateSaturating(scrolls ?? 0)),
            refusal == ITEM_MAX_GRADE ? 0 : Math.Clamp(percent / 100f + bonus, 0, 1), bonus, refusal);
    }

    /// <returns>Null when the settings lack the item's grade or type.</returns>
    static long? Amount(string key, ResourceItem kind)
    {
        var settings = GameData.Get();
        string typeFactor = settings.GetDict($"{key}_By_Type").GetValueOrDefault($"{kind.type}") ?? "";
        if (settings.GetFloatArray($"{key}_By_Grade").GetSafe(kind.minGrade, -1) is not (>= 0 and var byGrade)
            || !ValueGrammar.TryParse(typeFactor, out float byType))
            return null;
        return (long)MathF.Ceiling(settings.GetScalar($"{key}_Coefficient", 1f) * (byType * (byGrade * kind.itemPower)));
    }
}
