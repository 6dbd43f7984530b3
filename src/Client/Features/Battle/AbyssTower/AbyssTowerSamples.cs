/*
 * Feeds the tower's widgets with made-up data: a canned reply for the popup, and direct calls for
 * a single cell and the side board.
 */
namespace Orvane;

sealed class Popup_AbyssTowerSample : RunSample<Popup_AbyssTower>
{
    public override void Prepare()
    {
        base.Prepare();
        Answer((GetAbyssTowerData _) => new GetAbyssTowerData.Result
        {
            current_floor = 4,
            tower = new() { myClearTime = 83_450, rank1stClearTime = 61_250, rank1stClearName = "Isolde" },
        });
    }
}

sealed class Popup_AbyssTower_CellSample : RunSample<Popup_AbyssTower_Cell>
{
    protected override void Fill(Popup_AbyssTower_Cell cell)
    {
        // Not locked but current, so the cell shows its current mark; without a parent it gets no
        // frame.
        cell.SetLock(isLock: false, nowFloor: true);
        cell.Initialize(null, ResourceMap.Get(Floor)!, showBase: true);
    }
}

sealed class Panel_AbyssTowerBoardSample : Sample<Panel_AbyssTowerBoard>
{
    protected override void Fill(Panel_AbyssTowerBoard board) => board.Refresh(new() { scoreInfo = { "4" } });
}
