/*
 * Shows the result, chance and ruby price of a craft in progress, and on OK checks the player's
 * rubies and bag before the table cell fetches the reward. Initialize hands over that cell, and
 * both Refresh and OnOK read slot and price from it anew, so neither keeps a copy that could go
 * stale.
 */
namespace Orvane;

/// <summary>Confirms paying rubies to finish a craft at once.</summary>
public sealed class Popup_CraftDirectComplete : UIPopup
{
    public readonly CostButton btCraft = null!;

    readonly Thumb thumbItem = null!;
    readonly Label txtItemName = null!, txtSuccessRatio = null!;

    Popup_CraftTable_Cell? _parent;

    public void Initialize(Popup_CraftTable_Cell parent) => _parent = parent;

    public override void Refresh()
    {
        if (_parent is not { TSlot: { } slot, ResRepresent: { } result })
            return;
        thumbItem.SetFlag(Thumb.FlagType.BASIC).RefreshItem(result).SetOnClick(_ => Popup_Craft.Describe(result.id));
        txtItemName.Text = result.name + (slot.count >= 1 ? $" ({"UI_Count_F".L(slot.count)})" : "");
        txtSuccessRatio.Text = $"{_parent.Percent:n0}%";
        btCraft.SetName("Popup_CraftDirectComplete".L()).SetPrice(Currency.RUBY, _parent.NowCost);
    }

    public override void OnOK()
    {
        PlayClick();
        if (_parent.OrNull() is not { TSlot: { } slot, ResCraft: { } recipe } cell
            || MyPlayer.Get() is not { gs_tplayer.@public: { } me } player)
            return;
        // A player who lacks both rubies and room is told about the rubies. The room is measured
        // by GetMaxBagCount for the slot's count and the player's job and gender.
        if (player.GetCurrency(Currency.RUBY) < cell.NowCost)
            Shell.HandleCommonStatus(StatusCode.NOT_ENOUGH_CASH_MONEY);
        else if (player.GetBagLeftCapacity(ItemIDs.GAME_BAG) < recipe.GetMaxBagCount(slot.count, me.job, me.gender))
            Shell.HandleCommonStatus(StatusCode.BAG_FULL);
        else
            CloseAfter(cell.GetCraftRewardByPay);
    }
}
