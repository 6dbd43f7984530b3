namespace Orvane;

/// <summary>How much the unit does by itself. Anything above <see cref="MANUAL"/> counts as automatic play.</summary>
public static class AutoMode
{
    public const int MANUAL = 0, FULL_AUTO = 1, SEMI_AUTO = 2, MOVE_AUTO = 3, QUEST_AUTO = 4;
}
