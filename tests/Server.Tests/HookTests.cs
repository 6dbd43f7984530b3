/*
 * Tests that hooks, timers, held-back sends, the chat connection and bots act in the right order
 * and number. The static methods at the end are hooks found through their attributes once Join has
 * added this assembly; they write through Note into the server's Diary, and the tests compare
 * Lines with the expected sequence. The diary belongs to one server and records only after IsKept
 * is set, so a test that replaces the server must set it again.
 */
using System.Runtime.CompilerServices;

namespace Orvane.Tests;

/// <summary>The hooks below join those of every server in this test run, and act only where a test has begun a diary.</summary>
public sealed class HookTests : ServerTest
{
    public HookTests() => Server.Transient<Diary>().IsKept = true;

    List<string> Lines => Server.Transient<Diary>();

    [Fact]
    public void LoginAndLogoutReachEveryHookThoughOneFails()
    {
        var ada = Enter("Clumsy");
        ada.Dispose();
        Pass(0.1);

        Assert.Equal(["created Clumsy", "login Clumsy", "logout Clumsy"], Lines);
        // Stumble threw for this name, yet the login line was written; taking the fault also keeps
        // Dispose from failing the test.
        Assert.StartsWith("HookTests.Stumble", Assert.Single(TakeFaults()));
    }

    [Fact]
    public void TimersRunInOrderOnceAndAFaultSkipsNothing()
    {
        var ada = Enter("Ada");
        Lines.Clear();
        Server.Timers.After(2, () => Lines.Add("second"));
        Server.Timers.Every(1, () => throw new InvalidOperationException());
        Server.Timers.After(1, () => Lines.Add("first"));
        Server.Timers.After(1, () => Lines.Add("cancelled")).Cancel();
        // Due at 2.5 and 5 seconds of the first six; beats at 7.5 and 10 would fall after the
        // logout and must not come, as the timer belongs to the player.
        Server.Characters.Find("Ada")!.Player!.Every(2.5, () => Lines.Add("beat"));

        Pass(6);
        ada.Dispose();
        Pass(6);

        Assert.Equal(["first", "second", "beat", "beat", "logout Ada"], Lines);
        // The throwing timer would come due about twelve times in the two passes, but leaves one
        // fault.
        Assert.Single(TakeFaults());
    }

    [Fact]
    public void ANewDayComesOnceToTheWorldAndOnceToEachPlayerEvenOneWhoWasAway()
    {
        var ada = Enter("Ada");
        Enter("Bea").Dispose();
        Pass(0.1);
        Lines.Clear();

        Server.Command("Ada", "//clock 23:59");
        Pass(0.1);
        Assert.Empty(Lines);
        Server.Command("Ada", "//clock 3d");
        Pass(2);
        Connect("Bea").LogIn();

        // Bea was away when the day changed, so her hook runs when she logs in, ahead of the login
        // hook.
        Assert.Equal(["new day", "new day Ada", "new day Bea", "login Bea"], Lines);
        Assert.True(ada.IsConnected);
    }

    [Fact]
    public void ADeletedCharacterIsAnnouncedAndLeavesTheDirectory()
    {
        Server.AddCharacter("7", "Ada", record => record.account!.deleteAt = (long)Server.Now + 2);
        long id = Server.Characters.Find("aDA")!.ID;
        Assert.Equal(["Ada"], NamesOf("7"));

        Pass(4);

        Assert.Equal(["created Ada", "deleted Ada"], Lines);
        Assert.Null(Server.Characters.Find(id));
    }

    [Fact]
    public void AReplyFollowsItsHandlersPushesExceptThoseHeldBack()
    {
        Enter("Ada");
        var session = Server.Characters.Find("Ada")!.Player!.Session;

        session.Answer(Packet.Of(new Stress_Cheat()), new Stress_Cheat());
        session.Send(new Toast { text = "unrelated" });

        var reader = new FrameReader();
        // Nothing has been settled since the answer, so the frames still lie in the outbox;
        // whatever is not a Toast is read as the reply.
        session.Outbox.ForEach(frame => reader.Append(frame));
        List<string> sent = [];
        while (reader.TryRead(out var body))
            sent.Add((Frames.Open(body).Record as Toast)?.text ?? "reply");
        Assert.Equal(["before", "also before", "reply", "after", "last", "unrelated"], sent);
    }

    [Fact]
    public void AChatConnectionSpeaksForItsPlayerAndEndsWithIt()
    {
        var ada = Enter("Ada");
        var chat = new ScriptedClient(Server, "Ada", Server.Ports.Chat);
        chat.Request<LoginChat.Result>(new LoginChat { snsID = "Ada" });

        Server.Characters.Find("Ada")!.Player!.SendChat(new ChatWhispered());
        chat.Take<ChatWhispered>();
        Assert.Equal(StatusCode.BAD_REQUEST, chat.Request<GetChannels.Result>(new GetChannels()).status);

        ada.Dispose();
        Pass(0.1);
        Assert.False(chat.IsConnected);
    }

    [Fact]
    public void AVeteranGetsEachShareOnce()
    {
        Enter("Ada");
        Server.Command("Ada", "//veteran thief");
        Server.Command("Ada", "//veteran");

        Assert.Equal(["veteran Ada 50 2"], Lines.Where(line => line.StartsWith("veteran")));
    }

    [Fact]
    public void ABotReactsToWhatItIsSent()
    {
        Replace(Options with { HasBots = true });
        // The new server has a new diary, and the flag has to be set before the server is driven
        // on, or the bot's setup line would be lost.
        Server.Transient<Diary>().IsKept = true;
        var ada = Enter("Ada");
        var before = At(Server.UnitOf("Tobin"));
        Assert.Single(Lines, "setup Tobin");

        Server.Push("Tobin", new Test { text = "Ada" });
        Pass(0.5);
        // Soon delays the walk, so half a second later the bot still stands where it was.
        Assert.Equal(before, At(Server.UnitOf("Tobin")));
        Pass(5);

        Assert.Equal(ada.Position, At(ada.Units[Server.UnitOf("Tobin").id]));
        Assert.Equal(0, Server.RefusedMoves);
    }

    /// <summary>
    /// A module initializer runs before other code of the assembly, so the hooks are known before
    /// the first server is built here.
    /// </summary>
    [ModuleInitializer]
    internal static void Join() => FeatureAssemblies.All.Add(typeof(HookTests).Assembly);

    static void Note(PracticeServer server, string line)
    {
        if (server.Transient<Diary>() is { IsKept: true } diary)
            diary.Add(line);
    }

    [OnCharacterCreated]
    static void Created(Character character) => Note(character.Server, $"created {character.Name}");

    [OnCharacterDeleted]
    static void Deleted(Character character) => Note(character.Server, $"deleted {character.Name}");

    /// <summary>
    /// Order puts the throw ahead of LoggedIn; after it, the test would not show that later hooks
    /// still run.
    /// </summary>
    [OnLogin(Order = -1)]
    static void Stumble(Player player)
    {
        if (player.Character.Name == "Clumsy")
            throw new InvalidOperationException();
    }

    [OnLogin]
    static void LoggedIn(LoginResult result, PracticeServer server) => Note(server, $"login {result.player!.@public!.name}");

    [OnLogout]
    static void LoggedOut(Player player) => Note(player.Server, $"logout {player.Character.Name}");

    [OnNew(Period.Day)]
    static void NewDay(PracticeServer server) => Note(server, "new day");

    [OnNew(Period.Day)]
    static void NewDayFor(Player player) => Note(player.Server, $"new day {player.Character.Name}");

    [Veteran]
    static void Share(Player player) =>
        Note(player.Server, $"veteran {player.Character.Name} {player.Character.Public.level} {player.Character.Public.job}");

    [BotSetup]
    static void SetUp(Bot bot) => Note(bot.Server, $"setup {bot.Name}");

    /// <summary>
    /// The position is read when the delayed action runs, so the bot goes where the player is then.
    /// </summary>
    [BotReceives]
    static void ComeWhenCalled(Bot bot, Test call) =>
        bot.Soon(() => bot.WalkTo(bot.Server.Characters.Find(call.text)!.Player!.Position));

    [Handles]
    static Stress_Cheat.Result Chatter(Player player, Stress_Cheat _)
    {
        player.Send(new Toast { text = "before" });
        player.SendAfterReply(new Toast { text = "after" });
        player.Send(new Toast { text = "also before" });
        // From here on sends wait behind the reply, joining "after"; the client reads before, also
        // before, reply, after, last.
        player.ReplyFirst();
        player.Send(new Toast { text = "last" });
        return new();
    }

    sealed class Diary : List<string>
    {
        public bool IsKept { get; set; }
    }
}
