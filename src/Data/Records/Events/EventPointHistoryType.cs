namespace Orvane;

/// <summary>Whether a row of the event point history is a gain or a use.</summary>
public static class EventPointHistoryType
{
    public const int USE = 0;
    public const int GET = 1;

    public static string GetString(int type) => type switch
    {
        GET => "UI_Obtain".L(),
        USE => "UI_Consume".L(),
        _ => "",
    };
}
