namespace Orvane;

/// <summary>The bag and the storage with 200 items, over the town. An opening lasts to the end of its first frame.</summary>
public sealed class BagBenchmark : IBenchmark
{
    const int Openings = 21, Changes = 200, PointsPerFrame = 20;

    /// <summary>About as long as the quickest player needs to get past the login.</summary>
    static readonly TimeSpan Start = TimeSpan.FromSeconds(4), FrameTime = TimeSpan.FromSeconds(1 / 60.0);

    public string Name => "bag";

    public IEnumerable<Figure> Measure()
    {
        using var rig = new ScreenRig();
        GameContent.Load();
        ScreenWarmUp.Begin();
        var player = SamplePlayer.LogIn();
        var bag = SampleScene.Enter().panelItemsBag;
        var stored = new GetBag.Result { bag = WireCodec.Clone(player.GetBag(ItemIDs.GAME_BAG)) };
        FakeServer.Get().Answer((GetBag _) => stored);

        // By now the way into the world has shown a dialog and made requests under the overlay.
        var shell = MyGameManager.Get();
        FakeServer.Get().Answer((GetMailbox _) => new GetMailbox.Result());
        shell.Ask(new GetMailbox(), _ => shell.ShowAlert(Popup_Alert.Type.OK, "Welcome"));
        Play(Start);
        shell.HideAllPopups();

        List<Figure> figures =
        [
            .. MeasureOpening("the bag", () => bag.Show(true, animated: false), () => bag.Show(false, animated: false)),
            .. MeasureOpening("the storage", () => Popup_Storage.Show(ItemIDs.STORAGE), () => shell.HideAllPopups()),
        ];

        bag.Show(true, animated: false);
        bag.tabCategory!.SetCurrentIndex(Constants.FilterCategoryType.ARMOR_ACCESSORY);
        var steady = FrameTimes.Measure(rig.Stage);
        var changing = FrameTimes.Measure(Changes, Changes, () =>
        {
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

        Figure[] MeasureOpening(string what, Action open, Action close)
        {
            double[] times = [.. Enumerable.Range(0, Openings + 1).Select(_ => Open())];
            return
            [
                new($"first opening of {what}", times[0], "ms", 33),
                new($"median of {Openings} later openings of {what}", FrameTimes.Median(times[1..]), "ms", 8),
            ];

            double Open()
            {
                var time = FrameTimes.Milliseconds(() =>
                {
                    open();
                    rig.Stage.Step();
                });
                Play(FrameTime * 5);
                close();
                Play(FrameTime * 5);
                return time;
            }
        }

        // In real time, since the runtime improves its code in the background.
        void Play(TimeSpan time)
        {
            for (int frame = 0; frame < time / FrameTime; frame++)
            {
                rig.Stage.Step();
                Thread.Sleep(FrameTime);
            }
        }
    }
}
