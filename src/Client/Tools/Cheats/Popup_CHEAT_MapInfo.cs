/*
 * Writes one block of text about the current map and renews it on opening, on joining a field and
 * every few seconds while frames run. RefreshInfo takes the map and the live unit counts from the
 * scene and hands them to Show, which builds the text and can also be called with other data.
 */
namespace Orvane;

/// <summary>For testers: the monsters, people and portals of the map.</summary>
public sealed class Popup_CHEAT_MapInfo : UIPopupMovable
{
    const float FIXED_UPDATE = 3;

    readonly Label txtContent = null!;
    float _refreshCounter;

    /// <summary>Finding them means reading the map's file, which is too slow to do at every refresh.</summary>
    (ResourceMap? Map, string[] Names) portals;

    /// <summary>Without a map it keeps its last text.</summary>
    [OnEvent(GameEventType.FIELD_JOINED)]
    public void RefreshInfo()
    {
        if (Scene_Game.Get() is { terrain.resMap: { } map } scene)
            Show(map, scene.GetUnitCountByDataID);
    }

    internal void Show(ResourceMap map, Func<long, int> countAlive)
    {
        var monsters = from spawn in map.spawnMobCount
                       let unit = ResourceUnit.Get(spawn.Key)
                       where unit != null
                       select $"{unit.name} ({countAlive(spawn.Key)}/{spawn.Value})";
        var people = map.npcList.Select(npc => ResourceUnit.Get(npc.unitID)?.name);
        // Starts out null, so the first call reads the file; after that only a change of map does.
        if (portals.Map != map)
            portals = (map, DestinationsFrom(map));
        string?[] lines =
        [
            $"{map.name} ({map.id})",
            "", "MapInfo_Monsters".L(), .. monsters,
            "", "MapInfo_People".L(), .. people,
            "", "MapInfo_Portals".L(), .. portals.Names,
        ];
        // Drops the null names of people whose unit is unknown, but keeps the empty strings that
        // separate the sections.
        txtContent.Text = string.Join('\n', lines.OfType<string>());
    }

    protected override void OnOpening()
    {
        base.OnOpening();
        blockRaycasts = false;
        RefreshInfo();
    }

    protected override void OnFrame()
    {
        _refreshCounter += Time.Delta;
        if (_refreshCounter < FIXED_UPDATE)
            return;
        // Subtracting keeps the excess: a counter at 3.2 goes on from 0.2, so late frames do not
        // stretch the interval.
        _refreshCounter -= FIXED_UPDATE;
        RefreshInfo();
    }

    /// <summary>
    /// The second part of a warp's name, split at underscores, is the id of its destination; warps
    /// whose id gives no map are left out.
    /// </summary>
    static string[] DestinationsFrom(ResourceMap map) =>
    [
        .. from thing in new MapData(map.fileName ?? "", withTextures: false, withTiles: false).mObjects ?? []
           where thing.name.StartsWith(PlaceNames.WarpPrefix, StringComparison.Ordinal)
           let destination = ResourceMap.Get(ValueGrammar.ParseOr(thing.name.Split('_')[1], -1))
           where destination != null
           select destination.name,
    ];
}
