/*
 * Plays Ann using things from her bag in the running client. Gain gives an item by chat command
 * and waits until Held finds it in the bag. The tests then use it with Use, through its tooltip or
 * by answering an offer. Use returns the answer of Ann.UseItem at once, while the effect arrives
 * later, so effects are awaited with WaitUntil or by their words on screen.
 */
using Orvane.Formats;
using static Orvane.ItemIDs;

namespace Orvane.Tests;

public sealed class ItemUseJourneys() : FieldJourney(isSaved: true)
{
    const int Potion = 30001, LargePotion = 30002, Elixir = 32001, Tonic = 32002, HomewardScroll = 32011, TownScroll = 32012;
    const int Hamper = 32022, WorkSet = 33001, Egg = 40015, Spear = 10021, CouriersNote = 800005, Deed = 800021;

    [Fact]
    public void PotionsHealCoolAndTheNextKindTakesTheButtonAfterTheLast()
    {
        EnterWorld("Ann");
        Command("//level 30");
        Gain(LargePotion);
        Me.SetPotionSlot(LargePotion, -1);
        // Refused at full health. That must not start the cool-down, because the next use of the
        // same potion has to succeed.
        Use(LargePotion);
        WaitFor(StatusCode.L(StatusCode.ALREADY_FULL_HP));

        Press(Key.B);
        Pass(0.5);
        Click("Supplies");
        Command("//hurt 300");
        WaitUntil(() => Ann.gs_tunit!.hp < Ann.gs_tunit.maxHP);
        long hp = Ann.gs_tunit!.hp;
        Assert.True(Use(LargePotion));
        // The two kinds share one cool-down, so the weaker potion is refused although none of it
        // was drunk.
        Assert.False(Use(Potion));
        WaitFor("cannot use that again yet");
        // One LargePotion was gained and drunk, so the slot has to pass to Potion. Health may rise
        // by more than the 200 of the potion, hence no exact number.
        WaitUntil(() => Ann.gs_tunit!.hp >= hp + 200 && Me.potion_1 == Potion);
        WaitFor("[check-bold]");
    }

    [Fact]
    public void TheHintOfAWeakPotionLeadsToABetterOneAndGoes()
    {
        EnterWorld("Ann");
        Array.ForEach(["//job thief", "//level 30"], Command);
        Gain(LargePotion);
        Server.Teleport("Ann", 1101);
        Pass(4);

        Click("Healing potion is too weak");
        Click("Large Healing Potion");

        WaitUntil(() => Me.potion_1 == LargePotion);
        WaitUntilGone("Healing potion is too weak");
    }

    [Fact]
    public void WhatAnElixirGaveAndATonicsCoolDownOutlastARestart()
    {
        EnterWorld("Ann");
        Command("//level 5");
        // Two tonics, so that one is left after the restart and the refusal there cannot come from
        // an empty bag.
        Gain(Tonic, 2);
        Gain(Elixir);
        long maxHP = Ann.gs_tunit!.maxHP;
        Use(Elixir);
        Use(Tonic);
        // Both effects have to arrive before the restart, which would otherwise race with them.
        WaitUntil(() => Ann.gs_tunit!.maxHP == maxHP + 10 && Ann.HasBuff(3));

        Restart();
        Pass(0.5);
        Assert.Equal(maxHP + 10, Ann.gs_tunit!.maxHP);
        Assert.False(Use(Tonic));
    }

    [Fact]
    public void BoxesAskHowManyOrWarnAndShowWhatWasInside()
    {
        EnterWorld("Ann");
        Gain(Egg, 5);
        Gain(Hamper);
        Gain(WorkSet);
        Use(Egg);
        Click("Max");
        Click("Use");
        WaitFor("Speckled Egg ×5");
        Click("OK");
        // Max chose all five eggs, so none is left.
        Assert.Null(Held(Egg));

        Use(Hamper);
        // Cancel must leave the hamper whole, or the next Use would find nothing to open.
        Click("Cancel");
        Pass(0.5);
        Use(Hamper);
        Click("Open");
        WaitFor("River Trout ×2");
        Click("OK");
        Assert.True(Held(31003)!.until_at > 0);

        // The straw hat goes on by itself, because no hat is worn.
        Pass(1.5);
        Use(WorkSet);
        WaitUntil(() => Me.GetEquippedItemLowest(ResourceItemType.HAT) != null);
    }

    [Fact]
    public void ABetterWeaponIsOfferedWhilePlayGoesOn()
    {
        EnterWorld("Ann");
        Command("//level 9");
        Gain(Spear);
        WaitFor("Boar Spear is better");
        var from = Ann.Object.Position;
        // The offer must not swallow the keys: Ann still walks with D while it is on screen.
        Hold(Key.D, 0.4);
        Assert.NotEqual(from, Ann.Object.Position);
        SavePicture("offer");
        Press(Key.Y);
        WaitUntil(() => Me.IsEquipped(Held(Spear)!.id));
        Assert.False(Sees("is better"));
    }

    [Fact]
    public void ScrollsTravelAndPapersOpenTheirScreens()
    {
        EnterWorld("Ann");
        // Gain has an optional second parameter and so does not fit an Action of one int without
        // the lambda.
        Array.ForEach([TownScroll, HomewardScroll, CouriersNote, Deed], dataID => Gain(dataID));
        // After the first round Ann stands in Village, so the wait for Town cannot be met before
        // the second scroll has worked.
        foreach (var (scroll, mapID) in new[] { (TownScroll, Village), (HomewardScroll, Town) })
        {
            Use(scroll);
            WaitUntil(() => Room.troom.mapID == mapID);
            WaitForWorld();
            Assert.Null(Held(scroll));
        }

        Use(CouriersNote);
        WaitFor("Storage_Stored".L());
        Press(Key.Escape);
        Use(Deed);
        Assert.NotNull(Shell.GetPopup<Popup_ChangeName>());
    }

    [Fact]
    public void ASealedItemIsUnsealedInsteadOfWorn()
    {
        EnterWorld("Ann");
        Gain(Spear);
        Gain(ItemRule.GetSealPaperDataId(Spear), 9);
        Panel_ToolTip.Get()!.Show(Held(Spear), mine: true, toolTipType: ToolTipButton.TYPE.ITEM);
        Pass(0.5);
        Click("Seal");
        Click("Seal");
        WaitFor("is sealed now");
        Click("OK");

        Command("//level 9");
        // The client has to know the new level before the spear is used, or it might judge by the
        // old one.
        WaitUntil(() => Ann.gs_tunit!.level == 9);
        Ann.UseItem(Held(Spear), showAlert: true, forced: false, isWithCenterMessage: true);
        WaitFor("Break the seal?");
        Pass(0.5);
        Click("Unseal");
        WaitFor("is broken");
        // Breaking the seal takes the place of wearing, so the spear ends up neither sealed nor
        // worn.
        Assert.False(Held(Spear)!.@sealed || Me.IsEquipped(Held(Spear)!.id));
    }

    /// <summary>
    /// Null once the last piece is gone. A worn piece is found too, which the checks with
    /// IsEquipped rely on.
    /// </summary>
    static TItem? Held(int dataID) => Me.GetBagItemByDataID(GAME_BAG, dataID, withSealed: true);

    static bool Use(int dataID) => Ann.UseItem(Held(dataID), showAlert: false, forced: false, isWithCenterMessage: true);

    /// <summary>
    /// Waits for a first piece to reach the client. If one is held already the wait ends at once,
    /// whatever the count.
    /// </summary>
    void Gain(int dataID, int count = 1)
    {
        Command($"//item {dataID} {count}");
        WaitUntil(() => Held(dataID) != null);
    }
}
