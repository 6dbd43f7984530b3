using static Orvane.TimerPack.EndCondition;

namespace Orvane;

/// <summary>A mission's clock. It counts up or down once a second until its condition ends it; one runs for each key.</summary>
public sealed class Panel_Timer : Component
{
    public delegate void Callback(bool isSuccess);

    public Ink commonColor, emergencyColor;

    readonly Label? txtDesc = null;
    readonly Label txtTime = null!;
    TimerPack _pack = new();
    Callback? _callback;
    string? _key;
    bool _isDynamic;
    bool? _forcedSuccess;
    long _unitID;
    long? _startedMapID;
    double _startedAt;
    long drawnSeconds;

    public static IReadOnlyDictionary<string, Panel_Timer> activeTimers => Running;

    static Dictionary<string, Panel_Timer> Running => Stage.Local<Dictionary<string, Panel_Timer>>();

    double Elapsed => GameTime.Get().NowSeconds - _startedAt;

    long ShownSeconds => (long)(_pack.isReverse ? _pack.time - Elapsed : Elapsed);

    bool IsTimeUp => _pack.isReverse ? ShownSeconds <= 0 : ShownSeconds >= _pack.time;

    bool IsUnitDown => _pack.unit.OrNull()?.gs_tunit is not { dead: false } record || record.id != _unitID;

    public static string ConvertTimeFormat(long seconds) => TimeSpan.FromSeconds(Math.Max(0, seconds)).ToString3();

    /// <summary>Starts a copy of the template, which is destroyed when it ends.</summary>
    public static void Initialize(
        Template template, SceneObject parent, string key, TimerPack pack, Callback? callback = null, string? desc = null,
        bool useTimer = true)
    {
        if (Running.ContainsKey(key))
            return;
        var copy = template.Create(parent);
        copy.Get<Panel_Timer>()?.Initialize(key, pack, callback, desc, useTimer, isDynamic: true);
        if (Running.ContainsKey(key))
            parent.SetActive(true);
        else
            copy.Destroy();
    }

    /// <summary>A timer that runs under the key already goes on unchanged.</summary>
    /// <param name="isDynamic">Destroy the panel at the end instead of hiding it.</param>
    public void Initialize(
        string key, TimerPack pack, Callback? callback = null, string? desc = null, bool useTimer = true, bool isDynamic = false)
    {
        if (!useTimer || pack.endCondition == NONE || Running.ContainsKey(key))
            return;
        Unregister();
        SetActive(CanRun(pack));
        if (!Object.ActiveSelf)
            return;

        Running[key] = this;
        _key = key;
        _pack = pack;
        _callback = callback;
        _isDynamic = isDynamic;
        _forcedSuccess = null;
        _unitID = pack.unit?.gs_tunit?.id ?? 0;
        _startedMapID = Room.Get()?.troom.mapID;
        _startedAt = GameTime.Get().NowSeconds;
        txtDesc?.ShowUnlessEmpty(desc);
        Draw();
    }

    /// <summary>Takes effect at the next tick.</summary>
    public void EndTimer(bool success) => _forcedSuccess = success;

    protected override void OnFrame()
    {
        if (_key == null || ShownSeconds == drawnSeconds)
            return;
        if (EndCheck() is not { } isSuccess)
        {
            Draw();
            return;
        }

        // The callback may start the next timer, under the same key or on the same panel.
        Unregister();
        if (_isDynamic)
            Object.Destroy();
        else
            SetActive(false);
        _callback?.Invoke(isSuccess);
    }

    // It runs on while only the HUD around it is hidden, as in a cut scene.
    protected override void OnDeactivate()
    {
        if (!Object.ActiveSelf)
            Unregister();
    }

    protected override void OnDestroyed() => Unregister();

    static bool CanRun(TimerPack pack) => pack.endCondition switch
    {
        KILL_ENEMY or BOSS_RAID => pack.unit?.gs_resUnit?.ContainsTag(ResourceTag.SHOW_TIMER) == true,
        TIME_OVER => pack.time > 0,
        _ => true,
    };

    /// <returns>Whether it has ended in success; null while it runs.</returns>
    bool? EndCheck() => _forcedSuccess ?? _pack.endCondition switch
    {
        TIME_OVER when IsTimeUp => true,
        KILL_ENEMY or BOSS_RAID or CASTLE_BATTLE when IsTimeUp => false,
        KILL_ENEMY or BOSS_RAID when IsUnitDown => true,
        BOSS_RAID when Room.Get() is { } room && room.troom.mapID != _startedMapID => false,
        CASTLE_BATTLE when Room.Get() is { mode: not Room.Mode.CASTLE_BATTLE } => false,
        _ => null,
    };

    void Draw()
    {
        drawnSeconds = ShownSeconds;
        txtTime.Text = ConvertTimeFormat(ShownSeconds);
        txtTime.Ink = _pack.isReverse && ShownSeconds < (long)_pack.emergencyTime ? emergencyColor : commonColor;
    }

    void Unregister()
    {
        if (_key != null && Stage.IsRunning)
            Running.Remove(_key);
        _key = null;
    }
}
