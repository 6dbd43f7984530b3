/*
 * Takes Ada and Bea through ranked matches, friendly matches and duels on a server with bots but
 * no monsters. Challenge sends the request, and the other side answers with AnswerInviteArena
 * where an answer is needed. Pass then moves the server's time through queue, countdown and fight,
 * and the outcome is read from the clients' inboxes, from Room or from the standings in Rows.
 * Ranked and friendly matches move players into a room of their own, whereas a duel is fought
 * where they stand. The lengths given to Pass are tied to the server's waiting times, so changing
 * those means revisiting them.
 */
using System.Text;
using System.Xml.Linq;
using static Orvane.Wire.StatusCode;

namespace Orvane.Tests;

public sealed class ArenaTests : ServerTest
{
    /// <summary>
    /// Two scales share these numbers: Solo and Team go into arena_sub_type, the others into
    /// arena_type. As all are plain ints, swapped arguments still compile.
    /// </summary>
    const int Solo = 0, Team = 1, Friendly = 0, Ranked = 1, Duel = 2;

    readonly ScriptedClient ada, bea;

    public ArenaTests()
    {
        // The options must be in place before the clients enter, since both join the server set up
        // here.
        Replace(Options with { HasMonsters = false, HasBots = true });
        ada = Enter("Ada");
        bea = Enter("Bea");
        Server.Command("Ada", "//level 10");
        Server.Command("Bea", "//level 10");
    }

    [Theory]
    [InlineData(Solo)]
    [InlineData(Team)]
    public void ARankedMatchIsFilledWithBotsAndMovesTheRating(int size)
    {
        // Each round must end back in Town, because a ranked challenge made from outside the plaza
        // is refused. The three wins are added up in the row checked at the end.
        for (int match = 0; match < 3; match++)
        {
            Assert.Equal(SUCCESS, Challenge(Ranked, size).status);
            // Seventeen seconds cover the wait for opponents and the opening of the match, which
            // is under way at state 100.
            Pass(17);
            // Ranked rooms have mode 19 for one against one and 20 for three against three, hence
            // 19 + size.
            Assert.Equal((19 + size, 100), (Room(ada).mode, Room(ada).state));
            Assert.Equal(size == Solo ? 2 : 6, Room(ada).players.Count);
            Server.Command("Ada", "//win");
            Pass(3);
            var result = ada.Take<ArenaResultOpen>();
            Assert.True(result is { added_rating: > 10, added_gold: > 0 });
            Assert.Equal(Server.UnitOf("Ada").teamTag, result.room!.winTeam);
            Assert.Equal(SUCCESS, StatusOf(ada, new RequestArenaLeft()));
            Assert.Equal(Town, ada.Land!.ID);
        }

        var row = Rows().Find(row => row.type == size)!;
        Assert.True(row is { wins: 3, count: 3, tier: > 0, daily_gold: > 0 });
    }

    [Theory]
    [InlineData("low", Ranked, CANNOT_START_LEVEL)]
    [InlineData("dead", Ranked, CANNOT_START_DEAD)]
    [InlineData("outside", Ranked, CANNOT_START_MUST_IN_PLAZA)]
    [InlineData("in a party", Ranked, CANNOT_START_MATCHING_BY_ALREADY_IN_PARTY)]
    [InlineData("waiting", Ranked, CANNOT_START_MATCHING_BY_OTHER_MATCHING)]
    [InlineData("left too often", Ranked, ARENA_ESCAPE_COUNT)]
    [InlineData("low", Friendly, CANNOT_START_LEVEL_TARGET)]
    [InlineData("dead", Friendly, CANNOT_START_DEAD_TARGET)]
    [InlineData("outside", Friendly, CANNOT_START_MUST_IN_PLAZA_TARGET)]
    [InlineData("waiting", Friendly, CANNOT_START_MATCHING_BY_OTHER_MATCHING_TARGET)]
    [InlineData("offline", Friendly, CANNOT_START_MATCHING_BY_NOT_ONLINE_TARGET)]
    [InlineData("herself", Friendly, BAD_REQUEST)]
    [InlineData("outside", Duel, SKILL_TARGET_TOO_FAR)]
    [InlineData("dead", Duel, CANNOT_START_DEAD_TARGET)]
    public void ARefusalSaysWhyAndStartsNothing(string trouble, int type, int status)
    {
        // Bea has the trouble: she asks for ranked matches herself, and is challenged to the others.
        string? command = trouble switch
        {
            "low" => "//level 2",
            "dead" => "//hurt",
            "outside" => $"//go {Meadow}",
            _ => null,
        };
        // Troubles without a command leave this null and are arranged by the conditions that
        // follow.
        if (command != null)
            Server.Command("Bea", command);
        if (trouble == "in a party")
            Server.With("Bea", player => player.Server.Parties.Form(player, new()));
        // Puts Bea in the ranked queue first, so that the request under test finds her already
        // waiting.
        if (trouble == "waiting")
            Challenge(Ranked, Solo, by: bea);
        // The disposed client still serves as a target, since Challenge only reads the id it
        // remembers.
        if (trouble == "offline")
            bea.Dispose();
        // Written straight into her standing for the current season, as five escapes are enough to
        // shut her out for the day.
        if (trouble == "left too often")
            Server.With("Bea", player => player.State<ArenaStanding>().RatingIn(player.Server.ArenaSeason, ArenaSubType.ONE_VS_ONE).daily_escapes = 5);
        // The trouble has to have reached the server before the request does, or the request would
        // succeed.
        Server.Settle();

        // The same trouble has two statuses: the plain one when the asker has it, and the one
        // ending in TARGET when the challenged player has it. So Bea asks for ranked matches
        // herself, and Ada challenges her to the rest.
        Assert.Equal(status, trouble == "herself" ? Challenge(type, Solo, target: ada).status
            : type == Ranked ? Challenge(type, Solo, by: bea).status
            : Challenge(type, Solo, target: bea).status);
        Assert.False(Server.With("Ada", player => player.Record.@private!.wait_matching));
    }

    [Fact]
    public void APartyOfThreeFightsTogetherAndAnUnreadyMemberHoldsItUp()
    {
        // Ada forms the party and so leads it, which decides who may queue again later. A bot
        // takes the third place.
        Server.With("Ada", player =>
        {
            var party = player.Server.Parties.Form(player, new());
            party.Add(Server.World.Players.Single(other => other.Character.Name == "Bea"));
            party.Add(player.Server.FreeBots.First().Player);
        });
        Server.Command("Bea", $"//go {Meadow}");
        // The status reads like a refusal, yet the request stays queued: no second challenge is
        // sent, and the match starts once Bea is back in Town.
        Assert.Equal(CANNOT_START_PARTY_MUST_IN_PLAZA, Challenge(Ranked, Team).status);
        // Twelve seconds are longer than the eight that suffice once everyone is ready, so it is
        // Bea's absence that holds the match up.
        Pass(12);
        Assert.Equal(Town, ada.Land!.ID);

        Server.Command("Bea", $"//go {Town}");
        Pass(8);

        Assert.Equal((20, 20), (Room(ada).mode, Room(bea).mode));
        // All three members are on one side; the other three players are opponents.
        Assert.Equal(3, Room(ada).players.Count(player => player.game!.team_tag == Server.UnitOf("Bea").teamTag));
        Assert.Equal(Server.UnitOf("Ada").teamTag, Server.UnitOf("Bea").teamTag);

        // Only their leader can queue again; until then they stay with the result.
        Pass(9);
        // The eight and nine seconds since Bea's return add up to the 17 after which a match is
        // under way, so there is one to win.
        Server.Command("Ada", "//win");
        Pass(3);
        Assert.Equal(CANNOT_START_BY_NOT_PARTY_MASTER, Retry(bea));
        Assert.NotEqual(Town, Server.MapOf("Ada"));
        // A retry takes the whole party back to Town and queues it at once, which is why the next
        // match needs only time and no new challenge.
        Assert.Equal(SUCCESS, Retry(ada));
        Assert.Equal((Town, Town), (Server.MapOf("Ada"), Server.MapOf("Bea")));

        // Whoever has left after the match is not taken into another.
        Pass(17);
        Server.Command("Ada", "//win");
        Pass(3);
        Assert.Equal(SUCCESS, StatusOf(bea, new RequestArenaLeft()));
        // Bea has left the result behind, so the leader's retry fails for the whole party. Ada
        // stays where she is and the party must not be left marked as matching.
        Assert.Equal(ArenaTeam.MemberHasLeft, Retry(ada));
        Assert.NotEqual(Town, Server.MapOf("Ada"));
        Assert.False(Server.With("Ada", player => player.Party!.IsMatching));

        int Retry(ScriptedClient client) =>
            StatusOf(client, new RequestArena { is_retry = true, arena_type = Ranked, arena_sub_type = Team });
    }

    [Theory]
    [InlineData("Ada", Ranked)]
    [InlineData("Bea", Ranked)]
    [InlineData("Ada", Friendly)]
    [InlineData("Bea", Friendly)]
    public void NobodyWaitsOnOnceTheTeamHasBrokenUp(string leaver, int type)
    {
        // The party is kept in a variable because it is checked after a member, possibly Ada
        // herself, has left it.
        var party = Server.With("Ada", player =>
        {
            var party = player.Server.Parties.Form(player, new());
            party.Add(Server.World.Players.Single(other => other.Character.Name == "Bea"));
            party.Add(player.Server.FreeBots.First().Player);
            return party;
        });
        // Cyra is the opponent in the friendly cases. She never answers, so the request is still
        // open when the party breaks up.
        var cyra = Enter("Cyra");
        Server.Command("Cyra", "//level 10");
        Assert.Equal(SUCCESS, Challenge(type, Team, target: cyra).status);
        // Makes sure that the party was waiting at all, without which the checks after the
        // departure would prove nothing.
        Assert.True(party.IsMatching);

        Assert.Equal(SUCCESS, StatusOf(leaver == "Ada" ? ada : bea, new PartyLeave()));

        Assert.False(party.IsMatching);
        // Only the ranked queue sends Ada this notice; a friendly challenge ends without it.
        Assert.Equal(type == Ranked, ada.Inbox.OfType<CloseInviteArena>().Any());
        Assert.All(["Ada", "Bea"], name => Assert.False(Server.With(name, player => player.Record.@private!.wait_matching)));
    }

    [Fact]
    public void ABotThatIsChallengedToADuelFightsIt()
    {
        Server.Command("Ada", "//veteran");
        // A duel needs both sides close together, otherwise the challenge is refused as
        // SKILL_TARGET_TOO_FAR.
        Server.With("Ada", player => player.Place(player.Server.Bots.Named("Tobin")!.Player.Position));
        long tobin = Server.UnitOf("Tobin").id;
        ada.Request<RequestArena.Result>(new RequestArena { arena_type = Duel, target_player_id = tobin });
        // Nobody answers for the bot here: within ten seconds it has to accept by itself and land
        // a blow on Ada.
        Pass(10);
        Assert.Contains(ada.Inbox.OfType<UnitAttacked>(), hit => hit.senderID == tobin && hit.targetID == ada.Me!.id);
    }

    [Fact]
    public void TwoPlayersMeetInAFriendlyMatchAndNobodyCanAnswerForThem()
    {
        var reply = Challenge(Friendly, Solo, target: bea);
        Assert.Equal(("Ada", "Bea", 30), (reply.request_player_name, reply.target_player_name, reply.wait_time));
        var invitation = bea.Take<InviteArena>();
        var answer = new AnswerInviteArena { request_player_id = invitation.request_player_id, is_accepted = true };

        // Ada sends the acceptance meant for Bea. It must have no effect, so she is still in Town
        // afterwards.
        ada.Send(answer);
        Server.Settle();
        Assert.Equal(Town, ada.Land!.ID);
        bea.Send(answer);
        // The repeated answer must not start a second match or add anyone to the room, which holds
        // two players below.
        bea.Send(answer);
        Pass(6);

        // A friendly match of one against one has mode 17, where the ranked one has 19.
        Assert.Equal((17, 17, 2), (Room(ada).mode, Room(bea).mode, Room(ada).players.Count));
        // Leaving a friendly match hands Bea the win, but without rating for her and without an
        // escape on Ada's record.
        ada.Request<Respawn.Result>(new Respawn { type = RespawnType.INSTANT_OUTING });
        Pass(3);
        var result = bea.Take<ArenaResultOpen>();
        Assert.Equal((Server.UnitOf("Bea").teamTag, 0, null), (result.room!.winTeam, result.added_rating, result.rating));
        Assert.All(Rows(), row => Assert.Equal(0, row.escapes));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void LeavingARankedMatchEarlyIsADefeatAndCountsAgainstTheDay(bool isCutOff)
    {
        Challenge(Ranked, Solo);
        Pass(17);

        var client = ada;
        if (isCutOff)
        {
            // The second passed after the cut gives the server time to notice it before Ada logs
            // in again with a new client.
            ada.Dispose();
            Pass(1);
            client = new(Server, "Ada");
            client.LogIn();
        }
        else
        {
            ada.Request<Respawn.Result>(new Respawn { type = RespawnType.INSTANT_OUTING });
        }
        Pass(1);

        Assert.Equal(Town, client.Land!.ID);
        // An early departure counts as a match and an escape, but not under loses. The rating
        // still falls below 1000.
        Assert.True(Rows(client).Find(row => row.type == Solo) is { escapes: 1, daily_escapes: 1, count: 1, loses: 0, rating: < 1000 });
        // The bot that filled the other side must have been let out of the room, or it would be
        // missing for later matches.
        Assert.DoesNotContain(Server.Bots, bot => bot.Player.Field.IsInstance);
        // The new day clears daily_escapes. The rows are asked through client, since ada is
        // disposed in the cut-off case.
        Server.Command("Ada", "//clock day");
        Server.Settle();
        Assert.Equal(0, Rows(client).Find(row => row.type == Solo)!.daily_escapes);
    }

    [Theory]
    [InlineData(SUCCESS, SUCCESS, "Ada has called it off")]
    [InlineData(CANNOT_ARENA_MATCHING_PLAYER_DEAD, CANNOT_START_DEAD_TARGET, null)]
    [InlineData(BAD_REQUEST, SUCCESS, "Ada has called it off")]
    public void WhoeverIsLeftWithoutAnOpponentLearnsWhy(int reason, int told, string? label)
    {
        Challenge(Duel, Solo, target: bea);
        // Ada's own reason is turned round for Bea: the challenger's PLAYER_DEAD reaches her as a
        // dead target. The other two reasons are told as SUCCESS with a label that Ada has called
        // it off.
        ada.Request<RequestArenaFriendlyCancel.Result>(new RequestArenaFriendlyCancel { status = reason });
        Server.Settle();

        Assert.Equal(told, bea.Take<CancelInviteArena>().status);
        // With no label expected, the search is for a text starting with a question mark, and it
        // must find none.
        Assert.Equal(label != null, bea.Inbox.OfType<SendCenterLabel>().Any(notice => notice.text.StartsWith(label ?? "?")));
    }

    [Fact]
    public void AChallengerIsToldWhenNobodyAnswers()
    {
        Challenge(Duel, Solo, target: bea);
        // An invitation waits 30 seconds, so 33 take it just past its end.
        Pass(33, step: 1);
        Assert.Equal("Bea has not answered.", Assert.Single(ada.Inbox.OfType<SendCenterLabel>()).text);
    }

    [Fact]
    public void TheClockOfAChallengeThatIsOverLeavesTheNextOneAlone()
    {
        Challenge(Duel, Solo, target: bea);
        Pass(20, step: 1);
        // Leaving is_accepted out makes this a refusal, which ends the first challenge after 20
        // seconds.
        bea.Send(new AnswerInviteArena { arena_type = Duel, request_player_id = ada.Me!.id });
        Server.Settle();
        Challenge(Duel, Solo, target: bea);
        // Now 35 seconds have passed since the first challenge but only 15 since the second. If
        // the first one's clock were still running it would have struck at 30 and ended the
        // second.
        Pass(15, step: 1);

        bea.Send(new AnswerInviteArena { arena_type = Duel, request_player_id = ada.Me!.id, is_accepted = true });
        Server.Settle();
        ada.Take<StartFieldArena>();
        Assert.DoesNotContain(ada.Inbox.OfType<SendCenterLabel>(), notice => notice.text == "Bea has not answered.");
    }

    [Fact]
    public void AChallengerWhoHasGoneElsewhereFightsNoDuel()
    {
        Challenge(Duel, Solo, target: bea);
        // Ada leaves between challenge and answer, so the distance has to be checked again when
        // Bea accepts. Both are told, and neither keeps an opponent.
        Server.Command("Ada", $"//go {Meadow}");
        bea.Send(new AnswerInviteArena { arena_type = Duel, request_player_id = ada.Me!.id, is_accepted = true });
        Server.Settle();

        Assert.Equal((SKILL_TARGET_TOO_FAR, SKILL_TARGET_TOO_FAR),
            (ada.Take<CancelInviteArena>().status, bea.Take<CancelInviteArena>().status));
        Assert.Null(Server.With("Bea", player => player.DuelOpponent));
    }

    [Fact]
    public void ADuelEndsWithAFallAndItsLoserGetsUpAsTheyCame()
    {
        // A negative amount takes health away, so Ada enters the duel with half of it. She is
        // healed in the middle of the fight, and at the end has to be at full health, not back at
        // the half she came with.
        Server.With("Ada", player => player.Heal(-player.HP / 2));
        Challenge(Duel, Solo, target: bea);
        bea.Send(new AnswerInviteArena { arena_type = Duel, request_player_id = ada.Me!.id, is_accepted = true });
        Server.Settle();
        var begun = ada.Take<StartFieldArena>().fieldArena!;
        // The challenger is the first unit, the challenged player the second.
        Assert.Equal((ada.Me.id, bea.Me!.id), (begun.unit_id_1, begun.unit_id_2));
        // Cyra enters after the start, so she can only learn of the duel from the field's welcome.
        Assert.Contains(Enter("Cyra").Inbox.OfType<WelcomeField>().Last().field!.field_arena, duel => duel.unit_id_1 == begun.unit_id_1);

        var killer = Server.With("Ada", player => player);
        killer.Heal(killer.MaxHP);
        Server.With("Bea", player => player.Hurt(killer, new Blow(int.MaxValue), skillID: 1));
        // Long enough for the duel to end, but well before the loser gets up. No ShowUnitDead may
        // reach Bea, since a fall in a duel is not shown as a death.
        Pass(0.2);
        Assert.Equal(begun.unit_id_2, bea.Take<StopFieldArena>().fieldArena!.unit_id_2);
        Assert.Empty(bea.Inbox.OfType<ShowUnitDead>());
        Pass(4);

        Assert.All(["Ada", "Bea"], name => Assert.True(Server.UnitOf(name) is { dead: false } unit && unit.hp == unit.maxHP));
        Assert.False(Server.With("Ada", player => player.CanStrike(Server.World.Players.Single(other => other.Character.Name == "Bea"))));
    }

    [Fact]
    public void WhenBothFallInADuelBothGetUp()
    {
        Challenge(Duel, Solo, target: bea);
        bea.Send(new AnswerInviteArena { arena_type = Duel, request_player_id = ada.Me!.id, is_accepted = true });
        Server.Settle();

        // Both blows fall within one call, so the server cannot end the duel between them. The
        // opponent is fetched beforehand, as the second blow still needs her after she has fallen.
        Server.With("Ada", player =>
        {
            var opponent = player.DuelOpponent!;
            opponent.Hurt(player, new Blow(int.MaxValue), skillID: 1);
            player.Hurt(opponent, new Blow(int.MaxValue), skillID: 1);
        });
        Pass(4);
        Assert.All(["Ada", "Bea"], name => Assert.False(Server.UnitOf(name).dead));
    }

    [Fact]
    public void WhoeverStaysAwayFromADuelIsWarnedAndLosesIt()
    {
        Challenge(Duel, Solo, target: bea);
        bea.Send(new AnswerInviteArena { arena_type = Duel, request_player_id = ada.Me!.id, is_accepted = true });
        Server.Settle();
        // Puts Bea far from the duel without a request of her own. The warnings count down from 5,
        // and three are in by the fourth second; three seconds later the count has run out.
        Server.With("Bea", player => player.Place(player.Field.Land.SpotAt("NPC_208")!.Value));
        Pass(4);

        Assert.Equal([5, 4, 3], bea.Inbox.OfType<ShowFieldArenaWarning>().Take(3).Select(warning => warning.count));
        Pass(3);
        Assert.Contains("won the duel", ada.Take<SendCenterLabel>().text);
    }

    [Fact]
    public void ASeasonPaysOnceAndALateRewardComesByMail()
    {
        // Enters a win directly into the standing, so that the season has something to pay without
        // a match being fought.
        Server.With("Ada", player => player.State<ArenaStanding>()
            .Count(player.Server.Calendar.Season!, ArenaSubType.ONE_VS_ONE, MatchOutcome.Won, lead: 0));
        // The number is read before the clock moves, so it names the season that is running now
        // and pays nothing until it is over.
        int season = Server.With("Ada", player => player.Server.ArenaSeason);
        Assert.Equal(NOT_ENOUGH_REWARD_CONDITION, Claim(season));

        Server.Command("Ada", "//clock season");
        Server.Settle();
        long before = Gold();
        // The claims run from left to right: the first pays, the second finds the reward already
        // taken.
        Assert.Equal((SUCCESS, ALREADY_GOT_REWARD), (Claim(season), Claim(season)));
        Assert.True(Gold() > before);

        Server.With("Ada", player => player.State<ArenaStanding>()
            .Count(player.Server.Calendar.Season!, ArenaSubType.THREE_VS_THREE, MatchOutcome.Won, lead: 0));
        // Two seasons pass without a claim. The three against three reward then no longer belongs
        // to the season just ended, and has to arrive by mail.
        Server.Command("Ada", "//clock season");
        Server.Command("Ada", "//clock season");
        Server.Settle();
        Assert.Contains(Server.With("Ada", player => player.State<Mailbox>().Mails),
            mail => mail.mail_type == (int)MailType.ARENA_SEASON_REWARD_3VS3);
    }

    /// <summary>Its own number is only for show, as in data whose seasons count anew each year.</summary>
    [Fact]
    public void ASeasonIsCalledWhatItIsLookedUpBy()
    {
        // Only the season table is swapped; every other file is read from the package as usual.
        var data = new WorldData((pack, file) => file == "ArenaSeasons.xml" ? Seasons() : WorldData.ReadPackaged(pack, file));
        Replace(Options with { Data = data });
        var eve = Enter("Eve");

        Assert.All(Rows(eve), row => Assert.NotNull(
            Server.With("Eve", _ => ResourceManager.Get().GetArenaSeason(row.season_ID))));

        // Gives every season the same ID of 90, so a lookup by that element could not tell them
        // apart. The season_ID in a player's rows has to come from whatever GetArenaSeason
        // searches by.
        static byte[] Seasons()
        {
            var table = XElement.Load(new MemoryStream(WorldData.ReadPackaged(Pack.Commons, "ArenaSeasons.xml")!));
            foreach (var season in table.Elements())
                season.SetElementValue("ID", 90);
            return Encoding.UTF8.GetBytes(table.ToString());
        }
    }

    [Fact]
    public void TheBestOfLastSeasonHaveStatuesThatBless()
    {
        var best = ada.Request<RequestArenaRanker.Result>(new RequestArenaRanker { type = Team }).ranker;
        Assert.Equal([1, 2, 3], best.Select(ranker => ranker.rank));
        Assert.All(best, ranker => Assert.NotNull(ranker.player!.clothes));
        // Ada is still too far from the statue, so the first touch is refused; the next follows
        // once she has been placed beside it.
        Assert.Equal(SKILL_TARGET_TOO_FAR, ada.Request<StatueTouched.Result>(new StatueTouched { type = Team, rank = 1 }).status);

        Server.With("Ada", player => player.Place(player.Field.Land.SpotAt("PVP_STATUE_4")!.Value));
        var touched = ada.Request<StatueTouched.Result>(new StatueTouched { type = Team, rank = 1 });

        // Touching the statue of the first rank returns the names of all three, in the order of
        // the ranking.
        Assert.Equal(best.Select(ranker => ranker.player!.@public!.name), touched.topranker_name);
        Assert.Contains(Server.UnitOf("Ada").buff, buff => buff.id == touched.top_ranker_buff_id);
    }

    int Claim(int season) => ada.Request<GetArenaSeasonReward.Result>(new GetArenaSeasonReward { season_id = season }).status;

    long Gold() => Server.With("Ada", player => player.Record.currency!.gold);

    /// <summary>
    /// Three kinds of message carry a room, and the newest of them holds the current state. Other
    /// messages become null and are dropped by OfType. Last throws if the client has not been in a
    /// room yet.
    /// </summary>
    TRoom Room(ScriptedClient client) => client.Inbox.Select(record => record switch
    {
        JoinRoom joined => joined.room,
        RoomStateChanged changed => changed.room,
        RoomUpdated updated => updated.room,
        _ => null,
    }).OfType<TRoom>().Last();

    /// <summary>
    /// Asks through ada unless told otherwise; a test in which she is cut off or the server
    /// replaced has to pass its own client.
    /// </summary>
    List<TPlayerRating> Rows(ScriptedClient? client = null) => (client ?? ada)
        .Request<RequestTPlayerArenaInfoTotal.Result>(new RequestTPlayerArenaInfoTotal()).arena_info_total!.ratings;

    /// <summary>
    /// Returns the reply without checking it, so a caller that relies on the challenge has to look
    /// at the status. Without a target the id is 0, as ranked requests send it.
    /// </summary>
    RequestArena.Result Challenge(int type, int size, ScriptedClient? target = null, ScriptedClient? by = null) =>
        (by ?? ada).Request<RequestArena.Result>(
            new RequestArena { arena_type = type, arena_sub_type = size, target_player_id = target?.Me!.id ?? 0 });
}
