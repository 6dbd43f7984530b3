/*
 * Shows each region as a button on one zoomable picture, with the player's marker at the current
 * region. The first activation sets the picture and calls RefreshWorldMap, which fills the
 * buttons, finds _current, places and dresses the marker, and may start a journey that navigation
 * is waiting for. A click reaches OnRegion, which tries the region's battle view, then travel,
 * then the region's own map. While _target is set a journey is under way, and refreshes leave the
 * marker's position alone.
 */
using static Orvane.Formats.ResourceTag;

namespace Orvane;

/// <summary>The whole world with a marker for each region. From a town's gate the player travels on it.</summary>
public sealed partial class Panel_WorldMap : EventBehaviour
{
    const float MaxZoom = 3;

    readonly Sprite worldMap = null!;
    readonly ZoomableMap scrollMap = null!;
    readonly Template cell = null!;
    readonly SceneObject myCharacter = null!;
    readonly AnimatedSprite goUnit = null!;
    readonly Label txtHint = null!;
    /// <summary>
    /// Buttons by region id. Each is made once and then only updated, so repeated refreshes do not
    /// pile up markers.
    /// </summary>
    readonly Dictionary<long, Button> _cellMap = [];
    /// <summary>
    /// Stays null when neither the player's map nor his castle is among the regions; the marker is
    /// then hidden.
    /// </summary>
    ResourceMap? _current;

    /// <summary>Choosing a region travels there, if the player's map has a way out into the world.</summary>
    public bool Move { get; set; }

    Popup_WorldMap? parent => Object.GetInParents<Popup_WorldMap>();

    bool CanTravel => Move && hasWorldMap(MapTrips.Here);

    static List<ResourceMap> Regions => ResourceManager.Get().GetMapsByTag(SHOW_IN_WORLD_MAP);

    /// <summary>
    /// The tag is tested first, so the map's places are read only when it is missing.
    /// </summary>
    public static bool hasWorldMap(ResourceMap? map) => map != null && (map.ContainsTag(CASTLE_ENTRY)
        || new MapPlaces(map).All.Any(place => place.Name.StartsWith(PlaceNames.WorldSign, StringComparison.Ordinal)));

    /// <summary>The temple's battleground has no marker of its own, and counts as the temple.</summary>
    public static long GetMyCastleID()
    {
        if (MyPlayer.Get() is not { } player)
            return Constants.MapIDs.MAP_STONEHOLDCASTLE;
        // A castle id of 1 or more wins; otherwise the home town decides, taken as 0 when the
        // player's data is absent.
        long region = player.gs_castleDataID >= 1
            ? player.gs_castleDataID
            : Constants.MapIDs.GetCastleIDByHomeTown(player.gs_tplayer?.@public?.hometownID ?? 0);
        return region == Constants.CASTLE_ZODIAC_P ? Constants.MapIDs.TEMPLE_ZODIAC : region;
    }

    [OnEvent(GameEventType.ZODIAC_BATTLE_STATUS_UPDATE)]
    public void RefreshWorldMap()
    {
        // The battle event can arrive while the panel is inactive; OnActivate then brings the
        // buttons up to date later.
        if (!IsActive)
            return;
        var regions = Regions;
        // Runs before ResetMarker, which moves the player's marker to the end, after any buttons
        // made here.
        regions.ForEach(RefreshCell);
        _current = regions.Find(region => region == MapTrips.Here) ?? regions.Find(region => region.id == GetMyCastleID());
        if (_target == null)
            ResetMarker();
        DressMarker();
        txtHint.Text = (CanTravel ? "Popup_WorldMap_Hint_Travel" : "Popup_WorldMap_Hint_Look").L();

        // Goes on with a route that navigation has planned: to the next map if it is a region
        // itself, else to the region of its castle. Travel ignores null, the current region and
        // any call during a journey.
        if (NavigationManager.Get().GetNavigationNextMap() is { castleID: >= 1 } next && CanTravel)
            Travel(regions.Find(region => region == next) ?? regions.Find(region => region.id == next.castleID));
    }

    /// <returns>Whether the region has a view of its own, which then opens.</returns>
    public bool ShowBattleUI(ResourceMap map)
    {
        // Tested first, so a region with both tags opens the zodiac view.
        if (map.ContainsTag(ZODIACBATTLE))
            ShowZodiacBattleState();
        else if (map.ContainsTag(SHOW_CASTLE_BATTLE_MAP))
            parent?.RefreshCastleBattleMap();
        else
            return false;
        return true;
    }

    public void ShowZodiacBattleState() => MyPlayer.Get()?.zodiacBattle.GetZodiacBattleState(SetZodiacBattleInfo);

    public void SetZodiacBattleInfo(GetZodiacBattleState.Result result)
    {
        if (PlayerZodiacBattleManager.IsBattle((PlayerZodiacBattleManager.BattleState)result.state))
            MyPlayer.Get()?.zodiacBattle.GetZodiacBattleInfo();
        else
            Popup_Alert_ZodiacBattle.Show(result);
    }

    /// <summary>A battle may have begun or ended behind another panel.</summary>
    protected override void OnActivate()
    {
        // An empty dictionary means that RefreshWorldMap has not made the buttons yet, and it will
        // fill them itself.
        if (_cellMap.Count > 0)
            Regions.ForEach(RefreshCell);
    }

    protected override void OnFirstActivate()
    {
        scrollMap.imgMap.Texture = worldMap.Texture;
        scrollMap.imgMap.Enabled = true;
        scrollMap.SetMap(worldMap.Size, MaxZoom);
        RefreshWorldMap();
    }

    /// <summary>The game data's positions start from the picture's centre.</summary>
    Vector2 PointOf(ResourceMap region) => worldMap.Size / 2 + region.worldMapPos;

    void RefreshCell(ResourceMap region)
    {
        if (!_cellMap.TryGetValue(region.id, out var button))
        {
            // PointOf counts from the centre: on a picture of 1000 by 600, worldMapPos (-100, 50)
            // lands at (400, 350).
            button = scrollMap.AddMarker(cell, PointOf(region)).Get<Button>()!;
            _cellMap[region.id] = button;
        }
        // Only a region with this tag can be closed, and only while no battle is on.
        bool isClosed = region.ContainsTag(ZODIACBATTLE)
            && !PlayerZodiacBattleManager.IsBattle(PlayerZodiacBattleManager.battleState);
        button.Object.Get<Label>("Name")!.Text = region.name;
        // A closed region without a disableSprite falls back to its normal one.
        button.Object.Get<Image>("Icon")!.Sprite = (isClosed ? region.disableSprite.Get() : null) ?? region.sprite.Get();
        button.Click = () => OnRegion(region);
    }

    void ResetMarker()
    {
        myCharacter.SetActive(_current != null);
        myCharacter.MoveToLast();
        if (_current == null)
            return;
        scrollMap.Place(myCharacter, PointOf(_current));
        scrollMap.CenterOn(PointOf(_current), sparesMarkers: true);
    }

    void DressMarker()
    {
        // Until the player's public data is there, the marker keeps the look it has.
        if (MyPlayer.Get()?.gs_tplayer is not { @public: { } looks } player)
            return;
        GameUtility.FillUnit(
            looks.avatarUnitID, goUnit, MyPlayerUnitManager.GetTUnit()?.clothes, moving: true,
            hideHat: player.@private?.hide_hat ?? false, direction: UnitKeys.FacingRight, reversal: true, instantiateForce: true);
    }

    void OnRegion(ResourceMap region)
    {
        // Comes before travel, so clicking a region with a battle view never starts a journey,
        // even where CanTravel holds.
        if (ShowBattleUI(region))
            return;
        if (CanTravel)
        {
            Travel(region);
        }
        else if (parent is { } window)
        {
            window.InitializeCastleMap(region.id);
            window.RedoMapRecorder(region.id);
        }
    }
}
