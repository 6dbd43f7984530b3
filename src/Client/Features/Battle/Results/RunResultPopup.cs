namespace Orvane;

/// <summary>The result of a run for one. Closing it leaves the room.</summary>
public abstract class RunResultPopup : UIPopup
{
    protected readonly RunVerdict verdict = null!;
    protected readonly RunRewards objSuccessInfo = null!;
    protected readonly SceneObject objFailInfo = null!;
    protected readonly CostButton retryButton = null!;

    /// <summary>A retry has been paid for and waits for its reply; leaving now would leave the new run.</summary>
    protected static bool IsRetrying => MyPlayer.Get()?.IsAsking<RequestJoinRoom>() == true;

    public override void OnCancel()
    {
        if (IsRetrying)
            return;
        MyPlayer.Get()?.LeaveInstance();
        base.OnCancel();
    }

    public abstract void RefreshTicketInfo();

    public override void HandleEvent(GameEvent e)
    {
        base.HandleEvent(e);
        if (e.type is GameEventType.MY_PLAYER_UPDATED or GameEventType.MY_PLAYER_BAG_ITEM_UPDATED)
            RefreshTicketInfo();
        else if (e.type == GameEventType.MY_ROOM_JOINED)
            Hide();
    }

    protected void ShowOutcome(ResourceMap? map, DungeonResult result)
    {
        verdict.Show(result.is_success, map);
        objSuccessInfo.SetActive(result.is_success);
        objSuccessInfo.Show(result.players is [var own, ..] ? own.rewards : []);
        objFailInfo.SetActive(!result.is_success);
    }
}
