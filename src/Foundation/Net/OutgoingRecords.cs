namespace Orvane;

/// <summary>
/// A pool for a message that is sent all the time. Records are encoded on the connection's thread, so one is handed out again
/// only after everything has been sent.
/// </summary>
/// <param name="usualCount">How many are under way at once, at most, on a sound connection.</param>
sealed class OutgoingRecords<T>(int usualCount) where T : new()
{
    readonly List<T> records = [.. Enumerable.Range(0, usualCount).Select(_ => new T())];
    int underWay;

    /// <summary>It still holds its last values: set every field.</summary>
    public T Take(Client connection)
    {
        if (connection.HasSentAll)
            underWay = 0;
        if (underWay == records.Count)
            records.Add(new T());
        return records[underWay++];
    }
}
