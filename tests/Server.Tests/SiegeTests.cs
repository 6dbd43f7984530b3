/*
 * Plays sieges of one castle through scripted clients, from the bid to the new owner, with people
 * alone or together with bots. The constructor sets up a battle under way, in which Ann's clan
 * attacks as RED and Bob's defends as BLUE; the bot tests replace that server and enter Eve
 * instead. Tests join through the same requests a client sends, move units directly with `Place`,
 * and let time go by with `Pass`. They then read the state on the server through `Server.With`.
 */
using Orvane.Practice;
using static Orvane.Wire.StatusCode;

namespace Orvane.Tests;

public sealed class SiegeTests : ServerTest
{
    /// <summary>
    /// `Gold` and `Ruby` are choices for `use_index`, the way of paying for entry; `Rallied` is the
    /// ID of a buff.
    /// </summary>
    const int Castle = 2101, Gold = 0, Ruby = 1, Rallied = 9401;

    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory();
    readonly ScriptedClient ann, bob;

    /// <summary>Ann's clan attacks the castle, and Bob's holds it.</summary>
    public SiegeTests()
    {
        // The save file is there for the test that restarts, and without monsters nobody else
        // interferes with the fights.
        Replace(Options with { SaveFile = Path.Combine(folder.FullName, "world.json"), HasMonsters = false });
        ann = Enter("Ann");
        bob = Enter("Bob");
        foreach (string name in new[] { "Ann", "Bob" })
        {
            Server.Command(name, "//veteran");
            Server.Command(name, "//clan 3");
        }
        // Bob has to hold the castle before Ann bids, so that there is somebody to attack.
        Server.Command("Bob", "//castle");
        Assert.Equal(SUCCESS, StatusOf(ann, new BidForCastle { castle_id = Castle, bid_money = 2000 }));
        // Goes straight to the battle, without waiting for the phases before it.
        Server.Command("Ann", "//siege battle");
    }

    /// <summary>
    /// Looked up anew at each use, so it follows a restart; it needs Ann on the server and a siege
    /// of the castle.
    /// </summary>
    Siege Siege => Server.With("Ann", player => Siege.Of(player.Server, player.Server.Castles.Find(Castle)!)!);

    /// <summary>
    /// The name of the owning clan's master, which tells the two sides apart as each has a master
    /// of its own.
    /// </summary>
    string Owner => Server.With("Ann", player => player.Server.Castles.Find(Castle)!.Owner!.Master!.Name);

    public override void Dispose()
    {
        base.Dispose();
        folder.Delete(recursive: true);
    }

    [Fact]
    public void WhoBreaksInAndHoldsTheCrownstoneHasTheCastleAlsoAfterARestart()
    {
        Join(ann);
        Join(bob);
        Pass(3);
        var gate = Siege.Gates[0];
        var land = Siege.Field.Land;
        var (outside, inside) = (land.SpotAt("NORTH_OUTSIDE")!.Value, land.SpotAt("NORTH_INSIDE")!.Value);
        // The standing gate has to close the way altogether, not just make it longer.
        Assert.Null(land.FindPath(outside, inside));
        // One blow of the greatest possible damage breaks the gate, whatever its health.
        Server.With("Ann", player => gate.Hurt(player, new Blow(int.MaxValue), skillID: 1));
        Assert.NotNull(land.FindPath(outside, inside));
        // The client is told as well, or it would go on treating the gate as a wall.
        Assert.Equal(CollisionBits.NONE, ann.Take<MapObjectCollisionUpdated>().collideTo);

        // One against one holds it up, and who lies there does not count.
        Place("Ann", Siege.Stone.Position + new Vector2(0, 2 * Land.Tile));
        // Both stand two tiles from the stone, on opposite sides, so neither team is alone there.
        Place("Bob", Siege.Stone.Position - new Vector2(0, 2 * Land.Tile));
        Pass(20);
        // BLUE holds the stone from the start; twenty seconds of contest must not change that.
        Assert.Equal(TeamCode.BLUE, Siege.Stone.Holder);
        Place("Bob", inside);
        // Once Bob is away, 13 seconds are enough for Ann to take it, fewer than passed in vain
        // before.
        Pass(13);
        Assert.Equal(TeamCode.RED, Siege.Stone.Holder);
        // Holding the stone does not yet make her the owner; that is decided when the time is up.
        Assert.Equal("Bob", Owner);

        // The limit comes from the game data, and the three seconds on top leave room for the
        // siege to be settled.
        Pass(Server.With("Ann", _ => GameData.CASTLEBATTLE.ATTACK_FINISH_TIME) + 3);
        Assert.Equal("Ann", Owner);
        Assert.Equal(ClanOf("Ann"), bob.Take<CastleBattleRoomResult>().win_clan_id);
        Pass(6);
        Assert.Equal((Town, Town), (ann.Land!.ID, bob.Land!.ID));

        // Starts from the same save file. Ann has to log in first because `Owner` asks through
        // her.
        Replace(Options with { SaveFile = Path.Combine(folder.FullName, "world.json"), HasMonsters = false });
        Connect("Ann").LogIn();
        Assert.Equal("Ann", Owner);
    }

    [Fact]
    public void TheDefendersKeepItWhenTheTimeIsUpOrTheyTakeTheStoneBack()
    {
        Join(ann);
        Join(bob);
        Pass(3);
        // Ann gets the stone first, so that what follows tests taking it back and not merely
        // keeping it.
        Place("Ann", Siege.Stone.Position + new Vector2(0, 2 * Land.Tile));
        Pass(13);
        Assert.Equal(TeamCode.RED, Siege.Stone.Holder);
        // She is sent away, as her presence would hold up Bob's capture.
        Place("Ann", Siege.Field.Land.Home);
        Place("Bob", Siege.Stone.Position + new Vector2(0, 2 * Land.Tile));
        Pass(13);
        Assert.Equal(TeamCode.BLUE, Siege.Stone.Holder);

        // Ends the siege while BLUE holds the stone, so the earlier capture by RED must not count.
        Server.Command("Ann", "//siege end");
        Pass(9);
        Assert.Equal("Bob", Owner);
        Assert.Equal((Town, Town), (ann.Land!.ID, bob.Land!.ID));
    }

    [Theory]
    [InlineData("quits")]
    [InlineData("quits while dead")]
    [InlineData("loses the connection")]
    public void WhoLeavesIsWhereTheyCameFromAndMayReturnToABrokenGate(string way)
    {
        Join(ann);
        Pass(3);
        // Breaks the second gate, which the client knows as `WALL_2` in the check at the end.
        Server.With("Ann", player => Siege.Gates[1].Hurt(player, new Blow(int.MaxValue), skillID: 1));
        if (way == "quits while dead")
            Server.Command("Ann", "//hurt");

        // After a lost connection `ann` is disposed of, so the rest has to go through `client`.
        var client = ann;
        if (way == "loses the connection")
            client = Reconnect();
        else
            Assert.Equal(SUCCESS, StatusOf(ann, new RequestJoinRoom { tag = nameof(ResourceTag.LAST_FIELD) }));
        Pass(1);
        // Whichever way she left, she is in town and alive, also if she was dead in the siege.
        Assert.Equal((Town, false), (client.Land!.ID, Server.UnitOf("Ann").dead));

        Pass(30);
        Join(client);
        // The last welcome is the one for her return; the inbox may still hold that of her first
        // visit, when the gate stood.
        var walls = client.Inbox.OfType<WelcomeField>().Last().field!.map_object_collide_to;
        Assert.Contains(walls, wall => wall is { name: "WALL_2", collideTo: CollisionBits.NONE });
        Assert.Equal(TeamCode.RED, Server.UnitOf("Ann").teamTag);
    }

    [Theory]
    [InlineData("without a clan", NOT_JOINED_CLAN)]
    [InlineData("another castle", SiegeStatus.NotNow)]
    [InlineData("after the end", SiegeStatus.NotNow)]
    [InlineData("with what is no offer", BAD_REQUEST)]
    [InlineData("with less than an offer", BAD_REQUEST)]
    [InlineData("too poor", NOT_ENOUGH_GAME_MONEY)]
    [InlineData("from the wilds", CANNOT_START_CASTLE_BATTLE_MUST_IN_PLAZA)]
    [InlineData("dead", UNIT_DEAD)]
    [InlineData("from within", CANNOT_START_CASTLE_BATTLE_MUST_IN_PLAZA)]
    [InlineData("a portal from outside", SiegeStatus.NotNow)]
    [InlineData("a portal to nowhere", BAD_REQUEST)]
    [InlineData("a portal for nothing", BAD_REQUEST)]
    [InlineData("a portal while dead", UNIT_DEAD)]
    [InlineData("a portal before the start", SiegeStatus.NotNow)]
    public void WhatMayNotBeDoneIsRefusedAndCostsNothing(string attempt, int refusal)
    {
        // Eve is new and has no clan, while Ann has one and is an attacker.
        var client = attempt == "without a clan" ? Enter("Eve") : ann;
        string name = client == ann ? "Ann" : "Eve";
        // These attempts are made from within the siege; the other portal cases are set up
        // differently.
        if (attempt is "from within" or "a portal to nowhere" or "a portal for nothing" or "a portal while dead")
            Join(ann);
        Pass(3);
        if (attempt is "dead" or "a portal while dead")
            Server.Command("Ann", "//hurt");
        if (attempt is "after the end")
            Server.Command("Ann", "//siege end");
        if (attempt is "from the wilds")
            Server.With("Ann", player => player.Server.World.Travel(player, LandOf(Meadow), LandOf(Meadow).Home));
        // Leaves her 10 gold: with 5000 she would pay 4990.
        if (attempt is "too poor")
            Server.With("Ann", player => new Exchange(player).Pay(ItemIDs.GOLD, player.Record.currency!.gold - 10).Commit());
        if (attempt is "a portal before the start")
        {
            // Goes back to the bidding, where Ann has to bid again to be an attacker, and then
            // only begins the siege. She can thus be inside before the battle starts.
            Server.Command("Ann", "//siege bid");
            StatusOf(ann, new BidForCastle { castle_id = Castle, bid_money = 2000 });
            Server.Command("Ann", "//siege begin");
            Join(ann);
            Pass(3);
        }
        Server.Settle();
        // Taken after the setup, whose own costs and journeys must not count.
        string before = Purse(name);

        // The first matching arm wins, so the two portals with a wrong value come before the
        // general portal arm. Cases such as "dead" or "too poor" send a well-formed request, and
        // are refused for the state that was set up above.
        IExtensible request = attempt switch
        {
            "another castle" => new JoinCastleBattle { castle_id = 1102 },
            "with what is no offer" => new JoinCastleBattle { castle_id = Castle, use_index = 2 },
            "with less than an offer" => new JoinCastleBattle { castle_id = Castle, use_index = -1 },
            "a portal to nowhere" => new CastleBattlePortal { castle_id = Castle, direction = 2 },
            "a portal for nothing" => new CastleBattlePortal { castle_id = Castle, use_index = -1 },
            _ when attempt.StartsWith("a portal") => new CastleBattlePortal { castle_id = Castle },
            _ => new JoinCastleBattle { castle_id = Castle },
        };
        Assert.Equal(refusal, StatusOf(client, request));
        // Besides gold and rubies the text contains the field and the position, so a refusal may
        // not move her either.
        Assert.Equal(before, Purse(name));
    }

    [Fact]
    public void OnlyTheMasterHasTheSiegesSkillsAndOnlyThere()
    {
        // Asks the server at each call, as the skills come and go with the field she is in.
        bool Has() => Server.With("Ann", player => player.Spells.Learned(GameData.CASTLEBATTLE.SKILLS[0]) != null);

        Assert.False(Has());
        Join(ann);
        Assert.True(Has());
        Assert.Equal(SUCCESS, StatusOf(ann, new RequestJoinRoom { tag = nameof(ResourceTag.LAST_FIELD) }));
        Assert.False(Has());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoLeavesAndReturnsHasToWaitForTheSiegesSkillsAllTheSame(bool losesConnection)
    {
        bool IsReady() => Server.With("Ann", static player => player.Spells.IsReady(GameData.CASTLEBATTLE.SKILLS[0]));

        Join(ann);
        Pass(3);
        Assert.True(IsReady());
        // Ten minutes are far more than the few seconds this test lasts, so the skill can be ready
        // at the end only if its waiting time was lost.
        Server.With("Ann", static player =>
            CoolDowns.Start(player.Spells.Learned(GameData.CASTLEBATTLE.SKILLS[0])!, seconds: 600, player.Server.Now));
        if (!losesConnection)
            Assert.Equal(SUCCESS, StatusOf(ann, new RequestJoinRoom { tag = nameof(ResourceTag.LAST_FIELD) }));
        // A lost connection is a separate way out: the player is taken off the server and comes
        // back through a new client.
        var client = losesConnection ? Reconnect() : ann;
        Pass(1);
        Join(client);
        Pass(3);
        Assert.False(IsReady());
    }

    [Fact]
    public void BotsOfBothClansComeWithTheFirstPersonAndGoWithTheLast()
    {
        // A new server with bots; `ann` and `bob` belonged to the former one and are not used
        // here.
        Replace(Options with { HasMonsters = false, HasBots = true });
        var eve = Enter("Eve");
        Server.Command("Eve", "//veteran");
        Assert.Equal(SUCCESS, StatusOf(eve, new BidForCastle { castle_id = Castle, bid_money = 5000 }));
        Server.Command("Eve", "//siege battle");
        Join(eve);
        // A query that runs when it is enumerated, so it sees the bots as they are at the check
        // below.
        var bots = Server.Bots.Where(bot => bot.Player.Field.IsInstance);
        // Both teams have to be there, though Eve is the only person who joined.
        Assert.Equal([TeamCode.RED, TeamCode.BLUE], bots.Select(bot => bot.Player.Team).Distinct().Order());

        // They break in by themselves, and then wait for somebody to lead them.
        Pass(120, step: 0.25);
        Assert.True(Server.With("Eve", player => ((Siege)player.Field.Mode).Gates.Any(gate => gate.IsDead)));

        // Her place near the stone is what gets her team's opponents to rally, as the buff on a
        // BLUE bot shows.
        Server.With("Eve", player => player.Place(((Siege)player.Field.Mode).Stone.Position - new Vector2(0, 2 * Land.Tile)));
        Pass(3, step: 0.25);
        Assert.Contains(Server.Bots, bot => bot.Player.Team == TeamCode.BLUE && bot.Player.Buffs.Any(buff => buff.Kind.id == Rallied));

        // They take the stone while she keeps the defenders away from it.
        Server.With("Eve", player => player.Place(((Siege)player.Field.Mode).Stone.Position - new Vector2(0, 6 * Land.Tile)));
        // Thirty rounds of one second, each beginning with the fall of everyone she can strike, so
        // returning defenders are dealt with too.
        for (int second = 0; second < 30; second++)
        {
            // The list is a copy, since the blows may change the field's players while they are
            // gone through.
            Server.With("Eve", player => player.Field.Players.Where(player.CanStrike).ToList()
                .ForEach(enemy => enemy.Hurt(player, new Blow(int.MaxValue), skillID: 1)));
            Pass(1, step: 0.25);
        }
        Assert.Equal(TeamCode.RED, Server.With("Eve", player => ((Siege)player.Field.Mode).Stone.Holder));

        Assert.Equal(SUCCESS, StatusOf(eve, new RequestJoinRoom { tag = nameof(ResourceTag.LAST_FIELD) }));
        // With the last person gone no bot may remain in any instance.
        Assert.DoesNotContain(Server.Bots, bot => bot.Player.Field.IsInstance);
    }

    [Fact]
    public void AClanmateOfTheOwnPartyComesToTheSiegeAndLeavesItWithTheirLeader()
    {
        Replace(Options with { HasMonsters = false, HasBots = true });
        var eve = Enter("Eve");
        Server.Command("Eve", "//veteran");
        // A bot of her own clan, so that it may fight on the same side.
        var friend = Server.With("Eve", static player => player.Clan!.Players.First(member => member.Bot != null));
        Server.With("Eve", player => player.Server.Parties.Form(player, new() { max_player_count = 4 }).Add(friend));
        DefendAgainstTheStrongest(eve);
        // Only Eve asked to join; the friend came along and was put on her team.
        Assert.Equal((Castle, TeamCode.BLUE), (friend.Field.Land.ID, friend.Team));
        Pass(7);
        Assert.Equal("Attackers must break a gate and hold the crownstone for 60 s.", eve.Take<SendCenterLabel>().text);

        // It guards the stone wherever its leader is, also in the moment after an enemy's fall.
        var siege = Server.With("Eve", static player => (Siege)player.Field.Mode);
        var fighter = friend.Transient<BotFighter>();
        // Four falls, struck 0, 0.05, 0.10 and 0.15 seconds after an enemy is found, so that they
        // meet the bot at different moments between its decisions.
        for (int fall = 0; fall < 4; fall++)
        {
            // Waits for up to 600 × 0.2 = 120 seconds until the friend has picked an enemy.
            for (int step = 0; step < 600 && fighter.Enemy == null; step++)
                Pass(0.2);
            Pass(0.05 * fall);
            // Puts the leader outside the gate, away from the stone, to show that the friend does
            // not run after her.
            Server.With("Eve", player => player.Place(siege.Field.Land.SpotAt("NORTH_OUTSIDE")!.Value));
            Server.With("Eve", _ => fighter.Enemy!.Hurt(friend, new Blow(int.MaxValue), skillID: 1));
            Pass(3, step: 0.05);
            // Measured three seconds after the fall, when the bot must still be close enough to
            // count at the stone.
            Assert.InRange(Vector2.Distance(friend.Position, siege.Stone.Position), 0, Crownstone.Reach);
        }

        // The siege goes on without them.
        Enter("Mia");
        // Mia stays behind as a person on the defending side, so Eve's leaving is not that of the
        // last one.
        Server.With("Mia", player => siege.Enlist(player, TeamCode.BLUE));
        Assert.Equal(SUCCESS, StatusOf(eve, new RequestJoinRoom { tag = nameof(ResourceTag.LAST_FIELD) }));
        Pass(1);
        Server.With("Eve", player => player.Server.World.Travel(player, LandOf(Meadow), LandOf(Meadow).Home));
        Pass(6);
        Assert.True(siege.IsUnderWay);
        // The friend follows her on to the next land and is still in the same party.
        Assert.Equal((Meadow, true), (friend.Field.Land.ID, friend.Party == Server.With("Eve", static player => player.Party)));
    }

    [Fact]
    public void TheStrongestBotsDoNotOverrunTheCastleOfSomebodyWhoIsThere()
    {
        Replace(Options with { HasMonsters = false, HasBots = true });
        var eve = Enter("Eve");
        Server.Command("Eve", "//veteran");
        DefendAgainstTheStrongest(eve);
        Pass(300, step: 0.25);
        // The broken gate proves that the bots did attack; the siege still under way after 300
        // seconds proves that they did not win early.
        Assert.True(Server.With("Eve", static player =>
            player.Field.Mode is Siege { IsUnderWay: true } siege && siege.Gates.Any(gate => gate.IsDead)));
    }

    /// <summary>
    /// Makes Eve the defender against the clan `BotClans.Strongest`. The order counts: she needs
    /// the castle first, the clan can bid only while bids are taken, and she joins once the battle
    /// is on.
    /// </summary>
    void DefendAgainstTheStrongest(ScriptedClient eve)
    {
        Server.Command("Eve", "//castle");
        Server.Command("Eve", "//siege bid");
        Server.With("Eve", static player =>
        {
            var strongest = player.Server.Clans.Find(BotClans.Strongest)!;
            // Gives the clan the capital it needs for the bid of the same amount.
            strongest.AddCapital(20000);
            player.Server.Castles.Find(Castle)!.Bid(strongest, 20000);
        });
        Server.Command("Eve", "//siege battle");
        Join(eve);
    }

    long ClanOf(string name) => Server.With(name, player => player.Clan!.ID);

    /// <summary>
    /// What a refused request must leave alone, as one text: both currencies, the field and the
    /// position.
    /// </summary>
    string Purse(string name) => Server.With(name, player =>
        $"{player.Record.currency!.gold} {player.Record.currency!.ruby} {player.Field.ID} {player.Position}");

    void Join(ScriptedClient client)
    {
        // Pays with rubies, so the entry does not draw on the gold.
        Assert.Equal(SUCCESS, StatusOf(client, new JoinCastleBattle { castle_id = Castle, use_index = Ruby }));
        // The client learns of its new land only after the answer, hence the short wait before
        // `Land` is read.
        Pass(0.2);
        Assert.Equal(Castle, client.Land!.ID);
    }

    void Place(string name, Vector2 position) => Server.With(name, player => player.Place(position));

    /// <summary>
    /// Drops Ann's connection, gives the server a second to notice, and logs her in again. Callers
    /// have to go on with the client returned, as `ann` is disposed of.
    /// </summary>
    ScriptedClient Reconnect()
    {
        ann.Dispose();
        Pass(1);
        var client = Connect("Ann");
        client.LogIn();
        return client;
    }
}
