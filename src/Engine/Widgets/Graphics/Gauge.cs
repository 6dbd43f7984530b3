/*
 * Setting the value only moves a target; each late frame brings the fill and its trail closer, and
 * the skin reads both through ISkinned. Until the first late frame after activation, a new value
 * shows at once.
 */
namespace Orvane.Engine;

/// <summary>Shows how full something is. The fill glides to a new value, and what was lost lingers for a moment.</summary>
public sealed class Gauge : Widget, ISkinned
{
    const float FillRate = 14, TrailRate = 3, Settled = 0.001f;

    float shown, trail;
    bool isInView;
    Label? caption;

    public float Value
    {
        get;
        set
        {
            field = float.IsNaN(value) ? 0 : Math.Clamp(value, 0, 1);
            if (!isInView)
                shown = trail = field;
        }
    }

    /// <summary>Stands in the middle, as "120 / 300".</summary>
    public string Text
    {
        get => caption?.Text ?? "";
        set => (caption ??= Template.Of("""<Label name="Text" look="over" at="center" />""").Create<Label>(Object)).Text = value;
    }

    SkinState ISkinned.State => SkinState.Normal;

    (float From, float To) ISkinned.Span => (0, shown);

    float ISkinned.Trail => trail > shown ? trail : 0;

    protected override void OnDeactivate()
    {
        isInView = false;
        shown = Value;
        trail = Value;
    }

    protected override void OnLateFrame()
    {
        isInView = true;
        shown = Approach(shown, FillRate);
        // The trail never falls below the fill, so it shows only after a loss.
        trail = Math.Max(Approach(trail, TrailRate), shown);
    }

    /// <summary>
    /// The exponential makes the glide independent of the frame rate: after 0.1 seconds about 25%
    /// of the gap is left at rate 14, and 74% at rate 3.
    /// </summary>
    float Approach(float from, float rate) =>
        Math.Abs(Value - from) < Settled ? Value : float.Lerp(Value, from, MathF.Exp(-rate * Time.UnscaledDelta));
}
