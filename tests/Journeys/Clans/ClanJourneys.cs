/*
 * Takes a player through a clan's life: founding, joining, missions, expulsion, handover and
 * disbanding. Ann works through the windows, while other members act through the server or a
 * ScriptedClient. The tests check that the windows, the clan's chat room and the map the player
 * stands on change together when membership does. ReadToTheEnd gathers the paged lists, which are
 * compared with what the server itself holds.
 */
using Orvane.Practice;

namespace Orvane.Tests;

public sealed class ClanJourneys : ClanJourney
{
    /// <summary>
    /// The map of the clan base, awaited whenever a test walks in.
    /// </summary>
    const int Base = 2091;

    [Fact]
    public void AClanIsFoundedGetsAMarkAndMembersAndIsStillThereAfterARestart()
    {
        Arrive();
        Command("//gold 1000");
        OpenClan();
        Choose("Found a clan");
        Choose("Two to eight letters");
        Submit("Oaks");
        Choose("Those we accept");
        Choose("Design");
        Choose("Emblem");
        // Cells count from 0 and emblems from 1, so cell 2 is the emblem_id 3 that Bram finds at
        // the end.
        ClickCell<Popup_ClanEmblem>("previewTable", 2);
        Choose("Change");
        // The window is turned and turned back before the founding, so the name, the way of
        // joining and the emblem must outlast both turns.
        TurnWindow();
        Choose("Found clan");
        TurnWindow();
        Choose("Found clan");
        WaitFor("The clan Oaks is founded");
        Choose("OK");
        Assert.Single(Shell.popups.OfType<Popup_Clan>());
        Assert.Null(Shell.GetPopup<Popup_Clan_NotJoined>());
        WaitUntil(ChatClient.Get().HasClanChat);

        Pass(3);
        Assert.True(Popup_Clan.HasNewJoinRequests());
        ClickPart<Popup_Clan>("btClanSetting");
        Choose("Applications");
        Choose("Petra");
        Choose("Accept");
        WaitUntilGone("Petra");
        Press(Key.Escape);
        Pass(0.4);
        Press(Key.Escape);
        Pass(0.4);

        ChooseTab(1);
        ClickPart<Popup_Clan>("btAppointment");
        Choose("Deputy");
        Choose("Invite");
        Submit("Nobody");
        WaitFor("No player has that name");
        Press(Key.Enter);
        WaitUntilGone("No player has that name");
        // Only one request went out for "Nobody": the Enter that closed the alert must not have
        // sent the name again.
        Assert.Single(Received.OfType<InviteClan>());
        Submit("Fenwick");
        Choose("OK");
        WaitFor("Fenwick");
        SavePicture("clan-members");

        Restart();
        Assert.True(Popup_Clan.HasNewJoinRequests());
        OpenClan();
        // Ann, Petra and Fenwick make three.
        WaitFor("3/10");
        ChooseTab(1);
        WaitFor("Deputy");
        var bram = ScriptedClient.Enter(Server, "Bram");
        // A second client asks the server, so the answer can't come from Ann's own screen; the
        // small letters must find "Oaks" too.
        var seen = bram.Request<SearchClans.Result>(new SearchClans { keyword = "oaks", count = 5 });
        Assert.Equal((3, ClanJoinType.REQUEST), (seen.clans.Single().emblem_id, seen.clans.Single().joinType));
    }

    [Fact]
    public void AnAdmittedMemberDoesAMissionAndLosesEverythingWhenThrownOut()
    {
        Arrive();
        OpenClan();
        Choose("Find a clan");
        Choose("Clan name");
        Submit("lamp");
        ClickPart<Popup_Clan_NotJoined>("Apply");
        WaitFor("Welcome! Sign in every day");
        WaitUntil(ChatClient.Get().HasClanChat);
        Assert.Single(Shell.popups.OfType<Popup_Clan>());

        Choose("Shop");
        WaitFor("The clan shop opens a day after you joined");
        Choose("OK");
        ClickPart<Popup_Clan>("btClanAttendance");
        WaitFor("days this month");
        Choose("OK");
        Choose("Missions");
        Choose("Daily");
        ClickPart<Popup_Clan>("btClaim");
        WaitFor("1/4");

        Choose("Home");
        ClickPart<Popup_Clan>("btClanAttendance");
        WaitFor(StatusCode.L(ClanStatus.AlreadyAttended));
        Choose("Clan base");
        WaitUntil(() => Room.Get()?.troom.mapID == Base);
        Pass(4);
        SavePicture("clan-base");
        OpenClan();
        Choose("History");
        WaitFor("Ann signed in");
        Server.SendAs("Yara", new BanClanMember { playerID = Me.gs_id });
        // Half a second is all that the windows and the chat room get to vanish. The way back from
        // the base to the town may take longer and is awaited on its own.
        WaitUntil(() => !Shell.popups.OfType<ClanPopup>().Any() && !ChatClient.Get().HasClanChat(), seconds: 0.5);
        WaitUntil(() => Room.Get()?.troom.mapID == Town);
        Pass(4);

        CloseAll();
        OpenClan();
        Choose("Find a clan");
        ClickPart<Popup_Clan_NotJoined>("Join");
        WaitFor("You were expelled from a clan");
    }

    [Fact]
    public void WhoIsThrownOutWhileTheConnectionIsLostReturnsToTheFinder()
    {
        Arrive();
        OpenClan();
        Choose("Find a clan");
        ClickPart<Popup_Clan_NotJoined>("Join");
        WaitFor("Welcome! Sign in every day");
        // Both are read while Ann is still a member, because the ban takes away the clan that
        // names its master.
        var (master, ann) = (Me.gs_tClan!.master_name, Me.gs_id);
        // Leaves an input open over the clan's window, which has to close as well when she turns
        // out to be expelled.
        Choose("Invite");

        Server.DropConnections();
        Server.SendAs(master, new BanClanMember { playerID = ann });

        // The longer limit leaves time for the connection to come back.
        WaitFor("Find a clan", 20);
        Assert.DoesNotContain(Shell.popups, popup => popup is ClanPopup or Popup_Input);
    }

    [Fact]
    public void EveryPagedListEndsAndShowsEachEntryOnce()
    {
        Arrive();
        var clans = Server.With("Ann", player =>
        {
            // Adds Band00 to Band35, 36 clans, to those already there, enough to make the list
            // come in pages.
            for (int number = 0; number < 36; number++)
                player.Server.Clans.Found(BotClans.MakeTownsperson(player.Server, "Lord"), new() { name = $"Band{number:00}" });
            return player.Server.Clans.All.ConvertAll(clan => clan.Name);
        });
        OpenClan();
        Choose("Find a clan");
        // Both sides are sorted, so the order doesn't matter, but a missing or repeated clan makes
        // them differ.
        Assert.Equal(clans.Order(), ReadToTheEnd<Popup_Clan_NotJoined>("tableClanList", "txtName").Order());
        Choose("Clan name");
        Submit("band");
        Assert.Equal(36, ReadToTheEnd<Popup_Clan_NotJoined>("tableClanList", "txtName").Count);
        // Counts the requests of both readings together, so a list that goes on asking after its
        // end is caught here.
        Assert.Equal(5, Received.OfType<SearchClans>().Count());

        CloseAll();
        Command("//clan 1");
        Pass(4);
        OpenClan();
        Choose("Rankings");
        // Dawnfire is the clan that the command has just made, after the names were collected.
        Assert.Equal(clans.Append("Dawnfire").Order(), ReadToTheEnd<Popup_Clan>("tableClans", "txtName").Order());

        int entries = Server.With("Ann", player =>
        {
            // Notes the levels 2 to 49, which is 48 entries on top of those the clan already has,
            // such as its founding.
            for (int level = 2; level < 50; level++)
                player.Clan!.Note(Constants.ClanHistoryType.CLAN_ARCHIEVE_LEVEL, value: level);
            return player.Clan!.History.Entries.Count;
        });
        Choose("Home");
        Choose("History");
        var history = ReadToTheEnd<Popup_ClanHistory>("table", "txtInfo");
        // The newest entry comes first, so the founding is last. The distinct count shows that
        // none is missing, and the plain count below that none is repeated.
        Assert.Equal((entries, "The clan was founded."), (history.Distinct().Count(), history[^1]));
        Assert.Equal(entries, history.Count);
    }

    [Fact]
    public void AMasterDisbandsOneClanAndHandsOverAndLeavesAnother()
    {
        Arrive();
        Command("//clan 1");
        Pass(4);
        OpenClan();
        ClickPart<Popup_Clan>("btClanSetting");
        Choose("Disband the clan");
        ClickPart<Popup_Clan_Admin>("btDestroy");
        WaitFor("Disbands on");
        // Disbanding only sets a date at first; the clan ends here by a second choice in the
        // settings.
        ClickPart<Popup_Clan>("btClanSetting");
        Choose("Disband at once");
        Choose("Disband");
        WaitUntil(() => Me.gs_tClan == null && !Shell.popups.OfType<ClanPopup>().Any());

        Command("//clan 1");
        Pass(4);
        OpenClan();
        ChooseTab(1);
        ClickPart<Popup_Clan>("btAppointment");
        // The master hands over before leaving, which then takes two clicks on Leave.
        ClickPart<Popup_ClanAppointment>("btMaster");
        Choose("Hand over");
        Choose("Leave");
        Choose("Leave");
        WaitFor("You have left the clan");
        WaitUntil(() => !ChatClient.Get().HasClanChat());
    }

    [Fact]
    public void AMasterChangesMarkAndNoticeAndWalksOutOfTheBase()
    {
        Arrive();
        Command("//clan 2");
        Pass(4);
        OpenClan();
        long capital = Me.gs_tClan!.game_money;
        ClickPart<Popup_Clan>("btChangeLogo");
        ClickCell<Popup_ClanEmblem>("previewTable", 1);
        Choose("Change");
        // Asks for the new mark and the price of 100 in the same look at the clan, so neither may
        // come without the other. Cell 1 is flag_id 2.
        WaitUntil(() => Me.gs_tClan is { flag_id: 2 } clan && clan.game_money == capital - 100);
        ClickPart<Popup_Clan>("btChangeClanNotice");
        Type("Meet at the lodge");
        Choose("Post");
        WaitUntil(() => Me.gs_tClan!.notice == "Meet at the lodge");

        Choose("Clan base");
        WaitUntil(() => Room.Get()?.troom.mapID == Base);
        Pass(4);
        // Leaves on foot: four seconds of walking must reach the way out and end in the town.
        Hold(Key.S, 4);
        WaitUntil(() => Room.Get()?.troom.mapID == Town);
    }
}
