using System.Collections;

namespace Orvane;

/// <summary>
/// An amount from 0 to 1 that can run to a target at a steady rate and tells its listeners. It shows in the theme's gauge on the
/// same object (<c>&lt;Gauge with="UIGauge" /&gt;</c>), or as the width of a picture of its own, <see cref="imgValue"/>.
/// </summary>
public sealed class UIGauge : Component
{
    public delegate void OnChangeValue(float amount);

    public delegate void OnPlayEnd();

    const float SlowestSpeed = 0.1f;

    static readonly Vector2 TopLeft = Vector2.UnitY;

    /// <summary>The insets of the picture inside the gauge.</summary>
    public float left, right, top, bottom;

    Routine? playing;

    public event OnChangeValue? OnChanged;

    public event OnPlayEnd? OnPlayEnded;

    public float fillAmount
    {
        get;
        set
        {
            float amount = float.IsNaN(value) ? 0 : Math.Clamp(value, 0, 1);
            if (amount == field)
                return;
            field = amount;
            Refresh();
            OnChanged?.Invoke(amount);
        }
    } = 1;

    public Image? imgValue
    {
        get;
        set
        {
            field = value;
            value?.Mode = ImageMode.Sliced;
            value?.Object.SetParent(Object);
        }
    }

    /// <summary>Amount per second.</summary>
    public float playSpeed { get; set => field = Math.Max(SlowestSpeed, value); } = 1;

    public bool isPlaying => playing is { IsDone: false };

    public void Refresh()
    {
        Get<Gauge>()?.Value = fillAmount;
        if (imgValue?.Rect is not { } fill)
            return;
        var position = new Vector2(left, -top);
        var size = (Rect.Size - new Vector2(left + right, top + bottom)) * new Vector2(fillAmount, 1);
        var present = (fill.AnchorMin, fill.AnchorMax, fill.Pivot, fill.AnchoredPosition, fill.Size);
        if (present == (TopLeft, TopLeft, TopLeft, position, size))
            return;
        fill.Pivot = TopLeft;
        fill.Set(TopLeft, TopLeft, position, size);
    }

    /// <summary>If a run was started before, finished or not, the listeners are first told that it has ended.</summary>
    public void Play(float endAmount)
    {
        playing?.Stop();
        if (playing != null)
            OnPlayEnded?.Invoke();
        playing = StartRoutine(RunTo(Math.Clamp(endAmount, 0, 1)));
        // A hidden gauge runs nothing, and should not show a stale amount when it comes back.
        if (playing == null)
            fillAmount = endAmount;
    }

    /// <summary>Ends a run without telling anybody, and shows this amount.</summary>
    public void Stop(float amount)
    {
        playing?.Stop();
        playing = null;
        fillAmount = amount;
    }

    protected override void OnCreated() => Refresh();

    protected override void OnLateFrame() => Refresh();

    IEnumerator RunTo(float target)
    {
        if (target == fillAmount)
            yield break;
        while (fillAmount != target)
        {
            float step = playSpeed * Time.Delta;
            fillAmount = Math.Clamp(target, fillAmount - step, fillAmount + step);
            yield return Wait.Frame;
        }
        // A listener may start the next run, which then finds none to end.
        var finished = playing;
        playing = null;
        OnPlayEnded?.Invoke();
        playing ??= finished;
    }
}
