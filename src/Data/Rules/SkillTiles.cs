using static Orvane.ResourceSkill.TileType;

namespace Orvane;

/// <summary>The tiles on which a skill shows its effect and hits.</summary>
public static class SkillTiles
{
    const int Tile = MapFile.TileSize;

    /// <summary>
    /// Adds the middle of each tile in the order of placement, as x across and y along the cast. A skill without a pattern has
    /// none. The caster's own tile comes last in a <c>LONG</c> pattern and first in the others.
    /// </summary>
    /// <param name="randomTiles">The cells that the server drew for a <c>RANDOM</c> pattern.</param>
    public static void GetCells(ResourceSkill skill, IReadOnlyList<int>? randomTiles, List<Vector2> cells)
    {
        void Add(int across, int along) => cells.Add(new Vector2(across, along) * Tile);

        int amount = skill.tileAmount;
        if (skill is { includeCasterPosition: true, tileType: CROSS or RHOMBUS or FIELD })
            Add(0, 0);
        switch (skill.tileType)
        {
            case CROSS:
                for (int step = 1; step <= amount; step++)
                {
                    Add(0, step);
                    Add(0, -step);
                    Add(step, 0);
                    Add(-step, 0);
                }
                break;
            case LONG:
                for (int step = 1; step <= amount; step++)
                    Add(0, step);
                if (skill.includeCasterPosition)
                    Add(0, 0);
                break;
            case PYRAMID:
                for (int row = 0; row < amount; row++)
                {
                    for (int across = -row; across <= row; across++)
                        Add(across, row + 1);
                }
                break;
            case RHOMBUS:
                for (int ring = 1; ring <= amount; ring++)
                {
                    for (int aside = 0; aside <= amount - ring; aside++)
                    {
                        Add(aside, ring);
                        Add(-aside, -ring);
                        Add(ring, -aside);
                        Add(-ring, aside);
                    }
                }
                break;
            case FIELD:
                for (int along = -skill.tileY; along <= skill.tileY; along++)
                {
                    for (int across = -skill.tileX; across <= skill.tileX; across++)
                        Add(across, along);
                }
                break;
            case CUSTOM:
                int side = skill.tilePos.GetLength(0), middle = side / 2;
                for (int cell = 0; cell < side * side; cell++)
                {
                    if (skill.tilePos[side - 1 - cell / side, cell % side])
                        Add(cell % side - middle, cell / side - middle);
                }
                break;
            case RANDOM when randomTiles != null:
                int width = 2 * skill.tileX + 1;
                for (int index = 0; index < Math.Min(skill.RandomCount, randomTiles.Count); index++)
                    Add(randomTiles[index] % width - skill.tileX, randomTiles[index] / width - skill.tileY);
                break;
        }
    }

    /// <summary>Where a cell lies from the point of the cast. The side facings mirror the pattern; they do not turn it.</summary>
    public static Vector2 Place(ResourceSkill skill, Vector2 cell, Vector2 direction) =>
        new Vector2(skill.startShotX, skill.startShotY)
        + direction * (skill.offsetShotY + cell.Y)
        + new Vector2(direction.Y, direction.X) * (skill.offsetShotX + cell.X);
}
