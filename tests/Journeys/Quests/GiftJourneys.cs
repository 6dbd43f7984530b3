/*
 * Checks that offers and gifts follow the player's circumstances, such as party, bag space and
 * gender, and that missions and collections lead where they should. Tests enter through Enter,
 * which clears the popups of the first day, and bring about their situation with commands. Gifts
 * are then looked for where they arrive, either in the client's bag or in the mailbox held by the
 * server.
 */
using Orvane.Formats;
using Orvane.Practice;

namespace Orvane.Tests;

/// <summary>What not everybody is offered or given: it depends on company, on room in the bag, on job, gender and home.</summary>
public sealed class GiftJourneys() : FieldJourney(isSaved: true, hasEvents: true)
{
    const int Doors = 1303, King = 2011, ThirteenthDoor = 130, Warlord = 100733, HarvestPass = 20, Welcomes = 910002;
    const int Shield = 22000, StrawHat = 20010, FeatherCap = 20015, Signet = 25102, Ribbon = 25103, Token = 25107;

    /// <summary>
    /// Read from the server, so it covers items the client has not fetched yet. The list is built
    /// inside the call, while the player is at hand.
    /// </summary>
    List<TItem> Mailed => Server.With("Ann", player => player.State<Mailbox>().Mails.SelectMany(mail => mail.items).ToList());

    /// <summary>
    /// Needs exactly one held quest with an accept group and throws on none or several. A quest
    /// without data does not count, as a comparison with null is false.
    /// </summary>
    static string Parcel => QuestRule.GetName(Me.GetQuestDic().Values.Single(held => QuestRule.GetData(held)?.acceptGroupID > 0).data_id);

    [Fact]
    public void AnErrandNeedsCompanyAndAParcelRoomInTheBag()
    {
        Enter();
        Command("//level 5");
        Command("//job warrior");
        Command("//story 6");
        string parcel = Parcel;
        OpenRounds();
        Assert.Equal((true, false), (Sees(parcel), Sees("Back to Back")));

        Press(Key.Escape);
        Press(Key.X);
        Pass(0.5);
        Click("Party");
        Click("Create");
        WaitFor("New party");
        Pass(0.5);
        Click("Create");
        WaitUntil(() => Me.HasParty());
        Press(Key.Escape);
        // Fills the bag, so the parcel must drop out of the offers, while the new party brings in
        // the quest that needs company.
        Command($"//item {Shield} 34");
        OpenRounds();
        SavePicture("company");
        Assert.Equal((false, true), (Sees(parcel), Sees("Back to Back")));
    }

    [Theory]
    [InlineData(true, FeatherCap, Signet)]
    [InlineData(false, StrawHat, Ribbon)]
    public void GiftsSuitWhoReceivesThem(bool isMale, int hat, int jewel)
    {
        Enter(player => player.@public!.gender = isMale);
        Command($"//go {Doors} 19 14");
        WaitForField();
        Command($"//quest {ThirteenthDoor}");
        // Given twice: the first starts the quest, the second completes its objective, so that the
        // King can end it and hand over the jewel.
        Command($"//quest {ThirteenthDoor}");
        Pass(1);
        Click(Scene.WorldCamera.WorldToScreen(Scene.GetNPCByDataID(King)!.gs_bounds.Center));
        Pass(2);
        SavePicture("king");
        Click("Go on");
        WaitUntil(() => Me.CountItems(ItemIDs.GAME_BAG, jewel) == 1);

        Popup_Events.Show(eventID: Welcomes);
        Pass(1);
        SavePicture(isMale ? "him" : "her");
        Command("//clock day");
        Command("//clock day");
        // The jewel came into the bag, but the hat comes by mail after the clock has moved on two
        // days. Just one that suits the player may arrive.
        Assert.Single(Mailed, item => item.data_id == hat);
    }

    [Fact]
    public void TheWarlordOfTheValeBringsTheGuardiansToken()
    {
        Enter();
        Command($"//spawn {Warlord}");
        Command("//kill");
        Popup_Collection.Show().Initialize(Popup_Collection.Tab.EXPLORATION);
        Click("Guardians' Lands");
        Click("Starfall Vale");
        for (int claimed = 0; claimed < 3; claimed++)
        {
            Click("Claim");
            Pass(3);
        }
        SavePicture("lands");
        Assert.True(Sees("Guardians' Lands (2/2)"));
        Assert.Single(Mailed, item => item.data_id == Token);
    }

    [Fact]
    public void AMissionLeadsToWhereItIsDone()
    {
        Enter();
        Command("//level 5");
        Command("//item 910101 880");
        Popup_Events.Show(eventID: HarvestPass);
        Click("Quest book");
        Pass(1);
        var mission = WaitFor("Many Hands");
        SavePicture("missions");
        // Several rows have a button with this text, so the one nearest in height is taken: for a
        // mission at 300, a button at 305 wins over one at 250.
        Click(ScreenReader.Read(Stage).Where(seen => seen.Text == "Go there").MinBy(seen => Math.Abs(seen.At.Y - mission.At.Y))!.At);
        WaitFor("Found a clan");
    }

    /// <summary>And closes the events, which open by themselves.</summary>
    void Enter(Action<TPlayer>? edit = null)
    {
        // The popup must have appeared before everything is hidden, or it could open later and
        // cover the test.
        EnterWorld(edit: edit);
        WaitFor("Day 28");
        Shell.HideAllPopups(forced: true);
        Pass(1);
    }

    void OpenRounds()
    {
        Pass(1);
        Press(Key.J);
        Click("Rounds");
        Pass(0.5);
    }
}
