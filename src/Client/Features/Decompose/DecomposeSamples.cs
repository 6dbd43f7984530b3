/*
 * Sets up the decompose screens with sample data. Those that need a player log in through Prepare,
 * and Fill then puts items into the screen, reading the bag or making new ones.
 */
namespace Orvane;

sealed class Popup_DecomposeSample : Sample<Popup_Decompose>
{
    public override void Prepare() => SamplePlayer.LogIn();

    protected override void Fill(Popup_Decompose screen)
    {
        var items = MyPlayer.Get()!.GetBagItems(ItemIDs.GAME_BAG);
        // Uses the popup's own rule to pick up to five items that can be taken apart. The selector
        // is null because no selector popup is open to be closed.
        screen.AddItemListToDecomposeItemList(
            null, [.. items.Where(item => screen.CheckApplyItem(item, ckeckWithFullBag: false)).Take(5)]);
    }
}

sealed class Popup_DecomposeEmptySample : Sample<Popup_Decompose>
{
    /// <summary>
    /// Without a Fill, the screen shows its state with nothing picked.
    /// </summary>
    public override void Prepare() => SamplePlayer.LogIn();
}

sealed class Popup_DecomposeResultSample : Sample<Popup_DecomposeResult>
{
    public override void Prepare() => SamplePlayer.LogIn();

    protected override void Fill(Popup_DecomposeResult screen) =>
        screen.Initialize([SamplePlayer.NewItem(10011), SamplePlayer.NewItem(10021)]);
}

sealed class Panel_Items_BasketSample : Sample<Panel_Items_Basket>
{
    public override void Prepare() => SamplePlayer.LogIn();

    protected override void Fill(Panel_Items_Basket basket)
    {
        basket.Object.Box.Width = 320;
        basket.Object.Box.Height = 200;
        basket.AddAll([SamplePlayer.NewItem(10011), SamplePlayer.NewItem(40001, 12)]);
    }
}

sealed class Popup_EasySelectorSample : Sample<Popup_EasySelector>;
