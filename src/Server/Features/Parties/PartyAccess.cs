namespace Orvane.Practice;

/// <summary>The way to the parties from anywhere in the server.</summary>
static class PartyAccess
{
    extension(PracticeServer server)
    {
        public PartyDirectory Parties => server.Transient<PartyDirectory>();

        /// <summary>The bots that nobody plays with now. <see cref="Party.Add"/> takes one out of a party of bots.</summary>
        public IEnumerable<Bot> FreeBots => server.Bots.Where(bot => bot.IsFreeFor(null));
    }

    extension(Bot bot)
    {
        /// <summary>Whether it has time for that player: it is in no instance, and plays with nobody else.</summary>
        public bool IsFreeFor(Player? person) => !bot.Player.Field.IsInstance && !bot.Player.IsDead
            && (bot.Player.Party is not { HasPeople: true } party || party == person?.Party);
    }

    extension(Character character)
    {
        public Party? Party => character.Server.Parties.Of(character);
    }

    extension(Player player)
    {
        public Party? Party => player.Character.Party;

        /// <summary>The player's party, if they are its master.</summary>
        public Party? LedParty => player.Party is { } party && party.IsLedBy(player) ? party : null;
    }
}

/// <summary>A character is no longer in the party, which may have ended with that.</summary>
sealed class OnPartyLeftAttribute() : HookAttribute(typeof(Party), typeof(Character));

/// <summary>Reported to a member who is about to leave by their own choice.</summary>
sealed record QuitParty(Party Party) : ProgressEvent;

/// <summary>Also reported to the one who makes the party.</summary>
sealed record JoinedParty(Party Party) : ProgressEvent;
