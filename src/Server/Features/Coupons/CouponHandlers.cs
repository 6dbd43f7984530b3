/*
 * Redeems coupon codes: Redeem looks the code up in a fixed table, checks it against the list in
 * the account's state, records it and mails the gift to the character who asked.
 */
namespace Orvane.Practice;

sealed class RedeemedCoupons() : AccountState("coupons")
{
    public List<string> Codes { get; } = [];
}

/// <summary>Each coupon serves an account once, and what it holds comes by mail.</summary>
static class CouponHandlers
{
    /// <summary>
    /// Keys must be in upper case, because Redeem converts what was typed before it looks for an
    /// exact match.
    /// </summary>
    static readonly Dictionary<string, (int DataID, int Count)> Coupons = new()
    {
        ["WELCOME"] = (ItemIDs.GOLD, 1000),
        ["LANTERN"] = (ItemIDs.RUBY, 50),
    };

    [Handles]
    static UseCoupon.Result Redeem(Player player, UseCoupon request)
    {
        string code = request.code.ToUpperInvariant();
        var redeemed = player.Character.Account.State<RedeemedCoupons>().Codes;
        if (!Coupons.TryGetValue(code, out var gift))
            return new() { status = StatusCode.NOT_FOUND_ITEM };
        // The list belongs to the account, so a second character on it is refused as well.
        if (redeemed.Contains(code))
            return new() { status = StatusCode.ALREADY_GOT_REWARD };

        redeemed.Add(code);
        Mailbox.Send(player.Character, MailType.COUPON, "Mail_Coupon", [ItemMaker.Make(player.Server, gift.DataID, gift.Count)]);
        return new();
    }

    [TesterCommand("coupons", "Lists the coupon codes.")]
    static string List(Player _) => string.Join(", ", Coupons.Keys);
}
