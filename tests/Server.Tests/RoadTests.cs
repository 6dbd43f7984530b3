/*
 * Takes scripted clients along a player's way through the world: the lobby, login, walking,
 * portals, logout and the return. Walk and Touch go through the server's own checks of movement
 * and portals, while slash commands and Teleport merely set the scene. Several tests end by
 * asserting that RefusedMoves is zero, which shows that the server accepted each step the client
 * took.
 */
namespace Orvane.Tests;

public sealed class RoadTests : ServerTest
{
    /// <summary>
    /// One long journey in which each step needs the one before: the lobby gives the ticket, the
    /// signup fills the slot, and the login names the chat server.
    /// </summary>
    [Fact]
    public void ANewcomerGoesFromTheLobbyToTheMeadowAndFindsTheSamePlaceAtTheNextLogin()
    {
        var group = Ask("api/server_groups", new { snsId = "7" }).GetProperty("servers")[0];
        Assert.Equal((1, 0), (group.GetProperty("id").GetInt32(), group.GetProperty("accountCounter").GetInt32()));
        var ticket = TakeTicket("7");
        Assert.Equal(Server.WorldAddress, ticket.GetProperty("host").GetString());

        var client = Connect("7");
        Assert.Equal(Server.Now, client.Take<Ping>().time);
        var slots = client.Request<GetAccounts.Result>(new GetAccounts { snsID = "7" }).players;
        // A new account shows four slots. An id of 0 marks an empty one, and the last is locked.
        Assert.Equal([(0L, false), (0, false), (0, false), (0, true)], slots.Select(slot => (slot.id, slot.account!.locked)));
        Assert.Equal(0, client.Request<CheckNameDuplicate.Result>(new CheckNameDuplicate { name = "Ada" }).status);
        Assert.Equal(1, client.Request<SignupResult>(client.NewSignup("Ada", slot: 1)).slot);

        var login = client.LogIn(1, ticket.GetProperty("ticket_id").GetString()!);
        Assert.Equal(("Ada", 0), (login.player!.@public!.name, login.status));
        Assert.Equal(Town, client.Take<JoinRoom>().room!.mapID);
        // The login reply names the chat server as host and port; the part after the colon is the
        // port to connect to.
        var chat = new ScriptedClient(Server, "7", int.Parse(login.chatServerHost.Split(':')[1]));
        Assert.Equal(0, chat.Request<LoginChat.Result>(new LoginChat { snsID = "7", slot = 1 }).status);

        client.Send(new UnitTouched { targetID = client.Units.Values.Single(unit => unit.dataID == 204).id, click = true });
        Assert.Equal("Elder Osric", client.Take<GotNPCCommand>().commands[0].name);

        Walk(client, "@WARP_1101");
        Assert.Equal(0, client.Touch("@WARP_1101"));
        Assert.Equal((Meadow, LandOf(Meadow).SpotAt("FROM_1001")), (client.Take<JoinRoom>().room!.mapID, client.Position));
        Assert.Contains(client.Units.Values, unit => unit.type == UnitType.ENEMY);
        // Moves away from the arrival spot before logging out. Otherwise the next login could not
        // show whether the position was kept or the player merely put at the entrance again.
        Walk(client, "QUEST_1");
        Assert.Equal(0, client.Request<Logout.Result>(new Logout()).status);
        Assert.Empty(Server.PlayersOnline);

        var again = Connect("7");
        again.LogIn(1);
        Assert.Equal((Meadow, client.Position, 0), (again.Land!.ID, again.Position, Server.RefusedMoves));
    }

    [Fact]
    public void TheLoginBringsAllThatTheClientReadsUncheckedAndComesBeforeTheRoom()
    {
        Server.AddCharacter("7", "Ada");
        var client = Connect("7");
        client.Send(new Login { sns_id = "7" });
        Server.Settle();
        // Only the first four messages have a fixed order here; whatever follows them is left
        // open.
        Assert.Equal(
            [typeof(Ping), typeof(LoginResult), typeof(JoinRoom), typeof(WelcomeField)],
            client.Inbox.Take(4).Select(record => record.GetType()));

        var login = client.Take<LoginResult>();
        var player = login.player!;
        Assert.All<object?>([login.server, login.options, player.levels, player.pets, player.bytes, player.currency],
            Assert.NotNull);
        Assert.Equal((90, 20), (player.stats!.stats.Count, player.quick_slot!.quick!.slots.Count));
        Assert.All([player.gameBag!, player.avatarBag!, player.cabinetBag!], bag => Assert.True(bag.capacity > 0));
        // A worn weapon is also an item in the game bag, and both places must name it by the same
        // id.
        Assert.Contains(player.gameBag!.items, item => item.id == player.clothes!.equip_slot!.weapon!.id);
        Assert.Contains(player.skills!.skills, skill => skill.data_id == 1);
        Assert.True(player.@private is { main_tutorial_completed: true, max_exp: > 0 });
        Assert.True(
            client.Me is { visible: true, moveEnabled: true, moveSpeed: > 0, skin_id: > 0, hp: > 0, maxHP: > 0, dirY: -1 });

        IExtensible[] questions =
        [
            new RequestTPlayerArenaInfoTotal(), new RequestRestrictionList(), new GetRegisteredPets(), new GetAvatarOptionIDs(),
            new ReqCraftLoad(), new ReqBanChatLoad(), new PremiumServiceLoad(), new GroupCoolTimeLoad(),
            new GetZodiacBattleState(),
            new GetFriends(), new GetChatBlockedList(),
        ];
        // A reply without a status passes, and so does one whose status is not negative. Request
        // itself needs some reply, so an unanswered question is the other way to fail.
        Assert.All(questions, asked =>
            Assert.True(client.Request<IExtensible>(asked) is not IHasStatus { status: < 0 }));
    }

    [Fact]
    public void TwoPlayersSeeEachOtherComeWalkAndGo()
    {
        var ada = Enter("Ada");
        var bea = Enter("Bea");
        Assert.Equal("Ada", bea.Units[ada.Me!.id].name);
        Assert.NotNull(ada.Take<UnitJoined>().unit!.clothes!.hair);

        ada.WalkTo("NPC_204");
        Walk(bea, "@WARP_1101");
        // Compares crosswise: where each client believes itself to be must be where the other one
        // sees it.
        Assert.Equal((bea.Position, ada.Position), (At(ada.Units[bea.Me!.id]), At(bea.Units[ada.Me.id])));
        // A player's own steps must not be sent back to the one who took them.
        Assert.DoesNotContain(bea.Inbox.OfType<UnitMove2>(), move => move.unitID == bea.Me.id);

        bea.Touch("@WARP_1101");
        Assert.Equal(bea.Me.id, ada.Take<UnitLeft>().unitID);
        Walk(bea, "@WARP_1001");
        bea.Touch("@WARP_1001");
        // Bea's second arrival must put her back among the units Ada knows, under the same id as
        // before.
        Assert.Contains(bea.Me.id, ada.Units.Keys);
        bea.Dispose();
        Pass(0.1);
        Assert.DoesNotContain(bea.Me.id, ada.Units.Keys);
    }

    /// <summary>
    /// Touches each portal between maps that set no conditions, starting anew on the portal's map
    /// every time because the previous touch led away from it.
    /// </summary>
    [Fact]
    public void EveryPortalOfTheStarterWorldCanBeWalkedToAndLeadsWhereItSays()
    {
        Switches.AreMonstersPeaceful = true;
        var client = Enter("Ada");
        // Stays entered until the test ends, since the map look-ups in the loop and in both local
        // functions need the world's data.
        using var data = WorldData.Packaged.Enter();
        foreach (var land in ResourceManager.Get().allMaps.Where(IsOpen).Select(map => LandOf(map.id)))
        {
            foreach (string portal in land.ObjectNames.Where(LeadsToAnOpenMap))
            {
                Server.Teleport("Ada", land.ID);
                Server.Settle();
                Walk(client, portal);
                Assert.Equal((0, portal), (client.Touch(portal), PlaceNames.WarpPrefix + client.Land!.ID));
            }
        }
        Assert.Equal(0, Server.RefusedMoves);

        static bool IsOpen(ResourceMap map) => map.checkConditions.conditions.Count == 0;

        // The prefix is tested first, so the number is parsed for portals alone. What follows the
        // prefix must be the id of an existing map.
        static bool LeadsToAnOpenMap(string name) => name.StartsWith(PlaceNames.WarpPrefix)
            && IsOpen(ResourceMap.Get(long.Parse(name[PlaceNames.WarpPrefix.Length..]))!);
    }

    /// <summary>
    /// Map 1303 has two doors of the same name, so the spot where Ada stands decides which one she
    /// touches. At 2 4 her level is at first too low; at level 60 the door at 6 4 still refuses
    /// her, while the one at 2 4 lets her through to Barrow.
    /// </summary>
    [Fact]
    public void OfTheDoorsThatLeadToOneMapEachAsksForSomethingElse()
    {
        const string Out = "@WARP_1301";
        var client = Enter("Ada");
        Server.Command("Ada", "//go 1303 2 4");
        Assert.Equal(StatusCode.CANNOT_USE_HERE, client.Touch(Out));
        Server.Command("Ada", "//level 60");
        Server.Command("Ada", "//go 1303 6 4");
        Assert.Equal(StatusCode.CANNOT_USE_HERE, client.Touch(Out));
        Server.Command("Ada", "//go 1303 2 4");
        Assert.Equal((0, Barrow), (client.Touch(Out), client.Land!.ID));
    }
}
