/*
 * Finds the hunt that belongs to the current map and shows its step, progress and monsters.
 * Refresh keeps an order: RefreshData puts the outcome into the fields, then RefreshInfo and
 * RecreateCells draw from them. A null _collection means that there is no map or no fitting hunt;
 * the labels are then hidden and the cells emptied.
 */
namespace Orvane;

/// <summary>The side summary's hunt tab: the collection that is hunted on this map. A tap opens it in the book.</summary>
public sealed class Panel_HuntCollection : EventBehaviour
{
    readonly Label txtCurPercent = null!, txtDesc = null!, txtGrade = null!;
    readonly ObjectPoolManager cellPoolManager = null!;
    ResourceCollection? _collection;
    int _totalStep = 1;
    float _curProgress, _totalProgress;

    public float GetCurProgress() => _curProgress;

    public float GetTotalProgress() => _totalProgress;

    [OnEvent(GameEventType.MY_COLLECTION_UPDATED, GameEventType.MY_UNIT_JOINED)]
    public override void Refresh()
    {
        // Its page is shown exactly while its tab is chosen.
        if (!IsActive)
            return;
        RefreshData();
        RefreshInfo();
        RecreateCells();
    }

    public void RefreshData()
    {
        // Everything is reset first, because the returns below would otherwise leave the values of
        // the last map.
        _collection = null;
        _totalStep = 1;
        _curProgress = 0;
        _totalProgress = 0;
        if (MapTrips.Here is not { } map)
            return;
        var all = LocalCollections.Of(CollectionType.Category.Exploration);
        // Set before a hunt is chosen, so the total also holds on a map without one.
        _totalProgress = all.Count == 0 ? 0 : (float)all.Count(LocalCollections.IsGained) / all.Count;
        var candidates = ResourceManager.Get().GetCollectionsByPlace(map.id) ?? [];
        _collection = CollectionRule.ChooseHunt(candidates, LocalCollections.RecordOf);
        if (_collection is not { } chosen)
            return;

        var chain = ResourceManager.Get().GetHuntCollectionsByGroup(chosen.detailCategory, chosen.group, importLeader: false)
            .FindAll(step => step.visible && CollectionRule.AreChained(step, chosen));
        // Progress is measured on the last step, not on the chosen one: with step 2 of 3 chosen,
        // the label reads 2/3 and the percentage comes from step 3. If the chain is empty, the
        // chosen hunt stands in.
        var last = chain.MaxBy(static step => step.step) ?? chosen;
        var (reached, needed) = CollectionRule.GetProgress([last], LocalCollections.RecordOf);
        _totalStep = Math.Max(chain.Count, 1);
        _curProgress = (float)reached / needed;
    }

    public void RefreshInfo()
    {
        Array.ForEach([txtCurPercent, txtDesc, txtGrade], label => label.SetActive(_collection != null));
        if (_collection == null)
            return;
        // The change to decimal rounds off the float's error: 0.29f gives 29, where a double would
        // fall just short and be cut to 28.
        txtCurPercent.Text = $"{(int)((decimal)_curProgress * 100)}%";
        txtDesc.Text = "Panel_SideSummary_Collection_Progress_F".L(MapTrips.Here?.name);
        // A hunt without steps has step 0 and reads 1/1.
        txtGrade.Text = "PlayerLevel_F".L($"{Math.Max(_collection.step, 1)}/{_totalStep}");
        Panel_SideSummaryInfo.Get()?.ShowHuntProgress();
    }

    public void RecreateCells()
    {
        cellPoolManager.Show(_collection?.objectives ?? [], (objective, cell) =>
            cell.Get<Panel_HuntCollection_Cell>()!.RefreshCell(_collection!, objective));
    }

    public void OnGotoHuntCollection()
    {
        if (_collection != null)
            Popup_Collection.Show().MoveHuntCollectionTargetCell(_collection);
    }
}
