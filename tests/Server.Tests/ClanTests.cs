/*
 * Checks the life of a clan through requests of five clients: founding, applying, offices,
 * expulsion, disbanding, attendance, names and history. The constructor builds the same clan for
 * each test, and its order matters, because the way of joining changes halfway. Refusals run
 * through one theory that compares a snapshot of clans, memberships and currencies before and
 * after the request. The other tests follow one story each, moving the clock by command where a
 * waiting time has to end, and read the outcome through Own, MailOf or the units on the map.
 */
using Orvane.Formats;
using Orvane.Practice;
using static Orvane.Wire.StatusCode;

namespace Orvane.Tests;

public sealed class ClanTests : ChatServerTest
{
    /// <summary>
    /// Charter is the item that renames a clan and Dye the one that colours its name. Using Dye for
    /// a rename is one of the refused attempts.
    /// </summary>
    const int Charter = 909001, Dye = 909002;

    readonly Talker ann, bob, cy, dora, eve;
    readonly long clanID;

    /// <summary>Ann is the master of Oaks, Bob her deputy and Cyra a member. Dora has applied, Eve has not.</summary>
    public ClanTests()
    {
        ann = Join("Ann", Town);
        bob = Join("Bob", Town);
        cy = Join("Cyra", Town);
        dora = Join("Dora", Town);
        eve = Join("Eve", Town);
        // Ann needs the means to found the clan. Eve gets them too, so that her refused foundings
        // fail for the name, emblem or colour and not for want of gold.
        foreach (var rich in new[] { ann, bob, eve })
            Server.With(rich.Name, player => new Exchange(player).Give(ItemIDs.GOLD, 1000).Give(ItemIDs.RUBY, 500).Commit());
        // The spaces around the name are dropped: a stranger later reads it as "Oaks".
        clanID = ann.World.Request<CreateClanResult>(new CreateClan { name = " Oaks " }).clan!.id;
        // Bob and Cyra must join before the join type changes to REQUEST. After that the same
        // request from Dora leaves an application and no membership, though its status is SUCCESS
        // as well.
        Succeed(bob, new JoinClan { id = clanID });
        Succeed(cy, new JoinClan { id = clanID });
        Succeed(ann, new SetClanRole { playerID = bob.ID, role = ClanRole.SUB_MASTER });
        Succeed(ann, new ChangeClanJoinType { joinType = ClanJoinType.REQUEST });
        Succeed(dora, new JoinClan { id = clanID });
    }

    /// <summary>
    /// Each row names an attempt and the status it must get. A new row needs its own arm in the
    /// switch, because the last arm takes any text not listed there, as it does for "base as a
    /// stranger".
    /// </summary>
    [Theory]
    [InlineData("found a second", ALREADY_JOIN_CLAN)]
    [InlineData("found under a taken name", ALREADY_EXIST_NAME)]
    [InlineData("found under one letter", ClanStatus.NameLength)]
    [InlineData("found under markup", NAME_CONTAINS_WRONG_CHARACTER)]
    [InlineData("found with a locked emblem", ClanStatus.MarkIsLocked)]
    [InlineData("found with a made-up colour", NOT_FOUND_GAME_DATA)]
    [InlineData("found without gold", NOT_ENOUGH_GAME_MONEY)]
    [InlineData("apply twice", ClanStatus.AlreadyApplied)]
    [InlineData("withdraw without applying", ClanStatus.NoApplication)]
    [InlineData("admit as a member", ClanStatus.OnlyOfficers)]
    [InlineData("admit as a stranger", NOT_JOINED_CLAN)]
    [InlineData("admit one who did not apply", ClanStatus.NoApplication)]
    [InlineData("refuse as a member", ClanStatus.OnlyOfficers)]
    [InlineData("notice as a member", ClanStatus.OnlyOfficers)]
    [InlineData("introduction too long", BAD_REQUEST)]
    [InlineData("appoint as deputy", ClanStatus.OnlyMaster)]
    [InlineData("appoint a stranger", ClanStatus.NotAMember)]
    [InlineData("appoint oneself", BAD_REQUEST)]
    [InlineData("appoint to a made-up role", BAD_REQUEST)]
    [InlineData("expel as deputy", ClanStatus.OnlyMaster)]
    [InlineData("expel a stranger", ClanStatus.NotAMember)]
    [InlineData("leave as master", ClanStatus.MasterCannotLeave)]
    [InlineData("join type as deputy", ClanStatus.OnlyMaster)]
    [InlineData("made-up join type", BAD_REQUEST)]
    [InlineData("emblem as deputy", ClanStatus.OnlyMaster)]
    [InlineData("emblem without capital", NOT_ENOUGH_CLAN_CAPITAL)]
    [InlineData("rename as deputy", ClanStatus.OnlyMaster)]
    [InlineData("rename with a dye", NOT_BUYABLE)]
    [InlineData("rainbow for a plain dye", NOT_BUYABLE)]
    [InlineData("disband as deputy", ClanStatus.OnlyMaster)]
    [InlineData("disband unannounced", BAD_REQUEST)]
    [InlineData("history as a stranger", NOT_JOINED_CLAN)]
    [InlineData("base as a stranger", NOT_JOINED_CLAN)]
    public void WhatMayNotBeDoneIsRefusedAndChangesNothing(string attempt, int refusal)
    {
        // Shared by the two emblem attempts, which differ in the sender: Bob lacks the office,
        // while Ann has it but the young clan lacks the capital. Other arms pin finer rules: "E "
        // has two characters but counts as one letter, "OAKS" clashes with "Oaks", and a list with
        // Dora and Eve is refused as a whole although Dora did apply.
        var mark = new ChangeClanEmblem { emblem_id = 2, emblem_color_id = 2, flag_id = 2, flag_color_id = 2 };
        (Talker who, IExtensible request) = attempt switch
        {
            "found a second" => (ann, new CreateClan { name = "Elms" }),
            "found under a taken name" => (eve, new CreateClan { name = "OAKS" }),
            "found under one letter" => (eve, new CreateClan { name = "E " }),
            "found under markup" => (eve, new CreateClan { name = "<b>Elm" }),
            "found with a locked emblem" => (eve, new CreateClan { name = "Elms", emblem_id = 6 }),
            "found with a made-up colour" => (eve, new CreateClan { name = "Elms", flag_color = 1 }),
            "found without gold" => (Penniless(eve), new CreateClan { name = "Elms" }),
            "apply twice" => (dora, new JoinClan { id = clanID }),
            "withdraw without applying" => (eve, new CancelJoinClan { id = clanID }),
            "admit as a member" => (cy, new AllowJoinClan { playerID = { dora.ID } }),
            "admit as a stranger" => (dora, new AllowJoinClan { playerID = { dora.ID } }),
            "admit one who did not apply" => (ann, new AllowJoinClan { playerID = { dora.ID, eve.ID } }),
            "refuse as a member" => (cy, new DisallowJoinClan { playerID = { dora.ID } }),
            "notice as a member" => (cy, new ChangeClanNotice { text = "Mine now" }),
            "introduction too long" => (bob, new ChangeClanDesc { text = new('a', 31) }),
            "appoint as deputy" => (bob, new SetClanRole { playerID = cy.ID, role = ClanRole.FIRST_GRADE }),
            "appoint a stranger" => (ann, new SetClanRole { playerID = eve.ID, role = ClanRole.MASTER }),
            "appoint oneself" => (ann, new SetClanRole { playerID = ann.ID, role = ClanRole.NORMAL }),
            "appoint to a made-up role" => (ann, new SetClanRole { playerID = cy.ID, role = 5000 }),
            "expel as deputy" => (bob, new BanClanMember { playerID = cy.ID }),
            "expel a stranger" => (ann, new BanClanMember { playerID = eve.ID }),
            "leave as master" => (ann, new LeaveClan()),
            "join type as deputy" => (bob, new ChangeClanJoinType()),
            "made-up join type" => (ann, new ChangeClanJoinType { joinType = 3 }),
            "emblem as deputy" => (bob, mark),
            "emblem without capital" => (ann, mark),
            "rename as deputy" => (bob, new BuyChangeClanName { itemID = Charter, name = "Elms" }),
            "rename with a dye" => (ann, new BuyChangeClanName { itemID = Dye, name = "Elms" }),
            "rainbow for a plain dye" => (ann, new BuyChangeClanNameColor { itemID = Dye, color = 0xFE123456 }),
            "disband as deputy" => (bob, new DestroyClan { reserve = true }),
            "disband unannounced" => (ann, new DestroyClan()),
            "history as a stranger" => (eve, new GetClanHistories { clanID = clanID, count = 20 }),
            _ => (eve, (IExtensible)new JoinClanBase()),
        };
        // Taken after the switch, because Penniless empties Eve's purse while the request is
        // chosen. A snapshot taken earlier would count that as a change made by the request.
        string before = Everything();

        Assert.Equal(refusal, StatusOf(who.World, request));
        Assert.Equal(before, Everything());
    }

    [Fact]
    public void OnlyMembersReadTheNoticeAndOnlyOfficersTheApplications()
    {
        Succeed(bob, new ChangeClanNotice { text = "The key is under the mat" });

        // Eve is no member, so she gets the clan with an empty notice and no private part. Cyra, a
        // plain member, reads the notice but finds the list of applications empty.
        var seen = eve.World.Request<GetClanInfo.Result>(new GetClanInfo { id = clanID }).clan!;
        Assert.Equal(("Oaks", "", null), (seen.name, seen.notice, seen.@private));
        Assert.Equal("The key is under the mat", Own(cy).clan!.notice);
        Assert.Empty(Own(cy).joinRequests);
        Assert.Equal(dora.ID, Own(bob).joinRequests.Single().id);
    }

    [Fact]
    public void EachOfficeHasOneHolder()
    {
        // Handing over the mastership changes two members at once. The reply names the new master
        // first, then Ann, who drops to NORMAL and doesn't take Bob's old office.
        var handOver = ann.World.Request<SetClanRoleResult>(new SetClanRole { playerID = bob.ID, role = ClanRole.MASTER });
        Assert.Equal([(bob.ID, ClanRole.MASTER), (ann.ID, ClanRole.NORMAL)],
            handOver.infos.Select(info => (info.player_id, info.role)));
        // Bob's rise leaves the deputy's office empty, which shows as ID 0.
        Assert.Equal((bob.ID, 0), (Own(ann).clan!.master_id, Own(ann).clan!.sub_master_id));

        Succeed(bob, new SetClanRole { playerID = ann.ID, role = ClanRole.SUB_MASTER });
        // Cyra's appointment takes the office from Ann without a request of its own, so Ann's next
        // notice is refused.
        Succeed(bob, new SetClanRole { playerID = cy.ID, role = ClanRole.SUB_MASTER });
        Assert.Equal(ClanStatus.OnlyOfficers, StatusOf(ann.World, new ChangeClanNotice()));
    }

    [Fact]
    public void AnExpelledMemberLosesChatAndBaseAndMustWait()
    {
        // Read while Cyra is still a member, since she can't ask for it after the expulsion.
        long room = Own(cy).clan!.chat_room_id;
        Assert.Equal(SUCCESS, StatusOf(cy.Chat, new ChatRoomJoin { chat_room_id = room }));
        Succeed(cy, new JoinClanBase());
        // Bob stays in the base, so that the count of players can be read through his Field.
        Succeed(bob, new JoinClanBase());
        Assert.Equal(2, Server.With("Bob", player => player.Field.Players.Count));

        Succeed(ann, new BanClanMember { playerID = cy.ID });

        Assert.Equal((Town, ""), (Server.MapOf("Cyra"), Server.UnitOf("Cyra").clanName));
        Assert.NotEqual(SUCCESS, StatusOf(cy.Chat, new ChatRoomMessageListGet { chat_room_id = room }));
        // The refusal says more than its status: that she was forced out, and until when she must
        // wait. The wait also holds against an invitation, even from the master.
        var refusal = cy.World.Request<JoinClan.Result>(new JoinClan { id = clanID });
        Assert.True(refusal is { status: ClanStatus.MustWait, leave_forced: true, until_at: > 0 });
        Assert.Equal(ClanStatus.GuestMustWait, StatusOf(ann.World, new InviteClan { name = "Cyra" }));
        Server.Command("Ann", "//clock 1h");
        // The clan still takes applications, so SUCCESS here means that Cyra may apply again, not
        // that she is back in.
        Succeed(cy, new JoinClan { id = clanID });
    }

    [Fact]
    public void OnlyAnOfficersInvitationSparesTheApplication()
    {
        // The name is found in any case, as "eve" shows. A plain member's invitation is accepted
        // but opens nothing: Eve's request gets no clan back and becomes an application.
        Succeed(cy, new InviteClan { name = "eve" });
        Assert.Null(eve.World.Request<JoinClan.Result>(new JoinClan { id = clanID }).clan);

        // Now the same request lets her in, although her application is still open; without the
        // invitation a second request would be AlreadyApplied.
        Succeed(bob, new InviteClan { name = "Eve" });
        Assert.NotNull(eve.World.Request<JoinClan.Result>(new JoinClan { id = clanID }).clan);
        // Joining also clears Eve's application, which leaves Dora's alone on the list.
        Assert.Equal(dora.ID, Own(ann).joinRequests.Single().id);
    }

    [Fact]
    public void ARefusedApplicantMayAskAgainAfterAWhile()
    {
        // Searches as Dora, because the flags on a listed clan describe the one who asks.
        TClanStub Listed() => dora.World.Request<SearchClans.Result>(new SearchClans { keyword = "oaks" }).clans.Single();
        Assert.True(Listed() is { alreadyApplied: true, disallowed: false });

        Succeed(bob, new DisallowJoinClan { playerID = { dora.ID } });
        Assert.True(Listed() is { alreadyApplied: false, disallowed: true, untilAt: > 0 });
        Assert.Equal(ClanStatus.WasRefused, StatusOf(dora.World, new JoinClan { id = clanID }));

        Server.Command("Ann", "//clock 2h");
        Succeed(dora, new JoinClan { id = clanID });
    }

    [Fact]
    public void AScheduledEndCanBeCalledOffAndElseComes()
    {
        Succeed(ann, new DestroyClan { reserve = true });
        Succeed(ann, new DestroyClan { cancel = true });
        // Calling the end off starts a waiting time of its own, and 73 hours are enough to pass
        // it.
        Assert.Equal(ClanStatus.EndWasJustCancelled, StatusOf(ann.World, new DestroyClan { reserve = true }));
        Server.Command("Ann", "//clock 73h");
        Pass(2);
        // This success proves two things: the cancelled end did not come during the first 73
        // hours, and a new one may be announced. The second 73 hours then bring it.
        Succeed(ann, new DestroyClan { reserve = true });
        Server.Command("Ann", "//clock 73h");
        Pass(2);

        Assert.Equal(NOT_JOINED_CLAN, Own(cy).status);
        // Dora's open application must go with the clan.
        Assert.Empty(dora.World.Request<GetAppliedClanList.Result>(new GetAppliedClanList()).clans);
    }

    [Fact]
    public void SigningInCountsOnceADayAndTheWeekPaysRolesAndRank()
    {
        Succeed(bob, new ClanAttendance());
        Assert.Equal(ClanStatus.AlreadyAttended, StatusOf(bob.World, new ClanAttendance()));
        Assert.True(Own(cy).clan is { today_attendance: 1, week_exp: > 0, week_score: > 0 });

        // Moves the clock into another week; the Pass after it gives the server time to settle the
        // old one.
        Server.Command("Ann", "//clock week");
        Pass(1);

        // The week's figures start again at zero, while the lasting experience stays and the
        // capital has grown to 3000.
        Assert.True(Own(cy).clan is { today_attendance: 0, week_exp: 0, week_score: 0, exp: > 0, game_money: 3000 });
        Assert.Contains("Mail_Clan_Role", MailOf(bob));
        // Bob is paid for his office, Cyra is not. Distinct allows for several ranking mails, so
        // their number is not checked.
        Assert.Equal(["Mail_Clan_Ranking"], MailOf(cy).Where(text => text.StartsWith("Mail_Clan")).Distinct());
    }

    [Fact]
    public void ABoughtNameShowsOnEveryMember()
    {
        var reply = ann.World.Request<BuyCashItem.Result>(new BuyChangeClanName { itemID = Charter, name = "Elms" });
        Succeed(ann, new BuyChangeClanNameColor { itemID = Dye, color = 0xFF808080 });

        // The new name must already be in the reply to the buyer. Cyra's unit then shows that
        // members who sent nothing are changed too.
        Assert.Equal("Elms", reply.player!.@public!.clanName);
        Assert.True(Server.UnitOf("Cyra") is { clanName: "Elms", clanNameColor: 0xFF808080 });
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheHistorysPagesAreNotShiftedByNewEntries(bool isOldestFirst)
    {
        // Writes an entry straight into the clan's history, with the value as its mark.
        void Note(int value) => Server.With(
            "Ann", player => player.Clan!.Note(Constants.ClanHistoryType.CLAN_ARCHIEVE_LEVEL, value: value));
        for (int value = 1; value <= 7; value++)
            Note(value);

        List<long> seen = [];
        // A page of 3 outruns the one entry added after each page. With a page of 1, reading
        // oldest first would never reach the end.
        var request = new GetClanHistories { clanID = clanID, type = 1, count = 3, sortASC = isOldestFirst };
        // The loop tests at its foot because 0 stands both for the first page, as in the fresh
        // request, and for the end.
        do
        {
            var page = ann.World.Request<GetClanHistories.Result>(request);
            seen.AddRange(page.histories.Select(entry => entry.param1));
            request.startIndex = page.nextIndex;
            // A new entry between two pages would shift them if they were counted by position.
            // Newest first, the pages must still be 7 6 5, then 4 3 2, then 1 0.
            Note(-1);
        }
        while (request.startIndex > 0);

        // The 0 is an entry that was there before the first Note. The entries of -1 are filtered
        // out, since reading oldest first runs into them.
        Assert.Equal(isOldestFirst ? [0, 1, 2, 3, 4, 5, 6, 7] : [7, 6, 5, 4, 3, 2, 1, 0], seen.Where(value => value >= 0));
    }

    /// <summary>
    /// Checks the status alone, so a join that ends as an application passes too.
    /// </summary>
    void Succeed(Talker who, IExtensible request) => Assert.Equal(SUCCESS, StatusOf(who.World, request));

    static GetClanResult Own(Talker member) => member.World.Request<GetClanResult>(new GetClan());

    List<string> MailOf(Talker who) =>
        Server.With(who.Name, player => player.State<Mailbox>().Mails.ConvertAll(mail => mail.text));

    /// <summary>
    /// Writes the gold directly into the record and hands back the same client, so that it fits
    /// inside an arm of the switch and runs for that attempt alone.
    /// </summary>
    Talker Penniless(Talker who)
    {
        Server.With(who.Name, player => player.Record.currency!.gold = 0);
        return who;
    }

    /// <summary>
    /// Covers the clans and each character's membership and currency, but no mail or items. Value
    /// tuples keep their items in fields, which the serializer skips by default, so the options
    /// must include fields for the comparison to mean anything.
    /// </summary>
    string Everything() => Server.With("Ann", player => System.Text.Json.JsonSerializer.Serialize(
        (player.Server.Clans, player.Server.Characters.All.Select(one => (one.Record.clan, one.Record.currency))),
        SaveFormat.Options));
}
