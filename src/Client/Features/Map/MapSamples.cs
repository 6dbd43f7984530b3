/*
 * Sets up the map screens and their parts with sample data. Each sample class names its view as
 * the type argument and, where the view needs input, overrides Fill to call the view's own
 * methods. Variants of one screen differ in the map, tab or view type they choose. The map ids are
 * shared through SampleMaps.
 */
namespace Orvane;

sealed class Panel_MiniMapSample : SceneSample<Panel_MiniMap>
{
    protected override void Fill(Panel_MiniMap panel)
    {
        // A player unit must exist by now. The destination is an offset from it, so the two stay
        // the same distance apart wherever the unit stands.
        var unit = MyPlayerUnit.Get()!;
        panel.Follow(unit);
        panel.ShowDestination(unit.Object.Position2D + new Vector2(240, 120));
    }
}

static class SampleMaps
{
    /// <summary>
    /// Each id must belong to an existing map, as several samples use the result of ResourceMap.Get
    /// without a null check.
    /// </summary>
    public const long Town = 1001, Meadow = 1101, Barrow = 1301;
}

sealed class Popup_WorldMapSample : SceneSample<Popup_WorldMap>
{
    protected override void Fill(Popup_WorldMap screen) => screen.Initialize(Popup_WorldMap.ViewType.WORLD_MAP, move: true);
}

sealed class Popup_WorldMapTownSample : SceneSample<Popup_WorldMap>
{
    protected override void Fill(Popup_WorldMap screen) => screen.Initialize(Popup_WorldMap.ViewType.MAP_DETAIL, move: false);
}

sealed class Popup_WorldMapPeopleSample : SceneSample<Popup_WorldMap>
{
    protected override void Fill(Popup_WorldMap screen)
    {
        screen.InitializeCastleMap(SampleMaps.Meadow);
        // The map is opened first, then the tab is chosen on the panel that shows it.
        screen.panelCastleMap.detailTabs.SetCurrentIndex(Panel_CastleMap.TabNPC);
    }
}

sealed class Popup_WorldMapMonstersSample : SceneSample<Popup_WorldMap>
{
    protected override void Fill(Popup_WorldMap screen)
    {
        screen.InitializeCastleMap(SampleMaps.Barrow);
        screen.RedoMapRecorder(SampleMaps.Town);
        screen.panelCastleMap.detailTabs.SetCurrentIndex(Panel_CastleMap.TabMonster);
    }
}

sealed class Panel_WorldMapSample : SceneSample<Panel_WorldMap>;

sealed class Panel_CastleMapSample : SceneSample<Panel_CastleMap>;

sealed class Panel_CastleMap_DetailCellSample : Sample<Panel_CastleMap_DetailCell>
{
    protected override void Fill(Panel_CastleMap_DetailCell row)
    {
        var map = ResourceMap.Get(SampleMaps.Barrow)!;
        // The lock is passed outright, so it does not depend on the player's level.
        row.SetInfo(map.name, map.desc, map.icon.Get(), isLock: true);
    }
}

sealed class Panel_CastleMap_MonsterDetailSample : Sample<Panel_CastleMap_MonsterDetail>
{
    protected override void Fill(Panel_CastleMap_MonsterDetail view) => view.Initialize(ResourceMap.Get(SampleMaps.Meadow)!);
}

sealed class ZoomableMapSample : Sample<ZoomableMap>
{
    protected override void Fill(ZoomableMap view)
    {
        var map = ResourceMap.Get(SampleMaps.Town)!;
        view.Object.Box.Width = view.Object.Box.Height = 280;
        MapPicture.Show(map, view.imgMap);
        // Starting at zoom 2 with a limit of 3 leaves room to zoom in further.
        view.SetMap(GameUtility.GetMapRealSize(map), maxZoom: 3, zoom: 2);
    }
}

sealed class Popup_NpcInfoListSample : SceneSample<Popup_NpcInfoList>;

sealed class Popup_MoveToLocationSample : SceneSample<Popup_MoveToLocation>
{
    protected override void Fill(Popup_MoveToLocation screen) => screen.Initialize(SampleMaps.Barrow, null);
}

sealed class Popup_DirectionMapSample : SceneSample<Popup_DirectionMap>
{
    /// <summary>
    /// Without a parent, a tap on a direction does nothing.
    /// </summary>
    protected override void Fill(Popup_DirectionMap screen) => screen.Initialize(ResourceMap.Get(SampleMaps.Town)!, null);
}

sealed class Popup_TravelSample : SceneSample<Popup_Travel>;

sealed class Popup_PartyDungeonSample : SceneSample<Popup_PartyDungeon>;

sealed class Popup_PartyDungeonPvpSample : SceneSample<Popup_PartyDungeon>
{
    /// <summary>
    /// The 1 must agree with PvpTab, which is private to the screen, as is its tab field. That is
    /// why the tabs are looked up among the children.
    /// </summary>
    protected override void Fill(Popup_PartyDungeon screen) => screen.Object.GetInChildren<UITabManager>()!.SetCurrentIndex(1);
}

sealed class Popup_DungeonRewardInfoSample : SceneSample<Popup_DungeonRewardInfo>
{
    /// <summary>
    /// This map must be neither a town nor an inn, or the window would close itself.
    /// </summary>
    protected override void Fill(Popup_DungeonRewardInfo screen) => screen.Initialize(SampleMaps.Barrow, checkGroupMap: true);
}

sealed class Popup_DungeonResultBoastSample : SceneSample<Popup_DungeonResultBoast>
{
    protected override void Fill(Popup_DungeonResultBoast screen)
    {
        // Comes before Initialize, which writes the group's name into the player's line.
        GameSettings.SetServerGroupName("Hearthside");
        // Only a rare prize makes the item panel appear, and at least one such item must exist for
        // index 0. Rank 2 selects the victory pose.
        var prize = ResourceManager.Get().GetItemsByTag(ResourceTag.RARE)[0];
        screen.Initialize(new() { player = MyPlayer.Get()!.gs_tplayer, rank = 2, rewards = { SamplePlayer.NewItem(prize.id) } });
    }
}

sealed class Popup_DirectionSelectorSample : SceneSample<Popup_DirectionSelector>
{
    /// <summary>
    /// With no callback, a choice still shows its label and closes the window. The window's
    /// position is kept under skill 1.
    /// </summary>
    protected override void Fill(Popup_DirectionSelector screen) => screen.Initialize(skillID: 1, callback: null);
}
