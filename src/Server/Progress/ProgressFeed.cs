namespace Orvane.Practice;

/// <summary>
/// Marks a listener such as <c>static void Count(Player player, Killed killed)</c>. One that takes a plain
/// <see cref="ProgressEvent"/> hears them all.
/// </summary>
sealed class OnProgressAttribute() : HookAttribute(typeof(Player), typeof(ProgressEvent));

/// <summary>Gives each progress event to its listeners.</summary>
static class ProgressFeed
{
    const int OnlineInterval = 10;

    static readonly (Type Kind, Hook Hook)[] listeners =
    [
        .. Hook.MarkedWith<OnProgressAttribute>()
            .Select(hook => (hook.Parameters.Single(type => type.IsAssignableTo(typeof(ProgressEvent))), hook)),
    ];

    public static void Report(this Player player, ProgressEvent progress)
    {
        foreach (var (kind, hook) in listeners)
        {
            if (kind.IsInstanceOfType(progress))
                hook.Run(player.Server, player, progress);
        }
    }

    [OnLogin]
    static void CountTimeOnline(Player player) =>
        player.Every(OnlineInterval, () => player.Report(new TimeOnline(OnlineInterval)));
}
