namespace Orvane;

/// <summary>The monsters that are left on a floor of the abyss tower.</summary>
public sealed class Panel_AbyssTowerBoard : SideBase
{
    readonly Label txtCount = null!;

    public static Panel_AbyssTowerBoard? Get() => Panel_SideMenu.GetStagePanel<Panel_AbyssTowerBoard>();

    public void Refresh(TRoom room)
    {
        if (room.scoreInfo is [var score, ..])
            txtCount.Text = score;
    }
}
