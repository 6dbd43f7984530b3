/*
 * Runs HandlerCheck.FaultOf over three sample handlers, found by name, and compares its verdict:
 * null where the return type is the request's reply, otherwise a text containing the given
 * fragment.
 */
using System.Reflection;

namespace Orvane.Tests;

public sealed class HandlerCheckTests
{
    [Theory]
    [InlineData(nameof(Right), null)]
    [InlineData(nameof(Mixed), "returns ReadMail.Result, but the reply to GetMailbox is GetMailbox.Result")]
    [InlineData(nameof(Unasked), "the reply to FieldJoined is none")]
    public void AHandlerMustReturnTheReplyOfItsRequest(string handler, string? fault)
    {
        // Only non-public static methods are found, so a sample made public would give null here.
        string? found = HandlerCheck.FaultOf(GetType().GetMethod(handler, BindingFlags.Static | BindingFlags.NonPublic)!);

        if (fault == null)
            Assert.Null(found);
        else
            Assert.Contains(fault, found);
    }

    /// <summary>
    /// A reply may be nested in another request's class, so the two names need not match.
    /// </summary>
    static BuyCashItem.Result Right(Player player, BuyChangeClanName _) => new();

    static ReadMail.Result Mixed(Player player, GetMailbox _) => new();

    static GotMail Unasked(Player player, FieldJoined _) => new();
}
