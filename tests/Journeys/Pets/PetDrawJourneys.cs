/*
 * Checks pet draws, combinations and offers together with the shows that present them. The
 * constructor enters the world with level, gold and rubies, and xUnit builds a new instance for
 * each case, so no case inherits another's pets. Some journeys go through the bag or the pet book
 * and compare the client's copies before and after a restart; others call Draw, which plays a show
 * of fake pets without asking the server. Server.Switches.Delay holds replies back and must be set
 * before the request it concerns. AssertNothingIsLeft is the common end for the shows.
 */
using Orvane.Formats;

namespace Orvane.Tests;

/// <summary>Ann draws, combines and changes pets, and cuts their shows short in every way.</summary>
public sealed class PetDrawJourneys : FieldJourney
{
    /// <summary>
    /// Duckling, Kitten and Whelp lie within four consecutive ids from 911001 to 911004; the strip
    /// test counts upwards from Duckling and depends on that.
    /// </summary>
    const int Reed = 911101, Egg = 904101, Duckling = 911001, Pony = 911011, Kitten = 911002, Stag = 911013, Whelp = 911004;
    const string Ambience = "sfx_ui_gacha_pet_amb_loop";

    public PetDrawJourneys() : base(isSaved: true)
    {
        EnterWorld();
        Command("//level 5");
        Command("//gold 5000");
        Command("//rubies 100");
        Pass(4);
    }

    static Popup_Pet Book => Shell.GetPopup<Popup_Pet>()!;

    /// <summary>
    /// Counts the copies in the collection and the offers still waiting, because a drawn pet can
    /// end up in either place.
    /// </summary>
    static int Copies => Me.MyPets.Sum(pet => pet.TPet.count) + Me.GetTPetNomineesCount();

    static Result_PetSummon Summon => Result.Get_PetSummon()!;

    /// <summary>
    /// Searches the stage anew at each use, so the count reflects the machines that exist at that
    /// moment.
    /// </summary>
    List<FxSummonSlot> Machines => [.. Stage.FindAll<FxSummonSlot>()];

    [Fact]
    public void WhistlesFromTheBagHatchByHandAndAllAtOnce()
    {
        Give(Reed, 5);
        Press(Key.B);
        Pass(0.5);
        Click("Supplies");
        Frames(2);
        var stack = Me.GetBagItemsByDataID(ItemIDs.GAME_BAG, Reed)[0];
        Click(Scene.Object.GetAllInChildren<ItemGrid>().Last(grid => grid.IsActive).GetCellByID(stack.id)!.Rect.World.Center);
        Click("Use");
        Click("ItemCount_Most".L());
        Click("Use");
        WaitFor("Hatch all");
        Assert.Equal(5, Summon.textObjects.Count(cell => cell.IsActive));

        var third = Summon.textObjects[2];
        Click(third.btnSlot.Rect.World.Center);
        Pass(1);
        // The first click brings one machine and keeps the name hidden; the second, on the same
        // cell, must reveal the name within two frames.
        Assert.Equal((1, false), (Machines.Count, third.txtName.IsActive));
        Click(third.btnSlot.Rect.World.Center);
        Frames(2);
        Assert.True(third.txtName.IsActive);

        Press(Key.Enter);
        WaitFor("Click to go on", seconds: 12);
        // A pet with three copies contributes its name three times, and waiting offers are added.
        // Both lists are sorted before they are compared, since the cells follow the order of the
        // draw and not that of the collection.
        var owned = Me.MyPets.SelectMany(pet => Enumerable.Repeat(pet.ResPet.name, pet.TPet.count))
            .Concat(Me.GetAllTPetNominees().Select(offer => ResourceItem.Get(offer.pet_data_id)!.name));
        Assert.Equal(owned.Order(), Summon.textObjects.Take(5).Select(cell => cell.txtName.Text).Order());
        Click(third.btnSlot.Rect.World.Center);
        AssertNothingIsLeft();

        Restart();
        Assert.Equal(5, Copies);
    }

    [Fact]
    public void SparePetsAreCombinedOnceAndReleasedWhenTheTabIsLeft()
    {
        Give(Duckling, 5);
        Give(Pony, 4);
        Give(Kitten, 2);
        OpenBook("Combine");
        Click("Puddle Duckling");
        Click("Cinder Kitten");
        TurnWindow();
        TurnWindow();
        // One copy of each kind is held back, so 5, 4 and 2 leave 4, 3 and 1. The Duckling put in
        // takes the first to 3, the click on the Kitten takes nothing, and turning the window
        // twice must not lose the choice.
        Assert.Equal([3, 3, 1], Spare());
        Click(Book.petCompose.btnCompose.Rect.World.Center);
        WaitFor(StatusCode.L(StatusCode.NOT_ENOUGH_MATERIAL));
        Pass(4);
        Click("Details");
        // Leaving the tab gives the chosen Duckling back: 3 becomes 4 again.
        Assert.Equal([4, 3, 1], Spare());

        Click("Combine");
        Click("Auto-fill");
        WaitFor("+15%");
        Click(Book.petCompose.Object.GetInChildren<MatCompose>()!.Rect.World.Center);
        WaitFor("+10%");
        long gold = Gold;
        Click(Book.petCompose.btnCompose.Rect.World.Center);
        // Asks a second time right after the click, while the first request is under way. Only one
        // may count, which the copies and the gold below prove.
        Book.petCompose.OnCompose();
        Click("Show at once");
        WaitFor("Click to go on", seconds: 2.5);
        Press(Key.Enter);

        AssertNothingIsLeft();
        // Of 5 + 4 + 2 = 11 copies 7 remain, and the gold has fallen by 100 just once.
        Assert.Equal((7, gold - 100), (Copies, Gold));
        Restart();
        Assert.Equal(7, Copies);

        static int[] Spare() =>
            [.. ((int[])[Duckling, Pony, Kitten]).Select(id => Me.GetMyPet(id)!.GetComposeRemainCount())];
    }

    [Fact]
    public void CombinedCopiesAreGoneAlsoWhenTheBookWasClosedMeanwhile()
    {
        Give(Duckling, 5);
        OpenBook("Combine");
        Click("Auto-fill");
        int before = Copies;
        // The reply is held back for a second, so that the book can be closed between the request
        // and its answer.
        Server.Switches.Delay = 1;
        Book.petCompose.OnCompose();
        Shell.HideAllPopups(forced: true);
        Pass(0.6);
        Assert.Null(Shell.GetPopup<Popup_Pet>());
        // After 0.6 seconds the answer is still out, and the copies must not have been taken in
        // advance.
        Assert.Equal(before, Copies);
        Pass(3);
        Server.Switches.Delay = 0;
        int after = Copies;
        Assert.True(after < before);
        // The restart loads the collection afresh; an equal count shows that the late reply had
        // been applied to the model correctly without its window.
        Restart();
        Assert.Equal(after, Copies);
    }

    [Fact]
    public void AnOfferIsChangedAndKept()
    {
        Server.With("Ann", player => Nominees.Offer(player, ResourceItem.Get(Stag)!));
        OpenBook("Offers(1)");
        WaitFor("Changes left: 3");
        Click("Change");
        Click("Change");
        WaitFor("Click to hatch");
        // Read while the show still waits for a click: the model already holds the new pet, and
        // the show has to reveal the same one.
        var changed = ResourceItem.Get(Me.GetAllTPetNominees()[0].pet_data_id)!;
        Assert.NotEqual(Stag, changed.id);
        ClickAnywhere();
        WaitFor("Click to go on", seconds: 12);
        Assert.Equal(changed.name, Summon.textObject.txtName.Text);
        Click(Summon.textObject.btnSlot.Rect.World.Center);
        Pass(4);
        WaitFor("Changes left: 2");

        Restart();
        OpenBook("Offers(1)");
        Click("Keep");
        Click("Keep");
        WaitFor("Offers(0)");
        WaitFor("Ann has won the pet", seconds: 15);
        Assert.NotNull(changed.GetMyPet());
    }

    [Fact]
    public void WhatIsPaidForCountsEvenIfItsReplyComesAfterTheTimeOut()
    {
        Server.With("Ann", player => Nominees.Offer(player, ResourceItem.Get(Stag)!));
        OpenBook("Offers(1)");
        AnswerLate("Change");
        WaitFor("Changes left: 2", 20);
        AnswerLate("Keep");
        WaitFor("Offers(0)", 20);

        Give(Duckling, 5);
        Click("Combine");
        Click("Auto-fill");
        Server.Switches.Delay = Client.ReplySeconds + 1;
        Click(Book.petCompose.btnCompose.Rect.World.Center);
        // The grade falls below zero when the chosen materials are cleared, which is the sign that
        // the late answer, or its absence, has been dealt with.
        WaitUntil(() => Book.petCompose.ComposeGrade < 0, 20);
        Server.Switches.Delay = 0;
        Pass(1);
        // The server's own count is the measure, so the client may neither keep spent copies nor
        // lose unspent ones.
        Assert.Equal(Server.With("Ann", player => player.Character.PetOf(Duckling)!.count), Me.GetMyPet(Duckling)!.TPet.count);

        // The button takes two clicks, and the delay is set between them so that it falls on the
        // second. Half a second then lets the request reach the server before later replies are
        // made prompt again.
        void AnswerLate(string button)
        {
            Click(button);
            Server.Switches.Delay = Client.ReplySeconds + 1;
            Click(button);
            Pass(0.5);
            Server.Switches.Delay = 0;
        }
    }

    /// <summary>
    /// The word says how the show is cut short: by Escape, by Escape after turning the window, by a
    /// dropped connection or by a change of scene. The number is the count of pets drawn, with 0
    /// standing for the show of a combination instead.
    /// </summary>
    [Theory]
    [InlineData("keys", 1)]
    [InlineData("keys", 7)]
    [InlineData("keys", 0)]
    [InlineData("turned", 7)]
    [InlineData("lost", 1)]
    [InlineData("lost", 7)]
    [InlineData("lost", 0)]
    [InlineData("left", 7)]
    [InlineData("left", 0)]
    public void AShowLeavesNothingBehind(string how, int drawn)
    {
        // Counts calls of the closing callback. It must end at exactly 1: zero would leave the
        // caller waiting, and two would run its follow-up twice.
        int ends = 0;
        // Toasts are held back from here on. The end of the show has to lift this, however it
        // comes about, or the last toast below would not appear.
        Shell.SetDelayMessage(true);
        if (drawn > 0)
            Draw(drawn, () => ends++);
        else
            Result.Get_PetCompose()!.Play(
                new Result_PetCompose.Data { composeType = 1, tpet = ToNetwork.GetFakeTPet(Pony), onClick = () => ends++ });
        WaitFor("Show at once");
        Assert.Equal(drawn > 0, AudioController.Current.IsPlaying(Ambience));
        Press(Key.Enter);
        Pass(0.5);
        Shell.ShowAchievementToast("Keeper", "Held back");
        Assert.False(Sees("Held back"));

        if (how == "turned")
        {
            TurnWindow();
            // Turning the window changes the scale of the cells, and machines already on stage
            // have to follow it.
            Assert.All(Machines, machine => Assert.Equal(Summon.textObjects[0].GetSlotScale(), machine.Object.LocalScale));
        }
        if (how is "keys" or "turned")
            EscapeUntilItEnds();
        else if (how == "lost")
            Server.DropConnections();
        else
            Scene.GoScene(Scene_Base.GameScene, forced: true);
        Pass(how == "left" ? 1 : 0.2);

        AssertNothingIsLeft();
        Assert.Equal(1, ends);
        Shell.ShowAchievementToast("Keeper", "Not held");
        WaitFor("Not held");
    }

    [Fact]
    public void MorePetsThanCellsComeInRoundsAndASecondDrawWaitsItsTurn()
    {
        List<string> ends = [];
        Draw(14, () => ends.Add("first"));
        Draw(0, () => ends.Add("empty"));
        Draw(2, () => ends.Add("last"));
        // The 14 pets fill 12 cells and then 2, with no callback in between. The empty draw needs
        // no screen and ends right after the first, so two callbacks have run when the last draw
        // shows its 2 cells.
        foreach (var (cells, ended) in ((int, int)[])[(12, 0), (2, 0), (2, 2)])
        {
            Click("Show at once");
            WaitFor("Click to go on");
            Assert.Equal((cells, ended), (Machines.Count, ends.Count));
            ClickAnywhere();
        }

        AssertNothingIsLeft();
        Assert.Equal(["first", "empty", "last"], ends);
    }

    [Fact]
    public void WhateverTheTeaserEveryMachineEndsAtRestOnItsPet()
    {
        bool wasTeased = false;
        Draw(12, petID: Whelp);
        Click("Hatch all");
        WaitUntil(() =>
        {
            // The condition is polled during the show, so it also notes whether a revealed cell
            // bore another name for a while before settling on the true one.
            wasTeased |= Summon.textObjects.Exists(cell => cell.txtName.IsActive && cell.txtName.Text != "Dawn Whelp");
            return Sees("Click to go on");
        }, seconds: 15);

        Assert.True(wasTeased);
        Assert.All(Summon.textObjects, cell => Assert.Equal("Dawn Whelp", cell.txtName.Text));
        Assert.All(Machines, machine =>
        {
            // Picture and place are checked apart: the front must carry the pet's own sprite, and
            // it must have come to rest within 0.6 of the machine's centre.
            Assert.Same(ResourceItem.Get(Whelp)!.sprite.Get(), machine.Front.thumb.Sprite);
            Assert.Equal(0, Vector2.Distance(machine.Object.Position2D, machine.Front.thumb.Rect.World.Center), tolerance: 0.6);
        });
        WaitFor("waits in the pet window");
    }

    /// <summary>
    /// R is the pet shown. ABRC is cut after R, a lone A is doubled before R is added, and AR
    /// already ends rightly. A lone R is doubled too, while an empty or missing list leaves just R.
    /// </summary>
    [Theory]
    [InlineData("ABRC", "ABR")]
    [InlineData("A", "AAR")]
    [InlineData("AR", "AR")]
    [InlineData("R", "RR")]
    [InlineData("", "R")]
    [InlineData(null, "R")]
    public void TheStripEndsOnTheShownPet(string? candidates, string strip)
    {
        var machine = Template.Named("Summon_Slot_G").Create<FxSummonSlot>();

        machine.Initialize(candidates?.Select(Pet), Pet('R'), null, null, null);

        Assert.Equal(strip.Select(Pet), machine.Strip);

        // Turns a letter into an id by its place in ABCR: A gives 911001, B 911002, C 911003 and R
        // 911004.
        static ResourceItem Pet(char letter) => ResourceItem.Get(Duckling + "ABCR".IndexOf(letter))!;
    }

    /// <summary>
    /// Goes straight to the show with copies of one fake pet, so nothing is added to the
    /// collection. A count of 0 makes an empty list, which still has to call onEnd.
    /// </summary>
    static void Draw(int count, Action? onEnd = null, int petID = Kitten) => Summon.Play(new Result_PetSummon.Data
    {
        gachaID = Egg,
        tpets = [.. Enumerable.Repeat(ToNetwork.GetFakeTPet(petID), count)],
        playShake = true,
        onClick = onEnd,
    });

    void Give(int dataID, int count)
    {
        Server.With("Ann", player => new Exchange(player).Give(dataID, count).Commit());
        Push();
    }

    /// <summary>
    /// The tab is found by its full label, so "Offers(1)" also checks that exactly one offer is
    /// counted.
    /// </summary>
    void OpenBook(string tab)
    {
        Press(Key.X);
        Pass(0.5);
        Click(Scene.Object.GetInChildren<Panel_MainMenu>()!.Object.Find("Pets")!.Rect.World.Center);
        Pass(0.5);
        Click(tab);
        Frames(2);
    }

    void ClickAnywhere() => Click(new Vector2(20, 20));

    /// <summary>
    /// One Escape may only shorten a stage of the show, so the key is repeated every 0.2 seconds
    /// until nothing plays, and the wait fails after 12.
    /// </summary>
    void EscapeUntilItEnds() => WaitUntil(() =>
    {
        Press(Key.Escape);
        Pass(0.2);
        return !Result.IsPlaying;
    }, seconds: 12);

    /// <summary>
    /// Allows 0.4 seconds for the last effects, then looks for what an aborted show could leave: a
    /// running show, its looping sound, or a layer that still blocks clicks, waits for one or holds
    /// effects.
    /// </summary>
    void AssertNothingIsLeft()
    {
        Pass(0.4);
        Assert.False(Result.IsPlaying);
        Assert.False(AudioController.Current.IsPlaying(Ambience));
        Assert.DoesNotContain(Stage.FindAll<UIEffectLayer>(), layer =>
            layer.blocker.IsActive || layer.trigger.IsActive || layer.effects.Children.Length > 0);
    }
}
