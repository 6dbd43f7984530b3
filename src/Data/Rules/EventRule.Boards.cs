namespace Orvane;

// When a prize board may be started over.
public static partial class EventRule
{
    /// <summary>Its reset prize has been drawn, or nothing is left.</summary>
    /// <param name="drawn">How often each item was drawn.</param>
    public static bool IsBoardFinished(ResourceEventTicketGacha board, IReadOnlyDictionary<long, int> drawn) =>
        (board.resetIndex >= 0 && board.cells.Find(cell => cell.index == board.resetIndex) is { } reset
            && drawn.GetValueOrDefault(reset.item.id) >= 1)
        || board.cells.TrueForAll(cell => drawn.GetValueOrDefault(cell.item.id) >= cell.maxGacha);

    public static int GetBoardRestartLimit(ResourceEventTicketGacha board) =>
        board.ticketgachaRewards.Keys.Append(board.maxResetCount).Max();
}
