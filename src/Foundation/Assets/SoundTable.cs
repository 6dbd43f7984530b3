/*
 * Register goes through the sounds of ResourceManager and adds each to its category in
 * AudioController. It checks only that the clips exist; the AudioItem gets a function that loads
 * them later. A clip can therefore be reported at either point: when it is missing at
 * registration, or when it fails to load afterwards. A sound with an unknown category or a missing
 * clip is logged and left out, and the loop goes on with the next.
 */
namespace Orvane;

/// <summary>Hands the sound table to the sound system.</summary>
static class SoundTable
{
    /// <summary>A tool that runs no stage has no sound system, and gets the table alone.</summary>
    public static void Register()
    {
        if (!Stage.IsRunning)
            return;

        var audio = AudioController.Current;
        foreach (var sound in ResourceManager.Get().GetSounds())
        {
            // Removing comes first so that a repeated Register, or a later row of the same name,
            // replaces the earlier item. It also comes before the checks, so a row that fails them
            // leaves no older item behind.
            audio.RemoveAudioItem(sound.name ?? "");
            if (audio.GetCategory(sound.category ?? "") is not { } category)
                Log.Warning($"Sounds.xml, ID {sound.id}, Category: there is no \"{sound.category}\"");
            else if (ToAudioItem(sound) is { } item)
                audio.AddToCategory(category, item);
        }
    }

    /// <summary>Null unless every clip is there. They are read when it first plays, which most never do in a sitting.</summary>
    static AudioItem? ToAudioItem(ResourceSound sound)
    {
        // Only the first missing clip is named in the log, even if several are absent.
        if (sound.subItems.FirstOrDefault(part => !Assets.Contains(part.audioClip)) is { } missing)
        {
            WarnOf(sound, missing);
            return null;
        }

        var ducking = sound.sideChain;
        return new AudioItem(sound.name ?? "", () => LoadClips(sound))
        {
            Volume = sound.volume,
            Delay = sound.delay,
            MinTimeBetweenPlayCalls = sound.minTimeBetweenPlayCalls,
            MaxInstanceCount = sound.maxInstanceCount,
            DestroyOnSceneLoad = sound.destroyOnSceneLoad,
            Loop = (AudioLoop)sound.loop,
            SideChain = new SideChain(ducking.target, ducking.volume, ducking.sustain, ducking.release),
        };
    }

    /// <summary>
    /// All or nothing: if the second of three clips does not load, the result is empty and the
    /// third is not tried.
    /// </summary>
    static AudioSubItem[] LoadClips(ResourceSound sound)
    {
        List<AudioSubItem> parts = [];
        foreach (var part in sound.subItems)
        {
            if (Assets.Load<AudioClip>(part.audioClip) is not { } clip)
            {
                WarnOf(sound, part);
                return [];
            }
            parts.Add(ToSubItem(part, clip));
        }
        return [.. parts];
    }

    static void WarnOf(ResourceSound sound, ResourceSound.SubItem part) =>
        Log.Warning($"Sounds.xml, ID {sound.id}, AudioClip: \"{part.audioClip}\" does not load");

    static AudioSubItem ToSubItem(ResourceSound.SubItem part, AudioClip clip) => new(clip)
    {
        Volume = part.volume,
        Delay = part.delay,
        Probability = part.probability,
        Pan2D = part.pan2D,
        PitchShift = part.pitchShift,
        RandomVolume = part.randomVolume,
        RandomPitch = part.randomPitch,
        RandomDelay = part.randomDelay,
        FadeIn = part.fadeIn,
        FadeOut = part.fadeOut,
        ClipStartTime = part.clipStartTime,
        ClipStopTime = part.clipStopTime,
    };
}
