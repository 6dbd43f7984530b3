/*
 * Plays Ada's house through requests from her and from Bea: joining, inviting, saving layouts,
 * liking and the weekly ranking. The constructor gives Ada gold, creates her house and puts her
 * inside it, while Bea stays in town, so each test starts from there. Saving builds the layout
 * requests, and refusals are compared by the status of the reply.
 */
using static Orvane.Practice.HousingStatus;
using static Orvane.Wire.StatusCode;

namespace Orvane.Tests;

public sealed class HousingTests : ServerTest
{
    const int Boards = 101, Marble = 105, Timber = 201, Steps = 301;

    readonly ScriptedClient ada, bea;
    readonly long adaID;

    public HousingTests()
    {
        ada = Enter("Ada");
        bea = Enter("Bea");
        adaID = ada.Me!.id;
        Server.Command("Ada", "//gold 1000");
        Assert.Equal(SUCCESS, StatusOf(ada, new CreateHousingField()));
        Assert.Equal(SUCCESS, StatusOf(ada, new JoinHousingField { player_id = adaID }));
    }

    [Fact]
    public void WhatMayNotBeDoneIsRefused()
    {
        // The cases run in order on one server and build on each other: Bea is NotVisiting until
        // her join succeeds, her second like is refused because the first one counted, and after
        // the kick even a join marked as invited meets the penalty. Cal stands in the meadow
        // because joining is refused from outside the plaza.
        var cal = Enter("Cal", Meadow);
        (ScriptedClient Who, IExtensible Request, int Status)[] cases =
        [
            (ada, new CreateHousingField(), ALREADY_DONE),
            (ada, new UpgradeHousingField { price_type = 1 }, NOT_FOUND_PAY_CURRENCY),
            (ada, new BuyHousingTile { tile_data_id = Boards }, ALREADY_HAVING_ITEM),
            (ada, new BuyHousingTile { tile_data_id = 1 }, NOT_FOUND_ITEM),
            (ada, Saving((TileType.FLOOR, 20, 20, Marble)), BadLayout),
            (ada, Saving((TileType.FLOOR, 15, 20, Boards)), BadLayout),
            (ada, Saving((TileType.FLOOR, 20, 20, Timber)), BadLayout),
            (ada, Saving((TileType.WALL, 23, 16, Timber)), BadLayout),
            (ada, new SaveHousingSlot { slot_id = 4, housing_data = new() }, BAD_REQUEST),
            (ada, new SaveHousingSlot { slot_id = 1, slot_name = "Mine" }, EmptySlot),
            (ada, new LoadHousingSlot { slot_id = 1 }, EmptySlot),
            (ada, new SetHousingLike { target_player_id = adaID }, OwnHouse),
            (ada, new KickPlayerHousing { target_player_ids = { adaID, bea.Me!.id } }, NotVisiting),
            (cal, new JoinHousingField { player_id = adaID }, CANNOT_JOIN_HOUSING_FILED_MUST_IN_PLAZA),
            (bea, new JoinHousingField { player_id = bea.Me.id }, NoHouse),
            (bea, new JoinHousingField { player_id = adaID }, SUCCESS),
            (bea, new StartEditHousingField(), NotAtHome),
            (bea, Saving(), NotAtHome),
            (bea, new SetHousingLike { target_player_id = adaID }, SUCCESS),
            (bea, new SetHousingLike { target_player_id = adaID }, LikedToday),
            (ada, new KickPlayerHousing { target_player_ids = { bea.Me.id } }, SUCCESS),
            (bea, new JoinHousingField { player_id = adaID, is_invited = true }, HAS_HOUSING_KICKED_PENALTY),
        ];
        // ToList sends each request once and in order before the comparison; a lazy sequence could
        // be run again by the assertion and change the state.
        Assert.Equal(cases.Select(one => one.Status), cases.Select(one => StatusOf(one.Who, one.Request)).ToList());
    }

    [Fact]
    public void OnlyARealInvitationOpensAClosedHouse()
    {
        // The flag is only the client's claim: the closed house refuses it until Ada has really
        // invited Bea.
        var join = new JoinHousingField { player_id = adaID, is_invited = true };
        // Left at its defaults, this request closes the house.
        StatusOf(ada, new SetHousingOpened());
        Assert.Equal(Closed, StatusOf(bea, join));
        StatusOf(ada, new InvitePlayerHousing { target_player_name = "Bea" });
        Assert.Equal(SUCCESS, StatusOf(bea, join));
    }

    [Fact]
    public void WhoeverInvitesHearsThatTheGuestHasDeclined()
    {
        StatusOf(ada, new InvitePlayerHousing { target_player_name = "Bea" });
        ada.Inbox.Clear();
        var decline = new DenyInvitedHousingField { player_id = adaID };
        StatusOf(bea, decline);
        StatusOf(bea, decline);
        // Take removes the first toast, so finding no other shows that the second decline told Ada
        // nothing.
        Assert.Contains("Bea", ada.Take<Toast>().text);
        Assert.Empty(ada.Inbox.OfType<Toast>());
    }

    [Fact]
    public void NobodyArrivesInsideAnother()
    {
        StatusOf(bea, new JoinHousingField { player_id = adaID });
        Server.With("Ada", player => Assert.Distinct(player.Field.Players.Select(inside => inside.Position)));
    }

    [Fact]
    public void WallsBlockOnlyThisHouseAndStairsLeadOverThem()
    {
        StatusOf(ada, Saving((TileType.WALL, 20, 20, Timber), (TileType.WALL, 21, 20, Timber), (TileType.STAIRS, 21, 20, Steps)));
        Server.With("Ada", player =>
        {
            int[] columns = [15, 19, 20, 21];
            // Column 15 lies outside the floor, 19 is free, 20 has a wall, and 21 has a wall with
            // stairs over it, which can be stood on.
            Assert.Equal([false, true, false, true], columns.Select(x => player.Field.Land.CanStandAt(Land.SpotOn(new(x, 20)))));
            // The packaged land with the same ID is still free at this spot, so the wall belongs
            // to the house's own land.
            Assert.True(LandOf(player.Field.Land.ID).CanStandAt(Land.SpotOn(new(20, 20))));
        });
    }

    [Fact]
    public void TheWeekEndsWithRewardsAndANewRanking()
    {
        StatusOf(bea, new SetHousingLike { target_player_id = adaID });
        Server.Command("Ada", "//clock week");
        Pass(2);
        // Without a filter the running week is asked for, where Ada has no place yet (0); filter 1
        // gives the ended week, in which Bea's like put her first.
        Assert.Contains("\"rank\":0", ada.Request<GetHousingRanking.Result>(new GetHousingRanking()).data.Single());
        Assert.Contains("\"rank\":1",
            ada.Request<GetHousingRanking.Result>(new GetHousingRanking { type_filter = 1 }).data.Single());
        Server.With("Ada", player =>
            Assert.Equal(3, player.State<Mailbox>().Mails.Count(mail => mail.mail_type == (int)MailType.HOUSING_RANKING_REWARD)));
    }

    static SaveHousingSlot Saving(params (TileType Layer, int X, int Y, int Tile)[] tiles)
    {
        var layout = new TFieldData();
        // Each tile becomes a layer of its own, so two walls give two layers with the same id.
        layout.layers.AddRange(tiles.Select(one =>
            new TFieldLayer { id = (int)one.Layer, cells = { new() { pos_x = one.X, pos_y = one.Y, tile_id = one.Tile } } }));
        return new() { slot_id = 1, housing_data = layout };
    }
}
