using ProtoBuf;

namespace Orvane;

/// <summary>
/// The rows of a list that the server hands out page by page: one request at a time, no row twice, and no more requests after a
/// page that came back short or was named the last.
/// </summary>
/// <param name="keyOf">Tells a row that came again, because the server's list shifted between two pages.</param>
public sealed class Pager<T>(int pageSize, Func<T, object>? keyOf = null)
{
    readonly List<T> rows = [];
    readonly HashSet<object> keys = [];
    int generation;

    public IReadOnlyList<T> Rows => rows;

    /// <summary>How many rows were asked for so far.</summary>
    public int Offset { get; private set; }

    /// <summary>Where the server said that the next page starts; 0 before the first.</summary>
    public long Cursor { get; private set; }

    public bool IsLoading { get; private set; }

    public bool HasEnded { get; private set; }

    /// <summary>Forgets the rows, and the reply that is still to come.</summary>
    public void Reset()
    {
        Cancel();
        rows.Clear();
        keys.Clear();
        Offset = 0;
        Cursor = 0;
        HasEnded = false;
    }

    /// <summary>Drops the reply that is still to come, and keeps the rows.</summary>
    public void Cancel()
    {
        generation++;
        IsLoading = false;
    }

    /// <summary>Sends the request for the next page, unless one is under way or the last has come.</summary>
    public void Load<TReply>(
        Component owner, IRequest<TReply> request, Func<TReply, List<T>> pageOf, Action onLoaded, Action? onFailed = null,
        AskOptions options = AskOptions.None) where TReply : class, IExtensible =>
        LoadByCursor(owner, request, reply => new(pageOf(reply), 0, pageOf(reply).Count >= pageSize),
            onLoaded, onFailed, options);

    /// <summary>The same, for a list whose replies say where it goes on. An empty page ends it in any case.</summary>
    public void LoadByCursor<TReply>(
        Component owner, IRequest<TReply> request, Func<TReply, Page> pageOf, Action onLoaded, Action? onFailed = null,
        AskOptions options = AskOptions.None) where TReply : class, IExtensible
    {
        if (IsLoading || HasEnded)
            return;
        IsLoading = true;
        int asked = generation;
        owner.Ask(request, reply => Finish(() => Add(pageOf(reply)), onLoaded), options | AskOptions.EveryReply,
            onFailed: () => Finish(onFailed));

        void Finish(params ReadOnlySpan<Action?> steps)
        {
            if (asked != generation)
                return;
            IsLoading = false;
            foreach (var step in steps)
                step?.Invoke();
        }
    }

    void Add(Page page)
    {
        rows.AddRange(page.Rows.Where(row => keyOf == null || keys.Add(keyOf(row))));
        Offset += pageSize;
        HasEnded = !page.HasMore || page.Rows.Count == 0 || (page.Next > 0 && page.Next == Cursor);
        Cursor = page.Next;
    }

    public sealed record Page(IReadOnlyList<T> Rows, long Next, bool HasMore);
}
