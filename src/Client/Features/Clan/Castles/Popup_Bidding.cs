/*
 * Takes a price for a town, checks it against the minimum and the clan's funds, and sends it to
 * the server. Initialize stores the limits and ids and may be called again while the dialog is
 * open. Refresh does the checking, for each change of the text and once more on the click, and
 * leaves its result in _myBiddingPrice and the button's state, which OnClickBidding and Send rely
 * on.
 */
namespace Orvane;

/// <summary>The bid of the player's clan for a town. A bid for another town can be moved here.</summary>
[Unused]
public sealed class Popup_Bidding : UIPopup
{
    readonly InputField biddingPrice = null!;
    readonly Label minBiddingPrice = null!, clanGoldOwned = null!;
    readonly Button btnBidding = null!;
    long _minBiddingPrice, _clanGoldOwned, _clanId, _townId, _myBiddingPrice;

    public void Initialize(long minBiddingPrice, long clanGoldOwned, long clanId, long townId)
    {
        _minBiddingPrice = minBiddingPrice;
        _clanGoldOwned = clanGoldOwned;
        _clanId = clanId;
        _townId = townId;
        Refresh();
    }

    /// <summary>A bid above the clan's funds is lowered to them.</summary>
    public override void Refresh()
    {
        minBiddingPrice.Text = _minBiddingPrice.ToMoneyNum();
        clanGoldOwned.Text = _clanGoldOwned.ToMoneyNum();
        bool isNumber = ValueGrammar.TryParse(biddingPrice.Text, out _myBiddingPrice);
        // With funds of 12,450, typing 20,000 turns the text into 12,450.
        if (isNumber && _myBiddingPrice > _clanGoldOwned)
        {
            _myBiddingPrice = _clanGoldOwned;
            biddingPrice.Text = ValueGrammar.Print(_clanGoldOwned);
        }
        // Lowering can still end below the minimum: funds of 1,000 against a minimum of 1,350 keep
        // the button off.
        btnBidding.Interactable = isNumber && _myBiddingPrice >= _minBiddingPrice;
        // An empty field disables the button but is not marked as wrong.
        biddingPrice.Wrong = biddingPrice.Text != "" && !btnBidding.Interactable;
    }

    public void OnValueChange(string _) => Refresh();

    public void OnClickBidding()
    {
        PlayClick();
        Refresh();
        if (btnBidding.Interactable)
            Send(isMoving: false);
    }

    protected override void OnOpening() => biddingPrice.Text = "";

    void Send(bool isMoving) => Ask(new SetBidding
    {
        clanId = _clanId,
        castleId = _townId,
        biddingPrice = _myBiddingPrice,
        bidOnAnotherCastle = isMoving,
    }, reply =>
    {
        // The clan already has a bid on another town. If the player agrees, the same price is sent
        // again with bidOnAnotherCastle set.
        if (reply.status == StatusCode.BID_ON_OTHER_CASTLE)
            Shell.ShowQuestionOnTop("Popup_Bidding_Alert".L(reply.castleName_BiddedBefore, reply.castleName_BiddedNow),
                () => Send(isMoving: true)).SetDeed("Popup_CastleBattle_Bid");
        else if (reply.status != StatusCode.SUCCESS)
            Shell.ShowFailure(StatusCode.L(reply.status));
        else
            OnCancel();
    }, AskOptions.AnyStatus);
}
