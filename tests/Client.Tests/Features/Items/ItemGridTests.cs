/*
 * Tests the item grids and the panels around them: tapping, sorting, selecting, tabs, extending a
 * bag and dragging the sheet. The constructor logs in a player with an empty game bag, so a slot's
 * index follows from what the test adds. Add and Remove change the bag through the player, as news
 * from the server would, and the grid catches up when frames run. The tests about taps therefore
 * depend on the exact order of posted input, bag changes and Frames.
 */
using static Orvane.ItemIDs;

namespace Orvane.Tests;

public sealed class ItemGridTests : ScreenTest
{
    const int Sword = 10000, Blade = 10011, Potion = 30001, Costume = 51001;

    readonly MyPlayer player;

    public ItemGridTests() => player = SamplePlayer.LogIn(static login => login.player!.gameBag!.items.Clear());

    [Fact]
    public void ATapMeansTheItemShownUnderItWhateverCameOrWent()
    {
        // Three swords of one kind, so they can only be told apart by identity and not by what the
        // cell shows.
        TItem[] swords = [Add(Sword), Add(Sword), Add(Sword)];
        var grid = Open<Panel_Items_Bag_Simple>();
        List<TItem?> tapped = [];
        grid.onClick = (index, _) => tapped.Add(grid.GetItemBySlot(index));
        Tap(grid, 2);

        // The finger is down on the second sword when the third slides under it.
        var second = CenterOf(grid, 1);
        Stage.Input.Post(InputEvent.Down(second));
        Frames(1);
        // The third sword moves to slot 1 between press and release. The release must not count as
        // a tap on it, because the press was made on another one; tapped keeps its single entry
        // from the first tap.
        Remove(swords[0]);
        Frames(1);
        Stage.Input.Post(InputEvent.Up(second));
        Frames(1);
        Assert.Equal([swords[2]], tapped);
        // The selection belongs to the item, so it has moved with it from slot 2 to slot 1.
        Assert.Equal((swords[2], true), (grid.SelectedItem, grid.GetCellBySlot(1)!.Selected));

        // The bag has changed again, and the grid has not been drawn since.
        Stage.Input.Post(InputEvent.Down(second));
        Frames(1);
        Stage.Input.Post(InputEvent.Up(second));
        // Removed after the release was posted but before a frame handles it. The tap still means
        // the item drawn in slot 1, although the bag now has it in slot 0.
        Remove(swords[1]);
        Frames(2);
        Assert.Equal([swords[2], swords[2]], tapped);
        Assert.Equal((swords[2], null), (grid.GetCellBySlot(0)!.titem, grid.GetCellBySlot(1)!.titem));
    }

    [Fact]
    public void DeletingAimsAtTheSelectedItemAlsoAfterASort()
    {
        Add(Sword);
        Add(Blade);
        var grid = Build<Panel_Items_Bag_Simple>("""
            <Panel_Items_Bag_Simple at="center" size="400">
              <Button text="Delete" click="OnClickDelete" />
            </Panel_Items_Bag_Simple>
            """);
        grid.SetBagItemID(GAME_BAG);
        Frames(2);
        Tap(grid, 1);

        // Brings the selected blade from slot 1 to slot 0. Deleting by the old index would aim at
        // the sword.
        grid.Sort_Sequence();
        Click("Delete");

        Assert.Equal(Blade, grid.GetItemBySlot(0)!.data_id);
        WaitFor("Destroy Captain's Blade");
    }

    [Fact]
    public void BoughtSlotsAppearAndTheFifthTabIsTheWardrobe()
    {
        var grid = Open<Panel_Items_Exchange>();
        player.UpdateBagStat(GAME_BAG, level: 9, capacity: 280);
        Frames(1);
        Assert.Equal(280, grid.recyclingList.Count);

        Click("Outfits");
        Assert.Equal((AVATAR_BAG, Costume), (grid.GetBagItemID(), grid.GetCellBySlot(0)!.titem!.data_id));
    }

    [Fact]
    public void ASelectionIsLimitedTogglesAndForgetsWhatHasGone()
    {
        var grid = Open<Panel_Items_Selector>();
        grid.items!.AddRange([Add(Sword), Add(Sword), Add(Sword)]);
        grid.maxSelections = 2;
        grid.isMultiSelectionOn = true;
        List<bool> told = [];
        grid.onSelect = (_, selected) => told.Add(selected);
        Frames(1);

        // 0 and 1 are taken, 2 is refused because two is the limit, 0 is released again, and then
        // 2 fits. Each tap is reported, the refused one with false.
        Array.ForEach([0, 1, 2, 0, 2], index => Tap(grid, index));
        // Removes one of the two selected items; after the refresh its id has to be gone from the
        // selection, while the other's stays.
        grid.items.RemoveAt(1);
        grid.Refresh();

        Assert.Equal([true, true, false, false, true], told);
        Assert.Equal([grid.items[1].id], grid.multiSelectIDs);
    }

    [Fact]
    public void TheBagPutsWhatIsWornFirstAndRedrawsOnlyForItsOwnTab()
    {
        var blade = Add(Blade);
        var worn = player.gs_tplayer!.clothes!.equip_slot!.weapon!;
        // Puts the worn weapon into the bag as well, next to the blade, so that the sorting has
        // something to place first.
        player.UpdateBagItem(GAME_BAG, worn);
        var bag = Build<Panel_Items_Bag_2>("<Panel_Items_Bag_2 />");
        bag.Show(true, animated: false);
        Frames(1);
        Click("By type");
        Click("Best first");
        Assert.Equal([worn, blade], bag.Shown);

        var redraws = new Counter(GameEventType.MY_UI_BAG_UPDATED);
        Shell.AddListener(redraws);
        // A potion belongs to another tab, so the panel must not announce a redraw.
        Add(Potion);
        Frames(1);
        Assert.Equal(0, redraws.Count);
        // Two changes within one frame have to be gathered into a single redraw.
        Add(Sword);
        Add(Sword);
        Frames(1);
        Assert.Equal(1, redraws.Count);

        bag.Show(false);
        Pass(0.5);
        // Hiding finishes only after a while, and it also takes the "new" mark from the items that
        // were shown.
        Assert.False(bag.Object.ActiveSelf || player.IsNewBagItemID(blade.id));
        bag.Show(true);
        WaitFor("By type");
    }

    [Theory]
    [InlineData(0.1, "80 slots")]
    [InlineData(0.45, "100 slots")]
    [InlineData(3, "120 slots")]
    public void ATapOnPlusIsOneStepAndHoldingItCountsOnToTheLimit(double seconds, string expected)
    {
        player.UpdateBagStat(GAME_BAG, level: 1, capacity: 40);
        Shell.ShowPopup<Popup_ExtendCapacity>().Initialize(GAME_BAG, null, maxCount: 4);
        Pass(0.5);
        var plus = WaitFor("[plus]").At;
        Stage.Input.Post(InputEvent.Down(plus));
        Pass(seconds);
        Stage.Input.Post(InputEvent.Up(plus));
        Pass(0.5);

        Assert.Contains(expected, Texts);
    }

    [Fact]
    public void AFullStorageOffersMoreSlots()
    {
        FakeServer.Answer((GetBag _) => new GetBag.Result { bag = new() { level = 1, capacity = 30 } });
        // The refusal is what makes the popup offer an extension, from 30 slots to 45.
        FakeServer.Answer((PutStorageItem _) => new PutStorageItem.Result { status = StatusCode.STORAGE_FULL });
        Popup_Storage.Show(STORAGE);
        Pass(0.5);

        // Stands for the player choosing the item in the bag; the event carries the item's id.
        Shell.DispatchEvent(GameEvent.Get(GameEventType.BAG_ITEM_TOOLTIP_PUT_STORAGE_ITEM, Add(Sword).id));
        Click("Store");
        WaitFor("45 slots");
        Click("Extend");

        // Equivalent compares only the members named here, so other fields of the request do not
        // matter.
        Assert.Equivalent(new { product_id = 10202, buy_count = 1 }, FakeServer.Received<BuyShopProduct>().Single());
    }

    [Theory]
    [InlineData(-600, false, -204)]
    [InlineData(40, true, 0)]
    public void AHandleMovesItsPanelWithinItsTravelAndOpensItUpwards(float pull, bool opens, float stop)
    {
        var handle = Build<Panel_Items_Drag>("<Panel_Items_Drag at='top' size='80' margin='20' />");
        handle.parent = new SceneObject("Sheet", handle.Object.Parent).Rect;
        // Starts in the opposite state, so the drag has to change it.
        handle.panelItems = new Sheet { visible = !opens };
        Frames(1);

        Drag(handle.Rect.World.Center, handle.Rect.World.Center + new Vector2(0, pull));

        Assert.Equal((opens, stop), (handle.panelItems.visible, handle.parent.AnchoredPosition.Y));
        // The flag is static and shared by all handles, so one left set would carry over to later
        // drags.
        Assert.False(Panel_Items_Drag.dragging);
    }

    static Vector2 CenterOf(ItemGrid grid, int index) => grid.GetCellBySlot(index)!.Rect.World.Center;

    T Open<T>() where T : ItemGrid
    {
        // The type's name serves as the tag in the markup, so the class asked for is the one
        // built.
        var grid = Build<T>($"<{typeof(T).Name} at='center' size='400' />");
        grid.SetBagItemID(GAME_BAG);
        Frames(2);
        return grid;
    }

    void Tap(ItemGrid grid, int index) => Click(CenterOf(grid, index));

    TItem Add(int dataID)
    {
        var item = SamplePlayer.NewItem(dataID);
        player.UpdateBagItem(GAME_BAG, item);
        return item;
    }

    /// <summary>
    /// An entry with only an id, and so with a count of 0, takes the item out of the bag.
    /// </summary>
    void Remove(TItem item) => player.UpdateBagItem(GAME_BAG, new() { id = item.id });

    /// <summary>
    /// A stand-alone panel that only remembers whether it is shown, without animation or content.
    /// </summary>
    sealed class Sheet : Panel_Items
    {
        public override void Show(bool visible) => this.visible = visible;
    }

    /// <summary>
    /// Counts the events of one type and ignores the others, so a test can tell how often a redraw
    /// was announced.
    /// </summary>
    sealed class Counter(GameEventType type) : EventListener
    {
        public int Count { get; private set; }

        public void HandleEvent(GameEvent e) => Count += e.type == type ? 1 : 0;
    }
}
