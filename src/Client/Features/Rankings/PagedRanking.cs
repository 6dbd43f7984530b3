using ProtoBuf;

namespace Orvane;

/// <summary>A kind of ranking that comes page by page, with the lists of it that were fetched lately.</summary>
public abstract class PagedRanking
{
    /// <summary>Makes the list with that key the current one, and asks for its start or for its next page if need be.</summary>
    public abstract void Request(RankingKey key, bool requestNext);

    /// <summary>Shows the current list, or nothing while it has not come.</summary>
    public abstract void Refresh();
}

/// <param name="owner">Waits for the replies.</param>
/// <param name="table">Shows the rows, and <paramref name="txtEmpty"/> if there are none.</param>
/// <param name="ownCell">Shows the player's own place.</param>
/// <param name="idOf">Null for rows that have none: clans may share a place.</param>
public sealed class PagedRanking<TRow, TReply>(
    Popup_Ranking owner, UITableView table, SceneObject txtEmpty, SceneObject ownCell, Func<int, IRequest<TReply>> requestFrom,
    Func<TRow, object>? idOf, Action<TRow, SceneObject> fill, Action<TRow> click) : PagedRanking
    where TRow : class where TReply : class, IExtensible, IRankingPage<TRow>
{
    readonly List<CachedRankDataV2<TRow>> _cachedRankDatas = [];
    CachedRankDataV2<TRow>? _currentTabData;

    public override void Request(RankingKey key, bool requestNext)
    {
        _cachedRankDatas.RemoveAll(list => list.isTimeOut(key));
        var wanted = _cachedRankDatas.Find(list => list.isMe(key));
        if (wanted == null)
        {
            wanted = new(key, idOf);
            _cachedRankDatas.Add(wanted);
        }
        _currentTabData = wanted;
        if (requestNext || !wanted.HasArrived)
            wanted.LoadMore(owner, requestFrom, owner.RefreshContents);
    }

    public override void Refresh()
    {
        List<TRow> rows = [.. _currentTabData?.data ?? []];
        table.SetActive(rows.Count > 0);
        table.Show(rows, fill, click, onEnd: () => owner.RequestUpdate(requestNext: true));
        txtEmpty.SetActive(_currentTabData is { HasArrived: true } && rows.Count == 0);
        ownCell.SetActive(_currentTabData?.my_data != null);
        if (_currentTabData?.my_data is { } own)
            fill(own, ownCell);
    }
}
