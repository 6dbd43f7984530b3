namespace Orvane;

/// <summary>How much the player's unit does by itself. Any mode above <see cref="MANUAL"/> counts as automatic play.</summary>
public static class AutoMode
{
    public const int MANUAL = 0;
    public const int FULL_AUTO = 1;

    /// <summary>Plain attacks only.</summary>
    public const int SEMI_AUTO = 2;

    public const int MOVE_AUTO = 3;
    public const int QUEST_AUTO = 4;

    public static string ToString(int mode) => mode switch
    {
        MANUAL => nameof(MANUAL),
        FULL_AUTO => nameof(FULL_AUTO),
        SEMI_AUTO => nameof(SEMI_AUTO),
        MOVE_AUTO => nameof(MOVE_AUTO),
        QUEST_AUTO => nameof(QUEST_AUTO),
        _ => ValueGrammar.Print(mode),
    };
}
