using MeltySynth;
using ScorePlayer;

namespace Orvane;

/// <summary>A text that has been read and wound to its place, with the synthesizer that it plays on.</summary>
sealed class Performance
{
    /// <summary>After a longer stall the tune goes on where it was, instead of sounding all that it missed at once.</summary>
    const float LongestStep = 0.1f;

    /// <summary>Enough for two hundred tracks at the fastest tempo.</summary>
    const int TicksPerFrame = 512;

    readonly StreamSynthesizer _midiStreamSynthesizer;
    readonly PlayerMML _mmlPlayer;

    /// <summary>Any start but zero will do, which the player takes for "no time has passed".</summary>
    TimeSpan clock = TimeSpan.FromDays(1);

    Performance(SoundFont? bank)
    {
        _midiStreamSynthesizer = new StreamSynthesizer(bank);
        _mmlPlayer = new PlayerMML(_midiStreamSynthesizer);
    }

    public ISampleSource Sound => _midiStreamSynthesizer;

    public bool IsPlaying => _mmlPlayer.Playing;

    /// <summary>Runs through the whole song, which may take longer than a frame: call it on a worker.</summary>
    /// <param name="time">Seconds that have been played already; below zero, seconds until it begins.</param>
    /// <returns>Null when the text is refused.</returns>
    public static Performance? Prepare(SoundFont? bank, string mml, float time)
    {
        var performance = new Performance(bank);
        try
        {
            performance._mmlPlayer.Load(mml);
        }
        catch (Exception error) when (error is SongSizeException or SongDurationException or OverflowException)
        {
            Log.Once(LogLevel.Warning, $"A performance was refused: {error.Message}");
            return null;
        }

        long milliseconds = (long)Math.Round(time * 1000.0, MidpointRounding.AwayFromZero);
        performance._mmlPlayer.Seek(performance.clock, TimeSpan.FromMilliseconds(milliseconds));
        performance._mmlPlayer.MaxTicksPerUpdate = TicksPerFrame;
        return performance;
    }

    /// <summary>Plays a few notes unheard, so that the code is compiled on a worker and not in the first note's frame.</summary>
    public static void WarmUp(SoundFont? bank)
    {
        var performance = Prepare(bank, "l64 v9 c&c d r", 0)!;
        var samples = new Vector2[256];
        while (performance.IsPlaying)
        {
            performance.Advance(LongestStep / 4, program: 0);
            performance.Sound.Read(samples);
        }
        performance.Stop();
    }

    public void Advance(float seconds, int program)
    {
        clock += TimeSpan.FromSeconds(Math.Min(seconds, LongestStep));
        _mmlPlayer.SetInstrument(program);
        _mmlPlayer.Update(clock);
    }

    /// <summary>Releases all notes. <see cref="Sound"/> ends when they have died away.</summary>
    public void Stop()
    {
        _mmlPlayer.StopNotes();
        _midiStreamSynthesizer.Finish();
    }
}
