/*
 * Covers castle bidding: which period is current, who may bid, which castle updates the client
 * subscribes to, how an amount is corrected, and what a cancelled bid costs. The window tests log
 * in through SampleCastles with bidding open, answer or reply as the server, and look at the
 * buttons or at the requests received. The period and fee tests call the rules directly, without a
 * window.
 */
using static Orvane.CastleBattleState;

namespace Orvane.Tests;

public sealed class CastleScreenTests : ScreenTest
{
    const int Castle = 2101, Territory = 1102;

    /// <summary>
    /// At 160 the bid period still counts, since its end is included and the next one's start is
    /// not. At 170 both BID_EXTENDED (160 to 180) and READY (165 to 190) run, and READY wins by its
    /// later start, though it is listed first.
    /// </summary>
    [Theory]
    [InlineData(100, NONE)]
    [InlineData(100.5, BID)]
    [InlineData(160, BID)]
    [InlineData(160.5, BID_EXTENDED)]
    [InlineData(170, READY)]
    [InlineData(190.5, NONE)]
    public void APeriodExcludesItsStartAndTheLaterOfTwoCounts(double now, CastleBattleState expected)
    {
        SampleClans.LogIn();
        GameTime.Get().SetServerTime(Time.Unscaled, now);
        var manager = MyPlayer.Get()!.castleBattle;

        manager.SetCastleBattleState([Period(READY, 165, 190), Period(BID, 100, 160), Period(BID_EXTENDED, 160, 180)]);

        Assert.Equal(expected, manager.gs_TotalState);

        static TCastleBattleState Period(CastleBattleState state, int from, int until) =>
            new() { state = (int)state, started_at = from, until_at = until };
    }

    [Theory]
    [InlineData("", true)]
    [InlineData("extended", true)]
    [InlineData("nobody extends", false)]
    [InlineData("closed", false)]
    [InlineData("member", false)]
    [InlineData("no clan", false)]
    [InlineData("own castle", false)]
    [InlineData("bid elsewhere", false)]
    public void OnlyAFreeClansMasterMayBidWhileBidsAreTaken(string change, bool mayBid)
    {
        SampleCastles.LogIn(BID);
        var castle = SampleCastles.Held();
        // An extended period takes bids only if this castle's count of extensions is above zero;
        // the two cases differ in that number alone. The empty case matches no branch and leaves
        // the sample as it is.
        if (change is "extended" or "nobody extends")
            (castle.state, castle.bid_extend_count) = ((int)BID_EXTENDED, change == "extended" ? 1 : 0);
        else if (change == "closed")
            castle.state = (int)READY;
        else if (change == "member")
            MyPlayer.Get()!.gs_tClan!.master_id = 99;
        else if (change == "no clan")
            MyPlayer.Get()!.gs_tClan = null;
        else if (change == "own castle")
            castle.owner_clan = SampleClans.Own();
        else if (change == "bid elsewhere")
            castle.bid = SampleCastles.Free().bid;
        // The castle is changed before the window is shown, so that the reply the window draws
        // from already carries the change.
        FakeServer.Answer((RequestCastle _) => new RequestCastle.Result { castle = castle });

        Popup_CastleBattle.Show(Castle, onReserve: true);
        WaitFor("Greywatch");

        var buttons = Shell.GetPopup<Popup_CastleBattle>()!.Object.GetAllInChildren<Button>();
        Assert.Equal(mayBid, buttons.First(button => button.Object.Name == "btBid").IsActive);
    }

    /// <summary>
    /// In the expected text a number is a subscription, with 0 for all castles, and x is a
    /// cancellation. Opened from the map, the window gives up 0, takes 2101, and gives 0 back on
    /// closing. Castle 7 gets no subscription of its own, and opened from the clan there is nothing
    /// to go back to.
    /// </summary>
    [Theory]
    [InlineData(Castle, false, "0 x 2101 x 0")]
    [InlineData(Castle, true, "2101 x")]
    [InlineData(7, false, "0 x 0")]
    [InlineData(7, true, "")]
    public void OnlyTheMapGoesOnHearingOfCastlesOnceTheWindowIsClosed(int castle, bool isFromClan, string expected)
    {
        SampleCastles.LogIn(BID);
        if (!isFromClan)
            Shell.StartReserveUpdateAllCastles();
        Popup_CastleBattle.Show(castle, onReserve: isFromClan);
        Pass(0.3);
        Shell.GetPopup<Popup_CastleBattle>()?.Hide();
        Pass(0.3);

        // Other requests become null here and are dropped by OfType, so only the order of
        // subscriptions and cancellations is compared.
        var sent = FakeServer.Received<ProtoBuf.IExtensible>().Select(record => record switch
        {
            ReserveUpdateCastle { castle_id: var id } => $"{id}",
            CancelReserveUpdateCastle => "x",
            _ => null,
        });
        Assert.Equal(expected, string.Join(' ', sent.OfType<string>()));
    }

    [Fact]
    public void ATownsBidIsHeldToTheFundsAndMovedOnlyAfterAQuestion()
    {
        SampleCastles.LogIn(BID);
        var dialog = Shell.ShowPopup<Popup_Bidding>();
        dialog.Initialize(1_350, 12_450, clanId: 7, townId: Territory);
        Pass(0.3);
        Click("Amount");
        Type("1000");
        // 1000 is below the lower amount of 1350, so no bid may leave the client.
        Click("Place bid");
        Assert.Empty(FakeServer.Received<SetBidding>());

        // The field still shows 1000, so typing two zeros makes 100000, which is cut to the funds
        // of 12450.
        Click("1000");
        Type("00");
        Click("Place bid");
        Reply(new SetBidding.Result
        {
            status = StatusCode.BID_ON_OTHER_CASTLE, castleName_BiddedBefore = "Greywatch", castleName_BiddedNow = "Amber Lodge",
        });
        WaitFor("Your clan has bid for Greywatch");
        // Agreeing sends the same price again, now with bidOnAnotherCastle set; the first request
        // had it false.
        Click("Bid");
        Reply(new SetBidding.Result());

        Assert.Equal([(12_450, false), (12_450, true)],
            FakeServer.Received<SetBidding>().Select(bid => (bid.biddingPrice, bid.bidOnAnotherCastle)));
        Assert.False(dialog.IsOpen);
    }

    /// <summary>
    /// The fee is 5 for each full hundred: 150050 holds 1500 of them, giving 7500, and 99 holds
    /// none. In the last row the bid times 5 would not fit an int, so the order of the arithmetic
    /// or the type matters.
    /// </summary>
    [Theory]
    [InlineData(99, 0)]
    [InlineData(150_050, 7_500)]
    [InlineData(2_000_000_000, 100_000_000)]
    public void TheFeeCountsFullHundreds(long bid, int fee) => Assert.Equal(fee, CastleRule.GetCancelFee(bid));
}
