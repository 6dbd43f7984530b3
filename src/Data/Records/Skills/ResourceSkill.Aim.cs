/*
 * Reads from a skill's XML node how it is aimed, which tiles it covers and where its shots,
 * effects and warnings sit. The fields are readonly initializers over the node of the primary
 * constructor, so they are filled once, while the skill is being built. Afterwards IsTargetable
 * answers from the targetType mask alone, and tilePos holds the grid that ReadCustomArea made from
 * text.
 */
namespace Orvane;

// Whom and which tiles a skill reaches.
public sealed partial class ResourceSkill
{
    /// <summary>
    /// Sets both the size of the grid and the length of a row in the TilePos text, so 81 characters
    /// describe a full area. Changing it would break every stored text into different rows.
    /// </summary>
    const int CustomAreaSide = 9;

    public readonly AimType aimType = node.GetChildEnum("AimType", AimType.NONE);
    /// <summary>
    /// The mask is never NONE: a TargetType that is missing or holds no known name becomes ENEMY.
    /// </summary>
    public readonly ResourceTargetType targetType = new(node, ResourceTargetType.ENEMY);
    public readonly float targetRange = node.GetChildFloat("TargetRange", 320);
    public readonly float hitRange = node.GetChildFloat("HitRange", 1);
    public readonly float collisionStart = node.GetChildFloat("EffectCollisionStart");
    public readonly float collisionEnd = node.GetChildFloat("EffectCollisionEnd");
    public readonly int dashAmount = node.GetChildInt("DashAmount", 1);

    public readonly TileType tileType = node.GetChildEnum("TileType", TileType.NONE);
    public readonly int tileX = node.GetChildInt("TileX");
    public readonly int tileY = node.GetChildInt("TileY");
    public readonly int tileAmount = node.GetChildInt("TileAmount");
    public readonly int RandomCount = node.GetChildInt("RandomCount");
    public readonly bool includeCasterPosition = node.GetChildBoolean("IncludeCasterPosition", true);
    public readonly int selfObjSize = node.GetChildInt("CasterSize");

    /// <summary>The cells of a custom area, by row and column.</summary>
    public readonly bool[,] tilePos = ReadCustomArea(node.GetChildText("TilePos", ""));

    public readonly float startShotX = node.GetChildFloat("StartShotX");
    public readonly float startShotY = node.GetChildFloat("StartShotY");
    public readonly float offsetShotX = node.GetChildFloat("OffsetShotX");
    public readonly float offsetShotY = node.GetChildFloat("OffsetShotY");
    public readonly float largeEffectOffsetX = node.GetChildFloat("LargeEffectOffsetX");
    public readonly float largeEffectOffsetY = node.GetChildFloat("LargeEffectOffsetY");

    public readonly LazyLoad<Template> warning = node.GetTemplate("WarningPath");
    public readonly float warningDelay = node.GetChildFloat("WarningDelay");
    public readonly float warningDuration = node.GetChildFloat("WarningDulation"); // The tables spell it so.
    public readonly float largeWarningOffsetX = node.GetChildFloat("LargeWarningOffsetX");
    public readonly float largeWarningOffsetY = node.GetChildFloat("LargeWarningOffsetY");

    public enum AimType
    {
        NONE,
        UNIT,
        POSITION,
    }

    /// <summary>
    /// Takes its values from the constants of ResourceTargetType, so a member cast to int is a
    /// valid mask for IsTargetable. ENEMY | SELF is 3, for example.
    /// </summary>
    [Flags]
    public enum TargetType
    {
        NONE = ResourceTargetType.NONE,
        ENEMY = ResourceTargetType.ENEMY,
        SELF = ResourceTargetType.SELF,
        PARTY = ResourceTargetType.PARTY,
        FRIENDLY = ResourceTargetType.FRIENDLY,
    }

    public enum TileType
    {
        NONE,
        CROSS,
        LONG,
        PYRAMID,
        RHOMBUS,
        FIELD,
        CUSTOM,
        RANDOM,
    }

    /// <summary>Whether the skill may be aimed at these kinds of unit or, with the flag, at exactly these.</summary>
    public bool IsTargetable(int type, bool paramTypeOnly = false) =>
        paramTypeOnly ? targetType.Value == type : targetType.Contains(type);

    /// <summary>
    /// Character i fills row i / 9 and column i % 9, so character 10 lands in [1, 1]. Any character
    /// other than '0' marks its cell, a space or line break included.
    /// </summary>
    static bool[,] ReadCustomArea(string cells)
    {
        bool[,] area = new bool[CustomAreaSide, CustomAreaSide];
        // The shorter length ends the loop: characters after the 81st are ignored, and a short or
        // empty text leaves the remaining cells false.
        for (int i = 0; i < Math.Min(cells.Length, area.Length); i++)
            area[i / CustomAreaSide, i % CustomAreaSide] = cells[i] != '0';
        return area;
    }
}
