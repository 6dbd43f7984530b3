/*
 * Checks how the static Config takes its values from the address document, the development
 * document and a review answer. Each test calls Initialize first and then reads the fields, in one
 * case after ApplyReview has had the chance to replace the lobby address. As those fields are
 * shared by the whole process, Dispose puts them back.
 */
namespace Orvane.Tests;

public sealed class ConfigTests : StageTest
{
    const string Debug =
        "<Debug><FixHost>here</FixHost><AutoConnect>yes</AutoConnect><IgnoreAssetBundle>false</IgnoreAssetBundle></Debug>";

    public override void Dispose()
    {
        Config.IsDevelopment = false;
        Config.ignoreAssetBundle = false;
        Config.reviewServer = false;
        Config.webURL = "";
        Config.fixHost = "";
        Config.fixChatHost = "";
        base.Dispose();
    }

    [Fact]
    public void TheDevelopmentDocumentCountsOnlyInDevelopmentAndUpToItsFirstFault()
    {
        // Outside development the document is passed in but must leave fixHost untouched.
        Config.Initialize(null, Debug);
        Assert.Equal("", Config.fixHost);

        Config.IsDevelopment = true;
        Config.Initialize(null, Debug);
        // Reading stops at "yes", which is no boolean. FixHost came before it and counts; the
        // false for IgnoreAssetBundle comes after it and is not applied, so that stays true.
        Assert.Equal(("here", false, true), (Config.fixHost, Config.autoConnect, Config.ignoreAssetBundle));
        // Values are escaped before they enter the path, so the slash in "a/b" cannot add a
        // segment.
        Assert.EndsWith("sns_id/a%2Fb/playerId/1/message/x%3F", Config.DebugLogPath("a/b", 1, "x?"));
        Assert.Contains("AutoConnect", Assert.Single(TakeErrors()));
    }

    [Theory]
    [InlineData(CurrentBundleVersion.version, "https://review.example", "https://review.example/")]
    [InlineData(CurrentBundleVersion.version, "http://review.example", "https://lobby.example:9980/")]
    [InlineData(CurrentBundleVersion.version, "file:///etc", "https://lobby.example:9980/")]
    [InlineData("0.1", "https://review.example", "https://lobby.example:9980/")]
    public void OnlyAWebAddressForThisVersionReplacesTheLobby(string version, string lobby, string expected)
    {
        // The address has no scheme; https and a closing slash are added, which gives the fallback
        // expected in three of the cases.
        Config.Initialize("<Addresses><WebURL>lobby.example:9980</WebURL></Addresses>", null);
        Config.ApplyReview(version, lobby);

        Assert.Equal((expected, expected.Contains("review")), (Config.webURL, Config.reviewServer));
    }
}
