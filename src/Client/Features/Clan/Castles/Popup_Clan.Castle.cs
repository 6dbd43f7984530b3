namespace Orvane;

// The tab that a clan has as long as it holds a castle.
public sealed partial class Popup_Clan
{
    public readonly Scene_Clan_Tab_CastleManagement pageCastle = null!;

    readonly Button tabCastle = null!;

    void RefreshCastle(TClan clan)
    {
        tabCastle.SetActive(clan.own_castle);
        pageCastle.Initialize(clan.own_castle, clan.castle_notice, 0, clan.castle_id);
        pageCastle.Refresh();
        if (!clan.own_castle && pageCastle.Object.ActiveSelf)
            tabManager.SetCurrentIndex(0);
    }
}
