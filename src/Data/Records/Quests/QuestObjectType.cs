/*
 * Numbers the types and reads them from text; QuestObject passes its Type attribute through
 * FromString.
 */
namespace Orvane;

/// <summary>The ways in which a quest object is fulfilled.</summary>
public static class QuestObjectType
{
    public const int NONE = 0;
    public const int CLICKED = 1;
    public const int CAPTURE = 2;
    public const int AREA_POINT = 3;
    public const int AREA_POINT_SEQUENCE = 4;
    public const int AREA_USEITEM = 5;

    /// <summary>
    /// Upper-casing first makes the match ignore case. Null and unknown text both end as NONE.
    /// </summary>
    public static int FromString(string? text) => text?.ToUpperInvariant() switch
    {
        nameof(CLICKED) => CLICKED,
        nameof(CAPTURE) => CAPTURE,
        nameof(AREA_POINT) => AREA_POINT,
        nameof(AREA_POINT_SEQUENCE) => AREA_POINT_SEQUENCE,
        nameof(AREA_USEITEM) => AREA_USEITEM,
        _ => NONE,
    };
}
