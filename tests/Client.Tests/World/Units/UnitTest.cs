/*
 * Sets up what the tests of units share: small tables with made-up units, skills, items and buffs,
 * a server clock and a pool of sample units. The constructor fills the tables before it makes the
 * sample units, so the ids are known when a test adds a unit. Add and AddMe then make a record at
 * the origin, let the test change it and turn it into a unit; EnterRoom is called first by tests
 * whose rules depend on the room.
 */
namespace Orvane.Tests;

/// <summary>For tests of units on a stage without a game scene.</summary>
public abstract class UnitTest : StoreTest
{
    protected const int Plain = 100, Invincible = 2, Ghost = 3;
    /// <summary>
    /// Potion and Dizzy can both be 1 because items and buffs have tables of their own.
    /// </summary>
    protected const int Potion = 1, Dizzy = 1, Frenzy = 2, Unseen = 3, Stealth = 4;
    protected const int Title = 1, SlowSkill = 7, Combo = 8, Aimed = 9;

    private protected readonly SampleUnits sampleUnits;

    protected UnitTest()
    {
        // Shared by all three bodies, so they differ in their tags and not in size. The tests of
        // blocking count on the 20 by 10 block.
        const string Body = "<Width>24</Width><Height>40</Height><BlockWidth>20</BlockWidth><BlockHeight>10</BlockHeight>";
        LoadTables(
            Table("Units", $"""
                <U ID='{Plain}'><Name>Boar</Name>{Body}</U>
                <U ID='{Invincible}'>{Body}<Tag>INVINCIBLE</Tag></U>
                <U ID='{Ghost}'>{Body}<Tag>IGNORE_COLLISION</Tag><Tag>DONT_TARGETED</Tag></U>
                """),
            Table("Maps", "<M ID='1'><TileWidth>8</TileWidth><TileHeight>8</TileHeight></M>"),
            Table("Items", $"<I ID='{Potion}'/>"),
            Table("Skills", $"""
                <S ID='{SlowSkill}'><MoveDisableTime>1</MoveDisableTime></S>
                <S ID='{Aimed}'><AimType>UNIT</AimType></S>
                <S ID='{Combo}'><AimType>UNIT</AimType><ExtraMaxLevel>2</ExtraMaxLevel>
                  <ExtraChainSkill Level='1' ID='{Aimed}' Percent='100'/><ExtraChainSkill Level='1' ID='{Combo}' Percent='0'/>
                  <ExtraChainSkill Level='1' ID='{SlowSkill}'/><ExtraChainSkill Level='1' ID='99'/></S>
                """),
            Table("Achievements", $"<A ID='{Title}'><TitleName>the Bold</TitleName></A>"),
            Table("Buffs", $"""
                <B ID='{Dizzy}'><Tag>MOVE_REVERSE</Tag></B>
                <B ID='{Frenzy}'><Tag>HOSTILE_TO_ALL</Tag></B>
                <B ID='{Unseen}'><Tag>DONT_TARGETED</Tag></B>
                <B ID='{Stealth}'><Tag>TRANSPARENT</Tag></B>
                """));
        // Starts the server's time at 1000, so a timestamp set a little in the past is still
        // positive.
        GameTime.Get().SetServerTime(Time.Unscaled, 1000);
        sampleUnits = new SampleUnits();
    }

    protected static double Now => GameTime.Get().NowSeconds;

    /// <summary>
    /// Map 1 is the one map in the table above.
    /// </summary>
    protected static void EnterRoom(int mode) =>
        Shell.Room = new Room(new JoinRoom { room = new() { mode = mode, mapID = 1 } });

    protected MovableUnit Add(int type = UnitType.PLAYER, Action<TUnit>? change = null, int body = Plain)
    {
        var record = sampleUnits.Record(type, body, Vector2.Zero);
        // Runs before the unit exists, so the unit is built from the changed record and sees no
        // later change of team or place.
        change?.Invoke(record);
        return sampleUnits.Add(record);
    }

    protected MyPlayerUnit AddMe(Action<TUnit>? change = null)
    {
        var record = sampleUnits.Record(UnitType.PLAYER, Plain, Vector2.Zero);
        change?.Invoke(record);
        return SampleUnits.AddMe(record);
    }
}
