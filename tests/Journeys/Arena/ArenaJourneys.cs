/*
 * Plays through the arena: ranked matches and their season, three against three, giving up, duels
 * on the spot, and a challenge from another player. Journeys start with EnterAtLevelTen; for
 * ranked play AskKeeperFor then opens the keeper's dialogue from the menu. Bots fill the matches,
 * and outcomes are forced, by the //win command or by a deadly blow dealt inside Server.With, so
 * that no test hangs on a real fight.
 */
using Orvane.Formats;
using Orvane.Practice;

namespace Orvane.Tests;

public sealed class ArenaJourneys() : FieldJourney(isSaved: true, hasBots: true)
{
    [Fact]
    public void RankedMatchesAreWonAndTheSeasonPays()
    {
        EnterAtLevelTen();
        AskKeeperFor("Ranked match");
        Click("One against one");
        WaitUntil(Panel_SideMenu.IsActive<Panel_WaitInfiniteArenaRank>);
        Win();
        WaitFor("Victory");
        Click("Provoke");
        // The provocation must reach the server as a chat message.
        WaitUntil(() => Received.OfType<Say>().Any());

        Click("Fight again");
        Win();
        WaitFor("You have risen a tier!");
        Click("Leave");
        // The map changes before the scene is ready, so the terrain and the loading screen are
        // awaited too.
        WaitUntil(() => Room.troom.mapID == Town && Scene.terrain.Loaded && !Shell.isLoading);
        Command("//clock season");

        Restart();
        // Taken after the restart and before the claim, so that match rewards do not count.
        long gold = Gold;
        AskKeeperFor("The season");
        WaitFor("Clay", 5);
        Click("Claim rewards");
        WaitFor("Season rewards");
        Assert.True(Gold > gold);
        Press(Key.Escape);
        // The keeper's dialogue is expected to be back after Escape, so the menu is not opened
        // again.
        AskAgainFor("The season");
        WaitFor("Season rewards");
    }

    [Fact]
    public void ThreeFightThreeAndWhoeverFallsGetsUpAgain()
    {
        EnterAtLevelTen();
        AskKeeperFor("Ranked match");
        Click("Three against three");
        WaitForMatch();
        Assert.Equal(6, Room.troom.players.Count);
        WaitFor("First to 10");
        // Hurt is called on the victim and takes the attacker: here the first opponent fells Ann,
        // below Ann fells an opponent. The int.MaxValue blow spares the test from knowing anyone's
        // health.
        Server.With("Ann", player => player.Hurt(
            player.Field.Players.First(other => other.Team != player.Team), new Blow(int.MaxValue), skillID: 1));
        WaitFor("Up again in");
        // The bots fight on their own, so an opponent may be dead already and has to be passed
        // over.
        Server.With("Ann", player => player.Field.Players.First(other => other.Team != player.Team && !other.IsDead).Hurt(
            player, new Blow(int.MaxValue), skillID: 1));
        var notice = WaitFor("has felled").Object.Rect.World;
        // Ann is still down at this point, so the notice and her countdown show together and must
        // not overlap.
        Assert.True(notice.Intersect(Panel_Arena.Get()!.arenaRespawnTimer!.Object.Rect.World).IsEmpty);
        WaitUntil(() => Ann.gs_tunit is { dead: false }, 25);
        Assert.False(Sees("Up again in"));
    }

    [Fact]
    public void WhoeverGivesUpIsBackInTownAndHasLost()
    {
        EnterAtLevelTen();
        AskKeeperFor("Ranked match");
        Click("One against one");
        WaitForMatch();
        Press(Key.M);
        WaitFor("Give up the ranked match?");
        Click("Leave");
        WaitUntil(() => Room.troom.mapID == Town && Scene.terrain.Loaded && !Shell.isLoading);
        AskKeeperFor("The tiers");
        Click("Your record");
        WaitFor("1 L");
    }

    /// <summary>
    /// One row fells the opponent and the other fells Ann. The loser alone lies dead when the duel
    /// ends, gets no panel to choose a place to wake, and is up within 5 seconds; in the row Ann
    /// wins, that last wait passes at once.
    /// </summary>
    [Theory]
    [InlineData(true, "You have won the duel")]
    [InlineData(false, "won the duel")]
    public void ADuelIsFoughtOnTheSpotAndItsLoserGetsUpUnasked(bool isWon, string outcome)
    {
        EnterAtLevelTen();
        Command("//duel");
        WaitFor("A duel, here and now");
        Click("Accept");
        WaitUntil(() => Ann.IsFieldPVP());
        Server.With("Ann", player => (isWon ? player.DuelOpponent! : player)
            .Hurt(isWon ? player : player.DuelOpponent!, new Blow(int.MaxValue), skillID: 1));
        WaitFor(outcome);
        Assert.False(Ann.IsFieldPVP());
        Assert.Equal(!isWon, Ann.gs_tunit!.dead);
        Assert.False(Panel_SideMenu.IsActive<Panel_DeadSpawn>());
        WaitUntil(() => !Ann.gs_tunit!.dead, 5);
    }

    [Fact]
    public void AnotherPlayersChallengeIsRefusedAndThenAccepted()
    {
        EnterAtLevelTen();
        using var bea = ScriptedClient.Enter(Server, "Bea", Town);
        Server.Command("Bea", "//level 10");
        var challenge = new RequestArena { target_player_id = Ann.gs_id };
        bea.Send(challenge);
        Notice("Arena: One against one");
        // Escape must count as an answer and reach the server, or the challenger would be left
        // waiting.
        Press(Key.Escape);
        WaitUntil(() => Received.OfType<AnswerInviteArena>().Any());
        WaitUntilGone("Decline");

        bea.Send(challenge);
        Click("Accept");
        // Keys pressed on the way into the match must not leave a window open or the controls
        // blocked once it starts.
        Press(Key.B);
        Press(Key.J);
        WaitUntil(() => Room is { mode: Room.Mode.ARENA_FRIENDSHIP_1VS1, state: Room.State.PLAYING }, 30);
        Assert.False(Scene.panelItemsBag.isOpen || Shell.IsBlockControl);

        // Queued behind the result, this dialogue must appear after Escape has closed the result
        // and must not hold up the return to town.
        Shell.ShowLastWord("A way out", () => { });
        // The opponent leaves in mid-match, which makes Ann the winner. The using statement
        // disposes bea once more at the end, so Dispose must bear a second call.
        bea.Dispose();
        Notice("Victory", 30);
        Assert.False(Sees("Fight again"));
        Press(Key.Escape);
        WaitFor("A way out");
        WaitUntil(() => Room.troom.mapID == Town);
    }

    void EnterAtLevelTen()
    {
        EnterWorld("Ann");
        Command("//level 10");
        Pass(6);
    }

    void AskKeeperFor(string what)
    {
        Press(Key.X);
        AskAgainFor(what, "Arena");
    }

    /// <summary>
    /// Without an entry no menu is clicked, and the dialogue has to come up by itself.
    /// </summary>
    void AskAgainFor(string what, string? entry = null)
    {
        if (entry != null)
            Click(entry);
        WaitFor("What will it be?", 10);
        Click(what);
        Pass(4);
    }

    /// <summary>
    /// Accepts modes 17 to 20. The pattern is simply false while there is no room, so it can be
    /// polled during loading.
    /// </summary>
    void WaitForMatch() => WaitUntil(() => Room is { mode: > 16 and < 21, state: Room.State.PLAYING }, 40, "No match began");

    void Win()
    {
        // The command must wait for play to begin, because the match is what it decides.
        WaitForMatch();
        Command("//win");
        WaitFor("The match is over", 10);
        Pass(1);
    }
}
