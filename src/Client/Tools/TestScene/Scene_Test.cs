/*
 * Dresses a figure as a warrior and fills a grid with one cell for each switch of its
 * SkillEditor_Tile. The figure's animators go to SkillEditor_Turn, which turns them on a key
 * press. OnClearTiles switches off the tiles under the grid.
 */
namespace Orvane;

/// <summary>The small test components, together on one ground.</summary>
public sealed class Scene_Test : Component
{
    readonly SkillEditor_Turn character = null!;
    readonly AnimatedSprite figure = null!;
    readonly SkillEditor_Tile grid = null!;
    readonly Template tile = null!;

    protected override void OnFirstActivate()
    {
        var outfit = Outfit.OfJobs[Job.WARRIOR];
        character.animators = GameUtility.FillUnit(outfit.Body, figure, outfit.Clothes(), instantiateForce: true);
        // Length counts the elements of both dimensions, 9 * 9 = 81. Index 31 becomes i = 3 and j
        // = 4.
        for (int index = 0; index < grid.click_Button.Length; index++)
        {
            var cell = tile.Create<SkillEditor_TileColor>(grid.Object);
            cell.i = index / SkillEditor_Tile.Side;
            cell.j = index % SkillEditor_Tile.Side;
        }
    }

    void OnClearTiles() => grid.Object.GetAllInChildren<SkillEditor_TileColor>().ForEach(static cell => cell.ColorReset());
}
