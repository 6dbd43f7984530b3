namespace Orvane.Tests;

public sealed class SavingTests : ServerTest
{
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("orvane-saves");

    public SavingTests() => Replace(Saving("world.json"));

    public override void Dispose()
    {
        base.Dispose();
        folder.Delete(recursive: true);
    }

    [Fact]
    public void ACrashLosesNoMoreThanTheLastSeconds()
    {
        var ada = Enter("Ada");
        Walk(ada, "@WARP_1101");
        Pass(AccountStore.SaveInterval + 0.1);

        // What lies on the disk now, with a draft that the crash cut short.
        File.Copy(PathOf("world.json"), PathOf("crashed.json"));
        File.WriteAllText(PathOf("crashed.json.new"), "{\"LastID\":");
        Replace(Saving("crashed.json"));

        var again = Connect("Ada");
        again.LogIn();
        Assert.Equal((ada.Me!.id, ada.Position), (again.Me!.id, again.Position));
        Assert.True(Enter("Bea").Me!.id > ada.Me.id);
    }

    [Fact]
    public void ACrowdComesBackToASavedWorld()
    {
        new Crowd(Server, 2).Dispose();
        Server.Dispose();
        Replace(Saving("world.json"));

        using var again = new Crowd(Server, 3);
        Assert.Equal(["Walk1", "Walk2", "Walk3"], Server.PlayersOnline.Order());
    }

    [Theory]
    [InlineData("")]
    [InlineData("{}")]
    [InlineData("""{"LastID":9,"Accounts":{"7":{"ID":"7","Slots":[{"Record":"/////w=="}]}}}""")]
    public void ADamagedFileIsPutAsideAndTheOneBeforeItServes(string damage)
    {
        Server.AddCharacter("7", "Ada");
        Pass(3);
        Server.AddCharacter("7", "Bea");
        Server.Dispose();
        File.WriteAllText(PathOf("world.json"), damage);

        Replace(Saving("world.json"));

        Assert.Equal(["Ada"], NamesOf("7"));
        Assert.Equal(damage, File.ReadAllText(folder.GetFiles("*.damaged-*").Single().FullName));
    }

    [Fact]
    public void ADiskThatRefusesIsReportedOnceAndTriedAgain()
    {
        Directory.CreateDirectory(PathOf("world.json.new"));
        Server.AddCharacter("7", "Ada");
        Pass(7);
        Assert.Single(Logged, line => line.StartsWith("Could not save"));

        Directory.Delete(PathOf("world.json.new"));
        Pass(3);
        Assert.Contains("\"7\"", File.ReadAllText(PathOf("world.json")));
    }

    [Fact]
    public void ASecondProgramJoinsTheFirstOnesWorldAndTakesItOver()
    {
        using var first = new SharedServer(Saving("shared.json"));
        using var second = new SharedServer(Saving("shared.json"));
        Assert.Equal((first.Addresses, null), (second.Addresses, second.Hosted));
        first.Hosted!.AddCharacter("7", "Ada");

        first.Dispose();

        Assert.True(SpinWait.SpinUntil(() => second.Hosted is not null, PracticeServer.WaitLimit));
        Assert.Equal(first.Addresses, second.Hosted!.Addresses);
        Assert.Equal(0, new ScriptedClient(second.Hosted, "7").LogIn().status);
    }

    string PathOf(string file) => Path.Combine(folder.FullName, file);

    ServerOptions Saving(string file) => Options with { SaveFile = PathOf(file) };
}
