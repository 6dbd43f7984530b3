/*
 * Records three scenes and one burst of skills from the stage's sound output, then compares their
 * loudness and peaks with the wanted values. Walk and Fight are called with a frame number and
 * decide from it which sounds start, while the seeded random numbers repeat the same places and
 * picks on each run. Fight also counts the player's blows that got no sound, so the figures are
 * put together only after the recordings. MeasurePerformances needs no recorder: it renders
 * written music straight into arrays and examines the samples.
 */
namespace Orvane;

/// <summary>Listens to walks, fights and performances through the game's own mixer.</summary>
public sealed class MixBenchmark : IBenchmark
{
    const float WalkLoudness = -24, HuntLoudness = -20, Seconds = 30;
    const int Battle = 40, AtOnce = 32;

    /// <summary>Frames from one to the next, for each fighter.</summary>
    const int Steps = 18, Blows = 42, Wounds = 72, Casts = 240, Falls = 360;

    readonly SoundRecorder recorder = new();
    /// <summary>
    /// The fixed seed keeps runs comparable. Places are drawn before sounds, so another draw in
    /// between shifts all that follow.
    /// </summary>
    readonly Random random = new(1);
    SceneObject[] places = [];
    string[] wounds = [], casts = [], falls = [];
    int lostBlows;

    public string Name => "mix";

    static AudioController Audio => AudioController.Current;

    public IEnumerable<Figure> Measure()
    {
        using var stage = new Stage { SoundDevice = recorder };
        GameContent.Load();
        GameSettings.Get().Init();
        places = [.. Enumerable.Range(0, Battle).Select(_ => new SceneObject("fighter"))];
        // The first fighter is left out and stays where it was created, since it is also the
        // listener.
        foreach (var place in places[1..])
            place.Position = new Vector3(random.Next(-800, 800), random.Next(-800, 800), 0);
        Audio.Listener = places[0];
        (wounds, casts, falls) = (Named("strike_"), Named("skill_"), Named("die_"));

        // Started once ahead of the recordings and not stopped between them, so that the effects
        // are measured on top of music.
        Audio.PlayMusic("bgm_field");
        var walk = recorder.Record(Seconds, Walk);
        var hunt = recorder.Record(Seconds, frame => Fight(frame, 1));
        var battle = recorder.Record(Seconds, frame => Fight(frame, Battle));
        // All the skills start in frame 0, and the rest of the two seconds catches their sound.
        // The slice throws if there are fewer than 32 skill sounds.
        var crash = recorder.Record(2, frame => Array.ForEach(frame == 0 ? casts[..AtOnce] : [], name => Play(name)));
        return
        [
            new Figure($"a walk, off {WalkLoudness} LUFS", Math.Abs(Loudness.Of(walk) - WalkLoudness), "LU", 2),
            new Figure($"a hunt, off {HuntLoudness} LUFS", Math.Abs(Loudness.Of(hunt) - HuntLoudness), "LU", 2),
            new Figure($"highest peak of a battle of {Battle}", Loudness.Peak(battle), "dB", -1),
            new Figure("own blows in it that are not heard", lostBlows, "blows", 0),
            new Figure($"highest peak of {AtOnce} skills in one frame", Loudness.Peak(crash), "dB", -1),
            .. MeasurePerformances(),
        ];
    }

    static string[] Named(string start) =>
        [.. ResourceManager.Get().GetSounds().Select(sound => sound.name!).Where(name => name.StartsWith(start))];

    static float Play(string name, float volume = 1, SceneObject? at = null) => Audio.PlayAndForget(name, volume, at: at);

    static void Walk(int frame)
    {
        if (frame % Steps == 0)
            Play("fx_footstep");
    }

    static IEnumerable<Figure> MeasurePerformances()
    {
        // An l16 note at tempo 150 lasts 60 / 150 / 4 = 0.1 seconds, which is Sixteenth.
        const int FramesPerSecond = 30, Notes = 40;
        const double Sixteenth = 0.1;
        var bank = StreamSynthesizer.LoadBank();
        var even = Perform("t150 l16 v15" + string.Concat(Enumerable.Repeat("o6cr", Notes)));
        // The first audible sample is the origin for all later notes, so a delay common to all of
        // them does not count.
        int first = Array.FindIndex(even, IsHeard);
        // Each note is followed by a rest of equal length, hence the factor of two: note 3 is due
        // 0.6 seconds after the first. The worst note makes the figure.
        double worst = Enumerable.Range(1, Notes - 1).Max(note =>
        {
            int due = first + (int)(2 * note * Sixteenth * Mixer.Rate);
            // The search starts 10 ms before the note is due, so that an early one is seen too.
            // The rest before it has to have faded below the threshold by then.
            return Math.Abs(Array.FindIndex(even, due - Mixer.Rate / 100, IsHeard) - due) * 1000.0 / Mixer.Rate;
        });
        yield return new Figure($"sixteenths off their time at {FramesPerSecond} frames a second", worst, "ms", 2);

        var loud = Perform(string.Join(',', Enumerable.Repeat("t120 v15 l4 o4cdefgab", 10)));
        yield return new Figure("ten voices as loud as they can", Loudness.Of(loud), "LUFS", -10);

        static bool IsHeard(Vector2 frame) => Math.Abs(frame.X) > 0.02f;

        Vector2[] Perform(string text)
        {
            var performance = Performance.Prepare(bank, text, 0)!;
            var sound = new List<Vector2>();
            var frame = new Vector2[Mixer.Rate / FramesPerSecond];
            // Time moves in whole frames of a thirtieth of a second, and each frame's samples are
            // read right after it. Notes fall between frames, which is what the timing figure
            // tests.
            while (performance.IsPlaying)
            {
                performance.Advance(1f / FramesPerSecond, program: 0);
                performance.Sound.Read(frame);
                // The values are copied into the list, so one buffer can serve all frames.
                sound.AddRange(frame);
            }
            return [.. sound];
        }
    }

    /// <summary>Each strikes and is struck all the time, and now and then casts a skill or fells something.</summary>
    void Fight(int frame, int fighters)
    {
        for (int fighter = 0; fighter < fighters; fighter++)
        {
            // The first is the player, and others are heard at half the volume. Each has a beat of its own.
            float volume = fighter == 0 ? 1 : 0.5f;
            // 17 shares no factor with any of the four periods, and each period is longer than 40,
            // so no two of the 40 fighters start the same kind of sound in one frame. Fighter 1
            // first strikes in frame 25, as 25 + 17 = 42.
            int moment = frame + 17 * fighter;
            var place = places[fighter];
            if (moment % Blows == 0)
            {
                Play("swing", at: place);
                // A result of 0 is taken to mean that the blow got no sound. Only the player's own
                // are counted.
                if (Play("hit_blade", volume, place) == 0 && fighter == 0)
                    lostBlows++;
            }
            if (moment % Wounds == 0)
                Play(wounds[fighter % wounds.Length], volume, place);
            if (moment % Casts == 0)
                Play(Any(casts), at: place);
            if (moment % Falls == 0)
                Play(Any(falls));
        }
    }

    string Any(string[] names) => names[random.Next(names.Length)];
}
