namespace Orvane;

/// <summary>The player's gold and rubies, under the status frame. It also keeps the player's buffs up to date.</summary>
public sealed class Panel_Head : EventBehaviour
{
    readonly Label txtGameMoney = null!;
    readonly Label txtCashMoney = null!;

    /// <summary>The one that the status frame feeds too: a second would announce every buff twice.</summary>
    readonly Panel_Buffs? panelBuffs = null;

    public static Panel_Head? instance => Scene_Game.FindPanel<Panel_Head>();

    public override void Refresh()
    {
        if (MyPlayer.Get() is not { } player)
            return;
        txtGameMoney.Text = player.GetCurrency(Currency.GOLD).ToMoneyNum();
        txtCashMoney.Text = player.GetCurrency(Currency.RUBY).ToMoneyNum();
    }

    [OnEvent(GameEventType.MY_PLAYER_UPDATED)]
    void FollowPlayer()
    {
        if (MyPlayerUnitManager.GetTUnit() is { } unit)
            panelBuffs?.HandleTBuffs(unit.id, unit.buff);
        Refresh();
    }
}
