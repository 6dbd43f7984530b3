/*
 * Checks automatic play in the running client: hunting, waiting, fetching drops, ending with a
 * quest and lasting over a change of map. StartHunting provides potions and skills and switches it
 * on with a key, while one test lets a quest start it. The tests then watch the requests that
 * reach the server and the state of Ann and her client. LeaveSpoils stages a drop in the client
 * alone, so that fetching can be tested without a kill.
 */
using Orvane.Formats;

namespace Orvane.Tests;

/// <summary>HUNT_MINUTES sets how long each job hunts.</summary>
public sealed class AutoPlayJourneys() : FightJourney(hasMonsters: true)
{
    const int Mirefen = 1103, Rimefell = 1104, MorningRound = 104, Spoils = 1;
    /// <summary>
    /// The seconds that may pass between two gains before the hunt counts as stuck.
    /// </summary>
    const double LongestPause = 45;

    /// <summary>
    /// Compared as a pair, so a level gained counts as progress whatever it does to the experience.
    /// </summary>
    static (int Level, long Experience) Progress => (Me.GetPlayerLevel(), Me.gs_tplayer!.@private!.exp);

    /// <summary>
    /// Looked up at each use, so after a change of map it belongs to the unit then in play.
    /// </summary>
    static SceneObject Mark => MyPlayerUnit.Get()!.gs_s.unitUI!.Object.Search("iconAutoAttacking")!;

    [Theory]
    [InlineData(Job.NOVICE, 1, Meadow)]
    [InlineData(Job.WARRIOR, 22, Amberwood)]
    [InlineData(Job.THIEF, 9, Barrow)]
    [InlineData(Job.MAGICIAN, 22, Mirefen)]
    [InlineData(Job.SHAMAN, 45, Rimefell)]
    public void ItHuntsDrinksAndPicksUpWithoutGettingStuck(int job, int level, int map)
    {
        int minutes = ValueGrammar.ParseOr(Environment.GetEnvironmentVariable("HUNT_MINUTES"), 1);
        EnterAs(job, level, map);
        // A boss takes longer than a pause may last.
        Server.With("Ann", static player => player.Field.Monsters.Where(static monster => monster.IsBoss).ToList()
            .ForEach(player.Field.Remove));
        // Three quarters of her health are taken, 300 of 400 for example, so that she has reason
        // to drink.
        Command($"//hurt {Ann.gs_tunit!.hp * 3 / 4}");
        StartHunting();

        int kills = 0;
        // The time is checked only between kills, so the last one may still take its full pause.
        // Each change of Progress counts as one kill.
        for (double end = Time.Now + minutes * 60; Time.Now < end; kills++)
        {
            var before = Progress;
            WaitUntil(() => Progress != before, LongestPause, $"No kill followed the one at {Ann.gs_position}, {Time.Now:0} s");
        }

        // One minute asks for at least three kills.
        Assert.True(kills > 2 * minutes, $"Only {kills} kills");
        Assert.Contains(Used, id => id != MovableUnit.BasicAttack);
        Assert.NotEmpty(Received.OfType<UsePotionItem>());
        Assert.NotEmpty(Received.OfType<RequestGetDropItem>());
    }

    [Fact]
    public void ItWaitsInPeaceWhenAllMonstersAreBeyondItsRange()
    {
        EnterAs(Job.WARRIOR);
        GameSettingsWithPlayer.Get().autoPlayRangeIndex = 1;
        var start = Ann.gs_position;
        StartHunting();
        Pass(5);

        Assert.Equal(start, Ann.gs_position);
        // A single choice of target is allowed, but not one repeated again and again.
        Assert.InRange(Received.OfType<SetSelectTarget>().Count(), 0, 1);
    }

    [Fact]
    public void ItGoesInOneStretchToWhatIsStillFlyingOutOfAVictim()
    {
        EnterAs(Job.WARRIOR);
        GameSettingsWithPlayer.Get().autoPlayRangeIndex = 1;
        StartHunting();
        // Drops what was sent before, so that only the walk to the spoils is counted.
        Received.Clear();
        var place = LeaveSpoils();
        Pass(0.9);

        Assert.InRange(Vector2.Distance(Ann.GetColliderCenter(), place), 0, 50);
        // A speed of 0 is a stop. A second one would mean that she halted on the way and set off
        // again.
        Assert.Single(Received.OfType<UnitMove2>(), static move => move.moveSpeed == 0);
    }

    [Fact]
    public void TheSpoilsOfAQuestsLastKillAreStillPickedUp()
    {
        EnterAs(Job.WARRIOR);
        Command($"//quest {MorningRound}");
        WaitUntil(() => Me.quest.IsDoingQuest(MorningRound));
        Me.quest.OnQuest(MorningRound);
        WaitUntil(() => Scene_Game.IsAutoOn);

        // The same command that gave the quest now completes it, which ends automatic play before
        // the spoils fall.
        Command($"//quest {MorningRound}");
        WaitUntil(() => !Scene_Game.IsAutoOn);
        LeaveSpoils();

        WaitUntil(() => Received.OfType<RequestGetDropItem>().Any(static wish => wish.dropItemID == Spoils));
    }

    [Fact]
    public void ItsMarkOverTheHeadComesAlongToTheNextMap()
    {
        EnterAs(Job.WARRIOR);
        GameSettingsWithPlayer.Get().autoPlayRangeIndex = 1;
        StartHunting();
        Assert.True(Mark.ActiveInTree);

        Command($"//go {Amberwood}");
        WaitUntil(() => Room.troom.mapID == Amberwood && Scene.terrain.Loaded);
        Assert.Equal((true, false, true), (Scene_Game.IsAutoOn, Ann.IsAutoMoving, Mark.ActiveInTree));
    }

    /// <summary>As if a victim of Ann's had fallen beside her.</summary>
    Vector2 LeaveSpoils()
    {
        // Ann stands in for her own victim, which ties the drop to a kill of hers.
        Ann.RememberKill(Ann);
        var place = Ann.gs_position + new Vector2(0, 70);
        Push(new DropItemAdded
        {
            erupt = true,
            dropItem = new TDropItem
            {
                id = Spoils, type = (int)DropItemType.ITEM, pos_x = place.X, pos_y = place.Y,
                item = new TItem { data_id = Me.potion_1, count = 1 },
            },
        });
        return place;
    }

    void StartHunting()
    {
        Command($"//item {Me.potion_1} 900");
        // The basic attack is left out, so the slots hold the skills that the hunting test expects
        // to see used.
        FillQuickSlots(Me.gs_tplayer!.skills!.skills.Select(skill => (int)skill.data_id)
            .Where(id => id != MovableUnit.BasicAttack));
        Press(Key.F);
        WaitFor("Auto play is on");
    }
}
