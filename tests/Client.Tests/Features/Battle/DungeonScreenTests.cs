/*
 * Covers the daily dungeon, the abyss tower, the ticket shop and the energy tip. The constructor
 * logs the sample player in, and each test then sets preferences, clock, bag or server answer
 * before it opens the window, because the window reads them on opening. Results are read from the
 * visible texts, the window's buttons and the requests that reached FakeServer. A window that
 * refuses is expected to close itself and leave its reason on screen.
 */
namespace Orvane.Tests;

/// <summary>The screens of dungeons and the tower, against a server that says what the test likes.</summary>
public sealed class DungeonScreenTests : ScreenTest
{
    public DungeonScreenTests()
    {
        SamplePlayer.LogIn();
        FakeServer.Answer((GetAchievements _) => new GetAchievements.Result());
    }

    [Fact]
    public void TheLastDifficultyIsChosenAgainAndOneWithoutAMapCannotBeEntered()
    {
        // The key ends in the player's id, so the memory belongs to one character. Map 552 is the
        // Normal vault, which makes tab 1 the chosen one.
        Preferences.Current.Set($"LAST_MAP_ID_DAILY_DUNGEON_{SamplePlayer.ID}", 552);
        var screen = Shell.ShowPopup<Popup_DailyDungeon>();
        WaitFor("Vault [Normal]");
        Assert.Equal((1, true), (screen.tabDifficulty.CurrentIndex, screen.btJoin.Interactable));
        Click("Hard");
        WaitFor("Vault [Hard]");

        // Both methods are called directly, past the disabled button, so OnJoin itself has to
        // refuse when the difficulty has no map.
        screen.OnChangeDifficulty(3);
        screen.OnJoin();

        WaitFor("Nothing is open");
        Assert.False(screen.btJoin.Interactable);
        Assert.Empty(FakeServer.Received<RequestJoinRoom>());
    }

    [Fact]
    public void AtThePlayersMidnightTheOpenWindowClosesYesterdaysVault()
    {
        var clock = GameTime.Get();
        // Moves the clock to two seconds before the player's next local midnight. At 10:00:00
        // local time, 36,000 seconds are taken off and 86,398 added, which gives 23:59:58.
        clock.SetServerTime(Time.Unscaled, clock.NowSeconds - clock.NowLocal.TimeOfDay.TotalSeconds + TimeSpan.SecondsPerDay - 2);
        var screen = Shell.ShowPopup<Popup_DailyDungeon>();
        WaitFor("Vault [Easy]");
        Assert.True(screen.btJoin.Interactable);

        // Midnight passes while the window is open, so it must notice the new day by itself
        // without being shown again.
        Pass(2);

        Assert.False(screen.btJoin.Interactable);
        Assert.True(Sees("Closed today"));
    }

    /// <summary>
    /// The floor is clamped to the tower's range of 1 to 10, so 0 becomes 1 and 40 becomes 10.
    /// </summary>
    [Theory]
    [InlineData(0, "Floor 1")]
    [InlineData(40, "Floor 10")]
    public void AFloorOutsideTheTowerIsShownAsTheNearest(int floor, string shown)
    {
        FakeServer.Answer((GetAbyssTowerData _) => new GetAbyssTowerData.Result { current_floor = floor });
        Popup_AbyssTower.Show();

        Assert.EndsWith(shown, WaitFor("Abyss Tower, ").Text);
        WaitFor("Nobody has cleared");
    }

    [Fact]
    public void ARefusedTowerSaysWhyAndCloses()
    {
        FakeServer.Answer((GetAbyssTowerData _) => new GetAbyssTowerData.Result { status = StatusCode.CANNOT_USE_HERE });
        Popup_AbyssTower.Show();

        WaitFor(StatusCode.L(StatusCode.CANNOT_USE_HERE));
        Assert.Null(Shell.GetPopup<Popup_AbyssTower>());
    }

    /// <summary>
    /// With 99 tickets held the limit is given as the reason; with product 0 there is nothing to
    /// sell, and the null stands for the text of NOT_FOUND_ITEM.
    /// </summary>
    [Theory]
    [InlineData(99, 912001, "You cannot hold any more")]
    [InlineData(0, 0, null)]
    public void TicketsThatCannotBeBoughtAreNotOffered(int held, long productID, string? reason)
    {
        MyPlayer.Get()!.GetBagItems(ItemIDs.CABINET_BAG).Add(new() { data_id = ItemIDs.DAILYDUNGEON_TICKET, count = held });
        Popup_BuyTicket.Show(ItemIDs.DAILYDUNGEON_TICKET, productID, stepPrice: true);

        WaitFor(reason ?? StatusCode.L(StatusCode.NOT_FOUND_ITEM));
        Assert.Null(Shell.GetPopup<Popup_BuyTicket>());
    }

    [Fact]
    public void TicketsAreNotSoldBeforeTheServerHasToldTheirPrice()
    {
        // Plenty of rubies rules out a lack of money, so it is the missing price that keeps the
        // purchase question from appearing.
        MyPlayer.Get()!.gs_tplayer!.currency!.ruby = 10_000;
        Popup_BuyTicket.Show(ItemIDs.DAILYDUNGEON_TICKET, 912001, stepPrice: true);
        Frames(2);
        Click("Buy");
        Assert.Null(Shell.GetPopup<Popup_Alert>());

        // The price request has been waiting since the window opened. Its failure must close the
        // window and say why.
        FakeServer.Reply(new ShopProductReceipts.Result { status = StatusCode.FAILED });
        WaitFor(StatusCode.L(StatusCode.FAILED));
        Assert.Null(Shell.GetPopup<Popup_BuyTicket>());
    }

    [Fact]
    public void TheEnergyTipKeepsInsideTheWindowAndTellsOfItsClosingOnce()
    {
        int closings = 0;
        var window = Shell.scene!.GetPopupParent()!.Rect.World;
        // The tip is asked for at the very corner of the window, where it would stick out unless
        // it were pushed back; the gap measured below is 5 by 20.
        var tip = Popup_EnergyPointTip.Show(window.Center + window.Size / 2, null, () => closings++);
        WaitFor("Experience falls to 50%");
        var gap = window.Center + window.Size / 2 - (tip.Object.Rect.World.Center + tip.Object.Rect.World.Size / 2);

        // Replacing the tip ends the first one, and hiding that one afterwards must not run its
        // callback a second time.
        Popup_EnergyPointTip.Show(null, null, null);
        tip.Hide();

        Assert.Equal(new Vector2(5, 20), Vector2.Round(gap));
        Assert.Equal(1, closings);
    }
}
