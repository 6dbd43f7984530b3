namespace Orvane.Wire;

/// <summary>How a clan takes new members.</summary>
public static class ClanJoinType
{
    public const int IMMEDIATE = 0;
    public const int REQUEST = 1;
    public const int IMPOSSIBLE = 2;
}
