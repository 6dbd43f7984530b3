/*
 * Supplies MyPlayer's stat sources and item comparison to the stat rules, so that callers pass
 * only clothes and items.
 */
namespace Orvane;

/// <summary>The stat rules, asked about the local player.</summary>
public static class LocalStatRule
{
    extension(StatRule)
    {
        // A local player must exist.
        public static List<float> calculate(TUnitClothes? clothes) =>
            StatRule.calculate(clothes, MyPlayer.Get()!.GetStatSources());

        public static void SetTUnitClothes(TUnitClothes clothes, TItem item) =>
            StatRule.SetTUnitClothes(clothes, item, (first, second) => MyPlayer.Get()?.CompareEquipItems(first, second));
    }
}
