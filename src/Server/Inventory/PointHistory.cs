/*
 * Keeps a log of event point changes for each character and answers the client's request for it.
 * An exchange carries a PointCause, and once it has succeeded the snapshot of holdings calls Note
 * for each point whose amount changed. The sign of that change decides whether the entry is a gain
 * or a use, and which of the two sources it names.
 */
using Get = Orvane.EventPointHistorySource.Get;
using Use = Orvane.EventPointHistorySource.Use;

namespace Orvane.Practice;

/// <summary>What an exchange is for, as the history of event points tells it of a gain and of a use.</summary>
sealed record PointCause(int GainSource, int UseSource = Use.USE, long RecordID = 0)
{
    public static readonly PointCause Other = new(Get.GAME_REWARD), Mail = new(Get.FROM_MAILBOX);

    /// <summary>
    /// Record types without a case of their own fall back to Other, which carries no record id.
    /// </summary>
    public static PointCause Of(ResourceBase record) => record switch
    {
        ResourceQuest => new(Get.FROM_QUEST, Use.USE_WHEN_QUEST, record.id),
        ResourceAchievement => new(Get.FROM_ACHIEVEMENT, Use.USE, record.id),
        ResourceEvent => new(Get.FROM_EVENT, Use.USE, record.id),
        ResourceShopProduct => new(Get.BUY_FROM_SHOP, Use.USE_WHEN_BUY, record.id),
        _ => Other,
    };
}

/// <summary>A character's latest gains and uses of event points, newest first.</summary>
sealed class PointHistory() : CharacterState("event-point-history")
{
    /// <summary>
    /// Shared by all kinds of points, so frequent changes of one push out entries of another.
    /// </summary>
    const int Kept = 50;

    public List<TPlayerEventPointHistory> Entries { get; } = [];

    /// <summary>
    /// Expects a change other than 0, since anything not above 0 is entered as a use.
    /// </summary>
    public static void Note(Player player, long pointID, long change, PointCause cause)
    {
        var entries = player.State<PointHistory>().Entries;
        entries.Insert(0, new()
        {
            id = player.Server.NextID(),
            event_point_id = (int)pointID,
            type = change > 0 ? EventPointHistoryType.GET : EventPointHistoryType.USE,
            source = change > 0 ? cause.GainSource : cause.UseSource,
            param1 = (int)cause.RecordID,
            amount = int.CreateSaturating(Math.Abs(change)),
            created_at = (long)player.Server.Now,
        });
        // Each call inserts one entry, so removing the one at index 50 is enough to keep the
        // limit.
        if (entries.Count > Kept)
            entries.RemoveAt(Kept);
    }

    [Handles]
    static GetPlayerEventPointHistories.Result List(Player player, GetPlayerEventPointHistories request)
    {
        var reply = new GetPlayerEventPointHistories.Result();
        reply.histories.AddRange(player.State<PointHistory>().Entries
            .Where(entry => entry.event_point_id == request.event_point_id));
        return reply;
    }
}
