namespace Orvane;

/// <summary>
/// Remembers the music that was last asked for. Nothing has to start it again when the output changes, because the speakers
/// move to the new device while they play.
/// </summary>
public sealed class AudioDeviceChanger
{
    public string LastMusicAudioID { get; set; } = "";

    public static AudioDeviceChanger Get() => Stage.Local<AudioDeviceChanger>();
}
