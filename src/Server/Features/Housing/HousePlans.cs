/*
 * Builds whole layouts without a client: Cottage draws one of the letter plans on the first
 * level's land, and Full covers the land of a given level with floors and furniture. Both make
 * pairs of a cell and a tile id and hand them to HouseLayouts.Of, which sorts them into layers by
 * tile type, so that one cell can carry several tiles.
 */
using System.Drawing;

namespace Orvane.Practice;

/// <summary>Ready-made layouts, for bots and testers.</summary>
static class HousePlans
{
    const int Lawn = 106, Cobbles = 103, Carpet = 107, Pond = 109, Hedge = 205, Doorway = 302;

    static readonly int[] Floors = [101, 104, 102, 105], Walls = [201, 202, 203, 204];

    /// <summary>Small letters stand indoors, capitals outside.</summary>
    static readonly Dictionary<char, int> Furniture = new()
    {
        ['s'] = 401, ['t'] = 402, ['b'] = 403, ['p'] = 404, ['o'] = 405, ['a'] = 407, ['n'] = 408, ['k'] = 409, ['w'] = 410,
        ['c'] = 411, ['m'] = 413, ['f'] = 415, ['z'] = 416, ['y'] = 417, ['F'] = 418, ['S'] = 419, ['B'] = 420, ['L'] = 421,
        ['T'] = 422, ['W'] = 423, ['U'] = 424, ['P'] = 425,
    };

    /// <summary>The land of the first level, top row first.</summary>
    static readonly string[][] Plans =
    [
        [
            ".##############.",
            ".#_k_p_f_#n__w#.",
            ".#_______#b___#.",
            ".#_a+++__D____#.",
            ".#__+++t_#_z_c#.",
            ".#o_+++_s#___p#.",
            ".######D#######.",
            "..SS.L==L..B.B..",
            ".......==.......",
            ".T..F..==..~~~..",
            ".......==..~~~.T",
            "B.P....==.......",
        ],
        [
            "########.T...T..",
            "#_k_y_m#........",
            "#______#.U~~~~U.",
            "#b_++_a#..~~~~..",
            "#n_++__#........",
            "#p_____#%%%.%%%%",
            "###D####L.......",
            "S..======...W...",
            "S......==.......",
            "..P.P..==.F.B...",
            ".......==.....T.",
            "%%%%%%.==.%%%%%%",
        ],
    ];

    /// <param name="number">Each gives another plan or other materials.</param>
    public static TFieldData Cottage(int number)
    {
        var area = HousingRule.AreaOf(1)!;
        // Number 5 gives plan 1, floor 102 (5 / 2 % 4 = 2) and wall 202 (5 % 4 = 1). After eight
        // numbers the cottages repeat. A negative number can give a negative index, which throws.
        int floor = Floors[number / Plans.Length % Floors.Length], wall = Walls[number % Walls.Length];
        // The first row of a plan is the top one, so y falls from maxY while x grows from minX.
        return HouseLayouts.Of(
            from row in Plans[number % Plans.Length].Index()
            from sign in row.Item.Index()
            from tile in TilesOf(sign.Item, floor, wall)
            select (new Point(area.minX + sign.Index, area.maxY - row.Index), tile));
    }

    /// <summary>A floor on every cell of the land, and furniture on all but the ways between it.</summary>
    public static TFieldData Full(int fieldLevel)
    {
        var area = HousingRule.AreaOf(fieldLevel)!;
        int[] things = [.. Furniture.Values];
        var cells = (from y in Enumerable.Range(area.minY, area.maxY - area.minY + 1)
                     from x in Enumerable.Range(area.minX, area.maxX - area.minX + 1)
                     select new Point(x, y)).ToList();
        // The floor changes every four rows. Furniture moves on by one piece per column and five
        // per row: cell (10, 7) takes index 45 % 22 = 1.
        return HouseLayouts.Of(cells.Select(cell => (cell, Floors[cell.Y / 4 % Floors.Length])).Concat(
            from cell in cells
            where cell.X is not (23 or 24) && cell.Y % 6 != 0
            select (cell, things[(cell.X + 5 * cell.Y) % things.Length])));
    }

    /// <summary>
    /// Letters other than 'D' reach the last arm: 'k' gives the floor and 409, 'T' the lawn and
    /// 422. A sign with neither an arm nor an entry in Furniture throws.
    /// </summary>
    static int[] TilesOf(char sign, int floor, int wall) => sign switch
    {
        '.' => [Lawn],
        '=' => [Cobbles],
        '~' => [Pond],
        '+' => [Carpet],
        '_' => [floor],
        '#' => [floor, wall],
        'D' => [floor, wall, Doorway],
        '%' => [Lawn, Hedge],
        _ => [char.IsLower(sign) ? floor : Lawn, Furniture[sign]],
    };
}
