namespace Orvane;

// Where the server has the camera look. What is out of sight is not drawn: the world under a full screen, and far units.
public sealed partial class Scene_Game
{
    /// <summary>How much of the margin the view may use up before the units are looked at again.</summary>
    const float TravelBetweenChecks = 2 * Terrain2D.TileSize;

    Rect checkedView;

    public FollowCamera followCamera => cameraManager.followCamera;

    public CaptureAndSave snapShot => Object.GetOrAdd<CaptureAndSave>();

    public Camera WorldCamera => followCamera.Camera;

    /// <summary>The player's figure, in pixels of the window.</summary>
    public Rect? PlayerInWindow => MyUnit is not { gs_bounds: var body } ? null
        : Engine.Rect.FromCorners(WorldCamera.WorldToScreen(body.Min), WorldCamera.WorldToScreen(body.Max));

    public void RefreshCameraVisible()
    {
        bool isCovered = Shell.popups.Any(static popup => popup.Exists() && popup.HidesWorld);
        followCamera.EnableCamera(!isCovered);
        if (isCovered)
        {
            TurnOffDayNight();
            TurnOffWeather(false);
        }
        else
        {
            RefreshWeatherAndDayNight();
        }
    }

    /// <summary>The camera's view and a margin around it.</summary>
    public Rect GetRectForOutOfScreen() => followCamera.orthoRect.Grow(new Vector2(Constants.OUT_OF_SCREEN_PADDING));

    public void CheckAllUnitOutOfScreen()
    {
        checkedView = GetRectForOutOfScreen();
        foreach (var unit in unitList)
            CheckUnitOutOfScreen(unit, checkedView);
    }

    public void CheckUnitOutOfScreen(MovableUnit? unit, Rect viewportRect)
    {
        if (!unit.Exists() || !unit.CheckOutOfScreen(viewportRect))
            return;
        if (unit.isOutOfScreen)
            panel_UnitUI.ReturnUnitUI(unit.gs_s.unitUI);
        else
            unit.InitUnitUI();
    }

    // A view that is dragged, zoomed or pinned outruns the margin, and would show empty streets for the rest of a second.
    void CheckUnitsIfViewHasMoved()
    {
        var view = GetRectForOutOfScreen();
        float travel = Math.Max(Vector2.Distance(view.Min, checkedView.Min), Vector2.Distance(view.Max, checkedView.Max));
        if (travel > TravelBetweenChecks)
            CheckAllUnitOutOfScreen();
    }

    void PinCamera(Vector2? point, bool quick) => OnceLoaded(() => followCamera.SetFixCamera(point, quick));

    [OnPacket]
    void Shake(ShakeCamera order) => followCamera.Shake(order.duration, order.strength, fadeOut: false, randomness: 0);

    [OnPacket]
    void Pin(SetFixCamera order) => PinCamera(new Vector2(order.posX, order.posY), order.quick);

    [OnPacket]
    void Release(ClearFixCamera order) => PinCamera(null, order.quick);
}
