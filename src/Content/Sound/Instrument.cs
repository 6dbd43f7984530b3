namespace Orvane.Content;

/// <summary>How a note sounds: a stack of partials that fade, the high ones first, or a band of noise around its pitch.</summary>
sealed record Instrument
{
    /// <summary>Each partial as (multiple of the pitch, strength).</summary>
    public (float Ratio, float Gain)[] Partials { get; init; } = [(1, 1)];

    /// <summary>Above 0 the instrument is noise, and this is how narrow its band is.</summary>
    public float Noise { get; init; }

    public float Gain { get; init; } = 1;

    /// <summary>Seconds.</summary>
    public float Attack { get; init; } = 0.004f;

    /// <summary>Seconds in which the note fades to about a third; 0 holds it.</summary>
    public float Decay { get; init; }

    /// <summary>How much sooner the higher partials fade.</summary>
    public float Damp { get; init; }

    /// <summary>Seconds that the note rings on after its end.</summary>
    public float Release { get; init; } = 0.05f;

    /// <summary>Semitones that the pitch travels while the note sounds.</summary>
    public float Slide { get; init; }

    /// <summary>Semitones.</summary>
    public float Vibrato { get; init; }

    /// <summary>Swings of the vibrato in a second.</summary>
    public float Speed { get; init; } = 5;

    /// <summary>From -1, left, to 1, right.</summary>
    public float Pan { get; init; }

    /// <summary>Where the root of a chord lies for this voice.</summary>
    public int Octave { get; init; } = 3;

    /// <exception cref="FormatException">There is no such setting, or the value does not suit it.</exception>
    public Instrument With(string setting, string value)
    {
        if (setting == "partials")
            return this with { Partials = Array.ConvertAll(value.Split(','), ReadPartial) };
        float number = ValueGrammar.Parse<float>(value);
        return setting switch
        {
            "noise" => this with { Noise = number },
            "gain" => this with { Gain = number },
            "attack" => this with { Attack = number },
            "decay" => this with { Decay = number },
            "damp" => this with { Damp = number },
            "release" => this with { Release = number },
            "slide" => this with { Slide = number },
            "vibrato" => this with { Vibrato = number },
            "speed" => this with { Speed = number },
            "pan" => this with { Pan = number },
            "octave" => this with { Octave = (int)number },
            _ => throw new FormatException($"an instrument has no setting \"{setting}\""),
        };
    }

    static (float, float) ReadPartial(string text) => text.Split(':') is [var ratio, var gain]
        ? (ValueGrammar.Parse<float>(ratio), ValueGrammar.Parse<float>(gain))
        : throw new FormatException($"\"{text}\" is not ratio:strength");
}
