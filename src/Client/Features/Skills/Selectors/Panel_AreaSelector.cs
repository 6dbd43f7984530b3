/*
 * Runs from Show to Close as a small state machine in OnFrame: wait a few frames, take a free
 * finger, follow it, then cast or give up once it is gone. The chosen point is kept in world
 * units, and OnLateFrame turns it into a screen position again each frame, so the marker stays on
 * its place when the camera moves. Casting and giving up both end in Close, which also resets the
 * scene's targeting mode.
 */
namespace Orvane;

/// <summary>Lets the player aim a skill at a place: a marker follows the finger over a grid, and lifting it casts.</summary>
public sealed class Panel_AreaSelector : EventBehaviour
{
    const int TileSize = Constants.TILE_SIZE, GridLines = 49;

    /// <summary>Ignores the touch that chose the skill, which would otherwise cast it at once.</summary>
    const int IgnoredFrames = 3;

    readonly SceneObject imgGrid = null!, imgTouched = null!, columns = null!, rows = null!;
    readonly Template column = null!, row = null!;

    int _skillID, _frameCounter, _touchID = TouchManager.NoFinger;
    bool _isOver;

    /// <summary>In the world; none until a finger has been on the map.</summary>
    Vector2? chosenPoint;

    public static Panel_AreaSelector? Get() => Scene_Game.FindPanel<Panel_AreaSelector>();

    public void Show(long skillDataID)
    {
        // A second call while the panel is open changes nothing, not even the skill.
        if (Object.ActiveSelf)
            return;
        SetActive(true);
        _skillID = (int)skillDataID;
        _frameCounter = IgnoredFrames;
        _touchID = TouchManager.NoFinger;
        _isOver = false;
        chosenPoint = null;
        imgTouched.SetActive(false);
        if (MyPlayerUnit.Get() == null)
            Close(endTargeting: true);
    }

    public void Close(bool endTargeting)
    {
        if (!Object.ActiveSelf)
            return;
        SetActive(false);
        // A caller that passes false keeps the scene's targeting mode as it is.
        if (endTargeting)
            Scene_Game.Get()?.SetSkillTargeting(Scene_Game.SkillTargeting.NONE, 0);
    }

    /// <summary>The keyboard's way to aim: at the target, or else at the caster's own feet.</summary>
    public void CastAtTarget() => Cast(MyPlayerUnitManager.GetSelectTarget()?.gs_position ?? MyPlayerUnitManager.GetPosition());

    protected override void OnFirstActivate()
    {
        for (int i = 0; i < GridLines; i++)
        {
            column.Create(columns);
            row.Create(rows);
        }
    }

    protected override void OnFrame()
    {
        if (Input.Current.WasPressed(Key.RightMouse))
        {
            GiveUp();
            return;
        }
        if (Scene_Game.Get() is not { } scene)
            return;
        if (_frameCounter > 0)
        {
            _frameCounter--;
            return;
        }
        // Once a point has been chosen, a lost finger is not replaced, and that is what makes
        // lifting it count as the decision. If the finger has only been over the UI there is no
        // point yet, so the search goes on and the panel stays open.
        if (!TouchManager.GetTouch(_touchID) || _touchID == TouchManager.NoFinger)
            _touchID = chosenPoint == null ? FindFreeFinger() : TouchManager.NoFinger;

        if (_touchID != TouchManager.NoFinger)
            Follow(TouchManager.GetTouchPosition(_touchID), scene.WorldCamera);
        else if (chosenPoint != null && _isOver)
            GiveUp();
        else if (chosenPoint is { } point)
            Cast(point);
    }

    protected override void OnLateFrame()
    {
        if (Scene_Game.Get()?.WorldCamera is not { } camera)
            return;
        // Snaps the grid to the tile below the camera in both axes. Rounding towards negative
        // infinity keeps the steps even across zero: 1.5 tiles becomes 1, and -0.5 becomes -1.
        var corner = Vector2.Round(camera.Object.Position2D / TileSize, MidpointRounding.ToNegativeInfinity) * TileSize;
        var origin = camera.WorldToScreen(corner);
        // The length of one world unit in this panel's own coordinates, found as the difference of
        // two converted points. As a scale, it makes grid and marker follow the camera's zoom.
        var unit = Object.ToLocal(camera.WorldToScreen(corner + Vector2.One)) - Object.ToLocal(origin);
        imgGrid.Position2D = origin;
        imgGrid.LocalScale = unit;
        imgTouched.LocalScale = unit;
        if (chosenPoint is { } point)
            imgTouched.Position2D = camera.WorldToScreen(point);
    }

    /// <summary>Finds a touch that is not on one of the pads.</summary>
    static int FindFreeFinger()
    {
        int found = TouchManager.NoFinger;
        foreach (var touch in Input.Current.Touches)
        {
            // If several touches qualify, the last in the list wins.
            if (touch.Phase != TouchPhase.Ended && !TouchManager.IsTouchOccupied(touch.Id))
                found = touch.Id;
        }
        return found;
    }

    void Follow(Vector2 pixel, Camera camera)
    {
        _isOver = Pointers.IsOverUI(pixel);
        // Over the UI the marker is hidden and the last point on the map is kept.
        if (imgTouched.SetActiveReturn(!_isOver))
            chosenPoint = camera.ScreenToWorld(pixel);
    }

    void Cast(Vector2 point)
    {
        MyPlayerUnit.Get()?.UseSkill(_skillID, shootPos: point);
        Close(endTargeting: true);
    }

    [OnEvent(GameEventType.FIELD_JOINED)]
    void GiveUp() => Close(endTargeting: true);
}
