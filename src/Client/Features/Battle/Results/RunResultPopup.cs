/*
 * Gives the result popups of solo runs a common way to draw the outcome: ShowOutcome sets the
 * verdict and switches between rewards and failure part, while subclasses redraw their ticket
 * information whenever the player or the bag changes.
 */
namespace Orvane;

/// <summary>The result of a run for one.</summary>
public abstract class RunResultPopup : RoomResultPopup
{
    protected readonly RunVerdict verdict = null!;
    protected readonly RunRewards objSuccessInfo = null!;
    protected readonly SceneObject objFailInfo = null!;
    protected readonly CostButton retryButton = null!;

    [OnEvent(GameEventType.MY_PLAYER_UPDATED, GameEventType.MY_PLAYER_BAG_ITEM_UPDATED)]
    public abstract void RefreshTicketInfo();

    protected void ShowOutcome(ResourceMap? map, DungeonResult result)
    {
        verdict.Show(result.is_success, map);
        objSuccessInfo.SetActive(result.is_success);
        // Reads the first player's rewards; a result without players gives an empty list.
        objSuccessInfo.Show(result.players is [var own, ..] ? own.rewards : []);
        objFailInfo.SetActive(!result.is_success);
    }
}
