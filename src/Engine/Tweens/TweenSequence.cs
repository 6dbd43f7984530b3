namespace Orvane.Engine;

/// <summary>Tweens, pauses and calls one after another or side by side. Shape each part before it is handed in.</summary>
public sealed class TweenSequence : Tween
{
    readonly List<(float Start, Tween Part)> parts = [];
    float duration, lastStart, shownTime;

    internal TweenSequence() => Curve = Ease.Linear;

    private protected override float Duration => duration;

    /// <summary>After all that is in the sequence so far.</summary>
    public TweenSequence Then(Tween part) => At(duration, part);

    /// <summary>Together with the part that was handed in last.</summary>
    public TweenSequence With(Tween part) => At(lastStart, part);

    public TweenSequence At(float seconds, Tween part)
    {
        if (double.IsInfinity(part.Length))
            throw new ArgumentException("A sequence cannot hold an endless tween; loop the sequence instead.", nameof(part));
        part.IsAdopted = true;
        parts.Insert(parts.FindLastIndex(other => other.Start <= seconds) + 1, (seconds, part));
        lastStart = seconds;
        duration = Math.Max(duration, seconds + (float)part.Length);
        return this;
    }

    public TweenSequence Wait(float seconds) => Then(Over(seconds, static _ => { }));

    public TweenSequence Call(Action action) => Then(Over(0, static _ => { }).OnComplete(action));

    internal override void Rewind()
    {
        RewindParts();
        base.Rewind();
    }

    private protected override void Show(float share)
    {
        float time = Curve.At(share) * duration, before = shownTime;
        shownTime = time;

        // Parts that change the same value must be shown in the order in which the time passes over them.
        for (int i = 0; i < parts.Count && !IsDone; i++)
        {
            var (start, part) = parts[time >= before ? i : parts.Count - 1 - i];
            if (Math.Max(time, before) >= start)
                part.Seek(time - start);
        }
    }

    private protected override void BeginPass()
    {
        Show(1);
        RewindParts();
    }

    void RewindParts()
    {
        shownTime = 0;
        for (int i = parts.Count - 1; i >= 0; i--)
            parts[i].Part.Rewind();
    }
}
