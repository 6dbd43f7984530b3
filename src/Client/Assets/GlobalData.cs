namespace Orvane;

/// <summary>The shelf of pictures, colours and templates that many screens share.</summary>
public sealed partial class GlobalData
{
    public readonly Color[] gradeColor =
        Array.ConvertAll(["F2E9D8", "86B255", "6F95D6", "B673A8", "F3C34F", "DD6A4C", "4FABB5"], Utility.HexToColorCached);

    public static GlobalData Get() => Stage.Local<GlobalData>();

    /// <summary>Ordinary items have no colour of their own.</summary>
    public Color GetGradeColor(int grade, Color? fallback = null) =>
        grade > ItemGrade.NORMAL && grade < gradeColor.Length ? gradeColor[grade] : fallback ?? Color.White;

    public Sprite? GetCurrencySprite(Currency currency) =>
        Assets.Load<Sprite>($"Image/currency_{(int)currency}.png") ?? Assets.Load<Sprite>("Image/icon_unknown.png");

    // Not built yet: the faces of the shared buttons.
    public Sprite? GetButton(int type) => null;

    public static class ButtonType
    {
        public const int GRAY = 0, RED = 1, GOLD = 2, BLUE = 3, GREEN = 4, SPECIAL = 5, LIGHTGOLD = 6;
    }
}
