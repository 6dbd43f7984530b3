namespace Orvane;

// Music and effects by name. A sound is loaded at its first use, and one that exists nowhere plays nothing.
public sealed partial class MyGameManager
{
    static readonly string[] SoundExtensions = ["", ".music", ".ogg", ".wav"];

    static AudioController Audio => AudioController.Current;

    /// <returns>Null when there is no such sound.</returns>
    public AudioItem? LoadAudioItem(string category, string audioID)
    {
        if (Audio.GetAudioItem(audioID) == null && FindClip(audioID) is { } clip && Audio.GetCategory(category) is { } home)
            Audio.AddToCategory(home, clip, audioID);
        return Audio.GetAudioItem(audioID);
    }

    /// <summary>The track that is playing is never started again; no name at all stops the music.</summary>
    public void PlayMusic(string? name, float delay = 0, float fadeOut = 0, float fadeIn = 0)
    {
        if (string.IsNullOrEmpty(name))
        {
            StopMusic(fadeOut, clearLastMusicAudioID: true);
        }
        else if (Audio.CurrentMusic?.AudioID != name)
        {
            LoadAudioItem(Constants.Key.BGM, name);
            Audio.PlayMusic(name, 1, delay, fadeOut, fadeIn);
            AudioDeviceChanger.Get().LastMusicAudioID = name;
        }
    }

    public void StopMusic(float fadeOut = 0, bool clearLastMusicAudioID = false)
    {
        Audio.StopMusic(fadeOut);
        if (clearLastMusicAudioID)
            AudioDeviceChanger.Get().LastMusicAudioID = "";
    }

    /// <returns>The length of what is played, in seconds; 0 when nothing is.</returns>
    public float PlaySE(string? name, float volume = 1, float delay = 0) => PlaySE(name, null, volume, delay);

    /// <inheritdoc cref="PlaySE(string?, float, float)"/>
    public float PlaySE(string? name, SceneObject? trans, float volume = 1, float delay = 0) =>
        string.IsNullOrEmpty(name) || LoadAudioItem(Constants.Key.FX, name) == null
            ? 0
            : Audio.PlayAndForget(name, volume, delay, trans);

    public void StopSE(string name, float fadeOutLength = 0) => Audio.Stop(name, fadeOutLength);

    public void PlayClick() => PlaySE("button");

    /// <summary>Plays the click's sound, and then does what the button is for.</summary>
    public void Click(Action action)
    {
        PlayClick();
        action();
    }

    public void RunSideChainWithCategory(
        string soloAudioID, string category, float volumeRate, float sustainLength, float releaseLength) =>
        Audio.RunSideChainWithCategory(soloAudioID, category, volumeRate, sustainLength, releaseLength);

    public void RunSideChainWithMusic(float volumeRate, float sustainLength, float releaseLength) =>
        Audio.RunSideChainWithMusic(volumeRate, sustainLength, releaseLength);

    // The name may come from the server. Both look-ups go by the index of names, never by a path on the disk.
    static AudioClip? FindClip(string audioID) => BuiltIn.Load<AudioClip>(audioID) ??
        SoundExtensions.Select(extension => Assets.Load<AudioClip>(audioID + extension)).FirstOrDefault(clip => clip != null);
}
