/*
 * Sends the tester one sample message of the chosen kind, so that its look or effect in the client
 * can be checked.
 */
namespace Orvane.Practice;

/// <summary>The command that shows the small messages with which a server steers the field.</summary>
static class NoticeCommands
{
    /// <summary>
    /// The value is above the largest int, so the constant compiles only with unchecked and becomes
    /// negative.
    /// </summary>
    const int Gold = unchecked((int)0xFFFFD866);

    public enum Kind { Label, Log, Item, Shake, Silence }

    [TesterCommand("notice", "Sends you a notice of the field's: label, log, item, shake or silence.")]
    static string Show(Player player, Kind kind)
    {
        // Silence has no arm of its own: it takes the default, which stops audio with a fade_out
        // of 2.
        player.Send(kind switch
        {
            Kind.Label => new SendCenterLabel { text = "This is a label.", color = Gold },
            Kind.Log => new SendPlayerBattleInfo { text = "This is a line of the log." },
            Kind.Item => new ShowEventText { item = new TItem { data_id = ItemIDs.TELEPORT_TICKET, count = 1 } },
            Kind.Shake => new ShakeCamera { duration = 1, strength = 6 },
            _ => new PlayAudio { action = (int)AudioAction.STOP, fade_out = 2 },
        });
        return "Sent.";
    }
}
