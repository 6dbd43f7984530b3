/*
 * Checks that a gauge reaches its target, sizes its picture to match and reports its ends, also
 * when a listener starts a new run from within the report.
 */
namespace Orvane.Tests;

public sealed class GaugeTests : ScreenTest
{
    [Fact]
    public void AGaugeRunsToItsTargetAndTellsEveryEnd()
    {
        var gauge = Build<UIGauge>(
            "<UIGauge size='110 20' left='6' right='4' top='2' fillAmount='0.2'><Image name='imgValue' /></UIGauge>");
        int ends = 0;
        gauge.OnPlayEnded += () => ends++;
        gauge.Play(0.2f);
        Assert.Equal((false, 0), (gauge.isPlaying, ends));

        gauge.Play(0.8f);
        Pass(0.5);
        Assert.Equal((true, 1), (gauge.isPlaying, ends));
        Pass(0.2);

        // Inside the margins the width is 110 - 6 - 4 = 100, of which 0.8 is 80; the height is 20
        // - 2 = 18.
        Assert.Equal((false, 2, new Vector2(80, 18)), (gauge.isPlaying, ends, gauge.imgValue!.Rect.Size));
    }

    [Fact]
    public void AGaugesListenerMayStartTheNextRun()
    {
        var gauge = Build<UIGauge>("<Gauge with='UIGauge' />");
        // Each end asks for 0.5 again, so the value must settle there without the calls nesting
        // forever.
        gauge.OnPlayEnded += () => gauge.Play(0.5f);

        gauge.Play(0);
        Pass(2);

        Assert.Equal(0.5f, gauge.Get<Gauge>()!.Value);
    }
}
