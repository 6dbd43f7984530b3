/*
 * Walks through the arena's windows from the keeper's talk to the result, reward and tier notices.
 * Answers are registered on FakeServer before the step that asks for them, and a request left
 * without an answer serves to test waiting. Talk opens the keeper's window and Choose picks from
 * it, each letting time pass, since later clicks find their target by its text. The tests then
 * compare the texts shown with the requests received.
 */
using static Orvane.Wire.StatusCode;

namespace Orvane.Tests;

/// <summary>The arena's screens, against a server that says what the test likes, or nothing.</summary>
public sealed class ArenaScreenTests : ScreenTest
{
    const int Hartwin = (int)Constants.ARDENVALE_ARENA_NPC_ID;

    public ArenaScreenTests()
    {
        SamplePlayer.LogIn();
        Frames(2);
    }

    [Fact]
    public void WithoutTheArenasBooksTheKeeperSaysSoAndLeaves()
    {
        // Opening the window asks for the arena totals. When that fails, the message must outlive
        // the window, which closes itself.
        FakeServer.Answer((RequestTPlayerArenaInfoTotal _) => new RequestTPlayerArenaInfoTotal.Result { status = FAILED });

        Shell.ShowPopup<Popup_InfiniteArena>().Initialize(Hartwin, 0, 0);

        WaitFor("The arena's books cannot be read");
        Assert.Null(Shell.GetPopup<Popup_InfiniteArena>());
    }

    /// <summary>
    /// Five early leaves are the limit: with 4 the request goes out, with 5 the refusal is shown in
    /// its place.
    /// </summary>
    [Theory]
    [InlineData(4, 1)]
    [InlineData(5, 0)]
    public void WhoHasLeftTooManyMatchesTodayIsNotQueued(int escapes, int requests)
    {
        Talk();
        // Set after Talk, because opening the window loads the ratings and could replace a count
        // written earlier.
        MyPlayer.Get()!.GetTPlayerRating(ArenaSampleShare.Season, ArenaSubType.ONE_VS_ONE)!.daily_escapes = escapes;
        Choose("Ranked match");

        Click("One against one");

        Frames(5);
        Assert.Equal(requests, FakeServer.Received<RequestArena>().Count());
        Assert.Equal(requests == 0, Sees("You have left 5 matches early"));
    }

    /// <summary>
    /// An id of 0 in a successful reply means the same as a failed one: nobody has that name. The
    /// spaces around " Isolde " are cut off before the name goes into the arena request.
    /// </summary>
    [Theory]
    [InlineData(SamplePlayer.Name, 0, "You cannot challenge yourself")]
    [InlineData("  Nobody ", 0, "No player has that name")]
    [InlineData("Nobody", -1, "No player has that name")]
    [InlineData(" Isolde ", 7, null)]
    public void OnlySomebodyElseWhoExistsIsChallenged(string typed, long found, string? refusal)
    {
        FakeServer.Answer((GetPlayerIDSByNames request) => new GetPlayerIDSByNames.Result
        {
            status = found < 0 ? FAILED : SUCCESS,
            player_name_ids = { new() { player_id = found, player_name = request.player_names[0] } },
        });
        Talk();
        Choose("Friendly match");
        Choose("Three against three");
        Type(typed);
        Press(Key.Enter);

        if (refusal != null)
            WaitFor(refusal);
        // The frames give an unwanted request time to arrive, so an empty list of requests really
        // means that nothing was sent.
        Frames(5);
        Assert.Equal(refusal == null ? ["Isolde"] : [],
            FakeServer.Received<RequestArena>().Select(request => request.target_player_name));
    }

    [Fact]
    public void AnInvitationThatNeverEndsIsCountedDownFromAnHour()
    {
        var panel = Build<Panel_InviteInfiniteArena>("<Panel_InviteInfiniteArena width='320' at='center' />");

        // Infinity cannot be turned into whole seconds, so the countdown is capped at 3600 and
        // reads 3599 once it has begun to run.
        panel.Initialize(new() { arena_type = (int)ArenaType.RANK, wating_seconds = float.PositiveInfinity });

        WaitFor("3599");
    }

    [Fact]
    public void AnotherMatchCanBeAskedForAgainWhenTheServerIsSilent()
    {
        Popup_InfiniteArenaResult.Show(new() { room = new(), arena_type = (int)ArenaType.RANK, season_ID = 99 });
        Click("Fight again");
        // The click is ignored while the first request is waiting, hence the single request below.
        Click("Fight again");
        Assert.Single(FakeServer.Received<RequestArena>());

        // Sixteen seconds without an answer end the wait and free the button, so the third click
        // sends the second request.
        Pass(16);
        Click("Fight again");

        Assert.Equal(2, FakeServer.Received<RequestArena>().Count());
        // The first answers the request that nobody waits for any more.
        Reply(new RequestArena.Result { status = ARENA_NOT_OPEN });
        Reply(new RequestArena.Result { status = ARENA_NOT_OPEN });
        WaitFor("The arena is closed right now");
        // The refusal must give the button back, so that the player can ask once more.
        WaitFor("Fight again");
    }

    [Fact]
    public void ARefusedRewardSaysWhyAndTheNoticeStays()
    {
        FakeServer.Answer((GetArenaSeasonReward _) => new GetArenaSeasonReward.Result { status = ALREADY_GOT_REWARD });
        Shell.ShowPopup<Popup_InfiniteArenaNewSeason>().Initialize(
            ResourceManager.Get().GetArenaSeason(ArenaSampleShare.Season)!,
            ResourceManager.Get().GetArenaSeason(ArenaSampleShare.Season - 1));
        Pass(2);

        Click("Claim rewards");

        WaitFor(StatusCode.L(ALREADY_GOT_REWARD));
        // The notice has to survive the refusal, as closing it would take the unclaimed reward out
        // of sight.
        Assert.NotNull(Shell.GetPopup<Popup_InfiniteArenaNewSeason>());
    }

    [Fact]
    public void TheMarkOfTheOwnTierFollowsTheTab()
    {
        Shell.ShowPopup<Popup_InfiniteArenaTierInfo>().Initialize(ArenaSampleShare.Season, 3, 1);
        WaitFor("Iron (yours)");

        Click("3 v 3");

        WaitFor("Clay (yours)");
        // The "You" label must stand level with the Clay row, within 2 units up or down, and so
        // must have moved along with the tab.
        Assert.InRange(WaitFor("You").At.Y - WaitFor("Clay").At.Y, -2, 2);
    }

    /// <summary>
    /// Whether someone has played is judged by the matches and not by the rating. With no losses
    /// the starting 1000 reads as not played; with one, 1000 - 35 = 965 is shown for both the
    /// season and the total.
    /// </summary>
    [Theory]
    [InlineData(0, "Not played", "Never played")]
    [InlineData(1, "Sand · 965", "Sand · 965")]
    public void TheRatingThatOneBeginsWithIsNoRecord(int losses, string season, string total)
    {
        FakeServer.Answer((RequestTPlayerArenaInfoTotal _) => new RequestTPlayerArenaInfoTotal.Result
        {
            arena_info_total = new()
            {
                current_season_id = ArenaSampleShare.Season,
                ratings =
                {
                    new() { season_ID = ArenaSampleShare.Season, rating = 1000 - 35 * losses, loses = losses },
                    new() { season_ID = ArenaSampleShare.Season, rating = 1000, type = (int)ArenaSubType.THREE_VS_THREE },
                },
                total_records = { new() { loses = losses } },
            },
        });
        // The answer has to be stored with the player before the window opens, so the request and
        // two frames come first.
        MyPlayer.Get()!.RequestTPlayerArenaInfoTotal(null, withLoading: false);
        Frames(2);

        Shell.ShowPopup<Popup_InfiniteArenaMyTier>().Initialize(ArenaSampleShare.Season, 0, 0);
        Pass(0.5);

        Assert.Equal([season, total],
            ScreenReader.Read(Stage).Where(seen => seen.Object.Name == "TopScore").Select(seen => seen.Text));
    }

    void Talk()
    {
        Shell.ShowPopup<Popup_InfiniteArena>().Initialize(Hartwin, 0, 0);
        Pass(4);
    }

    void Choose(string what)
    {
        Click(what);
        Pass(4);
    }
}
