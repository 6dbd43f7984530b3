/*
 * Fills the popup from the room's boss result, reading a missing one as empty; whether the reward
 * ID resolves to an item decides between the reward panel and the text for none.
 */
namespace Orvane;

/// <summary>What the player has gathered from a boss, and the reward for it.</summary>
[Unused]
public sealed class Popup_BossResult : UIPopup
{
    readonly Label txtSouls = null!, txtRewardCount = null!, txtNone = null!;
    readonly Image imgReward = null!;
    readonly SceneObject panelRewards = null!;

    public void Initialize(TRoom troom)
    {
        var result = troom.bossResult ?? new();
        var reward = ResourceItem.Get(result.rewardID);
        txtSouls.Text = "ItemCount_F".L(result.mineBossMaterialCount);
        panelRewards.SetActive(reward != null);
        txtNone.SetActive(reward == null);
        imgReward.Sprite = reward?.sprite.Get();
        txtRewardCount.Text = $"{result.rewardCount}";
    }
}
