/*
 * Lets a player look up another character, write an introduction, and raise or lower someone's
 * fame. Describe and Like search the server's characters and answer BAD_REQUEST if there is no
 * match. Introductions and fame are kept in the public record, which is sent again to the player
 * it belongs to after a change.
 */
namespace Orvane.Practice;

/// <summary>What one player may learn of another, the introduction, and fame.</summary>
static class ProfileHandlers
{
    const int VeteransFameTickets = 5;

    [Handles]
    static GetPlayerInfoResult Describe(Player player, GetPlayerInfo request)
    {
        var characters = player.Server.Characters;
        // The name is used only when the ID is 0; an ID that matches nobody does not fall back to
        // it.
        if ((request.playerID != 0 ? characters.Find(request.playerID) : characters.Find(request.playerName)) is not { } shown)
            return new() { status = StatusCode.BAD_REQUEST };

        var record = shown.ToPublicRecord();
        record.stats = shown.Record.stats;
        record.arena_info_total = ArenaLadder.ArenaRecordOf(shown);
        // ToPublicRecord has to supply a private part, since hide_hat is read from it.
        return new() { player = record, clothes = record.clothes, hideHat = record.@private!.hide_hat };
    }

    [Handles]
    static ChangeIntroduction.Result Introduce(Player player, ChangeIntroduction request)
    {
        // Trimmed first, so outer spaces do not count towards the length and are neither stored
        // nor returned.
        string text = request.text.Trim();
        if (text.Length > Constants.MAX_PLAYER_INFO_INTRO_LENGTH || BadWordFilter.ContainsBadWordInChat(text))
            return new() { status = StatusCode.BAD_REQUEST };
        player.Character.Public.introduction = text;
        player.SendRecord(RecordParts.Public);
        return new() { introduction = text };
    }

    [Handles]
    static LikePlayer.Result Like(Player player, LikePlayer request)
    {
        if (player.Server.Characters.Find(request.playerID) is not { } other)
            return new() { status = StatusCode.BAD_REQUEST };
        // Tested before the payment, so trying to vote for oneself costs no ticket.
        if (other == player.Character)
            return new() { status = StatusCode.BAD_REQUEST };

        // Lowering someone's fame costs a ticket just as raising it does.
        int status = new Exchange(player).Pay(ItemIDs.FAME_TICKET, 1).Commit();
        if (StatusCode.IsSuccess(status))
        {
            other.Public.fame += request.value ? 1 : -1;
            // The fame changes even if nobody is playing that character; there is just no one to
            // send the record to.
            other.Player?.SendRecord(RecordParts.Public);
        }
        return new() { status = status };
    }

    [Veteran]
    static void GiveFameTickets(Player player) => new Exchange(player).Give(ItemIDs.FAME_TICKET, VeteransFameTickets).Commit();

    /// <summary>
    /// The text is chosen by the bot's job, so the job must be set before this runs.
    /// </summary>
    [BotSetup]
    static void IntroduceBot(Bot bot) =>
        bot.Player.Character.Public.introduction = bot.Player.Translate($"Bot_Introduction_{bot.Player.Character.Public.job}");
}
