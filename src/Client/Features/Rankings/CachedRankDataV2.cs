using ProtoBuf;

namespace Orvane;

/// <summary>What a list was asked for with: the kind of ranking and every filter.</summary>
/// <param name="filter">The period, or the arena's season.</param>
public readonly record struct RankingKey(int type, int filter, int job, int stat_type, int filter_hp_mp);

/// <summary>A list as far as it was fetched. It is kept for a while, so that going back to it asks nothing.</summary>
public sealed class CachedRankDataV2<T>(RankingKey key, Func<T, object>? idOf) where T : class
{
    public const int MaxRows = 100;

    const long Lifetime = 10_000;

    readonly Pager<T> pages = new(MaxRows, idOf);
    long untilAt;

    public IEnumerable<T> data => pages.Rows.Take(MaxRows);

    /// <summary>The place of the player or of their clan; null if they have none.</summary>
    public T? my_data { get; private set; }

    public bool HasArrived => pages.Offset > 0;

    public bool isMe(RankingKey other) => key == other;

    /// <summary>The list that is being shown never times out.</summary>
    public bool isTimeOut(RankingKey inUse) => GameTime.Get().NowMilliseconds >= untilAt && !isMe(inUse);

    /// <summary>Asks for the next page, unless it is on its way or there is none.</summary>
    /// <param name="requestFrom">Makes the request for the page that starts there.</param>
    public void LoadMore<TReply>(Component owner, Func<int, IRequest<TReply>> requestFrom, Action onLoaded)
        where TReply : class, IExtensible, IRankingPage<T>
    {
        if (pages.HasEnded)
            return;
        KeepAlive();
        pages.LoadByCursor(owner, requestFrom((int)pages.Cursor), Take, onLoaded);
    }

    Pager<T>.Page Take(IRankingPage<T> reply)
    {
        KeepAlive();
        my_data = reply.my_rank;
        bool hasMore = reply.next_index > pages.Cursor && pages.Rows.Count + reply.ranks.Count < MaxRows;
        return new(reply.ranks, reply.next_index, hasMore);
    }

    void KeepAlive() => untilAt = GameTime.Get().NowMilliseconds + Lifetime;
}
