namespace ScorePlayer;

/// <summary>Turns a text into timed notes. Its host calls <c>Play</c> once and then <c>Update</c> in every frame.</summary>
/// <remarks>The overloads without a time use the wall clock.</remarks>
public interface IMusicPlayer
{
    bool Playing { get; }

    /// <summary>A muted player advances as usual, but hands out no notes.</summary>
    bool Muted { get; }

    TimeSpan Duration { get; }

    TimeSpan Elapsed { get; }

    void FromFile(string file);

    /// <exception cref="SongSizeException"/>
    /// <exception cref="SongDurationException"/>
    void Load(string text);

    void Load(TextReader reader);

    void Play();

    /// <exception cref="InvalidOperationException">It is already playing.</exception>
    void Play(TimeSpan currentTime);

    void Stop();

    void Update();

    /// <summary>Hands out every note that has become due.</summary>
    void Update(TimeSpan currentTime);

    void Seek(TimeSpan position);

    /// <summary>Plays from the position on. Notes up to and including it are skipped, unless it is the very start.</summary>
    void Seek(TimeSpan currentTime, TimeSpan position);

    void Mute();

    void Unmute();
}
