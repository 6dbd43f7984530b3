/*
 * Checks the movements that the server steers by a single message: walks around and towards a
 * target, pushes and jumps. The unit is an enemy that starts at the origin; a test gives one
 * order, plays some time and compares the place it reached. Where an order is cut short by a stop,
 * a second push or a new place, the test also checks that the unit is left free to move or no
 * longer running.
 */
namespace Orvane.Tests;

public class SteeredWalkTests : UnitTest
{
    readonly MovableUnit unit;

    public SteeredWalkTests() => unit = Add(UnitType.ENEMY);

    /// <summary>
    /// After 30 frames at 60 a second the unit is 30 along its first axis: x for style 0, y for
    /// style 1. Both axes are 105 long together, or 1.75 s, so the 2.5 s played are enough. Style 2
    /// does not move.
    /// </summary>
    [Theory]
    [InlineData(0, 30, 0, 60, 45)]
    [InlineData(1, 0, 30, 60, 45)]
    [InlineData(2, 0, 0, 0, 0)]
    public void TheAxesAreWalkedInTheOrderOfTheStyle(int style, float soonX, float soonY, float endX, float endY)
    {
        unit.HandleUnitGoAroundMove(new() { moveStyle = style, targetX = 60, targetY = 45, moveSpeed = 60 });

        Stage.Step(30);
        Assert.InRange(Vector2.Distance(new(soonX, soonY), unit.gs_position), 0, 1.1f);
        Stage.Play(2);
        Assert.Equal(new Vector2(endX, endY), unit.gs_position);
    }

    /// <summary>
    /// The unit stands at 0 while the message names another start. A gap of 12 changes nothing, 15
    /// and 20 raise the speed, and 60 puts the unit on the start at normal speed. With the start at
    /// -20 the unit is ahead and keeps its place and speed.
    /// </summary>
    [Theory]
    [InlineData(12, 40, 0, 100)]
    [InlineData(20, 30, 0, 135)]
    [InlineData(60, 70, 60, 100)]
    [InlineData(15, 55, 0, 123.75f)]
    [InlineData(-20, 10, 0, 100)]
    public void AUnitThatIsNotAtTheStartHurriesOrJumpsUnlessItIsAhead(int start, int goal, float x, float speed)
    {
        unit.HandleUnitGoTargetMove(new() { positionX = start, targetX = goal, moveSpeed = 100 });

        Assert.Equal(x, unit.gs_position.X);
        Assert.Equal(speed, unit.gs_moveSpeed, 0.01f);
    }

    [Fact]
    public void AStopEndsTheWalk()
    {
        unit.HandleUnitGoAroundMove(new() { targetX = 600, moveSpeed = 60 });
        Stage.Play(0.5f);
        unit.HandleUnitStopMove(new());
        var place = unit.gs_position;
        Stage.Play(0.5f);

        Assert.Equal((place, false), (unit.gs_position, unit.HasState(UnitState.RUNNING)));
    }

    [Fact]
    public void ASecondPushLeavesTheUnitFreeToMove()
    {
        int ended = 0;
        unit.PushUnitDo(100, 0, 1, () => ended++);
        Stage.Play(0.5f);
        // Comes halfway through the first push. The end of the first must not free the unit early,
        // yet both callbacks run, and nothing of the first push's way is left in the final place.
        unit.PushUnitDo(0, 80, 1, () => ended++);
        Assert.False(unit.gs_tunit!.moveEnabled);

        Stage.Play(1.1f);

        Assert.Equal((new Vector2(0, 80), true, 2), (unit.gs_position, unit.gs_tunit.moveEnabled, ended));
    }

    [Fact]
    public void AUnitThatIsPlacedDuringAPushStaysWhereItWasPut()
    {
        unit.PushUnit(100, 0, 1);
        Stage.Play(0.5f);

        // Placing the unit ends the push and gives back the freedom to move that the push had
        // taken.
        unit.ClearState(new(500, 500), Vector2.UnitY);
        Stage.Play(1);

        Assert.Equal((new Vector2(500, 500), true), (unit.gs_position, unit.gs_tunit!.moveEnabled));
    }

    /// <summary>
    /// NaN fails every ordered comparison, so a check for seconds &lt;= 0 alone would not catch it.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(float.NaN)]
    public void AJumpWithoutADurationLandsAtOnce(float seconds)
    {
        unit.JumpUnit(seconds, 64, 32, 1, 0);

        Assert.Equal((new Vector2(64, 32), Vector2.UnitX, true),
            (unit.gs_position, unit.gs_direction, unit.gs_tunit!.moveEnabled));
    }
}
