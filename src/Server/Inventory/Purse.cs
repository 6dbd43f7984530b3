/*
 * Reads and writes balances that live in two places: money in fields of the character's currency
 * record, event points in a dictionary by item id. A table of pockets ties an item type to its
 * field and its shortage status, and a kind without a pocket is treated as an event point.
 * Exchanges add through it, and Holdings copies and restores the money part.
 */
using static Orvane.Formats.ResourceItemType;
using static Orvane.Wire.StatusCode;

namespace Orvane.Practice;

/// <summary>The items that are counted rather than carried: every kind of money, and the points of events.</summary>
static class Purse
{
    /// <summary>
    /// The order ties Amounts to SetAmounts. The setters of int fields saturate, because sums
    /// arrive as long.
    /// </summary>
    static readonly Pocket[] pockets =
    [
        new(COIN, NOT_ENOUGH_GAME_MONEY, purse => purse.gold, (purse, amount) => purse.gold = amount),
        new(RUBY, NOT_ENOUGH_CASH_MONEY, purse => purse.ruby, (purse, amount) => purse.ruby = amount),
        new(SAPPHIRE, NOT_ENOUGH_BLUEGEM, purse => purse.sapphire, (purse, amount) => purse.sapphire = amount),
        new(SILVER, NOT_ENOUGH_SILVER, purse => purse.silver, (purse, amount) => purse.silver = amount),
        new(CLAN_GOLD, NOT_ENOUGH_CLAN_MONEY, purse => purse.clan_gold, (purse, amount) => purse.clan_gold = amount),
        new(FRIENDSHIP_POINTS, NOT_ENOUGH_FRIENDSHIP_POINT, purse => purse.friendship_point,
            (purse, amount) => purse.friendship_point = int.CreateSaturating(amount)),
        new(EXP_TOKEN, NOT_ENOUGH_EXP_TOKEN, purse => purse.exp_token,
            (purse, amount) => purse.exp_token = int.CreateSaturating(amount)),
    ];

    /// <summary>
    /// Decides whether a gain goes here or on towards a bag, so a new type of money needs a pocket
    /// to be counted.
    /// </summary>
    public static bool Holds(ResourceItem kind) => kind.type == EVENT_POINT || PocketOf(kind) != null;

    /// <summary>
    /// Any kind without a pocket is looked up among the event points and gives 0 if absent, so ask
    /// Holds first.
    /// </summary>
    public static long AmountOf(Character character, ResourceItem kind) =>
        PocketOf(kind)?.Get(character.Record.currency!) ?? character.State<EventPoints>().Amounts.GetValueOrDefault(kind.id);

    /// <summary>The status for having too little of a currency or an item.</summary>
    public static int ShortageOf(ResourceItem kind) => PocketOf(kind)?.Shortage ?? kind.type switch
    {
        TICKET => NOT_ENOUGH_TICKET,
        EVENT_POINT => NOT_ENOUGH_POINT,
        TELEPORT_TICKET => NOT_ENOUGH_TELEPORT_TICKET,
        _ => NOT_ENOUGH_ITEM,
    };

    /// <summary>Checks and sends nothing: features use an <see cref="Exchange"/>.</summary>
    public static void Add(Character character, ResourceItem kind, long amount)
    {
        // Int128 keeps the sum from wrapping: long.MaxValue plus 1 stays long.MaxValue. A negative
        // amount subtracts without stopping at 0, so the balance must be checked beforehand.
        long sum = long.CreateSaturating((Int128)AmountOf(character, kind) + amount);
        if (PocketOf(kind) is { } pocket)
            pocket.Set(character.Record.currency!, sum);
        else
            character.State<EventPoints>().Amounts[kind.id] = sum;
    }

    public static long[] Amounts(Character character) => [.. pockets.Select(pocket => pocket.Get(character.Record.currency!))];

    /// <summary>
    /// Expects an array from Amounts, since values are paired with pockets by position. Event
    /// points are not included and must be restored separately.
    /// </summary>
    public static void SetAmounts(Character character, long[] amounts)
    {
        foreach (var (pocket, amount) in pockets.Zip(amounts))
            pocket.Set(character.Record.currency!, amount);
    }

    static Pocket? PocketOf(ResourceItem kind) => Array.Find(pockets, pocket => pocket.Type == kind.type);

    sealed record Pocket(ResourceItemType Type, int Shortage, Func<TPlayerCurrency, long> Get, Action<TPlayerCurrency, long> Set);
}
