/*
 * Lists the experience bonus for each party size from one up to the largest, and marks the row of
 * the current size.
 */
namespace Orvane;

/// <summary>How much more experience a party of each size gains.</summary>
public sealed class Popup_PartyBonus : UIPopup
{
    readonly UITableView lstBenefitCells = null!;

    public void Initialize(int playerMemberCount) =>
        lstBenefitCells.Show(Enumerable.Range(1, Constants.MAX_PARTY_PLAYER_COUNT), (size, cell) =>
        {
            cell.Get<Label>("txtPlayerCount")!.Text = "UI_PlayerCount_F".L(size);
            cell.Get<Label>("txtValue")!.Text = "Popup_PartyBunus_Exp_Bonus_F".L(PartyTexts.ExpBonus(size));
            // Sizes start at 1, so a count of 0, passed when there is no party, marks nothing.
            cell.Find("Current")!.SetActive(size == playerMemberCount);
        });
}
