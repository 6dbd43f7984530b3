/*
 * Draws one map with its markers and holds the state that the lists beside it read. Initialize
 * turns an id into a map, and Init clears the old markers and lists, sets picture and zoom, lets
 * InitDetailData refill portalMaps and _npcs, and then has ShowMapDetail build the rows. A click
 * on a portal passes through GoTo, which loads the target and records it in the parent window.
 * OnFrame moves the player's marker, and joining a field redraws the same map.
 */
using static Orvane.Formats.ResourceTag;

namespace Orvane;

/// <summary>One map in the world map's window: its picture with portals, quests and the player, and lists about it.</summary>
public sealed partial class Panel_CastleMap : EventBehaviour
{
    const long MapWithoutChannels = 101;
    const float MaxZoom = 5, FirstZoom = 4, FadeSeconds = 0.3f, IconReach = 16;

    public readonly SceneObject box_Title = null!, box_Main = null!;
    public readonly Label txtCH = null!;

    readonly Sprite imgPortal = null!, imgMonster = null!;
    readonly ZoomableMap scrollMap = null!;
    readonly Template warpIcon = null!, warpName = null!, npcIcon = null!;
    readonly SceneObject playerInMap = null!;
    readonly SceneObject btChangeChannel = null!, boxPK_available = null!, boxPK_Unavailable = null!;
    readonly Label txtMapName = null!, txtMapProperLevel = null!, txtMyPos = null!;

    /// <summary>The shown map, and those that its portals lead to.</summary>
    readonly List<ResourceMap> portalMaps = [];
    readonly List<ResourceUnit> _npcs = [];
    ResourceMap? _resMap;
    /// <summary>
    /// The id last asked for, which may differ from the shown map's: after Initialize(-1) it stays
    /// -1 while _resMap is the player's map.
    /// </summary>
    long _lastMapID;
    (int X, int Y)? _myPosition;

    public RawImage imgMap => scrollMap.imgMap;

    Popup_WorldMap? parent => Object.GetInParents<Popup_WorldMap>();

    /// <param name="mapID">One that names no map, such as -1, stands for the player's.</param>
    public void Initialize(long mapID)
    {
        // Asking for the same id again changes nothing; a redraw of the shown map goes through
        // Init instead.
        if (mapID == _lastMapID)
            return;
        _lastMapID = mapID;
        Init(ResourceMap.Get(mapID) ?? MapTrips.Here);
    }

    public void OnChannels()
    {
        Shell.PlayClick();
        Shell.ShowPopup<Popup_Channels>();
    }

    public void OnDungeon()
    {
        Shell.HideAllPopupByType<Popup_Travel>();
        Shell.PlayClick();
        Popup_Travel.Show();
    }

    protected override void OnFirstActivate()
    {
        detailMenueTable.AddOnValueChanged(_ => RefreshShade());
        // An id of 1 or more means that a map was chosen before the first activation, and it must
        // not be replaced by the player's.
        if (_lastMapID < 1)
            Initialize(-1);
    }

    protected override void OnFrame()
    {
        if (MyPlayerUnit.Get() is not { } unit)
            return;
        var position = unit.Object.Position2D;
        // On any other map the marker stays where AddWarps put it, at a portal to the player's
        // map.
        if (_resMap == MapTrips.Here)
            scrollMap.Place(playerInMap, position);
        // The casts cut towards zero, so 12.9 becomes 12 and -0.5 becomes 0. The label is
        // rewritten only when a whole number changes.
        var whole = ((int)position.X, (int)position.Y);
        if (whole != _myPosition)
            txtMyPos.Text = FormattableString.Invariant($"({whole.Item1}, {whole.Item2})");
        _myPosition = whole;
    }

    /// <summary>The maps on which the player has something to hunt for a quest.</summary>
    internal static HashSet<long> HuntingMaps() => (MyPlayer.Get()?.GetQuestDic().Values ?? [])
        .Where(quest => quest.state == QuestState.DOING && !quest.IsCompleted() && !quest.IsTutorialQuest())
        .Select(QuestRule.GetData)
        .Where(data => data?.objectives.Get()?.Exists(objective => objective.type == QuestObjectiveType.HUNTING) == true)
        .Select(data => (long)data!.mapID)
        .ToHashSet();

    // The channel and the marker change even when the map does not.
    [OnEvent(GameEventType.FIELD_JOINED)]
    void Redraw() => Init(_resMap);

    void Init(ResourceMap? map)
    {
        // The player's marker belongs to the panel and is reused, so it survives the clearing and
        // stays hidden until ShowPlayerAt places it.
        scrollMap.ClearMarkers(kept: playerInMap);
        playerInMap.SetActive(false);
        portalMaps.Clear();
        _npcs.Clear();

        // Zooms in on the player's map, and shows any other map as a whole.
        float zoom = map == _resMap ? scrollMap.Zoom : map == MapTrips.Here ? FirstZoom : 1;
        // Set only after the zoom was chosen by comparing with the old map, and before
        // InitDetailData, because AddWarps reads it.
        _resMap = map;
        if (map == null)
            return;

        MapPicture.Show(map, imgMap);
        // Ends a fade still running from the previous map, so that two do not set the alpha at
        // once.
        Tween.StopAll(imgMap);
        Tween.To(0, 1, FadeSeconds, alpha => imgMap.Alpha = alpha).On(imgMap);
        scrollMap.SetMap(GameUtility.GetMapRealSize(map), map.ContainsTag(SHOW_ZOOM_SLIDER) ? MaxZoom : 1, zoom);
        InitDetailData(map);
        if (map == MapTrips.Here && MyPlayerUnit.Get() is { } unit)
            ShowPlayerAt(unit.Object.Position2D);
        // InitDetailData has added new markers, so the player's has to be moved behind them in the
        // order again.
        playerInMap.MoveToLast();
        ShowMapDetail(map.id);
        // FIELD_JOINED can redraw a panel that is switched off, which must not change the window's
        // breadcrumb.
        if (Object.ActiveSelf)
            parent?.RefreshBreadCrumb(map.id);
    }

    void InitDetailData(ResourceMap map)
    {
        var room = Room.Get()?.troom;
        txtMapName.Text = map.name;
        txtCH.Text = FormattableString.Invariant($"CH.{room?.serverChannelID ?? 0}-{room?.roomChannelID ?? 0}");
        btChangeChannel.SetActive(map.id != MapWithoutChannels);
        // The level only decides whether the label shows; its text is the map's description.
        txtMapProperLevel.SetActive(map.properMinLevel > 0);
        txtMapProperLevel.Text = map.desc;
        boxPK_available.SetActive(map.ContainsTag(PVP));
        boxPK_Unavailable.SetActive(!map.ContainsTag(PVP));

        var places = new MapPlaces(map);
        // Added first, so that a town's list contains the town itself and a portal back to it adds
        // no second row.
        portalMaps.Add(map);
        AddWarps(places);
        AddPeople(map, places);
    }

    void AddWarps(MapPlaces places)
    {
        var hunts = HuntingMaps();
        // Keyed by map, so several portals to one hunting map yield a single mark, at the last of
        // them. The marks are added after the loop and so follow all portal icons.
        Dictionary<long, Vector2> questMarks = [];
        foreach (var (target, point) in places.Warps)
        {
            var icon = scrollMap.AddMarker(warpIcon, point);
            scrollMap.AddName(warpName, target.name, point, IconReach);
            icon.Get<Image>("Icon")!.Sprite = IconOf(target);
            icon.Find("New")!.SetActive(PeopleOn(target)?.Exists(id => MyPlayer.Get()?.IsUnitQuestsStateNew(id) == true) == true);
            icon.Get<Button>()!.Click = () => GoTo(target);
            // Seen from another map, the player is shown at the portal that leads to his map; with
            // several, the last one counts.
            if (target == MapTrips.Here && _resMap != MapTrips.Here)
                ShowPlayerAt(point);
            if (!portalMaps.Contains(target))
                portalMaps.Add(target);
            if (hunts.Contains(target.id))
                questMarks[target.id] = point;
        }
        foreach (var point in questMarks.Values)
            AddMark(GlobalData.Get().spriteMinimapQuestDoing, point);
    }

    void AddPeople(ResourceMap map, MapPlaces places)
    {
        var listed = PeopleOn(map);
        // A person placed more than once is taken at the first place only.
        foreach (var (person, point) in places.People.DistinctBy(place => place.Person))
        {
            // Without a list for the map nobody is held back by it, as null == false is false;
            // with one, only listed people pass.
            if (person.ContainsTag(FILTERED_NPC_IN_MINIMAP) || listed?.Contains((int)person.id) == false)
                continue;
            // Everyone who gets this far has a row in the table, but only those with a quest also
            // get a mark on the picture.
            _npcs.Add(person);
            if (MyPlayer.Get()?.GetUnitQuestFirst(person.id) is not { } quest)
                continue;
            bool isMain = QuestRule.GetData(quest)?.type == QuestType.MAIN;
            AddMark(GlobalData.Get().GetQuestStatePanelSprite(quest.state, isMain), point);
        }
    }

    static List<int>? PeopleOn(ResourceMap map) => ResourceManager.Get().GetLazyMapByID(map.id)?.npcList;

    void AddMark(Sprite? sprite, Vector2 point) => scrollMap.AddMarker(npcIcon, point).Get<Image>()!.Sprite = sprite;

    void ShowPlayerAt(Vector2 point)
    {
        playerInMap.SetActive(true);
        scrollMap.Place(playerInMap, point);
        scrollMap.CenterOn(point);
    }

    Sprite IconOf(ResourceMap map) => map.icon.Get() ?? (map.ContainsTag(FIELD) ? imgMonster : imgPortal);

    void GoTo(ResourceMap map)
    {
        // Initialize ignores the map already asked for, but the window records the step even then.
        Initialize(map.id);
        parent?.RedoMapRecorder(map.id);
    }
}
