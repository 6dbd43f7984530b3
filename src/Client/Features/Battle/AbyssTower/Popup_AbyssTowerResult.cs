/*
 * Keeps the map and the result of a run and offers the ways onward. Initialize stores both, and
 * RefreshMain draws them or hides the popup when there is nothing to show. Retry and next floor
 * meet in Restart, which joins the given map or cancels if there is none.
 */
namespace Orvane;

/// <summary>How a floor of the abyss tower ended. It stays until the player goes on, tries again or leaves.</summary>
public sealed class Popup_AbyssTowerResult : RunResultPopup
{
    readonly Label txtClearTime = null!;
    readonly SceneObject clearTime = null!;
    readonly CostButton btSNextFloor = null!;
    ResourceMap? _resMap;
    DungeonResult? _result;

    public static void Show(long mapID, DungeonResult result) =>
        Shell.ShowPopup<Popup_AbyssTowerResult>().Initialize(mapID, result);

    public void Initialize(long currentMapID, DungeonResult? result)
    {
        _resMap = ResourceMap.Get(currentMapID);
        _result = result;
        RefreshMain();
    }

    public void RefreshMain()
    {
        // A success without players closes the popup, but a failure without players is still
        // shown.
        if (_resMap == null || _result is null or { is_success: true, players: [] })
        {
            Hide();
            return;
        }
        ShowOutcome(_resMap, _result);
        clearTime.SetActive(_result.is_success);
        txtClearTime.Text = Popup_AbyssTower.Time(_result.clear_time);
        RefreshTicketInfo();
        PlatformManager.Get().ShowPlacement(_result.is_success ? "ClearAbyssTower" : "FailAbyssTower");
    }

    public override void RefreshTicketInfo()
    {
        if (_resMap == null)
            return;
        btSNextFloor.SetActive(_result is { is_success: true } && _resMap.nextFloorID > 0);
        EntryTicket.AbyssTower.ShowCost(retryButton, _resMap.ticketCount, "UI_Retry");
        EntryTicket.AbyssTower.ShowCost(btSNextFloor, _resMap.ticketCount, "Popup_AbyssTowerResult_NextFloor");
    }

    public void OnRetry() => Restart(_resMap);

    /// <summary>
    /// A positive nextFloorID wins, otherwise the following id is tried: map 120 with nextFloorID 0
    /// looks up 121.
    /// </summary>
    public void OnNextFloor() =>
        Restart(_resMap == null ? null : ResourceMap.Get(_resMap.nextFloorID > 0 ? _resMap.nextFloorID : _resMap.id + 1));

    // The tickets are counted for the floor that was played.
    void Restart(ResourceMap? floor)
    {
        // A floor is only ever passed when _resMap is set, which the cost below relies on.
        if (floor == null)
            OnCancel();
        else
            EntryTicket.AbyssTower.Join(floor.id, _resMap!.ticketCount, Hide, isRestart: true);
    }
}
