using System.Runtime.InteropServices;

namespace Orvane.Engine;

/// <summary>What one camera sees of one sorting group, or outside all groups.</summary>
sealed class SortingList
{
    readonly List<Sortable> members = [];

    /// <summary>Sorted apart from the members: moving plain numbers about is much cheaper than moving references.</summary>
    readonly List<Entry> entries = [];

    public bool IsEmpty => members.Count == 0;

    public void Add(Sortable member)
    {
        long rank = ((long)member.SortingLayer << 32) + member.SortingOrder;
        entries.Add(new Entry(rank, member.Object.Position.Z, member.Serial, members.Count));
        members.Add(member);
    }

    public void PaintAndClear(Painter painter)
    {
        var inOrder = CollectionsMarshal.AsSpan(entries);
        inOrder.Sort();
        foreach (ref readonly var entry in inOrder)
            members[entry.Member].PaintInWorld(painter);
        entries.Clear();
        members.Clear();
    }

    readonly record struct Entry(long Rank, float Depth, long Serial, int Member) : IComparable<Entry>
    {
        public int CompareTo(Entry other) =>
            Rank != other.Rank ? (Rank < other.Rank ? -1 : 1)
            : Depth != other.Depth ? other.Depth.CompareTo(Depth)
            : Serial.CompareTo(other.Serial);
    }
}
