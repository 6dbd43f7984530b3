namespace Orvane;

/// <summary>Takes the place of the sound card, and keeps what the mixer puts out.</summary>
sealed class SoundRecorder : ISoundDevice
{
    const int FramesPerStep = Mixer.Rate / Stage.MaxFramesPerSecond;

    ISampleSource? source;

    public void Play(ISampleSource mixed) => source = mixed;

    /// <param name="play">Called before each frame of the game, with its number.</param>
    public Vector2[] Record(double seconds, Action<int>? play = null)
    {
        var sound = new Vector2[(int)Math.Ceiling(seconds * Stage.MaxFramesPerSecond) * FramesPerStep];
        for (int step = 0; step * FramesPerStep < sound.Length; step++)
        {
            play?.Invoke(step);
            Stage.Current.Step();
            source!.Read(sound.AsSpan(step * FramesPerStep, FramesPerStep));
        }
        return sound;
    }

    /// <summary>An effect as it was written: nothing varies, and it is too quiet for the mixer to turn it down.</summary>
    public Vector2[] RecordAlone(string name)
    {
        const float Quiet = 0.25f;
        var audio = AudioController.Current;
        var clip = audio.GetAudioItem(name)!.SubItems[0].Clip;
        audio.AddToCategory(new AudioCategory("Test") { Volume = Quiet }, clip, "clip");
        audio.Play("clip");
        return Array.ConvertAll(Record(clip.Length + 0.1), frame => frame / Quiet);
    }
}
