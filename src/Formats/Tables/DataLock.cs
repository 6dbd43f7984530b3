namespace Orvane.Formats;

/// <summary>
/// The one lock under which everything lazy in the game data is built. Building a record looks up other records,
/// so a lock for each would let two threads wait for one another.
/// </summary>
public static class DataLock
{
    public static readonly Lock Build = new();
}
