/*
 * Plays through player housing from the client: building, furnishing, saving, visiting and leaving
 * a house. The tests act through the window and a few chat commands, then compare the terrain's
 * solid tiles with what was placed, mostly by way of Row. The helpers at the end share an order:
 * OpenHouses before GoHome, GoToMansion or GoHome before Admin, and Admin("Furnish") before Save.
 */
using Orvane.Practice;

namespace Orvane.Tests;

/// <summary>
/// The world is saved because some tests restart the program and look for the house again. The bots
/// supply the houses that are listed and visited.
/// </summary>
public sealed class HousingJourneys() : FieldJourney(isSaved: true, hasBots: true)
{
    /// <summary>
    /// The map on which a house stands, to tell whether somebody has left it.
    /// </summary>
    const int House = 2151;

    static Terrain2D Terrain => Scene.terrain;

    /// <summary>
    /// The reply takes two seconds, so the window is looked at once before and once after it.
    /// Opacity is taken from the group itself, since a text search cannot find a window that is
    /// faded out.
    /// </summary>
    [Fact]
    public void TheWindowStaysUnseenUntilItKnowsWhetherThereIsAHouse()
    {
        EnterWorld("Ann", static ann => ann.@public!.level = 9);
        Server.Switches.Delay = 2;
        Press(Key.X);
        Pass(0.5);
        Click("House");
        Pass(1);
        Assert.Equal(0, Opacity());
        Pass(3);
        Assert.Equal(1, Opacity());

        static float Opacity() => Shell.GetPopup<Popup_Housing>()!.Get<CanvasGroup>()!.Opacity;
    }

    [Fact]
    public void WhatIsPaidForIsTheirsEvenIfTheReplyIsLate()
    {
        EnterWorld("Ann", static ann => ann.@public!.level = 9);
        Command("//gold 9000");
        OpenHouses();
        Click("Build a house");
        WaitFor("to begin with");
        PayLate(() => Press(Key.Enter));
        WaitFor("Go home", 20);
        GoHome();

        // The first click on the crate leads to the purchase. After the late payment a second
        // click must not offer it again, which shows that it is owned.
        Admin("Furnish");
        Click("Furniture");
        Click("Crate");
        PayLate(() => Click("Pay"));
        WaitUntilGone("Buy it once", 20);
        Click("Crate");
        Assert.False(Sees("Buy it once"));

        // The reply comes a second after the client's waiting time has run out. The delay is
        // lifted half a second after paying, so that it bears on the payment and not on the steps
        // that follow. The last wait outlasts the delay.
        void PayLate(Action pay)
        {
            Server.Switches.Delay = Client.ReplySeconds + 1;
            pay();
            Pass(0.5);
            Server.Switches.Delay = 0;
            Pass(Client.ReplySeconds + 1);
        }
    }

    [Fact]
    public void AHouseIsBuiltFurnishedEnlargedShownToAGuestAndKept()
    {
        EnterWorld("Ann", static ann => ann.@public!.level = 9);
        Command("//gold 9000");
        OpenHouses();
        Click("Build a house");
        WaitFor("to begin with");
        Press(Key.Enter);
        GoHome();
        // A second client on the same server, so the test can see what a guest is told and where a
        // guest ends up.
        using var bram = ScriptedClient.Enter(Server, "Bram");
        bram.Send(new JoinHousingField { player_id = Me.gs_id });
        WaitFor("Bram");

        Admin("Furnish");
        Click("Walls");
        Click("Timber wall");
        Press(Key.Enter);
        WaitFor("The way in has to stay free");
        Pass(4);
        Press(Key.Up, Key.Up, Key.Left, Key.Enter, Key.Enter, Key.Enter, Key.Left, Key.Delete);
        // Columns 22 and 23 of row 20 hold walls and 24 is free. The crate placed next on column
        // 25 makes it "##.#".
        Assert.Equal("##.", Row(20, 22, 24));
        Click("Furniture");
        Click("Crate");
        Click("Pay");
        WaitUntilGone("Buy it once");
        Click("Crate");
        Click(Scene.WorldCamera.WorldToScreen(Terrain.ConvToWorldPos(25, 20)));
        Click("Place");

        // More land costs no edit, and neither does a reset that is not meant.
        Click("Enlarge");
        Click("Pay");
        // Column 15 stops being solid once the enlargement has arrived, so the steps after it work
        // on the larger land.
        WaitUntil(() => !Terrain.IsSolid(15, 20, 0));
        Click("Reset");
        Click("Cancel");
        Assert.Equal("##.#", Row(20, 22, 25));
        // While furnishing, A moves the camera instead of Ann: more than 32 units, the width of a
        // tile, to the left.
        var view = Terrain.followCamera!.position;
        Hold(Key.A, 0.2);
        Assert.True(Terrain.followCamera.position.X < view.X - 32);
        SavePicture("editing");
        TurnWindow();
        SavePicture("portrait");
        TurnWindow();
        // Takes the update that came before saving, so that the next one taken is the one that
        // saving sends.
        bram.Take<FieldUpdated>();
        Save();
        Assert.NotNull(bram.Take<FieldUpdated>().field!.housing_data.GetCell((int)TileType.OBJECTS, 25, 20));

        bram.Send(new SetHousingLike { target_player_id = Me.gs_id });
        WaitFor("Bram likes your house");
        Admin("Likes");
        WaitFor("This week: 1");
        Press(Key.Escape);
        Admin("Send guests out");
        Click("Everybody");
        Click("Send out");
        WaitUntil(() => bram.Land!.ID != House);

        // What follows has to come from the saved world. Ann starts elsewhere, goes home, and
        // finds the same row.
        Restart();
        Assert.NotEqual(House, Terrain.resMap!.id);
        OpenHouses();
        GoHome();
        Assert.Equal("##.#", Row(20, 22, 25));
        // The wall in row 20 must stop her in row 19, and the server must have agreed with each
        // step.
        Hold(Key.Up, 1);
        Assert.InRange(Terrain.ConvToTilePos(Ann.gs_position).Y, 19, 19);
        Assert.Equal(0, Server.RefusedMoves);
    }

    /// <summary>
    /// The untouched house is saved as a layout first, so loading it must bring back the tile at
    /// column 22, row 19 that is removed afterwards.
    /// </summary>
    [Fact]
    public void UnsavedChangesGoOnlyAfterAQuestion()
    {
        EnterWorld("Ann");
        GoToMansion();
        Admin("Furnish");
        Save();
        Admin("Furnish");
        RemoveSomething();
        Click("Load");
        WaitFor("Layout 1");
        Press(Key.Enter);
        Click("Discard");
        WaitUntil(() => !Scene.gs_isEditing && Terrain.IsSolid(22, 19, 0));
    }

    /// <summary>
    /// Saving is tried with a tile in hand on a forbidden place, then on a free one. The first try
    /// spells out its steps because Save waits for the end of the furnishing, which a refusal does
    /// not bring.
    /// </summary>
    [Fact]
    public void SavingPlacesTheTileInHandWhereItMayLieAndElseSaysSo()
    {
        EnterWorld("Ann");
        GoToMansion();
        Admin("Furnish");
        Click("Walls");
        Click("Timber wall");
        Click("Save");
        WaitFor("Keep this layout");
        Press(Key.Enter);
        WaitFor("The way in has to stay free");
        WaitUntilGone("Keep this layout");
        Assert.True(Scene.gs_isEditing);

        Click(Scene.WorldCamera.WorldToScreen(Terrain.ConvToWorldPos(20, 24)));
        Save();
        // Columns 20 to 23 of row 24: only the tile that was in hand at 20 has been placed.
        Assert.Equal("#...", Row(24, 20, 23));

        // The next one of a row is only offered.
        Admin("Furnish");
        Click("Timber wall");
        Click(Scene.WorldCamera.WorldToScreen(Terrain.ConvToWorldPos(22, 24)));
        Click("Place");
        Save();
        Assert.Equal("#.#.", Row(24, 20, 23));

        // What is removed with a tile in hand leaves its place free.
        Admin("Furnish");
        Click("Timber wall");
        Click(Scene.WorldCamera.WorldToScreen(Terrain.ConvToWorldPos(22, 24)));
        Press(Key.Delete);
        Save();
        Assert.Equal("#...", Row(24, 20, 23));
    }

    /// <summary>
    /// One tile is removed before the loop and never saved, so all three rounds have to bring back
    /// the same change.
    /// </summary>
    [Fact]
    public void WhatInterruptsTheFurnishingCostsNoChange()
    {
        EnterWorld("Ann");
        GoToMansion();
        Admin("Furnish");
        RemoveSomething();
        Action[] interruptions = [() => Command($"//go {Town}"), LoseConnection, Restart];
        foreach (var interrupt in interruptions)
        {
            // The toast is there to show that Escape still reaches the furnishing and asks about
            // the layout while one is up.
            Shell.ShowToast("It rains");
            Press(Key.Escape);
            WaitFor("Keep this layout");
            interrupt();
            // Only a house has item tiles, so null means that Ann stands on an ordinary field
            // again.
            WaitUntil(() => Terrain is { Loaded: true, itemTiles: null });
            Pass(4);
            Assert.Null(Shell.GetPopup<Popup_HousingSave>());
            GoToMansion();
            Admin("Furnish");
            WaitFor("last time are back");
            Assert.False(Terrain.IsSolid(22, 19, 0));
        }

        // A reset that is confirmed drops the kept change for good: after leaving and returning
        // there are no edits.
        Click("Reset");
        Click("Discard");
        Assert.True(Terrain.IsSolid(22, 19, 0));
        Command($"//go {Town}");
        GoToMansion();
        Admin("Furnish");
        Assert.False(Terrain.HasEdits);
    }

    [Fact]
    public void ATileIsChosenAndPlacedByKeysAlone()
    {
        EnterWorld("Ann");
        GoToMansion();
        Admin("Furnish");
        // Tabs until the focus is on an entry with a name label, at most twelve times so that the
        // loop ends.
        for (int presses = 0; presses < 12 && Focus.Current.Holder?.Object.Get<Label>("txtName") == null; presses++)
            Press(Key.Tab);
        // The first Enter only takes the tile in hand, and the second places it.
        Press(Key.Enter);
        Assert.False(Terrain.HasEdits);
        Press(Key.Enter);
        Assert.True(Terrain.HasEdits);
    }

    [Fact]
    public void ABotsHouseIsVisitedLikedAndLeftByItsGate()
    {
        EnterWorld("Ann", static ann => ann.@public!.job = Formats.Job.WARRIOR);
        Pass(3);
        OpenHouses();
        WaitFor("Yara");
        SavePicture("ranking");
        Click("Visit");
        WaitForField();
        Pass(4);
        SavePicture("visit");
        Click(Stage.Find("btnShowHousing")!.Rect.World.Center);
        WaitFor("Hamish's house");
        Press(Key.Enter);
        WaitFor("You like Hamish's house");

        Command("//host");
        WaitFor("Corwin asks you over");
        Click("Accept");
        WaitForField();
        Pass(4);
        SavePicture("invited");
        // Walking down from the entrance leads through the gate, back to the town.
        Hold(Key.Down, 1.2);
        WaitUntil(() => Terrain.resMap!.id == Town);
    }

    [Fact]
    public void AClickWhileANameIsTypedGoesToTheHouseThatIsListedThere()
    {
        EnterWorld("Ann");
        OpenHouses();
        WaitFor("Yara");
        Pass(0.5);
        var first = Shell.GetPopup<Popup_Housing>()!.Object.GetInChildren<UITableView>()!.Object
            .GetInChildren<Popup_Housing_Rank_Cell>()!;
        // Read before typing, because the list may change afterwards and the cell may then show
        // somebody else.
        string owner = first.Object.Get<Label>("txtName")!.Text;
        Click("Owner's name");
        Type("Isolde");

        // This overload is used for its held press: button down, half a second, button up. The
        // list can change in between, and the click must still open the house that was shown
        // there.
        Click(first.Object.Get<Button>("btProfile")!.Rect.World.Center, meanwhile: static () => { });

        WaitFor($"{owner}'s house");
    }

    /// <summary>
    /// Both ends are included, so Row(20, 22, 25) gives four characters, "#" for a solid tile and
    /// "." for a free one.
    /// </summary>
    static string Row(int y, int first, int last) =>
        string.Concat(Enumerable.Range(first, last - first + 1).Select(x => Terrain.IsSolid(x, y, 0) ? '#' : '.'));

    void GoToMansion()
    {
        Command("//mansion");
        // The item tiles tell the house from the field that she is leaving, which is loaded as
        // well.
        WaitUntil(() => Terrain is { Loaded: true, itemTiles: not null });
        Pass(4);
    }

    /// <summary>
    /// Works only right after the furnishing has opened, as the keys count from where the selection
    /// then stands. They lead to column 22, row 19.
    /// </summary>
    void RemoveSomething()
    {
        WaitFor("Oak boards");
        Press(Key.Up, Key.Left, Key.Delete);
        Assert.False(Terrain.IsSolid(22, 19, 0));
    }

    void OpenHouses()
    {
        Press(Key.X);
        Click("House");
    }

    /// <summary>
    /// Needs the housing window open and a house that is already built; otherwise there is no such
    /// button.
    /// </summary>
    void GoHome()
    {
        Click("Go home");
        WaitForField();
        Pass(4);
    }

    void Admin(string entry)
    {
        // The button is found by its object's name, and the entry of the menu it opens by its
        // text.
        Click(Stage.Find("btnAdminHousing")!.Rect.World.Center);
        Click(entry);
        Pass(0.5);
    }

    void Save()
    {
        Click("Save");
        WaitFor("Keep this layout");
        Pass(0.5);
        Press(Key.Enter);
        // Returns only when the furnishing has ended, so it suits layouts that the game accepts.
        WaitUntil(() => !Scene.gs_isEditing);
    }
}
