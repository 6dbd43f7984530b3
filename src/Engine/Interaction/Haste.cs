namespace Orvane.Engine;

/// <summary>Tells whether somebody who presses again and again at one place, or one key, has seen what came up there meanwhile.</summary>
sealed class Haste
{
    /// <summary>Between two presses of somebody who presses on. A pause that is longer by the factor ends it.</summary>
    const double SlowestRhythm = 0.75, RhythmBreak = 1.25;

    /// <summary>Whoever still presses after this time means it.</summary>
    const double LongestBlindness = 3;

    /// <summary>Nobody reads between presses that follow each other so quickly.</summary>
    const double LongestBurstPause = 0.3;

    double cameUpAt = double.NegativeInfinity, pressedAt = double.NegativeInfinity, pause = double.PositiveInfinity;

    /// <summary>When somebody began to press in the present rhythm.</summary>
    double runBeganAt;

    /// <summary>Since then it can be pressed, which may be later than it came up.</summary>
    double openAt = double.NegativeInfinity;

    /// <summary>It came up only a moment ago.</summary>
    public bool IsUnseen => Age < Unsolicited.SecondsToNotice;

    /// <summary>The presses go on as they did before it came up.</summary>
    public bool IsBlind => runBeganAt < (pause < LongestBurstPause ? openAt : cameUpAt) && Age < LongestBlindness;

    double Age => Time.Unscaled - cameUpAt;

    /// <param name="secondsAgo">It has been in sight for so long, but could not be pressed.</param>
    public void SomethingCameUp(double secondsAgo = 0) => (cameUpAt, openAt) = (Time.Unscaled - secondsAgo, Time.Unscaled);

    /// <summary>From now on it is what the presses are for.</summary>
    public void TakeAsSeen() => cameUpAt = openAt = double.NegativeInfinity;

    /// <summary>Something was decided. Whoever did so may confirm it in the rhythm in which they came to it.</summary>
    public void EndRhythm() => pause = double.PositiveInfinity;

    public void Press(bool isAgain)
    {
        double rhythm = pause < SlowestRhythm ? pause * RhythmBreak : 0;
        pause = isAgain ? Time.Unscaled - pressedAt : double.PositiveInfinity;
        pressedAt = Time.Unscaled;
        if (pause >= Math.Max(rhythm, Unsolicited.SecondsToNotice))
            runBeganAt = pressedAt;
    }
}
