using ScorePlayer;
using ScorePlayer.MML;

namespace Orvane;

/// <summary>Plays a performance on a synthesizer, by a clock of its own that stands still during a pause.</summary>
public sealed class PlayerMML(ISynthesizer synthesizer) : MultiTrackMMLPlayer
{
    readonly MidiDevice midi = new(synthesizer);
    TimeSpan elapsed, curTime;
    float normalizeScalar = 1;
    volatile bool loop, normalize, paused;

    public override TimeSpan Elapsed => elapsed;

    public bool Paused => paused;

    /// <summary>Starts again at the end.</summary>
    public override bool Loop { get => loop; set => loop = value; }

    /// <summary>Scales the volumes by what <see cref="CalculateNormalization"/> has found.</summary>
    public bool Normalize { get => normalize; set => normalize = value; }

    /// <summary>During a pause it only goes on.</summary>
    public override void Play(TimeSpan currentTime)
    {
        if (paused)
        {
            Unpause();
            return;
        }

        curTime = currentTime;
        elapsed = TimeSpan.Zero;
        StopNotes();
        base.Play(TimeSpan.Zero);
    }

    /// <param name="currentTime">Zero stands for the time of the last update.</param>
    public override void Update(TimeSpan currentTime)
    {
        var passed = currentTime == TimeSpan.Zero ? TimeSpan.Zero : currentTime - curTime;
        curTime += passed;
        if (paused)
            return;

        elapsed += passed;
        midi.HandleTimeOuts(elapsed);
        base.Update(elapsed);
        if (loop && !Playing)
            Play(curTime);
    }

    public override void Stop()
    {
        elapsed = TimeSpan.Zero;
        paused = false;
        StopNotes();
        base.Stop();
    }

    public void Pause()
    {
        if (!paused)
            StopNotes();
        paused = true;
    }

    public void Unpause() => paused = false;

    public override void Seek(TimeSpan currentTime, TimeSpan position)
    {
        bool wasPaused = paused;
        base.Seek(currentTime, position);
        if (wasPaused)
            Pause();
    }

    public override void Mute()
    {
        midi.Muted = true;
        StopNotes();
        base.Mute();
    }

    public override void Unmute()
    {
        midi.Muted = false;
        base.Unmute();
    }

    /// <summary>The General MIDI program of the notes to come.</summary>
    public void SetInstrument(int program) => midi.SetInstrument(program);

    public void RecalculateDuration() => CalculateDuration();

    /// <summary>Finds the factor that makes the song's loudest volume the full one.</summary>
    public void CalculateNormalization()
    {
        int peak = Tracks.Select(PeakOf).DefaultIfEmpty().Max();
        normalizeScalar = (float)MMLSettings.FullVolume / (peak > 0 ? peak : MMLSettings.DefaultVolume);
    }

    public void StopNotes() => midi.StopNotes();

    public void CloseDevice() => midi.Close();

    protected override void PlayNote(Note note, int channel, TimeSpan time)
    {
        if (normalize)
            note.Volume = Math.Clamp(note.Volume * normalizeScalar, 0, 1);
        midi.PlayNote(channel, note, time);
    }

    int PeakOf(MMLPlayerTrack track)
    {
        int peak = 0;
        foreach (var cmd in track.Commands)
        {
            if (cmd.Type == MMLCommandType.Volume)
                peak = Math.Max(peak, Settings.VolumeOf(cmd.Number, Mode));
            else if (cmd.IsNote && peak == 0)
                peak = MMLSettings.DefaultVolume;
        }
        return peak;
    }
}
