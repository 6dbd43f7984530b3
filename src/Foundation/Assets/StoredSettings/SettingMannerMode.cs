namespace Orvane;

/// <summary>Whether automatic play leaves alone the monsters that others have hurt.</summary>
public static class SettingMannerMode
{
    public const int OFF = 0, ON_ALL = 1, ON_WITHOUT_PARTY = 2;
}
