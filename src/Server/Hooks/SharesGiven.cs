namespace Orvane.Practice;

/// <summary>The hooks that run once in a character's life and have done so. One that a later build adds still runs.</summary>
sealed class SharesGiven() : CharacterState("shares-given")
{
    public HashSet<string> Names { get; } = [];

    /// <summary>Runs those that the player has not had yet, and gives how many of them failed.</summary>
    public static int Give<TMark>(Player player, object argument) where TMark : HookAttribute
    {
        var given = player.State<SharesGiven>().Names;
        return Hook.MarkedWith<TMark>().Where(hook => given.Add(hook.Name)).Count(hook => !hook.Run(player.Server, argument));
    }
}
