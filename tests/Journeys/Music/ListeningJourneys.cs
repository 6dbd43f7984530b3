/*
 * Measures the loudness of the mixed sound at the inn while the bard plays, while he rests and as
 * Ann walks away from him. The class hands itself to the game as its sound device, pulls one frame
 * of samples after each frame of the game and adds up their energy. Listen turns that sum into a
 * level for a span of time, and MusicAlone does so with the effects silenced.
 */
namespace Orvane.Tests;

/// <summary>Takes the place of the sound card, and hears what the mixer puts out.</summary>
public sealed class ListeningJourneys : WalkJourney, ISoundDevice
{
    const int InnRows = 20;
    const float Audible = 0.005f, MusicFadeSeconds = 2;

    /// <summary>
    /// One sixtieth of a second of sound, matching sixty frames a second. Listen divides by the
    /// full rate and would be wrong if the two differed.
    /// </summary>
    readonly Vector2[] samples = new Vector2[Mixer.Rate / 60];
    ISampleSource? output;

    /// <summary>The sum of the squared samples, left and right.</summary>
    Vector2 energy;

    protected override ISoundDevice Speakers => this;

    static bool BardPlays => Scene.unitList.Exists(unit => unit.GetInstrument(createIfNotExist: false) is { playing: true });

    [Fact]
    public void TheBardTakesThePlaceOfTheMusicAndFadesAsOneWalksAway()
    {
        EnterWorld();
        Server.Teleport("Ann", Inn, InInn(13, 7));
        WaitForField();
        Pass(1);
        WaitUntil(() => !BardPlays, 40, "The bard never rests");
        // The music needs this long to fade back in before its level can be judged.
        Pass(MusicFadeSeconds);
        Assert.True(MusicAlone() > Audible, "There is no music between the tunes.");

        WaitUntil(() => BardPlays, 20, "The bard does not play");
        Pass(1 + MusicFadeSeconds + 0.2);
        Assert.Equal(0, MusicAlone());
        var near = Listen(4);
        HoldUntil(Key.Down, () => Ann.gs_position.Y <= InInn(13, 9).Y);
        HoldUntil(Key.Left, () => Ann.gs_position.X <= InInn(2, 9).X);
        Pass(0.5);
        var far = Listen(4);

        Assert.True(BardPlays);
        Assert.InRange(near.Length(), 4 * Audible, 1);
        // Distance must make him quieter without silencing him, and the right ear must hear more,
        // as Ann now stands to his left.
        Assert.InRange(far.Length() / near.Length(), 0.3, 0.7);
        Assert.InRange(near.X / near.Y, 0.95, 1.05);
        Assert.True(far.Y > 1.5 * far.X, "He is not heard from the right.");

        WaitUntil(() => !BardPlays, 40, "The bard never ends");
        Pass(MusicFadeSeconds);
        Assert.True(MusicAlone() > Audible, "The music does not return.");
    }

    void ISoundDevice.Play(ISampleSource source) => output = source;

    protected override void Frame()
    {
        base.Frame();
        output?.Read(samples);
        foreach (var sample in samples)
            energy += sample * sample;
    }

    /// <summary>
    /// Rows are counted from the top here but from the bottom on the land: row 7 of 20 becomes 12.
    /// </summary>
    static Vector2 InInn(int column, int row) => Land.SpotOn(new(column, InnRows - 1 - row));

    /// <returns>The root mean square, left and right.</returns>
    Vector2 Listen(int seconds)
    {
        energy = Vector2.Zero;
        Pass(seconds);
        return Vector2.SquareRoot(energy / (seconds * Mixer.Rate));
    }

    /// <summary>How loud a second is with the effects turned off, instruments among them.</summary>
    float MusicAlone()
    {
        float before = GameSettings.sfxVolume;
        GameSettings.sfxVolume = 0;
        // One frame passes first, so that sound mixed at the old volume is not measured.
        Frame();
        float level = Listen(1).Length();
        GameSettings.sfxVolume = before;
        return level;
    }
}
