/*
 * Measures opening the bag and the storage, then the bag's frames while it is idle, while one item
 * changes and while its list scrolls. The player logs in first, because the storage's contents are
 * a copy of his bag that the fake server returns for GetBag. The bag stays open on one category
 * for the last three measurements, which share the rig's stage.
 */
namespace Orvane;

/// <summary>The bag and the storage with 200 items, over the town. An opening lasts to the end of its first frame.</summary>
public sealed class BagBenchmark : IBenchmark
{
    const int Changes = 200, PointsPerFrame = 20;

    public string Name => "bag";

    public IEnumerable<Figure> Measure()
    {
        using var rig = new ScreenRig();
        GameContent.Load();
        ScreenWarmUp.Begin();
        var player = SamplePlayer.LogIn();
        var bag = SampleScene.Enter().panelItemsBag;
        var stored = new GetBag.Result { bag = WireCodec.Clone(player.GetBag(ItemIDs.GAME_BAG)) };
        // The copies get ids beyond the bag's largest, so the two stocks share none: with ids 1 to
        // 200, the stored ones become 201 to 400.
        foreach (var item in stored.bag.items)
            item.id += player.GetBag(ItemIDs.GAME_BAG)!.items.Max(static one => one.id);
        FakeServer.Get().Answer((GetBag _) => stored);

        rig.WarmUp();

        List<Figure> figures =
        [
            .. rig.MeasureOpening("the bag", () => bag.Show(true, animated: false), () => bag.Show(false, animated: false)),
            .. rig.MeasureOpening("the storage", () => Popup_Storage.Show(ItemIDs.STORAGE), () => Shell.HideAllPopups()),
        ];

        bag.Show(true, animated: false);
        bag.tabCategory!.SetCurrentIndex(Constants.FilterCategoryType.ARMOR_ACCESSORY);
        var steady = FrameTimes.Measure(rig.Stage);
        var changing = FrameTimes.Measure(Changes, Changes, () =>
        {
            // The change is made on a copy and handed over through UpdateBagItem, so the bag's own
            // record is not altered beforehand. The chosen category must have an item in slot 10.
            var item = WireCodec.Clone(bag.GetItemBySlot(10)!);
            item.locked = !item.locked;
            player.UpdateBagItem(ItemIDs.GAME_BAG, item);
            rig.Stage.Step();
        });
        var list = bag.recyclingList;
        var scrolling = FrameTimes.Measure(Changes, Changes, () =>
        {
            list.Position = new Vector2(0, (list.Position.Y + PointsPerFrame) % list.Range.Y);
            rig.Stage.Step();
        });
        return
        [
            .. figures,
            new("median frame with the bag open", steady.Median, "ms", 2),
            new($"garbage of {FrameTimes.Measured} such frames", steady.Garbage, "bytes", 0),
            new("a change of one item in view, beyond that frame", changing.Median - steady.Median, "ms", 1),
            new("median frame while the bag scrolls", scrolling.Median, "ms", 2),
        ];
    }
}
