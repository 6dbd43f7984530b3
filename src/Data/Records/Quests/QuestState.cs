namespace Orvane;

/// <summary>How far a player has come with a quest, as the server numbers it.</summary>
public static class QuestState
{
    public const int FAILED = -2;
    public const int NOT_AVAILABLE = -1;
    public const int NOT_STARTED = 0;
    public const int DOING = 1;
    public const int COMPLETED = 100;
    public const int GOT_REWARD = 101;

    /// <summary>Tables can name only the states that a quest passes through on its way to the reward.</summary>
    public static int FromString(string? text) => text?.ToUpperInvariant() switch
    {
        nameof(NOT_STARTED) => NOT_STARTED,
        nameof(DOING) => DOING,
        nameof(COMPLETED) => COMPLETED,
        nameof(GOT_REWARD) => GOT_REWARD,
        _ => NOT_AVAILABLE,
    };

    public static string ToString(int state) => state switch
    {
        FAILED => nameof(FAILED),
        NOT_AVAILABLE => nameof(NOT_AVAILABLE),
        NOT_STARTED => nameof(NOT_STARTED),
        DOING => nameof(DOING),
        COMPLETED => nameof(COMPLETED),
        GOT_REWARD => nameof(GOT_REWARD),
        _ => "",
    };
}
