/*
 * Given the same 0, 600 and true, Set_CastleBattle leaves 0 and false in the pack, while
 * Set_TimeOver keeps 600 and true.
 */
namespace Orvane.Tests;

public sealed class TimerPackTests
{
    [Fact]
    public void OnlyThePlainTimerKeepsItsValuesUnchecked()
    {
        var pack = new TimerPack();
        pack.Set_CastleBattle(0, 600, true);
        Assert.Equal((0, false), (pack.emergencyTime, pack.isReverse));
        pack.Set_TimeOver(0, 600, true);
        Assert.Equal((600, true), (pack.emergencyTime, pack.isReverse));
    }
}
