/*
 * Damages the saved files of an account or a world and checks that the next start recovers what it
 * can and tells the player. PathOf finds a file in the data folder, and Cut takes bytes off its
 * end.
 */
namespace Orvane.Tests;

public sealed class DamagedSaveJourneys() : Journey(hasMonsters: false, isSaved: true)
{
    /// <summary>
    /// Two missing bytes can be made good without the spare. An account cut to nothing needs the
    /// spare, or a new one takes its place without Ann.
    /// </summary>
    [Theory]
    [InlineData(2, false, "Your account was recovered", true)]
    [InlineData(int.MaxValue, true, "Your account was recovered", true)]
    [InlineData(int.MaxValue, false, "you have a new account", false)]
    public void ADamagedAccountIsRecoveredIfItCanBeAndThePlayerIsTold(int cut, bool hasSpare, string told, bool findsAnn)
    {
        EnterWorld();
        EndProgram();
        Cut("accounts/player.json", cut);
        if (!hasSpare)
            File.Delete(PathOf("accounts/player.json.spare"));

        PassLogos();
        Click("Start");
        WaitFor(told);
        Pass(2);
        Assert.False(Sees(PracticeServer.GroupName), "The server list covers the warning.");
        Click("OK");
        Click(PracticeServer.GroupName);
        WaitFor("Your characters");

        Assert.Equal(findsAnn, Sees("Ann"));
        // Exactly one damaged file is kept under another name.
        Assert.Single(DataFolder.GetFiles("*.damaged-*", SearchOption.AllDirectories));
    }

    [Fact]
    public void WithTheWorldAndItsReserveDamagedThePlayerIsToldAndFindsWhatWasLeft()
    {
        EnterWorld();
        // The server has to stop first, or it might write over the damage.
        Server.Dispose();
        Cut("world.json", 9);
        Cut("world.json.old", int.MaxValue);
        EndProgram();

        OpenCharacterList();
        WaitFor("All that could be read was recovered");
        Pass(0.5);
        SavePicture("told");
        Click("OK");

        PlayAs("Ann");
        WaitForWorld();
    }

    string PathOf(string file) => Path.Combine(DataFolder.FullName, file);

    void Cut(string file, int bytes) => File.WriteAllBytes(PathOf(file), [.. File.ReadAllBytes(PathOf(file)).SkipLast(bytes)]);
}
