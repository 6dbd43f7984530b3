namespace Orvane;

/// <summary>What makes notes heard. Keys, velocities and programs are those of General MIDI.</summary>
public interface ISynthesizer
{
    /// <summary>The channels are numbered from 0, and none of them is for drums.</summary>
    const int Channels = 15;

    /// <summary>How many notes can sound at once.</summary>
    const int Voices = 40;

    void NoteOn(int channel, int key, int velocity, int program);

    void NoteOff(int channel, int key);

    void NoteOffAll();
}
