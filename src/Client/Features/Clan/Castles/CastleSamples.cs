/*
 * Sets up example states of the castle, siege and town screens. Prepare logs in with the castles
 * in a chosen phase, and Fill then gives the screen its data. Two abstract bases hold what is
 * shared: CastleSample opens one castle, with or without its bid, and TownSample also supplies a
 * reply to the request for occupied castles. The samples of the clan window log in a clan after
 * the castles.
 */
using static Orvane.CastleBattleState;

namespace Orvane;

sealed class Popup_WorldMapSiegesSample : SceneSample<Popup_WorldMap>
{
    public override void Prepare()
    {
        base.Prepare();
        SampleCastles.LogIn(BID);
    }

    protected override void Fill(Popup_WorldMap screen) => screen.RefreshCastleBattleMap();
}

/// <summary>
/// The phase goes to the login, castleID to the window, and isBidding decides whether the bid is
/// opened as well.
/// </summary>
abstract class CastleSample(CastleBattleState phase, int castleID, bool isBidding) : Sample<Popup_CastleBattle>
{
    public override void Prepare() => SampleCastles.LogIn(phase);

    protected override void Fill(Popup_CastleBattle screen)
    {
        screen.Initialized(castleID, onReserve: true);
        // Opening the bid is left to a routine, so it happens after Fill has returned.
        if (isBidding)
            screen.StartRoutine(OpenBid(screen));
    }

    static System.Collections.IEnumerator OpenBid(Popup_CastleBattle screen)
    {
        // Lets two frames pass after Initialized before the bid is shown.
        yield return Wait.Frame;
        yield return Wait.Frame;
        screen.ShowBid(true);
    }
}

sealed class Popup_CastleBattleSample() : CastleSample(BID, 2101, isBidding: false);

sealed class Popup_CastleBattleBidSample() : CastleSample(BID, 2101, isBidding: true);

sealed class Popup_CastleBattleExtendedSample() : CastleSample(BID_EXTENDED, 1102, isBidding: true);

sealed class Popup_CastleBattle_Products_CellSample : Sample<Popup_CastleBattle_Products_Cell>
{
    protected override void Fill(Popup_CastleBattle_Products_Cell row)
    {
        // The row stands alone here, outside a list, so it gets a fixed width.
        row.Object.Box.Width = 320;
        var castle = SampleCastles.Held();
        // Needs at least one product in the sample castle. Its data_id leads to the matching
        // record in that castle's resource.
        var running = castle.products[0];
        var product = ResourceManager.Get().GetCastle(castle.castle_id)!.GetProductbyID(running.data_id)!;
        row.Initialized(product, running, castle.own_week, hasOwner: true);
    }
}

sealed class CastleClanSample : Sample<CastleClan>
{
    protected override void Fill(CastleClan row)
    {
        row.Object.Box.Width = 320;
        // This overload takes both the clan and the amount from the bid; a null bid would show the
        // empty text.
        row.Show(SampleCastles.Held().first_bid);
    }
}

abstract class TownSample<TScreen> : Sample<TScreen> where TScreen : Component
{
    public override void Prepare()
    {
        SampleCastles.LogIn(BID);
        // Gives the screens of this group sample towns in reply to their request.
        Answer((GetCastleOccupiedInfo _) => SampleCastles.Towns());
    }
}

sealed class Popup_CastleListSample : TownSample<Popup_CastleList>;

sealed class Popup_CastleInfoSample : TownSample<Popup_CastleInfo>
{
    /// <summary>
    /// Takes the second town, so the sample reply must hold at least two.
    /// </summary>
    protected override void Fill(Popup_CastleInfo screen) => screen.Initialize(SampleCastles.Towns()._castleInfos[1]);
}

sealed class Popup_BiddingSample : TownSample<Popup_Bidding>
{
    protected override void Fill(Popup_Bidding screen) => screen.Initialize(1_350, 12_450, clanId: 7, townId: 1102);
}

sealed class Popup_Clan_CastleSample : ClanSample<Popup_Clan>
{
    public override void Prepare()
    {
        base.Prepare();
        // The castles and their phase are set up before the clan login, which takes GiveTo as a
        // callback.
        SampleCastles.LogIn(READY);
        SampleClans.LogIn(SampleCastles.GiveTo);
    }

    /// <summary>
    /// Pages count from 0, so this is the seventh; moving the pages of the clan window means
    /// changing this index.
    /// </summary>
    protected override void Fill(Popup_Clan screen) => screen.tabManager.SetCurrentIndex(6);
}

sealed class Popup_Clan_WithCastleSample : ClanSample<Popup_Clan>
{
    public override void Prepare()
    {
        base.Prepare();
        SampleCastles.LogIn(BATTLE);
        SampleClans.LogIn(SampleCastles.GiveTo);
    }
}

sealed class Scene_Clan_Tab_CastleManagementSample : ClanSample<Scene_Clan_Tab_CastleManagement>
{
    protected override void Fill(Scene_Clan_Tab_CastleManagement tab)
    {
        // Hands over the values first, then has the tab drawn from them by an explicit Refresh.
        tab.Initialize(ownCastle: true, "", fee: 0, castleId: 2101);
        tab.Refresh();
    }
}

sealed class CastleMarkerSample : Sample<CastleMarker>
{
    public override void Prepare() => SampleCastles.LogIn(BID);

    /// <summary>
    /// Record and state come from separate sources, and Show does not check that they belong to the
    /// same castle; keep the id in step with Held.
    /// </summary>
    protected override void Fill(CastleMarker marker) =>
        marker.Show(ResourceManager.Get().GetCastle(2101)!, SampleCastles.Held());
}

sealed class Panel_CastleBattleMapSample : Sample<Panel_CastleBattleMap>
{
    public override void Prepare() => SampleCastles.LogIn(READY);
}

sealed class Panel_CastleBattle_LocalInfoSample : Sample<Panel_CastleBattle_LocalInfo>
{
    public override void Prepare() => SampleCastles.LogIn(BID);

    /// <summary>
    /// The panel gets a bare window as its parent, made with new and not opened through Shell.
    /// </summary>
    protected override void Fill(Panel_CastleBattle_LocalInfo panel) =>
        panel.Initialized(new Popup_CastleBattle(), ResourceManager.Get().GetCastle(2101)!, SampleCastles.Held());
}
