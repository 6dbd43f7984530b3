/*
 * Ties a button to one element of the grid's array by i and j. A press flips that element, and
 * each frame the tint is read back from the array, so a change made elsewhere shows without a
 * notification.
 */
namespace Orvane;

/// <summary>Shows and switches one tile of the <see cref="SkillEditor_Tile"/> around it.</summary>
public sealed class SkillEditor_TileColor : Button
{
    static readonly Color On = new(1, 1, 1, 0.3f), Off = new(0, 0, 0, 0.3f);

    /// <summary>
    /// Kept within 0 to 8, so that it fits the array: 12 becomes 8.
    /// </summary>
    public int i { get; set => field = Math.Clamp(value, 0, SkillEditor_Tile.Side - 1); }

    public int j { get; set => field = Math.Clamp(value, 0, SkillEditor_Tile.Side - 1); }

    readonly Image tint = null!;

    /// <summary>
    /// Looked up at each use, so the cell must sit under a SkillEditor_Tile whenever it is pressed,
    /// reset or drawn.
    /// </summary>
    SkillEditor_Tile click => Object.GetInParents<SkillEditor_Tile>()!;

    public void ColorChange() => click.click(i, j);

    public void ColorReset() => click.click_Button[i, j] = false;

    protected override void OnPressed() => ColorChange();

    protected override void OnFrame() => tint.Color = click.click_Button[i, j] ? On : Off;
}
