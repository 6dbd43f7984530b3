namespace Orvane;

/// <summary>Lists of the server's records, each known by a number. The first with that number counts.</summary>
public static class RecordLists
{
    extension<T>(List<T> records) where T : class
    {
        /// <summary>Makes no garbage, so it can be asked in every frame.</summary>
        public T? FindBy(long key, Func<T, long> keyOf) => records.GetSafe(records.IndexBy(key, keyOf));

        public void ReplaceOrAdd(T record, Func<T, long> keyOf)
        {
            if (records.IndexBy(keyOf(record), keyOf) is >= 0 and var index)
                records[index] = record;
            else
                records.Add(record);
        }

        /// <summary>Each record gives way to its update. Updates of records that are not in the list are dropped.</summary>
        public void ReplaceKnown(List<T> updates, Func<T, long> keyOf)
        {
            for (int i = 0; i < records.Count; i++)
                records[i] = updates.FindBy(keyOf(records[i]), keyOf) ?? records[i];
        }

        int IndexBy(long key, Func<T, long> keyOf)
        {
            for (int i = 0; i < records.Count; i++)
            {
                if (keyOf(records[i]) == key)
                    return i;
            }
            return -1;
        }
    }

    /// <summary>Makes the list hold these records and no others. They may be the list itself.</summary>
    public static void Refill<T>(this List<T> list, List<T> records)
    {
        if (list == records)
            return;
        list.Clear();
        list.AddRange(records);
    }

    /// <summary>Makes the index hold these records and no others. Of two with one key the later stays.</summary>
    public static void Refill<TKey, T>(this Dictionary<TKey, T> index, IEnumerable<T> records, Func<T, TKey> keyOf)
        where TKey : notnull
    {
        index.Clear();
        foreach (var record in records)
            index[keyOf(record)] = record;
    }
}
