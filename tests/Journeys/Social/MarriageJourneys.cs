/*
 * Plays proposals and weddings, with a bot as partner and with a second client that answers by
 * packets. The path is the same in both: a ring is used or sent, the engagement is confirmed, the
 * priestess opens a wedding room, the celebrant takes the vows, and the couple returns to the
 * temple. TalkTo, CallOn and Propose carry the repeated steps, and WaitUntilBeside checks that the
 * horn brings Ann to her partner. A wedding can't begin before the engagement, so the order of the
 * steps matters.
 */
using Orvane.Practice;

namespace Orvane.Tests;

public sealed class MarriageJourneys : SocialJourney
{
    const int Ring = 25105, Horn = 907003, SunTemple = 1202, Priestess = 206, Celebrant = 2071;

    [Fact]
    public void OnePlayerAloneProposesToABotMarriesAndWalksToIt()
    {
        Arrive();
        Command($"//item {Ring}");
        Use(Ring);
        Submit("tobin");
        WaitFor("The answer was no");
        Choose("OK");

        Befriend("Yara");
        WaitFor("Yara is your friend now");
        CloseAll();
        // No second ring is ordered, so the refusal must have left the first in the bag.
        Use(Ring);
        Submit("Yara");
        Notice("Engaged!");
        Press(Key.Enter);
        WaitUntilGone("Engaged!", 1);
        Assert.NotNull(Me.GetEquippedCoupleRing());

        TalkTo(Priestess, SunTemple);
        Choose("Go on");
        Choose("Everybody is welcome");
        // The wedding has its own room, and the celebrant can be called once Ann is in it and her
        // partner has appeared.
        WaitUntil(() => Room.mode == Room.Mode.TRADITIONAL_WEDDING && Scene.GetUnitByPlayerID(IdOf("Yara")) != null, 10);
        Pass(3);
        CallOn(Celebrant);
        Choose("We are ready");
        Choose("I will");
        WaitFor("are married!", 10);
        SavePicture("wedding");
        WaitUntil(() => Room.troom.mapID == SunTemple, 40);

        Restart();
        Press(Key.C);
        Choose("Marriage");
        WaitFor("Where you go, I go");
        ClickPart<Popup_PlayerInfo>("btEditMessage_Mine");
        Submit("Always");
        WaitUntil(() => Me.gs_tMarriage!.message_player == "Always");
        CloseAll();

        Press(Key.X);
        Choose("Mail");
        Choose("Take all");
        CloseAll();
        // The horn comes from the mail just taken, and Use waits until it is in the bag.
        Use(Horn);
        WaitUntilBeside("Yara");
    }

    [Fact]
    public void AnotherClientProposesAndThePartnersFindEachOtherAcrossMaps()
    {
        Arrive();
        using var bram = ScriptedClient.Enter(Server, "Bram");
        Propose(bram);
        // Closing the question counts as a refusal, which Bram must be told.
        Press(Key.Escape);
        WaitUntilGone("holds out a ring");
        Assert.False(bram.Take<ReplyPropose.Result>().propose_result);

        Pass(60);
        Propose(bram);
        Choose("Accept");
        Notice("Engaged!");
        Press(Key.Space);
        WaitUntilGone("Engaged!", 1);
        Assert.True(bram.Take<ReplyPropose.Result>().propose_result);

        TalkTo(Priestess, SunTemple);
        Choose("Go on");
        Choose("Everybody is welcome");
        // The alert sent to Bram carries the number of the wedding room as its first argument, and
        // he joins by it.
        bram.Send(new RequestJoinRoom { id = long.Parse(bram.Take<Alert>().args[0]) });
        WaitUntil(() => Room.mode == Room.Mode.TRADITIONAL_WEDDING && Scene.GetUnitByPlayerID(IdOf("Bram")) != null, 10);
        Pass(3);
        CallOn(Celebrant);
        Choose("We are ready");
        Choose("I will");
        var vow = bram.Take<GotNPCCommand>().commands.Single();
        Assert.Contains("with Ann", vow.text);
        // The reply repeats the type of the question, and result 1 is Bram's consent.
        bram.Send(new NPCCommandReply { type = vow.type, result = 1 });
        WaitFor("are married!", 10);
        WaitUntil(() => Room.troom.mapID == SunTemple, 40);

        Server.Teleport("Bram", Village);
        bram.WaitUntil(() => bram.Land?.ID == Village, "the village");
        Command($"//item {Horn}");
        Pass(3);
        Use(Horn);
        WaitUntil(() => Room.troom.mapID == Village);
        // Bram moves on after Ann has reached his map. She gets no further input, so her character
        // must follow to the next map by itself.
        Server.Teleport("Bram", Meadow);
        bram.WaitUntil(() => bram.Land?.ID == Meadow, "the meadow");
        WaitUntilBeside("Bram");
    }

    [Fact]
    public void AProposalThatIsLeftAloneIsRefusedOnce()
    {
        Arrive();
        Command("//suitor");
        WaitFor("holds out a ring");

        WaitUntilGone("holds out a ring", 21);

        // Time for a second refusal to show itself, as exactly one is expected.
        Pass(5);
        Assert.Equal([false], Received.OfType<ReplyPropose>().Select(answer => answer.isAgree));
    }

    [Fact]
    public void TheTemplesBoardLeadsToAPrivateWeddingOnlyWithItsPassword()
    {
        Arrive();
        // The command's answer ends with the password, so its last four characters are taken.
        string password = Server.Command("Ann", "//weddings")[^4..];
        Server.Teleport("Ann", SunTemple, WorldData.Packaged.LandOf(SunTemple)!.SpotAt("@WEDDING") - new Vector2(64, 0));
        Pass(3);
        Hold(Key.Right, 0.6);
        var row = WaitFor("Private").At;
        Pass(0.5);
        // Other weddings may have the same button, so only its column is used and the height comes
        // from the private row: a row at 300 gives a click at 312.
        var attend = WaitFor("Attend").At with { Y = row.Y + 12 };

        Click(attend);
        Pass(0.4);
        Submit("guess");
        WaitFor("password is wrong");
        Click(attend);
        Pass(0.4);
        Submit(password);
        WaitFor("Golden Garden", 10);
        Pass(4);
        Hold(Key.Up, 2);
        WaitFor("The Bride");
        SavePicture("guest");

        Press(Key.M);
        Choose("Leave");
        WaitUntil(() => Room.troom.mapID == SunTemple);
    }

    void Propose(ScriptedClient suitor)
    {
        Server.Command("Bram", $"//item {Ring}");
        // The packet wants the id of this one ring, not the number of its kind.
        long ring = Server.With("Bram", bram => bram.Record.gameBag!.items.First(item => item.data_id == Ring).id);
        suitor.Send(new SendPropose { name = "Ann", couple_ring_tid = ring });
        Notice("Bram holds out a ring");
    }

    void TalkTo(int personID, int mapID)
    {
        Command("//heal");
        Server.Teleport("Ann", mapID);
        Pass(4);
        CallOn(personID);
        Choose("Go on");
    }

    void CallOn(int personID)
    {
        var person = Scene.unitList.Single(unit => unit.gs_resUnit?.id == personID);
        Click(Scene.WorldCamera.WorldToScreen(person.gs_bounds.Center));
        // Compares the first 20 characters of the greeting, which must be at least that long, to
        // be sure that the right person answered.
        WaitFor(person.gs_resUnit!.sayKeys[0].L()[..20]);
    }

    void WaitUntilBeside(string name)
    {
        long id = IdOf(name);
        WaitUntil(
            () => Scene.GetUnitByPlayerID(id) is { } partner && Vector2.Distance(partner.gs_position, Ann.gs_position) < 40, 60);
    }
}
