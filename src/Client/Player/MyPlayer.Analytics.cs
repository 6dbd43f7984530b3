/*
 * Reports the character through a coroutine that loops until it is stopped. The running routine is
 * kept in one field: StartSendVKLog starts a loop only while that field is null, so repeated calls
 * still leave a single loop.
 */
using System.Collections;

namespace Orvane;

// The snapshot of the character that is reported at intervals.
public sealed partial class MyPlayer
{
    const float VKLogSeconds = 300;

    Routine? _routine_VKLog;

    /// <summary>The log's number for an equipment slot; null for what is not worn.</summary>
    public static string? GetVKLogSlot(ResourceItemType type, bool isFirst) => type switch
    {
        ResourceItemType.HAT => "0",
        ResourceItemType.WEAPON => "1",
        ResourceItemType.SHIELD => "2",
        ResourceItemType.SHIRT => "3",
        ResourceItemType.SHOES => "4",
        ResourceItemType.NECKLACE => "5",
        ResourceItemType.FACE_DECORATION => "6",
        ResourceItemType.CAPE => "7",
        ResourceItemType.RING => isFirst ? "8" : "9",
        ResourceItemType.COUPLE_RING => "10",
        ResourceItemType.SUB_ACC => isFirst ? "11" : "12",
        ResourceItemType.CLAN_SUB_ACC => "13",
        ResourceItemType.ZODIAC_SUB_ACC => "14",
        _ => null,
    };

    public void StartSendVKLog() => _routine_VKLog ??= CoroutineManager.Start(SendVKLog());

    public void StopSendVKLog()
    {
        CoroutineManager.Stop(_routine_VKLog);
        // The start tests this field, so a stopped routine left here would block a later start.
        _routine_VKLog = null;
    }

    IEnumerator SendVKLog()
    {
        while (true)
        {
            // Sent before the first wait, so each new start reports at once and then after every
            // 300 seconds.
            AnalyticsLog.SendUserInfo(this);
            yield return Wait.Seconds(VKLogSeconds);
        }
    }
}
