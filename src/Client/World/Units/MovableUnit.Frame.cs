/*
 * Runs a unit through each frame. Units other than the local player's first follow the server,
 * mark their tile as blocked and have their place on the screen checked, and stop there when
 * outside it. The rest is animation, gauges, effects, minimap, drawing order, waiting packets and
 * shadow. Moving and marking must come before the screen test, or units out of sight would freeze
 * and leave stale obstacles in the room's grid.
 */
namespace Orvane;

// What a unit does in every frame. One that is out of the screen only moves.
public partial class MovableUnit
{
    const float IdleEverySeconds = 3;
    const string IdleAction = "idle";

    static readonly (int X, int Y) NoTile = (-1, -1);

    /// <summary>
    /// Below zero, the idle action plays at the next chance.
    /// </summary>
    protected float _idleTimer = -1;

    /// <summary>Where the unit is marked as an obstacle, and in which room.</summary>
    (int X, int Y) _lastTile = NoTile;
    Room? occupiedRoom;
    /// <summary>
    /// The version of the room's grid when the tile was marked.
    /// </summary>
    int? occupiedGrid;

    public float gs_idleTimer { set => _idleTimer = value; }

    /// <summary>Who stands lower covers who stands higher. On one line, nobody covers the player's own figure.</summary>
    public int LineOrder => Terrain2D.SortingOrderAt(gs_position.Y) + (isLocalPlayer ? 1 : 0);

    /// <summary>
    /// The cast cuts off the fraction: 2.7 tiles from the origin is tile 2.
    /// </summary>
    public int GetTileX() => (int)(gs_position.X / Constants.TILE_SIZE);

    public int GetTileY() => (int)(gs_position.Y / Constants.TILE_SIZE);

    protected override void OnFrame()
    {
        if (_tunit is not { } record)
            return;

        if (!isLocalPlayer)
        {
            FollowServer(record);
            if (GetBlockColliderActive())
                OccupyTile();
            else
                VacateTile();
            if (!checkedOutOfScreen && !isLeaving)
                _scene?.CheckUnitOutOfScreen(this, _scene.GetRectForOutOfScreen());
            if (isOutOfScreen)
                return;
            UpdateSkillCasting(null);
        }

        AnimateBody(record);
        UpdateCapture();
        UpdateUnitEffect();
        _miniMapItem?.Update(Object.Position);
        SetSortingOrder(_sortingGroupOffset + LineOrder);
        if (_scene != null)
        {
            // The scene may know another unit, or none, under this ID. This one must then not take
            // the packets that wait for it.
            if (_scene.GetUnitByID(record.id) != this)
                return;
            if (!_scene.IsEmptyWaitingPackets(record.id))
                _scene.HandleWaitingPackets(record.id);
        }

        UpdateShadow();
    }

    protected override void OnLateFrame() => _attackedSoundPlayedInSameFrame = 0;

    void OccupyTile()
    {
        var tile = (X: GetTileX(), Y: GetTileY());
        // The same tile is marked again when the room or its grid version has changed: a unit
        // still on (4, 7) marks it anew when the version goes from 1 to 2.
        if (tile == _lastTile && occupiedRoom == Room.Get() && occupiedGrid == occupiedRoom?.GridVersion)
            return;
        VacateTile();
        _lastTile = tile;
        occupiedRoom = Room.Get();
        occupiedGrid = occupiedRoom?.GridVersion;
        occupiedRoom?.MarkTileOccupied(tile.X, tile.Y, this);
    }

    void VacateTile()
    {
        // Clears the mark in the room where it was made, which need not be the present one. The
        // room is then forgotten, so a second call does nothing.
        occupiedRoom?.RemoveTileOccupied(_lastTile.X, _lastTile.Y, this);
        _lastTile = NoTile;
        occupiedRoom = null;
    }

    void AnimateBody(TUnit record)
    {
        if (_useSpriteAnimator)
        {
            AnimateSheet(gs_s.GetSpriteAnimator(), record);
        }
        else if (_partsAnimator.Count > 0)
        {
            if (record.type == UnitType.PLAYER && !isLocalPlayer)
                SetPreview();
            foreach (var part in _partsAnimator)
                UpdateAnimatorParams(part);
        }
    }

    void AnimateSheet(AnimatedSprite sheet, TUnit record)
    {
        string? action = record.dead ? "dead" : FacingAction(sheet.actionName);
        // The dead, the moving, and bodies that are unknown or told not to stop keep their
        // animation running. Past this branch the unit stands still and its body is known.
        if (record.dead || _velocity != Vector2.Zero || gs_resUnit is not { doNotStopAnimation: false } body)
        {
            if (string.IsNullOrEmpty(action))
                return;
            sheet.Play(action, AnimatedSprite.Endless);

            // Walking on in the direction of a still pose asks for the same action, which would stay stopped.
            if (!record.dead && !sheet.Enabled)
                sheet.Reset();
        }
        else if (action == "down" && record.moveEnabled && sheet.resSprite?.HasAction(IdleAction) == true)
        {
            Idle(sheet);
        }
        else if (!string.IsNullOrEmpty(action))
        {
            sheet.Play(action, AnimatedSprite.Endless);
            // A still unit holds the pose of its direction, unless its body loops such actions.
            if (!body.loopNonIdleAnimation)
                sheet.Stop();
        }
    }

    /// <summary>
    /// Left and right are tried before up and down, so a sideways direction wins. A body with only
    /// sideways art that faces up stays "right" if it was so, and turns "left" otherwise. With no
    /// direction the current action stays.
    /// </summary>
    string? FacingAction(string? current) => _direction switch
    {
        { X: -1 } => "left",
        { X: 1 } => "right",
        _ when gs_resUnit?.ContainsTag(ResourceTag.DIR_X_ONLY) == true => current == "right" ? current : "left",
        { Y: 1 } => "up",
        { Y: -1 } => "down",
        _ => current,
    };

    /// <summary>
    /// Plays the idle action once every three seconds, counted from its start, with the still
    /// "down" pose when another action is on the sheet. The timer runs only in frames that get
    /// here, so walking pauses it.
    /// </summary>
    void Idle(AnimatedSprite sheet)
    {
        if (_idleTimer < 0)
        {
            _idleTimer = IdleEverySeconds;
            sheet.Play(IdleAction, 1);
            sheet.Reset();
            return;
        }

        if (sheet.actionName != IdleAction)
        {
            sheet.Play("down", AnimatedSprite.Endless);
            sheet.Stop();
        }

        _idleTimer -= Time.Delta;
    }
}
