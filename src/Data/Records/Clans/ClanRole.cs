namespace Orvane;

/// <summary>The ranks within a clan; a higher number outranks a lower one.</summary>
public static class ClanRole
{
    public const int NORMAL = -1;
    public const int FOURTH_GRADE = 100;
    public const int THIRD_GRADE = 200;
    public const int SECOND_GRADE = 400;
    public const int FIRST_GRADE = 600;
    public const int SUB_MASTER = 800;
    public const int MASTER = 1000;

    /// <summary>The highest first.</summary>
    public static readonly IReadOnlyList<int> All =
        [MASTER, SUB_MASTER, FIRST_GRADE, SECOND_GRADE, THIRD_GRADE, FOURTH_GRADE, NORMAL];
}
