/*
 * Provokes one fault per test and checks both what is logged and what the player sees. Each test
 * names the error to ExpectError before it brings the fault about, then waits for the text on the
 * screen.
 */
namespace Orvane.Tests;

/// <summary>What must not pass unnoticed. Each of these fails if its error is not logged.</summary>
public sealed class FaultJourneys : Journey
{
    const string Failure = "That did not work.";

    [Fact]
    public void AHandlerThatThrowsIsNamedAndItsRequestRefused()
    {
        ExpectError("The handler of ChangeName failed: System.NullReferenceException");
        TPlayer record = null!;
        EnterWorld(edit: character => record = character);
        var bag = record.gameBag;
        // Without its bag the record makes the handler run into a null; the bag goes back once the
        // refusal shows.
        record.gameBag = null;

        Shell.Ask(new ChangeName { name = "Bea" });

        WaitFor(Failure);
        record.gameBag = bag;
        // The failed request must not cost Ann her connection.
        Assert.Equal(["Ann"], Server.PlayersOnline);
    }

    [Fact]
    public void ARequestWithoutAHandlerIsNamedAndRefused()
    {
        ExpectError("There is no handler for Stress_Warp.");
        EnterWorld();

        Shell.Ask(new Stress_Warp());

        WaitFor(Failure);
    }

    [Fact]
    public void AMissingTextIsNamed()
    {
        ExpectError("There is no text \"-9999\".");
        Server.Switches.Refuse<GetAccounts>(-9999);

        ChooseServer();

        // A code without a text is shown as the bare number.
        WaitFor("-9999");
    }
}
