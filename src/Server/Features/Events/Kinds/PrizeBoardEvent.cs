/*
 * Runs a prize board on which each cell holds a limited number of copies. Play and Restart find
 * the player's running event by ID and answer BAD_REQUEST when there is none. Draw takes prizes
 * from the copies left, and the standing's item counts, which Draw raises and Restart clears,
 * decide what is left.
 */
namespace Orvane.Practice;

/// <summary>A board whose prizes are drawn for tickets until it is empty. The counters are draws and restarts.</summary>
[RunsEvents(PlayEventType.TICKET_GACHA)]
sealed class PrizeBoardEvent : LiveEvent<ResourceEventTicketGacha>
{
    protected override void Describe(TEvent record) => record.data = EventRule.WriteCollectedItems(
        Data.cells.Select(cell => KeyValuePair.Create(cell.item.id, Standing.Items.GetValueOrDefault(cell.item.id))));

    [Handles]
    static PlayEvent.Result Play(Player player, PlayEvent request) => new()
    {
        status = player.FindEvent<PrizeBoardEvent>(request.event_id)?.Draw(request.play_count) ?? StatusCode.BAD_REQUEST,
    };

    [Handles]
    static RestartPlayEvent.Result Restart(Player player, RestartPlayEvent request) =>
        new() { status = player.FindEvent<PrizeBoardEvent>(request.event_id)?.Restart() ?? StatusCode.BAD_REQUEST };

    int Draw(int draws)
    {
        // The key is the number of draws and the value their price in tickets, so only the listed
        // numbers of draws are accepted.
        if (!Data.consumeToPlay.TryGetValue(draws, out int tickets))
            return StatusCode.BAD_REQUEST;
        // One entry for each copy left: a cell with maxGacha 5 and 3 drawn gives 2. After the
        // shuffle, the first entries are thus a draw without putting back, in which fuller cells
        // are likelier.
        PackItem[] left = [.. Data.cells.SelectMany(cell =>
            Enumerable.Repeat(cell.item, Math.Max(0, cell.maxGacha - Standing.Items.GetValueOrDefault(cell.item.id))))];
        if (left.Length < draws)
            return StatusCode.NOT_ENOUGH_GACHA_COUNT;

        Server.Luck.Shuffle(left);
        var prizes = left[..draws];
        // Counts change only after the exchange succeeds, so a refused one uses up no prizes.
        if (NewExchange().Pay(Data.ticketId, tickets).Give(prizes).Commit() is var status and not StatusCode.SUCCESS)
            return status;
        foreach (var prize in prizes)
            CountDraw(prize);
        Publish();

        // The reply names no prize.
        var toast = new Toast { text = Player.Translate("Popup_Event_Bingo_Drawn") };
        toast.items.AddRange(prizes.Select(prize => prize.GetTItem()));
        Player.Send(toast);
        return StatusCode.SUCCESS;
    }

    void CountDraw(PackItem prize)
    {
        Standing.Items[prize.id] = Standing.Items.GetValueOrDefault(prize.id) + 1;
        MailFor(++Standing.Counter, Data.ticketgachaRewards);
    }

    int Restart()
    {
        if (!EventRule.IsBoardFinished(Data, Standing.Items) || Standing.DayCounter >= EventRule.GetBoardRestartLimit(Data))
            return StatusCode.NOT_ENOUGH_REWARD_CONDITION;
        Standing.DayCounter++;
        // Only the board is emptied. Standing.Counter stays, so the rewards by number of draws go
        // on from the old total.
        Standing.Items.Clear();
        Publish();
        return StatusCode.SUCCESS;
    }
}
