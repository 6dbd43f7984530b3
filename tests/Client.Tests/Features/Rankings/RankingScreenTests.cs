/*
 * Checks when the ranking window asks for a list, which list a reply fills and when a list already
 * loaded is used again. Open shows the window, Choose presses a tab or filter, and ScrollToTheEnd
 * makes it ask for the next page. Tests hold replies back and hand them over with Reply in the
 * order of the requests, so that late and lost replies can be played out. The recorded requests
 * show how often and from where the window asked.
 */
namespace Orvane.Tests;

public sealed class RankingScreenTests : ScreenTest
{
    const int PageSize = 20;

    [Fact]
    public void AListIsAskedForOnceAndKeptWhileAnotherIsShown()
    {
        Open();
        Choose("Experience");
        Reply(Page(0, "Ada"));
        WaitFor("Ada 0");
        Choose("Power");
        Assert.False(Sees("Ada"));
        Reply(new GetAttackRanking.Result());
        WaitFor("Whoever has earned a place");

        // Even after this long the list comes back without another request.
        Pass(15);
        Choose("Experience");
        WaitFor("Ada 0");
        Assert.Single(FakeServer.Received<GetExpRanking>());

        // With other filters the old list has had its time.
        Choose("Last ranking");
        Reply(Page(0, "Bea"));
        WaitFor("Bea 0");
        Choose("Current ranking");
        // The filter is 1 for the current ranking and 0 for the last. Going back to the current
        // one asks again, so changing the filter gives up the old list, unlike changing the tab.
        Assert.Equal([1, 0, 1], FakeServer.Received<GetExpRanking>().Select(request => request.rank_filter));
    }

    /// <summary>
    /// Both clans have rank 1, so the rank cannot serve as the key of a row.
    /// </summary>
    [Fact]
    public void ClansThatShareAPlaceBothShow()
    {
        Open();
        Choose("Clans");
        Reply(new GetClanRanking.Result
        {
            ranks = { new TClanRanking { rank = 1, name = "Lamplit" }, new TClanRanking { rank = 1, name = "Ironoak" } },
        });
        Assert.True(Sees("Lamplit") && Sees("Ironoak"));
    }

    [Fact]
    public void ALateReplyFillsItsOwnListAndALostPageIsAskedForAgain()
    {
        Open();
        Choose("Experience");
        // Under the loading overlay, where a click does not reach it.
        Shell.GetPopup<Popup_Ranking>()!.Object.Get<Button>("tabDate")!.Press();
        // This answers the first request, although the list of the second is on screen by now. It
        // has to be kept for the list it belongs to without being shown.
        Reply(Page(0, "Now"));
        Assert.False(Sees("Now"));
        Reply(Page(0, "Then"));
        WaitFor("Then 0");
        Choose("Current ranking");
        WaitFor("Now 0");

        ScrollToTheEnd();
        // Long enough for the open page request to be given up, so scrolling asks for the same
        // page again. The first reply below then belongs to the abandoned request and the second
        // to the new one.
        Pass(16);
        ScrollToTheEnd();
        Reply(Page(PageSize, "Lost"));
        Reply(Page(PageSize, "Found"));
        ScrollToTheEnd();
        // The second page covers numbers 20 to 39, so its last row is 2 * 20 - 1 = 39.
        WaitFor($"Found {2 * PageSize - 1}");
        Assert.Equal([0, 0, PageSize, PageSize], FakeServer.Received<GetExpRanking>().Select(request => request.start_index));
    }

    [Fact]
    public void BackOnAListItsTopIsShownAndNoPageIsAskedForThatNobodyScrolledTo()
    {
        Open();
        Choose("Experience");
        Reply(Page(0, "Ada"));
        Choose("Power");
        Reply(Powerful(0));
        ScrollToTheEnd();
        Reply(Powerful(PageSize));

        // The other list was scrolled into its second page. If that position were carried over to
        // this list of 20 rows, it would count as its end and cause a second request.
        Choose("Experience");

        WaitFor("Ada 0");
        Assert.Single(FakeServer.Received<GetExpRanking>());

        static GetAttackRanking.Result Powerful(int start)
        {
            var page = new GetAttackRanking.Result { next_index = start + PageSize };
            page.ranks.AddRange(Enumerable.Range(start + 1, PageSize)
                .Select(place => new TPlayerAttackRanking { rank = new() { rank = place, player_id = place } }));
            return page;
        }
    }

    static void Open()
    {
        SamplePlayer.LogIn();
        FakeServer.Answer((GetLiveRanking _) => new GetLiveRanking.Result());
        Shell.ShowPopup<Popup_Ranking>();
    }

    /// <summary>
    /// Names count from 0 and ranks from 1. A page after the first names its own start as the next
    /// index, so the list has nowhere further to go.
    /// </summary>
    static GetExpRanking.Result Page(int start, string name)
    {
        var page = new GetExpRanking.Result { next_index = start == 0 ? PageSize : start };
        page.ranks.AddRange(Enumerable.Range(start, PageSize).Select(number => new TPlayerExpRanking
        {
            rank = new() { rank = number + 1, player_id = number + 1, player_name = $"{name} {number}" },
        }));
        return page;
    }

    void Choose(string text)
    {
        Pass(0.3);
        Click(text);
        Pass(0.1);
    }

    /// <summary>
    /// The first turn goes the opposite way and the rest go down, far enough for the two pages used
    /// here. The list must be under the pointer for the wheel to reach it.
    /// </summary>
    void ScrollToTheEnd()
    {
        var list = Shell.GetPopup<Popup_Ranking>()!.Object.Get<UITableView>("playersTable")!;
        for (int turn = 0; turn < 30; turn++)
            Wheel(list.Rect.World.Center, turn == 0 ? 4 : -3);
        Pass(0.3);
    }
}
