using MeltySynth;

namespace Orvane;

/// <summary>Knows the scene's instrument players, and holds the background music while any of them performs.</summary>
public sealed class InstrumentManager : Component
{
    const float FadeSeconds = 2;

    readonly HashSet<InstrumentPlayer> _instruments = [], _playing = [];

    /// <summary>Read when somebody first plays, and kept for as long as the scene.</summary>
    internal Lazy<SoundFont?> Bank => field ??= new(LoadBank);

    public void AddInstrument(InstrumentPlayer inst) => _instruments.Add(inst);

    public void RemoveInstrument(InstrumentPlayer inst)
    {
        _instruments.Remove(inst);
        HandleInstrumentStopped(inst);
    }

    public bool IsPerforming(InstrumentPlayer player) => _playing.Contains(player);

    public void HandleInstrumentPlayed(InstrumentPlayer player)
    {
        _playing.Add(player);
        AudioController.Current.PauseMusic(FadeSeconds);
    }

    public void HandleInstrumentStopped(InstrumentPlayer player)
    {
        if (_playing.Remove(player) && _playing.Count == 0)
            AudioController.Current.UnpauseMusic(FadeSeconds);
    }

    /// <summary>Those that do not play are left alone, so that their units stay seated.</summary>
    public void StopAll()
    {
        foreach (var player in _instruments.Where(player => player.playing).ToList())
            player.Stop();
    }

    protected override void OnDestroyed()
    {
        foreach (var player in _instruments)
            player.Abandon();
    }

    static SoundFont? LoadBank()
    {
        var bank = StreamSynthesizer.LoadBank();
        Performance.WarmUp(bank);
        return bank;
    }
}
