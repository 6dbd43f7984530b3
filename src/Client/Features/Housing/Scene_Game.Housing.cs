namespace Orvane;

// While the own house is furnished, its tools take the HUD's place and the camera is free.
public sealed partial class Scene_Game
{
    readonly Panel_HousingUI panelHousing = null!;

    void ShowHousingTools(bool isShown)
    {
        if (panelHousing.Object.ActiveSelf == isShown)
            return;
        panel_ToolTip.CloseOnBack();
        RefreshHudVisible();
        followCamera.draggable = isShown;
        followCamera.Refresh();
        if (isShown)
        {
            MyUnit?.StopMoveTo();
            panelHousing.Begin(terrain);
        }
        else
        {
            panelHousing.End();
        }
        RefreshWeatherAndDayNight();
    }
}
