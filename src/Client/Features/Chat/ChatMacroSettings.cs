namespace Orvane;

/// <summary>The lines that the player has the character say by itself.</summary>
public static partial class ChatMacroSettings
{
    // Not built yet: macros.
    public enum TYPE { HPMP_SKILL = 4 }

    public static void CheckEvent(TYPE type) { }

    public static void CheckEvent(TUnit unit) { }
}
