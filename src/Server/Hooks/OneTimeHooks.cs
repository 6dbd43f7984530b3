namespace Orvane.Practice;

/// <summary>
/// The hooks that run once in a character's life and have done so. One that a later build adds still runs, and so does one whose
/// class or method was renamed.
/// </summary>
sealed class OneTimeHooks() : CharacterState("shares-given")
{
    public HashSet<string> Names { get; } = [];

    /// <summary>Runs those that have not run for the player yet, and gives how many of them failed.</summary>
    public static int Run<TMark>(Player player, object argument) where TMark : HookAttribute
    {
        var done = player.State<OneTimeHooks>().Names;
        return Hook.MarkedWith<TMark>().Where(hook => done.Add(hook.Name)).Count(hook => !hook.Run(player.Server, argument));
    }
}
