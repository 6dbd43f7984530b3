namespace Orvane;

/// <summary>A shop's screen, which redraws whenever the player's money or bags change.</summary>
[Unused]
public abstract class Popup_ShopBase : UIPopup
{
    public bool showLoading = true, showUpgradeInName = true;

    public override void HandleEvent(GameEvent e)
    {
        base.HandleEvent(e);
        if (e.type == GameEventType.MY_PLAYER_UPDATED)
            Refresh();
    }
}
