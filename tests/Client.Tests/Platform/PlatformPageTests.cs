/*
 * Checks the platform's own pages, which end the game or open a web address, by what the stage and
 * the window record: a wish to quit, or an address handed to the browser.
 */
namespace Orvane.Tests;

public class PlatformPageTests : ScreenTest
{
    static PlatformManager Platform => PlatformManager.Get();

    [Fact]
    public void TheGameQuitsOnlyWhenThePlayerSaysSo()
    {
        Platform.ShowEndingBanner();
        // The second request must not stack another dialog, since a single Cancel has to make the
        // question go away.
        Platform.ShowEndingBanner();
        Click("Cancel");
        WaitUntilGone("Leave Orvane");
        Assert.False(Stage.WantsToQuit);

        Platform.ShowEndingBanner();
        WaitFor("Leave Orvane");
        Click("Quit");
        Frame();
        Assert.True(Stage.WantsToQuit);
    }

    [Fact]
    public void MaintenanceEndsTheGameHoweverItsAlertIsClosed()
    {
        Platform.ShowServerMaintenance();
        WaitFor("come back a little later");
        Press(Key.Escape);

        Assert.True(Stage.WantsToQuit);
    }

    [Theory]
    [InlineData("https://example.org/help", true)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("Help_Url_Bag", false)]
    public void OnlyAWebAddressIsOpenedAndAnyOtherIsOwnedUpTo(string address, bool opens)
    {
        Platform.ShowWeb("", address);
        Pass(0.5);

        // Exactly one of the two must hold: one address was browsed, or the player was told that
        // there is no page.
        Assert.Equal((opens, !opens), (Window.Browsed.Count == 1, Sees("There is no page")));
    }
}
