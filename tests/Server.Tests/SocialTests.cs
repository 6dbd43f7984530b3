/*
 * Plays three clients, Ada, Bo and Cy, against a running server to check friendship, guest books,
 * calls to a friend, engagement and wedding rooms. The constructor brings Bo and Cy in and keeps
 * the three character IDs, which the requests use as targets. A test sends requests through
 * StatusOf, which speaks for Ada unless another client is passed, and compares the status. It then
 * looks at what is left behind, either through replies and inboxes or directly in the server's
 * characters by way of Server.With. Befriend, Page and RingsOf hold the steps that several checks
 * share.
 */
using static Orvane.Practice.SocialStatus;
using static Orvane.Wire.StatusCode;

namespace Orvane.Tests;

public sealed class SocialTests : ItemHolderTest
{
    const int Ring = 25105, GoldenRing = 907002, Horn = 907003, Quill = 40201;

    readonly ScriptedClient bo, cy;
    readonly long adaID, boID, cyID;

    /// <summary>
    /// The base constructor runs before this body, so Ada can already be looked up here. Cy is put
    /// in another map than the default one, which the proposal over a distance and the call to a
    /// friend rely on.
    /// </summary>
    public SocialTests()
    {
        bo = Enter("Bo");
        cy = Enter("Cy", Village);
        adaID = Server.With("Ada", player => player.Character.ID);
        boID = Server.With("Bo", player => player.Character.ID);
        cyID = Server.With("Cy", player => player.Character.ID);
    }

    [Fact]
    public void WhatIsNotAllowedIsRefusedAndChangesNothing()
    {
        // The cases need Bo as a friend and Cy as a stranger: AlreadyFriends is expected for the
        // one, NotFriends for the other.
        Befriend();
        long ring = Give(Ring);
        StatusOf(cy, new AddGuestBookMessage { target_player_id = boID, message = "Hello" });
        long entry = Page(boID).Single().guest_book_id;
        cy.Send(new ToggleOption { key = "inviteFriend", value = false });
        // Lets the server handle Cy's option before Ada's request reaches it; otherwise
        // TakesNoRequests would depend on timing. The array below is built in full before its
        // first request is sent, so the gifts inside it are already in the bag by then.
        Server.Settle();
        (IExtensible Request, int Status)[] cases =
        [
            (new RequestFriend { playerID = adaID }, BAD_REQUEST),
            (new RequestFriend { playerID = -1 }, NoSuchPlayer),
            (new RequestFriend { playerID = boID }, AlreadyFriends),
            (new RequestFriend { playerID = cyID }, TakesNoRequests),
            (new ReplyRequestFriend { playerID = cyID, allow = true }, NoLongerAsked),
            (new CancelRequestFriend { playerID = cyID }, NoLongerAsked),
            (new SendFriendship { targetIDs = { boID, boID } }, BAD_REQUEST),
            (new SendFriendship { targetIDs = { boID, cyID } }, NotFriends),
            (new FollowPlayer { targetID = cyID }, NotFriends),
            (new RequestJoinRoom { id = Server.With("Cy", player => player.Field.ID) }, NOT_EXIST_ROOM),
            (new AddGuestBookMessage { target_player_id = adaID, message = "Me" }, BAD_REQUEST),
            (new AddGuestBookMessage { target_player_id = boID, message = new('a', 41) }, INVALID_LENGTH_GUEST_BOOKS_MESSAGE),
            (new UpdateGuestBookOneWord { target_player_id = boID, one_word_message = "Mine" }, INVALID_ADMIN_GUEST_BOOKS),
            (new ModifyGuestBookMessage
            {
                target_player_id = boID, guest_book_id = entry, write_player_id = adaID, guest_book_message = "Forged",
            }, INVALID_MODIFY_GUEST_BOOKS_MESSAGE),
            (new DeleteGuestBookMessage { target_player_id = boID, guest_book_id = entry }, INVALID_DELETE_GUEST_BOOKS_MESSAGE),
            (new DeleteGuestBookMessage { target_player_id = adaID, guest_book_id = entry }, NOT_FOUND_GUEST_BOOKS),
            (new MarkLikedGuestBook { target_player_id = boID, guest_book_id = entry, liked = true }, INVALID_ADMIN_GUEST_BOOKS),
            (new SendPropose { name = "ada", couple_ring_tid = ring }, CANNOT_PROPOSE_SELF),
            (new SendPropose { name = "Cy", couple_ring_tid = ring }, PROPOSE_PARTNER_TOO_FAR),
            (new SendPropose { name = "Bo", couple_ring_tid = Give(Quill) }, NOT_FOUND_ITEM),
            (new ReplyPropose { isAgree = true }, NoProposal),
            (new ChangeCoupleRing { item_id = ring }, CANNOT_USE_WITHOUT_PARTNER),
            (new UseMarriageBeeper { item_id = Give(Horn) }, CANNOT_USE_WITHOUT_PARTNER),
            (new CancelEngagement(), CANNOT_USE_WITHOUT_PARTNER),
            (new CheckEnterWeddingRoom { room_id = 1 }, WeddingIsOver),
        ];

        // The cases run in order against the same world, so one that changed something could also
        // upset those after it. Assert.All goes through the whole list and reports the failures
        // together.
        Assert.All(cases, one => AssertRefused(one.Status, one.Request));
        // Cy's entry is still there with its text, so neither the forged change nor the deletions
        // had an effect.
        Assert.Equal("Hello", Page(boID).Single().message);
        Assert.Equal(50, ada.Request<GetFriendsResult>(new GetFriends()).remainingCount);
    }

    /// <summary>
    /// The day's point is remembered apart from the friendship: removing Bo and befriending him
    /// again still gives ALREADY_DONE. After the clock has moved on a day it works again, so Bo
    /// ends with two points, one for each accepted send.
    /// </summary>
    [Fact]
    public void APointGoesOnceADayEvenToAFriendWhoWasRemovedMeanwhile()
    {
        Befriend();
        Assert.Equal(0, StatusOf(new SendFriendship { targetIDs = { boID } }));
        ada.Request<RemoveFriendResult>(new RemoveFriend { playerID = boID });
        // Ada did the removing, but the friendship must be gone from Bo's list as well.
        Assert.Empty(bo.Request<GetFriendsResult>(new GetFriends()).friends);
        Befriend();

        Assert.Equal(ALREADY_DONE, StatusOf(new SendFriendship { targetIDs = { boID } }));
        Server.Command("Ada", "//clock day");
        Assert.Equal(0, StatusOf(new SendFriendship { targetIDs = { boID } }));
        Assert.Equal(2, Server.With("Bo", player => player.CountOf(ItemIDs.FRIENDSHIP_POINT)));
    }

    [Fact]
    public void EntriesOfTheSameMomentAreOnDifferentPages()
    {
        StatusOf(bo, new AddGuestBookMessage { target_player_id = adaID, message = "First" });
        StatusOf(cy, new AddGuestBookMessage { target_player_id = adaID, message = "Second" });

        // Page lists the newest entry first, so [0] is "Second". A cursor one below its update_at
        // must still find "First"; if both entries carried the same time, that cursor would skip
        // both and Single would throw.
        Assert.Equal("First", Page(adaID, Page(adaID)[0].update_at - 1).Single().message);
    }

    [Fact]
    public void ACallOpensTheWayToTheCallerOnce()
    {
        StatusOf(new RequestFriend { playerID = cyID });
        // No ReplyRequestFriend is sent: the two crossing requests are all the preparation that
        // the call gets.
        StatusOf(cy, new RequestFriend { playerID = adaID });
        ada.Request<InviteFriendResult>(new InviteFriend { playerID = cyID });
        // The alert that reaches Cy carries the room's ID as text in its first argument, and Cy
        // joins with that.
        var join = new RequestJoinRoom { id = long.Parse(cy.Take<Alert>().args[0]) };

        Assert.Equal(0, StatusOf(cy, join));
        Assert.Equal(Town, Server.MapOf("Cy"));
        // Cy goes back to the village so that the second attempt starts from where the first did,
        // with the same request. Only the spent call makes the difference.
        Server.Teleport("Cy", Village);
        Assert.Equal(NOT_EXIST_ROOM, StatusOf(cy, join));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AProposerIsToldWhenNoAnswerCanCome(bool leaves)
    {
        StatusOf(new SendPropose { name = "Bo", couple_ring_tid = Give(Ring) });
        // The proposal waits for Bo's answer, so Ada cannot accept it herself.
        Assert.Equal(NoProposal, StatusOf(new ReplyPropose { isAgree = true }));
        // Drops any result left by Ada's own attempt, so that the one taken below must have come
        // after this point.
        ada.Inbox.Clear();

        if (leaves)
            bo.Dispose();
        // One second is enough when Bo has left; if he stays and keeps silent, the proposal has to
        // run out within 24.
        Pass(leaves ? 1 : 24);

        Assert.Equal(CANCEL_PROPOSE_REQUEST_PROPOSE_PLAYER, ada.Take<ReplyPropose.Result>().status);
    }

    [Fact]
    public void ChangingRingsAndPartingLeaveNoRingWithThePartner()
    {
        long ring = Give(Ring);
        StatusOf(new SendPropose { name = "Bo", couple_ring_tid = ring });
        Assert.Equal(0, StatusOf(bo, new ReplyPropose { isAgree = true }));
        // Once engaged, the ring can no longer be put on through the ordinary equip request.
        Assert.Equal(BAD_REQUEST, StatusOf(new EquipGameItem { bag_id = ItemIDs.GAME_BAG, item_ids = { ring } }));
        long quill = Give(Quill);
        Assert.Equal(0, StatusOf(new UseMarriageCarvingMaterial { item_id = quill }));
        Assert.Equal(SKILL_IS_COOLING, StatusOf(new UseMarriageCarvingMaterial { item_id = quill }));
        Assert.Single(Server.With("Bo", player => player.Buffs));

        Assert.Equal(0, StatusOf(new ChangeCoupleRing { item_id = Give(GoldenRing) }));
        // Give put the golden ring in Ada's bag, yet Bo holds one too, and his earlier ring is
        // gone: the exchange replaces the partner's ring instead of adding to it.
        Assert.Equal([GoldenRing], RingsOf("Bo"));
        Assert.Equal(GoldenRing, Server.With("Bo", player => player.Character.CoupleRing?.data_id));

        bo.Dispose();
        Pass(1);
        // Bo is offline here, so parting has to reach his stored character and not just a
        // connected player. Ada keeps both rings, Bo none.
        Assert.Equal(0, StatusOf(new CancelEngagement()));
        Assert.Empty(RingsOf("Bo"));
        Assert.Equal([Ring, GoldenRing], RingsOf("Ada"));
        Assert.Null(Server.With("Ada", player => player.Character.CoupleRing));
    }

    [Fact]
    public void AWeddingsPasswordIsCheckedAtTheDoorToo()
    {
        // Opens the wedding directly on the server, with Bo and Cy as the couple and Ada as a
        // guest. Bo gets in without the password, while Ada needs it.
        int room = Server.With("Ada", player =>
            player.Server.World.OpenInstance(LandOf(2071), new Wedding("lily") { GroomID = boID, BrideID = cyID }).ID);

        Assert.Equal(PASSWORD_ERROR, StatusOf(new RequestJoinRoom { id = room }));
        Assert.Equal(0, StatusOf(bo, new RequestJoinRoom { id = room }));
        Assert.Equal(0, StatusOf(new RequestJoinRoom { id = room, secret = "lily" }));

        bo.Dispose();
        Pass(1);
        // Cy never entered, so Bo's leaving empties the room of the couple, and Ada is put back in
        // town.
        Assert.Equal(Town, Server.MapOf("Ada"));
    }

    void Befriend()
    {
        StatusOf(new RequestFriend { playerID = boID });
        // The status of the request itself is not looked at; if it was refused, the failure shows
        // here, at Bo's reply.
        Assert.Equal(0, StatusOf(bo, new ReplyRequestFriend { playerID = adaID, allow = true }));
    }

    /// <summary>
    /// Ada does the reading, whoever owns the book. The default cursor lies beyond any time, so the
    /// page starts at the newest entry, and it holds at most ten.
    /// </summary>
    List<TGuestBook> Page(long ownerID, long cursor = long.MaxValue) =>
        ada.Request<GetGuestBook.Result>(new GetGuestBook { target_player_id = ownerID, update_at = cursor, count = 10 })
            .guest_books;

    /// <summary>
    /// Finds the character by name through Ada's server, so it also works for someone who has
    /// disconnected. The IDs come in bag order, with other items left out.
    /// </summary>
    int[] RingsOf(string name) => Server.With("Ada", player => player.Server.Characters.Find(name)!.Bag(ItemIDs.GAME_BAG)!.items
        .Select(item => item.data_id).Where(id => id is Ring or GoldenRing).ToArray());
}
