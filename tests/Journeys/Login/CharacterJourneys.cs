/*
 * Walks through the creation screen, the character list and the change of name, with the practice
 * server set up to refuse, delay or ignore what a test needs. OpenCreation reaches the form by way
 * of the list, and OpenListWithTobin puts a character on the server before the list is opened. A
 * name goes through two steps, the check and then Create with its last question, and several tests
 * interfere between the two.
 */
namespace Orvane.Tests;

/// <summary>Making, naming, deleting and keeping characters.</summary>
public class CharacterJourneys : Journey
{
    /// <summary>
    /// The last name differs from the taken one only in its capital, so names are compared without
    /// regard to case. U+0378 is a code point to which Unicode assigns no letter.
    /// </summary>
    [Theory]
    [InlineData("   ", "Type a name first.")]
    [InlineData("Ann Lee", "Use only A to Z, digits and Hangul")]
    [InlineData("Ann\u0378", "a letter that cannot be shown")]
    [InlineData("Admin", "a word or sign that is not allowed")]
    [InlineData("tobin", "Somebody has that name already.")]
    public void ARefusedNameSaysWhatToChange(string name, string words)
    {
        Server.AddCharacter("somebody else", "Tobin");
        OpenCreation();

        Type(name);
        Click("Check name");

        WaitFor(words);
        // Some refusals come in a window of their own and some stand beside the field, so there
        // may be nothing to close.
        if (Sees("OK"))
            Click("OK");
        Click("Create");
        // Long enough for a last question to appear by mistake, and for the words to vanish if
        // they did not last.
        Pass(4);
        Assert.True(Sees(words) && !Sees("Ready to set out?"));
    }

    [Fact]
    public void TheFigureFillsTheCardOfTheLastQuestion()
    {
        OpenCreation();
        Type("Ann");
        Click("Check name");
        Click("OK");
        Click("Create");
        WaitFor("Ready to set out?");
        Frames(2);
        Assert.Equal(3, Shell.GetPopup<Popup_CharacterAlert>()!.Object.Find("stand")!.LocalScale.X);
    }

    [Fact]
    public void OnlyTheNameThatWasCheckedCanBeCreated()
    {
        OpenCreation();
        Type("Ann");
        // The answer about Ann comes after a second, when the field already says Anne. It must not
        // count for the new name, and the two seconds below make sure that it has arrived.
        Server.Switches.Delay = 1;
        Press(Key.Enter);
        Stage.FindAll<InputField>().Single().Text = "Anne";
        Pass(2);

        Click("Create");

        Assert.False(Sees("That name is free.") || Sees("Ready to set out?"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhatIsChosenIsWhatIsMade(bool isPortrait)
    {
        Signup? signup = null;
        // Keeps the latest Signup and passes over other records, for which the cast gives null.
        Server.Received += record => signup = record as Signup ?? signup;
        if (isPortrait)
            TurnWindow();
        OpenCreation();
        Click("[undo]");

        Click("Female");
        Choose("Looks", "Face", 2);
        Choose("Hair", "Hair", 3);
        SavePicture(isPortrait ? "hair-portrait" : "hair-landscape");
        Choose("Home", "Home", 1);
        Choose("Sign", "Sign", 3);
        Click("Your name");
        Type(" Marenella ");
        Click("Check name");
        Click("OK");
        Pass(1);
        SavePicture(isPortrait ? "portrait" : "landscape");
        Click("Create");
        // The summary in the question has to name the choices made by position in the rows.
        Assert.True(Sees("Brackmoor") && Sees("Black Turtle"));
        Click("Create");

        WaitUntil(() => signup != null);
        // The name loses its outer spaces and its ninth letter, which leaves eight. Positions
        // count from 0, so home 1 becomes ID 2 and sign 3 becomes ID 4, while face 2 and hair 3
        // give 603 and 504. Female is sent as false.
        Assert.Equal(
            ("Marenell", false, 603, 504, 2, 4),
            (signup!.name, signup.gender, signup.headID, signup.hairID, signup.hometownID, signup.zodiacID));

        void Choose(string tab, string title, int index)
        {
            // Upright, the rows are spread over tabs, and the right one has to be open before its
            // row can be found and pressed.
            if (isPortrait)
                Click(tab);
            var row = Stage.FindAll<ChoiceRow>().Single(row => row.Title == title);
            Click(row.Object.GetAllInChildren<Toggle>()[index].Rect.World.Center);
        }
    }

    [Fact]
    public void ANameTakenAtTheLastMomentLeavesTheScreenOpen()
    {
        OpenCreation();
        Type("Ann");
        Click("Check name");
        Click("OK");
        Click("Create");
        // The name was free when it was checked, and the question is already open. Only the server
        // can notice the clash now, on the second Create.
        Server.AddCharacter("somebody faster", "Ann");

        Click("Create");

        WaitFor("Somebody has that name already.");
        Click("OK");
        Click("Your name");
        Type("Ann");
        // The earlier answer for the same name must not be remembered, since it is no longer true.
        Assert.False(Sees("That name is free."));
    }

    [Fact]
    public void WhatTheServerLeavesUnansweredCanBeTriedAgain()
    {
        OpenCreation();
        Type("Ann");

        FailOnceThenSucceed<CheckNameDuplicate>("Check name");
        Click("OK");
        // Two presses, because the request goes out from the question and not from the form.
        FailOnceThenSucceed<Signup>("Create", "Create");

        WaitForWorld();

        void FailOnceThenSucceed<TRequest>(params string[] buttons) where TRequest : ProtoBuf.IExtensible
        {
            Server.Switches.Ignore<TRequest>();
            Array.ForEach(buttons, Click);
            // The client gives up after ReplySeconds, so the wait has to be a little longer.
            WaitFor("The server does not answer.", Client.ReplySeconds + 1);
            // Lifts what Ignore has set, so that the same presses are answered this time.
            Server.Switches.Refusals.Clear();
            Click("OK");
            Array.ForEach(buttons, Click);
        }
    }

    [Theory]
    [InlineData(StatusCode.EXISTS_CLAN, "Leave your clan")]
    [InlineData(StatusCode.EXISTS_FRIEND, "Empty the friend list")]
    [InlineData(StatusCode.EXISTS_MARRIAGE_PARTNER, "A married character")]
    [InlineData(null, "The server does not answer.")]
    public void ADeletionThatFailsSaysWhyAndKeepsTheCharacter(int? status, string words)
    {
        // Level 40 is the lowest at which the client lets a deletion go ahead, so the refusal
        // comes from the server.
        OpenListWithTobin(level: 40);
        // A status is sent back as a refusal; null leaves the request unanswered.
        Server.Switches.Refusals[Packet.Type.DeleteAccount] = status;

        Array.ForEach(["Manage", "Delete", "Go on", "Delete"], Click);

        WaitFor(words, Client.ReplySeconds + 1);
        WaitFor("Tobin");
        Assert.False(Sees("Deleted in"));
    }

    /// <summary>
    /// The two levels lie on either side of the limit: 39 is turned away with the reason, and 40
    /// may go on.
    /// </summary>
    [Theory]
    [InlineData(39, false)]
    [InlineData(40, true)]
    public void OnlyAGrownCharacterCanBeDeletedAndThatCanBeTakenBack(int level, bool isAllowed)
    {
        OpenListWithTobin(level);
        Click("Manage");
        Click("Delete");
        Assert.Equal((isAllowed, !isAllowed), (Sees("Go on"), Sees("from level 40")));
        if (!isAllowed)
            return;
        Click("Go on");
        WaitFor("Do you really want to delete Tobin?");
        Click("Delete");
        WaitFor("Deleted in");

        Click("Cancel");
        // A character that waits for its deletion cannot be played. Play returns after Keep has
        // been pressed twice.
        Assert.False(Sees("Play"));
        Click("Keep");
        Click("Keep");

        WaitFor("Play");
    }

    [Fact]
    public void AListLeftAloneClosesWithItsQuestion()
    {
        OpenListWithTobin(level: 40);
        Click("Manage");
        Click("Delete");
        Click("Go on");

        // One second more than the minute that the list allows.
        WaitFor("No character was chosen for a minute", 61);

        Click("OK");
        Assert.True(Sees("Start") && !Sees("Tobin") && !WorldClient.Get().Connected);
    }

    [Fact]
    public void MakingACharacterMayTakeAsLongAsItLikes()
    {
        OpenCreation();

        // Longer than the minute after which the list closes, a limit that must not apply here.
        Pass(70);

        Assert.True(Sees("Check name") && WorldClient.Get().Connected);
    }

    [Fact]
    public void ADeedGivesANewNameOnceThatIsChecked()
    {
        const int Deed = 800021;
        EnterWorld("Ann", record => record.gameBag!.items.Add(new TItem { id = 9000, data_id = Deed, count = 1 }));
        Shell.ShowPopup<Popup_ChangeName>().Initialize(ResourceManager.Get().GetItemByID(Deed));
        // Her own present name counts as taken too.
        Type("Ann");
        Click("Check name");
        WaitFor("Somebody has that name already.");

        // Closing the notice may have cost the field its focus. The letter typed next is added to
        // what is there and makes Anne.
        Click(Stage.FindAll<InputField>().Single(field => field.IsActive).Rect.World.Center);
        Type("e");
        Click("Rename");
        // Rename without a check of the new name must have changed nothing on the server.
        Assert.Equal(["Ann"], Server.PlayersOnline);
        Click("Check name");
        WaitFor("That name is free.");
        Click("Rename");

        WaitUntilGone("A new name");
        Assert.Equal(("Anne", "Anne"), (Server.PlayersOnline.Single(), MyPlayer.Get()!.gs_name));
    }

    void OpenCreation()
    {
        OpenCharacterList();
        Click("New character");
        WaitFor("Your name");
    }

    void OpenListWithTobin(int level)
    {
        PassLogos();
        // The list shows what the server holds when it is opened, so Tobin has to exist before
        // that.
        Server.AddCharacter(Account, "Tobin", record => record.@public!.level = level);
        OpenCharacterList();
    }
}
