namespace Orvane.Practice;

/// <summary>Which raids a character has won. Clients know it from the character's record.</summary>
sealed class RaidLog() : CharacterState("raids")
{
    /// <summary>When the character may look for companions again, after deserting some.</summary>
    public double BarredUntil { get; set; }

    /// <summary>Enters a victory.</summary>
    /// <returns>Whether it is the first on that map.</returns>
    public bool Note(Player winner, int mapID)
    {
        var cleared = ClearedBy(winner.Character.Record);
        if (cleared.Contains(mapID))
            return false;

        cleared.Add(mapID);
        winner.SendRecord(RecordParts.Bytes);
        return true;
    }

    static List<long> ClearedBy(TPlayer record)
    {
        var lists = (record.bytes ??= new()).@byte;
        if (lists.Find(list => list.key == Constants.PlayerByteKeys.CLEARED_RAIDS) is { } known)
            return known.data;

        lists.Add(new() { key = Constants.PlayerByteKeys.CLEARED_RAIDS });
        return lists[^1].data;
    }
}
