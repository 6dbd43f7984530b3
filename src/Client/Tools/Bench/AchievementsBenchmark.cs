/*
 * Measures how long five screens take to open, then what the achievements window and the
 * collection book cost while they stay open. Measure loads the long tables and the sample data
 * before it enters the town. It then hands a list from each window to MeasureUse, which steps the
 * same rig idle, with a change before every frame, and while scrolling. Whatever window is open
 * counts in those frames, so the order of showing and hiding matters.
 */
namespace Orvane;

/// <summary>The achievements window and the collection book, each with 500 entries or more, over the town.</summary>
public sealed class AchievementsBenchmark : IBenchmark
{
    const int Changes = 200, PointsPerFrame = 20;

    public string Name => "achievements";

    public IEnumerable<Figure> Measure()
    {
        using var rig = new ScreenRig();
        LongTables.Load();
        ScreenWarmUp.Begin();
        SampleAchievements.LogIn();
        CollectionSampleShare.AnswerList();
        SampleScene.Enter();
        rig.WarmUp();

        var player = MyPlayer.Get()!;
        (string What, Action Open)[] screens =
        [
            ("the daily tasks", () => ShowAchievements(Popup_Achievements.TAB_DAILY)),
            ("the titles' overview", () => ShowAchievements(Popup_Achievements.TAB_CHALLENGE)),
            ("the book's overview", () => Popup_Collection.Show()),
            ("the book's hunts", () => Popup_Collection.Show().MoveCompletedHuntCollectionTargetCell()),
            ("the book's equipment", () => Popup_Collection.Show().Initialize(Popup_Collection.Tab.EQUIPMENT)),
        ];
        List<Figure> figures =
            [.. screens.SelectMany(one => rig.MeasureOpening(one.What, one.Open, () => Shell.HideAllPopups()))];

        var tasks = ShowAchievements(Popup_Achievements.TAB_DAILY).Object.GetInChildren<AchievementList>()!;
        figures.AddRange(MeasureUse("achievement", tasks.Object.GetInChildren<UITableView>()!, () =>
        {
            // The id is read from a cell anew for each change, so the changed achievement is one
            // that a cell holds.
            int id = tasks.Object.GetInChildren<Popup_Achievements_Cell>()!.dataID;
            // Flipping the lowest bit makes every event carry a real change, as 4 becomes 5 and
            // then 4 again, without the value drifting over many changes.
            player.GetAchievement(id)!.param1 ^= 1;
            Shell.DispatchEvent(GameEventType.MY_ACHIEVEMENT_UPDATED, new[] { id });
        }));

        // The achievements window has to go first, or its cost would be part of the book's frames.
        Shell.HideAllPopups();
        var book = Popup_Collection.Show();
        book.Initialize(Popup_Collection.Tab.EXPLORATION);
        figures.AddRange(MeasureUse("collection", book.Object.Get<UITableView>("tableList")!, () =>
        {
            var hunt = player.GetCollection(102)!;
            hunt.objectives[0].currentCount ^= 1;
            Shell.DispatchEvent(GameEventType.MY_COLLECTION_UPDATED, hunt, null);
        }));
        return figures;

        Figure[] MeasureUse(string what, ScrollView list, Action change)
        {
            var steady = FrameTimes.Measure(rig.Stage);
            var changing = FrameTimes.Measure(Changes, Changes, () =>
            {
                change();
                rig.Stage.Step();
            });
            var scrolling = FrameTimes.Measure(Changes, Changes, () =>
            {
                // The list starts over at its end: with a range of 1000, position 980 is followed
                // by 0.
                list.Position = new Vector2(0, (list.Position.Y + PointsPerFrame) % list.Range.Y);
                rig.Stage.Step();
            });
            // A changing frame contains an ordinary frame too, so the steady median is subtracted:
            // 2.5 ms against 1.8 ms leaves 0.7 ms for the change.
            return
            [
                new($"median frame with the {what}s open", steady.Median, "ms", 2),
                new($"garbage of {FrameTimes.Measured} such frames", steady.Garbage, "bytes", 0),
                new($"a change of one {what} in view, beyond that frame", changing.Median - steady.Median, "ms", 1),
                new($"median frame while the {what}s scroll", scrolling.Median, "ms", 2),
            ];
        }
    }

    static Popup_Achievements ShowAchievements(int tab) => Shell.ShowPopup<Popup_Achievements>().Initialize(tab, 0);
}
