/*
 * Names the parts of a player record as bits and cuts a record down to the chosen ones.
 * Player.SendRecord sends the result of Of to the client, and tests the same bits to decide what
 * else must follow.
 */
namespace Orvane.Practice;

/// <summary>The parts of a character's record that can be pushed on their own.</summary>
[Flags]
enum RecordParts
{
    None = 0,
    /// <summary>
    /// Each part has its own bit, so parts join with |: Public | Skills is 1 + 32 = 33. A new part
    /// needs the next power of two and a line in Of.
    /// </summary>
    Public = 1,
    Private = 2,
    Stats = 4,
    Currency = 8,
    Clothes = 16,
    Skills = 32,
    Pets = 64,
    QuickSlots = 128,
    Levels = 256,
    Bytes = 512,
    Clan = 1024,
}

static class RecordPartsExtensions
{
    /// <summary>
    /// id and location are always filled, even for None; a part not asked for is null. Chosen parts
    /// are the objects of whole itself, not clones.
    /// </summary>
    public static TPlayer Of(this RecordParts parts, TPlayer whole) => new()
    {
        id = whole.id,
        location = whole.location,
        @public = parts.HasFlag(RecordParts.Public) ? whole.@public : null,
        @private = parts.HasFlag(RecordParts.Private) ? whole.@private : null,
        stats = parts.HasFlag(RecordParts.Stats) ? whole.stats : null,
        currency = parts.HasFlag(RecordParts.Currency) ? whole.currency : null,
        clothes = parts.HasFlag(RecordParts.Clothes) ? whole.clothes : null,
        skills = parts.HasFlag(RecordParts.Skills) ? whole.skills : null,
        pets = parts.HasFlag(RecordParts.Pets) ? whole.pets : null,
        quick_slot = parts.HasFlag(RecordParts.QuickSlots) ? whole.quick_slot : null,
        levels = parts.HasFlag(RecordParts.Levels) ? whole.levels : null,
        bytes = parts.HasFlag(RecordParts.Bytes) ? whole.bytes : null,
        clan = parts.HasFlag(RecordParts.Clan) ? whole.clan : null,
    };
}
