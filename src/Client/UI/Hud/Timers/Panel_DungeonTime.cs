using System.Globalization;

namespace Orvane;

/// <summary>The time that is left in a timed instance.</summary>
public sealed class Panel_DungeonTime : SideBase
{
    readonly Label txtTime = null!;
    int drawnSeconds = -1;

    public static Panel_DungeonTime? Get() => Panel_SideMenu.GetStagePanel<Panel_DungeonTime>();

    public void Refresh()
    {
        if (Room.Get() is not { state: Room.State.PLAYING, timer: > 0 } room)
            return;
        int seconds = IsTowerFloorCleared(room) ? 0 : (int)room.timer;
        if (seconds == drawnSeconds)
            return;
        drawnSeconds = seconds;
        txtTime.Text = Utility.BeautyTime(seconds);
    }

    // A loop of one second would drift against the clock, and skip a number now and then.
    protected override void OnFrame() => Refresh();

    static bool IsTowerFloorCleared(Room room) => room is { mode: Room.Mode.ABYSS_TOWER, troom.scoreInfo: [var left, ..] }
        && int.TryParse(left, CultureInfo.InvariantCulture, out int count) && count <= 0;
}
