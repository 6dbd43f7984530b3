namespace Orvane;

/// <summary>The rule that the enum-keyed containers share: a change ends every walk in progress.</summary>
static class Walks
{
    public static void RequireUnchanged(int changesAtStart, int changesNow)
    {
        if (changesAtStart != changesNow)
            throw new InvalidOperationException("Collection was modified; enumeration operation may not execute.");
    }
}
