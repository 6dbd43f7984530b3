/*
 * Plays sounds through the real mixer into a recorder and turns the recordings into figures.
 * Measure loads the content on a stage whose sound device is the recorder, then splits the sounds
 * by category. Effects are recorded alone and compared with each other for peak, level and timbre.
 * Tracks are played one after another, for their loudness and for jumps where they begin and where
 * they come round again.
 */
namespace Orvane;

/// <summary>Listens to every clip: how loud it is, whether it clicks, and whether it can be told from the others.</summary>
public sealed class SoundsBenchmark : IBenchmark
{
    /// <summary>What the music of a game is usually measured against, as heard by a new player.</summary>
    const float MusicLoudness = -24;

    const string Silence = "noSound";

    static readonly string[] Fighting = ["swing", "punch", "hit_", "strike_", "critical", "die_", "skill_"];

    readonly SoundRecorder recorder = new();

    public string Name => "sounds";

    public IEnumerable<Figure> Measure()
    {
        using var stage = new Stage { SoundDevice = recorder };
        GameContent.Load();
        // Sounds that share their first clip are measured once, under the name that comes first.
        var sounds = ResourceManager.Get().GetSounds().DistinctBy(sound => sound.subItems[0].audioClip)
            .ToLookup(sound => sound.category, sound => sound.name!);
        // The spread runs both iterators to their end while the stage still stands. Handed back
        // unread, they would record after it was disposed.
        return [.. MeasureEffects(sounds[AudioController.Effects]), .. MeasureMusic(sounds[AudioController.Music])];
    }

    static Figure MostAlike(string what, List<(string Name, Timbre Timbre)> clips, double limit)
    {
        // Pairs each clip with those after it, so none meets itself and no pair comes twice: 4
        // clips give 6 pairs. MaxBy throws if there is no pair at all.
        var pairs = clips.SelectMany((one, index) => clips.Skip(index + 1)
            .Select(other => (Names: $"{one.Name} and {other.Name}", Likeness: one.Timbre.LikenessTo(other.Timbre))));
        var (names, likeness) = pairs.MaxBy(pair => pair.Likeness);
        return new Figure($"likeness of {what}: {names}", likeness, "", limit);
    }

    static float LargestStep(ReadOnlySpan<Vector2> sound)
    {
        float largest = 0;
        for (int i = 1; i < sound.Length; i++)
            largest = Math.Max(largest, Loudness.Highest(sound[i] - sound[i - 1]));
        // A jump of 0.01 between neighbouring samples gives -40 dB, the limit for tracks; no jump
        // at all gives -120, where ToDecibels stops.
        return Loudness.ToDecibels(largest);
    }

    IEnumerable<Figure> MeasureEffects(IEnumerable<string> names)
    {
        // ToList keeps the recordings, as the queries below go through them several times and
        // would otherwise record anew.
        var clips = names.Where(name => name != Silence)
            .Select(name => (Name: name, Sound: recorder.RecordAlone(name))).ToList();
        var (peaking, peak) = clips.Select(clip => (clip.Name, Loudness.Peak(clip.Sound))).MaxBy(clip => clip.Item2);
        yield return new Figure($"highest peak of an effect: {peaking}", peak, "dB", -1);

        var skills = clips.Where(clip => clip.Name.StartsWith("skill_"))
            .Select(clip => (clip.Name, Level: Loudness.OfLoudestMoment(clip.Sound))).OrderBy(skill => skill.Level).ToList();
        yield return new Figure($"from the quietest to the loudest skill: {skills[0].Name}, {skills[^1].Name}",
            skills[^1].Level - skills[0].Level, "LU", 6);

        var timbres = clips.ConvertAll(clip => (clip.Name, Timbre: new Timbre(clip.Sound)));
        yield return MostAlike("any two effects", timbres, 0.97);
        yield return MostAlike("two in a fight", timbres.FindAll(clip => Fighting.Any(clip.Name.StartsWith)), 0.9);
    }

    IEnumerable<Figure> MeasureMusic(IEnumerable<string> names)
    {
        GameSettings.Get().Init();
        List<(string Name, float Loudness)> tracks = [];
        float start = float.MinValue, seam = float.MinValue;
        foreach (string name in names)
        {
            var track = AudioController.Current.PlayMusic(name)!;
            var heard = recorder.Record(track.ClipLength + 1);
            // The limiter hands everything on late by its delay, so the clip's end is heard that
            // much later. The extra second recorded above leaves room for the 50 frames after it.
            int end = (int)(track.ClipLength * Mixer.Rate) + Limiter.Delay;
            tracks.Add((name, Loudness.Of(heard)));
            start = Math.Max(start, LargestStep(heard.AsSpan(0, Limiter.Delay + 50)));
            seam = Math.Max(seam, LargestStep(heard.AsSpan(end - 50, 100)));
            AudioController.Current.StopMusic();
            recorder.Record(1);
        }

        var loudest = tracks.MaxBy(track => track.Loudness);
        var quietest = tracks.MinBy(track => track.Loudness);
        // Together the two limits keep all tracks between -25 and -23 LUFS.
        yield return new Figure($"loudest track: {loudest.Name}", loudest.Loudness, "LUFS", MusicLoudness + 1);
        yield return new Figure(
            $"quietest track: {quietest.Name}", quietest.Loudness, "LUFS", MusicLoudness - 1, HigherIsBetter: true);
        yield return new Figure("largest step where a track begins", start, "dB", -40);
        yield return new Figure("largest step where a track begins again", seam, "dB", -40);
    }
}
