/*
 * Plays the zodiac battle from opening to reward: leading the guardian, holding it up, bots and
 * the queue, refused entry and restarts. Arrive must come first in each test, since it sets up the
 * server and Ada's client. After that the "//zodiac" command moves the war on, Join takes a client
 * into the first battlefield, and Pass lets the fight run. State and Infos ask as Ada's client
 * would, while Room and Guardian read the server's own objects.
 */
namespace Orvane.Tests;

public sealed class ZodiacBattleTests : ServerTest
{
    const int Battlefield = 1007, RedSiren = 100731;

    /// <summary>
    /// Set by Arrive and replaced by Relog and Restart, so inbox contents do not carry over from
    /// one login to the next.
    /// </summary>
    ScriptedClient ada = null!;

    [Fact]
    public void TheNationThatLeadsTheGuardianToTheGateWinsAndIsFavoured()
    {
        Arrive(hasBots: false);
        Assert.Equal((1, 1), (ada.Take<ZodiacBattleNotify>().state, State().round));
        // Bea stays outside the battlefield, to show at the end that the outcome and its favour
        // also reach those who did not fight.
        var bea = Enter("Bea");
        Join(ada);
        Assert.Equal((Battlefield, TeamCode.RED), (ada.Land!.ID, Server.UnitOf("Ada").teamTag));
        Server.Command("Ada", "//zodiac");
        Pass(6);

        StandByGuardian();
        Pass(41);
        Assert.Equal(1, ada.Take<NotifyZodiacBattleRoom>().type);
        long guardian = ada.Inbox.OfType<ZodiacBattleCapture>().Last().unit_id;
        // The guardian walks on, so Ada must be put beside it again each second. The limit of 100
        // keeps a battle that never ends from hanging the test.
        for (int second = 0; second < 100 && Room().IsUnderWay; second++)
        {
            StandByGuardian();
            Pass(1);
        }

        Assert.Equal((TeamCode.RED, 100_711 + 1), (Room().Winner, Server.With("Ada", player => player.Field.UnitOf(guardian)!.Kind.id)));
        Pass(4);
        Assert.Equal(1, ada.Take<ZodiacBattleRoomResult>().hometownid);
        Assert.True(Server.With("Ada", player => player.CountOf(ItemIDs.GOLD)) >= 5500);
        Relog();
        Assert.Equal(Town, ada.Land!.ID);

        // The war's result comes some seconds after the battle's own. Ada has logged in anew
        // meanwhile, so it is read from Bea's inbox.
        Pass(8);
        var outcome = bea.Inbox.OfType<ZodiacBattleNotify>().Last();
        Assert.Equal((3, 1, 100_702), (outcome.state, outcome.hometown_id, outcome.buff_id));
        Assert.Contains(Server.UnitOf("Bea").buff, buff => buff.id == outcome.buff_id);
    }

    [Fact]
    public void EnemiesHoldTheGuardianUpAndTurnItToStone()
    {
        Arrive(hasBots: false);
        var bea = Enter("Bea");
        // Must be set before joining, so that Bea enters on the other side.
        Server.With("Bea", player => player.Character.Public.hometownID = 2);
        Server.Command("Bea", "//level 20");
        Join(ada);
        Join(bea);
        Server.Command("Ada", "//zodiac");
        Pass(6);
        StandByGuardian();
        Pass(42);
        Assert.True(Guardian().Position.X > Start().X);

        StandByGuardian("Bea");
        // Gives the guardian a second to stop before its place is noted; over the next three it
        // must not move at all.
        Pass(1);
        float halted = Guardian().Position.X;
        Pass(3);
        Assert.Equal(halted, Guardian().Position.X);

        // Takes Ada away, so that Bea alone stands by the guardian. It then changes its kind
        // without leaving the spot.
        Server.With("Ada", player => player.Place(player.Field.Land.Home));
        Pass(41);
        Assert.Equal((halted, 100_722L), (Guardian().Position.X, (long)Guardian().Kind.id));
        // Given during the battle, the command ends it, and as neither side has won the result is
        // a draw.
        Server.Command("Ada", "//zodiac");
        Pass(1);
        Assert.Equal(Match.Draw, Room().Winner);
    }

    [Fact]
    public void BotsTakeBothSidesAndAFullFieldHasAQueueInWhichTheyGiveWay()
    {
        Arrive(hasBots: true);
        Server.Command("Ada", "//zodiac full");
        long roomID = Infos()[0].room_id;
        Assert.Equal(StatusCode.ROOM_FULL, StatusOf(ada, new PeekJoinableZodaicBattleRoom { room_id = roomID }));
        // Nobody else is waiting, so Ada gets number 1.
        Assert.Equal(1, ada.Request<IssuanceZodiacBattleRoomWaitNumber.Result>(
            new IssuanceZodiacBattleRoomWaitNumber { room_id = roomID }).wait_number);

        Pass(25);
        Assert.Equal(StatusCode.SUCCESS_ZODIAC_BATTLE_ROOM_WAIT_END,
            StatusOf(ada, new GetZodiacBattleRoomWaitNumber { room_id = roomID }));
        // The place won in the queue has to outlast a new login.
        Relog();
        Assert.Equal(StatusCode.SUCCESS, StatusOf(ada, new RequestJoinRoom { id = roomID }));
        Assert.Equal(Battlefield, ada.Land!.ID);
        Assert.True(Infos()[0] is { ardenvale_number: > 0, brackmoor_number: > 0 });

        Relog();
        // When the last real player has gone, the bots have a second to leave the battlefield too.
        Pass(1);
        Assert.DoesNotContain(Server.Bots, bot => bot.Player.Field.IsInstance);
    }

    [Fact]
    public void WhoMayNotEnterIsToldWhyAndStaysWhereTheyAre()
    {
        Arrive(hasBots: false);
        long roomID = Infos()[0].room_id;
        Check(StatusCode.NOT_EXIST_ROOM, new RequestJoinZodiacBattleRoom { room_id = 5 });
        Check(StatusCode.NOT_EXIST_ROOM, new GetZodiacBattleRoomWaitNumber { room_id = roomID });
        // Each move prepares the checks after it, so their order matters. Dying comes last for
        // Ada, as it would get in the way of the other refusals.
        Server.Teleport("Ada", Meadow);
        Check(StatusCode.CANNOT_USE_HERE, new PeekJoinableZodaicBattleRoom { room_id = roomID });
        Check(StatusCode.CANNOT_USE_HERE, new RequestJoinRoom { id = roomID });
        Server.Teleport("Ada", Town, LandOf(Town).SpotAt(PlaceNames.WorldSign));
        Check(StatusCode.CANNOT_USE_HERE, new RequestJoinRoom { map_id = 1006, use_teleport_ticket = true });
        Server.Command("Ada", "//hurt");
        Check(StatusCode.UNIT_DEAD, new RequestJoinZodiacBattleRoom { room_id = roomID });
        var request = new RequestJoinZodiacBattleRoom { room_id = roomID };
        // Bea has just entered and, unlike Ada, was not raised to level 20.
        Assert.Equal(StatusCode.CANNOT_JOIN_ZODIACBATTLE_LEVEL_LIMIT, StatusOf(Enter("Bea"), request));
        Assert.Equal(Town, Server.MapOf("Ada"));

        // The request's type is on both sides of the comparison only so that a failure names the
        // request it belongs to.
        void Check(int status, IExtensible request) =>
            Assert.Equal((request.GetType(), status), (request.GetType(), StatusOf(ada, request)));
    }

    [Fact]
    public void ARestartLeavesTheGuardianWhereItIsAndADecidedBattleDecided()
    {
        var folder = Directory.CreateTempSubdirectory();
        Arrive(hasBots: false, saveFile: Path.Combine(folder.FullName, "world.json"));
        Join(ada);
        Server.Command("Ada", "//zodiac");
        Pass(6);
        StandByGuardian();
        Pass(43);
        var (place, kind) = (Guardian().Position, Guardian().Kind.id);
        Assert.True(place.X > Start().X);

        Restart();
        Assert.Equal((Town, 2), (Server.MapOf("Ada"), State().state));
        Join(ada);
        Assert.Equal(kind, Guardian().Kind.id);
        // The guardian may have walked a little between the reading and the restart or after it,
        // so up to one tile is allowed.
        Assert.InRange(Vector2.Distance(place, Guardian().Position), 0, Land.Tile);
        Pass(6);
        Server.Command("Ada", "//win");

        Restart();
        // Read after the restart: when the outcome is announced a second time around, the gold
        // must not be paid again.
        long gold = Server.With("Ada", player => player.CountOf(ItemIDs.GOLD));
        Assert.Equal(StatusCode.NOT_EXIST_ROOM, StatusOf(ada, new RequestJoinZodiacBattleRoom { room_id = Infos()[0].room_id }));
        Pass(8);
        Assert.Equal((3, 1), (State().state, ada.Inbox.OfType<ZodiacBattleNotify>().Last().hometown_id));
        Assert.Equal(gold, Server.With("Ada", player => player.CountOf(ItemIDs.GOLD)));
        // The server must let go of its save file before the folder is deleted.
        Server.Dispose();
        folder.Delete(recursive: true);
    }

    /// <summary>Ada, of the first nation, is told that the battlefields are open.</summary>
    void Arrive(bool hasBots, string? saveFile = null)
    {
        // Comes first because it puts a new server in place, and Ada has to enter that one.
        // Without a save file, nothing would be left for Restart to find.
        Replace(Options with { HasMonsters = false, HasBots = hasBots, SaveFile = saveFile });
        ada = Enter("Ada");
        Server.Command("Ada", "//level 20");
        Server.Command("Ada", "//clock tuesday");
        Server.Command("Ada", "//clock 1d");
        Server.Command("Ada", "//zodiac");
        Pass(0.1);
    }

    void Join(ScriptedClient client) =>
        Assert.Equal(StatusCode.SUCCESS, StatusOf(client, new RequestJoinZodiacBattleRoom { room_id = Infos()[0].room_id }));

    void Restart()
    {
        // The same options name the same save file, from which the new server takes up the world.
        // The old client belongs to the old server, so Ada has to connect again.
        Replace(Server.Options);
        ada = Connect("Ada");
        ada.LogIn();
        Pass(2.5);
    }

    void Relog()
    {
        ada.Request<LeaveZodiacBattle.Result>(new LeaveZodiacBattle());
        ada.Dispose();
        // Lets the server notice the lost connection before the same account connects again.
        Server.Settle();
        ada = Connect("Ada");
        ada.LogIn();
    }

    GetZodiacBattleState.Result State() => ada.Request<GetZodiacBattleState.Result>(new GetZodiacBattleState());

    List<TZodiacBattleInfo> Infos() => ada.Request<GetZodiacBattleInfo.Result>(new GetZodiacBattleInfo()).battle_infos;

    /// <summary>
    /// Looks the room up through the war and not through Ada's field, so it also works while she is
    /// elsewhere.
    /// </summary>
    ZodiacBattle Room() => Server.With("Ada", player => ZodiacWar.Of(player.Server).Rooms[0]);

    Guardian Guardian() => Server.With("Ada", _ => Room().Field.Residents.OfType<Guardian>().Single());

    Vector2 Start() => LandOf(Battlefield).SpotAt("STATUE")!.Value;

    /// <summary>
    /// The named player must already be on the battlefield, since the guardian is looked for in
    /// that player's field. The tile of distance is along Y, and the player does not follow the
    /// guardian afterwards.
    /// </summary>
    void StandByGuardian(string name = "Ada") => Server.With(name, player =>
        player.Place(player.Field.Residents.OfType<Guardian>().Single().Position + new Vector2(0, Land.Tile)));
}
