/*
 * Tests the dialogs around items: the count picker, the result screen, the toast for received
 * items, and the selectors for material and for sale. The dialogs that report a choice or their
 * closing mostly do so into the shared list answers, so a test can check both the value and how
 * often it was told. Pick opens the count picker for the tests that need it.
 */
using static Orvane.Popup_ItemCount.Type;

namespace Orvane.Tests;

public sealed class ItemDialogTests : ScreenTest
{
    const int Potion = 30001, Emerald = 40008, Spear = 10021;

    /// <summary>
    /// Starts empty for each test case, since xUnit creates a new instance for it.
    /// </summary>
    readonly List<int> answers = [];

    [Theory]
    [InlineData("7", 20, 7)]
    [InlineData("9999999999", 20, 20)]
    [InlineData("0", 20, 1)]
    [InlineData("1", 0, 0)]
    public void WhatIsTypedIsBoundedEvenWhileTheFieldIsStillBeingEdited(string typed, int max, int expected)
    {
        // Already three pieces at this price exceed the range of long, so the total must not break
        // the dialog.
        var picker = Pick(SELL_ITEM, price: long.MaxValue / 2, max);
        var field = picker.Object.Find("input")!.Get<InputField>()!;
        field.TakeFocus();
        field.SelectAll();
        Type(typed);

        // Confirms while the field still has the focus, so the picker has to read the text itself
        // and cannot wait for the editing to end.
        picker.OnOK();

        Assert.Equal([expected], answers);
    }

    [Theory]
    [InlineData(1000, 300, "You pay 900 gold")]
    [InlineData(200, 300, "You pay 300 gold")]
    [InlineData(long.MaxValue, 1, "You pay 99 gold")]
    [InlineData(1000, 0, "You pay 0 gold")]
    public void AllMeansAsManyAsThePursePaysFor(long gold, long price, string total)
    {
        SamplePlayer.LogIn(login => login.player!.currency!.gold = gold);
        Pick(BUY_ITEM, price, max: 99);

        Click("All");

        WaitFor(total);
    }

    [Fact]
    public void ATapIsOneStepAndHoldingRepeatsUpToTheEnd()
    {
        var plus = Pick(SELL_ITEM, price: 1, max: 6).Object.Find("btPlus")!.Rect.World.Center;
        Click(plus);
        // Long enough to show that the single tap does not go on counting.
        Pass(0.5);
        WaitFor("You get 2 gold");

        Stage.Input.Post(InputEvent.Down(plus));
        Pass(1);
        Stage.Input.Post(InputEvent.Up(plus));
        WaitFor("You get 6 gold");
        Frames(2);

        // If the repeating had survived the release, the count would climb from 3 again during the
        // pause.
        Shell.GetPopup<Popup_ItemCount>()!.SetCount(3);
        Pass(0.5);
        WaitFor("You get 3 gold");
        Click("Cancel");
        // Cancelling is reported too, as a count of 0.
        Assert.Equal([0], answers);
    }

    [Fact]
    public void ResultsAreMergedWithoutChangingTheCallersItemsAndTheCloseIsToldOnce()
    {
        TItem[] items = [SamplePlayer.NewItem(Potion, 2), SamplePlayer.NewItem(Emerald), SamplePlayer.NewItem(Potion, 3)];
        var screen = Shell.ShowPopup<Popup_UseBundleItemResult>();
        screen.Initialize("", "", Popup_UseBundleItemResult.NoItem, "", 0, items, () => answers.Add(1));

        // The two potion stacks become one of 5, listed below the emerald.
        Assert.True(WaitFor("Emerald ×1").At.Y > WaitFor("Potion ×5").At.Y);
        screen.Hide();
        screen.Hide();

        // The merged count must live in a copy, because the caller's first stack still has to hold
        // 2.
        Assert.Equal(2, items[0].count);
        Assert.Single(answers);
    }

    [Fact]
    public void TheToastShowsEachItemInTurnAndATurnedWindowDropsNone()
    {
        Shell.ShowGetItemToast(new Alert { type = Constants.Alert.GET_ITEM, itemDataID = Potion, itemCount = 1 });
        Shell.ShowGetItemToast(new Alert { type = 1, itemDataID = Spear });
        Shell.ShowGetItemToast(new Alert { type = Constants.Alert.GET_ITEM, itemDataID = Emerald, itemCount = 1 });
        WaitFor("Potion");
        // Sent while the first item is showing: it has to stay, and the ones waiting behind it
        // must not be lost.
        Shell.DispatchEvent(GameEventType.SCREEN_ORIENTATION_CHANGED);
        Pass(0.8);

        Assert.True(Sees("Potion"));
        WaitFor("Emerald", seconds: 0.6);
        WaitUntil(() => Shell.GetPopup<Popup_Alert_GetItem>() == null, seconds: 1.5);
    }

    [Fact]
    public void ALockedPieceIsListedLastAndCannotBecomeMaterial()
    {
        SamplePlayer.LogIn(static login =>
        {
            login.player!.gameBag!.items.Clear();
            foreach (var (level, locked) in new[] { (1, true), (5, false), (2, false) })
            {
                var spear = SamplePlayer.Give(login.player, Spear);
                spear.level = level;
                spear.locked = locked;
            }
        });
        Shell.ShowPopup<Popup_SelectEquipItem>().Initialize([new PackItem(Spear)], (_, item) => answers.Add(item.level), null);
        Pass(0.5);
        // Unlocked pieces come first by rising level, and the locked one is last although its
        // level is the lowest.
        Assert.Equal(["Boar Spear +2", "Boar Spear +5", "Boar Spear +1"], Texts.Where(text => text.StartsWith("Boar Spear +")));

        Click("Boar Spear +1");
        WaitFor("Unlock it first");
        // Pressed after the locked piece was refused. A report here would put a 1 before the 5 in
        // answers.
        Click("Use this");
        Click("Boar Spear +5");
        Click("Use this");

        Assert.Equal([5], answers);
    }

    [Fact]
    public void TheSaleSelectorsTogglesStandForTheirKinds()
    {
        SamplePlayer.LogIn();
        List<TItem> chosen = [];
        Shell.ShowPopup<Popup_SellItemSelector>().Initialize((_, items) => chosen = items);
        Pass(0.5);

        Array.ForEach(["Potion", "Include items that can be traded", "Select"], Click);

        // Needed because Assert.All also passes on an empty list.
        Assert.NotEmpty(chosen);
        Assert.All(chosen, item => Assert.True(ItemRule.IsPotion(item.GetData()!)));
    }

    /// <summary>
    /// Opens the picker for potions with answers.Add as its callback, so the chosen count ends up
    /// in answers.
    /// </summary>
    Popup_ItemCount Pick(Popup_ItemCount.Type type, long price, int max)
    {
        var picker = Shell.ShowPopup<Popup_ItemCount>();
        picker.Initialize(type, ResourceItem.Get(Potion)!, price, answers.Add, max);
        Pass(0.5);
        return picker;
    }
}
