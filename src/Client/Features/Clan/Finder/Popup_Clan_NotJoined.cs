/*
 * Switches the window of a player without a clan between its main, creation and search panels, and
 * gives way to Popup_Clan once there is a clan. Open stores the panel in _currentTab and Refresh
 * applies it, so panels are changed through Open. The first activation prepares the search and
 * asks for the clan; the reply leads either to HandOver or to Refresh, which also runs on clan
 * events.
 */
using static Orvane.GameEventType;

namespace Orvane;

/// <summary>The clan window of a player without a clan: found one, or look for one. This part switches its panels.</summary>
public sealed partial class Popup_Clan_NotJoined : UIPopup
{
    public enum Tab { Main, CreateClan, SearchClan }

    public readonly Button btMainCreate = null!, btMainJoin = null!;

    readonly UIHeaderComponent header = null!;
    readonly SceneObject panelNotJoin = null!, PanelCreateClan = null!, PanelSearchClan = null!;
    readonly List<ClanFlag> sampleFlags = [];
    Tab _currentTab;

    public SceneObject headerIcons => header.Object;

    /// <summary>
    /// A refusal, a reply without a clan and a failed request all end in Refresh, because the main
    /// panel stays hidden from the first activation until then.
    /// </summary>
    public void RequestUpdate() => Ask(new GetClan(), reply =>
    {
        if (StatusCode.IsSuccess(reply.status) && reply.clan != null)
            HandOver().Initialize(reply.clan, reply.joinRequests);
        else
            Refresh();
    }, AskOptions.AnyStatus, onFailed: Refresh);

    [OnEvent(MY_PLAYER_CLAN_UPDATED, MY_CLAN_UPDATED)]
    public override void Refresh()
    {
        if (MyPlayer.Get() is not { } player)
        {
            Hide();
        }
        else if (player.gs_tClan != null)
        {
            HandOver();
        }
        else
        {
            panelNotJoin.SetActive(_currentTab == Tab.Main);
            PanelCreateClan.SetActive(_currentTab == Tab.CreateClan);
            PanelSearchClan.SetActive(_currentTab == Tab.SearchClan);
            header.btPrev.SetActive(_currentTab != Tab.Main);
        }
    }

    public void OnOpenCreateClan()
    {
        OnInitCreateClan();
        Open(Tab.CreateClan);
        Shell.DispatchEvent(TOUCH_CLAN_MAIN_CREATE);
    }

    public void OnOpenSearchClan()
    {
        Open(Tab.SearchClan);
        ReloadList();
        Shell.DispatchEvent(TOUCH_CLAN_MAIN_JOIN);
    }

    public override void OnCancel()
    {
        if (_currentTab == Tab.Main)
            base.OnCancel();
        else
            Open(Tab.Main);
    }

    public void OnCancelForce() => Hide();

    protected override void OnFirstActivate()
    {
        base.OnFirstActivate();
        // The base call may leave the popup closed, and then nothing is set up or requested.
        if (!IsOpen)
            return;
        // Hidden until the reply, so that a player who does have a clan isn't shown the main panel
        // first.
        panelNotJoin.SetActive(false);
        ShowSampleFlags();
        SetUpSearch();
        RequestUpdate();
        ItemManager.Get().RequestTClanShopReceipts(null);
        Shell.DispatchEvent(SHOW_POPUP_CLAN_NOTJOINED);
    }

    /// <summary>The two big buttons show marks out of the tables.</summary>
    void ShowSampleFlags()
    {
        foreach (var (number, flag) in sampleFlags.Select((flag, index) => (index + 1, flag)))
        {
            // Emblem colours alternate between two IDs: number 1 takes ID 2, number 2 takes ID 1,
            // number 3 takes ID 2. The flag colour uses the number itself.
            uint emblemColor = Tables.GetClanEmblemColorByID(1 + number % 2)?.Argb ?? 0;
            flag.SetFlag(number, emblemColor, number, Tables.GetClanFlagColorByID(number)?.Argb ?? 0);
        }
    }

    void Open(Tab panel)
    {
        _currentTab = panel;
        Refresh();
    }

    Popup_Clan HandOver()
    {
        Shell.HideAllPopupByType<Popup_Clan_NotJoined>();
        return Popup_Clan.Show();
    }
}
