namespace Orvane;

/// <summary>The chance, time and price of a craft: what the window shows and what the server charges.</summary>
public static class CraftRule
{
    public enum SlotKind { Default, Bought, Premium }

    public static readonly IReadOnlyList<int> Catalysts =
    [
        ItemIDs.CRAFT_CATALYIST_INCREASE_PERCENT, ItemIDs.CRAFT_CATALYIST_DECREASE_TIME, ItemIDs.CRAFT_CATALYIST_DECREASE_GOLD,
    ];

    public static GameDataCraft Settings =>
        GameData.CRAFT ?? throw new InvalidOperationException("The crafting settings are damaged.");

    public static SlotKind KindOf(TCraftSlot slot) =>
        slot.slot_id < Settings.CRAFT_SLOT_ID_BUY ? SlotKind.Default
        : slot.slot_id < Settings.CRAFT_SLOT_ID_PREMIUM ? SlotKind.Bought
        : SlotKind.Premium;

    /// <summary>The percentage points that a catalyst adds to the chance.</summary>
    public static int GetAddedPercent(long catalystID) =>
        Catalyst(catalystID, ItemIDs.CRAFT_CATALYIST_INCREASE_PERCENT)?.craftAddSuccessRatio.Get() ?? 0;

    /// <param name="buffs">Those that the crafter has.</param>
    /// <returns>Seconds.</returns>
    public static int GetTime(ResourceCraft recipe, int count, long catalystID, IEnumerable<ResourceBuff?> buffs)
    {
        int seconds = int.CreateSaturating((long)recipe.time * count);
        int saved = (Catalyst(catalystID, ItemIDs.CRAFT_CATALYIST_DECREASE_TIME)?.craftReduceTime.Get() ?? 0)
            + buffs.Sum(buff => (int)(buff?.reduceCraftTimeRatio.Get() ?? 0));
        return saved < 1 ? seconds : (int)Reduce(seconds, saved);
    }

    public static long GetPrice(ResourceCraft recipe, int count, long catalystID)
    {
        long price = (long)Math.Max(0, recipe.payment.GetCount(0)) * count;
        int saved = Catalyst(catalystID, ItemIDs.CRAFT_CATALYIST_DECREASE_GOLD)?.craftReduceCoin.Get() ?? 0;
        return saved < 1 ? price : (long)MathF.Round(Reduce(price, saved), MidpointRounding.AwayFromZero);
    }

    /// <summary>The rubies that finish a craft at once. An apprentice, who is in the tutorial, pays none.</summary>
    public static int GetNowCost(double secondsLeft, bool isApprentice) =>
        isApprentice ? 0 : Settings.GetCraftNowPriceBySec((int)secondsLeft);

    /// <summary>Each catalyst has only its own effect, whatever else its record holds.</summary>
    static ResourceItem? Catalyst(long chosenID, int wantedID) => chosenID == wantedID ? ResourceItem.Get(wantedID) : null;

    static float Reduce(long amount, int percent) => (100 - Math.Min(100, percent)) * 0.01f * amount;
}
