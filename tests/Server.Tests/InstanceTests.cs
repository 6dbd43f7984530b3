/*
 * Tests of instanced fields, run through a live server with scripted clients. Open creates an
 * instance of the Meadow land under a nested room mode, moves the named players in and lets 0.1
 * seconds pass, so a test starts with the countdown already running. From there a test lets time
 * go by with Pass and reads states from a client's inbox or from the server. The last test needs
 * no field: it asks the side rule directly.
 */
namespace Orvane.Tests;

public sealed class InstanceTests : FightTest
{
    [Fact]
    public void AnInstanceRunsThroughItsStatesAndTeamsFightOnlyWhileItPlays()
    {
        var bea = Enter("Bea");
        // Open has used 0.1 of the countdown's 3 seconds when it returns, so the first strike
        // falls before play and must miss. The 3.1 seconds passed later carry the clock over the
        // end.
        var match = Open("Ada", "Bea");
        long beaID = bea.Me!.id;
        Assert.Equal(RoomState.FINAL_READY, Ada.Take<RoomStateChanged>().room!.state);
        Strike(beaID);
        Assert.Equal(0, HitsOn(beaID));

        Pass(3.1);
        Strike(beaID);

        Assert.Equal(RoomState.PLAYING, Ada.Take<RoomStateChanged>().room!.state);
        Assert.Equal(1, HitsOn(beaID));
        Assert.Equal([Self.id, beaID], Ada.Inbox.OfType<RoomUpdated>().Last().room!.players.Select(player => player.id));
        Assert.NotEqual(match.Field.ID, Open().Field.ID);
    }

    [Fact]
    public void AUnitThatFailsHoldsUpNeitherTheOthersNorTheCountdown()
    {
        var field = Open("Ada").Field;
        List<string> done = [];
        Server.With("Ada", _ =>
        {
            field.Add(new Puppet(field, () => throw new InvalidOperationException()));
            field.Add(new Puppet(field, () => done.Add("moved")));
            field.SetState(RoomState.PLAYING, seconds: 1, () => done.Add("over"));
        });

        Pass(1.5);

        // The working puppet adds "moved" each time it is advanced, hence Distinct. That both
        // words appear shows that the throwing puppet, though added first, stopped neither its
        // neighbour nor the timer.
        Assert.Equal(["moved", "over"], done.Distinct());
        // The puppet throws on each advance during the 1.5 seconds, yet a single fault is
        // expected.
        Assert.StartsWith("Unit 301", Assert.Single(TakeFaults()));
    }

    [Fact]
    public void LeavingLeadsBackAliveAndAnEmptyInstanceIsDropped()
    {
        var match = Open("Ada");
        bool isLateWorkDone = false;
        // Due after 1 second, while 2 seconds pass after the leaving. The flag would turn true if
        // a dropped field still ran its timers.
        Server.With("Ada", _ => match.Field.After(1, () => isLateWorkDone = true));
        Command("//hurt");

        Ada.Request<Respawn.Result>(new Respawn { type = RespawnType.INSTANT_OUTING });
        Pass(2);

        Assert.Equal((Meadow, Clearing, false), (Ada.Land!.ID, At(Self), Self.dead));
        Assert.Equal(TeamCode.PLAYER, Self.teamTag);
        Assert.Empty(Server.World.Instances<Match>());
        Assert.False(isLateWorkDone);
    }

    [Fact]
    public void ALoginAfterALostConnectionIsOutside()
    {
        Open("Ada");
        Ada.Dispose();

        var again = Connect("Ada");
        again.LogIn();

        Assert.Equal((Meadow, Clearing), (again.Land!.ID, At(again.Me!)));
    }

    [Theory]
    [InlineData(new ResourceTag[0], 0, true)]
    [InlineData(new[] { ResourceTag.PVP }, 0, false)]
    [InlineData(new[] { ResourceTag.PVP }, 7, false)]
    [InlineData(new[] { ResourceTag.PVP, ResourceTag.PVP_PARTY_TEAM }, 7, true)]
    [InlineData(new[] { ResourceTag.PVP, ResourceTag.PVP_PARTY_TEAM }, 0, false)]
    public void TheMapSaysWhetherPlayersAreFriends(ResourceTag[] tags, long partyID, bool areFriends)
    {
        // The same side is passed as both parties, so the outcome depends on the tags and the
        // party alone. Party 0 counts as no party: with both tags set, 7 makes friends and 0 does
        // not.
        var map = new ResourceMap(1, "");
        map.tags.UnionWith(tags);
        var side = new Side(TeamCode.PLAYER, IsPlayer: true, PartyID: partyID);

        Assert.Equal(areFriends, SideRule.AreFriends(side, side, isArena: false, map));
    }

    /// <summary>
    /// The order of names matters: the first to enter an empty field becomes RED and later ones
    /// BLUE. Each stands one tile further from the clearing than the one before. Without names the
    /// instance stays empty.
    /// </summary>
    Match Open(params string[] names)
    {
        var match = new Match();
        var field = Server.With("Ada", _ => Server.World.OpenInstance(LandOf(Meadow), match));
        foreach (var (place, name) in names.Index())
            Server.With(name, player => player.MoveTo(field, Clearing + Tiles(place + 1)));
        Pass(0.1);
        return match;
    }

    sealed class Match : RoomMode
    {
        public override bool IsArena => true;

        public override void OnEntering(Player player) => player.Team = Field.Players.Count == 0 ? TeamCode.RED : TeamCode.BLUE;

        public override void OnLoaded(Player player)
        {
            // Runs for each player who finishes loading, but starts the countdown only once nobody
            // present is still loading.
            if (Field.Players.All(one => one.HasLoaded))
                Field.SetState(RoomState.FINAL_READY, 3, then: () => Field.SetState(RoomState.PLAYING));
        }
    }

    /// <summary>
    /// A unit whose turn is whatever the test passes in. Its data id 301 is what the fault text
    /// "Unit 301" is checked against.
    /// </summary>
    sealed class Puppet(Field field, Action act) : Resident(field, ResourceUnit.Get(301)!, Clearing)
    {
        public override void Advance(double now) => act();
    }
}
