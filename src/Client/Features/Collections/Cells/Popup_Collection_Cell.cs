/*
 * Paints one collection with its state, step, bonus, progress and objectives, and lets the player
 * claim it or travel to its map. Initialize reads the local player's record through
 * LocalCollections and keeps the collection only for the way from OnJoinQuick to JoinQuick. The
 * book is optional: without it the step stays hidden and a claim sends nothing. Later changes of
 * the record show only after another Initialize.
 */
using static Orvane.ResourceCollection.State;

namespace Orvane;

/// <summary>One collection of a group of hunts: what to hunt or gather, where, and for which bonus.</summary>
public sealed class Popup_Collection_Cell : Widget
{
    readonly Label txtName = null!, txtDesc = null!, txtReward = null!, txtGauge = null!, txtStep = null!;
    readonly SceneObject imgComplete = null!, completePanel = null!;
    readonly ClaimButton btComplete = null!;
    readonly Button btFollowLocation = null!;
    readonly ObjectPoolManager hBox = null!;
    readonly Gauge gauge = null!;
    ResourceCollection? _data;

    /// <summary>
    /// The count is cut at the maximum: 3 of 5 reads "3/5", while 7 of 5 reads "5/5" with its first
    /// number coloured.
    /// </summary>
    public static string SetTxtGauge(int currentValue, int maximumValue) => currentValue < maximumValue
        ? $"{currentValue}/{maximumValue}"
        : $"<color={ThemeInks.HexOnLinen("good")}>{maximumValue}</color>/{maximumValue}";

    public void Initialize(ResourceCollection data, Popup_Collection? parent)
    {
        _data = data;
        int state = LocalCollections.StateOf(data);
        bool isHunt = data.category == CollectionType.Category.Exploration;
        // Null for a category without steps and for a cell without a book; both hide the step
        // label below.
        var chain = isHunt ? parent?.GetHuntCollectionStepGroupList(data.group, data.stepGroup) : null;
        txtName.Text = data.name;
        txtDesc.ShowUnlessEmpty(data.desc);
        txtReward.Text =
            LocalCollections.RewardLine(data, isHunt ? "Popup_Collection_Cell_Hunt_Reward_F" : "Popup_Collection_Cell_Reward_F");
        txtStep.SetActive(chain != null);
        txtStep.Text = "PlayerLevel_F".L($"{data.step}/{chain?.Count}");
        LocalCollections.ShowProgress(gauge, txtGauge, [data]);

        // The cells are taken one by one between Clear and ClearEnd, because SetObjectiveCell
        // takes none for an objective that it can't draw.
        hBox.Clear();
        foreach (var objective in data.objectives)
            SetObjectiveCell(data, objective);
        hBox.ClearEnd();

        imgComplete.SetActive(state == COMPLETED);
        completePanel.SetActive(state > COMPLETED);
        btFollowLocation.Interactable = state < COMPLETED && data.location > 0;
        btComplete.Show(state, () => parent?.SendCompletePacket(data.id, Object));
    }

    public void OnJoinQuick()
    {
        Shell.PlayClick();
        // With no room, or one that isn't playing in instant mode, the pattern fails and the trip
        // goes ahead.
        if (Room.Get() is { IsInstantMode: true, isPlaying: true })
            Shell.ShowRefusal("System_CannotUsedHere".L());
        else
            JoinQuick();
    }

    public void JoinQuick()
    {
        if (_data is not { location: >= 0 and var mapID })
            return;
        // Without a current map the left side is null, which equals no map ID, so the move popup
        // opens.
        if (MapTrips.Here?.id == mapID)
            Shell.ShowAlert(Popup_Alert.Type.OK, "Alert_Move_To_Same_Location".L());
        else
            Popup_MoveToLocation.Show(mapID);
    }

    /// <summary>An objective that names neither a monster nor an item gets no icon.</summary>
    void SetObjectiveCell(ResourceCollection data, ResourceCollection.Objective obj)
    {
        var unit = ResourceUnit.Get(obj.unitID);
        var item = ResourceItem.Get(obj.itemID);
        if (unit == null && item == null)
            return;
        var cell = hBox.CloneCell();
        var icon = cell.Get<Thumb>("thumb")!.SetFlag(Thumb.FlagType.COLLECTION);
        // The monster wins if an objective names both. In the other branch the item can't be null,
        // since the return above has dealt with that.
        if (unit != null)
            icon.RefreshUnit(unit).SetOnClick(_ => cell.ShowTextTip(unit.name));
        else
            icon.RefreshItem(item).SetOnClick(_ => LocalCollections.ShowItemTooltip(item!));
        cell.Get<Label>("txtCount")!.Text = SetTxtGauge(LocalCollections.CountOf(data, obj), obj.count);
    }
}
