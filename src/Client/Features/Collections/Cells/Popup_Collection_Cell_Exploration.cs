/*
 * Draws the head of a group from its leader and, when unfolded, the members below it as cells of
 * their own. The row never unfolds itself: OnExtendDetail asks the book for a group, and _isOpened
 * changes only in Initialize. Progress is counted from the collections that the leader's
 * objectives name, not from the list of members passed in, so the two may differ.
 */
namespace Orvane;

/// <summary>A group of hunts: its progress and its own bonus. It unfolds to its members.</summary>
public sealed class Popup_Collection_Cell_Exploration : Widget
{
    readonly SceneObject rtInfo = null!, imgHasCompleted = null!, rtGroupLeaderRewarded = null!;
    readonly Image imgIcon = null!, rtButtonViewList = null!;
    readonly Label txtName = null!, txtDesc = null!, txtReward = null!, txtGauge = null!;
    readonly Gauge gauge = null!;
    readonly ClaimButton btComplete = null!;
    readonly ObjectPoolManager vBox = null!;
    ResourceCollection? _data;
    Popup_Collection? _parent;
    bool _isOpened;

    public void Initialize(
        ResourceCollection data, Popup_Collection? parent, List<ResourceCollection> lowCollectionList, bool isOpened)
    {
        _data = data;
        _parent = parent;
        _isOpened = isOpened;
        RefreshInfo(data);
        RefreshProgress(data);
        btComplete.Show(LocalCollections.StateOf(data), () => parent?.SendCompletePacket(data.id, rtInfo));
        rtButtonViewList.Object.LocalScale = new Vector2(1, isOpened ? 1 : -1);

        vBox.SetActive(isOpened && lowCollectionList.Count > 0);
        // A folded row gets an empty list, so no member cell is filled for it.
        vBox.Show(isOpened ? lowCollectionList : [], (member, cell) =>
            cell.Get<Popup_Collection_Cell>()!.Initialize(member, parent));
    }

    public SceneObject? GetMemberCell(int index) => vBox.GetUsedCell(index);

    public void OnExtendDetail()
    {
        Shell.PlayClick();
        // An open row asks for NoGroup, which names no group to unfold; a folded one asks for its
        // own.
        _parent?.Unfold(_isOpened ? Popup_Collection.NoGroup : _data!.group);
    }

    void RefreshInfo(ResourceCollection leader)
    {
        txtName.Text = leader.name;
        txtDesc.Text = leader.desc;
        txtReward.Text = LocalCollections.RewardLine(leader, "Popup_Collection_Cell_Reward_F");
        imgIcon.Sprite = leader.iconSprite.Get();
    }

    void RefreshProgress(ResourceCollection leader)
    {
        // An objective of a leader points to another collection. An ID that Get doesn't know gives
        // null, which OfType drops, so it counts neither as reached nor as needed.
        var members = leader.objectives.Select(static goal => ResourceCollection.Get(goal.collectionID))
            .OfType<ResourceCollection>().ToList();
        bool isRewarded = LocalCollections.IsGained(leader);
        rtGroupLeaderRewarded.SetActive(isRewarded);
        // The mark also covers the members, so a folded row still tells that one of them can be
        // claimed. It goes out once the leader's own bonus is gained.
        imgHasCompleted.SetActive(!isRewarded && members.Append(leader).Any(LocalCollections.IsDue));
        // After that the gauge is fixed at full, whatever the members' records say.
        if (isRewarded)
        {
            gauge.Value = 1;
            txtGauge.Text = "100%";
        }
        else
        {
            LocalCollections.ShowProgress(gauge, txtGauge, members);
        }
    }
}
