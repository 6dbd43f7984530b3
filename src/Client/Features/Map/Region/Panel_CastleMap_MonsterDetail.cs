/*
 * Shows a map's monsters in a grid and the drops of the selected one in a second list. Initialize
 * loads the monsters and selects the first, and a click on a cell comes back through
 * SelectedMonsterCell, which refreshes both.
 */
namespace Orvane;

/// <summary>The monsters that spawn on a map, and what the chosen one drops.</summary>
public sealed class Panel_CastleMap_MonsterDetail : Component
{
    readonly Label txtCurrentMap = null!;
    readonly UITableView monsterGridTable = null!;
    readonly UIScrollList itemGridTable = null!;
    List<ResourceUnit> _monsters = [];
    int _selectedMobIdx;

    public void Initialize(ResourceMap map)
    {
        _monsters = [.. MapLoot.UnitsOf(map.spawnMobList)];
        txtCurrentMap.Text = "Popup_WorldMap_CastleMap_Appear_Mob_F".L(map.name);
        SelectedMonsterCell(0);
    }

    public void SelectedMonsterCell(int idx)
    {
        // Stored before the refresh, because each cell compares its own index with it to draw the
        // selection.
        _selectedMobIdx = idx;
        RefreshMobList();
        RefreshDropItemList(idx);
    }

    void RefreshMobList() => monsterGridTable.Initialize(_monsters.Count, (index, cell) => cell.GetInChildren<Thumb>()!
        .SetFlag(Thumb.FlagType.BASIC)
        .RefreshUnit(_monsters[index])
        .SetSelect(index == _selectedMobIdx)
        .SetOnClick(_ =>
        {
            SelectedMonsterCell(index);
            MapLoot.ShowName(_monsters[index]);
        }));

    /// <summary>
    /// Skip and Take yield one monster, or none on a map without monsters, where _monsters[0] would
    /// throw.
    /// </summary>
    void RefreshDropItemList(int idx) => itemGridTable.Show(MapLoot.DropsOf(_monsters.Skip(idx).Take(1)), CreateDropItemCell);

    static void CreateDropItemCell(ResourceItem item, SceneObject cell) => cell.GetInChildren<Thumb>()!
        .SetFlag(Thumb.FlagType.COLLECTION)
        .RefreshItem(item.id)
        .SetOnClick(_ => Panel_ToolTip.Get()?.Show(new TItem { id = -1, data_id = (int)item.id, count = item.count }));
}
