/*
 * Shows one of three panels at a time, for the world, a single region or map, or the sieges, under
 * a header and a trail of crumbs. What is on screen is remembered as an id, negative for the two
 * overviews and 0 while nothing is recorded, and earlier ids wait on a stack for the way back.
 * Drawing and recording are mostly separate steps: callers draw first and then record, and
 * recording the id that is already current does nothing. Going back relies on that, since it makes
 * the old id current before it draws it again.
 */
namespace Orvane;

/// <summary>The map of the world and of each place in it, with a trail of crumbs and a way back through what was shown.</summary>
public sealed class Popup_WorldMap : UIPopup
{
    public enum ViewType { WORLD_MAP, MAP_DETAIL }

    /// <summary>Stands for the world overview where a map's id is expected.</summary>
    public const long WORLD_MAP = -1;

    /// <summary>Stands for the map of the sieges in the same way.</summary>
    const long CASTLE_BATTLE_MAP = -2;

    const string HelpAddress = "Help_Url_WorldMap";
    const float FadeSeconds = 0.3f;

    public readonly Button btTitle_World = null!;
    public readonly Panel_WorldMap panelWorldMap = null!;
    public readonly Panel_CastleMap panelCastleMap = null!;

    readonly Panel_CastleBattleMap panelCastleBattleMap = null!;
    readonly UIHeaderComponent header = null!;
    readonly CanvasGroup canvasMainFrame = null!;
    readonly Button btnPrevMap = null!;
    readonly Button btHelp = null!;
    readonly SceneObject hBox = null!;
    readonly Template breadCrumb = null!;
    /// <summary>
    /// Ids left behind, newest on top. The id on screen is not among them but in _beRecordingMap.
    /// </summary>
    readonly Stack<long> _prevMapIDStack = [];
    readonly Dictionary<long, MapCacheInfo> _cacheInfo = [];
    long _beRecordingMap;
    /// <summary>
    /// Set when the siege map is first shown and not cleared afterwards, so that OnDestroyed stops
    /// the castle updates if this window has started them.
    /// </summary>
    bool followsCastles;

    public override PopupKind Kind => PopupKind.KeptByTutorial;

    /// <summary>The map that the player is on.</summary>
    public static void ShowDetail() => Shell.ShowPopup<Popup_WorldMap>().Initialize(ViewType.MAP_DETAIL, move: false);

    /// <summary>The world as seen from a town's gate, where choosing a place travels there.</summary>
    public static void ShowWorld() => Shell.ShowPopup<Popup_WorldMap>().Initialize(ViewType.WORLD_MAP, move: true);

    /// <summary>Any map; a window that is open already comes to the front with it.</summary>
    public static void ShowMap(long mapID)
    {
        var window = Shell.GetPopup<Popup_WorldMap>() ?? Shell.ShowPopup<Popup_WorldMap>();
        window.SetOrder(ORDER.UI_NORMAL);
        // Must come before RedoMapRecorder. In a new window, map 5 turns the recorded 0 into 5
        // here, and the recorder then finds nothing to do, so there is no way back to an empty
        // view. If the window already stands on 5 and map 8 is asked for, 5 stays recorded here
        // and the recorder pushes it.
        window.InitializeCastleMap(mapID);
        window.RedoMapRecorder(mapID);
    }

    public void Initialize(ViewType type, bool move)
    {
        // Both a loaded terrain and a player are required; without either the player gets a
        // refusal and the window closes itself.
        if (Scene_Game.Get()?.terrain is not { } terrain || MyPlayer.Get() == null)
        {
            Shell.ShowRefusal("Popup_WorldMap_Bad_Request".L());
            OnCancel();
        }
        else if (type == ViewType.WORLD_MAP)
        {
            panelWorldMap.Move = move;
            RefreshWorldMap();
            _beRecordingMap = WORLD_MAP;
        }
        else if (type == ViewType.MAP_DETAIL)
        {
            ShowPanel(panelCastleMap);
            // Assigned directly instead of through RedoMapRecorder, because the first view has
            // nothing before it to return to.
            _beRecordingMap = terrain.resMap?.id ?? 0;
            RefreshBreadCrumb(_beRecordingMap);
        }
    }

    public void InitializeCastleMap(long mapID)
    {
        RefreshTravel();
        ShowRegion(mapID);
        if (_beRecordingMap == 0)
            _beRecordingMap = mapID;
    }

    /// <summary>
    /// Draws without recording, so OnWorld records the step itself while MovePrevRecord, which has
    /// already restored the id, need not.
    /// </summary>
    public void RefreshWorldMap()
    {
        ShowPanel(panelWorldMap);
        RefreshBreadCrumb(WORLD_MAP);
    }

    public void RefreshCastleBattleMap()
    {
        ShowPanel(panelCastleBattleMap);
        // Unlike the other views this one records itself. When MovePrevRecord leads here the id is
        // already current, so nothing is pushed a second time.
        RedoMapRecorder(CASTLE_BATTLE_MAP);
        followsCastles = true;
        Shell.StartReserveUpdateAllCastles();
    }

    /// <summary>The map's region, then the map itself unless it is the region.</summary>
    public void RefreshBreadCrumb(long mapID)
    {
        // Cleared before the checks, so an id that belongs to no map leaves the trail empty
        // instead of showing the previous one.
        hBox.DestroyChildren();
        if (MyPlayer.Get() == null || ResourceMap.Get(mapID) is not { } map)
            return;
        if (map.castleID != mapID && ResourceMap.Get(map.castleID) is { } region)
            AddCrumb(region);
        AddCrumb(map);
    }

    public void RedoMapRecorder(long mapID)
    {
        // Showing the same map again must not add a step, or going back would appear to do
        // nothing.
        if (mapID == _beRecordingMap)
            return;
        _prevMapIDStack.Push(_beRecordingMap);
        btnPrevMap.SetActive(true);
        _beRecordingMap = mapID;
    }

    /// <returns>What was shown before, or 0.</returns>
    public long UndoMapRecorder()
    {
        if (!_prevMapIDStack.TryPop(out long previous))
            return 0;
        // The way back disappears with the last entry; RedoMapRecorder shows it again.
        btnPrevMap.SetActive(_prevMapIDStack.Count > 0);
        _beRecordingMap = previous;
        return previous;
    }

    public void MovePrevRecord()
    {
        long previous = UndoMapRecorder();
        if (previous == WORLD_MAP)
            RefreshWorldMap();
        else if (previous == CASTLE_BATTLE_MAP)
            RefreshCastleBattleMap();
        else if (previous != 0)
            InitializeCastleMap(previous);
    }

    /// <summary>Fades the panels in. They are ready at once, so no overlay keeps the player waiting.</summary>
    public void RefreshTravel() =>
        canvasMainFrame.FadeIn(FadeSeconds).OnComplete(static () => Shell.DispatchEvent(GameEventType.SHOW_POPUP_WORLDMAP));

    public void RefreshHeader() => header.RefreshCurrency();

    public MapCacheInfo GetMapCacheInfo(ResourceMap resMap) => MapCacheInfo.From(_cacheInfo, resMap);

    public void OnHelp() => PlatformManager.Get().ShowWeb("", HelpAddress.LRaw());

    public override void Hide()
    {
        if (!IsOpen)
            return;
        Tween.StopAll(canvasMainFrame);
        base.Hide();
        panelWorldMap.OnWindowClosed();
    }

    protected override void OnFirstActivate()
    {
        base.OnFirstActivate();
        btHelp.SetActive(HelpAddress.LRaw() is { Length: > 0 });
        RefreshTravel();
    }

    protected override void OnDestroyed()
    {
        // The updates keep running while another panel is shown and end with the window.
        if (followsCastles)
            Shell.StopReserveUpdateCastle();
        base.OnDestroyed();
    }

    void OnWorld()
    {
        RefreshWorldMap();
        RedoMapRecorder(WORLD_MAP);
    }

    void ShowPanel(Component shown)
    {
        header.SetHeaderText((shown == panelCastleBattleMap ? "Popup_WorldMap_Title_CastleBattle" : "Popup_WorldMap_Title").L());
        foreach (var panel in (Component[])[panelWorldMap, panelCastleMap, panelCastleBattleMap])
            panel.SetActive(panel == shown);
    }

    /// <summary>
    /// Draws a region or map without recording it; the callers decide whether the step counts.
    /// </summary>
    void ShowRegion(long mapID)
    {
        ShowPanel(panelCastleMap);
        panelCastleMap.Initialize(mapID);
        RefreshBreadCrumb(mapID);
    }

    void AddCrumb(ResourceMap map)
    {
        var crumb = breadCrumb.Create<Button>(hBox);
        crumb.Object.Get<Label>("txtName")!.Text = map.name;
        // Clicking the crumb of the map on screen redraws it but adds no step, as its id is
        // already current.
        crumb.Click = () =>
        {
            ShowRegion(map.id);
            RedoMapRecorder(map.id);
        };
    }

    [OnEvent(GameEventType.CASTLE_BATTLE_UPDATED)]
    void RefreshCastle(TCastle? castle)
    {
        // Castle updates can arrive while another panel is shown, and are then ignored.
        if (panelCastleBattleMap.IsActive && castle != null)
            panelCastleBattleMap.RefreshCastleBattleCell(castle.castle_id);
    }

    [OnEvent(GameEventType.FIELD_JOINED)]
    void FollowPlayer()
    {
        RefreshTravel();
        // Changes what the map panel holds, but not which panel is shown, the crumbs or the
        // recorded id.
        if (MapTrips.Here is { } map)
            panelCastleMap.Initialize(map.id);
    }
}
