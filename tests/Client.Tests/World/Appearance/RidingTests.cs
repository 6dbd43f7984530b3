/*
 * Checks what a mount does to its rider: height, direction, removal and stealth. The constructor
 * defines a rider and a pony as prefabs of their own and loads tables for units, items and buffs.
 * Record builds the unit's record with or without the pony, and Arrive adds the unit and plays a
 * second so that both prefabs are there when a test looks.
 */
namespace Orvane.Tests;

/// <summary>A body with a saddle, and a mount that is a template of its own.</summary>
public class RidingTests : StoreTest
{
    /// <summary>
    /// Pony and Stealth can share the number 1 because items and buffs are in separate tables.
    /// </summary>
    const int Rider = 100, Pony = 1, Stealth = 1, Flare = 2;

    readonly SampleUnits sampleUnits;

    public RidingTests()
    {
        Open("Units",
            ("rider.prefab", "<Object><UnitSkin><SkinSlot type='Pet' /></UnitSkin></Object>"),
            ("pony.prefab", "<UnitSkin with='Animator' petOffsetY='10'><SkinSlot with='SpriteRenderer' /></UnitSkin>"));
        LoadTables(
            Table("Units", $"<U ID='{Rider}'><Height>40</Height><Prefab>Units/rider.prefab</Prefab></U>"),
            Table("Items", $"""
                <I ID='{Pony}'><Type>PET</Type><PetType>RIDE</PetType><Tag>USE_PREFAB</Tag><Prefab>Units/pony.prefab</Prefab></I>
                """),
            Table("Buffs", $"<B ID='{Stealth}'><Tag>TRANSPARENT</Tag></B><B ID='{Flare}'><Tag>NO_TRANSPARENT</Tag></B>"));
        sampleUnits = new SampleUnits();
    }

    [Fact]
    public void AMountLiftsItsRiderTurnsWithHimAndGoesWhenHeGetsOff()
    {
        var unit = Arrive(Record(rides: true));
        var body = unit.Object.GetInChildren<UnitSkin>()!;
        var pony = unit.gs_ridePetSkin!;
        unit.gs_direction = Vector2.UnitX;
        // The pony's petOffsetY of 10 lifts the body to 10, and the pony stands 14 higher at 24.
        // The unit's height grows from 40 by both, to 64.
        Assert.Equal((10, 14 + 10, 40 + 10 + 14), (body.Object.Position.Y, pony.Object.Position.Y, unit.Height));
        Assert.Equal(-1, pony.Object.LocalScale.X);

        unit.HandleTUnit(Record(rides: false), fixPosition: false);
        Stage.Play(1);

        // Getting off takes back the whole lift and destroys the pony.
        Assert.Equal((0, 40, true), (body.Object.Position.Y, unit.Height, pony.IsDestroyed));
    }

    [Fact]
    public void TheNextRidersMountMovesToo()
    {
        Arrive(Record(rides: true)).DestroyUnit(fadeOut: false);

        // The first rider left with his mount, so the second one's must have a running animator
        // again.
        Assert.True(Arrive(Record(rides: true)).gs_ridePetSkin!.animator!.IsActive);
    }

    /// <summary>
    /// Under stealth others see nothing, the player sees his own unit at half opacity, and the
    /// NO_TRANSPARENT buff outweighs the stealth. Rider and mount must agree.
    /// </summary>
    [Theory]
    [InlineData(false, 0, Stealth)]
    [InlineData(true, 0.5f, Stealth)]
    [InlineData(false, 1, Stealth, Flare)]
    public void StealthHidesTheMountAsWellUnlessItIsLifted(bool isMe, float opacity, params int[] buffs)
    {
        var record = Record(rides: true);
        record.buff.AddRange(buffs.Select(id => new TBuff { id = id }));

        var unit = Arrive(record, isMe);

        Assert.Equal((opacity, opacity), (unit.transparency, unit.gs_ridePetSkin!.Object.GetInChildren<SpriteRenderer>()!.Alpha));
    }

    TUnit Record(bool rides)
    {
        var record = sampleUnits.Record(UnitType.PLAYER, Rider, Vector2.Zero);
        // The mount is named in two places, the clothes and pet2, and both are set or cleared
        // together.
        record.clothes = new() { pet = rides ? new() { data_id = Pony } : null };
        record.pet2 = rides ? new() { pet_data_id = Pony } : null;
        return record;
    }

    MovableUnit Arrive(TUnit record, bool isMe = false)
    {
        var unit = isMe ? SampleUnits.AddMe(record) : sampleUnits.Add(record);
        Stage.Play(1);
        return unit;
    }
}
