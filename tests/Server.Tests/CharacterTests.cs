/*
 * Follows a character from its signup through renaming and a second login to its deletion. Most
 * tests add characters straight to the server and then speak as a client of the account, so that
 * only the request in question is judged. Every refusal is checked by its status, and where it
 * matters also by the names that the account still has.
 */
namespace Orvane.Tests;

public sealed class CharacterTests : ServerTest
{
    /// <summary>What no creation screen would send.</summary>
    static readonly Dictionary<string, Action<Signup>> lies = new()
    {
        ["a taken slot"] = signup => signup.slot = 0,
        ["a locked slot"] = signup => signup.slot = 3,
        ["a head for hair"] = signup => signup.hairID = signup.headID,
        ["no such town"] = signup => signup.hometownID = 9,
        ["no such sign"] = signup => signup.zodiacID = 6,
    };

    /// <summary>
    /// The cases are passed by key, since a string shows up readably as a test's argument and a
    /// delegate does not.
    /// </summary>
    public static TheoryData<string> Lies => [.. lies.Keys];

    /// <summary>
    /// The limit is eight characters, not bytes: eight Korean syllables pass and the nine letters
    /// of "Ninechars" do not. "aDA" meets Ada because case is ignored.
    /// </summary>
    [Theory]
    [InlineData("Bea2", StatusCode.SUCCESS)]
    [InlineData("가나다라마바사아", StatusCode.SUCCESS)]
    [InlineData("aDA", StatusCode.ALREADY_EXIST_NAME)]
    [InlineData("Ninechars", StatusCode.NAME_TOO_LONG)]
    [InlineData("", StatusCode.NAME_CONTAINS_BAD_CHARACTER)]
    [InlineData("<b>A", StatusCode.NAME_CONTAINS_BAD_CHARACTER)]
    [InlineData("Admin1", StatusCode.NAME_CONTAINS_WRONG_CHARACTER)]
    public void ANameIsJudgedAlikeWhenItIsCheckedAndWhenItIsUsed(string name, int status)
    {
        Server.AddCharacter("other", "Ada");
        var client = Connect("7");

        // The check comes first, as a successful signup would take the name itself.
        Assert.Equal(status, client.Request<IHasStatus>(new CheckNameDuplicate { name = name }).status);
        Assert.Equal(status, client.Request<IHasStatus>(client.NewSignup(name)).status);
    }

    [Theory, MemberData(nameof(Lies))]
    public void OnlyWhatTheCreationScreenOffersCanBeMade(string lie)
    {
        Server.AddCharacter("7", "Ada");
        var client = Connect("7");
        var signup = client.NewSignup("Bea", slot: 1);
        lies[lie](signup);

        Assert.Equal(StatusCode.BAD_REQUEST, client.Request<IHasStatus>(signup).status);
        Assert.Equal(["Ada"], NamesOf("7"));
    }

    [Fact]
    public void ADeletedCharacterWaitsThreeDaysForItsRecoveryAndThenFreesItsName()
    {
        Server.AddCharacter("7", "Ada", record => record.@public!.level = 40);
        Server.AddCharacter("7", "Bea");
        var client = Connect("7");
        int Delete(int slot) => client.Request<IHasStatus>(new DeleteAccount { snsID = "7", slot = slot }).status;

        // The calls run from left to right: Bea's level is too low, then Ada goes at level 40.
        Assert.Equal((StatusCode.LOW_LEVEL, 0), (Delete(1), Delete(0)));
        Assert.Equal(StatusCode.BAD_REQUEST, client.LogIn().status);
        Assert.Equal(0, client.Request<IHasStatus>(new CancelDeleteAccount { snsID = "7" }).status);
        Assert.Equal((0, StatusCode.ALREADY_USING), (client.LogIn().status, Delete(0)));

        client.Request<IHasStatus>(new Logout());
        Assert.Equal(0, Delete(0));
        // One hour short of the 72 that make three days, so the name must still be there; the next
        // hour removes it.
        Pass(71 * 3600, step: 71 * 3600);
        Assert.Equal(["Ada", "Bea"], NamesOf("7"));
        Pass(3600, step: 3600);
        Assert.Equal(["Bea"], NamesOf("7"));
        Assert.Equal(0, Connect("8").Request<IHasStatus>(new CheckNameDuplicate { name = "Ada" }).status);
    }

    [Fact]
    public void ANewNameIsInTheOthersListOfPlayersNearby()
    {
        var ada = Enter("Ada");
        var witness = Enter("Bea");
        Server.Command("Ada", "//item 800021");

        Assert.Equal(0, ada.Request<IHasStatus>(new ChangeName { name = "Cai" }).status);

        Assert.Equal("Cai", witness.Take<RoomPlayerUpdated>().player!.@public!.name);
    }

    [Fact]
    public void ASecondLoginThrowsTheFirstOutAndSaysWhy()
    {
        var first = Enter("Ada");
        var witness = Enter("Bea");

        Assert.Equal(0, Connect("Ada").LogIn().status);

        first.Take<DisconnectedByOtherDevice>();
        Assert.False(first.IsConnected);
        Assert.Equal(["Ada", "Bea"], Server.PlayersOnline.Order());
        // Bea still sees the same unit, so the change of device does not take Ada off the field.
        Assert.Contains(first.Me!.id, witness.Units.Keys);
    }
}
