/*
 * Previews the item grids with a sample player. GridSample gives a grid its size and bag, lets
 * SetUp add what one kind needs, and refreshes last, so SetUp must not rely on cells being drawn.
 * The equipment picker stands apart and fills itself through GetItems.
 */
namespace Orvane;

abstract class GridSample<TGrid> : Sample<TGrid> where TGrid : ItemGrid
{
    /// <summary>
    /// ItemGrid.Refresh does nothing without a player.
    /// </summary>
    public override void Prepare() => SamplePlayer.LogIn();

    protected override void Fill(TGrid screen)
    {
        screen.Object.Box.Width = 328;
        screen.Object.Box.Height = 420;
        screen.SetBagItemID(ItemIDs.GAME_BAG);
        SetUp(screen);
        screen.Refresh();
    }

    protected virtual void SetUp(TGrid grid) { }
}

sealed class Panel_Items_Bag_SimpleSample : GridSample<Panel_Items_Bag_Simple>;

sealed class Panel_Items_ExchangeSample : GridSample<Panel_Items_Exchange>;

sealed class Panel_Items_StorageSample : GridSample<Panel_Items_Storage>
{
    protected override void SetUp(Panel_Items_Storage grid)
    {
        // The sample gives the storage its capacity before the refresh in Fill.
        MyPlayer.Get()!.UpdateBag(ItemIDs.STORAGE, new() { capacity = 30 });
        grid.Initialize(ItemIDs.STORAGE);
    }
}

sealed class Panel_Items_DecomposeSample : GridSample<Panel_Items_Decompose>
{
    protected override void SetUp(Panel_Items_Decompose grid)
    {
        grid.onShowCheckbox = static item => ItemRule.IsDecomposable(item);
        // Ticks ids divisible by 3, such as 6 but not 7; items without a box are not asked.
        grid.onShowChecked = static item => item.id % 3 == 0;
    }
}

sealed class Panel_Items_SelectorSample : GridSample<Panel_Items_Selector>
{
    protected override void SetUp(Panel_Items_Selector grid)
    {
        grid.items!.AddRange(MyPlayer.Get()!.GetEquippedItems());
        // No refresh here, as Fill does one right after SetUp.
        grid.SetPointIndex(2, doRefresh: false);
    }
}

sealed class Panel_Items_EquipSample : Sample<Panel_Items_Equip>
{
    public override void Prepare() => SamplePlayer.LogIn();

    protected override void Fill(Panel_Items_Equip grid)
    {
        grid.equipType = ItemEquipType.WEAPON;
        grid.onShowCheckbox = static item => !item.locked;
        grid.onShowChecked = static item => item.level > 2;
        // Called last, so that the type and both check callbacks are in place when the items are
        // listed.
        grid.GetItems(doReset: true, _type: 1, _desc: false);
    }
}
