namespace Orvane;

/// <summary>What a unit seems to be made of.</summary>
[Unused]
public static class UnitShaderType
{
    public const int NONE = 0, STATUE = 1;
}
