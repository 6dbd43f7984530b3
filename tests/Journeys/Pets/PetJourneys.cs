/*
 * Takes pets through their use in the field: care and friendship, quick slots, riding, taking a
 * shape, expiry and late replies. EnterWith creates a level 5 warrior and hands out the items,
 * then OpenBook, Call and Choose work the pet book, and the checks compare what the client shows
 * with the server or with fixed numbers. Call summons a pet at once, whereas Choose only registers
 * it, for instance so that the mount button can bring it later. Used tells which skills were used,
 * by which a talk is told from an attack.
 */
using Orvane.Formats;

namespace Orvane.Tests;

public sealed class PetJourneys() : FightJourney(isSaved: true)
{
    /// <summary>
    /// Duckling and Maul have the same number but are not the same thing: one is a pet's item id,
    /// the other a skill id compared with Used.
    /// </summary>
    const int Duckling = 911001, Starmane = 911014, Hired = 911015, Fox = 911023, Maul = 911001;
    const int Biscuit = 911201, Heart = 911204, Ticket = 911205;

    static Popup_Pet Book => Shell.GetPopup<Popup_Pet>()!;

    /// <summary>
    /// Goes by unit type alone and takes the first match, so it serves only while no other player's
    /// pet is in the scene; null means that no companion stands there.
    /// </summary>
    static MovableUnit? Companion => Scene.unitList.Find(unit => unit.gs_tunit?.type == UnitType.PET);

    [Fact]
    public void APetIsFedBefriendedRetrainedRegisteredAndSummonedAndAllOfItLasts()
    {
        EnterWith(Duckling, Biscuit, Heart, Ticket);
        Command("//tire 50");
        OpenBook();
        WaitFor("50/100 (50%)");
        Click(Book.petInfo.objRecoveryEnergyItems.GetInChildren<PetFoodCell>()!.btnUse.Rect.World.Center);
        WaitFor("Energy +20");
        Pass(0.2);
        SavePicture("fed");
        // The command left 50 of 100, and the Biscuit's 20 make 70.
        WaitFor("70/100 (70%)");
        Click("Retrain");
        Click("Retrain");
        WaitUntil(() => Me.CountHeld(Ticket) == 0);

        Click("Friendship");
        Click(Book.petFriendly.feedCells[1].btnUse.Rect.World.Center);
        WaitFor("Friendship +30");
        Click("Claim");
        WaitFor("Claimed");

        Click("Details");
        Click("Choose");
        WaitFor("Set aside");
        Click("Summon");
        WaitFor("Puddle Duckling is with you.");
        WaitUntil(() => Companion != null && !Sees("Pet book"));

        Restart();
        // Two states have to return from the server: the summoned companion and the registered
        // pet, whose picture stands in the panel.
        WaitUntil(() => Companion != null && Scene.panel_RegisteredPets.petThumb.IsActive);
        OpenBook();
        WaitFor("Dismiss");
        Click("Friendship");
        // The 30 points from the Heart are 33% of the 90 needed, and the claimed present stays
        // claimed.
        WaitFor("30/90 (33%)");
        WaitFor("Claimed");
    }

    [Fact]
    public void TheBagListsPetsThatCanBeCombinedAndCarriedToAQuickSlot()
    {
        EnterWith(Duckling, Duckling, Hired);
        Press(Key.B);
        Pass(0.5);
        Click("Pets");
        Pass(0.5);
        SavePicture("bag");
        var slot = Panel_Items_QuickSlots.Get()!.Object.GetAllInChildren<Panel_Items_Cell_2>()[5];
        Drag(WaitFor("Puddle Duckling").At, slot.Rect.World.Center);
        Assert.True(Me.IsPetInQuickSlot(Duckling));

        Click("Puddle Duckling");
        Pass(0.5);
        Click(Scene.panelItemsBag.Object.Find("btMore")!.Rect.World.Center);
        Click("Combine pets");
        WaitUntil(() => Shell.GetPopup<Popup_Pet>() != null);
        // Coming from the bag, the book must open on the combining tab with the same pet selected,
        // not on its usual first page.
        Assert.Equal((Popup_Pet.MainTab.COMPOSE, Duckling), (Book.CurrentTab, Book.SelectedPet?.id));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(0.25)]
    public void ARiderDashesAndGetsOffAtFullTiltAndIsNeverPulledBack(double delay)
    {
        EnterWith(Starmane, Duckling);
        Call(Duckling);
        Choose("Starmane");
        Server.Switches.Delay = delay;
        // The speed on foot is the base for the later numbers: +80 when riding, +180 while
        // dashing.
        int onFoot = Gallop(1);
        ClickMountButton();
        WaitUntil(() => Ann.gs_ridePetSkin != null);
        Assert.Equal(onFoot + 80, Gallop(2));

        Press(Key.Space);
        Assert.Equal(onFoot + 180, Gallop(2));
        SavePicture("dashing");
        // The dash still held at the end of the two-second run, and after three seconds more only
        // the mount's 80 is left.
        Assert.Equal(onFoot + 80, Gallop(3));
        ClickMountButton();
        Assert.Equal(onFoot, Gallop(2));

        Pass(2);
        // The companion is measured against the server's position for Ann. It must keep up, within
        // 60, without standing on the very same spot.
        Assert.InRange(Vector2.Distance(Companion!.Object.Position2D, OnServer), 1, 60);
    }

    [Fact]
    public void AMountGoesAlongToOtherMapsButWaitsOutsideTheInn()
    {
        EnterWith(Starmane, Duckling);
        Call(Duckling);
        Call(Starmane);
        Go(Town);
        Assert.True(Ann is { IsRiding: true, gs_rideMoveSpeed: 80 } && Companion != null);
        SavePicture("town");

        Go(Inn);
        // The inn takes away the mount and its speed while the companion stays, and the next steps
        // show that the mount cannot be summoned there either.
        Assert.True(Ann is { IsRiding: false, gs_rideMoveSpeed: 0 } && Me.gs_pet_2 == null && Companion != null);
        OpenBook();
        Click("Summon");
        WaitFor("System_CannotUsedHere".L());

        // The terrain's map id is awaited first, because the old field is still in place right
        // after the command and WaitForField could be content with it.
        void Go(int mapID)
        {
            Command($"//go {mapID}");
            WaitUntil(() => Scene.terrain.resMap?.id == mapID);
            WaitForField();
            Pass(1);
        }
    }

    [Fact]
    public void TheActionButtonTalksAgainToTheOneBesideWhomARiderGetsOff()
    {
        EnterWith(Starmane);
        Choose("Starmane");
        Command($"//go {Town}");
        WaitUntil(() => Scene.terrain.resMap?.id == Town);
        WaitForField();
        ClickMountButton();
        WaitUntil(() => Ann.IsRiding);
        var person = Scene.unitList.First(static unit => unit.gs_tunit!.type == UnitType.NPC);
        // Puts Ann 24 below the person, near enough for the action button to pick that person once
        // she is off the mount.
        Server.Teleport("Ann", Town, person.gs_position - new Vector2(0, 24));
        Pass(3);
        ClickMountButton();
        WaitUntil(() => !Ann.IsRiding);

        Press(Key.Space);
        WaitUntil(() => Shell.GetPopup<Popup_NPCSay>() != null);
        // Space both attacks and talks, so an empty list proves that the key went to the person
        // and no blow was struck.
        Assert.Empty(Used);
    }

    [Fact]
    public void AShapeFightsWithItsOwnAttackAndMustRestAfterwards()
    {
        EnterWith(Fox);
        Call(Fox);
        var prey = Spawn(Bristler);
        Press(Key.Space);
        WaitUntil(() => prey.gs_tunit!.hp < prey.gs_tunit.maxHP);
        Assert.Equal([Maul], Used);
        SavePicture("fox");

        // Moves the clock on by a minute so that the shape runs out. Body and default skill must
        // both return to normal before the rest period is tested.
        Command("//clock 1m");
        WaitUntil(() => Ann.gs_resUnit!.id != Fox && Ann.defaultSkillID == MovableUnit.BasicAttack);
        OpenBook();
        Click("Summon");
        WaitFor("You can take that shape again in");
    }

    [Fact]
    public void AnExpiredPetCannotBeSelectedOnlyDeleted()
    {
        EnterWith(Hired, Duckling);
        Server.With("Ann", player =>
        {
            // An end time of 1 lies far in the past. The server's record is changed and then sent,
            // so the client learns of the expiry as it would in play.
            player.Character.PetOf(Hired)!.until_at = 1;
            player.SendRecord(RecordParts.Pets);
            return true;
        });
        OpenBook();
        Click("Hired Pony");
        // The click on the expired pet leaves the selection on the Duckling.
        Assert.Equal(Duckling, Book.SelectedPet!.id);
        Click("BtDelete_Outdated_BagItem".L());
        WaitUntilGone("Hired Pony");
    }

    /// <summary>The server lets the shape go with the login, or in the moment before the unit stands on its field.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AShapeThatEndsWithTheConnectionLeavesThePlainAttack(bool isTold)
    {
        EnterWith(Fox);
        Call(Fox);
        var ann = Server.With("Ann", player => player.Character);
        bool isBack = false;
        // Ends the shape from within the server's receiving, since the moment matters: with the
        // Login record itself, or, if the client is to be told, at the first GetRegisteredPets
        // after that login.
        Server.Received += record =>
        {
            isBack |= record is Login;
            // Once pet2_id is 0 the handler does nothing more, so the shape ends only once even
            // though records keep coming.
            if (ann.Record.@private!.pet2_id == 0 || !(isTold ? isBack && record is GetRegisteredPets : record is Login))
                return;
            ann.Record.@private.pet2_id = 0;
            ann.PetOf(Fox)!.is_spawned = false;
            if (isTold)
                Server.Push("Ann", new SpawnPetByServer { item_id = Fox });
        };

        LoseConnection();
        Pass(1);
        Spawn(Bristler);
        // Earlier records are dropped, so that what is checked comes from the key press below.
        Received.Clear();
        Press(Key.Space);
        Assert.Equal([(int)MovableUnit.BasicAttack], Used.Distinct());
        Assert.False(Me.IsPetSummoned(ItemPetType.TRANSFORM));
    }

    [Fact]
    public void APresentWhoseReplyIsLateIsClaimed()
    {
        EnterWith(Duckling);
        Server.With("Ann", player =>
        {
            // Enough friendship for a present is set on the server directly, which spares the
            // feeding and leaves the late claim as the only thing tested.
            player.Character.PetOf(Duckling)!.friendly = 40;
            player.SendRecord(Practice.RecordParts.Pets);
            return 0;
        });
        Push();
        OpenBook();
        Click("Friendship");
        Server.Switches.Delay = Client.ReplySeconds + 1;
        Click("Claim");
        Pass(0.5);
        Server.Switches.Delay = 0;
        WaitFor("Claimed", 20);
    }

    /// <summary>
    /// Gives one copy for each id in the list, so naming Duckling twice gives two copies.
    /// </summary>
    void EnterWith(params int[] items)
    {
        EnterAs(Job.WARRIOR, level: 5);
        foreach (int id in items)
            Command($"//item {id} 1");
    }

    void OpenBook()
    {
        Press(Key.X);
        Click("Pets");
        WaitFor("Pet book");
        Pass(0.3);
    }

    /// <summary>
    /// The closing pause matters when two calls follow each other: the second waits for the same
    /// words and would be satisfied at once by a message still on the screen.
    /// </summary>
    void Call(int petID)
    {
        OpenBook();
        Click(ResourceItem.Get(petID)!.name);
        Click("Summon");
        WaitFor("is with you.");
        Pass(3.2);
    }

    /// <summary>
    /// Unlike summoning, choosing leaves the book open, so Escape has to close it before the field
    /// takes keys again.
    /// </summary>
    void Choose(string name)
    {
        OpenBook();
        Click(name);
        Click("Choose");
        WaitFor("Set aside");
        Press(Key.Escape);
    }

    void ClickMountButton() => Click(Scene.panel_RegisteredPets.rideThumb.Rect.World.Center);

    /// <summary>Runs to and fro for so many seconds.</summary>
    /// <returns>The speed at the end.</returns>
    int Gallop(int seconds)
    {
        // Two legs of half a second make a second, first right and then left, so the run ends near
        // its start.
        for (int leg = 0; leg < seconds * 2; leg++)
            Hold(leg % 2 == 0 ? Key.Right : Key.Left, 0.5);
        return Ann.gs_nominalMoveSpeed;
    }
}
