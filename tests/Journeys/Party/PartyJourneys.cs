/*
 * Plays a client through party life against a server that the tests can steer: making and finding
 * parties, votes, quick matching, following a leader and lost connections. Each journey starts
 * with Arrive, which fixes level and job, and then goes on through what stands on the screen,
 * waiting for conditions and comparing the roster. Bots are prompted by commands such as //party
 * ask, while Bob is a scripted client whose records are sent directly. The helpers expect the
 * screen that the step before them left open, so their order matters.
 */
using Orvane.Formats;

namespace Orvane.Tests;

/// <summary>Ann, a warrior of level 20, plays in parties: with bots, and with Bob on a connection of his own.</summary>
public sealed class PartyJourneys() : FieldJourney(isSaved: true, hasBots: true)
{
    const int Duskcap = 304;

    static TParty? Party => Me.gs_tparty;

    /// <summary>
    /// Names keep the order of the party's list and the leader's is followed by a star, so Petra
    /// leading Ann gives "Petra* Ann". Without a party the null-conditional chain falls back to an
    /// empty list, and the result is an empty string instead of an exception.
    /// </summary>
    static string Roster => string.Join(' ', Party?.players.Select(member =>
        member.@public!.name + (member.id == Party.master_player_id ? "*" : "")) ?? []);

    [Fact]
    public void SheMakesAPartyEditsItVotesABotOutHandsItOverAndFindsItAgain()
    {
        Arrive();
        OpenParty();
        Click("Create");
        WaitFor("New party");
        Click("[pen]");
        Submit("Night Watch");
        Click("[map]");
        Click("Brackmoor");
        Click("The Mirefen");
        Pass(0.2);

        // The map stands under the group that bears its name.
        Click(Shell.GetPopup<Popup_PartyObjective>()!.Object.Find("vBoxMap")!.GetAllInChildren<Label>()
            .Where(label => label is { IsActive: true, Text: "The Mirefen" })
            .Select(label => label.Rect.World.Center).MinBy(at => at.Y));
        Click("OK");
        Click("Create");
        WaitFor("Experience +0%");
        Assert.True(Sees("Night Watch") && Sees("The Mirefen") && Sees("17"));

        Click("Private");
        // The whole label is kept, password included, because the same text must show again after
        // the restart and be gone after leaving.
        string secret = WaitFor("Password: ").Text;
        Invite("Tobin");
        Invite("Yara");
        // Alone the party showed +0%. Two more members make +20%, so 10% for each of them, which
        // agrees with the +10% for a single bot in the advertisement journey.
        WaitFor("Experience +20%");

        Click("Remove");
        Click("Yara");
        Click("Remove");
        WaitFor("Yara was removed from the party");
        Click("Make leader");
        Click("Tobin");
        Click("Make leader");
        WaitUntilGone("Advertise");

        Restart();
        OpenParty();
        WaitFor(secret);
        // Tobin has the star while Ann still comes first: handing over the lead does not reorder
        // the list, and the restart brings back the same state.
        Assert.Equal("Ann Tobin*", Roster);
        Click("Leave party");
        Click("Leave");
        WaitFor("You left the party Night Watch.");
        Assert.False(Sees(secret));
    }

    [Fact]
    public void SheFindsABotsPartyIsCalledToItsHuntingGroundAndVotes()
    {
        Arrive();
        OpenParty();
        WaitFor("Silver Herons");
        Assert.False(Sees("[Quiet Owls]"));
        Click("Open to me");
        Assert.False(Sees("Silver Herons") || Sees("Hungry Badgers"));
        Click("By level");
        Assert.Equal((true, false), (Sees("Early Larks"), Sees("Muddy Boots")));
        // Sorting by level left Muddy Boots out of sight. Choosing the region brings it up, so
        // this click must come before the one on its name.
        Click("Brackmoor");
        Click("Muddy Boots");
        Click("Send");
        WaitFor("Asked");
        WaitUntilGone("Party finder");
        Assert.Equal("Petra* Ann", Roster);

        WaitFor("calls the party together", seconds: 12);
        Click("Accept");
        WaitUntil(() => Room.troom.mapID == Amberwood);
        WaitForField();

        Command("//party ask");
        // The bot's request makes a third member. The vote can be told from a mere refusal only
        // because the count reached three before the roster falls back to two.
        WaitUntil(() => Party!.players.Count == 3);
        Pass(3);
        Command("//party vote");
        WaitFor("Party vote");
        Click("Agree");
        WaitUntil(() => Roster == "Petra* Ann");
    }

    [Fact]
    public void QuickMatchingFillsHerPartyWithBotsWhoFollowHerAndFight()
    {
        Arrive();
        Click(Panel_Party.Get()!.toggle_quickJoin.Rect.World.Center);
        Click("Quick match");
        WaitFor("Finding a party");
        WaitFor("Your party is complete", seconds: 10);
        Assert.False(Sees("Quick match") || Sees("Stop matching") || Sees("Finding a party"));

        Server.Teleport("Ann", Meadow);
        WaitForField();
        WaitUntil(() => Party!.players.TrueForAll(member => member.party!.map_id == Meadow), seconds: 8);
        Command($"//spawn {Duskcap}");
        // Ann strikes once herself, so that the monster becomes her enemy and the bots have a
        // reason to join in. Single throws unless the spawned monster is alone on the field.
        Server.With("Ann", ann => ann.Field.Monsters.Single().Hurt(ann, new Blow(1, 0), skillID: 1));
        // Read after her own blow, so only experience gained later can end the wait.
        int exp = Me.gs_tplayer!.@private!.exp;
        WaitUntil(() => Me.gs_tplayer!.@private!.exp > exp, seconds: 15, "The bots do not finish her enemy");

        Click(Panel_Party.Get()!.toggle_quickJoin.Rect.World.Center);
        Click("Leave the party");
        WaitUntil(() => Server.MapOf("Petra") != Meadow, complaint: "The bots do not go home");
    }

    [Fact]
    public void SheFollowsBobAcrossMapsAndKeepsThePartyThroughALostConnection()
    {
        Arrive();
        var bob = ScriptedClient.Enter(Server, "Bob", Town);
        Server.Command("Bob", "//level 20");
        Server.Command("Bob", "//job thief");
        bob.Send(new PartyCreate { party = new() { name = "Lucky Foxes", min_level = 1, max_player_count = 4 } });
        bob.Send(new InviteParty { playerName = "Ann" });
        WaitFor("Bob invites you to the party Lucky Foxes.");
        // The invitation is left unanswered until it vanishes by itself. Bob must then be told
        // that Ann declined, although she pressed nothing.
        WaitUntilGone("Bob invites you", seconds: 11);
        Pass(0.2);
        Assert.Contains(bob.Inbox, record => record is Toast { text: "Ann has declined your invitation." });

        bob.Send(new InviteParty { playerName = "Ann" });
        Pass(0.5);
        Click("Accept");
        Pass(2);
        Click(Panel_Dpad_Buttons.Get()!.Object.Find("btnFollow")!.Rect.World.Center);
        WaitFor("You follow the leader");
        Server.Teleport("Bob", Meadow);
        WaitFor("The Greenreach");
        // Bob's unit can be missing while Ann is still on her way between maps; the pattern then
        // fails and the wait goes on. She has arrived once she is nearer than three tiles.
        WaitUntil(() => Scene_Game.Get()?.GetUnitByPlayerID(bob.Me!.id) is { } leader
            && Vector2.Distance(leader.gs_position, Ann.gs_position) < 3 * Land.Tile, seconds: 60, "She does not reach Bob");

        LoseConnection();
        WaitUntil(() => Roster == "Bob* Ann");
        // The party in the model and the party id on her unit are separate values, and both have
        // to survive the reconnection.
        Assert.Equal(Party!.id, Ann.gs_tunit!.partyID);

        Pass(2);
        bob.Dispose();
        WaitFor("Offline");
        WaitUntil(() => Scene_Game.GetFollow() == FollowMode.BUTTON_OFF);
    }

    [Fact]
    public void SearchesEndWithTheConnection()
    {
        Arrive();
        Click(Panel_Party.Get()!.toggle_quickJoin.Rect.World.Center);
        Click("Quick match");
        WaitFor("Finding a party");
        LoseConnection();
        Assert.False(Sees("Finding a party") || Sees("Stop matching"));

        // The arena search is asked for on the model directly, without its screens, since only the
        // waiting panel's end matters here.
        Me.arena.RequestArena(ArenaType.RANK, ArenaSubType.ONE_VS_ONE, null, isRetry: false, null);
        WaitUntil(Panel_SideMenu.IsActive<Panel_WaitInfiniteArenaRank>);
        LoseConnection();
        Assert.False(Panel_SideMenu.IsActive<Panel_WaitInfiniteArenaRank>());
    }

    [Fact]
    public void WhoComesWithoutAPartyHasNobodyToFollow()
    {
        Arrive();
        var leader = new TPlayer { id = 7, party = new() { isOnline = true } };
        // The pushed party lists a leader with id 7 but not Ann herself. That is enough to set the
        // follow mode, which the new login without a party must not carry over.
        Push(new PartyJoined { party = new() { master_player_id = leader.id, players = { leader } } });
        WaitUntil(() => Scene_Game.GetFollow() == FollowMode.DISABLED);

        LogOutAndIn();

        Assert.False(Panel_Dpad_Buttons.Get()!.Object.Find("btnFollow")!.ActiveSelf);
    }

    [Fact]
    public void HerAdvertisementBringsABot()
    {
        Arrive();
        Command("//gold 1000");
        OpenParty();
        Click("Create");
        WaitFor("New party");
        Click("Create");
        Click("Advertise");
        Click("500");
        WaitFor("asks to join your party");
        Click("Accept");
        WaitFor("Experience +10%");
    }

    /// <summary>
    /// The record is edited as part of entering, so she comes in as a warrior of level 20 and no
    /// level-up happens within a journey.
    /// </summary>
    void Arrive()
    {
        EnterWorld(edit: ann =>
        {
            ann.@public!.level = 20;
            ann.@public.job = Job.WARRIOR;
        });
        Pass(4);
    }

    void OpenParty()
    {
        Press(Key.X);
        Click("Party");
        Pass(0.4);
    }

    void Submit(string text)
    {
        Pass(0.4);
        Type(text);
        Press(Key.Enter);
        Pass(0.4);
    }

    /// <summary>
    /// Needs the party window in front. It closes the search only once the name is in the roster,
    /// so the caller can rely on the member having joined.
    /// </summary>
    void Invite(string name)
    {
        Click("Add a member");
        Click("By name");
        Submit(name);
        WaitUntil(() => Roster.Contains(name));
        Click("[close]");
        Pass(0.4);
    }
}
