/*
 * Plays a clan's money, storage, shop, buffs and membership through the windows a player clicks,
 * and checks the outcome in the client's state, in the server's and in the packets of Received.
 * Journeys of a clan's master begin with BeMaster, which leaves the clan window open, so that a
 * tab can be chosen at once. Server.Switches makes replies late or absent; a journey that goes on
 * after the silence lifts it first. Where something must outlast the session, Restart comes before
 * the last checks.
 */
using Orvane.Formats;
using Orvane.Practice;

namespace Orvane.Tests;

public sealed class ClanWealthJourneys : ClanJourney
{
    const int Potions = 30002, Shield = 22001, Feast = 909101;

    [Fact]
    public void AMasterDonatesMoreForRubiesAndSharesOutTheStorage()
    {
        BeMaster();
        Command("//gold 9000");
        Command("//rubies 20");
        // The later sums are counted from here: four gifts add 400, then the unlocking takes 500,
        // which leaves capital - 100.
        long capital = Me.gs_tClan!.game_money;
        Choose("Donate");
        for (int time = 1; time <= 3; time++)
            Donate("btDonateGold");
        ClickPart<Popup_ClanDonate>("btDonateGold_Additional");
        Choose("Cancel");
        // Backing out of the extra gift must not count, so this is still the 3 of the loop.
        Assert.Equal(3, Me.gs_tClan!.@private!.donatedCoinCount);
        ClickPart<Popup_ClanDonate>("btDonateGold_Additional");
        ClickPart<Popup_Alert_Donate>("cost");
        WaitFor("Thank you");
        Choose("OK");
        WaitFor("Give more 1/3");
        WaitUntil(() => Me.gs_tClan!.game_money == capital + 400);
        SavePicture("clan-donation");
        CloseAll();

        Command($"//store {Shield}");
        OpenClan();
        Choose("Storage");
        WaitFor("Received");
        ClickPart<Popup_Clan_Storage>("btUnlock");
        ClickPart<Popup_ClanStorage_Unlock>("btOK");
        WaitUntil(() => Me.gs_tClan!.game_money == capital - 100);
        Choose("Potions");
        ClickFirstSlot();
        Choose("Hand out");
        Choose("All");
        ClickPart<Popup_ClanDistribute>("btPlus");
        SavePicture("clan-distribution");
        ClickPart<Popup_ClanDistribute>("btDistribute");
        Choose("Handed out");
        WaitFor("Ann");
        SavePicture("clan-storage");

        Restart();
        // btPlus was pressed once, so Ann's newest mail must hold 2 of the item. It is read from
        // the server, not from what a window shows.
        Assert.Equal(2, Server.With("Ann", player => player.State<Mailbox>().Mails[^1].items[0].count));
        OpenClan();
        Choose("Storage");
        Choose("Handed out");
        WaitFor("Ann");
    }

    [Fact]
    public void QuickTapsOnAPriceGiveOneSeal()
    {
        BeMaster();
        // Nine seals for eight taps: a shortage cannot be what keeps the gifts down to one.
        Command($"//item {ItemIDs.CLAN_SEAL} 9");
        Choose("Donate");
        Pass(1);
        // The point is taken once, before the first tap. The taps then go to that place on the
        // screen, whatever has come to lie there.
        var button = Shell.GetPopup<Popup_ClanDonate>()!.Object.Find("btDonateSeal")!.Rect.World.Center;
        for (int taps = 0; taps < 8; taps++)
        {
            Click(button);
            Pass(0.25);
        }
        Assert.Single(Received.OfType<ClanDonate>());
    }

    [Fact]
    public void WhatWasHandedOutWithoutAReplyIsNotOfferedAgain()
    {
        BeMaster();
        CloseAll();
        Command($"//store {Potions} 4");
        OpenClan();
        Choose("Storage");
        Choose("Potions");
        ClickFirstSlot();
        Choose("Hand out");
        Choose("All");
        // Null means that no reply comes. The window must then close by itself soon after the
        // client's waiting time is over, while the storage stays open.
        Server.Switches.Refusals[Packet.Type.ClanBagItemDistribute] = null;
        ClickPart<Popup_ClanDistribute>("btDistribute");
        WaitUntil(() => Shell.GetPopup<Popup_ClanDistribute>() == null, Client.ReplySeconds + 1);
        Assert.NotNull(Shell.GetPopup<Popup_Clan_Storage>());
    }

    /// <summary>Or it would be given again.</summary>
    [Fact]
    public void ADonationWhoseReplyComesLateIsCounted()
    {
        BeMaster();
        Command("//gold 9000");
        Choose("Donate");
        // The reply takes 2 s longer than the client waits, so the message is seen first and the
        // count must catch up afterwards.
        Server.Switches.Delay = Client.ReplySeconds + 2;
        ClickPart<Popup_ClanDonate>("btDonateGold");
        WaitFor("The server does not answer", 20);
        Server.Switches.Delay = 0;
        Choose("OK");
        WaitFor("You gave gold 1× today");
    }

    /// <summary>When no reply comes, it goes back; but the bag is asked for again after the return.</summary>
    [Fact]
    public void TheStoragesTabFollowsTheBagThatIsShownAfterASilence()
    {
        BeMaster();
        Choose("Storage");
        Server.Switches.Delay = 1000;
        Choose("Potions");
        WaitFor("The server does not answer", 20);
        var tab = Shell.GetPopup<Popup_Clan_Storage>()!.Object.Get<UITabManager>("itemTab")!;
        // The tab has gone back to index 0, as the potions, index 2, did not come. Once the
        // connection is back they are shown after all, and the tab must move with them.
        Assert.Equal(0, tab.CurrentIndex);

        WaitFor("Reconnecting", 40);
        Server.Switches.Delay = 0;
        WaitUntil(() => tab.CurrentIndex == 2, 20, "The tab is another bag's");
    }

    [Fact]
    public void AMasterSuppliesTheShopAndStartsABuffWhichStaysAfterARestart()
    {
        BeMaster();
        Command("//item 8 100");
        Choose("Shop");
        ClickPart<Popup_Clan>("button");
        WaitFor("On sale to all members");
        ClickPart<Popup_ClanActivateShopItem>("btOK");
        // The same button first opens the window that supplies the shop, then the one that buys.
        // This wait keeps the second press from coming before the goods are on sale.
        WaitFor("6d ");
        ClickPart<Popup_Clan>("button");
        ClickPart<Popup_BuyProduct>("bt_OK");
        Choose("Buy");
        WaitFor("1/5");
        WaitUntil(() => Me.GetCurrency(Currency.CLANGOLD) == 90);
        SavePicture("clan-shop");

        Choose("Home");
        Choose("Buffs");
        Choose("The Long Table");
        Choose("Level up");
        WaitFor("LV.2 The Long Table");
        ClickPart<Popup_ClanBuff>("btBuy");
        WaitFor("Running");
        WaitUntil(() => HasBuff(Feast));
        WaitFor("59m ");
        SavePicture("clan-buffs");

        Restart();
        WaitUntil(() => HasBuff(Feast));
        OpenClan();
        Choose("Shop");
        WaitFor("1/5");

        Choose("Home");
        Choose("Buffs");
        Command("//clock 90m");
        WaitFor("1h 59m");
    }

    [Fact]
    public void ATreatFromTheShopReachesEveryMember()
    {
        BeMaster();
        CloseAll();
        Command("//rubies 50");
        long capital = Me.gs_tClan!.game_money;
        Press(Key.P);
        Choose("Packages");
        Choose("Daily gifts");
        WaitFor("Clan Feast");
        SavePicture("clan-feast");
        var cells = Shell.GetPopup<Popup_CashShop>()!.Object.GetAllInChildren<Popup_CashShop_Cell_BuyItem>();
        // First throws if no active cell bears the name, so a missing offer fails here and not at
        // the purchase.
        Click(cells.First(cell => cell.IsActive && cell.Object.Get<Label>("txtName")!.Text == "Clan Feast")
            .Object.Find("btnBuy")!.Rect.World.Center);
        WaitFor("Clan: Bristler Roast");
        ClickPart<Popup_BuyProduct>("bt_OK");
        Choose("Buy");
        WaitUntil(() => Me.gs_tClan!.game_money == capital + 300);
        // The mail is known by its text key, not by the words on the screen. Ann is the buyer, so
        // she must get a share of her own gift.
        Assert.Contains(Server.With("Ann", player => player.State<Mailbox>().Mails), mail => mail.text == "Mail_Clan_Gift");
    }

    [Fact]
    public void WhoeverIsThrownOutLosesTheClansBuffsWindowsAndChatRoom()
    {
        Arrive();
        OpenClan();
        Choose("Find a clan");
        Choose("Clan name");
        Submit("lamp");
        ClickPart<Popup_Clan_NotJoined>("Apply");
        // Buff and chat are awaited first, and a clan window is left open; otherwise their absence
        // after the ban would prove nothing.
        WaitUntil(() => Ann.gs_tunit!.buff.Exists(buff => IsOfClans(buff.id)));
        WaitUntil(ChatClient.Get().HasClanChat);
        Choose("Storage");
        WaitFor("Received");

        Server.SendAs("Yara", new BanClanMember { playerID = Me.gs_id });
        WaitUntil(() => !Shell.popups.OfType<ClanPopup>().Any() && !Ann.gs_tunit!.buff.Exists(buff => IsOfClans(buff.id))
            && !ChatClient.Get().HasClanChat(), seconds: 1);

        static bool IsOfClans(long buffID) => ResourceBuff.Get(buffID)!.ContainsTag(ResourceTag.CLAN_BUFF);
    }

    [Fact]
    public void TheStoragesLogGoesOnAfterASilenceEndsAndShowsEachEntryOnce()
    {
        BeMaster();
        int entries = Server.With("Ann", player =>
        {
            var clan = player.Clan!;
            // Counts from 1 to 33 make the new entries unlike one another. The expected number is
            // the server's own, so entries that were there before are included.
            clan.Store(player.Character, Enumerable.Range(1, 33).Select(count => ItemMaker.Make(player.Server, Potions, count)));
            return clan.Storage.Received.Count;
        });
        Choose("Storage");
        Server.Switches.Ignore<ClanBagHistorieList>();
        var log = Shell.GetPopup<Popup_Clan_Storage>()!.Object.Get<ItemList>("logTable")!;
        Wheel(log.Rect.World.Center, -50);
        WaitFor("The server does not answer", Client.ReplySeconds + 1);
        // Replies are allowed again before the list is read from the top. A page lost in the
        // silence would make the count too low, a page added twice too high.
        Server.Switches.Refusals.Clear();
        log.ScrollsToTop();
        Assert.Equal(entries, ReadToTheEnd<Popup_Clan_Storage>("logTable", "txtItem").Count);
    }

    static bool HasBuff(long id) => Ann.gs_tunit!.buff.Exists(buff => buff.id == id);

    void BeMaster()
    {
        Arrive();
        Command("//clan 3");
        // 25 h is more than a full day, so the date changes whatever the hour of the start.
        Command("//clock 25h");
        Pass(4);
        OpenClan();
    }

    void Donate(string button)
    {
        ClickPart<Popup_ClanDonate>(button);
        WaitFor("Thank you");
        Choose("OK");
    }

    void ClickFirstSlot()
    {
        var slots = Shell.GetPopup<Popup_Clan_Storage>()!.Object.GetAllInChildren<Thumb>();
        // Thumbs are gathered from the whole window, so those that are inactive or not directly
        // under panelUnlocked are passed over.
        Click(slots.First(slot => slot.IsActive && slot.Object.Parent?.Name == "panelUnlocked").Rect.World.Center);
        Pass(0.4);
    }
}
