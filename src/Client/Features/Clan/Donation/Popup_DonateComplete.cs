/*
 * Shows the result of one donation from the numbers passed to Initialize, asking the server for
 * nothing. Popup_ClanDonate opens it with the values of the reply.
 */
namespace Orvane;

/// <summary>Thanks for a donation, and lists what it brought.</summary>
public sealed class Popup_DonateComplete : UIPopup
{
    readonly Label textDonation = null!, textWeekPoint = null!, textClanCoin = null!, textClanCapital = null!;
    readonly SceneObject panel_ClanCoin = null!, panel_ClanCapital = null!, panel_InfoCapital = null!, trans_rewards = null!;
    readonly Template rewardCell = null!;

    public void Initialize(int donationValue, int weekPoint, int getCoin, int getCapital, List<TItem> rewards, bool isSeal)
    {
        textDonation.Text =
            (isSeal ? "Donate_Complete_Result_Seal_F" : "Donate_Complete_Result_Coin_F").L(donationValue.ToMoneyNum());
        textWeekPoint.Text = "Donate_Complete_WeekPoint_F".L(weekPoint.ToMoneyNum());
        // Panels for coins and capital appear only for amounts above 0; the note on capital
        // follows its panel.
        panel_ClanCoin.SetActive(getCoin > 0);
        textClanCoin.Text = getCoin.ToMoneyNum();
        panel_ClanCapital.SetActive(getCapital > 0);
        panel_InfoCapital.SetActive(getCapital > 0);
        textClanCapital.Text = getCapital.ToMoneyNum();
        // Rows are added and none are removed, so call Initialize once per window. An item without
        // data gets no icon or name, but its count still shows.
        foreach (var reward in rewards)
        {
            var row = rewardCell.Create(trans_rewards);
            row.Get<Image>("Icon")!.Sprite = reward.GetData()?.sprite;
            row.Get<Label>("Name")!.Text = "RewardItem_Name_F".L(reward.GetData()?.name);
            row.Get<Label>("Value")!.Text = reward.count.ToMoneyNum();
        }
    }
}
