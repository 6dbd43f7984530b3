namespace Orvane;

// What is out of sight is not drawn: the world under a full screen, and the units beyond the camera's edge.
public sealed partial class Scene_Game
{
    public FollowCamera followCamera => cameraManager.followCamera;

    public Camera WorldCamera => followCamera.Camera;

    public void RefreshCameraVisible()
    {
        var isCovered = Shell.popups.Any(static popup => popup.Exists() && popup.HidesWorld);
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
        var view = GetRectForOutOfScreen();
        foreach (var unit in unitList)
            CheckUnitOutOfScreen(unit, view);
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
}
