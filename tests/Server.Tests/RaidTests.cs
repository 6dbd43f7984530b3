/*
 * Plays raids through two scripted clients, from entry, votes and matching to rewards, penalties
 * and the way out. The constructor prepares a server with bots and two warriors, and a test then
 * calls Gather for a party formed directly on the server, Match for one filled by matchmaking, or
 * Begin to enter and wait until play starts. Requests go through the clients and are judged by
 * their status, while Server.With and the slash commands read or change the world behind them.
 * Waits are calls of Pass, so the order of requests and waits is part of what each test checks.
 */
using static Orvane.ItemIDs;
using static Orvane.Wire.StatusCode;
using PartyVoteType = Orvane.Constants.PartyVoteType;

namespace Orvane.Tests;

/// <summary>Ada leads Bea. Both are of level 20, and Ada's clan is young.</summary>
public sealed class RaidTests : ServerTest
{
    /// <summary>
    /// Mere and HardMere are entered in party mode, Hollow and HardHollow in clan mode. Crossing
    /// them is a refusal case of its own: Hollow asked for in party mode gives NOT_EXIST_ROOM.
    /// </summary>
    const int PartyMode = Raid.PartyMode, ClanMode = Raid.ClanMode, Mere = 6101, HardMere = 6102, Hollow = 6301, HardHollow = 6302;
    const int Shell = 25111;

    readonly ScriptedClient ada, bea;

    public RaidTests()
    {
        // Match has a single human seeker, so without bots nobody would fill the other three of
        // the four seats.
        Replace(Options with { HasBots = true });
        Switches.AreMonstersPeaceful = true;
        ada = Enter("Ada");
        bea = Enter("Bea");
        foreach (string name in new[] { "Ada", "Bea" })
        {
            // Level 20 is enough for Mere and too low for HardMere. The refusal cases rest on that
            // gap, as does the one that lowers Bea to level 3.
            Server.Command(name, "//level 20");
            Server.Command(name, "//job warrior");
        }
        // Bea is left out of the clan, which makes her the stranger when a clan's raid is put to
        // the vote.
        Server.With("Ada", player => Server.Clans.Found(player.Character, new TClan { name = "Oaks" }));
    }

    /// <summary>
    /// The key does more than label a case: ARefusalSaysWhyAndCostsNothing chooses its preparation
    /// by the same text, partly by how it begins. A renamed key can therefore lose its set-up and
    /// be refused for another reason.
    /// </summary>
    static Dictionary<string, (IExtensible Request, int Status)> Refusals { get; } = new()
    {
        ["a field"] = (Entry(PartyMode, Meadow), NOT_EXIST_ROOM),
        ["a clan's raid as a party's"] = (Entry(PartyMode, Hollow), NOT_EXIST_ROOM),
        ["too hard"] = (Entry(PartyMode, HardMere), LOW_LEVEL_TO_ENTER),
        ["dead"] = (Entry(PartyMode, Mere), UNIT_DEAD),
        ["from inside"] = (Entry(PartyMode, Mere), CANNOT_USE_HERE),
        ["without a clan"] = (Entry(ClanMode, Hollow), NOT_JOINED_CLAN),
        ["for greater clans"] = (Entry(ClanMode, HardHollow), RaidStatus.ClanLevelTooLow),
        ["a member proposes"] = (Proposal(PartyMode, Mere), ONLY_PARTY_MASTER),
        ["a vote without a party"] = (Proposal(PartyMode, Mere), PartyStatus.NotInParty),
        ["a vote on a house"] = (Proposal(mode: 2, Mere), BAD_REQUEST),
        ["a vote on nothing"] = (Proposal(PartyMode, long.MaxValue), NOT_EXIST_ROOM),
        ["with an absent member"] = (Proposal(PartyMode, Mere), PartyStatus.MemberIsOffline),
        ["with a weak member"] = (Proposal(PartyMode, Mere), RaidStatus.MemberCannotEnter),
        ["with a stranger to the clan"] = (Proposal(ClanMode, Hollow), RaidStatus.MemberCannotEnter),
        ["an answer to no vote"] = (Reply(agrees: true), PartyStatus.NoLongerOpen),
        ["a match while barred"] = (new StartPartyMatching { mode = PartyMode, mapID = Mere }, RaidStatus.Barred),
        ["a match for a clan's raid"] = (new StartPartyMatching { mode = ClanMode, mapID = Hollow }, BAD_REQUEST),
        ["a match that is too hard"] = (new StartPartyMatching { mode = PartyMode, mapID = HardMere }, LOW_LEVEL_TO_ENTER),
    };

    public static TheoryData<string> Troubles => [.. Refusals.Keys];

    /// <summary>
    /// Prepares the case, notes tickets and map, sends the request, and compares both again three
    /// seconds later, so that an entry which starts late in spite of the refusal is noticed too.
    /// </summary>
    [Theory]
    [MemberData(nameof(Troubles))]
    public void ARefusalSaysWhyAndCostsNothing(string trouble)
    {
        switch (trouble)
        {
            case "dead":
                Server.Command("Ada", "//hurt");
                break;
            case "from inside":
                // The ticket that this first entry may cost is gone before the tickets are counted
                // below, so it does not disturb the comparison.
                StatusOf(ada, Entry(PartyMode, Mere));
                break;
            case "without a clan":
                Server.With("Ada", player => player.Clan?.Remove(player.Character));
                break;
            case "for greater clans":
                // Raises Ada's own level out of the way, so that the level of her clan is what
                // decides.
                Server.Command("Ada", "//level 45");
                break;
            case "a match while barred":
                Server.With("Ada", player => Desertion.Punish(player));
                break;
            // The space after "with" matters: "without a clan" needs no party and has its own case
            // above. The cases that reach this one are the absent member, the weak member, the
            // stranger to the clan and the member who proposes.
            case var party when party.StartsWith("with ", StringComparison.Ordinal) || party.StartsWith("a member", StringComparison.Ordinal):
                Gather();
                break;
        }
        // This and the next two steps come after Gather, because Bea has to be in the party before
        // she goes offline, loses levels or takes over the lead.
        if (trouble == "with an absent member")
            bea.Dispose();
        if (trouble == "with a weak member")
            Server.Command("Bea", "//level 3");
        // The last member is Bea, since Gather adds her after Ada. Ada then proposes as a plain
        // member.
        if (trouble == "a member proposes")
            Server.With("Ada", player => player.Party!.HandOver(player.Party!.Members.Last()));
        // Lets the preparation take effect before the map is noted; in "from inside", Ada has to
        // have arrived on Mere by then.
        Pass(0.2);
        // Adding both kinds of ticket lets one comparison serve party raids and clan raids alike.
        long tickets = CountOf("Ada", FREE_RAID_TICKET) + CountOf("Ada", FREE_CLANRAID_TICKET);
        int map = Server.MapOf("Ada");

        var (request, status) = Refusals[trouble];
        Assert.Equal(status, StatusOf(ada, request));
        Pass(3);

        Assert.Equal((tickets, map), (CountOf("Ada", FREE_RAID_TICKET) + CountOf("Ada", FREE_CLANRAID_TICKET), Server.MapOf("Ada")));
    }

    /// <summary>
    /// The three values stand for Bea agreeing, declining and never answering. Only the first may
    /// move both players to Mere, take one ticket from each and set party_mode; after the other
    /// two, both stand in Town with their tickets and party_mode is 0.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    [InlineData(null)]
    public void APartyEntersOnlyWhenAllAgreeAndEachPaysOnceOnThatMap(bool? answer)
    {
        Gather();
        // Bea's count serves as the starting point for Ada as well, so the test relies on both
        // beginning with the same number of free tickets.
        long free = CountOf("Bea", FREE_RAID_TICKET);
        Assert.Equal(SUCCESS, StatusOf(ada, Proposal(PartyMode, Mere)));
        Assert.Equal(PartyStatus.VoteIsRunning, StatusOf(ada, Proposal(PartyMode, Mere)));
        var question = bea.Take<WaitIntoRaid>();
        Assert.Equal((PartyMode, Mere), (question.mode, question.mapID));
        if (answer is { } agrees)
        {
            Assert.Equal(SUCCESS, StatusOf(bea, Reply(agrees)));
            // An answer cannot be turned into its opposite. Bea's first reply may already have
            // closed the vote, so the exact status of the second is left open.
            Assert.NotEqual(SUCCESS, StatusOf(bea, Reply(!agrees)));
        }
        // Without an answer the vote has to run out by itself, for which 34 seconds are allowed;
        // an answered vote is settled within 2.
        Pass(answer == null ? 34 : 2);

        bool areIn = answer == true;
        Assert.All(["Ada", "Bea"], name => Assert.Equal(areIn ? Mere : Town, Server.MapOf(name)));
        Assert.All(["Ada", "Bea"], name => Assert.Equal(areIn ? free - 1 : free, CountOf(name, FREE_RAID_TICKET)));
        Assert.Equal(areIn ? PartyMode : 0, Server.With("Ada", player => player.Party!.Settings.party_mode));
    }

    /// <summary>
    /// Cai joins after the question went out and so was never asked. The whole entry must then come
    /// to nothing: although Bea agrees, all three stay in Town and Cai keeps the tickets.
    /// </summary>
    [Fact]
    public void WhoJoinsDuringTheVoteIsNotTakenAlongUnasked()
    {
        Gather();
        Enter("Cai");
        long tickets = CountOf("Cai", FREE_RAID_TICKET);
        Server.Command("Cai", "//level 20");
        StatusOf(ada, Proposal(PartyMode, Mere));
        // Adds Cai to Ada's party directly on the server, so no invitation has to be sent and
        // answered while the vote runs.
        Server.With("Cai", player => Server.With("Ada", leader => leader.Party!).Add(player));
        StatusOf(bea, Reply(agrees: true));
        Pass(3);

        Assert.All(["Ada", "Bea", "Cai"], name => Assert.Equal(Town, Server.MapOf(name)));
        Assert.Equal(tickets, CountOf("Cai", FREE_RAID_TICKET));
    }

    /// <summary>
    /// Bea's consent has to outlive her connection: she agrees, drops out and logs in again without
    /// answering anew. Cai is the third member whose missing answer keeps the vote open in the
    /// meantime.
    /// </summary>
    [Fact]
    public void WhoComesBackDuringTheVoteHasStillAgreed()
    {
        Gather();
        var cai = Enter("Cai");
        Server.Command("Cai", "//level 20");
        Server.With("Cai", player => Server.With("Ada", leader => leader.Party!).Add(player));
        StatusOf(ada, Proposal(PartyMode, Mere));
        StatusOf(bea, Reply(agrees: true));
        bea.Dispose();
        Pass(1);
        // The new client needs no variable, because the check below asks the server where Bea is.
        new ScriptedClient(Server, "Bea").LogIn();
        Pass(1);
        StatusOf(cai, Reply(agrees: true));
        Pass(3);

        Assert.All(["Ada", "Bea", "Cai"], name => Assert.Equal(Mere, Server.MapOf(name)));
    }

    /// <summary>
    /// Once Ada has handed over the lead, the unused match must still end and clear wait_matching,
    /// but without a penalty for her. The same 62 seconds with Ada in the lead do bar her in
    /// WhoLetsACompletePartyDownIsBarredForAWhile.
    /// </summary>
    [Fact]
    public void AMatchedPartyThatDoesNotEnterStopsWaitingAlsoUnderAnotherLead()
    {
        Match();
        long heir = Server.With("Ada", player => player.Party!.Members.Last().ID);
        Assert.Equal(SUCCESS, StatusOf(ada, new HandOverPartyMaster { targetID = heir }));
        Pass(62, step: 1);

        Assert.False(Server.With("Ada", player => player.Record.@private!.wait_matching));
        Assert.Equal(0, SecondsBarred());
    }

    /// <summary>
    /// After a defeat the party votes on a retry while still inside. A single no must bring both
    /// players to Town and remove the raid within six seconds.
    /// </summary>
    [Fact]
    public void ADeclinedRetryLeadsEverybodyOutside()
    {
        Gather();
        StatusOf(ada, Proposal(PartyMode, Mere));
        StatusOf(bea, Reply(agrees: true));
        Pass(2);
        PassUntilItBegins();
        Server.Command("Ada", "//lose");

        var again = new RequestPartyVote { vote_type = PartyVoteType.RETRY_GAME, param1 = PartyMode, param2 = Mere };
        Assert.Equal(SUCCESS, StatusOf(ada, again));
        Assert.Equal(SUCCESS, StatusOf(bea, new ReplyPartyVote { voteType = PartyVoteType.RETRY_GAME, agree = false }));
        Pass(6);

        Assert.All(["Ada", "Bea"], name => Assert.Equal(Town, Server.MapOf(name)));
        Assert.Empty(Server.World.Instances<Raid>());
    }

    /// <summary>
    /// Follows a matched party from the search to its end. After Ada has left, the raid must be
    /// gone and as many bots free as before the search, so none may stay bound to the abandoned
    /// party.
    /// </summary>
    [Fact]
    public void AMatchIsFilledWithBotsWhoAgreeToEnter()
    {
        int idleBots = Server.FreeBots.Count();
        Match();
        Assert.True(Server.With("Ada", player => player.Record.@private!.wait_matching));

        // A matched party goes in on its leader's plain Entry request, with no Proposal before it;
        // the bots follow, which makes four players in the field.
        Assert.Equal(SUCCESS, StatusOf(ada, Entry(PartyMode, Mere)));
        Pass(6);
        Assert.Equal((Mere, 4), (Server.MapOf("Ada"), Server.With("Ada", player => player.Field.Players.Count)));
        Assert.False(Server.With("Ada", player => player.Record.@private!.wait_matching));

        StatusOf(ada, new PartyLeave());
        // Leaving a raid that has not been decided counts as desertion, just like calling off a
        // complete match.
        Assert.True(SecondsBarred() > 0);
        Pass(1);
        Assert.Equal(Town, Server.MapOf("Ada"));
        Assert.Empty(Server.World.Instances<Raid>());
        Assert.Equal(idleBots, Server.FreeBots.Count());
    }

    /// <summary>
    /// Both ways of wasting a complete match must lead to the same penalty and debuff, and both
    /// must wear off again.
    /// </summary>
    [Theory]
    [InlineData("calls it off")]
    [InlineData("does not enter")]
    public void WhoLetsACompletePartyDownIsBarredForAWhile(string way)
    {
        Match();
        if (way == "calls it off")
            StatusOf(ada, new CancelPartyMatching());
        else
            Pass(62, step: 1);

        // The penalty starts at no more than 180 seconds. The lower bound of 170 leaves room for
        // the part that has already run down when the 62 seconds of waiting are over.
        Assert.InRange(SecondsBarred(), 170, 180);
        Assert.True(HasMark());
        Assert.False(Server.With("Ada", player => player.Record.@private!.wait_matching));
        // One second more than the longest remainder of 180, so the penalty must have ended in
        // either case.
        Pass(181, step: 1);
        Assert.Equal(0, SecondsBarred());
        Assert.False(HasMark());

        bool HasMark() => Server.With("Ada", player => player.HasBuff(ResourceTag.RAID_DEBUFF));
    }

    [Fact]
    public void EachGateOpensWithItsWaveAndTheLastFallWins()
    {
        Begin(PartyMode, Mere);
        // Takes the last WelcomeField, because entering Town at login brought an earlier one. A
        // collideTo other than zero means that the gate is still shut.
        var walls = ada.Inbox.OfType<WelcomeField>().Last().field!.map_object_collide_to.FindAll(wall => wall.name.Contains("GATE_"));
        Assert.NotEmpty(walls);
        Assert.All(walls, wall => Assert.NotEqual(0, wall.collideTo));

        List<string> opened = [];
        // Each round first collects the gates opened since the previous one, then empties the
        // inbox and fells the next wave. The loop stops before it clears an inbox that holds the
        // result, so the result can still be taken afterwards. The limit of nine ends the test if
        // no result ever comes.
        for (int wave = 0; wave < 9 && !ada.Inbox.OfType<DungeonResult>().Any(); wave++)
        {
            opened.AddRange(ada.Inbox.OfType<MapObjectCollisionUpdated>().Select(gate => gate.name));
            ada.Inbox.Clear();
            KillAll();
            Pass(3);
        }

        // Sorting makes the order irrelevant but keeps duplicates, so a gate that is reported
        // twice fails the test as surely as one that stays shut.
        Assert.Equal(walls.Select(wall => wall.name).Order(), opened.Order());
        Assert.True(ada.Take<DungeonResult>() is { is_success: true, score_grade: 3 });
    }

    /// <summary>
    /// Wins once more than there are free tickets. With two tickets, runs 0 and 1 would use one
    /// each and run 2 none, so the first result shows the reward with a ticket and the last one the
    /// reward without.
    /// </summary>
    [Fact]
    public void ATicketBringsTheFullRewardAndTheTreasureIsCertainOnlyOnce()
    {
        long spare = CountOf("Ada", FREE_RAID_TICKET);
        List<TPlayerRaidInfo> results = [];
        for (int run = 0; run <= spare; run++)
        {
            Begin(PartyMode, Mere);
            Server.Command("Ada", "//win");
            Pass(3);
            results.Add(ada.Take<DungeonResult>().players[0]);
        }

        Assert.Equal(0, CountOf("Ada", FREE_RAID_TICKET));
        Assert.Contains(results[0].rewards, item => item.data_id == Shell);
        Assert.True(results[0].useTicket && !results[^1].useTicket);
        // Without a ticket there is still some gold, but less than a third of what a ticket
        // brings.
        Assert.True(GoldOf(results[0]) > 3 * GoldOf(results[^1]) && GoldOf(results[^1]) > 0);
        // Mere has been won at least twice by now and may still stand in the list of cleared raids
        // just once.
        Assert.Equal([Mere], Server.With("Ada", player => player.Record.bytes!.@byte.Single(list =>
            list.key == Constants.PlayerByteKeys.CLEARED_RAIDS).data.Select(id => (int)id)));
    }

    /// <summary>
    /// Twelve items lie on the ground at the moment of victory. Ada and Bea must receive all of
    /// them between them, and the bots of the matched party none.
    /// </summary>
    [Fact]
    public void WhatIsLeftLyingIsSharedOutAmongPeople()
    {
        const int Things = 12, Hide = 40001;
        Match();
        Assert.Equal(SUCCESS, StatusOf(ada, Entry(PartyMode, Mere)));
        Pass(6);
        PassUntilItBegins();
        // Bea does not belong to the matched party. She is put into its field directly, to be the
        // second person there.
        Server.With("Bea", player => Server.With("Ada", leader => player.MoveTo(leader.Field, leader.Position)));
        Server.With("Ada", player =>
        {
            for (int thing = 0; thing < Things; thing++)
                player.Field.Drops.Add(ItemMaker.Make(Server, Hide), player.Position, player.Field.Players);
        });
        Server.Command("Ada", "//win");
        Pass(3);

        long adas = CountOf("Ada", Hide);
        // How the items are split is left open: each of the two gets from 1 to 11, and together
        // they must have 12.
        Assert.InRange(adas, 1, Things - 1);
        Assert.Equal(Things - adas, CountOf("Bea", Hide));
    }

    [Fact]
    public void WhoeverIsCutOffFromARaidAsTheLastHasWhatLayThere()
    {
        const int Hide = 40001;
        Begin(PartyMode, Mere);
        // Keeps hold of the character, whose bag is to be read after Ada's connection is gone.
        var character = Server.With("Ada", player =>
        {
            player.Field.Drops.Add(ItemMaker.Make(Server, Hide), player.Position, [player]);
            return player.Character;
        });
        ada.Dispose();
        Pass(1);
        Assert.Single(character.Bag(GAME_BAG)!.items, item => item.data_id == Hide);
    }

    [Fact]
    public void AClansVictoryFillsItsStorage()
    {
        Begin(ClanMode, Hollow);
        Server.Command("Ada", "//win");
        Pass(3);

        // Gold and experience are left out, because the rest is looked for as items in the bags of
        // the clan's storage.
        var shared = ada.Take<DungeonResult>().clan_rewards.Where(item => item.data_id is not (GOLD or EXP)).ToList();
        Assert.NotEmpty(shared);
        var stored = Server.With("Ada", player => player.Clan!.Storage.Bags.SelectMany(bag => bag.items).ToList());

        // The clan's first level brings gifts of its own.
        Assert.All(shared, item => Assert.True(stored.Where(one => one.data_id == item.data_id).Sum(one => one.count) >= item.count));
    }

    /// <summary>
    /// Ada steps to and fro each second while Bea never moves, so Bea alone must be named. In a
    /// party of two, Ada's request is then enough to send her to Town.
    /// </summary>
    [Fact]
    public void WhoStandsIdleIsNamedAndCanBeVotedOut()
    {
        Gather();
        StatusOf(ada, Proposal(PartyMode, Mere));
        StatusOf(bea, Reply(agrees: true));
        Pass(6);
        for (int second = 0; second < 50; second++)
        {
            Server.With("Ada", player => player.Place(player.Position + new Vector2(second % 2 == 0 ? 4 : -4, 0)));
            Pass(1);
        }

        long beasID = Server.With("Bea", player => player.Character.ID);
        Assert.Equal([beasID], ada.Take<ShowKickableBadMember>().bad_member_ids);
        StatusOf(ada, new RequestKickParty { playerID = beasID });
        Pass(1);
        Assert.Equal((Mere, Town), (Server.MapOf("Ada"), Server.MapOf("Bea")));
    }

    /// <summary>
    /// Uses one party for all the runs, so a vote or a party_mode left over from one raid would
    /// spoil the next proposal. Even runs are lost before the players leave, odd ones are left
    /// while undecided.
    /// </summary>
    [Fact]
    public void AHundredRaidsLeaveNothingBehind()
    {
        Gather();
        for (int run = 0; run < 100; run++)
        {
            Assert.Equal(SUCCESS, StatusOf(ada, Proposal(PartyMode, Mere)));
            StatusOf(bea, Reply(agrees: true));
            Pass(2, step: 0.5);
            Assert.Equal(Mere, Server.MapOf("Bea"));
            if (run % 2 == 0)
                Server.Command("Ada", "//lose");
            Pass(1, step: 0.5);
            foreach (var client in new[] { ada, bea })
            {
                StatusOf(client, new Respawn { type = RespawnType.INSTANT_OUTING });
                client.Inbox.Clear();
            }
        }
        Pass(1);

        Assert.Empty(Server.World.Instances<Raid>());
        Assert.Equal(0, Server.With("Ada", player => player.Party!.Settings.party_mode));
    }

    static RequestJoinRoom Entry(int mode, int mapID) => new() { mode = mode, map_id = mapID };

    /// <summary>
    /// The map is a long here, though Entry takes an int, because one refusal case proposes
    /// long.MaxValue.
    /// </summary>
    static RequestPartyVote Proposal(int mode, long mapID) => new() { vote_type = PartyVoteType.ENTER_RAID, param1 = mode, param2 = mapID };

    static ReplyPartyVote Reply(bool agrees) => new() { voteType = PartyVoteType.ENTER_RAID, agree = agrees };

    /// <summary>
    /// Single also demands that gold appears exactly once among the rewards; none or two entries
    /// throw.
    /// </summary>
    static int GoldOf(TPlayerRaidInfo score) => score.rewards.Single(item => item.data_id == GOLD).count;

    /// <summary>
    /// Forms the party without invitations. Ada comes first and leads, Bea is the last member, and
    /// the limit of four leaves a seat for Cai.
    /// </summary>
    void Gather()
    {
        var party = Server.With("Ada", player => player.Server.Parties.Form(player, new TParty { max_player_count = 4 }));
        Server.With("Bea", party.Add);
    }

    /// <summary>Until the party is full, and waits for its leader to enter.</summary>
    void Match()
    {
        Assert.Equal(SUCCESS, StatusOf(ada, new StartPartyMatching { mode = PartyMode, mapID = Mere }));
        // Ada has no party until a match is found, and the comparison with true counts that as not
        // full. After 30 seconds the wait ends without a complaint of its own, and the checks of
        // the calling test have to show the failure.
        for (int second = 0; second < 30 && Server.With("Ada", player => player.Party?.IsFull != true); second++)
            Pass(1);
        Pass(1);
    }

    void Begin(int mode, int mapID)
    {
        Assert.Equal(SUCCESS, StatusOf(ada, Entry(mode, mapID)));
        PassUntilItBegins();
    }

    /// <summary>
    /// Call this only after an accepted entry: it goes on until Ada's field reports PLAYING and has
    /// no limit of its own. Both clients are updated in every round, before time moves on.
    /// </summary>
    void PassUntilItBegins()
    {
        while (Server.With("Ada", player => player.Field.State) != RoomState.PLAYING)
        {
            ada.Update();
            bea.Update();
            Pass(0.5);
        }
    }

    void KillAll() => Server.With("Ada", player =>
    {
        // Works on a copied list, since a killing blow may change the field's monsters while they
        // are being walked through.
        foreach (var monster in player.Field.Monsters.Where(monster => !monster.IsDead).ToList())
            monster.Hurt(player, new Blow(int.MaxValue), skillID: 1);
    });

    long CountOf(string name, int itemID) => Server.With(name, player => player.CountOf(itemID));

    /// <summary>
    /// Asks through Ada's client, so the tests see the remaining seconds as a player is told them;
    /// zero means not barred.
    /// </summary>
    long SecondsBarred() => ada.Request<GetRaidPenaltyTime.Result>(new GetRaidPenaltyTime()).left_time;
}
