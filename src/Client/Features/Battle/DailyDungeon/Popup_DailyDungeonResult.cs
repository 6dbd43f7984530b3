/*
 * Shows the outcome of a daily dungeon run, with a retry button and a countdown to leaving.
 * Initialize looks up the map, fills the outcome and, if the result is complete, lights the stars
 * and starts _SetCounter. When the count ends and no retry is under way, OnCancel is called.
 */
using System.Collections;

namespace Orvane;

/// <summary>How a daily dungeon ended. Unless the player tries again, its countdown takes them out.</summary>
public sealed class Popup_DailyDungeonResult : RunResultPopup
{
    readonly Label timer = null!;
    readonly SceneObject clock = null!;
    readonly List<Image> diffText = [];
    ResourceMap? resMap;

    public static void Show(long mapID, DungeonResult result) =>
        Shell.ShowPopup<Popup_DailyDungeonResult>().Initialize(mapID, result);

    /// <summary>The tens of a map's id tell its dungeon, and the ones its difficulty.</summary>
    public static MapInfo getIndexFromDailyDungeon(ResourceMap resMap) =>
        new(resMap.id, resMap.id % 100 / 10 - 2, resMap.id % 10 - 1);

    public void Initialize(long currentMapID, DungeonResult result)
    {
        resMap = ResourceMap.Get(currentMapID);
        ShowOutcome(resMap, result);
        // A failure needs only a known map, but a success must also list at least one player.
        // Otherwise there is no retry, clock or countdown.
        bool isComplete = resMap != null && (!result.is_success || result.players.Count > 0);
        retryButton.SetActive(isComplete);
        clock.SetActive(isComplete);
        if (!isComplete)
            return;

        // An id ending in 43 gives index 4 - 2 = 2 and difficulty 3 - 1 = 2, which lights three
        // stars. An id ending in 0 would give -1; raising it to 0 keeps the first star lit.
        int difficulty = Math.Max(0, getIndexFromDailyDungeon(resMap!).difficulty);
        foreach (var (index, star) in diffText.Index())
            star.SetActive(index <= difficulty);
        PlatformManager.Get().ShowPlacement(result.is_success ? "ClearDailyDungeon" : "FailDailyDungeon");
        RefreshTicketInfo();
        StartRoutine(_SetCounter((int)GameData.MAP.DAILY_DUNGEON_RESULT_REMAIN_TIME));
    }

    public override void RefreshTicketInfo() =>
        EntryTicket.DailyDungeon.ShowCost(retryButton, resMap?.ticketCount ?? 1, "UI_Retry");

    public void OnRetry()
    {
        if (resMap != null)
            EntryTicket.DailyDungeon.Join(resMap, Hide, isRestart: true);
    }

    IEnumerator _SetCounter(int counter)
    {
        yield return Utility.CountDown(counter - 1, 0, left => timer.Text = "UI_Timer_F".L(left));
        // A retry begun just before the count ran out is waited for, so that leaving doesn't cut
        // across it.
        while (IsRetrying)
            yield return Wait.Frame;
        OnCancel();
    }

    public readonly record struct MapInfo(int mapID, int index, int difficulty);
}
