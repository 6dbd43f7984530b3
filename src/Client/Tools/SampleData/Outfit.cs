/*
 * Describes a dressed character by ids and turns it into the clothes record that the drawing code
 * takes. OfJobs holds fixed outfits, Mixed draws one from the item tables, and Clothes converts
 * either through Item.
 */
namespace Orvane;

/// <summary>A character to show, by the ids of its body and of what it wears; 0 is nothing.</summary>
sealed record Outfit(string Name, int Body, int Head, int Hair, int Shirt, int Weapon, int Hat = 0, int Shield = 0, int Cape = 0)
{
    const int Male = 100, Female = 101;

    /// <summary>
    /// The position counts: SamplePlayer looks up its outfit by Job.WARRIOR, and EditorUnit takes
    /// the first.
    /// </summary>
    public static readonly Outfit[] OfJobs =
    [
        new("Novice", Male, 601, 501, 21000, 10000),
        new("Warrior", Male, 605, 502, 21001, 10001, Hat: 20011, Shield: 22001, Cape: 23000),
        new("Thief", Female, 606, 505, 21002, 10002, Hat: 20012, Shield: 22000),
        new("Magician", Female, 603, 504, 21003, 10003, Hat: 20013, Cape: 23001),
        new("Shaman", Female, 604, 506, 21004, 10004, Hat: 20014),
    ];

    /// <summary>One of very many, which between them wear everything there is.</summary>
    public static Outfit Mixed(int number)
    {
        // The number is the seed, so it gives the same outfit while the item tables stay the same.
        // Reordering the draws below would change the outfits.
        var random = new Random(number);
        return new(
            $"Rover {number}", number % 2 == 0 ? Male : Female, Any(ResourceItemType.HEAD), Any(ResourceItemType.HAIR),
            Any(ResourceItemType.SHIRT), Any(ResourceItemType.WEAPON), Maybe(ResourceItemType.HAT),
            Maybe(ResourceItemType.SHIELD),
            Maybe(ResourceItemType.CAPE));

        int Any(ResourceItemType type)
        {
            // A type without items makes the index below throw.
            var items = ResourceManager.Get().GetItemsByType(type).Where(item => item.id != ItemIDs.EMPTY_HAT).ToList();
            return items[random.Next(items.Count)].id;
        }

        // About half the time 0, which Item turns into null, so nothing is worn there.
        int Maybe(ResourceItemType type) => random.Next(2) == 0 ? Any(type) : 0;
    }

    /// <summary>
    /// Builds new records on each call, so a caller such as SamplePlayer can replace slots without
    /// touching the shared outfit.
    /// </summary>
    public TUnitClothes Clothes() => new()
    {
        head = Item(Head),
        hair = Item(Hair),
        equip_slot =
            new() { shirt = Item(Shirt), weapon = Item(Weapon), hat = Item(Hat), shield = Item(Shield), cape = Item(Cape) },
        avatar_slot = new(),
    };

    static TItem? Item(int id) => id == 0 ? null : new TItem { data_id = id };
}
