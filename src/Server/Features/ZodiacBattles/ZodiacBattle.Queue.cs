namespace Orvane.Practice;

// The queue for a full battlefield. Bots give up their places for those who wait.
sealed partial class ZodiacBattle
{
    const double BotsPatience = 20;

    readonly ZodiacQueue queue = new();
    double nextBotLeavesAt;

    public ZodiacQueue Queue => queue;

    /// <summary>Places that are kept for others are not free.</summary>
    bool HasPlaceFor(Character character) =>
        queue.IsCalled(character) || Field.Players.Count + queue.Called < Capacity;

    void AdvanceQueue(double now)
    {
        queue.CallNext(now, Capacity - Field.Players.Count);
        if (queue.Waiting == 0)
        {
            nextBotLeavesAt = now + BotsPatience;
        }
        else if (now >= nextBotLeavesAt && Field.Players.FirstOrDefault(player => player.Bot != null) is { } bot)
        {
            nextBotLeavesAt = now + BotsPatience;
            Server.World.SendBack(bot);
        }
    }
}
