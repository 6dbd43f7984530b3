/*
 * Lets a tester gain items and money by command, and stocks a veteran's purse, in each case
 * through one exchange with overflow sent by mail.
 */
namespace Orvane.Practice;

/// <summary>The tester's ways to come by things.</summary>
static class ItemCommands
{
    /// <summary>
    /// A count of 0 succeeds and gives nothing; a negative count or an unknown id is refused and
    /// becomes the exception.
    /// </summary>
    [TesterCommand("item", "Gives you an item, money or a pet by its id. What does not fit is mailed.")]
    static string Give(Player player, long id, long count = 1) =>
        new Exchange(player).Give(id, count).MailOverflow().Commit() == StatusCode.SUCCESS
            ? $"{count} × {ResourceItem.Get(id)?.name}"
            : throw new CommandException("There is no such item, or that is no count of it.");

    [TesterCommand("gold", "Gives you gold.")]
    static string GiveGold(Player player, long amount) => Give(player, ItemIDs.GOLD, amount);

    [TesterCommand("rubies", "Gives you rubies.")]
    static string GiveRubies(Player player, long amount) => Give(player, ItemIDs.RUBY, amount);

    /// <summary>
    /// One exchange, so the gains succeed or fail together, and a full bag cannot refuse the lot.
    /// </summary>
    [Veteran(Order = -1)]
    static void FillPurse(Player player) => new Exchange(player)
        .Give(ItemIDs.GOLD, 2_000_000).Give(ItemIDs.RUBY, 5_000).Give(ItemIDs.SAPPHIRE, 5_000).Give(ItemIDs.SILVER, 20_000)
        .Give(ItemIDs.FRIENDSHIP_POINT, 500).Give(ItemIDs.CLAN_COIN, 5_000).Give(ItemIDs.RESPAWN_SCROLL, 5)
        .MailOverflow().Commit();
}
