/*
 * Checks that ShopRule refuses a product one second before BeginAt, sells it from that very second
 * and refuses it again one second after EndAt, with the fake buyer's Now, in Unix seconds, as the
 * clock.
 */
using System.Globalization;
using static Orvane.Wire.StatusCode;

namespace Orvane.Tests;

public sealed class ShopRuleTests : DataTest
{
    [Theory]
    [InlineData("2026-12-31T23:59:59Z", INVALID_BUY_TERM)]
    [InlineData("2027-01-01T00:00:00Z", SUCCESS)]
    [InlineData("2027-01-08T00:00:01Z", INVALID_BUY_TERM)]
    public void AProductIsOnSaleFromItsFirstMomentToItsLast(string now, int status)
    {
        var product = new ResourceShopProduct(SmartXmlNode.Parse(
            "<Product ID='1'><BeginAt>2027-01-01T00:00:00Z</BeginAt><EndAt>2027-01-08T00:00:00Z</EndAt></Product>"));
        var buyer = new FakePlayer { Now = DateTimeOffset.Parse(now, CultureInfo.InvariantCulture).ToUnixTimeSeconds() };

        Assert.Equal(status, ShopRule.CheckOnSale(buyer, product));
    }
}
