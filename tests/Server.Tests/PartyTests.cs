/*
 * Checks what a party allows, with one scripted client per character. The constructor enters five
 * of them, lets Ada create a party with a password and admits Bea, so a test starts from the
 * roster "Ada* Bea". Tests act through requests, let time run with Pass, and compare the server's
 * view, read through Party and Roster, with what the clients were told, read through Latest. The
 * Refusals table drives one theory, and its entries take the running test because character and
 * party ids are not known before.
 */
namespace Orvane.Tests;

/// <summary>Ada leads a private party from level 10 with Bea. Cai and Dov have none, and Nell has no job.</summary>
public sealed class PartyTests : ServerTest
{
    const string Secret = "4821";

    /// <summary>
    /// Several cases lie just beyond what is allowed: a minimum level of 21 for Cai at level 20, a
    /// fifth place, or a single place for two members. Dov, at level 5, sends the right password
    /// and still falls short of the party's minimum of 10.
    /// </summary>
    static readonly Dictionary<string, (string Who, Func<PartyTests, IExtensible> Request, int Status)> Refusals = new()
    {
        ["a novice's party"] = ("Nell", _ => Creation(), StatusCode.NOT_JOIN_GROUP_NOVICE),
        ["a second party"] = ("Bea", _ => Creation(), PartyStatus.AlreadyInParty),
        ["markup in the name"] =
            ("Cai", _ => Creation(party => party.name = "<b>x"), StatusCode.PARTY_NAME_CONTAINS_BAD_CHARACTER),
        ["five places"] = ("Cai", _ => Creation(party => party.max_player_count = 5), StatusCode.INVALID_PARTY_COUNT),
        ["above one's level"] = ("Cai", _ => Creation(party => party.min_level = 21), StatusCode.BAD_REQUEST),
        ["another's clan"] = ("Cai", _ => Creation(party => party.clan_id = 9), StatusCode.BAD_REQUEST),
        ["no such map"] = ("Cai", _ => Creation(party => party.objective_map_id = 77), StatusCode.BAD_REQUEST),
        ["a member edits"] = ("Bea", _ => Edit(places: 4), StatusCode.ONLY_PARTY_MASTER),
        ["fewer places than members"] = ("Ada", _ => Edit(places: 1), StatusCode.INVALID_PARTY_COUNT),
        ["a member invites"] = ("Bea", _ => new InviteParty { playerName = "Cai" }, StatusCode.ONLY_PARTY_MASTER),
        ["a member kicks"] = ("Bea", test => new RequestKickParty { playerID = test.IDOf("Ada") }, StatusCode.ONLY_PARTY_MASTER),
        ["a member takes the lead"] =
            ("Bea", test => new HandOverPartyMaster { targetID = test.IDOf("Bea") }, StatusCode.ONLY_PARTY_MASTER),
        ["a member calls"] = ("Bea", _ => new CallPartyPlayersToMaster(), StatusCode.ONLY_PARTY_MASTER),
        ["a member starts matching"] = ("Bea", _ => Matching(), StatusCode.ONLY_PARTY_MASTER),
        ["a stranger gets the lead"] =
            ("Ada", test => new HandOverPartyMaster { targetID = test.IDOf("Cai") }, StatusCode.BAD_REQUEST),
        ["a stranger is kicked"] = ("Ada", test => new RequestKickParty { playerID = test.IDOf("Cai") }, StatusCode.BAD_REQUEST),
        ["a vote that nobody called"] =
            ("Bea", test => new ReplyKickParty { playerID = test.IDOf("Ada"), accept = true }, PartyStatus.NoLongerOpen),
        ["no invitation"] = ("Cai", test => new PartyJoin { partyID = test.partyID, invited = true }, PartyStatus.NoLongerOpen),
        ["no password"] = ("Cai", test => new PartyJoin { partyID = test.partyID }, StatusCode.PASSWORD_NEEDED),
        ["a wrong password"] =
            ("Cai", test => new PartyJoin { partyID = test.partyID, secret = "0000" }, StatusCode.PASSWORD_ERROR),
        ["too low"] = ("Dov", test => new PartyJoin { partyID = test.partyID, secret = Secret }, StatusCode.LOW_LEVEL),
        ["one who did not ask"] =
            ("Ada", test => new AcceptJoinParty { party_id = test.partyID, player_id = test.IDOf("Cai") },
                PartyStatus.NoLongerOpen),
        ["nobody is invited"] = ("Ada", _ => new InviteParty { playerName = "Zed" }, PartyStatus.NobodyOfThatName),
        ["a member is invited"] =
            ("Ada", _ => new InviteParty { playerName = "Bea" }, StatusCode.CANNOT_START_MATCHING_BY_ALREADY_IN_PARTY_TARGET),
        ["leaving no party"] = ("Cai", _ => new PartyLeave(), PartyStatus.NotInParty),
    };

    readonly Dictionary<string, ScriptedClient> clients = [];
    readonly long partyID;

    /// <summary>
    /// Levels and jobs come first, as a character without a job is refused and the party asks for
    /// level 10. Nell gets neither command. Admit comes last because it needs partyID and the
    /// entered clients.
    /// </summary>
    public PartyTests()
    {
        foreach (var (name, level) in new[] { ("Ada", 20), ("Bea", 20), ("Cai", 20), ("Dov", 5) })
        {
            clients[name] = Enter(name);
            Server.Command(name, $"//level {level}");
            Server.Command(name, "//job warrior");
        }
        clients["Nell"] = Enter("Nell");
        partyID = Ada.Request<PartyCreate.Result>(Creation()).party!.id;
        Admit("Bea");
    }

    public static TheoryData<string> RefusalNames => [.. Refusals.Keys];

    ScriptedClient Ada => clients["Ada"];

    ScriptedClient Bea => clients["Bea"];

    ScriptedClient Cai => clients["Cai"];

    /// <summary>
    /// Looked up at each use, so it shows the present state. Once the party has ended there is
    /// nothing to find, and Server.Parties.All has to be read instead.
    /// </summary>
    Party Party => Server.Parties.Find(partyID)!;

    /// <summary>
    /// Names stand in member order with a star after the master, so one string checks membership,
    /// order and lead.
    /// </summary>
    string Roster => string.Join(' ', Party.Members.Select(member => member.Name + (member == Party.Master ? "*" : "")));

    [Theory]
    [MemberData(nameof(RefusalNames))]
    public void WhatMayNotBeDoneIsRefusedAndChangesNothing(string name)
    {
        var (who, request, status) = Refusals[name];
        // Encoded bytes are a copy that later changes to the live settings cannot touch.
        byte[] before = WireCodec.Encode(Party.Settings);

        Assert.Equal(status, StatusOf(clients[who], request(this)));

        Assert.Equal(("Ada* Bea", 1), (Roster, Server.Parties.All.Count));
        Assert.Equal(before, WireCodec.Encode(Party.Settings));
    }

    [Fact]
    public void ThePasswordReachesMembersOnlyAndTheMasterStillDecides()
    {
        Assert.Equal(Secret, Bea.Take<PartyJoined>().party!.secret);
        Assert.Empty(Cai.Request<PartySearch.Result>(new PartySearch()).party);

        // The right password is not enough: the reply holds no party, Cai stays outside, and Ada
        // gets an alert that she answers with AcceptJoinParty.
        Assert.Null(Cai.Request<PartyJoin.Result>(new PartyJoin { partyID = partyID, secret = Secret }).party);
        Assert.Equal("Ada* Bea", Roster);
        Assert.Equal(AlertType.REQUEST_JOIN_PARTY, Ada.Take<Alert>().type);
        Assert.Equal(StatusCode.SUCCESS, StatusOf(Ada, new AcceptJoinParty { party_id = partyID, player_id = IDOf("Cai") }));
        Assert.Equal(("Ada* Bea Cai", partyID), (Roster, Server.UnitOf("Cai").partyID));
    }

    [Fact]
    public void AnInvitationRunsOutAndIsNotSentToWhoWantsNone()
    {
        Assert.Equal(StatusCode.SUCCESS, StatusOf(Ada, new InviteParty { playerName = "Cai" }));
        Pass(14, step: 1);
        Assert.Equal(PartyStatus.NoLongerOpen, StatusOf(Cai, new PartyJoin { partyID = partyID, invited = true }));

        Cai.Send(new ToggleOption { key = "inviteParty", value = false });
        // Send gives no status back, so a moment is played for the server to take in the option
        // before Ada invites again.
        Pass(0.1);
        Assert.Equal(PartyStatus.TakesNoInvitations, StatusOf(Ada, new InviteParty { playerName = "Cai" }));
    }

    /// <summary>
    /// With null Bea stays silent: the vote runs out and Cai remains, just as after a no.
    /// </summary>
    [Theory]
    [InlineData(true, "Ada* Bea")]
    [InlineData(false, "Ada* Bea Cai")]
    [InlineData(null, "Ada* Bea Cai")]
    public void TheOthersVoteOnARemoval(bool? answer, string roster)
    {
        // A third member is needed for a vote, since in a party of two the master's request
        // removes at once.
        Admit("Cai");
        var vote = new ReplyKickParty { playerID = IDOf("Cai"), accept = answer == true };
        Assert.Equal(StatusCode.SUCCESS, StatusOf(Ada, new RequestKickParty { playerID = vote.playerID }));
        // A running vote blocks another, even about a different member. Ada's request counts as
        // her own vote, hence ALREADY_DONE, and the member concerned may not vote.
        Assert.Equal(PartyStatus.VoteIsRunning, StatusOf(Ada, new RequestKickParty { playerID = IDOf("Bea") }));
        Assert.Equal((StatusCode.ALREADY_DONE, StatusCode.BAD_REQUEST), (StatusOf(Ada, vote), StatusOf(Cai, vote)));

        if (answer != null)
            Bea.Send(vote);
        // An unanswered vote needs up to 14 seconds to lapse, while Bea's answer settles it within
        // half a second.
        Pass(answer == null ? 14 : 0.5, step: 0.5);

        Assert.Equal((roster, false), (Roster, Latest(Bea).is_voting));
        Assert.Equal(answer == true, Cai.Inbox.Exists(record => record is PartyLeaved { status: StatusCode.SUCCESS_BAN_PARTY }));
    }

    [Fact]
    public void InAPartyOfTwoNobodyVotesAndTheLastToLeaveEndsIt()
    {
        Assert.Equal(StatusCode.SUCCESS, StatusOf(Ada, new RequestKickParty { playerID = IDOf("Bea") }));
        Assert.Equal(("Ada*", 0), (Roster, Server.UnitOf("Bea").partyID));
        Assert.Equal(StatusCode.SUCCESS, StatusOf(Ada, new PartyLeave()));
        Assert.Empty(Server.Parties.All);
    }

    [Fact]
    public void BothSeeTheSamePartyThroughTravelDeathAndALostConnection()
    {
        Server.Teleport("Ada", Meadow);
        // The blow is as strong as Bea's remaining HP, so it kills at whatever level she has.
        Server.With("Bea", bea => bea.Hurt(null, new Blow((int)bea.HP, 0), 0));
        Pass(0.5);
        Assert.Equal(WireCodec.Encode(Latest(Ada)), WireCodec.Encode(Latest(Bea)));
        Assert.Equal((Meadow, true), (Latest(Bea).players[0].party!.map_id, Latest(Ada).players[1].party!.is_dead));

        Ada.Dispose();
        Pass(1);
        Assert.False(Latest(Bea).players[0].party!.isOnline);
        // A second after the loss Ada was shown as offline. After 62 seconds the lead has passed
        // to Bea, while Ada's place in the party is kept for her return.
        Pass(61, step: 1);
        Assert.Equal("Ada Bea*", Roster);

        var back = Connect("Ada");
        back.LogIn();
        Pass(0.5);
        Assert.Equal(partyID, back.Me!.partyID);
        Assert.Equal(WireCodec.Encode(Latest(Bea)), WireCodec.Encode(Latest(back)));
    }

    [Fact]
    public void CandidatesAreThoseWhoCouldJoin()
    {
        Server.Teleport("Dov", Meadow);
        Server.With("Ada", ada => FriendList.Join(ada.Character, Server.Characters.Find("Dov")!));

        // Dov is on another map but a friend of Ada, and so appears in tab 1 and not in tab 0.
        // Bea, already a member, and Nell, who has no job, appear in neither. Tab 2 has nobody,
        // which joins to an empty string.
        Assert.Equal(["Cai", "Dov", ""], Enumerable.Range(0, 3).Select(tab => string.Join(' ',
            Ada.Request<SearchPlayersForParty.Result>(new SearchPlayersForParty { type = tab })
                .players.Select(one => one.name))));
    }

    [Fact]
    public void OnlyACallOpensTheWayToTheMaster()
    {
        Server.Teleport("Ada", Meadow);
        // Built after the teleport, because it takes the id of the field where Ada now stands. The
        // same request is refused before the call and accepted after it.
        var journey = new RequestJoinRoom { id = Party.Master.Player!.Field.ID, target_player_id = IDOf("Ada") };
        Assert.False(StatusCode.IsSuccess(StatusOf(Bea, journey)));

        StatusOf(Ada, new CallPartyPlayersToMaster());
        // The tuple is evaluated from left to right, so Bea has travelled before her map is read.
        Assert.Equal((StatusCode.SUCCESS, Meadow), (StatusOf(Bea, journey), Server.MapOf("Bea")));
    }

    [Fact]
    public void TheMasterAdvertisesForGoldOnceAMinute()
    {
        Server.Command("Ada", "//gold 5000");
        long gold = 0;
        Server.With("Ada", ada => gold = ada.CountOf(ItemIDs.GOLD));
        Assert.Equal(StatusCode.ONLY_PARTY_MASTER, Bea.Request<BuyCashItem.Result>(new BuyAdvertiseParty()).status);
        Assert.Equal(StatusCode.SUCCESS, Ada.Request<BuyCashItem.Result>(new BuyAdvertiseParty()).status);
        Pass(20, step: 1);

        var again = Ada.Request<BuyCashItem.Result>(new BuyAdvertiseParty());

        // Of 60 seconds 20 have passed, so param1 tells the remaining 40,000 milliseconds. The 500
        // gold were taken once; the refused second try cost Ada nothing.
        Assert.Equal((StatusCode.PARTY_ADVERTISE_COOLTIME, 40_000), (again.status, again.param1));
        Server.With("Ada", ada => Assert.Equal(gold - 500, ada.CountOf(ItemIDs.GOLD)));
    }

    [Fact]
    public void MatchingBringsInWhoWaitsForTheSameMapAndEndsWhenAMemberLeaves()
    {
        StatusOf(Ada, Matching());
        StatusOf(Cai, Matching());
        Pass(1.5);
        Assert.Equal(("Ada* Bea Cai", PartyState.MATCHING), (Roster, Latest(Bea).party_state));
        Assert.All(Party.Players, member => Assert.True(member.Record.@private!.wait_matching));

        StatusOf(Ada, new PartyLeave());
        Pass(0.5);

        // Ada's leaving ends the search for those who remain, but Cai, whom the search brought in,
        // stays a member.
        Assert.Equal(("Bea* Cai", PartyState.NORMAL), (Roster, Latest(Bea).party_state));
        Assert.DoesNotContain(Server.World.Players, player => player.Record.@private!.wait_matching);
    }

    /// <summary>
    /// Starts from valid settings and lets edit change a field, so that a refusal can be traced to
    /// that change.
    /// </summary>
    static PartyCreate Creation(Action<TParty>? edit = null)
    {
        var party = new TParty { name = "Merry Otters", min_level = 10, max_player_count = 4, secret = Secret };
        edit?.Invoke(party);
        return new() { party = party };
    }

    static PartyEdit Edit(int places) => new() { name = "Ours", min_level = 1, max_player_count = places };

    static StartPartyMatching Matching() => new() { mode = 1, mapID = Barrow };

    /// <summary>
    /// Takes the newest update this client has received, and throws if there has been none.
    /// </summary>
    static TParty Latest(ScriptedClient client) => client.Inbox.OfType<PartyUpdated>().Last().party!;

    long IDOf(string name) => Server.Characters.Find(name)!.ID;

    /// <summary>
    /// The invitation must come before the join: invited = true is refused without one, and with
    /// one it spares the password and the master's consent.
    /// </summary>
    void Admit(string name)
    {
        Assert.Equal(StatusCode.SUCCESS, StatusOf(Ada, new InviteParty { playerID = IDOf(name) }));
        Assert.Equal(StatusCode.SUCCESS, StatusOf(clients[name], new PartyJoin { partyID = partyID, invited = true }));
    }
}
