/*
 * Lists one cell for each trade size in the settings, or none if they are missing, and redraws
 * when the player's tokens change.
 */
namespace Orvane;

/// <summary>Trades event tokens for prizes, in the sizes that the settings list.</summary>
public sealed class Popup_EventTokenExchange : UIPopup
{
    readonly UIHeaderComponent header = null!;
    readonly UITableView tableView = null!;

    public void Initialize() => Refresh();

    public override void Refresh() => tableView.Show(
        GameData.EXCHANGE?.EXCHANGE_EVENT_TOKEN ?? [],
        static (count, cell) => cell.Get<Popup_EventTokenExchange_Cell>()!.Initialize(count));

    [OnEvent(GameEventType.MY_PLAYER_BAG_ITEM_UPDATED)]
    void FollowTokens(int bagID, long itemID, int dataID)
    {
        // Changes to other items or other bags affect neither the rows nor the currency in the
        // header.
        if ((bagID, dataID) is not (ItemIDs.GAME_BAG, ItemIDs.EVENT_TOKEN))
            return;
        Refresh();
        header.Refresh();
    }
}
