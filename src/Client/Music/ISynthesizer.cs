namespace Orvane;

/// <summary>
/// What makes notes heard. Keys, velocities and programs are those of General MIDI. Times are those of the tune: calls come once
/// a frame, and what lies between two frames shall be heard between them.
/// </summary>
public interface ISynthesizer
{
    /// <summary>The channels are numbered from 0, and none of them is for drums.</summary>
    const int Channels = 15;

    /// <summary>How many notes can sound at once.</summary>
    const int Voices = 40;

    void NoteOn(int channel, int key, int velocity, int program, TimeSpan time);

    void NoteOff(int channel, int key, TimeSpan time);

    void NoteOffAll();
}
