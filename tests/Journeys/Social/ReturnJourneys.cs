/*
 * Each test brings a window or the client into a state worth losing, calls LoseConnection, and
 * then looks at the same state again without starting over. The state comes from chat commands or
 * a second client. Most must come back unchanged, but a storage opened by a courier must close.
 */
namespace Orvane.Tests;

/// <summary>Windows that stay open while the connection is lost, and must show the same when it has come back.</summary>
public sealed class ReturnJourneys : SocialJourney
{
    [Fact]
    public void TheMailIsListedAgain()
    {
        Arrive();
        Command("//mail");
        Press(Key.X);
        Choose("Mail");
        WaitFor("Notices (3)");

        LoseConnection();

        // The tab is opened after the loss, so the letters behind the count must be there too.
        Click("Notices (3)");
        WaitFor("answered in the help centre");
    }

    [Fact]
    public void WhoAskedForFriendshipStillWaits()
    {
        Arrive();
        using var bram = ScriptedClient.Enter(Server, "Bram");
        bram.Send(new RequestFriend { name = "Ann" });
        WaitFor("Bram would like to be your friend");
        OpenFriends();
        Choose("Requests");
        WaitFor("Accept");

        LoseConnection();

        // The request must also survive a new layout of the window.
        TurnWindow();
        WaitFor("Accept");
    }

    [Fact]
    public void CopiesOfPetsThatWereSetAsideStillAre()
    {
        const int Duckling = 911001;
        Arrive();
        Command($"//item {Duckling} 5");
        Popup_Pet.Show()!.SetInitialTab((int)Popup_Pet.MainTab.COMPOSE);
        Choose("Puddle Duckling");
        // Two of the five copies are set aside by the choice, leaving three. A reload that forgot
        // them would show more.
        Assert.Equal(3, Spare());

        LoseConnection();

        Assert.Equal(3, Spare());
        Choose("Auto-fill");
        Assert.Equal(0, Spare());

        static int Spare() => Me.GetMyPet(Duckling)!.GetComposeRemainCount();
    }

    [Fact]
    public void TheStorageThatACourierHasBroughtIsGone()
    {
        const int CouriersNote = 800005;
        Arrive();
        Command($"//item {CouriersNote}");
        var note = Me.GetBagItemByDataID(ItemIDs.GAME_BAG, CouriersNote, withSealed: true)!;
        // Used directly and not through the bag, so that no other window is open when the storage
        // appears.
        Ann.UseItem(note, showAlert: false, forced: true, isWithCenterMessage: false);
        WaitUntil(() => Shell.GetPopup<Popup_Storage>() != null);

        LoseConnection();

        WaitUntil(() => Shell.GetPopup<Popup_Storage>() == null);
        Assert.True(Sees(StatusCode.L(StatusCode.CANNOT_USE_HERE)));
    }

    [Fact]
    public void TheSettingsKnowThatTheHouseIsOpen()
    {
        Arrive();
        Command("//veteran");
        Pass(5);
        Press(Key.X);
        Choose("House");
        WaitFor("Go home");

        LoseConnection();

        // The handlers are called on the open window, so the switch shows what the client knows
        // after the return.
        Shell.GetPopup<Popup_Housing>()!.OnSetting();
        Shell.GetPopup<Popup_HousingSetting>()!.OnSetIsOpened();
        Assert.True(Shell.GetPopup<Popup_SetHousingOpened>()!.Object.Get<Toggle>("toggleOpened")!.On);
    }
}
