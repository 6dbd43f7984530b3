/*
 * Draws the clan window and keeps it in step with the player's clan. The first activation asks for
 * the clan through RequestUpdate, whose reply goes to Initialize, which stores it on the player's
 * model and calls Refresh. Clan events call Refresh as well. It redraws the banner, or, when there
 * is no clan, goes through OnClanLost to close the window and open the finder.
 */
using static Orvane.GameEventType;

namespace Orvane;

/// <summary>The window of the player's clan: its banner and its tabs. Without a clan the finder takes its place.</summary>
public sealed partial class Popup_Clan : ClanPopup
{
    /// <summary>
    /// Positions in tabManager, which must follow the order of its tabs. The banner's own tab is 0.
    /// </summary>
    const int MembersTab = 1, ShopTab = 3, MissionsTab = 4;

    public readonly Scene_Clan_Tab_Main pageLobby = null!;
    public readonly Scene_Clan_Tab_Members pageMember = null!;
    public readonly Scene_Clan_Tab_Rankings pageRank = null!;
    public readonly UITabManager tabManager = null!;
    public readonly Button btClanAttendance = null!;

    readonly UIHeaderComponent header = null!;
    readonly SceneObject bannerPlace = null!, panelMyClan = null!, boxClanDestroy = null!, objNewJoinRequest = null!;
    readonly ClanFlag myClanFlag = null!;
    readonly Button btClanSetting = null!, btChangeClanNotice = null!, btChangeClanIntro = null!, btChangeLogo = null!;
    readonly Button btLeave = null!;
    readonly Label txtClanName = null!, txtNotice = null!, txtIntro = null!, txtDestroy = null!;
    /// <summary>
    /// Set by the first reply that finds the window open. Until then the clan's panel stays hidden,
    /// and the placement is shown only on that first occasion.
    /// </summary>
    bool _initialized;

    public SceneObject headerIcons => header.Object;

    public SceneObject InfoPanel => pageLobby.InfoPanel;

    public SceneObject btDonate => pageLobby.btDonate;

    public SceneObject contentsMenu => pageLobby.contentsMenu;

    /// <summary>The window that is open, or a new one.</summary>
    public static Popup_Clan Show() => Shell.GetPopup<Popup_Clan>() ?? Shell.ShowPopup<Popup_Clan>();

    public static void ShowOwnOrFinder()
    {
        if (Clan != null)
            Shell.Reopen<Popup_Clan>();
        else
            Shell.Reopen<Popup_Clan_NotJoined>();
    }

    public void Initialize(TClan? tclan, List<TPlayer> joinRequests)
    {
        // The model takes the clan even if the window was closed while the reply was on its way.
        // The rest is for an open window only.
        MyPlayer.Get()?.gs_tClan = tclan;
        if (!IsOpen)
            return;
        if (Role >= ClanRole.SUB_MASTER)
            SetJoinRequestsBadge(joinRequests.Count > 0);
        if (!_initialized)
            PlatformManager.Get().ShowPlacement("enterguildlobby", "_1", "_2");
        _initialized = true;
        Refresh();
    }

    /// <summary>
    /// With AnyStatus a reply of whatever status reaches Initialize. One without a clan clears the
    /// model's, and Refresh then leads to OnClanLost.
    /// </summary>
    public void RequestUpdate() => Ask(new GetClan(), reply => Initialize(reply.clan, reply.joinRequests), AskOptions.AnyStatus);

    [OnEvent(MY_PLAYER_CLAN_UPDATED, MY_CLAN_UPDATED)]
    public override void Refresh()
    {
        // Without a player the window just closes, and the finder is not opened.
        if (MyPlayer.Get() == null)
            Hide();
        else
            RefreshPanelMyClan();
    }

    public void RefreshPanelMyClan()
    {
        if (Clan is not { } clan)
        {
            OnClanLost();
            return;
        }

        bool isMaster = Role == ClanRole.MASTER;
        panelMyClan.SetActive(true);
        PlaceBanner();
        btClanSetting.SetActive(Role >= ClanRole.SUB_MASTER);
        // Notice, introduction and emblem are the master's to change, while the settings above
        // open from sub-master on. The master gets no button for leaving.
        Array.ForEach([btChangeClanNotice, btChangeClanIntro, btChangeLogo], button => button.SetActive(isMaster));
        btLeave.SetActive(!isMaster);
        txtClanName.Text = clan.name;
        txtNotice.ShowOrHint(clan.notice, "Clan_Notice_None");
        txtIntro.ShowOrHint(clan.desc, "Clan_Intro_None");
        myClanFlag.SetFlag(clan);
        boxClanDestroy.SetActive(clan.destroy_reserved);
        var end = GameTime.FromSeconds(clan.disable_at);
        txtDestroy.Text = "Popup_Clan_Destroy_At_F".L($"{end.Year}.{end.Month}.{end.Day}");
        RefreshMissionMark();
        RefreshRequestMark();
        RefreshCastle(clan);
    }

    public void OnTabChanged()
    {
        if (tabManager.CurrentIndex == MembersTab)
            pageMember.Initialize();
        else if (tabManager.CurrentIndex == ShopTab)
            LeaveShopIfLocked();
        // Comes last because the shop check may have switched back to the tab before, and does so
        // without calling this method again.
        PlaceBanner();
    }

    protected override void OnFirstActivate()
    {
        base.OnFirstActivate();
        // The window may have closed during the base's activation, and then nothing is asked for.
        if (!IsOpen)
            return;
        panelMyClan.SetActive(_initialized);
        RequestUpdate();
        Shell.DispatchEvent(SHOW_POPUP_CLAN);
    }

    protected override void OnClanLost()
    {
        // Several events can report the same loss. Once the window is hidden, a further call must
        // not open the finder again.
        if (!IsOpen)
            return;
        if (dialog is { IsOpen: true })
            dialog.Hide();
        Hide();
        Shell.Reopen<Popup_Clan_NotJoined>();
    }

    /// <summary>A narrow window has room for the banner only above the first tab.</summary>
    void PlaceBanner() => bannerPlace.SetActive(SuperLayoutElement.landscape || tabManager.CurrentIndex == 0);

    void LeaveShopIfLocked()
    {
        long level = GameData.SHOP!.CLANSHOP_ENABLE_LEVEL;
        // Seconds left of the first day in the clan. Joined at 1,000,000 and now 1,050,000 leaves
        // 1,000,000 + 86,400 - 1,050,000 = 36,400, or 10 hours, 6 minutes and 40 seconds.
        double wait = (MyPlayer.Get()?.gs_tplayer?.clan?.joined_at ?? 0) + TimeSpan.SecondsPerDay - GameTime.Get().NowSeconds;
        if (Clan?.level < level)
            Shell.ShowCenterLabel("System_Cannot_Use_Clan_Shop_Now_F".L(level));
        else if (wait > 0)
            Shell.ShowAlert(Popup_Alert.Type.OK, "System_Cannot_Use_Clan_Shop_Now_Joined_F".L(Spell(wait)));
        else
            return;
        // Goes back to the tab before, without the callback, so that OnTabChanged is not entered a
        // second time.
        tabManager.SetCurrentIndex(tabManager.LastIndex, callBack: false);

        // Rounded up, so that a last 0.2 seconds reads as 1 and not as 0.
        static string Spell(double seconds) => TimeSpan.FromSeconds(Math.Min(Math.Ceiling(seconds), int.MaxValue)).ToString10();
    }

    [OnEvent(ACTIVE_CLAN_SHOP_ITEM)]
    void FollowShop() => RequestUpdate();
}
