/*
 * Lets bots take part in the arena by reacting to the messages they receive. An invitation is
 * accepted, a duel sets the bot's fighter on its opponent, and the result of a match draws a line
 * of chat; the reactions run through Soon or After, so what they read may have changed since the
 * message came. Standings are made up by PlaySeason, which counts invented matches at setup and at
 * the start of a season. The tester command turns the roles round and has a bot challenge a
 * person.
 */
namespace Orvane.Practice;

/// <summary>Bots in the arena: they accept every challenge, have fought in every season, and have a word for the others after a match.</summary>
static class ArenaBots
{
    const int Taunts = 3, Variants = 3;
    const double SecondsAfterDuel = 6, SecondsBetweenTaunts = 1.2;

    public enum Deed { Duel, Solo, Team }

    /// <summary>
    /// ArenaChallenges.Answer finds the challenge by request_player_id, so the ids go back just as
    /// they came.
    /// </summary>
    [BotReceives]
    static void Accept(Bot bot, InviteArena invitation) => bot.Soon(() => bot.Send(new AnswerInviteArena
    {
        arena_type = invitation.arena_type,
        arena_sub_type = invitation.arena_sub_type,
        request_player_id = invitation.request_player_id,
        target_player_id = invitation.target_player_id,
        is_accepted = true,
    }));

    [BotReceives]
    static void FightDuel(Bot bot, StartFieldArena start)
    {
        // Goes on only if the bot's unit is one of the two in the duel. The opponent is read when
        // the delayed action runs, not when the message arrives.
        if (IsIn(bot, start.fieldArena!))
            bot.Soon(() => bot.Player.Transient<BotFighter>().Enemy = bot.Player.DuelOpponent);
    }

    [BotReceives]
    static void LeaveDuel(Bot bot, StopFieldArena stop)
    {
        // A bot in a party with people stays with them. The party is looked at when the duel
        // stops, not six seconds later when the bot leaves.
        if (IsIn(bot, stop.fieldArena!) && bot.Player.Party is not { HasPeople: true })
            bot.Player.After(SecondsAfterDuel, bot.GoHome);
    }

    /// <summary>One after the other.</summary>
    [BotReceives]
    static void Taunt(Bot bot, ArenaResultOpen result)
    {
        // Whatever is not a win for the bot's own team takes the losing lines.
        bool hasWon = result.room!.winTeam == bot.Player.Team;
        // Next(3) gives 0 to 2, so the keys run from _1_1 to _3_3.
        string key = $"{(hasWon ? "ArenaWinSay" : "ArenaLoseSay")}_{bot.Random.Next(Taunts) + 1}_{bot.Random.Next(Variants) + 1}";
        // The place in the room's list spaces the lines out: the first speaks after 1.2 seconds,
        // the third after 3.6. FindIndex gives -1 for somebody not listed, which makes the delay
        // 0.
        int turn = result.room.players.FindIndex(player => player.id == bot.Player.Character.ID);
        var arena = bot.Player.Field;
        bot.Player.After(SecondsBetweenTaunts * (turn + 1), () =>
        {
            if (!bot.Player.IsOn(arena))
                return;
            // One text goes out for everybody, in the language of the first person found in the
            // arena. With no person left the bot translates for itself.
            var listener = arena.Players.FirstOrDefault(player => !player.Character.IsBot) ?? bot.Player;
            bot.Send(new Say { text = listener.Translate(key), chat_message_type = ChatMessageType.NON_CHAT_MESSAGE });
        });
    }

    [BotSetup]
    static void Remember(Bot bot)
    {
        PlaySeason(bot, bot.Server.ArenaSeason - 1, matches: 30);
        PlaySeason(bot, bot.Server.ArenaSeason, matches: 12);
    }

    [OnNew(Period.Season)]
    static void Begin(Player player)
    {
        if (player.Bot is { } bot)
            PlaySeason(bot, bot.Server.ArenaSeason, matches: 12);
    }

    static bool IsIn(Bot bot, TFieldArena duel) =>
        duel.unit_id_1 == bot.Player.UnitID || duel.unit_id_2 == bot.Player.UnitID;

    /// <summary>Against each other, as it were: the stronger win more.</summary>
    static void PlaySeason(Bot bot, int number, int matches)
    {
        // A number without a season, as when none runs and ArenaSeason is -1, leaves the standing
        // as it is.
        if (ResourceManager.Get().GetArenaSeason(number) is not { } season)
            return;
        foreach (var size in ArenaLadder.Sizes)
        {
            // Drawn once for each size, so a bot can be better at one than at the other. Level 40
            // and a draw of 10 give 50, which wins 50 of 80 matches on average; from 80 on every
            // match is won.
            int form = bot.Player.Level + bot.Random.Next(25);
            for (int match = 0; match < matches; match++)
            {
                bool isWon = bot.Random.Next(80) < form;
                bot.Character.State<ArenaStanding>().Count(season, size, isWon ? MatchOutcome.Won : MatchOutcome.Lost, lead: 0);
            }
        }
    }

    [Veteran]
    static void PlayLastSeason(Player player)
    {
        var server = player.Server;
        if (ResourceManager.Get().GetArenaSeason(server.ArenaSeason - 1) is not { } season)
            return;
        foreach (var (i, size) in ArenaLadder.Sizes.Index())
        {
            // With i = 0 matches 0, 3, 6 and 9 are lost, which leaves 8 wins of 12; with i = 1 it
            // is 0, 4 and 8, which leaves 9.
            for (int match = 0; match < 12; match++)
                player.State<ArenaStanding>().Count(season, size, match % (3 + i) == 0 ? MatchOutcome.Lost : MatchOutcome.Won, lead: 0);
        }
    }

    [TesterCommand("duel", "Has a bot come and challenge you: to a duel on the spot, or to the arena, solo or in teams.")]
    static string Challenge(Player player, Deed deed = Deed.Duel)
    {
        // Asked before a bot is picked, so a refusal moves nobody. For the arena the bot's own
        // request brings the refusal.
        if (deed == Deed.Duel && ArenaChallenges.CheckDuel(player) is var refusal and not StatusCode.SUCCESS)
            return player.Translate(refusal);
        if (player.Server.FreeBots.MinBy(bot => Math.Abs(bot.Player.Level - player.Level)) is not { } bot)
            throw new CommandException("No bot is free.");
        // A duel across two fields is refused as too far, so the bot has to stand beside the
        // player before it asks.
        if (deed == Deed.Duel && bot.Player.Field != player.Field)
            bot.Player.Teleport(player.Field, Party.SpotBeside(player.Field.Land, player.Position, 1));
        int status = bot.Ask(new RequestArena
        {
            arena_type = (int)(deed == Deed.Duel ? ArenaType.FIELD_ARENA : ArenaType.FRIENDLY),
            arena_sub_type = (int)(deed == Deed.Team ? ArenaSubType.THREE_VS_THREE : ArenaSubType.ONE_VS_ONE),
            target_player_id = player.Character.ID,
        }).status;
        return status == StatusCode.SUCCESS ? $"{bot.Name} challenges you." : player.Translate(status);
    }
}
