namespace Orvane.Tests;

public sealed class BlowJourneys : FieldJourney
{
    const int Duskcap = 304;

    [Fact]
    public void APlainAttackHurtsWhatStandsAheadAndShowsHowMuch()
    {
        Server.Switches.AreMonstersPeaceful = true;
        EnterWorld("Ann", mapID: Meadow);
        Command($"//spawn {Duskcap}");
        Pass(0.2);
        var monster = Scene.unitList.Single(unit => unit.gs_tunit!.dataID == Duskcap).gs_tunit!;

        Press(Key.Space);
        WaitUntil(() => monster.hp < monster.maxHP, 0.25, "The blow did not land");

        Assert.Contains($"{monster.maxHP - monster.hp}", Texts);
        Assert.Equal(0, Assert.Single(Received.OfType<UnitAttacked>()).fire_id);
    }
}
