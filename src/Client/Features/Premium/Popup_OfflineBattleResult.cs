/*
 * Shows one offline battle result: its duration, kill count, coins, experience and at most one
 * item. Show opens the popup and passes the result to Init, which only stores it; Refresh then
 * fills the labels from the stored object.
 */
namespace Orvane;

/// <summary>What the character has hunted while the player was away.</summary>
public sealed class Popup_OfflineBattleResult : UIPopup
{
    readonly Label txtMessage = null!, txtValKilled = null!;
    readonly RunRewards rewards = null!;
    ShowResultOfflineBattle? _result;

    public override PopupKind Kind => PopupKind.Unsolicited;

    public static void Show(ShowResultOfflineBattle result) => Shell.ShowPopup<Popup_OfflineBattleResult>().Init(result);

    public void Init(ShowResultOfflineBattle result) => _result = result;

    public override void Refresh()
    {
        // Without a stored result there is nothing to fill, so the popup closes itself.
        if (_result == null)
        {
            Hide();
            return;
        }
        txtMessage.Text = "Popup_OfflineBattleResult_Message_F".L(TimeSpan.FromSeconds(_result.duration).ToString11());
        txtValKilled.Text = "Popup_OfflineBattleResult_Monster_F".L(_result.killCount.ToMoneyNum());
        rewards.Show(_result.gotCoin, _result.gotExp, _result.gotItem.Take(1));
    }
}
