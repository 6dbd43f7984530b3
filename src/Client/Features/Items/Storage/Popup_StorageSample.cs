/*
 * Sets up the storage popup with sample data: a sample player is logged in, and each GetBag
 * request is answered with the same storage of 30 places holding the listed items.
 */
namespace Orvane;

sealed class Popup_StorageSample : Sample<Popup_Storage>
{
    static readonly int[] Stored = [10000, 10002, 10012, 10013, 10021, 10022, 10023, 21002];

    public override void Prepare()
    {
        SamplePlayer.LogIn();
        var storage = new TPlayerGameBag { bag_id = ItemIDs.STORAGE, level = 1, capacity = 30 };
        storage.items.AddRange(Stored.Select(static dataID => SamplePlayer.NewItem(dataID)));
        Answer((GetBag _) => new GetBag.Result { bag = storage });
    }

    protected override void Fill(Popup_Storage screen) => screen.Initialize(ItemIDs.STORAGE);
}
