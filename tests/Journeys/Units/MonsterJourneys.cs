namespace Orvane.Tests;

public class MonsterJourneys : Journey
{
    [Fact]
    public void MonstersRoamWithoutJumpsOverABadNetwork()
    {
        EnterWorld("Ann", mapID: Meadow);
        Server.Switches.Jitter = 0.1;
        Server.Switches.Hiccup = 0.15;
        Pass(2);
        var monsters = Scene_Game.Get()!.unitList.FindAll(unit => unit.gs_tunit!.type == UnitType.ENEMY);
        var steps = new List<float>();

        for (int frame = 0; frame < 1800; frame++)
        {
            var places = monsters.ConvertAll(monster => monster.gs_position);
            Frame();
            steps.AddRange(monsters.Zip(places, (monster, place) => Vector2.Distance(monster.gs_position, place)));
        }

        Assert.InRange(steps.Max(), 0.5f, 5);
    }
}
