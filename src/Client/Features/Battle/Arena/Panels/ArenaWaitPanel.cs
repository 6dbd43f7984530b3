using static Orvane.Wire.StatusCode;

namespace Orvane;

/// <summary>A side panel that stands while a match is being arranged.</summary>
public abstract class ArenaWaitPanel : SideBase
{
    const long None = -1;
    const float SecondsBetweenLooks = 1, LongestWait = 10;

    long coWaitCancelMatching = None;

    public static string NameOf(ArenaSubType size) =>
        (size == ArenaSubType.ONE_VS_ONE ? "InfiniteArena_Full_Type_1on1" : "InfiniteArena_Full_Type_3on3").L();

    protected static void TellReason(int status, string? name)
    {
        if (name == null)
            Shell.ShowRefusal(status);
        else
            Shell.ShowRefusal(StatusCode.L(status, name));
    }

    /// <summary>Says why the match was called off. Leaving the safe area is told once the player is out of it.</summary>
    /// <param name="name">Of the member who caused it.</param>
    protected void TellCancelled(int status, string? name)
    {
        if (IsSuccess(status))
            return;
        if (status != CANCEL_ARENA_MATCHING_BY_OUT_OF_PLAZA)
        {
            TellReason(status, name);
            return;
        }
        if (coWaitCancelMatching != None)
            return;
        coWaitCancelMatching = CoroutineManager.DoIf(IsOutside, () =>
        {
            coWaitCancelMatching = None;
            if (Room.Get()?.IsArenaMode != true)
                TellReason(status, name);
        }, SecondsBetweenLooks, LongestWait);
    }

    static bool IsOutside() => Room.Get() is not { } room || !Constants.IsSafetyArea(room.troom.mapID);
}
