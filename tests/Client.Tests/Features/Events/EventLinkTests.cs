/*
 * Checks that the account and token are added only to https links, before the fragment and with
 * the token escaped, while other schemes give null.
 */
namespace Orvane.Tests;

public sealed class EventLinkTests
{
    [Theory]
    [InlineData("http://orvane.example/news", null)]
    [InlineData("file:///news", null)]
    [InlineData("https://orvane.example/news?a=1#top", "https://orvane.example/news?a=1&vpsn=7&token=a%26b&evtno=2#top")]
    public void ATokenGoesOnlyToAConfidentialAddress(string url, string? opened) =>
        Assert.Equal(opened, Popup_Events.LinkAddress(url, 7, "a&b", 2));
}
