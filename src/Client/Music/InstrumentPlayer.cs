namespace Orvane;

/// <summary>Performs a text in the music macro language on the unit whose object it is on.</summary>
public sealed class InstrumentPlayer : Component
{
    const string NoteEmoticon = "2";

    /// <summary>An instrument does not carry as far as a battle: one hears it fade while crossing a room.</summary>
    static readonly SoundRange Range = new(3 * Constants.TILE_SIZE, 24 * Constants.TILE_SIZE);

    /// <summary>The General MIDI program.</summary>
    public int instrument;

    MovableUnit _unit = null!;
    InstrumentManager? manager;
    Performance? performance;

    /// <summary>The text that is to be played once a worker has read it.</summary>
    Request? wanted;

    bool isReading;

    /// <summary>True from <see cref="Play"/> on, though the first note comes a frame or two later.</summary>
    public bool playing => performance != null || wanted != null;

    /// <summary>Plays the text in place of any other. One that is refused ends the performance.</summary>
    /// <param name="time">Seconds that have been played already; below zero, seconds until it begins.</param>
    public void Play(string withMML, float time)
    {
        if (!Object.ActiveInTree || !manager.Exists())
            return;

        Silence();
        wanted = new Request(withMML, time);
        Enabled = true;
        ReadWanted();
    }

    public void Stop()
    {
        bool wasPerforming = manager?.IsPerforming(this) == true;
        Enabled = false;
        Abandon();
        if (wasPerforming)
            _unit.ClearEmoticon();
        _unit.RemoveState(UnitState.PERFORMANCING);
        _unit.RemoveState(UnitState.SIT);
    }

    /// <summary>Ends the performance without touching the unit, which is being hidden, pooled or destroyed.</summary>
    public void Abandon()
    {
        wanted = null;
        Silence();
        manager?.HandleInstrumentStopped(this);
    }

    protected override void OnCreated()
    {
        _unit = Get<MovableUnit>()!;
        manager = Scene_Game.Get()?.instrumentManager;
        manager?.AddInstrument(this);
        Enabled = false;
    }

    protected override void OnFrame()
    {
        performance?.Advance(Time.UnscaledDelta, instrument);
        if (performance is { IsPlaying: false })
            Stop();
    }

    protected override void OnDeactivate() => Abandon();

    protected override void OnDestroyed()
    {
        Abandon();
        manager?.RemoveInstrument(this);
    }

    void Silence()
    {
        performance?.Stop();
        performance = null;
    }

    // One text at a time, so that a flood of them keeps no more than one worker busy.
    void ReadWanted()
    {
        if (isReading || wanted is not { } request)
            return;

        isReading = true;
        var loom = Loom.Current!;
        var bank = manager!.Bank;
        Loom.RunAsync(() =>
        {
            Performance? prepared = null;
            try
            {
                prepared = Performance.Prepare(bank.Value, request.Text, request.Time);
            }
            finally
            {
                loom.Queue(() => Begin(request, prepared));
            }
        });
    }

    void Begin(Request request, Performance? prepared)
    {
        isReading = false;
        if (request != wanted)
        {
            ReadWanted();
            return;
        }
        if (prepared is not { IsPlaying: true })
        {
            Stop();
            return;
        }

        wanted = null;
        performance = prepared;
        var audio = AudioController.Current;
        audio.PlayStream(prepared.Sound, audio.GetCategory(AudioController.Effects)!, Object, Range);
        _unit.SayEmoticon(NoteEmoticon, loops: 0, useSound: true, isCut: false);
        manager!.HandleInstrumentPlayed(this);
    }

    sealed record Request(string Text, float Time);
}
