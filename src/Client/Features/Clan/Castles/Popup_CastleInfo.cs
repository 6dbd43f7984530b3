/*
 * Shows one town's record and opens Popup_Bidding for it. Popup_CastleList calls Initialize on
 * opening and again with each newer record, and Refresh redraws everything from _info. If the bid
 * dialog is still open, Refresh passes the new limits on to it. A successful bid closes this page
 * through FollowBid.
 */
namespace Orvane;

/// <summary>A town that clans may occupy: its owner, what it yields, who bids, and the way to a bid.</summary>
[Unused]
public sealed class Popup_CastleInfo : UIPopup
{
    readonly Image _castleIcon = null!;
    readonly Label _castleName = null!, _castleDesc = null!, _occStartTime = null!, _occOwnerStatus = null!, _occRewards = null!;
    readonly Label _occParticipatingClanInfo = null!, _occMyInfo = null!;
    readonly ClockLabel _occTimeRemaining = null!;
    readonly Button _btnBidding = null!;
    TCastleOccupiedInfo? _info;
    Popup_Bidding? _popupBidding;

    public void Initialize(TCastleOccupiedInfo info)
    {
        _info = info;
        Refresh();
    }

    public override void Refresh()
    {
        // Refresh may run before Initialize has supplied a record.
        if (_info is not { } info)
            return;
        _castleName.Text = CastleTexts.Title(info);
        _castleDesc.Text = CastleTexts.Bids(info);
        _castleIcon.Sprite = CastleTexts.Picture(info);
        _occStartTime.Text = "Popup_CastleInfo_StartTime".L(GameTime.FromMilliseconds(info.nextBattleStartTime));
        _occOwnerStatus.Text = info.ownerClan is { } owner
            ? $"[{owner.name}] {owner.master_name}" : "Popup_CastleInfo_OwnerNone".L();
        _occRewards.Text = info.occupyReward;
        string clans = string.Join('\n', info.participatingClansInfo);
        _occParticipatingClanInfo.Text = clans == "" ? "Popup_CastleInfo_BiddingNone".L() : clans;
        _occMyInfo.Text = info.myBiddingInfo;
        _btnBidding.SetActive(info.isAbleToBid);
        // The countdown runs only while the clan may bid. It recomputes the span from the end time
        // whenever it is read, so it does not drift.
        if (info.isAbleToBid)
            _occTimeRemaining.Follow(() => GameTimeUtility.SpanFromNowMilliseconds(info.biddingEndTime), DescribeTimeLeft);
        else
            _occTimeRemaining.Stop();
        // Keeps the limits in an open bid dialog in step with the newest record.
        if (info is { isAbleToBid: true, myClan: not null } && _popupBidding is { IsOpen: true } dialog)
            SetUp(dialog);
    }

    public void OnShowBiddingPopup()
    {
        // Remembered so that later refreshes can reach the dialog.
        _popupBidding = Shell.ShowPopup<Popup_Bidding>();
        SetUp(_popupBidding);
    }

    public void OnHelpOccStartTime() => Explain("StartTime");

    public void OnHelpOccParticipatingClan() => Explain("ParticipatingClan");

    public void OnHelpMyBiddingInfo() => Explain("MyBiddingInfo");

    /// <summary>
    /// A new opening must not feed a dialog that was opened from an earlier town.
    /// </summary>
    protected override void OnOpening() => _popupBidding = null;

    /// <summary>
    /// Whole days are folded into the hours: 1 day and 2 hours show as 26. At zero or below, dashes
    /// replace the numbers.
    /// </summary>
    static string DescribeTimeLeft(TimeSpan left) => left > TimeSpan.Zero
        ? "Popup_CastleInfo_TimeRemaining".L((int)left.TotalHours, left.Minutes, left.Seconds)
        : "Popup_CastleInfo_TimeRemaining".L("-", "-", "-");

    static void Explain(string topic) => Shell.ShowAlertOnTop($"Popup_CastleInfo_{topic}_Help".L());

    /// <summary>
    /// The record's maxBiddingPrice takes the place of the clan's funds, so it is the ceiling to
    /// which the dialog lowers a price.
    /// </summary>
    void SetUp(Popup_Bidding dialog) => dialog.Initialize(
        _info!.minBiddingPrice, _info.maxBiddingPrice, _info.myClan?.id ?? 0, _info.town?.mapID ?? 0);

    [OnPacket]
    void FollowBid(SetBidding.Result reply)
    {
        if (StatusCode.IsSuccess(reply.status))
            OnCancel();
    }
}
