using System.Collections;
using System.Globalization;

namespace Orvane;

/// <summary>The time that is left in a timed instance.</summary>
public sealed class Panel_DungeonTime : SideBase
{
    readonly Label txtTime = null!;

    public static Panel_DungeonTime? Get() => Panel_SideMenu.GetStagePanel<Panel_DungeonTime>();

    public void Refresh()
    {
        if (Room.Get() is { state: Room.State.PLAYING, timer: > 0 } room)
            txtTime.Text = Utility.BeautyTime(IsTowerFloorCleared(room) ? 0 : room.timer);
    }

    protected override void OnActivate() => StartRoutine(RefreshEverySecond());

    static bool IsTowerFloorCleared(Room room) => room is { mode: Room.Mode.ABYSS_TOWER, troom.scoreInfo: [var left, ..] }
        && int.TryParse(left, CultureInfo.InvariantCulture, out var count) && count <= 0;

    IEnumerator RefreshEverySecond()
    {
        while (true)
        {
            Refresh();
            yield return CoroutineManager.WaitForSeconds(1);
        }
    }
}
