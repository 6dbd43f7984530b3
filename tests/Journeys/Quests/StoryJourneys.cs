/*
 * Plays the story quests by the tracker: PlayUntil acts on a quest until its condition holds, so
 * the conditions given here set where each stage ends. One journey restarts midway through each
 * quest it plays, the other begins in Village.
 */
using Orvane.Formats;
using static Orvane.QuestState;

namespace Orvane.Tests;

public sealed class StoryJourneys() : TrackerJourney(hasMonsters: true)
{
    const int Roof = 1, Barrel = 2, Supper = 3, Last = 13;

    [Fact]
    public void ANewCharacterPlaysTheStoryByTheTrackerWithARestartInEachQuest()
    {
        EnterWorld();
        // The second argument is a count: from 1 it gives 1 to 13, less quest 2, which the journey
        // from Village plays.
        foreach (int id in Enumerable.Range(Roof, Last).Where(id => id != Barrel))
        {
            PlayUntil(id, () => StateOf(id) >= DOING);
            // For Trade this holds at once, so its restart comes before the job is chosen.
            PlayUntil(id, () => StateOf(id) > DOING || Me.GetTQuestByDataID(id)!.param1 > 0 || id == Trade);
            var before = Me.GetTQuestByDataID(id)!;
            Restart();
            var after = Me.GetTQuestByDataID(id)!;
            Assert.True(after.state >= before.state && after.param1 >= before.param1, $"Quest {id} lost its progress.");

            PlayUntil(id, () => StateOf(id) == GOT_REWARD);
        }

        Assert.Equal(Job.THIEF, Me.GetJob());
        Assert.Equal(1, CountOf(901003));
        WaitFor("Always Autumn");
    }

    [Fact]
    public void FromBrackmoorTheStoryLeadsToTheSameInn()
    {
        EnterWorld(edit: player => player.@public!.hometownID = 2, mapID: Village);
        Assert.False(Sees(NameOf(Roof)));

        PlayUntil(Barrel, () => StateOf(Barrel) == GOT_REWARD);

        WaitFor(NameOf(Supper));
    }
}
