namespace Orvane;

/// <summary>One line of a result or a ranking: what it is for, and the money or the item that it brings.</summary>
public sealed class Reward_Content : Component
{
    readonly Label? txtDesc = null;
    readonly Image imgCurrency = null!;
    readonly Label txtName = null!;

    public void Initialize(string description, TItem reward)
    {
        SetActive(true);
        txtDesc?.Text = description;
        bool isGold = reward.data_id == ItemIDs.GOLD;
        if (imgCurrency.SetActiveReturn(isGold || reward.data_id == ItemIDs.RUBY))
        {
            imgCurrency.Sprite = GlobalData.Get().GetCurrencySprite(isGold ? Currency.GOLD : Currency.RUBY);
            txtName.Text = reward.count.ToMoneyNum();
        }
        else
        {
            txtName.Text = reward.count > 0 ? $"{reward.GetName()} x {reward.count}" : reward.GetName();
        }
    }
}
