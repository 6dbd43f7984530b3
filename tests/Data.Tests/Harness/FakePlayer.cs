/*
 * Answers as a player from memory: "50x3 7x1" fills the game bag with three of item 50 and one of
 * item 7, with ids 1 and 2. Tests change Record and Now directly, and GetBagItems hands out the
 * record's own lists, so such changes show at once. Clan, quests, zodiac levels and event currency
 * stay null or zero.
 */
namespace Orvane.Tests;

/// <summary>A character for rules to judge.</summary>
public sealed class FakePlayer : IPlayerState
{
    /// <param name="stacks">The game bag, written as "item id x count" with blanks between.</param>
    public FakePlayer(string stacks = "")
    {
        foreach (var (index, stack) in stacks.Split(' ', StringSplitOptions.RemoveEmptyEntries).Index())
        {
            int[] numbers = Array.ConvertAll(stack.Split('x'), int.Parse);
            Record.gameBag!.items.Add(new() { id = index + 1, data_id = numbers[0], count = numbers[1] });
        }
    }

    public TPlayer Record { get; } = new() { @public = new(), currency = new(), gameBag = new(), cabinetBag = new() };

    public TClan? Clan => null;

    public double Now { get; set; }

    public IReadOnlyList<TItem> GetBagItems(int bagID) => bagID switch
    {
        ItemIDs.GAME_BAG => Record.gameBag!.items,
        ItemIDs.CABINET_BAG => Record.cabinetBag!.items,
        _ => [],
    };

    public TQuest? GetTQuestByDataID(long id) => null;

    public int GetZodiacLevel(Zodiac.Type zodiacType) => 0;

    public long GetEventCurrencyCount(long eventPointID) => 0;
}
