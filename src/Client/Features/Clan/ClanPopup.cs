namespace Orvane;

/// <summary>A screen for members only. It closes the moment the player has no clan any more, or too low a role.</summary>
public abstract class ClanPopup : UIPopup
{
    protected static TClan? Clan => MyPlayer.Get()?.gs_tClan;

    /// <summary>The player's <see cref="ClanRole"/>.</summary>
    protected static int Role => MyPlayer.Get()?.gs_clanRole ?? ClanRole.NORMAL;

    /// <summary>The lowest that may have the screen open.</summary>
    protected virtual int NeededRole => ClanRole.NORMAL;

    public override void HandleEvent(GameEvent e)
    {
        if (e.type == GameEventType.MY_CLAN_UPDATED && (Clan == null || Role < NeededRole))
            OnClanLost();
        else
            base.HandleEvent(e);
    }

    protected virtual void OnClanLost() => Hide();
}
