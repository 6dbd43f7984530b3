/*
 * Plays through the achievements screen: daily tasks with their tiers, claiming everything at
 * once, and titles that are earned, starred and worn. Progress is made on the server, by Slay or
 * by commands, and the results are read from the screen, the menu's dot and the player's stats.
 * Restart in the middle of a journey shows what was saved and not merely held by the client.
 */
using Orvane.Formats;

namespace Orvane.Tests;

public sealed class AchievementJourneys : HuntingJourney
{
    [Fact]
    public void ADailyTaskIsClaimedOnceAndComesBackWithTheNextDay()
    {
        EnterWorld(mapID: Meadow);
        Slay(Duskcap, 9);
        // The dot is checked at nine kills because the tenth earns a title, as the last journey
        // shows, and a claimable title may light the dot by itself.
        Assert.False(HasDot("Achievements"));
        Slay(Duskcap, 10);
        Open();
        WaitFor("19 / 20");
        // Texts is matched by whole strings, so the "Claim all" button does not count.
        Assert.DoesNotContain("Claim", Texts);

        Slay(Duskcap, 1);
        // Read after the last kill, so that only the claim lies between the two readings.
        long gold = Gold;
        var claim = WaitFor("Claim").At;
        // The second click lands on the same spot at once; the reward must still be paid a single
        // time.
        Click(claim);
        Click(claim);
        WaitFor("Tier 2 · A Day's Hunt");
        // Tier 2 goes on from the 20 kills already made instead of starting at zero.
        WaitFor("20 / 60");
        Assert.Equal(gold + 100, Gold);

        Restart();
        Open();
        WaitFor("20 / 60");
        Command("//clock day");
        WaitFor("0 / 20");
        Assert.False(Sees("Tier 2 · A Day's Hunt"));
    }

    [Fact]
    public void ClaimAllTakesTheTasksAndTheirBonusAndThenTheDotGoes()
    {
        EnterWorld();
        Command("//achieve 102");
        Command("//achieve 908003");
        Assert.True(HasDot("Achievements"));
        Open();
        // Two commands leave three claims, as the tasks bring a bonus of their own.
        Assert.Equal(3, Texts.Count(text => text == "Claim"));
        long rubies = Me.GetCurrency(Currency.RUBY);

        Click("Claim all");
        WaitUntil(() => !Texts.Contains("Claim"));
        Assert.Equal(rubies + 5, Me.GetCurrency(Currency.RUBY));
        Assert.False(HasDot("Achievements"));
    }

    [Fact]
    public void ATitleIsEarnedStarredAndWornOverTheHead()
    {
        EnterWorld(mapID: Meadow);
        Slay(Duskcap, 10);
        WaitFor("You can claim a new title");
        Press(Key.C);
        Pass(0.5);
        Click("Titles");
        Pass(0.3);
        // Found by object name, as inactive buttons of the same name may stand before the one that
        // can be clicked.
        Click(Shell.GetPopup<Popup_PlayerInfo>()!.Object.GetAllInChildren<Button>()
            .First(button => button.Object.Name == "BtAquire" && button.IsActive).Rect.World.Center);

        // The profile leads to the title's own page and row.
        WaitFor("Defeat 10 monsters.");
        Pass(0.5);
        ClickIn<Popup_Achievements_Cell>("Budding Hunter", "btnSubFunc");
        WaitFor("Favourites 1");
        float power = Me.gs_tplayer!.stats!.stats[(int)Stat.ADD_WEAPON_POWER];
        Click("Claim");
        WaitFor("Tier 2 · Tracker");
        Assert.Equal(power + 1, Me.gs_tplayer!.stats!.stats[(int)Stat.ADD_WEAPON_POWER]);
        Close<Popup_Achievements>();

        Press(Key.C);
        Pass(0.5);
        Click("Titles");
        Click("Wear");
        WaitFor("Take off");
        Close<Popup_PlayerInfo>();

        Restart();
        WaitFor("Budding Hunter");
        Open();
        Click("Titles");
        WaitFor("Latest title");
        Click("Favourites 1");
        // The claim moved the row on to tier 2, so the starred title is now found as Tracker.
        ClickIn<Popup_Achievements_Cell>("Tracker", "btnOpenSteps");
        ClickIn<Popup_Achievements_Cell>("Tracker", "show_Step");
        WaitFor("Completed on");
        Close<Popup_MiniToolTip>();
        ClickIn<Popup_Achievements_Cell>("Tracker", "btnSubFunc");
        WaitFor("Latest title");
        // Taking away the last star removes the favourites and leads back to the latest title.
        Assert.False(Sees("Favourites"));
    }

    void Open() => OpenFromMenu("Achievements", "Claim all");
}
