/*
 * Plays one new character from creation to a restart, in a single test whose steps build on each
 * other. The quests come first and lead to the job, then the dagger is bought, and only then are
 * level and gold noted and compared after the restart. The helpers drive the game by its commands,
 * buttons and keys, and each waits for a visible or counted result.
 */
using Orvane.Formats;
using static Orvane.QuestState;

namespace Orvane.Tests;

/// <summary>
/// What a new player does in the first hour, in short: follows the guide and the story, takes a job, buys a blade, falls,
/// meets somebody, quits and comes back.
/// </summary>
public sealed class FirstHourJourney() : TrackerJourney(hasMonsters: true, hasTutorials: true)
{
    const int Smith = 202, Dagger = 10002;

    [Fact]
    public void ANewPlayerFindsTheWayFromTheFirstStepToAJobAndABlade()
    {
        OpenCharacterList();
        MakeCharacter("Ann");
        // Quests are played in the order of their ids, up to and including Trade; quest 2 is left
        // out.
        foreach (int id in Enumerable.Range(1, Trade).Where(id => id != 2))
            PlayUntil(id, () => StateOf(id) == GOT_REWARD);
        Assert.Equal(Job.THIEF, Me.GetJob());
        CloseAll();

        BuyADagger();
        Fall();
        // Tobin stands 64 units to Ann's right and is gone at the end of this block, before the
        // restart.
        using (var tobin = ScriptedClient.Enter(Server, "Tobin", Room.troom.mapID, Ann.gs_position + new Vector2(64, 0)))
        {
            WaitFor("Tobin");
            Press(Key.Enter);
            Type("Hello!");
            Press(Key.Enter);
            WaitFor("Hello!");
        }

        var (level, gold) = (Me.GetPlayerLevel(), CountOf(ItemIDs.GOLD));
        Restart();
        Assert.Equal((level, gold), (Me.GetPlayerLevel(), CountOf(ItemIDs.GOLD)));
        WaitFor(NameOf(Trade + 1));
        AssertFreeToPlay();
    }

    void BuyADagger()
    {
        Command($"//go {Smithy}");
        Pass(3);
        Address(Smith);
        Click("Show me your wares");
        ClickBeside("Dagger", "Buy");
        Confirm("Buy Dagger?", "Buy");
        WaitUntil(() => CountOf(Dagger) == 1);
        CloseAll();
    }

    void Fall()
    {
        Command("//hurt");
        WaitFor("You have fallen");
        Pass(0.5);
        Click("Revive");
        WaitUntilGone("You have fallen");
    }

    void CloseAll()
    {
        // The guide is answered with Enter, anything else closed with Escape. Ten presses are the
        // limit, so a window that stays open ends the loop without failing here.
        for (int presses = 10; (Shell.IsBlockControl || IsGuideSpeaking) && presses > 0; presses--)
        {
            Press(IsGuideSpeaking ? Key.Enter : Key.Escape);
            Pass(0.5);
        }
    }
}
