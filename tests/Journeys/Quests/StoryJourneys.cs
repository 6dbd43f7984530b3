using Orvane.Formats;
using static Orvane.QuestState;

namespace Orvane.Tests;

public sealed class StoryJourneys() : TrackerJourney(hasMonsters: true)
{
    const int Roof = 1, Barrel = 2, Supper = 3, Trade = 8, Last = 13, Brackmoor = 1002, Jessop = 222;

    [Fact]
    public void ANewCharacterPlaysTheStoryByTheTrackerWithARestartInEachQuest()
    {
        EnterWorld();
        foreach (int id in Enumerable.Range(Roof, Last).Where(id => id != Barrel))
        {
            PlayUntil(id, () => StateOf(id) >= DOING);
            PlayUntil(id, () => StateOf(id) > DOING || MyPlayer.Get()!.GetTQuestByDataID(id)!.param1 > 0 || id == Trade);
            var before = MyPlayer.Get()!.GetTQuestByDataID(id)!;
            Restart();
            var after = MyPlayer.Get()!.GetTQuestByDataID(id)!;
            Assert.True(after.state >= before.state && after.param1 >= before.param1, $"Quest {id} lost its progress.");

            PlayUntil(id, () => StateOf(id) == GOT_REWARD);
        }

        Assert.Equal(Job.THIEF, MyPlayer.Get()!.GetJob());
        Assert.Equal(1, CountOf(901003));
        WaitFor("Always Autumn");
    }

    [Fact]
    public void FromBrackmoorTheStoryLeadsToTheSameInn()
    {
        EnterWorld(edit: player => player.@public!.hometownID = 2, mapID: Brackmoor);
        Assert.False(Sees(NameOf(Roof)));

        PlayUntil(Barrel, () => StateOf(Barrel) == GOT_REWARD);

        WaitFor(NameOf(Supper));
    }

    /// <summary>Answers what the screen asks, and otherwise clicks the quest. Nobody dies, and nothing takes long.</summary>
    void PlayUntil(int questID, Func<bool> isDone)
    {
        for (double deadline = Time.Unscaled + 240; !isDone(); Pass(0.5))
        {
            if (Time.Unscaled > deadline || MyPlayerUnit.Get()?.gs_tunit?.dead == true)
                Assert.Fail($"Stuck in quest {questID}: {string.Join(" | ", Texts)}\n{SavePicture("stuck")}");

            if (Shell.isLoading || Room.troom.runningCutScene || Scene.IsActivePanelNPCSayQuest())
                continue;
            if (Shell.GetPopup<Popup_QuestCompleted>() != null)
                ClickIn<Popup_QuestCompleted>("OK");
            else if (IsTalking && questID == Trade && StateOf(Trade) == DOING)
                BecomeThief();
            else if (IsTalking)
                TalkAbout(questID);
            else if (Shell.GetPopup<Popup_AutoEquipItem>() != null)
                ClickIn<Popup_AutoEquipItem>("Popup_AutoEquipItem_Wear".L());
            else if (!IsFollowingQuest)
                Track(questID);
        }
    }

    /// <summary>The tracker leads to the first trainer of the row.</summary>
    void BecomeThief()
    {
        Press(Key.Escape);
        Pass(1);
        ClickOnMap(Scene.GetNPCByDataID(Jessop)!.gs_bounds.Center);
        Click("Go on");
        Click("Yes, for good");
        WaitFor("You have a job now");
        Click("Go on");
    }
}
