/*
 * Drives bots through courtship with the same kinds of request that a player's client sends, so
 * the usual proposal and vow rules apply to them. Answer and Vow react to what a bot is told and
 * reply through bot.Soon. Propose turns a free bot into the suitor and leaves the answer to the
 * player.
 */
namespace Orvane.Practice;

/// <summary>Bots accept the proposal of a friend, refuse a stranger's, and say yes at their wedding.</summary>
static class CourtingBots
{
    [BotReceives]
    static void Answer(Bot bot, RequestPropose proposal) => bot.Soon(() =>
        bot.Ask(new ReplyPropose { isAgree = bot.Character.State<FriendList>().Friends.Contains(proposal.proposer_id) }));

    [BotReceives]
    static void Vow(Bot bot, GotNPCCommand talk)
    {
        const int Yes = 1;
        // The result is an index into the selections, so Yes = 1 needs at least two of them.
        // Priests.HearVows puts "later" at 0 and "yes" at 1, and swapping them there would make
        // bots decline.
        if (talk.commands is [{ npcSelections.Count: > Yes } question] && bot.Player.Field.Mode is Wedding)
            bot.Soon(() => bot.Send(new NPCCommandReply { type = question.type, result = Yes }));
    }

    [OnProgress]
    static void LeaveMessage(Player player, Married married) =>
        player.Bot?.Send(new ChangeMessage { msg = (married.Partner.Player ?? player).Translate("Bot_Vow") });

    [TesterCommand("suitor", "Has a bot come and propose to you.")]
    static string Propose(Player player)
    {
        if (player.Server.FreeBots.FirstOrDefault(bot => bot.Character.Partner == null) is not { } suitor)
            return "No bot is free.";
        if (Visits.GoTo(suitor.Player, player) is var refusal and not StatusCode.SUCCESS)
            return player.Translate(refusal);

        long ringID = GameData.MARRIAGE.COUPLE_RING_IDS[0];
        var bag = suitor.Character.Bag(ItemIDs.GAME_BAG)!.items;
        // The ring is committed before the proposal is built, because the request names the ring
        // by its id in the bag, not by its data_id.
        if (!bag.Exists(item => item.data_id == ringID))
            new Exchange(suitor.Player).Give(ringID).Commit();
        var proposal = new SendPropose
        {
            name = player.Character.Name,
            couple_ring_tid = bag.Find(item => item.data_id == ringID)?.id ?? 0,
        };
        int status = suitor.Ask(proposal).status;
        return status == StatusCode.SUCCESS ? $"{suitor.Name} has a question." : player.Translate(status);
    }
}
