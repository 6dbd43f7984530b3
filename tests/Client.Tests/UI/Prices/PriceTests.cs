/*
 * Checks what price buttons and the currency header show, and when they can be pressed, for a
 * given purse and item table. The constructor logs in a sample player whose purse and clothes the
 * tests then change in place. Widgets that are already open learn of such a change through
 * MY_PLAYER_UPDATED, so it has to be dispatched after the write. Widgets are built by Show from
 * their type's name, or taken from an open popup by Header.
 */
namespace Orvane.Tests;

public class PriceTests : ScreenTest
{
    /// <summary>
    /// The id of the item in the hat slot. A case that uses it is worn, and one with id 1 is owned
    /// but not worn.
    /// </summary>
    const long WornID = 2;

    readonly MyPlayer player;

    public PriceTests() => player = SamplePlayer.LogInEmpty();

    /// <summary>
    /// A discount shows the old price, then the new one with its percentage. For RUBY_STEP the
    /// lists hold one value per purchase, and a havingCount of 1 picks the second, 20, without its
    /// old price. CLAN_CAPITAL shows no amount, and says something only when sold out.
    /// </summary>
    [Theory]
    [InlineData("""Type="GOLD" Count="1200" """, ShopItemData.State.CAN_BUY, "1,200")]
    [InlineData("""Type="GOLD" Count="1200" OriginalCount="1500" DiscountPercent="20" """, ShopItemData.State.CAN_BUY,
        "1,500|1,200 (20)")]
    [InlineData(
        """Type="RUBY_STEP" Count="10,20" OriginalCount="10,40" DiscountPercent="0,50" """, ShopItemData.State.CAN_BUY, "20")]
    [InlineData("""Type="CLAN_CAPITAL" Count="5" """, ShopItemData.State.CAN_BUY, "")]
    [InlineData("""Type="CLAN_CAPITAL" Count="5" """, ShopItemData.State.SOLD_OUT, "Cannot be bought")]
    [InlineData("""Type="GOLD" Count="5" """, ShopItemData.State.WAIT_REFILL, "")]
    public void ACostButtonShowsAShopsPrice(string payment, ShopItemData.State state, string expected)
    {
        Show<CostButton>()
            .SetCostButton(new PaymentInfo(TXMLElement.Parse($"<Payment {payment}/>", "test")), state, havingCount: 1);
        Frame();
        Assert.Equal(expected, string.Join('|', Texts));
    }

    [Fact]
    public void APriceTurnsRedAndBackWithThePurse()
    {
        var button = Show<CostButton>().SetPrice(Currency.GOLD, 120);
        var amount = button.Object.Get<Label>("txtCost")!;

        // A purse of exactly 120 is enough, 119 is not, and 500 shows that the colour returns.
        Assert.Equal([false, true, false], new[] { 120, 119, 500 }.Select(IsRedWith));
        // A text in place of the price ends the comparison with the purse, so even no gold leaves
        // it as it is.
        button.SetCost("Free");
        Assert.False(IsRedWith(0));

        bool IsRedWith(int gold)
        {
            player.gs_tplayer!.currency!.gold = gold;
            Shell.DispatchEvent(GameEventType.MY_PLAYER_UPDATED);
            return amount.Ink == "bad";
        }
    }

    /// <summary>
    /// The item costs 120, so 119 is refused with a message. A clan upgrade is refused despite 9999
    /// gold, which shows that the player's own gold does not count for it.
    /// </summary>
    [Theory]
    [InlineData(120, false, true)]
    [InlineData(119, false, false)]
    [InlineData(9999, true, false)]
    public void AnItemIsBoughtOnlyByAPayerWhoHasEnough(long gold, bool byClan, bool isBought)
    {
        bool bought = false;
        player.gs_tplayer!.currency!.gold = gold;
        Show<Button_Price>().Initialize(new TItem { data_id = 10001 }, () => bought = true, clanShopItemUpgrade: byClan);
        Click("120");
        Assert.Equal((isBought, !isBought), (bought, Sees("Not enough")));
    }

    /// <summary>
    /// No price means free. Where both prices are given, the cash one is shown, and the player
    /// cannot pay it. An item that may be owned once is no longer for sale at id 1, except the set,
    /// whose MaxCount of 2 leaves room for another. If it is equippable, it can be put on until it
    /// is worn.
    /// </summary>
    [Theory]
    [InlineData("", 0, "Buy|Free", true)]
    [InlineData("<GameMoneyPrice>5</GameMoneyPrice><CashMoneyPrice>351</CashMoneyPrice>", 0, "Buy|351|Not enough", false)]
    [InlineData("<Buyable>false</Buyable>", 0, "BuyDisabled", false)]
    [InlineData("<OnlyOne>true</OnlyOne>", 1, "Button_Price_Owned", false)]
    [InlineData("<OnlyOne>true</OnlyOne><Type>SET</Type><MaxCount>2</MaxCount>", 1, "Buy|Free", true)]
    [InlineData("<OnlyOne>true</OnlyOne><Equippable>true</Equippable>", 1, "Button_Equip", true)]
    [InlineData("<OnlyOne>true</OnlyOne><Equippable>true</Equippable>", WornID, "Button_Equipped", false)]
    public void APriceButtonSaysWhatCanBeDoneWithItsItem(string record, long id, string expected, bool canPress)
    {
        // The table must be in place before Initialize, which looks item 7 up in it.
        StoreTest.LoadTables(("Items.xml", $"<Items><Item ID='7'>{record}</Item></Items>"));
        player.gs_tplayer!.clothes = new() { equip_slot = new() { hat = new() { id = WornID } } };
        var button = Show<Button_Price>();
        button.Initialize(new TItem { id = id, data_id = 7, count = 1 }, null);
        Frame();

        Assert.Equal(expected.Split('|').Select(text => text.LRaw(text)), Texts);
        Assert.Equal(canPress, button.Interactable);
    }

    [Fact]
    public void APriceButtonWithoutAnItemForgetsItsLastOne()
    {
        var button = Show<Button_Price>();
        button.Initialize(new TItem { data_id = 10001 }, () => { });
        // The second call brings a callback too, yet without an item no click handler is kept.
        button.Initialize(null, () => { });
        Frame();
        Assert.Equal((null, false, 0), (button.Click, button.Interactable, Texts.Count));
    }

    [Fact]
    public void TheHeaderFollowsThePurseAndExplainsItsCoins()
    {
        // Gold is set twice but must appear once.
        Header().SetCurrency(Currency.GOLD).SetCurrency(Currency.RUBY).SetCurrency(Currency.GOLD);
        Frames(20);
        Assert.Single(Texts, "12,480");
        player.gs_tplayer!.currency!.gold = 77;
        Shell.DispatchEvent(GameEventType.MY_PLAYER_UPDATED);
        TurnWindow();
        // After the turn to portrait the rubies stand below the gold, and the gold stands to the
        // right of the title.
        Assert.True(WaitFor("350").At.Y < WaitFor("77").At.Y - 20);
        Assert.True(WaitFor("77").At.X > WaitFor("Payback").At.X + 50);

        Click("77");
        WaitFor(ResourceManager.Get().GetItemByID(ItemIDs.GOLD)!.desc);
        Press(Key.Escape, Key.Escape);
        Assert.Empty(Texts);
    }

    [Fact]
    public void EscapeGoesBackBeforeItCloses()
    {
        var header = Header();
        // The first Escape acts as the back button and runs this callback. InitHeader then sets
        // the header up anew, so the second Escape closes the popup.
        header.SetButtonCallback(UIHeaderComponent.TargetButton.BtPrev, () => header.InitHeader("First page"));
        Press(Key.Escape);
        Assert.True(Sees("First page"));
        Press(Key.Escape);
        Assert.Empty(Texts);
    }

    static UIHeaderComponent Header() => Shell.ShowPopup<Popup_PayBackInfo>().Object.GetInChildren<UIHeaderComponent>()!;

    /// <summary>
    /// The type's name becomes the tag, so T has to be a component that templates know by that
    /// name.
    /// </summary>
    static T Show<T>() where T : Component => Template.Of($"""<{typeof(T).Name} at="center" />""").Create<T>(Shell.scene!.Object);
}
