/*
 * Takes an amount from the player, checks it, and after a confirmation sends the bid or its
 * withdrawal. Popup_CastleBattle calls Initialized each time it shows this pane, and
 * RefreshHandleEvent whenever the castle changes. OnInput stores the accepted amount in _inputBid,
 * from which OnBid sends the bid and OnCancelBid works out the fee. Both deeds end in Send, which
 * closes the whole window through _parent.
 */
using ProtoBuf;
using static Orvane.CastleBattleState;

namespace Orvane;

/// <summary>The clan's bid for a castle: placing one, or withdrawing it. Only the clan's master may.</summary>
public sealed class Panel_CastleBattle_Bid : EventBehaviour
{
    /// <summary>
    /// The largest int, 2,147,483,647, has ten digits, and OnInput parses the text as an int.
    /// </summary>
    const int LongestAmount = 10;

    readonly Label txtMinBid = null!, txtInputBid = null!, txtHasFunds = null!, txtRemainExtend = null!, txtInfo = null!;
    readonly SceneObject boxRemainExtend = null!;
    readonly Button btInput = null!, btBid = null!, btCancelBid = null!;
    TCastle _castle = new();
    ResourceCastle? _resCastle;
    TClan? _clan;
    Popup_CastleBattle? _parent;
    /// <summary>
    /// _inputBid starts as the clan's standing bid, or 0 without one, and is then replaced by what
    /// the player enters.
    /// </summary>
    long _minBid, _inputBid;

    static GameDataCastleBattle Settings => GameData.CASTLEBATTLE;

    long Funds => _clan?.game_money ?? 0;

    bool IsMaster => _clan?.master_id == MyPlayer.Get()?.gs_id;

    bool IsExtended => _castle.state == (int)BID_EXTENDED;

    int Raises => _castle.bid?.extend_count ?? 0;

    /// <summary>
    /// Without a clan the pane closes itself again. Otherwise aleadyBid chooses between two sets of
    /// buttons: enter and place a bid, or withdraw the standing one.
    /// </summary>
    public void Initialized(Popup_CastleBattle parent, ResourceCastle castleMap, TCastle castle, TClan? clan, bool aleadyBid)
    {
        if (clan == null)
        {
            parent.ShowBid(false);
            return;
        }
        _parent = parent;
        _resCastle = castleMap;
        _clan = clan;
        _inputBid = castle.bid?.clan_capital ?? 0;
        RefreshHandleEvent(castle);
        txtInputBid.Text = _inputBid.ToMoneyNum();
        ShowFunds();
        txtInfo.Text = (aleadyBid ? "Popup_CastleBattle_Bid_Standing_F" : "Popup_CastleBattle_Bid_Info_F").L(Settings.BID_CANCEL_FEE_PERCENT);
        btInput.SetActive(!aleadyBid);
        btBid.SetActive(!aleadyBid);
        btCancelBid.SetActive(aleadyBid);
    }

    /// <summary>
    /// Runs for live updates too, so it renews the minimum and the raises left but leaves the
    /// entered amount alone.
    /// </summary>
    public void RefreshHandleEvent(TCastle castle)
    {
        _castle = castle;
        // The minimum depends on the leading bid, which counts as 0 while nobody has bid.
        _minBid = CastleRule.GetMinBid(ResourceManager.Get().GetCastle(castle.castle_id), castle.first_bid?.clan_capital ?? 0);
        txtMinBid.Text = _minBid.ToMoneyNum();
        boxRemainExtend.SetActive(IsExtended);
        // With a limit of 3 and one raise made, this shows 2.
        txtRemainExtend.Text = "Popup_CastleBattle_Bid_RemainExtend_F".L(Settings.BID_MAX_CLAN_EXTEND - Raises);
    }

    /// <returns>True to close the dialog. It stays open if the text is not a number.</returns>
    public bool OnInput(Popup_Input popup, string text)
    {
        if (!ValueGrammar.TryParse(text, out int amount))
            return false;
        // The minimum is checked before the funds: with a minimum of 1,000 and funds of 800,
        // entering 900 is refused as too low and 1,200 as too expensive.
        string? refusal = amount < _minBid ? "MinBid" : amount > Funds ? "NotEnoughMoney" : null;
        if (refusal != null)
        {
            Refuse(refusal);
            // Returning false would keep the dialog open, so a refused amount hides it here.
            popup.Hide();
            return false;
        }
        _inputBid = amount;
        txtInputBid.Text = _inputBid.ToMoneyNum();
        return true;
    }

    public void OnBid()
    {
        // The first reason that applies is the one shown. An amount below 1 means that nothing has
        // been entered yet.
        string? refusal = !IsMaster ? "NoMaster"
            : _inputBid < 1 ? "EmptyInput"
            : CastleRule.IsExtensionFull((CastleBattleState)_castle.state, _castle.bid_extend_count) ? "NotExtend"
            : null;
        // The bid button is shown only without a standing bid, so a positive _inputBid came from
        // OnInput as an int and the cast below loses nothing.
        if (refusal != null)
            Refuse(refusal);
        else
            Confirm("Popup_CastleBattle_Bid_Alert_Confirm".L(), "Popup_CastleBattle_Bid_OK",
                () => Send(new BidForCastle { castle_id = _castle.castle_id, bid_money = (int)_inputBid }))
                .SetPrice(Currency.CLANCAPITAL, _inputBid);
    }

    public void OnCancelBid()
    {
        if (!IsMaster)
        {
            Refuse("NoMaster");
            return;
        }
        // The withdraw button is shown only for a standing bid, so _inputBid holds that bid here
        // and the fee is taken from it.
        string question = "Popup_CastleBattle_Bid_Alert_ReturnCurrency_F".L(
            _resCastle!.name, Settings.BID_CANCEL_FEE_PERCENT, CastleRule.GetCancelFee(_inputBid).ToMoneyNum());
        // The extra warning appears only during the extension, once the clan has used up its
        // raises.
        if (IsExtended && Raises >= Settings.BID_MAX_CLAN_EXTEND)
            question += "\n" + "Popup_CastleBattle_Bid_Alert_NotExtend".L();
        Confirm(question, "Popup_CastleBattle_Bid_Cancel", () => Send(new CancelBidCastle()));
    }

    static void Refuse(string reason) => Shell.ShowRefusal($"Popup_CastleBattle_Bid_CenterLabel_{reason}".L());

    /// <summary>
    /// Returns the alert so that OnBid can add the price to it.
    /// </summary>
    static Popup_Alert Confirm(string question, string deed, Action onOK) =>
        Shell.ShowQuestionOnTop(question, onOK).SetDeed(deed);

    [OnEvent(GameEventType.MY_CLAN_UPDATED)]
    void FollowClan()
    {
        // If the player has no clan at this moment, the last known one stays in use.
        _clan = MyPlayer.Get()?.gs_tClan ?? _clan;
        ShowFunds();
    }

    void ShowFunds() => txtHasFunds.Text = Funds.ToMoneyNum();

    /// <summary>
    /// Opens the number dialog and hands it the other OnInput overload as the callback that judges
    /// the text.
    /// </summary>
    void OnInput() => Shell.ShowPopup<Popup_Input>().Initialize("Popup_CastleBattle_Bid_Input_Title".L(), OnInput)
        .SetPlaceholder("Popup_CastleBattle_Bid_Input_Placeholder".L())
        .SetLimit(LongestAmount)
        .SetContentType(InputContent.Digits);

    void OnHelpExtend() => Utility.ShowTextToolTipByKey("Popup_CastleBattle_Bid_Help");

    void OnBack() => _parent?.ShowBid(false);

    /// <summary>The window closes after any reply. Opened again, it shows the castle's new record.</summary>
    void Send<TReply>(IRequest<TReply> request) where TReply : class, IExtensible, IHasStatus => Ask(request, reply =>
    {
        // The text key contains the request's class name, as in
        // Popup_CastleBattle_BidForCastle_Done, so renaming a request class or adding one needs a
        // matching text.
        if (Shell.HandleCommonStatus(reply.status))
            Shell.ShowCenterLabel($"Popup_CastleBattle_{request.GetType().Name}_Done".L());
        _parent!.Hide();
    }, AskOptions.AnyStatus);
}
