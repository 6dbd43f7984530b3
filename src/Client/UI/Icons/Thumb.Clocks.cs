using System.Globalization;
using static Orvane.Thumb.FlagOption;

namespace Orvane;

// What changes with time: the gauge and the cool-down.
public sealed partial class Thumb
{
    /// <summary>Both kinds of cool-down share the shade; the time that is left stands on it while waiting.</summary>
    const FlagOption CoolShade = COOL_CHANNELING, CoolText = COOL_WAITING;

    const float UpdateGap = 0.5f;

    Func<float>? _funcGetGaugeFillAmount;
    float gaugeFill = 1;
    double nextGaugeAt;
    (FlagOption Kind, float Total, double EndsAt)? cooling;
    int writtenSeconds = -1;

    public static string GetCoolText(float seconds) => TimeSpan.FromSeconds(seconds).ToString11();

    public IThumbView SetGauge(bool isOn) => Set(GAUGE, isOn).SetGauge(gaugeFill);

    public IThumbView SetGauge(float value01)
    {
        gaugeFill = Math.Clamp(value01, 0, 1);
        if (marks.Shown(GAUGE) is not { } gauge)
            return this;
        gauge.Get<Gauge>()!.Value = gaugeFill;

        // A full one tells nothing, and would cover the grade's stripe.
        gauge.Get<CanvasGroup>()!.Opacity = gaugeFill < 1 ? 1 : 0;
        return this;
    }

    /// <summary>The gauge asks the function twice a second. Without one it is hidden.</summary>
    public IThumbView SetUpdate_Gauge(Func<float>? getFill)
    {
        _funcGetGaugeFillAmount = getFill;
        nextGaugeAt = Time.Unscaled + UpdateGap;
        return SetGauge(getFill != null).SetGauge(getFill?.Invoke() ?? gaugeFill);
    }

    public IThumbView UpdateCoolChanneling(float totalSec, float leftSec) => ShowCooling(COOL_CHANNELING, totalSec, leftSec);

    public IThumbView UpdateCoolWaiting(float totalSec, float leftSec) => ShowCooling(COOL_WAITING, totalSec, leftSec);

    public IThumbView PlayCoolChanneling(float totalSec, float leftSec) => PlayCooling(COOL_CHANNELING, totalSec, leftSec);

    public IThumbView PlayCoolWaiting(float totalSec, float leftSec) => PlayCooling(COOL_WAITING, totalSec, leftSec);

    public IThumbView HideCoolWaiting()
    {
        marks.Hide(CoolShade | CoolText);
        return this;
    }

    protected override void OnLateFrame()
    {
        if (_funcGetGaugeFillAmount != null && Time.Unscaled >= nextGaugeAt)
        {
            nextGaugeAt = Time.Unscaled + UpdateGap;
            SetGauge(_funcGetGaugeFillAmount());
        }

        // Whatever takes the shade away ends the run too, or it would come back over the next thing.
        if (!marks.Shows(CoolShade))
            cooling = null;
        if (cooling is var (kind, total, endsAt))
            ShowCooling(kind, total, (float)(endsAt - Time.Unscaled));
    }

    // By the moment of its end, so that it is still right after the icon was hidden for a while.
    IThumbView PlayCooling(FlagOption kind, float totalSec, float leftSec)
    {
        cooling = (kind, totalSec, Time.Unscaled + leftSec);
        return ShowCooling(kind, totalSec, leftSec);
    }

    /// <summary>Seconds tick on several icons all through a fight, so they are written without making a string.</summary>
    static void WriteCoolText(Label label, float seconds)
    {
        const string Place = "{0}";
        var format = "Time_Seconds_Text".L().AsSpan();
        int at = format.IndexOf(Place);
        Span<char> digits = stackalloc char[2], text = stackalloc char[32];
        if (seconds < TimeSpan.SecondsPerMinute && at >= 0
            && ((int)seconds).TryFormat(digits, out int count, provider: CultureInfo.InvariantCulture)
            && text.TryWrite($"{format[..at]}{digits[..count]}{format[(at + Place.Length)..]}", out int length))
            label.SetText(text[..length]);
        else
            label.Text = GetCoolText(seconds);
    }

    IThumbView ShowCooling(FlagOption kind, float totalSec, float leftSec)
    {
        if (leftSec <= 0 || totalSec <= 0 || !ContainsFlagOption(kind))
            return HideCoolWaiting();
        var shade = marks.Set(CoolShade, true)!.Get<Image>()!;
        shade.FillAmount = leftSec / totalSec;
        shade.Reverse = kind == COOL_WAITING;

        // The last second is the shade's alone: after each strike it covers all skills for a moment.
        if (marks.Set(CoolText, kind == COOL_WAITING && leftSec >= 1) is { } text && writtenSeconds != (int)leftSec)
        {
            WriteCoolText(text.Get<Label>()!, leftSec);
            writtenSeconds = (int)leftSec;
        }
        return this;
    }
}
