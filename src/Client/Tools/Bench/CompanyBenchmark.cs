/*
 * Measures opening the party's own window, the party finder and the friends' list. The party is
 * joined and the fake server's answers are set before the town is entered, so they are in place
 * when a window asks. All windows are hidden after each opening, before the next is measured.
 */
namespace Orvane;

/// <summary>The windows of a party and of a hundred friends, over the town.</summary>
public sealed class CompanyBenchmark : IBenchmark
{
    public string Name => "company";

    public IEnumerable<Figure> Measure()
    {
        using var rig = new ScreenRig();
        GameContent.Load();
        ScreenWarmUp.Begin();
        SampleParties.Join();
        FakeServer.Get().Answer((PartySearch _) => SampleParties.Listed());
        FakeServer.Get().Answer((GetFriends _) => SamplePeople.Friends(100));
        FakeServer.Get().Answer((GetRequestFriends _) => new GetRequestFriends.Result());
        SampleScene.Enter();
        rig.WarmUp();

        (string What, Action Open)[] screens =
        [
            ("the party's window", PartyScreens.ShowOwn),
            ("the party finder", () => PartyScreens.ShowFinder()),
            ("the friends", () => Popup_Friends.Show()),
        ];
        return [.. screens.SelectMany(one => rig.MeasureOpening(one.What, one.Open, () => Shell.HideAllPopups()))];
    }
}
