/*
 * Checks the address to which Scene_Game sends a debug line and the form the line takes in it,
 * with a local WebStub as the lobby. Config.webURL is shared by the whole process, so Dispose puts
 * the usual value back.
 */
namespace Orvane.Tests;

public sealed class DebugLogTests : StageTest
{
    readonly WebStub server = new(_ => []);
    readonly string usualLobby = Config.webURL;

    public override void Dispose()
    {
        Config.webURL = usualLobby;
        server.Dispose();
        base.Dispose();
    }

    [Fact]
    public void ALineGoesOutAsOneSegmentAndOnlyWhereNobodyReadsAlong()
    {
        Config.webURL = "http://lobby.invalid/";
        Assert.False(Scene_Game.co_SendDebugLog("secret").MoveNext());

        Config.webURL = server.Address;
        // The message holds a slash, which would split the path in two if it were sent as it is.
        var sending = Stage.Routines.Start(Scene_Game.co_SendDebugLog("a/b"));
        WebStub.StepUntil(() => sending.IsDone);

        Assert.Contains("/playerId/-1/message/a2Fb", Assert.Single(server.Requests).Path);
    }
}
