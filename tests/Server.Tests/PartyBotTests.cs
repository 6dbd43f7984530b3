/*
 * Tests the bots that form parties, on a server started anew with HasBots before Ada enters it. A
 * party search makes them gather, so the first test compares the server's parties before a search,
 * right after it, and once nobody has searched for a while. The second joins a listed party,
 * follows its leader on a hunt and leaves again.
 */
namespace Orvane.Tests;

public sealed class PartyBotTests : ServerTest
{
    const int Amberwood = 1102;

    readonly ScriptedClient ada;

    public PartyBotTests()
    {
        Replace(Options with { HasBots = true });
        ada = Enter("Ada");
        Server.Command("Ada", "//level 30");
        Server.Command("Ada", "//job warrior");
    }

    [Fact]
    public void TheyGatherOnlyWhileSomebodyLooksAndInviteWhoStaysAlone()
    {
        Assert.Empty(Server.Parties.All);
        Assert.Equal(4, ada.Request<PartySearch.Result>(new PartySearch()).party.Count);

        Pass(31, step: 1);
        Assert.Equal(AlertType.INVITE_PARTY, ada.Take<Alert>().type);

        Pass(190, step: 1);
        Assert.Empty(Server.Parties.All);
    }

    [Fact]
    public void ALeaderHuntsAtItsObjectiveAndGoesHomeWhenItIsLeft()
    {
        var listed = ada.Request<PartySearch.Result>(new PartySearch()).party;
        StatusOf(ada, new PartyJoin { partyID = listed.Single(party => party.objective_map_id == Amberwood).id });
        Pass(14);
        long roomID = ValueGrammar.ParseOr(ada.Take<Alert>().args[0], 0L);
        Assert.Equal(StatusCode.SUCCESS, StatusOf(ada, new RequestJoinRoom { id = roomID }));

        ada.Inbox.Clear();
        // Ada is set beside the leader once a second, so that she keeps up with the hunt. The loop
        // ends at the first experience gained or after 40 seconds, and the check below tells
        // which.
        for (int second = 0; second < 40 && !ada.Inbox.Exists(record => record is EXPUpdated); second++)
        {
            Server.With("Ada", player => player.Place(player.Party!.Master.Player!.Position));
            Pass(1);
        }
        Assert.Contains(ada.Inbox, record => record is EXPUpdated);

        StatusOf(ada, new PartyLeave());
        Pass(1);
        Assert.Equal(Town, Server.MapOf("Petra"));
    }
}
