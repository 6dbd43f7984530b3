/*
 * Checks how the lists of server groups and servers are fetched from the lobby, and what the
 * player sees when that fails. A local WebStub plays the lobby, and Config.webURL is pointed at it
 * before a scene is set up. Requests go out through the manager or through Shell, which adds the
 * loading overlay and the alert. The answers arrive while frames are stepped, so the tests wait
 * with WebStub.StepUntil.
 */
using System.Text;

namespace Orvane.Tests;

public sealed class ServerListTests : StageTest
{
    /// <summary>
    /// The second entry mixes forms on purpose: an id in quotes, a whole number written as 5.0, and
    /// tags with an empty part and a space.
    /// </summary>
    const string Entries = """
        {"servers": [
          {"id": 0, "host": "elsewhere:1"},
          {"id": "2", "name": "Dawn", "host": "a:1", "popularity": 0.25,
           "created_players": 5.0, "accountCounter": 3, "tags": "NEW,, x"}
        ]}
        """;

    readonly WebStub lobby = new(_ => Encoding.UTF8.GetBytes(Entries));
    /// <summary>
    /// Field initialisers run before the constructor body, so this holds the values from before the
    /// test changed them.
    /// </summary>
    readonly (string WebURL, string? FixHost) usual = (Config.webURL, Config.fixHost);

    public ServerListTests()
    {
        Config.webURL = lobby.Address;
        Config.fixHost = "here:2";
        new SceneObject("Scene", Canvas.Create().Object).Add<OfflineScene>();
        Stage.Step();
    }

    static AssetBundleManager Manager => AssetBundleManager.Get();

    public override void Dispose()
    {
        (Config.webURL, Config.fixHost) = usual;
        Config.IsDevelopment = false;
        lobby.Dispose();
        base.Dispose();
    }

    [Theory]
    [InlineData(false, "a:1")]
    [InlineData(true, "here:2 a:1")]
    public void OnlyDevelopersSeeTheirOwnGroups(bool isDevelopment, string hosts)
    {
        Config.IsDevelopment = isDevelopment;

        Assert.Equal((true, null), FetchGroups());

        // The group with id 0 is not shown under its own host. Developers get the fixed host in
        // front of the fetched groups.
        Assert.Equal(hosts, string.Join(' ', Manager.serverGroups.Select(group => group.host)));
        // The id "2" is read as a number, but 5.0 is not accepted as a whole number and leaves
        // created_players at 0. Tags are split at commas without trimming or dropping empty parts.
        Assert.True(Manager.serverGroups[^1] is
        {
            id: 2, popularity: 0.25f, created_players: 0, accountCounter: 3,
            tags: ["NEW", "", " x"]
        });
        Assert.Equal(("/api/server_groups", $$"""{"snsId":"{{Shell.GetSNSID()}}"}"""), lobby.Requests.Single());
    }

    /// <summary>
    /// The cases are no answer, no JSON, a list at the top, no "servers", and one bad entry after a
    /// good one. The last shows that a list is taken whole or not at all.
    /// </summary>
    [Theory]
    [InlineData(null)]
    [InlineData("<html>")]
    [InlineData("[]")]
    [InlineData("{}")]
    [InlineData("""{"servers": [{"id": 1}, 7]}""")]
    public void AFailedFetchSaysSoAndKeepsTheLastList(string? answer)
    {
        // A good fetch comes first, so that there is a list to keep when the next one fails.
        FetchGroups();
        lobby.Answer = _ => answer == null ? null : Encoding.UTF8.GetBytes(answer);

        Assert.Equal((false, "FetchServers failed. Please check your internet connection.."), FetchGroups());
        Assert.Equal("Dawn", Manager.serverGroups.Single().name);
    }

    [Fact]
    public void AFetchReplacesOnlyAnEarlierOneOfItsKind()
    {
        bool hasServers = false;
        GameSettings.SetServerGroupID(2);
        Shell.FetchServers(() => hasServers = true);
        // FetchGroups below asks for the same kind of list and replaces this request, whose
        // callback must then stay silent. The server request is of another kind and goes on.
        Manager.FetchServerGroups((_, _) => Assert.Fail("The first fetch was replaced."));

        FetchGroups();
        WebStub.StepUntil(() => hasServers);

        // The server list keeps id 0, which the group list does not show.
        Assert.Equal([0, 2], Manager.servers.Select(server => server.id));
        Assert.Contains(("/api/server_group", """{"groupId":"2"}"""), lobby.Requests);
        // Success leaves the overlay up; in the failure test below it comes down together with the
        // alert.
        Assert.True(Shell.isLoading);
    }

    [Fact]
    public void AFailedServerListTakesTheOverlayDownAndTellsThePlayer()
    {
        lobby.Answer = _ => null;

        Shell.FetchServers(() => Assert.Fail("There is no list."));
        Assert.True(Shell.isLoading);
        WebStub.StepUntil(() => Shell.GetPopup<Popup_Alert>() != null);

        Assert.False(Shell.isLoading);
    }

    /// <summary>
    /// Turns the callback into a return value by stepping until the report arrives.
    /// </summary>
    static (bool, string?) FetchGroups()
    {
        (bool, string?)? report = null;
        Manager.FetchServerGroups((success, message) => report = (success, message));
        WebStub.StepUntil(() => report != null);
        return report!.Value;
    }

    sealed class OfflineScene : Scene_Base
    {
        protected override bool NeedsConnection => false;
    }
}
