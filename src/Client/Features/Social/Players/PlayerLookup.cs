namespace Orvane;

/// <summary>Finds a player by the name that somebody typed.</summary>
public static class PlayerLookup
{
    /// <param name="onReply">Gets null if nobody has that name.</param>
    /// <param name="onFailed">Runs after a refusal, which is shown, and after a time-out.</param>
    public static void Find(
        IDestroyable owner, string name, Action<TPlayerNameID?> onReply, Action? onFailed = null,
        AskOptions options = AskOptions.None) =>
        owner.Ask(
            new GetPlayerIDSByNames { player_names = { name.Trim() } },
            reply => onReply(reply.player_name_ids.FirstOrDefault()), options, onFailed);
}
