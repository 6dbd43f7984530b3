/*
 * Has bots say yes to both raid votes, to enter and to retry; the reply goes through Soon, not
 * straight from the handler that got the prompt.
 */
namespace Orvane.Practice;

/// <summary>Bots are always ready for another raid.</summary>
static class RaidBots
{
    [BotReceives]
    static void AgreeToEnter(Bot bot, WaitIntoRaid _) => Agree(bot, Constants.PartyVoteType.ENTER_RAID);

    [BotReceives]
    static void AgreeToRetry(Bot bot, Alert alert)
    {
        if (alert.type == AlertType.VOTE_PARTY_RETRY_GAME)
            Agree(bot, Constants.PartyVoteType.RETRY_GAME);
    }

    static void Agree(Bot bot, int voteType) => bot.Soon(() => bot.Ask(new ReplyPartyVote { voteType = voteType, agree = true }));
}
