/*
 * Stages the enemy and ally selectors in a sample scene. Both samples first add units through
 * SelectorScene.Add and teach the skill through Learn, and only then call Show, which closes the
 * window if the skill is not learned or no candidate is found. Venom and Mend are the skills that
 * the two windows are opened for.
 */
namespace Orvane;

sealed class Popup_EnemySelectorSample : SceneSample<Popup_EnemySelector>
{
    const int Venom = 2002;

    protected override void Fill(Popup_EnemySelector screen)
    {
        var poisoned = SelectorScene.Add(UnitType.ENEMY, 301, new(40, 0), health: 35);
        // The buff ends five seconds after the scene is filled, so its row counts down from about
        // 5.0.
        poisoned.gs_tunit!.buff.Add(new() { id = 101, level = 1, untilAt = (long)GameTime.Get().NowSeconds + 5 });
        SelectorScene.Add(UnitType.ENEMY, 304, new(-44, 10), health: 100);
        SelectorScene.Add(UnitType.ENEMY, 302, new(96, -64), health: 70);
        SelectorScene.Learn(Venom);
        MyPlayerUnitManager.SetManualTarget(poisoned);
        // Cooling starts before the window opens, so its header has a running cool-down to show.
        MyPlayerUnit.Get()!.StartSkillCooling(Venom, 5f);
        screen.Show(Venom, showPickNumber: true);
    }
}

sealed class Popup_AllySelectorSample : SceneSample<Popup_AllySelector>
{
    const int Mend = 4002;

    protected override void Fill(Popup_AllySelector screen)
    {
        Join("Yara", new(64, 32), health: 30);
        Join("Isolde", new(-96, -32), health: 85);
        Join("Corwin", new(260, 0), health: 55);
        Join("Petra", new(32, -96), health: 100);
        SelectorScene.Learn(Mend);
        MyPlayerUnitManager.GetTUnit()!.dataID = Outfit.OfJobs[1].Body;
        screen.Show(Mend, showPickNumber: true);
    }

    static void Join(string name, Vector2 offset, int health)
    {
        var record = SelectorScene.Add(UnitType.PLAYER, Outfit.OfJobs[0].Body, offset, health, name).gs_tunit!;
        // The room's player gets the same id as the unit's record, which ties the two together.
        Room.Get()!.troom.players.Add(new TPlayer { id = record.playerID });
    }
}

static class SelectorScene
{
    public static void Learn(int skillID)
    {
        var learned = new TSkill { data_id = skillID, level = 3 };
        (MyPlayer.Get()!.gs_tplayer!.skills ??= new()).skills.Add(learned);
        // The player's skill data is handed the same record that was just added to the list, so
        // both hold level 3.
        MyPlayer.Get()!.GetSkillByDataID(skillID)!.UpdateTSkill(learned);
    }

    /// <summary>Puts a unit beside the player's.</summary>
    public static MovableUnit Add(int type, int body, Vector2 offset, int health, string name = "")
    {
        var scene = Scene_Game.Get()!;
        var record = new SampleUnits().Record(type, body, MyPlayerUnitManager.GetPosition() + offset, name);
        // The id comes from the number of units now in the scene: with three there, it is 903.
        record.id = 900 + scene.unitList.Count;
        // Only a player gets an id above 0. SelectorCell takes the record's name for those and the
        // resource's name for the others.
        record.playerID = type == UnitType.PLAYER ? record.id : 0;
        record.hp = health;
        record.mp = 60;
        record.maxMP = 100;
        return scene.CreateUnit(record);
    }
}
