namespace Orvane.Wire;

/// <summary>The kinds of arena matches.</summary>
public enum ArenaType
{
    FRIENDLY = 0,
    RANK = 1,
    FIELD_ARENA = 2,
}
