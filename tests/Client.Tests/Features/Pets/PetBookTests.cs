/*
 * Covers pets from the rules for energy and composing to the book that lists them. The constructor
 * logs the player in, and tests then send server messages, change the counts of owned pets or
 * drive Popup_Pet. Afterwards they compare the player's own pet data with what the book shows, as
 * the two must agree even when answers come late or are refused.
 */
namespace Orvane.Tests;

/// <summary>The sample player owns five ducklings and five kittens, and one each of the moth and some mounts.</summary>
public sealed class PetBookTests : ScreenTest
{
    const int Duckling = 911001, Kitten = 911002, Whelp = 911004, Golden = 911005, Boar = 60002, Stag = 911013, Coil = 60003;

    readonly MyPlayer player;

    public PetBookTests() => player = SamplePlayer.LogIn();

    /// <summary>
    /// Energy comes back by 5 for each full 60 seconds since the last update, up to 100. After 125
    /// seconds two full minutes count, so 10 becomes 20, while 59 seconds give nothing. A pet that
    /// is out stays at 10.
    /// </summary>
    [Theory]
    [InlineData(false, 59, 10)]
    [InlineData(false, 60, 15)]
    [InlineData(false, 125, 20)]
    [InlineData(false, 99999, 100)]
    [InlineData(true, 125, 10)]
    public void OnlyARestingPetRegainsEnergy(bool isOut, int seconds, int energy) => Assert.Equal(energy, PetRule.GetEnergy(
        new TPet { summon_energy = 10, summon_energy_updated_at = 1000, is_spawned = isOut }, ResourceItem.Get(Duckling)!,
        1000 + seconds));

    [Fact]
    public void AReplacedPetRestsAndLateWordOfItLeavesTheNewOneOut()
    {
        Receive(new SpawnPetByServer { item_id = Boar, is_spawned = true });
        // No message says that the Boar has gone in, so the client has to conclude it from the
        // arrival of the Coil.
        Receive(new SpawnPetByServer { item_id = Coil, is_spawned = true });
        Assert.False(player.GetMyPet(Boar)!.IsSpawned || player.IsPetSummoned(ItemPetType.RIDE));

        // Without is_spawned this says that the Boar is no longer out. It comes late and must not
        // clear the Coil, which has taken its place.
        Receive(new SpawnPetByServer { item_id = Boar });
        Assert.Equal(Coil, player.gs_pet_2!.PetID);
    }

    /// <summary>
    /// The reply comes either within the time allowed for it or a second after. In both cases a
    /// success uses up four of the five ducklings, and a refusal leaves all five.
    /// </summary>
    [Theory]
    [InlineData(0.1, StatusCode.SUCCESS, 1)]
    [InlineData(Client.ReplySeconds + 1, StatusCode.SUCCESS, 1)]
    [InlineData(Client.ReplySeconds + 1, StatusCode.FAILED, 5)]
    public void CombinedCopiesAreGoneWhenTheBookHasClosedToo(double seconds, int status, int left)
    {
        _ = FakeServer;
        var book = Popup_Pet.Show()!;
        book.SetInitialTab((int)Popup_Pet.MainTab.COMPOSE);
        Pass(0.3);
        book.petCompose.OnAutoSelect();
        book.petCompose.OnCompose();
        // The book is closed while the request is open, so the counting must not depend on the
        // window that sent it.
        Shell.HideAllPopups(forced: true);
        Pass(seconds);

        Reply(new ComposePet.Result { status = status, pet_data_id = Boar });

        Assert.Equal(left, player.GetMyPet(Duckling)!.TPet.count);
    }

    [Fact]
    public void InPortraitAPetThatIsPressedAtTheEdgeComesWhollyIntoView()
    {
        TurnWindow();
        var book = Popup_Pet.Show()!;
        Pass(0.5);
        var row = book.Object.Find("petItems")!.Rect;
        // A point 30 units inside the right end of the row falls on a pet that may be only partly
        // visible. Both corners of its cell are compared with the row after the scrolling.
        var edge = new Vector2(row.World.Right - 30, row.World.Center.Y);
        var chosen = book.SelectedPet;

        Click(edge);
        Pass(1);

        Assert.NotEqual(chosen, book.SelectedPet);
        var cell = book.Object.GetAllInChildren<PetListCell>().Single(cell => cell.Pet?.ResPet == book.SelectedPet);
        Assert.True(row.World.Contains(cell.Rect.World.Min) && row.World.Contains(cell.Rect.World.Max));
    }

    [Fact]
    public void ARefusedRegistrationChangesNothing()
    {
        FakeServer.Answer((RegisterPet _) => new RegisterPet.Result { status = StatusCode.FAILED });
        player.pet.ToggleRegisterPet(player.GetMyPet(Stag), null);
        WaitFor(StatusCode.L(StatusCode.FAILED));
        Assert.Empty(player.GetRegisteredPets());
    }

    [Fact]
    public void AHiddenPetIsListedOnceItComesAndIsNewUntilTheBookIsClosed()
    {
        var book = Popup_Pet.Show()!;
        Pass(0.3);
        Assert.False(Sees("Golden Duckling"));
        Assert.Equal(Coil, book.SelectedPet!.id);

        var notice = new GotPetItem { pet = new TPet { pet_data_id = Golden, count = 1 } };
        Receive(notice);
        // The same notice comes twice, and the pet may still be listed as new only once.
        Receive(notice);
        WaitFor("Golden Duckling");
        Assert.Equal([Golden], player.GetNewPetDataIDs());
        book.Hide();
        Assert.False(Popup_Pet.HasNewPets());
    }

    [Fact]
    public void APetThatIsNotOwnedIsScrolledToAndCannotBeSummoned()
    {
        Popup_Pet.Show()!.ShowPetInfo(Whelp);
        WaitFor("0/0 (0%)");
        Assert.Equal(2, Texts.Count(text => text.Contains("Dawn Whelp")));
        // Whole texts are compared here, so a longer text that merely contains the word does not
        // count.
        Assert.DoesNotContain("Summon", Texts);
    }

    [Theory]
    [InlineData(40203, 2)]
    [InlineData(911102, 1)]
    [InlineData(30001, 0)]
    public void AMaterialLeadsToTheKindOfSummoningThatTakesIt(int itemID, int kind)
    {
        var book = Popup_Pet.Show()!;
        book.ShowPetSummon(itemID);
        WaitFor($"Popup_Pet_Tip_Summon_{kind}".L());
    }

    /// <summary>
    /// One copy of each pet is kept, and only copies of the same grade add up. With 2, 3 and 1 the
    /// kittens give two spares and the duckling one, but their grades differ. With 1, 3 and 2 the
    /// kittens and the boar give 2 + 1 = 3, and with 4, 1 and 1 the ducklings alone give three.
    /// </summary>
    [Theory]
    [InlineData(2, 3, 1, false)]
    [InlineData(1, 3, 2, true)]
    [InlineData(4, 1, 1, true)]
    public void ComposingNeedsThreeSpareCopiesOfOneGrade(int ducklings, int kittens, int boars, bool canCompose)
    {
        player.GetMyPet(Duckling)!.TPet.count = ducklings;
        player.GetMyPet(Kitten)!.TPet.count = kittens;
        player.GetMyPet(Boar)!.TPet.count = boars;
        Assert.Equal(canCompose, Popup_Pet.HasNewCompose());
    }
}
