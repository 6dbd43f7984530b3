namespace Orvane;

/// <summary>The lines that the player has the character say by itself.</summary>
public static partial class ChatMacroSettings
{
    // Not built yet: macros.
    public static void CheckEvent(TUnit unit) { }
}
