namespace Orvane.Tests;

/// <summary>Ada, alone in an empty meadow, and the moves of a fight as a client makes them.</summary>
public abstract class FightTest : ServerTest
{
    protected const int Bristler = 301, Duskcap = 304, Warden = 305;
    protected const int Plain = 1, Swing = 5001, Sting = 5002, FirstAid = 5003, Sprint = 5004;

    protected FightTest()
    {
        Replace(Options with { HasMonsters = false });
        Ada = Enter("Ada", Meadow, Clearing);
    }

    /// <summary>A place with free ground all around it, and far to its right.</summary>
    protected static Vector2 Clearing { get; } = (
        from y in Enumerable.Range(0, LandOf(Meadow).Height)
        from x in Enumerable.Range(0, LandOf(Meadow).Width)
        let spot = Land.SpotOn(new(x, y))
        where Enumerable.Range(-1, 3).All(row => LandOf(Meadow).CanWalk(spot + Tiles(-3, row), spot + Tiles(14, row)))
        select spot).First();

    protected ScriptedClient Ada { get; }

    protected TUnit Self => Server.UnitOf("Ada");

    protected static Vector2 Tiles(float x, float y = 0) => new Vector2(x, y) * Land.Tile;

    /// <summary>Puts a monster so many tiles to the right of the clearing, and gives its id.</summary>
    protected long Spawn(int kind, float tiles = 1)
    {
        long id = Server.With("Ada", player =>
            player.Field.Spawn(ResourceUnit.Get(kind)!, Clearing + Tiles(tiles), isNative: true).UnitID);
        Server.Settle();
        return id;
    }

    protected TUnit UnitOf(long id) => Server.With("Ada", player => player.Field.UnitOf(id)!.Describe("English"));

    protected void Command(string line, string name = "Ada")
    {
        Server.Command(name, line);
        Server.Settle();
    }

    /// <summary>Casts to the right, and gives the answer; null for a plain attack that is granted.</summary>
    protected UseSkill.Result? Use(int skillID, long targetID = 0, Vector2? point = null, ScriptedClient? caster = null)
    {
        caster ??= Ada;
        caster.Inbox.RemoveAll(record => record is UseSkill.Result);
        caster.Send(new UseSkill
        {
            skill_id = skillID, selected_unit_id = targetID, dir_x = 1, pos_x = point?.X ?? 0, pos_y = point?.Y ?? 0,
        });
        Server.Settle();
        return caster.Inbox.OfType<UseSkill.Result>().FirstOrDefault(result => result.unit_id == caster.Me!.id);
    }

    protected void Report(long targetID, int skillID = Plain, long fireID = 0, ScriptedClient? caster = null)
    {
        caster ??= Ada;
        caster.Send(
            new UnitAttacked { senderID = caster.Me!.id, targetID = targetID, skillDataID = skillID, fire_id = fireID });
        Server.Settle();
    }

    protected void Strike(long targetID, ScriptedClient? caster = null)
    {
        Use(Plain, caster: caster);
        Report(targetID, caster: caster);
    }

    protected int HitsOn(long unitID) => Ada.Inbox.OfType<UnitAttacked>().Count(hit => hit.targetID == unitID);
}
