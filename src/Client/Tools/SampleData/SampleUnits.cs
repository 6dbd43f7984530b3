/*
 * Builds unit records and turns them into live units through one object pool. A caller makes a
 * record with Record or Player, may still change its fields, and hands it to Add, or to AddMe for
 * the player's own unit. Both apply the record with a fixed position, so the unit stands at its
 * place at once.
 */
namespace Orvane;

/// <summary>Puts units with their overhead displays on a stage that has no game scene and no server.</summary>
sealed class SampleUnits
{
    const int WalkingSpeed = 120;

    readonly UnitObjectPooling pool;
    /// <summary>
    /// Raised before each use, so ids start at 1. A player's record carries the same number as its
    /// playerID.
    /// </summary>
    long lastID;

    public SampleUnits()
    {
        var holder = new SceneObject(nameof(SampleUnits));
        holder.Add<Panel_UnitUI>();
        pool = holder.Add<UnitObjectPooling>();
    }

    public UnitObjectPooling Pool => pool;

    /// <summary>A living unit's record, facing down, that wears the body of that id.</summary>
    public TUnit Record(int type, int body, Vector2 place, string name = "") => new()
    {
        id = ++lastID,
        playerID = type == UnitType.PLAYER ? lastID : 0,
        type = type,
        name = name,
        dataID = body,
        skin_id = body,
        posX = place.X,
        posY = place.Y,
        dirY = -1,
        hp = 100,
        maxHP = 100,
        moveSpeed = WalkingSpeed,
        moveEnabled = true,
        visible = true,
    };

    /// <summary>
    /// The outfit number wraps round the list: with 5 outfits, number 7 wears the one at index 2.
    /// It must not be negative, since the remainder would be negative too.
    /// </summary>
    public TUnit Player(string name, int outfit, Vector2 place)
    {
        var worn = Outfit.OfJobs[outfit % Outfit.OfJobs.Length];
        var record = Record(UnitType.PLAYER, worn.Body, place, name);
        record.clothes = worn.Clothes();
        return record;
    }

    /// <summary>
    /// Works without the pool, which is why it is static. The unit is registered as the player's
    /// own before its record is applied.
    /// </summary>
    public static MyPlayerUnit AddMe(TUnit record)
    {
        var me = Template.Of<UnitStarter>().Create().Add<MyPlayerUnit>();
        MyPlayerUnit.Set(me);
        me.HandleTUnit(record, fixPosition: true);
        return me;
    }

    public MovableUnit Add(TUnit record)
    {
        var unit = pool.GetUnitObject();
        unit.HandleTUnit(record, fixPosition: true);
        unit.InitUnitUI();
        return unit;
    }
}
