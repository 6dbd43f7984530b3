/*
 * Sends a hostile stranger after Ann at a sideways offset and checks where it stops: close to that
 * offset from her, and no longer moving.
 */
namespace Orvane.Tests;

public class PursuitJourneys : FieldJourney
{
    const int Bristler = 301;
    const long Boar = 900;

    [Theory]
    [InlineData(0)]
    [InlineData(-24)]
    [InlineData(40)]
    public void APursuerComesToRestBesideItsQuarry(float offset)
    {
        EnterWorld();
        var record = Stranger(Boar, unit => (unit.type, unit.skin_id, unit.clothes) = (UnitType.ENEMY, Bristler, null));
        Push(new UnitJoined { unit = record });
        WaitUntil(() => Scene.GetUnitByID(Boar) != null);

        Push(new UnitGoTargetMove
        {
            id = Boar,
            positionX = (int)record.posX,
            positionY = (int)record.posY,
            targetID = (int)Ann.gs_id,
            offsetX = offset,
            moveSpeed = 60,
            timestamp = GameTime.Get().NowSeconds,
        });
        Pass(3);
        var boar = Scene.GetUnitByID(Boar)!;
        var rest = boar.gs_position;
        Frame();

        // Exact equality after one more frame also fails a boar that still creeps or trembles on
        // the spot.
        Assert.Equal(rest, boar.gs_position);
        // With an offset of -24 the boar's X may differ from Ann's by -41 to -7.
        Assert.InRange(rest.X - Ann.gs_position.X - offset, -17, 17);
    }
}
