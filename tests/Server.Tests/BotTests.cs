/*
 * Checks the server's own bots: where they stand, which rules bind them, what they give their clan
 * and who may log in as one. The constructor swaps the server for one with bots, and xUnit builds
 * the class anew for each test, so none sees another's changes. A test lets players in or time
 * pass where it needs to, then reads the outcome from the server's state.
 */
namespace Orvane.Tests;

public sealed class BotTests : ServerTest
{
    const int PotionSupply = 911;

    public BotTests() => Replace(Options with { HasBots = true });

    [Fact]
    public void EachStandsOnASpotOfItsOwnWhateverTheSwitchesSay()
    {
        Switches.BanNotice = "Everybody.";
        Switches.Refuse<Login>();

        NamesOf("7");

        // Positions are compared without their field, so even bots on different maps may not share
        // coordinates.
        Assert.Equal(BotProfile.All.Length, Server.Bots.Select(bot => bot.Player.Position).Distinct().Count());
        Assert.DoesNotContain(Server.Bots, bot => bot.Player.Position == bot.Player.Field.Land.Home);
        Assert.Empty(Server.PlayersOnline);
    }

    [Fact]
    public void ItIsHeldToTheRulesOfTheHandlersAndFindsHome()
    {
        Enter("Ada");
        var tobin = Server.Bots.Named("Tobin")!;
        var home = tobin.Player.Position;
        var gate = new MapObjectTouched { name = "@WARP_1101" };
        // The same request succeeds after the walk, so it is the distance that refuses it here.
        Assert.Equal(StatusCode.BAD_REQUEST, tobin.Ask(gate).status);

        tobin.WalkTo(LandOf(Town).SpotAt(gate.name)!.Value);
        Pass(10);
        Assert.Equal(StatusCode.SUCCESS, tobin.Ask(gate).status);
        Assert.Equal(Meadow, Server.MapOf("Tobin"));

        Server.With("Ada", _ => tobin.GoHome());
        Assert.Equal((Town, home), (Server.MapOf("Tobin"), tobin.Player.Position));
    }

    [Fact]
    public void ItGivesToItsClanOnceADayAndAsMasterSpendsTheCapital()
    {
        Enter("Ada");
        Pass(130, step: 1);

        var clan = Server.Clans.Find(BotClans.Strongest)!;
        Assert.All(clan.Players, bot => Assert.Equal(1, bot.State<Donations>().GoldCount));
        Assert.NotEmpty(clan.Record.@private!.buffs);
        Assert.Contains(clan.Record.@private.items, held => held.data_id == PotionSupply);
    }

    [Fact]
    public void NoClientCanPlayOneAndAPlayerKeepsAnOlderName()
    {
        Enter("Yara");
        string account = Account.BotPrefix + "Yara";
        var chat = new ScriptedClient(Server, account, Server.Ports.Chat);

        Assert.Equal(StatusCode.BAD_REQUEST, Connect(account).LogIn().status);
        Assert.Equal(StatusCode.BAD_REQUEST, chat.Request<LoginChat.Result>(new LoginChat { snsID = account }).status);
        // Yara entered first and keeps the name, so the bot takes a 2 behind it.
        Assert.Equal("Yara2", Server.Bots[0].Name);
    }
}
