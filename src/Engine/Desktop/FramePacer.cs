namespace Orvane.Engine;

/// <summary>Works out how long to rest after each frame, so that frames come evenly and never faster than asked.</summary>
sealed class FramePacer
{
    /// <summary>
    /// The share of a frame that is not worth a rest. A display that is a hair faster than the rate then sets the pace alone;
    /// resting longer after each frame would end in one that comes too late for it.
    /// </summary>
    const double Slack = 0.01;

    TimeSpan? due;

    /// <param name="now">The time at which the frame's work was done.</param>
    public TimeSpan RestAfterFrame(TimeSpan now, int framesPerSecond)
    {
        var period = TimeSpan.FromSeconds(1.0 / framesPerSecond);

        // Counting from when the frame was due takes up the slack of oversleeping; a late frame is not made up for.
        var next = (due ?? now) + period;
        due = next - now > period * Slack ? next : now;
        return due.Value - now;
    }
}
