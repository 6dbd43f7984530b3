/*
 * Fills the castle window's main pane and decides whether the player may go on to the bid.
 * Popup_CastleBattle calls InitContents on opening, Initialized when the castle's details arrive,
 * and RefreshHandleUpdate for later changes. Initialized sets the owner and the player's clan
 * first, because RefreshHandleUpdate and the rows below it read them. The clock reads _castle and
 * _parent, which the methods here set.
 */
using static Orvane.CastleBattleState;

namespace Orvane;

/// <summary>What a castle gives, who holds it and who wants it, and the button that leads to the bid.</summary>
public sealed partial class Panel_CastleBattle_LocalInfo : EventBehaviour
{
    readonly SceneObject contents = null!, foot = null!;
    readonly Image imgCastle = null!;
    readonly Label txtName = null!, txtState = null!, txtDesc = null!;
    readonly Label txtBenefits = null!;
    readonly ObjectPoolManager pool_ProductsCell = null!;
    readonly SceneObject panel_BenefitsEmpty = null!, panel_ProductsEmpty = null!;
    readonly CastleClan panel_Owner = null!, panel_Declaration1 = null!, panel_Declaration2 = null!, panel_MyClan = null!;
    readonly Button btBid = null!;

    TCastle _castle = new();
    Popup_CastleBattle? _parent;
    TClan? _ownerTClan, _myTClan;

    static MyPlayer? Player => MyPlayer.Get();

    /// <summary>
    /// Blanks the pane until the reply arrives. With _parent null the clock stands still and OnBid
    /// does nothing.
    /// </summary>
    public void InitContents()
    {
        contents.SetActive(false);
        btBid.SetActive(false);
        txtRemainBidTime.Text = "";
        _parent = null;
    }

    public void Initialized(Popup_CastleBattle parent, ResourceCastle castleMap, TCastle? castle)
    {
        // Without a castle or a player there is nothing to show, so the whole window closes.
        if (castle == null || Player == null)
        {
            parent.Hide();
            return;
        }
        _parent = parent;
        _myTClan = Player.gs_tClan;
        // Must precede RefreshHandleUpdate, which uses the owner to choose the state text and the
        // bids to show.
        _ownerTClan = castle.owner_clan;
        contents.SetActive(true);
        RefreshHandleUpdate(castle);

        imgCastle.Sprite = castleMap.sprite;
        txtName.Text = castleMap.name;
        txtDesc.Text = castleMap.desc;
        // The benefits depend on how many weeks the owner has held the castle.
        RefreshBenefitInfo(castleMap.GetAddBuff(castle.own_week));
        RefreshProductsInfo(castleMap);
        RefreshMyClanInfo();
        panel_Owner.SetActive(_ownerTClan != null);
        if (_ownerTClan != null)
            panel_Owner.Show(_ownerTClan, "", "Popup_CastleBattle_Clan_Name_F".L(_ownerTClan.name, castle.own_week));
        // With an owner there is one challenger, so the second declaration is needed only for an
        // ownerless castle.
        panel_Declaration2.SetActive(_ownerTClan == null);
    }

    /// <summary>The leading bid attacks the owner. Without an owner the two leading ones fight each other.</summary>
    public void RefreshHandleUpdate(TCastle castle)
    {
        _castle = castle;
        // A closed castle that nobody owns gets no state text.
        txtState.Text = castle.state == (int)CLOSED && _ownerTClan == null
            ? "" : $"CastleBattle_State_{ValueGrammar.Print(castle.state)}".L();
        // With an owner this panel shows the leading bid as the challenger. Without one it shows
        // the second bid, and the other panel the first.
        panel_Declaration1.Show(_ownerTClan != null ? castle.first_bid : castle.second_bid);
        panel_Declaration2.Show(castle.first_bid);
        // The update carries a new count of extension parts, so the countdown starts over from
        // now.
        RestartExtension();

        bool canBid = CheckCanBid();
        btBid.SetActive(canBid);
        // If the right to bid is lost while the bid pane is open, the pane closes too.
        if (!canBid)
            _parent?.ShowBid(false);
    }

    /// <summary>Only the master of a clan may bid, and only if the clan has no castle and no bid for another one.</summary>
    public bool CheckCanBid()
    {
        var state = (CastleBattleState)_castle.state;
        // A clan whose standing bid is for this very castle passes, so the button still leads to
        // the withdrawal. In the extension at least one part must be left: a bid_extend_count of 0
        // hides the button.
        return _myTClan is { } clan
            && CastleRule.CanBid(state)
            && (state != BID_EXTENDED || _castle.bid_extend_count > 0)
            && clan.master_id == Player!.gs_id
            && (_castle.bid == null || _castle.bid.castle_id == _castle.castle_id)
            && _castle.owner_clan?.id != clan.id
            && Player.castleBattle.gs_tCastle == null;
    }

    public void ShowFoot(bool isShown) => foot.SetActive(isShown);

    void RefreshBenefitInfo(IReadOnlyList<ResourceCastle.AddBuff> buffs)
    {
        txtBenefits.SetActive(buffs.Count > 0);
        panel_BenefitsEmpty.SetActive(buffs.Count == 0);
        // One line for each buff; a buff without a record leaves an empty line.
        txtBenefits.Text = string.Join('\n', buffs.Select(buff => ResourceBuff.Get(buff.id)?.GetDesc(buff.level)));
    }

    void RefreshProductsInfo(ResourceCastle castleMap)
    {
        pool_ProductsCell.Clear();
        foreach (var running in _castle.products)
        {
            // A product that the castle's table does not know is skipped.
            if (castleMap.GetProductbyID(running.data_id) is { } product)
                pool_ProductsCell.CloneCell().Get<Popup_CastleBattle_Products_Cell>()!
                    .Initialized(product, running, _castle.own_week, _ownerTClan != null);
        }
        panel_ProductsEmpty.SetActive(_castle.products.Count == 0);
    }

    /// <summary>
    /// The cases are tried in order: a bid of 850 here shows the amount, a bid elsewhere names that
    /// castle, and no bid or one of 0 shows the text for not having bid.
    /// </summary>
    void RefreshMyClanInfo() => panel_MyClan.Show(_myTClan, _castle.bid switch
    {
        { clan_capital: > 0 } bid when bid.castle_id == _castle.castle_id => bid.clan_capital.ToMoneyNum(),
        { clan_capital: > 0 } bid =>
            "Popup_CastleBattle_MyClan_OtherBid_F".L(ResourceManager.Get().GetCastle(bid.castle_id)?.name ?? ""),
        _ => "Popup_CastleBattle_MyClan_NotBid".L(),
    });

    void OnBid() => _parent?.TogglePanelBid();
}
