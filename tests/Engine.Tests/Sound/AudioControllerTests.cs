/*
 * Checks volumes, fades, loops and limits of the audio controller by listening to the mixed
 * output. The test class is itself the sound device: the stage hands it the sample source, and
 * After reads from that as many frames as the given seconds hold. Reading is what moves the sound
 * forward, so successive calls go on from one another and their order matters. Clips are mostly
 * one second at a steady level, so a level tells which sounds are playing and how loudly.
 */
namespace Orvane.Tests;

public sealed class AudioControllerTests : ISoundDevice, IDisposable
{
    readonly Stage stage;
    readonly AudioController audio;
    /// <summary>
    /// Filled in when the stage calls Play on this device, which must happen before anything is
    /// read.
    /// </summary>
    ISampleSource output = null!;

    public AudioControllerTests()
    {
        stage = new Stage { SoundDevice = this };
        // Must come after the stage is made, because Current gives the controller of the newest
        // stage.
        audio = AudioController.Current;
    }

    AudioCategory Effects => audio.GetCategory(AudioController.Effects)!;

    AudioCategory Music => audio.GetCategory(AudioController.Music)!;

    public void Dispose() => stage.Dispose();

    void ISoundDevice.Play(ISampleSource source) => output = source;

    [Fact]
    public void AnEffectWaitsSoundsAtItsVolumeAndEnds()
    {
        audio.AddToCategory(Effects, new AudioItem("bell", Level(0.8f) with { Pan2D = 1, PitchShift = 12 }) { Volume = 0.5f });
        Effects.Volume = 0.5f;
        var bell = audio.Play("bell", delay: 0.5f)!;

        // The level is 0.8 * 0.5 * 0.5 = 0.2, on the right side only. Twelve semitones up halve
        // the clip's one second, so it sounds from 0.5 to 1.0, and the reads fall at 0.4, 0.9 and
        // 1.1.
        Assert.Equal([new(0, 0), new(0, 0.2f), new(0, 0)], [After(0.4), After(0.5), After(0.2)]);
        Assert.Equal((1, false), (bell.ClipLength, bell.IsPlaying));
    }

    [Fact]
    public void MusicLoopsCrossFadesAndDucksUnderAnEffect()
    {
        audio.AddToCategory(Music, Level(0.2f).Clip, "town");
        audio.AddToCategory(Music, Level(0.6f).Clip, "field");
        // The fanfare is silent itself, so what is heard is only the music being turned down.
        audio.AddToCategory(Effects, new AudioItem("fanfare", Level(0)) { SideChain = new(AudioController.Music, 0.5f, 1, 1) });

        audio.PlayMusic("town");
        Assert.Equal(0.2f, After(2.5).X);
        audio.PlayMusic("field", fadeOut: 1, fadeIn: 1);
        // Halfway through the fade both tracks count by half: 0.1 + 0.3 = 0.4.
        Assert.Equal([0.4f, 0.6f], [After(0.5).X, After(1).X]);
        audio.Play("fanfare");
        // The music is down to half of 0.6, then halfway back after 1.5 seconds, and full again
        // after 2.5.
        Assert.Equal([0.3f, 0.45f, 0.6f], [After(0.9).X, After(0.6).X, After(1).X]);
    }

    [Theory]
    [InlineData(AudioLoop.Sequence, "1 2 3 1 2 0 0")]
    [InlineData(AudioLoop.SequenceThenLast, "1 2 3 3 3 0 0")]
    [InlineData(AudioLoop.IntroLoopOutro, "1 2 2 2 2 3 0")]
    public void LoopModesGoThroughTheirClipsUntilStopped(AudioLoop loop, string received)
    {
        audio.AddToCategory(Effects, new AudioItem("mill", Level(0.1f), Level(0.2f), Level(0.3f)) { Loop = loop });
        audio.Play("mill");
        // Starting with half a second puts each read in the middle of a one-second clip, away from
        // the changeovers.
        List<Vector2> levels = [After(0.5), After(1), After(1), After(1), After(1)];
        audio.Stop("mill");
        levels.AddRange(After(1), After(1));

        Assert.Equal(received, string.Join(' ', levels.Select(level => MathF.Round(level.X * 10))));
    }

    [Fact]
    public void LimitsKeepAnEffectFromPilingUp()
    {
        audio.AddToCategory(Effects, new AudioItem("hit", Level(0.1f)) { MaxInstanceCount = 2 });
        var first = audio.Play("hit")!;
        // A second blow in the same moment, no louder than the first, is refused, although two are
        // allowed at once.
        Assert.Null(audio.Play("hit"));
        for (int i = 0; i < 3; i++)
        {
            stage.Play(0.2);
            audio.Play("hit");
        }

        // All the later blows were accepted, each 0.2 seconds apart, and the oldest had to make
        // way. Two at 0.1 are left.
        Assert.Equal((false, 0.2f), (first.IsPlaying, After(0.1).X));
    }

    [Fact]
    public void OnesOwnBlowIsHeardThroughAFainterOneOfTheSameMoment()
    {
        audio.AddToCategory(Effects, new AudioItem("hit", Level(0.1f)));
        audio.Listener = new SceneObject("ear");
        var farAway = new SceneObject("brawl") { Position = new Vector3(2000, 0, 0) };

        // No time passes between these calls, so all four fall in the same moment. Each louder one
        // is let through: the distant, then the half, then the full one. The last is fainter than
        // what already sounds and gets null.
        Assert.NotNull(audio.Play("hit", at: farAway));
        Assert.NotNull(audio.Play("hit", volume: 0.5f));
        Assert.NotNull(audio.Play("hit"));
        Assert.Null(audio.Play("hit", volume: 0.5f));
    }

    [Fact]
    public void RainLastsThroughABattle()
    {
        audio.AddToCategory(Effects, new AudioItem("rain", Level(0.01f)) { Loop = AudioLoop.SubItem });
        audio.Play("rain");
        for (int i = 0; i < 50; i++)
        {
            audio.AddToCategory(Effects, Level(0.01f).Clip, $"blow {i}");
            audio.Play($"blow {i}");
        }

        // The level of 0.33 is 33 sounds of 0.01: the rain and 32 blows. The rain began before
        // them all, yet the early blows were dropped instead.
        Assert.Equal((false, true, 0.33f), (audio.IsPlaying("blow 0"), audio.IsPlaying("rain"), After(0.5).X));
    }

    [Fact]
    public void HoweverMuchSoundsAtOnceNothingIsCutOff()
    {
        audio.PlayStream(new Hum(), Effects);
        Assert.Equal(new Vector2(0.5f, 0.25f), After(1));
        for (int i = 0; i < 8; i++)
            audio.PlayStream(new Hum(), Effects);
        var frames = new Vector2[Mixer.Rate];
        output.Read(frames);

        // All of it is turned down, the quieter side as much as the louder.
        Assert.InRange(frames.Max(frame => frame.X), 0.5f, 0.851f);
        // Nine hums would add up to 4.5 and 2.25. Both sides are scaled by the same factor, so the
        // two-to-one balance stays.
        Assert.Equal(new Vector2(0.85f, 0.42f), Vector2.Round(frames[^1] * 100) / 100);
    }

    [Fact]
    public void PausedMusicFadesKeepsItsPlaceAndHoldsUpTheNextTrack()
    {
        // Ten seconds that rise from 0 to 1, so that the level tells the place.
        short[] ramp = [.. Enumerable.Range(0, 1000).Select(i => (short)(i * short.MaxValue / 1000))];
        audio.AddToCategory(Music, new AudioClip("", ramp, 1, 100), "town");
        audio.AddToCategory(Music, Level(0.6f).Clip, "field");
        audio.PlayMusic("town");
        After(1);

        audio.PauseMusic(2);
        // The place moves on during the fade: after one more second the ramp is at 0.2, at half
        // volume 0.1. The fade ends at three seconds, and the place stays there.
        Assert.Equal([0.1f, 0], [After(1).X, After(5).X]);
        audio.UnpauseMusic(2);
        // One second on, the ramp is at 0.4 and the fade at half, which gives 0.2. Another second
        // brings 0.5 at full volume.
        Assert.Equal([0.2f, 0.5f], [After(1).X, After(1).X]);

        audio.PauseMusic();
        // Asked for during a pause, the new track has to stay silent until the music is unpaused.
        audio.PlayMusic("field");
        Assert.Equal(0, After(1).X);
        audio.UnpauseMusic();
        Assert.Equal(0.6f, After(0.1).X);
    }

    [Fact]
    public void AClipThatIsDecodedWhilePlayingGoesOnFromItsStart()
    {
        audio.AddToCategory(Music, new StreamedClip("", 8000, 8000, Count), "town");
        audio.PlayMusic("town");
        // The reads fall at 0.4, 0.8 and 1.2 seconds. The last is 0.2 seconds into the second
        // round, which gives 0.1.
        Assert.Equal([0.2f, 0.4f, 0.1f], [After(0.4).X, After(0.4).X, After(0.4).X]);
        audio.StopMusic();
        audio.PlayMusic("town");
        Assert.Equal(0.2f, After(0.4).X);

        // Rises to a half within a second, and begins again.
        static Action<Span<Vector2>> Count()
        {
            // Belongs to one call of Count, so each reader counts from 0 on its own, and a replay
            // can start at the beginning.
            int at = 0;
            return frames =>
            {
                foreach (ref var frame in frames)
                    frame = new Vector2(at++ % 8000 / 16000f);
            };
        }
    }

    [Fact]
    public void AStreamFadesOverItsOwnRange()
    {
        var source = new SceneObject("bard");
        audio.Listener = new SceneObject("ear");
        audio.PlayStream(new Hum(), Effects, source, new SoundRange(100, 500));
        Assert.Equal([0.5f, 0.25f, 0], new[] { 100, 300, 500 }.Select(distance =>
        {
            source.Position = new Vector3(0, distance, 0);
            // The stage has to step after the move, so that the new distance is used in the sound
            // read next.
            stage.Step();
            return After(0.1).X;
        }));
    }

    [Fact]
    public void WithoutADeviceASoundStillTakesItsTime()
    {
        using var silent = new Stage();
        // Now the controller of the silent stage, not the one the constructor stored.
        var quiet = AudioController.Current;
        quiet.AddToCategory(quiet.GetCategory(AudioController.Effects)!, Level(1).Clip, "bell");
        var bell = quiet.Play("bell")!;

        // Without a device nobody reads samples, so the stage's own time has to carry the sound to
        // its end.
        silent.Play(0.9);
        Assert.True(bell.IsPlaying);
        silent.Play(0.2);
        Assert.False(bell.IsPlaying);
    }

    [Fact]
    public void ATrackIsKeptOnlyWhileItPlays()
    {
        List<WeakReference> loads = [];
        // The item gets a function instead of clips, and each call of it adds an entry to the
        // list. Playing the town again after its clip was let go must therefore load a second one.
        audio.AddToCategory(Music, new AudioItem("town", () =>
        {
            var track = Level(0.5f);
            // A weak reference, so that the list itself does not keep the clip alive.
            loads.Add(new WeakReference(track.Clip));
            return [track];
        }));
        audio.AddToCategory(Music, new AudioItem("field", Level(0.25f)));

        Assert.Equal([true], Play("town"));
        Assert.Equal([false], Play("field"));
        Assert.Equal([false, true], Play("town"));

        bool[] Play(string track)
        {
            // On a thread of its own, so that no stack still points at what was played.
            var player = new Thread(() =>
            {
                audio.PlayMusic(track);
                After(0.4);
                // Lets the controller drop what has ended before the collection below looks for
                // it.
                stage.Step();
            });
            player.Start();
            player.Join();
            GC.Collect();
            return [.. loads.Select(clip => clip.IsAlive)];
        }
    }

    [Fact]
    public void ASoundThatIsOverLetsGoOfWhereItSounded()
    {
        audio.AddToCategory(audio.GetCategory(AudioController.Effects)!, Level(1).Clip, "bell");
        WeakReference? tower = null;
        var ringer = new Thread(() =>
        {
            var place = new SceneObject("tower");
            tower = new WeakReference(place);
            audio.PlayAndForget("bell", at: place);
            // The place is destroyed while the bell still sounds. The sound plays on to its end,
            // and only then is the reference to the place expected to be gone.
            place.DestroyNow();
            After(1.1);
            stage.Step();
        });
        ringer.Start();
        ringer.Join();
        GC.Collect();

        Assert.False(tower!.IsAlive);
    }

    [Fact]
    public void AWaveFileIsReadAndACutOneRefused()
    {
        byte[] wave = Convert.FromHexString("524946462C00000057415645" + "666D74201000000001000200080000002000000004001000"
            + "64617461080000000100020003000400");

        Assert.Equal(0.25f, AudioClip.Decode("tick", wave).Length);
        // Cuts the data at each possible length, from nothing at all to one byte short. Each must
        // fail with this one exception type, not with an index error.
        for (int length = 0; length < wave.Length; length++)
            Assert.Throws<InvalidDataException>(() => AudioClip.Decode("tick", wave[..length]));
        Assert.Throws<InvalidDataException>(() => AudioClip.Decode("tick", [.. "OggS"u8, .. wave]));
    }

    /// <summary>One second at a steady level, at a rate that is not the mixer's.</summary>
    static AudioSubItem Level(float level) =>
        new(new AudioClip("", [.. Enumerable.Repeat((short)(level * short.MaxValue), 8000)], 1, 8000));

    /// <summary>Plays so many seconds, and gives the last frame to two places.</summary>
    Vector2 After(double seconds)
    {
        // The time must come to at least one frame, since the last one is returned. Rounding hides
        // the small errors from 16-bit samples and from the change of rate.
        var frames = new Vector2[(int)(seconds * Mixer.Rate)];
        output.Read(frames);
        return Vector2.Round(frames[^1] * 100) / 100;
    }

    sealed class Hum : ISampleSource
    {
        public int Read(Span<Vector2> frames)
        {
            // Fills whatever is asked for, so the stream has no end. The two sides differ so that
            // a change of balance would show.
            frames.Fill(new(0.5f, 0.25f));
            return frames.Length;
        }
    }
}
