namespace Orvane;

/// <summary>A square of tiles, each on or off.</summary>
public sealed class SkillEditor_Tile : Component
{
    public const int Side = 9;

    public readonly bool[,] click_Button = new bool[Side, Side];

    public void click(int i, int j) => click_Button[i, j] = !click_Button[i, j];
}
