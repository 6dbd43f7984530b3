/*
 * Visits the job trainers in town and checks what they say to a novice, to a player who is ready
 * for a job and to one who is ready for the next rank. Approach brings Ann to a trainer and opens
 * the talk, and HearOut also clicks past the greeting. Commands prepare the player on the server,
 * while the results are read from the client's own copy, so changes are waited for.
 */
using Orvane.Formats;
using Orvane.Practice;

namespace Orvane.Tests;

public sealed class TrainerJourneys : FieldJourney
{
    const int WarriorTrainer = 221;

    static int JobNow => Me.gs_tplayer!.@public!.job;

    [Theory]
    [InlineData(221, Job.WARRIOR, "Become a warrior?")]
    [InlineData(222, Job.THIEF, "Become a thief?")]
    [InlineData(223, Job.MAGICIAN, "Become a magician?")]
    [InlineData(224, Job.SHAMAN, "Become a shaman?")]
    public void ATrainerGivesANoviceTheJobAndItsWeaponOnce(int trainerID, int job, string offer)
    {
        EnterWorld();
        Command("//level 5");

        HearOut(trainerID);
        WaitFor(offer);
        Click("Yes, for good");

        WaitUntil(() => JobNow == job);
        WaitFor("You have a job now");
        Click("Go on");
        Pass(4);
        // The second visit must lead to the talk about ranks, not to another offer, and the bag
        // must still hold a single item of the job.
        HearOut(trainerID);
        WaitFor("For the next rank you need");
        Assert.Single(Me.gs_tplayer!.gameBag!.items, item => item.GetData()!.job == job);
    }

    [Fact]
    public void ABeginnerIsToldWhenToComeBack()
    {
        EnterWorld();

        HearOut(WarriorTrainer);

        WaitFor("Come back at level 5");
        Assert.Equal(Job.NOVICE, JobNow);
    }

    [Fact]
    public void WhoeverHasGrownIsNamedTheNextRank()
    {
        EnterWorld();
        Command("//guardian bird 2");
        HearOut(WarriorTrainer);
        WaitFor("you need 2600 HP and 380 MP");
        Click("Go on");

        Command("//quest 123");
        // Raises the guardian directly on the server to meet the demand named above. Awake[0]
        // relies on the guardian command having run.
        Server.With("Ann", player => Guardians.Raise(player, player.State<Guardians>().Awake[0], Stat.ADD_MP, 5));
        Pass(1);
        // Approach instead of HearOut, because the greeting is now followed by choices and not by
        // "Go on".
        Approach(WarriorTrainer);
        Click("What of my rank?");
        Click("I am ready");
        WaitFor("Then go as a Vanguard");
        WaitUntil(() => Me.GetTQuestByDataID(123)?.state == QuestState.COMPLETED);
    }

    void HearOut(int trainerID)
    {
        Approach(trainerID);
        Click("Go on");
    }

    void Approach(int trainerID)
    {
        var trainer = Scene.unitList.Single(unit => unit.gs_resUnit?.id == trainerID);
        Server.Teleport("Ann", Town, trainer.gs_position - new Vector2(0, 64));
        Pass(2);
        // Looked up again so that the click goes to the unit that is in the scene after the
        // teleport.
        trainer = Scene.unitList.Single(unit => unit.gs_resUnit?.id == trainerID);
        Click(Scene.WorldCamera.WorldToScreen(trainer.gs_bounds.Center));
        // The first 20 characters identify the greeting; a shorter text would throw here.
        WaitFor(trainer.gs_resUnit!.sayKeys[0].L()[..20]);
    }
}
