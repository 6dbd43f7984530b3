/*
 * Compares the ranking screens with what the server holds. The first journey fills the server with
 * clans and gives Ann arena wins, then opens the ranking window and reads its tables tab by tab
 * through NamesIn and OwnPlace. The second defeats three monsters and follows that count through
 * the periods of the map's own ranking.
 */
using Orvane.Practice;

namespace Orvane.Tests;

public sealed class RankingJourneys : SocialJourney
{
    [Fact]
    public void EveryRankingEndsShowsEachEntryOnceAndTheOwnPlace()
    {
        Arrive();
        Command("//clan 2");
        // The names are taken after the 36 clans are founded, within the same call, so that the
        // new lords are among those expected in the tables.
        var everybody = Server.With("Ann", player =>
        {
            for (int number = 0; number < 36; number++)
                player.Server.Clans.Found(BotClans.MakeTownsperson(player.Server, "Lord"), new() { name = $"Band{number:00}" });
            return player.Server.Characters.All.Select(character => character.Name).ToList();
        });
        Pass(4);
        // A win in each arena size gives Ann a standing of her own, which the arena tabs are
        // expected to show.
        Server.With("Ann", player =>
        {
            foreach (var size in ArenaLadder.Sizes)
                player.State<ArenaStanding>().Count(player.Server.Calendar.Season!, size, MatchOutcome.Won, lead: 0);
        });

        Press(Key.X);
        Pass(0.4);
        Click(Panel_MainMenu.Get()!.Object.Find("Ranking")!.Rect.World.Center);
        WaitFor("Ardenvale, channel");
        WaitFor("Tobin");
        Pass(0.4);
        // Opening the window must ask for the live ranking just once, with stat_type 1; Single
        // fails on a second request.
        Assert.Equal(1, Received.OfType<GetLiveRanking>().Single().stat_type);
        SavePicture("ranking-live");

        foreach (string tab in new[] { "Experience", "Power", "HP and MP" })
        {
            Choose(tab);
            // Both sides are sorted, so rank order is not checked here, but a missing or repeated
            // name makes the lists differ.
            Assert.Equal(everybody.Order(), NamesIn("playersTable").Order());
            Assert.Equal("Ann", OwnPlace("myPlayersRankCell"));
        }
        foreach (string tab in new[] { "1 v 1", "3 v 3" })
        {
            Choose(tab);
            Assert.Equal(Server.With("Ann", player => player.Server.Bots.Select(bot => bot.Name)).Append("Ann").Order(),
                NamesIn("playersTable").Order());
            Assert.Equal("Ann", OwnPlace("myPlayersRankCell"));
        }
        SavePicture("ranking-arena");
        Choose("Clans");
        // The 36 bands founded above and 8 other clans make 44.
        Assert.Equal(44, NamesIn("clansTable").Distinct().Count());
        Assert.Equal("Dawnfire", OwnPlace("myClansRankCell"));
        SavePicture("ranking-clans");

        Choose("Last ranking");
        Assert.Equal(7, NamesIn("clansTable").Count);
        WaitUntilGone("Dawnfire");
    }

    [Fact]
    public void TheSiteRanksTheHuntersOfAMap()
    {
        Arrive();
        Command("//spawn 311 3");
        for (int number = 0; number < 3; number++)
            Command("//kill");
        Shell.ShowPopup<Popup_MapRanking>().Initialize(Town);
        WaitFor("3");
        Pass(0.4);
        SavePicture("map-ranking");
        Choose("Last week");
        WaitFor("Whoever defeats a monster here is listed");
        // The kills belong to the week that ends here, so This week must be empty afterwards while
        // All time still lists them.
        Command("//clock week");
        Choose("This week");
        WaitFor("Whoever defeats a monster here is listed");
        Choose("All time");
        WaitUntilGone("Whoever defeats a monster here is listed");
        Assert.Null(Shell.GetPopup<Popup_Loading_Black>());
    }

    List<string> NamesIn(string table) => ReadToTheEnd<Popup_Ranking>(table, "txtName");

    /// <summary>
    /// A cell that is absent or inactive gives an empty text, so comparing with a name also proves
    /// that the own place is shown.
    /// </summary>
    string OwnPlace(string cell) => Screen.Object.Find(cell) is { ActiveSelf: true } own ? own.Get<Label>("txtName")!.Text : "";

    static Popup_Ranking Screen => Shell.GetPopup<Popup_Ranking>()!;
}
