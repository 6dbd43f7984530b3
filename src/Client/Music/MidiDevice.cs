using ScorePlayer;

namespace Orvane;

/// <summary>Starts notes on a synthesizer, and releases each when its time is up.</summary>
public sealed class MidiDevice(ISynthesizer sequencer)
{
    const int FullVelocity = 127;

    /// <summary>A note ends this much early, so that it is heard apart from the next.</summary>
    static readonly TimeSpan Gap = TimeSpan.FromMilliseconds(10);

    readonly List<NoteTimeOut> timeOuts = [];
    int _instrument = 1;

    /// <summary>Notes started since the last <see cref="HandleTimeOuts"/>.</summary>
    int started;

    public bool Muted { get; set; }

    public IReadOnlyList<NoteTimeOut> TimeOuts => timeOuts;

    /// <summary>There may be more tracks than channels.</summary>
    public static int TrackToChannel(int track) => track % ISynthesizer.Channels;

    public static int NoteToPitch(Note note) => note.GetStep();

    public static int NoteToVelocity(Note note) => (int)(note.Volume * FullVelocity);

    public void SetInstrument(int program) => _instrument = program;

    public void NoteOn(int channel, int pitch, int velocity, TimeSpan start)
    {
        if (!Muted)
            sequencer.NoteOn(channel, pitch, velocity, _instrument, start);
    }

    public void PlayNote(int track, Note note, TimeSpan start) =>
        PlayNote(TrackToChannel(track), NoteToPitch(note), NoteToVelocity(note), start, start + note.Length);

    public void PlayNote(int channel, int pitch, int velocity, TimeSpan start, TimeSpan end)
    {
        // More notes at one moment would only take each other's voices, and a text can hold thousands.
        if (started == ISynthesizer.Voices)
            return;
        started++;

        // A release goes by channel and key, so one that is still to come would cut the new note short.
        for (int i = timeOuts.Count - 1; i >= 0; i--)
        {
            if (timeOuts[i].Pitch == pitch && timeOuts[i].Channel == channel)
                Release(i, start);
        }
        NoteOn(channel, pitch, velocity, start);
        timeOuts.Add(new NoteTimeOut(end - Gap, pitch, channel, velocity));
    }

    /// <summary>Call it in every frame, before that frame's notes.</summary>
    public void HandleTimeOuts(TimeSpan elapsed)
    {
        started = 0;
        for (int i = timeOuts.Count - 1; i >= 0; i--)
        {
            if (timeOuts[i].End <= elapsed)
                Release(i, timeOuts[i].End);
        }
    }

    public void StopNotes()
    {
        started = 0;
        timeOuts.Clear();
        sequencer.NoteOffAll();
    }

    /// <summary>There is nothing to free: the synthesizer belongs to whoever made it.</summary>
    public void Close() { }

    void Release(int index, TimeSpan time)
    {
        sequencer.NoteOff(timeOuts[index].Channel, timeOuts[index].Pitch, time);
        timeOuts.RemoveAt(index);
    }
}
