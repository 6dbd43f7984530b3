/*
 * Puts a marker on a zoomable world picture for each castle that the server lists and the local
 * tables know, and keeps the markers current. The first activation sizes the map before it asks
 * for the castles; the reply then adds or redraws markers and centres the view. Later events
 * replace one castle's state and redraw its marker alone. _cellMap and _tCastleMap are filled
 * together under the same ids, so a marker has a state to draw.
 */
namespace Orvane;

/// <summary>The castles and territories that clans bid and fight for, on the world map's picture.</summary>
public sealed partial class Panel_CastleBattleMap : EventBehaviour
{
    const float MaxZoom = 3;

    /// <summary>The tables count four to three pixels of the picture.</summary>
    const float UnitsPerPixel = 8 / 6f;

    readonly Sprite warMap = null!;
    readonly ZoomableMap scrollMap = null!;
    readonly Template cellCastle = null!, cellTerritory = null!;
    readonly Button btEntry = null!;
    readonly Dictionary<long, CastleMarker> _cellMap = [];
    readonly Dictionary<long, TCastle> _tCastleMap = [];
    List<TCastle> _castles = [];

    static TClan? Clan => MyPlayer.Get()?.gs_tClan;

    public void RequestAllCastles() => Ask(new RequestAllCastles(), reply =>
    {
        _castles = reply.castles;
        RefreshCastleBattleMap();
        ShowThemAll();
    });

    public void RefreshCastleBattleMap()
    {
        foreach (var castle in _castles)
        {
            // A castle without a local record has no position or name to draw, so it gets no
            // marker.
            if (ResourceManager.Get().GetCastle(castle.castle_id) is not { } record)
                continue;
            // The state is stored first because RefreshCastleBattleCell reads it back by id.
            _tCastleMap[record.id] = castle;
            if (!_cellMap.ContainsKey(record.id))
                _cellMap[record.id] = AddCell(record);
            RefreshCastleBattleCell(record.id);
        }
    }

    public void RefreshCastleBattleCell(long id)
    {
        if (_cellMap.TryGetValue(id, out var cell))
            cell.Show(ResourceManager.Get().GetCastle(id)!, _tCastleMap[id]);
    }

    public void OnEnterCastleBattle() => Popup_CastleBattle_Move.Show(Popup_CastleBattle_Move.MoveType.ENTRANCE);

    protected override void OnFirstActivate()
    {
        scrollMap.imgMap.Texture = warMap.Texture;
        scrollMap.imgMap.Enabled = true;
        // The map is measured in the tables' units, so mapX and mapY need no scaling: a picture
        // 1,200 pixels wide becomes 1,600 units.
        scrollMap.SetMap(warMap.Size * UnitsPerPixel, MaxZoom);
        // Needs both the overall phase and the player's own castle to be in battle.
        btEntry.SetActive(MyPlayer.Get()?.castleBattle is { gs_tCastle: { } castle } manager
            && CastleRule.IsBattle(manager.gs_TotalState) && IsBattle(castle));
        RequestAllCastles();
    }

    static Vector2 PointOf(ResourceCastle record) => new(record.mapX, record.mapY);

    static bool IsBattle(TCastle castle) => CastleRule.IsBattle((CastleBattleState)castle.state);

    /// <summary>
    /// Once a siege is decided, the record no longer names the losing clans, so the player's own castle counts too.
    /// </summary>
    static bool Concerns(TCastle castle, long ownClanID) =>
        ownClanID == castle.owner_clan?.id || ownClanID == castle.first_bid?.clan?.id || ownClanID == castle.second_bid?.clan?.id
        || castle.castle_id == MyPlayer.Get()?.castleBattle.gs_tCastle?.castle_id;

    /// <summary>In portrait only a part of the map is in view at first.</summary>
    void ShowThemAll()
    {
        var points = _cellMap.Keys.Select(id => PointOf(ResourceManager.Get().GetCastle(id)!)).ToList();
        // The centre of the box around the markers: (100, 200) and (500, 400) give (300, 300).
        // Aggregate without a seed throws on an empty list, hence the check.
        if (points.Count > 0)
            scrollMap.CenterOn((points.Aggregate(Vector2.Min) + points.Aggregate(Vector2.Max)) / 2);
    }

    CastleMarker AddCell(ResourceCastle record)
    {
        var template = record.ContainsTag(ResourceTag.SIEGE_CASTLE) ? cellCastle : cellTerritory;
        return scrollMap.AddMarker(template, PointOf(record)).Get<CastleMarker>()!;
    }

    [OnEvent(GameEventType.CASTLE_BATTLE_UPDATED)]
    void Follow(TCastle? castle)
    {
        if (castle == null)
            return;

        // Decided before the lookup below, so the entry button also follows a castle that has no
        // marker.
        if (Clan is { } clan && Concerns(castle, clan.id))
            btEntry.SetActive(IsBattle(castle));
        if (!_tCastleMap.ContainsKey(castle.castle_id))
            return;
        _tCastleMap[castle.castle_id] = castle;
        RefreshCastleBattleCell(castle.castle_id);
    }
}
