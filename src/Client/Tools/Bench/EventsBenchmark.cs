/*
 * Measures opening the events window and seven of its pages, and on each page the cost of one
 * changed mission. LongTables.Load passes the tables to Lengthen, which adds copied records before
 * anything reads them. The copied missions are numbered from FirstMission, and Lengthen lists them
 * in several events, so changing the first of them concerns more than one page. The sample player
 * and the server's answers must be ready before the town is entered.
 */
using System.Xml.Linq;

namespace Orvane;

/// <summary>The events' pages of missions, of the season pass, the packages and the stall, each with 500 entries, over the town.</summary>
public sealed class EventsBenchmark : IBenchmark
{
    const int Path = 7, Stall = 10, Steps = 12, Pass = 20, Hunt = 910010, Gate = 910014, Changes = 200;
    const long FirstMission = 50_000_000, Mission = 910364, Product = 910211, Package = 910201;

    public string Name => "events";

    public IEnumerable<Figure> Measure()
    {
        using var rig = new ScreenRig();
        LongTables.Load(Lengthen);
        ScreenWarmUp.Begin();
        SampleAchievements.LogIn();
        ItemManager.Get().InitShopItems();
        var reply = new GetEvents.Result();
        reply.events.AddRange(SampleEvents.All());
        reply.events.Find(static e => e.id == Pass)!.day_counter = 1;
        FakeServer.Get().Answer((GetEvents _) => reply);
        FakeServer.Get().Answer((ShopProductReceipts _) => new ShopProductReceipts.Result());
        var login = MyPlayer.Get()!.gs_loginResult;
        // The login result and the server's reply hold the same event records, so the pass's day
        // counter set above applies to both.
        login.events.AddRange(reply.events);
        login.packages.Add(Popup_EventsPackageSample.Bought);
        SampleScene.Enter();
        rig.WarmUp();

        List<Figure> figures = [.. rig.MeasureOpening("the events", () => Popup_Events.Show(), Close)];
        // The window is opened once more and stays open, because the pages below are selected
        // inside it.
        var window = Popup_Events.Show();
        rig.Stage.Step(2);
        (string What, Action Open)[] pages =
        [
            ("a list of missions", () => Show(Hunt)), ("a path", () => Show(Path)), ("a sequence", () => Show(Steps)),
            ("shared missions", () => Show(Gate)), ("the season pass", () => Show(Pass)), ("the stall", () => Show(Stall)),
            ("a package", () => window.SelectPackage(Popup_EventsPackageSample.Bought)),
        ];
        foreach (var (what, open) in pages)
        {
            // The closing action is empty on purpose: the page has to remain shown for the two
            // measurements that follow.
            figures.AddRange(rig.MeasureOpening(what, open, static () => { }));
            var steady = FrameTimes.Measure(rig.Stage);
            var changing = FrameTimes.Measure(Changes, Changes, () =>
            {
                // Flipping one bit changes the value each time, and it returns to the old one with
                // every second change.
                MyPlayer.Get()!.GetAchievement(FirstMission)!.param1 ^= 1;
                Shell.DispatchEvent(GameEventType.MY_EVENT_ACHIEVEMENT_UPDATED);
                rig.Stage.Step();
            });
            figures.Add(new($"a change of one mission in {what}, beyond a frame", changing.Median - steady.Median, "ms", 1));
        }
        return figures;

        void Show(long eventID) => window.SelectEventByID(eventID, needRefresh: false);
    }

    static void Close() => Shell.HideAllPopups(forced: true);

    static void Lengthen(string fileName, XElement table)
    {
        var count = Enumerable.Range(0, LongTables.Entries);
        // A missing ID makes First throw, so a table without the expected record stops the
        // benchmark at once.
        XElement Find(long id) => table.Elements().First(record => (long?)record.Attribute("ID") == id);
        if (fileName == "Achievements.xml")
        {
            // ToList finishes the copies before the first is added, so the table is not searched
            // while it grows.
            table.Add(count.Select(i => Copy(Find(Mission), FirstMission + i)).ToList());
        }
        else if (fileName == "ShopItemsV2.xml")
        {
            table.Add(count.Select(i => Copy(Find(Product), FirstMission + i)).ToList());
        }
        else if (fileName == "Packages.xml")
        {
            var mission = Find(Package).Elements("Mission").First();
            Find(Package).Add(count.Select(i => Copy(mission, FirstMission + i)).ToList());
        }
        else if (fileName == "Events.xml")
        {
            foreach (long missions in (long[])[Path, Steps, Hunt, Gate])
                Find(missions).Add(count.Select(static i => new XElement("AchievementID", FirstMission + i)));
            var pass = Find(Pass);
            var level = pass.Elements("SeasonPassReward").Last();
            // Only the missing levels are added, numbered by position: with 30 rewards present and
            // 500 entries wanted, copies of the last one get levels 30 to 499.
            pass.Add(count.Skip(pass.Elements("SeasonPassReward").Count()).Select(i =>
            {
                var next = new XElement(level);
                next.SetAttributeValue("Level", i);
                return next;
            }).ToList());
            pass.Element("SeasonPassAchieve")!.Add(count.Select(static i => new XElement("AchieveID", FirstMission + i)));
        }
    }

    static XElement Copy(XElement record, long id)
    {
        // The constructor copies the whole element, so the new ID leaves the record in the table
        // as it was.
        var copy = new XElement(record);
        copy.SetAttributeValue("ID", id);
        return copy;
    }
}
