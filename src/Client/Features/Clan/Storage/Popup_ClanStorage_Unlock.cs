namespace Orvane;

/// <summary>Asks the master whether to open another row of the storage with the clan's capital.</summary>
public sealed class Popup_ClanStorage_Unlock : ClanPopup
{
    readonly AmountLine txtOwnClanCoin = null!, txtTotalPrice = null!;
    TClan _tclan = new();
    Callback<int>? _callback;
    int _unlockIndex;

    public void Initialize(TClan tclan, int unlockIndex, Callback<int>? callback)
    {
        _tclan = tclan;
        _unlockIndex = unlockIndex;
        _callback = callback;
        Refresh();
    }

    /// <summary>When every row that has a price is open there is nothing to ask.</summary>
    [OnEvent(GameEventType.MY_CLAN_UPDATED)]
    public override void Refresh()
    {
        _tclan = Clan ?? _tclan;
        int[] prices = GameData.Get().GetIntArray("ClanStorageUnlockPrices");
        if (_unlockIndex >= prices.Length)
        {
            Hide();
            return;
        }
        txtOwnClanCoin.Show(_tclan.game_money);
        txtTotalPrice.Show(prices[_unlockIndex], isShort: _tclan.game_money < prices[_unlockIndex]);
    }

    public override void OnOK() => CloseAfter(PlayClick, () => _callback?.Invoke(1));
}
