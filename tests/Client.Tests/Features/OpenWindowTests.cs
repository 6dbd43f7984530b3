/*
 * Opens a window first and then changes what the player owns, through server messages or the
 * player's own data followed by an event. Each test logs in, lets the window settle, makes the
 * change and looks for the new number without reopening anything. The numbers are chosen so that
 * they can only come from the change.
 */
namespace Orvane.Tests;

/// <summary>What comes while a window is open shows there at once, and not only when it is opened again.</summary>
public sealed class OpenWindowTests : ScreenTest
{
    [Theory]
    [InlineData(nameof(Popup_DailyDungeon), ItemIDs.DAILYDUNGEON_TICKET)]
    [InlineData(nameof(Popup_AbyssTower), ItemIDs.ABYSSTOWER_TICKET)]
    [InlineData(nameof(Popup_Raid), ItemIDs.RAID_TICKET)]
    [InlineData(nameof(Popup_Travel), ItemIDs.TELEPORT_TICKET, ItemIDs.GAME_BAG)]
    public void TicketsAreCountedAsTheyCome(string window, int ticketID, int bagID = ItemIDs.CABINET_BAG)
    {
        SamplePlayer.LogIn();
        FakeServer.Answer((GetAchievements _) => new GetAchievements.Result());
        FakeServer.Answer((GetAbyssTowerData _) => new GetAbyssTowerData.Result { current_floor = 1 });
        FakeServer.Answer((GetRaidPenaltyTime _) => new GetRaidPenaltyTime.Result());
        // The windows open in different ways. A name that matches none of the first three falls
        // through to the raid window, so a new case needs its own branch.
        if (window == nameof(Popup_DailyDungeon))
            Shell.ShowPopup<Popup_DailyDungeon>();
        else if (window == nameof(Popup_AbyssTower))
            Popup_AbyssTower.Show();
        else if (window == nameof(Popup_Travel))
            Popup_Travel.Show();
        else
            Popup_Raid.Show(isClanRaid: false, mapID: -1, isHard: false, opened: null);
        Pass(0.5);
        // Tickets the sample player already holds would be added to the 61, so they are taken out
        // first, after the window has opened.
        MyPlayer.Get()!.GetBagItems(bagID).RemoveAll(item => item.data_id == ticketID);

        Receive(new UpdateBagItem { bag_id = bagID, item = new() { id = 77, data_id = ticketID, count = 61 } });

        WaitFor("61");
    }

    [Fact]
    public void AMaterialIsCountedWhileItIsChosen()
    {
        SamplePlayer.LogIn();
        Shell.ShowPopup<Popup_SelectMaterial>().Initialize([new PackItem(40001, count: 150)], null);
        WaitFor("(99/150)");

        // A new id makes this a second stack instead of replacing the first: 99 + 61 = 160 of the
        // 150 needed.
        Receive(new UpdateBagItem { bag_id = ItemIDs.GAME_BAG, item = new() { id = 77, data_id = 40001, count = 61 } });

        WaitFor("(160/150)");
    }

    [Fact]
    public void WhatIsUsedUpOtherwiseLeavesTheBasket()
    {
        var leaves = SamplePlayer.LogIn().GetBagItemByDataID(ItemIDs.GAME_BAG, 40001, withSealed: true)!;
        Popup_Decompose.Show();
        Pass(0.5);
        var basket = Stage.FindAll<Panel_Items_Basket>().Single(static panel => panel.IsActive);
        basket.Add(leaves, 90);

        // The stack shrinks to 95, 40 and 0 while 90 are in the basket, so the basket holds the
        // smaller number each time: 90, 40, 0. The selection is lazy, and each message is received
        // just before its own sum is read.
        Assert.Equal([90, 40, 0], new[] { 95, 40, 0 }.Select(left =>
        {
            Receive(new UpdateBagItem { bag_id = ItemIDs.GAME_BAG, item = new() { id = leaves.id, data_id = 40001, count = left } });
            return basket.items.Sum(static entry => entry.count);
        }));
    }

    [Fact]
    public void TheSkillBookCountsTheNewPoints()
    {
        var me = SamplePlayer.LogIn();
        Shell.ShowPopup<Popup_Skills>();
        Pass(0.5);

        // Setting the number alone tells the window nothing. The event sent after it is what makes
        // the window count again.
        me.gs_tplayer!.@private!.skill_point = 61;
        Shell.DispatchEvent(GameEventType.MY_PLAYER_UPDATED);

        WaitFor("61");
    }
}
