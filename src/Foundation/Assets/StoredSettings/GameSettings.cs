namespace Orvane;

/// <summary>The settings of this computer: the volumes and the shape of the window. Every instance field is stored.</summary>
public sealed class GameSettings
{
    const string PreferenceKey = "GameSettings";

    bool _isLastAutoOrientation;
    bool _isLockOrientation;
    float _bgmVolume = 0.4f;
    float _fxVolume = 1;
    ScreenOrientation _orientation = ScreenOrientation.AutoRotation;

    public static float bgmVolume
    {
        get => Get()._bgmVolume;
        set => Get()._bgmVolume = ApplyVolume(AudioController.Music, value);
    }

    public static float sfxVolume
    {
        get => Get()._fxVolume;
        set => Get()._fxVolume = ApplyVolume(AudioController.Effects, value);
    }

    /// <summary>Setting it applies it.</summary>
    public static ScreenOrientation orientation
    {
        get => Get()._orientation;
        set
        {
            Get()._orientation = value;
            ApplyOrientation();
        }
    }

    static Session Current => Stage.Local<Session>();

    public static GameSettings Get() => Current.Settings;

    /// <summary>Turns a window of the other shape; automatic rotation leaves the shape to the player.</summary>
    public static void ApplyOrientation()
    {
        bool wantsLandscape = orientation is ScreenOrientation.LandscapeLeft or ScreenOrientation.LandscapeRight;
        if (Stage.Current.IsLandscape ? orientation == ScreenOrientation.Portrait : wantsLandscape)
            Stage.Current.Window.Turn();
    }

    public static void Save() => SettingsStore.Save(PreferenceKey, Get());

    public static int GetServerGroupID() => Current.ServerGroupID;

    public static void SetServerGroupID(int id) => Current.ServerGroupID = id;

    public static string? GetServerGroupName() => Current.ServerGroupName;

    public static void SetServerGroupName(string? name) => Current.ServerGroupName = name;

    /// <summary>Applies the settings to the sound and the window, and lifts the orientation lock.</summary>
    public bool Init()
    {
        bgmVolume = _bgmVolume;
        sfxVolume = _fxVolume;
        orientation = _orientation;
        _isLockOrientation = false;
        _isLastAutoOrientation = _orientation == ScreenOrientation.AutoRotation;
        return true;
    }

    /// <summary>Switching it off holds the shape that the window has now.</summary>
    public void SetAutoOrientation(bool enable)
    {
        orientation = enable ? ScreenOrientation.AutoRotation
            : !Stage.Current.IsLandscape ? ScreenOrientation.Portrait
            : _orientation == ScreenOrientation.LandscapeRight ? ScreenOrientation.LandscapeRight
            : ScreenOrientation.LandscapeLeft;
        SettingChanges.Get().Announce(GameEventType.SETTINGS_CHANGED);
    }

    /// <summary>Holds the orientation for a while, as the tutorial does; unlocking brings back the earlier choice.</summary>
    public void SetLockOrientation(bool enable)
    {
        if (enable == _isLockOrientation)
            return;

        _isLockOrientation = enable;
        if (enable)
            _isLastAutoOrientation = _orientation == ScreenOrientation.AutoRotation;
        SetAutoOrientation(!enable && _isLastAutoOrientation);
    }

    static float ApplyVolume(string category, float volume)
    {
        volume = Math.Clamp(volume, 0, 1);
        AudioController.Current.GetCategory(category)?.Volume = volume;
        return volume;
    }

    /// <summary>What lasts only as long as this run.</summary>
    sealed class Session
    {
        public readonly GameSettings Settings = SettingsStore.Load<GameSettings>(PreferenceKey) ?? new();
        public int ServerGroupID = -1;
        public string? ServerGroupName;
    }
}
