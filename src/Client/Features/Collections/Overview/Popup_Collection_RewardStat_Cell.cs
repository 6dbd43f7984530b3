namespace Orvane;

/// <summary>One stat: how much of it is gained, and how much there is in all.</summary>
public sealed class Popup_Collection_RewardStat_Cell : Widget
{
    readonly Label StatText = null!, StatGain = null!, StatTotal = null!;

    public void Initialize(Stat eStat, float fTotal, float fGain)
    {
        StatText.Text = LocalCollections.NameOf(eStat);
        StatGain.Text = fGain.ToMoneyNum();
        StatTotal.Text = fTotal.ToMoneyNum();
    }
}
