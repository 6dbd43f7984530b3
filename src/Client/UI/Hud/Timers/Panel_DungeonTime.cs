/*
 * Gives its clock label a source and a format on creation; the source reads the room anew at each
 * call.
 */
using System.Globalization;

namespace Orvane;

/// <summary>The time that is left in a timed instance.</summary>
public sealed class Panel_DungeonTime : SideBase
{
    readonly ClockLabel txtTime = null!;

    public static Panel_DungeonTime? Get() => Panel_SideMenu.GetStagePanel<Panel_DungeonTime>();

    public void Refresh() => txtTime.Follow(GetTimeLeft, static left => Utility.BeautyTime((int)left.TotalSeconds));

    protected override void OnCreated()
    {
        base.OnCreated();
        Refresh();
    }

    /// <summary>
    /// Null unless the room is playing with time left. A cleared tower floor reads zero although
    /// the room's timer still runs.
    /// </summary>
    static TimeSpan? GetTimeLeft() => Room.Get() is not { state: Room.State.PLAYING, timer: > 0 } room ? null
        : IsTowerFloorCleared(room) ? TimeSpan.Zero
        : TimeSpan.FromSeconds(room.timer);

    /// <summary>
    /// A first score entry of "0" counts as cleared; "3", or text that is no number, does not.
    /// </summary>
    static bool IsTowerFloorCleared(Room room) => room is { mode: Room.Mode.ABYSS_TOWER, troom.scoreInfo: [var left, ..] }
        && int.TryParse(left, CultureInfo.InvariantCulture, out int count) && count <= 0;
}
