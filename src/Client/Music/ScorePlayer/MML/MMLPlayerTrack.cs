namespace ScorePlayer.MML;

/// <summary>One voice of a <see cref="MultiTrackMMLPlayer"/>.</summary>
public sealed class MMLPlayerTrack(MultiTrackMMLPlayer parent) : MMLPlayer
{
    public MultiTrackMMLPlayer Parent => parent;

    /// <summary>Its place among the parent's tracks.</summary>
    internal int Index { get; init; }

    protected override void PlayNote(Note note, int channel, TimeSpan time) => parent.PlayNote(note, channel, this, time);

    // Another track may change the tempo, so only the parent can measure the song.
    protected override void CalculateDuration() { }

    protected override void SetTempo(MMLCommand cmd)
    {
        base.SetTempo(cmd);
        if (Mode == MMLMode.Brindle)
            parent.SetTempo(cmd.Number);
    }
}
