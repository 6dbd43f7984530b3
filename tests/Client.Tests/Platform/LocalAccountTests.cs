/*
 * Checks how accounts are kept on disk, in a temporary folder that is deleted after the test.
 * `Open` builds a service over that one folder, so opening a name a second time plays a later run
 * of the game. A service gives its answers only when the stage steps, so `LogIn` asks, steps once
 * and only then returns the user.
 */
namespace Orvane.Tests;

public class LocalAccountTests : StageTest
{
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("orvane-accounts");

    public override void Dispose()
    {
        folder.Delete(recursive: true);
        base.Dispose();
    }

    [Fact]
    public void AnAccountOutlivesLogoutsAndRunsButNotItsLeaving()
    {
        var service = Open("ann");
        var first = LogIn(service)!;
        service.Logout(null);
        Assert.Equal(VPLoginType.NotLoggedIn, Open("ann").GetLoginType());

        var again = LogIn(service = Open("ann"))!;
        Assert.Equal((first.vpsn, VPLoginType.VPLoginTypeVKCom), (again.vpsn, Open("ann").GetLoginType()));
        Assert.NotEqual(first.vpToken, again.vpToken);
        var stored = folder.GetFiles("*", SearchOption.AllDirectories).Select(file => File.ReadAllText(file.FullName));
        // The printed user and the text of each stored file are joined, so a token that shows up
        // in either of them fails the test.
        Assert.DoesNotContain(again.vpToken, again + string.Concat(stored));
        Assert.NotEqual(first.vpsn, LogIn(Open("bob"))!.vpsn);

        service.UnregisterVarkelMembership(null);
        Assert.NotEqual(first.vpsn, LogIn(Open("ann"))!.vpsn);
    }

    [Fact]
    public void AnAccountThatCannotBeStoredIsNotHandedOut()
    {
        // A plain file takes the name `accounts`, so no directory can be made there and storing
        // fails for guests and members alike.
        File.WriteAllText(Path.Combine(folder.FullName, "accounts"), "in the way");

        var guest = Open("bob");
        guest.LoginAsGuest(null);

        Assert.Equal(VPLoginType.NotLoggedIn, guest.GetLoginType());
        Assert.Null(LogIn(Open("ann")));
        Assert.NotEmpty(TakeErrors());
    }

    [Theory]
    [InlineData("")]
    [InlineData("../world")]
    public void ANameIsNeverAPath(string name) => Assert.Throws<ArgumentException>(() => Open(name));

    [Fact]
    public void AnswersComeAfterTheCallInOrderAndOneThatFailsLosesNoOther()
    {
        var service = Open("ann");
        var received = new List<string>();
        // This `Logout` is asked for while answers are being given, so its own answer queues
        // behind that of `GetUserInfo`, yet still arrives within the same step.
        service.EnterKivo(_ => service.Logout(_ => received.Add("asked meanwhile")));
        service.Login(_ => throw new InvalidOperationException());
        service.GetUserInfo(_ => received.Add("user"));
        Assert.Empty(received);

        Stage.Step();

        Assert.Equal(["user", "asked meanwhile"], received);
        Assert.Single(TakeErrors());
    }

    LocalAccountService Open(string name) => LocalAccountService.Open(folder.FullName, name);

    VKPKivoUserInfo? LogIn(Kivo service)
    {
        VKPKivoUserInfo? user = null;
        service.Login(_ => service.GetUserInfo(info => user = info.result));
        Stage.Step();
        return user;
    }
}
